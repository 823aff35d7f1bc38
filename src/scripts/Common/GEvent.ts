import type { Point } from '@engine';
import type { Arrival } from '@game/deeds/road';
import type { DamageData } from '@game/Fight/DamageData';
import type { ArenaOpponentData } from '@game/GameData/Items/SaveData_Arena';
import type { OpenDataMessage } from '@game/Managers/AppPlatformManager';
import type { LeisureTipType } from '@game/NewGuide/NewGuideUtils';
import type { FightMode } from '@game/rules/FightMode';
import type { ActorType, JoinActorData } from '@game/rules/FightUtils';
import type { TerritoryActorType } from '@game/rules/TerritoryUtils';
import type { BigNumber } from 'bignumber.js';
import type { WindowID } from './UIEnums';

/** Everything that one part of the game tells the others. The order is fixed: logs and tools know events by number. */
export enum GEvent {
  Socket_Reconnected,
  Socket_Connected,
  Socket_Closed,
  USER_LOGIN_FAIL,
  IsGamePause,
  LoadingMgrProgress,
  LoadingMgrCompress,
  LoadingMgrComplete,
  LevelLoadingProgress,
  AppEnterBackground,
  AppEnterForeground,
  ReceiveUserData,
  LoadingMgrTips,
  ShareResult,
  UpdateNickname,
  UpdateCoin,
  UpdateYuanbao,
  UpdateDiamond,
  UpdateEXP,
  UpdateItem,
  CostDiamond,
  UpdateHotel,
  UpdateHotelCD,
  UpdateTreasury,
  UpdateTreasuryCD,
  UpdateTreasuryInCd,
  UpdateTreasuryOutCd,
  UpdateCritCoinInCd,
  UpdateCritCoinOutCd,
  UpdateHangUpCD,
  UpdateHangUpCardDrop,
  ShowUI,
  ShowUIAnim,
  CloseUI,
  HideUI,
  DestroyUI,
  WatchAD,
  UpdateUserInfo,
  UpdateLanguage,
  ShowTopBar,
  UpdateTerritoryMap,
  UpdateTerritoryBuildPos,
  ActorLeaveTerritory,
  PassChapter,
  PassLevel,
  UpdateNewChapterTasks,
  UpdateChapterMainProgress,
  UpdateChapterTaskProgress,
  UpdateSpecificTaskProgress,
  SpecificTaskIsShowed,
  SpecificTaskFinished,
  FinishChapterMainProgress,
  LoadMainMapDone,
  FinishChapterTask,
  UpdateVIPScore,
  UpdateDailyTask,
  UpdateDailyTaskList,
  FinishDailyTask,
  DailyTaskItemRewardGot,
  TestUpdateTask,
  DailyLoginTask,
  HuBiaoTask,
  DuplicateTask,
  JumpingChessTask,
  SmashEggTask,
  ChallengeTask,
  WatchVideoGotCoinTask,
  WatchVideoGotTokenTask,
  WatchVideoGotYuanBaoTask,
  FinishMainTask,
  DrawHerosTask,
  UpgradeStarTask,
  PassLevelTask,
  ReceiveVipFreeYuanbaoTask,
  GotCoinTimesTask,
  GotPileOfTokenTask,
  GotBoxOfTokenTask,
  WhatchAdSuc,
  UpdateBattlePassExp,
  UpdateBattlePassKingReward,
  UpgradeBattlePassLevelTask,
  GetBattlePassReward,
  FinishJianghuFuBen,
  UpdateAllHerosLevel,
  CollectCoins,
  UnlockBuilding,
  BuildingProduceCoins,
  UpdateBuilding,
  SelectBuilding,
  FocusBuilding,
  BuildingOccupyStart,
  BuildingOccupyFinish,
  BuildingAssignHero,
  BuildingRecallHero,
  BuildingHeroUpgrade,
  BuildingLevelUp,
  BuildingReceiveCoins,
  ShowReceiveCoinsEft,
  BgTopPositionChanged,
  TouchMapScrollStart,
  TouchMapScrollEnd,
  MapZoomOut,
  UpdateBuildingAssignHeros,
  FinishHubiao,
  UpdateHubiaoCD,
  ReceiveHangupRewards,
  FinishQuickFight,
  CollectJiangHuHeroToken,
  WulinScrollToTargetItem,
  UpdateWulinHeroCard,
  ShowWulinFightInitInfo,
  UpdateHeroFightItemUI,
  UpdateWulinCD,
  UpdateExploreCD,
  UpdateExploreQueue,
  UpdateDisPatchExploer,
  UpdateExploerNum,
  UpdateAllExploer,
  ShowChallengeFightInitInfo,
  UpdateChallengeShopCD,
  UpdateChallengePoint,
  RefreshArenaOpponents,
  UpdateArenaRank,
  ReceiveRankReward,
  SilverCooldownEnd,
  UpdateSmashGoldTimes,
  UpdateSmashSilverTimes,
  ShowDamageTips,
  ShowMissTips,
  ShowSkillTips,
  ShowSkillIcon,
  ShowSkillStartCharge,
  ShowSkillEndCharge,
  PlaySkillFeature,
  AddBuff,
  RemoveBuff,
  RemoveSkill,
  InitFightHeros,
  CreateFightHeros,
  CreateFightHerosDone,
  UpdateFightHeros,
  UpdateFightHeroInfos,
  HeroHurt,
  HeroKilled,
  HeroDeadRemove,
  InitFightEnemies,
  CreateFightEnemies,
  MonsterHurt,
  MonsterKilled,
  MonsterDeadRemove,
  SetActorHP,
  StartFight,
  EndFight,
  FinishFight,
  HeroGoFight,
  HeroExitFight,
  HeroSwapPos,
  InitFightScene,
  SetFightSpeed,
  ShowFightDialog,
  UpdateRedPoints,
  UpdateTaskRedPoints,
  UpdateShopRedPoints,
  GotoMain,
  DrawPath,
  AddPendingShare,
  AddChat,
  UpdateOnlinePlayTime,
  UpdateLimitButton,
  UpdateAdventureButton,
  UpdateLimitGiftCD,
  UnlockHero,
  UpdateExchangeNum,
  UpgradeHeroLevel,
  ResetHeroLevel,
  UpgradeHeroStar,
  ExchangeSuccess,
  DrawHeros,
  AddHero,
  SkillUp,
  UpdateBackpack,
  Record_Start,
  Record_Update,
  Record_Stop,
  UpdateShopItem,
  GetDailyReward,
  GetDailyRewardCoin,
  GetShopTreasure1,
  GetVIPFree,
  GetVIPHero,
  UpdateGrowthItem,
  UpdateShopLimitGift,
  UpdateFirstRecRedPoint,
  FlyRewardStart,
  FlyRewardEnd,
  VipUp,
  Sign,
  GetHotelCommodity,
  GetChestReward,
  ChallengeLevel,
  UpdateLevelStar,
  UpdateLevelPoint,
  RefreshChipShop,
  FinishGuide,
  ConfirmGuide,
  Guide_ClickTaskInfo,
  Guide_ClickTaskGoto,
  Guide_OccupyBuild,
  Guide_BuyBuild,
  Guide_ReceiveTaskReward,
  Guide_CollectionCoin,
  Guide_HideFlyProp,
  Guide_UpGradeBuild,
  Guide_OpenNextLevel,
  Guide_RefreshLvProgress,
  Guide_FightUnlock,
  Guide_FightFinish,
  Guide_StartFight,
  Guide_FightResult,
  Guide_DisPatch,
  Guide_ClickBuild,
  Guide_Recruit,
  Guide_ClickShop,
  Guide_ClickMain,
  Guide_ReveiveShopBox,
  Guide_ClickHeroInfo,
  Guide_UpGradeHero,
  Guide_StartUpGradeHero,
  Guide_WorldChallenge,
  Guide_FailEmbattle,
  Guide_Common,
  LeisureTips,
  HideFingerTips,
  HideAllFingerTips,
  HideBuildingAssignFingerTips,
  ShowFingerTips,
  UnlockNewSystemTips,
  ShowOneKeyFinshTask,
  ArriveInTown,
  TellFriends,
  NewDay,
}

