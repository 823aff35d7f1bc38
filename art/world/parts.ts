/** What buildings are made of. Lengths are in map units, z is the height above the ground. */
import {
  darken,
  env,
  FINE,
  hue,
  lighten,
  mix,
  OUTER,
  oval,
  PART,
  type Pen,
  type Point,
  polygon,
  rect,
  rng,
  screen,
  smooth,
  type View,
} from './kit';

export interface PlatformOptions {
  width: number;
  depth: number;
  height?: number;
  colour?: string;
  /** Width of the steps; none when absent. */
  stepWidth?: number;
  steps?: number;
  stepX?: number;
  joints?: boolean;
}

export interface StoreyOptions {
  width: number;
  depth: number;
  height: number;
  z?: number;
  x?: number;
  y?: number;
  colour?: string;
  post?: string;
  /** Fields between the posts of the front and of the side. */
  bays?: number;
  sideBays?: number;
  beam?: string | null;
  /** Colour of the lower third of the wall. */
  dado?: string | null;
  eaveShade?: number;
  /** Width of a post. */
  postWidth?: number;
  planks?: boolean;
  base?: boolean;
}

interface BoardStyle {
  colour?: string;
  ink?: string;
  rim?: string;
  size?: number;
}

interface CastOptions {
  width: number;
  depth: number;
  height: number;
  x?: number;
  y?: number;
  opacity?: number;
}

export interface LatticeStyle {
  /** Colour of the frame and the bars. */
  frame?: string;
  /** Colour of the light behind them. */
  lit?: string;
  /** Panes side by side, and one above the other. */
  columns?: number;
  rows?: number;
  kind?: 'grid' | 'dia';
}

export interface PadOptions {
  width?: number;
  depth?: number;
  /** Colour of the trodden earth. */
  colour?: string;
  /** Colour of the grass round it. */
  rim?: string;
  seed?: number;
  paved?: boolean;
  x?: number;
  y?: number;
}

export function tube(pts: Point[], w: number, colour: string, o: { line?: number } = {}) {
  // a chunky ridge, rope or pole: ink, colour, light
  const d = smooth(pts);
  const up = smooth(pts.map((p: Point) => [p[0] - w * 0.12, p[1] - w * 0.2]));
  return (
    screen.line(d, hue.ink, w + (o.line ?? PART) * 2) +
    screen.line(d, colour, w) +
    screen.line(up, lighten(colour, 0.35), w * 0.3)
  );
}

/** Box: three faces, near corner front right. */
export function box(
  view: View,
  x0: number,
  x1: number,
  y0: number,
  y1: number,
  z0: number,
  z1: number,
  colour: string,
  o: { ink?: number; side?: string; front?: string; top?: string | false } = {},
) {
  const P = view.point;
  const T = view.tone;
  const sw = o.ink ?? PART;
  return (
    screen.inked(polygon([P(x1, y0, z0), P(x1, y1, z0), P(x1, y1, z1), P(x1, y0, z1)]), o.side || T.side(colour), sw) +
    screen.inked(
      polygon([P(x0, y0, z0), P(x1, y0, z0), P(x1, y0, z1), P(x0, y0, z1)]),
      o.front || T.front(colour),
      sw,
    ) +
    (o.top === false
      ? ''
      : screen.inked(polygon([P(x0, y0, z1), P(x1, y0, z1), P(x1, y1, z1), P(x0, y1, z1)]), o.top || T.top(colour), sw))
  );
}

export function finial(x: number, y: number, k = 1, colour = hue.gold) {
  const pen = screen.at(x, y, k);
  return (
    pen.inked('M-13 2Q-14 -8 0 -9Q14 -8 13 2Z', darken(colour, 0.25), PART) +
    pen.inked('M-9 -8Q-16 -24 0 -30Q16 -24 9 -8Z', colour, PART) +
    pen.inked('M-5 -29Q0 -36 0 -46Q0 -36 5 -29Z', colour, PART) +
    pen.line('M-5 -14Q-8 -21 -1 -25', lighten(colour, 0.6), 3)
  );
}

