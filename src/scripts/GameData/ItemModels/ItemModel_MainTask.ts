import { ConfigType } from '@content/ConfigType';
import type { TaskRow } from '@content/rows';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { MainTaskType, TaskCountUnlock } from '@game/ui/mainTask/TaskConstants';
import { BigNumber } from 'bignumber.js';
import { type Stored, storedAmount, storedCount, storedText } from '../stored';
import { BaseItemModel } from './BaseItemModel';

/** A main task of a town. Once done and claimed it stays so for the rest of the game. */
export class ItemModel_MainTask extends BaseItemModel {
  UID = 0;
  /** A row of `Task`. */
  ItemID = '';
  TaskType = MainTaskType.None;
  /** Its place in its town's list, counted from 0. */
  poolIndex = 0;
  progress = new BigNumber(0);
  target = new BigNumber(0);
  /** The reward has been claimed. */
  isRewardGot = false;
  TaskCountUnlock = TaskCountUnlock.None;
  /** When the player came to the town. */
  StartTime = 0;
  /** The player has seen its card. */
  isShowed = false;

  override UnSerialized(stored: Stored): void {
    super.UnSerialized(stored);
    this.UID = storedCount(stored.UID);
    this.ItemID = storedText(stored.ItemID, this.ItemID);
    this.TaskType = storedCount(stored.TaskType);
    this.poolIndex = storedCount(stored.poolIndex);
    this.progress = storedAmount(stored.progress);
    this.target = storedAmount(stored.target);
    // A task that asks for nothing would be done.
    if (this.target.isZero()) this.target = storedAmount(this.row?.Schedule);
    this.isRewardGot = stored.isRewardGot === true;
    if (this.isRewardGot) this.FinishTarget();
    this.TaskCountUnlock = storedCount(stored.TaskCountUnlock);
    this.StartTime = storedCount(stored.StartTime);
    this.isShowed = stored.isShowed === true;
  }

  protected override Pack(): Stored {
    return {
      UID: this.UID,
      ItemID: this.ItemID,
      TaskType: this.TaskType,
      poolIndex: this.poolIndex,
      progress: this.progress.toString(),
      target: this.target.toString(),
      isRewardGot: this.isRewardGot,
      TaskCountUnlock: this.TaskCountUnlock,
      StartTime: this.StartTime,
      isShowed: this.isShowed,
    };
  }

  private get row(): TaskRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Task, this.ItemID);
  }

  /** Asks for what its row asks for. Returns false when it did so already. */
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

  /** Sets the progress, which never passes the target. */
  UpdateProgress(progress: BigNumber.Value): void {
    this.progress = BigNumber.min(progress, this.target);
    this.SaveData();
  }

  /** Claims the task, done or not. Whoever calls saves. */
  Finish(): void {
    this.FinishTarget();
    this.isRewardGot = true;
  }

  FinishTarget(): void {
    this.progress = BigNumber.max(this.progress, this.target);
  }

  SetIsShowed(): void {
    this.isShowed = true;
    this.SaveData();
  }

  IsShowed(): boolean {
    return this.isShowed;
  }

  IsRewardGot(): boolean {
    return this.isRewardGot;
  }

  IsTaskFinished(): boolean {
    return this.progress.isGreaterThanOrEqualTo(this.target);
  }
}
