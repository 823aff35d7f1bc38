import { clock } from '@engine';
import { type Stored, storedNumber } from '../stored';
import { BaseData } from './BaseData';

/** The player's last absence. */
export class SaveData_HangUp extends BaseData {
  /** Since when what the town earns waits for him; -1 until a building has earned by itself for the first time. */
  private m_UpdateDate = -1;

  override ReadData(): void {
    super.ReadData();
    this.m_UpdateDate = storedNumber(this.m_saveData.Key_UpdateDate) || -1;
  }

  protected override PackData(body: Stored): void {
    body.Key_UpdateDate = this.m_UpdateDate;
  }

  /** The player leaves. */
  SetOfflineTime(time = clock.now()): void {
    this.m_UpdateDate = time;
    this.SaveData();
  }
}
