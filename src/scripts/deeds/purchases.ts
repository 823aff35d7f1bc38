import { ConfigType } from '@content/ConfigType';
import { VIP_POINT } from '@content/goods';
import { ItemGoodsType } from '@content/kinds/goods';
import { GROWTH_FUND } from '@content/products';
import type { LimitedTimeGiftRow } from '@content/rows';
import type { Flag } from '@content/rows/cells';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { buyPass } from './pass';
import { presentsIn } from './presents';
import { type Goods, give } from './purse';

const game = () => GameDataManager.Instance;
const config = () => ConfigManager.Instance;
const points = (amount: number): Goods => ({ kind: ItemGoodsType.VIPIntegral, amount, id: VIP_POINT });

/** The rows of a sheet whose product in the store has that name. */
function soldAs<Row extends { CommodityID: string }>(
  sheet: Record<string, Row> | null,
  product: string,
): [id: string, row: Row][] {
  return Object.entries(sheet ?? {}).filter(([, { CommodityID }]) => CommodityID === product);
}

/** The rows of a sheet that the shop shows, the cheapest first. */
const shown = <Row extends { OffSale: Flag }>(sheet: Record<string, Row> | null, priceOf: (row: Row) => number) =>
  Object.entries(sheet ?? {})
    .filter(([, { OffSale }]) => !OffSale)
    .sort(([, one], [, other]) => priceOf(one) - priceOf(other));

/** The packs of yuanbao that are on sale. */
export const yuanbaoOnSale = (): string[] =>
  shown(config().GetConfigSheetByType(ConfigType.ShopRecharge), ({ GoodsPrice }) => GoodsPrice).map(([id]) => id);

/** The gift packs of a type that are on sale. */
export const giftsOnSale = (type: number): string[] =>
  shown(config().GetConfigSheetByType(ConfigType.LimitedTimeGift), ({ Price }) => Price)
    .filter(([, { GiftType }]) => GiftType === type)
    .map(([id]) => id);

/** The yuanbao of a pack, which holds twice as much the first time. */
function yuanbaoFor(product: string): Goods[] | null {
  const packs = soldAs(config().GetConfigSheetByType(ConfigType.ShopRecharge), product);
  if (!packs.length) return null;
  const { ShopData } = game();
  game().GetDataByType(SaveDataType.FirstCharge).IsRecharge = true;
  return packs.flatMap(([id, { GoodsID, GoodsNum, GiftsID, Gifts }]) => {
    const times = ShopData.IsFirstRechargeByID(id) ? 2 : 1;
    ShopData.AddRechargeTimesByID(id);
    return presentsIn([
      [GoodsID, GoodsNum * times],
      [GiftsID, Gifts],
    ]);
  });
}

/** The goods of a gift pack, with its VIP points. */
const contentsOf = (row: LimitedTimeGiftRow): Goods[] => [
  ...presentsIn([
    [row.Reward1ID, row.Reward1Num],
    [row.Reward2ID, row.Reward2Num],
    [row.Reward3ID, row.Reward3Num],
    [row.Reward4ID, row.Reward4Num],
  ]),
  ...(row.PointsNum ? [points(row.PointsNum)] : []),
];

function cardFor(product: string): Goods[] | null {
  const cards = soldAs(config().GetConfigSheetByType(ConfigType.MonthlyCard), product);
  for (const [id] of cards) game().ShopData.SetActiveMonthCard(id);
  return cards.length ? presentsIn(cards.map(([, row]) => [row.IntegralID, row.IntegralNum])) : null;
}

function giftFor(product: string): Goods[] | null {
  const [gift] = soldAs(config().GetConfigSheetByType(ConfigType.LimitedTimeGift), product);
  if (!gift) return null;
  game().ShopData.AddLimitTimeGiftBuyNum(gift[0]);
  return contentsOf(gift[1]);
}

function fundFor(product: string): Goods[] | null {
  if (product !== GROWTH_FUND) return null;
  game().ShopData.AddFund();
  return [
    points(config().GetSettingConfigValueByID('GrowthFundIntegral')),
    { kind: ItemGoodsType.yuanbao, amount: config().GetSettingConfigValueByID('GrowthFundReward') },
  ];
}

/** What the growth fund brings: at once, in all towns together, and how many times its price in yuanbao that is. */
export function fundInFigures(): { atOnce: number; points: number; total: number; times: number } {
  const setting = config().GetSettingConfigValueByID.bind(config());
  const payments = Object.values(config().GetConfigSheetByType(ConfigType.GrowthTask) ?? {});
  const packs = yuanbaoOnSale().map((id) => config().GetConfigByType(ConfigType.ShopRecharge, id)!);
  const total = payments.reduce((sum, { RewardNum }) => sum + RewardNum, 0);
  const yuanbaoForDollar = Math.max(...packs.map(({ GoodsNum, GoodsPrice }) => GoodsNum / GoodsPrice));
  return {
    atOnce: setting('GrowthFundReward'),
    points: setting('GrowthFundIntegral'),
    total,
    times: Math.floor(total / (setting('GrowthFundPrice') * yuanbaoForDollar)),
  };
}

/** Opens the paid columns of the pass for a season. */
function passFor(product: string): Goods[] | null {
  if (product !== config().GetSettingConfigValueByID('BattlePassCommodity')) return null;
  buyPass();
  return [];
}

/** The names of all products that are sold for money. */
export function productsForMoney(): string[] {
  const sheets = [ConfigType.ShopRecharge, ConfigType.MonthlyCard, ConfigType.LimitedTimeGift] as const;
  const rows = sheets.flatMap((sheet) =>
    Object.values<{ CommodityID: string }>(config().GetConfigSheetByType(sheet) ?? {}),
  );
  const pass = config().GetSettingConfigValueByID('BattlePassCommodity');
  return [...new Set([...rows.map(({ CommodityID }) => CommodityID), GROWTH_FUND, pass])];
}

/** Gives the player what he has bought with money. Null for a product that the game doesn't know. */
export function deliver(product: string): Goods[] | null {
  const goods = yuanbaoFor(product) ?? cardFor(product) ?? giftFor(product) ?? fundFor(product) ?? passFor(product);
  if (!goods) return null;
  give(...goods);
  for (const event of [GEvent.UpdateShopRedPoints, GEvent.UpdateRedPoints, GEvent.UpdateFirstRecRedPoint] as const) {
    EventDispacher.Instance.Dispach(event);
  }
  return goods;
}
