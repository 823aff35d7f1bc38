import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import { assets, Box, director, type Prefab, prefab, storage, system, timers } from '@engine';
import type { PrefabLoader } from '@engine/assets/Bundle';
import type { Manifest } from '@engine/assets/Manifest';
import { StandInFiles } from '@engine/assets/sources';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigUpdater } from '@game/Common/ConfigUpdater';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { forgetSaveTroubles } from '@game/GameData/saveTroubles';
import { GameManager } from '@game/Managers/GameManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { DeviceStore } from '@game/testing/newGame';
import { UIBase } from '@game/ui/common/UIBase';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { chooseLanguage } from '../Common/languages';
import { Splash } from './Splash';

/** An empty main screen, and a town whose map can fail. */
const plain = prefab(UIBase, () => <Box />);
const broken = new Set<string>();
class Town extends UIBase {
  override UIType = UIType.Map;
  Init(map: { loadMapDoneCb(): void; loadMapFailCb(): void }): void {
    if (broken.has('map')) map.loadMapFailCb();
    else map.loadMapDoneCb();
  }
}
const town = prefab(Town, () => <Box />);

let files: StandInFiles;
/** The questions to the player whether to try again; he agrees to all of them. */
let questions: string[];
let repair: () => void;

const json = (file: string): Manifest[string] => ({ kind: 'json', file });
const atlas = (file: string): Manifest[string] => ({ kind: 'atlas', file, resolution: 1, frames: {} });
const font: Manifest[string] = { kind: 'font', file: 'font', family: 'Letters' };

const loader =
  (name: string, load: () => Promise<{ default: Prefab }>): PrefabLoader =>
  async () => {
    if (broken.has(name)) throw new Error(`${name} did not arrive`);
    return (await load()) as Awaited<ReturnType<PrefabLoader>>;
  };
const loaders = (all: Record<string, () => Promise<{ default: unknown }>>): Record<string, PrefabLoader> =>
  Object.fromEntries(
    Object.entries(all).map(([path, load]) => [path, loader(path, load as () => Promise<{ default: Prefab }>)]),
  );

// In tests loading the code takes longer than all frames together.
await Promise.all([
  import('./Init'),
  import('@assets/resources/Prefabs/GameInit'),
  import('@assets/basic/Prefabs/UI/UILogin'),
  import('@assets/basic/Prefabs/UI/UILoading'),
]);

