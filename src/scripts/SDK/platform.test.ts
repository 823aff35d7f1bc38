import { system, whim } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { recordClasses } from '@game/GameData/recordClasses';
import { ADManager } from '@game/Managers/ADManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { newGame } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AppSDKManager } from './AppSDKManager';
import { hostGlobals, type LaunchOptions, type MiniGameHost } from './MiniGameHost';
import { MiniGamePlatID } from './MiniGamePlatID';

const platform = () => AppPlatformManager.Instance;

beforeEach(() => {
  newGame();
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  for (const name of ['wx', 'tt', 'qq', 'bl', 'qg'] as const) delete hostGlobals[name];
  system.platform = 'browser';
  system.invoke = undefined;
  BaseManager.forgetAll();
  whim.replace();
  vi.restoreAllMocks();
});

it.each([
  ['a host that also has the other interface', 'bytedance-game', { tt: {}, wx: {} }, MiniGamePlatID.TT],
  ['one that tells its name', 'wechat-game', { wx: { AppPlatform: 'qq' }, qq: {} }, MiniGamePlatID.QQ],
  ['the plain one', 'wechat-game', { wx: {} }, MiniGamePlatID.WeiChat],
  ['one by its object alone', 'browser', { bl: {} }, MiniGamePlatID.BL],
  ['the first quick game', 'oppo-game', { qg: {} }, MiniGamePlatID.Oppo],
  ['the second quick game', 'vivo-game', { qg: {} }, MiniGamePlatID.Vivo],
  ['no host', 'native', {}, MiniGamePlatID.None],
] as const)('recognises %s', (_what, name, globals, expected) => {
  system.platform = name;
  for (const [key, info] of Object.entries(globals)) {
    hostGlobals[key as keyof typeof hostGlobals] = { getSystemInfoSync: () => info };
  }
  platform().setAppPlatformApi();
  expect(platform().AppPlatform).toBe(expected);
  expect(platform().api === null).toBe(expected === MiniGamePlatID.None);
});

it('hears the host once, however often the game starts, and remembers the way by which the player came', () => {
  const shown: ((options?: LaunchOptions) => void)[] = [];
  const gifts: ((key: string) => void)[] = [];
  const messages: object[] = [];
  const host: MiniGameHost = {
    onShow: (callback) => void shown.push(callback),
    onInteractiveStorageModified: (callback) => void gifts.push(callback),
    postMessage: (message) => void messages.push(message),
    getLaunchOptionsSync: () => ({ scene: 1089, query: { shareMessageToFriendScene: '1' } }),
  };
  hostGlobals.wx = host;
  system.platform = 'wechat-game';
  platform().setAppPlatformApi();
  platform().setAppPlatformApi();
  expect([shown.length, gifts.length]).toEqual([1, 1]);
  expect(messages).toEqual([{ message: 'reciveInvite' }]);

  const heard = vi.fn();
  EventDispacher.Instance.Register(GEvent.AppEnterForeground, heard);
  shown[0]({ scene: 1131 });
  expect(heard).toHaveBeenCalledTimes(1);
  expect([platform().IsAppFromMyProgramScene(), platform().IsAppFromFloatWindowScene()]).toEqual([true, true]);
});

it('pays what friends send from the rankings, and shares one of four texts', () => {
  const Setting = {
    ...smallWorld.Setting,
    LevelRankReward1: { Value: 5 },
    ScorelRankReward1: { Value: 8 },
    ...Object.fromEntries([1, 2, 3, 4].map((number) => [`ShareText${number}`, { Value: `text ${number}` }])),
  };
  newGame({}, { ...smallWorld, Setting });
  let [give, share]: [(key: string) => void, () => unknown] = [() => {}, () => {}];
  hostGlobals.wx = {
    onInteractiveStorageModified: (callback) => (give = callback),
    onShareAppMessage: (content) => (share = content),
  };
  system.platform = 'wechat-game';
  platform().setAppPlatformApi();
  const before = GameDataManager.Instance.Yuanbao;
  for (const key of ['1', '2', '3']) give(key);
  expect(GameDataManager.Instance.Yuanbao - before).toBe(13);
  whim.replace(() => 0.99);
  expect(share()).toEqual({ title: 'text 4', imageUrl: expect.stringContaining('common/share/share3.jpg') });
});

