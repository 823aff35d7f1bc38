/*
 * Runs the advertisement adapters through ADManager against fake hosts, and checks that an ask
 * ends in one answer, that limits and pauses hold, and that banners are kept or replaced in time.
 * A test picks its host, usually with enter, before it asks, and then reads the callbacks and
 * counters. Time has three sources that move separately: `now` behind the game's clock,
 * timers.step for the engine's timers, and real timeouts for the host's promises.
 */
import { clock, system, timers } from '@engine';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { ADManager } from '@game/Managers/ADManager';
import { AdType } from '@game/Managers/AdType';
import { UIManager } from '@game/Managers/UIManager';
import { everyMiniGame, leaveHost, playOn } from '@game/testing/hosts';
import { newGame } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { hostVideo, type Mishap } from '@hosts/hostVideo';
import { Listeners } from '@hosts/Listeners';
import { afterEach, beforeEach, describe, expect, it, type Mock, vi } from 'vitest';
import { type MiniGameName, miniGames } from '../hosts/miniGames';
import type { HostVideoAd, MiniGameHost } from '../MiniGameHost';

/**
 * The limits are low enough to be reached within one test: two videos and one shared game a day.
 */
const settings = { ADFreeRewardLimit: 2, ShareRewardLimit: 1, BannerADCD: 30, WXShareDelayTime: 3, InterADObs: 1 };
const tables = {
  ...smallWorld,
  Setting: {
    ...smallWorld.Setting,
    ...Object.fromEntries(Object.entries(settings).map(([id, Value]) => [id, { Value }])),
  },
};

const hosts = everyMiniGame.filter((name) => miniGames[name].ads);

let now = 0;
let tips: Mock;
let isWatched = true;
const onClose = vi.fn();
const onError = vi.fn();
const shareAppMessage = vi.fn((answer: { success: () => void }) => answer.success());
const ask = (place = AdType.Treasury) => ADManager.Instance.ShowVideo(place, null, onClose, onError);
const seen = (type = ADSaveType.Video) =>
  GameDataManager.Instance.GetDataByType(SaveDataType.AD).GetADDailyCntByType(type);

/** A video that is first refused, and that the player then watches. It does each thing after so many milliseconds. */
function troubled(refused: number, told: number, loaded: number): HostVideoAd {
  // Separate listeners let the error event and the rejected promise of one refusal arrive in
  // either order, as some hosts do both.
  const closed = new Listeners<{ isEnded: boolean }>();
  const failed = new Listeners<object>();
  const after = (time: number) => new Promise<void>((done) => setTimeout(done, time));
  let isLoaded = false;
  return {
    load: async () => {
      await after(loaded);
      isLoaded = true;
    },
    show: async () => {
      if (!isLoaded) {
        // Not awaited, so that `told` and `refused` count from the same moment. With told 3 and
        // refused 0, the event comes after the caller has already seen the rejection.
        void after(told).then(() => failed.tell({}));
        await after(refused);
        throw new Error('refused');
      }
      // Four milliseconds is more than the longest delay the test passes for the trouble, 3, so a
      // late error is told before the video closes.
      void after(4).then(() => closed.tell({ isEnded: true }));
    },
    // Loading is announced by the promise of load alone, since these listeners are dropped.
    onLoad: () => {},
    offLoad: () => {},
    onClose: closed.on,
    offClose: closed.off,
    onError: failed.on,
    offError: failed.off,
  } as HostVideoAd;
}

/**
 * `offers` is spread last, so a test can replace any default call of the host, such as the video
 * or the sharing.
 */
function enter(name: MiniGameName, mishap?: Mishap, offers: MiniGameHost = {}): void {
  playOn(name, {
    getSystemInfoSync: () => ({
      AppPlatform: name.toLowerCase(),
      screenWidth: 375,
      screenHeight: 667,
      windowWidth: 375,
      windowHeight: 667,
    }),
    createRewardedVideoAd: () =>
      hostVideo(
        async () => isWatched,
        () => mishap,
      ) as unknown as HostVideoAd,
    shareAppMessage: shareAppMessage as never,
    ...offers,
  });
}

beforeEach(() => {
  vi.clearAllMocks();
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  now = new Date('2026-03-01T12:00').getTime();
  // Reads `now` at each call, so a test moves the game's time just by changing the variable. It is
  // replaced before newGame, which then starts at the test's time.
  clock.replace(() => now);
  isWatched = true;
  newGame({}, tables);
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {}) as unknown as Mock;
});
afterEach(() => {
  leaveHost();
  vi.restoreAllMocks();
});

