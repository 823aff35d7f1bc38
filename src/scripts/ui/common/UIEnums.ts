/** Every window. A member's name is also the name of the window's class and of its prefab. */
export enum WindowID {
  None,
  UISplashScreen,
  UIMessageBox,
  UITopBar,
  UIHotUpdate,
  UISideBar,
  UIBottomBar,
  UIMain,
  UIMainTaskInfo,
  UINextLevelArea,
  UINewLevelRewardDialog,
  UIMiniMap,
  UIChapterWorld,
  UIFinishLevelCelebration,
  UIMiniMapBuildInfo,
  UIRewardDialog,
  UIGetBattlePassRewardDialog,
  UIComfirmDialog,
  UIChatRoom,
  UITerritory,
  UIBuildingLevelUp,
  UIBuildingOccupy,
  UIBuildingAssign,
  UIBuildingInfo,
  UIBuildingHeroReassign,
  UIBuildingAssignTips,
  UITask,
  UITaskFinishedTips,
  UIFightHUD,
  UIFightScene,
  UIFightWinDialog,
  UIFightFailDialog,
  UIFightWinDialog_Arena,
  UIFightFailDialog_Arena,
  UIFightSkillFeature,
  UIFightInfo,
  UIHeroPanel,
  UIHeroInfoDialog,
  UIHeroInfoResetDialog,
  UIHeroInfoTipsDialog,
  UIHeroExchangeDialog,
  UIHeroStarDialog,
  UIHeroExchangeConfirmDialog,
  UIExchangeSuccessDialog,
  UIHeroUnlock,
  UISkillUp,
  UISkillUnlock,
  UIHeroAttributeDialiog,
  UIJianghuPanel,
  UIHubiaoMopUpDialog,
  UIHubiaoHangupDialog,
  UIHubiaoPKDialog,
  UIHubiaoQuickDialog,
  UIWulinDuplicateDialog,
  UIWulinExplainDialog,
  UIExploreDialog,
  UIExploreRewardDialog,
  UIDispatchExploerDialog,
  UIArenaDialog,
  UIArenaRuleDialog,
  UIArenaRankDialog,
  UIChallengeDialog,
  UIChallengeShopDialog,
  UIChallengeRuleDialog,
  UISmashEgg,
  UIFragmentsRewardDialog,
  UIReviveComfirmDialog,
  UIFightSkillDialog,
  UIChangeAvatarDialog,
  UIJumpingChessDialog,
  UIChessExplainDialog,
  UITavernPanel,
  UIBackpackPanel,
  UIResourceInfoDialog,
  UIFragmentsInfoDialog,
  UIShopPanel,
  UIShopNewPanel,
  UIMonthCardComfirmDialog,
  UIChipShopRefreshDialog,
  UIFirstRecGiftDialog,
  UISpecialGiftDialog,
  UISignWindow,
  UINewSignWindow,
  UIDailyTask,
  UIVipPanel,
  UIVipUpDialog,
  UIVIPInfoDialog,
  UIVIPNewPanel,
  UIRank,
  UIRankAuthorizationDialog,
  UIPlayerInfoDialog,
  UISetting,
  UISettingNew,
  UIExchangeGiftDialog,
  UILoading,
  UILevelLoading,
  UILogin,
  UIGetRewardDialog,
  UIOnlineRewardDialog,
  UIHangUpDialog,
  UIAddItemDialog,
  UIShareAd,
  UILimitGift,
  UIVideoAD,
  UIPlot,
  UIWhatDialog,
  UIGM,
  UIGM_FightCtrl,
  UIGuide,
  UIAuthorizationDialog,
  UITreasury,
  UIPlayerRemarkTipsDialog,
  UICritCoinTipDialog,
  UIBattlePass,
  UIBattlePassRuleDialog,
  Max,
}

/** The layers of windows, from the lowest to the one in front of all others. */
export enum UIType {
  None = 0,
  Map = 500,
  Normal = 1000,
  Fixed = 2000,
  TopBar = 2800,
  UIEffect = 2900,
  Dialog = 3000,
  UIGM = 3200,
  UIReward = 3300,
  SwitchPanel = 4000,
  UIRiseTips = 4900,
  UITips = 5000,
  Guide = 6000,
  UINet = 7000,
  UIOffline = 8000,
  AdaptUI = 9000,
  SDK = 10000,
  Max = 10001,
}

/** How a window comes and goes. */
export enum UIAnimType {
  None,
  Pop,
}

/** The player's language; it is kept in the player's record. */
export enum LanguageType {
  None,
  Chinese,
  TraditionalChinese,
  English,
  Korean,
  Japanese,
}

/** The pages of the bottom bar. */
export enum UIMainBtnType {
  None,
  Shop,
  Hero,
  Main,
  /** The backpack. */
  Tavern,
  JiangHu,
  Max,
}

/** Which feature a button of the main screen opens. */
export enum UIMainButtonType {
  None,
  Adventure,
  Hangup,
  Limit,
  PVP,
  Rank,
  StarBox,
  Wish,
  Sign,
}

/** How a shop entry is paid for or obtained. */
export enum GetType {
  None,
  AD,
  Gold,
  Free,
  Share,
  Key,
  Diamond,
}

export enum BackpackTagType {
  None,
  All,
  Equip,
  Resource,
  HeroFragments,
  Other,
}

/** The chests of the shop. */
export enum TreasureType {
  None,
  Gold,
  Supreme,
}

export enum MonthlyCardType {
  None,
  DistinguishedGuest,
  HonorGuest,
}

/** The gifts that come by while the player is online: a lantern and a cart. */
export enum OnlineRewardType {
  None,
  Light,
  Car,
}

export enum ColorType {
  None,
  Green,
  Red,
}

export enum OpenState {
  None,
  Unopened,
  Openning,
  Opened,
}

export enum RewardState {
  None,
  Doing,
  Receive,
  Got,
  AllDone,
}
