import { ear, hump } from './modal';
import { clamp, dice, fade, gain, hz, type Sound, SR, samples, smooth, TAU } from './signal';

// Winds and the bow share one engine: a line of notes becomes curves of pitch, strength and noise.
// tone(hertz, harmonic): its strength as blown or bowed; tilt(hertz, loud): what the body makes of it. dip: how far the sound falls between slurred notes.
const membrane = (hertz: number) => gain(3.5 / (1 + ((hertz - 2400) / 1200) ** 2));
interface Voice {
  glide: number;
  dip: number;
  attack: number;
  release: number;
  vib: [rate: number, cents: number, strength: number];
  breath: number;
  air: number;
  /** The grain of the bow. */
  rosin?: number;
  scoop: number;
  jitter: number;
  top: number;
  swell: number;
  tone: (hertz: number, harmonic: number) => number;
  tilt: (hertz: number, loud: number) => number;
}
export type VoiceName = 'dizi' | 'xiao' | 'erhu';
export const VOICES: Record<VoiceName, Voice> = {
  dizi: {
    glide: 0.018,
    dip: 0.32,
    attack: 0.028,
    release: 0.07,
    vib: [5.3, 13, 0.16],
    breath: 0.055,
    air: 0.016,
    scoop: -35,
    jitter: 3,
    top: 11000,
    swell: 0.16,
    tone: (_hertz, harmonic) => [0, 1, 0.75, 0.5, 0.34, 0.26, 0.2, 0.16, 0.13][harmonic] ?? 1 / harmonic,
    tilt: (hertz, loud) => (membrane(hertz) * 0.6 + 0.2) / (1 + (hertz / (3200 + 2800 * loud)) ** 2),
  },
  xiao: {
    glide: 0.03,
    dip: 0.22,
    attack: 0.07,
    release: 0.13,
    vib: [4.6, 16, 0.2],
    breath: 0.12,
    air: 0.022,
    scoop: -45,
    jitter: 3.5,
    top: 7000,
    swell: 0.2,
    tone: (_hertz, harmonic) => [0, 1, 0.34, 0.22, 0.09, 0.06, 0.035][harmonic] ?? 0.02,
    tilt: (hertz, loud) => 1 / (1 + (hertz / (1900 + 1900 * loud)) ** 2),
  },
  erhu: {
    glide: 0.06,
    dip: 0.16,
    attack: 0.055,
    release: 0.09,
    vib: [5.7, 26, 0.1],
    breath: 0,
    air: 0,
    rosin: 0.035,
    scoop: -60,
    jitter: 4,
    top: 10000,
    swell: 0.26,
    tone: (_hertz, harmonic) => 1 / harmonic,
    tilt: (hertz, loud) =>
      (((hertz * hertz) / (hertz * hertz + 520 * 520)) *
        hump(hertz, [560, 140, 3]) *
        hump(hertz, [1150, 330, 9]) *
        hump(hertz, [2250, 600, 4])) /
      (1 + (hertz / (2500 + 1400 * loud)) ** 3),
  },
};

const HOP = 32;
/** Seconds by which a sung phrase begins before its first note. */
export const LEAD = 0.06;

/** A note of a phrase, in seconds from the phrase's start. */
export interface SungNote {
  at: number;
  len: number;
  midi: number;
  vel: number;
  /** Takes a new breath or a new bow. */
  cut?: boolean;
  /** Cents from which the note is reached. */
  slide?: number;
  /** Semitones to the neighbour. */
  trill?: number;
  /** How many times the usual vibrato. */
  vib?: number;
}

