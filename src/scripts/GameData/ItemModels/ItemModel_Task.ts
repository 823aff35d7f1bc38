import { type Stored, storedCount, storedFlag } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { BigNumber } from 'bignumber.js';
import { saved } from '../saved';
import { BaseItemModel } from './BaseItemModel';

/** The base of main tasks and daily tasks: they count towards a target, and pay once. */
export abstract class ItemModel_Task extends BaseItemModel {
  UID = saved('UID', storedCount);
  progress = saved('progress', storedAmount, String);
  target = saved('target', storedAmount, String);
  /** The reward has been claimed. */
  isRewardGot = saved('isRewardGot', storedFlag);

  override UnSerialized(stored: Stored): void {
    super.UnSerialized(stored);
    // A target of 0 would count as reached.
    if (this.target.isZero()) this.target = storedAmount(this.row?.Schedule);
    if (this.isRewardGot) this.FinishTarget();
  }

  protected abstract get row(): { Schedule: BigNumber.Value } | null;

  /** Sets the progress, which never passes the target. */
  UpdateProgress(progress: BigNumber.Value): void {
    this.progress = BigNumber.min(progress, this.target);
    this.SaveData();
  }

  /** Marks the task as claimed, done or not. The caller saves. */
  Finish(): void {
    this.FinishTarget();
    this.isRewardGot = true;
  }

  FinishTarget(): void {
    this.progress = BigNumber.max(this.progress, this.target);
  }

  IsRewardGot(): boolean {
    return this.isRewardGot;
  }

  IsTaskFinished(): boolean {
    return this.progress.isGreaterThanOrEqualTo(this.target);
  }
}
