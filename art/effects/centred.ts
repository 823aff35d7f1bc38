import type { Drawing } from '../pipeline/source';
import { centred as draw } from '../ui/frames';

/** A picture whose drawing has its origin in the middle. It is drawn only when the build asks for it. */
export const centred =
  (width: number, height: number, content: () => string): (() => Drawing) =>
  () =>
    draw(width, height, content());
