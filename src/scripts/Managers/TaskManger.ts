import { ConfigType } from '@content/ConfigType';
import { MainTaskType, TaskCountUnlock } from '@content/kinds/tasks';
import type { TaskRow } from '@content/rows';
import { clock } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent, type GEventPayload } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { LanguageType } from '@game/Common/LanguageType';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import type { SaveData_Task } from '@game/GameData/Items/SaveData_Task';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { MainTaskInfoList } from './MainTaskInfoList';

/** The most cards that the home screen has room for. */
const SHOWN_TASKS = 3;

/** Tasks whose texts name a building instead of a number. */
const BUILDING_TASKS: ReadonlySet<number> = new Set([
  MainTaskType.BuildingLevelUp,
  MainTaskType.OccupyBuilding,
  MainTaskType.AssignHeroAuto,
]);

/** Events whose results can also be read from the buildings later. */
const BUILDING_EVENTS: ReadonlySet<GEvent> = new Set([GEvent.BuildingOccupyFinish, GEvent.BuildingLevelUp]);

/** Counts events for the town's main tasks, and knows which of them are done. */
export class TaskManger extends BaseManager {
  static get Instance(): TaskManger {
    return BaseManager.single(TaskManger);
  }

  get TaskData(): SaveData_Task {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Task);
  }

  protected override OnStart(): void {
    for (const { event } of Object.values(MainTaskInfoList).flat()) {
      EventDispacher.Instance.Reside(event, this.OnTaskUpdate, this);
    }
  }

  /**
   * Brings the tasks in line with tables that have changed since the game was saved, or with a record that was lost. An
   * open task takes its goal from the tables; what is built or claimed counts as done, as it can't be done again.
   */
  override Init(): void {
    const rows = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Task) ?? {};
    const town = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    const buildings = town.GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied);
    this.TaskData.FinishTownsBefore(town.LevelID);
    const tasks = this.TaskData.CurLevelTasks;
    town.ChapterMainProgress = Math.max(town.ChapterMainProgress, tasks.filter((task) => task.IsRewardGot()).length);
    for (const task of tasks) {
      const row = rows[task.ItemID];
      if (!row || task.IsTaskFinished()) continue;
      const isNew = task.FollowRow(row) || task.progress.isZero();
      for (const { event, count } of (isNew && MainTaskInfoList[task.TaskType]) || []) {
        if (!BUILDING_EVENTS.has(event)) continue;
        for (const { ItemID } of buildings) {
          const progress = count(task, row, { ItemID });
          if (progress !== undefined) task.UpdateProgress(BigNumber.max(task.progress, progress));
        }
      }
    }
  }

  // Counting

  OnTaskUpdate(eventName: string, ...payload: GEventPayload<GEvent>): void {
    const event = GEvent[eventName as keyof typeof GEvent];
    for (const [type, counters] of Object.entries(MainTaskInfoList)) {
      for (const counter of counters) {
        if (counter.event !== event) continue;
        for (const task of this.GetCountingTasksByType(Number(type))) {
          // A listener that ran for an earlier task may have finished this one as well.
          if (!task.IsTaskFinished()) this.count(task, (row) => counter.count(task, row, ...payload));
        }
      }
    }
    EventDispacher.Instance.Dispach(GEvent.UpdateChapterTaskProgress);
  }

  OnTaskFinished(task: ItemModel_MainTask): void {
    const name = t(ConfigManager.Instance.GetConfigByType(ConfigType.Task, task.ItemID)?.TaskName ?? '', {
      ...this.GetTaskConditionInfos(task.ItemID),
    });
    const levelID = String(GameDataManager.Instance.ChapterData.GetCurrentChapter().LevelID);
    DataStatisticsManager.Instance.UpTask(name, levelID, task.ItemID, 1, clock.now() - task.StartTime);
    EventDispacher.Instance.Dispach(GEvent.SpecificTaskFinished, { ItemID: task.ItemID, UID: task.UID });
  }

  // Finished tasks

  /** False for a task of a town that the player hasn't reached. */
  IsTaskFinished(taskID: string | number): boolean {
    return this.TaskData.GetTaskItemModelByID(taskID)?.IsTaskFinished() ?? false;
  }

  IsTaskShownAndFinished(taskID: string | number): boolean {
    return this.TaskData.IsTaskShownAndFinished(taskID);
  }

  /** The tasks whose cards belong on the home screen. */
  GetShowingTasks(): ItemModel_MainTask[] {
    return this.TaskData.CurLevelTasks.filter((task) => !task.IsTaskFinished() || !task.IsRewardGot()).slice(
      0,
      SHOWN_TASKS,
    );
  }

  GetCountingTasks(): ItemModel_MainTask[] {
    const shown = new Set(this.GetShowingTasks());
    return this.TaskData.CurLevelTasks.filter((task) => {
      if (task.IsTaskFinished()) return false;
      if (task.TaskCountUnlock === TaskCountUnlock.CountOnShow) return shown.has(task);
      return task.TaskCountUnlock === TaskCountUnlock.CountOnLevel;
    });
  }

  GetCountingTasksByType(type: MainTaskType): ItemModel_MainTask[] {
    return this.GetCountingTasks().filter((task) => task.TaskType === type);
  }

  GetUnfinishedTaskIDs(): string[] {
    return this.TaskData.CurLevelTasks.filter((task) => !task.IsTaskFinished()).map((task) => task.ItemID);
  }

  GetFinishedTaskIDs(): string[] {
    return this.TaskData.CurLevelTasks.filter((task) => task.IsTaskFinished()).map((task) => task.ItemID);
  }

  // Texts

  /** The values that fill the places in a task's name and description. */
  GetTaskConditionInfos(taskID: string | number): { Schedule: string | number; param1: string | number } {
    const config = ConfigManager.Instance;
    const row = config.GetConfigByType(ConfigType.Task, taskID);
    if (!row) return { Schedule: 0, param1: '' };
    if (BUILDING_TASKS.has(row.TaskType)) {
      const param1 = config.GetConfigNameByType(ConfigType.Building, row.param1, 'Name');
      return { Schedule: row.Schedule, param1 };
    }
    return { Schedule: StringUtils.NumberFormatter(row.Schedule), param1: row.param1 };
  }

  /** The town to which a task belongs, and its place there counted from 1. */
  GetTaskIDRelatedLevelInfo(
    taskID: string | number,
  ): { levelID: string; levelName: string; taskLevelIndex: number } | null {
    const config = ConfigManager.Instance;
    const levels = config.GetConfigSheetByType(ConfigType.Level) ?? {};
    for (const { StartID, EndID } of Object.values(config.GetConfigSheetByType(ConfigType.Chapter) ?? {})) {
      for (let id = StartID; id <= EndID; id++) {
        const index = (StringUtils.StringToStringArray(levels[id]?.TaskID) ?? []).indexOf(String(taskID));
        if (index < 0) continue;
        const name = config.GetConfigNameByType(ConfigType.Level, id, 'Name');
        const isEnglish = GameDataManager.Instance.UserData.Language === LanguageType.English;
        return { levelID: String(id), levelName: isEnglish ? `${name}-` : name, taskLevelIndex: index + 1 };
      }
    }
    return null;
  }

  private count(task: ItemModel_MainTask, progressOf: (row: TaskRow) => BigNumber.Value | undefined): void {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Task, task.ItemID);
    if (!row) return;
    if (row.TaskUnlock !== TaskCountUnlock.CountOnShow || task.IsShowed()) {
      const progress = progressOf(row);
      if (progress !== undefined) task.UpdateProgress(progress);
    }
    if (task.IsTaskFinished()) this.OnTaskFinished(task);
    const { UID, ItemID, poolIndex } = task;
    EventDispacher.Instance.Dispach(GEvent.UpdateSpecificTaskProgress, { UID, ItemID, poolIndex });
  }
}

/** What a main task is called, or what it asks for, with its building or number filled in. */
export function taskText(taskID: string | number, column: 'TaskName' | 'TaskInfo'): string {
  const text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Task, taskID, column);
  return t(text, { ...TaskManger.Instance.GetTaskConditionInfos(taskID) });
}
