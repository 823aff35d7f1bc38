/*
 * Ties each window ID to the class of its window, purely at compile time: these are types only, so
 * nothing here runs. `WindowOf` looks an ID up in the `Windows` map, and `ShowDataOf` goes one
 * step further and takes the data type from the `Show` method of the class found. On the way the
 * map passes through `Complete`, which stops compiling when an ID outside `Unused` has no entry,
 * or when a class does not fit `UIBase`. An ID listed in `Unused`, or one known only as some
 * `WindowID`, falls back to plain `UIBase`.
 */
import type { WindowID } from '@game/Common/UIEnums';
import type { UIDailyTask } from '../dailyTask/UIDailyTask';
import type { UILevelLoading } from '../loading/UILevelLoading';
import type { UILoading } from '../loading/UILoading';
import type { UILogin } from '../login/UILogin';
import type { UIMainTaskInfo } from '../mainTask/UIMainTaskInfo';
import type { UIAuthorizationDialog } from '../sdk/UIAuthorizationDialog';
import type { UIShareAd } from '../sdk/UIShareAd';
import type { UIVideoAD } from '../sdk/UIVideoAD';
import type { UIBackpackPanel } from '../UIBackpack/UIBackpackPanel';
import type { UIBattlePass } from '../UIBattlePass/UIBattlePass';
import type { UIBattlePassRuleDialog } from '../UIBattlePass/UIBattlePassRuleDialog';
import type { UIGetBattlePassRewardDialog } from '../UIBattlePass/UIGetBattlePassRewardDialog';
import type { UIChatRoom } from '../UIChatRoom/UIChatRoom';
import type { UIFightFailDialog } from '../UIFight/UIFightFailDialog';
import type { UIFightHUD } from '../UIFight/UIFightHUD';
import type { UIFightInfo } from '../UIFight/UIFightInfo';
import type { UIFightScene } from '../UIFight/UIFightScene';
import type { UIFightSkillDialog } from '../UIFight/UIFightSkillDialog';
import type { UIFightSkillFeature } from '../UIFight/UIFightSkillFeature';
import type { UIFightWinDialog } from '../UIFight/UIFightWinDialog';
import type { UIReviveComfirmDialog } from '../UIFight/UIReviveComfirmDialog';
import type { UIGetRewardDialog } from '../UIGetReward/UIGetRewardDialog';
import type { UIExchangeGiftDialog } from '../UIGift/UIExchangeGiftDialog';
import type { UILimitGift } from '../UIGift/UILimitGift';
import type { UIGM } from '../UIGM/UIGM';
import type { UIGM_FightCtrl } from '../UIGM/UIGM_FightCtrl';
import type { UIWhatDialog } from '../UIGM/UIWhatDialog';
import type { UIGuide } from '../UIGuide/UIGuide';
import type { UIExchangeSuccessDialog } from '../UIHero/UIExchangeSuccessDialog';
import type { UIFragmentsInfoDialog } from '../UIHero/UIFragmentsInfoDialog';
import type { UIFragmentsRewardDialog } from '../UIHero/UIFragmentsRewardDialog';
import type { UIHeroAttributeDialiog } from '../UIHero/UIHeroAttributeDialiog';
import type { UIHeroExchangeConfirmDialog } from '../UIHero/UIHeroExchangeConfirmDialog';
import type { UIHeroExchangeDialog } from '../UIHero/UIHeroExchangeDialog';
import type { UIHeroInfoDialog } from '../UIHero/UIHeroInfoDialog';
import type { UIHeroInfoResetDialog } from '../UIHero/UIHeroInfoResetDialog';
import type { UIHeroInfoTipsDialog } from '../UIHero/UIHeroInfoTipsDialog';
import type { UIHeroPanel } from '../UIHero/UIHeroPanel';
import type { UIHeroStarDialog } from '../UIHero/UIHeroStarDialog';
import type { UIHeroUnlock } from '../UIHero/UIHeroUnlock';
import type { UISkillUnlock } from '../UIHero/UISkillUnlock';
import type { UISkillUp } from '../UIHero/UISkillUp';
import type { UIArenaDialog } from '../UIJianghu/UIArenaDialog';
import type { UIArenaRankDialog } from '../UIJianghu/UIArenaRankDialog';
import type { UIArenaRuleDialog } from '../UIJianghu/UIArenaRuleDialog';
import type { UIChallengeDialog } from '../UIJianghu/UIChallengeDialog';
import type { UIChallengeRuleDialog } from '../UIJianghu/UIChallengeRuleDialog';
import type { UIChallengeShopDialog } from '../UIJianghu/UIChallengeShopDialog';
import type { UIChessExplainDialog } from '../UIJianghu/UIChessExplainDialog';
import type { UIDispatchExploerDialog } from '../UIJianghu/UIDispatchExploerDialog';
import type { UIExploreDialog } from '../UIJianghu/UIExploreDialog';
import type { UIExploreRewardDialog } from '../UIJianghu/UIExploreRewardDialog';
import type { UIFightFailDialog_Arena } from '../UIJianghu/UIFightFailDialog_Arena';
import type { UIFightWinDialog_Arena } from '../UIJianghu/UIFightWinDialog_Arena';
import type { UIHubiaoHangupDialog } from '../UIJianghu/UIHubiaoHangupDialog';
import type { UIHubiaoMopUpDialog } from '../UIJianghu/UIHubiaoMopUpDialog';
import type { UIHubiaoPKDialog } from '../UIJianghu/UIHubiaoPKDialog';
import type { UIHubiaoQuickDialog } from '../UIJianghu/UIHubiaoQuickDialog';
import type { UIJianghuPanel } from '../UIJianghu/UIJianghuPanel';
import type { UIJumpingChessDialog } from '../UIJianghu/UIJumpingChessDialog';
import type { UISmashEgg } from '../UIJianghu/UISmashEgg';
import type { UIWulinDuplicateDialog } from '../UIJianghu/UIWulinDuplicateDialog';
import type { UIWulinExplainDialog } from '../UIJianghu/UIWulinExplainDialog';
import type { UIBottomBar } from '../UIMain/UIBottomBar';
import type { UICritCoinTipDialog } from '../UIMain/UICritCoinTipDialog';
import type { UIFinishLevelCelebration } from '../UIMain/UIFinishLevelCelebration';
import type { UIHangUpDialog } from '../UIMain/UIHangUpDialog';
import type { UIMain } from '../UIMain/UIMain';
import type { UINewLevelRewardDialog } from '../UIMain/UINewLevelRewardDialog';
import type { UINextLevelArea } from '../UIMain/UINextLevelArea';
import type { UIOnlineRewardDialog } from '../UIMain/UIOnlineRewardDialog';
import type { UISideBar } from '../UIMain/UISideBar';
import type { UITopBar } from '../UIMain/UITopBar';
import type { UIChapterWorld } from '../UIMiniMap/UIChapterWorld';
import type { UIMiniMap } from '../UIMiniMap/UIMiniMap';
import type { UIMiniMapBuildInfo } from '../UIMiniMap/UIMiniMapBuildInfo';
import type { UIChangeAvatarDialog } from '../UIPlayer/UIChangeAvatarDialog';
import type { UIPlayerInfoDialog } from '../UIPlayer/UIPlayerInfoDialog';
import type { UIPlayerRemarkTipsDialog } from '../UIPlayer/UIPlayerRemarkTipsDialog';
import type { UIPlot } from '../UIPlot/UIPlot';
import type { UIRank } from '../UIRank/UIRank';
import type { UIRankAuthorizationDialog } from '../UIRank/UIRankAuthorizationDialog';
import type { UISetting } from '../UISetting/UISetting';
import type { UISettingNew } from '../UISetting/UISettingNew';
import type { UIChipShopRefreshDialog } from '../UIShop/UIChipShopRefreshDialog';
import type { UIFirstRecGiftDialog } from '../UIShop/UIFirstRecGiftDialog';
import type { UIMonthCardComfirmDialog } from '../UIShop/UIMonthCardComfirmDialog';
import type { UIShopNewPanel } from '../UIShop/UIShopNewPanel';
import type { UIShopPanel } from '../UIShop/UIShopPanel';
import type { UISpecialGiftDialog } from '../UIShop/UISpecialGiftDialog';
import type { UINewSignWindow } from '../UISign/UINewSignWindow';
import type { UISignWindow } from '../UISign/UISignWindow';
import type { UIBuildingAssign } from '../UITerritory/UIBuildingAssign';
import type { UIBuildingAssignTips } from '../UITerritory/UIBuildingAssignTips';
import type { UIBuildingHeroReassign } from '../UITerritory/UIBuildingHeroReassign';
import type { UIBuildingInfo } from '../UITerritory/UIBuildingInfo';
import type { UIBuildingLevelUp } from '../UITerritory/UIBuildingLevelUp';
import type { UIBuildingOccupy } from '../UITerritory/UIBuildingOccupy';
import type { UITerritory } from '../UITerritory/UITerritory';
import type { UITreasury } from '../UITreasury/UITreasury';
import type { UIVIPInfoDialog } from '../UIVIP/UIVIPInfoDialog';
import type { UIVIPNewPanel } from '../UIVIP/UIVIPNewPanel';
import type { UIVipPanel } from '../UIVIP/UIVipPanel';
import type { UIVipUpDialog } from '../UIVIP/UIVipUpDialog';
import type { UIAddItemDialog } from './UIAddItemDialog';
import type { UIBase } from './UIBase';
import type { UIComfirmDialog } from './UIComfirmDialog';
import type { UIMessageBox } from './UIMessageBox';
import type { UIResourceInfoDialog } from './UIResourceInfoDialog';
import type { UIRewardDialog } from './UIRewardDialog';

