import type { Point } from './geometry';

/** Size of a chapter's map in design units. */
export const CHAPTER_MAP = { width: 690, height: 960 };

/** Where the ten towns of a chapter lie on its map, from the upper left corner, y downwards. */
export const chapterRoad: readonly Point[] = [
  [130, 842],
  [318, 866],
  [520, 822],
  [572, 674],
  [396, 636],
  [186, 600],
  [120, 446],
  [306, 404],
  [516, 420],
  [548, 246],
];
