/**
 * Draws the whole ground of a town and everything on it that does not move or grow. Ground and distance are one drawing
 * without filters; trees and things are small drawings, which are laid on by the height of their foot.
 */
import { restartIds } from '../svg';
import { paddies, plateau } from './cliffs';
import { crops, meadow, plaza, soil, useSoil } from './ground';
import { fade, horizon, mist } from './horizon';
import { house, type Trade } from './houses';
import {
  darken,
  env,
  FINE,
  finished,
  hue,
  lighten,
  mix,
  outlined,
  oval,
  type Point,
  polygon,
  rng,
  screen,
  smooth,
  viewAt,
} from './kit';
import { landmarks } from './landmarks';
import { curve } from './plan/geometry';
import type { Street } from './plan/grounds';
import {
  type Bridge,
  HOUSE_SCALE,
  inside,
  isTall,
  PLAN_HEIGHT,
  PLAN_WIDTH,
  type Placed,
  type Plot,
  SKYLINE,
  type TownPlan,
} from './plan/town';
import { lights, soils, type Weather } from './seasons';
import { sights } from './sights';
import { river, waterfall } from './water';
import { roads, stairs, stoneBridge, woodBridge } from './ways';

/** Room round the foot of a drawing, in units of the plan. */
export interface Reach {
  left: number;
  right: number;
  above: number;
  below: number;
}

/** A small drawing whose foot stands at (x, y). */
export interface Standing {
  svg: string;
  reach: Reach;
  x: number;
  y: number;
}

export interface TownDrawing {
  ground: string;
  /** Those behind come first. */
  standing: Standing[];
  /** The colour of the hour, which lies over all this. */
  shade: string;
  share: number;
  /** What shines through it. */
  glows: Standing[];
  air: string;
}

// ---------------------------------------------------------------- things

/** What grows close to the ground has no strong outline. */
const soft: readonly string[] = [
  'bush',
  'flowers',
  'reeds',
  'lotus',
  'duck',
  'snowHeap',
  'saltCone',
  'iceHole',
  'pebble',
  'dryBush',
  'snowBush',
  'shells',
];
const thingReach: Reach = { left: 82, right: 86, above: 176, below: 36 };
const lowReach: Reach = { left: 50, right: 52, above: 62, below: 22 };

const things = new Map<string, string>();

/** Towns are full of the same few trees and things: each is drawn once. */
function thing({ kind, k, seed, x, y }: Placed): Standing {
  // Three sizes are enough for the eye.
  const size = 0.8 + 0.12 * Math.round((k - 0.8) / 0.12);
  const low = soft.includes(kind);
  const name = `${kind} ${size} ${seed} ${soil.grass}`;
  let svg = things.get(name);
  if (!svg) {
    restartIds();
    const drawing = sights[kind](viewAt(0, 0, size), seed);
    svg = finished(low || isTall(kind) ? drawing : outlined(drawing));
    things.set(name, svg);
  }
  return { svg, reach: low ? lowReach : thingReach, x, y };
}

// ---------------------------------------------------------------- ground

/** Still water inside a closed shore: dry sand, foam, shallow and deep. */
function pool(shore: Point[], seed: number, middle: Point): string {
  const path = smooth(shore, true, 1);
  const inner = (k: number) =>
    smooth(
      shore.map((p) => [middle[0] + (p[0] - middle[0]) * k, middle[1] + (p[1] - middle[1]) * k]),
      true,
      1,
    );
  const dice = rng(seed);
  let waves = '';
  for (let i = 0; i < 60; i++) {
    const p = dice.pick(shore);
    const t = dice.r(0.1, 0.9);
    const [x, y] = [middle[0] + (p[0] - middle[0]) * t, middle[1] + (p[1] - middle[1]) * t];
    const k = dice.r(10, 22);
    waves += screen.line(
      `M${x - k} ${y}Q${x - k / 2} ${y - 6} ${x} ${y}Q${x + k / 2} ${y + 5} ${x + k} ${y - 1}`,
      i % 3 ? lighten(soil.shallow, 0.4) : darken(soil.deep, 0.06),
      3.4,
      0.8,
    );
  }
  return (
    screen.line(path, soil.shore, 40) +
    screen.inked(path, soil.bank, 6, soil.line) +
    `<g transform="translate(0 9)">` +
    screen.flat(path, soil.shallow) +
    screen.line(path, soil.foam, 9, 0.85) +
    '</g>' +
    screen.flat(inner(0.9), soil.water) +
    screen.flat(inner(0.68), soil.deep, 0.55) +
    waves
  );
}

