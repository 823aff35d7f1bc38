/**
 * The painted ground that the models stand on. Everything here works in map units, with softer brown lines instead of
 * ink, so that houses stand out.
 */
import {
  type Dice,
  darken,
  FINE,
  freshId,
  hue,
  lighten,
  mix,
  oval,
  PART,
  type Point,
  polygon,
  rect,
  rng,
  screen,
  smooth,
  tenth,
  viewAt,
} from './kit';
import { tube } from './parts';
import { curve } from './plan/geometry';

export { curve } from './plan/geometry';

const meadowSoil = {
  grass: '#b3bf78',
  grassLight: '#c6cd8b',
  grassDark: '#99aa62',
  earth: '#dcc594',
  earthDark: '#bd9f6c',
  line: '#6d5a3a',
  water: '#79b6b4',
  deep: '#5c9ea3',
  shallow: '#a5d2c4',
  foam: '#f1f8ec',
  rock: '#b5a893',
  rockDark: '#8b7d6f',
  bank: '#a98a5c',
  /** The dry strip along the water. */
  shore: '#c9c083',
};
export type Soil = typeof meadowSoil;

/** The colours of the ground; `useSoil` sets those of a season. */
export const G: Soil = { ...meadowSoil };
export const useSoil = (soil: Partial<Soil> = {}): void => {
  Object.assign(G, meadowSoil, soil);
};

const wob = (P: Point[], dice: Dice, a: number) => {
  let v = 0;
  return P.map((p: Point) => {
    v = v * 0.7 + dice.r(-a, a) * 0.6;
    return [p[0] + v, p[1] + v * 0.6, ...p.slice(2)];
  });
};
const clip = (d: string, s: string) => {
  const k = freshId('g');
  return `<clipPath id="${k}"><path d="${d}"/></clipPath><g clip-path="url(#${k})">${s}</g>`;
};

export function meadow(w: number, h: number, seed = 1, { colour = G.grass } = {}) {
  const dice = rng(seed);
  let drawing = screen.flat(rect(0, 0, w, h), colour);
  for (let i = 0; i < 34; i++) {
    const x = dice.r(0, w);
    const y = dice.r(0, h);
    const a = dice.r(60, 190);
    const P = [];
    for (let j = 0; j < 9; j++) {
      const t = (j / 9) * 6.283;
      P.push([x + Math.cos(t) * a * dice.r(0.75, 1.2), y + Math.sin(t) * a * 0.42 * dice.r(0.75, 1.2)]);
    }
    drawing += screen.flat(
      smooth(P, true, 1),
      dice.pick([G.grassLight, G.grassDark, lighten(colour, 0.1)]),
      i % 3 ? 0.42 : 0.3,
    );
  }
  for (let i = 0; i < (w * h) / 9000; i++) {
    const x = dice.r(0, w);
    const y = dice.r(0, h);
    const c = dice.pick([G.grassDark, darken(G.grassDark, 0.12), G.grassLight]);
    drawing += screen.line(
      `M${tenth(x)} ${tenth(y)}q2 -7 -2 -11M${tenth(x + 6)} ${tenth(y)}q1 -9 5 -13M${tenth(x + 12)} ${tenth(y)}q4 -4 9 -7`,
      c,
      3,
      0.8,
    );
  }
  return drawing;
}

