/*
 * Counts redemptions per code id and saves after each one.
 */
import { storedCounts } from '@game/Common/stored';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The gift codes that were redeemed, by their rows. */
export class SaveData_ExchangeGift extends BaseData {
  private m_commonCodeList = saved('CommonCodeList', storedCounts);

  get CommonCodeList(): Readonly<Record<string, number>> {
    return this.m_commonCodeList;
  }

  SetCodeReceive(id: string): void {
    // An id without an entry counts as 0, so its first redemption stores 1.
    this.m_commonCodeList[id] = (this.m_commonCodeList[id] ?? 0) + 1;
    this.SaveData();
  }
}
