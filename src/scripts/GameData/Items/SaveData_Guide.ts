/*
 * Keeps a lasting flag per finished lesson, which other code can query.
 */
import { storedMap } from '@game/Common/stored';
import type { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The lessons of the guide that the player has had. */
export class SaveData_Guide extends BaseData {
  private finished = saved('DataList', storedMap<boolean>);

  FinishGuide(guide: NewGuideType): void {
    // Finishing a lesson again changes nothing, so no second save is made.
    if (this.IsCompleteByType(guide)) return;
    this.finished[guide] = true;
    this.SaveData();
  }

  IsCompleteByType(guide: NewGuideType): boolean {
    // A lesson without an entry gives false.
    return Boolean(this.finished[guide]);
  }
}