/** River: centre line as [x, y, width]; the far bank shows its face, the near bank its foam. */
export function river(pts: Point[], { seed = 1, bank = 17 } = {}) {
  const dice = rng(seed);
  const P = curve(pts, false, 16);
  const N = P.length;
  const L: Point[] = [];
  const Q: Point[] = [];
  P.forEach((p, i) => {
    const a = P[Math.max(0, i - 1)];
    const b = P[Math.min(N - 1, i + 1)];
    const l = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    const nx = -(b[1] - a[1]) / l;
    const ny = (b[0] - a[0]) / l;
    const w = p[2] / 2;
    L.push([p[0] + nx * w, p[1] + ny * w * 0.86]);
    Q.unshift([p[0] - nx * w, p[1] - ny * w * 0.86]);
  });
  const all = [...wob(L, dice, 5), ...wob(Q, dice, 5)];
  const d = smooth(all, true, 1);
  const mid = (k: number) =>
    polygon([
      ...P.map((p, i) => [p[0] + (L[i][0] - p[0]) * k, p[1] + (L[i][1] - p[1]) * k]),
      ...P.map((p, i) => [p[0] + (L[i][0] - p[0]) * -k, p[1] + (L[i][1] - p[1]) * -k]).reverse(),
    ]);
  const s = screen.line(d, G.shore, 26) + screen.inked(d, G.bank, 7, G.line);
  const low = `<g transform="translate(0 ${bank})">`;
  let w =
    screen.line(d, darken(G.bank, 0.3), 5, 0.6) +
    low +
    screen.flat(d, G.shallow) +
    screen.line(d, G.foam, 16, 0.9) +
    screen.line(d, G.shallow, 7) +
    '</g>';
  w +=
    `<g transform="translate(0 ${bank * 0.7})">` +
    screen.flat(mid(0.78), G.water) +
    screen.flat(mid(0.42), G.deep, 0.55) +
    '</g>';
  for (let i = 3; i < N - 2; i += 1) {
    const p = P[i];
    const a = P[i - 1];
    const b = P[i + 1];
    const l = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    if (dice() < 0.62) {
      const o = dice.r(-0.34, 0.34);
      const x = p[0] - ((b[1] - a[1]) / l) * p[2] * o;
      const y = p[1] + ((b[0] - a[0]) / l) * p[2] * o + 10;
      const k = dice.r(12, 26);
      const thickness = dice.r(3, 4.5);
      w += screen.line(
        `M${tenth(x - k)} ${tenth(y)}Q${tenth(x - k * 0.5)} ${tenth(y - 6)} ${tenth(x)} ${tenth(y)}Q${tenth(x + k * 0.5)} ${tenth(y + 5)} ${tenth(x + k)} ${tenth(y - 1)}`,
        dice() < 0.5 ? '#c9e6da' : darken(G.deep, 0.08),
        thickness,
        0.8,
      );
    }
  }
  return { s: s + clip(d, w), d, L, Q, P };
}

export interface Road {
  p: Point[];
  w?: number;
  paved?: boolean;
  colour?: string;
  seed?: number;
}

