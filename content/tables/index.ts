import type { SheetName } from '../rows';
import type { Table } from '../written';
import * as arena from './arena';
import * as daily from './daily';
import { decoration } from './decorations';
import { PVE1HuBiao } from './escort';
import * as foes from './foes';
import * as gifts from './gifts';
import { Guide } from './guide';
import * as heroes from './heroes';
import { Item } from './items';
import * as journeys from './journeys';
import * as offers from './offers';
import { ItemGoods } from './packs';
import { PlotGroup, PlotItem } from './plots';
import { UnlockTips } from './promises';
import { Setting } from './settings';
import * as shop from './shop';
import { Task } from './tasks';
import * as town from './town';
import * as vip from './vip';

export type Tables = { [Name in SheetName]: Table<Name> };

/** Every table of the game, written in all its languages. */
export const tables: Tables = {
  Setting,
  Chapter: town.Chapter,
  Level: town.Level,
  Building: town.Building,
  BuildingValue: town.BuildingValue,
  LevelBuilding: town.LevelBuilding,
  decoration,
  Hero: heroes.Hero,
  HeroLevelUp: heroes.HeroLevelUp,
  HeroStar: heroes.HeroStar,
  HeroExchange: heroes.HeroExchange,
  Headportrait: heroes.Headportrait,
  GoldHeroPool: heroes.GoldHeroPool,
  BestHeroPool: heroes.BestHeroPool,
  Monster: foes.Monster,
  MonsterLevelUp: foes.MonsterLevelUp,
  MonsterStar: foes.MonsterStar,
  Skill: foes.Skill,
  SkillDescrib: foes.SkillDescrib,
  SkillAttack: foes.SkillAttack,
  Buff: foes.Buff,
  Task,
  DailyTask: daily.DailyTask,
  DailyTaskReward: daily.DailyTaskReward,
  GrowthTask: gifts.GrowthTask,
  Guide,
  PlotGroup,
  PlotItem,
  UnlockTips,
  Item,
  ItemGoods,
  CheckinReward: daily.CheckinReward,
  Reward: daily.Reward,
  BattlePass: gifts.BattlePass,
  BattlePassBox: gifts.BattlePassBox,
  LimitedTime: gifts.LimitedTime,
  CommonCode: gifts.CommonCode,
  Gifts: gifts.Gifts,
  Switch: gifts.Switch,
  PVE1HuBiao,
  PVE2WuLin: journeys.PVE2WuLin,
  Chapter2WuLin: journeys.Chapter2WuLin,
  PVE3TiaoQi: journeys.PVE3TiaoQi,
  PVE4GuMuTanSuo: journeys.PVE4GuMuTanSuo,
  PVE5TiaoZhanFuBen: journeys.PVE5TiaoZhanFuBen,
  Chapter3TiaoZhan: journeys.Chapter3TiaoZhan,
  PVE5TiaoZhan: journeys.PVE5TiaoZhan,
  ShopTiaoZhan: journeys.ShopTiaoZhan,
  PVPLunJian: arena.PVPLunJian,
  PVPRank: arena.PVPRank,
  Bonus: arena.Bonus,
  PvpName: arena.PvpName,
  ShopItem: shop.ShopItem,
  ShopRecharge: shop.ShopRecharge,
  MonthlyCard: shop.MonthlyCard,
  ShopFragment: shop.ShopFragment,
  Vip: vip.Vip,
  VipPrivilegeItem: vip.VipPrivilegeItem,
  PrivilegeGift: vip.PrivilegeGift,
  LimitedTimeGift: offers.LimitedTimeGift,
  FirstRecharge: offers.FirstRecharge,
};
