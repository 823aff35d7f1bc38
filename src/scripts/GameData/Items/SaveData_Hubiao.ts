import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { UIHeroState } from '@game/rules/heroes';
import { GameDataManager } from '../GameDataManager';
import { BaseData } from './BaseData';

/** How far the player's escorts have come, and since when their pay waits for him. */
export class SaveData_Hubiao extends BaseData {
  /** Quick fights bought today. */
  QuickFight_BuyTimes = 0;

  private m_levelID = HuBiaoUtils.InitLevelID;
  /** He took his pay at this moment, or won his first stage. */
  private m_paidAt = 0;
  /** A moment of the day on which the quick fights were bought. */
  private m_quickFightDay = 0;
  /** Seconds of pay when the others heard of them last. */
  private m_toldDuration = 0;

  override ReadData(): void {
    super.ReadData();
    this.m_levelID = clampStage(storedCount(this.m_saveData.LevelID));
    this.m_paidAt = storedCount(this.m_saveData.Key_UpdateDate) || clock.now();
    this.m_quickFightDay = storedCount(this.m_saveData.QuickFight_SaveDate);
    this.QuickFight_BuyTimes = storedCount(this.m_saveData.QuickFight_Times);
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.DataList ??= {};
    body.LevelID = this.m_levelID;
    body.Key_UpdateDate = this.m_paidAt;
    body.QuickFight_SaveDate = this.m_quickFightDay;
    body.QuickFight_Times = this.QuickFight_BuyTimes;
  }

  override OnNewDay(): void {
    if (TimeUtils.IsSameDayTimestamp(clock.now(), this.m_quickFightDay)) return;
    this.m_quickFightDay = clock.now();
    this.QuickFight_BuyTimes = 0;
    this.SaveData();
  }

  override OnUpdateSecond(): void {
    // A clock that was set back would let the pay stand still until it has caught up.
    if (clock.now() < this.m_paidAt) this.restartPay();
    const { HangUpDuration } = this;
    if (HangUpDuration === this.m_toldDuration) return;
    this.m_toldDuration = HangUpDuration;
    EventDispacher.Instance.Dispach(GEvent.UpdateHubiaoCD);
  }

  /** The stage of the escort road that comes next; all before it are won. */
  get LevelID(): number {
    return this.m_levelID;
  }

  /** Seconds for which the escorts have not been paid yet. They count while the game is closed, too. */
  get HangUpDuration(): number {
    if (this.m_levelID <= HuBiaoUtils.InitLevelID) return 0;
    const seconds = Math.floor((clock.now() - this.m_paidAt) / 1000);
    return Math.max(Math.min(seconds, this.MaxHangupTime), 0);
  }

  /** The most seconds for which pay waits: every hero adds to them. */
  get MaxHangupTime(): number {
    const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length;
    return 60 * ConfigManager.Instance.GetSettingConfigValueByID('HeroOffLineTime2') * heroes;
  }

  /** A stage is won. The last one can be won again and again. */
  FinishLevel(levelID = this.m_levelID + 1): void {
    this.m_levelID = clampStage(levelID);
    if (this.m_levelID === HuBiaoUtils.InitLevelID + 1) this.restartPay();
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.FinishHubiao);
  }

  FinishQuickFight(isFree: boolean): void {
    if (!isFree) this.QuickFight_BuyTimes += 1;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.FinishQuickFight);
  }

  /** The pay is the player's. */
  ReceiveHangupRewards(): void {
    this.restartPay();
    EventDispacher.Instance.Dispach(GEvent.ReceiveHangupRewards);
  }

  private restartPay(): void {
    this.m_paidAt = clock.now();
    this.m_toldDuration = 0;
    this.SaveData();
  }
}

const clampStage = (levelID: number): number =>
  Math.min(Math.max(Math.floor(levelID), HuBiaoUtils.InitLevelID), HuBiaoUtils.MaxLevelID);
