/** What the stages have in common: the size of the picture, skies, hills and the light in which the fighters stand. */
import { type Dice, freshId, oval, type Pen, type Point, rng, screen, smooth, viewAt } from '../kit';
import { peak } from '../nature';

export const WIDTH = 750;
/** Reaches below the bars of every phone. */
export const HEIGHT = 1170;

export const card = (x: number, y: number): Pen => viewAt(x, y).card(0, 0);

/** A band of sky or water that changes its colour from top to bottom. */
export function fade(above: string, below: string, top: number, foot: number): string {
  const id = freshId('gr');
  return (
    `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="0" y1="${top}" x2="0" y2="${foot}">` +
    `<stop offset="0" stop-color="${above}"/><stop offset="1" stop-color="${below}"/></linearGradient>` +
    `<rect x="0" y="${top}" width="${WIDTH}" height="${foot - top}" fill="url(#${id})"/>`
  );
}

/** Peaks as [x, width, height, colour, seed]. */
export const peaks = (
  list: readonly (readonly [x: number, width: number, height: number, colour: string, seed: number])[],
  foot: number,
  line = 2,
): string =>
  list
    .map(([x, width, height, colour, seed]) => peak(card(x, foot), width, height, { colour, seed, line, tree: false }))
    .join('');

/** Ground with a wavy upper edge, down to the foot of the picture. */
export function hill(y: number, rise: number, waves: number, seed: number, colour: string): string {
  const dice = rng(seed);
  const edge: Point[] = [];
  for (let x = -40; x <= WIDTH + 40; x += 60)
    edge.push([x, y + Math.sin(x * 0.011 * waves + seed) * rise + dice.r(-rise, rise) * 0.4]);
  return screen.flat(`${smooth([[-40, HEIGHT], ...edge, [WIDTH + 40, HEIGHT]], false, 1)}Z`, colour);
}

/** A soft light on the ground. */
export const pool = (x: number, y: number, a: number, b: number, colour: string, opacity: number): string =>
  `<g filter="url(#soft)" opacity="${opacity}">${screen.flat(oval(x, y, a, b), colour)}</g>`;

/** Lighter and darker patches of ground, wider the nearer they are. */
export function patches(dice: Dice, one: string, other: string): string {
  let drawing = '';
  for (let i = 0; i < 34; i++) {
    const y = dice.r(370, HEIGHT - 10);
    const x = dice.r(-30, 780);
    const half = dice.r(50, 130) * ((y - 280) / 600 + 0.35);
    drawing += screen.flat(oval(x, y, half, half * 0.2), dice() < 0.5 ? one : other, 0.5);
  }
  return drawing;
}
