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
export const toDb = (level: number) => 20 * Math.log10(Math.max(level, 1e-9));
export const clamp = (value: number, lo: number, hi: number) => Math.min(Math.max(value, lo), hi);
/** From 0 to 1 with soft ends. */
export const smooth = (value: number) => {
  const part = clamp(value, 0, 1);
  return part * part * (3 - 2 * part);
};
export const samples = (sec: number) => Math.round(sec * SR);
export const silence = (sec: number): Sound => new Float32Array(samples(sec));

/** A repeatable source of numbers in 0..1. */
export const dice = (seed = 1) => diceFrom(seed * 2654435761);

/** Adds `src` to `dst` from second `at`; with `loop` what runs over the end comes in at the start. */
export function add(dst: Sound, src: Sound, at = 0, volume = 1, loop = false): Sound {
  const length = dst.length;
  let i = Math.round(at * SR);
  if (loop) i = ((i % length) + length) % length;
  for (let from = 0; from < src.length; from++, i++) {
    if (i >= length) {
      if (!loop) break;
      i = 0;
    }
    if (i >= 0) dst[i] += src[from] * volume;
  }
  return dst;
}

/** Raised-cosine fades at both ends (seconds), in place. */
export function fade(sound: Sound, inSec = 0.001, outSec = 0.01): Sound {
  const rise = Math.min(samples(inSec), sound.length),
    fall = Math.min(samples(outSec), sound.length);
  for (let i = 0; i < rise; i++) sound[i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / rise);
  for (let i = 0; i < fall; i++) sound[sound.length - 1 - i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / fall);
  return sound;
}

export function scale(sound: Sound, volume: number): Sound {
  for (let i = 0; i < sound.length; i++) sound[i] *= volume;
  return sound;
}
