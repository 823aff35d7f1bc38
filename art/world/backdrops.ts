/**
 * The stages of the gauntlets, and the yard of the arena; the land before the towns is in `fields.ts`. Scenery lies above y = 400, quiet ground below; nothing there is darker or brighter than a
 * fighter, and one soft pool of light shows where they stand.
 */

import type { Drawing } from '../pipeline/source';
import { board, door, lantern, lattice } from './fittings';
import { cloud, wash } from './ground';
import {
  type Dice,
  darken,
  finished,
  freshId,
  hue,
  lighten,
  look,
  mix,
  outlined,
  oval,
  polygon,
  rect,
  rng,
  STAGE,
  screen,
  smooth,
  tenth,
  viewAt,
} from './kit';
import * as nature from './nature';
import { box, platform, storey } from './parts';
import type { Tree } from './plan/briefs';
import * as props from './props';
import { roof, skirt } from './roof';
import { trees } from './trees';

const W = 750;
/** Reaches below the bars of every phone. */
const H = 1170;
const up = (x: number, y: number) => viewAt(x, y).card(0, 0);
const grad = (a: string, b: string, y0: number, y1: number) => {
  const k = freshId('gr');
  return `<linearGradient id="${k}" gradientUnits="userSpaceOnUse" x1="0" y1="${y0}" x2="0" y2="${y1}"><stop offset="0" stop-color="${a}"/><stop offset="1" stop-color="${b}"/></linearGradient><rect x="0" y="${y0}" width="${W}" height="${y1 - y0}" fill="url(#${k})"/>`;
};

const hill = (y: number, a: number, k: number, seed: number, colour: string) => {
  const dice = rng(seed);
  const points = [[-40, H]];
  for (let x = -40; x <= W + 40; x += 60)
    points.push([x, y + Math.sin(x * 0.011 * k + seed) * a + dice.r(-a, a) * 0.4]);
  points.push([W + 40, H]);
  return screen.flat(`${smooth(points, false, 1)}Z`, colour);
};

const pool = (x: number, y: number, a: number, b: number, colour: string, opacity: number) =>
  `<g filter="url(#soft)" opacity="${opacity}">${screen.flat(oval(x, y, a, b), colour)}</g>`; // soft light on the ground where the fighters stand
const patches = (dice: Dice, c1: string, c2: string, k = 34) => {
  let drawing = '';
  for (let i = 0; i < k; i++) {
    const y = dice.r(370, H - 10);
    const q = (y - 280) / 600;
    const x = dice.r(-30, 780);
    const a = dice.r(50, 130) * (q + 0.35);
    drawing += screen.flat(oval(x, y, a, a * 0.2), dice() < 0.5 ? c1 : c2, 0.5);
  }
  return drawing;
};

/** Bamboo grows on above the scene, as far as the tallest screen reaches. */
const CROWNS = -200;

