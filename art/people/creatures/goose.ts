/** The goose: rules a bridge; nobody knows who gave it to her. */
import { INK } from '../../palette';
import { circle, ellipse, inked } from '../../svg';
import { cord, flat, hue, ink, line, shade, solid, tube } from '../brush';
import type { Figure } from '../figure';
import { creature, eye } from './parts';

const white = hue.snow;
const orange = '#e58a3a';

/**
 * The webbed foot ends at y 58, so a joint about 56 above the ground sets it down. The tone is a
 * parameter because the far foot is darker, which makes the two feet separate pictures.
 */
const foot = (tone: string) =>
  cord('M0 0V40', tone, 7, 4) +
  solid('M-12 34Q0 28 12 34L34 50Q36 58 26 56L14 54L6 58L-6 54L-22 56Q-26 50 -12 34Z', tone, { depth: 3 });

const body = (): string =>
  solid(
    'M-164 -88C-150 -62 -132 -20 -88 4C-40 26 50 26 88 -14C116 -50 104 -104 50 -116C-10 -128 -60 -100 -100 -84C-126 -76 -150 -82 -164 -88Z',
    white,
    {
      depth: 12,
      inner: line('M-150 -80Q-120 -66 -104 -66M-140 -64Q-118 -52 -100 -52', '#cfc3b4', 4),
    },
  ) +
  cord('M10 -118Q60 -70 30 16', hue.cinnabar, 15) +
  inked('M18 8Q36 -2 54 8L60 34Q36 44 12 34Z', hue.gold, 5) +
  flat(circle(36, 40, 7), INK);

const wing = (): string =>
  solid(
    'M12 -8C-30 -30 -92 -22 -124 26C-106 26 -98 34 -92 44C-78 38 -68 44 -60 54C-46 44 -34 48 -24 56C-8 40 20 26 12 -8Z',
    white,
    {
      depth: 8,
      inner: line('M-92 44Q-66 22 -40 16M-60 54Q-38 34 -16 26', '#cfc3b4', 4),
    },
  );

/**
 * Bends forward, back and forward again from the breast, and thins as `along` grows.
 */
const neck = tube(
  [
    [0, 16],
    [26, -40],
    [14, -92],
    [30, -128],
  ],
  (along) => 32 - along * 10,
);

/**
 * The beak is painted before the skull, which covers its root: the beak begins at x 40 and the
 * skull reaches 22 + 38 = 60.
 */
const head = (): string =>
  solid(neck.path, white, { depth: 7 }) +
  solid('M40 -146L100 -142Q106 -134 98 -130L44 -122Z', orange, { depth: 4 }) +
  inked('M44 -124L92 -118Q96 -110 86 -108L40 -112Z', shade(orange, 0.18), 5) +
  solid(ellipse(22, -138, 38, 34), white, { depth: 6 }) +
  eye(24, -142, { scale: 0.9, iris: hue.jade }) +
  ink('M2 -166L44 -154', 8);

export function goose(): Figure {
  const { add, figure } = creature();
  add('legB', 'hip', [28, -56], 8, foot(shade(orange, 0.15)));
  // An empty joint for body, wing and head; the feet hang on the hip and don't follow it.
  add('torso', 'hip', [0, -56], 20);
  add('body', 'torso', [0, 0], 20, body());
  add('legF', 'hip', [-34, -54], 24, foot(orange));
  add('armF', 'torso', [-6, -92], 40, wing());
  add('head', 'torso', [64, -92], 30, head());
  // The face is set close to the eye at (24, -142), far above the head's origin, which lies at the
  // root of the neck.
  return figure(80, 290, { armF: 0 }, { x: 34, y: -134, size: 0.72 });
}