/**
 * Real time, because the fake hosts answer by promises and timeouts that neither `now` nor
 * timers.step moves.
 */
const settle = () => new Promise((done) => setTimeout(done, 5));
/**
 * Reads as answers of onClose, number of errors, whether a video is still under way, and videos
 * counted today. A watched video gives [[true], 0, false, 1]. Flattening the calls makes a second
 * close show up as a second entry.
 */
const outcome = () => [onClose.mock.calls.flat(), onError.mock.calls.length, ADManager.Instance.IsWatchAd, seen()];

describe.each(hosts)('a reward video on %s', (name) => {
  it.each<[string, Mishap | undefined, boolean, unknown[]]>([
    ['watched', undefined, true, [[true], 0, false, 1]],
    ['closed early', undefined, false, [[false], 0, false, 0]],
    ['that has to be loaded', 'late', true, [[true], 0, false, 1]],
    ['whose refusal is told twice', 'echoed', true, [[true], 0, false, 1]],
    ['that is closed twice', 'twice', true, [[true], 0, false, 1]],
    ['that fails while it shows', 'broken', true, [[], 1, false, 0]],
    // This host pays for sharing the game instead.
    ['of which there is none', 'missing', true, name === 'TT' ? [[true], 0, false, 1] : [[], 1, false, 0]],
    ['that is not shown', 'refused', true, name === 'TT' ? [[true], 0, false, 1] : [[], 1, false, 0]],
  ])('%s ends in one answer', async (_what, mishap, watched, expected) => {
    isWatched = watched;
    enter(name, mishap);
    ask();
    expect(ADManager.Instance.IsWatchAd).toBe(true);
    // The flag falls with the first answer, so the outcome is read only after a further pause.
    await vi.waitFor(() => expect(ADManager.Instance.IsWatchAd).toBe(false));
    // Leaves time for a second answer.
    await settle();
    expect(outcome()).toEqual(expected);
  });

  it('comes also after the clock was set back by a day', async () => {
    enter(name);
    // The second ask comes a day before the first. A pause measured as a signed difference would
    // be -86,400,000 milliseconds, below any limit, and would refuse the video.
    for (const seconds of [0, -86_400]) {
      now += 1000 * seconds;
      ask();
      await vi.waitFor(() => expect(ADManager.Instance.IsWatchAd).toBe(false));
      await settle();
    }
    expect(outcome()[0]).toEqual([true, true]);
  });

  it('is paid once it was watched, in whatever order the host tells of the trouble before', async () => {
    const moments = [0, 1, 3];
    for (const refused of moments) {
      for (const told of moments) {
        for (const loaded of moments) {
          vi.clearAllMocks();
          enter(name, undefined, { createRewardedVideoAd: () => troubled(refused, told, loaded) });
          // There are 27 combinations but only two videos a day. Moving on by a day and calling
          // CheckNewDay starts each round with fresh counts, and also outlasts any pause between
          // videos.
          now += 86_400_000;
          GameDataManager.Instance.CheckNewDay();
          ask();
          await vi.waitFor(() => expect(onClose.mock.calls).toEqual([[true]]));
          expect(seen()).toBe(1);
        }
      }
    }
  });

  it('that the host never loads ends soon, and hides no later failure', async () => {
    const answers = () => onClose.mock.calls.length + onError.mock.calls.length;
    const ends = () => vi.waitFor(() => expect(ADManager.Instance.IsWatchAd).toBe(false));
    enter(name, 'stuck');
    ask();
    await settle();
    // Engine time moves only after settle, when the request has reached the host and the wait for
    // it is running.
    timers.step(11);
    await ends();
    // One host lets the player share the game instead.
    expect(answers()).toBe(1);
    // Outlasts the pause between two videos, so the second answer comes from the broken video and
    // not from a refusal to ask.
    now += 61_000;
    enter(name, 'broken');
    ask();
    await ends();
    expect(answers()).toBe(2);
  });

  it('whose end the host never reports leaves no button dead', async () => {
    enter(name, 'silent');
    ask();
    await settle();
    timers.step(181);
    expect(outcome()).toEqual([[], 1, false, 0]);
  });
});

it.each(['WeiChat', 'Vivo'] as const)('counts the videos of a day on %s', async (name) => {
  const { ADFreeRewardLimit: limit } = settings;
  enter(name);
  // Runs three times for a limit of two, so the last ask has to be refused. The 61 seconds between
  // them rule out the ten-second pause of Vivo as the reason.
  for (let video = 0; video <= limit; video++) {
    now += 61_000;
    ask();
    await settle();
  }
  expect([onClose.mock.calls.length, onError.mock.calls.length]).toEqual([limit, 1]);
  expect(tips).toHaveBeenLastCalledWith('ad.overLimit');
});

