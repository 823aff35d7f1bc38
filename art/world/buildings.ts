/** The older trades, one function each. */

import { board, door, flag, lantern, lattice, roundWindow } from './fittings';
import { cast, pad } from './footing';
import {
  darken,
  env,
  FINE,
  hue,
  lighten,
  outlined,
  oval,
  PART,
  type Pen,
  polygon,
  rect,
  screen,
  type View,
  viewAt,
} from './kit';
import { box, finial, platform, rail, storey } from './parts';
import * as props from './props';
import { roof, skirt } from './roof';

/** A building site has no goods outside. */
export const outside = new Proxy(props, {
  get(all, name: keyof typeof props) {
    const prop = all[name] as (...details: unknown[]) => string;
    return (...details: unknown[]) => (env.bare ? '' : prop(...details));
  },
});

/** Paint all grounds first, then the bodies from back to front. */
export interface House {
  ground: string;
  body: string;
}

export interface HouseOptions {
  roof?: string;
  /** Stands at real water: draws none of its own. */
  onMap?: boolean;
}

export const housed = (ground: string, body: string): House => ({ ground, body: outlined(body) });

// ---------------------------------------------------------------- tea house

const TEA_FLOOR = 12;

/** The ground floor, with a door between two windows. */
function teaRoom(view: View): string {
  const room = storey(view, { size: [172, 112, 84], z: TEA_FLOOR, post: hue.wood, beam: hue.jade, bays: 3 });
  const stone = view.rank === 1 ? hue.stoneDark : hue.stone;
  return (
    platform(view, { size: [206, 146, TEA_FLOOR], stepWidth: 60, colour: stone }) +
    room.walls +
    lattice(room.side.at(0, -12), 34, 34, { lit: '#e5b95f' }) +
    room.posts() +
    door(room.front, 42, 56, { open: true, colour: hue.wood }) +
    lattice(room.front.at(-56, -10), 38, 42) +
    lattice(room.front.at(56, -10), 38, 42)
  );
}

/** The big teapot, steaming. */
const teapot = (view: View, x: number, y: number, scale: number): string =>
  outside.teapot(view.card(x, y), scale) + outside.steam(view.card(x, y).at(-58 * scale, -60 * scale), 0.85 * scale);

function teaHut(view: View): House {
  const body =
    teaRoom(view) +
    roof(view, { size: [224, 166, 76], z: TEA_FLOOR + 78, kind: 'hip', thatch: true, colour: '#c9ab68', lift: 4 }) +
    board(view.front(0, -84, TEA_FLOOR + 66), 38, 26, '茶', { size: 24, rim: hue.wood }) +
    outside.table(view, 66, -106) +
    teapot(view, -62, -104, 0.7);
  return housed(pad(view, { size: [244, 206], y: -14, seed: 3 }) + cast(view, { size: [206, 146, 100] }), body);
}

/** The third storey of a famous tea house, and the lanterns below its lowest roof. */
function teaTower(view: View, z: number, colour: string): string {
  const eaves = skirt(view, { size: [180, 128, 60], z: z + 54, upper: [100, 62], colour });
  const room = storey(view, {
    size: [96, 60, 50],
    z: eaves.z - 3,
    post: hue.cinnabar,
    bays: 3,
    beam: null,
    eaveShade: 14,
    postWidth: 8,
    colour: '#f7ecd2',
  });
  const [x, y] = view.point(0, 0, eaves.z + 108);
  return (
    eaves.tiles +
    room.walls +
    room.posts() +
    [-29, 0, 29].map((u) => lattice(room.front.at(u, -8), 21, 26, { columns: 2, rows: 2 })).join('') +
    roof(view, { size: [144, 104, 56], z: eaves.z + 43, colour }) +
    finial(x, y + 2, 0.8) +
    [-88, -50, 50, 88].map((u) => lantern(view.card(u, -78, TEA_FLOOR + 80), 0.62)).join('')
  );
}

export function teaHouse(view: View, { roof: colour = hue.jade }: HouseOptions = {}): House {
  if (view.rank === 1) return teaHut(view);
  const famous = view.rank === 3;
  const ground = teaRoom(view);
  const eaves = skirt(view, { size: [218, 158, 74], z: TEA_FLOOR + 80, upper: [122, 78], colour });
  const { z } = eaves;
  const upstairs = storey(view, {
    size: [118, 76, 62],
    z: z - 4,
    post: hue.wood,
    bays: 3,
    beam: null,
    eaveShade: 16,
    postWidth: 9,
    colour: '#f7ecd2',
  });
  const guests = () =>
    famous
      ? outside.lion(view.card(44, -96), 0.82, -1) +
        outside.pot(view.card(98, -94), 1) +
        teapot(view, -62, -112, 1.1) +
        outside.table(view, 66, -138)
      : outside.table(view, 72, -106) + teapot(view, -56, -108, 0.94);
  const body =
    ground +
    eaves.tiles +
    upstairs.walls +
    upstairs.posts() +
    [-36, 0, 36].map((u) => lattice(upstairs.front.at(u, -9), 26, 34, { columns: 2, rows: 3 })).join('') +
    rail(view, 134, 92, z - 5, 15, { colour: famous ? hue.cinnabar : hue.wood }) +
    (famous ? teaTower(view, z, colour) : roof(view, { size: [172, 124, 60], z: z + 56, colour })) +
    board(view.front(0, -84, z - 10), 62, 25, '茶館', { size: 21 }) +
    outside.banner(view.card(-112, -66), 1, '茶', hue.moss, 62) +
    guests();
  const yard = famous
    ? pad(view, { size: [250, 232], y: -24, seed: 3, paved: true, colour: '#dccfb0' })
    : pad(view, { size: [250, 210], y: -14, seed: 3 });
  return housed(yard + cast(view, { size: [206, 146, 150] }), body);
}