/** Platform with steps. */
export function platform(
  view: View,
  {
    width: w,
    depth: d,
    height: h = 16,
    colour = hue.stone,
    stepWidth: step = 0,
    steps = 2,
    stepX: sx = 0,
    joints: lip = true,
  }: PlatformOptions,
) {
  let drawing = box(view, -w / 2, w / 2, -d / 2, d / 2, 0, h, colour, { ink: OUTER });
  const pen = view.front(0, -d / 2, 0);
  const q = view.side(w / 2, 0, 0);
  for (let x = -w / 2 + 34; x < w / 2 - 10; x += 46)
    drawing += pen.line(`M${x} ${-h * 0.5}L${x} -2`, darken(colour, 0.34), 2.4);
  for (let y = -d / 2 + 34; y < d / 2 - 10; y += 46)
    drawing += q.line(`M${y} ${-h * 0.5}L${y} -2`, darken(colour, 0.45), 2.4);
  if (lip)
    drawing +=
      pen.line(`M${-w / 2} ${-h * 0.5}L${w / 2} ${-h * 0.5}`, darken(colour, 0.34), 2.4) +
      q.line(`M${-d / 2} ${-h * 0.5}L${d / 2} ${-h * 0.5}`, darken(colour, 0.45), 2.4);
  if (step)
    for (let i = steps; i > 0; i--) {
      const y1 = -d / 2 - (steps - i) * 15;
      drawing += box(view, sx - step / 2, sx + step / 2, y1 - 15, y1, 0, (h * i) / (steps + 1), lighten(colour, 0.1), {
        ink: 2.8,
        top: lighten(colour, 0.5),
      });
    }
  return drawing;
}

export interface Storey {
  walls: string;
  front: Pen;
  side: Pen;
  posts(): string;
}

/** Storey: a box of plaster or planks between posts, a painted beam on top, the eave's shadow under it. */
export function storey(view: View, o0: StoreyOptions): Storey {
  const o =
    view.rank === 1
      ? { ...o0, post: hue.wood, beam: null }
      : view.rank === 3
        ? { ...o0, beam: o0.beam === null ? null : hue.gold }
        : o0;
  return storey0(view, o);
}
function storey0(
  view: View,
  {
    width: w,
    depth: d,
    height: h,
    z = 0,
    x = 0,
    y = 0,
    colour = hue.plaster,
    post = hue.cinnabar,
    bays = 3,
    sideBays: baysS = 2,
    beam = hue.jade,
    dado = null,
    eaveShade = 20,
    postWidth: pw = 11,
    planks = false,
    base = false,
  }: StoreyOptions,
): Storey {
  const F = view.front(x, y - d / 2, z);
  const S = view.side(x + w / 2, y, z);
  const T = view.tone;
  let drawing = box(view, x - w / 2, x + w / 2, y - d / 2, y + d / 2, z, z + h, colour, { top: false });
  if (planks) {
    for (let u = -w / 2 + 15; u < w / 2; u += 15) drawing += F.line(`M${u} 0L${u} ${-h}`, darken(colour, 0.3), 2);
    for (let u = -d / 2 + 15; u < d / 2; u += 15) drawing += S.line(`M${u} 0L${u} ${-h}`, darken(colour, 0.45), 2);
  }
  if (dado)
    drawing +=
      F.inked(rect(-w / 2, -h * 0.3, w, h * 0.3), T.front(dado), FINE) +
      S.inked(rect(-d / 2, -h * 0.3, d, h * 0.3), T.side(dado), FINE);
  drawing +=
    F.flat(rect(-w / 2, -h, w, eaveShade), '#2c1c38', 0.3) + S.flat(rect(-d / 2, -h, d, eaveShade), '#2c1c38', 0.3);
  return {
    walls: drawing,
    front: F,
    side: S,
    posts() {
      let t = '';
      if (beam) {
        t +=
          S.inked(rect(-d / 2, -h, d, 13), T.side(beam), FINE) + F.inked(rect(-w / 2, -h, w, 13), T.front(beam), FINE);
        for (let i = 0; i < bays; i++)
          t += F.flat(rect(-w / 2 + ((i + 0.5) * w) / bays - 9, -h + 4, 18, 5, 2), hue.gold);
      }
      for (let i = baysS; i > 0; i--)
        t += S.inked(
          rect(-d / 2 + (i * d) / baysS - (i === baysS ? pw * 0.8 : pw * 0.4), -h, pw * 0.8, h),
          T.side(post),
          FINE,
        );
      for (let i = 0; i <= bays; i++) {
        const u = -w / 2 + (i * (w - pw)) / bays;
        t +=
          F.inked(rect(u, -h, pw, h), T.front(post), PART) +
          F.line(`M${u + pw * 0.32} ${-h + 16}L${u + pw * 0.32} -6`, lighten(post, 0.35), 2.4) +
          (base ? F.inked(rect(u - 2, -7, pw + 4, 7, 2), T.front(hue.stone), FINE) : '');
      }
      return t;
    },
  };
}

