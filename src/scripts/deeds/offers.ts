import { ConfigType } from '@content/ConfigType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { VIPItemType } from '@game/ui/UIVIP/VIPUtils';

/** How the number of an offer's free claims a day is found. */
enum VipLimitType {
  None,
  /** The player's VIP level says it. */
  Vip,
  /** The offer itself says it. */
  Config,
}

const PRIVILEGES: Record<number, VIPItemType> = {
  [Offer.FreeYuanbao]: VIPItemType.T1,
  [Offer.GoldChest]: VIPItemType.T2,
  [Offer.SupremeChest]: VIPItemType.T3,
  ...Object.fromEntries(Offer.DailyResources.map((offer) => [offer, VIPItemType.T4])),
};

/** How often a day an offer of the shop can be claimed. */
export function claimsOfDay(offer: number): number {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, offer);
  if (row?.GoodSLmtType === VipLimitType.Config) return Number(row.GoodSLmt);
  return GameDataManager.Instance.ShopData.GetVipValueByType(PRIVILEGES[offer] ?? VIPItemType.None);
}

export function claimsLeft(offer: number): number {
  const { DailyRecieveTimes_AD } = GameDataManager.Instance.ShopData.FindItem(offer);
  return Math.max(0, claimsOfDay(offer) - DailyRecieveTimes_AD);
}

/** Why an offer can't be claimed now, as the name of a text; undefined when it can. */
export function whyNotNow(offer: number): 'shop.overTimes' | 'common.coldTime' | undefined {
  if (claimsLeft(offer) <= 0) return 'shop.overTimes';
  return GameDataManager.Instance.ShopData.GetItemLastCD(offer) > 0 ? 'common.coldTime' : undefined;
}