/**
 * The arguments of each event, after its name. An event that is missing here has none that are typed: add its line when
 * you dispatch it.
 */
export interface GEventPayloads {
  /** From 0 to 1. */
  [GEvent.LoadingMgrProgress]: [progress: number];
  [GEvent.LoadingMgrTips]: [text: string];
  [GEvent.LoadingMgrCompress]: [];
  [GEvent.LoadingMgrComplete]: [];
  [GEvent.LevelLoadingProgress]: [step: { progress: number }];
  [GEvent.AppEnterBackground]: [];
  [GEvent.AppEnterForeground]: [];
  [GEvent.IsGamePause]: [isPaused: boolean];
  [GEvent.LoadMainMapDone]: [];
  [GEvent.ShowUI]: [window: WindowID, showData: unknown];
  [GEvent.ShowUIAnim]: [window: WindowID, showData: unknown];
  [GEvent.HideUI]: [window: WindowID];
  [GEvent.CloseUI]: [window: WindowID];
  [GEvent.DestroyUI]: [window: WindowID];
  [GEvent.UpdateCoin]: [change: { newValue: BigNumber; addValue: BigNumber }];
  /** Hero tokens. */
  [GEvent.UpdateYuanbao]: [change: { newValue: BigNumber; addValue: BigNumber }];
  /** Yuanbao. */
  [GEvent.UpdateDiamond]: [change: { newValue: number; addValue: number }];
  /** Yuanbao spent. */
  [GEvent.CostDiamond]: [amount: number];
  [GEvent.CollectCoins]: [grant: { receiveCoins: BigNumber }];
  /** Without an argument a currency has changed. */
  [GEvent.UpdateItem]: [change?: { itemId: string; itemNum: number; IsAdd: boolean }];
  [GEvent.UpdateNickname]: [name: string];
  [GEvent.UpdateChallengePoint]: [change: { newValue: number; addValue: number }];
  [GEvent.Record_Update]: [seconds: number];
  /** A line for the news, with its markup. */
  [GEvent.AddChat]: [line: string];
  [GEvent.AddHero]: [grant: { ItemID: string | number; ItemNum: BigNumber.Value }];
  [GEvent.UnlockHero]: [heroID: string];
  [GEvent.UpgradeHeroLevel]: [heroID: string | number, levels?: number];
  [GEvent.ResetHeroLevel]: [heroID: string | number];
  [GEvent.UpgradeHeroStar]: [heroID: string | number];
  [GEvent.UpgradeStarTask]: [];
  [GEvent.ExchangeSuccess]: [heroID: string | number];
  /** The rewards of the draw. */
  [GEvent.DrawHeros]: [rewards?: readonly unknown[]];
  [GEvent.UpdateBuilding]: [building: { ItemID: string }];
  /** A house is being bought; `unlockCoin` is its price. */
  [GEvent.BuildingOccupyStart]: [purchase: { ItemID: string; unlockCoin: BigNumber.Value }];
  /** Opens a building's window and brings the building into view; with `IsAssgin` heroes are chosen at once. */
  [GEvent.SelectBuilding]: [wish: { lvBuildingID: string | number; chapterID: string; IsAssgin?: boolean }];
  [GEvent.FocusBuilding]: [wish: { lvBuildingID: string | number }];
  [GEvent.UpdateTerritoryBuildPos]: [building: { lvBuildingID: string }];
  /** The map lets go of a building that it had brought near. */
  [GEvent.MapZoomOut]: [building: { ItemID: string | number }];
  /** Coins were collected at a place of the world. */
  [GEvent.ShowReceiveCoinsEft]: [collection: { worldPos: Point }];
  [GEvent.ActorLeaveTerritory]: [
    actor: { ActorPos: Point; ActorUID: number; ItemID: string; ActorType: TerritoryActorType },
  ];
  [GEvent.HideFingerTips]: [tip: LeisureTipType];
  [GEvent.BuildingOccupyFinish]: [building: { ItemID: string }];
  [GEvent.BuildingLevelUp]: [building: { ItemID: string; oldLevel: number; Level: number }];
  [GEvent.BuildingProduceCoins]: [load: { ItemID: string; output: BigNumber }];
  [GEvent.BuildingReceiveCoins]: [load: { buildingID: string; receiveCoins: BigNumber }];
  [GEvent.BuildingAssignHero]: [work: { buildingID: string; heroID: string | number }];
  [GEvent.BuildingHeroUpgrade]: [work: { buildingID: string; heroID: string | number }];
  [GEvent.BuildingRecallHero]: [work: { buildingID: string }];
  [GEvent.PassLevel]: [step: { chapterID: string; newLevelID: string }];
  [GEvent.UpdateNewChapterTasks]: [chapter: { chapterID: string }];
  [GEvent.UpdateChapterMainProgress]: [chapter: { chapterID: string; mainProgress: number }];
  [GEvent.FinishChapterMainProgress]: [chapter: { chapterID: string }];
  [GEvent.UpdateSpecificTaskProgress]: [task: { UID: number; ItemID: string; poolIndex: number }];
  /** The player sees the task's card for the first time. */
  [GEvent.SpecificTaskIsShowed]: [task: { ItemID: string; UID: number }];
  /** Seconds until an offer of the shop is open again. */
  [GEvent.UpdateShopItem]: [offer: { ItemID: string; ColdTime: number }];
  /** Rows of `Vip`. On mini-game hosts the level rises by one, and `lastVipID` is missing. */
  [GEvent.VipUp]: [rise: { vipID: number; lastVipID?: number }];
  [GEvent.UpdateVIPScore]: [];
  /** A chest was opened once, or ten times at once. */
  [GEvent.DrawHerosTask]: [draw: { isDrawOne: boolean }];
  /** The player has arrived in another town and has received everything that came with it. */
  [GEvent.ArriveInTown]: [arrival: Arrival];
  /** The host is to show friends how far the player has come. */
  [GEvent.TellFriends]: [message: OpenDataMessage];
  /** The reward of a main task was taken. */
  [GEvent.FinishChapterTask]: [task: { ItemID: string }];
  [GEvent.SpecificTaskFinished]: [task: { ItemID: string; UID: number }];
  /** A task of the day has counted, is done, or was claimed. */
  [GEvent.UpdateDailyTask]: [task: { ItemID: string; UID: number }];
  [GEvent.FinishDailyTask]: [task: { ItemID: string; UID: number }];
  [GEvent.DailyTaskItemRewardGot]: [task: { ItemID: string; UID: number }];
  /** Another day has brought other tasks. */
  [GEvent.UpdateDailyTaskList]: [];
  /** The date has changed, and everything that is due daily has begun anew. */
  [GEvent.NewDay]: [];

