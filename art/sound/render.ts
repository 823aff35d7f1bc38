import { EFFECTS, LEVELS, render as renderEffect } from './effects';
import { toMp3 } from './mp3';
import { MUSIC_LUFS, render as renderMusic } from './orchestra';
import { PIECES } from './pieces';
import * as synth from './synth';

/** Music carries this much of the loop again before and after it, so that no decoder can open a gap. */
export const EDGE = 0.12;
/** Seconds between two versions of an effect, so that none is heard at the end of another. */
const SILENCE = 0.08;
/** Bytes that a file may have. */
const LIMIT = { music: 690_000, effect: 15_000 };

/** Measures a finished sound and throws when it would stand out from the others. */
function check(name: string, sound: synth.Sound): void {
  const isMusic = name in PIECES;
  const seconds = sound.length / synth.SR;
  const level = isMusic ? synth.loudness(sound).lufs : synth.loudness(sound, 0.12).top;
  const aim = isMusic ? MUSIC_LUFS : LEVELS[EFFECTS[name][0]];
  const first = Math.abs(sound[0]);
  const last = Math.abs(sound[sound.length - 1]);
  const rules: [isKept: boolean, rule: string][] = [
    [sound.every(Number.isFinite), 'every sample is a number'],
    [synth.toDb(synth.peak(sound)) <= -2.9, 'peaks stay below -3 dB'],
    [Math.abs(sound.reduce((sum, value) => sum + value, 0) / sound.length) < 1e-3, 'it swings round zero'],
    [Math.abs(level - aim) < 0.5, `loudness is ${aim} LUFS, not ${level.toFixed(1)}`],
    [isMusic ? seconds >= 60 && seconds <= 100 : seconds >= 0.0499 && seconds <= 2.001, 'it is neither short nor long'],
    [isMusic ? Math.abs(first - last) < 0.01 : first < 1e-3 && last < 1e-3, 'its ends do not click'],
  ];
  const broken = rules.filter(([isKept]) => !isKept).map(([, rule]) => rule);
  if (broken.length) throw new Error(`sound ${name}: ${broken.join('; ')}`);
}

/** A piece on one channel, at its loudness, without the loop's edges. */
function makeMusic(name: string): synth.Sound {
  const [left, right] = renderMusic(PIECES[name]);
  const sound = left.map((value, i) => (value + right[i]) / 2);
  for (let pass = 0; pass < 2; pass++) {
    synth.scale(sound, synth.gain(MUSIC_LUFS - synth.loudness(sound).lufs));
    synth.limit(sound, synth.gain(-3), { loop: true });
  }
  return sound;
}

/** An effect; one with several versions has them one after the other, each in an equal part of the file. */
function inTurn(name: string): synth.Sound {
  const takes = renderEffect(name);
  for (const take of takes) check(name, take);
  if (takes.length === 1) return takes[0];
  const part = synth.samples(EFFECTS[name][1] + SILENCE);
  const all = new Float32Array(part * takes.length);
  for (const [index, take] of takes.entries()) all.set(take, part * index);
  return all;
}

/** The finished file. */
export async function makeFile(name: string): Promise<Uint8Array> {
  if (!(name in PIECES)) return toMp3(inTurn(name), LIMIT.effect);
  const sound = makeMusic(name);
  check(name, sound);
  const edge = synth.samples(EDGE);
  const withEdges = new Float32Array(sound.length + 2 * edge);
  withEdges.set(sound, edge);
  withEdges.set(sound.subarray(sound.length - edge));
  withEdges.set(sound.subarray(0, edge), edge + sound.length);
  return toMp3(withEdges, LIMIT.music);
}
