/** The snowman: perfect discipline until noon. */
import { INK } from '../../palette';
import { circle, each, ellipse } from '../../svg';
import { cord, flat, hue, ink, line, solid } from '../brush';
import type { Figure } from '../figure';
import { creature } from './parts';

/**
 * Stacks three snowballs into a figure with twig arms, an icicle and a scarf. One helper draws the
 * balls, so their flattening and cold shading stay alike. The balls overlap instead of touching,
 * which hides the joints between them. Arms, scarf and head hang on the torso and move with it.
 */
const snow = '#f4f6f4';
const cold = '#b9cbd8';

/**
 * The height is 0.92 of the width: radius 94 gives a half height of about 86.5. Allow for this
 * when placing one ball on another.
 */
const ball = (x: number, y: number, radius: number, inner = '') =>
  solid(ellipse(x, y, radius, radius * 0.92), snow, { depth: 12, shade: cold, inner });

/**
 * The twigs at the end fork off before the tip and reach past it. For 58 the stem ends at 58, and
 * the forks leave at 44 and 48 to end at 64 and 66.
 */
const twig = (length: number) => {
  const path = `M0 0L2 ${length}M2 ${length - 14}L-14 ${length + 6}M2 ${length - 10}L18 ${length + 8}`;
  return cord(path, hue.wood, 6, 3.5);
};

const icicle = (): string =>
  solid('M-15 96L-9 -60L0 -150L10 -60L15 96Q0 106 -15 96Z', '#b6dcea', {
    depth: 5,
    inner: line('M-3 -100L-5 80', '#fff', 4, 0.8),
  });

const torso = (): string =>
  ball(
    0,
    -44,
    71,
    each([-66, -40, -14], (y) => flat(circle(16, y, 7), '#3a3540')),
  );

/**
 * The mouth is four dots of which the middle two sit 5 lower, at -9 instead of -14, which bends
 * the row into a smile. The hat is drawn after the ball so that it covers the crown.
 */
const head = (): string =>
  ball(0, -44, 56) +
  flat(ellipse(-10, -50, 7, 9), INK) +
  flat(ellipse(32, -50, 6, 9), INK) +
  ink('M-26 -66L2 -62M46 -66L22 -62', 6) +
  solid('M14 -40L74 -26L14 -22Q6 -30 14 -40Z', '#e58a3a', { depth: 4 }) +
  each([-8, 4, 17, 29], (x, index) => flat(circle(x, -14 + (index === 1 || index === 2 ? 5 : 0), 3.8), INK)) +
  flat(ellipse(-34, -32, 11, 7), '#e8816a', 0.4) +
  solid('M-52 -76L-40 -148Q4 -160 50 -146L58 -74Q4 -94 -52 -76Z', '#9fa9ad', {
    depth: 8,
    inner: line('M-60 -92Q4 -110 66 -90M-50 -130Q4 -146 60 -128', '#6f7a80', 5),
  }) +
  ink('M-42 -146Q4 -196 52 -144', 5);

const scarf = (): string =>
  solid('M-50 -12Q4 14 62 -12L66 14Q4 42 -54 16Z', hue.cinnabar, {
    depth: 5,
    inner: line('M-30 -14L-26 34M0 -4L2 40M32 -8L32 36', hue.snow, 9),
  });

const scarfEnd = (): string =>
  solid('M-16 -4L-24 74L-12 66L-4 78L8 66L16 74L18 -4Z', hue.cinnabar, {
    depth: 5,
    inner: line('M-26 20H24M-28 44H24', hue.snow, 9),
  });

/**
 * The lowest ball takes the place of a leg, under the name `legF`. Its top is near -172 and the
 * torso's bottom near -129, so they overlap by about 44.
 */
export function snowman(): Figure {
  const { add, figure } = creature();
  add('legF', 'hip', [0, -4], 10, ball(0, -82, 94));
  add('armB', 'torso', [58, -62], 12, twig(58));
  // The joint at 52 is 6 short of the end of the 58 long twig, so the forks reach round the
  // icicle.
  add('weapon', 'armB', [2, 52], 13, icicle());
  add('torso', 'hip', [0, -150], 20, torso());
  add('armF', 'torso', [-58, -60], 30, twig(52));
  add('head', 'torso', [4, -96], 40, head());
  add('scarf', 'torso', [0, -96], 44, scarf());
  add('sash', 'torso', [-36, -76], 45, scarfEnd());
  return figure(92, 360, { armB: -96, foreB: -96, weapon: 30, armF: 78 }, { x: 6, y: -42, size: 0.85 });
}