/** The middle of the part of an outline that can be seen. */
const heartOf = (outline: Point[]): Point =>
  [PLAN_WIDTH, PLAN_HEIGHT].map(
    (most, axis) => outline.reduce((sum, p) => sum + Math.max(0, Math.min(most, p[axis])), 0) / outline.length,
  );

const ellipse = ([x, y, a, b]: Point): Point[] => {
  const dice = rng(Math.round(x + y));
  return Array.from({ length: 18 }, (_, i) => {
    const angle = (i / 18) * Math.PI * 2;
    const wobble = dice.r(0.94, 1.06);
    return [x + Math.cos(angle) * a * wobble, y + Math.sin(angle) * b * wobble];
  });
};

function plot({ kind, x, y, w: width, d: depth }: Plot, seed: number): string {
  const view = viewAt(x, y);
  const tile = (colour: string, line: string) => {
    const points = [
      [-width / 2, -depth / 2],
      [width / 2, -depth / 2],
      [width / 2, depth / 2],
      [-width / 2, depth / 2],
    ].map(([u, v]) => view.point(u, v));
    return screen.inked(polygon(points), colour, 4, line);
  };
  switch (kind) {
    case 'crops':
      return crops(x, y, width, depth, { seed });
    case 'blossoms':
      return crops(x, y, width, depth, { seed, colour: '#8aa83c', bloom: ['#f0c53c', '#e58aa0', '#fbf6ea'][seed % 3] });
    case 'melons':
      return crops(x, y, width, depth, { seed, colour: '#7f9f45', bloom: '#e9a53c' });
    case 'tea':
      return crops(x, y, width, depth, { seed, colour: '#5f8f4a' });
    case 'rows':
      return crops(x, y, width, depth, { seed, colour: '#a9b7c0' });
    case 'paddies':
      return paddies(x, y + 20, width * 0.6, depth * 0.42, 3, { seed });
    case 'plaza':
      return plaza(x, y, width / 2, depth / 2, { seed });
    case 'pans': {
      let drawing = tile('#e9dcc0', '#b9a27c');
      for (const u of [-1, 0, 1])
        for (const v of [-1, 1])
          drawing += view
            .top(u * width * 0.32, v * depth * 0.24, 0)
            .inked(
              `M${-width * 0.14} ${-depth * 0.2}L${width * 0.14} ${-depth * 0.2}L${width * 0.14} ${depth * 0.2}L${-width * 0.14} ${depth * 0.2}Z`,
              (u + v) % 2 ? '#cfe6e6' : '#f6faf7',
              2.6,
              '#a9bfc0',
            );
      return drawing;
    }
  }
}

/** A high rock with a fall, where a river that comes from the hills enters the picture. */
function spring([x, y, width]: Point, seed: number): string {
  if (x < 60 || x > PLAN_WIDTH - 60) return '';
  const outline = [
    [-176, -8],
    [-118, -52],
    [-20, -76],
    [96, -70],
    [168, -28],
    [146, 2],
    [84, 12],
    [40, 4],
    [-34, 6],
    [-92, 16],
    [-150, 8],
  ];
  const fall = width * 0.6;
  return (
    plateau(
      outline.map(([u, v]) => [x + u, y - 52 + v]),
      62,
      { seed },
    ) +
    screen.inked(
      `M${x - fall * 0.3} ${y - 96}Q${x + fall * 0.6} ${y - 104} ${x + fall * 0.5} ${y - 84}Q${x + fall * 0.3} ${y - 66} ${x + fall * 0.5} ${y - 46}L${x - fall * 0.5} ${y - 46}Q${x - fall * 0.2} ${y - 70} ${x - fall * 0.5} ${y - 82}Q${x - fall * 0.7} ${y - 92} ${x - fall * 0.3} ${y - 96}Z`,
      soil.water,
      4,
      soil.line,
    ) +
    waterfall(x, y - 47, fall, 62, seed)
  );
}

