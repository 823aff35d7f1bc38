import { clamp, fade, gain, type Sound, SR, samples, TAU, toDb } from './signal';

export interface Partial {
  f: number;
  a: number;
  /** Seconds until it has fallen by 60 dB. */
  t60: number;
  /** Phase. */
  p?: number;
  /** Seconds until a late partial has come up. */
  rise?: number;
}

/** A sum of dying sines, the heart of every string, bell and drum. */
export function modal(parts: Partial[], sec: number, attack = 0.0008): Sound {
  const out = new Float32Array(samples(sec)),
    N = out.length;
  let top = 0;
  for (const m of parts) top = Math.max(top, Math.abs(m.a));
  const one = (f: number, a: number, t60: number, p: number) => {
    const w = (TAU * f) / SR,
      r = Math.exp(-6.9078 / (t60 * SR)),
      k1 = 2 * r * Math.cos(w),
      k2 = r * r;
    const end = Math.min(N, Math.ceil(t60 * SR * clamp(1.35 + toDb(Math.abs(a) / top) / 60, 0.05, 1.35)));
    let y1 = (a / r) * Math.sin(p - w),
      y2 = (a / k2) * Math.sin(p - 2 * w);
    for (let i = 0; i < end; i++) {
      const y = k1 * y1 - k2 * y2;
      y2 = y1;
      y1 = y;
      out[i] += y;
    }
  };
  for (const { f, a, t60, p = 0, rise = 0 } of parts) {
    if (f > SR * 0.45 || f < 20 || !a) continue;
    one(f, a, t60, p);
    if (rise) one(f, -a, 1 / (1 / t60 + 2.2 / rise), p);
  }
  return fade(out, attack, Math.min(0.03, sec / 5));
}

/** Plays `x` at a changing speed: `cents(t)` is the bend in cents at second t. */
export function bend(x: Sound, cents: (seconds: number) => number): Sound {
  const out = new Float32Array(x.length),
    N = x.length - 2;
  let pos = 0,
    ratio = 1;
  for (let i = 0; i < out.length; i++) {
    if (i % 16 === 0) ratio = 2 ** (cents(i / SR) / 1200);
    const k = pos | 0;
    if (k >= N) break;
    const f = pos - k,
      a = k ? x[k - 1] : 0,
      b = x[k],
      c = x[k + 1],
      d = x[k + 2];
    out[i] = b + 0.5 * f * (c - a + f * (2 * a - 5 * b + 4 * c - d + f * (3 * (b - c) + d - a)));
    pos += ratio;
  }
  return out;
}

/** Loudness weight of a frequency on a small speaker: keeps high and low notes of one instrument level. */
export const ear = (f: number) => ((f * f) / (f * f + 125 * 125)) * (1 + (0.55 * (f * f)) / (f * f + 1700 * 1700));
export type Hump = [hertz: number, width: number, db: number];
/** What a body's own resonance adds at a frequency. */
export const hump = (f: number, [fc, width, db]: Hump) => gain(db / (1 + ((f - fc) / width) ** 2));
