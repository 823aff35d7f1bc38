/*
 * Plays with hosts whose calls are randomly absent, broken or without result, and checks that a
 * video still ends in one answer. halfOf draws such an object, both for the host and for whatever
 * its calls return. Each round starts a new game, uses advertisements, sharing, recording and
 * messages, and then lets enough time pass for every wait to run out.
 */
import { random, timers } from '@engine';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { everyMiniGame, leaveHost, playOn } from '@game/testing/hosts';
import { newGame } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { afterEach, expect, it, vi } from 'vitest';

const texts = { ShareText1: '1', ShareText2: '2', ShareText3: '3', ShareText4: '4' };
const settings = { ADFreeRewardLimit: 2, ShareRewardLimit: 1, BannerADCD: 30, ...texts };
const Setting = Object.fromEntries(Object.entries(settings).map(([id, Value]) => [id, { Value }]));
const Switch = { WatchAD: { Value: 1 }, Banner: { Value: 1 } };
const tables = { ...smallWorld, Switch, Setting: { ...smallWorld.Setting, ...Setting } };

const CALLS = [
  ...['getLaunchOptionsSync', 'launchSuccess', 'onShow', 'onHide', 'onMemoryWarning', 'showShareMenu'],
  ...['shareAppMessage', 'onShareAppMessage', 'onInteractiveStorageModified', 'getOpenDataContext', 'postMessage'],
  ...['getGameRecorderManager', 'createRewardedVideoAd', 'createBannerAd', 'createNativeAd'],
];
const PARTS = [
  ...['load', 'show', 'hide', 'destroy', 'onLoad', 'onError', 'onClose', 'onResize'],
  ...['offLoad', 'offError', 'offClose', 'offResize', 'onStart', 'onStop', 'start', 'stop', 'postMessage'],
];

/** An object that lacks many of these calls. Others break, or bring nothing. */
function halfOf(names: readonly string[], result: () => unknown): Record<string, () => unknown> {
  const broken = () => {
    throw new Error('not in this version');
  };
  // One draw in five leaves the call out, one makes it throw, one makes it return undefined, and
  // two in five make it work.
  const kinds = [undefined, broken, () => undefined, result, result];
  return Object.fromEntries(
    names.flatMap((name) => {
      const kind = random.oneOf(kinds);
      return kind ? [[name, kind]] : [];
    }),
  );
}

afterEach(() => {
  leaveHost();
  vi.useRealTimers();
  vi.restoreAllMocks();
});

it.each(everyMiniGame)('plays on half of %s: whatever is missing there, each video has one answer', async (name) => {
  vi.useFakeTimers();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  // A fixed seed repeats the same hosts in each run, so a failing round can be reproduced.
  random.seed(5);
  for (let round = 0; round < 60; round++) {
    newGame({}, tables);
    vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
    // The result is a function, so each working call draws a new object with gaps of its own.
    const host = halfOf(CALLS, () => halfOf(PARTS, async () => {}));
    try {
      playOn(name, host);
    } catch {
      // The start of the game goes on without a manager that can't begin.
    }
    const [ads, platform] = [ADManager.Instance, AppPlatformManager.Instance];
    // One mock serves as both callbacks, so a count of one rules out a close followed by an error
    // as well as silence.
    const answer = vi.fn();
    ads.ShowVideo(AdType.Treasury, null, answer, answer);
    ads.ShowBanner();
    ads.CloseBanner();
    platform.shareAppMessage(() => {}, '');
    platform.startGameRecorder(3, () => {});
    platform.stopGameRecorder(() => {});
    platform.PostMessage({ message: 'StartSubContext' });
    // Host timeouts go first, then the engine's timers, and the last millisecond lets promises
    // settled by those timers run on.
    await vi.advanceTimersByTimeAsync(20_000);
    timers.step(181);
    await vi.advanceTimersByTimeAsync(1);
    expect([answer.mock.calls.length, ads.IsWatchAd], JSON.stringify(Object.keys(host))).toEqual([1, false]);
  }
});
