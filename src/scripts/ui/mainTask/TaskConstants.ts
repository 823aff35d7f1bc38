import { UidRange } from '@game/Common/UidRange';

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

/** When a main task counts. */
export enum TaskCountUnlock {
  None,
  /** While its card is on the home screen and has been seen. */
  CountOnShow,
  /** As long as the player is in its town. */
  CountOnLevel,
}

const mainTaskUIDs = new UidRange(10000, 20000);
const dailyTaskUIDs = new UidRange(20000, 30000);

/** Reading one of the counters hands out a new id. */
export class TaskConstants {
  /** Tasks that a day brings where the game is played in a host. */
  static readonly ShowDailyTaskCount = 15;

  static get MainTaskUIDCounter(): number {
    return mainTaskUIDs.next();
  }

  static get DailyTaskUIDCounter(): number {
    return dailyTaskUIDs.next();
  }
}