/** Things that sit on a wall plane; origin at the middle of their foot. */
export const lattice = (
  pen: Pen,
  w: number,
  h: number,
  { frame = hue.lacquer, lit = hue.lamp, columns: nx = 3, rows: ny = 3, kind = 'grid' }: LatticeStyle = {},
) => {
  if (!env.lit) lit = '#75808a';
  let drawing =
    pen.inked(rect(-w / 2, -h, w, h, 2), frame, PART) +
    pen.flat(rect(-w / 2 + 4, -h + 4, w - 8, h - 8), lit) +
    pen.flat(
      `M${-w / 2 + 4} ${-h + 4}L${w / 2 - 4} ${-h + 4}L${w / 2 - 4} ${-h + 11}L${-w / 2 + 4} ${-h + 11}Z`,
      darken(lit, 0.25),
    );
  if (kind === 'grid') {
    for (let i = 1; i < nx; i++) {
      const u = -w / 2 + (w * i) / nx;
      drawing += pen.line(`M${u} ${-h + 4}L${u} -4`, frame, 3);
    }
    for (let i = 1; i < ny; i++) {
      const v = (-h * i) / ny;
      drawing += pen.line(`M${-w / 2 + 4} ${v}L${w / 2 - 4} ${v}`, frame, 3);
    }
  } else
    drawing +=
      pen.line(`M${-w / 2 + 4} ${-h / 2}L0 ${-h + 4}L${w / 2 - 4} ${-h / 2}L0 -4Z`, frame, 3) +
      pen.line(`M0 ${-h + 4}L0 -4M${-w / 2 + 4} ${-h / 2}L${w / 2 - 4} ${-h / 2}`, frame, 3);
  return drawing;
};
export const roundWindow = (pen: Pen, r: number, { frame = hue.lacquer, lit = hue.lamp }: LatticeStyle = {}) =>
  pen.inked(oval(0, -r, r), frame, PART) +
  pen.flat(oval(0, -r, r - 5), env.lit ? lit : '#75808a') +
  pen.line(`M0 ${-2 * r + 4}L0 -4M${-r + 4} ${-r}L${r - 4} ${-r}`, frame, 3.2);
export const door = (
  pen: Pen,
  w: number,
  h: number,
  { colour = hue.cinnabar, frame = hue.lacquer, open = 0, studs = false, ring = true, inside = '#4a2a24' } = {},
) => {
  let drawing = pen.inked(rect(-w / 2 - 5, -h - 5, w + 10, h + 5, 2), frame, PART);
  if (open) {
    drawing +=
      pen.inked(rect(-w / 2, -h, w, h), inside, FINE) +
      pen.flat(
        polygon([
          [-w / 2 + 4, 0],
          [w / 2 - 4, 0],
          [w * 0.28, -h * 0.5],
          [-w * 0.28, -h * 0.5],
        ]),
        env.lit ? hue.lamp : inside,
        0.5,
      );
    drawing +=
      pen.inked(
        polygon([
          [-w / 2, 0],
          [-w / 2 + w * 0.2, 5],
          [-w / 2 + w * 0.2, -h + 5],
          [-w / 2, -h],
        ]),
        colour,
        FINE,
      ) +
      pen.inked(
        polygon([
          [w / 2, 0],
          [w / 2 - w * 0.2, 5],
          [w / 2 - w * 0.2, -h + 5],
          [w / 2, -h],
        ]),
        colour,
        FINE,
      );
  } else {
    drawing += pen.inked(rect(-w / 2, -h, w / 2, h), colour, FINE) + pen.inked(rect(0, -h, w / 2, h), colour, FINE);
    if (studs)
      for (const u of [-0.36, -0.18, 0.18, 0.36])
        for (const v of [0.25, 0.5, 0.75]) drawing += pen.flat(oval(u * w, -h * v, 2.6), hue.gold);
    else
      for (const u of [-0.25, 0.25])
        drawing += pen.flat(rect(u * w - w * 0.15, -h + 7, w * 0.3, h * 0.38, 2), lighten(colour, 0.22));
    if (ring)
      drawing += pen.inked(oval(-5, -h * 0.42, 3.4), hue.gold, 2) + pen.inked(oval(5, -h * 0.42, 3.4), hue.gold, 2);
  }
  return drawing;
};
export const board = (
  pen: Pen,
  w: number,
  h: number,
  t: string,
  { colour = hue.lacquer, ink = hue.gold, rim = hue.gold, size }: BoardStyle = {},
) =>
  pen.inked(rect(-w / 2 - 4, -h - 4, w + 8, h + 8, 5), rim, PART) +
  pen.inked(rect(-w / 2, -h, w, h, 3), colour, FINE) +
  pen.line(`M${-w / 2 + 4} ${-h + 4}L${w / 2 - 4} ${-h + 4}`, lighten(colour, 0.25), 3) +
  pen.text(t, 0, -h / 2, size || h * 0.82, ink);
