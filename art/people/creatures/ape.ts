/** A white ape with golden bracelets. */
import { INK } from '../../palette';
import { at, circle, ellipse, inked } from '../../svg';
import { edged, flat, hue, ink, lighten, line, shade, solid } from '../brush';
import type { Figure } from '../figure';
import { creature, eye } from './parts';

const fur = '#efe7da';
const skin = '#8d6a72';
const tuft = shade(fur, 0.4);
/**
 * Drawn as `inner` strokes of a `solid`, so the hair marks belong to the limb's own picture and
 * move with it.
 */
const tufts = (path: string) => line(path, tuft, 4);

/**
 * The hip joint is at the origin and the sole at y 80, which fits a hip 78 above the ground. The
 * patch of bare skin is wider than the leg (x -60 to 70 against -44 to 56) and relies on `inner`
 * being cut to the outline.
 */
const legShape = (): string =>
  solid('M-34 -26Q0 -44 36 -26L34 52Q56 56 56 74Q54 80 46 80H-34Q-44 78 -42 66Z', fur, {
    depth: 7,
    inner: flat('M-60 60Q10 48 70 62V86H-60Z', skin) + ink('M30 78V66M44 78V68', 3.6),
  });

const upperArmShape = (): string =>
  solid('M-33 0A33 33 0 0 1 33 0L32 76A32 32 0 0 1 -32 76Z', fur, {
    depth: 8,
    inner: tufts('M-14 30L-20 42M6 20L0 32'),
  });

/**
 * Painted from the bottom up: the hand, moved 84 down, then the fur whose ragged hem falls over
 * it, then the gold band. `open` repeats the points of the fur but leaves out the edge across the
 * elbow at y 0, so any change to one path must be made in the other.
 */
const forearmShape = (): string =>
  at(
    0,
    84,
    1,
    solid('M-30 -10Q0 -24 30 -10Q38 16 28 30Q0 42 -28 30Q-40 14 -30 -10Z', skin, {
      depth: 6,
      inner: ink('M-10 32V14M6 34V16M20 30V14', 4),
    }),
  ) +
  solid('M-32 0L32 0L42 34L34 38L44 62L32 64L32 78L18 72L8 84L-6 73L-20 82L-26 70L-42 72L-36 56L-48 50L-38 34Z', fur, {
    depth: 8,
    open: 'M32 0L42 34L34 38L44 62L32 64L32 78L18 72L8 84L-6 73L-20 82L-26 70L-42 72L-36 56L-48 50L-38 34L-32 0',
    inner: tufts('M-16 30L-22 42M8 40L2 54'),
  }) +
  solid('M-40 40Q0 54 42 40L42 58Q0 72 -42 58Z', hue.gold, { depth: 4 });

const trunk = (): string =>
  solid(
    'M-84 -4L-104 -30L-92 -40L-114 -76L-96 -84L-108 -124L-86 -128L-82 -162L-58 -160L-40 -190L-16 -180L10 -200L30 -182L60 -188L70 -164L98 -156L98 -126L116 -104L104 -84L112 -48L92 -36L84 -2Q0 26 -84 -4Z',
    fur,
    { depth: 12, inner: tufts('M-70 -120L-80 -104M-50 -140L-58 -126M-80 -70L-90 -56') },
  ) +
  solid('M-92 -22Q0 8 94 -22L92 2Q0 34 -90 4Z', hue.cinnabar, {
    depth: 5,
    inner: line('M-92 -8Q0 20 94 -8', shade(hue.cinnabar, 0.4), 3.6),
  });

/**
 * The face is laid over the fur, and the pale brows come after the eyes so that they cut across
 * them. The teeth are four triangles in one path: two hang from the upper edge of the mouth at
 * about y 17, two rise from the lower edge at about y 44.
 */
const head = (): string =>
  solid(
    'M-84 6L-102 14L-94 -8L-110 -20L-94 -38L-104 -60L-84 -72Q-74 -104 -40 -112L-34 -132L-14 -118L4 -142L18 -118L40 -128L46 -110Q84 -100 92 -68L112 -58L100 -38L114 -18L98 -6L104 16L86 8C78 46 50 66 12 66C-34 66 -74 44 -84 6Z',
    fur,
    { depth: 9, inner: tufts('M-60 -90L-50 -78M-30 -102L-24 -88M50 -98L44 -84M74 -80L66 -70') },
  ) +
  solid(circle(-86, -24, 18), skin, { depth: 3, inner: flat(circle(-84, -22, 8), shade(skin, 0.3)) }) +
  solid(
    'M-58 -34C-58 -68 -16 -76 10 -54C36 -76 78 -68 76 -34C76 -14 62 -8 64 10C64 42 42 52 12 52C-20 52 -42 42 -42 10C-40 -8 -58 -14 -58 -34Z',
    skin,
    { depth: 6, inner: flat(ellipse(12, 32, 48, 26), lighten(skin, 0.28)) },
  ) +
  eye(-20, -26, { scale: 1.08, iris: '#d9a441' }) +
  eye(44, -26, { scale: 1.03, far: true, iris: '#d9a441' }) +
  line('M-48 -54L-2 -40M74 -54L26 -40', '#fbf6ea', 12) +
  flat(ellipse(5, 2, 4.5, 5.5), INK) +
  flat(ellipse(21, 2, 4.5, 5.5), INK) +
  inked('M-22 16Q12 8 48 16Q48 44 12 44Q-22 42 -22 16Z', '#7c2d2a', 5) +
  edged('M-14 17L-7 33L1 16ZM25 16L33 33L40 17ZM-6 43L-1 32L6 44ZM18 44L24 32L30 43Z', '#fff', 2.6);

export function ape(): Figure {
  const { add, figure } = creature([0, -78]);
  // Each limb is built once and passed twice, so both sides carry the same string and can share
  // one picture.
  const leg = legShape();
  const upperArm = upperArmShape();
  const forearm = forearmShape();
  // Places are relative to the parent: a sole at 80 on a hip at -78 ends at y 2, about on the
  // ground.
  add('legB', 'hip', [46, 0], 8, leg);
  // `torso` is named as parent before it is added; `add` only records the name, so the stacking
  // rests on z and not on the order of the calls.
  add('armB', 'torso', [92, -118], 6, upperArm);
  // The elbow at y 76 is where the straight sides of the upper arm end; a change of that length
  // must be made here and in `foreF`.
  add('foreB', 'armB', [0, 76], 7, forearm);
  add('torso', 'hip', [0, 0], 20, trunk());
  add('legF', 'hip', [-44, 2], 24, leg);
  add(
    'sash',
    'torso',
    [30, 6],
    26,
    solid('M-10 0Q-16 30 -10 54L2 46L12 56Q14 26 10 0Z', hue.cinnabar, { depth: 4 }) +
      inked(circle(0, 0, 12), hue.gold, 5),
  );
  add('armF', 'torso', [-84, -112], 40, upperArm);
  add('foreF', 'armF', [0, 76], 41, forearm);
  add('head', 'torso', [34, -86], 50, head());
  // The keys must match the layer names above. Before the pose, the topmost tuft is at -78 - 86 -
  // 142 = -306, within the height of 320.
  return figure(96, 320, { armB: -16, foreB: 6, armF: 14, foreF: -8, legB: 0, legF: 0, torso: 4, head: -4 });
}
