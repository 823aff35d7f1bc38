import type { Amount, Optional, Place } from './cells';

/** Something that the player can own. Ids begin with 41. */
export interface ItemRow {
  Name: string;
  Describle: string;
  /** Kind of goods. */
  Type: number;
  Quality: number;
  IconAtlas: string;
  /** The larger picture of the atlas. */
  IconPath1: string;
  /** The smaller one. */
  IconPath2: string;
  /** Hero whom chips of this item call; empty for any of the quality. */
  HeroID: Optional;
}

/** A pack of goods. Ids begin with 42. Coins and tokens are measured in minutes of the player's income. */
export interface ItemGoodsRow {
  Name: string;
  /** Kind of goods, twice: the rules ask for both names. */
  Type: number;
  ItemType: number;
  ItemID: number;
  ItemNum: number;
  /** Minutes of income, for coins and tokens. */
  ItemDuration: Optional;
  IconAtlas: string;
  IconPath1: string;
}

/** A reward of the check-in calendar: day n is row 61000 + n. */
export type CheckinRewardRow = { Title: string } & {
  [column in `Reward${1 | 2 | 3}Type` | `Reward${1 | 2 | 3}ID` | `Reward${1 | 2 | 3}Num`]: number;
};

/** A card of the treasury's board. */
export interface RewardRow {
  /** Pack of goods; it also sets the colour of the card. */
  RewardID: number;
  RewardNum: number;
  RewardProbability: number;
}

/** One level of the pass. */
export interface BattlePassRow {
  Level: number;
  /** Experience, counted from the first level, at which this level ends. */
  UpgradeExp: number;
  ExpID: number;
  FreeBattleReward: number;
  FreeBattleNum: number;
  KingBattleReward1: number;
  KingBattleNum1: number;
  KingBattleReward2: Optional;
  KingBattleNum2: Optional;
  FreeName1: string;
  KingName1: string;
  KingName2: string;
}

/** What experience beyond the last level buys. */
export type BattlePassBoxRow = { TokenExp: number } & {
  [column in `Reward${1 | 2 | 3}` | `RewardNum${1 | 2 | 3}`]: number;
};

/** A welcome gift for a limited time. */
export type LimitedTimeRow = {
  Type: number;
  /** Minutes that the gift waits. */
  LiveTime: number;
  /** Minutes of play that it asks for. */
  OnlineTime: number;
} & {
  [column in `Reward${1 | 2 | 3}Type` | `LimitedTimeReward${1 | 2 | 3}` | `LimitedTimeReward${1 | 2 | 3}Num`]: number;
};

/** A code that players can type in. */
export interface CommonCodeRow {
  code: string;
  /** Year;month;day, both days included. */
  StartTime: string;
  EndTime: string;
  giftID: number;
}

/** What a code gives. Coins and tokens are minutes of income. */
export type GiftsRow = { [column in `Item${Place}ID`]: Optional } & { [column in `Item${Place}Num`]: Amount };

/** A switch that can close a feature: 1 open, anything else closed, no row open. */
export interface SwitchRow {
  Value: number;
}