/** Roads: all rims first, then all beds, so that crossings flow into each other. */
export function roads(list: Road[]) {
  const A = ['', '', '', ''];
  for (const { p, w = 44, paved = false, colour = G.earth, seed = w } of list) {
    const dice = rng(seed);
    const P = wob(curve(p, false, 18), dice, 3);
    const d = smooth(P);
    A[0] += screen.line(d, mix(G.grassDark, G.grass, 0.4), w + 15);
    A[1] += screen.line(d, G.earthDark, w + 5);
    A[2] += `<g transform="translate(0 -2)">${screen.line(d, colour, w)}</g>`;
    for (let i = 1; i < P.length - 1; i++) {
      const p = P[i];
      const a = P[i - 1];
      const b = P[i + 1];
      const l = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
      const nx = -(b[1] - a[1]) / l;
      const ny = (b[0] - a[0]) / l;
      if (paved)
        for (const o of [-0.3, 0, 0.3]) {
          const x = p[0] + nx * w * o + dice.r(-2, 2);
          const y = p[1] + ny * w * o * 0.8;
          A[3] += screen.inked(
            oval(x, y, w * 0.14, w * 0.085),
            mix(G.rock, '#efe4cf', dice.r(0.25, 0.7)),
            2,
            mix(G.earthDark, G.rockDark, 0.4),
          );
        }
      else if (dice() < 0.45) {
        const o = dice.r(-0.36, 0.36);
        A[3] += screen.flat(
          oval(p[0] + nx * w * o, p[1] + ny * w * o, dice.r(3, 6), dice.r(2, 3)),
          dice() < 0.5 ? darken(colour, 0.13) : lighten(colour, 0.45),
        );
      }
    }
  }
  return A.join('');
}
export const road = (p: Point[], w: number, o: Partial<Road> = {}) => roads([{ p, w, ...o }]);
export function plaza(x: number, y: number, a: number, b: number, { seed = 1 } = {}) {
  const dice = rng(seed);
  const view = viewAt(x, y);
  const _k = freshId('pz');
  const ring = (q: number) =>
    smooth(
      Array.from({ length: 20 }, (_, i) => {
        const t = (i / 20) * 6.283;
        const c = Math.cos(t);
        const e = Math.sin(t);
        const m = (Math.abs(c) ** 2.6 + Math.abs(e) ** 2.6) ** (-1 / 2.6);
        return view.point(a * m * c * q, b * m * e * q);
      }),
      true,
    );
  let t = '';
  for (let v = -b, r = 0; v < b; v += 25, r++)
    for (let u = -a - (r % 2) * 20; u < a; u += 42)
      t += view
        .top(u, v, 0)
        .flat(rect(2, -23, 37, 21, 5), mix('#d9ccb0', dice() < 0.5 ? '#c3b496' : '#e9dec6', dice()));
  return screen.flat(ring(1.07), G.grassDark) + screen.inked(ring(1), '#b7a582', 5, G.earthDark) + clip(ring(0.985), t);
}

/** Plateau: any closed outline lifted by H, with a face of chunky rock columns below it. */
export function plateau(pts: Point[], H: number, { seed = 1, top = G.grass, rock = G.rock, lip = true } = {}) {
  const dice = rng(seed);
  const P = curve(pts, true, 12);
  const N = P.length;
  let A = 0;
  for (let i = 0; i < N; i++) {
    const a = P[i];
    const b = P[(i + 1) % N];
    A += a[0] * b[1] - b[0] * a[1];
  }
  if (A < 0) P.reverse(); // now clockwise on screen: the front edge runs from right to left
  const frame = [];
  let cur = [];
  for (let i = 0; i <= N * 2; i++) {
    const a = P[i % N];
    const b = P[(i + 1) % N];
    if (b[0] < a[0] - 0.2) cur.push(a);
    else {
      if (cur.length) {
        cur.push(a);
        frame.push(cur);
      }
      cur = [];
      if (i > N) break;
    }
  }
  const E = frame.sort((a, b) => b.length - a.length)[0] || [];
  let drawing = '';
  const F = E.slice().reverse();
  const bot = F.map((p, i) => [p[0], p[1] + H * Math.min(1, 0.35 + Math.min(i, F.length - 1 - i) / 5) + dice.r(-3, 4)]);
  const body = polygon([...F, ...bot.slice().reverse()]);
  drawing += `<g transform="translate(16 12)">${screen.flat(body, '#2c1c38', 0.2)}</g>${screen.inked(body, rock, 7, G.line)}`;
  let t = ''; // columns of rock, each with a lit edge, a shaded edge and a crack
  for (let i = 0; i < F.length - 1; ) {
    const k = Math.min(F.length - 1, i + 2 + Math.floor(dice() * 3));
    const a = F[i];
    const b = F[k];
    const c = mix(rock, dice.pick(['#93836f', '#cbbb9f', '#a79882']), dice.r(0.35, 0.8));
    const wd = b[0] - a[0];
    const y = dice.r(0.3, 0.6);
    const B = bot[k][1] + 8;
    const A = bot[i][1] + 8;
    t +=
      screen.flat(
        polygon([
          [a[0], a[1] - 4],
          [b[0], b[1] - 4],
          [b[0], B],
          [a[0], A],
        ]),
        c,
      ) +
      screen.flat(
        polygon([
          [b[0] - wd * 0.34, b[1]],
          [b[0], b[1]],
          [b[0], B],
          [b[0] - wd * 0.26, B],
          [b[0] - wd * 0.42, b[1] + H * y],
        ]),
        darken(c, 0.24),
      ) +
      screen.flat(
        polygon([
          [a[0] + 3, a[1]],
          [a[0] + wd * 0.2, a[1]],
          [a[0] + wd * 0.13, a[1] + H * y],
          [a[0] + 3, a[1] + H * y * 1.2],
        ]),
        lighten(c, 0.42),
        0.8,
      );
    if (H > 40)
      t += screen.line(
        `M${tenth(a[0])} ${tenth(a[1] + H * y)}Q${tenth((a[0] + b[0]) / 2)} ${tenth(a[1] + H * y + 7)} ${tenth(b[0])} ${tenth(b[1] + H * (y - 0.06))}`,
        darken(c, 0.42),
        3,
        0.7,
      );
    t += screen.line(`M${tenth(b[0])} ${tenth(b[1])}L${tenth(b[0] - 1)} ${tenth(B)}`, darken(rock, 0.5), 3, 0.75);
    i = k;
  }
  drawing += clip(body, `${t}<g transform="translate(0 7)">${screen.line(smooth(F), '#2c1c38', 13, 0.22)}</g>`);
  const d = polygon(P);
  drawing +=
    screen.flat(d, top) +
    screen.line(d, darken(top, 0.2), 4, 0.55) +
    screen.line(smooth(F), G.line, 5.5) +
    clip(d, `<g transform="translate(0 -9)">${screen.line(smooth(F), lighten(top, 0.45), 7, 0.8)}</g>`);
  if (lip)
    for (let i = 2; i < F.length - 2; i += 3) {
      const p = F[i];
      drawing += screen.flat(
        `M${tenth(p[0] - 9)} ${tenth(p[1] - 1)}Q${tenth(p[0] - 5)} ${tenth(p[1] + dice.r(10, 20))} ${tenth(p[0] + 1)} ${tenth(p[1] + 2)}Q${tenth(p[0] + 5)} ${tenth(p[1] + dice.r(7, 14))} ${tenth(p[0] + 10)} ${tenth(p[1] - 1)}Z`,
        top,
      );
    }
  return { s: drawing, d, P, F };
}

