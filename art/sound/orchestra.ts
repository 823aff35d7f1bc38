import { above, type Beat, beats, type Note, read } from './notation';
import * as S from './synth';

/** One player of a piece. */
export interface Part {
  who: string;
  text: string;
  octave?: number;
  /** Loudness against the whole, in LU: it is measured and set. */
  vol?: number;
  pan?: number;
  /** How much of it the room answers. */
  wet?: number;
  /** Seconds behind the beat. */
  late?: number;
  damp?: number;
  ring?: number;
  loose?: number;
  soft?: number;
  f?: number;
  edge?: number;
  size?: 'small' | 'large';
  low?: number;
}
type Player = Part & { one: number };

export interface Piece {
  /** The midi note of the scale's first step. */
  one: number;
  /** In 1/300 s, so that loops end on a whole sample at 44.1 and at 48 kHz. */
  beat: number;
  perBar: number;
  bars: number;
  hall: S.Room;
  parts: Part[];
}

/** Seconds by which everything is late, so that the loop's seam doesn't cut the first attack in two. */
const START = 0.015;

/** The loudness of a phrase: it grows towards the middle and the high notes, and falls at the end. */
function shape(notes: Note[]): void {
  const hi = Math.max(...notes.map((n) => n.midi)),
    lo = Math.min(...notes.map((n) => n.midi)),
    t0 = notes[0].at,
    t1 = notes[notes.length - 1].at || 1;
  for (const n of notes) {
    const u = t1 > t0 ? (n.at - t0) / (t1 - t0) : 0.5;
    n.vel *=
      0.82 + 0.2 * Math.sin(Math.PI * Math.min(1, u * 0.9 + 0.1)) + 0.12 * ((n.midi - lo) / Math.max(5, hi - lo) - 0.3);
  }
}
const phrases = (notes: Note[], gap: number): Note[][] => {
  const all: Note[][] = [];
  for (const n of notes) {
    const last = all.at(-1)?.at(-1);
    if (!last || n.at - last.at - last.len > gap) all.push([]);
    all.at(-1)!.push(n);
  }
  all.forEach(shape);
  return all;
};

function playSung(part: Player, who: S.VoiceName, notes: Note[], beat: number, track: S.Sound, seed: number): void {
  for (const [pi, ph] of phrases(notes, 0.02).entries()) {
    const t0 = ph[0].at * beat,
      line: S.SungNote[] = [];
    ph.forEach((n, i) => {
      let t = n.at * beat - t0,
        d = n.len * beat;
      const cut =
        n.orn.includes('^') ||
        n.orn.includes('!') ||
        (i > 0 && ph[i - 1].orn.includes('^')) ||
        (i > 0 && ph[i - 1].midi === n.midi);
      const slide = n.orn.includes('/') ? -200 : n.orn.includes('\\') ? 180 : 0;
      for (const [gi, g] of n.grace.entries()) {
        const gd = Math.min(0.075, (d * 0.4) / n.grace.length);
        line.push({ t, d: gd, midi: g, vel: n.vel * 0.86, cut: cut && !gi });
        t += gd;
        d -= gd;
      }
      if (n.orn.includes('^')) d *= 0.55;
      line.push({
        t,
        d,
        midi: n.midi,
        vel: n.vel,
        cut: cut && !n.grace.length,
        slide,
        trill: n.orn.includes('%') ? above(n.midi, part.one) - n.midi : 0,
        vib: n.orn.includes('~') ? 1.7 : 1,
      });
    });
    S.add(track, S.sing(who, line, seed + pi), START + t0 - S.LEAD + (part.late ?? 0), 1, true);
  }
}

interface Stroke {
  t: number;
  midi: number;
  v: number;
  orn: string;
  len?: number;
}

