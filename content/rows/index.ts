import type { ConfigType } from '../ConfigType';
import type * as fights from './fights';
import type * as goods from './goods';
import type * as heroes from './heroes';
import type * as jianghu from './jianghu';
import type { SettingRow } from './settings';
import type * as shop from './shop';
import type * as story from './story';
import type * as town from './town';

export type * from './cells';
export type * from './fights';
export type * from './goods';
export type * from './heroes';
export type * from './jianghu';
export type * from './settings';
export type * from './shop';
export type * from './story';
export type * from './town';

/** Which row each sheet holds. */
export interface Sheets {
  Setting: SettingRow;
  Chapter: town.ChapterRow;
  Level: town.LevelRow;
  Building: town.BuildingRow;
  BuildingValue: town.BuildingValueRow;
  LevelBuilding: town.LevelBuildingRow;
  decoration: town.DecorationRow;
  Hero: heroes.HeroRow;
  HeroLevelUp: heroes.HeroLevelUpRow;
  HeroStar: heroes.HeroStarRow;
  HeroExchange: heroes.HeroExchangeRow;
  Headportrait: heroes.HeadportraitRow;
  GoldHeroPool: heroes.HeroPoolRow;
  BestHeroPool: heroes.HeroPoolRow;
  Monster: fights.MonsterRow;
  MonsterLevelUp: fights.MonsterLevelUpRow;
  MonsterStar: fights.MonsterStarRow;
  Skill: fights.SkillRow;
  SkillDescrib: fights.SkillDescribRow;
  SkillAttack: fights.SkillAttackRow;
  Buff: fights.BuffRow;
  Task: story.TaskRow;
  DailyTask: story.DailyTaskRow;
  DailyTaskReward: story.DailyTaskRewardRow;
  GrowthTask: story.GrowthTaskRow;
  Guide: story.GuideRow;
  PlotGroup: story.PlotGroupRow;
  PlotItem: story.PlotItemRow;
  UnlockTips: story.UnlockTipsRow;
  Item: goods.ItemRow;
  ItemGoods: goods.ItemGoodsRow;
  CheckinReward: goods.CheckinRewardRow;
  Reward: goods.RewardRow;
  BattlePass: goods.BattlePassRow;
  BattlePassBox: goods.BattlePassBoxRow;
  LimitedTime: goods.LimitedTimeRow;
  CommonCode: goods.CommonCodeRow;
  Gifts: goods.GiftsRow;
  Switch: goods.SwitchRow;
  PVE1HuBiao: jianghu.EscortRow;
  PVE2WuLin: jianghu.StageRow;
  Chapter2WuLin: jianghu.WulinChapterRow;
  PVE3TiaoQi: jianghu.ChessCellRow;
  PVE4GuMuTanSuo: jianghu.ExploreRow;
  PVE5TiaoZhanFuBen: jianghu.ChallengeRow;
  Chapter3TiaoZhan: jianghu.StageChapterRow;
  PVE5TiaoZhan: jianghu.StageRow;
  ShopTiaoZhan: jianghu.ChallengeShopRow;
  PVPLunJian: jianghu.ArenaLineupRow;
  PVPRank: jianghu.ArenaRankRow;
  Bonus: jianghu.BonusRow;
  PvpName: jianghu.PvpNameRow;
  ShopItem: shop.ShopItemRow;
  ShopRecharge: shop.ShopRechargeRow;
  MonthlyCard: shop.MonthlyCardRow;
  ShopFragment: shop.ShopFragmentRow;
  Vip: shop.VipRow;
  VipPrivilegeItem: shop.VipPrivilegeItemRow;
  PrivilegeGift: shop.PrivilegeGiftRow;
  LimitedTimeGift: shop.LimitedTimeGiftRow;
  FirstRecharge: shop.FirstRechargeRow;
}

export type SheetName = keyof Sheets;

/** The rows of a sheet by their ids. */
export type Sheet<Row> = Record<string, Row>;

/** The row that a lookup by `ConfigType` finds. */
export type RowOf<Type extends ConfigType> = {
  [Name in SheetName]: (typeof ConfigType)[Name] extends Type ? Sheets[Name] : never;
}[SheetName];
