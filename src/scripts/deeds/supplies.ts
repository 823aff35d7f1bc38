import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { hasVideos } from '@game/Common/miniGame';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BigNumber } from 'bignumber.js';
import { earningsIn } from './earnings';
import { give } from './purse';

export type Currency = ItemGoodsType.Coin | ItemGoodsType.token | ItemGoodsType.yuanbao;

/** Goods that a video gives to a player who has too few of them. */
export interface Supply {
  ItemGoodsType: Currency;
  /** The offer of the shop that sets the amount and counts the videos. */
  ShopItemID: number;
}

const KINDS = {
  [ItemGoodsType.Coin]: { videosOfDay: VIPItemType.CoinADs, event: GEvent.WatchVideoGotCoinTask },
  [ItemGoodsType.token]: { videosOfDay: VIPItemType.TokenADs, event: GEvent.WatchVideoGotTokenTask },
  [ItemGoodsType.yuanbao]: { videosOfDay: VIPItemType.YuanbaoADs, event: GEvent.WatchVideoGotYuanBaoTask },
} as const;

const shop = () => GameDataManager.Instance.ShopData;

/** The videos of a day for a supply, by the player's VIP level. */
export const videosOfDay = ({ ItemGoodsType: kind }: Supply): number =>
  shop().GetVipValueByType(KINDS[kind].videosOfDay);

/** The videos that are left today. */
export const videosLeftFor = (supply: Supply): number =>
  hasVideos() ? Math.max(videosOfDay(supply) - shop().FindItem(supply.ShopItemID).DailyRecieveTimes_AD, 0) : 0;

/** The amount for a video now: coins and tokens are some time of the player's income. */
export function amountOfSupply({ ItemGoodsType: kind, ShopItemID }: Supply): BigNumber {
  const offer = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, ShopItemID);
  if (!offer) return new BigNumber(0);
  const count = Number(offer.ItemNum);
  if (kind === ItemGoodsType.yuanbao) return new BigNumber(count);
  return earningsIn(count, kind, Number(offer.BasicProduce) || 0);
}

/** Gives the amount that was promised for the video. */
export function takeSupply({ ItemGoodsType: kind, ShopItemID }: Supply, amount: BigNumber): void {
  EventDispacher.Instance.Dispach(KINDS[kind].event);
  shop().RecieveByItem(ShopItemID);
  give({ kind, amount });
}