// ---------------------------------------------------------------- smithy

/** Single bricks that show on a wall. */
function bricks(pen: Pen, length: number, colour: string): string {
  let drawing = '';
  for (let row = 0; row < 5; row++)
    for (let x = -length / 2 + (row % 2 ? 6 : 18); x < length / 2 - 14; x += 32)
      if (((x * 7 + row * 13) | 0) % 3) drawing += pen.flat(rect(x, -14 - row * 13, 15, 8, 2), colour);
  return drawing;
}

const forge = (pen: Pen): string =>
  pen.inked(rect(-42, -70, 84, 70, 2), '#3c2226', PART) +
  pen.flat('M-38 0L-38 -30Q0 -64 38 -30L38 0Z', '#7d2f24') +
  pen.flat('M-28 0L-28 -24Q0 -48 28 -24L28 0Z', '#e8672f') +
  pen.flat('M-16 0Q-18 -18 -6 -32Q0 -20 4 -26Q16 -16 14 0Z', hue.lamp) +
  pen.inked(rect(-42, -6, 84, 6), hue.stoneDark, FINE);

function spark(pen: Pen, x: number, y: number): string {
  const shape = polygon([
    [x, y - 6],
    [x + 3, y],
    [x, y + 6],
    [x - 3, y],
  ]);
  return pen.inked(shape, hue.lamp, 3, '#e8672f');
}

function smithy(view: View): House {
  const brick = '#b9a08a';
  const z0 = 10;
  const room = storey(view, {
    size: [176, 116, 94],
    z: z0,
    colour: brick,
    post: hue.lacquer,
    bays: 2,
    beam: hue.lacquer,
  });
  const chimney = view.move(34, 16);
  const [anvil, sparks] = [view.card(-72, -116), view.card(-72, -108)];
  const body =
    platform(view, { size: [206, 146, z0], colour: hue.stoneDark }) +
    room.walls +
    bricks(room.front, 170, darken(brick, 0.16)) +
    bricks(room.side, 108, darken(brick, 0.4)) +
    room.posts() +
    forge(room.front.at(-26, 0)) +
    door(room.front.at(50, 0), 32, 58, { colour: hue.wood, rings: false }) +
    roof(view, { size: [224, 158, 70], z: z0 + 88, kind: 'gable', colour: '#59606e', gableWall: brick, overhang: 22 }) +
    box(chimney, -17, 17, -15, 15, 136, 206, brick) +
    box(chimney, -21, 21, -19, 19, 204, 216, hue.stoneDark, { top: '#33262a' }) +
    outside.smoke(view.card(34, 16, 220), 0.72) +
    board(view.front(-34, -58, 112), 46, 38, '鐵', { colour: '#3a3440', size: 34 }) +
    outside.rack(view.card(90, -92), 0.84) +
    outside.barrel(view.card(36, -92), 0.8) +
    outside.anvil(anvil, 1) +
    outside.hammer(anvil.at(8, -54), 1, 48) +
    spark(sparks, -26, -84) +
    spark(sparks, -38, -74) +
    spark(sparks, -16, -94);
  return housed(
    pad(view, { size: [254, 212], y: -14, colour: '#c9b08a', seed: 5 }) + cast(view, { size: [206, 146, 120] }),
    body,
  );
}

// ---------------------------------------------------------------- other trades

