import { ConfigManager } from '@game/Managers/ConfigManager';
import type { Stored } from '../stored';
import { BaseData } from './BaseData';

/** The settings that name the buildings which open the places of the line-up, in the order of the places. */
const PLACES = ['LocationA', 'LocationB', 'LocationC', 'LocationD', 'LocationE'] as const;

/** The line-up. */
export class SaveData_Fight extends BaseData {
  private m_unlockFightPosList: boolean[] = [];
  private m_unlockId2HeroFightPos: Record<string, number> | undefined;

  override ReadData(): void {
    super.ReadData();
    const { UnlockFightPosList } = this.m_saveData;
    this.m_unlockFightPosList = Array.isArray(UnlockFightPosList) ? UnlockFightPosList : [];
  }

  protected override PackData(body: Stored): void {
    body.UnlockFightPosList = this.m_unlockFightPosList;
  }

  /** Which place a building opens. */
  get UnlockId2HeroFightPos(): Readonly<Record<string, number>> {
    this.m_unlockId2HeroFightPos ??= Object.fromEntries(
      PLACES.map((setting, place) => [String(ConfigManager.Instance.GetSettingConfigValueByID(setting)), place]),
    );
    return this.m_unlockId2HeroFightPos;
  }

  SetHeroFightPosUnlock(place: number): void {
    this.m_unlockFightPosList[place] = true;
  }

  IsHeroFightPosLock(place: number): boolean {
    return !this.m_unlockFightPosList[place];
  }
}
