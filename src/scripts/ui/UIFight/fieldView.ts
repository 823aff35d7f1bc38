import type { Point } from '@engine';
import { FIELD } from '@game/Fight/field';

/** How the field is seen: how large, and where its lower left corner lies, from the middle of the screen. */
export interface FieldView {
  scale: number;
  x: number;
  y: number;
}

/** The part of the screen in which nothing covers the field, from its middle. */
export interface Room {
  bottom: number;
  top: number;
}

/** The feet of a fighter. */
export interface Standing extends Point {
  /** How far his back and what he carries reach towards the edge, when that is more than usual. */
  behind?: number;
}

/** What belongs to a fighter round his feet: arms and weapons, and over his head the bar with its signs. */
const AROUND = { aside: 78, below: 30, above: 216 };
/** Two fighters alone fill the picture; still nearer, one would see the dots of which they are made. */
const NEAREST = 1.9;
/** In a fight there is more to see over the fighters than before their feet. */
const MIDDLE_IN_FIGHT = 0.36;

/** The view in which all who stand on these points can be seen: few fighters are seen from nearby. */
export function viewOf(feet: readonly Standing[], room: Room, isFighting: boolean): FieldView {
  const ys = feet.map(({ y }) => y);
  const aside = ({ behind = 0 }: Standing) => Math.max(AROUND.aside, behind);
  const left = Math.min(...feet.map((one) => one.x - aside(one)));
  const right = Math.max(...feet.map((one) => one.x + aside(one)));
  const [bottom, top] = [Math.min(...ys) - AROUND.below, Math.max(...ys) + AROUND.above];
  const height = room.top - room.bottom;
  const fit = Math.min(NEAREST, FIELD.width / (right - left), height / (top - bottom));
  // Before a fight everybody has to be seen over the cards; then nobody becomes smaller than he was drawn.
  const scale = isFighting ? Math.max(1, fit) : fit;
  const middle = room.bottom + height * (isFighting ? MIDDLE_IN_FIGHT : 0.5);
  const y = middle - (scale * (bottom + top)) / 2;
  return {
    scale,
    x: asideOf((left + right) / 2, scale),
    // On short screens no fighter may stand behind the bar below.
    y: Math.max(y, room.bottom - bottom * scale),
  };
}

/** Brings a point of the field as near to the middle of the screen as the edges of the picture allow. */
export const asideOf = (x: number, scale: number): number => {
  const edge = FIELD.width / 2;
  return scale < 1 ? -edge * scale : Math.min(-edge, Math.max(-x * scale, edge - FIELD.width * scale));
};

export const between = (from: FieldView, to: FieldView, share: number): FieldView => ({
  scale: from.scale + (to.scale - from.scale) * share,
  x: from.x + (to.x - from.x) * share,
  y: from.y + (to.y - from.y) * share,
});

/** What lies behind the fighters grows by this share of what they grow, as it does for somebody who comes nearer. */
const FAR = 0.5;
/** The line on which the foremost fighters stand. There the land moves with them. */
const GROUND = 598;

/** How the land is seen meanwhile: its scale and its middle, from the middle of the screen. */
export function landIn({ scale, x, y }: FieldView): FieldView {
  const size = 1 + Math.max(0, scale - 1) * FAR;
  return {
    scale: size,
    x: scale < 1 ? 0 : (x + (FIELD.width / 2) * scale) * FAR,
    y: y + GROUND * scale + (FIELD.height / 2 - GROUND) * size,
  };
}
