/** What buildings are made of. Lengths are in map units, z is the height above the ground. */
import {
  darken,
  env,
  FINE,
  freshId,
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
  STRAIGHT_ENDS,
  screen,
  smooth,
  tenth,
  type View,
} from './kit';

export interface RoofOptions {
  w: number;
  d: number;
  z: number;
  h: number;
  x?: number;
  y?: number;
  kind?: 'gable' | 'hipgable' | 'hip' | 'pyramid';
  colour?: string;
  /** How far the corners of the eaves rise. */
  lift?: number;
  ext?: number;
  /** Width of a row of tiles. */
  tile?: number;
  /** Share of the height that is built; the rest is cut off for an upper storey. */
  cut?: number;
  thatch?: boolean;
  ridge?: string;
  trim?: string;
  gable?: number;
  tg?: number;
  hipk?: number;
  gableWall?: string;
  /** How far the roof stands out over the gable wall. */
  over?: number;
  /** Width of the ridges. */
  rw?: number;
  horn?: number;
  /** Size of the finial on a pyramid. */
  fin?: number;
  /** Ends of the ridge decorated. */
  orn?: boolean;
}

export interface PlatformOptions {
  w: number;
  d: number;
  h?: number;
  colour?: string;
  /** Width of the steps; none when absent. */
  step?: number;
  steps?: number;
  sx?: number;
  lip?: boolean;
}