export function grove() {
  const dice = rng(21);
  const high = rng(8);
  let drawing = grad('#e7ecc9', '#c4d49c', CROWNS, 400);
  const stalk = (x: number, width: number, colour: string, line: number, y1: number, nodes = true) => {
    const b = dice.r(-9, 9);
    const middle = (y1 + CROWNS) / 2;
    const way = (aside: number, from: number) =>
      `M${tenth(x + aside)} ${from}Q${tenth(x + b + aside)} ${middle} ${tenth(x + b * 1.4 + aside)} ${CROWNS - 10}`;
    let part =
      screen.line(way(0, y1), line ? darken(colour, 0.62) : colour, width + line * 2) +
      (line ? screen.line(way(0, y1), colour, width) : '');
    part += screen.line(way(-width * 0.24, y1 - 4), lighten(colour, 0.5), width * 0.2, 0.8);
    if (nodes)
      for (let y = y1 - dice.r(30, 70); y > CROWNS; y -= width * 3 + 34) {
        const t = (y1 - y) / (y1 - CROWNS);
        const X = x + b * (2 * t * (1 - t) + 1.4 * t * t);
        part +=
          screen.line(
            `M${tenth(X - width / 2)} ${tenth(y)}L${tenth(X + width / 2)} ${tenth(y)}`,
            darken(colour, 0.36),
            Math.max(2.5, width * 0.17),
          ) +
          screen.line(
            `M${tenth(X - width / 2 + 1)} ${tenth(y + width * 0.2)}L${tenth(X + width / 2 - 1)} ${tenth(y + width * 0.2)}`,
            lighten(colour, 0.4),
            Math.max(2, width * 0.12),
          );
      }
    return part;
  };
  const leaves = (x: number, y: number, k: number, colour: string, line: number) => {
    let path = '';
    for (const a of [0.25, 0.8, 1.35, 1.9, 2.5, 2.95]) {
      const length = dice.r(34, 50) * k;
      const c = Math.cos(a);
      const e = Math.sin(a);
      const width = length * 0.17;
      path += `M${tenth(x)} ${tenth(y)}Q${tenth(x + c * length * 0.5 - e * width)} ${tenth(y + e * length * 0.5 + c * width)} ${tenth(x + c * length)} ${tenth(y + e * length)}Q${tenth(x + c * length * 0.5 + e * width)} ${tenth(y + e * length * 0.5 - c * width)} ${tenth(x)} ${tenth(y)}Z`;
    }
    return (
      (line ? screen.inked(path, darken(colour, 0.6), line * 2, darken(colour, 0.6)) : '') + screen.flat(path, colour)
    );
  };
  for (let x = 6; x < W; x += dice.r(17, 32))
    drawing += stalk(x, dice.r(6, 10), mix('#b9cd92', '#a8c189', dice()), 0, 330, false);
  drawing += wash(370, 330, 460, 40, 0.9, '#e7edcf');
  for (let i = 0; i < 26; i++)
    drawing += leaves(dice.r(0, W), dice.r(-10, 150), dice.r(0.8, 1.3), mix('#b4cb86', '#9dba74', dice()), 0);
  for (let i = 0; i < 24; i++)
    drawing += leaves(high.r(0, W), high.r(CROWNS, 0), high.r(0.9, 1.4), mix('#b4cb86', '#9dba74', high()), 0);
  for (const x of [70, 128, 190, 262, 330, 420, 486, 560, 622, 690])
    drawing += stalk(x + dice.r(-14, 14), dice.r(13, 18), mix('#93b25e', '#84a757', dice()), 0, 352);
  for (let i = 0; i < 20; i++)
    drawing += leaves(dice.r(0, W), dice.r(-14, 110), dice.r(1, 1.5), mix('#8fb05a', '#7da04e', dice()), 0);
  for (let i = 0; i < 26; i++)
    drawing += leaves(high.r(0, W), high.r(CROWNS - 20, 0), high.r(1.1, 1.7), mix('#8fb05a', '#7da04e', high()), 0);
  for (const [x, width] of [
    [120, 70],
    [330, 110],
    [560, 60],
  ])
    drawing += screen.flat(
      polygon([
        [x + 68, CROWNS],
        [x + width + 68, CROWNS],
        [x + width - 210, 620],
        [x - width * 0.6 - 210, 620],
      ]),
      '#fff7d2',
      0.2,
    );
  drawing +=
    hill(342, 9, 1.4, 3, '#a3b568') +
    hill(366, 8, 1.1, 5, '#b4c07a') +
    patches(dice, '#c3cb8b', '#a5b46e') +
    pool(375, 650, 330, 130, '#dcdcae', 0.75);
  for (let i = 0; i < 34; i++) {
    const y = dice.r(390, H - 20);
    const k = 0.5 + (y - 350) / 700;
    const x = dice.r(10, 740);
    drawing += screen.flat(
      `M${tenth(x)} ${tenth(y)}q${tenth(10 * k)} ${tenth(-6 * k)} ${tenth(22 * k)} 0q${tenth(-10 * k)} ${tenth(5 * k)} ${tenth(-22 * k)} 0Z`,
      dice.pick(['#93a35a', '#c9b36b', '#a9b568']),
      0.75,
    );
  }
  drawing += look(
    'back',
    outlined(
      props.rock(up(196, 374), 1.2, '#a8a48e', 3) +
        props.rock(up(236, 382), 0.7, '#a8a48e', 4) +
        lanternStone(up(596, 378), 1.15) +
        nature.bush(up(660, 372), 1.1, 2, '#86a352') +
        nature.bush(up(120, 368), 1, 5, '#86a352'),
    ),
  );
  for (const [x, width] of [
    [64, 30],
    [688, 30],
  ])
    drawing += stalk(x, width, '#6f9a48', 4, 420 + dice.r(-14, 20));
  for (const [x, y] of [
    [70, 60],
    [110, 10],
    [66, 190],
    [78, -110],
    [684, 40],
    [640, 4],
    [690, 170],
    [676, -130],
  ])
    drawing += leaves(x, y, 1.7, '#6b9646', 3);
  for (const x of [66, 686]) drawing += nature.bush(up(x, 440), 1.15, x, '#7f9d4c');
  return drawing;
}

