import { ConfigType } from '@content/ConfigType';
import { DailyTaskType } from '@content/kinds/tasks';
import type { SettingValues } from '@content/rows/settings';
import { clock } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import { hasVideos } from '@game/Common/miniGame';
import { storedEntries, storedFlag, storedNumber } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { TimeUtils } from '@game/Common/TimeUtils';
import { TaskConstants } from '@game/rules/TaskConstants';
import { GameDataManager } from '../GameDataManager';
import { ItemModel_DailyTask } from '../ItemModels/ItemModel_DailyTask';
import { saved, savedTogether } from '../saved';
import { BaseData } from './BaseData';

/** Tasks that only mini-game hosts have, and those that only the app has. */
const FOR_HOSTS = [
  DailyTaskType.WatchVideoGotCoin,
  DailyTaskType.WatchVideoGotToken,
  DailyTaskType.WatchVideoGotYuanBao,
];
const FOR_THE_APP = [DailyTaskType.WatchAD];

/** Tasks that are done with videos alone. */
const BY_VIDEO = [...FOR_HOSTS, DailyTaskType.WatchAD, DailyTaskType.GotPileOfToken];

/** The settings that name the town in which a side mode opens. */
const OPENED_BY: Partial<Record<DailyTaskType, keyof SettingValues>> = {
  [DailyTaskType.HuBiao]: 'PVE1Unlock',
  [DailyTaskType.Duplicate]: 'PVE2Unlock',
  [DailyTaskType.JumpingChess]: 'PVE3Unlock',
  [DailyTaskType.SmashEgg]: 'PVE6Unlock',
  [DailyTaskType.Challenge]: 'PVE5Unlock',
};

/** The daily tasks and their chest. New ones come with each day. */
export class SaveData_DailyTask extends BaseData {
  /** By the ids of their rows. */
  DailyTaskList = saved('DailyTaskList', (found) => this.readTasks(found));
  /** The day's chest has been opened. */
  ItemsRewardGot = saved('ItemsRewardGot', storedFlag);
  /** How many tasks the day has brought. */
  RewardTarget = saved('RewardTarget', storedNumber);
  /** When the player first had these tasks in this run. */
  StartTaskTime = 0;

  private drawnAt = savedTogether(
    ['DrawTime', 'LastSaveTime'],
    // Older saved games don't hold the time of the draw, only that of the last save.
    (draw, save) => storedNumber(draw, storedNumber(save)),
    (draw) => [draw, clock.now()],
  );

  override ReadData(): void {
    super.ReadData();
    this.StartTaskTime = clock.now();
    if (TimeUtils.IsToday(this.drawnAt)) return;
    // What can be done today stands in other records.
    GameDataManager.Instance.WhenRead(() => this.beginDay());
  }

  private readTasks(found: unknown): Record<string, ItemModel_DailyTask> {
    const tasks: Record<string, ItemModel_DailyTask> = {};
    for (const [id, stored] of storedEntries(found)) {
      const task = this.makeTask(id);
      if (!task) continue;
      task.UnSerialized(stored);
      tasks[id] = task;
    }
    return tasks;
  }

  override OnNewDay(): void {
    this.beginDay();
    const events = EventDispacher.Instance;
    events.Dispach(GEvent.DailyLoginTask);
    events.Dispach(GEvent.UpdateDailyTaskList);
    events.Dispach(GEvent.UpdateTaskRedPoints);
  }

  private beginDay(): void {
    this.StartTaskTime = clock.now();
    this.drawnAt = TimeUtils.MarkOfToday();
    this.DailyTaskList = Object.fromEntries(this.draw().map((task) => [task.ItemID, task]));
    this.ItemsRewardGot = false;
    this.RewardTarget = Object.keys(this.DailyTaskList).length;
    this.SaveData();
  }

