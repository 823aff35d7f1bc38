/*
 * Turns the written parts of a piece into a stereo loop of fixed length. Each part is parsed,
 * played by the struck, sung, plucked or bell player that its name selects, and added to a mono
 * track of its own. The mix then filters and measures the tracks, sets their loudness, pans them
 * and feeds a shared room. A last stage levels and limits the pair in place. Note times are in
 * beats until a player multiplies them by the beat's seconds.
 */
import { above, type Beat, beats, type Note, read } from './notation';
import * as synth from './synth';

/** One player of a piece. */
export interface Part {
  /**
   * Selects the player, and with it the grammar of `text`: drum patterns for a name in STRIKES, a
   * melody for the rest.
   */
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
  hertz?: number;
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
  hall: synth.Room;
  parts: Part[];
}

/** Seconds by which everything is late, so that the loop's seam doesn't cut the first attack in two. */
const START = 0.015;

/** The loudness of a phrase: it grows towards the middle and the high notes, and falls at the end. */
function shape(notes: Note[]): void {
  const hi = Math.max(...notes.map((note) => note.midi)),
    lo = Math.min(...notes.map((note) => note.midi)),
    t0 = notes[0].at,
    t1 = notes[notes.length - 1].at || 1;
  for (const note of notes) {
    const way = t1 > t0 ? (note.at - t0) / (t1 - t0) : 0.5;
    // Over a range of 5 semitones or more the lowest note gets -0.036 and the highest +0.084; the
    // floor of 5 tames narrow phrases and avoids dividing by zero. A lowest note at the end keeps
    // 0.82 + 0 - 0.036 = 0.784 of its strength.
    note.vel *=
      0.82 +
      0.2 * Math.sin(Math.PI * Math.min(1, way * 0.9 + 0.1)) +
      0.12 * ((note.midi - lo) / Math.max(5, hi - lo) - 0.3);
  }
}
const phrases = (notes: Note[], gap: number): Note[][] => {
  const all: Note[][] = [];
  for (const note of notes) {
    const last = all.at(-1)?.at(-1);
    // A rest leaves no note, only a hole in time: with a gap of 1.9, a rest of one beat keeps the
    // phrase and one of two beats ends it. Chord tones overlap, so they stay together.
    if (!last || note.at - last.at - last.len > gap) all.push([]);
    all.at(-1)!.push(note);
  }
  all.forEach(shape);
  return all;
};

function playSung(
  part: Player,
  who: synth.VoiceName,
  notes: Note[],
  beat: number,
  track: synth.Sound,
  seed: number,
): void {
  for (const [pi, ph] of phrases(notes, 0.02).entries()) {
    const t0 = ph[0].at * beat,
      line: synth.SungNote[] = [];
    ph.forEach((note, i) => {
      let at = note.at * beat - t0,
        len = note.len * beat;
      const cut =
        note.orn.includes('^') ||
        note.orn.includes('!') ||
        (i > 0 && ph[i - 1].orn.includes('^')) ||
        (i > 0 && ph[i - 1].midi === note.midi);
      const slide = note.orn.includes('/') ? -200 : note.orn.includes('\\') ? 180 : 0;
      for (const [gi, grace] of note.grace.entries()) {
        // Graces take their time from the note, at most 40% of it in all: two before a note of 0.2
        // s last 0.04 s and 0.032 s, because len has shrunk by the second.
        const gd = Math.min(0.075, (len * 0.4) / note.grace.length);
        line.push({ at, len: gd, midi: grace, vel: note.vel * 0.86, cut: cut && !gi });
        at += gd;
        len -= gd;
      }
      if (note.orn.includes('^')) len *= 0.55;
      line.push({
        at,
        len,
        midi: note.midi,
        vel: note.vel,
        cut: cut && !note.grace.length,
        slide,
        trill: note.orn.includes('%') ? above(note.midi, part.one) - note.midi : 0,
        vib: note.orn.includes('~') ? 1.7 : 1,
      });
    });
    synth.add(track, synth.sing(who, line, seed + pi), START + t0 - synth.LEAD + (part.late ?? 0), 1, true);
  }
}

/**
 * Times here are in seconds. Graces and the strings of a glissando have no len, so `damp` doesn't
 * shorten them.
 */
interface Stroke {
  at: number;
  midi: number;
  vel: number;
  orn: string;
  len?: number;
}