export interface StoreyOptions {
  w: number;
  d: number;
  h: number;
  z?: number;
  x?: number;
  y?: number;
  colour?: string;
  post?: string;
  /** Fields between the posts of the front and of the side. */
  bays?: number;
  baysS?: number;
  beam?: string | null;
  /** Colour of the lower third of the wall. */
  dado?: string | null;
  eaveShade?: number;
  /** Width of a post. */
  pw?: number;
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
  w: number;
  d: number;
  h: number;
  x?: number;
  y?: number;
  opacity?: number;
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

function taper(pts: Point[], wf: (share: number) => number, colour: string, o: { line?: number } = {}) {
  // a tube whose width changes along its way: wf(0..1)
  const N = pts.length;
  const L: Point[] = [];
  const R: Point[] = [];
  const H: Point[] = [];
  pts.forEach((p: Point, i: number) => {
    const a = pts[Math.max(0, i - 1)];
    const b = pts[Math.min(N - 1, i + 1)];
    const dx = b[0] - a[0];
    const dy = b[1] - a[1];
    const q = Math.hypot(dx, dy) || 1;
    const w = wf(i / (N - 1)) / 2;
    const nx = -dy / q;
    const ny = dx / q;
    L.push([p[0] + nx * w, p[1] + ny * w]);
    R.unshift([p[0] - nx * w, p[1] - ny * w]);
    const k = nx * -0.5 + ny * -0.86 > 0 ? 1 : -1;
    H.push([p[0] + nx * w * 0.42 * k, p[1] + ny * w * 0.42 * k]);
  });
  const d = `${smooth(L) + smooth(R).replace('M', 'L')}Z`;
  return (
    screen.inked(d, colour, o.line ?? PART) + screen.line(smooth(H.slice(1, -2)), lighten(colour, 0.38), wf(0.5) * 0.26)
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
  o: { sw?: number; side?: string; front?: string; top?: string | false } = {},
) {
  const P = view.point;
  const T = view.tone;
  const sw = o.sw ?? PART;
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

/** Roofs: gable | hipgable | hip | pyramid, all cut from one height field so that eaves, hips and tiles always meet. */
export function roof(view: View, o: RoofOptions) {
  const {
    w,
    d,
    z,
    h,
    x: ox = 0,
    y: oy = 0,
    kind = 'hipgable',
    colour: col0 = hue.slate,
    lift = 15,
    ext = 0.05,
    tile = 25,
    cut = 1,
    thatch = false,
  } = o;
  const colour = view.rank === 1 ? mix(col0, '#978d78', 0.34) : col0;
  const rk = view.rank;
  const rid = rk === 3 ? '#c58a2c' : o.ridge || darken(colour, 0.32);
  const trim = rk === 3 ? hue.jade : o.trim || hue.gold;
  const a = w / 2;
  const b = d / 2;
  const gx = a * (o.gable ?? 0.64);
  const tg = o.tg ?? 0.42;
  const rl =
    kind === 'gable' ? a : kind === 'pyramid' ? 0 : kind === 'hip' ? Math.max(a - b * (o.hipk ?? 0.95), 6) : gx;
  const prof = (t: number) => t * (0.6 + 0.4 * t);
  const A = Math.abs;
  const xr = (t: number) =>
    kind === 'gable' ? a : kind === 'hipgable' ? (t < tg ? a - ((a - gx) * t) / tg : gx) : a - (a - rl) * t;
  const te = (x: number) => {
    x = A(x);
    return kind === 'gable' || x <= rl ? 1 : kind === 'hipgable' ? ((a - x) / (a - gx)) * tg : (a - x) / (a - rl);
  };
  const _ht = (x: number, y: number) => {
    const t1 = 1 - A(y) / b;
    return kind === 'gable' ? t1 : Math.min(t1, Math.max(te(x), A(x) <= rl ? 1 : 0));
  };
  const pt = (x: number, y: number, t: number, dz = 0) => {
    const q = (A(x) / a) ** 5 * (A(y) / b) ** 3 * (kind === 'gable' ? (y > 0 ? 0 : 0.4) : 1);
    return view.point(ox + x * (1 + ext * q), oy + y * (1 + ext * q), z + h * prof(t) + lift * q + dz);
  };
  const seq = (k: number, f: (share: number) => Point) => Array.from({ length: k + 1 }, (_, i) => f(i / k));
  const T = view.tone;
  const deep = (c: string) => darken(c, 0.3);
  const cF = T.front(colour);
  const cS = T.side(colour);
  const cL = view.mirrored ? darken(colour, 0.2) : lighten(colour, 0.16);
  const cB = darken(colour, 0.3);
  const fy = (s: number, t: number) => s * b * (1 - t);
  const eave = (s: number) => seq(18, (u: number) => pt((u * 2 - 1) * a, s * b, 0));
  const eaveS = (s: number) => seq(14, (u: number) => pt(s * a, (u * 2 - 1) * b, 0));
  const slope = (s: number) => [
    ...eave(s),
    ...seq(10, (t: number) => pt(xr(t * cut), fy(s, t * cut), t * cut)),
    ...seq(10, (t: number) => pt(-xr((1 - t) * cut), fy(s, (1 - t) * cut), (1 - t) * cut)),
  ];
  const tTop = kind === 'hipgable' ? Math.min(tg, cut) : cut;
  const sx = (t: number) => (kind === 'hipgable' ? a - ((a - gx) * t) / tg : a - (a - rl) * t);
  const sideF = (s: number) => [
    ...eaveS(s),
    ...seq(8, (t: number) => pt(s * sx(t * tTop), b * (1 - t * tTop), t * tTop)),
    ...seq(8, (t: number) => pt(s * sx((1 - t) * tTop), -b * (1 - (1 - t) * tTop), (1 - t) * tTop)),
  ];
  const rows = (base: string, k: number, lines: Point[][]) => {
    let drawing = '';
    const wTube = k;
    for (const L of lines) drawing += screen.line(smooth(L), lighten(base, 0.1), wTube, 1, STRAIGHT_ENDS);
    for (const L of lines)
      drawing += screen.line(
        smooth(L.map((p: Point) => [p[0] - wTube * 0.22, p[1]])),
        lighten(base, 0.3),
        wTube * 0.26,
        1,
        STRAIGHT_ENDS,
      );
    return drawing;
  };
  const cols: number[] = [];
  {
    const k = Math.max(3, Math.round(w / tile));
    const st = w / k;
    for (let i = 0; i < k; i++) cols.push(-a + st * (i + 0.5));
  }
  const colsS: number[] = [];
  {
    const k = Math.max(3, Math.round(d / tile));
    const st = d / k;
    for (let i = 0; i < k; i++) colsS.push(-b + st * (i + 0.5));
  }
  const fl = (s: number) =>
    cols.map((x) =>
      seq(6, (t: number) => {
        const T1 = Math.min(te(x), cut) * t;
        return pt(x, fy(s, T1), T1);
      }),
    );
  const sl = (s: number) =>
    colsS.map((y) => {
      const T1 = Math.min(1 - A(y) / b, tTop);
      return seq(5, (t: number) => pt(s * sx(T1 * t), y, T1 * t));
    });
  const caps = (lines: Point[][], base: string, r: number) =>
    lines
      .map((L: Point[]) => screen.inked(oval(L[0][0], L[0][1] + 2.5, r, r * 1.08), lighten(base, 0.34), FINE))
      .join('');
  const fascia = (pts: Point[], c: string) =>
    screen.inked(
      polygon([
        ...pts,
        ...pts
          .slice()
          .reverse()
          .map((p: Point) => [p[0], p[1] + 9]),
      ]),
      c,
      PART,
    );
  const shag = (pts: Point[], c: string, r = 13) => {
    // thick straw edge
    const q = `M${pts.map((p: Point) => `${tenth(p[0])} ${tenth(p[1] - 2)}`).join('L')}`;
    const R = pts.slice().reverse();
    const m: Point[] = [];
    for (let i = 0; i < R.length - 1; i++) {
      const a1 = R[i];
      const b1 = R[i + 1];
      m.push([a1[0], a1[1] + r]);
      m.push([(a1[0] + b1[0]) / 2, (a1[1] + b1[1]) / 2 + r - 5]);
    }
    const e = R[R.length - 1];
    m.push([e[0], e[1] + r]);
    return screen.inked(`${q}L${m.map((p) => `${tenth(p[0])} ${tenth(p[1])}`).join('L')}Z`, c, PART);
  };
  const straw = (s1: number, front: boolean) => {
    let q = '';
    for (const t0 of [0.3, 0.58, 0.82]) {
      if (t0 > cut) continue;
      const L = seq(16, (u: number) => {
        const v = u * 2 - 1;
        const j = (Math.round(u * 16) % 2) * 0.035;
        if (front) {
          const x = v * xr(t0) * 0.97;
          return pt(x, fy(s1, t0 - j), t0 - j);
        }
        const y = v * b * (1 - t0) * 0.97;
        return pt(sx(t0 - j), y, t0 - j);
      });
      q += screen.line(polygon(L, false), darken(colour, front ? 0.3 : 0.42), 3);
    }
    return q;
  };
  if (thatch) {
    let q = screen.inked(polygon(sideF(-1)), cL, PART);
    q += shag(eaveS(1), T.side(darken(colour, 0.12))) + screen.inked(polygon(sideF(1)), cS, PART) + straw(1, false);
    q += shag(eave(-1), T.front(darken(colour, 0.12))) + screen.inked(polygon(slope(-1)), cF, PART) + straw(-1, true);
    const rr = [
      [-1, -1],
      [1, -1],
      [1, 1],
    ].map(([p, r]) =>
      seq(7, (t: number) => {
        const u = cut * (1 - t);
        return pt(p * sx(u), r * b * (1 - u), u, 1);
      }),
    );
    for (const L of rr) q += screen.line(smooth(L), hue.ink, PART);
    if (cut === 1) {
      const R = seq(6, (u: number) => pt((u * 2 - 1) * (rl + 8), 0, 1, 3 + 4 * (u * 2 - 1) ** 2));
      q += tube(R, 17, lighten(colour, 0.1));
      for (const i of [1, 3, 5])
        q += screen.line(
          polygon(
            [
              [R[i][0] - 3, R[i][1] - 9],
              [R[i][0] + 3, R[i][1] + 9],
            ],
            false,
          ),
          hue.lacquer,
          4.5,
        );
    }
    return q;
  }
  const face = (pts: Point[], base: string, k: number, lines: Point[][]) => {
    const c = freshId('f');
    const d0 = polygon(pts);
    return (
      screen.flat(d0, deep(base)) +
      (lines.length
        ? `<clipPath id="${c}"><path d="${d0}"/></clipPath><g clip-path="url(#${c})">${rows(base, k, lines)}</g>`
        : '') +
      screen.line(d0, hue.ink, PART)
    );
  };
  const tw = tile * 0.62;
  const ts = tile * 0.42;
  let s = '';
  s += face(slope(1), cB, tw, []);
  if (kind !== 'gable')
    s += view.frontal ? face(sideF(-1), cB, ts, []) + face(sideF(1), cB, ts, []) : face(sideF(-1), cL, ts, sl(-1));
  // right side: skirt and, on gables, the triangle wall with its barge boards
  const tri = (x: number, t0: number) => [
    pt(x, -b * (1 - t0), t0),
    ...seq(8, (t: number) => pt(x, -b * (1 - t0) * (1 - t), t0 + (1 - t0) * t)),
    ...seq(8, (t: number) => pt(x, b * (1 - t0) * t, 1 - (1 - t0) * t)),
  ];
  if (kind === 'gable') {
    const gw = o.gableWall || hue.plaster;
    const ix = a - (o.over ?? 16);
    s += screen.inked(polygon([...tri(ix, 0.04)]), T.side(gw), PART);
    const pen = view.side(ox + ix, oy, z + h * 0.46);
    s += pen.inked(oval(0, 0, 13, 11), T.side(rid), FINE) + pen.flat(oval(0, 0, 5, 4), trim);
  }
  if (kind !== 'gable' && !view.frontal)
    s += fascia(eaveS(1), T.side(hue.lacquer)) + face(sideF(1), cS, ts, sl(1)) + caps(sl(1), cS, ts * 0.5);
  if (kind === 'hipgable' && cut > tg && !view.frontal) {
    const ix = gx;
    s += screen.inked(polygon(tri(ix, tg)), T.side(o.gableWall || hue.cinnabar), PART);
    const pen = view.side(ox + ix, oy, z + h * 0.56);
    s += pen.inked(oval(0, 0, 8, 7), T.side(trim), FINE);
  }
  // ridges: one tube from the ridge down the verge and the hip, ending in a horn that points to the sky
  const rw = o.rw ?? 9;
  const horn = o.horn ?? [0, 0.3, 0.62, 0.85][rk];
  const k = view.mirrored ? -1 : 1;
  const run = (p: number, q: number) => {
    const L: Point[] = [];
    if (kind === 'gable' || (kind === 'hipgable' && cut === 1)) {
      const t0 = kind === 'gable' ? 0 : tg;
      const x0 = kind === 'gable' ? a : gx;
      L.push(
        ...seq(7, (t: number) => {
          const T1 = 1 - (1 - t0) * t;
          return pt(p * x0, q * b * (1 - T1), T1, 3);
        }),
      );
    }
    if (kind !== 'gable') {
      const t1 = kind === 'hipgable' ? Math.min(tg, cut) : cut;
      L.push(
        ...seq(7, (t: number) => {
          const u = t1 * (1 - t);
          return pt(p * sx(u), q * b * (1 - u), u, 3);
        }).slice(L.length ? 1 : 0),
      );
    }
    return L;
  };
  const ridge = (p: number, q: number) => {
    if (q === 1 && (p === -1 || view.frontal)) return '';
    const L = run(p, q); // the far left hip lies behind the roof
    const N = L.length;
    const e = L[N - 1];
    if (kind === 'gable') return tube(L, rw, rid);
    if (p === 1 && q === -1 && !view.frontal) {
      const H = `M${tenth(e[0] - 5 * k)} ${tenth(e[1] + 3)}Q${tenth(e[0] + 2 * k)} ${tenth(e[1] - 8 * horn)} ${tenth(e[0] + 10 * k)} ${tenth(e[1] - 22 * horn)}Q${tenth(e[0] + 15 * k)} ${tenth(e[1] - 6 * horn)} ${tenth(e[0] + 5 * k)} ${tenth(e[1] + 4)}Z`;
      const D = smooth(L);
      return (
        screen.line(D, hue.ink, rw + 2 * PART) +
        screen.inked(H, rid, 2 * PART) +
        screen.line(D, rid, rw) +
        screen.flat(H, rid) +
        screen.line(smooth(L.map((v) => [v[0] - rw * 0.12 * k, v[1] - rw * 0.2])), lighten(rid, 0.35), rw * 0.3)
      );
    }
    L.push(pt(p * a * 1.05, q * b * 1.05, 0, 6 + 4 * horn), pt(p * a * 1.085, q * b * 1.085, 0, 10 + 15 * horn));
    return taper(
      L,
      (t: number) => {
        const i = t * (L.length - 1);
        return i <= N - 1 ? rw : i < N + 0.5 ? rw * 0.86 : 4.5;
      },
      rid,
    );
  };
  s += ridge(-1, 1) + ridge(1, 1);
  // front slope
  s += fascia(eave(-1), hue.lacquer) + face(slope(-1), cF, tw, fl(-1));
  // one soft shade under the ridge, as a band
  if (cut === 1) {
    const t0 = 0.62;
    s += screen.flat(
      polygon([
        ...seq(8, (u: number) => {
          const x = (u * 2 - 1) * xr(t0);
          return pt(x, fy(-1, t0), t0);
        }),
        ...seq(6, (t: number) => {
          const q = t0 + (1 - t0) * t;
          return pt(xr(q), fy(-1, q), q);
        }),
        ...seq(6, (t: number) => {
          const q = 1 - (1 - t0) * t;
          return pt(-xr(q), fy(-1, q), q);
        }),
      ]),
      '#2c1c38',
      0.16,
    );
  }
  s += caps(fl(-1), cF, tw * 0.52);
  s += ridge(-1, -1) + ridge(1, -1);
  if (cut === 1) {
    if (kind === 'pyramid') {
      const q = pt(0, 0, 1);
      s += finial(q[0], q[1] + 2, o.fin ?? 1, trim);
    } else {
      const e = rl;
      const R = seq(10, (u: number) => {
        const x = (u * 2 - 1) * e;
        return pt(x, 0, 1, 6 + 5 * (A(x) / e) ** 4);
      });
      const L0 = R[0];
      const L1 = R[R.length - 1];
      const f = view.mirrored ? -1 : 1;
      s += tube([[L0[0] - 7 * f, L0[1] - 12], ...R, [L1[0] + 7 * f, L1[1] - 12]], rw + 4, rid);
      if (o.orn !== false) for (const q of [L0, L1]) s += screen.inked(oval(q[0], q[1] + 1, 7.5, 7.5), trim, FINE);
    }
  }
  return s;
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
  { w, d, h = 16, colour = hue.stone, step = 0, steps = 2, sx = 0, lip = true }: PlatformOptions,
) {
  let drawing = box(view, -w / 2, w / 2, -d / 2, d / 2, 0, h, colour, { sw: OUTER });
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
        sw: 2.8,
        top: lighten(colour, 0.5),
      });
    }
  return drawing;
}

