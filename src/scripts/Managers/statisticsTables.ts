import { ItemGoodsType, TreasureType } from '@content/kinds/goods';
import { BackpackTagType, WindowID } from '@game/Common/UIEnums';
import { AdType } from './AdType';

// The names and numbers by which the readers of the reports know the things of the game.

/** Places that were added later, with numbers out of order. */
const LATE_PLACES: Partial<Record<AdType, number>> = {
  [AdType.None]: 0,
  [AdType.WulinReviveHero]: 322,
  [AdType.SmashSilverEgg]: 323,
  [AdType.CompleteExplore]: 324,
  [AdType.GetJumpDice]: 325,
  [AdType.BuyArenaChallengeTimes]: 326,
  [AdType.ChallengeReviveHero]: 327,
};

/** The number of a place that pays for videos; the newest have none. */
export function placeNumber(place: AdType): number | undefined {
  const isInOrder = place >= AdType.Main_CoinExchange && place <= AdType.TimeLimitPack_ElitePack;
  return isInOrder ? 301 + place - AdType.Main_CoinExchange : LATE_PLACES[place];
}

/** Places whose videos the app reports one by one. */
export const APP_PLACES: Partial<Record<string, [category: string, id: string]>> = {
  Shop_GoldChestDraw: ['商店-黄金宝箱', 'iaa_goldenbox'],
  Shop_ExtremeChestDraw: ['商店-至尊宝箱', 'iaa_advancedbox'],
  Shop_GetYuanBao: ['商店-领取元宝', 'iaa_freediamonds'],
  SmashSilverEgg: ['砸蛋', 'iaa_free_eggs'],
  Offline_CoinHangUp: ['主界面-离线金币双倍领取', 'iaa_offlined_coinsx2'],
  AirRewards: ['主界面-孔明灯', 'iaa_kongming'],
  GetJumpDice: ['跳棋-广告骰子', 'iaa_free_dice'],
  Sign: ['签到-补签', 'iaa_second_checkin'],
  RestoresHP: ['恢复血量', 'iaa_recoverbuff'],
  ReviveHero: ['随机复活英雄', 'iaa_revivebuff'],
  CritCoin: ['银币暴击', 'iaa_coin'],
  Treasury: ['在线奖励', 'iaa_online'],
};

/** The number of a lesson's first step. */
export const LESSON_NUMBERS: Partial<Record<string, number>> = {
  Level01: 103,
  Task: 111,
  CollectCoin: 113,
  UpGradeBuild: 117,
  OpenNextLevel: 120,
  Battle: 123,
  BattleSuccess: 130,
  DisPatch: 133,
  Recruit: 138,
  UpGradeHero: 145,
  WorldChallenge: 149,
  HeroGoFight: 152,
  HubiaoToken: 154,
};

/** The windows of the side modes: 0 opens a mode, 1 is a step further. */
export const WINDOW_STEPS: Partial<Record<WindowID, string>> = {
  [WindowID.UIExploreDialog]: '0',
  [WindowID.UIArenaDialog]: '0',
  [WindowID.UIChallengeDialog]: '0',
  [WindowID.UIDispatchExploerDialog]: '1',
  [WindowID.UIArenaRankDialog]: '1',
};

export const APP_WINDOWS: Partial<Record<WindowID, string>> = {
  [WindowID.UINewSignWindow]: 'act_checkin_open',
  [WindowID.UIVIPNewPanel]: 'act_vip_open',
  [WindowID.UIExploreDialog]: 'act_gumu_open',
  [WindowID.UIArenaDialog]: 'act_wulindahui_open',
  [WindowID.UIChallengeDialog]: 'act_mijing_open',
  [WindowID.UIJumpingChessDialog]: 'act_tiaoqi_open',
  [WindowID.UIDailyTask]: 'act_dailytask_open',
};

type Known = [name: string, id: string];

export const DIALOGS: Partial<Record<WindowID, Known>> = {
  [WindowID.UIHubiaoQuickDialog]: ['打开快速战斗界面', '204'],
  [WindowID.UIHubiaoHangupDialog]: ['打开英雄令产出界面', '204'],
  [WindowID.UIHubiaoPKDialog]: ['进入战斗界面', '204'],
  [WindowID.UIBuildingAssign]: ['打开英雄指派界面', '209'],
};

export const BACKPACK_PAGES: Partial<Record<BackpackTagType, Known>> = {
  [BackpackTagType.All]: ['打开全部页签', '203'],
  [BackpackTagType.HeroFragments]: ['打开英雄页签', '203'],
  [BackpackTagType.Resource]: ['打开资源页签', '203'],
};

/** By purchase, and by a fight. */
export const WAYS_INTO_HOUSES: readonly Known[] = [
  ['消耗铜币占领', '208'],
  ['开战占领', '208'],
];

export const CHESTS: Partial<Record<TreasureType, Known>> = {
  [TreasureType.Gold]: ['打开黄金宝箱界面', '201'],
  [TreasureType.Supreme]: ['打开至尊宝箱界面', '201'],
};

export const CHIPS: Partial<Record<ItemGoodsType, string>> = {
  [ItemGoodsType.RareChip]: 'act_exchange_random_rare',
  [ItemGoodsType.EpicChip]: 'act_exchange_random_epic',
  [ItemGoodsType.LegendChip]: 'act_exchange_random_legend',
  [ItemGoodsType.ExternalHeroChip]: 'act_exchange_wg_legend',
  [ItemGoodsType.InternalHeroChip]: 'act_exchange_ng_legend',
  [ItemGoodsType.PosionHeroChip]: 'act_exchange_dg_legend',
  [ItemGoodsType.DecentHeroChip]: 'act_exchange_zp_legend',
  [ItemGoodsType.NeutralHeroChip]: 'act_exchange_zl_legend',
  [ItemGoodsType.VillainHeroChip]: 'act_exchange_xp_legend',
};
