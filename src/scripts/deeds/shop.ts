import { ConfigType } from '@content/ConfigType';
import { GetType, ItemGoodsType } from '@content/kinds/goods';
import type { ShopItemRow } from '@content/rows';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { type ChipOffer, Offer } from '@game/GameData/Items/SaveData_Shop';
import { earningsIn } from './earnings';
import { whyNotNow } from './offers';
import { type Goods, give, pay } from './purse';

const offerRow = (offer: number): ShopItemRow | null =>
  ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, offer);
const numbersIn = (cell: string | number): number[] => StringUtils.StringToStringArray(cell)?.map(Number) ?? [];

// Daily offers

/** Gives the yuanbao for a video, and returns their number. */
export function claimFreeYuanbao(): number {
  const row = offerRow(Offer.FreeYuanbao);
  if (!row) return 0;
  const [least, most] = numbersIn(row.ItemNum);
  const amount = MathUtils.getBetweenRandomAnd(least, most);
  give({ kind: Number(row.ItemType), amount, id: row.ItemID });
  GameDataManager.Instance.ShopData.RecieveByItem(Offer.FreeYuanbao);
  EventDispacher.Instance.Dispach(GEvent.GetDailyReward);
  // On mini-game hosts this task counts the daily yuanbao of the VIP levels instead.
  if (AppUtils.isAppOrTestBuild()) EventDispacher.Instance.Dispach(GEvent.ReceiveVipFreeYuanbaoTask);
  return amount;
}

/** The most tokens that an offer gives at once. */
const MOST_TOKENS = MathUtils.MaxBigNumberLimit(20);

/** Some hours of the player's present income. */
function resourceOf({ ItemType, ItemNum, BasicProduce }: ShopItemRow): Goods {
  const kind = ItemType === ItemGoodsType.Coin ? ItemGoodsType.Coin : ItemGoodsType.token;
  const amount = earningsIn(3600 * Number(ItemNum), kind, Number(BasicProduce));
  if (kind === ItemGoodsType.Coin) return { kind, amount };
  return { kind, amount: MOST_TOKENS.lt(amount) ? MOST_TOKENS : amount.integerValue(1) };
}

/** The price of a daily offer; undefined for those that are free or cost a video. */
export function priceOfResource(offer: number): Goods | undefined {
  const row = offerRow(offer);
  return row?.GetType === GetType.Diamond ? { kind: ItemGoodsType.yuanbao, amount: Number(row.GetItemNum) } : undefined;
}

/** Each of the three offers counts for a daily task of its own. */
const RESOURCE_TASKS = [GEvent.GotCoinTimesTask, GEvent.GotPileOfTokenTask, GEvent.GotBoxOfTokenTask] as const;

/**
 * Gives some hours of income. Null when there are no more today or the player can't pay. After a video they are always
 * given, however late the video ended.
 */
export function claimResource(offer: number, isWatched = false): Goods | null {
  const row = offerRow(offer);
  const price = priceOfResource(offer);
  if (!row || (!isWatched && whyNotNow(offer))) return null;
  const resource = resourceOf(row);
  if (!(Number(resource.amount) > 0) || (price && !pay(price))) return null;
  give(resource);
  // In the app there is no wait between two claims.
  GameDataManager.Instance.ShopData.RecieveByItem(offer, true, !AppUtils.isAppOrTestBuild());
  const events = EventDispacher.Instance;
  events.Dispach(GEvent.GetDailyRewardCoin);
  const index = (Offer.DailyResources as readonly number[]).indexOf(offer);
  if (index >= 0) events.Dispach(RESOURCE_TASKS[index]);
  return resource;
}

// Shards of heroes

const TIERS = [1, 2, 3] as const;
export const CHIP_REFRESHES = 3;
export const CHIP_REFRESH_PRICE: Goods = { kind: ItemGoodsType.yuanbao, amount: 20 };

/** Today's shards in a place of the shop; they are drawn at the first call. */
export function chipsAt(place: string | number): ChipOffer | null {
  const { ShopData } = GameDataManager.Instance;
  const known = ShopData.GetChipShopData(place);
  if (known) return known;
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.ShopFragment, place);
  if (!row) return null;
  const tier = TIERS[MathUtils.WeightRandom(TIERS.map((each) => row[`Probability${each}`]))];
  const [least, most] = numbersIn(row[`HeroRewardNum${tier}`]);
  const ChipNum = MathUtils.getBetweenRandomAnd(least, most);
  const offer = {
    ChipID: Number(StringUtils.StringToRandom(row[`HeroRewardID${tier}`])),
    ChipNum,
    ChipPrice: ChipNum * row[`Reward${tier}Price`],
    Discount: Number(StringUtils.StringToRandom(row.Discount)),
    isBuy: false,
  };
  ShopData.SetChipShopData(place, offer);
  return offer;
}

/** The price after the discount, in whole yuanbao. */
export const priceOfChips = ({ ChipPrice, Discount }: ChipOffer): Goods => ({
  kind: ItemGoodsType.yuanbao,
  amount: Math.round((ChipPrice * (100 - Discount)) / 100),
});

/** Buys the shards of a place; false when they are sold or the player can't pay. */
export function buyChips(place: string | number): boolean {
  const game = GameDataManager.Instance;
  const offer = chipsAt(place);
  if (!offer || offer.isBuy || !pay(priceOfChips(offer))) return false;
  give({ kind: game.GetItemTypeByID(offer.ChipID), amount: offer.ChipNum, id: offer.ChipID });
  game.ShopData.SetChipShopData(place, { ...offer, isBuy: true });
  return true;
}

export const chipRefreshesLeft = (): number =>
  Math.max(0, CHIP_REFRESHES - GameDataManager.Instance.ShopData.getRefreshTime());

/** Pays for other shards in all places; false when that isn't possible any more today or the player can't pay. */
export function refreshChips(): boolean {
  const { ShopData } = GameDataManager.Instance;
  if (!chipRefreshesLeft() || !pay(CHIP_REFRESH_PRICE)) return false;
  ShopData.clearChipShopData();
  ShopData.setRefreshTime(1);
  EventDispacher.Instance.Dispach(GEvent.RefreshChipShop);
  return true;
}

// The players' community

export type Community = 'Facebook' | 'Discord';

export const hasJoined = (community: Community): boolean =>
  GameDataManager.Instance.ShopData[`IsJoin${community}`] === true;

export function thanksFor(community: Community): Goods {
  const row = offerRow(Offer[community]);
  return { kind: Number(row?.ItemType), amount: Number(row?.ItemNum) };
}

/** Gives the reward for visiting the community, once. */
export function joinCommunity(community: Community): boolean {
  const { ShopData } = GameDataManager.Instance;
  if (hasJoined(community)) return false;
  give(thanksFor(community));
  ShopData[`IsJoin${community}`] = true;
  ShopData.SaveData();
  return true;
}
