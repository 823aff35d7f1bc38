/*
 * Ties window IDs to the type of the data their windows are shown with, so that the compiler can
 * check a call from the ID alone. `WindowData` is the table and `ShowDataOf` the lookup into it.
 * Everything is imported as a type and vanishes at run time, so the windows' modules can refer to
 * these types without a loading cycle arising from here. For the same reason nothing is checked
 * while the game runs.
 */
import type { VIPItemType } from '@content/kinds/privileges';
import type { BackpackTagType, OnlineRewardType, WindowID } from '@game/Common/UIEnums';
import type { QuickFight } from '@game/deeds/escort';
import type { Supply } from '@game/deeds/supplies';
import type { MainTaskInfoData } from '../mainTask/UIMainTaskInfo';
import type { VideoADData } from '../sdk/UIVideoAD';
import type { PassGifts } from '../UIBattlePass/UIGetBattlePassRewardDialog';
import type { FightResultData } from '../UIFight/fightResult';
import type { RevivalData } from '../UIFight/UIReviveComfirmDialog';
import type { GetRewardData } from '../UIGetReward/UIGetRewardDialog';
import type { ExchangeConfirmData } from '../UIHero/UIHeroExchangeConfirmDialog';
import type { HeroInfoData } from '../UIHero/UIHeroInfoDialog';
import type { HeroTipsData } from '../UIHero/UIHeroInfoTipsDialog';
import type { SkillUnlockData } from '../UIHero/UISkillUnlock';
import type { ExploreRewardData } from '../UIJianghu/UIExploreRewardDialog';
import type { ArenaDefeat } from '../UIJianghu/UIFightFailDialog_Arena';
import type { ArenaVictory } from '../UIJianghu/UIFightWinDialog_Arena';
import type { ChapterListData } from '../UIJianghu/UIWulinDuplicateDialog';
import type { CritCoinData } from '../UIMain/UICritCoinTipDialog';
import type { NewLevelData } from '../UIMain/UINewLevelRewardDialog';
import type { NextLevelData } from '../UIMain/UINextLevelArea';
import type { SpecialGiftData } from '../UIShop/UISpecialGiftDialog';
import type { BuildingAssignTipsData } from '../UITerritory/UIBuildingAssignTips';
import type { BuildingHeroReassignData } from '../UITerritory/UIBuildingHeroReassign';
import type { BuildingData, BuildingLevelUpData } from '../UITerritory/UIBuildingLevelUp';
import type { VipRise } from '../UIVIP/UIVipUpDialog';
import type { ComfirmDialogData } from './UIComfirmDialog';
import type { MessageBoxData } from './UIMessageBox';
import type { RewardDialogData } from './UIRewardDialog';

/**
 * What a window is shown with. A window that is not listed here takes anything; whoever writes a window adds its line,
 * and from then on every caller is checked.
 */
