/** Everything small that stands about in the towns. Each is drawn at the place of the view it gets. */

import { G } from './ground';
import { C, dark, lite, mix, oval, type Pen, rect, rng, type View } from './kit';
import { bush, flowers, lotus, reeds } from './nature';
import { flag, lantern, W } from './parts';
import type { Placed } from './plan/town';
import * as r from './props';
import { trees } from './trees';
import { crock, parcels, towels } from './wares';

const FINE = W.fine;
const PART = W.part;
const SNOW = '#fbfaf2';
type Sight = (V: View, seed: number) => string;

/** A card-like prop at the middle of the view. */
const card =
  (draw: (p: Pen, k: number, seed: number) => string, k = 1): Sight =>
  (V, seed) =>
    draw(V.up(0, 0), k, seed);

const post = (q: Pen, x: number, height: number, colour = C.wood) =>
  q.line(`M${x} 0L${x} ${-height}`, C.ink, 10) + q.line(`M${x} 0L${x} ${-height}`, colour, 5);

export function umbrella(p: Pen, k = 1, colour: string = C.cinnabar): string {
  const q = p.at(0, 0, k);
  return (
    r.shadow(q, 24, 8) +
    q.line('M0 0L0 -46', C.ink, 7) +
    q.line('M0 0L0 -46', C.woodLight, 3) +
    q.solid('M-36 -34Q-30 -66 0 -70Q30 -66 36 -34Q24 -42 12 -34Q0 -42 -12 -34Q-24 -42 -36 -34Z', colour, {
      ink: PART,
      depth: [6, 4],
    }) +
    q.line('M0 -70Q-14 -56 -12 -34M0 -70Q14 -56 12 -34', dark(colour, 0.35), 2.4) +
    q.line('M0 -70L0 -77', C.ink, 5)
  );
}

/** A kite that lies in the grass because no wind wants it. */
export function kite(p: Pen, k = 1, seed = 1): string {
  const dice = rng(seed * 13);
  const q = p.at(0, -6, k).rot(dice.r(-40, 40));
  const colour = dice.pick([C.cinnabar, '#e9b84a', C.jade, C.indigo, '#e58aa0']);
  return (
    q.line('M0 22Q14 32 6 44Q-4 54 10 62', lite(colour, 0.2), 4) +
    q.solid('M0 -24L21 0L0 24L-21 0Z', colour, { ink: FINE, depth: [4, 3] }) +
    q.line('M0 -24L0 24M-21 0L21 0', lite(colour, 0.6), 2.4)
  );
}

const beehive = (p: Pen, k: number) => {
  const q = p.at(0, 0, k);
  return (
    r.shadow(q, 22, 7) +
    q.solid(rect(-18, -10, 36, 10, 2), C.wood, { ink: FINE }) +
    q.solid('M-18 -10Q-22 -46 0 -50Q22 -46 18 -10Z', '#e8bb58', { ink: PART }) +
    q.line('M-19 -20Q0 -15 19 -20M-18 -31Q0 -26 18 -31M-13 -42Q0 -38 13 -42', '#a87a30', 2.6) +
    q.flat(oval(0, -15, 5, 4), C.ink) +
    [
      [26, -44],
      [-25, -50],
      [16, -60],
    ]
      .map(([x, y]) => q.inked(oval(x, y, 3.4, 2.6), C.gold, 1.8))
      .join('')
  );
};

const fishRack = (p: Pen, k: number) => {
  const q = p.at(0, 0, k);
  const fish = (x: number) =>
    q.inked(`M${x} -46L${x - 5} -52L${x + 5} -52Z`, '#8fb3b9', 2) +
    q.solid(`M${x} -48Q${x - 8} -32 ${x} -16Q${x + 8} -32 ${x} -48Z`, '#a9c7c9', { ink: FINE });
  return (
    r.shadow(q, 36, 7) +
    post(q, -32, 58) +
    post(q, 32, 58) +
    [-19, -6, 7, 20].map(fish).join('') +
    q.line('M-38 -54L38 -54', C.ink, 9) +
    q.line('M-38 -54L38 -54', C.woodLight, 4)
  );
};

