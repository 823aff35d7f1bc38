/** Buffers of sound: mono, 44.1 kHz. Everything is computed, nothing is sampled, and the same seed gives the same sound. */
import { diceFrom } from '@engine/core/random';

/** One channel of sound. */
export type Sound = Float32Array<ArrayBuffer>;
/** Two channels, left and right. */
export type Stereo = [Sound, Sound];

/** Samples a second. */
export const SR = 44100;
export const TAU = Math.PI * 2;

/** Midi note number to hertz (69 = A4 = 440). */
export const hz = (midi: number) => 440 * 2 ** ((midi - 69) / 12);
export const gain = (db: number) => 10 ** (db / 20);
export const toDb = (x: number) => 20 * Math.log10(Math.max(x, 1e-9));
export const clamp = (x: number, lo: number, hi: number) => Math.min(Math.max(x, lo), hi);
/** From 0 to 1 with soft ends. */
export const smooth = (x: number) => {
  const t = clamp(x, 0, 1);
  return t * t * (3 - 2 * t);
};
export const samples = (sec: number) => Math.round(sec * SR);
export const silence = (sec: number): Sound => new Float32Array(samples(sec));

/** A repeatable source of numbers in 0..1. */
export const dice = (seed = 1) => diceFrom(seed * 2654435761);

/** Adds `src` to `dst` from second `at`; with `loop` what runs over the end comes in at the start. */
export function add(dst: Sound, src: Sound, at = 0, g = 1, loop = false): Sound {
  const L = dst.length;
  let i = Math.round(at * SR);
  if (loop) i = ((i % L) + L) % L;
  for (let k = 0; k < src.length; k++, i++) {
    if (i >= L) {
      if (!loop) break;
      i = 0;
    }
    if (i >= 0) dst[i] += src[k] * g;
  }
  return dst;
}

/** Raised-cosine fades at both ends (seconds), in place. */
export function fade(x: Sound, inSec = 0.001, outSec = 0.01): Sound {
  const a = Math.min(samples(inSec), x.length),
    b = Math.min(samples(outSec), x.length);
  for (let i = 0; i < a; i++) x[i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / a);
  for (let i = 0; i < b; i++) x[x.length - 1 - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / b);
  return x;
}

export function scale(x: Sound, g: number): Sound {
  for (let i = 0; i < x.length; i++) x[i] *= g;
  return x;
}
