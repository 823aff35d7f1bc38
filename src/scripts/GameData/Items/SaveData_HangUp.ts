import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount } from '@game/Common/stored';
import { UIHeroState } from '@game/rules/heroes';
import { GameDataManager } from '../GameDataManager';
import { BaseData } from './BaseData';

/** The player's last absence, and how much of it is paid. */
export class SaveData_HangUp extends BaseData {
  /** Since when what the town earns waits for him; -1 when nobody knows. */
  private m_UpdateDate = -1;
  private m_HangUpDuration = 0;
  /** He has been promised the coins of his absence: until he takes them, they wait for him. */
  IsOffered = false;

  override ReadData(): void {
    super.ReadData();
    this.m_UpdateDate = storedCount(this.m_saveData.Key_UpdateDate) || -1;
    this.CountAbsence();
  }

  protected override PackData(body: Stored): void {
    body.Key_UpdateDate = this.m_UpdateDate;
  }

  /** Seconds of the absence that are paid. */
  get HangUpDuration(): number {
    return this.m_HangUpDuration;
  }

  /** The most seconds that an absence can pay: every hero adds to them, at work or not. */
  get MaxHangupTime(): number {
    const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length;
    return 60 * ConfigManager.Instance.GetSettingConfigValueByID('HeroOffLineTime1') * heroes;
  }

  /** The player is back. */
  CountAbsence(): void {
    const seconds = Math.floor((clock.now() - this.m_UpdateDate) / 1000);
    this.m_HangUpDuration = Math.max(Math.min(seconds, this.MaxHangupTime), 0);
    // The clock may have been set back: what lies in the future would never be reached.
    if (this.m_HangUpDuration === 0) this.SetOfflineTime();
  }

  /** The player leaves. */
  SetOfflineTime(time = clock.now()): void {
    this.m_UpdateDate = time;
    this.SaveData();
  }

  /** The coins of the absence are his. */
  ReceiveHangupRewards(): void {
    this.m_HangUpDuration = 0;
    this.IsOffered = false;
    this.SetOfflineTime();
    // If the page dies now, the next start must not greet him for the same absence.
    GameDataManager.Instance.UserData.SetOfflineTime();
    EventDispacher.Instance.Dispach(GEvent.ReceiveHangupRewards);
  }
}
