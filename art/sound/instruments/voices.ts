import { ear, hump } from './modal';
import { clamp, dice, fade, gain, hz, type Sound, SR, samples, smooth, TAU } from './signal';

// Winds and the bow share one engine: a line of notes becomes curves of pitch, strength and noise.
// tone(f, k): strength of harmonic k as blown or bowed; tilt(f, loud): what the body makes of frequency f. dip: how far the sound falls between slurred notes.
const membrane = (f: number) => gain(3.5 / (1 + ((f - 2400) / 1200) ** 2));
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
  tone: (f: number, k: number) => number;
  tilt: (f: number, loud: number) => number;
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
    tone: (_f, k) => [0, 1, 0.75, 0.5, 0.34, 0.26, 0.2, 0.16, 0.13][k] ?? 1 / k,
    tilt: (f, loud) => (membrane(f) * 0.6 + 0.2) / (1 + (f / (3200 + 2800 * loud)) ** 2),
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
    tone: (_f, k) => [0, 1, 0.34, 0.22, 0.09, 0.06, 0.035][k] ?? 0.02,
    tilt: (f, loud) => 1 / (1 + (f / (1900 + 1900 * loud)) ** 2),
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
    tone: (_f, k) => 1 / k,
    tilt: (f, loud) =>
      (((f * f) / (f * f + 520 * 520)) * hump(f, [560, 140, 3]) * hump(f, [1150, 330, 9]) * hump(f, [2250, 600, 4])) /
      (1 + (f / (2500 + 1400 * loud)) ** 3),
  },
};

const HOP = 32;
/** Seconds by which a sung phrase begins before its first note. */
export const LEAD = 0.06;

