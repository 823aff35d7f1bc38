import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { presentsIn } from './presents';
import { canPay, type Goods, give, pay } from './purse';

const shop = () => GameDataManager.Instance.ShopData;

/** The gift that can be bought once at a VIP level. */
export interface VipGift {
  price: Goods;
  presents: { id: string | number; count: number }[];
}

/** Null for levels without a gift. */
export function giftOfLevel(vipID: number): VipGift | null {
  const config = ConfigManager.Instance;
  const giftID = config.GetConfigByType(ConfigType.Vip, vipID)?.GradeGiftID;
  const row = giftID ? config.GetConfigByType(ConfigType.PrivilegeGift, giftID) : null;
  if (!row) return null;
  const cells = [
    [row.Item1ID, row.Item1Num],
    [row.Item2ID, row.Item2Num],
    [row.Item3ID, row.Item3Num],
    [row.Item4ID, row.Item4Num],
  ];
  return {
    price: { kind: ItemGoodsType.yuanbao, amount: row.GetItemNum },
    presents: cells.flatMap(([id, count]) => (id && count ? [{ id, count: Number(count) }] : [])),
  };
}

/** Why a gift of a VIP level can't be claimed. */
export enum VipObstacle {
  None,
  /** The player hasn't reached the level. */
  TooLow,
  TooDear,
  /** The player has taken the gift already. */
  Taken,
}

export function whyNoGift(vipID: number): VipObstacle {
  const gift = giftOfLevel(vipID);
  if (!gift || vipID > shop().VipID) return VipObstacle.TooLow;
  if (shop().IsReceiveVIPPrivilegeGift(vipID)) return VipObstacle.Taken;
  return canPay(gift.price) ? VipObstacle.None : VipObstacle.TooDear;
}

/** Buys the gift of a level. Null when it isn't possible. */
export function buyVipGift(vipID: number): Goods[] | null {
  const gift = giftOfLevel(vipID);
  if (!gift || whyNoGift(vipID) !== VipObstacle.None || !pay(gift.price)) return null;
  const goods = presentsIn(gift.presents.map(({ id, count }) => [id, count]));
  give(...goods);
  shop().ReceiveVIPPrivilegeGift(vipID);
  EventDispacher.Instance.Dispach(GEvent.UpdateShopRedPoints);
  return goods;
}

/** Why the daily yuanbao of a level can't be claimed; only mini-game hosts give them. */
export function whyNoYuanbao(vipID: number): VipObstacle {
  if (shop().IsReceiveDailyRewardByID(vipID)) return VipObstacle.Taken;
  return vipID > shop().VipID ? VipObstacle.TooLow : VipObstacle.None;
}

/** The yuanbao that the levels above one, up to another, give each day. */
export function yuanbaoBetween(before: number, vipID: number): number {
  const levels = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Vip) ?? {});
  const reached = levels.filter(([id]) => Number(id) > before && Number(id) <= vipID);
  return reached.reduce((sum, [, { DailyDiamondNum }]) => sum + DailyDiamondNum, 0);
}

export function claimVipYuanbao(vipID: number): Goods | null {
  const amount = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.DailyDiamondNum;
  if (!amount || whyNoYuanbao(vipID) !== VipObstacle.None) return null;
  const goods = { kind: ItemGoodsType.yuanbao, amount };
  give(goods);
  shop().RecieveDailyRewardByID(vipID);
  EventDispacher.Instance.Dispach(GEvent.UpdateShopRedPoints);
  EventDispacher.Instance.Dispach(GEvent.ReceiveVipFreeYuanbaoTask);
  return goods;
}

/** Why the hero of a level can't be claimed. Each comes once, and in the app by himself. */
export function whyNoHero(vipID: number): VipObstacle {
  if (vipID > shop().VipID) return VipObstacle.TooLow;
  return shop().IsRecieveLevelReward(vipID) ? VipObstacle.Taken : VipObstacle.None;
}

export function callVipHero(vipID: number): Goods | null {
  const heroID = ConfigManager.Instance.GetConfigByType(ConfigType.Vip, vipID)?.RewardID;
  if (!heroID || whyNoHero(vipID) !== VipObstacle.None) return null;
  const goods = { kind: ItemGoodsType.Hero, amount: 1, id: heroID };
  give(goods);
  shop().RecieveLevelReward(vipID);
  return goods;
}
