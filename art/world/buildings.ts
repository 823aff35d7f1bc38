/** The older trades, one function each. */
import { C, dark, env, lite, oval, type Pen, poly, rect, screen, sil, type View, view } from './kit';
import * as p from './parts';
import * as props from './props';

/** A building site has no goods outside. */
export const r = new Proxy(props, {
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

const { storey, roof, skirt, platform, door, lattice, board, lantern, flag, rail, box, pad, cast, W } = p;
export const housed = (ground: string, body: string): House => ({ ground, body: sil(body) });
export function teaHouse(V: View, o: HouseOptions = {}) {
  const col = o.roof || C.jade;
  const z0 = 12;
  const rk = V.rank;
  const a = storey(V, { w: 172, d: 112, h: 84, z: z0, post: C.wood, beam: C.jade, bays: 3 });
  let s =
    platform(V, { w: 206, d: 146, h: z0, step: 60, col: rk === 1 ? C.stoneDark : C.stone }) +
    a.s +
    lattice(a.S.at(0, -12), 34, 34, { lit: '#e5b95f' }) +
    a.posts();
  s +=
    door(a.F, 42, 56, { open: 1, col: C.wood }) + lattice(a.F.at(-56, -10), 38, 42) + lattice(a.F.at(56, -10), 38, 42);
  const set = (u: number, v: number, k: number) =>
    r.teapot(V.up(u, v), k) + r.steam(V.up(u, v).at(-58 * k, -60 * k), 0.85 * k);
  if (rk === 1) {
    s +=
      roof(V, { w: 224, d: 166, z: z0 + 78, h: 76, kind: 'hip', thatch: true, col: '#c9ab68', lift: 4 }) +
      board(V.front(0, -84, z0 + 66), 38, 26, '茶', { size: 24, rim: C.wood }) +
      r.table(V, 66, -106) +
      set(-62, -104, 0.7);
    return housed(pad(V, { w: 244, d: 206, y: -14, seed: 3 }) + cast(V, { w: 206, d: 146, h: 100 }), s);
  }
  const sk = skirt(V, { w: 218, d: 158, z: z0 + 80, h: 74, w2: 122, d2: 78, col });
  const b = storey(V, {
    w: 118,
    d: 76,
    h: 62,
    z: sk.z - 4,
    post: C.wood,
    bays: 3,
    beam: null,
    eaveShade: 16,
    pw: 9,
    col: '#f7ecd2',
  });
  s +=
    sk.s +
    b.s +
    b.posts() +
    [-36, 0, 36].map((u) => lattice(b.F.at(u, -9), 26, 34, { nx: 2, ny: 3 })).join('') +
    rail(V, 134, 92, sk.z - 5, 15, { col: rk === 3 ? C.cinnabar : C.wood });
  if (rk === 3) {
    const k2 = skirt(V, { w: 180, d: 128, z: sk.z + 54, h: 60, w2: 100, d2: 62, col });
    const c = storey(V, {
      w: 96,
      d: 60,
      h: 50,
      z: k2.z - 3,
      post: C.cinnabar,
      bays: 3,
      beam: null,
      eaveShade: 14,
      pw: 8,
      col: '#f7ecd2',
    });
    s +=
      k2.s +
      c.s +
      c.posts() +
      [-29, 0, 29].map((u) => lattice(c.F.at(u, -8), 21, 26, { nx: 2, ny: 2 })).join('') +
      roof(V, { w: 144, d: 104, z: k2.z + 43, h: 56, col });
    const q = V.P(0, 0, k2.z + 108);
    s += p.finial(q[0], q[1] + 2, 0.8);
    for (const u of [-88, -50, 50, 88]) s += lantern(V.up(u, -78, z0 + 80), 0.62);
  } else s += roof(V, { w: 172, d: 124, z: sk.z + 56, h: 60, col, kind: 'hipgable' });
  s += board(V.front(0, -84, sk.z - 10), 62, 25, '茶館', { size: 21 }) + r.banner(V.up(-112, -66), 1, '茶', C.moss, 62);
  if (rk === 3)
    s += r.lion(V.up(44, -96), 0.82, -1) + r.pot(V.up(98, -94), 1) + set(-62, -112, 1.1) + r.table(V, 66, -138);
  else s += r.table(V, 72, -106) + set(-56, -108, 0.94);
  return housed(
    pad(V, {
      w: 250,
      d: rk === 3 ? 232 : 210,
      y: rk === 3 ? -24 : -14,
      seed: 3,
      paved: rk === 3,
      col: rk === 3 ? '#dccfb0' : undefined,
    }) + cast(V, { w: 206, d: 146, h: 150 }),
    s,
  );
}
function smithy(V: View) {
  const brick = '#b9a08a';
  const z0 = 10;
  const a = storey(V, { w: 176, d: 116, h: 94, z: z0, col: brick, post: C.lacquer, bays: 2, beam: C.lacquer });
  let s = platform(V, { w: 206, d: 146, h: z0, col: C.stoneDark }) + a.s;
  const br = (f: Pen, L: number, c: string) => {
    let t = '';
    for (let v = 0; v < 5; v++)
      for (let u = -L / 2 + (v % 2 ? 6 : 18); u < L / 2 - 14; u += 32)
        if (((u * 7 + v * 13) | 0) % 3) t += f.flat(rect(u, -14 - v * 13, 15, 8, 2), c);
    return t;
  };
  s += br(a.F, 170, dark(brick, 0.16)) + br(a.S, 108, dark(brick, 0.4)) + a.posts();
  // the open forge
  const f = a.F.at(-26, 0);
  s +=
    f.inked(rect(-42, -70, 84, 70, 2), '#3c2226', W.part) +
    f.flat('M-38 0L-38 -30Q0 -64 38 -30L38 0Z', '#7d2f24') +
    f.flat('M-28 0L-28 -24Q0 -48 28 -24L28 0Z', '#e8672f') +
    f.flat('M-16 0Q-18 -18 -6 -32Q0 -20 4 -26Q16 -16 14 0Z', C.lamp) +
    f.inked(rect(-42, -6, 84, 6), C.stoneDark, W.fine);
  s += door(a.F.at(50, 0), 32, 58, { col: C.wood, ring: false });
  const _ch = V.move(52, 30, 0);
  s += roof(V, { w: 224, d: 158, z: z0 + 88, h: 70, kind: 'gable', col: '#59606e', gableWall: brick, over: 22 });
  s +=
    box(V.move(34, 16, 0), -17, 17, -15, 15, 136, 206, brick) +
    box(V.move(34, 16, 0), -21, 21, -19, 19, 204, 216, C.stoneDark, { top: '#33262a' }) +
    r.smoke(V.up(34, 16, 220), 0.72);
  s += board(V.front(-34, -58, 112), 46, 38, '鐵', { col: '#3a3440', size: 34 });
  s +=
    r.rack(V.up(90, -92), 0.84) +
    r.barrel(V.up(36, -92), 0.8) +
    r.anvil(V.up(-72, -116), 1) +
    r.hammer(V.up(-72, -116).at(8, -54), 1, 48);
  const e = V.up(-72, -108);
  s += [
    [-26, -84],
    [-38, -74],
    [-16, -94],
  ]
    .map(([x, y]) =>
      e.inked(
        poly([
          [x, y - 6],
          [x + 3, y],
          [x, y + 6],
          [x - 3, y],
        ]),
        C.lamp,
        3,
        '#e8672f',
      ),
    )
    .join('');
  return housed(pad(V, { w: 254, d: 212, y: -14, col: '#c9b08a', seed: 5 }) + cast(V, { w: 206, d: 146, h: 120 }), s);
}
function herbGarden(V: View) {
  const z0 = 6;
  const H = V.move(-16, 34);
  const a = storey(H, { w: 138, d: 88, h: 84, z: z0, post: C.wood, bays: 2, beam: null, col: '#f0e2c0' });
  let s =
    platform(H, { w: 148, d: 104, h: z0, lip: false }) +
    a.s +
    lattice(a.S.at(0, -12), 30, 28, { lit: '#e5b95f' }) +
    a.posts() +
    door(a.F.at(-30, 0), 32, 54, { col: C.moss }) +
    p.roundWindow(a.F.at(32, -8), 17);
  s += roof(H, { w: 190, d: 138, z: z0 + 78, h: 80, kind: 'hip', thatch: true, col: '#b5aa58', lift: 4 });
  for (const [u, k] of [
    [-56, 0.34],
    [10, 0.3],
    [60, 0.34],
  ])
    s += r.gourd(H.up(u, -66, 50), k);
  // beds of earth with herbs in rows
  const bed = (x: number, y: number, w: number, d: number, plant: (q: Pen, i: number) => string) => {
    let t = box(V.move(x, y), -w / 2, w / 2, -d / 2, d / 2, 0, 10, C.wood, { top: '#7a5338' });
    for (let j = 1; j >= 0; j--)
      for (let i = 0; i < Math.round(w / 19); i++)
        t += plant(V.up(x - w / 2 + 12 + i * 19, y - d / 2 + 10 + j * (d - 19), 10), i + j);
    return t;
  };
  const leafy = (c: string, f: string) => (q: Pen, _i: number) =>
    q.solid('M0 2Q-13 -2 -11 -14Q-5 -12 -3 -8Q-4 -20 1 -24Q6 -18 4 -8Q7 -13 12 -13Q12 -1 0 2Z', c, { ink: 2.6 }) +
    (f ? q.inked(oval(1, -23, 4, 4), f, 2) : '');
  s += bed(92, 30, 42, 88, leafy('#6d9a4a', C.cinnabar));
  s += bed(-70, -66, 78, 42, leafy('#86ad52', '#f4f0ff')) + bed(32, -66, 84, 42, leafy('#5f9a76', '#e3a8c8'));
  s += p.board(H.front(0, -70, 68), 34, 22, '藥', { size: 21, rim: C.moss });
  s +=
    r.fence(V, 122, -96, 122, 84) +
    r.fence(V, -46, -100, -20, -100) +
    r.fence(V, 30, -100, 122, -100) +
    r.basket(V.up(-4, -104), 1) +
    r.basket(V.up(92, -66), 0.9, '#d98a5a');
  s += r.mortar(V.up(-80, -122), 1);
  return housed(pad(V, { w: 262, d: 216, y: -4, col: '#b9c07a', seed: 7 }) + cast(H, { w: 148, d: 104, h: 90 }), s);
}
function martialHall(V: View) {
  const z0 = 20;
  const a = storey(V, { w: 178, d: 108, h: 92, z: z0, bays: 3, beam: C.indigo, col: '#f0dfbd', dado: '#c9b089' });
  let s =
    platform(V, { w: 212, d: 148, h: z0, step: 74, steps: 3 }) +
    a.s +
    lattice(a.S.at(2, -22), 40, 30, { lit: '#e5b95f' }) +
    a.posts() +
    door(a.F, 52, 66, { studs: true }) +
    [-58, 58].map((u) => lattice(a.F.at(u, -20), 34, 40)).join('');
  s +=
    roof(V, { w: 226, d: 164, z: z0 + 86, h: 84, kind: 'hipgable', col: C.cinnabar, ridge: '#5a2a2c', gable: 0.66 }) +
    board(V.front(0, -86, z0 + 70), 76, 26, '武館', { size: 24 });
  s +=
    r.emblem(V.front(0, -54, z0 + 106), 1.08) + r.drum(V.up(-78, -100), 0.95) + r.rack(V.up(86, -98), 0.86, 'spears');
  s += '';
  return housed(
    pad(V, { w: 266, d: 226, y: -18, col: '#dcc89c', seed: 9, paved: true }) + cast(V, { w: 224, d: 150, h: 130 }),
    s,
  );
}
export function inn(V: View, o: HouseOptions = {}) {
  const col = o.roof || '#a8643f';
  const z0 = 10;
  const a = storey(V, { w: 166, d: 108, h: 70, z: z0, post: C.cinnabar, bays: 3, beam: C.gold, baysS: 2 });
  const k1 = skirt(V, { w: 212, d: 152, z: z0 + 67, h: 54, w2: 142, d2: 88, col });
  const b = storey(V, { w: 140, d: 86, h: 56, z: k1.z - 3, bays: 4, beam: null, eaveShade: 14, pw: 8, col: '#f5d9a0' });
  const k2 = skirt(V, { w: 180, d: 124, z: k1.z + 49, h: 46, w2: 108, d2: 62, col });
  const c = storey(V, { w: 106, d: 60, h: 50, z: k2.z - 3, bays: 3, beam: null, eaveShade: 13, pw: 8, col: '#f5d9a0' });
  let s =
    platform(V, { w: 198, d: 140, h: z0, step: 50, sx: 14 }) +
    a.s +
    lattice(a.S.at(-24, -12), 28, 28) +
    lattice(a.S.at(24, -12), 28, 28) +
    a.posts() +
    door(a.F, 40, 50, { open: 1 }) +
    lattice(a.F.at(-54, -10), 36, 28) +
    lattice(a.F.at(54, -10), 36, 28);
  s +=
    k1.s +
    b.s +
    lattice(b.S.at(-18, -9), 22, 22, { nx: 2, ny: 2 }) +
    lattice(b.S.at(18, -9), 22, 22, { nx: 2, ny: 2 }) +
    b.posts() +
    [-50, -17, 17, 50].map((u) => lattice(b.F.at(u, -8), 24, 32, { nx: 2, ny: 2 })).join('') +
    rail(V, 150, 96, k1.z - 4, 12);
  s +=
    k2.s +
    c.s +
    lattice(c.S.at(0, -9), 24, 19, { nx: 2, ny: 2 }) +
    c.posts() +
    [-33, 0, 33].map((u) => lattice(c.F.at(u, -8), 22, 28, { nx: 2, ny: 2 })).join('');
  s += roof(V, { w: 156, d: 106, z: k2.z + 43, h: 52, col, kind: 'hipgable' });
  for (const [u, z, k] of [
    [-92, z0 + 65, 0.62],
    [-46, z0 + 65, 0.62],
    [46, z0 + 65, 0.62],
    [92, z0 + 65, 0.62],
  ])
    s += lantern(V.up(u, -76, z), k);
  s += board(V.front(0, -78, z0 + 52), 64, 25, '客棧', { size: 22 });
  s +=
    r.emblem(V.front(0, -60, k1.z + 4), 0.84, 'moon') +
    r.chest(V.up(84, -98), 0.78, false) +
    r.cart(V, -54, -112, 'silk');
  return housed(pad(V, { w: 252, d: 214, y: -16, seed: 11 }) + cast(V, { w: 198, d: 140, h: 190 }), s);
}
function bank(V: View) {
  const st = '#cfc6b4';
  const z0 = 18;
  const a = storey(V, {
    w: 172,
    d: 116,
    h: 98,
    z: z0,
    col: st,
    post: C.stoneDark,
    bays: 3,
    beam: C.gold,
    pw: 15,
    dado: C.stoneDark,
  });
  const bars = (q: Pen, w: number, h: number) =>
    q.inked(rect(-w / 2, -h, w, h, 2), '#3a2c34', W.part) +
    [-0.25, 0, 0.25].map((t) => q.line(`M${w * t} ${-h + 2}L${w * t} -2`, C.gold, 3.4)).join('');
  let s =
    platform(V, { w: 212, d: 152, h: z0, step: 66, steps: 3, col: '#d8cdb8' }) +
    a.s +
    bars(a.S.at(-22, -32), 24, 24) +
    bars(a.S.at(24, -32), 24, 24) +
    a.posts() +
    door(a.F, 46, 66, { studs: true, col: '#7a4a2c', fr: C.gold }) +
    bars(a.F.at(-54, -38), 30, 30) +
    bars(a.F.at(54, -38), 30, 30);
  s += roof(V, { w: 224, d: 164, z: z0 + 93, h: 78, kind: 'hip', col: '#4f5b74', ridge: '#8a6a2c', trim: C.gold });
  const c = V.front(0, -52, z0 + 112);
  s += r.coin(c, 1.1);
  s += board(V.front(0, -84, z0 + 74), 62, 24, '錢莊', { col: C.cinnabar, size: 21 });
  s +=
    r.lion(V.up(-56, -96), 0.9) +
    r.lion(V.up(56, -96), 0.9, -1) +
    r.ingots(V.up(88, -118), 0.78) +
    r.chest(V.up(-98, -92), 0.9);
  return housed(
    pad(V, { w: 260, d: 224, y: -16, col: '#d9cdb2', seed: 13, paved: true }) + cast(V, { w: 212, d: 152, h: 140 }),
    s,
  );
}
export function silkShop(V: View) {
  const col = C.plum;
  const z0 = 10;
  const a = storey(V, { w: 170, d: 108, h: 80, z: z0, post: C.wood, beam: C.plum, bays: 3, col: '#f6e6d0' });
  const sk = skirt(V, { w: 216, d: 154, z: z0 + 76, h: 62, w2: 136, d2: 84, col });
  const b = storey(V, {
    w: 134,
    d: 82,
    h: 64,
    z: sk.z - 3,
    post: C.wood,
    bays: 3,
    beam: null,
    eaveShade: 16,
    pw: 8,
    col: '#f6e6d0',
  });
  let s =
    platform(V, { w: 202, d: 142, h: z0 }) + a.s + lattice(a.S.at(0, -14), 36, 30, { lit: '#e5b95f' }) + a.posts();
  s += a.F.inked(rect(-74, -62, 148, 62), '#53303c', W.part);
  for (const [i, c] of [C.cinnabar, '#e8b95a', C.jade, C.indigo, '#d98aa0', C.snow, C.moss].entries())
    s +=
      a.F.inked(rect(-70 + i * 20.5, -56, 17, 32, 3), c, W.fine) +
      a.F.line(`M${-65 + i * 20.5} -42L${-65 + i * 20.5} -26`, lite(c, 0.5), 3);
  s += box(V, -78, 78, -76, -58, z0, z0 + 20, C.woodLight);
  s +=
    sk.s +
    b.s +
    b.posts() +
    [-42, 0, 42].map((u) => lattice(b.F.at(u, -8), 30, 38, { kind: 'dia' })).join('') +
    rail(V, 144, 92, sk.z - 4, 14, { col: C.wood });
  for (const [i, c] of [C.cinnabar, '#e8b95a', C.jade, '#d98aa0', C.indigo].entries())
    s += r.cloth(V.front(-60 + i * 30, -48, sk.z + 12), 25, 50 + (i % 2) * 12, c);
  s += roof(V, { w: 180, d: 126, z: sk.z + 57, h: 58, col, kind: 'hipgable' });
  s += [0, 1, 2]
    .map((i) => r.silkRoll(V.up(-46 + i * 46, -68, z0 + 20), 0.72, [C.jade, C.cinnabar, '#e8b95a'][i], 12))
    .join('');
  const F = V.move(64, -112);
  const A = F.P(-46, 0, 70);
  const B = F.P(46, 0, 70); // drying frame
  s +=
    [-46, 46]
      .map((u) => {
        const d = poly([F.P(u, 0, 0), F.P(u, 0, 76)], false);
        return screen.line(d, C.ink, 11) + screen.line(d, C.wood, 5);
      })
      .join('') +
    screen.line(poly([A, B], false), C.ink, 11) +
    screen.line(poly([A, B], false), C.woodLight, 5) +
    [-27, 0, 27].map((u, i) => r.cloth(F.front(u, 0, 70), 26, 58 - i * 4, ['#d98aa0', C.jade, '#e8b95a'][i])).join('');
  s +=
    board(V.front(-60, -86, 66), 44, 26, '綢', { col: C.plum, size: 24 }) +
    r.silkRoll(V.up(-82, -108), 0.9, C.indigo, 10) +
    r.silkRoll(V.up(-52, -112), 0.9, C.cinnabar, 10) +
    r.silkRoll(V.up(-68, -110, 19), 0.9, '#e8b95a', 10);
  return housed(pad(V, { w: 254, d: 218, y: -16, seed: 15 }) + cast(V, { w: 202, d: 142, h: 160 }), s);
}
function temple(V: View) {
  const col = '#d69a35';
  const z0 = 28;
  const a = storey(V, { w: 168, d: 108, h: 74, z: z0, post: '#8f2a26', col: '#c4523c', bays: 3, beam: C.jade });
  const sk = skirt(V, { w: 222, d: 160, z: z0 + 70, h: 70, w2: 126, d2: 78, col, ridge: '#9a5f22' });
  const b = storey(V, {
    w: 122,
    d: 76,
    h: 48,
    z: sk.z - 3,
    post: '#8f2a26',
    col: '#c4523c',
    bays: 3,
    beam: C.jade,
    eaveShade: 13,
    pw: 9,
  });
  let s =
    platform(V, { w: 222, d: 156, h: 14, col: '#d9cfbd' }) +
    platform(V, { w: 196, d: 134, h: z0, col: '#e3dac9', lip: true }) +
    a.s +
    p.roundWindow(a.S.at(0, -14), 15) +
    a.posts() +
    door(a.F, 42, 54, { open: 1, col: '#8f2a26' }) +
    p.roundWindow(a.F.at(-55, -11), 16) +
    p.roundWindow(a.F.at(55, -11), 16);
  for (let i = 4; i > 0; i--) {
    const y = -78 - (4 - i) * 12;
    s += box(V, -34, 34, y - 12, y, 0, (14 * i) / 5, '#efe6d4', { sw: 2.6, top: '#fffaf0' });
  }
  s += sk.s + b.s + b.posts() + roof(V, { w: 184, d: 132, z: sk.z + 41, h: 62, col, ridge: '#9a5f22', kind: 'hip' });
  const q = V.P(0, 0, sk.z + 41 + 70);
  s += p.finial(q[0], q[1] + 2, 0.95);
  s += board(V.front(0, -70, sk.z - 4), 34, 30, '寺', { col: C.indigo, size: 26 });
  s += lantern(V.up(-84, -78, z0 + 66), 0.6, '#e2a23a') + lantern(V.up(84, -78, z0 + 66), 0.6, '#e2a23a');
  s +=
    r.censer(V.up(74, -112), 1) +
    r.steam(V.up(74, -112).at(0, -72), 0.9, '#fffaf0', 0.85) +
    r.lion(V.up(-62, -108), 0.95);
  return housed(
    pad(V, { w: 262, d: 226, y: -18, col: '#ded0ad', seed: 17, paved: true }) + cast(V, { w: 222, d: 156, h: 170 }),
    s,
  );
}
function watchTower(V: View) {
  const st = '#bfb29d';
  const P = V.P;
  const T = V.tone;
  const z1 = 104;
  const A = 62;
  const B = 48;
  let s = platform(V, { w: 168, d: 150, h: 12, col: C.stoneDark, step: 44 });
  const fr = [P(-A, -A + 4, 12), P(A, -A + 4, 12), P(B, -B, z1), P(-B, -B, z1)];
  const sd = [P(A, -A + 4, 12), P(A, A - 4, 12), P(B, B, z1), P(B, -B, z1)];
  s += screen.inked(poly(sd), T.side(st), W.part) + screen.inked(poly(fr), T.front(st), W.part);
  const F = V.front(0, -A + 4, 12);
  const S = V.side(A, 0, 12);
  for (const [u, v, w] of [
    [-48, -16, 22],
    [30, -22, 22],
    [-38, -74, 20],
    [24, -58, 24],
    [-42, -44, 16],
    [8, -98, 20],
    [-30, -104, 16],
  ])
    s += V.front(0, -A + 4 + -v * 0.09, 12).flat(rect(u, v, w, 10, 3), dark(st, 0.2));
  for (const [u, v] of [
    [-30, -20],
    [10, -40],
    [-24, -70],
    [12, -94],
  ])
    s += S.at(v * 0.09, 0).flat(rect(u, v, 18, 10, 3), dark(st, 0.42));
  s +=
    door(F, 32, 42, { col: C.wood, ring: false }) +
    V.front(0, -B - 5, 78).inked(rect(-9, -28, 18, 28, 8), '#3a2c34', W.part) +
    S.at(6, -50).inked(rect(-8, -24, 16, 24, 8), '#3a2c34', W.part);
  s += box(V, -66, 66, -66, 66, z1, z1 + 12, C.wood); // gallery
  const post = (x: number, y: number) => {
    const d = poly([P(x, y, z1 + 12), P(x, y, z1 + 116)], false);
    return screen.line(d, C.ink, 14) + screen.line(d, C.cinnabar, 7);
  };
  s +=
    post(-54, 54) +
    post(54, 54) +
    r.drum(V.up(2, -36, z1 + 16), 0.92) +
    rail(V, 126, 126, z1 + 12, 20, { col: C.wood }) +
    post(-54, -54) +
    post(54, -54);
  s += roof(V, { w: 156, d: 156, z: z1 + 108, h: 70, kind: 'pyramid', col: '#64804a', tile: 22 });
  s +=
    flag(V.up(-66, -66, z1 + 4), 26, 58, '望', { col: C.cinnabar }) +
    r.brazier(V.up(70, -88), 1.05) +
    r.rack(V.up(-58, -106), 0.8, 'spears');
  const t = P(0, 0, z1 + 108 + 70);
  s +=
    screen.line(`M${t[0]} ${t[1] - 36}L${t[0]} ${t[1] - 70}`, C.ink, 8) +
    screen.line(`M${t[0]} ${t[1] - 36}L${t[0]} ${t[1] - 70}`, C.wood, 3) +
    screen.inked(
      `M${t[0] + 2} ${t[1] - 70}Q${t[0] + 20} ${t[1] - 78} ${t[0] + 40} ${t[1] - 66}Q${t[0] + 24} ${t[1] - 60} ${t[0] + 2} ${t[1] - 50}Z`,
      C.cinnabar,
      W.part,
    );
  return housed(pad(V, { w: 226, d: 214, y: -8, col: '#cdb993', seed: 19 }) + cast(V, { w: 168, d: 150, h: 200 }), s);
}
function casino(V: View) {
  const z0 = 14;
  const a = storey(V, { w: 178, d: 112, h: 94, z: z0, col: '#5d3566', post: C.gold, bays: 3, beam: C.cinnabar });
  let s =
    platform(V, { w: 214, d: 148, h: z0, step: 74, col: '#c9a98a' }) +
    a.s +
    lattice(a.S.at(0, -16), 38, 34, { fr: C.gold, kind: 'dia', lit: '#f3a84a' }) +
    a.posts();
  s +=
    a.F.inked(oval(0, -27, 30, 30), C.gold, W.part) +
    a.F.inked('M-24 0L-24 -27Q-24 -51 0 -51Q24 -51 24 -27L24 0Z', '#3c1f33', W.fine) +
    a.F.inked(
      'M-24 -27Q-24 -51 0 -51Q24 -51 24 -27L24 -20Q18 -14 12 -20Q6 -14 0 -20Q-6 -14 -12 -20Q-18 -14 -24 -20Z',
      C.cinnabar,
      W.fine,
    ) +
    a.F.line('M-12 -49L-12 -20M0 -51L0 -20M12 -49L12 -20', dark(C.cinnabar, 0.35), 2.4);
  for (const u of [-60, 60]) s += lattice(a.F.at(u, -12), 36, 46, { fr: C.gold, kind: 'dia', lit: '#ffca5c' });
  s += roof(V, {
    w: 224,
    d: 160,
    z: z0 + 89,
    h: 76,
    kind: 'hipgable',
    col: '#b23f68',
    ridge: C.gold,
    gable: 0.7,
    trim: C.jade,
  });
  s +=
    lantern(V.up(-96, -80, z0 + 86), 0.7, C.gold) +
    lantern(V.up(-50, -81, z0 + 84), 0.6) +
    lantern(V.up(50, -81, z0 + 84), 0.6) +
    lantern(V.up(98, -80, z0 + 86), 0.7, C.gold);
  s += board(V.front(0, -84, z0 + 78), 54, 32, '骰', { col: '#3c1f33', size: 29 });
  s += r.dice(V, 70, -106, 0, 50) + r.dice(V, -72, -102, 0, 40, '#c9473a') + r.ingots(V.up(12, -124), 0.55);
  return housed(
    pad(V, { w: 260, d: 220, y: -16, col: '#d6b98e', seed: 21, paved: true }) + cast(V, { w: 214, d: 148, h: 130 }),
    s,
  );
}
function brewery(V: View) {
  const z0 = 8;
  const a = storey(V, {
    w: 170,
    d: 112,
    h: 88,
    z: z0,
    col: '#c99d68',
    post: C.lacquer,
    planks: true,
    beam: null,
    bays: 3,
  });
  let s =
    platform(V, { w: 200, d: 142, h: z0, col: C.stoneDark, lip: false }) +
    a.s +
    a.posts() +
    door(a.F.at(-2, 0), 46, 58, { open: 1, col: C.wood }) +
    lattice(a.F.at(-57, -14), 32, 28) +
    lattice(a.F.at(56, -14), 32, 28) +
    lattice(a.S.at(0, -18), 34, 26, { lit: '#e5b95f' });
  s += roof(V, { w: 224, d: 166, z: z0 + 82, h: 92, kind: 'hip', thatch: true, col: '#d2a550', lift: 5 });
  s += r.gourd(V.up(0, -60, z0 + 102), 0.86);
  const J = (x: number, y: number, z: number, k: number) => r.jar(V.up(x, y, z), k, { t: k > 0.85 ? '酒' : '' });
  s += J(46, -92, 0, 0.95) + J(84, -88, 0, 0.95) + J(64, -94, 42, 0.95) + J(100, -106, 0, 0.8);
  s +=
    r.banner(V.up(-110, -78), 1.08, '酒', C.cinnabar, 74) +
    r.barrel(V.up(-72, -96), 1.15) +
    r.barrel(V.up(-44, -108), 1.05) +
    r.steam(V.up(-20, 20, z0 + 178), 0.8);
  return housed(pad(V, { w: 250, d: 214, y: -14, seed: 23 }) + cast(V, { w: 200, d: 142, h: 130 }), s);
}
function poisonShop(V: View) {
  const z0 = 8;
  const a = storey(V, {
    w: 156,
    d: 108,
    h: 94,
    z: z0,
    col: '#7d6a92',
    post: '#4a3a58',
    beam: null,
    bays: 2,
    planks: true,
  });
  const g = '#b5e86a';
  let s =
    platform(V, { w: 186, d: 138, h: z0, col: '#7d7682', lip: false }) +
    a.s +
    a.posts() +
    door(a.F.at(-34, 0), 38, 60, { col: '#4a3a58', fr: '#2f2438' }) +
    p.roundWindow(a.F.at(38, -14), 20, { fr: '#2f2438', lit: g }) +
    lattice(a.S.at(0, -20), 34, 30, { fr: '#2f2438', lit: '#8fc457' });
  s += roof(V, {
    w: 206,
    d: 160,
    z: z0 + 88,
    h: 108,
    kind: 'hip',
    hipk: 1.02,
    col: '#55694c',
    ridge: '#33402f',
    trim: g,
    lift: 20,
  });
  s += box(V.move(36, 16, 0), -13, 13, -12, 12, 156, 212, '#7d7682') + r.smoke(V.up(36, 16, 214), 0.58, '#b7da86');
  s += board(V.front(-34, -82, 74), 36, 30, '毒', { col: '#2f2438', ink: g, rim: '#8b76a8', size: 26 });
  s +=
    r.jar(V.up(92, -78), 0.8, { col: '#4f7a4a', cloth: '#5d4a78', t: '' }) +
    r.cauldron(V.up(48, -110), 1.12) +
    r.mushroom(V.up(-94, -78), 1.25) +
    r.mushroom(V.up(-76, -92), 0.9, C.cinnabar) +
    r.snake(V.up(-46, -112), 0.95);
  return housed(
    pad(V, { w: 240, d: 210, y: -14, col: '#a9a480', rim: '#7c8a5a', seed: 25 }) + cast(V, { w: 186, d: 138, h: 140 }),
    s,
  );
}
function library(V: View) {
  const col = '#3f6c9a';
  const z0 = 20;
  const a = storey(V, { w: 146, d: 130, h: 78, z: z0, post: C.lacquer, beam: C.jade, bays: 3, col: '#f4ead4' });
  const sk = skirt(V, { w: 200, d: 184, z: z0 + 74, h: 78, w2: 106, d2: 94, col });
  const b = storey(V, {
    w: 104,
    d: 92,
    h: 64,
    z: sk.z - 4,
    post: C.lacquer,
    beam: null,
    bays: 2,
    col: '#f4ead4',
    eaveShade: 16,
    pw: 9,
  });
  let s =
    platform(V, { w: 188, d: 170, h: z0, step: 60, steps: 3 }) +
    a.s +
    p.roundWindow(a.S.at(0, -10), 19) +
    a.posts() +
    door(a.F, 36, 54, { open: 1, col: C.indigo }) +
    [-49, 49].map((u) => lattice(a.F.at(u, -10), 30, 32, { nx: 2 })).join('');
  s +=
    sk.s +
    b.s +
    p.roundWindow(b.S.at(0, -7), 15) +
    b.posts() +
    p.roundWindow(b.F.at(0, -8), 20) +
    rail(V, 118, 106, sk.z - 5, 13, { col: C.lacquer });
  s += roof(V, { w: 156, d: 144, z: sk.z + 57, h: 74, kind: 'pyramid', col });
  s += r.scroll(V.up(-82, -92, 26), 38, 92, '藏書') + r.books(V.up(92, -96), 1.05) + r.openBook(V.up(46, -132), 1.02);
  s += board(V.front(0, -100, 80), 50, 24, '書閣', { col: C.indigo, size: 20 });
  return housed(
    pad(V, { w: 236, d: 238, y: -14, col: '#d9cdae', seed: 27, paved: true }) + cast(V, { w: 188, d: 170, h: 180 }),
    s,
  );
}
function dock(V: View, o: HouseOptions = {}) {
  const z0 = 26;
  const H = V.move(-30, 36);
  const plank = (x0: number, x1: number, y0: number, y1: number, z: number) => {
    let t = '';
    for (const x of [x0 + 8, x1 - 8])
      for (const y of [y1 - 8, y0 + 8]) {
        const d = poly([V.P(x, y, -12), V.P(x, y, z)], false);
        t += screen.line(d, C.ink, 15) + screen.line(d, dark(C.wood, 0.2), 8);
      }
    t += box(V, x0, x1, y0, y1, z - 8, z, C.woodLight);
    for (let y = y0 + 14; y < y1; y += 14)
      t += screen.line(poly([V.P(x0, y, z), V.P(x1, y, z)], false), dark(C.woodLight, 0.3), 2.4);
    return t;
  };
  const a = storey(H, { w: 128, d: 86, h: 76, z: z0, col: '#dfe0cf', post: C.indigo, bays: 2, beam: C.indigo });
  let s =
    plank(-124, 60, -30, 104, z0) +
    a.s +
    lattice(a.S.at(0, -12), 30, 28) +
    a.posts() +
    door(a.F.at(-30, 0), 34, 54, { open: 1, col: C.indigo }) +
    lattice(a.F.at(32, -12), 34, 28);
  s +=
    roof(H, { w: 180, d: 132, z: z0 + 71, h: 66, kind: 'hipgable', col: '#4f86a0' }) +
    board(H.front(0, -68, z0 + 62), 38, 24, '渡', { col: C.indigo, size: 22 });
  const c = V.P(52, 70, z0);
  const arm = `M${c[0]} ${c[1]}L${c[0]} ${c[1] - 118}L${c[0] + 74} ${c[1] - 134}`; // crane with its load
  s +=
    screen.line(arm, C.ink, 15) +
    screen.line(arm, C.wood, 7.5) +
    screen.line(`M${c[0]} ${c[1] - 78}L${c[0] + 38} ${c[1] - 126}`, C.ink, 12) +
    screen.line(`M${c[0]} ${c[1] - 78}L${c[0] + 38} ${c[1] - 126}`, C.woodLight, 5.5) +
    screen.line(`M${c[0] + 70} ${c[1] - 132}L${c[0] + 70} ${c[1] - 84}`, C.ink, 5) +
    r.crate(view(false, c[0] + 70, c[1] - 58), 0, 0, 0, 30, 26);
  s += plank(-60, 20, -116, -28, z0 - 4) + r.boat(V, 96, -62, { sail: false });
  s +=
    r.crate(V, -38, -56, z0 - 4, 30, 28) +
    r.crate(V, -4, -66, z0 - 4, 24, 22) +
    r.barrel(V.up(-34, -96, z0 - 4), 0.9) +
    r.lampPost(V.up(6, -106, z0 - 4), 0.8);
  if (o.onMap) return housed('', s);
  return housed(water(V), s);
}
const water = (V: View) => {
  const q = V.up(0, 0);
  return (
    q.flat('M-160 -40Q-120 -90 0 -92Q130 -92 168 -30Q180 50 110 84Q0 118 -110 80Q-176 40 -160 -40Z', '#8fa35c') +
    q.flat('M-150 -38Q-112 -80 0 -83Q122 -84 158 -28Q168 44 104 75Q0 106 -104 72Q-164 36 -150 -38Z', '#e3d3a2') +
    q.flat('M-142 -34Q-106 -72 0 -75Q114 -76 149 -26Q158 40 98 68Q0 96 -98 64Q-154 32 -142 -34Z', C.water) +
    q.line('M60 52Q80 46 98 52M-120 8Q-104 2 -90 8M96 -48Q112 -54 124 -46M-40 78Q-20 72 0 78', '#d8efe6', 4.5)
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
