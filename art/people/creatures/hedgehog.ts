/** The hedgehog: picks fights because nobody will hug him. */
import { at, circle, ellipse, inked, rect } from '../../svg';
import { flat, hue, ink, line, shade, solid } from '../brush';
import type { Figure } from '../figure';
import { creature, eye } from './parts';

const fur = '#ecd0a6';
const points = 25;

/**
 * Fifty corners that alternate between radius 104 and 134 make 25 spikes: index 0 gives `M88
 * -122`, index 1 `L117 -107`. The factor 0.92 flattens the ring, whose lowest spike ends at y 1,
 * on the ground. The path is left open here and closed in `back`.
 */
const outline = Array.from({ length: points * 2 }, (_, index) => {
  const angle = (index / (points * 2)) * Math.PI * 2;
  // Doubling `points` keeps the number of corners even, so the last long one meets the first short
  // one and the zigzag closes without a flaw.
  const radius = index % 2 ? 134 : 104;
  return `${index ? 'L' : 'M'}${Math.round(-16 + Math.cos(angle) * radius)} ${Math.round(-122 + Math.sin(angle) * radius * 0.92)}`;
}).join('');

/**
 * Steps of 2.4 radians, close to the golden angle, scatter the strokes without visible rows. The
 * radius runs from 20 to 92 in rounds of seven, and the relative `l-8 -16` gives them all the same
 * slant.
 */
const ticks = Array.from({ length: 26 }, (_, index) => {
  const angle = index * 2.4;
  const radius = 20 + (index % 7) * 12;
  return `M${Math.round(-30 + Math.cos(angle) * radius)} ${Math.round(-126 + Math.sin(angle) * radius)}l-8 -16`;
}).join('');

const apple = (x: number, y: number) =>
  at(
    x,
    y,
    1,
    solid('M0 -14Q20 -24 24 0Q20 24 0 22Q-20 24 -24 0Q-20 -24 0 -14Z', hue.cinnabar, { depth: 5 }) +
      line('M0 -14Q2 -26 10 -28', hue.wood, 4.5),
  );

const leaf = (x: number, y: number, turn: number) =>
  at(
    x,
    y,
    1,
    solid('M0 20Q-24 0 0 -30Q24 0 0 20Z', '#7f9b4d', { depth: 4, ink: 4.5, inner: line('M0 20V-20', hue.moss, 3) }),
    turn,
  );

/**
 * Leaves, apples and letter are part of the back's picture and move with it. The leaves come
 * first, so an apple lies over any leaf it touches.
 */
const back = (): string =>
  solid(`${outline}Z`, '#7a5a48', { depth: 11, inner: line(ticks, '#4b342c', 5) }) +
  leaf(-106, -186, -50) +
  leaf(-44, -232, -10) +
  apple(-86, -214) +
  apple(-122, -104) +
  at(
    -16,
    -236,
    1,
    inked(rect(-24, -17, 48, 34, 4), hue.snow, 4.5) +
      line('M-22 -14L0 4L22 -14', '#a08d7c', 3) +
      flat('M0 14Q-12 4 -6 -2Q-1 -4 0 2Q1 -4 6 -2Q12 4 0 14Z', '#e0432f'),
    14,
  );

/**
 * The headband comes before the eyes and brows, so that these stay visible where they cross it.
 */
const head = (): string =>
  solid(
    'M-50 20C-66 -40 -30 -78 12 -74C48 -72 62 -46 72 -26C92 -18 100 -8 96 2C80 22 56 44 20 48C-14 50 -42 44 -50 20Z',
    fur,
    {
      depth: 8,
      inner: flat(ellipse(-20, 14, 13, 9), '#e8816a', 0.55),
    },
  ) +
  solid(circle(94, -6, 12), '#4a3f4a', { depth: 3 }) +
  inked('M-54 -38Q0 -82 60 -50L58 -32Q0 -60 -52 -18Z', hue.cinnabar, 5) +
  inked('M-52 -30Q-84 -44 -92 -20Q-76 -20 -72 -10Q-60 -14 -50 -20Z', hue.cinnabar, 5) +
  eye(4, -14, { scale: 0.95 }) +
  eye(50, -14, { scale: 0.85, far: true }) +
  ink('M-16 -34L22 -26M66 -34L36 -26', 8) +
  ink('M22 24Q36 14 52 20', 5) +
  inked('M28 20L32 32L38 18Z', '#fff', 3);

/**
 * Drawn hanging straight down from the shoulder, with the paw at y 42; the raised arms come from
 * the pose alone.
 */
const armShape = (): string =>
  solid('M-15 -4Q0 -12 15 -4L13 30Q0 36 -13 30Z', hue.snow, {
    depth: 4,
    inner: line('M-20 22H20', hue.cinnabar, 9),
  }) + solid(circle(0, 42, 15), fur, { depth: 4, inner: line('M-6 52V44M2 53V45', shade(fur, 0.4), 3) });

export function hedgehog(): Figure {
  const { add, figure } = creature();
  const foot = solid('M-18 -14H18Q40 -6 38 8H-20Z', fur, { depth: 3 });
  add('legB', 'hip', [34, -8], 6, foot);
  add('torso', 'hip', [0, 0], 20, back());
  add('legF', 'hip', [-20, -6], 24, foot);
  add('head', 'torso', [44, -84], 30, head());
  const arm = armShape();
  // At z 28 the arm passes behind the head at 30, while `armF` at 40 passes in front of it.
  add('armB', 'torso', [92, -54], 28, arm);
  add('armF', 'torso', [8, -46], 40, arm);
  return figure(72, 240, { armB: -128, armF: -66 }, { x: 24, y: -10, size: 1 });
}