function playPlucked(part: Player, who: S.StringName, notes: Note[], beat: number, track: S.Sound, seed: number): void {
  const rnd = S.dice(seed),
    loop = track.length / S.SR,
    ring = part.ring ?? 99,
    hits: Stroke[] = [];
  phrases(notes, who === 'pipa' ? 0.3 : 1.9);
  for (const n of notes) {
    const t = START + n.at * beat + (n.chord ?? 0) * 0.016 + (rnd() - 0.5) * (part.loose ?? 0.012),
      v = n.vel * (0.95 + 0.1 * rnd());
    if (n.run) {
      const d = Math.min(n.len * beat, n.run.length * 0.085);
      for (const [i, midi] of n.run.entries()) {
        const u = i / n.run.length;
        hits.push({ t: t + d * u ** 0.9, midi, v: v * (0.55 + 0.35 * u), orn: '' });
      }
      continue;
    }
    for (const [i, midi] of n.grace.entries())
      hits.push({ t: t - 0.07 * (n.grace.length - i), midi, v: v * 0.7, orn: '' });
    hits.push({ t, midi: n.midi, v, orn: n.orn, len: n.len * beat });
  }
  hits.sort((a, b) => a.t - b.t);
  hits.forEach((h, i) => {
    // a string struck again loses its old note; a pipa finger leaves the fret when the tune moves on
    let stop = ring;
    for (let k = 1; k < 40 && i + k < hits.length + 12; k++) {
      const o = hits[(i + k) % hits.length],
        dt = o.t - h.t + (i + k >= hits.length ? loop : 0);
      if (dt > 8) break;
      if (o.midi === h.midi && dt > 0.02) {
        stop = Math.min(stop, dt + 0.01);
        break;
      }
    }
    if (part.damp && h.len) stop = Math.min(stop, h.len * part.damp + 0.09);
    if (h.orn.includes('^')) stop = Math.min(stop, 0.13 + 0.25 * (h.len ?? 0));
    const len = h.len ?? 0.4;
    let cents: ((t: number) => number) | undefined;
    if (h.orn.includes('/'))
      cents = (t) =>
        -200 *
        (1 - Math.min(1, Math.max(0, (t - 0.07) / 0.15)) ** 2 * (3 - 2 * Math.min(1, Math.max(0, (t - 0.07) / 0.15))));
    else if (h.orn.includes('\\')) cents = (t) => -200 * Math.min(1, Math.max(0, (t - len * 0.45) / 0.2));
    else if (h.orn.includes('~'))
      cents = (t) => 22 * Math.min(1, Math.max(0, (t - 0.12) / 0.25)) * Math.sin(2 * Math.PI * 5.1 * t);
    if (h.orn.includes('*'))
      S.add(track, S.wheel(who, h.midi, len * 0.94, h.v * 0.8, { seed: seed + i }), h.t, 1, true);
    else
      S.add(
        track,
        S.pluck(who, h.midi, Math.min(1, h.v), {
          sec: stop,
          cents,
          seed: seed + (i % 7),
          soft: part.soft ?? 0,
          harmonic: h.orn.includes('o'),
        }),
        h.t,
        1,
        true,
      );
  });
}

type Strike = (vel: number, part: Part, seed: number) => S.Sound;
const STRIKES: Record<string, Strike> = {
  wood: (v, p, s) => S.woodblock(p.f ?? 760, v, { ring: p.ring ?? 0.07, seed: s }),
  skin: (v, p, s) => S.frameDrum(p.f ?? 215, v, { edge: p.edge ?? 0.3, ring: p.ring ?? 0.3, seed: s }),
  drum: (v, p, s) => S.bigDrum(v, { f: p.f ?? 98, ring: p.ring ?? 0.8, seed: s }),
  gong: (v, p, s) => S.gong(p.size ?? 'small', v, { damp: p.damp ?? 1, seed: 1 + (s % 2) }),
};
function playStruck(part: Part, hits: Beat[], beat: number, track: S.Sound, seed: number): void {
  const rnd = S.dice(seed);
  for (const h of hits) {
    const stroke = STRIKES[part.who](h.vel * (0.94 + 0.12 * rnd()), part, 1 + ((rnd() * 5) | 0));
    S.add(track, stroke, START + h.at * beat + (rnd() - 0.5) * 0.006, 1, true);
  }
}

