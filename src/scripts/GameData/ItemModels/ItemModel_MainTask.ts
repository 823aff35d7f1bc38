import { ConfigType } from '@content/ConfigType';
import { MainTaskType, TaskCountUnlock } from '@content/kinds/tasks';
import type { TaskRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { type Stored, storedCount } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { ItemModel_Task } from './ItemModel_Task';

/** A main task of a town. Once done and claimed it stays so for the rest of the game. */
export class ItemModel_MainTask extends ItemModel_Task {
  TaskType = MainTaskType.None;
  /** Its place in its town's list, counted from 0. */
  poolIndex = 0;
  TaskCountUnlock = TaskCountUnlock.None;
  /** When the player came to the town. */
  StartTime = 0;
  /** The player has seen its card. */
  isShowed = false;

  override UnSerialized(stored: Stored): void {
    super.UnSerialized(stored);
    this.TaskType = storedCount(stored.TaskType);
    this.poolIndex = storedCount(stored.poolIndex);
    this.TaskCountUnlock = storedCount(stored.TaskCountUnlock);
    this.StartTime = storedCount(stored.StartTime);
    this.isShowed = stored.isShowed === true;
  }

  protected override Pack(): Stored {
    return {
      ...super.Pack(),
      TaskType: this.TaskType,
      poolIndex: this.poolIndex,
      TaskCountUnlock: this.TaskCountUnlock,
      StartTime: this.StartTime,
      isShowed: this.isShowed,
    };
  }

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
