/** Characters as they are written with a brush, each a list of strokes in a box of 100. They are pictures, not text. */
import { type BrushStyle, paint, type StrokePoint } from './calligraphy';
import { at } from './svg';

/** A level stroke. */
const level = (x0: number, y0: number, x1: number, y1: number, w = 9): StrokePoint[] => [
  [x0 - 1, y0 - 2, w * 0.35],
  [x0 + 3, y0 + 1, w * 1.1],
  [x0 + (x1 - x0) * 0.3, y0 + (y1 - y0) * 0.3 - 0.6, w * 0.78],
  [x0 + (x1 - x0) * 0.7, y0 + (y1 - y0) * 0.72 - 1, w * 0.74],
  [x1 - 4, y1, w * 1.22],
  [x1 + 1, y1 + 2.5, w * 0.7],
];
/** An upright stroke. */
const upright = (x0: number, y0: number, x1: number, y1: number, w = 9): StrokePoint[] => [
  [x0 - 2, y0 - 1.5, w * 0.4],
  [x0 + 0.5, y0 + 3, w * 1.15],
  [x0 + (x1 - x0) * 0.5, y0 + (y1 - y0) * 0.5, w * 0.88],
  [x1, y1 - 4, w],
  [x1, y1 + 1, w * 0.6],
];
/** A stroke that falls to the left. */
const fallLeft = (x0: number, y0: number, xm: number, ym: number, x1: number, y1: number, w = 9): StrokePoint[] => [
  [x0 - 2, y0 - 1, w * 0.4],
  [x0, y0 + 3, w * 1.15],
  [xm, ym, w * 0.95],
  [(xm + x1) / 2 + 1, (ym + y1) / 2 + 1, w * 0.66],
  [x1, y1, w * 0.1],
];
/** A stroke that falls to the right and ends broad. */
const fallRight = (x0: number, y0: number, xm: number, ym: number, x1: number, y1: number, w = 9): StrokePoint[] => [
  [x0, y0, w * 0.25],
  [(x0 + xm) / 2, (y0 + ym) / 2 + 1, w * 0.7],
  [xm, ym, w * 1.5],
  [(xm + x1) / 2, (ym + y1) / 2 + 1.4, w * 1.2],
  [x1, y1, w * 0.12],
];
/** A dot. */
const dot = (x0: number, y0: number, x1: number, y1: number, w = 10): StrokePoint[] => [
  [x0, y0, w * 0.2],
  [(x0 + x1) / 2, (y0 + y1) / 2 - 0.6, w * 0.9],
  [x1, y1, w * 1.05],
  [x1 + 0.6, y1 + 2, w * 0.4],
];
/** A stroke flicked upwards. */
const flick = (x0: number, y0: number, x1: number, y1: number, w = 10): StrokePoint[] => [
  [x0, y0, w * 0.5],
  [x0 + 2, y0 - 3, w * 1.05],
  [(x0 + x1) / 2, (y0 + y1) / 2, w * 0.6],
  [x1, y1, w * 0.1],
];
const characters = {
  大: [level(13, 41, 87, 33, 10), fallLeft(51, 7, 49, 42, 9, 92, 10), fallRight(50, 40, 78, 82, 97, 86, 11)],
  江: [
    dot(17, 13, 29, 24, 10),
    dot(7, 36, 19, 46, 10),
    flick(9, 88, 33, 56, 12),
    level(43, 27, 85, 22, 9),
    upright(64, 26, 62, 78, 9),
    level(35, 83, 97, 77, 10),
  ],
  东: [
    level(20, 25, 82, 19, 9),
    [
      [47, 4, 3],
      [49, 8, 10],
      [40, 28, 8],
      [26, 46, 8],
      [27, 50, 9],
      [48, 48, 6.5],
      [82, 43, 11],
      [86, 46, 5],
    ],
    [
      [54, 29, 4],
      [56, 34, 10],
      [56, 62, 9],
      [56, 86, 10],
      [53, 92, 8],
      [42, 82, 1],
    ],
    fallLeft(36, 60, 30, 70, 14, 84, 10),
    dot(70, 60, 90, 80, 12),
  ],
  去: [
    level(27, 24, 76, 18, 9),
    upright(52, 3, 51, 43, 9),
    level(9, 47, 93, 40, 10),
    [
      [45, 50, 3],
      [44, 54, 9],
      [32, 70, 8],
      [24, 82, 9],
      [28, 86, 9],
      [50, 82, 6],
      [74, 76, 8],
      [78, 77, 3],
    ],
    dot(66, 60, 88, 90, 13),
  ],
  胜: [
    [
      [18, 9, 4],
      [20, 13, 9],
      [20, 44, 8],
      [16, 70, 6.5],
      [4, 92, 0.8],
    ],
    [
      [20, 13, 5],
      [32, 11, 6.5],
      [44, 10, 10],
      [45, 16, 10],
      [45, 52, 8],
      [45, 86, 9.5],
      [42, 91, 7],
      [32, 82, 0.8],
    ],
    level(22, 35, 42, 33, 7),
    level(21, 56, 42, 54, 7),
    fallLeft(66, 10, 60, 22, 50, 38, 9),
    level(60, 31, 92, 26, 8.5),
    level(58, 54, 90, 50, 8.5),
    upright(75, 3, 74, 84, 9),
    level(48, 89, 99, 83, 10.5),
  ],
  败: [
    upright(12, 17, 12, 62, 8.5),
    [
      [12, 19, 5],
      [26, 16, 6.5],
      [39, 14, 10],
      [40, 20, 9.5],
      [39, 44, 8],
      [39, 62, 8.5],
      [39, 66, 4],
    ],
    fallLeft(26, 30, 25, 56, 5, 91, 8),
    dot(29, 66, 44, 83, 11),
    fallLeft(64, 5, 60, 20, 47, 41, 9.5),
    level(58, 29, 95, 23, 9),
    fallLeft(80, 27, 72, 60, 42, 94, 9),
    fallRight(55, 42, 80, 80, 99, 90, 10.5),
  ],
} satisfies Record<string, StrokePoint[][]>;

export type BrushCharacter = keyof typeof characters;

/** A brush character in a box of `size`, by its upper left corner. */
export const glyph = (character: BrushCharacter, x: number, y: number, size: number, style: BrushStyle = {}): string =>
  at(
    x,
    y,
    size / 100,
    paint(characters[character], {
      seed: character.codePointAt(0),
      ...style,
      edgeWidth: ((style.edgeWidth ?? 8) * 100) / size,
    }),
  );
