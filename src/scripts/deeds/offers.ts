import { ConfigType } from '@content/ConfigType';
import { GetType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { ConfigManager } from '@game/Common/ConfigManager';
import { hasVideos } from '@game/Common/miniGame';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';

/** Whether the player has come far enough for the shop. */
export const isShopOpen = (): boolean =>
  GameDataManager.Instance.GetDataByType(SaveDataType.Task).IsTaskShownAndFinished(
    ConfigManager.Instance.GetSettingConfigValueByID('ShopUnlock'),
  );

/** Where an offer's number of free claims a day comes from. */
enum VipLimitType {
  None,
  /** From the player's VIP level. */
  Vip,
  /** From the offer's own row. */
  Config,
}

/** The privilege with the number of free claims a day. */
function privilegeOf(offer: number): VIPItemType {
  switch (offer) {
    case Offer.FreeYuanbao:
      return VIPItemType.FreeYuanbaoADs;
    case Offer.GoldChest:
      return VIPItemType.GoldChestADs;
    case Offer.SupremeChest:
      return VIPItemType.SupremeChestADs;
    case Offer.QuickFight:
      return VIPItemType.FreeQuickFights;
    default:
      return (Offer.DailyResources as readonly number[]).includes(offer)
        ? VIPItemType.DailyResources
        : VIPItemType.None;
  }
}

/** Whether a free claim costs a video. */
const needsVideo = (offer: number): boolean =>
  offer === Offer.GoldChest ||
  offer === Offer.SupremeChest ||
  ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, offer)?.GetType === GetType.AD;

/** Whether free claims, or those for a video, can be had where the game runs. */
export const isOffered = (offer: number): boolean => hasVideos() || !needsVideo(offer);

/** How often a day an offer of the shop can be claimed. */
export function claimsOfDay(offer: number): number {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, offer);
  if (row?.GoodSLmtType === VipLimitType.Config) return Number(row.GoodSLmt);
  return GameDataManager.Instance.ShopData.GetVipValueByType(privilegeOf(offer));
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
