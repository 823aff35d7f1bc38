/** The umbrella: left behind in an inn, and has taken it personally. */
import { INK } from '../../palette';
import { at, circle, each, ellipse, inked, rect, within } from '../../svg';
import { cord, flat, hue, ink, line, pointed, shade, solid } from '../brush';
import type { Figure } from '../figure';
import { creature } from './parts';

const red = '#b9503c';

/**
 * Starts at the top of the leg and ends with the two teeth of the sole at 114 + 14 = 128, the same
 * distance by which the hip layers are raised.
 */
const shoe = (): string =>
  cord('M0 -10V104', hue.bamboo, 15) +
  solid('M-38 100H40Q46 110 40 116H-38Q-44 110 -38 100Z', hue.wood, { depth: 3 }) +
  inked(rect(-30, 114, 13, 14, 2), hue.wood, 4.5) +
  inked(rect(18, 114, 13, 14, 2), hue.wood, 4.5) +
  line('M-16 100Q0 84 16 100', hue.cinnabar, 6);

/**
 * The six ribs are painted first and splay outwards: for x 84 one runs from 67.2 to 97.44. The
 * canopy then hides their upper ends and leaves the tips showing at y 26.
 */
const canopy = (): string =>
  each([-84, -52, -18, 18, 52, 84], (x) => cord(`M${x * 0.8} -30L${x * 1.16} 26`, hue.bamboo, 4.5)) +
  cord('M0 -236V-204', hue.bamboo, 9) +
  solid(
    'M0 -214C-40 -190 -104 -90 -112 6L-96 -8L-84 14L-70 -4L-52 18L-44 -2L-18 16L-8 0L14 20L26 -2L48 14L58 -6L78 16L90 -6L112 8C104 -90 40 -190 0 -214Z',
    red,
    {
      depth: 12,
      inner:
        line('M0 -214L-62 10M0 -214L-20 10M0 -214L24 10M0 -214L66 10', shade(red, 0.4), 4) +
        line('M-90 -40Q0 -64 92 -40', hue.bone, 15) +
        at(58, -16, 1, inked(rect(-13, -12, 26, 24, 3), hue.gold, 3.6), 10) +
        flat('M-78 -66L-62 -92L-54 -66L-62 -54Z', '#5a2a22'),
    },
  ) +
  pointed(ellipse(6, -92, 36, 33), '#fff', 5) +
  within(
    ellipse(6, -92, 34, 31),
    flat(circle(14, -84, 19), '#8a5a3a') + flat(circle(14, -84, 11), INK) + flat(circle(7, -93, 6), '#fff'),
  ) +
  ink('M-34 -112Q0 -140 36 -104', 7) +
  pointed('M34 -58Q46 -40 34 -34Q22 -40 34 -58Z', '#9fd0e6', 3.5) +
  ink('M-4 -40Q10 -50 24 -38', 5);

/**
 * Hangs from its origin, so it swings from the point where the string is tied. The tag is painted
 * over the lower end of the string.
 */
const label = (): string =>
  ink('M0 0V20', 4) +
  at(
    0,
    40,
    1,
    solid('M-20 -14L-8 -24H8L20 -14V26H-20Z', hue.bone, { depth: 4, ink: 4.5 }) +
      flat(circle(0, -13, 3.6), INK) +
      line('M-10 4H10M-10 14H6', hue.cinnabar, 3.4),
    -8,
  );

export function brolly(): Figure {
  const { add, figure } = creature();
  add('legF', 'hip', [0, -128], 10, shoe());
  // Has no picture of its own and only carries the canopy and the label.
  add('torso', 'hip', [0, -128], 20);
  add('head', 'torso', [0, 0], 20, canopy());
  add('tail', 'torso', [-80, -14], 30, label());
  // The empty pose is there to reach the fourth argument: the face has to be moved up to the
  // single eye, centred at (6, -92).
  return figure(56, 330, {}, { x: 6, y: -90, size: 1 });
}