/** Rice terraces: a hill of stepped pools, each an outline shrunk and raised from the one below. */
export function paddies(x: number, y: number, a: number, b: number, steps = 4, { seed = 1, rise = 17 } = {}) {
  const dice = rng(seed);
  const J0 = Array.from({ length: 12 }, () => dice.r(0.84, 1.14));
  let drawing = '';
  for (let k = 0; k < steps; k++) {
    const J = J0.map((v) => v + dice.r(-0.05, 0.05));
    const q = 1 - k * 0.215;
    const cx = x - k * a * 0.06;
    const cy = y - k * (rise + b * 0.1);
    const P = J.map((j, i) => {
      const t = (i / 12) * 6.283;
      return [cx + Math.cos(t) * a * q * j, cy + Math.sin(t) * b * q * j];
    });
    drawing += plateau(P, rise, { seed: seed + k, top: '#96a955', rock: '#b08d5c', lip: false }).s;
    const I = J.map((j, i) => {
      const t = (i / 12) * 6.283;
      return [cx + Math.cos(t) * (a * q * j - 9), cy + Math.sin(t) * (b * q * j - 7)];
    });
    const d = smooth(I, true, 1);
    let w =
      screen.flat(d, k % 2 ? '#a9d0bb' : '#94c4ba') +
      `<g transform="translate(0 7)">${screen.line(d, '#eef6e2', 5, 0.75)}</g>`;
    for (let v = -b * q; v < b * q; v += 15)
      for (let u = -a * q + dice.r(0, 8); u < a * q; u += 18)
        if (dice() < 0.93) {
          const X = cx + u + v * 0.25;
          const Y = cy + v + u * 0.06;
          w += screen.line(
            `M${tenth(X)} ${tenth(Y)}l-4 -8M${tenth(X)} ${tenth(Y)}l0 -10M${tenth(X)} ${tenth(Y)}l4 -8`,
            k % 2 ? '#6f9440' : '#7fa348',
            2.8,
          );
        }
    drawing += clip(d, w);
  }
  return drawing;
}

