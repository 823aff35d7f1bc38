import { ConfigType } from '@content/ConfigType';
import { AppUtils } from '@game/Common/AppUtils';
import { whyNotNow } from '@game/deeds/offers';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { GetType } from '../common/UIEnums';

// What waits for the player in the shop, for the red points that lead there.

const shop = () => GameDataManager.Instance.ShopData;
const canHave = (offer: number): boolean => whyNotNow(offer) === undefined;
const isPaid = (offer: number): boolean =>
  ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, offer)?.GetType === GetType.Diamond;

/** Something can be had without keys and yuanbao. */
export const hasMarketNews = (): boolean =>
  shop().CheckIsDailyReward() ||
  shop().CheckIsReward() ||
  canHave(Offer.GoldChest) ||
  canHave(Offer.SupremeChest) ||
  Offer.DailyResources.some((offer) => !isPaid(offer) && canHave(offer));

export const hasCardNews = (): boolean => !shop().IsClickMonthCard;

/** The fund can still be bought, or pays for a town that the player has reached. */
export const hasFundNews = (): boolean => !shop().BuyVIPGrowth || !shop().IsReceiveAllCanGrowthReward();

export const hasShopNews = (): boolean =>
  hasMarketNews() || (AppUtils.isAppOrTestBuild() && (hasCardNews() || hasFundNews()));