const lanternStone = (q0: ReturnType<typeof up>, scale: number) => {
  const pen = q0.at(0, 0, scale);
  const paint = '#b9b3a0';
  return (
    pen.solid(rect(-20, -9, 40, 9, 2), paint, { ink: 3 }) +
    pen.solid(rect(-8, -42, 16, 34, 2), paint, { ink: 3 }) +
    pen.solid(rect(-18, -50, 36, 9, 2), paint, { ink: 3 }) +
    pen.solid(rect(-14, -74, 28, 25, 2), paint, { ink: 3 }) +
    pen.inked(rect(-7, -69, 14, 15, 2), hue.lamp, 2.4) +
    pen.solid('M-28 -74Q-10 -78 0 -92Q10 -78 28 -74Z', paint, { ink: 3 })
  );
};

const floor = (y0: number, vx: number, vy: number, cols: string[], dice: Dice, rows = 9) => {
  let drawing = screen.flat(rect(0, y0, W, H - y0), cols[0]);
  const Y = (i: number) => y0 + (H - y0) * (i / rows) ** 1.7;
  for (let i = 0; i < rows; i++)
    for (let j = -9; j < 9; j++) {
      const o = (i % 2) * 0.5;
      const f = (u: number, y: number) => vx + (((u + o) * 104 * (y - vy)) / (H - vy)) * 1.15;
      drawing += screen.inked(
        polygon([
          [f(j, Y(i)), Y(i)],
          [f(j + 1, Y(i)), Y(i)],
          [f(j + 1, Y(i + 1)), Y(i + 1)],
          [f(j, Y(i + 1)), Y(i + 1)],
        ]),
        mix(cols[0], cols[1], dice()),
        3,
        cols[2],
      );
    }
  return drawing;
};

/** What the seasons change in the yard. */
interface YardSeason {
  sky: [above: string, below: string];
  peaks: string;
  stones: [string, string, string];
  /** Grows to both sides of the gate. */
  tree: Tree;
  pines: string;
  /** What has fallen from the trees. */
  fallen: string;
}
const inSpring: YardSeason = {
  sky: ['#cfe0d8', '#f2ead2'],
  peaks: '#b4cabc',
  stones: ['#e0d5ba', '#e8dec6', '#d3c6a8'],
  tree: 'plum',
  pines: '#3f7358',
  fallen: '#efb6c0',
};

