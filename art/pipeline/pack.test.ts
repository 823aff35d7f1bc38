/*
 * Packs made-up paintings and reads the finished page back, to see that each picture is whole and
 * that oversized ones are refused.
 */
import { expect, test } from 'vitest';
import { pack } from './pack';

/**
 * Each byte holds `colour`, so one channel is enough to tell whose pixel it is.
 */
const painting = (width: number, height: number, colour: number) => ({
  pixels: new Uint8Array(width * height * 4).fill(colour),
  width,
  height,
  trimLeft: 0,
  trimTop: 0,
  fullWidth: width,
  fullHeight: height,
});

test('pictures lie whole on one page, with room between them and little waste', () => {
  // The remainders give varied sizes that are the same in every run.
  const paintings = Array.from({ length: 60 }, (_, i) => painting(10 + ((i * 37) % 90), 8 + ((i * 53) % 70), i + 1));
  const page = pack(paintings);
  let area = 0;
  for (const [index, { width, height }] of paintings.entries()) {
    area += width * height;
    const { x, y } = page.places[index]!;
    for (const [cornerX, cornerY] of [
      [x, y],
      [x + width - 1, y + height - 1],
      [x - 1, y],
      [x + width, y + height],
    ] as const) {
      // The last two points lie just outside the picture, where `pack` repeats its edge.
      expect(page.pixels[(cornerY * page.width + cornerX) * 4]).toBe(index + 1);
    }
  }
  expect(area / (page.width * page.height)).toBeGreaterThan(0.7);
});

test('pictures that no page can hold are refused', () => {
  expect(() => pack([painting(4100, 2, 1)])).toThrow('more than one page');
});
