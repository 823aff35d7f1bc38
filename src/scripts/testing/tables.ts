/*
 * Holds the content tables for tests as plain rows that refer to each other by id. A chapter names
 * its first and last level, a level lists its places and tasks, and a place names its kind of
 * building, so place 33005 leads through `BuildingID` to building 20002. An id that is changed in
 * one sheet has to be changed wherever another sheet refers to it. The export first gives each
 * sheet name an empty object and then spreads the filled tables over these, an order that keeps
 * the rows from being replaced by empty sheets.
 */
import { ConfigType } from '@content/ConfigType';
import type { Sheets } from '@content/rows';
import type { ConfigPackage } from '@game/Common/ConfigManager';

/**
 * Sheets and columns are both optional, so a row needs to name only what a test reads, while the
 * names and value types are still checked against `Sheets`. A column that is left out is undefined
 * at run time, such as `ResPath` of building 20002, although the cast to `ConfigPackage` no longer
 * shows it. Large amounts are written as text, such as '1.5e40', beside plain numbers in the same
 * column. The number of rows can matter too: `MaxBuildingLevel` counts those of `BuildingValue`,
 * which makes 3 here.
 */
type Tables = { [Name in keyof Sheets]?: Record<string, Partial<Sheets[Name]>> };

/**
 * Columns that the heroes share. Each row spreads them first, so that its own columns win: hero
 * 10001 replaces the blank `SkillID1` with 50001 and the blank `BuildingTargetType` with 0, while
 * the others keep the blanks. The stars 1101 and 1103 have to be rows of `HeroStar`, whose highest
 * `MaxLevel` of 60 lies within the 100 rows of `HeroLevelUp`. Those rows are computed from an
 * index that starts at 0: level 3 has index 2, costs 30 and multiplies income by 2.
 */
const hero = { BeginStar: 1101, BeginLevel: 1, MaxStar: 1103, BuildingTargetType: '', SkillID1: '' } as const;

