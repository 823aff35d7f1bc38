/*
 * Runs a `Bundle` on `StandInFiles` to check how assets are found, shared, tried again and freed.
 */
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
  // The first load merges the folder's list into this manifest, so `has` answers differently
  // before and after it.
  const bundle = new Bundle('play', { 'Map/town': { kind: 'folder', file: 'Map/town.json' } }, files, new Map());
  expect(bundle.has('Map/town/data/roads', 'json')).toBe(false);
  expect(await bundle.load('Map/town/data/roads', 'json')).toEqual({ roads: 3 });
  expect(bundle.has('Map/town/data/roads', 'json')).toBe(true);
  await expect(bundle.load('Map/town/data/rivers', 'json')).rejects.toThrow('has no json "Map/town/data/rivers"');
  // A folder's own entry stands for no kind of asset, so its path can't be loaded either.
  await expect(bundle.load('Map/town', 'json')).rejects.toThrow('has no json "Map/town"');
});

test('an asset stays as long as it has a user; what failed can be tried again', async () => {
  const files = new StandInFiles();
  const bundle = new Bundle(
    'play',
    { 'atlas/a': { kind: 'atlas', file: 'a.webp', resolution: 2, frames: { x: [0, 0, 20, 40, 0, 0, 20, 40] } } },
    files,
    new Map(),
  );
  files.missing.add('a.webp');
  await expect(bundle.load('atlas/a', 'atlas')).rejects.toThrow('no file a.webp');
  files.missing.clear();
  // Both calls come before the page has arrived, so they share one pending promise and get one
  // atlas.
  const [atlas, same] = await Promise.all([bundle.load('atlas/a', 'atlas'), bundle.load('atlas/a', 'atlas')]);
  expect(same).toBe(atlas);
  expect(atlas.get('x')).toMatchObject({ width: 10, height: 20 });
  // Loading counts no user: two keeps make 2, the first drop leaves 1, and the second reaches 0
  // and releases the atlas.
  bundle.keep('atlas/a', 'atlas');
  bundle.keep('atlas/a', 'atlas');
  bundle.drop('atlas/a', 'atlas');
  expect(bundle.get('atlas/a', 'atlas')).toBe(atlas);
  bundle.drop('atlas/a', 'atlas');
  expect(bundle.get('atlas/a', 'atlas')).toBeNull();
});
