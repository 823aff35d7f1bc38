/** The lessons of the guide. */
export enum NewGuideType {
  None = 0,
  Level01 = 1,
  Task = 2,
  CollectCoin = 3,
  UpGradeBuild = 4,
  OpenNextLevel = 5,
  Battle = 6,
  BattleSuccess = 7,
  DisPatch = 8,
  DisPatchTips = 9,
  Recruit = 10,
  RecruitTips = 11,
  UpGradeHero = 12,
  WorldChallenge = 13,
  HeroGoFight = 14,
  HubiaoToken = 15,
}

/** What opens a feature of the game: reaching a town, or a main task. */
export enum UnlockType {
  None,
  Level,
  Task,
}

/** What the pointing finger suggests to a player who idles. */
export enum LeisureTipType {
  None = 0,
  GotoNextLevel = 1,
  TaskReward = 2,
  BattleBuild = 3,
  UpGradeBuild = 4,
  DisPatchHero = 5,
  ReceiveSilverCoin = 6,
}
