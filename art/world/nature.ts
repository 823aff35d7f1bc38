/** Trees, bushes, reeds and peaks. Cards that face us: the origin is the middle of the foot, `k` scales. */
import { C, dark, id, lite, mix, n, oval, type Pen, type Point, rng, smooth } from './kit';

const M = 3;
const F = 2.3; // nature is drawn with a thinner line than what people built, so that houses stand out
/** Puff: any union of circles as one inked shape with shade below right and light above left. */
export function puff(
  q: Pen,
  P: Point[],
  col: string,
  { sw = M, light = lite(col, 0.2), shade = dark(col, 0.24), spots = true } = {},
) {
  let s = '';
  for (const [x, y, a, b = a] of P) s += q.inked(oval(x, y, a, b), C.ink, sw * 2);
  for (const [x, y, a, b = a] of P) s += q.flat(oval(x, y, a, b), shade);
  for (const [x, y, a, b = a] of P) s += q.flat(oval(x - a * 0.1, y - b * 0.16, a * 0.9, b * 0.84), col);
  if (spots) for (const [x, y, a, b = a] of P) s += q.flat(oval(x - a * 0.3, y - b * 0.42, a * 0.46, b * 0.34), light);
  return s;
}
const foot = (q: Pen, a: number, b = a * 0.36) => q.flat(oval(a * 0.18, 1, a, b), '#2c1c38', 0.24);
const limb = (q: Pen, d: string, w: number, c: string) => q.line(d, C.ink, w + M * 2) + q.line(d, c, w);

