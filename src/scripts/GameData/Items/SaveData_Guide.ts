import { type Stored, storedMap } from '@game/Common/stored';
import type { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { BaseData } from './BaseData';

/** The lessons of the guide that the player has had. */
export class SaveData_Guide extends BaseData {
  private finished: Record<string, boolean> = {};

  override ReadData(): void {
    super.ReadData();
    this.finished = storedMap(this.m_saveData.DataList);
  }

  protected override PackData(body: Stored): void {
    body.DataList = this.finished;
  }

  FinishGuide(guide: NewGuideType): void {
    if (this.IsCompleteByType(guide)) return;
    this.finished[guide] = true;
    this.SaveData();
  }

  IsCompleteByType(guide: NewGuideType): boolean {
    return Boolean(this.finished[guide]);
  }
}
