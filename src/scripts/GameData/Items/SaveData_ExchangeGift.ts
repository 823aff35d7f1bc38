import { type Stored, storedCount, storedMap } from '@game/Common/stored';
import { BaseData } from './BaseData';

/** The gift codes that were redeemed, by their rows. */
export class SaveData_ExchangeGift extends BaseData {
  private m_commonCodeList: Record<string, number> = {};

  override ReadData(): void {
    super.ReadData();
    const counts = Object.entries(storedMap(this.m_saveData.CommonCodeList));
    this.m_commonCodeList = Object.fromEntries(counts.map(([id, count]) => [id, storedCount(count)]));
  }

  protected override PackData(body: Stored): void {
    body.CommonCodeList = this.m_commonCodeList;
  }

  get CommonCodeList(): Readonly<Record<string, number>> {
    return this.m_commonCodeList;
  }

  SetCodeReceive(id: string): void {
    this.m_commonCodeList[id] = (this.m_commonCodeList[id] ?? 0) + 1;
    this.SaveData();
  }
}