function herbGarden(view: View) {
  const z0 = 6;
  const place = view.move(-16, 34);
  const first = storey(place, { size: [138, 88, 84], z: z0, post: hue.wood, bays: 2, beam: null, colour: '#f0e2c0' });
  let drawing =
    platform(place, { size: [148, 104, z0], layers: false }) +
    first.walls +
    lattice(first.side.at(0, -12), 30, 28, { lit: '#e5b95f' }) +
    first.posts() +
    door(first.front.at(-30, 0), 32, 54, { colour: hue.moss }) +
    roundWindow(first.front.at(32, -8), 17);
  drawing += roof(place, { size: [190, 138, 80], z: z0 + 78, kind: 'hip', thatch: true, colour: '#b5aa58', lift: 4 });
  for (const [u, k] of [
    [-56, 0.34],
    [10, 0.3],
    [60, 0.34],
  ])
    drawing += outside.gourd(place.card(u, -66, 50), k);
  // beds of earth with herbs in rows
  const bed = (x: number, y: number, width: number, depth: number, plant: (pen: Pen, i: number) => string) => {
    let part = box(view.move(x, y), -width / 2, width / 2, -depth / 2, depth / 2, 0, 10, hue.wood, { top: '#7a5338' });
    for (let j = 1; j >= 0; j--)
      for (let i = 0; i < Math.round(width / 19); i++)
        part += plant(view.card(x - width / 2 + 12 + i * 19, y - depth / 2 + 10 + j * (depth - 19), 10), i + j);
    return part;
  };
  const leafy = (paint: string, f: string) => (pen: Pen) =>
    pen.solid('M0 2Q-13 -2 -11 -14Q-5 -12 -3 -8Q-4 -20 1 -24Q6 -18 4 -8Q7 -13 12 -13Q12 -1 0 2Z', paint, { ink: 2.6 }) +
    (f ? pen.inked(oval(1, -23, 4, 4), f, 2) : '');
  drawing += bed(92, 30, 42, 88, leafy('#6d9a4a', hue.cinnabar));
  drawing += bed(-70, -66, 78, 42, leafy('#86ad52', '#f4f0ff')) + bed(32, -66, 84, 42, leafy('#5f9a76', '#e3a8c8'));
  drawing += board(place.front(0, -70, 68), 34, 22, '藥', { size: 21, rim: hue.moss });
  drawing +=
    outside.fence(view, 122, -96, 122, 84) +
    outside.fence(view, -46, -100, -20, -100) +
    outside.fence(view, 30, -100, 122, -100) +
    outside.basket(view.card(-4, -104), 1) +
    outside.basket(view.card(92, -66), 0.9, '#d98a5a');
  drawing += outside.mortar(view.card(-80, -122), 1);
  return housed(
    pad(view, { size: [262, 216], y: -4, colour: '#b9c07a', seed: 7 }) + cast(place, { size: [148, 104, 90] }),
    drawing,
  );
}

function martialHall(view: View) {
  const z0 = 20;
  const first = storey(view, {
    size: [178, 108, 92],
    z: z0,
    bays: 3,
    beam: hue.indigo,
    colour: '#f0dfbd',
    dado: '#c9b089',
  });
  let drawing =
    platform(view, { size: [212, 148, z0], stepWidth: 74, steps: 3 }) +
    first.walls +
    lattice(first.side.at(2, -22), 40, 30, { lit: '#e5b95f' }) +
    first.posts() +
    door(first.front, 52, 66, { studs: true }) +
    [-58, 58].map((u) => lattice(first.front.at(u, -20), 34, 40)).join('');
  drawing +=
    roof(view, {
      size: [226, 164, 84],
      z: z0 + 86,
      kind: 'hipgable',
      colour: hue.cinnabar,
      ridge: '#5a2a2c',
      ridgeLength: 0.66,
    }) + board(view.front(0, -86, z0 + 70), 76, 26, '武館', { size: 24 });
  drawing +=
    outside.emblem(view.front(0, -54, z0 + 106), 1.08) +
    outside.drum(view.card(-78, -100), 0.95) +
    outside.rack(view.card(86, -98), 0.86, 'spears');
  drawing += '';
  return housed(
    pad(view, { size: [266, 226], y: -18, colour: '#dcc89c', seed: 9, paved: true }) +
      cast(view, { size: [224, 150, 130] }),
    drawing,
  );
}

export function inn(view: View, o: HouseOptions = {}) {
  const colour = o.roof || '#a8643f';
  const z0 = 10;
  const first = storey(view, { size: [166, 108, 70], z: z0, post: hue.cinnabar, bays: 3, beam: hue.gold, sideBays: 2 });
  const lower = skirt(view, { size: [212, 152, 54], z: z0 + 67, upper: [142, 88], colour });
  const second = storey(view, {
    size: [140, 86, 56],
    z: lower.z - 3,
    bays: 4,
    beam: null,
    eaveShade: 14,
    postWidth: 8,
    colour: '#f5d9a0',
  });
  const upper = skirt(view, { size: [180, 124, 46], z: lower.z + 49, upper: [108, 62], colour });
  const third = storey(view, {
    size: [106, 60, 50],
    z: upper.z - 3,
    bays: 3,
    beam: null,
    eaveShade: 13,
    postWidth: 8,
    colour: '#f5d9a0',
  });
  let drawing =
    platform(view, { size: [198, 140, z0], stepWidth: 50, stepX: 14 }) +
    first.walls +
    lattice(first.side.at(-24, -12), 28, 28) +
    lattice(first.side.at(24, -12), 28, 28) +
    first.posts() +
    door(first.front, 40, 50, { open: true }) +
    lattice(first.front.at(-54, -10), 36, 28) +
    lattice(first.front.at(54, -10), 36, 28);
  drawing +=
    lower.tiles +
    second.walls +
    lattice(second.side.at(-18, -9), 22, 22, { columns: 2, rows: 2 }) +
    lattice(second.side.at(18, -9), 22, 22, { columns: 2, rows: 2 }) +
    second.posts() +
    [-50, -17, 17, 50].map((u) => lattice(second.front.at(u, -8), 24, 32, { columns: 2, rows: 2 })).join('') +
    rail(view, 150, 96, lower.z - 4, 12);
  drawing +=
    upper.tiles +
    third.walls +
    lattice(third.side.at(0, -9), 24, 19, { columns: 2, rows: 2 }) +
    third.posts() +
    [-33, 0, 33].map((u) => lattice(third.front.at(u, -8), 22, 28, { columns: 2, rows: 2 })).join('');
  drawing += roof(view, { size: [156, 106, 52], z: upper.z + 43, colour, kind: 'hipgable' });
  for (const [u, z, k] of [
    [-92, z0 + 65, 0.62],
    [-46, z0 + 65, 0.62],
    [46, z0 + 65, 0.62],
    [92, z0 + 65, 0.62],
  ])
    drawing += lantern(view.card(u, -76, z), k);
  drawing += board(view.front(0, -78, z0 + 52), 64, 25, '客棧', { size: 22 });
  drawing +=
    outside.emblem(view.front(0, -60, lower.z + 4), 0.84, 'moon') +
    outside.chest(view.card(84, -98), 0.78, false) +
    outside.cart(view, -54, -112, 'silk');
  return housed(pad(view, { size: [252, 214], y: -16, seed: 11 }) + cast(view, { size: [198, 140, 190] }), drawing);
}