export function yard(season = inSpring, isArena = false) {
  const dice = rng(5);
  let drawing = grad(...season.sky, 0, 380);
  for (const [x, width, height, side] of [
    [90, 260, 190, 3],
    [300, 220, 150, 5],
    [560, 260, 180, 7],
    [700, 200, 150, 9],
  ])
    drawing += nature.peak(up(x, 300), width, height, { colour: season.peaks, seed: side, line: 2, tree: false });
  drawing += cloud(130, 90, 0.9, { opacity: 0.8 }) + cloud(620, 66, 0.8, { opacity: 0.8, mirrored: true });
  const view = viewAt(375, 336, 1, { camera: STAGE });
  const z0 = 26;
  const first = storey(view, {
    size: [300, 120, 92],
    z: z0,
    post: '#8f2a26',
    colour: '#c4523c',
    bays: 5,
    beam: hue.jade,
    postWidth: 13,
  });
  const { pines } = season;
  let part =
    nature.pine(up(92, 316), 1.35, 3, pines) +
    nature.pine(up(668, 318), 1.3, 6, pines) +
    nature.pine(up(610, 300), 1, 9, pines);
  const wall = (x0: number, x1: number) => {
    const shed = viewAt((x0 + x1) / 2, 338, 1, { camera: STAGE });
    const width = x1 - x0;
    return (
      box(shed, -width / 2, width / 2, -6, 6, 0, 62, '#c4523c') +
      shed.front(0, -6, 0).inked(rect(-width / 2, -14, width, 14), '#d9cfbd', 3) +
      roof(shed, {
        size: [width + 10, 34, 22],
        z: 60,
        kind: 'gable',
        colour: '#d69a35',
        tileWidth: 22,
        ridgeWidth: 7,
        ornaments: false,
      })
    );
  };
  part += wall(-40, 196) + wall(554, 790);
  part +=
    platform(view, { size: [350, 150, z0], colour: '#e3dac9', stepWidth: 100, steps: 3 }) +
    first.walls +
    first.posts() +
    door(first.front, 52, 64, { open: true, colour: '#8f2a26' }) +
    [-118, -59, 59, 118].map((u) => lattice(first.front.at(u, -14), 38, 46)).join('');
  const lower = skirt(view, {
    size: [376, 190, 80],
    z: z0 + 86,
    upper: [240, 100],
    colour: '#d69a35',
    ridge: '#9a5f22',
  });
  const second = storey(view, {
    size: [236, 96, 34],
    z: lower.z - 3,
    post: '#8f2a26',
    colour: '#c4523c',
    bays: 5,
    beam: hue.jade,
  });
  part +=
    lower.tiles +
    second.walls +
    second.posts() +
    roof(view, { size: [304, 160, 70], z: lower.z + 28, colour: '#d69a35', ridge: '#9a5f22' }) +
    board(view.front(0, -100, lower.z - 6), 60, 34, '禪', { colour: hue.indigo, size: 30 });
  drawing += look('back', outlined(part));
  drawing += floor(346, 375, 60, season.stones, dice);
  drawing +=
    `<g opacity=".5">${screen.line(oval(375, 650, 290, 118), '#cdbf9e', 12)}${screen.line(oval(375, 650, 250, 100), '#cdbf9e', 5)}</g>` +
    screen.flat(rect(0, 346, W, 16), '#8a7a5c', 0.22);
  const guards = isArena
    ? props.drum(up(226, 392), 1.25) + props.drum(up(524, 392), 1.25)
    : props.lion(up(232, 384), 1.15) + props.lion(up(518, 384), 1.15, -1);
  drawing +=
    look('back', outlined(props.censer(up(375, 398), 1.25) + guards)) + props.steam(up(375, 300), 1.1, '#fffaf0', 0.8);
  const grown = [
    [92, 402, 1, 3],
    [40, 424, 1.15, 8],
    [84, 452, 1.1, 5],
    [668, 398, 0.95, 6],
    [716, 420, 1.2, 2],
    [670, 450, 1.05, 9],
  ].map(([x, y, k, seed]) => trees[season.tree](up(x, y), k, seed));
  // Only blossom is pale enough beside fighters.
  drawing += season.tree === 'plum' ? grown.join('') : look('back', grown.join(''));
  for (let i = 0; i < 22; i++) {
    const y = dice.r(440, H - 20);
    const k = 0.6 + (y - 400) / 600;
    drawing += screen.flat(oval(dice.r(10, 740), y, 5 * k, 2.8 * k), season.fallen, 0.8);
  }
  return drawing;
}

