/*
 * Runs the loader with bundles, tables, windows and records replaced by spies, and checks how far
 * its bar gets and in which order it reports. `begin` takes a load as far as the tables, where the
 * Preload spy keeps the callback in `finishTables`; a test then passes true to finish the load or
 * false to make it fail.
 */
import { system } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { leaveHost, playOn } from '@game/testing/hosts';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { LoaderManager } from '../Common/LoaderManager';
import { AudioManager } from './AudioManager';
import { LoadingManager } from './LoadingManager';
import { UIManager } from './UIManager';

/** Called when the tables have been read. Until then the loader can't get any further. */
let finishTables: (isLoaded: boolean) => void;
let bundles: string[];
let told: string[];

beforeEach(() => {
  // Comes before the spies, which must sit on the same instances that the loader will meet.
  BaseManager.forgetAll();
  bundles = [];
  told = [];
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {});
  vi.spyOn(GameDataManager.Instance, 'Init').mockImplementation(() => void told.push('records'));
  vi.spyOn(AudioManager.Instance, 'Init').mockImplementation(() => {});
  vi.spyOn(LoaderManager.Instance, 'LoadBundle').mockImplementation((bundle, done) => {
    bundles.push(LoaderManager.Instance.UnPackBundleParam(bundle).bundleNameOrUrl);
    done({} as never);
  });
  vi.spyOn(ConfigManager.Instance, 'Preload').mockImplementation((done, onProgress) => {
    onProgress?.(1);
    finishTables = done;
  });
  vi.spyOn(UIManager.Instance, 'PreloadWindows').mockImplementation((_ids, done) => done?.());
  // Several frames may send LoadingMgrCompress, so an event that repeats in a row is noted once.
  const note = (event: string) => void (told.at(-1) !== event && told.push(event));
  for (const event of [GEvent.LoadingMgrCompress, GEvent.LoadingMgrComplete] as const) {
    EventDispacher.Instance.Register(event, note);
  }
});
afterEach(() => {
  EventDispacher.Instance.Clear();
  leaveHost();
  vi.restoreAllMocks();
});

const begin = async (place: Parameters<typeof playOn>[0]) => {
  playOn(place);
  LoadingManager.Instance.Start();
  // The steps are chained by promises; one turn of the event loop brings them to the tables, and
  // ten seconds of frames then let the smoothed values catch up.
  await new Promise((goOn) => setImmediate(goOn));
  for (let frame = 0; frame < 600; frame++) LoadingManager.Instance.OnUpdate(1 / 60);
};

// The bar is the mean of two sums: app (0.8 + 0.2 + 0.1) / 2 = 0.55, TT (0.8 + 0.1 + 1) / 2 =
// 0.95, WeiChat (0.4 + 0.1 + 0.5 + 1) / 2 = 1.
it.each([
  ['app', 0.55, []],
  ['TT', 0.95, []],
  ['WeiChat', 1, ['LoadingMgrCompress']],
] as const)('gets as far on %s as its steps weigh: %f', async (place, progress, unpacks) => {
  await begin(place);
  expect(LoadingManager.Instance.VisualProgress).toBeCloseTo(progress, 9);
  expect([told, LoadingManager.Instance.IsLoadFinished]).toEqual([unpacks, false]);
  finishTables(true);
  await LoadingManager.Instance.WhenLoaded();
  expect(told).toEqual([...unpacks, 'records', 'LoadingMgrComplete']);
});

it.each(['app', 'WeiChat'] as const)(
  'reads the tables again when the player says so, but no bundle (%s)',
  async (place) => {
    const ask = vi.spyOn(system.services, 'ask').mockResolvedValue();
    await begin(place);
    finishTables(false);
    // The second Preload puts a new callback into `finishTables`, so the test waits for it before
    // it answers true.
    await vi.waitFor(() => expect(ConfigManager.Instance.Preload).toHaveBeenCalledTimes(2));
    finishTables(true);
    await LoadingManager.Instance.WhenLoaded();
    expect([ask.mock.calls.length, bundles]).toEqual([1, ['basic', 'loadOnPlay']]);
  },
);
