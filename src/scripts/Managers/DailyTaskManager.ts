/*
 * Turns game events into progress of the saved daily tasks. `OnStart` listens to the events in
 * `DailyTaskInfoList`, and `OnTaskUpdate` then advances the unfinished tasks whose type belongs to
 * the event that came. The listeners must stand before `Init` dispatches the login event, or that
 * start is not counted.
 */
import { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { SaveData_DailyTask } from '@game/GameData/Items/SaveData_DailyTask';
import { DailyTaskInfoList, stepOf } from './DailyTaskInfoList';

/** Counts the progress of the daily tasks. */
export class DailyTaskManager extends BaseManager {
  static get Instance(): DailyTaskManager {
    return BaseManager.single(DailyTaskManager);
  }

  get TaskData(): SaveData_DailyTask {
    return GameDataManager.Instance.GetDataByType(SaveDataType.DailyTask);
  }

  protected override OnStart(): void {
    for (const event of Object.values(DailyTaskInfoList)) {
      EventDispacher.Instance.Reside(event, (_name, ...payload) => this.OnTaskUpdate(event, payload[0]), this);
    }
  }

  /** Counts the task of coming to the game, at each start. */
  override Init(): void {
    EventDispacher.Instance.Dispach(GEvent.DailyLoginTask);
  }

  OnTaskUpdate(event: GEvent, payload?: unknown): void {
    const events = EventDispacher.Instance;
    for (const task of Object.values(this.TaskData?.DailyTaskList ?? {})) {
      if (DailyTaskInfoList[task.TaskType] !== event || task.IsTaskFinished()) continue;
      task.UpdateProgress(task.progress.plus(stepOf(event, payload)));
      const { UID, ItemID } = task;
      // Finished tasks were skipped above, so this holds only for the update that completes the
      // task. A later event of the same kind can't announce the finish again.
      if (task.IsTaskFinished()) events.Dispach(GEvent.FinishDailyTask, { ItemID, UID });
      events.Dispach(GEvent.UpdateDailyTask, { UID, ItemID });
      events.Dispach(GEvent.UpdateTaskRedPoints);
    }
  }
}