export function pine(p: Pen, k = 1, seed = 1, col = '#3f7358') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  const f = R() < 0.5 ? -1 : 1;
  const u = q.at(0, 0, 1, f);
  const t = '#8a5540';
  let s =
    foot(q, 34) +
    limb(u, 'M-2 0Q-8 -34 4 -62Q12 -88 2 -120', 11, t) +
    limb(u, 'M0 -56Q-16 -66 -30 -66M6 -78Q20 -84 30 -84', 6, t) +
    u.line('M-4 -14Q-7 -34 2 -54', lite(t, 0.35), 3);
  const pad = (x: number, y: number, w: number, h: number) =>
    puff(
      u,
      [
        [x - w * 0.52, y, w * 0.5, h * 0.72],
        [x + w * 0.5, y + 1, w * 0.5, h * 0.7],
        [x, y - h * 0.34, w * 0.62, h],
      ],
      col,
    );
  s +=
    pad(-34, -66, 29, 15) + pad(33, -88, 28, 15) + pad(-6, -102 - R.r(0, 5), 32, 16) + pad(6, -128 - R.r(0, 8), 25, 15);
  return s;
}
export function fir(p: Pen, k = 1, seed = 1, col = '#4a7a58') {
  const q = p.at(0, 0, k);
  const _R = rng(seed);
  let s = foot(q, 26) + limb(q, 'M0 0L0 -20', 8, '#7c4f3a');
  for (const [y, w, h] of [
    [-14, 31, 42],
    [-40, 25, 38],
    [-63, 18, 36],
  ])
    s +=
      q.solid(
        `M${-w} ${y}Q${-w * 0.5} ${y - h * 0.4} 0 ${y - h}Q${w * 0.5} ${y - h * 0.4} ${w} ${y}Q${w * 0.66} ${y + 7} ${w * 0.33} ${y + 1}Q0 ${y + 9} ${-w * 0.33} ${y + 1}Q${-w * 0.66} ${y + 7} ${-w} ${y}Z`,
        col,
        { ink: M, depth: [8, 4] },
      ) + q.line(`M${-w * 0.5} ${y - 7}Q${-w * 0.22} ${y - h * 0.4} ${-2} ${y - h * 0.72}`, lite(col, 0.26), 4);
  return s;
}
export function broad(p: Pen, k = 1, seed = 1, col = '#7fa04c') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  const j = () => R.r(-4, 4);
  return (
    foot(q, 36) +
    limb(q, 'M0 0Q-3 -20 0 -44M0 -26Q10 -36 16 -44', 9, '#8a5a3c') +
    puff(
      q,
      [
        [-24 + j(), -50 + j(), 22],
        [24 + j(), -52 + j(), 22],
        [0, -44, 24],
        [-12 + j(), -76 + j(), 23],
        [14 + j(), -78 + j(), 22],
      ],
      col,
    )
  );
}
export function plum(p: Pen, k = 1, seed = 1, col = '#e48fa6') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  const t = '#5a3a3c';
  const f = R() < 0.5 ? -1 : 1;
  const u = q.at(0, 0, 1, f);
  const B = [
    [-36, -66, 18, 15],
    [-12, -84, 22, 18],
    [18, -92, 22, 18],
    [42, -72, 19, 16],
    [8, -66, 20, 15],
  ];
  let s =
    foot(q, 34) +
    limb(u, 'M2 0Q-10 -22 2 -42Q10 -58 6 -78M2 -38Q-20 -44 -32 -62M6 -52Q26 -54 40 -70', 8, t) +
    u.line('M-2 -8Q-7 -22 3 -38', lite(t, 0.4), 2.6) +
    puff(u, B, col, { light: lite(col, 0.42) });
  for (const [x, y, a, b] of B)
    for (let i = 0; i < 3; i++) {
      const X = x + R.r(-a * 0.7, a * 0.7);
      const Y = y + R.r(-b * 0.5, b * 0.6);
      s += u.flat(oval(X, Y, 3.4), '#fff3ef') + u.flat(oval(X, Y, 1.2), C.cinnabar);
    }
  for (let i = 0; i < 5; i++) s += q.flat(oval(R.r(-40, 46), R.r(-4, 12), 3, 1.9), lite(col, 0.3));
  return s;
}
export function willow(p: Pen, k = 1, seed = 1, col = '#93b257') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  const t = '#7a553c';
  let s =
    foot(q, 40) +
    limb(q, 'M4 0Q-8 -30 2 -62Q4 -80 -8 -96M2 -56Q16 -78 24 -92', 11, t) +
    q.line('M0 -10Q-7 -32 2 -54', lite(t, 0.35), 3);
  const L = [];
  for (let i = 0; i < 9; i++) {
    const u = (i - 4) / 4;
    const x = u * 50;
    L.push([x, -98 + u * u * 14, -34 - (1 - u * u) * 22 + (i % 2) * 13 + R.r(-5, 5), 14]);
  }
  const cap = [
    [-34, -98, 25, 18],
    [-8, -114, 28, 21],
    [18, -112, 26, 20],
    [38, -96, 22, 17],
  ];
  const S = ([x, a, b]: Point) => `M${x} ${a}Q${x + Math.sign(x) * 6} ${(a + b) / 2} ${x + 1} ${b}`;
  for (const l of L) s += q.line(S(l), C.ink, l[3] + M * 2);
  for (const [x, y, a, b] of cap) s += q.inked(oval(x, y, a, b), C.ink, M * 2);
  for (const l of L) s += q.line(S(l), dark(col, 0.2), l[3]);
  for (const l of L) s += q.line(S([l[0] - 2, l[1], l[2] - 7]), col, l[3] * 0.6);
  for (const [x, y, a, b] of cap) s += q.flat(oval(x, y, a, b), col);
  for (const [x, y, a, b] of cap) s += q.flat(oval(x - 7, y - 6, a * 0.5, b * 0.4), lite(col, 0.28));
  for (const l of L.filter((_, i) => i % 2 === 0))
    s += q.line(`M${l[0] - 3} ${l[1] + 4}L${l[0] - 2} ${(l[1] + l[2]) / 2}`, lite(col, 0.3), 3);
  return s;
}
export function bamboo(p: Pen, k = 1, seed = 1, col = '#79a848') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  let s = foot(q, 34);
  const st = [
    [-20, 108, -9],
    [17, 118, 9],
    [-2, 146, 2],
  ];
  const leaf = (x: number, y: number, a: number, l: number) => {
    const c = Math.cos(a);
    const e = Math.sin(a);
    const w = l * 0.23;
    return `M${n(x)} ${n(y)}Q${n(x + c * l * 0.45 - e * w)} ${n(y + e * l * 0.45 + c * w)} ${n(x + c * l)} ${n(y + e * l)}Q${n(x + c * l * 0.45 + e * w)} ${n(y + e * l * 0.45 - c * w)} ${n(x)} ${n(y)}Z`;
  };
  for (const [x, h, b] of st) {
    const g = R() < 0.5 ? col : dark(col, 0.1);
    const P = (t: number) => [x + b * t * t, -h * t];
    const d = smooth([0, 0.33, 0.66, 1].map(P));
    s +=
      q.line(d, C.ink, 7 + M * 1.7) +
      q.line(d, g, 7) +
      q.line(smooth([0, 0.33, 0.66, 1].map((t) => [P(t)[0] - 1.6, P(t)[1]])), lite(g, 0.45), 2.2);
    for (let t = 0.14; t < 0.95; t += 0.17) {
      const [a, y] = P(t);
      s += q.line(`M${n(a - 3.5)} ${n(y)}L${n(a + 3.5)} ${n(y)}`, dark(g, 0.45), 2.8);
    }
  }
  for (const [x, h, b] of st)
    for (const [t, sd] of [
      [0.8, -1],
      [0.88, 1],
      [1, R() < 0.5 ? -1 : 1],
    ]) {
      const X = x + b * t * t;
      const Y = -h * t;
      const D = [-0.15, 0.5, 1.1]
        .map((o, i) => leaf(X, Y, sd > 0 ? o : Math.PI - o, [36, 34, 26][i] * R.r(0.92, 1.08)))
        .join('');
      s += q.inked(D, C.ink, M * 1.5) + q.flat(D, lite(col, t > 0.95 ? 0.14 : 0));
    }
  return s;
}
export function bush(p: Pen, k = 1, seed = 1, col = '#7d9a48', berry = '') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  let s =
    foot(q, 27, 8) +
    puff(
      q,
      [
        [-15, -11, 13, 11],
        [14, -11, 13, 11],
        [0, -17, 15, 14],
      ],
      col,
    );
  if (berry) for (let i = 0; i < 6; i++) s += q.flat(oval(R.r(-20, 20), R.r(-24, -6), 3.2), berry);
  return s;
}
export function flowers(p: Pen, k = 1, seed = 1, col = '#fbf6ea') {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  let s = '';
  for (const [a, b] of [
    [-15, 1],
    [-5, -7],
    [4, 3],
    [14, -4],
    [-5, 10],
    [20, 8],
  ]) {
    const x = a + R.r(-3, 3);
    const y = b + R.r(-2, 2);
    s +=
      q.flat(oval(x, y + 2.5, 4, 2), '#2c1c38', 0.2) +
      q.flat(oval(x, y, 3.8, 3), col) +
      q.flat(oval(x, y, 1.4, 1.2), C.gold);
  }
  return s;
}
export function reeds(p: Pen, k = 1, seed = 1) {
  const q = p.at(0, 0, k);
  const R = rng(seed);
  let s = '';
  for (let i = 0; i < 6; i++) {
    const x = -18 + i * 7;
    const h = R.r(26, 46);
    const b = R.r(-7, 7);
    const d = `M${x} 0Q${x} ${-h * 0.6} ${x + b} ${-h}`;
    s += q.line(d, C.ink, 7) + q.line(d, '#8fa84c', 3);
    if (i % 2)
      s +=
        q.line(`M${x + b * 0.8} ${-h + 2}L${x + b * 1.2} ${-h - 10}`, C.ink, 9.5) +
        q.line(`M${x + b * 0.8} ${-h + 2}L${x + b * 1.2} ${-h - 10}`, '#a06a3c', 4.8);
  }
  return s;
}
export function lotus(p: Pen, k = 1, seed = 1) {
  const q = p.at(0, 0, k);
  const _R = rng(seed);
  let s = '';
  for (const [x, y, r] of [
    [-20, 2, 15],
    [12, -6, 13],
    [20, 9, 16],
    [-4, 14, 11],
  ])
    s += q.inked(
      `M${x} ${y}L${x + r * 0.9} ${y - r * 0.2}Q${x + r} ${y + r * 0.5} ${x} ${y + r * 0.5}Q${x - r} ${y + r * 0.45} ${x - r} ${y}Q${x - r} ${y - r * 0.5} ${x} ${y - r * 0.5}Q${x + r * 0.5} ${y - r * 0.5} ${x + r * 0.75} ${y - r * 0.32}Z`,
      '#6f9f5c',
      F,
    );
  s +=
    q.inked(
      'M-6 -4Q-14 -10 -11 -18Q-5 -16 -2 -12Q-2 -20 3 -24Q8 -20 8 -12Q11 -16 17 -18Q19 -10 12 -4Q3 0 -6 -4Z',
      '#f2a9b8',
      F,
    ) + q.flat('M0 -5Q-2 -14 3 -19Q8 -14 6 -5Z', '#ffd9dd');
  return s;
}
/** A karst peak for the far edge of the map: ink wash, no hard line at its foot. */
export function peak(p: Pen, w: number, h: number, { col = '#7f9c94', seed = 1, op = 1, line = 3, tree = true } = {}) {
  const R = rng(seed);
  const k = id('pk');
  const P = [
    [-w * 0.5, 10],
    [-w * 0.42, -h * 0.24],
    [-w * 0.32, -h * 0.5],
    [-w * 0.2, -h * R.r(0.74, 0.84)],
    [-w * 0.05, -h],
    [w * 0.1, -h * R.r(0.92, 0.97)],
    [w * 0.22, -h * R.r(0.66, 0.74)],
    [w * 0.34, -h * 0.44],
    [w * 0.42, -h * 0.18],
    [w * 0.5, 10],
  ];
  const d = `${smooth(P)}Z`;
  const q = p;
  let s = `<linearGradient id="${k}" x1="0" y1="0" x2="0" y2="1"><stop offset=".35" stop-color="#fff"/><stop offset=".96" stop-color="#000"/></linearGradient>`;
  const b = q.pt(-w, -h * 1.5);
  const e = q.pt(w, 12);
  const mk = id('mk');
  s += `<mask id="${mk}" maskUnits="userSpaceOnUse" x="${b[0]}" y="${b[1]}" width="${e[0] - b[0]}" height="${e[1] - b[1]}"><rect x="${b[0]}" y="${b[1]}" width="${e[0] - b[0]}" height="${e[1] - b[1]}" fill="url(#${k})"/></mask>`;
  let t = q.solid(d, col, { ink: line, depth: [w * 0.16, -4], shade: dark(col, 0.2), outline: dark(col, 0.62) });
  for (let i = 0; i < 4; i++) {
    const x = R.r(-w * 0.26, w * 0.16);
    const y = -h * R.r(0.35, 0.8);
    t += q.line(
      `M${n(x)} ${n(y)}Q${n(x + w * 0.03)} ${n(y + h * 0.1)} ${n(x - w * 0.02)} ${n(y + h * 0.2)}`,
      dark(col, 0.3),
      line * 1.5,
      0.7,
    );
  }
  t += q.line(
    `M${-w * 0.26} ${-h * 0.56}Q${-w * 0.18} ${-h * 0.8} ${-w * 0.06} ${-h * 0.92}`,
    lite(col, 0.4),
    line * 1.8,
    0.8,
  );
  if (tree) {
    const T = [
      [-w * 0.06, -h * 0.99],
      [w * 0.1, -h * 0.93],
      [-w * 0.22, -h * 0.72],
      [w * 0.25, -h * 0.6],
    ];
    for (const [x, y] of T)
      t += puff(
        q,
        [
          [x - 7, y, 9, 6],
          [x + 7, y, 9, 6],
          [x, y - 6, 10, 7],
        ],
        mix('#5b8060', col, 0.3),
        { sw: line * 0.7, spots: false },
      );
  }
  return `${s}<g mask="url(#${mk})"${op < 1 ? ` opacity="${op}"` : ''}>${t}</g>`;
}
