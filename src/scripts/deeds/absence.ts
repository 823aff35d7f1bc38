import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { clock } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { BigNumber } from 'bignumber.js';
import { give } from './purse';

const town = () => GameDataManager.Instance.ChapterData.GetCurrentChapter();

/**
 * Whether the player was away long enough, and has a town that works without him. In the app a day holds only so many
 * absences that were paid for a video; after those there are no more.
 */
export function earnedWhileAway(): boolean {
  const { UserData, RoleData } = GameDataManager.Instance;
  if (AppUtils.isAppBuild() && RoleData.OfflineReceiveTimes <= 0) return false;
  const left = UserData.GetOfflineTime();
  const setting = ConfigManager.Instance;
  if (left <= 0 || (clock.now() - left) / 1000 < setting.GetSettingConfigValueByID('CoinOfflineLimit')) return false;
  const isOpen = town().LevelIndex >= setting.GetSettingConfigValueByID('CoinOffLineUnlock');
  return isOpen && town().GetHeroAutoCoinsBuildings().length > 0;
}

/** Coins that the town has earned in the player's last absence. */
export const coinsOfAbsence = (): BigNumber =>
  town().GetCoinsEarnedIn(GameDataManager.Instance.HangUpData.HangUpDuration);

/** How many times the player's VIP level pays them. */
export const timesOfAbsence = (): number =>
  Math.max(GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.OfflineCoins), 1);

/**
 * A video was watched, and pays them once more. It may have come so late that the player has taken them without it: then
 * only that once is missing.
 */
export function earnAbsenceAgain(taken?: BigNumber): void {
  GameDataManager.Instance.RoleData.OfflineReceiveTimes -= 1;
  if (taken) give({ kind: ItemGoodsType.Coin, amount: taken });
  else takeCoinsOfAbsence(timesOfAbsence() + 1);
}

/** The player takes the coins of his absence, so many times. Nothing is left of it then. */
export function takeCoinsOfAbsence(times = timesOfAbsence()): void {
  const { HangUpData } = GameDataManager.Instance;
  if (HangUpData.HangUpDuration <= 0) return;
  give({ kind: ItemGoodsType.Coin, amount: coinsOfAbsence().multipliedBy(times) });
  HangUpData.ReceiveHangupRewards();
}
