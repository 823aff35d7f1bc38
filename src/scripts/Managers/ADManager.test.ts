/*
 * Tests that a reward video is paid once if it was watched, in whatever order and however late the
 * app reports it within the cases below. `ask` requests a video and `answer` plays the app's
 * reports. `onClose(true)` is the payment, `onClose(false)` an early exit, and `onError` a refusal
 * or a wait that was given up. Time has two sources: `now` is what the clock tells, while
 * `timers.step` runs the timeouts, and moving one leaves the other alone.
 */
import { clock, system, timers, touchInput } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { hear, newGame } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { afterEach, beforeEach, expect, it, type Mock, vi } from 'vitest';
import { ADManager } from './ADManager';
import { AdType } from './AdType';
import { AudioManager } from './AudioManager';
import { UIManager } from './UIManager';

/**
 * Videos are switched on, and two free rewards use up a day, which the test of the daily limit
 * relies on.
 */
const tables = {
  ...smallWorld,
  Switch: { WatchAD: { Value: 1 } },
  MonthlyCard: { [MonthCard.WithoutVideos]: { Duration: 30 } },
  Setting: { ...smallWorld.Setting, ADFreeRewardLimit: { Value: 2 } },
};
let now = 0;
let tips: Mock;
let invoke: Mock;
const onClose = vi.fn();
const onError = vi.fn();

const ask = (place = AdType.CritCoin) => ADManager.Instance.ShowVideo(place, null, onClose, onError);
const seen = () => GameDataManager.Instance.GetDataByType(SaveDataType.AD).GetADDailyCntByType(ADSaveType.Video);
/** Sends the app's answers to a call for a video. The game acts on them without a frame. */
async function answer(...names: string[]): Promise<void> {
  for (const name of names) AppSDKManager.Instance.OnRewardVideoAdLoadEvent(name);
  // Lets reactions that were queued as promises run before the test looks at the results.
  await Promise.resolve();
}

beforeEach(() => {
  vi.clearAllMocks();
  system.platform = 'native';
  system.invoke = invoke = vi.fn(() => '');
  // Noon leaves room to move the clock by an hour without reaching a new day, which would reset
  // the daily count.
  now = new Date('2026-03-01T12:00').getTime();
  // The clock reads the variable on each call, so assigning `now` is enough to move time.
  clock.replace(() => now);
  newGame({}, tables);
  ADManager.Instance.Init();
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {}) as unknown as Mock;
});
afterEach(() => {
  system.platform = 'browser';
  system.invoke = undefined;
  vi.restoreAllMocks();
});

it('pays for a video once and only when it was watched to the end', async () => {
  const heard = hear(GEvent.WatchAD, GEvent.WhatchAdSuc);
  ask();
  expect([ADManager.Instance.IsWatchAd, invoke.mock.calls.at(-1)?.[2]]).toEqual([true, 'ShowVideoAd']);
  await answer('onAdClose');
  // Closing without a reward tells the caller false, and neither the daily count nor the events
  // change.
  expect([onClose.mock.calls, seen(), heard]).toEqual([[[false]], 0, []]);
  ask();
  await answer('onRewardVerify', 'onAdClose');
  expect([onClose.mock.calls, seen(), heard]).toEqual([[[false], [true]], 1, [['WatchAD'], ['WhatchAdSuc']]]);
  expect(ADManager.Instance.IsWatchAd).toBe(false);
});

it.each([
  [['onVideoError', 'onRewardVerify', 'onAdClose']],
  [['onAdClose', 'onRewardVerify']],
  [['onVideoError', 'onAdClose', 'onRewardVerify', 'onRewardVerify']],
])('pays once for a video that was watched, also when the app tells %j', async (events) => {
  ask();
  await answer(...events);
  expect(onClose.mock.calls.filter(([isWatched]) => isWatched)).toHaveLength(1);
  // Two calls in each order: first the failure or early exit, then the payment. Whatever the app
  // adds after that has no effect.
  expect([onClose.mock.calls.length + onError.mock.calls.length, seen()]).toEqual([2, 1]);
});

it('waits three minutes for a host that forgets the video', () => {
  ask();
  // 179 seconds are just within the three minutes, and two more go past them.
  timers.step(179);
  expect(ADManager.Instance.IsWatchAd).toBe(true);
  timers.step(2);
  expect([ADManager.Instance.IsWatchAd, onError.mock.calls.length]).toEqual([false, 1]);
});

it('lets the music play again after a video whose end is never reported', () => {
  const play = vi.spyOn(AudioManager.Instance, 'PlayMusic').mockImplementation(() => {});
  ask();
  timers.step(181);
  expect(play).toHaveBeenCalledOnce();
});

it('waits no longer when the player touches the game, and still pays for a video that he has seen', async () => {
  const touch = () => {
    touchInput.start(0, 300, 700);
    touchInput.end(0, 300, 700);
  };
  ask();
  // A touch after 5 seconds is ignored, as the video may still be on its way. The one after 5 + 6
  // = 11 seconds ends the wait with an error, yet the reward that arrives later is paid.
  now += 5000;
  touch();
  expect(ADManager.Instance.IsWatchAd).toBe(true);
  now += 6000;
  touch();
  expect([ADManager.Instance.IsWatchAd, onError.mock.calls.length]).toEqual([false, 1]);
  await answer('onRewardVerify', 'onAdClose');
  expect([onClose.mock.calls, onError.mock.calls.length, seen()]).toEqual([[[true]], 1, 1]);
});

