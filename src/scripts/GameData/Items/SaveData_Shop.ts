import { ConfigType } from '@content/ConfigType';
import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { TimeUtils } from '@game/Common/TimeUtils';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { VIPItemType } from '@game/ui/UIVIP/VIPUtils';
import { type Stored, storedCount, storedEntries, storedMap, storedText } from '../stored';
import { BaseData } from './BaseData';

const FIRST_VIP_ID = 76001;

/** The cards that are sold for a month, rows of `MonthlyCard`. */
export enum MonthCard {
  Ordinary = 740001,
  /** Its owner is paid for videos without watching them. */
  WithoutVideos = 740002,
}

/** How often the player has taken one of the shop's offers, a row of `ShopItem`. */
export interface ShopClaims {
  ItemID: string;
  /** Today, as far as they count against the day's allowance. */
  DailyRecieveTimes_AD: number;
  DailyRecieveTimes_Total: number;
  TotalRecieveTimes: number;
  LastBuyTime: number;
  TotalCDTime: number;
  MustGetIndex: number;
}

/** What the player has bought and claimed, and the privileges that he has for it. */
export class SaveData_Shop extends BaseData {
  /** The player's VIP level, a row of `Vip`. */
  VipID = FIRST_VIP_ID;
  VIPScore = 0;
  /** Heroes that came with VIP levels and were not shown yet. */
  VIPHeroRewardList: string[] = [];
  /** Purchases with money. */
  PurchaseTimes = 0;

  private claims: Record<string, ShopClaims> = {};
  /** When the claims of the day began anew. */
  private saveDate = 0;

  override ReadData(): void {
    super.ReadData();
    this.VipID = storedCount(this.m_saveData.VipID) || FIRST_VIP_ID;
    this.VIPScore = storedCount(this.m_saveData.VIPScore);
    this.PurchaseTimes = storedCount(this.m_saveData.PurchaseTimes);
    this.saveDate = storedCount(this.m_saveData.Key_SaveDate);
    this.claims = {};
    for (const [id, entry] of storedEntries(this.m_saveData.DataList)) this.claims[id] = readClaims(id, entry);
    this.OnNewDay();
  }

  protected override PackData(body: Stored): void {
    body.VipID = this.VipID;
    body.VIPScore = this.VIPScore;
    body.PurchaseTimes = this.PurchaseTimes;
    body.Key_SaveDate = this.saveDate;
    body.DataList = this.claims;
  }

  override OnNewDay(): void {
    if (TimeUtils.IsSameDayTimestamp(clock.now(), this.saveDate)) return;
    this.saveDate = clock.now();
    for (const claims of Object.values(this.claims)) {
      claims.DailyRecieveTimes_AD = 0;
      claims.DailyRecieveTimes_Total = 0;
      claims.TotalCDTime = 0;
    }
    this.SaveData();
  }

  // Offers of the shop

  FindItem(shopItemID: string | number): ShopClaims {
    this.claims[shopItemID] ??= readClaims(String(shopItemID), {});
    return this.claims[shopItemID];
  }

  /** Counts a claim; one that was paid for doesn't use up the day's allowance. */
  RecieveByItem(shopItemID: string | number, isAllowance = true): void {
    const claims = this.FindItem(shopItemID);
    if (isAllowance) {
      claims.DailyRecieveTimes_AD += 1;
      claims.LastBuyTime = clock.now();
    }
    claims.DailyRecieveTimes_Total += 1;
    claims.TotalRecieveTimes += 1;
    this.SaveData();
  }

  /** How often a gift of the shop was bought in its current period. */
  GetLimitTimeGiftBuyNum(giftID: string | number): number {
    return storedCount(storedMap(this.m_saveData.limitTimeGift)[giftID]);
  }

  /** How often it can still be bought. */
  GetGiftCanBuyNum(giftID: string | number): number {
    const gift = ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, giftID);
    return gift ? gift.RestrictionsNum - this.GetLimitTimeGiftBuyNum(giftID) : 0;
  }

  // Privileges

  get VipLevel(): number {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Vip, this.VipID)?.Level ?? 0;
  }

  AddVIPScore(score: number): void {
    this.VIPScore += score;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateVIPScore);
  }

  /** What the player's VIP level is worth in that respect. */
  GetVipValueByType(type: VIPItemType): number {
    if (type === VIPItemType.None || type === VIPItemType.Max) return 0;
    return ConfigManager.Instance.GetConfigByType(ConfigType.Vip, this.VipID)?.[`PValue${type}`] ?? 0;
  }

  IsActiveMonthCard(card: MonthCard): boolean {
    const { ActiveTimes } = storedMap<Stored>(this.m_saveData.MonthCardList)[card] ?? {};
    return storedCount(ActiveTimes) > 0;
  }
}

const readClaims = (id: string, stored: Stored): ShopClaims => ({
  ...stored,
  ItemID: storedText(stored.ItemID, id),
  DailyRecieveTimes_AD: storedCount(stored.DailyRecieveTimes_AD),
  DailyRecieveTimes_Total: storedCount(stored.DailyRecieveTimes_Total),
  TotalRecieveTimes: storedCount(stored.TotalRecieveTimes),
  LastBuyTime: storedCount(stored.LastBuyTime),
  TotalCDTime: storedCount(stored.TotalCDTime),
  MustGetIndex: storedCount(stored.MustGetIndex),
});
