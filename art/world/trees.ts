/** The trees of all seasons. Cards that face us: the origin is the middle of the foot. */
import { hue, oval, type Pen, rng } from './kit';
import * as nature from './nature';
import type { Tree } from './plan/briefs';

const WHITE = '#fbfaf2';
/**
 * The whole path is laid in ink first, 6 wider than the colour, so 3 units show on either side:
 * width 15 sits on ink of 21. Because all branches of a path are inked before they are coloured,
 * no ink line crosses a fork.
 */
const trunk = (pen: Pen, path: string, width: number, colour = '#7c5640') =>
  pen.line(path, hue.ink, width + 6) + pen.line(path, colour, width);
const foot = (pen: Pen, a: number) => pen.flat(oval(a * 0.18, 1, a, a * 0.34), '#2c1c38', 0.24);

function camphor(pen: Pen, scale: number, seed: number): string {
  pen = pen.at(0, 0, scale);
  // Each puff takes two rolls, x before y, so adding or moving an entry shifts the rolls of those
  // after it. The third number stays 29 for the whole crown.
  const dice = rng(seed);
  const crown = [
    [-44, -66],
    [44, -68],
    [0, -62],
    [-26, -100],
    [28, -102],
    [0, -122],
    [-52, -88],
    [54, -90],
  ].map(([x, y]) => [x + dice.r(-4, 4), y + dice.r(-4, 4), 29]);
  return (
    foot(pen, 52) +
    trunk(pen, 'M0 0Q-5 -24 0 -56M-2 -30Q-20 -40 -30 -56M2 -34Q18 -42 28 -56', 15, '#85603f') +
    nature.puff(pen, crown, '#5f8f45')
  );
}

/** A bare tree; `cap` lies on its twigs: snow, berries or nothing. */
function bare(pen: Pen, scale: number, seed: number, on: 'nothing' | 'snow' | 'berries' | 'buds' = 'nothing'): string {
  // Nothing else here reads the seed: odd seeds pass `scale`, even ones and 0 pass `-scale`, so 1
  // and 3 give the same tree.
  pen = pen.at(0, 0, scale, seed % 2 ? scale : -scale);
  const twigs =
    'M0 0Q-6 -28 2 -52Q6 -74 0 -96M1 -46Q-18 -58 -28 -82M2 -58Q20 -66 30 -88M-14 -58Q-28 -60 -36 -70M16 -66Q28 -64 38 -72';
  // The first five are the ends of the twigs above, the rest lie further in. Changing a twig means
  // moving its tip here, and the snow line below as well.
  const tips = [
    [-28, -82],
    [30, -88],
    [0, -96],
    [-36, -70],
    [38, -72],
    [-16, -66],
    [18, -72],
    [4, -78],
  ];
  return (
    foot(pen, 24) +
    trunk(pen, twigs, 5.5, '#6d4c40') +
    (on === 'snow' ? pen.line('M-30 -84Q-18 -66 -6 -60M2 -64Q18 -72 28 -90M-2 -98Q0 -86 4 -78', WHITE, 4.5) : '') +
    (on === 'berries'
      ? tips
          .map(
            ([x, y]) =>
              pen.inked(oval(x, y, 5.5), hue.cinnabar, 2.2) + pen.inked(oval(x + 6, y + 8, 4.5), '#cf4b39', 2),
          )
          .join('')
      : '') +
    (on === 'buds' ? tips.map(([x, y]) => pen.inked(oval(x, y, 4), '#f4b3c2', 1.8)).join('') : '')
  );
}

function palm(pen: Pen, scale: number, seed: number): string {
  pen = pen.at(0, 0, scale, seed % 2 ? scale : -scale);
  // Takes the offset from the top of the trunk to the tip of one leaf. For -52 and 16 the upper
  // edge bends towards -12 -107.2 and ends at -38 -82; the lower edge returns by way of -9.4
  // -92.4, which leaves a thin arched leaf.
  const frond = (dx: number, dy: number) =>
    `M14 -98Q${14 + dx * 0.5} ${-112 + dy * 0.3} ${14 + dx} ${-98 + dy}Q${14 + dx * 0.45} ${-98 + dy * 0.35} 14 -92Z`;
  const fronds = [
    [-52, 16],
    [52, 18],
    [-44, -12],
    [46, -10],
    [-22, 34],
    [26, 36],
    [2, -38],
  ]
    .map(([x, y]) => frond(x, y))
    .join('');
  return (
    foot(pen, 28) +
    trunk(pen, 'M0 0Q-4 -50 14 -96', 9, '#a27a4c') +
    pen.line('M-5 -20L5 -22M-4 -38L6 -41M-1 -56L9 -60M4 -74L14 -78', '#7a5632', 2.4) +
    pen.inked(fronds, hue.ink, 5) +
    pen.flat(fronds, '#7fa657') +
    pen.inked(oval(8, -90, 6), '#8a5a34', 2.4) +
    pen.inked(oval(20, -89, 6), '#8a5a34', 2.4)
  );
}