/** The class of each window. By it the window manager knows the type of a window, and the data that opens it. */
export interface Windows {
  /**
   * Its callbacks are `confirmCb`, `cancelCb` and `closeCb`, with a small b, where UIComfirmDialog
   * takes `confirmCB` and `closeCB`. They also differ in meaning: here `closeCb` is told after an
   * answer as well, so a tap on the confirm button calls `confirmCb` and then `closeCb`. Code that
   * moves from one dialog to the other must not do its work in both callbacks.
   */
  [WindowID.UIMessageBox]: UIMessageBox;
  /**
   * `flyGoods` looks this window up and passes it to functions that take a `UITopBar`, to get the
   * node beside which the gain of coins, token or yuanbao rises. It does without the rising number
   * when the bar is not found, so callers must not count on the window being open.
   */
  [WindowID.UITopBar]: UITopBar;
  [WindowID.UISideBar]: UISideBar;
  [WindowID.UIBottomBar]: UIBottomBar;
  [WindowID.UIMain]: UIMain;
  [WindowID.UIMainTaskInfo]: UIMainTaskInfo;
  [WindowID.UINextLevelArea]: UINextLevelArea;
  [WindowID.UINewLevelRewardDialog]: UINewLevelRewardDialog;
  [WindowID.UIMiniMap]: UIMiniMap;
  [WindowID.UIChapterWorld]: UIChapterWorld;
  [WindowID.UIFinishLevelCelebration]: UIFinishLevelCelebration;
  [WindowID.UIMiniMapBuildInfo]: UIMiniMapBuildInfo;
  /**
   * Not the same as `UIGetRewardDialog` further down: that is a class of its own from another
   * folder, and each ID brings its own `Show` data.
   */
  [WindowID.UIRewardDialog]: UIRewardDialog;
  [WindowID.UIGetBattlePassRewardDialog]: UIGetBattlePassRewardDialog;
  /**
   * `closeCB` answers for both the cancel button and the close button, so a caller can't tell from
   * it which of them was tapped. What the data leaves open is filled with texts of the dialog's
   * own: with only `desc` given, the title and both buttons still have words.
   */
  [WindowID.UIComfirmDialog]: UIComfirmDialog;
  [WindowID.UIChatRoom]: UIChatRoom;
  [WindowID.UITerritory]: UITerritory;
  [WindowID.UIBuildingLevelUp]: UIBuildingLevelUp;
  [WindowID.UIBuildingOccupy]: UIBuildingOccupy;
  [WindowID.UIBuildingAssign]: UIBuildingAssign;
  [WindowID.UIBuildingInfo]: UIBuildingInfo;
  [WindowID.UIBuildingHeroReassign]: UIBuildingHeroReassign;
  [WindowID.UIBuildingAssignTips]: UIBuildingAssignTips;
  /**
   * The recording button and the time label of a film hang on this window's `m_recorder`, but the
   * film itself does not: its state is in the saved record that `filmRecord` returns, and its stop
   * listener belongs to `startFilm`. A film can therefore outlast this window.
   */
  [WindowID.UIFightHUD]: UIFightHUD;
  [WindowID.UIFightScene]: UIFightScene;
  [WindowID.UIFightWinDialog]: UIFightWinDialog;
  [WindowID.UIFightFailDialog]: UIFightFailDialog;
  /**
   * The two `_Arena` dialogs are classes from the UIJianghu folder, and not from UIFight as their
   * namesakes above. Code that picks between the two win dialogs by a condition gets a union from
   * `WindowOf`, since the lookup is made for each ID of a union by itself. Only members that both
   * classes have can then be used without narrowing.
   */
  [WindowID.UIFightWinDialog_Arena]: UIFightWinDialog_Arena;
  [WindowID.UIFightFailDialog_Arena]: UIFightFailDialog_Arena;
  [WindowID.UIFightSkillFeature]: UIFightSkillFeature;
  [WindowID.UIFightInfo]: UIFightInfo;
  [WindowID.UIHeroPanel]: UIHeroPanel;
  [WindowID.UIHeroInfoDialog]: UIHeroInfoDialog;
  [WindowID.UIHeroInfoResetDialog]: UIHeroInfoResetDialog;
  [WindowID.UIHeroInfoTipsDialog]: UIHeroInfoTipsDialog;
  [WindowID.UIHeroExchangeDialog]: UIHeroExchangeDialog;
  [WindowID.UIHeroStarDialog]: UIHeroStarDialog;
  [WindowID.UIHeroExchangeConfirmDialog]: UIHeroExchangeConfirmDialog;
  [WindowID.UIExchangeSuccessDialog]: UIExchangeSuccessDialog;
  /**
   * `welcomeHeroes` opens this window with an `ItemID`, once for each new hero, and sets its
   * `OnClose` to carry on with the rest of the goods. If closing it did not call `OnClose`, the
   * heroes still waiting would not enter and the remaining goods would not fly.
   */
  [WindowID.UIHeroUnlock]: UIHeroUnlock;
  [WindowID.UISkillUp]: UISkillUp;
  [WindowID.UISkillUnlock]: UISkillUnlock;
  [WindowID.UIHeroAttributeDialiog]: UIHeroAttributeDialiog;
  [WindowID.UIJianghuPanel]: UIJianghuPanel;
  [WindowID.UIHubiaoMopUpDialog]: UIHubiaoMopUpDialog;
  [WindowID.UIHubiaoHangupDialog]: UIHubiaoHangupDialog;
  [WindowID.UIHubiaoPKDialog]: UIHubiaoPKDialog;
  [WindowID.UIHubiaoQuickDialog]: UIHubiaoQuickDialog;
  [WindowID.UIWulinDuplicateDialog]: UIWulinDuplicateDialog;
  [WindowID.UIWulinExplainDialog]: UIWulinExplainDialog;
  [WindowID.UIExploreDialog]: UIExploreDialog;
  [WindowID.UIExploreRewardDialog]: UIExploreRewardDialog;
  [WindowID.UIDispatchExploerDialog]: UIDispatchExploerDialog;
  [WindowID.UIArenaDialog]: UIArenaDialog;
  [WindowID.UIArenaRuleDialog]: UIArenaRuleDialog;
  [WindowID.UIArenaRankDialog]: UIArenaRankDialog;
  [WindowID.UIChallengeDialog]: UIChallengeDialog;
  [WindowID.UIChallengeShopDialog]: UIChallengeShopDialog;
  [WindowID.UIChallengeRuleDialog]: UIChallengeRuleDialog;
  [WindowID.UISmashEgg]: UISmashEgg;
  [WindowID.UIFragmentsRewardDialog]: UIFragmentsRewardDialog;
  [WindowID.UIReviveComfirmDialog]: UIReviveComfirmDialog;
  [WindowID.UIFightSkillDialog]: UIFightSkillDialog;
  [WindowID.UIChangeAvatarDialog]: UIChangeAvatarDialog;
  [WindowID.UIJumpingChessDialog]: UIJumpingChessDialog;
  [WindowID.UIChessExplainDialog]: UIChessExplainDialog;
  [WindowID.UIBackpackPanel]: UIBackpackPanel;
  [WindowID.UIResourceInfoDialog]: UIResourceInfoDialog;
  [WindowID.UIFragmentsInfoDialog]: UIFragmentsInfoDialog;
  [WindowID.UIShopPanel]: UIShopPanel;
  [WindowID.UIShopNewPanel]: UIShopNewPanel;
  [WindowID.UIMonthCardComfirmDialog]: UIMonthCardComfirmDialog;
  [WindowID.UIChipShopRefreshDialog]: UIChipShopRefreshDialog;
  [WindowID.UIFirstRecGiftDialog]: UIFirstRecGiftDialog;
  [WindowID.UISpecialGiftDialog]: UISpecialGiftDialog;
  [WindowID.UISignWindow]: UISignWindow;
  [WindowID.UINewSignWindow]: UINewSignWindow;
  /**
   * `UITask` is a different member of the enum and stands in `Unused`, so
   * `WindowOf<WindowID.UITask>` is only `UIBase`, while this ID gives the full class.
   */
  [WindowID.UIDailyTask]: UIDailyTask;
  /**
   * Four entries differ in `Vip` and `VIP`. Keys and class names are matched by exact case, so
   * `UIVipPanel` and `UIVIPNewPanel` must be written just so.
   */
  [WindowID.UIVipPanel]: UIVipPanel;
  [WindowID.UIVipUpDialog]: UIVipUpDialog;
  [WindowID.UIVIPInfoDialog]: UIVIPInfoDialog;
  [WindowID.UIVIPNewPanel]: UIVIPNewPanel;
  [WindowID.UIRank]: UIRank;
  [WindowID.UIRankAuthorizationDialog]: UIRankAuthorizationDialog;
  [WindowID.UIPlayerInfoDialog]: UIPlayerInfoDialog;
  [WindowID.UISetting]: UISetting;
  [WindowID.UISettingNew]: UISettingNew;
  [WindowID.UIExchangeGiftDialog]: UIExchangeGiftDialog;
  [WindowID.UILoading]: UILoading;
  [WindowID.UILevelLoading]: UILevelLoading;
  [WindowID.UILogin]: UILogin;
  [WindowID.UIGetRewardDialog]: UIGetRewardDialog;
  [WindowID.UIOnlineRewardDialog]: UIOnlineRewardDialog;
  [WindowID.UIHangUpDialog]: UIHangUpDialog;
  [WindowID.UIAddItemDialog]: UIAddItemDialog;
  /**
   * Opened with `{ videoPath }`, and `offerFilm` does so only when the path is not empty. The
   * window itself handles sharing and the reward for it, so whoever opens it has nothing to wait
   * for.
   */
  [WindowID.UIShareAd]: UIShareAd;
  [WindowID.UILimitGift]: UILimitGift;
  [WindowID.UIVideoAD]: UIVideoAD;
  [WindowID.UIPlot]: UIPlot;
  [WindowID.UIWhatDialog]: UIWhatDialog;
  [WindowID.UIGM]: UIGM;
  [WindowID.UIGM_FightCtrl]: UIGM_FightCtrl;
  [WindowID.UIGuide]: UIGuide;
  [WindowID.UIAuthorizationDialog]: UIAuthorizationDialog;
  [WindowID.UITreasury]: UITreasury;
  [WindowID.UIPlayerRemarkTipsDialog]: UIPlayerRemarkTipsDialog;
  [WindowID.UICritCoinTipDialog]: UICritCoinTipDialog;
  [WindowID.UIBattlePass]: UIBattlePass;
  /**
   * The order of the entries has no meaning, as the lookup goes by key. A new window needs a type
   * import, an entry here, and no place in `Unused`. If its ID stays in `Unused`, the lookup still
   * works, but the check in `Complete` no longer notices when the entry is lost.
   */
  [WindowID.UIBattlePassRuleDialog]: UIBattlePassRuleDialog;
}