export interface WindowData {
  /**
   * The keys are enum members, not their numbers, so inserting a window in the middle of
   * `WindowID` shifts the values without breaking this table.
   */
  [WindowID.UIMessageBox]: MessageBoxData;
  [WindowID.UIGetBattlePassRewardDialog]: PassGifts;
  [WindowID.UIVideoAD]: VideoADData;
  [WindowID.UIComfirmDialog]: ComfirmDialogData;
  [WindowID.UINextLevelArea]: NextLevelData;
  /**
   * Victory and defeat share one type here, so a field made required for one must be supplied for
   * the other as well. The arena's two windows have separate types.
   */
  [WindowID.UIFightWinDialog]: FightResultData;
  [WindowID.UIFightFailDialog]: FightResultData;
  [WindowID.UIReviveComfirmDialog]: RevivalData;
  [WindowID.UINewLevelRewardDialog]: NewLevelData;
  [WindowID.UIMainTaskInfo]: MainTaskInfoData;
  [WindowID.UICritCoinTipDialog]: CritCoinData;
  [WindowID.UIMiniMap]: { ChapterID: string | number };
  [WindowID.UIMiniMapBuildInfo]: { LevelID: string | number };
  /**
   * The tag may be left out, but the object itself is still part of the type: `{}` fits, undefined
   * does not under strict null checks.
   */
  [WindowID.UIBackpackPanel]: { BackpackTagType?: BackpackTagType };
  [WindowID.UIBuildingLevelUp]: BuildingLevelUpData;
  /**
   * These three windows take the same `BuildingData`; levelling up, reassigning and the assignment
   * tips each have a type of their own.
   */
  [WindowID.UIBuildingOccupy]: BuildingData;
  [WindowID.UIBuildingInfo]: BuildingData;
  [WindowID.UIBuildingAssign]: BuildingData;
  [WindowID.UIBuildingHeroReassign]: BuildingHeroReassignData;
  [WindowID.UIBuildingAssignTips]: BuildingAssignTipsData;
  [WindowID.UIRewardDialog]: RewardDialogData;
  [WindowID.UIResourceInfoDialog]: { ItemID: string | number };
  [WindowID.UIGetRewardDialog]: GetRewardData;
  [WindowID.UIAddItemDialog]: Supply;
  [WindowID.UIHeroInfoDialog]: HeroInfoData;
  [WindowID.UIHeroInfoResetDialog]: { heroID: string | number };
  [WindowID.UIHeroInfoTipsDialog]: HeroTipsData;
  [WindowID.UIHeroAttributeDialiog]: { heroID: string | number };
  [WindowID.UIHeroUnlock]: { ItemID: string | number };
  [WindowID.UIHeroStarDialog]: { ItemID: string | number };
  [WindowID.UISkillUnlock]: SkillUnlockData;
  [WindowID.UISpecialGiftDialog]: SpecialGiftData;
  [WindowID.UIHeroExchangeConfirmDialog]: ExchangeConfirmData;
  [WindowID.UIExchangeSuccessDialog]: { ItemID: string | number };
  [WindowID.UIFragmentsInfoDialog]: { ItemID: string | number };
  /**
   * The data is the bare list, not an object around it. Being readonly, it can't be sorted or
   * extended in place through this type; copy it first.
   */
  [WindowID.UIFragmentsRewardDialog]: readonly string[];
  [WindowID.UIVipUpDialog]: VipRise;
  [WindowID.UIVIPInfoDialog]: { Type: VIPItemType };
  [WindowID.UIOnlineRewardDialog]: { Type: OnlineRewardType };
  /**
   * Only a number fits here, while `UIMiniMapBuildInfo` also takes a `LevelID` as a string; a
   * string ID has to be converted before it is passed.
   */
  [WindowID.UIHubiaoPKDialog]: { LevelID: number };
  [WindowID.UIHubiaoMopUpDialog]: QuickFight;
  [WindowID.UIWulinDuplicateDialog]: ChapterListData;
  [WindowID.UIExploreRewardDialog]: ExploreRewardData;
  [WindowID.UIDispatchExploerDialog]: { exploreID: string };
  [WindowID.UIChallengeShopDialog]: { closeCB?: () => void };
  [WindowID.UIFightWinDialog_Arena]: ArenaVictory;
  [WindowID.UIShareAd]: { videoPath: string };
  [WindowID.UIFightFailDialog_Arena]: ArenaDefeat;
}

/**
 * A listed ID gives its entry, any other gives `unknown`: `ShowDataOf<WindowID.UIMiniMap>` is `{
 * ChapterID: string | number }`, `ShowDataOf<WindowID.UITask>` is `unknown`. The condition is
 * applied to each member of a union, and `unknown` swallows the rest, so a variable typed as plain
 * `WindowID` loses the check. Callers need to keep the ID's exact member type, for instance
 * through a generic parameter.
 */
export type ShowDataOf<ID extends WindowID> = ID extends keyof WindowData ? WindowData[ID] : unknown;
