/** The steps of the scale, 1 to 7, in semitones. */
const SCALE = [0, 0, 2, 4, 5, 7, 9, 11];
/** The steps that the zither is tuned to. */
const LADDER = [1, 2, 3, 5, 6];
export const LOUD: Record<string, number> = { pp: 0.36, p: 0.46, mp: 0.56, mf: 0.68, f: 0.8, ff: 0.92 };
const step = (txt: string, one: number): number => {
  const match = /^([#b]?)([1-7])([',]*)$/.exec(txt);
  if (!match) throw new Error(`not a note: ${txt}`);
  return (
    one +
    SCALE[+match[2]] +
    (match[1] === '#' ? 1 : match[1] === 'b' ? -1 : 0) +
    [...match[3]].reduce((sum, sign) => sum + (sign === "'" ? 12 : -12), 0)
  );
};
/** The strings of the zither between two notes, for a glissando. */
const strings = (from: number, to: number, one: number): number[] => {
  const all: number[] = [],
    lo = Math.min(from, to),
    hi = Math.max(from, to);
  for (let octave = -36; octave <= 48; octave += 12)
    for (const degree of LADDER) {
      const midi = one + octave + SCALE[degree];
      if (midi >= lo && midi <= hi) all.push(midi);
    }
  return from > to ? all.reverse() : all;
};

/** The next string up. */
export const above = (midi: number, one: number): number => strings(midi + 1, midi + 5, one)[0];

/** A written note; times are in beats. */
export interface Note {
  at: number;
  len: number;
  midi: number;
  vel: number;
  /** Short notes before it. */
  grace: number[];
  /** Its ornaments, as written. */
  orn: string;
  /** The strings of a glissando. */
  run?: number[];
  /** Its place within a chord. */
  chord?: number;
}

/** Reads a melody as it is written in README.md. Bars are checked. */
export function read(text: string, one: number, perBar = 4): Note[] {
  const out: Note[] = [];
  let at = 0,
    vel = LOUD.mf,
    barAt = 0;
  for (const tok of text.trim().split(/\s+/)) {
    if (tok === '|') {
      if (Math.abs(at - barAt - perBar) > 1e-6)
        throw new Error(`bar ${barAt / perBar + 1} has ${at - barAt} beats: …${text.trim().slice(0, 60)}`);
      barAt = at;
    } else if (tok[0] === '@') {
      const to = (+tok.slice(1) - 1) * perBar;
      if (to < at - 1e-6) throw new Error(`${tok} comes too late, at bar ${at / perBar + 1}`);
      if ((at - barAt) % perBar > 1e-6) throw new Error(`unfinished bar before ${tok}`);
      at = barAt = to;
    } else if (LOUD[tok]) vel = LOUD[tok];
    else {
      const match = /^(?:\[([^\]]+)\])?([^\-_.t/\\~*%^!?o=]*)(=?)([-_.t]*)([/\\~*%^!?o]*)$/.exec(tok);
      if (!match) throw new Error(`cannot read ${tok}`);
      const [, grace, body, tie, dur, orn] = match;
      let len = 1 + (dur.match(/-/g) ?? []).length;
      for (const sign of dur) len *= sign === '_' ? 0.5 : sign === '.' ? 1.5 : sign === 't' ? 2 / 3 : 1;
      if (tie) out[out.length - 1].len += len;
      else if (body !== '0') {
        const strength = vel * (orn.includes('!') ? 1.18 : 1) * (orn.includes('?') ? 0.78 : 1);
        const graces = grace ? (grace.match(/[#b]?[1-7][',]*/g) ?? []).map((sign) => step(sign, one)) : [];
        if (body.includes('>>')) {
          const [from, to] = body.split('>>').map((sign) => step(sign, one));
          out.push({ at, len, midi: to, vel: strength, grace: [], orn, run: strings(from, to, one) });
        } else
          for (const [i, tone] of body.split('+').entries())
            out.push({
              at,
              len,
              midi: step(tone, one),
              vel: strength * (i ? 0.9 : 1),
              grace: i ? [] : graces,
              orn,
              chord: i,
            });
      }
      at += len;
    }
  }
  if (Math.abs(at - barAt) > 1e-6 && Math.abs(at - barAt - perBar) > 1e-6)
    throw new Error(`last bar has ${at - barAt} beats: ${text.trim().slice(-60)}`);
  return out;
}

/** Broken chords. shapes: { name: 'strings low to high' }, figures: { name: 'a_ b_ …' } where a, b, c…
 *  are the strings of the chord and anything else is a plain note; plan: 'shape:figure …', one per bar. */
export const broken = (shapes: Record<string, string>, figures: Record<string, string>, plan: string): string =>
  ` ${plan
    .trim()
    .split(/\s+/)
    .map((word) => {
      if (word[0] === '@' || LOUD[word]) return word;
      const [chord, fig] = word.split(':'),
        notes = shapes[chord].split(' ');
      return `${figures[fig].replace(/[a-f]/g, (letter) => notes[letter.charCodeAt(0) - 97])} |`;
    })
    .join(' ')} `;

export interface Beat {
  at: number;
  vel: number;
}

const STROKES: Record<string, number> = { X: 0.9, x: 0.66, '-': 0.42 };

/** Drum patterns: '@bar*times x..x ..x.'; X strong, x middle, - soft; any even number of steps to the bar. */
export function beats(text: string, perBar = 4): Beat[] {
  const out: Beat[] = [];
  for (const match of text.matchAll(/@(\d+)(?:\*(\d+))?\s+([^@]+)/g)) {
    const bars = match[3]
        .trim()
        .split('|')
        .map((steps) => steps.replace(/\s/g, ''))
        .filter(Boolean),
      times = +(match[2] ?? 1);
    for (let round = 0, bar = +match[1] - 1; round < times; round++)
      for (const pat of bars) {
        [...pat].forEach((sign, i) => {
          const vel = STROKES[sign];
          if (vel) out.push({ at: (bar + i / pat.length) * perBar, vel });
        });
        bar++;
      }
  }
  return out;
}
