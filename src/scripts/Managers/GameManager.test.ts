/*
 * Drives the one GameManager through greetings, ways into fights and home, restarts of the page
 * and pauses, on records that `newGame` makes afresh before each test. The window layer is
 * replaced by a recorder: each ShowWindow call is written to `opened` and answered at once with
 * success or failure, so a test reads the order of screens from that list. `broken` decides which
 * windows fail, and the answer to a retry question empties it. What GameManager keeps from one
 * test to the next has to be put back after each.
 */
import { system } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { TerritoryManager } from '@game/Managers/TerritoryManager';
import { FightMode } from '@game/rules/FightMode';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { type DeviceStore, newGame, setClock } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { openWaitingWindows } from '@game/testing/windows';
import type { UIBase } from '@game/ui/common/UIBase';
import { afterEach, beforeEach, describe, expect, it, type MockInstance, vi } from 'vitest';
import { AbsenceManager } from './AbsenceManager';
import { ADManager } from './ADManager';
import { AudioManager } from './AudioManager';
import { GameManager } from './GameManager';
import { ShopManager } from './ShopManager';
import { TaskManger } from './TaskManger';
import { UIManager } from './UIManager';
import { WaitingRoom } from './WaitingRoom';

/**
 * With a limit of 60, the absence set up below from 12:00:00 to 12:01:00 just counts, while one
 * that ends at 12:00:59 does not.
 */
const Setting = {
  ...smallWorld.Setting,
  CoinOfflineLimit: { Value: 60 },
  CoinOffLineUnlock: { Value: 1 },
  CheckingUnlock: { Value: 8100101 },
};
const game = () => GameDataManager.Instance;
const manager = () => GameManager.Instance;
/** The windows that the game opened; each opens at once, unless it is among the broken ones. */
let opened: [name: string, window: UIBase][];
const broken = new Set<WindowID>();
let questions: number;
let device: DeviceStore;

beforeEach(() => {
  device = newGame({}, { ...smallWorld, Setting });
  system.platform = 'native';
  opened = [];
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementation((id, _data, onShown, onFail) => {
    // OnClose is the one member that the greeting code touches: it wraps the old function and puts
    // its own in place. Calling OnClose on the recorded window therefore runs the follow-up too.
    const window = { OnClose: () => {} } as UIBase;
    // The entry must be in the list before `onShown` runs, because the fight test below closes the
    // last entry from inside that callback.
    opened.push([WindowID[id], window]);
    if (broken.has(id)) onFail?.();
    else onShown?.(window);
    return null;
  });
  openWaitingWindows();
  questions = 0;
  // Emptying `broken` lets the next attempt succeed; otherwise the retry in EnterMain would fail
  // and ask again without end.
  system.services.ask = async () => {
    questions++;
    broken.clear();
  };
});
afterEach(() => {
  system.platform = 'browser';
  broken.clear();
  // The manager outlives a test, and some tests end with the flag set. Left so, it would make
  // EnterMain and EnterFight return early in the next one.
  manager().IsLoadingScene = false;
  vi.restoreAllMocks();
});