function bank(view: View) {
  const st = '#cfc6b4';
  const z0 = 18;
  const first = storey(view, {
    size: [172, 116, 98],
    z: z0,
    colour: st,
    post: hue.stoneDark,
    bays: 3,
    beam: hue.gold,
    postWidth: 15,
    dado: hue.stoneDark,
  });
  const bars = (pen: Pen, width: number, height: number) =>
    pen.inked(rect(-width / 2, -height, width, height, 2), '#3a2c34', PART) +
    [-0.25, 0, 0.25].map((t) => pen.line(`M${width * t} ${-height + 2}L${width * t} -2`, hue.gold, 3.4)).join('');
  let drawing =
    platform(view, { size: [212, 152, z0], stepWidth: 66, steps: 3, colour: '#d8cdb8' }) +
    first.walls +
    bars(first.side.at(-22, -32), 24, 24) +
    bars(first.side.at(24, -32), 24, 24) +
    first.posts() +
    door(first.front, 46, 66, { studs: true, colour: '#7a4a2c', frame: hue.gold }) +
    bars(first.front.at(-54, -38), 30, 30) +
    bars(first.front.at(54, -38), 30, 30);
  drawing += roof(view, {
    size: [224, 164, 78],
    z: z0 + 93,
    kind: 'hip',
    colour: '#4f5b74',
    ridge: '#8a6a2c',
    trim: hue.gold,
  });
  const c = view.front(0, -52, z0 + 112);
  drawing += outside.coin(c, 1.1);
  drawing += board(view.front(0, -84, z0 + 74), 62, 24, '錢莊', { colour: hue.cinnabar, size: 21 });
  drawing +=
    outside.lion(view.card(-56, -96), 0.9) +
    outside.lion(view.card(56, -96), 0.9, -1) +
    outside.ingots(view.card(88, -118), 0.78) +
    outside.chest(view.card(-98, -92), 0.9);
  return housed(
    pad(view, { size: [260, 224], y: -16, colour: '#d9cdb2', seed: 13, paved: true }) +
      cast(view, { size: [212, 152, 140] }),
    drawing,
  );
}