export function tent(p: Pen, k = 1, colour = '#d9694a'): string {
  const q = p.at(0, 0, k);
  return (
    q.flat(oval(10, 2, 64, 17), '#2c1c38', 0.24) +
    q.line('M0 -92L0 -108', C.ink, 8) +
    flag(q.at(2, -108), 16, 14, '', { col: C.gold }) +
    q.solid('M-58 0Q-20 -40 0 -94Q20 -40 60 -4Q20 10 -58 0Z', '#f1e0bb', { ink: PART, depth: [14, 4] }) +
    q.inked('M-58 0Q-20 -40 0 -94Q-8 -40 -22 3ZM22 4Q12 -40 0 -94Q20 -40 60 -4Z', colour, FINE) +
    q.inked('M-12 4Q-4 -28 0 -46Q6 -26 14 4Z', '#5b3a32', FINE)
  );
}

function camel(p: Pen, k = 1, side = 1): string {
  const q = p.at(0, 0, k, k * side);
  const coat = '#d5a566';
  return (
    r.shadow(q, 44, 11) +
    [-22, -10, 16, 27].map((x) => q.solid(rect(x - 4.5, -28, 9, 29, 3), dark(coat, 0.12), { ink: FINE })).join('') +
    q.solid('M-30 -30Q-34 -50 -20 -54Q-14 -76 -3 -56Q4 -52 9 -58Q18 -76 27 -54Q40 -46 34 -30Q14 -20 -30 -30Z', coat, {
      ink: PART,
      depth: [4, 6],
    }) +
    q.solid('M-28 -40Q-44 -44 -44 -66L-46 -84Q-44 -94 -34 -92L-30 -70Q-26 -56 -20 -52Z', coat, { ink: PART }) +
    q.solid('M-34 -94Q-44 -98 -62 -88Q-64 -78 -52 -78L-36 -78Z', lite(coat, 0.12), { ink: PART }) +
    q.line('M-48 -86Q-44 -83 -40 -86', C.ink, 2.6) +
    q.flat(oval(-57, -84, 1.6), C.ink) +
    q.solid('M-14 -58Q2 -44 18 -58L20 -34Q2 -28 -16 -34Z', C.cinnabar, { ink: FINE }) +
    q.line('M-15 -40Q2 -34 19 -40', C.gold, 4)
  );
}

function melon(p: Pen, k = 1, colour = '#6f9a45'): string {
  const q = p.at(0, 0, k);
  return (
    r.shadow(q, 26, 8) +
    q.solid(oval(0, -18, 26, 19), colour, { ink: PART, depth: [6, 4] }) +
    q.line('M-12 -34Q-20 -18 -12 -2M0 -37L0 1M12 -34Q20 -18 12 -2', dark(colour, 0.3), 4) +
    q.line('M0 -37Q2 -46 12 -46', '#5d7f3a', 4.5) +
    q.line('M-18 -20Q-17 -28 -11 -31', lite(colour, 0.6), 3.6)
  );
}

/** A bag that has been packed for ten years; a flower grows on it. */
export function luggage(p: Pen, k = 1, seed = 1): string {
  const q = p.at(0, 0, k);
  const colour = ['#a9663d', '#7d5a86', '#5f8f86'][seed % 3];
  return (
    r.shadow(q, 26, 8) +
    q.line('M-8 -30Q-8 -40 0 -40Q8 -40 8 -30', C.ink, 8) +
    q.line('M-8 -30Q-8 -40 0 -40Q8 -40 8 -30', C.lacquer, 3.4) +
    q.solid(rect(-23, -31, 46, 31, 5), colour, { ink: PART }) +
    q.line('M-12 -31L-12 0M12 -31L12 0', lite(colour, 0.4), 5) +
    q.inked(rect(-4, -20, 8, 8, 2), C.gold, 2) +
    q.line('M16 -31L18 -43', C.moss, 3) +
    q.inked(oval(18, -46, 5), '#f2b7c0', 2)
  );
}

const ladder = (p: Pen, k: number) => {
  const q = p.at(0, 0, k);
  const rails = 'M-14 0L-4 -84M12 2L18 -82';
  return (
    r.shadow(q, 18, 6) +
    q.line(rails, C.ink, 9) +
    q.line(rails, C.woodLight, 4) +
    [0.15, 0.33, 0.51, 0.69, 0.87]
      .map((t) => q.line(`M${-14 + 10 * t} ${-84 * t}L${12 + 6 * t} ${2 - 84 * t}`, C.wood, 4.4))
      .join('')
  );
};

