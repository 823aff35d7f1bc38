import type { SettingName } from '@content/rows/settings';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { isFreeEggReady } from './eggs';
import { canSendTeam } from './exploring';
import { whyNotNow } from './offers';
import { townRow } from './road';

/** The side modes of the jianghu. */
export type Place = 'escort' | 'wulin' | 'egg' | 'explore' | 'chess' | 'arena' | 'challenge';

const OPENED_BY = {
  escort: 'PVE1Unlock',
  wulin: 'PVE2Unlock',
  egg: 'PVE6Unlock',
  explore: 'PVE4Unlock',
  chess: 'PVE3Unlock',
  arena: 'PVPUnlock',
  challenge: 'PVE5Unlock',
} satisfies Record<Place, SettingName>;

/** The town, counted from 1, that opens a side mode. */
export const townThatOpens = (place: Place): number =>
  ConfigManager.Instance.GetSettingConfigValueByID(OPENED_BY[place]);

export const isOpen = (place: Place): boolean => (townRow()?.Index ?? 0) >= townThatOpens(place);

/** Whether a side mode has something for the player: a prize, a free try or team, or its first visit. */
const NEWS: Partial<Record<Place, () => boolean>> = {
  escort: () => !whyNotNow(Offer.QuickFight),
  arena: () => {
    const arena = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    return arena.RemainChallengeTimes > 0 || arena.HasRankReward();
  },
  chess: () => GameDataManager.Instance.JumpingChess.FreeTime > 0,
  egg: isFreeEggReady,
  explore: () => canSendTeam() || GameDataManager.Instance.ExploreData.GetExploreRewardNum() > 0,
  wulin: () => !GameDataManager.Instance.DuplicateData.IsFirstOpen,
  challenge: () => !GameDataManager.Instance.ChallengeData.IsFirstOpen,
};

export const hasNews = (place: Place): boolean => isOpen(place) && (NEWS[place]?.() ?? false);

/** Whether any side mode has something for the player. */
export const hasAnyNews = (): boolean => (Object.keys(OPENED_BY) as Place[]).some(hasNews);