export function silkShop(view: View) {
  const colour = hue.plum;
  const z0 = 10;
  const first = storey(view, {
    size: [170, 108, 80],
    z: z0,
    post: hue.wood,
    beam: hue.plum,
    bays: 3,
    colour: '#f6e6d0',
  });
  const lower = skirt(view, { size: [216, 154, 62], z: z0 + 76, upper: [136, 84], colour });
  const second = storey(view, {
    size: [134, 82, 64],
    z: lower.z - 3,
    post: hue.wood,
    bays: 3,
    beam: null,
    eaveShade: 16,
    postWidth: 8,
    colour: '#f6e6d0',
  });
  let drawing =
    platform(view, { size: [202, 142, z0] }) +
    first.walls +
    lattice(first.side.at(0, -14), 36, 30, { lit: '#e5b95f' }) +
    first.posts();
  drawing += first.front.inked(rect(-74, -62, 148, 62), '#53303c', PART);
  for (const [i, paint] of [hue.cinnabar, '#e8b95a', hue.jade, hue.indigo, '#d98aa0', hue.snow, hue.moss].entries())
    drawing +=
      first.front.inked(rect(-70 + i * 20.5, -56, 17, 32, 3), paint, FINE) +
      first.front.line(`M${-65 + i * 20.5} -42L${-65 + i * 20.5} -26`, lighten(paint, 0.5), 3);
  drawing += box(view, -78, 78, -76, -58, z0, z0 + 20, hue.woodLight);
  drawing +=
    lower.tiles +
    second.walls +
    second.posts() +
    [-42, 0, 42].map((u) => lattice(second.front.at(u, -8), 30, 38, { kind: 'rhomb' })).join('') +
    rail(view, 144, 92, lower.z - 4, 14, { colour: hue.wood });
  for (const [i, paint] of [hue.cinnabar, '#e8b95a', hue.jade, '#d98aa0', hue.indigo].entries())
    drawing += outside.cloth(view.front(-60 + i * 30, -48, lower.z + 12), 25, 50 + (i % 2) * 12, paint);
  drawing += roof(view, { size: [180, 126, 58], z: lower.z + 57, colour, kind: 'hipgable' });
  drawing += [0, 1, 2]
    .map((i) =>
      outside.silkRoll(view.card(-46 + i * 46, -68, z0 + 20), 0.72, [hue.jade, hue.cinnabar, '#e8b95a'][i], 12),
    )
    .join('');
  const F = view.move(64, -112);
  const A = F.point(-46, 0, 70);
  const B = F.point(46, 0, 70); // drying frame
  drawing +=
    [-46, 46]
      .map((u) => {
        const path = polygon([F.point(u, 0, 0), F.point(u, 0, 76)], false);
        return screen.cord(path, hue.wood, 5, 3);
      })
      .join('') +
    screen.cord(polygon([A, B], false), hue.woodLight, 5, 3) +
    [-27, 0, 27]
      .map((u, i) => outside.cloth(F.front(u, 0, 70), 26, 58 - i * 4, ['#d98aa0', hue.jade, '#e8b95a'][i]))
      .join('');
  drawing +=
    board(view.front(-60, -86, 66), 44, 26, '綢', { colour: hue.plum, size: 24 }) +
    outside.silkRoll(view.card(-82, -108), 0.9, hue.indigo, 10) +
    outside.silkRoll(view.card(-52, -112), 0.9, hue.cinnabar, 10) +
    outside.silkRoll(view.card(-68, -110, 19), 0.9, '#e8b95a', 10);
  return housed(pad(view, { size: [254, 218], y: -16, seed: 15 }) + cast(view, { size: [202, 142, 160] }), drawing);
}

function temple(view: View) {
  const colour = '#d69a35';
  const z0 = 28;
  const first = storey(view, {
    size: [168, 108, 74],
    z: z0,
    post: '#8f2a26',
    colour: '#c4523c',
    bays: 3,
    beam: hue.jade,
  });
  const lower = skirt(view, { size: [222, 160, 70], z: z0 + 70, upper: [126, 78], colour, ridge: '#9a5f22' });
  const second = storey(view, {
    size: [122, 76, 48],
    z: lower.z - 3,
    post: '#8f2a26',
    colour: '#c4523c',
    bays: 3,
    beam: hue.jade,
    eaveShade: 13,
    postWidth: 9,
  });
  let drawing =
    platform(view, { size: [222, 156, 14], colour: '#d9cfbd' }) +
    platform(view, { size: [196, 134, z0], colour: '#e3dac9', layers: true }) +
    first.walls +
    roundWindow(first.side.at(0, -14), 15) +
    first.posts() +
    door(first.front, 42, 54, { open: true, colour: '#8f2a26' }) +
    roundWindow(first.front.at(-55, -11), 16) +
    roundWindow(first.front.at(55, -11), 16);
  for (let i = 4; i > 0; i--) {
    const y = -78 - (4 - i) * 12;
    drawing += box(view, -34, 34, y - 12, y, 0, (14 * i) / 5, '#efe6d4', { ink: 2.6, top: '#fffaf0' });
  }
  drawing +=
    lower.tiles +
    second.walls +
    second.posts() +
    roof(view, { size: [184, 132, 62], z: lower.z + 41, colour, ridge: '#9a5f22', kind: 'hip' });
  const q = view.point(0, 0, lower.z + 41 + 70);
  drawing += finial(q[0], q[1] + 2, 0.95);
  drawing += board(view.front(0, -70, lower.z - 4), 34, 30, '寺', { colour: hue.indigo, size: 26 });
  drawing +=
    lantern(view.card(-84, -78, z0 + 66), 0.6, '#e2a23a') + lantern(view.card(84, -78, z0 + 66), 0.6, '#e2a23a');
  drawing +=
    outside.censer(view.card(74, -112), 1) +
    outside.steam(view.card(74, -112).at(0, -72), 0.9, '#fffaf0', 0.85) +
    outside.lion(view.card(-62, -108), 0.95);
  return housed(
    pad(view, { size: [262, 226], y: -18, colour: '#ded0ad', seed: 17, paved: true }) +
      cast(view, { size: [222, 156, 170] }),
    drawing,
  );
}