export const lantern = (pen: Pen, scale = 1, colour = hue.cinnabar, t = '') => {
  pen = pen.at(0, 0, scale);
  return (
    pen.line('M0 -12L0 0', hue.ink, 3) +
    pen.line('M-5 46L-5 56M0 46L0 60M5 46L5 56', hue.gold, 2.6) +
    pen.inked('M-9 3Q-24 8 -24 24Q-24 40 -9 45L9 45Q24 40 24 24Q24 8 9 3Z', colour, PART / Math.sqrt(scale)) +
    pen.flat('M-9 4Q-15 24 -9 44L9 44Q15 24 9 4Z', lighten(colour, 0.22)) +
    pen.line('M-17 12Q-21 22 -18 32', lighten(colour, 0.6), 4) +
    pen.inked(rect(-10, -2, 20, 6, 2), hue.gold, FINE) +
    pen.inked(rect(-10, 43, 20, 6, 2), hue.gold, FINE) +
    (t ? pen.text(t, 0, 24, 22, hue.lamp) : '')
  );
};
export const flag = (
  pen: Pen,
  w: number,
  h: number,
  t: string,
  { colour = hue.cinnabar, ink = hue.paper, pole = 0, sway = 6 } = {},
) => {
  // hangs from its top left, tail notched
  let drawing = '';
  if (pole)
    drawing +=
      pen.line(`M0 ${pole}L0 -14`, hue.ink, 11) +
      pen.line(`M0 ${pole}L0 -14`, hue.wood, 5) +
      pen.inked(oval(0, -16, 5), hue.gold, FINE);
  drawing +=
    pen.inked(
      `M2 0Q${w * 0.5} ${sway} ${w} 0L${w + sway * 0.4} ${h}L${w * 0.5} ${h - w * 0.22}L${2 + sway * 0.4} ${h}Z`,
      colour,
      PART,
    ) + pen.flat(`M${w * 0.76} 3L${w} 0L${w + sway * 0.4} ${h}L${w * 0.8} ${h - w * 0.1}Z`, darken(colour, 0.25), 0.55);
  const ch = [...t];
  const sz = Math.min(w * 0.74, ((h - w * 0.25) / ch.length) * 0.92);
  ch.forEach((c, i) => {
    drawing += pen.text(c, w * 0.5 + 1, ((h - w * 0.22) * (i + 0.5)) / ch.length + 4, sz, ink);
  });
  return drawing;
};
export const rail = (
  view: View,
  w: number,
  d: number,
  z: number,
  h = 20,
  { colour = hue.cinnabar, x = 0, y = 0 } = {},
) => {
  const F = view.front(x, y - d / 2, z);
  const S = view.side(x + w / 2, y, z);
  const T = view.tone;
  const f = (pen: Pen, L: number, c: string) => {
    let q = pen.flat(rect(-L / 2, -h, L, h), c, 0.35);
    const k = Math.max(2, Math.round(L / 22));
    for (let i = 0; i <= k; i++)
      q +=
        pen.line(`M${-L / 2 + (L * i) / k} 0L${-L / 2 + (L * i) / k} ${-h}`, hue.ink, 7) +
        pen.line(`M${-L / 2 + (L * i) / k} 0L${-L / 2 + (L * i) / k} ${-h}`, c, 3);
    for (const v of [-h, -h * 0.45])
      q +=
        pen.line(`M${-L / 2} ${v}L${L / 2} ${v}`, hue.ink, v === -h ? 10 : 7) +
        pen.line(`M${-L / 2} ${v}L${L / 2} ${v}`, v === -h ? lighten(c, 0.15) : c, v === -h ? 5 : 3);
    return q;
  };
  return f(S, d, T.side(colour)) + f(F, w, T.front(colour));
};

