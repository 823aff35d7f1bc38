import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { storedCount } from '@game/Common/stored';
import { UIHeroState } from '@game/rules/heroes';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The player's last absence, and how much of it is paid. */
export class SaveData_HangUp extends BaseData {
  /** When the absence began; -1 when that is unknown. */
  private m_UpdateDate = saved('Key_UpdateDate', (found) => storedCount(found) || -1);
  private m_HangUpDuration = 0;
  /** The coins of the absence were offered: they wait until the player takes them. */
  IsOffered = false;

  override ReadData(): void {
    super.ReadData();
    this.CountAbsence();
  }

  /** Seconds of the absence that are paid. */
  get HangUpDuration(): number {
    return this.m_HangUpDuration;
  }

  /** The most seconds that an absence can pay: every hero of the player adds to them, at work or not. */
  get MaxHangupTime(): number {
    const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length;
    return 60 * ConfigManager.Instance.GetSettingConfigValueByID('HeroOffLineTime1') * heroes;
  }

  /** Measures the absence when the player is back. */
  CountAbsence(): void {
    const seconds = Math.floor((clock.now() - this.m_UpdateDate) / 1000);
    this.m_HangUpDuration = Math.max(Math.min(seconds, this.MaxHangupTime), 0);
    // The clock may have been set back: an absence that begins in the future would never pay.
    if (this.m_HangUpDuration === 0) this.SetOfflineTime();
  }

  /** Notes that the player has left. */
  SetOfflineTime(time = clock.now()): void {
    this.m_UpdateDate = time;
    this.SaveData();
  }

  /** Ends the absence; the caller gives the coins to the player. */
  ReceiveHangupRewards(): void {
    this.m_HangUpDuration = 0;
    this.IsOffered = false;
    this.SetOfflineTime();
    // Otherwise the next start would offer the same absence again, if the page dies now.
    GameDataManager.Instance.UserData.SetOfflineTime();
    EventDispacher.Instance.Dispach(GEvent.ReceiveHangupRewards);
  }
}
