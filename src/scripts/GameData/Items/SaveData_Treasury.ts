import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report } from '@game/Common/reports';
import { type Stored, storedCount, storedList, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The quality of a card. */
export enum TreasuryType {
  None,
  write,
  bule,
  purple,
  orange,
}

/** One card of the board. */
export interface TreasurySlot {
  treasuryType?: TreasuryType;
  /** A row of `Reward`. */
  id: number;
  /** A pack of goods, and its number. */
  rewardId: number;
  num: number;
  probability: number;
  index: number;
  isDraw?: boolean;
}

const TYPES: Record<number, TreasuryType> = {
  420071: TreasuryType.write,
  420072: TreasuryType.write,
  420073: TreasuryType.bule,
  420074: TreasuryType.bule,
  420075: TreasuryType.bule,
  420076: TreasuryType.bule,
  420077: TreasuryType.purple,
  420078: TreasuryType.purple,
  420079: TreasuryType.orange,
  420080: TreasuryType.orange,
};

const readCard = (stored: Stored, index: number): TreasurySlot => ({
  treasuryType: TYPES[storedCount(stored.rewardId)],
  id: storedCount(stored.id),
  rewardId: storedCount(stored.rewardId),
  num: storedNumber(stored.num),
  probability: storedNumber(stored.probability),
  index,
  isDraw: Boolean(stored.isDraw) || undefined,
});

/** The day's board of cards. The wait between two draws only passes while the game is played. */
export class SaveData_Treasury extends BaseData {
  TotalDrawTime = saved('TotalDrawTime', storedCount);
  /** Draws of the day. */
  DailyDrawTime = saved('DailyDrawTime', storedCount);

  private m_treasuryList = saved('TreasuryList', (found) => storedList(found).map(readCard));
  private m_drawTime = saved('drawTime', storedCount);
  private m_cdTime = saved('cdTime', storedCount);
  /** A time on the day of the board. */
  private date = saved('SaveDate', storedCount);
  /** While a draw is shown, the board is not renewed. */
  private m_isDrawing = false;

  override ReadData(): void {
    super.ReadData();
    this.m_isDrawing = false;
    if (!this.m_treasuryList.length && this.hasCards) this.date = 0;
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.UpdateDate = this.date;
  }

  get isDrawing(): boolean {
    return this.m_isDrawing;
  }
  set isDrawing(isDrawing: boolean) {
    this.m_isDrawing = isDrawing;
    // The day may have ended during the draw.
    if (!isDrawing) this.OnNewDay();
  }

  /** Lays out a new board. */
  override OnNewDay(): void {
    if (this.m_isDrawing || TimeUtils.IsToday(this.date)) return;
    this.date = TimeUtils.MarkOfToday();
    this.m_cdTime = this.DailyDrawTime = 0;
    this.InitTreasuryList();
    EventDispacher.Instance.Dispach(GEvent.UpdateTreasury);
  }

  private get hasCards(): boolean {
    return Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Reward) ?? {}).length > 0;
  }

  InitTreasuryList(): void {
    const rows = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Reward) ?? {});
    this.m_treasuryList = rows.map(([id, row], index) => ({
      treasuryType: TYPES[row.RewardID],
      id: Number(id),
      rewardId: row.RewardID,
      num: row.RewardNum,
      probability: row.RewardProbability,
      index,
    }));
    this.m_drawTime = 0;
    this.SaveData();
  }

  GetTreasuryList(): readonly TreasurySlot[] {
    return this.m_treasuryList;
  }

  /** Draws made on this board. */
  GetDrawTime(): number {
    return this.m_drawTime;
  }

  /** Seconds of play until the next draw. */
  GetcdTime(): number {
    return this.m_cdTime;
  }

  SetCdTime(seconds: number): void {
    this.m_cdTime = seconds;
    this.SaveData();
  }

  /** Seconds until the next board. */
  get UpdateTimer(): number {
    return TimeUtils.getDifNextDaySeconds();
  }

  /** Notes that the card at that place was won. */
  SetTreasuryDraw(place: number): void {
    const card = this.m_treasuryList[place];
    if (!card) return;
    card.isDraw = true;
    this.m_drawTime += 1;
    this.TotalDrawTime += 1;
    this.DailyDrawTime += 1;
    report((statistics) => statistics.AfEvent('在线奖励', `act_online_${this.DailyDrawTime}`));
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.GetChestReward);
  }

  override OnUpdateSecond(): void {
    const events = EventDispacher.Instance;
    events.Dispach(GEvent.UpdateTreasuryCD);
    if (this.m_cdTime <= 0) return;
    this.SetCdTime(this.m_cdTime - 1);
    events.Dispach(GEvent.UpdateTreasuryInCd);
    if (this.m_cdTime <= 0) events.Dispach(GEvent.UpdateTreasuryOutCd);
  }
}
