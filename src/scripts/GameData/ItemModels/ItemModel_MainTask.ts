import { ConfigType } from '@content/ConfigType';
import type { MainTaskType, TaskCountUnlock } from '@content/kinds/tasks';
import type { TaskRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { storedCount, storedFlag } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { saved } from '../saved';
import { ItemModel_Task } from './ItemModel_Task';

/** A main task of a town. Once done and claimed it stays so for the rest of the game. */
export class ItemModel_MainTask extends ItemModel_Task {
  TaskType: MainTaskType = saved('TaskType', storedCount);
  /** Its place in its town's list, counted from 0. */
  poolIndex = saved('poolIndex', storedCount);
  TaskCountUnlock: TaskCountUnlock = saved('TaskCountUnlock', storedCount);
  /** When the player came to the town. */
  StartTime = saved('StartTime', storedCount);
  /** The player has seen its card. */
  isShowed = saved('isShowed', storedFlag);

  protected get row(): TaskRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Task, this.ItemID);
  }

  /** Takes the goal from the task's row. Returns false when nothing has changed. */
  FollowRow({ TaskType, Schedule, TaskUnlock }: TaskRow): boolean {
    const target = storedAmount(Schedule);
    const isSameKind = this.TaskType === TaskType;
    if (isSameKind && this.target.isEqualTo(target) && this.TaskCountUnlock === TaskUnlock) return false;
    this.TaskType = TaskType;
    this.TaskCountUnlock = TaskUnlock;
    this.target = target;
    this.UpdateProgress(isSameKind ? this.progress : 0);
    return true;
  }

  SetIsShowed(): void {
    this.isShowed = true;
    this.SaveData();
  }

  IsShowed(): boolean {
    return this.isShowed;
  }
}
