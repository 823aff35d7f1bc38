import type { Amount, Cell, List } from './cells';

/** A named value that tunes the rules. The row's id is the setting's name. */
export interface SettingRow {
  Value: Cell;
}

/** All settings and the kind of value that each holds. An "Index" is the number of a level, counted from 1. */
export interface SettingValues {
  // What a new player owns.
  UserCoins: Amount;
  UserGold: number;
  UserMoney: number;

  // What opens when: by main task …
  BagUnlock: number;
  BattlePassUnlock: number;
  CheckingUnlock: number;
  DailyTaskUnlock: number;
  HeroUnlock: number;
  PVEUnlock: number;
  ShopUnlock: number;
  // … or by level Index.
  AirRewardUnlock: number;
  CoinOffLineUnlock: number;
  FirstChargeUnlock: number;
  HeroExchangeUnlock: number;
  LimitTimeRewardUnlock: number;
  LimitedGiftUnlock: number;
  OneKeyGetCoinsUnlock: number;
  OnlineRewardOpen: number;
  PVE1Unlock: number;
  PVE2Unlock: number;
  PVE3Unlock: number;
  PVE4Unlock: number;
  PVE5Unlock: number;
  PVE6Unlock: number;
  PVPUnlock: number;
  RankUnlock: number;
  /** Level Index that opens each queue of the explore mode. */
  SearchTeam1: number;
  SearchTeam2: number;
  SearchTeam3: number;
  SearchTeam4: number;
  SearchTeam5: number;

  // Incomes.
  /** Hero tokens per minute that every player earns. */
  BasicProduce1: number;
  /** Least coins per second that a reward counted in income is worth. */
  BasicProduce2: number;
  /** Shortest absence in seconds that is worth a welcome. */
  CoinOfflineLimit: number;
  /** Chance from 0 to 1 that collecting coins offers to triple them. */
  CoinsTriple: number;
  /** Minutes of coin income while away, for each hero owned. */
  HeroOffLineTime1: number;
  /** Minutes of token income while away, for each hero owned. */
  HeroOffLineTime2: number;

  // Town.
  /** Shortest and longest pause between two passers-by, in seconds. */
  SpawnPasserInterval: List;
  LeisureTipsCD: number;
  /** Lowest and highest level Index in which the finger suggests more than the next level. */
  LeisureTipsLevel: List;

  // The guide: the main task whose reward starts each of its lessons.
  GuideCollectCoin: number;
  GuideUpGradeBuild: number;
  GuideDisPatchHero: number;
  GuideDisPatchHeroTips: number;
  GuideRecruitHero: number;
  GuideRecruitHeroTips: number;
  GuideUpGradeHero: number;
  GuideWorldChallenge: number;

  // Heroes.
  /** Hero of the first, second … draw of every new player. */
  TreasureGet1: number;
  TreasureGet2: number;
  TreasureGet3: number;
  TreasureGet4: number;
  HeroReset: number;
  RareHeroExchange: number;
  EpicHeroExchange: number;
  LegendHeroExchange: number;
  DesignatedHeroExchange: number;
  RareHeroValue: number;
  EpicHeroValue: number;
  LegendHeroValue: number;

  // Fights.
  /** Buildings that open the places of the line-up. */
  LocationA: number;
  LocationB: number;
  LocationC: number;
  LocationD: number;
  LocationE: number;
  BattleSpeed: List;
  /** Least and greatest wait before an actor's first strike, in seconds. */
  FightNormalAtkInitDelay: List;
  RecordLimTime: number;
  JiangHuBuffLimit: number;
  ResurrectionTimes: number;
  /** Yuanbao for the first, second … hero called back on a day. */
  ResurrectionPrice: List;

  // Escort.
  QuickAutoFightTimes: number;
  /** Minutes. */
  QuickFightCD: number;
  QuickFightPrice: List;
  /** Hours of token income. */
  QuickFightReward: number;
  QuickFightTime: number;

  // The other ways of the jianghu.
  PVE2Revivelimit: number;
  PVE5Revivelimit: number;
  PVE5Clearancelimit: number;
  PVPRefreshCD: number;
  PVPRefreshCost: number;
  /** Minutes after midnight. */
  WulinResetTime: number;
  /** Minutes after midnight. */
  ShopResetTime: number;
  ADIncreaseDiceNum: number;
  GoldEggCD: number;
  GoldEggCost: number;
  GoldEggRewardNum: number;
  /** Packs of goods that a gold egg may hold. */
  GoldEggTReward: List;
  GoldEggTime: number;
  SilverCD: number;
  /** "1" where the cooldown follows the first, second … silver egg of the day. */
  SilverCDOpen: List;
  /** "1" or "2" where the first, second … silver egg of the day costs a video. */
  SilverEggCost: List;
  SilverEggReward: List;
  SilverEggRewardNum: number;
  SilverEggTime: number;

  // Rewards of the day.
  DailyTaskGoal: number;
  /** The towns on which daily tasks and their chest come to pay twice as much gold as in the first. */
  DailyGoldTowns: number;
  /** What each draw of the day costs: 1 nothing, 2 a video, 3 yuanbao. */
  OnlineRewardTimes: List;
  /** Minutes of rest after each draw. */
  OnlineRewardTime: List;
  OnlineRewardPrice: List;
  AirRewardInitTime: number;
  AirRewardappear: number;
  AirRewardFlightTime: number;
  /** Seconds of token income in a lantern. */
  AirRewardNum: number;
  AirRewardCost1: number;
  /** Seconds of coin income in a carriage. */
  CarRewardNum: number;
  CarRewardCost1: number;

  // Shop.
  BattlePassCommodity: string;
  /** Id of the first level of the pass. */
  BattlePassID: number;
  BattlePassPrice: number;
  BattlePassUPLevel: number;
  GrowthFundIntegral: number;
  GrowthFundPrice: number;
  GrowthFundReward: number;
  LimitTimeRewardAppear: number;
  LimitedGiftAppear: number;

  // Friends, videos and sharing.
  ADFreeRewardLimit: number;
  BannerADCD: number;
  InterADObs: number;
  EvaluateReward: number;
  InviteFriedReward: number;
  LevelRankReward1: number;
  LevelRankReward2: number;
  ScorelRankReward1: number;
  RankInvitedMax: number;
  ShareRewardLimit: number;
  VDRewardlim: number;
  VDShareReward: number;
  WXShareDelayTime: number;
  ShareText1: string;
  ShareText2: string;
  ShareText3: string;
  ShareText4: string;
  DouYinShareTitle1: string;
  DouYinShareTitle2: string;
  DouYinShareTitle3: string;
  DouYinShareTitle4: string;
  DouYinShreID1: string;
  DouYinShreID2: string;
  DouYinShreID3: string;
  DouYinShreID4: string;
}

export type SettingName = keyof SettingValues;
