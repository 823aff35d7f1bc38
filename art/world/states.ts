/** One house in all the states that a town can show, as pictures of the map. */
import type { Drawing } from '../pipeline/source';
import { house, type Trade, tops } from './houses';
import {
  env,
  finished,
  hue,
  lighten,
  look,
  outlined,
  PART,
  type Pen,
  type Point,
  polygon,
  screen,
  tenth,
  type View,
  viewAt,
} from './kit';
import { bush, flowers, plum, puff } from './nature';
import * as props from './props';
import { HOUSE_FOOT, HOUSE_PIXELS, HOUSE_SIDE } from './towns';

/** Bamboo poles lashed round a house of this size, with planks, a ladder and a cloth against the dust. */
function scaffold(view: View, { w = 236, d: depth = 186, h: height = 216, levels = 3 } = {}): string {
  const { point: P } = view;
  const bamboo = '#c9a557';
  const pole = (a: Point, b: Point, width = 6.5) => {
    const path = polygon([a, b], false);
    return (
      screen.line(path, hue.ink, width + 6) +
      screen.line(path, bamboo, width) +
      screen.line(path, lighten(bamboo, 0.5), width * 0.3)
    );
  };
  const posts = [-w / 2, -w / 6, w / 6, w / 2];
  const floors = Array.from({ length: levels }, (_, i) => (height * (i + 0.8)) / levels);
  const plank = (z: number) =>
    screen.inked(
      polygon([
        P(-w / 2 - 8, -depth / 2, z),
        P(w / 2 + 6, -depth / 2, z),
        P(w / 2 + 6, -depth / 2 + 24, z),
        P(-w / 2 - 8, -depth / 2 + 24, z),
      ]),
      hue.woodLight,
      PART,
    ) +
    screen.inked(
      polygon([
        P(-w / 2 - 8, -depth / 2, z),
        P(w / 2 + 6, -depth / 2, z),
        P(w / 2 + 6, -depth / 2, z - 7),
        P(-w / 2 - 8, -depth / 2, z - 7),
      ]),
      hue.wood,
      PART,
    );
  let drawing = [depth / 2, 0].map((y) => pole(P(w / 2, y, 0), P(w / 2, y, height))).join('');
  drawing +=
    floors.map((z) => pole(P(w / 2, -depth / 2, z), P(w / 2, depth / 2, z), 5)).join('') +
    pole(P(w / 2, -depth / 2, 0), P(w / 2, 0, floors[1]), 4.5);
  drawing += floors
    .map((z, i) => (i < levels - 1 ? plank(z) : pole(P(-w / 2 - 8, -depth / 2, z), P(w / 2 + 6, -depth / 2, z), 5)))
    .join('');
  drawing +=
    pole(P(-w / 2, -depth / 2, 0), P(-w / 6, -depth / 2, floors[0]), 4.5) +
    pole(P(w / 6, -depth / 2, floors[0]), P(w / 2, -depth / 2, floors[1]), 4.5);
  for (const x of posts) {
    drawing += pole(P(x, -depth / 2, 0), P(x, -depth / 2, height + 10));
    for (const z of floors) {
      const [u, v] = P(x, -depth / 2, z);
      drawing += screen.line(
        `M${tenth(u - 6)} ${tenth(v - 4)}L${tenth(u + 6)} ${tenth(v + 4)}M${tenth(u + 6)} ${tenth(v - 4)}L${tenth(u - 6)} ${tenth(v + 4)}`,
        hue.lacquer,
        3.4,
      );
    }
  }
  const [a, b] = [P(-w / 6 + 6, -depth / 2 - 2, height * 0.93), P(w / 6 - 4, -depth / 2 - 2, height * 0.93)];
  const fall = height * 0.34;
  drawing += screen.inked(
    `M${tenth(a[0])} ${tenth(a[1])}L${tenth(b[0])} ${tenth(b[1])}Q${tenth(b[0] + 7)} ${tenth(b[1] + fall * 0.5)} ${tenth(b[0] - 3)} ${tenth(b[1] + fall)}Q${tenth((a[0] + b[0]) / 2)} ${tenth((a[1] + b[1]) / 2 + fall + 12)} ${tenth(a[0] + 3)} ${tenth(a[1] + fall - 8)}Q${tenth(a[0] - 5)} ${tenth(a[1] + fall * 0.5)} ${tenth(a[0])} ${tenth(a[1])}Z`,
    '#e6d6b2',
    PART,
  );
  const [foot, head] = [P(w / 3, -depth / 2 - 8, 0), P(w / 3, -depth / 2 - 2, floors[0] + 8)];
  drawing += [-8, 8].map((u) => pole([foot[0] + u, foot[1]], [head[0] + u, head[1]], 4)).join('');
  for (let i = 1; i < 6; i++) {
    const y = foot[1] + ((head[1] - foot[1]) * i) / 6;
    drawing += screen.line(`M${tenth(foot[0] - 8)} ${tenth(y)}L${tenth(foot[0] + 8)} ${tenth(y)}`, hue.lacquer, 4);
  }
  return drawing;
}