beforeEach(() => {
  for (const way of ['log', 'warn', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {});
  const basic = {
    'Configs/GameJsonCfg': json('config'),
    'texts/zh': json('zh'),
    'texts/en': json('en'),
    'atlas/common': atlas('common'),
    'atlas/main': atlas('main'),
    'fonts/MSYHBD': font,
    'fonts/AsapBoldItalic': font,
  };
  files = new StandInFiles({ basic }, { config: buildPackage(), zh: textTable('zh'), en: textTable('en') });
  assets.useFiles(files);
  assets.registerPrefabs(
    'resources',
    loaders({ 'Prefabs/GameInit': () => import('@assets/resources/Prefabs/GameInit') }),
  );
  const windows = Object.keys(WindowID).filter((name) => name.startsWith('UI'));
  assets.registerPrefabs(
    'basic',
    loaders({
      ...Object.fromEntries(windows.map((name) => [`Prefabs/UI/${name}`, async () => ({ default: plain })])),
      'Prefabs/UI/UILogin': () => import('@assets/basic/Prefabs/UI/UILogin'),
      'Prefabs/UI/UILoading': () => import('@assets/basic/Prefabs/UI/UILoading'),
      'Prefabs/UI/UITerritory': async () => ({ default: town }),
    }),
  );
  const scene = (name: string, has: () => Splash[] = () => []) =>
    director.registerScene(name, async () => {
      if (broken.has(name)) throw new Error(`scene ${name} did not arrive`);
      return { default: () => [<Box name="Canvas" has={has()} />] };
    });
  scene('main');
  scene('login', () => {
    const splash = new Splash();
    const { loadScripts } = splash;
    splash.loadScripts = async () => {
      if (broken.has('scripts')) throw new Error('no code');
      return loadScripts();
    };
    return [splash];
  });
  questions = [];
  repair = () => {};
  system.services.ask = async ({ title }) => {
    questions.push(title);
    repair();
  };
  storage.replace(new DeviceStore());
  system.platform = 'native';
  system.languageCode = 'zh_cn';
});

afterEach(() => {
  UIManager.Instance.node.destroy();
  GameManager.Instance.node.destroy();
  EventDispacher.Instance.Clear();
  BaseManager.forgetAll();
  forgetSaveTroubles();
  timers.clear();
  broken.clear();
  system.platform = 'browser';
  vi.restoreAllMocks();
});

/** Milliseconds of real time: far more than a busy machine takes. */
const LONGEST_WAY = 60_000;

/** Runs frames until the player is in his town; false when something else ends the way, or when he never comes. */
async function comesHome(isOver = () => false): Promise<boolean> {
  for (const begin = performance.now(); !isOver() && performance.now() - begin < LONGEST_WAY; ) {
    director.step(1 / 60);
    await new Promise((goOn) => setImmediate(goOn));
    const isHome = director.sceneName === 'main' && UIManager.Instance.FindWindow(WindowID.UITerritory) !== null;
    if (isHome && !UIManager.Instance.FindWindow(WindowID.UILoading)) return true;
  }
  return false;
}

it('leads from the first scene into the town', async () => {
  const heard = vi.fn();
  await director.loadScene('login');
  const home = comesHome();
  EventDispacher.Instance.Register(GEvent.LoadMainMapDone, heard);
  expect(await home).toBe(true);
  expect(questions).toEqual([]);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(UIManager.Instance.FindWindow(WindowID.UILogin)).toBeNull();
  expect(GameManager.Instance).toMatchObject({ IsFirstEnter: false, IsLoadingScene: false });
});

it('leads into the town whatever a manager makes of the saved game', async () => {
  vi.spyOn(TaskManger.prototype, 'Init').mockImplementation(() => {
    throw new Error('a strange task');
  });
  await director.loadScene('login');
  expect(await comesHome()).toBe(true);
});

it('tells a player who has come further than this release goes, and leaves his saved game alone', async () => {
  const chapter = JSON.stringify({ ChapterID: '3199', ChapterList: { 3199: { ItemID: '3199', LevelID: '99001' } } });
  storage.set('Chapter', chapter);
  const reload = vi.spyOn(system.services, 'reload');
  await director.loadScene('login');
  expect(await comesHome(() => reload.mock.calls.length > 0)).toBe(false);
  expect([questions, storage.get('Chapter'), reload.mock.calls.length]).toEqual([['存档'], chapter, 1]);
});

/** Everything on the way in: files, and code with what it makes. */
const FILES = ['resources', 'basic', 'zh', 'loadOnPlay', 'config', 'common'];
const CODE = ['scripts', 'Prefabs/GameInit', 'Prefabs/UI/UILogin', 'Prefabs/UI/UILoading', 'Prefabs/UI/UIMain'];
const WORLD = ['main', 'Prefabs/UI/UITerritory', 'map'];

/** A host whose login always succeeds. */
const wechat = { login: ({ success }: { success(result: object): void }) => success({ code: 'code' }) };

describe.each(['native', 'wechat-game'] as const)('on a %s host', (platform) => {
  beforeEach(() => {
    system.platform = platform;
    if (platform === 'wechat-game') vi.stubGlobal('wx', wechat);
  });
  afterEach(() => void vi.unstubAllGlobals());

  it.each([...FILES, ...CODE, ...WORLD])('asks when "%s" does not arrive, and goes on from there', async (what) => {
    const faults: Set<string> = FILES.includes(what) ? files.missing : broken;
    faults.add(what);
    repair = () => faults.delete(what);
    await director.loadScene('login');
    expect(await comesHome()).toBe(true);
    expect(questions).toEqual(['资源加载失败']);
  });
});

function openSplash() {
  const images = [<Box />, <Box />];
  const splash = new Splash();
  splash.m_splashImages = images;
  splash.loadScripts = () => new Promise(() => {});
  director.stage.addChild(
    <Box has={[splash]} name="splash">
      {images}
    </Box>,
  );
  return { splash, shown: () => images.map(({ active }) => active) };
}

it('shows the splash pictures one after the other, and a touch leaves them', () => {
  const { splash, shown } = openSplash();
  director.run(2.9);
  expect(shown()).toEqual([true, false]);
  director.run(0.2);
  expect(shown()).toEqual([false, true]);
  splash.node.emit('touchstart', undefined as never);
  expect(shown()).toEqual([false, false]);
  splash.node.destroy();
});

it('leaves the splash pictures to iOS, where apps open with one', () => {
  system.os = 'ios';
  const { splash, shown } = openSplash();
  expect(shown()).toEqual([false, false]);
  splash.node.destroy();
  system.os = 'other';
});

it.each([
  ['native', 'zh_hant_tw', LanguageType.TraditionalChinese],
  ['native', 'zh_tw', LanguageType.TraditionalChinese],
  ['native', 'zh_cn', LanguageType.Chinese],
  ['native', 'ja_jp', LanguageType.Japanese],
  ['native', 'ko_kr', LanguageType.Korean],
  ['native', 'fr_fr', LanguageType.English],
  ['wechat-game', 'fr_fr', LanguageType.Chinese],
] as const)('begins on a %s device that speaks %s in language %i', (platform, languageCode, language) => {
  Object.assign(system, { platform, languageCode });
  expect(chooseLanguage()).toBe(language);
  expect(JSON.parse(storage.get('Player')!)).toEqual({ Language: language });
  system.languageCode = 'ko_kr';
  expect(chooseLanguage()).toBe(language);
});

it('starts anew in another language with the same saved game and no listener twice', async () => {
  await director.loadScene('login');
  await comesHome();
  const listeners = () =>
    [...(EventDispacher.Instance as unknown as { observers: Map<GEvent, unknown[]> }).observers]
      .map(([event, list]) => `${GEvent[event]} ${list.length}`)
      .concat(`page ${system.onHide.length} ${system.onShow.length}`);
  const before = listeners();
  const nodes = director.stage.childCount;
  GameDataManager.Instance.Coin = 777;
  const readRecords = vi.spyOn(GameDataManager.Instance, 'Init');
  for (const language of [LanguageType.English, LanguageType.Chinese, LanguageType.English, LanguageType.Chinese]) {
    GameDataManager.Instance.UserData.Language = language;
    GameManager.Instance.GotoLogin();
    await new Promise((goOn) => setImmediate(goOn));
    expect(await comesHome()).toBe(true);
    expect(t('loading.retry')).toBe(language === LanguageType.English ? 'Try again' : '重新加载');
  }
  expect(readRecords).toHaveBeenCalledTimes(4);
  expect(listeners().sort()).toEqual(before.sort());
  expect(director.stage.childCount).toBe(nodes);
  expect(GameDataManager.Instance.Coin.toNumber()).toBe(777);
});

it('begins anew only with the records of the new round, however long they take', async () => {
  system.platform = 'wechat-game';
  vi.stubGlobal('wx', wechat);
  await director.loadScene('login');
  expect(await comesHome()).toBe(true);
  let giveUp = () => {};
  vi.spyOn(ConfigUpdater.Instance, 'CheckConfigUpdate').mockImplementation(
    () =>
      new Promise((_done, fail) => {
        giveUp = () => fail(new Error('no newer tables'));
      }),
  );
  const steps: string[] = [];
  const game = GameDataManager.Instance;
  const { Init, StartGame } = game;
  vi.spyOn(game, 'Init').mockImplementation((classes) => {
    steps.push('read');
    Init.call(game, classes);
  });
  vi.spyOn(game, 'StartGame').mockImplementation(() => {
    steps.push('start');
    StartGame.call(game);
  });
  GameManager.Instance.GotoLogin();
  await new Promise((goOn) => setImmediate(goOn));
  let frames = 0;
  expect(await comesHome(() => frames++ > 300)).toBe(false);
  giveUp();
  expect(await comesHome()).toBe(true);
  expect(steps).toEqual(['read', 'start']);
  vi.unstubAllGlobals();
});
