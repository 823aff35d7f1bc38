/*
 * Renders each stretchable part at its natural size and again larger, then compares the large
 * pixels with what a nine-slice stretch of the small picture would give. `render` wraps a drawing
 * in an SVG root and rasterises it, and `sourceOf` maps a large coordinate back to the small one
 * along one axis. The test walks the large picture and fails when 0.4% or more of its pixels
 * differ.
 */
import { Resvg } from '@resvg/resvg-js';
import { expect, test } from 'vitest';
import type { Drawing } from '../pipeline/source';
import { drawPart } from './kit';
import { type KitFrame, kitSizes } from './kit-sizes';

function render({ svg, width, height }: Drawing) {
  const picture = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${svg}</svg>`;
  return { pixels: new Resvg(picture).render().pixels, width, height };
}

/** Where a pixel of the stretched picture comes from. */
function sourceOf(at: number, size: number, natural: number, before: number, after: number): number {
  // With natural 100, before 20, after 30 and size 240, 215 maps to 75 and 115 maps to 20 + 95 /
  // 190 * 50 = 45.
  if (at < before) return at;
  if (at >= size - after) return at - size + natural;
  return Math.floor(before + ((at - before) / (size - before - after)) * (natural - before - after));
}

/** Parts whose height belongs to their drawing. */
const fixedHeight =
  /^(button|tabs|tab_open|choice|bar|fill|toast|ribbon|point|seam|fade|top_bar|bottom_bar|take|counter|plaque)/;
const stretching = (Object.keys(kitSizes) as KitFrame[]).filter((frame) => 'slice' in kitSizes[frame]);

test.each(stretching)('%s looks the same whether it is stretched or drawn large', (frame) => {
  const { width, height } = kitSizes[frame];
  const small = drawPart(frame);
  const large = drawPart(frame, width + 140, fixedHeight.test(frame) ? height : height + 90);
  const [left, top, right, bottom] = small.slice!;
  const from = render(small);
  const wanted = render(large);
  let different = 0;
  for (let y = 0; y < wanted.height; y++) {
    const sourceY = sourceOf(y, wanted.height, from.height, top, bottom);
    for (let x = 0; x < wanted.width; x++) {
      const source = (sourceY * from.width + sourceOf(x, wanted.width, from.width, left, right)) * 4;
      const target = (y * wanted.width + x) * 4;
      const gap = [0, 1, 2, 3].map((i) => Math.abs(from.pixels[source + i]! - wanted.pixels[target + i]!));
      // One channel, alpha included, that is off by more than 40 of 255 is enough to count the
      // pixel.
      if (Math.max(...gap) > 40) different++;
    }
  }
  expect(different / (wanted.width * wanted.height)).toBeLessThan(0.004);
});