export function snowman(p: Pen, k = 1, seed = 1): string {
  const q = p.at(0, 0, k);
  const scarf = [C.cinnabar, C.indigo, C.jade][seed % 3];
  return (
    q.flat(oval(5, 1, 27, 8), '#7d93a8', 0.35) +
    q.solid(oval(0, -19, 24, 20), SNOW, { ink: PART, shade: '#c9d7e2' }) +
    q.solid(oval(0, -50, 17, 16), SNOW, { ink: PART, shade: '#c9d7e2' }) +
    q.line('M-15 -38Q0 -32 15 -38', C.ink, 8) +
    q.line('M-15 -38Q0 -32 15 -38', scarf, 4.6) +
    q.flat(oval(-6, -53, 2), C.ink) +
    q.flat(oval(5, -53, 2), C.ink) +
    q.inked('M-1 -49L-13 -46L-1 -45Z', '#ee8b3d', 2) +
    q.solid('M-19 -62L0 -78L19 -62Z', '#dcb565', { ink: FINE }) +
    q.line('M23 -22L40 -40', '#6d4c40', 4.5)
  );
}

function sheep(p: Pen, k = 1, side = 1): string {
  const q = p.at(0, 0, k, k * side);
  const wool = [
    [-16, -24, 11],
    [-4, -30, 12],
    [10, -29, 12],
    [19, -20, 10],
    [-18, -14, 9],
    [2, -15, 13],
    [14, -12, 9],
  ];
  return (
    r.shadow(q, 27, 7) +
    [-10, -2, 9, 15].map((x) => q.line(`M${x} -8L${x} 1`, C.ink, 6)).join('') +
    wool.map(([x, y, a]) => q.inked(oval(x, y, a), C.ink, 5)).join('') +
    wool.map(([x, y, a]) => q.flat(oval(x, y, a), '#f6f0e2')).join('') +
    wool
      .slice(0, 4)
      .map(([x, y, a]) => q.flat(oval(x - 2, y - 2, a * 0.6), '#fffdf6'))
      .join('') +
    q.solid(oval(-26, -24, 9, 8), '#5a4a44', { ink: FINE }) +
    q.flat(oval(-29, -25, 1.8), SNOW) +
    q.line('M-20 -30L-13 -33', C.ink, 5)
  );
}

const sledge: Sight = (V) => {
  const u = V.up(0, 0);
  return (
    u.flat(oval(4, 3, 44, 11), '#7d93a8', 0.35) +
    u.line('M-46 -14Q-44 0 -32 0L40 0', C.ink, 9) +
    u.line('M-46 -14Q-44 0 -32 0L40 0', C.cinnabar, 4) +
    u.solid(rect(-34, -17, 72, 9, 3), C.woodLight, { ink: FINE }) +
    parcels(V, 2, 0, 16, 3)
  );
};

const saltCone = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k * (0.8 + seed * 0.14));
  return (
    q.flat(oval(6, 1, 34, 9), '#7d93a8', 0.3) +
    q.solid('M-32 0Q-12 -22 0 -48Q12 -22 34 -2Q0 8 -32 0Z', SNOW, { ink: 3, depth: [12, 3], shade: '#c9d9e0' })
  );
};

const windmill: Sight = (V) => {
  const u = V.up(0, 0);
  const hub = u.at(0, -104);
  const sail = (turn: number) => {
    const s = hub.rot(turn);
    return (
      s.line('M0 0L0 -74', C.ink, 8) +
      s.line('M0 0L0 -74', C.wood, 3.6) +
      s.solid('M3 -14L24 -18L22 -72L3 -72Z', '#f3e3be', { ink: FINE }) +
      s.line('M3 -32L23 -35M3 -52L22 -54', '#b98f5d', 2.2)
    );
  };
  return (
    u.flat(oval(14, 2, 46, 13), '#2c1c38', 0.24) +
    u.solid('M-30 0L-19 -98L19 -98L30 0Q0 10 -30 0Z', '#e9d8b4', { ink: PART, depth: [12, 0] }) +
    u.inked('M-9 4L-9 -22Q0 -34 9 -22L9 4Z', '#6b4634', FINE) +
    u.inked(rect(-7, -68, 14, 15, 2), C.lamp, FINE) +
    u.solid('M-28 -96Q0 -142 28 -96Q0 -88 -28 -96Z', '#b5604a', { ink: PART }) +
    [20, 110, 200, 290].map(sail).join('') +
    hub.inked(oval(0, 0, 7), C.gold, FINE)
  );
};

