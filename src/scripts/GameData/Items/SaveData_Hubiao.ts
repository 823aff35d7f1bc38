import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { UIHeroState } from '@game/rules/heroes';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The progress of the player's escorts, and since when their pay has been growing. */
export class SaveData_Hubiao extends BaseData {
  /** Quick fights bought today. */
  QuickFight_BuyTimes = saved('QuickFight_Times', storedCount);

  /** It may lie beyond the road, when that has become shorter. */
  private m_levelID = saved('LevelID', (found) => storedCount(found) || HuBiaoUtils.InitLevelID);
  /** When the pay was last taken, or the first stage won. */
  private m_paidAt = saved('Key_UpdateDate', (found) => storedCount(found) || clock.now());
  /** A time on the day on which the quick fights were bought. */
  private m_quickFightDay = saved('QuickFight_SaveDate', storedCount);
  /** The seconds of pay that were counted last: they are the player's, whatever becomes of the clock. */
  private m_counted = saved('CountedSeconds', storedCount);
  /** The seconds of pay that were last announced to listeners. */
  private m_toldDuration = 0;

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.DataList ??= {};
  }

  override OnNewDay(): void {
    if (TimeUtils.IsToday(this.m_quickFightDay)) return;
    this.m_quickFightDay = TimeUtils.MarkOfToday();
    this.QuickFight_BuyTimes = 0;
    this.SaveData();
  }

  override OnUpdateSecond(): void {
    const isSetBack = clock.now() < this.m_paidAt || this.HangUpDuration < this.m_counted;
    if (isSetBack) {
      this.m_paidAt = clock.now() - 1000 * this.m_counted;
      this.SaveData();
    }
    const { HangUpDuration } = this;
    this.m_counted = HangUpDuration;
    if (HangUpDuration === this.m_toldDuration) return;
    this.m_toldDuration = HangUpDuration;
    EventDispacher.Instance.Dispach(GEvent.UpdateHubiaoCD);
  }

  /** The stage of the escort road that comes next; all before it are won. */
  get LevelID(): number {
    return clampStage(this.m_levelID);
  }

  /** Seconds for which the escorts were not yet paid. They count while the game is closed, too. */
  get HangUpDuration(): number {
    if (this.LevelID <= HuBiaoUtils.InitLevelID) return 0;
    const seconds = Math.floor((clock.now() - this.m_paidAt) / 1000);
    return Math.max(Math.min(seconds, this.MaxHangupTime), 0);
  }

  /** The most seconds of pay: every hero of the player adds to them. */
  get MaxHangupTime(): number {
    const heroes = GameDataManager.Instance.HeroData.GetHeroIDListByState(UIHeroState.Activated).length;
    return 60 * ConfigManager.Instance.GetSettingConfigValueByID('HeroOffLineTime2') * heroes;
  }

  /** Notes that a stage is won. The last one can be won again and again. */
  FinishLevel(levelID = this.LevelID + 1): void {
    if (clampStage(levelID) !== this.LevelID) this.m_levelID = clampStage(levelID);
    if (this.LevelID === HuBiaoUtils.InitLevelID + 1) this.restartPay();
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.FinishHubiao);
  }

  FinishQuickFight(isFree: boolean): void {
    if (!isFree) this.QuickFight_BuyTimes += 1;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.FinishQuickFight);
  }

  /** Begins a new count; the caller gives the pay to the player. */
  ReceiveHangupRewards(): void {
    this.restartPay();
    EventDispacher.Instance.Dispach(GEvent.ReceiveHangupRewards);
  }

  private restartPay(): void {
    this.m_paidAt = clock.now();
    this.m_counted = this.m_toldDuration = 0;
    this.SaveData();
  }
}

const clampStage = (levelID: number): number =>
  Math.min(Math.max(Math.floor(levelID), HuBiaoUtils.InitLevelID), HuBiaoUtils.MaxLevelID);
