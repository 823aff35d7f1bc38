import { clamp, fade, gain, type Sound, SR, samples, TAU, toDb } from './signal';

export interface Partial {
  hertz: number;
  strength: number;
  /** Seconds until it has fallen by 60 dB. */
  t60: number;
  /** Phase. */
  phase?: number;
  /** Seconds until a late partial has come up. */
  rise?: number;
}

/** A sum of dying sines, the heart of every string, bell and drum. */
export function modal(parts: Partial[], sec: number, attack = 0.0008): Sound {
  const out = new Float32Array(samples(sec)),
    length = out.length;
  let top = 0;
  for (const partial of parts) top = Math.max(top, Math.abs(partial.strength));
  const one = (hertz: number, strength: number, t60: number, phase: number) => {
    const angle = (TAU * hertz) / SR,
      decay = Math.exp(-6.9078 / (t60 * SR)),
      k1 = 2 * decay * Math.cos(angle),
      k2 = decay * decay;
    const end = Math.min(length, Math.ceil(t60 * SR * clamp(1.35 + toDb(Math.abs(strength) / top) / 60, 0.05, 1.35)));
    let y1 = (strength / decay) * Math.sin(phase - angle),
      y2 = (strength / k2) * Math.sin(phase - 2 * angle);
    for (let i = 0; i < end; i++) {
      const value = k1 * y1 - k2 * y2;
      y2 = y1;
      y1 = value;
      out[i] += value;
    }
  };
  for (const { hertz, strength, t60, phase = 0, rise = 0 } of parts) {
    if (hertz > SR * 0.45 || hertz < 20 || !strength) continue;
    one(hertz, strength, t60, phase);
    if (rise) one(hertz, -strength, 1 / (1 / t60 + 2.2 / rise), phase);
  }
  return fade(out, attack, Math.min(0.03, sec / 5));
}

/** Plays a sound at a changing speed: `cents(t)` is the bend in cents at second t. */
export function bend(sound: Sound, cents: (seconds: number) => number): Sound {
  const out = new Float32Array(sound.length),
    last = sound.length - 2;
  let pos = 0,
    ratio = 1;
  for (let i = 0; i < out.length; i++) {
    if (i % 16 === 0) ratio = 2 ** (cents(i / SR) / 1200);
    const place = pos | 0;
    if (place >= last) break;
    const part = pos - place,
      before = place ? sound[place - 1] : 0,
      from = sound[place],
      to = sound[place + 1],
      after = sound[place + 2];
    out[i] =
      from +
      0.5 *
        part *
        (to - before + part * (2 * before - 5 * from + 4 * to - after + part * (3 * (from - to) + after - before)));
    pos += ratio;
  }
  return out;
}

/** Loudness weight of a frequency on a small speaker: keeps high and low notes of one instrument level. */
export const ear = (hertz: number) =>
  ((hertz * hertz) / (hertz * hertz + 125 * 125)) * (1 + (0.55 * (hertz * hertz)) / (hertz * hertz + 1700 * 1700));
export type Hump = [hertz: number, width: number, db: number];
/** What a body's own resonance adds at a frequency. */
export const hump = (hertz: number, [fc, width, db]: Hump) => gain(db / (1 + ((hertz - fc) / width) ** 2));
