import { expect, test } from 'vitest';
import { Bundle } from './Bundle';
import { StandInFiles } from './sources';

test('an asset is found in the list of its folder, which is fetched with the first of them', async () => {
  const files = new StandInFiles(
    {},
    {
      'Map/town.json': { 'Map/town/data/roads': { kind: 'json', file: 'roads.json' } },
      'roads.json': { roads: 3 },
    },
  );
  const bundle = new Bundle('play', { 'Map/town': { kind: 'folder', file: 'Map/town.json' } }, files, new Map());
  expect(bundle.has('Map/town/data/roads', 'json')).toBe(false);
  expect(await bundle.load('Map/town/data/roads', 'json')).toEqual({ roads: 3 });
  expect(bundle.has('Map/town/data/roads', 'json')).toBe(true);
  await expect(bundle.load('Map/town/data/rivers', 'json')).rejects.toThrow('has no json "Map/town/data/rivers"');
  await expect(bundle.load('Map/town', 'json')).rejects.toThrow('has no json "Map/town"');
});