function cactus(pen: Pen, scale: number, seed: number): string {
  pen = pen.at(0, 0, scale, seed % 2 ? scale : -scale);
  const body = 'M0 0L0 -72M0 -28Q-22 -28 -22 -50M0 -40Q20 -40 20 -60';
  // The pale strokes run 3 or 4 units left of the column and of each arm, so they must move with
  // `body`.
  return (
    foot(pen, 22) +
    pen.cord(body, '#6f9a5c', 17, 3) +
    pen.line('M-4 -6L-4 -70M-25 -36L-25 -50M17 -48L17 -60', '#a3c27c', 3) +
    pen.inked(oval(0, -82, 6, 5), '#e77f92', 2.4)
  );
}

function snowFir(pen: Pen, scale: number): string {
  pen = pen.at(0, 0, scale);
  // Takes the y of the lower edge, half the width, and the height. The tier at -14 is 44 high and
  // ends at -58, while the next starts at -42: they overlap by 16, and joining them from the
  // bottom up lets the higher one cover the lower.
  const tier = ([y, width, height]: number[]) =>
    pen.solid(
      `M${-width} ${y}Q${-width * 0.5} ${y - height * 0.4} 0 ${y - height}Q${width * 0.5} ${y - height * 0.4} ${width} ${y}Q${width * 0.66} ${y + 7} ${width * 0.33} ${y + 1}Q0 ${y + 9} ${-width * 0.33} ${y + 1}Q${-width * 0.66} ${y + 7} ${-width} ${y}Z`,
      '#547f73',
      { ink: 3, depth: [7, 4] },
    ) +
    pen.flat(
      `M${-width * 0.72} ${y - 8}Q${-width * 0.4} ${y - height * 0.42} 0 ${y - height}Q${width * 0.34} ${y - height * 0.5} ${width * 0.5} ${y - height * 0.34}Q${width * 0.3} ${y - height * 0.3} ${width * 0.14} ${y - height * 0.42}Q${-width * 0.05} ${y - height * 0.16} ${-width * 0.22} ${y - height * 0.3}Q${-width * 0.4} ${y - 2} ${-width * 0.72} ${y - 8}Z`,
      WHITE,
    );
  return (
    pen.flat(oval(8, 2, 30, 8), '#7d93a8', 0.35) +
    trunk(pen, 'M0 0L0 -20', 7) +
    [
      [-14, 33, 44],
      [-42, 26, 40],
      [-68, 19, 38],
    ]
      .map(tier)
      .join('')
  );
}

const snowPine = (pen: Pen, scale: number, seed: number): string => {
  const q = pen.at(0, 0, scale);
  const caps = [
    [-34, -76, 24, 7],
    [33, -98, 23, 7],
    [-6, -116, 25, 8],
    [6, -142, 18, 7],
  ];
  // One roll picks the side for all four caps. They are fixed spots laid over what `nature.pine`
  // draws from the same seed, so a change of its boughs needs one here.
  const side = rng(seed)() < 0.5 ? -1 : 1;
  return (
    nature.pine(pen, scale, seed, '#4c7a68') +
    caps.map(([x, y, a, b]) => q.flat(oval(x * side, y, a, b), WHITE)).join('')
  );
};

export const trees: Record<Tree, (pen: Pen, scale: number, seed: number) => string> = {
  willow: nature.willow,
  broad: nature.broad,
  camphor,
  fir: nature.fir,
  pine: nature.pine,
  plum: nature.plum,
  peach: (pen, scale, seed) => (seed === 1 ? bare(pen, scale, seed, 'buds') : nature.plum(pen, scale, seed, '#f2a7ae')),
  bamboo: nature.bamboo,
  // Seed 4 takes the second colour, since 4 % 3 is 1. Seeds have to be whole and not negative, or
  // the index finds no colour.
  maple: (pen, scale, seed) => nature.broad(pen, scale, seed, ['#d8663a', '#c9473a', '#e58d3c'][seed % 3]),
  ginkgo: (pen, scale, seed) => nature.broad(pen, scale, seed, ['#e9bd45', '#dfa93a', '#edc95c'][seed % 3]),
  bare: (pen, scale, seed) => bare(pen, scale, seed),
  palm,
  cactus,
  snowFir,
  snowPine,
  berry: (pen, scale, seed) => bare(pen, scale, seed, 'berries'),
};