/** Stairs where a street comes down from high ground. */
function steps(high: Point[], drop: number, streets: Street[]): string {
  const edge = curve(high, true, 12);
  let drawing = '';
  for (const { p, w: width } of streets) {
    const points = curve(p, false, 5);
    for (let i = 1; i < points.length; i++) {
      const [a, b] = [points[i - 1], points[i]];
      if (!inside(edge, a[0], a[1]) || inside(edge, b[0], b[1])) continue;
      drawing += stairs([b[0], b[1] - 2], [b[0], b[1] + drop + 4], {
        step: [width + 16, 5],
        count: Math.round(drop / 7),
      });
    }
  }
  return drawing;
}

function groundOf(plan: TownPlan): string {
  const { brief, ground, houses, lanes, number } = plan;
  const weather = lights[brief.light];
  let drawing = meadow(PLAN_WIDTH, PLAN_HEIGHT, number + 4);
  for (const { kind, x, y } of plan.scenery)
    if (isTall(kind)) drawing += screen.flat(oval(x + 4, y + 4, 44, 25), darken(soil.grassDark, 0.06), 0.32);
  drawing += horizon(brief.horizon, weather);
  if (ground.sea) drawing += pool(ground.sea, number, heartOf(ground.sea));
  if (ground.lake) drawing += pool(ellipse(ground.lake), number, ground.lake);
  if (ground.river) drawing += river(ground.river, { seed: number }) + spring(ground.river[0], number);
  for (const [i, { p, drop }] of (ground.cliffs ?? []).entries()) drawing += plateau(p, drop, { seed: number + i });
  const lawn =
    ground.lake &&
    screen.inked(
      smooth(ellipse([ground.landmark[0], ground.landmark[1] + 4, 108, 58]), true, 1),
      soil.grass,
      6,
      soil.bank,
    );
  drawing += lawn ?? '';
  drawing += roads(
    [...lanes, ...ground.streets].map(({ p, w: width, paved }, i) => ({ way: p, width, paved, seed: i + number })),
  );
  for (const { p, drop } of ground.cliffs ?? []) drawing += steps(p, drop, ground.streets);
  for (const [i, each] of plan.plots.entries()) drawing += plot(each, number + i);
  for (const { trade, x, y } of houses)
    drawing += house(trade as Trade, viewAt(x, y, HOUSE_SCALE), { onMap: !!ground.quay }).ground;
  env.cover = { colour: soil.grassDark, share: 0 };
  return drawing;
}

// ---------------------------------------------------------------- bridges

/** Planks and a rail on both sides, for ways that go up and down the screen. */
function walkway({ from, to }: Bridge): string {
  const [a, b] = from[1] < to[1] ? [from, to] : [to, from];
  const side = 21;
  const at = (t: number, offset: number): Point => [
    a[0] + (b[0] - a[0]) * t + offset,
    a[1] + (b[1] - a[1]) * t - 10 * Math.sin(Math.PI * t),
  ];
  const steps = Math.max(5, Math.round((b[1] - a[1]) / 13));
  let drawing = screen.flat(polygon([at(0, -side), at(1, -side), at(1, side + 12), at(0, side + 12)]), '#1f4c58', 0.22);
  for (let i = 0; i < steps; i++)
    drawing += screen.inked(
      polygon([at(i / steps, -side), at(i / steps, side), at((i + 1) / steps, side), at((i + 1) / steps, -side)]),
      i % 2 ? hue.woodLight : lighten(hue.woodLight, 0.2),
      FINE,
    );
  for (const edge of [-side, side]) {
    for (let i = 0; i <= 3; i++) {
      const [x, y] = at(i / 3, edge);
      drawing += screen.cord(`M${x} ${y}L${x} ${y - 22}`, hue.cinnabar, 4.4, 2.3);
    }
    const rail = smooth([0, 0.33, 0.66, 1].map((t) => [at(t, edge)[0], at(t, edge)[1] - 20]));
    drawing += screen.cord(rail, hue.cinnabar, 4.4, 2.3);
  }
  return drawing;
}