it('pays for both videos when the first one is told as watched only after the second has begun', async () => {
  ask();
  await answer('onAdClose');
  ask(AdType.Sign);
  // Two rewards in quick succession count as one report and its repetition, so only one is paid
  // although two videos are open.
  await answer('onRewardVerify', 'onRewardVerify');
  expect(onClose.mock.calls).toEqual([[false], [true]]);
  // After a pause of 15 seconds a reward can stand for the other video. Four rewards are told in
  // this test, but two videos mean two payments.
  now += 15_000;
  await answer('onRewardVerify', 'onAdClose');
  now += 15_000;
  await answer('onRewardVerify', 'onAdClose');
  expect([onClose.mock.calls, seen()]).toEqual([[[false], [true], [true]], 2]);
});

it('pays for a video that is told as watched only after two more were', async () => {
  for (const [place, ...told] of [
    [AdType.CritCoin, 'onAdClose'],
    [AdType.Sign, 'onRewardVerify', 'onAdClose'],
    [AdType.Treasury, 'onRewardVerify', 'onAdClose'],
  ] as const) {
    // The callback also passes on the place, which shows for which of the three videos a payment
    // was made.
    ADManager.Instance.ShowVideo(place, null, (isWatched) => onClose(place, isWatched), onError);
    now += 15_000;
    await answer(...told);
  }
  now += 5000;
  onClose.mockClear();
  // A repeated end pays for nothing else.
  await answer('onRewardVerify', 'onRewardVerify');
  // Now the reward is far enough from the last one to be new, and it goes to the one video still
  // unpaid, the first.
  now += 15_000;
  await answer('onRewardVerify');
  expect(onClose.mock.calls).toEqual([[AdType.CritCoin, true]]);
});

it.each([
  ['at once', 0, 1],
  ['after minutes', 4 * 60_000, 1],
  ['an hour later', 3_600_000, 0],
])('of a video that was closed early, an end that is told %s pays %i ms later %i times', async (_, wait, times) => {
  ask();
  await answer('onAdClose');
  now += wait;
  await answer('onRewardVerify');
  // A video that was closed early can still be paid after 4 minutes but no longer after an hour.
  expect(onClose.mock.calls).toEqual([[false], ...Array(times).fill([true])]);
});

it('pays however late the player leaves a video that he has watched', async () => {
  ask();
  timers.step(181);
  // This video was never reported as closed; the game only stopped waiting for it. So, unlike one
  // that was closed early, it is still paid after an hour.
  now += 3_600_000;
  await answer('onRewardVerify', 'onAdClose');
  expect([onError.mock.calls.length, onClose.mock.calls, seen()]).toEqual([1, [[true]], 1]);
});

it('a repeated reward pays for no video that was closed early an hour ago', async () => {
  ask();
  await answer('onAdClose');
  now += 3_600_000;
  ask(AdType.Sign);
  // The rewards are 15 seconds apart, so they don't pass as quick repetitions. Only the second
  // video is paid, because the first has lapsed.
  for (let time = 0; time < 3; time++) {
    await answer('onRewardVerify');
    now += 15_000;
  }
  expect([onClose.mock.calls, seen()]).toEqual([[[false], [true]], 1]);
});

it('counts a video that ends after midnight for the new day alone', async () => {
  ask();
  await answer('onRewardVerify');
  now = new Date('2026-03-01T23:59').getTime();
  ask();
  now = new Date('2026-03-02T00:01').getTime();
  await answer('onRewardVerify');
  // The reward arrives before the update that notices the new day. That update must neither wipe
  // out the new video, giving 0, nor keep the one from noon, giving 2.
  GameDataManager.Instance.OnUpdate(1.1);
  expect(seen()).toBe(1);
});

it('lets a place rest after a video, and ends when the day has had enough', async () => {
  ask();
  await answer('onRewardVerify');
  // The same place is refused right after its video, while another place still works.
  ask();
  expect(tips).toHaveBeenLastCalledWith('ad.adReadying');
  ask(AdType.Sign);
  await answer('onRewardVerify');
  // A minute later the answer is a different one: both rewards of the day are used up. That makes
  // two payments and two refusals.
  now += 60_000;
  ask();
  expect(tips).toHaveBeenLastCalledWith('ad.overLimit');
  expect([onClose.mock.calls.length, onError.mock.calls.length]).toEqual([2, 2]);
});

it('pays the owner of the card at once, and as often as he likes', () => {
  const Shop = { MonthCardList: { [MonthCard.WithoutVideos]: { ActiveTimes: now } } };
  newGame({ Shop }, tables);
  // The new game needs its own setup, since the one in `beforeEach` was made for a player without
  // the card.
  ADManager.Instance.Init();
  for (const place of [AdType.CritCoin, AdType.CritCoin, AdType.Sign]) ask(place);
  // Three payments go beyond the limit of two, and one place is used twice without a rest. With
  // the card nothing is counted, and the app is never asked for a video.
  expect([onClose.mock.calls, seen()]).toEqual([[[true], [true], [true]], 0]);
  expect(invoke).not.toHaveBeenCalled();
});
