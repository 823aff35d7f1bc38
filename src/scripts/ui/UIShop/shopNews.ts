import { ConfigType } from '@content/ConfigType';
import { GetType } from '@content/kinds/goods';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { isOffered, whyNotNow } from '@game/deeds/offers';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';

// What waits for the player in the shop, for the red points that lead there.

const shop = () => GameDataManager.Instance.ShopData;
const wayTo = (offer: number) => ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, offer)?.GetType;
const isChest = (offer: number): boolean => offer === Offer.GoldChest || offer === Offer.SupremeChest;

/** An offer can be had now, and costs no yuanbao. */
export function isWaiting(offer: number): boolean {
  if (wayTo(offer) === GetType.Diamond && !isChest(offer)) return false;
  return isOffered(offer) && whyNotNow(offer) === undefined;
}

/** Something can be had without keys and yuanbao. */
export const hasMarketNews = (): boolean =>
  shop().CheckIsDailyReward() ||
  shop().CheckIsReward() ||
  isWaiting(Offer.GoldChest) ||
  isWaiting(Offer.SupremeChest) ||
  Offer.DailyResources.some(isWaiting);

/** A card of the month has brought something today. */
export const hasCardNews = (): boolean =>
  [MonthCard.Ordinary, MonthCard.WithoutVideos].some(
    (card) => shop().IsActiveMonthCard(card) && !shop().IsReceiveMonCardCurDayReward(card),
  );

/** The fund pays for a town that the player has reached. */
export const hasFundNews = (): boolean => shop().BuyVIPGrowth && !shop().IsReceiveAllCanGrowthReward();

export const hasShopNews = (): boolean =>
  hasMarketNews() || (AppUtils.isAppOrTestBuild() && (hasCardNews() || hasFundNews()));
