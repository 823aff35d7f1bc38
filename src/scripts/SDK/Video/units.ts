import { AppUtils } from '@game/Common/AppUtils';
import type { AdType } from '@game/Managers/AdType';

/** Ad units by the name of the place that shows them. `Normal` serves every place without one. */
export type VideoUnits = Partial<Record<keyof typeof AdType, string>>;

/** Places that share a unit. The publisher names it for the first of each group. */
const GROUPS: readonly (keyof typeof AdType)[][] = [
  ['Sign'],
  ['AirRewards'],
  ['Shop_GetYuanBao', 'Shop_DailyResource1', 'Shop_DailyResource2', 'Shop_DailyResource3'],
  ['TimeLimitPack_ElitePack', 'TimeLimitPack_LuckPack'],
  [
    'WulinReviveHero',
    'ChallengeReviveHero',
    'BuyArenaChallengeTimes',
    'CompleteExplore',
    'SmashSilverEgg',
    'GetJumpDice',
  ],
  ['Offline_CoinHangUp', 'Offline_TokenHangUp'],
  [
    'Shop_GoldChestDraw',
    'Shop_ExtremeChestDraw',
    'Shop_GoldChestAccelerator',
    'Shop_ExtremeChestAccelerator',
    'Shop_GoldChestDrawAgain',
    'Shop_ExtremeChestDrawAgain',
  ],
];

export const oneUnit = (): VideoUnits => ({ Normal: AppUtils.VideoUnit });

/** The ad unit for each group of places, as far as the publisher has named them. */
export function unitsByGroup(setting = AppUtils.VideoUnits): VideoUnits {
  const named = new Map(setting.split(',').map((entry) => entry.split('=') as [string, string]));
  const units = oneUnit();
  for (const group of GROUPS) {
    const unit = named.get(group[0]);
    if (unit) for (const place of group) units[place] = unit;
  }
  return units;
}
