/** Characters as they are written with a brush, each a list of strokes in a box of 100. They are pictures, not text. */
import { type BrushStyle, paint, type StrokePoint } from './calligraphy';
import { at } from './svg';

/**
 * Turns a start and an end into the few points through which `paint` runs its smooth curve. Widths
 * are multiples of `width`, thin at the tip and swelling just after it, as when a brush is pressed
 * down. For example `level(13, 41, 87, 33, 10)` starts at 12, 39 with width 3.5, swells to 11 at
 * 16, 42 and ends at 88, 35.5 with width 7.
 */
type Stroke = (fromX: number, fromY: number, toX: number, toY: number, width?: number) => StrokePoint[];
/**
 * The bend is a point that the curve passes through, not a handle that only pulls at it.
 * `fallLeft(51, 7, 49, 42, 9, 92, 10)` goes through 49, 42 with width 9.5, then through 30, 68
 * with 6.6, and thins out to 1 at 9, 92.
 */
type BentStroke = (
  ...way: [fromX: number, fromY: number, bendX: number, bendY: number, toX: number, toY: number, width?: number]
) => StrokePoint[];

/** A level stroke. */
const level: Stroke = (fromX, fromY, toX, toY, width = 9) => [
  [fromX - 1, fromY - 2, width * 0.35],
  [fromX + 3, fromY + 1, width * 1.1],
  [fromX + (toX - fromX) * 0.3, fromY + (toY - fromY) * 0.3 - 0.6, width * 0.78],
  [fromX + (toX - fromX) * 0.7, fromY + (toY - fromY) * 0.72 - 1, width * 0.74],
  [toX - 4, toY, width * 1.22],
  [toX + 1, toY + 2.5, width * 0.7],
];
/** An upright stroke. */
const upright: Stroke = (fromX, fromY, toX, toY, width = 9) => [
  [fromX - 2, fromY - 1.5, width * 0.4],
  [fromX + 0.5, fromY + 3, width * 1.15],
  [fromX + (toX - fromX) * 0.5, fromY + (toY - fromY) * 0.5, width * 0.88],
  [toX, toY - 4, width],
  [toX, toY + 1, width * 0.6],
];
/** A stroke that falls to the left. */
const fallLeft: BentStroke = (fromX, fromY, bendX, bendY, toX, toY, width = 9) => [
  [fromX - 2, fromY - 1, width * 0.4],
  [fromX, fromY + 3, width * 1.15],
  [bendX, bendY, width * 0.95],
  [(bendX + toX) / 2 + 1, (bendY + toY) / 2 + 1, width * 0.66],
  [toX, toY, width * 0.1],
];
/** A stroke that falls to the right and ends broad. */
const fallRight: BentStroke = (fromX, fromY, bendX, bendY, toX, toY, width = 9) => [
  [fromX, fromY, width * 0.25],
  [(fromX + bendX) / 2, (fromY + bendY) / 2 + 1, width * 0.7],
  [bendX, bendY, width * 1.5],
  [(bendX + toX) / 2, (bendY + toY) / 2 + 1.4, width * 1.2],
  [toX, toY, width * 0.12],
];
/** A dot. */
const dot: Stroke = (fromX, fromY, toX, toY, width = 10) => [
  [fromX, fromY, width * 0.2],
  [(fromX + toX) / 2, (fromY + toY) / 2 - 0.6, width * 0.9],
  [toX, toY, width * 1.05],
  [toX + 0.6, toY + 2, width * 0.4],
];
/** A stroke flicked upwards. */
const flick: Stroke = (fromX, fromY, toX, toY, width = 10) => [
  [fromX, fromY, width * 0.5],
  [fromX + 2, fromY - 3, width * 1.05],
  [(fromX + toX) / 2, (fromY + toY) / 2, width * 0.6],
  [toX, toY, width * 0.1],
];
/**
 * Strokes that turn a corner are written out as points, since the helpers only know straight and
 * once bent ones. The order within a character matters: `paint` seeds each stroke by its index, so
 * a stroke put in between changes the edges and slits of all that follow. Length matters too: the
 * first dot of 江 is about 18 long, below the limit of 34, so its dryness falls from 0.45 to 0.054
 * and hardly any slits open in it.
 */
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

/**
 * `satisfies` checks the strokes above but keeps the exact keys, so this type is the union of the
 * characters that have strokes. A new entry joins it by itself, and asking `glyph` for any other
 * character does not compile.
 */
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