function playBells(part: Part, notes: Note[], beat: number, track: S.Sound): void {
  for (const n of notes)
    S.add(
      track,
      part.who === 'bowl'
        ? S.bowl(n.midi, n.vel, { ring: part.ring ?? 7 })
        : S.bell(n.midi, n.vel, { ring: part.ring ?? 1.3 }),
      START + n.at * beat,
      1,
      true,
    );
}

/** Every part on its own track, before the mix. */
function tracks(piece: Piece): S.Sound[] {
  const beat = (piece.beat * 147) / S.SR,
    N = piece.beat * 147 * piece.perBar * piece.bars;
  return piece.parts.map((q, i) => {
    const p = { ...q, one: piece.one };
    const track = new Float32Array(N),
      seed = 100 * (i + 1);
    if (p.who in STRIKES) playStruck(p, beats(p.text, piece.perBar), beat, track, seed);
    else {
      const notes = read(p.text, piece.one + 12 * (p.octave ?? 0), piece.perBar);
      if (p.who in S.VOICES) playSung(p, p.who as S.VoiceName, notes, beat, track, seed);
      else if (p.who in S.STRINGS) playPlucked(p, p.who as S.StringName, notes, beat, track, seed);
      else playBells(p, notes, beat, track);
    }
    return track;
  });
}

export const MUSIC_LUFS = -20;

/** A finished loop as [left, right]. A part's `vol` is its loudness against the whole, in LU, so the balance is measured, not guessed. */
export function render(piece: Piece): S.Stereo {
  const all = tracks(piece),
    N = all[0].length,
    L = new Float32Array(N),
    R = new Float32Array(N),
    send = new Float32Array(N),
    hum = new Float32Array(N);
  all.forEach((t, i) => {
    const p = piece.parts[i];
    S.filter(t, S.biquad('high', p.low ?? 90, 0.7), true);
    const g = S.gain(-24 + (p.vol ?? 0) - S.loudness(t).lufs),
      pan = (p.pan ?? 0) * 0.5;
    for (let k = 0; k < N; k++) {
      const v = t[k] * g;
      L[k] += v * (1 - pan);
      R[k] += v * (1 + pan);
      send[k] += v * (p.wet ?? 0.3);
      if (p.who === 'guzheng') hum[k] += v;
    }
  });
  const wet = S.convolve(send, S.room(piece.hall), true);
  for (let k = 0; k < N; k++) {
    L[k] += wet[0][k];
    R[k] += wet[1][k];
  }
  if (piece.parts.some((p) => p.who === 'guzheng')) {
    const s = S.convolve(hum, S.sympathy([-12, -5, -3, 0, 2, 4, 7, 9, 12].map((d) => piece.one + d)), true);
    const g = S.gain(S.loudness(hum).lufs - 15 - S.loudness(s).lufs);
    for (let k = 0; k < N; k++) {
      L[k] += s[0][k] * g;
      R[k] += s[1][k] * g;
    }
  }
  return master([L, R], MUSIC_LUFS, true);
}

/** The last stage of everything musical: no rumble, a softer 3 kHz, even loudness, rounded peaks. */
function master(pair: S.Stereo, lufs: number, loop: boolean): S.Stereo {
  for (const c of pair) {
    S.filter(c, S.biquad('high', 75, 0.7), loop);
    S.filter(c, S.biquad('peak', 3200, 0.7, -3), loop);
  }
  for (let pass = 0; pass < 3; pass++) {
    const g = S.gain(lufs - S.loudness(pair).lufs);
    for (const c of pair) S.scale(c, g);
    S.limit(pair, S.gain(-3), { loop });
  }
  return pair;
}
