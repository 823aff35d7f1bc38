/*
 * Keeps one flag per plot id in the saved game, where a missing flag reads as not complete.
 */
import { storedMap } from '@game/Common/stored';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The scenes of the story that the player has seen. */
export class SaveData_Plot extends BaseData {
  private m_dataList = saved('DataList', storedMap<boolean>);

  IsCompleteByID(plotID: string | number): boolean {
    return Boolean(this.m_dataList[plotID]);
  }

  Finish(plotID: string | number, isFinished = true): void {
    // Completion is final: once an id is true, even a call with false changes nothing.
    if (this.IsCompleteByID(plotID)) return;
    this.m_dataList[plotID] = isFinished;
    this.SaveData();
  }
}