/** Bridges run from a to b on the screen; w is the way across (to the far side). */
export function stoneBridge(a: Point, b: Point, { rise = 46, w = [34, -40], colour = '#cfc3ab', arch = 0.6 } = {}) {
  const S = 18;
  const L = (t: number) => [a[0] + (b[0] - a[0]) * t, a[1] + (b[1] - a[1]) * t];
  const z = (t: number) => rise * Math.sin(Math.PI * t) ** 1.15;
  const near = [];
  const far = [];
  for (let i = 0; i <= S; i++) {
    const t = i / S;
    const p = L(t);
    near.push([p[0], p[1] - z(t)]);
    far.push([p[0] + w[0], p[1] + w[1] - z(t)]);
  }
  const dn = (t: number) => {
    const p = L(t);
    return [p[0], p[1] + 20];
  };
  let drawing = screen.flat(
    polygon(
      [L(0.02), L(0.98), [L(0.9)[0], L(0.9)[1] + rise * 0.8], [L(0.12)[0] + 12, L(0.12)[1] + rise * 0.8]].map((p) => [
        p[0],
        p[1] + 8,
      ]),
    ),
    '#1f4c58',
    0.24,
  );
  const span = Math.hypot(b[0] - a[0], b[1] - a[1]);
  const posts = span < 130 ? S : span < 180 ? 6 : 3;
  const rail = (E: Point[], c: string) => {
    const top = E.map((p: Point) => [p[0], p[1] - 17]);
    let q = screen.inked(polygon([...E, ...top.slice().reverse()]), c, PART);
    for (let i = 0; i <= S; i += posts) {
      const p = E[i];
      q +=
        screen.inked(rect(p[0] - 5, p[1] - 27, 10, 29, 2), lighten(c, 0.14), PART) +
        screen.inked(oval(p[0], p[1] - 29, 6, 5.5), lighten(c, 0.3), FINE);
    }
    return q;
  };
  drawing += rail(far, darken(colour, 0.12));
  drawing += screen.inked(polygon([...near, ...far.slice().reverse()]), lighten(colour, 0.25), PART);
  for (let i = 1; i < S; i++) drawing += screen.line(polygon([near[i], far[i]], false), darken(colour, 0.22), 2.6);
  const m = (1 - arch) / 2;
  const A = [];
  for (let i = 0; i <= 14; i++) {
    const t = m + (arch * i) / 14;
    const p = L(t);
    A.push([p[0], p[1] + 20 - (rise + 8) * Math.sin((Math.PI * i) / 14) ** 0.62]);
  }
  const face = polygon([...near, dn(1), ...A.slice().reverse(), dn(0)]);
  drawing +=
    screen.flat(
      polygon([
        ...A,
        ...A.slice()
          .reverse()
          .map((p) => [p[0] + 16, Math.min(p[1] + 0, p[1])]),
      ]),
      darken(colour, 0.5),
    ) +
    screen.inked(polygon(A.concat([[A[14][0], A[14][1]]])), '#3f6f78', PART) +
    screen.flat(polygon([...A.map((p) => [p[0], p[1]])]), 'none');
  drawing += screen.flat(
    polygon([A[0], ...A.slice(1, 7), [A[6][0] + 14, A[6][1] + 14], [A[0][0] + 22, A[0][1]]]),
    darken(colour, 0.42),
  );
  drawing +=
    screen.inked(face, colour, PART) +
    clip(
      face,
      `<g>${screen.line(smooth(A), lighten(colour, 0.3), 15)}${A.map((p, i) => (i % 2 ? screen.line(`M${tenth(p[0])} ${tenth(p[1])}L${tenth(p[0] + (p[0] - L(0.5)[0]) * 0.14)} ${tenth(p[1] - 9)}`, darken(colour, 0.32), 2.6) : '')).join('')}${[0.1, 0.2, 0.82, 0.92].map((t) => screen.flat(rect(L(t)[0] - 9, L(t)[1] - z(t) * 0.35, 18, 9, 3), darken(colour, 0.14))).join('')}</g>`,
    ) +
    screen.line(polygon(A, false), hue.ink, PART);
  return drawing + rail(near, colour);
}
export function woodBridge(a: Point, b: Point, { w = [26, -30], rise = 12 } = {}) {
  const S = 10;
  const L = (t: number, k = 0) => [
    a[0] + (b[0] - a[0]) * t + w[0] * k,
    a[1] + (b[1] - a[1]) * t + w[1] * k - rise * Math.sin(Math.PI * t),
  ];
  let drawing = '';
  for (const t of [0.2, 0.5, 0.8]) {
    const p = L(t);
    drawing +=
      screen.line(`M${tenth(p[0])} ${tenth(p[1])}L${tenth(p[0])} ${tenth(p[1] + 34)}`, hue.ink, 14) +
      screen.line(`M${tenth(p[0])} ${tenth(p[1])}L${tenth(p[0])} ${tenth(p[1] + 34)}`, darken(hue.wood, 0.2), 7);
  }
  const rail = (k: number) => {
    let q = '';
    const E = Array.from({ length: S + 1 }, (_, i) => L(i / S, k));
    for (let i = 0; i <= S; i += 2)
      q +=
        screen.line(`M${tenth(E[i][0])} ${tenth(E[i][1])}L${tenth(E[i][0])} ${tenth(E[i][1] - 22)}`, hue.ink, 10) +
        screen.line(`M${tenth(E[i][0])} ${tenth(E[i][1])}L${tenth(E[i][0])} ${tenth(E[i][1] - 22)}`, hue.cinnabar, 4.6);
    return (
      q +
      tube(
        E.map((p) => [p[0], p[1] - 20]),
        6,
        hue.cinnabar,
        2.8,
      )
    );
  };
  drawing += rail(1);
  for (let i = 0; i < S; i++)
    drawing += screen.inked(
      polygon([L(i / S), L((i + 1) / S), L((i + 1) / S, 1), L(i / S, 1)]),
      i % 2 ? hue.woodLight : lighten(hue.woodLight, 0.18),
      FINE,
    );
  return drawing + rail(0);
}
export function stairs(a: Point, b: Point, { w = [46, 10], k = 8, colour = '#d6cab2' } = {}) {
  let drawing = '';
  const h = (b[1] - a[1]) / k;
  for (let i = 0; i < k; i++) {
    const t = i / k;
    const x = a[0] + (b[0] - a[0]) * t;
    const y = a[1] + (b[1] - a[1]) * t;
    drawing += screen.inked(
      polygon([
        [x - w[0] / 2, y - w[1] / 2],
        [x + w[0] / 2, y + w[1] / 2],
        [x + w[0] / 2, y + w[1] / 2 + h],
        [x - w[0] / 2, y - w[1] / 2 + h],
      ]),
      i % 2 ? lighten(colour, 0.4) : darken(colour, 0.12),
      FINE,
    );
  }
  return drawing;
}
export function waterfall(x: number, y: number, w: number, h: number, seed = 1) {
  const dice = rng(seed);
  let drawing = screen.inked(
    `M${x - w / 2} ${y}Q${x - w / 2 - 6} ${y + h * 0.5} ${x - w / 2 - 10} ${y + h}L${x + w / 2 + 10} ${y + h}Q${x + w / 2 + 4} ${y + h * 0.5} ${x + w / 2} ${y}Z`,
    '#a9d6d2',
    5,
    G.line,
  );
  for (let i = 0; i < 8; i++) {
    const u = x - w / 2 + 7 + (i * (w - 14)) / 7;
    const a = dice.r(0, h * 0.4);
    drawing += screen.line(
      `M${tenth(u)} ${tenth(y + a + 6)}L${tenth(u + (u - x) * 0.1)} ${tenth(y + a + dice.r(h * 0.3, h * 0.55))}`,
      i % 2 ? '#f4faf2' : '#7fbcbe',
      dice.r(4, 8),
      0.9,
    );
  }
  for (let i = 0; i < 9; i++)
    drawing += screen.flat(
      oval(x - w / 2 - 10 + (i * (w + 20)) / 8, y + h + dice.r(-6, 7), dice.r(10, 19), dice.r(8, 13)),
      '#f4faf2',
      0.92,
    );
  return drawing;
}

