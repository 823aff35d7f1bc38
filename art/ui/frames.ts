import type { Drawing } from '../pipeline/source';
import { at } from '../svg';
import { type IconName, icon } from './icons';

/** The frames of an atlas by name. */
export type Frames = Record<string, () => Drawing>;

/** A picture whose drawing has its origin in the middle. */
export const centred = (width: number, height: number, svg: string): Drawing => ({
  svg: at(width / 2, height / 2, 1, svg),
  width,
  height,
});

/** An icon alone; 100 is the size that it is drawn at. */
export const iconFrame =
  (name: IconName, size = 100) =>
  () =>
    centred(size, size, icon(name, 0, 0, size));

/** The same picture under several names. */
export const named = (names: readonly string[], draw: () => Drawing): Frames =>
  Object.fromEntries(names.map((name) => [name, draw]));
