/** What a main task asks for. */
export enum MainTaskType {
  None,
  CollectBuildingCoins,
  BuildingLevelUp,
  UpgradeHero,
  FinishFight,
  CollectToken,
  CostToken,
  OwnLevelHeros,
  DrawHeros,
  UseQuickFight,
  LevelTotalBuildingLevel,
  OccupyBuilding,
  AssignHeroAuto,
  ExchangeHeroCard,
  FinishJiangHuFight,
  CollectHeroTokenReward,
  UpgradeHeroStar,
  Max,
}

/** What a task of the day asks for. */
export enum DailyTaskType {
  None,
  DailyLogin,
  HuBiao,
  Duplicate,
  JumpingChess,
  SmashEgg,
  Challenge,
  WatchVideoGotCoin,
  WatchVideoGotToken,
  WatchVideoGotYuanBao,
  FinishMainTask,
  DrawHeros,
  UpgradeStar,
  PassLevel,
  ReceiveVipFreeYuanbao,
  GotCoinTimes,
  GotPileOfToken,
  GotBoxOfToken,
  WatchAD,
}

/** Whether a kind of task has one condition or several. */
export enum MissionConditionType {
  Single = 1,
  Multiple,
}

/** From when on a main task counts what the player does. */
export enum TaskCountUnlock {
  None,
  /** While its card is on the home screen and has been seen. */
  CountOnShow,
  /** As long as the player is in its town. */
  CountOnLevel,
}

/** Everything that a main task can ask for. */
export type MainTaskKind = Exclude<MainTaskType, MainTaskType.None | MainTaskType.Max>;

/** Everything that a task of the day can ask for. */
export type DailyTaskKind = Exclude<DailyTaskType, DailyTaskType.None>;
