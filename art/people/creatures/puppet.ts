/** The shadow puppet: only has a left side. Fights accordingly. */
import { INK } from '../../palette';
import { circle, each, inked } from '../../svg';
import { cord, flat, hue, ink, line, pointed, solid } from '../brush';
import type { Figure } from '../figure';
import { creature } from './parts';

/**
 * Builds a jointed puppet out of SVG fragments. Most pieces go through one helper that tints them
 * like lit, coloured hide. Each piece is drawn round its own joint at 0, 0, so it can be turned
 * there. The exported function hangs the pieces on one another by name and then closes the figure
 * with its pose. No state outlives a call, since each call starts its own creature.
 */
const pin = (x: number, y: number) => inked(circle(x, y, 7), hue.gold, 4);

/**
 * Paints the same path again inside the shape at 0.16 opacity, then `inner` over that, so gold
 * lines and dots passed in are not dulled by the tint.
 */
const glass = (path: string, colour: string, inner = '') =>
  solid(path, colour, { depth: 0, inner: flat(path, '#ffe9b0', 0.16) + inner });

/**
 * The far end stays at -330 in the part's own space and only `endX` makes it lean: `rod(0, 0,
 * -60)` runs from 0, 0 to -60, -330.
 */
const rod = (x: number, y: number, endX: number) => cord(`M${x} ${y}L${endX} -330`, '#b08a5a', 3.6, 2.5);

const legShape = (): string =>
  glass(
    'M-22 -8H24L22 70L30 128H52Q60 140 50 148H-10L-14 70Z',
    hue.jade,
    line('M-20 40H30M-16 58H30M-12 110H36', hue.gold, 6) + flat(circle(4, 20, 7), '#ffeeb4'),
  ) + pin(0, 0);

const torso = (): string =>
  glass(
    'M-46 34L-52 -20L-38 -120H36L50 -20L46 34L24 22L0 38L-24 22Z',
    hue.cinnabar,
    line('M-60 -20H60M-60 -8H60', hue.gold, 6) +
      each([-24, 2, 28], (x) => flat(`M${x} -96L${x + 11} -74L${x} -52L${x - 11} -74Z`, '#ffe0a0')) +
      each([-30, 0, 30], (x) => flat(circle(x, 10, 6), '#ffeeb4')),
  );

/**
 * The limb ends at 62 and the next joint sits at 58. The forearm starts 8 above its own joint, so
 * the two overlap from 50 to 62 and show no gap at the elbow.
 */
const upperArm = (): string => glass('M-14 -8H14L12 62H-12Z', hue.plum, flat(circle(0, 28, 6), '#ffeeb4')) + pin(0, 0);

const forearm = (): string =>
  glass('M-12 -8H12L10 46Q14 64 0 68Q-14 64 -10 46Z', hue.gold, line('M-16 30H16', hue.cinnabar, 5)) + pin(0, 0);

const spear = (): string =>
  cord('M0 130V-120', '#8f4a35', 7) +
  glass('M-22 -116C-30 -150 -10 -180 0 -206C10 -180 30 -150 22 -116L0 -130Z', '#7fb5c4') +
  inked('M-16 -112H16V-98H-16Z', hue.cinnabar, 4.5);

/**
 * The rod comes first so that the face and the cap hide its lower end, which starts inside the
 * face at -6, -70.
 */
const head = (): string =>
  rod(-6, -70, 14) +
  glass(
    'M-30 8C-64 -10 -66 -80 -40 -108H36C50 -92 50 -78 46 -68L66 -46L50 -38L56 -24L46 -18L48 -4Q36 12 10 8Z',
    '#f0dcb0',
    flat(circle(-22, -42, 11), '#e8816a', 0.6),
  ) +
  ink('M4 -72Q22 -84 40 -74', 6) +
  pointed('M8 -62Q26 -70 42 -58Q26 -50 8 -62Z', '#fff', 4.5) +
  flat(circle(28, -60, 5.5), INK) +
  line('M34 -20L50 -18', hue.cinnabar, 4.5) +
  glass(
    'M-58 -86C-70 -140 -30 -168 0 -176L10 -214L24 -174C56 -160 62 -124 56 -92L-10 -100L-34 -60L-56 -20L-72 -30Z',
    hue.indigo,
    line('M-60 -104Q0 -124 58 -108', hue.gold, 8) +
      flat(circle(-10, -140, 9), '#ffe0a0') +
      flat(circle(24, -140, 7), '#ffe0a0'),
  ) +
  inked(circle(12, -216, 11), hue.cinnabar, 4.5);

export function shadowPuppet(): Figure {
  const { add, figure } = creature([0, -150]);
  const leg = legShape();
  add('legB', 'hip', [14, 0], 8, leg);
  add('legF', 'hip', [-16, 0], 10, leg);
  add('torso', 'hip', [0, 0], 20, torso());
  add('rodF', 'torso', [-20, -110], 4, rod(0, 0, -60));
  add('armB', 'torso', [20, -104], 26, upperArm());
  add('foreB', 'armB', [0, 58], 27, forearm());
  // The spear hangs on the forearm and so follows the whole arm, yet its layer number, 25, is
  // below the arm's 26 and 27. Parent and layer are chosen apart from each other.
  add('weapon', 'foreB', [0, 58], 25, spear());
  add('armF', 'torso', [-22, -102], 30, upperArm());
  add('foreF', 'armF', [0, 58], 31, forearm());
  add('head', 'torso', [0, -122], 40, head());
  return figure(
    52,
    420,
    { armB: -62, foreB: -84, weapon: 8, armF: 36, foreF: -40, legB: -10, legF: 12 },
    { x: 8, y: -66, size: 0.95 },
  );
}