/** A small world whose numbers can be checked in one's head: two chapters, three towns, six heroes. */
const tables: Tables = {
  Setting: {
    UserCoins: { Value: 100 },
    UserMoney: { Value: 20 },
    UserGold: { Value: 3 },
    HeroOffLineTime1: { Value: 30 },
    CoinsTriple: { Value: 0.1 },
    LocationA: { Value: 33001 },
    LocationB: { Value: 33002 },
    LocationC: { Value: 33003 },
    LocationD: { Value: 33005 },
    LocationE: { Value: 33004 },
    WulinResetTime: { Value: 1440 },
    ShopResetTime: { Value: 1440 },
  },
  Chapter: {
    3101: { StartID: 32001, EndID: 32002 },
    3102: { StartID: 32003, EndID: 32003 },
  },
  Level: {
    32001: {
      Index: 1,
      Name: '石桥',
      CityName: '石桥镇',
      LevelBuilding: '33001;33002;33003',
      Coinproduce: 2,
      StartCoin: 50,
      TaskID: '8100101;8100102;8100103;8100104',
      TaskNum: 2,
      BGM: 1,
    },
    32002: { Index: 2, LevelBuilding: '33004;33005', Coinproduce: 3, StartCoin: '7e30', TaskID: 8100201, TaskNum: 1 },
    32003: { Index: 3, LevelBuilding: 33006, Coinproduce: 5, StartCoin: 900, TaskID: '', TaskNum: 0 },
  },
  Building: {
    20001: { Name: '茶馆', JobType: 1, SmallResPath: 'teahouse', ResPath: 'tea' },
    20002: { Name: '药铺', JobType: 3, SmallResPath: 'herbs' },
  },
  BuildingValue: {
    1: { BaseOutput: 10, UpgradeGold: 101 },
    2: { BaseOutput: 25, UpgradeGold: 202 },
    3: { BaseOutput: '1.5e40', UpgradeGold: '1e40' },
  },
  LevelBuilding: {
    33001: { BuildingID: 20001, WorkTime: 4, ProduceRatio: 1, UpgradeRatio: 1.5, AutoLevel: 5 },
    33002: { BuildingID: 20002, WorkTime: 6, ProduceRatio: 2, UpgradeRatio: 2, AutoLevel: 5 },
    33003: { BuildingID: 20001, WorkTime: 0.5, ProduceRatio: 3, UpgradeRatio: 1, AutoLevel: 1 },
    33004: { BuildingID: 20001, WorkTime: 4, ProduceRatio: 1, UpgradeRatio: 1, AutoLevel: 1 },
    33005: { BuildingID: 20002, WorkTime: 4, ProduceRatio: 1, UpgradeRatio: 1, AutoLevel: 1 },
    33006: { BuildingID: 20001, WorkTime: 4, ProduceRatio: 1, UpgradeRatio: 1, AutoLevel: 1 },
  },
  Hero: {
    // This hero's skills make a teahouse quicker, richer and cheaper to upgrade.
    10001: {
      ...hero,
      Quality: 5,
      JobType: 1,
      Camp: 1,
      BuildingTargetType: 0,
      BuildingTargetID: 20001,
      SkillID1: 50001,
      SkillID1Upgrade: '1;30;60',
      SkillID2: 50011,
      SkillID2Upgrade: 3,
      SkillID3: 50021,
      SkillID3Upgrade: 3,
    },
    10002: { ...hero, Quality: 3, JobType: 1, Camp: 1 },
    10003: { ...hero, Quality: 3, JobType: 2, Camp: 1 },
    10004: { ...hero, Quality: 4, JobType: 1, Camp: 2 },
    10005: { ...hero, Quality: 3, JobType: 3, Camp: 2, SkillID2: 50011, SkillID2Upgrade: 1 },
  },
  HeroLevelUp: Object.fromEntries(
    Array.from({ length: 100 }, (_, index) => [
      index + 1,
      { CostNum: 10 * (index + 1), IncomeMultiple: 1 + index / 2 },
    ]),
  ),
  HeroStar: {
    1101: { MaxLevel: 20, IncomeMultiple: 1, CostNum: 2, Cost1Type: 1, Cost1Num: 2 },
    1102: { MaxLevel: 40, IncomeMultiple: 1.5, CostNum: 5, Cost1Type: 2, Cost1Num: 2, Cost2Type: 2, Cost2Num: 2 },
    1103: { MaxLevel: 60, IncomeMultiple: 2, CostNum: '' },
  },
  Skill: {
    50001: { Type: 2, SkillType: 9, Level: 1, TriggerValue: 1.5 },
    50002: { Type: 2, SkillType: 9, Level: 2, TriggerValue: 2 },
    50011: { Type: 2, SkillType: 8, Level: 1, TriggerValue: 2 },
    50021: { Type: 2, SkillType: 7, Level: 1, TriggerValue: 2 },
  },
  Task: {
    8100101: { TaskName: '收取%{Schedule}银两', TaskType: 1, Schedule: 300, TaskUnlock: 1, param1: '' },
    8100102: { TaskName: '建%{param1}', TaskType: 2, Schedule: 3, TaskUnlock: 2, param1: 20001 },
    8100103: { TaskName: '花费侠义令', TaskType: 6, Schedule: 100, TaskUnlock: 2, param1: '' },
    8100104: { TaskName: '英雄升级', TaskType: 3, Schedule: 2, TaskUnlock: 1, param1: '' },
    8100201: { TaskName: '收取银两', TaskType: 1, Schedule: '1e25', TaskUnlock: 2, param1: '' },
  },
  Item: {
    410001: { Type: 1 },
    410002: { Type: 2 },
    410003: { Type: 8 },
    410004: { Type: 11 },
    410010: { Type: 20 },
    410020: { Type: 3 },
    410063: { Type: 30 },
  },
  ItemGoods: {
    420001: { ItemType: 11, Type: 11, ItemID: 410004, ItemNum: 5 },
    420002: { ItemType: 1, Type: 1, ItemID: 410001, ItemNum: 10 },
    420003: { ItemType: 6, Type: 6, ItemID: 420001, ItemNum: 1 },
  },
  Vip: { 76001: { PValue11: 0 }, 76002: { PValue11: 4 } },
  BattlePass: { 640001: { Level: 1, UpgradeExp: 25 }, 640002: { Level: 2, UpgradeExp: 50 }, 640003: { Level: 3 } },
};

/** Every sheet is there, most of them empty. */
export const smallWorld: ConfigPackage = {
  ...Object.fromEntries(
    Object.values(ConfigType)
      .filter((name) => typeof name === 'string')
      .map((name) => [name, {}]),
  ),
  ...(tables as ConfigPackage),
};