it('pays for a share only as often as a day allows', async () => {
  // The first ask finds no video, and the share pays. At the second, one share is already counted
  // against a limit of one, so onShowFailed reports the error without opening the sheet again.
  enter('TT', 'missing');
  ask();
  await settle();
  ask();
  await settle();
  expect([onClose.mock.calls, onError.mock.calls.length]).toEqual([[[true]], 1]);
  expect([seen(ADSaveType.Share), shareAppMessage.mock.calls.length]).toEqual([1, 1]);
});

it.each([
  ['shares', true, [[true], 0, 0]],
  ['does not', false, [[], 1, 1]],
])('says nothing of the missing video while the player thinks about sharing, who then %s', async (_, isShared, end) => {
  // Answers nothing by itself, so the test can look at the game while the sheet is still open.
  const sheet = vi.fn<(answer: { success: () => void; fail: () => void }) => void>();
  enter('TT', 'missing', { shareAppMessage: sheet as never });
  ask();
  await settle();
  timers.step(4);
  expect([sheet.mock.calls.length, onError.mock.calls.length, tips.mock.calls]).toEqual([1, 0, []]);
  // Only now may an answer come. A failed share gives one error and one tip, that of the share
  // itself, with none added for the missing video.
  sheet.mock.calls[0][0][isShared ? 'success' : 'fail']();
  await settle();
  expect([onClose.mock.calls.flat(), onError.mock.calls.length, tips.mock.calls.length]).toEqual(end);
});

it('asks one host not more than once in ten seconds', async () => {
  enter('Vivo');
  ask();
  await settle();
  now += 5000;
  ask();
  expect(tips).toHaveBeenLastCalledWith('ad.noVideoAD');
  // The third ask comes 11 seconds after the first. It passes because the refusal at 5 seconds
  // didn't restart the pause.
  now += 6000;
  ask();
  await settle();
  expect([onClose.mock.calls.length, onError.mock.calls.length]).toEqual([2, 1]);
});

it('says at once that a host has no videos', () => {
  // Set without a host object behind it, so no adapter exists. The refusal is expected in the same
  // turn, hence no settle.
  system.platform = 'wechat-game';
  ADManager.Instance.Init();
  ask();
  expect([onError.mock.calls, ADManager.Instance.IsWatchAd]).toEqual([[['广告组件未初始化']], false]);
  expect(tips).toHaveBeenLastCalledWith('ad.noVideoAD');
});

describe('banners', () => {
  const banner = () => ({
    show: vi.fn(async () => {}),
    hide: vi.fn(),
    destroy: vi.fn(),
    style: { left: 0, top: 0, width: 0, height: 0 },
    ...Object.fromEntries(
      ['onLoad', 'offLoad', 'onError', 'offError', 'onResize', 'offResize'].map((name) => [name, vi.fn()]),
    ),
  });
  const made: ReturnType<typeof banner>[] = [];
  const offers = {
    createBannerAd: () => {
      made.push(banner());
      return made.at(-1) as never;
    },
    createNativeAd: vi.fn(() => null),
  };
  const open = async () => {
    ADManager.Instance.ShowBanner();
    // Lets the banner's asynchronous show finish before it is closed.
    await settle();
    ADManager.Instance.CloseBanner();
  };
  beforeEach(() => {
    made.length = 0;
  });

  it('come back as long as they live, in the middle of the lower edge', async () => {
    enter('WeiChat', undefined, offers);
    await open();
    await open();
    // Two openings share one object, which is hidden at each close and not destroyed.
    expect([made.length, made[0].style.top, made[0].hide.mock.calls.length]).toEqual([1, 667 - 95, 2]);
    // Adds up to 31.031 seconds, just past the 30 of BannerADCD. The old banner is then destroyed,
    // and one new one is made by the end.
    for (let second = 0; second < 31; second++) timers.step(1.001);
    await open();
    expect(made[0].destroy).toHaveBeenCalled();
    await open();
    expect(made).toHaveLength(2);
  });

  it('give way to the other kind where a second one is asked for too early', async () => {
    enter('Vivo', undefined, offers);
    await open();
    // Ten seconds is within the 15-second pause of VideoAD_Vivo, so the second opening asks for a
    // native advertisement instead of another banner.
    now += 10_000;
    await open();
    expect([made.length, offers.createNativeAd.mock.calls.length]).toEqual([1, 1]);
  });
});