function watchTower(view: View) {
  const st = '#bfb29d';
  const P = view.point;
  const T = view.tone;
  const z1 = 104;
  const A = 62;
  const B = 48;
  let drawing = platform(view, { size: [168, 150, 12], colour: hue.stoneDark, stepWidth: 44 });
  const frame = [P(-A, -A + 4, 12), P(A, -A + 4, 12), P(B, -B, z1), P(-B, -B, z1)];
  const sd = [P(A, -A + 4, 12), P(A, A - 4, 12), P(B, B, z1), P(B, -B, z1)];
  drawing += screen.inked(polygon(sd), T.side(st), PART) + screen.inked(polygon(frame), T.front(st), PART);
  const front = view.front(0, -A + 4, 12);
  const side = view.side(A, 0, 12);
  for (const [u, v, width] of [
    [-48, -16, 22],
    [30, -22, 22],
    [-38, -74, 20],
    [24, -58, 24],
    [-42, -44, 16],
    [8, -98, 20],
    [-30, -104, 16],
  ])
    drawing += view.front(0, -A + 4 + -v * 0.09, 12).flat(rect(u, v, width, 10, 3), darken(st, 0.2));
  for (const [u, v] of [
    [-30, -20],
    [10, -40],
    [-24, -70],
    [12, -94],
  ])
    drawing += side.at(v * 0.09, 0).flat(rect(u, v, 18, 10, 3), darken(st, 0.42));
  drawing +=
    door(front, 32, 42, { colour: hue.wood, rings: false }) +
    view.front(0, -B - 5, 78).inked(rect(-9, -28, 18, 28, 8), '#3a2c34', PART) +
    side.at(6, -50).inked(rect(-8, -24, 16, 24, 8), '#3a2c34', PART);
  drawing += box(view, -66, 66, -66, 66, z1, z1 + 12, hue.wood); // gallery
  const post = (x: number, y: number) => {
    const path = polygon([P(x, y, z1 + 12), P(x, y, z1 + 116)], false);
    return screen.cord(path, hue.cinnabar, 7, 3.5);
  };
  drawing +=
    post(-54, 54) +
    post(54, 54) +
    outside.drum(view.card(2, -36, z1 + 16), 0.92) +
    rail(view, 126, 126, z1 + 12, 20, { colour: hue.wood }) +
    post(-54, -54) +
    post(54, -54);
  drawing += roof(view, { size: [156, 156, 70], z: z1 + 108, kind: 'pyramid', colour: '#64804a', tileWidth: 22 });
  drawing +=
    flag(view.card(-66, -66, z1 + 4), 26, 58, '望', { colour: hue.cinnabar }) +
    outside.brazier(view.card(70, -88), 1.05) +
    outside.rack(view.card(-58, -106), 0.8, 'spears');
  const t = P(0, 0, z1 + 108 + 70);
  drawing +=
    screen.cord(`M${t[0]} ${t[1] - 36}L${t[0]} ${t[1] - 70}`, hue.wood, 3, 2.5) +
    screen.inked(
      `M${t[0] + 2} ${t[1] - 70}Q${t[0] + 20} ${t[1] - 78} ${t[0] + 40} ${t[1] - 66}Q${t[0] + 24} ${t[1] - 60} ${t[0] + 2} ${t[1] - 50}Z`,
      hue.cinnabar,
      PART,
    );
  return housed(
    pad(view, { size: [226, 214], y: -8, colour: '#cdb993', seed: 19 }) + cast(view, { size: [168, 150, 200] }),
    drawing,
  );
}

function casino(view: View) {
  const z0 = 14;
  const first = storey(view, {
    size: [178, 112, 94],
    z: z0,
    colour: '#5d3566',
    post: hue.gold,
    bays: 3,
    beam: hue.cinnabar,
  });
  let drawing =
    platform(view, { size: [214, 148, z0], stepWidth: 74, colour: '#c9a98a' }) +
    first.walls +
    lattice(first.side.at(0, -16), 38, 34, { frame: hue.gold, kind: 'rhomb', lit: '#f3a84a' }) +
    first.posts();
  drawing +=
    first.front.inked(oval(0, -27, 30, 30), hue.gold, PART) +
    first.front.inked('M-24 0L-24 -27Q-24 -51 0 -51Q24 -51 24 -27L24 0Z', '#3c1f33', FINE) +
    first.front.inked(
      'M-24 -27Q-24 -51 0 -51Q24 -51 24 -27L24 -20Q18 -14 12 -20Q6 -14 0 -20Q-6 -14 -12 -20Q-18 -14 -24 -20Z',
      hue.cinnabar,
      FINE,
    ) +
    first.front.line('M-12 -49L-12 -20M0 -51L0 -20M12 -49L12 -20', darken(hue.cinnabar, 0.35), 2.4);
  for (const u of [-60, 60])
    drawing += lattice(first.front.at(u, -12), 36, 46, { frame: hue.gold, kind: 'rhomb', lit: '#ffca5c' });
  drawing += roof(view, {
    size: [224, 160, 76],
    z: z0 + 89,
    kind: 'hipgable',
    colour: '#b23f68',
    ridge: hue.gold,
    ridgeLength: 0.7,
    trim: hue.jade,
  });
  drawing +=
    lantern(view.card(-96, -80, z0 + 86), 0.7, hue.gold) +
    lantern(view.card(-50, -81, z0 + 84), 0.6) +
    lantern(view.card(50, -81, z0 + 84), 0.6) +
    lantern(view.card(98, -80, z0 + 86), 0.7, hue.gold);
  drawing += board(view.front(0, -84, z0 + 78), 54, 32, '骰', { colour: '#3c1f33', size: 29 });
  drawing +=
    outside.dice(view, 70, -106, 0, 50) +
    outside.dice(view, -72, -102, 0, 40, '#c9473a') +
    outside.ingots(view.card(12, -124), 0.55);
  return housed(
    pad(view, { size: [260, 220], y: -16, colour: '#d6b98e', seed: 21, paved: true }) +
      cast(view, { size: [214, 148, 130] }),
    drawing,
  );
}

