import { storedCount, storedFlag } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** Presents after the first purchase of yuanbao, one on each of so many days. */
const FIRST_CHARGE_DAYS = 3;

/** The gifts after the first purchase. */
export class SaveData_FirstCharge extends BaseData {
  /** How many of them the player has taken. */
  SubReceive = saved('SubReceive', storedCount);
  LastReceiveTime = saved('LastReceiveTime', storedCount);
  /** Today's gift was taken; the next comes on another day. */
  IsReceive = saved('IsReceive', storedFlag);

  private isRecharge = saved('IsRecharge', storedFlag);

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  override OnNewDay(): void {
    const isOver = this.SubReceive >= FIRST_CHARGE_DAYS;
    if (!this.IsReceive || isOver || TimeUtils.IsToday(this.LastReceiveTime)) return;
    this.IsReceive = false;
    this.SaveData();
  }

  /** Whether yuanbao were ever bought. */
  get IsRecharge(): boolean {
    return this.isRecharge;
  }
  set IsRecharge(value: boolean) {
    this.isRecharge = value;
    this.SaveData();
  }

  SetReceive(): void {
    this.IsReceive = true;
    this.SubReceive += 1;
    this.LastReceiveTime = TimeUtils.MarkOfToday();
    this.SaveData();
  }
}
