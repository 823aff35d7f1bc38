import { paint, type StrokePoint } from '../calligraphy';
import { INK, SNOW, type Tone, tones } from '../palette';
import { at, circle, flat, inked, line, rect, rim, within } from '../svg';
import { centred, type Frames } from './frames';

/** What a skill does, written with two or three strokes of the brush in a box of 100 x 100. */
const signs: Record<string, StrokePoint[][]> = {
  /** One blow. */
  strike: [
    [
      [-30, -32, 2],
      [-10, -12, 12],
      [14, 12, 12],
      [22, 20, 10],
    ],
    [
      [2, 26, 4],
      [14, 16, 9],
      [26, 4, 8],
      [30, 0, 3],
    ],
    [
      [22, 20, 7],
      [30, 29, 8],
      [35, 34, 4],
    ],
  ],
  /** A blow that reaches several. */
  sweep: [
    [
      [-36, 26, 5],
      [-20, 24, 12],
      [0, 10, 16],
      [10, -14, 15],
      [0, -28, 12],
      [-14, -24, 9],
      [-16, -12, 6],
      [-8, -6, 2],
    ],
    [
      [4, 28, 4],
      [20, 26, 10],
      [34, 14, 9],
      [38, 2, 2],
    ],
  ],
  /** A leaf with its vein: life comes back. */
  heal: [
    [
      [-30, 30, 3],
      [-30, 2, 11],
      [-10, -24, 12],
      [32, -30, 4],
    ],
    [
      [32, -30, 3],
      [30, 4, 11],
      [10, 26, 11],
      [-24, 28, 4],
    ],
    [
      [-34, 36, 7],
      [-8, 6, 6],
      [12, -12, 2],
    ],
  ],
  /** A flame. */
  rouse: [
    [
      [2, -38, 2],
      [-10, -16, 11],
      [-28, 4, 12],
      [-22, 28, 12],
      [2, 34, 8],
    ],
    [
      [2, -38, 2],
      [20, -10, 10],
      [28, 12, 12],
      [18, 30, 10],
      [2, 34, 6],
    ],
    [
      [4, -2, 2],
      [-6, 12, 8],
      [2, 22, 6],
    ],
  ],
  /** Three falling strokes. */
  weaken: [
    [
      [-26, -30, 10],
      [-26, -4, 12],
      [-24, 22, 3],
    ],
    [
      [0, -22, 10],
      [0, 8, 12],
      [2, 36, 3],
    ],
    [
      [26, -30, 10],
      [26, -4, 12],
      [28, 22, 3],
    ],
  ],
  /** A purse drawn shut. */
  thrift: [
    [
      [-8, -14, 5],
      [-32, 6, 11],
      [-26, 30, 12],
      [4, 34, 11],
      [30, 26, 11],
      [30, 4, 9],
      [8, -14, 4],
    ],
    [
      [-16, -16, 6],
      [2, -10, 9],
      [18, -18, 6],
    ],
    [
      [-6, -18, 6],
      [-18, -34, 8],
      [4, -30, 7],
      [20, -36, 4],
    ],
  ],
  /** Wind. */
  haste: [
    [
      [-36, -14, 4],
      [-10, -18, 10],
      [18, -18, 9],
      [26, -28, 8],
      [16, -34, 6],
      [8, -28, 2],
    ],
    [
      [-30, 4, 4],
      [0, 2, 11],
      [30, 4, 10],
      [36, 14, 8],
      [26, 20, 5],
      [20, 14, 1],
    ],
    [
      [-34, 22, 3],
      [-12, 20, 9],
      [8, 22, 8],
      [12, 30, 5],
      [4, 34, 1],
    ],
  ],
  /** A coin in one stroke. */
  coins: [
    [
      [0, -32, 6],
      [26, -22, 10],
      [32, 2, 11],
      [20, 26, 10],
      [-4, 32, 9],
      [-28, 18, 8],
      [-32, -8, 7],
      [-14, -30, 3],
    ],
    [
      [-10, -9, 8],
      [10, -9, 8],
      [10, 10, 8],
      [-10, 10, 8],
      [-10, -7, 5],
    ],
  ],
};

/** The colours that the robes of the three schools carry. */
const schools: Record<string, Tone> = { internal: tones.jade, external: tones.cinnabar, poison: tones.plum };

/**
 * The rim says whom an art reaches: grey one foe, red all who stand together, green friends. Skills for work keep the
 * gold of the house.
 */
const rims: Record<string, Tone> = {
  strike: tones.silver,
  sweep: { ...tones.cinnabar, base: tones.cinnabar.lt },
  weaken: { ...tones.cinnabar, base: tones.cinnabar.lt },
  heal: { ...tones.moss, base: tones.moss.hi, hi: SNOW },
  rouse: { ...tones.moss, base: tones.moss.hi, hi: SNOW },
};

const tile = (tone: Tone, brass: Tone, sign: () => string) => () => {
  const ground = rect(-38, -38, 76, 76, 14);
  return centred(
    110,
    116,
    flat(rect(-48, -43, 100, 100, 22), INK, 0.24) +
      inked(rect(-50, -50, 100, 100, 22), brass.base) +
      line('M-32 -45H32', brass.hi, 4) +
      within(ground, flat(ground, tone.base) + flat(circle(-14, -18, 52), tone.lt)) +
      rim(ground, tone.deep, 3.5) +
      at(0, 0, 0.92, sign()),
  );
};

const written = (sign: StrokePoint[][]): string => paint(sign, { fill: SNOW, dry: 0.55, from: 0.4 });

/** `skill_<sign>_<school>`, and the ground of a place that is still empty. */
export const skill: Frames = {
  ...Object.fromEntries(
    Object.entries(signs).flatMap(([name, sign]) =>
      Object.entries(schools).map(([school, tone]) => [
        `skill_${name}_${school}`,
        tile(tone, rims[name] ?? tones.gold, () => written(sign)),
      ]),
    ),
  ),
  empty: tile({ ...tones.ash, base: tones.ash.dk, lt: tones.ash.base }, tones.ash, () => ''),
};