describe('a player who comes back', () => {
  const names = () => opened.map(([name]) => name);
  let isCheckInOpen: MockInstance;

  /** A town that earned for a minute while the player was away. */
  beforeEach(() => {
    // The order matters: the start of the absence is recorded at the first time, and only then is
    // the clock moved on.
    setClock('2026-03-01T12:00:00');
    game().UserData.SetOfflineTime();
    setClock('2026-03-01T12:01:00');
    game().HeroData.AddHero(10002);
    game().HeroData.UpgradeHeroLevel(10002, 5);
    const teahouse = game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(33001)!;
    teahouse.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    teahouse.AssignHeroByID('10002');
    game().RoleData.OfflineReceiveTimes = 1;
    isCheckInOpen = vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  });

  it('gets what the town has earned, and then his sign-in gift', () => {
    manager().ShowPopUI();
    expect(names()).toEqual(['UIHangUpDialog']);
    opened[0][1].OnClose();
    expect(names()).toEqual(['UIHangUpDialog', 'UINewSignWindow']);
  });

  it('is not greeted in a fight into which he has gone meanwhile, but after it', () => {
    // DestroyWindow has to close the window as the real flow expects: `greet` destroys it at once
    // during a fight, and its wrapped OnClose then puts the welcome off instead of going on to the
    // sign-in.
    vi.spyOn(UIManager.Instance, 'DestroyWindow').mockImplementation(() => opened.at(-1)![1].OnClose());
    BattleManager.Instance.FightMode = FightMode.Occupy;
    AbsenceManager.Instance.Init(() => manager().ShowPopUI());
    manager().ShowPopUI();
    expect([names(), vi.mocked(UIManager.Instance.DestroyWindow).mock.calls.length]).toEqual([['UIHangUpDialog'], 1]);
    BattleManager.Instance.FightMode = FightMode.None;
    // The earnings were not collected, so the second welcome begins with the same dialog again and
    // not with the sign-in.
    AbsenceManager.Instance.Welcome();
    expect(names()).toEqual(['UIHangUpDialog', 'UIHangUpDialog']);
  });

  // Each case takes away one condition of the setup above, which is enough for ShowPopUI to go
  // straight to the sign-in.
  it.each<[why: string, change: () => void]>([
    ['he was away for less than a minute', () => setClock('2026-03-01T12:00:59')],
    [
      'nobody works by himself',
      () => game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(33001)!.RecallHero(),
    ],
    ['the day has no such gift left', () => (game().RoleData.OfflineReceiveTimes = 0)],
  ])('gets only his sign-in gift when %s', (_, change) => {
    change();
    manager().ShowPopUI();
    expect(names()).toEqual(['UINewSignWindow']);
  });

  it('is not greeted any more when the reason is gone before the moment comes', () => {
    // Wait now returns without calling its third argument, so the moment to open comes only when
    // the test calls `enter`.
    const wait = vi.mocked(WaitingRoom.prototype.Wait).mockReturnValue();
    // The last call is looked up anew each time: the first `enter` runs the dialog's callback,
    // which queues the sign-in, and the second runs that one.
    const enter = () => wait.mock.lastCall![2]();
    manager().ShowPopUI();
    game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(33001)!.RecallHero();
    enter();
    expect(game().HangUpData.IsOffered).toBe(false);
    game().SignData.SetSign();
    enter();
    expect([wait.mock.calls.map(([id]) => WindowID[id]), names()]).toEqual([['UIHangUpDialog', 'UINewSignWindow'], []]);
  });

  it.each<[why: string, change: () => void]>([
    ['it is not open yet', () => isCheckInOpen.mockReturnValue(false)],
    ['he has signed in today', () => game().SignData.SetSign()],
  ])('finds no calendar when %s', (_, change) => {
    change();
    // ShowSign must call `goOn` itself when there is nothing to show, or whatever follows the
    // calendar would never run.
    const goOn = vi.fn();
    manager().ShowSign(goOn);
    expect([names(), goOn.mock.calls.length]).toEqual([[], 1]);
  });

  it('finds the calendar of his build, and none when the day is claimed', () => {
    system.platform = 'wechat-game';
    manager().ShowSign();
    expect(names()).toEqual(['UISignWindow']);
    system.platform = 'native';
    vi.spyOn(game().SignData, 'IsRecMonthSignByID').mockReturnValue(true);
    const goOn = vi.fn();
    manager().ShowSign(goOn);
    expect([opened.length, goOn.mock.calls.length]).toEqual([1, 1]);
  });
});

describe('on the way', () => {
  let sounds: string[];
  beforeEach(() => {
    sounds = [];
    vi.spyOn(AudioManager.Instance, 'StopAll').mockImplementation(() => void sounds.push('stop'));
    vi.spyOn(AudioManager.Instance, 'PlayMusic').mockImplementation((music) => void sounds.push(`music ${music}`));
  });

  it('no other screen can be opened', () => {
    manager().IsLoadingScene = true;
    manager().EnterMain();
    manager().EnterFight(FightMode.Occupy);
    // EnterMain changes the music before it looks at the flag, which gives "stop" and "music 1";
    // EnterFight adds the last "stop". Both return before a window is asked for.
    expect([sounds, opened]).toEqual([['stop', 'music 1', 'stop'], []]);
  });

  it('home, a curtain that does not come is asked for again', async () => {
    broken.add(WindowID.UILevelLoading);
    manager().EnterMain();
    await vi.waitFor(() => expect(opened).toHaveLength(2));
    // The second curtain is shown, but the recorder never calls `finishCb`, so the flag is still
    // set.
    expect([questions, manager().IsLoadingScene]).toEqual([1, true]);
  });

  it('to a fight, the town goes on when the curtain does not come', () => {
    broken.add(WindowID.UILevelLoading);
    manager().EnterFight(FightMode.Occupy);
    // The first "stop" is from EnterFight, the second and the music from the fallback to the town.
    // The flag is released without a question.
    expect([sounds, manager().IsLoadingScene, questions]).toEqual([['stop', 'stop', 'music 1'], false, 0]);
  });
});