export function dusk() {
  const dice = rng(9);
  let drawing =
    grad('#6a5a8c', '#f0a36a', 0, 300) +
    screen.flat(oval(500, 236, 62), '#ffe1a0') +
    pool(500, 236, 90, 80, '#ffd08a', 0.5) +
    screen.flat(oval(500, 236, 62), '#ffe7b0');
  for (const [x, y, a] of [
    [140, 70, 150],
    [320, 110, 110],
    [610, 60, 130],
    [60, 150, 90],
    [690, 160, 110],
  ])
    drawing += screen.flat(
      `M${x - a} ${y}Q${x - a * 0.5} ${y - 15} ${x} ${y - 10}Q${x + a * 0.6} ${y - 17} ${x + a} ${y}Q${x} ${y + 9} ${x - a} ${y}Z`,
      '#f6bd8d',
      0.55,
    );
  for (const [x, w, h, c, sd] of [
    [60, 240, 200, '#9d7590', 2],
    [250, 190, 150, '#b3849a', 4],
    [390, 150, 110, '#c1909c', 6],
    [660, 260, 190, '#96708e', 8],
  ] as const)
    drawing += nature.peak(up(x, 300), w, h, { colour: c, seed: sd, line: 2, tree: false });
  drawing += grad('#e9a27c', '#7a6a92', 288, 420);
  for (let i = 0; i < 46; i++) {
    const y = dice.r(296, 412);
    const x = dice.r(0, W);
    const k = (y - 270) / 90;
    drawing += screen.line(
      `M${tenth(x - 26 * k)} ${tenth(y)}L${tenth(x + 26 * k)} ${tenth(y)}`,
      Math.abs(x - 500) < 70 + k * 30 ? '#ffe0a0' : dice.pick(['#f3b78c', '#8f7a9c', '#c48d92']),
      2 + 2.4 * k,
      0.75,
    );
  }
  const V = (x: number, y: number, k: number) => viewAt(x, y, k);
  drawing +=
    look(
      'dusk',
      outlined(props.boat(V(210, 338, 0.8), 0, 0, {}) + props.boat(V(640, 356, 0.95), 0, 0, { sail: false })),
    ) +
    [
      [186, 326, 0.3],
      [612, 340, 0.36],
    ]
      .map(([x, y, k]) => screen.flat(oval(x, y + 10, 30), '#ffc66a', 0.28) + lantern(up(x, y), k, '#f08a3c'))
      .join('');
  let y = 404;
  let i = 0;
  drawing += screen.flat(rect(0, 400, W, 500), '#5c4650');
  while (y < H) {
    const height = 24 + i * 8.5;
    const paint = mix('#a27a6a', '#ad866f', dice());
    drawing +=
      screen.inked(rect(-10, y, W + 20, height), paint, 3.2, '#7c5b58') +
      screen.line(`M-10 ${y + 4}L760 ${y + 4}`, '#c59c80', 3, 0.6);
    const m = 260 + dice.r(-180, 180);
    for (const u of [m, m + 380])
      drawing +=
        screen.line(`M${tenth(u)} ${y + 2}L${tenth(u)} ${y + height - 1}`, '#7c5b58', 3.2) +
        screen.flat(oval(u - 11, y + height / 2, 2.4 + i * 0.25), '#7c5b58') +
        screen.flat(oval(u + 11, y + height / 2, 2.4 + i * 0.25), '#7c5b58');
    y += height;
    i++;
  }
  drawing += pool(440, 600, 300, 130, '#ffd296', 0.3);
  const post = (x: number, yy: number, k: number) =>
    up(x, yy)
      .at(0, 0, k)
      .solid(rect(-13, -56, 26, 62, 5), '#7a5548') +
    up(x, yy)
      .at(0, 0, k)
      .inked(oval(0, -56, 13, 5), '#b08a70', 3) +
    up(x, yy).at(0, 0, k).line('M-13 -30Q0 -24 13 -30M-13 -22Q0 -16 13 -22', '#d9b98a', 4);
  const rope = (a: number, b: number, yy: number) => {
    const path = `M${a} ${yy - 32}Q${(a + b) / 2} ${yy + 2} ${b} ${yy - 32}`;
    return screen.cord(path, '#c9a57c', 4.4, 2.3);
  };
  const xs = [96, 236, 376, 516, 656];
  for (let j = 0; j < 4; j++) drawing += rope(xs[j], xs[j + 1], 412);
  drawing += rope(-40, 96, 412) + rope(656, 800, 412) + xs.map((x) => post(x, 412, 1)).join('');
  const lamp = (x: number, f: number) => {
    const pen = up(x, 470).at(0, 0, 2.1, 2.1 * f);
    return (
      pool(x + 44 * f, 330, 76, 76, '#ffc66a', 0.5) +
      look(
        'dusk',
        outlined(pen.cord('M0 0L0 -104', hue.wood, 5.5, 2.25) + pen.cord('M-4 -100L26 -100', hue.woodLight, 4.5, 2.25)),
      ) +
      lantern(up(x + 44 * f, 268), 1.35, '#e2603a')
    );
  };
  drawing += lamp(34, 1) + lamp(716, -1);
  drawing += look('dusk', outlined(props.barrel(up(92, 486), 1.5) + props.crate(viewAt(676, 470, 1.35), 0, 0)));
  return drawing;
}

