import { dice, fade, type Sound, SR, silence, smooth, TAU } from './signal';

export type Biquad = [b0: number, b1: number, b2: number, a1: number, a2: number];
type FilterKind = 'low' | 'high' | 'band' | 'peak' | 'lowshelf' | 'highshelf';

/** The numbers of a filter with one corner or hump at `f` hertz. */
export function biquad(type: FilterKind, f: number, q = Math.SQRT1_2, db = 0): Biquad {
  const w = (TAU * f) / SR,
    c = Math.cos(w),
    al = Math.sin(w) / (2 * q),
    A = 10 ** (db / 40),
    r = 2 * Math.sqrt(A) * al;
  const k = {
    low: [(1 - c) / 2, 1 - c, (1 - c) / 2, 1 + al, -2 * c, 1 - al],
    high: [(1 + c) / 2, -1 - c, (1 + c) / 2, 1 + al, -2 * c, 1 - al],
    band: [al, 0, -al, 1 + al, -2 * c, 1 - al],
    peak: [1 + al * A, -2 * c, 1 - al * A, 1 + al / A, -2 * c, 1 - al / A],
    lowshelf: [
      A * (A + 1 - (A - 1) * c + r),
      2 * A * (A - 1 - (A + 1) * c),
      A * (A + 1 - (A - 1) * c - r),
      A + 1 + (A - 1) * c + r,
      -2 * (A - 1 + (A + 1) * c),
      A + 1 + (A - 1) * c - r,
    ],
    highshelf: [
      A * (A + 1 + (A - 1) * c + r),
      -2 * A * (A - 1 + (A + 1) * c),
      A * (A + 1 + (A - 1) * c - r),
      A + 1 - (A - 1) * c + r,
      2 * (A - 1 - (A + 1) * c),
      A + 1 - (A - 1) * c - r,
    ],
  }[type];
  return [k[0] / k[3], k[1] / k[3], k[2] / k[3], k[4] / k[3], k[5] / k[3]];
}

/** Runs a biquad over `x` in place; with `loop` the filter is first warmed up on the last second. */
export function filter(x: Sound, [b0, b1, b2, a1, a2]: Biquad, loop = false): Sound {
  let x1 = 0,
    x2 = 0,
    y1 = 0,
    y2 = 0;
  const run = (i: number, write: boolean) => {
    const v = x[i],
      y = b0 * v + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    x2 = x1;
    x1 = v;
    y2 = y1;
    y1 = Math.abs(y) < 1e-25 ? 0 : y;
    if (write) x[i] = y;
  };
  if (loop) for (let i = Math.max(0, x.length - SR); i < x.length; i++) run(i, false);
  for (let i = 0; i < x.length; i++) run(i, true);
  return x;
}

export function noise(sec: number, seed = 1): Sound {
  const r = dice(seed),
    x = silence(sec);
  for (let i = 0; i < x.length; i++) x[i] = r() + r() + r() + r() - 2;
  return x;
}

export interface Gust {
  sec: number;
  /** Colour in hertz, or how it moves over the time from 0 to 1. */
  f: number | ((time: number) => number);
  q?: number;
  attack?: number;
  fall?: number;
  seed?: number;
  /** Strength over the time from 0 to 1, instead of attack and fall. */
  curve?: (time: number) => number;
}

/** Filtered noise with an attack, a hold and an exponential fall: breath, cloth, sticks, whooshes.
 *  `f` may be a function of time 0..1 for a moving colour. */
export function gust({ sec, f, q = 1, attack = 0.01, fall = sec / 4, seed = 1, curve }: Gust): Sound {
  const x = noise(sec, seed),
    freq = typeof f === 'function' ? f : () => f,
    k = 1 / q;
  let a1 = 0,
    b1 = 0,
    a2 = 0,
    b2 = 0,
    g = 0,
    h = 0;
  for (let i = 0; i < x.length; i++) {
    const t = i / SR;
    if (i % 16 === 0) {
      g = Math.tan((Math.PI * Math.min(freq(t / sec), 12000)) / SR);
      h = 1 / (1 + g * (g + k));
    }
    // the same band twice over: air, not hiss
    const v1 = (a1 + g * (x[i] - b1)) * h,
      w1 = b1 + g * v1;
    a1 = 2 * v1 - a1;
    b1 = 2 * w1 - b1;
    const v2 = (a2 + g * (v1 * k - b2)) * h,
      w2 = b2 + g * v2;
    a2 = 2 * v2 - a2;
    b2 = 2 * w2 - b2;
    const env = curve ? curve(t / sec) : t < attack ? smooth(t / attack) : Math.exp(-(t - attack) / fall);
    x[i] = v2 * k * env * 1.5;
  }
  return fade(x, 0.0005, Math.min(0.02, sec / 4));
}
