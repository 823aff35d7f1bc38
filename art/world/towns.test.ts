import { expect, test, vi } from 'vitest';
import { towns } from '../../content/story';
import { curve } from './plan/geometry';
import { doorOf, planTown } from './plan/town';
import { MAP_HEIGHT, MAP_WIDTH, mapData, planOf, type Spot, townLayouts } from './towns';

const onMap = ({ x, y }: Spot) => x >= 0 && x <= MAP_WIDTH && y >= 0 && y <= MAP_HEIGHT;
const distance = (one: Spot, other: Spot) => Math.hypot(one.x - other.x, one.y - other.y);

test('every house of a town has a place of its own on the map', () => {
  for (const [index, { objects }] of townLayouts.entries()) {
    const { buildings } = objects;
    expect(buildings.map(({ name }) => name)).toEqual(towns[index].buildings);
    expect(buildings.every(onMap)).toBe(true);
    for (const [i, one] of buildings.entries()) {
      for (const other of buildings.slice(i + 1))
        expect(distance(one, other), `town ${index + 1}`).toBeGreaterThan(300);
    }
  }
});

test('people can walk through every town and reach its doors', () => {
  for (const [index, { objects }] of townLayouts.entries()) {
    const { wayPointList, idlers } = objects;
    for (const { points } of wayPointList) {
      expect(points.length).toBeGreaterThan(2);
      expect(points.every(onMap)).toBe(true);
      // No leaps: nobody crosses a house or a river in one step.
      for (let i = 1; i < points.length; i++)
        expect(distance(points[i - 1], points[i]), `town ${index + 1}`).toBeLessThan(200);
    }
    expect(new Set(idlers.map(({ name }) => name)).size).toBe(3);
  }
});

test('nobody stands about behind the gate, and it hides no sign over a door', () => {
  for (const [index] of townLayouts.entries()) {
    const { corners, houses, ornaments } = planOf(index + 1);
    const gate = ornaments.find(({ picture }) => picture === 'paifang');
    if (!gate) continue;
    const isBehind = (x: number, y: number, side: number) =>
      Math.abs(x - gate.x) < side && y < gate.y && y > gate.y - 150;
    expect(
      corners.filter(([x, y]) => isBehind(x, y, 90)),
      `town ${index + 1}`,
    ).toEqual([]);
    expect(
      houses.filter(({ x, y }) => isBehind(x, y, 120)),
      `town ${index + 1}`,
    ).toEqual([]);
  }
});

test('no two towns look alike', () => {
  const faces = townLayouts.map((_, index) => {
    const { brief, houses } = planOf(index + 1);
    return JSON.stringify([brief.ground, brief.mirrored, brief.season, brief.light, houses]);
  });
  expect(new Set(faces).size).toBe(townLayouts.length);
});

test('the road grid fits the map and hides nobody who stands at a door', () => {
  for (const town of [1, 13, 36]) {
    const { roadDataArr, nodeWidth, nodeHeight } = mapData(town);
    expect([roadDataArr.length, roadDataArr[0].length]).toEqual([190, 27]);
    const cellAt = ([x, y]: number[]) => {
      const row = Math.round((MAP_HEIGHT - y * 1.59) / (nodeHeight / 2));
      return roadDataArr[row][Math.round((x * 1.59 - (row % 2) * (nodeWidth / 2)) / nodeWidth)];
    };
    expect(planOf(town).houses.map((house) => cellAt(doorOf(house)))).not.toContain(2);
  }
});

test('nothing but bridges leads over water', () => {
  const { ground, bridges } = planOf(1);
  const [river, street] = [curve(ground.river!, false, 10), curve(ground.streets[0].p, false, 10)];
  const wet = street.some((p) => river.some((w) => Math.hypot(w[0] - p[0], w[1] - p[1]) < w[2] / 2));
  expect(wet).toBe(false);
  expect(bridges.length).toBe(3);
});

test('a new town names what it lacks, and so does a house for which there is no room', () => {
  expect(() => planTown(99, ['inn'])).toThrow(/Town 99 .*briefs\.ts/);
  expect(() => planTown(1, Array(8).fill('inn'))).toThrow(/Town 1 has 8 houses.* room for 7.*grounds\.ts/);
});

test('a town looks the same, whichever was drawn before it', async () => {
  const drawn = async (...towns: number[]) => {
    vi.resetModules();
    const { drawTown } = await import('./drawTown');
    return towns.map((town) => drawTown(planOf(town))).at(-1);
  };
  expect(await drawn(9, 30)).toEqual(await drawn(30));
});
