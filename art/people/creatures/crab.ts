/** The crab: arrests people sideways. */
import { INK } from '../../palette';
import { at, circle, each, ellipse, inked } from '../../svg';
import { cord, flat, hue, ink, lighten, line, shade, solid } from '../brush';
import type { Figure } from '../figure';
import { creature } from './parts';

const red = '#cf4b39';

/**
 * `side` is 1 or -1 and mirrors the x values. The knees sink from one leg to the next while the
 * feet stay at y 58: for side 1 the first goes through (54, -16) to (66, 58), the last through
 * (78, 28) to (58, 58).
 */
const legs = (side: number) =>
  each([0, 1, 2], (index) => {
    const path = `M0 0L${side * (54 + index * 12)} ${-16 + index * 22}L${side * (66 - index * 4)} ${58}`;
    // The middle leg keeps the plain red so that it stands out from its shaded neighbours.
    return cord(path, index === 1 ? red : shade(red, 0.14), 12, 5);
  });

/**
 * The joint is at the origin and the claw opens upwards from it, so scaling leaves the joint where
 * it is.
 */
const pincer = (scale: number) =>
  at(
    0,
    0,
    scale,
    solid('M-20 6C-64 -24 -64 -92 -18 -118C-22 -92 -8 -74 6 -70C16 -84 20 -106 14 -124C62 -108 72 -36 24 6Z', red, {
      depth: 8,
      inner: each(
        [
          [-34, -40],
          [-26, -64],
          [36, -50],
        ],
        ([x, y]) => flat(circle(x, y, 6), lighten(red, 0.35)),
      ),
    }),
  );

const arm = (length: number) => cord(`M0 0V${length}`, red, 20, 5);

/**
 * Carries the moustache and the mouth; only the eyes and the hat belong to the head layer.
 */
const shell = (): string =>
  solid('M-134 -30C-130 -96 -66 -116 4 -116C76 -116 136 -96 140 -30C120 26 60 38 4 38C-54 38 -112 26 -134 -30Z', red, {
    depth: 13,
    inner:
      flat(ellipse(4, 26, 92, 24), '#f0cfa0') +
      each(
        [
          [-92, -64],
          [-70, -82],
          [96, -66],
          [76, -84],
        ],
        ([x, y]) => flat(circle(x, y, 7), lighten(red, 0.35)),
      ),
  }) +
  solid(
    'M8 -24Q-10 -34 -28 -20Q-38 -8 -58 -14Q-44 14 -16 2Q0 -4 8 -14Q18 -4 34 2Q62 14 76 -14Q56 -8 46 -20Q28 -34 8 -24Z',
    '#4a3f4a',
    {
      depth: 4,
    },
  ) +
  ink('M-6 12Q8 20 24 11', 5);

const stalk = (x: number) =>
  cord(`M${x} 0V-34`, red, 10, 4.5) +
  inked(circle(x, -44, 23), '#fff', 5) +
  flat(circle(x + 5, -42, 11), INK) +
  flat(circle(x + 1, -47, 4), '#fff');

/**
 * The stalks come after the hat, so the eyeballs overlap the brim: they reach up to -44 - 23 =
 * -67, while its lower edge is at about -54.
 */
const head = (): string =>
  solid('M-78 -62Q-80 -132 0 -136Q80 -132 80 -62Q0 -82 -78 -62Z', '#36302f', {
    depth: 8,
    inner: line('M-82 -74Q0 -100 84 -74', hue.cinnabar, 11),
  }) +
  inked('M-96 -60Q0 -92 98 -60Q60 -52 0 -54Q-58 -52 -96 -60Z', '#36302f', 5) +
  inked(circle(2, -104, 12), hue.gold, 4) +
  stalk(-32) +
  stalk(38) +
  ink('M-58 -62L-10 -54M64 -62L16 -54', 8);

export function crab(): Figure {
  const { add, figure } = creature();
  add('legB', 'hip', [72, -62], 8, legs(1));
  add('legF', 'hip', [-72, -62], 9, legs(-1));
  // The length given to `arm` must equal the y of the pincer added to it, here 40 and below 52, or
  // the claw comes off its arm.
  add('armF', 'torso', [-106, -36], 12, arm(40));
  add('foreF', 'armF', [0, 40], 13, pincer(0.62));
  // Hangs on `foreF`, so the cuffs follow the small claw.
  add(
    'cuffs',
    'foreF',
    [0, -12],
    14,
    cord(ellipse(0, 0, 26, 13), '#cfd9dc', 5.5, 3.75) + cord('M24 4Q44 24 30 44Q18 56 8 36', '#cfd9dc', 4, 3),
  );
  add('torso', 'hip', [0, -66], 20, shell());
  // With z 30 and 31 the large claw passes in front of the shell at 20; the small one, at 12 and
  // 13, stays behind it.
  add('armB', 'torso', [114, -44], 30, arm(52));
  add('foreB', 'armB', [0, 52], 31, pincer(1.5));
  add('head', 'torso', [4, -108], 40, head());
  return figure(130, 260, { armF: 74, foreF: -16, armB: -74, foreB: 14 }, { x: 4, y: -20, size: 1.35 });
}