  // The jianghu
  /** A stage of the escort road was won. */
  [GEvent.FinishHubiao]: [];
  /** The escorts' pay has grown. */
  [GEvent.UpdateHubiaoCD]: [];
  [GEvent.ReceiveHangupRewards]: [];
  [GEvent.FinishQuickFight]: [];
  [GEvent.CollectJiangHuHeroToken]: [pay: { token: BigNumber.Value }];
  /** A fight of any side mode was won, or a team went exploring. */
  [GEvent.FinishJianghuFuBen]: [];
  [GEvent.UpdateRedPoints]: [];
  /** The place of a chapter in the list that is open. */
  [GEvent.WulinScrollToTargetItem]: [index: number];
  /** Seconds until the chapter of the Wulin journey begins anew. */
  [GEvent.UpdateWulinCD]: [seconds: number];
  /** Emitted each second for a site whose team is away, and when it is back. */
  [GEvent.UpdateExploreCD]: [siteID: string];
  /** A team has set out, was called home, or its finds were taken. */
  [GEvent.UpdateExploreQueue]: [];
  /** Seconds until the challenge shop has other goods; 0 when they have just come. */
  [GEvent.UpdateChallengeShopCD]: [seconds: number];
  [GEvent.RefreshArenaOpponents]: [rivals: { opponents: readonly ArenaOpponentData[] }];
  [GEvent.UpdateArenaRank]: [standing: { arenaRank: number }];
  /** The prize for reaching a rank was taken. */
  [GEvent.ReceiveRankReward]: [prize: { arenaRank: number }];
  /** Both sides are on the field when this is dispatched. */
  [GEvent.InitFightHeros]: [side: { heroDataList: readonly JoinActorData[] }];
  [GEvent.InitFightEnemies]: [side: { enemyDataList: readonly JoinActorData[] }];
  [GEvent.HeroGoFight]: [entry: JoinActorData];
  [GEvent.HeroExitFight]: [entry: JoinActorData];
  [GEvent.HeroSwapPos]: [places: { srcPID: number; dstPID: number }];
  [GEvent.StartFight]: [];
  [GEvent.HeroHurt]: [hurt: FighterHurt];
  [GEvent.MonsterHurt]: [hurt: FighterHurt];
  /** Hurts or heals a fighter from outside the fight. */
  [GEvent.SetActorHP]: [blow: { UID: number; ActorType: ActorType; DamageData: DamageData }];
  /** Gives a buff to all fighters of a kind. */
  [GEvent.AddBuff]: [gift: { BuffID: number; ActorType: ActorType }];
  [GEvent.SetFightSpeed]: [speed: number];
  /** Won, lost or, with `true`, given up. */
  [GEvent.EndFight]: [isGivenUp?: true];
  /** A fight was won. */
  [GEvent.FinishFight]: [fight: { fightMode: FightMode }];
}

/** `damage` is below 0 for a healing. */
interface FighterHurt {
  UID: number;
  hp: number;
  maxHp: number;
  damage: number;
  hitCount: number;
}

export type GEventPayload<Event extends GEvent> = Event extends keyof GEventPayloads
  ? GEventPayloads[Event]
  : unknown[];