/** Names without a window. They keep the numbers of those behind them. */
type Unused =
  | WindowID.None
  | WindowID.UISplashScreen
  | WindowID.UIHotUpdate
  | WindowID.UITask
  | WindowID.UITaskFinishedTips
  | WindowID.UITavernPanel
  | WindowID.Max;

/** No window is left out above. */
type Complete<All extends Record<Exclude<WindowID, Unused>, UIBase>> = All;

/** Where any window may be meant, only what all of them have is known. */
export type WindowOf<ID extends WindowID> = WindowID extends ID
  ? UIBase
  : ID extends keyof Windows
    ? Complete<Windows>[ID]
    : UIBase;

/**
 * Takes the parameters of `Show` as a tuple, of which `ShowDataOf` uses the first. A `Show(data: {
 * videoPath: string })` gives `[{ videoPath: string }]` and so `{ videoPath: string }`; an
 * optional parameter gives that type or undefined. A `Show()` without parameters, or a class
 * without a fitting `Show`, gives `[]`, which `ShowDataOf` turns into `unknown`. As the method is
 * matched against a `void` result, one that returns something, such as a promise, fits too.
 * Parameters after the first are lost to callers.
 */
type Shown<Window> = Window extends { Show(...data: infer Data): void } ? Data : [];

/** What a window is shown with; anything where it takes nothing, as it goes no further. */
export type ShowDataOf<ID extends WindowID> = Shown<WindowOf<ID>> extends [] ? unknown : Shown<WindowOf<ID>>[0];