function playPlucked(
  part: Player,
  who: synth.StringName,
  notes: Note[],
  beat: number,
  track: synth.Sound,
  seed: number,
): void {
  const rnd = synth.dice(seed),
    loop = track.length / synth.SR,
    ring = part.ring ?? 99,
    hits: Stroke[] = [];
  // Called for its effect on vel, so it must run once and before the strokes are built; a second
  // call would shape the loudness again.
  phrases(notes, who === 'pipa' ? 0.3 : 1.9);
  for (const note of notes) {
    const at = START + note.at * beat + (note.chord ?? 0) * 0.016 + (rnd() - 0.5) * (part.loose ?? 0.012),
      vel = note.vel * (0.95 + 0.1 * rnd());
    if (note.run) {
      // Ten strings in a note of 1 s take 0.85 s. The power of 0.9 makes the first steps the
      // widest, so the run speeds up as it grows louder.
      const length = Math.min(note.len * beat, note.run.length * 0.085);
      for (const [i, midi] of note.run.entries()) {
        const way = i / note.run.length;
        hits.push({ at: at + length * way ** 0.9, midi, vel: vel * (0.55 + 0.35 * way), orn: '' });
      }
      continue;
    }
    // Unlike sung graces these come before the beat: two of them sound 0.14 s and 0.07 s ahead,
    // and the note keeps its length.
    for (const [i, midi] of note.grace.entries())
      hits.push({ at: at - 0.07 * (note.grace.length - i), midi, vel: vel * 0.7, orn: '' });
    hits.push({ at, midi: note.midi, vel, orn: note.orn, len: note.len * beat });
  }
  // The search below relies on time order, which graces and runs can break.
  hits.sort((one, other) => one.at - other.at);
  hits.forEach((hit, i) => {
    // a string struck again loses its old note; a pipa finger leaves the fret when the tune moves on
    let stop = ring;
    // The search runs on past the last stroke into the loop's start: in a loop of 64 s, a string
    // struck at 63 s and again at 1 s has 1 - 63 + 64 = 2 s between, and stops after 2.01 s. Equal
    // notes within 0.02 s count as one stroke.
    for (let ahead = 1; ahead < 40 && i + ahead < hits.length + 12; ahead++) {
      const other = hits[(i + ahead) % hits.length],
        dt = other.at - hit.at + (i + ahead >= hits.length ? loop : 0);
      if (dt > 8) break;
      if (other.midi === hit.midi && dt > 0.02) {
        stop = Math.min(stop, dt + 0.01);
        break;
      }
    }
    if (part.damp && hit.len) stop = Math.min(stop, hit.len * part.damp + 0.09);
    if (hit.orn.includes('^')) stop = Math.min(stop, 0.13 + 0.25 * (hit.len ?? 0));
    const len = hit.len ?? 0.4;
    let cents: ((time: number) => number) | undefined;
    // The rise starts 200 cents low and glides up between 0.07 and 0.22 s; the fall drops 200
    // cents from 45% of the note's length on; the vibrato sways by 22 cents, fading in from 0.12
    // s. Only the first sign found applies.
    if (hit.orn.includes('/'))
      cents = (time) =>
        -200 *
        (1 -
          Math.min(1, Math.max(0, (time - 0.07) / 0.15)) ** 2 *
            (3 - 2 * Math.min(1, Math.max(0, (time - 0.07) / 0.15))));
    else if (hit.orn.includes('\\')) cents = (time) => -200 * Math.min(1, Math.max(0, (time - len * 0.45) / 0.2));
    else if (hit.orn.includes('~'))
      cents = (time) => 22 * Math.min(1, Math.max(0, (time - 0.12) / 0.25)) * Math.sin(2 * Math.PI * 5.1 * time);
    if (hit.orn.includes('*'))
      synth.add(track, synth.wheel(who, hit.midi, len * 0.94, hit.vel * 0.8, { seed: seed + i }), hit.at, 1, true);
    else
      synth.add(
        track,
        synth.pluck(who, hit.midi, Math.min(1, hit.vel), {
          sec: stop,
          cents,
          seed: seed + (i % 7),
          soft: part.soft ?? 0,
          harmonic: hit.orn.includes('o'),
        }),
        hit.at,
        1,
        true,
      );
  });
}

type Strike = (vel: number, part: Part, seed: number) => synth.Sound;
const STRIKES: Record<string, Strike> = {
  wood: (vel, part, seed) => synth.woodblock(part.hertz ?? 760, vel, { ring: part.ring ?? 0.07, seed }),
  skin: (vel, part, seed) =>
    synth.frameDrum(part.hertz ?? 215, vel, { edge: part.edge ?? 0.3, ring: part.ring ?? 0.3, seed }),
  drum: (vel, part, seed) => synth.bigDrum(vel, { hertz: part.hertz ?? 98, ring: part.ring ?? 0.8, seed }),
  gong: (vel, part, seed) => synth.gong(part.size ?? 'small', vel, { damp: part.damp ?? 1, seed: 1 + (seed % 2) }),
};
function playStruck(part: Part, hits: Beat[], beat: number, track: synth.Sound, seed: number): void {
  const rnd = synth.dice(seed);
  for (const hit of hits) {
    const stroke = STRIKES[part.who](hit.vel * (0.94 + 0.12 * rnd()), part, 1 + ((rnd() * 5) | 0));
    synth.add(track, stroke, START + hit.at * beat + (rnd() - 0.5) * 0.006, 1, true);
  }
}

