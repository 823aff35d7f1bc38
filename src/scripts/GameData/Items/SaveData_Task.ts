import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { storedRecords } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { TaskConstants } from '@game/rules/TaskConstants';
import { GameDataManager } from '../GameDataManager';
import { ItemModel_MainTask } from '../ItemModels/ItemModel_MainTask';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The main tasks of the town where the player is and of all towns before. */
export class SaveData_Task extends BaseData {
  TaskList = saved('TaskList', (found) =>
    storedRecords(found, (id, stored) => {
      const task = ItemModel_MainTask.of(this.SaveDataType, id);
      task.UnSerialized(stored);
      return task;
    }),
  );

  /** The ids of the town's tasks in the order of play. */
  GetCurrentLevelTasks(): string[] {
    return GameDataManager.Instance.ChapterData.GetCurrentChapter().GetCurrentLevelTasks();
  }

  /** The town's tasks; missing ones are created. */
  get CurLevelTasks(): ItemModel_MainTask[] {
    const tasks: ItemModel_MainTask[] = [];
    for (const [index, id] of this.GetCurrentLevelTasks().entries()) {
      const task = this.TaskList[id] ?? this.CreateTaskItemModel(id, index);
      if (!task) continue;
      // The task's place may have changed with the tables, or with the town.
      task.poolIndex = index;
      this.TaskList[id] = task;
      tasks.push(task);
    }
    return tasks;
  }

  /** Marks all tasks of earlier towns as done, even those that were added later or lost, as they open features. */
  FinishTownsBefore(levelID: string | number): void {
    for (const [id, level] of Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Level) ?? {})) {
      if (Number(id) >= Number(levelID)) continue;
      for (const [index, taskID] of (StringUtils.StringToStringArray(level.TaskID) ?? []).entries()) {
        const task = this.TaskList[taskID] ? null : this.CreateTaskItemModel(taskID, index);
        if (!task) continue;
        this.TaskList[taskID] = task;
        task.Finish();
        task.SetIsShowed();
      }
    }
  }

  /** Null when the task is gone from the tables. */
  CreateTaskItemModel(taskID: string, index: number): ItemModel_MainTask | null {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Task, taskID);
    if (!row) return null;
    const task = ItemModel_MainTask.of(this.SaveDataType, taskID);
    task.UID = TaskConstants.MainTaskUIDCounter;
    task.TaskType = row.TaskType;
    task.poolIndex = index;
    task.target = storedAmount(row.Schedule);
    task.TaskCountUnlock = row.TaskUnlock;
    return task;
  }

  /** Whether a task was shown and is done, which opens most features of the game. It never becomes false again. */
  IsTaskShownAndFinished(taskID: string | number): boolean {
    const task = this.GetTaskItemModelByID(taskID);
    return Boolean(task?.IsTaskFinished() && task.IsShowed());
  }

  /** Notes that the reward of the town's task at that place was taken. */
  FinishTask(index: number): void {
    this.GetTaskItemModelByIndex(index)?.Finish();
    this.SaveData();
  }

  GetTaskItemModelByIndex(index: number): ItemModel_MainTask | undefined {
    return this.CurLevelTasks.find((task) => task.ItemID === this.GetCurrentLevelTasks()[index]);
  }

  /** Undefined for tasks of towns that the player hasn't reached. */
  GetTaskItemModelByID(taskID: string | number): ItemModel_MainTask | undefined {
    return this.TaskList[taskID];
  }

  /** Notes when the player has come to the town. */
  RecordStartTasksTime(): void {
    for (const task of this.CurLevelTasks) task.StartTime = clock.now();
    this.SaveData();
  }
}
