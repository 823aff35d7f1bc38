/** The trees of all seasons. Cards that face us: the origin is the middle of the foot. */
import { C, oval, type Pen, rng } from './kit';
import * as N from './nature';
import type { Tree } from './plan/briefs';

const WHITE = '#fbfaf2';
const trunk = (q: Pen, path: string, width: number, colour = '#7c5640') =>
  q.line(path, C.ink, width + 6) + q.line(path, colour, width);
const foot = (q: Pen, a: number) => q.flat(oval(a * 0.18, 1, a, a * 0.34), '#2c1c38', 0.24);

function camphor(p: Pen, k: number, seed: number): string {
  const q = p.at(0, 0, k);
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
    foot(q, 52) +
    trunk(q, 'M0 0Q-5 -24 0 -56M-2 -30Q-20 -40 -30 -56M2 -34Q18 -42 28 -56', 15, '#85603f') +
    N.puff(q, crown, '#5f8f45')
  );
}

/** A bare tree; `cap` lies on its twigs: snow, berries or nothing. */
function bare(p: Pen, k: number, seed: number, on: 'nothing' | 'snow' | 'berries' | 'buds' = 'nothing'): string {
  const q = p.at(0, 0, k, seed % 2 ? k : -k);
  const twigs =
    'M0 0Q-6 -28 2 -52Q6 -74 0 -96M1 -46Q-18 -58 -28 -82M2 -58Q20 -66 30 -88M-14 -58Q-28 -60 -36 -70M16 -66Q28 -64 38 -72';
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
    foot(q, 24) +
    trunk(q, twigs, 5.5, '#6d4c40') +
    (on === 'snow' ? q.line('M-30 -84Q-18 -66 -6 -60M2 -64Q18 -72 28 -90M-2 -98Q0 -86 4 -78', WHITE, 4.5) : '') +
    (on === 'berries'
      ? tips
          .map(([x, y]) => q.inked(oval(x, y, 5.5), C.cinnabar, 2.2) + q.inked(oval(x + 6, y + 8, 4.5), '#cf4b39', 2))
          .join('')
      : '') +
    (on === 'buds' ? tips.map(([x, y]) => q.inked(oval(x, y, 4), '#f4b3c2', 1.8)).join('') : '')
  );
}

function palm(p: Pen, k: number, seed: number): string {
  const q = p.at(0, 0, k, seed % 2 ? k : -k);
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
    foot(q, 28) +
    trunk(q, 'M0 0Q-4 -50 14 -96', 9, '#a27a4c') +
    q.line('M-5 -20L5 -22M-4 -38L6 -41M-1 -56L9 -60M4 -74L14 -78', '#7a5632', 2.4) +
    q.inked(fronds, C.ink, 5) +
    q.flat(fronds, '#7fa657') +
    q.inked(oval(8, -90, 6), '#8a5a34', 2.4) +
    q.inked(oval(20, -89, 6), '#8a5a34', 2.4)
  );
}

function cactus(p: Pen, k: number, seed: number): string {
  const q = p.at(0, 0, k, seed % 2 ? k : -k);
  const body = 'M0 0L0 -72M0 -28Q-22 -28 -22 -50M0 -40Q20 -40 20 -60';
  return (
    foot(q, 22) +
    q.line(body, C.ink, 23) +
    q.line(body, '#6f9a5c', 17) +
    q.line('M-4 -6L-4 -70M-25 -36L-25 -50M17 -48L17 -60', '#a3c27c', 3) +
    q.inked(oval(0, -82, 6, 5), '#e77f92', 2.4)
  );
}

function snowFir(p: Pen, k: number): string {
  const q = p.at(0, 0, k);
  const tier = ([y, w, h]: number[]) =>
    q.solid(
      `M${-w} ${y}Q${-w * 0.5} ${y - h * 0.4} 0 ${y - h}Q${w * 0.5} ${y - h * 0.4} ${w} ${y}Q${w * 0.66} ${y + 7} ${w * 0.33} ${y + 1}Q0 ${y + 9} ${-w * 0.33} ${y + 1}Q${-w * 0.66} ${y + 7} ${-w} ${y}Z`,
      '#547f73',
      { ink: 3, depth: [7, 4] },
    ) +
    q.flat(
      `M${-w * 0.72} ${y - 8}Q${-w * 0.4} ${y - h * 0.42} 0 ${y - h}Q${w * 0.34} ${y - h * 0.5} ${w * 0.5} ${y - h * 0.34}Q${w * 0.3} ${y - h * 0.3} ${w * 0.14} ${y - h * 0.42}Q${-w * 0.05} ${y - h * 0.16} ${-w * 0.22} ${y - h * 0.3}Q${-w * 0.4} ${y - 2} ${-w * 0.72} ${y - 8}Z`,
      WHITE,
    );
  return (
    q.flat(oval(8, 2, 30, 8), '#7d93a8', 0.35) +
    trunk(q, 'M0 0L0 -20', 7) +
    [
      [-14, 33, 44],
      [-42, 26, 40],
      [-68, 19, 38],
    ]
      .map(tier)
      .join('')
  );
}

const snowPine = (p: Pen, k: number, seed: number): string => {
  const q = p.at(0, 0, k);
  const caps = [
    [-34, -76, 24, 7],
    [33, -98, 23, 7],
    [-6, -116, 25, 8],
    [6, -142, 18, 7],
  ];
  const side = rng(seed)() < 0.5 ? -1 : 1;
  return N.pine(p, k, seed, '#4c7a68') + caps.map(([x, y, a, b]) => q.flat(oval(x * side, y, a, b), WHITE)).join('');
};

export const trees: Record<Tree, (p: Pen, k: number, seed: number) => string> = {
  willow: N.willow,
  broad: N.broad,
  camphor,
  fir: N.fir,
  pine: N.pine,
  plum: N.plum,
  peach: (p, k, seed) => (seed === 1 ? bare(p, k, seed, 'buds') : N.plum(p, k, seed, '#f2a7ae')),
  bamboo: N.bamboo,
  maple: (p, k, seed) => N.broad(p, k, seed, ['#d8663a', '#c9473a', '#e58d3c'][seed % 3]),
  ginkgo: (p, k, seed) => N.broad(p, k, seed, ['#e9bd45', '#dfa93a', '#edc95c'][seed % 3]),
  bare: (p, k, seed) => bare(p, k, seed),
  palm,
  cactus,
  snowFir,
  snowPine,
  berry: (p, k, seed) => bare(p, k, seed, 'berries'),
};
