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
 * Whether the player was away long enough, and his town works without him. The app limits how many absences a day a
 * video can pay for; after those there are no more.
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

/** The coins of the player's last absence. */
export const coinsOfAbsence = (): BigNumber =>
  town().GetCoinsEarnedIn(GameDataManager.Instance.HangUpData.HangUpDuration);

/** The factor for these coins by the player's VIP level. */
export const timesOfAbsence = (): number =>
  Math.max(GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.OfflineCoins), 1);

/**
 * Pays the coins once more for a video. If the player has taken them before the video ended, pass their amount as
 * `taken`: then only the extra part is given.
 */
export function earnAbsenceAgain(taken?: BigNumber): void {
  GameDataManager.Instance.RoleData.OfflineReceiveTimes -= 1;
  if (taken) give({ kind: ItemGoodsType.Coin, amount: taken });
  else takeCoinsOfAbsence(timesOfAbsence() + 1);
}

/** Gives the player the coins of his absence, so many times, and ends it. */
export function takeCoinsOfAbsence(times = timesOfAbsence()): void {
  const { HangUpData } = GameDataManager.Instance;
  if (HangUpData.HangUpDuration <= 0) return;
  give({ kind: ItemGoodsType.Coin, amount: coinsOfAbsence().multipliedBy(times) });
  HangUpData.ReceiveHangupRewards();
}
