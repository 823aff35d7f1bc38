/** The rat: nibbles only the pages with your name. */
import { at, circle, each, ellipse, inked, rect } from '../../svg';
import { cord, flat, hue, ink, lighten, line, solid } from '../brush';
import type { Figure } from '../figure';
import { bead, creature } from './parts';

/**
 * Draws a rat in an open coat with a gnawed ledger. The shape functions return SVG fragments round
 * their own joints, and the exported function hangs them on hip, torso and head before it closes
 * the figure. Foot and paw are each built once and used for both sides, so a change to either
 * shows twice. Fur and skin colours are shared by all the body parts.
 */
const fur = '#a29a96';
const skin = '#e2a79b';

/**
 * The skin patch runs from -30 to 50 while the foot spans only -20 to 42, so it counts on `solid`
 * to trim `inner` to the outline.
 */
const footShape = (): string =>
  solid('M-18 -20Q0 -30 18 -20L18 4Q42 4 42 16H-20Z', fur, {
    depth: 4,
    inner: flat('M-30 4H50V20H-30Z', skin),
  });

/**
 * An open line that starts 8 to the right of its joint. With the joint at -58 it begins at -50,
 * tucked behind the coat.
 */
const tail = 'M8 0C-30 8 -46 -16 -66 -6C-92 8 -70 34 -54 18C-42 4 -78 -22 -104 -2C-120 12 -118 30 -108 38';

const coat = (): string =>
  solid('M-66 8C-80 -60 -60 -128 4 -130C66 -128 82 -60 66 8Q0 26 -66 8Z', fur, { depth: 9 }) +
  solid(
    'M-64 2C-74 -50 -58 -106 -24 -116L6 -60L34 -118C66 -106 78 -50 64 2Q34 14 8 10L4 -20L0 10Q-34 14 -64 2Z',
    hue.indigo,
    { depth: 7 },
  ) +
  flat(circle(8, -40, 5), hue.gold) +
  flat(circle(9, -18, 5), hue.gold);

/**
 * Position 0, 0 and size 1 change nothing here; `at` is used for the turn of 7 alone. The bitten
 * corner is drawn twice, on the cover and a little further in on the pages, so both outlines must
 * be altered together.
 */
const ledger = (): string =>
  at(
    0,
    0,
    1,
    solid('M-52 -88H58V56L42 60L46 74L28 78L30 92H-52Z', '#7d4433', { depth: 8 }) +
      inked('M-40 -78H50V48L36 54L40 64L22 70L24 80H-40Z', hue.snow, 4) +
      line('M-26 -56H36M-26 -36H36M-26 -16H22M-26 4H36M-26 24H14', '#a08d7c', 4.5) +
      flat(rect(4, -62, 28, 12, 2), hue.cinnabar) +
      line('M-44 -86V90', hue.gold, 6),
    7,
  );

/**
 * The rings of the glasses are fitted to the eyes: the bridge runs from 39, which is 16 + 23, to
 * 47, which is 66 - 19. Move an eye and its ring, the bridge and the side bar must move too.
 */
const head = (): string =>
  each([-58, 52], (x) => solid(circle(x, -72, 33), fur, { depth: 4, inner: flat(circle(x + 2, -69, 20), skin) })) +
  at(
    -62,
    -38,
    1,
    inked(rect(-5, -44, 10, 62, 3), hue.bamboo, 4) +
      solid('M-7 -44Q-12 -66 0 -78Q12 -66 7 -44Z', '#3a3540', { depth: 2, ink: 4 }),
    -64,
  ) +
  solid(
    'M-64 -28C-68 -76 -30 -94 8 -94C50 -94 76 -70 84 -40C100 -30 112 -18 112 -8C104 8 76 12 54 18C20 26 -54 22 -64 -28Z',
    fur,
    {
      depth: 9,
      inner: flat(ellipse(70, 4, 44, 18), lighten(fur, 0.35)),
    },
  ) +
  solid(circle(108, -14, 12), skin, { depth: 3 }) +
  inked('M74 10L76 28L86 27L88 8Z', '#fff', 3.5) +
  bead(16, -40, 1) +
  bead(66, -40, 0.9) +
  ink(circle(16, -40, 23), 4.5) +
  ink(ellipse(66, -40, 19, 22), 4.5) +
  ink('M39 -42H47M-7 -44L-50 -52', 4.5) +
  ink('M86 0L118 6M84 6L112 18', 3);

export function rat(): Figure {
  const { add, figure } = creature();
  const foot = footShape();
  add('legB', 'hip', [30, -16], 8, foot);
  add('torso', 'hip', [0, -20], 20, coat());
  add('tail', 'torso', [-58, 0], 6, cord(tail, skin, 7, 4));
  add('legF', 'hip', [-30, -14], 24, foot);
  add('ledger', 'torso', [58, -42], 30, ledger());
  const paw =
    solid('M-13 -2Q0 -8 13 -2L11 34Q0 42 -11 34Z', fur, { depth: 3 }) + solid(circle(0, 38, 12), skin, { depth: 3 });
  // Both paws have higher layers than the ledger's 30, so they lie over it. The ledger itself
  // hangs on the torso, so turning an arm does not carry it along.
  add('armF', 'torso', [-46, -82], 40, paw);
  add('armB', 'torso', [46, -84], 34, paw);
  add('head', 'torso', [4, -118], 50, head());
  return figure(62, 250, { armF: -20, armB: -34 }, { x: 26, y: -40, size: 1.05 });
}
