import { biquad, filter, noise } from './filters';
import { modal, type Partial } from './modal';
import { dice, fade, hz, SR, type Stereo, samples, scale, smooth, TAU } from './signal';

export interface Room {
  t60?: number;
  size?: number;
  dark?: number;
  seed?: number;
  width?: number;
  low?: number;
}

/** A room as a stereo response of energy 1: early echoes off walls, then a dense tail that darkens. */
export function room({ t60 = 0.5, size = 1, dark = 3500, seed = 1, width = 0.7, low = 180 }: Room = {}): Stereo {
  const sec = Math.min(t60 * 1.1, 4),
    a = noise(sec, seed),
    b = noise(sec, seed + 1),
    rnd = dice(seed + 2),
    N = a.length;
  const L = new Float32Array(N),
    R = new Float32Array(N);
  let fl = 0,
    fr = 0;
  for (let i = 0; i < N; i++) {
    const t = i / SR,
      k = 1 - Math.exp((-TAU * (dark * 0.22 + dark * 2 * Math.exp((-4 * t) / t60))) / SR);
    const e = Math.exp((-6.9078 * t) / t60) * smooth(t / (0.02 * size)) * 0.5;
    fl += k * (a[i] - fl);
    fr += k * (a[i] * (1 - width) + b[i] * width - fr);
    L[i] = fl * e;
    R[i] = fr * e;
  }
  for (let i = 0; i < 9; i++) {
    const t = (0.004 + 0.045 * ((i + 0.6 * rnd()) / 9) ** 1.2) * size,
      g = (0.85 / (1 + i * 0.45)) * (rnd() < 0.5 ? -1 : 1),
      p = 0.5 + (rnd() - 0.5) * width;
    const at = samples(t);
    for (let j = 0; j < 6; j++) {
      L[at + j] += g * (1 - p) * 0.5 * 0.6 ** j;
      R[at + j] += g * p * 0.5 * 0.6 ** j;
    }
  }
  for (const x of [L, R]) {
    filter(x, biquad('high', low, 0.6));
    fade(x, 0.0002, sec * 0.2);
  }
  let e = 0;
  for (let i = 0; i < N; i++) e += L[i] * L[i] + R[i] * R[i];
  scale(L, Math.SQRT2 / Math.sqrt(e));
  scale(R, Math.SQRT2 / Math.sqrt(e));
  return [L, R];
}

/** Resonance of the zither's other strings. */
export function sympathy(midis: number[], { ring = 2.6, seed = 4 } = {}): Stereo {
  const rnd = dice(seed),
    parts: Partial[] = [],
    other: Partial[] = [];
  for (const m of midis)
    for (let n = 1; n < 5; n++) {
      const f = hz(m) * n,
        t60 = (ring * 0.75 ** ((m - 57) / 12)) / n ** 0.6;
      parts.push({ f: f * (0.9993 + 0.0014 * rnd()), a: 1 / n / Math.sqrt(t60), t60, p: rnd() * TAU });
      other.push({ f: f * (0.9993 + 0.0014 * rnd()), a: 1 / n / Math.sqrt(t60), t60, p: rnd() * TAU });
    }
  const pair: Stereo = [modal(parts, ring, 0.03), modal(other, ring, 0.03)];
  let e = 0;
  for (const x of pair) for (const v of x) e += v * v;
  for (const x of pair) scale(x, Math.SQRT2 / Math.sqrt(e));
  return pair;
}