export function pass() {
  const dice = rng(14);
  let drawing = grad('#b9cfdc', '#eef1ec', 0, 420);
  for (const [x, w, h, c, sd] of [
    [130, 330, 250, '#a9c0cf', 2],
    [375, 260, 170, '#c3d4dc', 4],
    [620, 360, 270, '#a4bccc', 6],
  ] as const) {
    drawing += nature.peak(up(x, 310), w, h, { colour: c, seed: sd, line: 2.4, tree: false });
  }
  for (const [x, y, a] of [
    [112, 66, 54],
    [640, 46, 60],
    [372, 146, 36],
  ])
    drawing += screen.flat(
      `M${x - a} ${y + a * 0.8}Q${x - a * 0.5} ${y - a * 0.1} ${x} ${y - a * 0.12}Q${x + a * 0.55} ${y} ${x + a} ${y + a * 0.9}Q${x + a * 0.6} ${y + a * 0.6} ${x + a * 0.35} ${y + a * 0.95}Q${x} ${y + a * 0.5} ${x - a * 0.3} ${y + a * 0.95}Q${x - a * 0.6} ${y + a * 0.6} ${x - a} ${y + a * 0.8}Z`,
      '#fbfaf2',
      0.9,
    );
  drawing += wash(375, 310, 460, 26, 0.9, '#f2f4ef');
  const view = viewAt(375, 344, 1, { camera: STAGE });
  const st = '#a9a8a4';
  let part = '';
  const wall = (x0: number, x1: number, height: number) => {
    const shed = viewAt((x0 + x1) / 2, 344, 1, { camera: STAGE });
    const width = x1 - x0;
    let q = box(shed, -width / 2, width / 2, -16, 16, 0, height, st, { top: '#f4f6f2' });
    const pen = shed.front(0, -16, 0);
    for (let v = 14; v < height - 6; v += 17)
      for (let u = -width / 2 + (v % 2 ? 10 : 30); u < width / 2 - 24; u += 58)
        if (dice() < 0.5) q += pen.flat(rect(u, -v - 8, 25, 9, 3), darken(st, 0.14));
    for (let u = -width / 2; u < width / 2 - 8; u += 36)
      q += box(shed, u, u + 20, -16, -8, height, height + 15, st, { top: '#fbfaf2' });
    return q;
  };
  part += wall(-30, 262, 78) + wall(488, 780, 78) + wall(254, 496, 108);
  const front = view.front(0, -17, 0);
  part +=
    front.inked('M-40 0L-40 -44Q-40 -82 0 -82Q40 -82 40 -44L40 0Z', '#7c7b7c', 3.6) +
    front.inked('M-30 0L-30 -42Q-30 -71 0 -71Q30 -71 30 -42L30 0Z', '#6f4a3c', 3) +
    front.line('M0 0L0 -71M-30 -24L30 -24M-30 -48L30 -48', '#4d342c', 3);
  const first = storey(view, {
    size: [176, 26, 54],
    z: 108,
    bays: 4,
    beam: hue.indigo,
    post: '#8f2a26',
    colour: '#e6d9c0',
    eaveShade: 14,
  });
  part +=
    first.walls +
    first.posts() +
    [-66, -22, 22, 66].map((u) => lattice(first.front.at(u, -10), 24, 26, { columns: 2, rows: 2 })).join('') +
    roof(view, { size: [248, 96, 66], z: 158, colour: '#e3eaee', ridge: '#6f7f8c' }) +
    board(view.front(0, -20, 98), 74, 26, '雪關', { colour: hue.indigo, size: 23 });
  for (const u of [-150, 150]) part += props.banner(viewAt(375 + u, 300).card(0, 0), 0.95, '關', hue.cinnabar, 60);
  drawing += look('back', outlined(part));
  drawing +=
    hill(352, 7, 1.2, 2, '#d6e2e7') +
    hill(378, 9, 0.9, 7, '#e2eaec') +
    patches(dice, '#f6f8f3', '#d9e4e9') +
    pool(375, 660, 320, 130, '#fbfbf4', 0.7);
  for (let i = 0; i < 7; i++) {
    const y = 430 + i * 66;
    const x = dice.r(60, 560);
    const a2 = 70 + i * 16;
    drawing += screen.line(
      `M${tenth(x - a2)} ${y}Q${tenth(x)} ${y - 14 - i} ${tenth(x + a2)} ${y + 3}`,
      '#cbdae2',
      5 + i * 0.6,
      0.75,
    );
  }
  const snowy = (x: number, y: number, k: number, _sd: number) => {
    const pen = up(x, y).at(0, 0, k);
    return (
      pen.flat(oval(8, 2, 30, 8), '#7d93a8', 0.3) +
      pen.cord('M0 0L0 -20', '#7c4f3a', 7, 3) +
      [
        [-14, 33, 44],
        [-42, 26, 40],
        [-68, 19, 38],
      ]
        .map(
          ([y, width, height]) =>
            pen.solid(
              `M${-width} ${y}Q${-width * 0.5} ${y - height * 0.4} 0 ${y - height}Q${width * 0.5} ${y - height * 0.4} ${width} ${y}Q${width * 0.66} ${y + 7} ${width * 0.33} ${y + 1}Q0 ${y + 9} ${-width * 0.33} ${y + 1}Q${-width * 0.66} ${y + 7} ${-width} ${y}Z`,
              '#5a8478',
              { ink: 3, depth: [7, 4] },
            ) +
            pen.flat(
              `M${-width * 0.72} ${y - 8}Q${-width * 0.4} ${y - height * 0.42} 0 ${y - height}Q${width * 0.34} ${y - height * 0.5} ${width * 0.5} ${y - height * 0.34}Q${width * 0.3} ${y - height * 0.3} ${width * 0.14} ${y - height * 0.42}Q${-width * 0.05} ${y - height * 0.16} ${-width * 0.22} ${y - height * 0.3}Q${-width * 0.4} ${y - 2} ${-width * 0.72} ${y - 8}Z`,
              '#fbfaf2',
            ),
        )
        .join('')
    );
  };
  drawing +=
    look('back', snowy(168, 366, 1, 1) + snowy(216, 378, 0.8, 2) + snowy(560, 372, 0.95, 3)) +
    snowy(40, 420, 1.9, 4) +
    snowy(116, 436, 1.35, 5) +
    snowy(716, 424, 1.85, 6) +
    snowy(640, 432, 1.2, 7);
  for (let i = 0; i < 70; i++)
    drawing += screen.flat(oval(dice.r(0, W), dice.r(0, H), dice.r(2, 5.5)), '#ffffff', dice.r(0.55, 0.95));
  return drawing;
}

