/** Patterns on cloth: large, few, readable from far away. Each is about 28 wide, drawn round its middle. */
import { at, circle, each } from '../svg';
import { flat, hue, line } from './brush';

/**
 * Checked with satisfies, so the keys stay known as literals for PatternName.
 */
export const patterns = {
  cloud: (colour) => line('M-15 5Q-18 -5 -8 -5Q-6 -14 3 -12Q12 -12 11 -3Q19 -2 15 6Q6 9 1 3Q0 -2 4 -3', colour, 4),
  // Five petals, each 6.5 above the middle, are turned by 72 degrees a time: 5 × 72 closes the
  // circle. The gold heart comes last to cover where they meet, and it ignores the given colour.
  plum: (colour) =>
    each([0, 72, 144, 216, 288], (turn) => at(0, 0, 1, flat(circle(0, -6.5, 5), colour), turn)) +
    flat(circle(0, 0, 3), hue.gold),
  bamboo: (colour) =>
    flat('M0 12Q-14 2 -16 -12Q-2 -8 0 12Q2 -10 14 -16Q16 0 0 12Z', colour) + line('M0 12V20', colour, 3),
  // The square lies within the circle, so evenodd leaves it as a hole and the cloth shows through.
  coin: (colour) => `<path d="${circle(0, 0, 11)}M-4 -4V4H4V-4Z" fill="${colour}" fill-rule="evenodd"/>`,
  wave: (colour) => line('M-16 6A8 8 0 0 1 0 6A8 8 0 0 1 16 6M-8 -4A8 8 0 0 1 8 -4', colour, 4),
  flame: (colour) => flat('M0 -16Q12 -4 8 8Q4 16 -4 14Q-14 8 -8 -4Q-4 0 -2 2Q-4 -8 0 -16Z', colour),
  dot: (colour) => flat(circle(0, 0, 5), colour),
  star: (colour) => flat('M0 -12L4 -4L12 0L4 4L0 12L-4 4L-12 0L-4 -4Z', colour),
  snow: (colour) => line('M0 -11V11M-10 -5L10 5M-10 5L10 -5', colour, 3.6),
  drop: (colour) => flat('M0 -13Q12 3 0 11Q-12 3 0 -13Z', colour),
  // The middle bar is broken from -2 to 2.
  trigram: (colour) => flat('M-12 -10H12V-5H-12ZM-12 -2H-2V3H-12ZM2 -2H12V3H2ZM-12 6H12V11H-12Z', colour),
  spider: (colour) => flat(circle(0, 0, 5), colour) + line('M-13 -9L0 0L13 9M13 -9L0 0L-13 9M-14 0H14', colour, 2.8),
  crane: (colour) => flat('M-16 -8Q-2 -10 2 0Q8 -10 18 -12Q14 2 4 6L0 16L-3 6Q-12 4 -16 -8Z', colour),
} satisfies Record<string, (colour: string) => string>;

export type PatternName = keyof typeof patterns;
