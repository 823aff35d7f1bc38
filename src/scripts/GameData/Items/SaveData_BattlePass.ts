import { ConfigType } from '@content/ConfigType';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { type Stored, storedCount } from '../stored';
import { BaseData } from './BaseData';

/** How far the player has come in the season's pass. */
export class SaveData_BattlePass extends BaseData {
  private m_level = 1;
  private m_exp = 0;

  override ReadData(): void {
    super.ReadData();
    this.m_level = storedCount(this.m_saveData.Level) || 1;
    this.m_exp = storedCount(this.m_saveData.Exp);
  }

  protected override PackData(body: Stored): void {
    body.Level = this.m_level;
    body.Exp = this.m_exp;
  }

  get Level(): number {
    return this.m_level;
  }

  get Exp(): number {
    return this.m_exp;
  }

  /** Experience counts from the first level on. */
  AddExp(experience: number): void {
    this.m_exp += experience;
    const levels = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.BattlePass) ?? {});
    while (this.m_level < levels.length && this.m_exp >= levels[this.m_level - 1].UpgradeExp) {
      this.m_level += 1;
      EventDispacher.Instance.Dispach(GEvent.UpgradeBattlePassLevelTask);
    }
    EventDispacher.Instance.Dispach(GEvent.UpdateBattlePassExp);
    this.SaveData();
  }
}