/** Sings a phrase; the buffer begins `LEAD` seconds before the first note. */
export function sing(name: VoiceName, notes: SungNote[], seed = 1): Sound {
  const voice = VOICES[name],
    rnd = dice(seed * 991 + 7),
    last = notes[notes.length - 1];
  const sec = last.at + last.len + voice.release * 3 + 0.1 + LEAD,
    length = samples(sec),
    hops = Math.ceil(length / HOP) + 2;
  const pitch = new Float64Array(hops),
    loud = new Float64Array(hops),
    level = new Float64Array(hops),
    puff = new Float64Array(hops);
  let i = 0,
    wob = 0,
    wobAim = 0,
    vph = 0,
    amp = 0,
    vel = notes[0].vel;
  for (let hop = 0; hop < hops; hop++) {
    const time = (hop * HOP) / SR - LEAD;
    while (i < notes.length - 1 && time >= notes[i + 1].at) i++;
    const note = notes[i],
      since = time - note.at,
      prev = notes[i - 1],
      next = notes[i + 1];
    const joined = prev && !note.cut && note.at - prev.at - prev.len < 0.03;
    const ends = !next || next.cut || next.at - note.at - note.len >= 0.03;
    // pitch: glide from the note before, scoop into a fresh one, slides, trills, vibrato, unrest
    let midi = note.midi,
      cents = 0;
    const glide = voice.glide * (Math.abs(midi - (prev?.midi ?? midi)) > 6 ? 1.2 : 1),
      from = note.slide ? note.slide / 100 : 0;
    if (joined) midi += (prev.midi - note.midi - from) * (1 - smooth((since + glide * 0.35) / glide));
    if (note.slide) cents += note.slide * (1 - smooth((since - 0.03) / Math.min(0.17, note.len * 0.5)));
    else if (!joined) cents += voice.scoop * Math.exp(-Math.max(since, 0) / 0.03);
    if (note.trill && since > 0.08 && since < note.len - 0.07)
      midi += note.trill * smooth(0.5 + 2.2 * Math.sin(TAU * 7.2 * (since - 0.08) - 1.2));
    const [rate, depth, am] = voice.vib;
    vph += (TAU * HOP * rate * (0.94 + 0.12 * Math.min(1, since / 1.5) + wob * 0.02)) / SR;
    const vd =
      note.len > 0.32 && !note.trill
        ? smooth((since - 0.16) / 0.45) * smooth((note.len - since) / 0.12 + 0.3) * (note.vib ?? 1)
        : 0;
    cents += depth * vd * Math.sin(vph);
    if (hop % 40 === 0) wobAim = rnd() * 2 - 1;
    wob += (wobAim - wob) * 0.04;
    pitch[hop] = hz(midi + (cents + wob * voice.jitter) / 100);
    // strength: attack, dip between slurred notes, swell on long ones, release
    vel += (note.vel - vel) * (HOP / SR / 0.03);
    let envelope = joined
      ? 1 - voice.dip * Math.exp(-(((since - 0.004) / 0.013) ** 2))
      : smooth((since + 0.004) / voice.attack) * (1 + 0.12 * Math.exp(-Math.max(0, since) / 0.06));
    if (next && !ends) envelope *= 1 - voice.dip * Math.exp(-(((since - note.len - 0.004) / 0.013) ** 2));
    // a note is leaned on, not switched on: it settles, long ones swell, the last of a phrase fades away
    const part = clamp(since / note.len, 0, 1);
    envelope *= note.len > 0.45 ? 1 + voice.swell * (1.5 * Math.sin(Math.PI * part ** 0.75) - 0.9) : 1.04 - 0.18 * part;
    if (ends && note.len > 0.45) envelope *= 1 - 0.5 * smooth((part - 0.35) / 0.65);
    if (ends) envelope *= 1 - smooth((since - note.len + voice.release * 0.5) / (voice.release * 1.6));
    if (time < -0.012) envelope = 0;
    amp += (envelope - amp) * Math.min(1, HOP / SR / 0.004);
    loud[hop] = clamp(vel * amp, 0, 1.2);
    level[hop] = amp * vel ** 1.25 * (1 + am * vd * Math.sin(vph + 0.9)) * (1 + 0.03 * wob);
    puff[hop] = amp * vel * (1 + (joined ? 0.5 : 2.2) * Math.exp(-Math.max(0, since) / 0.035));
  }
  const out = new Float32Array(length),
    harmonics = 40,
    now = new Float64Array(harmonics),
    step = new Float64Array(harmonics);
  const spectrum = (hop: number, into: Float64Array) => {
    const f0 = pitch[hop],
      force = loud[hop],
      pure = Math.min(1, (560 / f0) ** 0.62); // high notes are purer
    let power = 0,
      harmonic = 1;
    for (; harmonic < harmonics; harmonic++) {
      const hertz = harmonic * f0;
      if (hertz > voice.top) break;
      into[harmonic] =
        voice.tone(hertz, harmonic) *
        voice.tilt(hertz, force) *
        smooth((voice.top - hertz) / 1500) *
        pure ** ((harmonic - 1) ** 0.7);
      power += (into[harmonic] * ear(hertz)) ** 2;
    }
    for (; harmonic < harmonics; harmonic++) into[harmonic] = 0;
    const volume = (0.2 * level[hop]) / Math.sqrt(power + 1e-12);
    for (harmonic = 1; harmonic < harmonics; harmonic++) into[harmonic] *= volume;
  };
  const aim = new Float64Array(harmonics);
  spectrum(0, now);
  let ph = 0,
    b1 = 0,
    l1 = 0,
    b2 = 0,
    l2 = 0,
    hp = 0;
  for (let hop = 0; hop < hops - 1; hop++) {
    spectrum(hop + 1, aim);
    let top = 1;
    for (let harmonic = 1; harmonic < harmonics; harmonic++) {
      step[harmonic] = (aim[harmonic] - now[harmonic]) / HOP;
      if (aim[harmonic] || now[harmonic]) top = harmonic;
    }
    const f0 = pitch[hop],
      f1 = pitch[hop + 1],
      g1 = 2 * Math.sin((Math.PI * f0) / SR),
      g2 = 2 * Math.sin((Math.PI * Math.min(2 * f0, 6000)) / SR);
    for (let j = 0, at = hop * HOP; j < HOP && at < length; j++, at++) {
      ph += (TAU * (f0 + ((f1 - f0) * j) / HOP)) / SR;
      if (ph > TAU) ph -= TAU;
      const s1 = Math.sin(ph),
        c2 = 2 * Math.cos(ph);
      let sa = 0,
        sb = s1,
        value = 0;
      for (let harmonic = 1; harmonic <= top; harmonic++) {
        value += sb * now[harmonic];
        now[harmonic] += step[harmonic];
        const sine = c2 * sb - sa;
        sa = sb;
        sb = sine;
      }
      const hiss = rnd() + rnd() - 1,
        push = puff[hop];
      if (voice.breath || voice.air) {
        // breath: noise that the bore colours at the note and its octave, and a little free air
        l1 += g1 * b1;
        b1 += g1 * (hiss - l1 - b1 * 0.12);
        l2 += g2 * b2;
        b2 += g2 * (hiss - l2 - b2 * 0.16);
        hp += 0.35 * (hiss - hp);
        value += push * (voice.breath * 0.06 * (b1 + 0.5 * b2) + voice.air * 0.5 * (hp - l1 * 0.2));
      }
      if (voice.rosin) {
        // the bow's grain: noise let through once in every slip of the string
        l1 += 0.32 * b1;
        b1 += 0.32 * (hiss - l1 - b1 * 0.9);
        value += push * voice.rosin * b1 * (0.35 + 0.65 * Math.max(0, Math.cos(ph)) ** 3) * 0.5;
      }
      out[at] += value;
    }
    now.set(aim);
  }
  return fade(out, 0.004, 0.03);
}
