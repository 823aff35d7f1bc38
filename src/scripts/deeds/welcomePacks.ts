import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { hasVideos } from '@game/Common/miniGame';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { type Goods, give } from './purse';

const record = () => GameDataManager.Instance.GetDataByType(SaveDataType.LimitGift);
const rowOf = (pack: LimitGiftType) => ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTime, pack);

/** The packs that can be had where the game runs: the lucky one always costs a video. */
export const welcomePacks = (): (LimitGiftType.Luck | LimitGiftType.Elite)[] =>
  hasVideos() ? [LimitGiftType.Luck, LimitGiftType.Elite] : [LimitGiftType.Elite];

/** Whether one of the packs can still be claimed. */
export const areWelcomePacksOpen = (): boolean =>
  record().LimitGiftLastTime > 0 && welcomePacks().some((pack) => !record().IsRecieveByType(pack));

/** Seconds of play in this run until a pack is free; below 0 once it is. */
export function secondsUntilFree(pack: LimitGiftType): number {
  if (pack !== LimitGiftType.Elite) return Number.POSITIVE_INFINITY;
  return 60 * (rowOf(pack)?.OnlineTime ?? 0) - GameDataManager.Instance.UserData.GetRunningPlayTime();
}

/** Whether a pack can be had without a video. */
export const isWelcomePackFree = (): boolean =>
  record().LimitGiftLastTime > 0 &&
  !record().IsRecieveByType(LimitGiftType.Elite) &&
  secondsUntilFree(LimitGiftType.Elite) < 0;

export function welcomeGoods(pack: LimitGiftType): Goods[] {
  const row = rowOf(pack);
  if (!row) return [];
  return ([1, 2, 3] as const).map((place) => ({
    kind: row[`Reward${place}Type`],
    id: row[`LimitedTimeReward${place}`],
    amount: row[`LimitedTimeReward${place}Num`],
  }));
}

/**
 * Gives a pack, once. It is free after some play; until then it costs a video. A video that was watched always pays,
 * even if the packs are over by then or the player has taken this one for free. Null when the pack can't be claimed.
 */
export function claimWelcomePack(pack: LimitGiftType, hasWatched: boolean): Goods[] | null {
  const isDue = hasWatched || (secondsUntilFree(pack) < 0 && record().LimitGiftLastTime > 0);
  const goods = welcomeGoods(pack);
  if (!isDue || !goods.length || (!hasWatched && record().IsRecieveByType(pack))) return null;
  record().RecieveByType(pack);
  give(...goods);
  return goods;
}