/** Storey: a box of plaster or planks between posts, a painted beam on top, the eave's shadow under it. */
export function storey(view: View, o0: StoreyOptions) {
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
    w,
    d,
    h,
    z = 0,
    x = 0,
    y = 0,
    colour = hue.plaster,
    post = hue.cinnabar,
    bays = 3,
    baysS = 2,
    beam = hue.jade,
    dado = null,
    eaveShade = 20,
    pw = 11,
    planks = false,
    base = false,
  }: StoreyOptions,
) {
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
    s: drawing,
    F,
    S,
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
  { fr = hue.lacquer, lit = hue.lamp, nx = 3, ny = 3, sw = PART, kind = 'grid' } = {},
) => {
  if (!env.lit) lit = '#75808a';
  let drawing =
    pen.inked(rect(-w / 2, -h, w, h, 2), fr, sw) +
    pen.flat(rect(-w / 2 + 4, -h + 4, w - 8, h - 8), lit) +
    pen.flat(
      `M${-w / 2 + 4} ${-h + 4}L${w / 2 - 4} ${-h + 4}L${w / 2 - 4} ${-h + 11}L${-w / 2 + 4} ${-h + 11}Z`,
      darken(lit, 0.25),
    );
  if (kind === 'grid') {
    for (let i = 1; i < nx; i++) {
      const u = -w / 2 + (w * i) / nx;
      drawing += pen.line(`M${u} ${-h + 4}L${u} -4`, fr, 3);
    }
    for (let i = 1; i < ny; i++) {
      const v = (-h * i) / ny;
      drawing += pen.line(`M${-w / 2 + 4} ${v}L${w / 2 - 4} ${v}`, fr, 3);
    }
  } else
    drawing +=
      pen.line(`M${-w / 2 + 4} ${-h / 2}L0 ${-h + 4}L${w / 2 - 4} ${-h / 2}L0 -4Z`, fr, 3) +
      pen.line(`M0 ${-h + 4}L0 -4M${-w / 2 + 4} ${-h / 2}L${w / 2 - 4} ${-h / 2}`, fr, 3);
  return drawing;
};
export const roundWindow = (pen: Pen, r: number, { fr = hue.lacquer, lit = hue.lamp } = {}) =>
  pen.inked(oval(0, -r, r), fr, PART) +
  pen.flat(oval(0, -r, r - 5), env.lit ? lit : '#75808a') +
  pen.line(`M0 ${-2 * r + 4}L0 -4M${-r + 4} ${-r}L${r - 4} ${-r}`, fr, 3.2);
