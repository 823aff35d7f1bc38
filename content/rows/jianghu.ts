import type { ChapterRewards, LevelRewards, List, MonsterLineup, Optional, Place } from './cells';

/** A stage of the escort road. */
export type EscortRow = MonsterLineup &
  LevelRewards & {
    Name: string;
    /** Hero tokens per minute that the stage adds once it is won. */
    NormalReward: number;
  };

/** A stage of the Wulin journey or of a challenge. */
export type StageRow = MonsterLineup & LevelRewards;

/** A chapter of a challenge. */
export type StageChapterRow = ChapterRewards & { StartID: number; EndID: number };

/** A chapter of the Wulin journey. */
export type WulinChapterRow = StageChapterRow & {
  /** Fight power that a hero needs to come along. */
  ChapterRestrict: number;
};

/** A cell of the jumping-chess board. */
export interface ChessCellRow {
  /** 1 coins, 2 one of several packs, 3 dice, 4 further steps. */
  Type: number;
  Location: number;
  /** Packs of goods, a number of dice, or the least and greatest number of steps. */
  RewardPool: List;
}

/** A place to explore. */
export interface ExploreRow {
  Name: string;
  /** Minutes. */
  Time: number;
  UnlockLevel: number;
  /** Heroes who may go at once. */
  SearchHero: number;
  Reward1Type: Optional;
  /** Lowest and highest count; so for all three. */
  Reward1Num: string;
  Reward2Type: Optional;
  Reward2Num: string;
  Reward3Type: Optional;
  Reward3Num: string;
  /** Fragments and chips that may turn up. */
  HeroRewardType: List;
  HeroRewardNum: string;
  HeroDropObb: number;
}

/** An opponent of the arena. */
export type ArenaLineupRow = { [column in `Hero${Place}ID` | `Hero${Place}Star` | `Hero${Place}Level`]: Optional };

/** A rank of the arena. */
export interface ArenaRankRow {
  Name: string;
  Rank: number;
  /** Bronze 1 to Supreme 9. */
  RankLevel: number;
  /** Badge in the atlas `arena`. */
  Icon: string;
  /** Points that lead to the next rank. */
  RankUp: number;
  /** Opponents to draw from. */
  RankEnemy: List;
  WinReward1Type: number;
  WinReward1Num: number;
  WinReward2Type: number;
  WinReward2Num: number;
  LoseReward1Type: Optional;
  LoseReward1Num: Optional;
  RankTeasureID: number;
  RankTeasureNum: number;
}

/** Extra part of the arena's rewards after so many wins in a row. */
export interface BonusRow {
  Rank: number;
}

export interface PvpNameRow {
  /** Names separated by ";". */
  NPCName: string;
}

/** A kind of challenge. */
export interface ChallengeRow {
  /** School of the heroes who may come. */
  ChapterHeroType: number;
  ChapterWorldRes: string;
  /** 1 Tuesday, Friday, Sunday; 2 Monday, Thursday, Sunday; 3 Wednesday, Saturday, Sunday. */
  OpenTime: number;
  StartID: number;
  EndID: number;
}

/** A shelf of the challenge shop. */
export interface ChallengeShopRow {
  IsDailyReset: number;
  ItemPool: List;
  GoodNum: number;
  GoodSLmt: number;
  /** Challenge points. */
  GetItemNum: number;
}
