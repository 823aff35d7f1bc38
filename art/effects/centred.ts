import type { Drawing } from '../pipeline/source';
import { at } from '../svg';

/** A picture whose drawing lies round its middle. */
export const centred =
  (width: number, height: number, content: () => string): (() => Drawing) =>
  () => ({ width, height, svg: at(width / 2, height / 2, 1, content()) });
