import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';

/** The nine tiers of the arena. Each has several ranks. */
export enum ArenaRankLevel {
  None = 0,
  Bronze = 1,
  Silver = 2,
  Gold = 3,
  Platinum = 4,
  Diamond = 5,
  BrilliantStar = 6,
  Master = 7,
  King = 8,
  Supreme = 9,
  Max = 10,
}

const ranks = () => ConfigManager.Instance.GetConfigSheetByType(ConfigType.PVPRank) ?? {};

/** The ladder of the arena. Its ranks are rows of `PVPRank`, one behind the other. */
export class ArenaUtils {
  static readonly ArenaRankStart = 830001;
  /** Challenges of a day, and of a video. */
  static readonly DailyChallengeNum = 3;
  static readonly AdAddChallengeNum = 3;
  /** Opponents that are offered at a time. */
  static readonly OpponentNum = 3;

  static get MaxArenaRank(): number {
    return Math.max(ArenaUtils.ArenaRankStart, ...Object.keys(ranks()).map(Number));
  }

  /** The points in all with which a rank begins. */
  static GetRankCurAccumulatePoint(rank: number): number {
    const sheet = ranks();
    let points = 0;
    for (let id = ArenaUtils.ArenaRankStart; id < rank; id++) points += sheet[id]?.RankUp ?? 0;
    return points;
  }

  /** The factor for the prizes after so many wins in a row. */
  static GetWinStreakAddition(streak: number): number {
    const bonus = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Bonus) ?? {};
    return 1 + (bonus[Math.min(streak, Object.keys(bonus).length)]?.Rank ?? 0);
  }

  static GetSubRankIds(tier: ArenaRankLevel): string[] {
    return Object.entries(ranks())
      .filter(([, { RankLevel }]) => RankLevel === tier)
      .map(([id]) => id);
  }
}
