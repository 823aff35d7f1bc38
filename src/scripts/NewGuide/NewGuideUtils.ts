import { WindowID } from '@game/Common/UIEnums';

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

/** The kinds of lessons. `Tips` are hints, which a lesson replaces. */
export enum FeaturesType {
  Normal = 0,
  BattleFail = 1,
  Tips = 2,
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

/** The first building whose guards need more than one hero: its lesson shows how to place them. */
export const GoFightBuilding = 33005;

/** Windows that close when a lesson begins. */
export const GuideExcludeWinIDs = [
  WindowID.UISetting,
  WindowID.UIVideoAD,
  WindowID.UIGM,
  WindowID.UISignWindow,
  WindowID.UIBuildingOccupy,
  WindowID.UIMiniMap,
  WindowID.UIMainTaskInfo,
  WindowID.UILimitGift,
  WindowID.UIVipUpDialog,
  WindowID.UIAddItemDialog,
  WindowID.UIOnlineRewardDialog,
  WindowID.UIHangUpDialog,
  WindowID.UINewSignWindow,
] as const;