/** A soft patch of mist. */
export const wash = (x: number, y: number, a: number, b: number, opacity = 0.8, colour = '#f3ecdd') =>
  `<g filter="url(#soft)" opacity="${opacity}">${screen.flat(oval(x, y, a, b), colour)}${screen.flat(oval(x - a * 0.5, y + b * 0.3, a * 0.5, b * 0.6), colour)}${screen.flat(oval(x + a * 0.55, y - b * 0.2, a * 0.5, b * 0.6), colour)}</g>`;
export function cloud(x: number, y: number, k = 1, { opacity = 0.94, colour = '#f8f2e4', f = 1 } = {}) {
  const P = [
    [-78, 2, 30, 15],
    [-44, -12, 32, 21],
    [-4, -24, 36, 27],
    [36, -12, 30, 20],
    [72, 2, 32, 15],
    [0, 4, 84, 16],
  ];
  return `<g transform="translate(${x} ${y}) scale(${k * f} ${k})" opacity="${opacity}">${P.map(([a, b, c, d]) => screen.flat(oval(a, b + 5, c + 1, d), '#b7b3b0')).join('')}${P.map(([a, b, c, d]) => screen.flat(oval(a, b, c, d), colour)).join('')}${screen.line('M-58 -6Q-44 -22 -30 -10Q-24 0 -36 2Q-44 0 -40 -7M-16 -20Q4 -38 20 -20Q26 -6 10 -4Q0 -8 6 -17M50 0Q62 -12 74 -2', '#c8c2bb', 4)}</g>`;
}
/** Vegetable rows, painted flat in the slant of the map. */
export function crops(x: number, y: number, w: number, d: number, { seed = 1, colour = '#6f9a45', bloom = '' } = {}) {
  const dice = rng(seed);
  const view = viewAt(x, y);
  let drawing = view.top(0, 0, 0).inked(rect(-w / 2 - 9, -d / 2 - 9, w + 18, d + 18, 14), '#a8895c', 4, G.line);
  const nr = Math.max(2, Math.round(d / 26));
  for (let r = 0; r < nr; r++) {
    const v = -d / 2 + (d * (r + 0.5)) / nr;
    drawing += view.top(0, -v, 0).flat(rect(-w / 2, -8, w, 16, 8), '#8a6844');
    for (let u = -w / 2 + 10; u < w / 2; u += 21) {
      const pen = view.card(u, -v).at(0, 0, dice.r(0.85, 1.1));
      drawing +=
        pen.inked(oval(0, -4, 8.5, 6.5), colour, 2.4) +
        (bloom
          ? pen.flat(oval(-3, -9, 4.6, 3.6), bloom) +
            pen.flat(oval(4, -7, 4.2, 3.4), lighten(bloom, 0.3)) +
            pen.flat(oval(0, -12, 3.6, 3), bloom)
          : pen.flat(oval(-2, -6, 4, 2.8), lighten(colour, 0.4)));
    }
  }
  return drawing;
}
