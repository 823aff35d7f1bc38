import { HuBiaoUtils } from '@game/ui/UIJianghu/HuBiaoUtils';
import { storedNumber } from '../stored';
import { BaseData } from './BaseData';

/** The escorts that the player has won, and what they earn. */
export class SaveData_Hubiao extends BaseData {
  /** The stage of the escort road that comes next; all before it are won. */
  get LevelID(): number {
    return storedNumber(this.m_saveData.LevelID) || HuBiaoUtils.InitLevelID;
  }
}
