import { dice, fade, type Sound, SR, silence, smooth, TAU } from './signal';

export type Biquad = [b0: number, b1: number, b2: number, a1: number, a2: number];
type FilterKind = 'low' | 'high' | 'band' | 'peak' | 'lowshelf' | 'highshelf';

/** The numbers of a filter with one corner or hump at so many hertz. */
export function biquad(type: FilterKind, hertz: number, narrow = Math.SQRT1_2, db = 0): Biquad {
  const angle = (TAU * hertz) / SR,
    cosine = Math.cos(angle),
    al = Math.sin(angle) / (2 * narrow),
    amplitude = 10 ** (db / 40),
    root = 2 * Math.sqrt(amplitude) * al;
  const terms = {
    low: [(1 - cosine) / 2, 1 - cosine, (1 - cosine) / 2, 1 + al, -2 * cosine, 1 - al],
    high: [(1 + cosine) / 2, -1 - cosine, (1 + cosine) / 2, 1 + al, -2 * cosine, 1 - al],
    band: [al, 0, -al, 1 + al, -2 * cosine, 1 - al],
    peak: [1 + al * amplitude, -2 * cosine, 1 - al * amplitude, 1 + al / amplitude, -2 * cosine, 1 - al / amplitude],
    lowshelf: [
      amplitude * (amplitude + 1 - (amplitude - 1) * cosine + root),
      2 * amplitude * (amplitude - 1 - (amplitude + 1) * cosine),
      amplitude * (amplitude + 1 - (amplitude - 1) * cosine - root),
      amplitude + 1 + (amplitude - 1) * cosine + root,
      -2 * (amplitude - 1 + (amplitude + 1) * cosine),
      amplitude + 1 + (amplitude - 1) * cosine - root,
    ],
    highshelf: [
      amplitude * (amplitude + 1 + (amplitude - 1) * cosine + root),
      -2 * amplitude * (amplitude - 1 + (amplitude + 1) * cosine),
      amplitude * (amplitude + 1 + (amplitude - 1) * cosine - root),
      amplitude + 1 - (amplitude - 1) * cosine + root,
      2 * (amplitude - 1 - (amplitude + 1) * cosine),
      amplitude + 1 - (amplitude - 1) * cosine - root,
    ],
  }[type];
  return [terms[0] / terms[3], terms[1] / terms[3], terms[2] / terms[3], terms[4] / terms[3], terms[5] / terms[3]];
}

/** Runs a biquad over a sound in place; with `loop` the filter is first warmed up on the last second. */
export function filter(sound: Sound, [b0, b1, b2, a1, a2]: Biquad, loop = false): Sound {
  let x1 = 0,
    x2 = 0,
    y1 = 0,
    y2 = 0;
  const run = (i: number, write: boolean) => {
    const value = sound[i],
      result = b0 * value + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
    x2 = x1;
    x1 = value;
    y2 = y1;
    y1 = Math.abs(result) < 1e-25 ? 0 : result;
    if (write) sound[i] = result;
  };
  if (loop) for (let i = Math.max(0, sound.length - SR); i < sound.length; i++) run(i, false);
  for (let i = 0; i < sound.length; i++) run(i, true);
  return sound;
}

export function noise(sec: number, seed = 1): Sound {
  const roll = dice(seed),
    sound = silence(sec);
  for (let i = 0; i < sound.length; i++) sound[i] = roll() + roll() + roll() + roll() - 2;
  return sound;
}

export interface Gust {
  sec: number;
  /** Colour in hertz, or how it moves over the time from 0 to 1. */
  hertz: number | ((time: number) => number);
  narrow?: number;
  attack?: number;
  fall?: number;
  seed?: number;
  /** Strength over the time from 0 to 1, instead of attack and fall. */
  curve?: (time: number) => number;
}

/** Filtered noise with an attack, a hold and an exponential fall: breath, cloth, sticks, whooshes.
 *  `hertz` may be a function of time 0..1 for a moving colour. */
export function gust({ sec, hertz, narrow = 1, attack = 0.01, fall = sec / 4, seed = 1, curve }: Gust): Sound {
  const sound = noise(sec, seed),
    freq = typeof hertz === 'function' ? hertz : () => hertz,
    damping = 1 / narrow;
  let a1 = 0,
    b1 = 0,
    a2 = 0,
    b2 = 0,
    slope = 0,
    share = 0;
  for (let i = 0; i < sound.length; i++) {
    const time = i / SR;
    if (i % 16 === 0) {
      slope = Math.tan((Math.PI * Math.min(freq(time / sec), 12000)) / SR);
      share = 1 / (1 + slope * (slope + damping));
    }
    // the same band twice over: air, not hiss
    const v1 = (a1 + slope * (sound[i] - b1)) * share,
      w1 = b1 + slope * v1;
    a1 = 2 * v1 - a1;
    b1 = 2 * w1 - b1;
    const v2 = (a2 + slope * (v1 * damping - b2)) * share,
      w2 = b2 + slope * v2;
    a2 = 2 * v2 - a2;
    b2 = 2 * w2 - b2;
    const env = curve ? curve(time / sec) : time < attack ? smooth(time / attack) : Math.exp(-(time - attack) / fall);
    sound[i] = v2 * damping * env * 1.5;
  }
  return fade(sound, 0.0005, Math.min(0.02, sec / 4));
}