function brewery(view: View) {
  const z0 = 8;
  const first = storey(view, {
    size: [170, 112, 88],
    z: z0,
    colour: '#c99d68',
    post: hue.lacquer,
    planks: true,
    beam: null,
    bays: 3,
  });
  let drawing =
    platform(view, { size: [200, 142, z0], colour: hue.stoneDark, layers: false }) +
    first.walls +
    first.posts() +
    door(first.front.at(-2, 0), 46, 58, { open: true, colour: hue.wood }) +
    lattice(first.front.at(-57, -14), 32, 28) +
    lattice(first.front.at(56, -14), 32, 28) +
    lattice(first.side.at(0, -18), 34, 26, { lit: '#e5b95f' });
  drawing += roof(view, { size: [224, 166, 92], z: z0 + 82, kind: 'hip', thatch: true, colour: '#d2a550', lift: 5 });
  drawing += outside.gourd(view.card(0, -60, z0 + 102), 0.86);
  const J = (x: number, y: number, z: number, k: number) =>
    outside.jar(view.card(x, y, z), k, { t: k > 0.85 ? '酒' : '' });
  drawing += J(46, -92, 0, 0.95) + J(84, -88, 0, 0.95) + J(64, -94, 42, 0.95) + J(100, -106, 0, 0.8);
  drawing +=
    outside.banner(view.card(-110, -78), 1.08, '酒', hue.cinnabar, 74) +
    outside.barrel(view.card(-72, -96), 1.15) +
    outside.barrel(view.card(-44, -108), 1.05) +
    outside.steam(view.card(-20, 20, z0 + 178), 0.8);
  return housed(pad(view, { size: [250, 214], y: -14, seed: 23 }) + cast(view, { size: [200, 142, 130] }), drawing);
}

function poisonShop(view: View) {
  const z0 = 8;
  const first = storey(view, {
    size: [156, 108, 94],
    z: z0,
    colour: '#7d6a92',
    post: '#4a3a58',
    beam: null,
    bays: 2,
    planks: true,
  });
  const g = '#b5e86a';
  let drawing =
    platform(view, { size: [186, 138, z0], colour: '#7d7682', layers: false }) +
    first.walls +
    first.posts() +
    door(first.front.at(-34, 0), 38, 60, { colour: '#4a3a58', frame: '#2f2438' }) +
    roundWindow(first.front.at(38, -14), 20, { frame: '#2f2438', lit: g }) +
    lattice(first.side.at(0, -20), 34, 30, { frame: '#2f2438', lit: '#8fc457' });
  drawing += roof(view, {
    size: [206, 160, 108],
    z: z0 + 88,
    kind: 'hip',
    hip: 1.02,
    colour: '#55694c',
    ridge: '#33402f',
    trim: g,
    lift: 20,
  });
  drawing +=
    box(view.move(36, 16, 0), -13, 13, -12, 12, 156, 212, '#7d7682') +
    outside.smoke(view.card(36, 16, 214), 0.58, '#b7da86');
  drawing += board(view.front(-34, -82, 74), 36, 30, '毒', { colour: '#2f2438', ink: g, rim: '#8b76a8', size: 26 });
  drawing +=
    outside.jar(view.card(92, -78), 0.8, { colour: '#4f7a4a', cloth: '#5d4a78', t: '' }) +
    outside.cauldron(view.card(48, -110), 1.12) +
    outside.mushroom(view.card(-94, -78), 1.25) +
    outside.mushroom(view.card(-76, -92), 0.9, hue.cinnabar) +
    outside.snake(view.card(-46, -112), 0.95);
  return housed(
    pad(view, { size: [240, 210], y: -14, colour: '#a9a480', rim: '#7c8a5a', seed: 25 }) +
      cast(view, { size: [186, 138, 140] }),
    drawing,
  );
}

