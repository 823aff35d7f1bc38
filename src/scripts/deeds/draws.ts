import { ConfigType } from '@content/ConfigType';
import { MUST_GET_WITHIN } from '@content/economy/chances';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality } from '@content/kinds/heroes';
import { VIPItemType } from '@content/kinds/privileges';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { MathUtils } from '@game/Common/MathUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { canPay, type Goods, give, pay } from './purse';
import { townRow } from './road';

/** A hero from a chest. */
export interface DrawnHero {
  ItemType: ItemGoodsType;
  ItemNum: number;
  ItemID: string | number;
}

/** The chests by their offers: the key, the table of heroes, and the quality of the promised hero. */
export const chests = {
  [Offer.GoldChest]: { key: ItemGoodsType.SilverKey, pool: ConfigType.GoldHeroPool, promised: HeroQuality.Epic },
  [Offer.SupremeChest]: { key: ItemGoodsType.GoldKey, pool: ConfigType.BestHeroPool, promised: HeroQuality.Legend },
} as const;
export type ChestOffer = keyof typeof chests;

/** The first draws of every player bring these heroes, in this order. */
const FIRST_HEROES = ['TreasureGet1', 'TreasureGet2', 'TreasureGet3', 'TreasureGet4'] as const;

const TEN = 10;

/** The factor on the price of ten draws at once; only the app has a discount. */
export function priceFactorOfTen(): number {
  return AppUtils.isAppBuild() ? GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.TenDrawsPrice) : 1;
}

/** The price for opening a chest once or ten times: keys or, when there are too few, yuanbao. */
export function chestPrice(chest: ChestOffer, count: number): Goods {
  const keys: Goods = { kind: chests[chest].key, amount: count };
  if (canPay(keys)) return keys;
  const one = Number(ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, chest)?.GetItemNum);
  const amount = count === TEN ? Math.floor(TEN * one * priceFactorOfTen()) : count * one;
  return { kind: ItemGoodsType.yuanbao, amount };
}

/**
 * Opens a chest and gives the player its heroes. Without a price it uses one of the day's free draws, which cost a
 * video. Null when the player can't pay.
 */
export function openChest(chest: ChestOffer, count = 1, price?: Goods): DrawnHero[] | null {
  if (price && !pay(price)) return null;
  const { HeroData, ShopData } = GameDataManager.Instance;
  ShopData.RecieveByItem(chest, !price);
  const pool = poolOf(chest);
  const heroes = Array.from({ length: count }, () => ({
    ItemType: ItemGoodsType.Hero,
    ItemNum: 1,
    ItemID: drawHero(chest, pool),
  }));
  // Who has joined the player in another way before is no surprise any more.
  for (const { ItemID } of heroes) HeroData.ClearNewHero(ItemID);
  give(...heroes.map(({ ItemType, ItemNum, ItemID }) => ({ kind: ItemType, amount: ItemNum, id: ItemID })));

  const events = EventDispacher.Instance;
  events.Dispach(GEvent.DrawHeros, heroes);
  events.Dispach(GEvent.GetShopTreasure1);
  events.Dispach(GEvent.DrawHerosTask, { isDrawOne: count === 1 });
  return heroes;
}

interface Pool {
  ids: string[];
  weights: number[];
}

/** The heroes of the towns that the player has reached. When the promised hero is due, all heroes are possible. */
function poolOf(chest: ChestOffer): Pool {
  const town = townRow()?.Index ?? 0;
  const isOwing = GameDataManager.Instance.ShopData.GetLastMustNum(chest) === 1;
  const rows = Object.entries(ConfigManager.Instance.GetConfigSheetByType(chests[chest].pool) ?? {});
  const open = rows.filter(([, { UnlockLevel }]) => isOwing || UnlockLevel <= town);
  return { ids: open.map(([id]) => id), weights: open.map(([, { Heroprobability }]) => Heroprobability) };
}

/** Whether the chests are the place to look for a hero: not for one who waits at a gate, or lives further on. */
export const isInChests = (heroID: string | number): boolean =>
  [Offer.GoldChest, Offer.SupremeChest].some((chest) => poolOf(chest).ids.includes(String(heroID)));

function drawHero(chest: ChestOffer, { ids, weights }: Pool): string | number {
  const { HeroData, ShopData } = GameDataManager.Instance;
  const claims = ShopData.FindItem(chest);
  claims.MustGetIndex += 1;
  const first = FIRST_HEROES[ShopData.MustDrawHeroIndex];
  if (first) {
    ShopData.MustDrawHeroIndex += 1;
    return ConfigManager.Instance.GetSettingConfigValueByID(first);
  }
  const { promised } = chests[chest];
  if (claims.MustGetIndex >= MUST_GET_WITHIN) {
    claims.MustGetIndex = 0;
    const all = HeroData.GetHeroIDListByQualiy(promised);
    return all[MathUtils.getBetweenRandom(0, all.length)];
  }
  const hero = ids[MathUtils.WeightRandom(weights)];
  if (HeroData.GetHeroQualiyByID(hero) === promised) claims.MustGetIndex = 0;
  return hero;
}
