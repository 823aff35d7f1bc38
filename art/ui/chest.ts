/**
 * The great chests that heroes come out of, 300 wide. All parts lie round the middle of the chest's foot, so that they fit
 * when they are drawn on one another.
 */
import { INK, type Tone, tones } from '../palette';
import { body, circle, each, ellipse, flat, inked, line, rect } from '../svg';
import { centred } from './frames';

const { gold, lacquer } = tones;

const bands = (top: number, bottom: number) =>
  each(
    [-96, 66],
    (x) =>
      flat(rect(x, top, 30, bottom - top), gold.base) +
      line(`M${x} ${top}V${bottom}M${x + 30} ${top}V${bottom}`, INK, 4) +
      line(`M${x + 6} ${top}V${bottom}`, gold.hi, 4, 0.8),
  );

/** The lower part. Its lock has room for a number, or a gem. */
export const box = (wood: Tone, gem?: Tone): string =>
  body('M-140 -128H140L132 -8Q130 0 120 0H-120Q-130 0 -132 -8Z', wood, {
    ink: 6.5,
    depth: [-8, -9],
    inner:
      line('M-150 -84H150M-150 -44H150', wood.dk, 4) +
      bands(-140, 10) +
      flat(rect(-150, -22, 300, 32), gold.base) +
      line('M-150 -22H150', INK, 4),
  }) +
  each([-110, -50, 50, 110], (x) => inked(circle(x, -10, 6), gold.hi, 3.5)) +
  body(rect(-150, -150, 300, 26, 4), gold, { ink: 6, face: gold.lt, depth: [-3, -5] }) +
  body('M-32 -150H32V-86Q32 -66 0 -58Q-32 -66 -32 -86Z', gold, { ink: 6, face: gold.lt }) +
  (gem
    ? inked(circle(0, -106, 17), gem.lt) + flat(circle(-5, -111, 5), '#fff', 0.8)
    : inked(circle(0, -106, 25), lacquer.dk, 4));

export const lid = (wood: Tone): string =>
  body('M-146 -140V-168Q-142 -236 -74 -236H74Q142 -236 146 -168V-140Z', wood, {
    ink: 6.5,
    face: wood.lt,
    depth: [-8, -9],
    inner: bands(-250, -130),
  }) + line('M-112 -196Q-104 -218 -76 -220', '#fff', 7, 0.5);

export const openLid = (wood: Tone): string =>
  body('M-146 -196Q-150 -296 -78 -306H78Q150 -296 146 -196L138 -158H-138Z', wood, {
    ink: 6.5,
    face: wood.dk,
    inner:
      flat('M-124 -196Q-126 -276 -70 -284H70Q126 -276 124 -196V-150H-124Z', wood.deep) +
      bands(-310, -150) +
      flat('M-110 -150Q0 -260 110 -150Z', '#ffe9a0', 0.6),
  }) + flat(rect(-138, -160, 276, 24), '#3a2338');

/** A chest that waits to be bought. */
export const closedChest = (wood: Tone, gem: Tone) => () => {
  const [width, height] = [340, 260];
  return centred(
    width,
    height,
    `<g transform="translate(0 ${height / 2 - 14})">${
      flat(ellipse(10, 2, 158, 12), INK, 0.3) + lid(wood) + box(wood, gem)
    }</g>`,
  );
};