/** A note of a phrase, in seconds from the phrase's start. */
export interface SungNote {
  t: number;
  d: number;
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
  const v = VOICES[name],
    rnd = dice(seed * 991 + 7),
    last = notes[notes.length - 1];
  const sec = last.t + last.d + v.release * 3 + 0.1 + LEAD,
    N = samples(sec),
    C = Math.ceil(N / HOP) + 2;
  const pitch = new Float64Array(C),
    loud = new Float64Array(C),
    level = new Float64Array(C),
    puff = new Float64Array(C);
  let i = 0,
    wob = 0,
    wobAim = 0,
    vph = 0,
    amp = 0,
    vel = notes[0].vel;
  for (let c = 0; c < C; c++) {
    const t = (c * HOP) / SR - LEAD;
    while (i < notes.length - 1 && t >= notes[i + 1].t) i++;
    const n = notes[i],
      u = t - n.t,
      prev = notes[i - 1],
      next = notes[i + 1];
    const joined = prev && !n.cut && n.t - prev.t - prev.d < 0.03;
    const ends = !next || next.cut || next.t - n.t - n.d >= 0.03;
    // pitch: glide from the note before, scoop into a fresh one, slides, trills, vibrato, unrest
    let m = n.midi,
      cents = 0;
    const g = v.glide * (Math.abs(m - (prev?.midi ?? m)) > 6 ? 1.2 : 1),
      from = n.slide ? n.slide / 100 : 0;
    if (joined) m += (prev.midi - n.midi - from) * (1 - smooth((u + g * 0.35) / g));
    if (n.slide) cents += n.slide * (1 - smooth((u - 0.03) / Math.min(0.17, n.d * 0.5)));
    else if (!joined) cents += v.scoop * Math.exp(-Math.max(u, 0) / 0.03);
    if (n.trill && u > 0.08 && u < n.d - 0.07)
      m += n.trill * smooth(0.5 + 2.2 * Math.sin(TAU * 7.2 * (u - 0.08) - 1.2));
    const [rate, depth, am] = v.vib;
    vph += (TAU * HOP * rate * (0.94 + 0.12 * Math.min(1, u / 1.5) + wob * 0.02)) / SR;
    const vd = n.d > 0.32 && !n.trill ? smooth((u - 0.16) / 0.45) * smooth((n.d - u) / 0.12 + 0.3) * (n.vib ?? 1) : 0;
    cents += depth * vd * Math.sin(vph);
    if (c % 40 === 0) wobAim = rnd() * 2 - 1;
    wob += (wobAim - wob) * 0.04;
    pitch[c] = hz(m + (cents + wob * v.jitter) / 100);
    // strength: attack, dip between slurred notes, swell on long ones, release
    vel += (n.vel - vel) * (HOP / SR / 0.03);
    let e = joined
      ? 1 - v.dip * Math.exp(-(((u - 0.004) / 0.013) ** 2))
      : smooth((u + 0.004) / v.attack) * (1 + 0.12 * Math.exp(-Math.max(0, u) / 0.06));
    if (next && !ends) e *= 1 - v.dip * Math.exp(-(((u - n.d - 0.004) / 0.013) ** 2));
    // a note is leaned on, not switched on: it settles, long ones swell, the last of a phrase fades away
    const w = clamp(u / n.d, 0, 1);
    e *= n.d > 0.45 ? 1 + v.swell * (1.5 * Math.sin(Math.PI * w ** 0.75) - 0.9) : 1.04 - 0.18 * w;
    if (ends && n.d > 0.45) e *= 1 - 0.5 * smooth((w - 0.35) / 0.65);
    if (ends) e *= 1 - smooth((u - n.d + v.release * 0.5) / (v.release * 1.6));
    if (t < -0.012) e = 0;
    amp += (e - amp) * Math.min(1, HOP / SR / 0.004);
    loud[c] = clamp(vel * amp, 0, 1.2);
    level[c] = amp * vel ** 1.25 * (1 + am * vd * Math.sin(vph + 0.9)) * (1 + 0.03 * wob);
    puff[c] = amp * vel * (1 + (joined ? 0.5 : 2.2) * Math.exp(-Math.max(0, u) / 0.035));
  }
  const out = new Float32Array(N),
    K = 40,
    now = new Float64Array(K),
    step = new Float64Array(K);
  const spectrum = (c: number, into: Float64Array) => {
    const f0 = pitch[c],
      L = loud[c],
      pure = Math.min(1, (560 / f0) ** 0.62); // high notes are purer
    let p = 0,
      k = 1;
    for (; k < K; k++) {
      const f = k * f0;
      if (f > v.top) break;
      into[k] = v.tone(f, k) * v.tilt(f, L) * smooth((v.top - f) / 1500) * pure ** ((k - 1) ** 0.7);
      p += (into[k] * ear(f)) ** 2;
    }
    for (; k < K; k++) into[k] = 0;
    const g = (0.2 * level[c]) / Math.sqrt(p + 1e-12);
    for (k = 1; k < K; k++) into[k] *= g;
  };
  const aim = new Float64Array(K);
  spectrum(0, now);
  let ph = 0,
    b1 = 0,
    l1 = 0,
    b2 = 0,
    l2 = 0,
    hp = 0;
  for (let c = 0; c < C - 1; c++) {
    spectrum(c + 1, aim);
    let top = 1;
    for (let k = 1; k < K; k++) {
      step[k] = (aim[k] - now[k]) / HOP;
      if (aim[k] || now[k]) top = k;
    }
    const f0 = pitch[c],
      f1 = pitch[c + 1],
      g1 = 2 * Math.sin((Math.PI * f0) / SR),
      g2 = 2 * Math.sin((Math.PI * Math.min(2 * f0, 6000)) / SR);
    for (let j = 0, at = c * HOP; j < HOP && at < N; j++, at++) {
      ph += (TAU * (f0 + ((f1 - f0) * j) / HOP)) / SR;
      if (ph > TAU) ph -= TAU;
      const s1 = Math.sin(ph),
        c2 = 2 * Math.cos(ph);
      let sa = 0,
        sb = s1,
        y = 0;
      for (let k = 1; k <= top; k++) {
        y += sb * now[k];
        now[k] += step[k];
        const s = c2 * sb - sa;
        sa = sb;
        sb = s;
      }
      const w = rnd() + rnd() - 1,
        p = puff[c];
      if (v.breath || v.air) {
        // breath: noise that the bore colours at the note and its octave, and a little free air
        l1 += g1 * b1;
        b1 += g1 * (w - l1 - b1 * 0.12);
        l2 += g2 * b2;
        b2 += g2 * (w - l2 - b2 * 0.16);
        hp += 0.35 * (w - hp);
        y += p * (v.breath * 0.06 * (b1 + 0.5 * b2) + v.air * 0.5 * (hp - l1 * 0.2));
      }
      if (v.rosin) {
        // the bow's grain: noise let through once in every slip of the string
        l1 += 0.32 * b1;
        b1 += 0.32 * (w - l1 - b1 * 0.9);
        y += p * v.rosin * b1 * (0.35 + 0.65 * Math.max(0, Math.cos(ph)) ** 3) * 0.5;
      }
      out[at] += y;
    }
    now.set(aim);
  }
  return fade(out, 0.004, 0.03);
}
