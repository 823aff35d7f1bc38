/**
 * Paints the whole ground of a town, everything on it that does not move or grow, and cuts it into the pieces that the
 * map loads. Ground and distance are one drawing without filters; trees and things are small pictures, painted once and
 * then laid on by the height of their foot.
 */
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { restartIds } from '../svg';
import * as land from './ground';
import { fade, horizon, mist } from './horizon';
import { house, type Trade } from './houses';
import { C, dark, env, finished, flat, lite, mix, oval, type Point, poly, rng, sil, smooth, view } from './kit';
import { landmarks } from './landmarks';
import { W } from './parts';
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
import { lights, soils } from './seasons';
import { sights } from './sights';
import { MAP_HEIGHT, MAP_WIDTH, MAP_SCALE as SCALE } from './towns';

const SLICE = 256;

/** Pixels with colours already multiplied by their opacity. */
interface Sprite {
  pixels: Uint8Array;
  width: number;
  height: number;
  /** From the foot to the upper left corner, in pixels. */
  left: number;
  top: number;
}

/** Room round the foot of a drawing, in units of the plan. */
interface Reach {
  left: number;
  right: number;
  above: number;
  below: number;
}

const render = (content: string, width: number, height: number, viewBox: string): Uint8Array =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${finished(content)}</svg>`,
    { font: { loadSystemFonts: false } },
  ).render().pixels;

/** Paints at twice the size and averages, so that ink edges stay smooth. */
function paintSprite(content: string, { left, right, above, below }: Reach): Sprite {
  const width = Math.ceil((left + right) * SCALE);
  const height = Math.ceil((above + below) * SCALE);
  const large = render(content, width * 2, height * 2, `${-left} ${-above} ${width / SCALE} ${height / SCALE}`);
  const pixels = new Uint8Array(width * height * 4);
  const row = width * 8;
  for (let y = 0, to = 0; y < height; y++) {
    for (let x = 0, from = y * 2 * row; x < width; x++, from += 8) {
      for (let c = 0; c < 4; c++, to++) {
        pixels[to] =
          (large[from + c] + large[from + c + 4] + large[from + c + row] + large[from + c + row + 4] + 2) >> 2;
      }
    }
  }
  return { pixels, width, height, left: Math.round(left * SCALE), top: Math.round(above * SCALE) };
}

const WHOLE_PLAN = `0 0 ${MAP_WIDTH / SCALE} ${MAP_HEIGHT / SCALE}`;
/** Something that covers the whole town: nothing in it is so fine that it would need more pixels. */
const paintWhole = (content: string): Uint8Array => render(content, MAP_WIDTH, MAP_HEIGHT, WHOLE_PLAN);

function lay(canvas: Uint8Array, { pixels, width, height, left, top }: Sprite, x: number, y: number): void {
  const [startX, startY] = [Math.round(x * SCALE) - left, Math.round(y * SCALE) - top];
  for (let v = Math.max(0, -startY); v < height && v + startY < MAP_HEIGHT; v++) {
    for (let u = Math.max(0, -startX); u < width && u + startX < MAP_WIDTH; u++) {
      const from = (v * width + u) * 4;
      const opacity = pixels[from + 3];
      if (opacity === 0) continue;
      const to = ((v + startY) * MAP_WIDTH + u + startX) * 4;
      const rest = 255 - opacity;
      for (let c = 0; c < 3; c++) canvas[to + c] = pixels[from + c] + (canvas[to + c] * rest + 127) / 255;
    }
  }
}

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
const painted = new Map<string, Sprite>();
const thingReach: Reach = { left: 82, right: 86, above: 176, below: 36 };
const lowReach: Reach = { left: 50, right: 52, above: 62, below: 22 };

function spriteOf({ kind, k, seed }: Placed): Sprite {
  // Three sizes are enough for the eye.
  const size = 0.8 + 0.12 * Math.round((k - 0.8) / 0.12);
  const key = `${kind} ${size} ${seed} ${kind === 'crag' ? land.G.rock : ''}`;
  let sprite = painted.get(key);
  if (!sprite) {
    restartIds();
    const drawing = sights[kind](view(false, 0, 0, size), seed);
    const low = soft.includes(kind);
    sprite = paintSprite(low || isTall(kind) ? drawing : sil(drawing), low ? lowReach : thingReach);
    painted.set(key, sprite);
  }
  return sprite;
}

// ---------------------------------------------------------------- ground

/** Still water inside a closed shore: dry sand, foam, shallow and deep. */
function pool(shore: Point[], seed: number, middle: Point): string {
  const { G } = land;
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
    waves += flat(
      `M${x - k} ${y}Q${x - k / 2} ${y - 6} ${x} ${y}Q${x + k / 2} ${y + 5} ${x + k} ${y - 1}`,
      'none',
      3.4,
      { s: i % 3 ? lite(G.shallow, 0.4) : dark(G.deep, 0.06), op: 0.8 },
    );
  }
  return (
    flat(path, 'none', 40, { s: G.shore }) +
    flat(path, G.bank, 6, { s: G.line }) +
    `<g transform="translate(0 9)">` +
    flat(path, G.shallow, 0) +
    flat(path, 'none', 9, { s: G.foam, op: 0.85 }) +
    '</g>' +
    flat(inner(0.9), G.water, 0) +
    flat(inner(0.68), G.deep, 0, { op: 0.55 }) +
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

function plot({ kind, x, y, w, d }: Plot, seed: number): string {
  const V = view(false, x, y);
  const tile = (colour: string, line: string) => {
    const points = [
      [-w / 2, -d / 2],
      [w / 2, -d / 2],
      [w / 2, d / 2],
      [-w / 2, d / 2],
    ].map(([u, v]) => V.P(u, v));
    return flat(poly(points), colour, 4, { s: line });
  };
  switch (kind) {
    case 'crops':
      return land.crops(x, y, w, d, { seed });
    case 'blossoms':
      return land.crops(x, y, w, d, { seed, col: '#8aa83c', bloom: ['#f0c53c', '#e58aa0', '#fbf6ea'][seed % 3] });
    case 'melons':
      return land.crops(x, y, w, d, { seed, col: '#7f9f45', bloom: '#e9a53c' });
    case 'tea':
      return land.crops(x, y, w, d, { seed, col: '#5f8f4a' });
    case 'rows':
      return land.crops(x, y, w, d, { seed, col: '#a9b7c0' });
    case 'paddies':
      return land.paddies(x, y + 20, w * 0.6, d * 0.42, 3, { seed });
    case 'plaza':
      return land.plaza(x, y, w / 2, d / 2, { seed });
    case 'pans': {
      let s = tile('#e9dcc0', '#b9a27c');
      for (const u of [-1, 0, 1])
        for (const v of [-1, 1])
          s += V.top(u * w * 0.32, v * d * 0.24, 0)(
            `M${-w * 0.14} ${-d * 0.2}L${w * 0.14} ${-d * 0.2}L${w * 0.14} ${d * 0.2}L${-w * 0.14} ${d * 0.2}Z`,
            (u + v) % 2 ? '#cfe6e6' : '#f6faf7',
            2.6,
            { s: '#a9bfc0' },
          );
      return s;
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
    land.plateau(
      outline.map(([u, v]) => [x + u, y - 52 + v]),
      62,
      { seed },
    ).s +
    flat(
      `M${x - fall * 0.3} ${y - 96}Q${x + fall * 0.6} ${y - 104} ${x + fall * 0.5} ${y - 84}Q${x + fall * 0.3} ${y - 66} ${x + fall * 0.5} ${y - 46}L${x - fall * 0.5} ${y - 46}Q${x - fall * 0.2} ${y - 70} ${x - fall * 0.5} ${y - 82}Q${x - fall * 0.7} ${y - 92} ${x - fall * 0.3} ${y - 96}Z`,
      land.G.water,
      4,
      { s: land.G.line },
    ) +
    land.waterfall(x, y - 47, fall, 62, seed)
  );
}

/** Stairs where a street comes down from high ground. */
function steps(high: Point[], drop: number, streets: Street[]): string {
  const edge = curve(high, true, 12);
  let s = '';
  for (const { p, w } of streets) {
    const points = curve(p, false, 5);
    for (let i = 1; i < points.length; i++) {
      const [a, b] = [points[i - 1], points[i]];
      if (!inside(edge, a[0], a[1]) || inside(edge, b[0], b[1])) continue;
      s += land.stairs([b[0], b[1] - 2], [b[0], b[1] + drop + 4], { w: [w + 16, 5], k: Math.round(drop / 7) });
    }
  }
  return s;
}

function groundOf(plan: TownPlan): string {
  const { brief, ground, houses, lanes, number } = plan;
  const weather = lights[brief.light];
  const { G } = land;
  let s = land.meadow(PLAN_WIDTH, PLAN_HEIGHT, number + 4);
  for (const { kind, x, y } of plan.scenery)
    if (isTall(kind)) s += flat(oval(x + 4, y + 4, 44, 25), dark(G.grassDark, 0.06), 0, { op: 0.32 });
  s += horizon(brief.horizon, weather);
  if (ground.sea) s += pool(ground.sea, number, heartOf(ground.sea));
  if (ground.lake) s += pool(ellipse(ground.lake), number, ground.lake);
  if (ground.river) s += land.river(ground.river, { seed: number }).s + spring(ground.river[0], number);
  for (const [i, { p, drop }] of (ground.cliffs ?? []).entries()) s += land.plateau(p, drop, { seed: number + i }).s;
  const lawn =
    ground.lake &&
    flat(smooth(ellipse([ground.landmark[0], ground.landmark[1] + 4, 108, 58]), true, 1), G.grass, 6, { s: G.bank });
  s += lawn ?? '';
  s += land.roads([...lanes, ...ground.streets].map(({ p, w, paved }, i) => ({ p, w, paved, seed: i + number })));
  for (const { p, drop } of ground.cliffs ?? []) s += steps(p, drop, ground.streets);
  for (const [i, each] of plan.plots.entries()) s += plot(each, number + i);
  for (const { trade, x, y } of houses)
    s += house(trade as Trade, view(false, x, y, HOUSE_SCALE), { onMap: !!ground.quay }).ground;
  env.cover = { colour: land.G.grassDark, share: 0 };
  return s;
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
  let s = flat(poly([at(0, -side), at(1, -side), at(1, side + 12), at(0, side + 12)]), '#1f4c58', 0, { op: 0.22 });
  for (let i = 0; i < steps; i++)
    s += flat(
      poly([at(i / steps, -side), at(i / steps, side), at((i + 1) / steps, side), at((i + 1) / steps, -side)]),
      i % 2 ? C.woodLight : lite(C.woodLight, 0.2),
      W.fine,
    );
  for (const edge of [-side, side]) {
    for (let i = 0; i <= 3; i++) {
      const [x, y] = at(i / 3, edge);
      s +=
        flat(`M${x} ${y}L${x} ${y - 22}`, 'none', 9) +
        flat(`M${x} ${y}L${x} ${y - 22}`, 'none', 4.4, { s: C.cinnabar });
    }
    const rail = smooth([0, 0.33, 0.66, 1].map((t) => [at(t, edge)[0], at(t, edge)[1] - 20]));
    s += flat(rail, 'none', 9) + flat(rail, 'none', 4.4, { s: C.cinnabar });
  }
  return s;
}

function bridge(each: Bridge, stone: boolean): string {
  if (each.upright) return walkway(each);
  const { from, to } = each;
  return stone
    ? land.stoneBridge(from, to, { rise: 34, w: [22, -27] })
    : land.woodBridge(from, to, { w: [20, -24], rise: 14 });
}

// ---------------------------------------------------------------- light

/** Lays the colour of the hour over everything: light things keep more of their own. */
function tint(canvas: Uint8Array, colour: string, share: number): void {
  if (share === 0) return;
  const tables = [1, 3, 5].map((at) => {
    const factor = Number.parseInt(colour.slice(at, at + 2), 16) / 255;
    return Uint8Array.from({ length: 256 }, (_, value) => Math.round(value * (1 - share + share * factor)));
  });
  for (let i = 0; i < canvas.length; i += 4) for (let c = 0; c < 3; c++) canvas[i + c] = tables[c][canvas[i + c]];
}

/** The glow of lamps, laid on after the tint. */
const glow: Reach = { left: 70, right: 70, above: 110, below: 40 };
let lampGlow: Sprite | undefined;

/** The town as raw pixels, four for each point, all opaque. */
export function paintTown(plan: TownPlan): Uint8Array {
  const { brief, ground, number } = plan;
  const weather = lights[brief.light];
  land.useSoil(soils[brief.season]);
  env.lit = true;
  env.cover = { colour: land.G.grassDark, share: brief.season === 'spring' || brief.season === 'summer' ? 0 : 0.85 };
  restartIds();
  const canvas = new Uint8Array(paintWhole(groundOf(plan)));

  const standing = plan.scenery.map((thing) => ({
    y: thing.y,
    put: () => lay(canvas, spriteOf(thing), thing.x, thing.y),
  }));
  for (const [i, each] of plan.bridges.entries()) {
    const [x, y] = [(each.from[0] + each.to[0]) / 2, (each.from[1] + each.to[1]) / 2];
    const [a, b] = [Math.abs(each.to[0] - each.from[0]) / 2 + 50, Math.abs(each.to[1] - each.from[1]) / 2 + 40];
    const centred = { ...each, from: [each.from[0] - x, each.from[1] - y], to: [each.to[0] - x, each.to[1] - y] };
    standing.push({
      y: y + 4,
      put: () =>
        lay(
          canvas,
          paintSprite(sil(bridge(centred, i % 2 === 0)), { left: a, right: a, above: b + 70, below: b + 20 }),
          x,
          y,
        ),
    });
  }
  const [x, y] = ground.landmark;
  standing.push({
    y: y + 24,
    put: () =>
      lay(
        canvas,
        paintSprite(sil(landmarks[number - 1](view(false, 0, 0, 0.92))), {
          left: 190,
          right: 150,
          above: 270,
          below: 90,
        }),
        x,
        y,
      ),
  });
  for (const { put } of standing.sort((one, other) => one.y - other.y)) put();

  tint(canvas, weather.shade, weather.share);
  if (weather.share > 0.5) {
    lampGlow ??= paintSprite(mist(18, -52, 62, 56, '#ffc873', 0.62), glow);
    for (const thing of plan.scenery)
      if (thing.kind === 'lamp' || thing.kind === 'lanternLine' || thing.kind === 'brazier')
        lay(canvas, lampGlow, thing.x, thing.y);
  }
  // Mist in the corners and a few clouds at the lower edge: what has not been walked yet.
  const veil = weather.thick;
  const air =
    fade(SKYLINE - 160, 560, [
      [0, weather.mist, 0],
      [0.28, weather.mist, veil * 0.34],
      [1, weather.mist, 0],
    ]) +
    mist(0, 1500, 220, 130, weather.mist, veil * 0.6) +
    mist(1000, 1180, 190, 120, weather.mist, veil * 0.6) +
    mist(980, 640, 170, 80, weather.mist, veil * 0.5) +
    fade(PLAN_HEIGHT - 130, 140, [
      [0, mix(weather.mist, '#3a2a3c', 0.3), 0],
      [1, mix(weather.mist, '#3a2a3c', 0.3), 0.5],
    ]);
  lay(canvas, { pixels: paintWhole(air), width: MAP_WIDTH, height: MAP_HEIGHT, left: 0, top: 0 }, 0, 0);
  return canvas;
}

/** Cuts the painted town into the files that the map loads: a small picture of all, and slices counted from below. */
export async function cutTown(canvas: Uint8Array): Promise<Record<string, Uint8Array>> {
  const whole = () => sharp(canvas, { raw: { width: MAP_WIDTH, height: MAP_HEIGHT, channels: 4 } }).removeAlpha();
  const files: Record<string, Uint8Array> = {
    'bg/map_bg/miniMap.webp': await whole().resize(398).webp({ quality: 70 }).toBuffer(),
  };
  const flatPixels = await whole().raw().toBuffer();
  for (let row = 0; row * SLICE < MAP_HEIGHT; row++) {
    for (let column = 0; column * SLICE < MAP_WIDTH; column++) {
      const top = Math.max(0, MAP_HEIGHT - (row + 1) * SLICE);
      const height = MAP_HEIGHT - row * SLICE - top;
      const left = column * SLICE;
      const width = Math.min(SLICE, MAP_WIDTH - left);
      files[`bg/map_bg/slices/${row + 1}_${column + 1}.webp`] = await sharp(flatPixels, {
        raw: { width: MAP_WIDTH, height: MAP_HEIGHT, channels: 3 },
      })
        .extract({ left, top, width, height })
        .webp({ quality: 82, smartSubsample: true, effort: 2 })
        .toBuffer();
    }
  }
  return files;
}
