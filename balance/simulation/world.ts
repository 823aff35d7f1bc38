/** Runs the real game without its page, by a clock, dice and a storage of the simulation. */

import { buildPackage, type ConfigPackage } from '@content/package';
import { clock, MemoryStore, random, storage, system, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager, type ConfigPackage as GameTables } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { recordClasses } from '@game/GameData/recordClasses';
import { AudioManager } from '@game/Managers/AudioManager';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';

/** Every game begins on a Monday at ten in the morning. */
const BEGINNING = new Date(2026, 0, 5, 10).getTime();
/** Seconds of the longest frame, and of the shortest. */
const LONGEST_FRAME = 1;
const SHORTEST_FRAME = 1 / 60;

let time = BEGINNING;

/** Begins a new game. There is one at a time, as in a page. */
export function beginGame(seed: number, config: ConfigPackage = buildPackage()): void {
  GameDataManager.Instance.flush();
  timers.clear();
  EventDispacher.Instance.Clear();
  BaseManager.forgetAll();

  time = BEGINNING;
  clock.replace(() => time);
  random.seed(seed);
  storage.replace(new MemoryStore());
  quietly(closeWindows);
  // The simulation plays the game as it is in the app.
  system.platform = 'native';
  ConfigManager.Instance.TakeIn(config as unknown as GameTables);
  quietly(() => GameDataManager.Instance.Init(recordClasses));
  GameDataManager.Instance.StartGame();
  TaskManger.Instance.Init();
  DailyTaskManager.Instance.Init();
  AudioManager.Instance.EnablePlayMusic = false;
  // Fights at the slowest pace would only take time.
  BattleManager.Instance.FightSpeed = 2;
}

/** Lets every window fail to open at once, so that the game goes on without it. */
function closeWindows(): void {
  const windows = UIManager.Instance;
  windows.ShowWindow = (_id, _data, _onShown, onFail) => {
    onFail?.();
    return null;
  };
  windows.ShowUITaskFinishedTips = () => {};
  AppUtils.EnablePlot = false;
}

/** Runs `act` without what the game writes to the console. */
export function quietly<Answer>(act: () => Answer): Answer {
  const { log, warn } = console;
  console.log = console.warn = () => {};
  try {
    return act();
  } finally {
    Object.assign(console, { log, warn });
  }
}

/** Lets the game run. A frame ends when the next load of coins is ready, so that none is late. */
export function pass(seconds: number): void {
  const game = GameDataManager.Instance;
  for (let left = seconds; left > 0; ) {
    let frame = Math.min(left, LONGEST_FRAME);
    const { Buildings } = game.ChapterData.GetCurrentChapter();
    for (const id in Buildings) {
      const untilReady = Buildings[id].RemainOutputCoinTime / 1000;
      if (untilReady > 0 && untilReady < frame) frame = Math.max(untilReady, SHORTEST_FRAME);
    }
    time += frame * 1000;
    left -= frame;
    game.OnUpdate(frame);
  }
}

/** Closes the page and opens it again later. */
export function stayAway(seconds: number): void {
  const game = GameDataManager.Instance;
  game.UserData.SetOfflineTime();
  game.HangUpData.SetOfflineTime();
  time += seconds * 1000;
  game.HangUpData.CountAbsence();
  game.CheckNewDay();
}