/** Duels are always held in the same yard, between two drums. Only the year goes on. */
const arenas = {
  arena_spring: () => yard(inSpring, true),
  arena_summer: () =>
    yard(
      {
        sky: ['#8fc9dc', '#e4f0d6'],
        peaks: '#9cc3ae',
        stones: ['#d9dcb4', '#e3e6c4', '#c3c99c'],
        tree: 'camphor',
        pines: '#3f7a4a',
        fallen: '#a9c27c',
      },
      true,
    ),
  arena_autumn: () =>
    yard(
      {
        sky: ['#b98aa0', '#fbd09a'],
        peaks: '#c79a94',
        stones: ['#e6c79c', '#eed3ac', '#cfab80'],
        tree: 'maple',
        pines: '#7d7a4c',
        fallen: '#d8663a',
      },
      true,
    ),
  arena_winter: () =>
    yard(
      {
        sky: ['#8fa6c6', '#e9eef0'],
        peaks: '#c9d6e0',
        stones: ['#dfe7ea', '#eef3f3', '#c6d2d9'],
        tree: 'snowFir',
        pines: '#5a8478',
        fallen: '#ffffff',
      },
      true,
    ),
};

const stages = { grove, yard: () => yard(), dusk, pass, ...arenas };
export type Stage = keyof typeof stages;
export const stageNames = Object.keys(stages) as Stage[];

/** Sky above each stage, for screens that reach higher. */
const heavens: Record<Stage, string> = {
  grove: '#e7ecc9',
  yard: '#cfe0d8',
  dusk: '#6a5a8c',
  pass: '#b9cfdc',
  arena_spring: '#cfe0d8',
  arena_summer: '#8fc9dc',
  arena_autumn: '#b98aa0',
  arena_winter: '#8fa6c6',
};

/** The battlefield behind the fighters, as high as the tallest screen; the fight takes place round its middle. */
export function backdrop(name: Stage): Drawing {
  const [width, height, scale, top] = [750, 1624, 1.2, 229];
  const scene = `<g transform="translate(${(width - width * scale) / 2} ${top}) scale(${scale})">${stages[name]()}</g>`;
  const sky = heavens[name];
  // The grove's sky is filled with bamboo.
  if (name === 'grove') return { svg: finished(scene), width, height };
  const melt =
    `<linearGradient id="melt" x1="0" y1="0" x2="0" y2="1"><stop offset=".3" stop-color="${sky}"/>` +
    `<stop offset="1" stop-color="${sky}" stop-opacity="0"/></linearGradient><rect y="${top - 50}" width="${width}" height="170" fill="url(#melt)"/>`;
  return { svg: finished(screen.flat(rect(0, 0, width, top + 8), sky) + scene + melt), width, height };
}