// A failed preload enters the fight as well, so both runs expect the same.
it.each([false, true])('the main screen stays until a fight without a curtain stands (broken: %s)', (isBroken) => {
  vi.spyOn(UIManager.Instance, 'PreloadWindows').mockImplementation((_ids, onDone, onFail) => {
    if (isBroken) onFail?.(new Error('the line broke'));
    else onDone?.();
  });
  const enter = vi.spyOn(BattleManager.Instance, 'EnterFightMode').mockReturnValue(true);
  const clear = vi.spyOn(UIManager.Instance, 'DestroyAllWindows').mockImplementation(() => {});
  manager().PreloadFightUI(FightMode.Arena, 'rival');
  expect([enter.mock.calls, clear.mock.calls.length]).toEqual([[[FightMode.Arena, 'rival']], 0]);
  EventDispacher.Instance.Dispach(GEvent.InitFightScene);
  // The handler is registered for one event only; a second one must not clear the windows again.
  EventDispacher.Instance.Dispach(GEvent.InitFightScene);
  expect(clear).toHaveBeenCalledExactlyOnceWith(['UIFightScene', 'UIFightSkillFeature', 'UIFightHUD'], true);
});

it.each<[what: string, begin: () => void, end: () => void]>([
  [
    'a fight',
    () => (BattleManager.Instance.FightMode = FightMode.Arena),
    () => (BattleManager.Instance.FightMode = FightMode.None),
  ],
  ['a video', () => (ADManager.Instance.IsWatchAd = true), () => (ADManager.Instance.IsWatchAd = false)],
  [
    'a purchase',
    () => ShopManager.Instance.PurchaseGoods('pack', '1'),
    () => ShopManager.Instance.failPurchase('pack'),
  ],
  [
    'what the device has no room for',
    () => {
      // The change to the records cannot be stored while the device is full, and that alone keeps
      // the game busy until there is room.
      device.isFull = true;
      game().Yuanbao += 5;
    },
    () => (device.isFull = false),
  ],
])('the page does not begin anew during %s', (_what, begin, end) => {
  // Init installs the `isBusy` that is asked below, so it has to come first.
  manager().Init();
  expect(system.isBusy()).toBe(false);
  begin();
  expect(system.isBusy()).toBe(true);
  end();
  expect(system.isBusy()).toBe(false);
});

it('a pause stops town and fight, and is told before it begins', () => {
  const town = vi.spyOn(TerritoryManager.Instance, 'OnUpdate');
  const fight = vi.spyOn(BattleManager.Instance, 'OnUpdate');
  const records = vi.spyOn(game(), 'OnUpdate');
  const moved = () => [town, fight, records].map(({ mock }) => mock.calls.length);
  const heard: boolean[][] = [];
  EventDispacher.Instance.Register(GEvent.IsGamePause, (_name, isPaused) => {
    // Pairs the announced value with the state at that moment: the listener hears `true` while the
    // game still runs, and `false` while it still stands.
    heard.push([isPaused, manager().IsGamePause]);
  });
  manager().update(0.02);
  expect(moved()).toEqual([1, 0, 1]);
  manager().IsGamePause = true;
  manager().update(0.02);
  expect(moved()).toEqual([1, 0, 2]);
  manager().IsGamePause = false;
  BattleManager.Instance.FightMode = FightMode.Occupy;
  manager().update(0.02);
  // Over the three frames the records moved each time, the town only in the first and the fight
  // only in the last.
  expect(moved()).toEqual([1, 1, 3]);
  expect(heard).toEqual([
    [true, false],
    [false, true],
  ]);
});