/** The ground a building stands on: an uneven patch of earth or paving, and the shadow cast to the lower right. */
export function pad(
  view: View,
  {
    width: w = 250,
    depth: d = 190,
    colour: earth = '#d8c193',
    rim: lawn = '#8fa35c',
    seed = 1,
    paved = false,
    x = 0,
    y = 0,
  }: PadOptions = {},
) {
  const colour = mix(earth, env.cover.colour, env.cover.share * 0.7);
  const rim = mix(lawn, env.cover.colour, env.cover.share);
  const dice = rng(seed);
  const N = 22;
  const ring = (k: number) =>
    Array.from({ length: N }, (_, i) => {
      const a = (i / N) * Math.PI * 2;
      const c = Math.cos(a);
      const s1 = Math.sin(a);
      const q = (Math.abs(c) ** 3.2 + Math.abs(s1) ** 3.2) ** (-1 / 3.2);
      return [((q * c * w) / 2) * k, ((q * s1 * d) / 2) * k];
    });
  const j = Array.from({ length: N }, () => dice.r(0.97, 1.05));
  const f = (k: number, dy = 0) =>
    smooth(
      ring(k).map((p, i) => {
        const q = view.point(x + p[0] * j[i], y + p[1] * j[i]);
        return [q[0], q[1] + dy];
      }),
      true,
    );
  let drawing = screen.flat(f(1.1, 3), rim) + screen.flat(f(1.02, 1), darken(colour, 0.16)) + screen.flat(f(1), colour);
  if (paved)
    for (let i = 0; i < 9; i++) {
      const u = dice.r(-w * 0.42, w * 0.42);
      const v = dice.r(-d * 0.46, -d * 0.28);
      drawing += view.top(x + u, y + v, 0).flat(rect(-13, -7, 26, 14, 4), lighten(colour, 0.3));
    }
  else
    for (let i = 0; i < 12; i++) {
      const u = dice.r(-w * 0.44, w * 0.44);
      const v = dice.r(-d * 0.46, d * 0.1);
      drawing += view.top(x + u, y + v, 0).flat(oval(0, 0, dice.r(3, 7), dice.r(2, 3.5)), darken(colour, 0.14));
    }
  return drawing;
}
const hull = (P: Point[]) => {
  P = P.slice().sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const c = (o: Point, a: Point, b: Point) => (a[0] - o[0]) * (b[1] - o[1]) - (a[1] - o[1]) * (b[0] - o[0]);
  const h: Point[] = [];
  for (const L of [P, P.slice().reverse()]) {
    const s = h.length;
    for (const p of L) {
      while (h.length - s >= 2 && c(h[h.length - 2], h[h.length - 1], p) <= 0) h.pop();
      h.push(p);
    }
    h.pop();
  }
  return h;
};
export const cast = (view: View, { width: w, depth: d, height: h, x = 0, y = 0, opacity = 0.24 }: CastOptions) => {
  const P: Point[] = [];
  for (const a of [-1, 1])
    for (const b of [-1, 1]) {
      const q = view.point(x + (a * w) / 2, y + (b * d) / 2);
      P.push(q, [q[0] + h * 0.15 + 8, q[1] + h * 0.03]);
    }
  return `<g opacity="${opacity}">${screen.inked(polygon(hull(P)), '#2c1c38', 16, '#2c1c38')}</g>`;
};
