import type { Point } from '@engine';
import { Camp } from '../rules/FightUtils';

/** The battlefield in the units of the screen for which the game was drawn. y grows upward. */
export const FIELD = { width: 750, height: 1334 };

/** The feet of the heroes, by place: two in front, three behind. Foes stand face to face with them. */
const PLACES: readonly Point[] = [
  { x: 240, y: 598 },
  { x: 236, y: 420 },
  { x: 86, y: 684 },
  { x: 80, y: 508 },
  { x: 90, y: 320 },
];

export function standPoint(camp: Camp, place: number): Point {
  const { x, y } = PLACES[place];
  return { x: camp === Camp.Monster ? FIELD.width - x : x, y };
}

/** The middle of a whole line-up, halfway between the outermost feet. */
export function middleOfPlaces(camp: Camp): Point {
  const feet = PLACES.map((_, place) => standPoint(camp, place));
  const between = (values: number[]) => (Math.min(...values) + Math.max(...values)) / 2;
  return { x: between(feet.map(({ x }) => x)), y: between(feet.map(({ y }) => y)) };
}
