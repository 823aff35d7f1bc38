import { expect, it } from 'vitest';
import { PageRows, type Place } from './PageRows';

const overlap = (one: Place, other: Place) =>
  one.x < other.x + other.width &&
  other.x < one.x + one.width &&
  one.y < other.y + other.height &&
  other.y < one.y + one.height;

it('finds room again and again as words come and go, and never twice the same', () => {
  const rows = new PageRows(256);
  const taken: Place[] = [];
  let refused = 0;
  for (let step = 0; step < 2000; step++) {
    const place = rows.take(10 + ((step * 37) % 90), 10 + ((step * 13) % 50));
    if (place) {
      expect(place.x + place.width).toBeLessThanOrEqual(256);
      expect(place.y + place.height).toBeLessThanOrEqual(256);
      expect(taken.some((other) => overlap(place, other))).toBe(false);
      taken.push(place);
    } else refused++;
    if (!place || step % 3 === 0) rows.giveBack(taken.splice((step * 7) % taken.length, 1)[0]!);
  }
  expect(refused).toBeGreaterThan(0);
  for (const place of taken) rows.giveBack(place);
  expect(rows.isEmpty).toBe(true);
  // The free space is whole again.
  expect(rows.take(256, 256)).toEqual({ x: 0, y: 0, width: 256, height: 256 });
});

it('refuses what is larger than the page', () => {
  const rows = new PageRows(256);
  expect([rows.take(257, 10), rows.take(10, 257)]).toEqual([null, null]);
  expect(rows.isEmpty).toBe(true);
});