it('keeps a gift of a friend that comes before the saved game is read', () => {
  let give: (key: string) => void = () => {};
  hostGlobals.wx = { onInteractiveStorageModified: (callback) => (give = callback) };
  system.platform = 'wechat-game';
  const tables = { ...smallWorld, Setting: { ...smallWorld.Setting, LevelRankReward1: { Value: 5 } } };
  newGame({}, tables);
  const before = GameDataManager.Instance.Yuanbao;
  BaseManager.forgetAll();
  platform().setAppPlatformApi();
  give('1');
  ConfigManager.Instance.TakeIn(tables);
  GameDataManager.Instance.Init(recordClasses);
  for (const _time of [1, 2]) EventDispacher.Instance.Dispach(GEvent.LoadingMgrComplete);
  expect(GameDataManager.Instance.Yuanbao).toBe(before + 5);
});

it.each<[told: boolean[], heard: boolean[]]>([
  [[true, true], [true]],
  [[true, false], [true]],
  [
    [false, false, true, true],
    [false, true],
  ],
])('takes a share that the host answers with %j for done once', (told, heard) => {
  hostGlobals.tt = {
    shareAppMessage: ({ success, fail }) => {
      for (const isShared of told) (isShared ? success : fail)?.(undefined);
    },
  };
  platform().setAppPlatformApi();
  const [game, film] = [vi.fn(), vi.fn()];
  platform().shareAppMessage(game, '');
  platform().shareGameRecorder('a film', film);
  expect([game.mock.calls.flat(), film.mock.calls.flat()]).toEqual([heard, heard]);
});

it.each([
  [['onRewardVerify', 'onAdClose'], [true]],
  [['onAdClose'], [false]],
])('takes %j for one answer about a video', async (events, answers) => {
  const [first, closed] = [vi.fn(), vi.fn()];
  ADManager.Instance.ShowRewardVideoAd(first, vi.fn());
  ADManager.Instance.ShowRewardVideoAd(closed, vi.fn());
  for (const event of events) AppSDKManager.Instance.OnRewardVideoAdLoadEvent(event);
  await Promise.resolve();
  expect(closed.mock.calls.flat()).toEqual(answers);
  expect(first).not.toHaveBeenCalled();
});

it('takes over at any time who plays, and remembers it when the game starts anew', async () => {
  const windows = UIManager.Instance;
  const show = vi.spyOn(windows, 'ShowWindow').mockReturnValue(null);
  const tell = vi.spyOn(windows, 'ShowTips').mockImplementation(() => {});
  const desk = AppSDKManager.Instance;
  desk.OnLogin('7', '');
  desk.OnLogin('7', { nick: 'Yun' });
  await vi.waitFor(() => expect(tell).toHaveBeenCalledTimes(2));
  desk.OnLogin(7, 'Yun');
  const name = () => GameDataManager.Instance.UserData.UserNickname;
  await vi.waitFor(() => expect(name()).toBe('Yun'));
  expect(GameDataManager.Instance.UserData.UserOpenId).toBe('7');
  newGame();
  expect(name()).toBe('');
  desk.LogInAgain();
  await vi.waitFor(() => expect(name()).toBe('Yun'));
  expect(show).not.toHaveBeenCalled();
  vi.spyOn(windows, 'FindWindow').mockImplementation((id) => (id === WindowID.UILogin ? ({} as never) : null));
  desk.OnLogin('7', 'Yun');
  await vi.waitFor(() => expect(show).toHaveBeenCalledWith(WindowID.UILoading, 'GoToMainScene'));
});
