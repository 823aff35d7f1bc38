import { ConfigType } from '@content/ConfigType';
import { MUST_GET_WITHIN } from '@content/economy/chances';
import { clock, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import {
  type Stored,
  storedCount,
  storedCounts,
  storedFlag,
  storedMap,
  storedRecords,
  storedText,
} from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import type { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '../GameDataManager';
import { saved, savedTogether } from '../saved';
import { MonthCard, MonthCards } from './MonthCards';

export { MonthCard } from './MonthCards';

type RowID = string | number;

/** The offers of the shop that the rules know by name, rows of `ShopItem`. */
export const Offer = {
  FreeYuanbao: 71001,
  DailyResources: [71002, 71003, 71004],
  GoldChest: 71005,
  SupremeChest: 71006,
  QuickFight: 71010,
  Facebook: 71011,
  Discord: 71012,
} as const;

/** How often the player has taken one of the shop's offers, a row of `ShopItem`. */
export interface ShopClaims {
  ItemID: string;
  /** Today's claims that use up the day's allowance. */
  DailyRecieveTimes_AD: number;
  DailyRecieveTimes_Total: number;
  TotalRecieveTimes: number;
  LastBuyTime: number;
  /** Seconds to wait after the last claim. */
  TotalCDTime: number;
  /** For chests: draws since the last hero of the highest quality. */
  MustGetIndex: number;
}

/** Shards that the shop sells today, in one of its places. */
export interface ChipOffer {
  ChipID: number;
  ChipNum: number;
  /** Before the discount. */
  ChipPrice: number;
  /** Percent. */
  Discount: number;
  isBuy: boolean;
}

const SECONDS_OF_HOUR = 3600;
/** Seconds between two taps that take something. */
const TAP_INTERVAL = 0.3;

/** How often each pack can be bought anew, by its `GiftType`. */
const GIFTS_OF_DAY = [1, 4, 5];
const GIFTS_OF_WEEK = [2];
const GIFTS_OF_MONTH = [3];

const monthOf = (time: number) => new Date(time).getMonth() + 1;
/** The year of a mark. */
const yearOf = (mark: number) => new Date(mark).getUTCFullYear();
/** The number of the week. Weeks begin on Sunday at midnight UTC; day 0 was a Thursday. */
const weekOf = (time: number) => Math.floor((Math.floor(time / 86_400_000) + 4) / 7);

/** The player's purchases and claims in the shop, and the privileges that they bring. */
export class SaveData_Shop extends MonthCards {
  /** Purchases with money. */
  PurchaseTimes = saved('PurchaseTimes', storedCount);
  /** Products that were ordered and not yet answered by the store, the latest last. True: paid, but not yet given. */
  Orders = saved('Orders', readOrders);
  /** How many of the fixed heroes of the first draws have come. */
  MustDrawHeroIndex = saved('MustDrawHeroIndex', storedCount);
  /** The page of month cards was opened today. */
  IsClickMonthCard = saved('IsClickMonthCard', storedFlag);
  IsJoinFacebook = saved('IsJoinFacebook', storedFlag);
  IsJoinDiscord = saved('IsJoinDiscord', storedFlag);
  /** False for a moment after each tap that takes something, so that a double tap doesn't take two things. */
  IsClick = true;

  /** The short names of all payments whose goods were given. Apps tell of them again, some of them for ever. */
  private payments = saved('Payments', (found) => (Array.isArray(found) ? found.map(String).map(shortName) : []));
  private claims = saved('DataList', (found) => storedRecords(found, readClaims));
  /** The mark of the day for which the daily claims were renewed. */
  private saveDate = saved('Key_SaveDate', storedCount);
  private month = saved('CurMonth', storedCount);
  private week = saved('CurWeek', storedCount);
  private giftCounts = saved('limitTimeGift', storedCounts);
  private rechargeCounts = saved('RechargeList', (found) => storedRecords(found, readRecharges));
  /** Windows that have offered something today, uncalled. */
  private offers = saved('OffersOfToday', storedCounts);
  private chips = saved('ChipShopDataList', (found) => storedRecords(found, readChipOffer));
  private chipRefreshes = saved('UsedRefreshTime', storedCount);
  /** How often the fund was bought, and how often it has paid for each town. */
  private funds = savedTogether(
    ['GrowthFunds', 'BuyVIPGrowth'],
    (funds, isBought) => (isBought === true ? storedCount(funds, 1) : 0),
    (funds) => [funds, funds > 0],
  );
  private fundRewards = saved('RewardVIPGrowth', readFundRewards);

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  // Time

  override OnNewDay(): void {
    const now = clock.now();
    const last = this.saveDate;
    if (!TimeUtils.IsToday(last)) this.beginDay();
    if (this.month !== monthOf(now) || yearOf(last) !== yearOf(TimeUtils.MarkOfToday())) {
      this.month = monthOf(now);
      this.restock(GIFTS_OF_MONTH);
    }
    this.checkWeek(now);
    super.OnNewDay();
  }

  private beginDay(): void {
    this.saveDate = TimeUtils.MarkOfToday();
    this.beginVipDay();
    for (const claims of Object.values(this.claims)) {
      claims.DailyRecieveTimes_AD = 0;
      claims.DailyRecieveTimes_Total = 0;
      claims.TotalCDTime = 0;
    }
    this.chips = {};
    this.chipRefreshes = 0;
    this.IsClickMonthCard = false;
    this.offers = {};
    this.restock(GIFTS_OF_DAY);
  }

  private checkWeek(now: number): void {
    if (this.week === weekOf(now)) return;
    this.week = weekOf(now);
    this.restock(GIFTS_OF_WEEK);
  }

  /** Lets packs of these types be bought again. */
  private restock(types: readonly number[]): void {
    const packs = ConfigManager.Instance.GetConfigSheetByType(ConfigType.LimitedTimeGift) ?? {};
    for (const [id, { GiftType }] of Object.entries(packs)) if (types.includes(GiftType)) this.giftCounts[id] = 0;
    this.SaveData();
  }

  override OnUpdateSecond(): void {
    const { week } = this;
    this.checkWeek(clock.now());
    if (this.week !== week) EventDispacher.Instance.Dispach(GEvent.UpdateShopRedPoints);
    for (const [ItemID, claims] of Object.entries(this.claims)) {
      if (!claims.TotalCDTime) continue;
      const ColdTime = this.GetItemLastCD(ItemID);
      // With `ColdTime` 0 this is announced only once.
      if (!ColdTime) claims.TotalCDTime = 0;
      EventDispacher.Instance.Dispach(GEvent.UpdateShopItem, { ItemID, ColdTime });
    }
  }

  // Offers of the shop

  FindItem(shopItemID: RowID): ShopClaims {
    this.claims[shopItemID] ??= readClaims(String(shopItemID), {});
    return this.claims[shopItemID];
  }

  /**
   * Counts a claim. A free one uses up the day's allowance and has to be followed by a pause, unless `hasRest` is
   * false.
   */
  RecieveByItem(shopItemID: RowID, isAllowance = true, hasRest = true): void {
    const claims = this.FindItem(shopItemID);
    if (isAllowance) {
      claims.DailyRecieveTimes_AD += 1;
      claims.LastBuyTime = clock.now();
      if (hasRest) claims.TotalCDTime = this.GetColdCD(shopItemID, claims.DailyRecieveTimes_AD);
    }
    claims.DailyRecieveTimes_Total += 1;
    claims.TotalRecieveTimes += 1;
    this.SaveData();
  }

  /** Seconds to wait after so many claims of a day. */
  GetColdCD(shopItemID: RowID, claims: number): number {
    const offer = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, shopItemID);
    if (!offer || this.IsActiveMonthCard(MonthCard.WithoutVideos)) return 0;
    // In the app, the wait for a chest is as long as a video would shorten it on other hosts.
    if (AppUtils.isAppBuild() && offer.TreasureType) return SECONDS_OF_HOUR * Number(offer.ADReduceCDTime);
    const minutes = StringUtils.StringToStringArray(offer.GoodCD)?.map(Number) ?? [];
    return 60 * (minutes[Math.min(claims, minutes.length - 1)] ?? 0);
  }

  /** Seconds until the offer can be taken again. */
  GetItemLastCD(shopItemID: RowID): number {
    const claims = this.claims[shopItemID];
    if (!claims?.TotalCDTime || this.IsActiveMonthCard(MonthCard.WithoutVideos)) return 0;
    // After the clock was set back the player must not wait for the old time.
    claims.LastBuyTime = Math.min(claims.LastBuyTime, clock.now());
    return Math.max(0, claims.TotalCDTime - Math.floor((clock.now() - claims.LastBuyTime) / 1000));
  }

  ReduceCD(shopItemID: RowID, seconds: number): void {
    const claims = this.FindItem(shopItemID);
    claims.TotalCDTime = Math.max(0, claims.TotalCDTime - seconds);
    this.SaveData();
  }

  /** Draws until the chest is certain to give a hero of the highest quality. */
  GetLastMustNum(shopItemID: RowID): number {
    return MUST_GET_WITHIN - this.FindItem(shopItemID).MustGetIndex;
  }

  setClickInterval(): void {
    this.IsClick = false;
    timers.after(TAP_INTERVAL, () => {
      this.IsClick = true;
    });
  }

  // Purchases with money

  /** Notes a product that is ordered from the store. */
  NoteOrder(product: string): void {
    delete this.Orders[product];
    this.Orders[product] = false;
    this.SaveData();
  }
  /** Removes an order that the store has answered. */
  CrossOutOrder(product: string): void {
    delete this.Orders[product];
    this.SaveData();
  }

  HasPayment(token: string): boolean {
    return this.payments.includes(shortName(token));
  }
  KeepPayment(token: string): void {
    if (this.HasPayment(token)) return;
    this.payments.push(shortName(token));
    this.SaveData();
  }
  ForgetPayment(token: string): void {
    if (!this.HasPayment(token)) return;
    this.payments = this.payments.filter((name) => name !== shortName(token));
    this.SaveData();
  }

  /** Whether the pack of yuanbao was never bought: the first time it holds twice as much. */
  IsFirstRechargeByID(id: RowID): boolean {
    return !this.rechargeCounts[id]?.RechargeTimes;
  }
  AddRechargeTimesByID(id: RowID): void {
    const recharges = this.rechargeCounts[id];
    this.rechargeCounts[id] = { ...recharges, RechargeTimes: (recharges?.RechargeTimes ?? 0) + 1 };
    this.SaveData();
  }

  /** How often a gift of the shop was bought in its current period. */
  GetLimitTimeGiftBuyNum(giftID: RowID): number {
    return this.giftCounts[giftID] ?? 0;
  }
  AddLimitTimeGiftBuyNum(giftID: RowID): void {
    this.giftCounts[giftID] = this.GetLimitTimeGiftBuyNum(giftID) + 1;
    this.SaveData();
  }
  /** How often the gift can still be bought in this period. */
  GetGiftCanBuyNum(giftID: RowID): number {
    const gift = ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, giftID);
    return gift ? gift.RestrictionsNum - this.GetLimitTimeGiftBuyNum(giftID) : 0;
  }

  /** Whether this window has come with an offer today: what the player has refused holds for the day. */
  HasOffered(window: WindowID): boolean {
    return (this.offers[window] ?? 0) > 0;
  }
  NoteOffer(window: WindowID): void {
    this.offers[window] = 1;
    this.SaveData();
  }

  // The growth fund

  get BuyVIPGrowth(): boolean {
    return this.funds > 0;
  }
  /** Counts a purchase of the fund: bought twice, it pays twice. */
  AddFund(): void {
    this.funds += 1;
    this.SaveData();
  }
  IsRewardVIPGrowth(id: RowID): boolean {
    return this.BuyVIPGrowth && (this.fundRewards[id] ?? 0) >= this.funds;
  }
  RewardVIPGrowth(id: RowID): void {
    this.fundRewards[id] = (this.fundRewards[id] ?? 0) + 1;
    this.SaveData();
  }
  /** Whether every reward of the fund up to the player's town was claimed. */
  IsReceiveAllCanGrowthReward(): boolean {
    const { LevelID } = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    const town = ConfigManager.Instance.GetConfigByType(ConfigType.Level, LevelID)?.Index ?? 0;
    const rows = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.GrowthTask) ?? {});
    return rows.every(([id, { Schedule }]) => Schedule > town || this.IsRewardVIPGrowth(id));
  }

  // The shop of shards

  GetChipShopData(place: RowID): ChipOffer | null {
    return this.chips[place] ?? null;
  }
  SetChipShopData(place: RowID, offer: ChipOffer): void {
    this.chips[place] = offer;
    this.SaveData();
  }
  clearChipShopData(): void {
    this.chips = {};
    this.SaveData();
  }
  /** How often the player has paid for new offers today. */
  getRefreshTime(): number {
    return this.chipRefreshes;
  }
  setRefreshTime(more: number): void {
    this.chipRefreshes += more;
    this.SaveData();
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

const readRecharges = (_id: string, stored: Stored): { RechargeTimes: number } => ({
  ...stored,
  RechargeTimes: storedCount(stored.RechargeTimes),
});

const readOrders = (found: unknown): Record<string, boolean> =>
  Object.fromEntries(Object.entries(storedMap(found)).map(([product, isPaid]) => [product, isPaid === true]));

/** Some stores' tokens are long. By their short names, thousands of payments take little room in the saved game. */
function shortName(token: string): string {
  if (token.length <= 16) return token;
  let mixed = 0xcbf29ce484222325n;
  for (const letter of token) mixed = BigInt.asUintN(64, (mixed ^ BigInt(letter.codePointAt(0)!)) * 0x100000001b3n);
  return mixed.toString(36);
}

/** Older saved games only tell whether the fund has paid for a town. */
const readFundRewards = (found: unknown): Record<string, number> =>
  Object.fromEntries(
    Object.entries(storedMap(found)).map(([id, times]) => [id, times === true ? 1 : storedCount(times)]),
  );

const readChipOffer = (_place: string, stored: Stored): ChipOffer => ({
  ChipID: storedCount(stored.ChipID),
  ChipNum: storedCount(stored.ChipNum),
  ChipPrice: storedCount(stored.ChipPrice),
  Discount: storedCount(stored.Discount),
  isBuy: stored.isBuy === true,
});
