import { type Stored, storedCount, storedText } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { BigNumber } from 'bignumber.js';
import { BaseItemModel } from './BaseItemModel';

/** The base of main tasks and daily tasks: they count towards a target, and pay once. */
export abstract class ItemModel_Task extends BaseItemModel {
  UID = 0;
  /** Its row in the sheet of its kind. */
  ItemID = '';
  progress = new BigNumber(0);
  target = new BigNumber(0);
  /** The reward has been claimed. */
  isRewardGot = false;

  override UnSerialized(stored: Stored): void {
    super.UnSerialized(stored);
    this.UID = storedCount(stored.UID);
    this.ItemID = storedText(stored.ItemID, this.ItemID);
    this.progress = storedAmount(stored.progress);
    this.target = storedAmount(stored.target);
    // A target of 0 would count as reached.
    if (this.target.isZero()) this.target = storedAmount(this.row?.Schedule);
    this.isRewardGot = stored.isRewardGot === true;
    if (this.isRewardGot) this.FinishTarget();
  }

  protected abstract get row(): { Schedule: BigNumber.Value } | null;

  protected override Pack(): Stored {
    return {
      UID: this.UID,
      ItemID: this.ItemID,
      progress: this.progress.toString(),
      target: this.target.toString(),
      isRewardGot: this.isRewardGot,
    };
  }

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