  /** Draws the tasks of the day: all that fit in the app, and some of them on mini-game hosts. */
  private draw(): ItemModel_DailyTask[] {
    const isApp = AppUtils.isAppOrTestBuild();
    const foreign: readonly DailyTaskType[] = isApp ? FOR_HOSTS : FOR_THE_APP;
    const ids = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.DailyTask) ?? {})
      .filter(
        ([, { TaskType, Schedule }]) => !foreign.includes(TaskType) && this.hasRoomFor(TaskType, Number(Schedule)),
      )
      .map(([id]) => id);
    const chosen = isApp ? ids : MathUtils.getRandomArrayElements(ids, TaskConstants.ShowDailyTaskCount);
    return chosen.flatMap((id) => this.makeTask(id) ?? []);
  }

  /**
   * Journey and challenges have an end, and heroes a last star. In the last town the player can't travel on, and only so
   * many main tasks are left.
   */
  private hasRoomFor(kind: DailyTaskType, times: number): boolean {
    if (BY_VIDEO.includes(kind) && !hasVideos()) return false;
    const { ChapterData, DuplicateData, ChallengeData, HeroData } = GameDataManager.Instance;
    if (kind === DailyTaskType.Duplicate) return DuplicateData.StagesOfDay >= times;
    if (kind === DailyTaskType.Challenge) return ChallengeData.StagesOfDay >= times;
    if (kind === DailyTaskType.UpgradeStar) return !HeroData.HasAllStars();
    if (!ChapterData.IsInLastTown()) return true;
    const { ChapterMainTarget, ChapterMainProgress } = ChapterData.GetCurrentChapter();
    if (kind === DailyTaskType.FinishMainTask) return ChapterMainTarget - ChapterMainProgress >= times;
    return kind !== DailyTaskType.PassLevel;
  }

  /** Null when the task is gone from the tables. */
  private makeTask(id: string): ItemModel_DailyTask | null {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.DailyTask, id);
    if (!row) return null;
    const task = ItemModel_DailyTask.of(this.SaveDataType, id);
    task.UID = TaskConstants.DailyTaskUIDCounter;
    task.TaskType = row.TaskType;
    task.target = storedAmount(row.Schedule);
    return task;
  }

  /** Marks a task as claimed; the caller gives its rewards. */
  SetDailyTaskRewardGot(id: string): void {
    const task = this.GetTaskItemModelByID(id);
    if (!task) return;
    task.Finish();
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.DailyTaskItemRewardGot, { UID: task.UID, ItemID: task.ItemID });
  }

  GetTaskItemModelByID(id: string | number): ItemModel_DailyTask | undefined {
    return this.DailyTaskList[id];
  }

  /** Ids in the order of the list: tasks to be claimed, open ones, locked ones, and last the claimed ones. */
  GetDailyTaskIDsBySort(): string[] {
    const place = (task: ItemModel_DailyTask) => {
      if (task.IsRewardGot()) return 3;
      if (task.IsTaskFinished()) return 0;
      return this.IsLock(task.TaskType) ? 2 : 1;
    };
    const tasks = Object.values(this.DailyTaskList).map((task) => ({ id: task.ItemID, place: place(task) }));
    return tasks.sort((one, other) => one.place - other.place).map(({ id }) => id);
  }

  /** Tasks whose reward can be claimed. */
  GetRewardGotDailyTaskIDs(): string[] {
    const tasks = Object.values(this.DailyTaskList);
    return tasks.filter((task) => task.IsTaskFinished() && !task.IsRewardGot()).map(({ ItemID }) => ItemID);
  }

  /** How many tasks of the day have been claimed. */
  get RewardProgress(): number {
    return Object.values(this.DailyTaskList).filter((task) => task.IsRewardGot()).length;
  }

  /** Whether enough tasks are claimed for the day's chest, and it is still closed. */
  get IsChestReady(): boolean {
    return !this.ItemsRewardGot && this.RewardProgress >= this.ChestGoal;
  }

  /** Claimed tasks that open the day's chest. */
  get ChestGoal(): number {
    return ConfigManager.Instance.GetSettingConfigValueByID('DailyTaskGoal');
  }

  /** The town that opens the feature for a kind of task; 0 when it is always open. */
  GetUnlockTown(kind: DailyTaskType): number {
    const setting = OPENED_BY[kind];
    return setting ? Number(ConfigManager.Instance.GetSettingConfigValueByID(setting)) : 0;
  }

  /** Whether the feature for a kind of task is still locked. */
  IsLock(kind: DailyTaskType): boolean {
    const town = this.GetUnlockTown(kind);
    if (town === 0) return false;
    const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    const level = ConfigManager.Instance.GetConfigByType(ConfigType.Level, LevelID);
    return !level || level.Index < town;
  }

  SetReceiveItemsReward(): void {
    this.ItemsRewardGot = true;
    this.SaveData();
  }
}