const shells = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k);
  const dice = rng(seed * 5);
  return [
    [-17, 0],
    [3, -8],
    [18, 3],
    [-2, 8],
  ]
    .map(([x, y]) => {
      const c = dice.pick(['#f6d3c6', '#fbf3e4', '#e9b9a8', '#cfe0dd']);
      return (
        q.solid(
          `M${x - 10} ${y}Q${x - 9} ${y - 15} ${x} ${y - 15}Q${x + 9} ${y - 15} ${x + 10} ${y}Q${x} ${y + 5} ${x - 10} ${y}Z`,
          c,
          { ink: 2.2, depth: [2, 2] },
        ) +
        q.line(
          `M${x} ${y}L${x - 5} ${y - 12}M${x} ${y}L${x + 5} ${y - 12}M${x} ${y}L${x} ${y - 14}`,
          dark(c, 0.25),
          1.8,
        )
      );
    })
    .join('');
};

const milestone = (p: Pen, k: number) => {
  const q = p.at(0, 0, k);
  return (
    r.shadow(q, 17, 6) +
    q.solid('M-14 0L-14 -34Q-14 -46 0 -46Q14 -46 14 -34L14 0Z', '#c3b8a5', { ink: PART }) +
    q.line('M-7 -32L7 -32M-7 -24L7 -24M-7 -16L3 -16', '#7f7467', 3)
  );
};

/** A mat in the street; the toes of a sleeper stick out. */
const bed = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k);
  const quilt = [C.jade, '#d9694a', C.indigo][seed % 3];
  return (
    r.shadow(q, 38, 12) +
    q.solid('M-38 -8L20 -20L40 -8L-18 6Z', '#e3c98c', { ink: PART }) +
    q.inked('M-38 -8L-38 0L-18 14L-18 6ZM-18 6L-18 14L40 0L40 -8Z', C.wood, FINE) +
    q.inked(oval(-22, -11, 11, 6), SNOW, FINE) +
    q.inked(oval(-18, -16, 7.5, 7), '#f3cfae', FINE) +
    q.inked('M-24 -17Q-20 -26 -12 -19', '#3a3034', 2) +
    q.solid('M-14 -14Q6 -32 32 -13Q18 0 -4 2Q-14 -4 -14 -14Z', quilt, { ink: PART }) +
    q.line('M0 -20Q8 -10 4 0', lite(quilt, 0.5), 2.6)
  );
};

const screen = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k);
  const figure =
    seed % 2
      ? 'M-8 -22Q-14 -50 0 -54Q14 -50 8 -22ZM-18 -44L18 -34'
      : 'M-16 -22Q-20 -40 -4 -42L4 -54L10 -42Q20 -36 14 -22Z';
  return (
    r.shadow(q, 42, 9) +
    q.solid(rect(-38, -72, 76, 64, 3), '#fbe3b0', { ink: PART, depth: [10, 0] }) +
    q.flat(figure, '#4a2e34') +
    post(q, -38, 76, C.cinnabar) +
    post(q, 38, 76, C.cinnabar) +
    q.line('M-44 -72L44 -72', C.ink, 10) +
    q.line('M-44 -72L44 -72', C.cinnabar, 5)
  );
};

/** A tree that has caught hats and keeps them. */
const hatTree = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k);
  const hats = [
    [-30, -74],
    [26, -84],
    [-4, -96],
    [40, -60],
  ];
  return (
    trees.bare(p, k, seed) +
    hats
      .map(([x, y], i) =>
        q.solid(
          `M${x - 15} ${y}L${x} ${y - 14}L${x + 15} ${y}Q${x} ${y + 5} ${x - 15} ${y}Z`,
          ['#dcb565', '#7d5a86', '#c9473a', '#5f8f86'][i],
          { ink: FINE, depth: [3, 2] },
        ),
      )
      .join('')
  );
};

