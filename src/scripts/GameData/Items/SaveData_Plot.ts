import { type Stored, storedMap } from '@game/Common/stored';
import { BaseData } from './BaseData';

/** The scenes of the story that the player has seen. */
export class SaveData_Plot extends BaseData {
  private m_dataList: Record<string, boolean> = {};

  override ReadData(): void {
    super.ReadData();
    this.m_dataList = storedMap(this.m_saveData.DataList);
  }

  protected override PackData(body: Stored): void {
    body.DataList = this.m_dataList;
  }

  IsCompleteByID(plotID: string | number): boolean {
    return Boolean(this.m_dataList[plotID]);
  }

  Finish(plotID: string | number, isFinished = true): void {
    if (this.IsCompleteByID(plotID)) return;
    this.m_dataList[plotID] = isFinished;
    this.SaveData();
  }
}
