import { ConfigType } from '@content/ConfigType';
import { assets, Node, picturePrefab, type SpriteFrame, system } from '@engine';
import { StandInFiles } from '@engine/assets/sources';
import { AppUtils } from '@game/Common/AppUtils';
import { init } from '@game/Common/i18n';
import { GameBundles } from '@game/Common/ResUtils';
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager, type ConfigPackage } from '../Common/ConfigManager';
import { ConfigUpdater } from '../Common/ConfigUpdater';
import { LoaderManager } from '../Common/LoaderManager';
import { AtlasManager, AtlasSpriteRes, AtlasType } from './AtlasManager';

/**
 * Frames can share the same numbers, because the tests tell them apart by name only.
 */
const WHOLE: [number, number, number, number, number, number, number, number] = [0, 0, 10, 10, 0, 0, 10, 10];
/**
 * atlas('main', 'icon_gold_01') has the frames ico_main and icon_gold_01 and the picture main.png.
 * Marking that picture as missing makes the whole atlas fail.
 */
const atlas = (name: string, ...others: string[]) => ({
  kind: 'atlas' as const,
  file: `${name}.png`,
  resolution: 1,
  frames: Object.fromEntries([`ico_${name}`, ...others].map((frame) => [frame, WHOLE])),
});

const hero = { '10001': { Name: '林' } };
/**
 * Hero has the Chinese name and Herolang the English one for the same id. Setting and Level are
 * also what an update is measured against: one that brings these sheets without UserGold, or with
 * only town 9, is refused.
 */
const config = {
  Hero: hero,
  Herolang: { '10001': { Name_EN: 'Lin' } },
  Setting: { UserGold: { Value: 20 } },
  Level: { '10': { Index: 2 }, '9': { Index: 1 }, '100': { Index: 3 } },
};

let files: StandInFiles;
/**
 * Lists errors before warnings, whatever their order in time, and takes only the first argument of
 * each call. It works only while the console is mocked.
 */
const told = () =>
  vi
    .mocked(console.error)
    .mock.calls.concat(vi.mocked(console.warn).mock.calls)
    .map(([text]) => text);