const standingFlag = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k);
  return (
    r.shadow(q, 10, 4) +
    post(q, 0, 104) +
    flag(q.at(2, -100), 27, 62, '', { col: [C.cinnabar, C.indigo, C.gold][seed % 3] }) +
    q.inked(oval(0, -107, 5), C.gold, FINE)
  );
};

const lanternLine = (p: Pen, k: number) => {
  const q = p.at(0, 0, k);
  return (
    r.shadow(q, 52, 7) +
    post(q, -50, 88) +
    post(q, 50, 88) +
    q.line('M-50 -84Q0 -62 50 -84', C.ink, 3.4) +
    [
      [-27, -73],
      [0, -69],
      [27, -73],
    ]
      .map(([x, y], i) => lantern(q.at(x, y), 0.56, [C.cinnabar, '#f2b84b', C.cinnabar][i]))
      .join('')
  );
};

const snowHeap = (p: Pen, k: number, seed: number) => {
  const q = p.at(0, 0, k * (0.9 + seed * 0.1));
  return (
    q.flat(oval(5, 2, 44, 10), '#7d93a8', 0.26) +
    q.solid('M-42 2Q-36 -18 -16 -17Q-4 -31 14 -22Q36 -20 42 0Q0 10 -42 2Z', SNOW, {
      ink: 2.6,
      depth: [9, 5],
      shade: '#cbdae4',
      outline: '#8b9dac',
    })
  );
};

const iceHole = (p: Pen, k: number) => {
  const q = p.at(0, 0, k);
  return (
    q.inked(oval(0, 0, 27, 11), '#e9f5f6', 2.4, '#8bb3c0') +
    q.inked(oval(0, 1, 20, 7.5), '#3f7f95', 2.4) +
    q.line('M26 -2L6 -42L-2 0', C.ink, 2) +
    q.line('M30 2L6 -42', C.ink, 7) +
    q.line('M30 2L6 -42', C.woodLight, 3) +
    r.basket(q.at(40, 2), 0.6, '#9fc0c6')
  );
};

const table: Sight = (V) => r.table(V, 0, 0);
const crates: Sight = (V) =>
  r.crate(V, -14, 4, 0, 30, 28) + r.crate(V, 18, -6, 0, 26, 24) + r.crate(V, -12, 4, 28, 22, 20);

/** A tower of rock in the colour of the land. */
const crag: Sight = (V, seed) => {
  const p = V.up(0, 0);
  const dice = rng(seed * 17);
  const block = (x: number, width: number, height: number) => {
    const colour = mix(G.rock, dark(G.rock, 0.2), dice());
    const lean = dice.r(-6, 6);
    return (
      p.solid(
        `M${x - width / 2} 4L${x - width * 0.46 + lean} ${-height * 0.7}L${x - width * 0.3 + lean} ${-height}L${x + width * 0.26 + lean} ${-height - 5}L${x + width * 0.46} ${-height * 0.74}L${x + width / 2} 4Z`,
        colour,
        { ink: 3, depth: [width * 0.24, 5], outline: G.line },
      ) +
      p.line(
        `M${x - width * 0.2} ${-height * 0.8}L${x - width * 0.24} ${-height * 0.36}M${x + width * 0.06} ${-height * 0.56}L${x + width * 0.02} ${-height * 0.14}`,
        dark(colour, 0.3),
        3,
      ) +
      p.inked(
        `M${x - width * 0.3 + lean} ${-height}L${x + width * 0.26 + lean} ${-height - 5}L${x + width * 0.4} ${-height * 0.8}Q${x} ${-height * 0.78} ${x - width * 0.42 + lean} ${-height * 0.76}Z`,
        G.grassLight,
        2.4,
        G.line,
      )
    );
  };
  return (
    p.flat(oval(10, 4, 66, 16), '#2c1c38', 0.2) +
    block(-24, 56, dice.r(104, 138)) +
    block(30, 52, dice.r(72, 104)) +
    block(-2, 60, dice.r(44, 66))
  );
};

