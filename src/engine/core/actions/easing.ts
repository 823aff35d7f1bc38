/** How a motion spreads over its time: takes and gives a fraction from 0 to 1. */
export type Easing = (progress: number) => number;

const OVERSHOOT = 1.70158;

export const linear: Easing = (t) => t;
export const sineIn: Easing = (t) => 1 - Math.cos((t * Math.PI) / 2);
export const sineOut: Easing = (t) => Math.sin((t * Math.PI) / 2);
export const sineInOut: Easing = (t) => (1 - Math.cos(t * Math.PI)) / 2;
export const cubicOut: Easing = (t) => 1 - (1 - t) ** 3;
export const quintOut: Easing = (t) => 1 - (1 - t) ** 5;
/** Steps back before it sets off. */
export const backIn: Easing = (t) => t * t * ((OVERSHOOT + 1) * t - OVERSHOOT);
/** Runs past its goal and returns. */
export const backOut: Easing = (t) => 1 + (t - 1) ** 2 * ((OVERSHOOT + 1) * (t - 1) + OVERSHOOT);
/** Starts slowly; 1 is linear, 2 a parabola. */
export const easeIn =
  (rate: number): Easing =>
  (t) =>
    t ** rate;
/** Ends slowly: the rate's root of the progress. */
export const easeOut =
  (rate: number): Easing =>
  (t) =>
    t ** (1 / rate);
export const easeInOut =
  (rate: number): Easing =>
  (t) =>
    t < 0.5 ? 0.5 * (2 * t) ** rate : 1 - 0.5 * (2 - 2 * t) ** rate;
