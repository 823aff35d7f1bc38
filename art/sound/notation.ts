/** The steps of the scale, 1 to 7, in semitones. */
const SCALE = [0, 0, 2, 4, 5, 7, 9, 11];
/** The steps that the zither is tuned to. */
const LADDER = [1, 2, 3, 5, 6];
export const LOUD: Record<string, number> = { pp: 0.36, p: 0.46, mp: 0.56, mf: 0.68, f: 0.8, ff: 0.92 };
const step = (txt: string, one: number): number => {
  const m = /^([#b]?)([1-7])([',]*)$/.exec(txt);
  if (!m) throw new Error(`not a note: ${txt}`);
  return (
    one +
    SCALE[+m[2]] +
    (m[1] === '#' ? 1 : m[1] === 'b' ? -1 : 0) +
    [...m[3]].reduce((s, c) => s + (c === "'" ? 12 : -12), 0)
  );
};
/** The strings of the zither between two notes, for a glissando. */
const strings = (a: number, b: number, one: number): number[] => {
  const all: number[] = [],
    lo = Math.min(a, b),
    hi = Math.max(a, b);
  for (let o = -36; o <= 48; o += 12)
    for (const d of LADDER) {
      const m = one + o + SCALE[d];
      if (m >= lo && m <= hi) all.push(m);
    }
  return a > b ? all.reverse() : all;
};

/** The next string up. */
export const above = (m: number, one: number): number => strings(m + 1, m + 5, one)[0];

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
      const m = /^(?:\[([^\]]+)\])?([^\-_.t/\\~*%^!?o=]*)(=?)([-_.t]*)([/\\~*%^!?o]*)$/.exec(tok);
      if (!m) throw new Error(`cannot read ${tok}`);
      const [, grace, body, tie, dur, orn] = m;
      let len = 1 + (dur.match(/-/g) ?? []).length;
      for (const c of dur) len *= c === '_' ? 0.5 : c === '.' ? 1.5 : c === 't' ? 2 / 3 : 1;
      if (tie) out[out.length - 1].len += len;
      else if (body !== '0') {
        const v = vel * (orn.includes('!') ? 1.18 : 1) * (orn.includes('?') ? 0.78 : 1);
        const g = grace ? (grace.match(/[#b]?[1-7][',]*/g) ?? []).map((t) => step(t, one)) : [];
        if (body.includes('>>')) {
          const [a, b] = body.split('>>').map((t) => step(t, one));
          out.push({ at, len, midi: b, vel: v, grace: [], orn, run: strings(a, b, one) });
        } else
          for (const [i, b] of body.split('+').entries())
            out.push({ at, len, midi: step(b, one), vel: v * (i ? 0.9 : 1), grace: i ? [] : g, orn, chord: i });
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
    .map((p) => {
      if (p[0] === '@' || LOUD[p]) return p;
      const [chord, fig] = p.split(':'),
        notes = shapes[chord].split(' ');
      return `${figures[fig].replace(/[a-f]/g, (c) => notes[c.charCodeAt(0) - 97])} |`;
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
  for (const m of text.matchAll(/@(\d+)(?:\*(\d+))?\s+([^@]+)/g)) {
    const bars = m[3]
        .trim()
        .split('|')
        .map((b) => b.replace(/\s/g, ''))
        .filter(Boolean),
      times = +(m[2] ?? 1);
    for (let r = 0, bar = +m[1] - 1; r < times; r++)
      for (const pat of bars) {
        [...pat].forEach((c, i) => {
          const v = STROKES[c];
          if (v) out.push({ at: (bar + i / pat.length) * perBar, vel: v });
        });
        bar++;
      }
  }
  return out;
}