export const sights: Record<Placed['kind'], Sight> = {
  ...(Object.fromEntries(Object.entries(trees).map(([kind, draw]) => [kind, card(draw)])) as Record<
    keyof typeof trees,
    Sight
  >),
  bush: (V, seed) =>
    bush(V.up(0, 0), 1, seed, ['#7d9a48', '#8aa650', '#6f9455'][seed % 3], seed === 2 ? '#e27a6a' : ''),
  flowers: (V, seed) => flowers(V.up(0, 0), 1.15, seed, ['#fbf6ea', '#f2b7c0', '#f1cf6a'][seed % 3]),
  dryBush: (V, seed) =>
    bush(V.up(0, 0), 0.95, seed, ['#c9a24f', '#b98f4a', '#a9a35a'][seed % 3], seed === 2 ? C.cinnabar : ''),
  snowBush: (V, seed) =>
    bush(V.up(0, 0), 0.95, seed, '#6f9486') +
    V.up(0, 0).flat('M-24 -16Q-14 -26 -6 -26Q0 -36 12 -28Q24 -24 27 -14Q12 -20 0 -18Q-12 -18 -24 -16Z', SNOW),
  crag,
  pebble: (V, seed) => r.rock(V.up(0, 0), 0.62, '#b3a996', seed),
  haystack: (V) => r.haystack(V.up(0, 0)),
  buffalo: (V, seed) => r.buffalo(V.up(0, 0), 1, seed % 2 ? 1 : -1),
  panda: card(r.panda, 1.05),
  cart: (V) => r.cart(V),
  barrel: (V) => r.barrel(V.up(0, 0)),
  crates,
  stall: (V) => r.stall(V),
  potStall: (V) => r.stall(V, 0, 0, { col: C.indigo, goods: 'pots' }),
  well: (V) => r.well(V),
  lamp: (V, seed) => r.lampPost(V.up(0, 0), 1, seed === 3 ? 2 : 1),
  stone: (V, seed) => r.rock(V.up(0, 0), 0.9 + seed * 0.16, '#a99f90', seed),
  pot: (V) => r.pot(V.up(0, 0)),
  jar: (V) => r.jar(V.up(0, 0), 0.9, { t: '' }) + r.jar(V.up(24, -14), 0.75, { t: '', col: '#9a6a45' }),
  basket: (V, seed) => r.basket(V.up(0, 0), 0.95, ['#9dbb4e', '#d98a5a', '#e9bd45'][seed % 3]),
  books: (V) => r.books(V.up(0, 0), 0.8),
  brazier: card(r.brazier),
  drum: card(r.drum),
  dummy: card(r.dummy),
  umbrella: (V, seed) => umbrella(V.up(0, 0), 0.9, [C.cinnabar, C.jade, '#e0a63f'][seed % 3]),
  kite: card(kite),
  beehive: card(beehive),
  fishRack: card(fishRack),
  tent: (V, seed) => tent(V.up(0, 0), 1, ['#d9694a', '#4f8f9a', '#c99a3c'][seed % 3]),
  camel: (V, seed) => camel(V.up(0, 0), 0.9, seed % 2 ? 1 : -1),
  melon: (V, seed) => melon(V.up(0, 0), 0.7 + seed * 0.1, ['#6f9a45', '#e0b24a', '#86a950'][seed % 3]),
  luggage: card(luggage),
  ladder: card(ladder),
  snowman: card(snowman),
  sheep: (V, seed) => sheep(V.up(0, 0), 1, seed % 2 ? 1 : -1),
  sledge,
  saltCone: card(saltCone),
  windmill,
  shells: card(shells),
  milestone: card(milestone),
  table,
  bed: card(bed),
  screen: card(screen),
  hatTree: card(hatTree),
  flag: card(standingFlag),
  lanternLine: card(lanternLine),
  towels: (V) => towels(V.up(0, 0)),
  crock: (V) => crock(V.up(0, 0)),
  snowHeap: card(snowHeap),
  boat: (V) => r.boat(V, 0, 0, { sail: false }),
  sailBoat: (V) => r.boat(V),
  duck: (V, seed) => r.duck(V.up(0, 0), 1, seed % 2 ? 1 : -1),
  lotus: card(lotus, 1.1),
  reeds: card(reeds),
  iceHole: card(iceHole),
};
