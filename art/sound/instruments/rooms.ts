/*
 * Builds stereo impulse responses from seeded random numbers, one from filtered noise and echoes,
 * the other from decaying partials. Both end by scaling the two ears with one shared factor, which
 * keeps their balance and brings the summed squares to 2, or 1 per ear on average.
 */
import { biquad, filter, noise } from './filters';
import { modal, type Partial } from './modal';
import { dice, fade, hz, SR, type Stereo, samples, scale, smooth, TAU } from './signal';

export interface Room {
  t60?: number;
  size?: number;
  dark?: number;
  seed?: number;
  /**
   * At 0 both ears get the same noise and centred echoes; at 1 their noise is independent.
   */
  width?: number;
  low?: number;
}

/** A room as a stereo response of energy 1: early echoes off walls, then a dense tail that darkens. */
export function room({ t60 = 0.5, size = 1, dark = 3500, seed = 1, width = 0.7, low = 180 }: Room = {}): Stereo {
  const sec = Math.min(t60 * 1.1, 4),
    first = noise(sec, seed),
    second = noise(sec, seed + 1),
    rnd = dice(seed + 2),
    length = first.length;
  const left = new Float32Array(length),
    right = new Float32Array(length);
  let fl = 0,
    fr = 0;
  for (let i = 0; i < length; i++) {
    // The low-pass corner slides from 2.22 to 0.22 times dark: at 3500, from 7770 Hz towards 770
    // Hz.
    const time = i / SR,
      share = 1 - Math.exp((-TAU * (dark * 0.22 + dark * 2 * Math.exp((-4 * time) / t60))) / SR);
    const strength = Math.exp((-6.9078 * time) / t60) * smooth(time / (0.02 * size)) * 0.5;
    fl += share * (first[i] - fl);
    fr += share * (first[i] * (1 - width) + second[i] * width - fr);
    left[i] = fl * strength;
    right[i] = fr * strength;
  }
  for (let i = 0; i < 9; i++) {
    // Each echo draws time, sign and side in this order; another order would change the room a
    // seed gives. The jitter of 0.6 stays inside a slot, so echoes keep their sequence.
    const time = (0.004 + 0.045 * ((i + 0.6 * rnd()) / 9) ** 1.2) * size,
      volume = (0.85 / (1 + i * 0.45)) * (rnd() < 0.5 ? -1 : 1),
      side = 0.5 + (rnd() - 0.5) * width;
    const at = samples(time);
    for (let j = 0; j < 6; j++) {
      left[at + j] += volume * (1 - side) * 0.5 * 0.6 ** j;
      right[at + j] += volume * side * 0.5 * 0.6 ** j;
    }
  }
  for (const channel of [left, right]) {
    filter(channel, biquad('high', low, 0.6));
    fade(channel, 0.0002, sec * 0.2);
  }
  // Measured after the filter and fade, since both change the energy.
  let energy = 0;
  for (let i = 0; i < length; i++) energy += left[i] * left[i] + right[i] * right[i];
  scale(left, Math.SQRT2 / Math.sqrt(energy));
  scale(right, Math.SQRT2 / Math.sqrt(energy));
  return [left, right];
}

/** Resonance of the zither's other strings. */
export function sympathy(midis: number[], { ring = 2.6, seed = 4 } = {}): Stereo {
  const rnd = dice(seed),
    parts: Partial[] = [],
    other: Partial[] = [];
  for (const midi of midis)
    for (let harmonic = 1; harmonic < 5; harmonic++) {
      const hertz = hz(midi) * harmonic,
        t60 = (ring * 0.75 ** ((midi - 57) / 12)) / harmonic ** 0.6;
      // A decaying sine's energy grows with strength squared times t60, so dividing by the root
      // keeps long partials from dominating. The ears differ in detuning, within 0.07 %, and in
      // phase.
      parts.push({
        hertz: hertz * (0.9993 + 0.0014 * rnd()),
        strength: 1 / harmonic / Math.sqrt(t60),
        t60,
        phase: rnd() * TAU,
      });
      other.push({
        hertz: hertz * (0.9993 + 0.0014 * rnd()),
        strength: 1 / harmonic / Math.sqrt(t60),
        t60,
        phase: rnd() * TAU,
      });
    }
  const pair: Stereo = [modal(parts, ring, 0.03), modal(other, ring, 0.03)];
  let energy = 0;
  for (const channel of pair) for (const value of channel) energy += value * value;
  for (const channel of pair) scale(channel, Math.SQRT2 / Math.sqrt(energy));
  return pair;
}