function library(view: View) {
  const colour = '#3f6c9a';
  const z0 = 20;
  const first = storey(view, {
    size: [146, 130, 78],
    z: z0,
    post: hue.lacquer,
    beam: hue.jade,
    bays: 3,
    colour: '#f4ead4',
  });
  const lower = skirt(view, { size: [200, 184, 78], z: z0 + 74, upper: [106, 94], colour });
  const second = storey(view, {
    size: [104, 92, 64],
    z: lower.z - 4,
    post: hue.lacquer,
    beam: null,
    bays: 2,
    colour: '#f4ead4',
    eaveShade: 16,
    postWidth: 9,
  });
  let drawing =
    platform(view, { size: [188, 170, z0], stepWidth: 60, steps: 3 }) +
    first.walls +
    roundWindow(first.side.at(0, -10), 19) +
    first.posts() +
    door(first.front, 36, 54, { open: true, colour: hue.indigo }) +
    [-49, 49].map((u) => lattice(first.front.at(u, -10), 30, 32, { columns: 2 })).join('');
  drawing +=
    lower.tiles +
    second.walls +
    roundWindow(second.side.at(0, -7), 15) +
    second.posts() +
    roundWindow(second.front.at(0, -8), 20) +
    rail(view, 118, 106, lower.z - 5, 13, { colour: hue.lacquer });
  drawing += roof(view, { size: [156, 144, 74], z: lower.z + 57, kind: 'pyramid', colour });
  drawing +=
    outside.scroll(view.card(-82, -92, 26), 38, 92, '藏書') +
    outside.books(view.card(92, -96), 1.05) +
    outside.openBook(view.card(46, -132), 1.02);
  drawing += board(view.front(0, -100, 80), 50, 24, '書閣', { colour: hue.indigo, size: 20 });
  return housed(
    pad(view, { size: [236, 238], y: -14, colour: '#d9cdae', seed: 27, paved: true }) +
      cast(view, { size: [188, 170, 180] }),
    drawing,
  );
}

function dock(view: View, o: HouseOptions = {}) {
  const z0 = 26;
  const place = view.move(-30, 36);
  const plank = (x0: number, x1: number, y0: number, y1: number, z: number) => {
    let part = '';
    for (const x of [x0 + 8, x1 - 8])
      for (const y of [y1 - 8, y0 + 8]) {
        const path = polygon([view.point(x, y, -12), view.point(x, y, z)], false);
        part += screen.cord(path, darken(hue.wood, 0.2), 8, 3.5);
      }
    part += box(view, x0, x1, y0, y1, z - 8, z, hue.woodLight);
    for (let y = y0 + 14; y < y1; y += 14)
      part += screen.line(
        polygon([view.point(x0, y, z), view.point(x1, y, z)], false),
        darken(hue.woodLight, 0.3),
        2.4,
      );
    return part;
  };
  const first = storey(place, {
    size: [128, 86, 76],
    z: z0,
    colour: '#dfe0cf',
    post: hue.indigo,
    bays: 2,
    beam: hue.indigo,
  });
  let drawing =
    plank(-124, 60, -30, 104, z0) +
    first.walls +
    lattice(first.side.at(0, -12), 30, 28) +
    first.posts() +
    door(first.front.at(-30, 0), 34, 54, { open: true, colour: hue.indigo }) +
    lattice(first.front.at(32, -12), 34, 28);
  drawing +=
    roof(place, { size: [180, 132, 66], z: z0 + 71, kind: 'hipgable', colour: '#4f86a0' }) +
    board(place.front(0, -68, z0 + 62), 38, 24, '渡', { colour: hue.indigo, size: 22 });
  const c = view.point(52, 70, z0);
  const arm = `M${c[0]} ${c[1]}L${c[0]} ${c[1] - 118}L${c[0] + 74} ${c[1] - 134}`; // crane with its load
  drawing +=
    screen.cord(arm, hue.wood, 7.5, 3.75) +
    screen.cord(`M${c[0]} ${c[1] - 78}L${c[0] + 38} ${c[1] - 126}`, hue.woodLight, 5.5, 3.25) +
    screen.line(`M${c[0] + 70} ${c[1] - 132}L${c[0] + 70} ${c[1] - 84}`, hue.ink, 5) +
    outside.crate(viewAt(c[0] + 70, c[1] - 58), 0, 0, 0, 30, 26);
  drawing += plank(-60, 20, -116, -28, z0 - 4) + outside.boat(view, 96, -62, { sail: false });
  drawing +=
    outside.crate(view, -38, -56, z0 - 4, 30, 28) +
    outside.crate(view, -4, -66, z0 - 4, 24, 22) +
    outside.barrel(view.card(-34, -96, z0 - 4), 0.9) +
    outside.lampPost(view.card(6, -106, z0 - 4), 0.8);
  if (o.onMap) return housed('', drawing);
  return housed(water(view), drawing);
}

const water = (view: View) => {
  const pen = view.card(0, 0);
  return (
    pen.flat('M-160 -40Q-120 -90 0 -92Q130 -92 168 -30Q180 50 110 84Q0 118 -110 80Q-176 40 -160 -40Z', '#8fa35c') +
    pen.flat('M-150 -38Q-112 -80 0 -83Q122 -84 158 -28Q168 44 104 75Q0 106 -104 72Q-164 36 -150 -38Z', '#e3d3a2') +
    pen.flat('M-142 -34Q-106 -72 0 -75Q114 -76 149 -26Q158 40 98 68Q0 96 -98 64Q-154 32 -142 -34Z', hue.water) +
    pen.line('M60 52Q80 46 98 52M-120 8Q-104 2 -90 8M96 -48Q112 -54 124 -46M-40 78Q-20 72 0 78', '#d8efe6', 4.5)
  );
};
export const olderHouses = {
  teaHouse,
  smithy,
  herbGarden,
  martialHall,
  inn,
  bank,
  silkShop,
  temple,
  watchTower,
  casino,
  brewery,
  poisonShop,
  library,
  dock,
};
