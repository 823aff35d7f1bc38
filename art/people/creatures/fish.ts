/** The salted fish: hung up to dry, turned over in the night and declared itself a knight. */
import { INK } from '../../palette';
import { at, circle, each, ellipse, inked } from '../../svg';
import { cord, flat, hue, ink, line, type Spot, shade, solid } from '../brush';
import type { Figure } from '../figure';
import { creature } from './parts';

const flesh = '#d8b184';
const skin = '#8b7c74';

const tail = (): string =>
  solid('M-16 -20C-40 0 -62 22 -70 52Q-40 38 0 40Q40 38 72 52C62 22 40 0 16 -20Z', skin, {
    depth: 6,
    inner: line('M-50 40L-12 -10M-22 36L-4 -6M22 36L4 -6M50 40L12 -10', shade(skin, 0.4), 3.6),
  });

/**
 * Nine stalks, gathered at the top and spread below: the first starts at x -52 and ends at -124.8.
 * The remainder by 3 varies their ends between 196, 208 and 220, so the hem is uneven.
 */
const reeds = (): string =>
  Array.from({ length: 9 }, (_, index) => {
    const x = -104 + index * 26;
    const path = `M${x * 0.5} 0Q${x * 1.1} 90 ${x * 1.2} ${196 + (index % 3) * 12}`;
    return cord(path, index % 2 ? hue.straw : hue.bamboo, 13, 3.5);
  }).join('');

const salt: Spot[] = [
  [-54, -214],
  [-70, -160],
  [-44, -108],
  [60, -206],
  [72, -150],
  [44, -104],
  [-26, -60],
  [26, -58],
];

/**
 * The flesh lies inside the skin and leaves a rim of it: 78 against 100 at the widest. Salt, eyes
 * and mouth follow on top, and the helmet comes near the end to cover the crown of the fish. Each
 * grain is turned 27 further than the one before, so that equal shapes don't look alike.
 */
const fish = (): string =>
  solid('M0 4C-40 -16 -96 -90 -100 -176C-102 -250 -58 -312 0 -326C58 -312 102 -250 100 -176C96 -90 40 -16 0 4Z', skin, {
    depth: 10,
  }) +
  solid(
    'M0 -16C-30 -34 -76 -98 -78 -176C-78 -236 -46 -286 0 -300C46 -286 78 -236 78 -176C76 -98 30 -34 0 -16Z',
    flesh,
    {
      depth: 9,
      inner:
        line(
          'M0 -180V-20M0 -150Q-34 -158 -70 -140M0 -150Q34 -158 70 -140M0 -116Q-30 -124 -60 -104M0 -116Q30 -124 60 -104M0 -82Q-22 -90 -42 -72M0 -82Q22 -90 42 -72',
          shade(flesh, 0.34),
          5,
        ) + flat(ellipse(0, -266, 90, 40), '#b98a63', 0.5),
    },
  ) +
  each(salt, ([x, y], index) =>
    at(x, y, 1, solid('M-16 -13H13L18 12H-12Z', '#eef4f4', { depth: 4, ink: 4.5 }), index * 27),
  ) +
  each(
    [-62, 62],
    (x) =>
      inked(circle(x, -240, 27), '#fff', 5) + flat(circle(x + 4, -236, 12), INK) + flat(circle(x, -241, 4), '#fff'),
  ) +
  ink('M-94 -262L-36 -252M94 -262L36 -252', 9) +
  inked('M-34 -200Q0 -216 34 -200Q30 -178 0 -178Q-30 -178 -34 -200Z', '#7c2d2a', 5) +
  flat('M-24 -201L-16 -188L-8 -204ZM8 -204L16 -188L24 -201Z', '#fff') +
  solid('M-58 -288Q-66 -340 0 -346Q66 -340 58 -288Q0 -312 -58 -288Z', '#9fa9ad', {
    depth: 7,
    inner: line('M0 -350V-296', '#6f7a80', 5),
  }) +
  inked('M-6 -344Q-34 -396 16 -404Q4 -376 10 -344Z', hue.cinnabar, 5);

const finShape = (): string =>
  solid('M-12 -6Q10 -16 18 4L26 56Q6 66 -14 50Z', skin, {
    depth: 4,
    inner: line('M-6 10L0 50M6 6L12 52', shade(skin, 0.4), 3.4),
  });

/**
 * One path of five V shapes that shrink downwards: the first spans -30 to 30 with its point at
 * -150, the last -18 to 18 with its point at -38.
 */
const bones = each(
  [-150, -122, -94, -66, -38],
  (y, index) => `M${-30 + index * 3} ${y - 14}L0 ${y}L${30 - index * 3} ${y - 14}`,
);

/**
 * There are no legs: the tail stands on the ground, its lowest points at -50 + 52 = 2. The whole
 * fish is the head layer on an empty torso, so a turn of the head turns all of it, while the fins
 * hang on the torso.
 */
export function saltFish(): Figure {
  const { add, figure } = creature();
  add('tail', 'hip', [0, -50], 8, tail());
  add('behind', 'hip', [0, -300], 5, reeds());
  add('torso', 'hip', [0, -56], 20);
  add('head', 'torso', [0, 0], 20, fish());
  const fin = finShape();
  add('armF', 'torso', [-88, -140], 30, fin);
  add('armB', 'torso', [86, -142], 30, fin);
  // A child of `armB`, held near the tip of the fin, so it follows the fin's turn and adds its
  // own. The shaft is painted first, then the bones across it, then the blade over its upper end.
  add(
    'weapon',
    'armB',
    [6, 50],
    32,
    cord('M0 130V-190', hue.snow, 7, 4.5) +
      cord(bones, hue.snow, 6, 4) +
      inked('M-14 -186L0 -240L14 -186Q0 -176 -14 -186Z', hue.snow, 5),
  );
  return figure(70, 400, { armF: 40, armB: -62, weapon: 6 }, { x: 0, y: -226, size: 1.35 });
}