function playBells(part: Part, notes: Note[], beat: number, track: synth.Sound): void {
  for (const note of notes)
    synth.add(
      track,
      part.who === 'bowl'
        ? synth.bowl(note.midi, note.vel, { ring: part.ring ?? 7 })
        : synth.bell(note.midi, note.vel, { ring: part.ring ?? 1.3 }),
      START + note.at * beat,
      1,
      true,
    );
}

/** Every part on its own track, before the mix. */
function tracks(piece: Piece): synth.Sound[] {
  // 147 samples are 1/300 s at 44.1 kHz, so a whole `beat` gives a whole length: 200 in 24 bars of
  // 4 makes 200 * 147 * 96 = 2,822,400 samples, or 64 s.
  const beat = (piece.beat * 147) / synth.SR,
    length = piece.beat * 147 * piece.perBar * piece.bars;
  return piece.parts.map((part, i) => {
    const player = { ...part, one: piece.one };
    const track = new Float32Array(length),
      seed = 100 * (i + 1);
    if (player.who in STRIKES) playStruck(player, beats(player.text, piece.perBar), beat, track, seed);
    else {
      const notes = read(player.text, piece.one + 12 * (player.octave ?? 0), piece.perBar);
      if (player.who in synth.VOICES) playSung(player, player.who as synth.VoiceName, notes, beat, track, seed);
      else if (player.who in synth.STRINGS)
        playPlucked(player, player.who as synth.StringName, notes, beat, track, seed);
      else playBells(player, notes, beat, track);
    }
    return track;
  });
}

export const MUSIC_LUFS = -20;

/** A finished loop as [left, right]. A part's `vol` is its loudness against the whole, in LU, so the balance is measured, not guessed. */
export function render(piece: Piece): synth.Stereo {
  const all = tracks(piece),
    length = all[0].length,
    left = new Float32Array(length),
    right = new Float32Array(length),
    send = new Float32Array(length),
    hum = new Float32Array(length);
  all.forEach((track, i) => {
    const part = piece.parts[i];
    // Filtered before it is measured, so that the lows taken out don't count towards the part's
    // loudness.
    synth.filter(track, synth.biquad('high', part.low ?? 90, 0.7), true);
    const volume = synth.gain(-24 + (part.vol ?? 0) - synth.loudness(track).lufs),
      pan = (part.pan ?? 0) * 0.5;
    for (let k = 0; k < length; k++) {
      const value = track[k] * volume;
      // A pan of 1 gives 0.5 on the left and 1.5 on the right; the sum stays 2, so a mono mix
      // keeps the part's dry level.
      left[k] += value * (1 - pan);
      right[k] += value * (1 + pan);
      send[k] += value * (part.wet ?? 0.3);
      if (part.who === 'guzheng') hum[k] += value;
    }
  });
  const wet = synth.convolve(send, synth.room(piece.hall), true);
  for (let k = 0; k < length; k++) {
    left[k] += wet[0][k];
    right[k] += wet[1][k];
  }
  // Without a guzheng `hum` is silence, with no loudness to set the echo against. With one, the
  // echo lies 15 LU below it.
  if (piece.parts.some((part) => part.who === 'guzheng')) {
    const echo = synth.convolve(
      hum,
      synth.sympathy([-12, -5, -3, 0, 2, 4, 7, 9, 12].map((step) => piece.one + step)),
      true,
    );
    const volume = synth.gain(synth.loudness(hum).lufs - 15 - synth.loudness(echo).lufs);
    for (let k = 0; k < length; k++) {
      left[k] += echo[0][k] * volume;
      right[k] += echo[1][k] * volume;
    }
  }
  return master([left, right], MUSIC_LUFS, true);
}

/** The last stage of everything musical: no rumble, a softer 3 kHz, even loudness, rounded peaks. */
function master(pair: synth.Stereo, lufs: number, loop: boolean): synth.Stereo {
  for (const channel of pair) {
    synth.filter(channel, synth.biquad('high', 75, 0.7), loop);
    synth.filter(channel, synth.biquad('peak', 3200, 0.7, -3), loop);
  }
  // Limiting can change the loudness that was just set, so both steps repeat. The limiter ends
  // each pass, so the peak ceiling wins over exact loudness. One volume for both channels keeps
  // the balance.
  for (let pass = 0; pass < 3; pass++) {
    const volume = synth.gain(lufs - synth.loudness(pair).lufs);
    for (const channel of pair) synth.scale(channel, volume);
    synth.limit(pair, synth.gain(-3), { loop });
  }
  return pair;
}