// Managers are single instances with caches, so they are dropped before new files are put in
// place. Otherwise an atlas from one test would answer at once in the next, and a missing file
// would go unnoticed.
beforeEach(() => {
  BaseManager.forgetAll();
  files = new StandInFiles(
    {
      basic: {
        'atlas/main': atlas('main', 'icon_gold_01'),
        'atlas/common': atlas('common'),
        'Configs/GameJsonCfg': { kind: 'json', file: 'tables.json' },
      },
      loadOnPlay: { 'atlas/hero': atlas('hero'), 'atlas/battlePass': atlas('battlePass') },
    },
    { 'tables.json': config },
  );
  assets.useFiles(files);
  for (const level of ['error', 'warn', 'log'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});
afterEach(() => {
  // One test switches to English; without this, the tests after it would read English names.
  init('zh', {});
  vi.restoreAllMocks();
});

/** Resolves with the argument of a callback. */
const answer = <T>(ask: (callback: (result: T) => void) => void) => new Promise<T>(ask);

describe('the loader', () => {
  const loader = () => LoaderManager.Instance;
  const load = (path: string, bundle = 'basic') =>
    answer((done) => loader().LoadBundleAsset(path, bundle, done, 'atlas'));

  it('hands over at once what it has loaded before', async () => {
    const loaded = await load('atlas/main');
    // There is no await from here on: both callbacks must have run by the time the calls return.
    // The bundle may be given by its name or as an object with nameOrUrl.
    let again: unknown;
    loader().LoadBundleAsset('atlas/main', { nameOrUrl: 'basic' }, (asset) => (again = asset), 'atlas');
    expect(again).toBe(loaded);
    let all: unknown;
    loader().LoadBundleResArray(['atlas/main'], 'basic', 'atlas', (found) => (all = found?.get('atlas/main')));
    expect(all).toBe(loaded);
  });

  it('answers null, with a word in the console, when something is missing, and tries again later', async () => {
    // Three kinds of failure follow: a bundle that can't be had, an atlas whose picture is
    // missing, and a path that the bundle doesn't list.
    files.missing.add('elsewhere').add('main.png');
    expect(await load('atlas/main', 'elsewhere')).toBeNull();
    expect(await load('atlas/main')).toBeNull();
    expect(await load('atlas/none')).toBeNull();
    expect(told().join()).toMatch(
      /loadBundle error elsewhere.*LoadbundleAsset error.*LoadBundleAsset error atlas\/main/s,
    );
    // The same path loads once the file is back, so a failure must not be remembered as a result.
    files.missing.clear();
    expect(await load('atlas/main')).not.toBeNull();
    // Here the atlas itself arrives and only the frame is lacking, which has a message of its own.
    const frame = await answer((done) => loader().LoadBundleSpriteFromAtlas('atlas/main', 'none', 'basic', done));
    expect(frame).toBeNull();
    expect(told()).toContain('cannot get spriteframe(none) from atlas(atlas/main)');
  });

  it('loads folders, and tells what failed with what arrived', async () => {
    // The folder has two atlases, main and common. One is loaded beforehand and the other fails,
    // so the callback gets an error and a list of one.
    files.missing.add('common.png');
    await load('atlas/main');
    const [error, found] = await answer<[Error | null, unknown[]]>((done) =>
      loader().LoadBundleResDir('atlas', 'basic', 'atlas', (...result) => done(result)),
    );
    expect(error?.message).toMatch('common.png');
    expect(found).toHaveLength(1);
  });

  // These calls name no bundle and read from `resources`. Folder results are keyed by the full
  // path, while a raw prefab is named after its last part.
  it('serves the bundle of the start in the same way', async () => {
    assets.registerPrefabs('resources', {
      'Prefabs/One': async () => ({ default: picturePrefab(() => new Node('one')) }),
      'Prefabs/Two': async () => ({ default: picturePrefab(() => new Node('two')) }),
    });
    const nodes = await answer<Map<string, Node>>((done) => loader().LoadPrefabObjDir('Prefabs', done));
    expect([...nodes].map(([path, node]) => `${path} ${node.name}`)).toEqual(['Prefabs/One one', 'Prefabs/Two two']);
    expect(await answer((done) => loader().LoadRawAsset('Prefabs/One', done))).toMatchObject({ name: 'One' });
    expect(await answer((done) => loader().LoadRawAsset('Prefabs/None', done))).toBeNull();
    expect(await answer((done) => loader().LoadPrefabObjArray(['Prefabs/None'], done))).toBeNull();
    expect(told()).toEqual(
      expect.arrayContaining(['loadRawAsset error Prefabs/None', 'loadPrefabObjArray error Prefabs/None']),
    );
  });

  it('tries several times for a picture from elsewhere', async () => {
    const frame = {} as SpriteFrame;
    const remote = vi.spyOn(assets, 'loadRemote').mockRejectedValue(new Error('no line'));
    // The two single answers are used up first: one failure, then the frame. After them each call
    // fails, which the second download needs.
    remote.mockRejectedValueOnce(new Error('no line')).mockResolvedValueOnce(frame);
    expect(await answer((done) => loader().DownloadSprite('https://face', 1, done))).toBe(frame);
    const never = vi.fn();
    loader().DownloadSprite('https://face', undefined, never);
    // The first download took two calls, a failure and a success. The second, without a number of
    // its own, goes on to six. Its callback stays silent even then, whereas LoadExternalAssets
    // answers null.
    await vi.waitFor(() => expect(remote).toHaveBeenCalledTimes(2 + 6));
    expect(await answer((done) => loader().LoadExternalAssets(['https://face'], done))).toBeNull();
    expect(never).not.toHaveBeenCalled();
  });

  it('makes a new node from a prefab each time', async () => {
    assets.registerPrefabs('basic', {
      'Prefabs/UI/UIMain': async () => ({ default: picturePrefab(() => new Node()) }),
    });
    const make = () => answer((done) => loader().LoadBundlePrefabObj('Prefabs/UI/UIMain', done, 'basic'));
    const first = await make();
    expect(first).toBeInstanceOf(Node);
    // Two windows made from one prefab must not share a node, or a change to one would show in the
    // other.
    expect(await make()).not.toBe(first);
  });
});

describe('the tables', () => {
  const manager = () => ConfigManager.Instance;
  const preload = () => answer<boolean>((done) => manager().Preload(done));

  it('are served by type, id and setting', async () => {
    expect(await preload()).toBe(true);
    expect(manager().IsLoaded).toBe(true);
    // toBe compares identity: a number and a string as id lead to the very same row, not to copies
    // of it.
    expect(manager().GetConfigByType(ConfigType.Hero, 10001)).toBe(hero['10001']);
    expect(manager().GetConfigByType(ConfigType.Hero, '10001')).toBe(hero['10001']);
    expect(manager().GetSettingConfigValueByID('UserGold')).toBe(20);
    // The sheet is written as 10, 9, 100. JavaScript lists integer-like keys in ascending order,
    // which here is also the order of Index.
    expect(Object.keys(manager().GetConfigSheetByType(ConfigType.Level)!)).toEqual(['9', '10', '100']);
    expect(manager().GetBuffConfigByID('')).toBeNull();
    expect(told()).toEqual([]);
  });

  // Each case has a title, the newer row of hero 10001, the name expected afterwards and, if
  // needed, further sheets. An update counts as a whole: in the last two cases the hero's new name
  // is fine, yet 林 stays because another sheet lacks something. Preload succeeds in all cases,
  // since the tables of the game remain.
  it.each([
    ['take in newer ones', { ...hero['10001'], Name: '新' }, '新'],
    ['stay as they are when newer ones have no names', { Quality: 5 }, '林'],
    ['stay as they are when a newer name is empty', { ...hero['10001'], Name: null }, '林'],
    ['stay as they are when a newer line is empty', null, '林'],
    [
      'stay as they are when newer ones lack a setting',
      { ...hero['10001'], Name: '新' },
      '林',
      { Setting: { Other: { Value: 1 } } },
    ],
    [
      'stay as they are when newer ones lack a town',
      { ...hero['10001'], Name: '新' },
      '林',
      { Level: { 9: { Index: 1 } } },
    ],
  ])('%s', async (_, row, name, others: object = {}) => {
    // Sheets that an update leaves out altogether do no harm: the first case brings only Hero and
    // is accepted.
    const newer = { Hero: { 10001: row }, ...others } as ConfigPackage;
    vi.spyOn(ConfigUpdater.Instance, 'CheckConfigUpdate').mockResolvedValue(newer);
    expect(await preload()).toBe(true);
    expect(manager().GetConfigNameByType(ConfigType.Hero, 10001, 'Name')).toBe(name);
  });

  // Three names compete: 林 from the game's own files, 旧 from version 8 on the device, and an empty
  // one from version 9 on the server. Version 9 is refused, and the result must be 旧, not a fall
  // back to 林.
  it('are those of an earlier update when a later one does not fit', async () => {
    const json = (value: unknown) => strToU8(JSON.stringify(value));
    const tables = (Name: string | null) => json({ Hero: { 10001: { Name } } });
    const stored = { 'GameJsonCfg.manifest': json({ version: '8' }), 'GameJsonCfg.json': tables('旧') };
    // The order matters: `download` below hands out the second entry for a zip and the first for
    // anything else.
    const offered = [json({ version: '9' }), zipSync({ 'GameJsonCfg.json': tables(null) })];
    system.platform = 'wechat-game';
    system.files = {
      read: async (name) => stored[name as keyof typeof stored],
      write: async () => {},
      download: async (url) => offered[url.endsWith('.zip') ? 1 : 0],
    };
    Object.assign(AppUtils, { ConfigServer: 'https://tables' });
    // Runs even when an expectation fails. The shared afterEach doesn't reset the platform, the
    // files or the server.
    onTestFinished(() => {
      system.platform = 'browser';
      system.files = undefined;
      Object.assign(AppUtils, { ConfigServer: '' });
    });
    expect(await preload()).toBe(true);
    expect(manager().GetConfigNameByType(ConfigType.Hero, 10001, 'Name')).toBe('旧');
  });

  it('give names in the language of the player', async () => {
    await preload();
    expect(manager().GetConfigNameByType(ConfigType.Hero, 10001, 'Name')).toBe('林');
    // The language is looked up with each call, so no second Preload is needed. The unknown id 7
    // gives an empty text and a single message.
    init('en', {});
    expect(manager().GetConfigNameByType(ConfigType.Hero, 10001, 'Name')).toBe('Lin');
    expect(manager().GetConfigNameByType(ConfigType.Hero, 7, 'Name')).toBe('');
    expect(told()).toEqual(['Fail,GetConfigByType:Hero,id:7']);
  });

  // After a failed load, lookups answer null with a message instead of throwing.
  it('tell a failed load and what they lack', async () => {
    files.missing.add('tables.json');
    expect(await preload()).toBe(false);
    expect(manager().IsLoaded).toBe(false);
    expect(manager().GetConfigByType(ConfigType.Hero, 1)).toBeNull();
    expect(told()).toContain('Fail,GetConfigSheetByType:Hero');
  });

  // Needs no Preload: these values don't depend on the tables.
  it('keep values on the device', () => {
    manager().SetLocalStorage('chosen', { ids: [1, 2] });
    expect(manager().GetLocalStorage('chosen')).toEqual({ ids: [1, 2] });
    expect(manager().GetLocalStorage('none')).toBeNull();
  });

  it('can be replaced sheet by sheet', async () => {
    await preload();
    // A sheet is replaced, not merged: hero 10001 is gone afterwards. Level, which the package
    // doesn't mention, stays.
    manager().TakeIn({ Hero: { '2': { Name: '2' } } });
    expect(Object.keys(manager().GetConfigSheetByType(ConfigType.Hero)!)).toEqual(['2']);
    expect(manager().GetConfigSheetByType(ConfigType.Level)).not.toBeNull();
  });
});

describe('the atlases', () => {
  const manager = () => AtlasManager.Instance;
  const load = (frame: string, type: AtlasType, bundle: string) =>
    answer<{ name: string } | null>((done) => manager().LoadSpriteFrameByAtlasType(frame, type, bundle, done));

  it('hand out frames, loading an atlas when it is first wanted', async () => {
    await answer((done) => manager().Preload(done));
    expect([...manager().CacheData.keys()]).toEqual(['atlas/main', 'atlas/common']);
    expect(manager().GetSpriteFrameByAtlasType('ico_main', AtlasType.main)?.name).toBe('ico_main');
    // With false as the last argument a miss is silent, which the empty list of messages below
    // confirms. Loading the atlas then puts it in the cache, where the direct lookup finds it.
    expect(manager().GetSpriteFrameByAtlasType('ico_hero', AtlasType.hero, false)).toBeNull();
    expect(told()).toEqual([]);
    expect((await load('ico_hero', AtlasType.hero, GameBundles.loadOnPlay))?.name).toBe('ico_hero');
    expect(manager().GetSpriteFrameByAtlasType('ico_hero', AtlasType.hero)?.name).toBe('ico_hero');
    const sprite = new AtlasSpriteRes('ico_battlePass', 'battlePass', GameBundles.loadOnPlay);
    expect((await answer<{ name: string } | null>((done) => sprite.LoadSpriteFrame(done)))?.name).toBe(
      'ico_battlePass',
    );
  });

  it('answer null and say why', async () => {
    // An atlas that can't be loaded and a frame that a loaded atlas lacks both give null, and only
    // the message tells them apart.
    expect(await load('ico_hero', AtlasType.hero, '')).toBeNull();
    expect(told()).toContain('Load Fail atlasName:hero fail');
    expect(await load('none', AtlasType.hero, GameBundles.loadOnPlay)).toBeNull();
    expect(told()).toContain('NotFindSpriteFrame:none');
    expect(manager().GetSpriteFrameByUrl('Textures/none')).toBeNull();
    expect(told()).toContain('NotFindFrameInTextures/none');
  });

  it('are handed out whole, and know the picture of the first pack', async () => {
    const loaded = await answer((done) => manager().LoadAtlasType(AtlasType.main, done));
    expect(loaded).toBe(manager().CacheData.get('atlas/main'));
    let again: unknown;
    // The atlas loaded by type must also be found by its path, and at once, since `again` is read
    // without waiting.
    manager().LoadEffectAtlas('atlas/main', (found) => (again = found));
    expect(again).toBe(loaded);
    expect(await answer((done) => manager().LoadEffectAtlas('atlas/none', done))).toBeNull();
    // Item 420001 leads to icon_gold_01, which is why the main atlas above has that extra frame.
    // Ids without a picture give no frame, and no exception.
    expect([420001, 420002, 0].map((id) => manager().GetSpriteFrameByItemID(id)?.name)).toEqual([
      'icon_gold_01',
      undefined,
      undefined,
    ]);
  });
});