export const door = (
  pen: Pen,
  w: number,
  h: number,
  { colour = hue.cinnabar, fr = hue.lacquer, open = 0, studs = false, ring = true, inside = '#4a2a24' } = {},
) => {
  let drawing = pen.inked(rect(-w / 2 - 5, -h - 5, w + 10, h + 5, 2), fr, PART);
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

/** A lower roof that runs round an upper storey of w2 x d2. */
export function skirt(view: View, { w, d, z, h, w2, d2, ...o }: RoofOptions & { w2: number; d2: number }) {
  const t = 1 - d2 / d;
  const k = (w / 2 - w2 / 2) / ((d / 2) * t);
  return { s: roof(view, { w, d, z, h, kind: 'hip', hipk: k, cut: t, ...o }), z: z + h * t * (0.6 + 0.4 * t) };
}

/** The ground a building stands on: an uneven patch of earth or paving, and the shadow cast to the lower right. */
export function pad(
  view: View,
  { w = 250, d = 190, colour: earth = '#d8c193', rim: lawn = '#8fa35c', seed = 1, paved = false, x = 0, y = 0 } = {},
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
export const cast = (view: View, { w, d, h, x = 0, y = 0, opacity = 0.24 }: CastOptions) => {
  const P: Point[] = [];
  for (const a of [-1, 1])
    for (const b of [-1, 1]) {
      const q = view.point(x + (a * w) / 2, y + (b * d) / 2);
      P.push(q, [q[0] + h * 0.15 + 8, q[1] + h * 0.03]);
    }
  return `<g opacity="${opacity}">${screen.inked(polygon(hull(P)), '#2c1c38', 16, '#2c1c38')}</g>`;
};