const dust = (pen: Pen, scale = 1): string =>
  puff(
    pen.at(0, 0, scale),
    [
      [-30, -8, 17, 13],
      [-6, -16, 20, 17],
      [18, -8, 16, 12],
      [34, -3, 10, 8],
    ],
    '#e9dcc0',
    { shade: '#c8b698', light: '#fbf4e2' },
  );

/** Blossom behind a famous house and glints on its roof. */
const splendour = (view: View) => ({
  back: plum(view.card(84, 92), 1.12, 5) + plum(view.card(-92, 116), 1.1, 8),
  glints: [
    [-92, -184, 1],
    [88, -222, 0.8],
    [136, -168, 0.9],
    [-134, -126, 0.7],
  ]
    .map(([x, y, k]) =>
      view.card(0, 0).at(x, y, k).inked('M0 -15Q2 -2 13 0Q2 2 0 15Q-2 2 -13 0Q-2 -2 0 -15Z', '#fff3c4', 2.4, '#c58a2c'),
    )
    .join(''),
});

/** Weeds beside a hut. */
const weeds = (view: View): string =>
  [
    [124, -40, 1],
    [112, 34, 2],
    [-118, -30, 3],
  ]
    .map(([x, y, seed]) => bush(view.card(x, y), 0.62, seed, '#8b9a4f') + flowers(view.card(x - 14, y - 18), 0.8, seed))
    .join('');

/** A lamp and flowers before a famous house. */
const honours = (view: View): string =>
  outlined(
    props.lampPost(view.card(132, -52), 1.15, 2) +
      props.pot(view.card(116, -84), 1.1, '#f2b84b') +
      props.pot(view.card(134, -20), 1.1, '#e58aa0'),
  );

/** Endings of a house's pictures: usual, a hut, famous, for sale, being built, not open yet. */
export const houseStates = ['', '_1', '_3', '_sale', '_site', '_locked'] as const;
export type HouseState = (typeof houseStates)[number];

/** A hut is smaller than the house that it will become. */
const HUT = 0.9;

function standing(trade: Trade, state: HouseState, x: number, y: number): string {
  const view = viewAt(x, y);
  const body = (at = view) => house(trade, at, { onMap: true }).body;
  const hut = () => body(viewAt(x, y, trade === 'teaHouse' ? 1 : HUT, { rank: 1 }));
  const emptyHut = () => {
    env.lit = false;
    env.bare = true;
    const result = hut();
    env.lit = true;
    env.bare = false;
    return result;
  };
  switch (state) {
    case '':
      return body();
    case '_1':
      return hut() + weeds(view);
    case '_3': {
      const { back, glints } = splendour(view);
      return back + body(viewAt(x, y, 1, { rank: 3 })) + honours(view) + glints;
    }
    case '_sale':
      return emptyHut();
    case '_locked':
      return look('locked', body());
    case '_site':
      return (
        look('timber', emptyHut()) +
        outlined(scaffold(view) + props.crate(view, -96, -112, 0, 30, 26) + props.barrel(view.card(-60, -118), 0.9)) +
        dust(view.card(120, -84), 1) +
        dust(view.card(-118, -60), 0.8)
      );
  }
}

function heightOf(trade: Trade, state: HouseState): number {
  const usual = tops[trade];
  const hut = trade === 'teaHouse' ? 186 : Math.round(usual * HUT) + 4;
  switch (state) {
    case '_1':
    case '_sale':
      return hut;
    case '_3':
      return trade === 'teaHouse' ? 326 : Math.max(usual, 230) + 14;
    case '_site':
      return Math.max(hut, 262);
    default:
      return usual;
  }
}

/** The size of a house's picture, in map pixels. */
export const houseSize = (trade: Trade, state: HouseState = ''): { width: number; height: number } => ({
  width: Math.round(2 * HOUSE_SIDE * HOUSE_PIXELS),
  height: Math.round((heightOf(trade, state) + HOUSE_FOOT) * HOUSE_PIXELS),
});

/** The picture of a house: its place is the middle of the lower edge. */
export const housePicture = (trade: Trade, state: HouseState = ''): Drawing => ({
  svg: `<g transform="scale(${tenth(HOUSE_PIXELS * 100) / 100})">${finished(standing(trade, state, HOUSE_SIDE, heightOf(trade, state)))}</g>`,
  ...houseSize(trade, state),
});
