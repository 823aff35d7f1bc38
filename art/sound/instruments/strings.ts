import { gust } from './filters';
import { bend, ear, type Hump, hump, modal, type Partial } from './modal';
import { add, dice, fade, hz, type Sound, silence } from './signal';

// Strings. pos: where the string is plucked (share of its length). nail: width of the nail.
// stiff: inharmonicity at A3. ring: seconds for the fundamental of A3 to fall 60 dB, and how much
// shorter an octave higher. dull: how much faster high partials die. body: humps [hz, width, dB].
interface StringInstrument {
  pos: number;
  nail: number;
  stiff: number;
  ring: [number, number];
  dull: number;
  low: number;
  high: number;
  click: number;
  knock: number;
  body: Hump[];
  box: [hertz: number, t60: number][];
}
export type StringName = 'guzheng' | 'pipa' | 'ruan';
export const STRINGS: Record<StringName, StringInstrument> = {
  guzheng: {
    pos: 0.128,
    nail: 0.012,
    stiff: 1.1e-4,
    ring: [7.6, 0.72],
    dull: 0.16,
    low: 120,
    high: 6500,
    click: 0.07,
    knock: 0.08,
    body: [
      [190, 50, 3],
      [330, 70, 3],
      [560, 120, 2.5],
      [1150, 300, 2],
    ],
    box: [
      [112, 0.16],
      [196, 0.13],
      [318, 0.09],
      [472, 0.06],
    ],
  },
  pipa: {
    pos: 0.095,
    nail: 0.006,
    stiff: 2e-4,
    ring: [2.6, 0.74],
    dull: 0.5,
    low: 210,
    high: 6500,
    click: 0.12,
    knock: 0.14,
    body: [
      [260, 70, 2],
      [430, 90, 3],
      [800, 200, 4],
      [1600, 450, 3],
    ],
    box: [
      [235, 0.07],
      [405, 0.055],
      [690, 0.04],
      [1010, 0.025],
    ],
  },
  ruan: {
    pos: 0.17,
    nail: 0.022,
    stiff: 1.3e-4,
    ring: [3, 0.68],
    dull: 0.8,
    low: 110,
    high: 2800,
    click: 0.03,
    knock: 0.1,
    body: [
      [165, 45, 3],
      [290, 70, 3],
      [520, 150, 2.5],
    ],
    box: [
      [104, 0.1],
      [176, 0.09],
      [300, 0.06],
    ],
  },
};

export interface Pluck {
  /** Length. */
  sec?: number;
  /** How the string is pressed, in cents over the seconds. */
  cents?: (seconds: number) => number;
  /** From 0, nail, to 1, flesh. */
  soft?: number;
  /** Touched in the middle: a flageolet. */
  harmonic?: boolean;
  seed?: number;
}

/** One plucked note. */
export function pluck(name: StringName, midi: number, vel = 0.7, opts: Pluck = {}): Sound {
  const instrument = STRINGS[name],
    f0 = hz(midi),
    rnd = dice((opts.seed ?? 1) * 131 + midi);
  const oct = (midi - 57) / 12,
    t1 = instrument.ring[0] * instrument.ring[1] ** oct,
    stiffness = instrument.stiff * 2 ** (oct * 0.9);
  const sec = Math.min(opts.sec ?? t1 * 1.1, t1 * 1.2 + 0.1);
  const soft = opts.soft ?? 0,
    pos = instrument.pos * (1 + 0.35 * soft) * (0.94 + 0.12 * rnd());
  const cut = instrument.high * (0.45 + 0.75 * vel) * (1 - 0.5 * soft),
    parts: Partial[] = [];
  let power = 0;
  for (let harmonic = 1; harmonic < 60; harmonic++) {
    const hertz = harmonic * f0 * Math.sqrt((1 + stiffness * harmonic * harmonic) / (1 + stiffness));
    if (hertz > 12000) break;
    if (opts.harmonic && harmonic % 2) continue;
    let strength =
      (Math.sin(Math.PI * harmonic * pos) / harmonic ** 0.85) * Math.exp(-((harmonic * instrument.nail * 2.2) ** 2));
    strength *= (hertz * hertz) / (hertz * hertz + instrument.low * instrument.low) / (1 + (hertz / cut) ** 2);
    for (const resonance of instrument.body) strength *= hump(hertz, resonance);
    const t60 = 1 / (1 / t1 + instrument.dull * ((hertz / 1000) ** 1.6 - (f0 / 1000) ** 1.6) * (0.9 + 0.2 * rnd()));
    power += (strength * ear(hertz)) ** 2 * Math.min(1, 0.2 * t60 + 0.35); // what the ear gathers in the first moments
    // two planes of vibration: one gives its energy to the wood quickly, the other keeps it
    if (harmonic < 14) {
      parts.push(
        { hertz, strength: strength * 0.68, t60: t60 * 0.74 },
        { hertz: hertz + 0.1 + 0.3 * rnd(), strength: strength * 0.36, t60: t60 * 1.25 },
      );
    } else parts.push({ hertz, strength, t60 });
  }
  const norm = (0.2 * vel ** 1.3) / Math.sqrt(power);
  for (const partial of parts) partial.strength *= norm;
  for (const [hertz, t60] of instrument.box)
    parts.push({
      hertz: hertz * (0.98 + 0.04 * rnd()),
      strength: 0.2 * instrument.knock * vel ** 1.5 * (1 - 0.4 * soft),
      t60,
      phase: 0.4,
    });
  let sound = modal(parts, sec, 0.0009);
  // a hard pluck stretches the string: it starts a few cents sharp
  const sharp = 9 * vel * vel,
    press = opts.cents;
  sound = bend(sound, (time) => sharp * Math.exp(-time / 0.05) + (press ? press(time) : 0));
  const tick = gust({
    sec: 0.012,
    hertz: name === 'ruan' ? 1300 : 2300,
    narrow: 0.8,
    attack: 0.0008,
    fall: 0.0022,
    seed: midi + (opts.seed ?? 1),
  });
  add(sound, tick, 0, instrument.click * vel * vel * (1 - 0.8 * soft));
  return fade(sound, 0.0003, Math.min(0.05, sec / 3));
}

/** The wheel of five fingers on the pipa: many light strokes that make one long note. */
export function wheel(name: StringName, midi: number, sec: number, vel = 0.6, { seed = 1, rate = 12.5 } = {}): Sound {
  const swell = (part: number) => 0.82 + 0.18 * Math.sin(Math.PI * part);
  const rnd = dice(seed * 77 + midi),
    out = silence(sec + 0.35),
    finger = [1, 0.8, 0.86, 0.78, 0.9];
  const count = Math.max(2, Math.round(sec * rate));
  for (let i = 0; i < count; i++) {
    const at = (i / count) * sec + (i ? (rnd() - 0.5) * 0.008 : 0);
    const strength = vel * finger[i % 5] * swell(i / count) * (0.95 + 0.1 * rnd());
    const next = i < count - 1 ? sec / count + 0.012 : 0.34;
    const stroke = pluck(name, midi, strength, { sec: next, soft: i ? 0.25 : 0, seed: seed + i });
    add(out, fade(stroke, 0.0004, Math.min(0.014, next / 3)), at);
  }
  return out;
}