function bridge(each: Bridge, stone: boolean): string {
  if (each.upright) return walkway(each);
  const { from, to } = each;
  return stone
    ? stoneBridge(from, to, { rise: 34, depth: [22, -27] })
    : woodBridge(from, to, { rise: 14, depth: [20, -24] });
}

function standingBridge({ from, to, ...each }: Bridge, stone: boolean): Standing {
  const [x, y] = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
  const side = Math.abs(to[0] - from[0]) / 2 + 50;
  const rise = Math.abs(to[1] - from[1]) / 2 + 40;
  restartIds();
  const centred = { ...each, from: [from[0] - x, from[1] - y], to: [to[0] - x, to[1] - y] };
  const reach = { left: side, right: side, above: rise + 70, below: rise + 20 };
  return { svg: finished(outlined(bridge(centred, stone))), reach, x, y };
}

function landmark({ ground, number }: TownPlan): Standing {
  const [x, y] = ground.landmark;
  restartIds();
  const draw = landmarks[number - 1];
  if (!draw) throw new Error(`Nobody has drawn the landmark of town ${number} in art/world/landmarks.ts`);
  const svg = finished(outlined(draw(viewAt(0, 0, 0.92))));
  return { svg, reach: { left: 190, right: 150, above: 270, below: 90 }, x, y };
}

/** Bridges and landmarks hide what stands a little before their middle. */
const thingsOn = (plan: TownPlan): Standing[] =>
  [
    ...plan.scenery.map((each) => ({ foot: each.y, drawing: thing(each) })),
    ...plan.bridges.map((each, i) => {
      const drawing = standingBridge(each, i % 2 === 0);
      return { foot: drawing.y + 4, drawing };
    }),
    { foot: plan.ground.landmark[1] + 24, drawing: landmark(plan) },
  ]
    .sort((one, other) => one.foot - other.foot)
    .map(({ drawing }) => drawing);

// ---------------------------------------------------------------- light and air

const lamps: readonly string[] = ['lamp', 'lanternLine', 'brazier'];

/** The glow of a lamp at dusk and at night. */
function glow({ x, y }: Placed): Standing {
  restartIds();
  return {
    svg: finished(mist(18, -52, 62, 56, '#ffc873', 0.62)),
    reach: { left: 70, right: 70, above: 110, below: 40 },
    x,
    y,
  };
}

/** Mist in the corners and a few clouds at the lower edge: what has not been walked yet. */
function air({ mist: colour, thick }: Weather): string {
  const low = mix(colour, '#3a2a3c', 0.3);
  restartIds();
  return (
    fade(SKYLINE - 160, 560, [
      [0, colour, 0],
      [0.28, colour, thick * 0.34],
      [1, colour, 0],
    ]) +
    mist(0, 1500, 220, 130, colour, thick * 0.6) +
    mist(1000, 1180, 190, 120, colour, thick * 0.6) +
    mist(980, 640, 170, 80, colour, thick * 0.5) +
    fade(PLAN_HEIGHT - 130, 140, [
      [0, low, 0],
      [1, low, 0.5],
    ])
  );
}

export function drawTown(plan: TownPlan): TownDrawing {
  const { season, light } = plan.brief;
  const weather = lights[light];
  useSoil(soils[season]);
  env.lit = true;
  env.cover = { colour: soil.grassDark, share: season === 'spring' || season === 'summer' ? 0 : 0.85 };
  restartIds();
  return {
    ground: finished(groundOf(plan)),
    standing: thingsOn(plan),
    shade: weather.shade,
    share: weather.share,
    glows: weather.share > 0.5 ? plan.scenery.filter(({ kind }) => lamps.includes(kind)).map(glow) : [],
    air: finished(air(weather)),
  };
}
