import { clock } from '@engine';
import { type Stored, storedCount } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { BaseData } from './BaseData';

/** Presents after the first purchase of yuanbao, one on each of so many days. */
const FIRST_CHARGE_DAYS = 3;

/** The gifts after the first purchase. */
export class SaveData_FirstCharge extends BaseData {
  /** How many of them the player has taken. */
  SubReceive = 0;
  LastReceiveTime = 0;
  /** Today's gift was taken; the next comes on another day. */
  IsReceive = false;

  private isRecharge = false;

  override ReadData(): void {
    super.ReadData();
    const { IsRecharge, SubReceive, LastReceiveTime, IsReceive } = this.m_saveData;
    this.isRecharge = IsRecharge === true;
    this.SubReceive = storedCount(SubReceive);
    this.LastReceiveTime = storedCount(LastReceiveTime);
    this.IsReceive = IsReceive === true;
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.IsRecharge = this.isRecharge;
    body.SubReceive = this.SubReceive;
    body.LastReceiveTime = this.LastReceiveTime;
    body.IsReceive = this.IsReceive;
  }

  override OnNewDay(): void {
    const isOver = this.SubReceive >= FIRST_CHARGE_DAYS;
    if (!this.IsReceive || isOver || TimeUtils.IsSameDayTimestamp(this.LastReceiveTime, clock.now())) return;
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
    this.LastReceiveTime = clock.now();
    this.SaveData();
  }
}
