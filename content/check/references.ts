/*
 * Follows the ids that cells and settings hold, and reports those without a row in the sheet they
 * belong to. The two maps say which sheet that is; cellsIn picks the cells that a pattern means,
 * entries splits them into ids, and checkReferences looks each id up. Other checks use entries
 * too, so its rule that 0 and an empty cell mean none holds for them as well. checkContent runs
 * this check first, so a dangling id is already noted when later checks read its row.
 */
import type { ConfigPackage } from '../package';
import type { Cell, SheetName } from '../rows';
import type { Findings } from './Findings';

/** The sheet to which the ids in a column belong. Columns that exist several times have "#" for their number. */
const references: { [Name in SheetName]?: Record<string, SheetName | SheetName[]> } = {
  Chapter: { StartID: 'Level', EndID: 'Level' },
  Level: {
    LevelBuilding: 'LevelBuilding',
    LevelDecoration: 'decoration',
    TaskID: 'Task',
    PlotIDs: 'PlotGroup',
    EnterLevelRewardType: ['Item', 'Hero'],
    LevelRewardType: 'Item',
    PasserByPool: 'Hero',
    MagicNPCPool: 'Hero',
    PhysicalNPCPool: 'Hero',
    PoisonousNPCPool: 'Hero',
  },
  LevelBuilding: {
    BuildingID: 'Building',
    'Monster#ID': 'Monster',
    'Monster#Star': 'MonsterStar',
    'Monstet#Level': 'MonsterLevelUp',
  },
  Hero: {
    BeginLevel: 'HeroLevelUp',
    BeginStar: 'HeroStar',
    MaxStar: 'HeroStar',
    AttackID: 'SkillAttack',
    'SkillID#': 'Skill',
    BuildingTargetID: 'Building',
  },
  HeroStar: { MaxLevel: 'HeroLevelUp' },
  GoldHeroPool: { '': 'Hero' },
  BestHeroPool: { '': 'Hero' },
  Monster: { AttackID: 'SkillAttack', 'SkillID#': 'Skill' },
  Skill: { BaseID: 'SkillDescrib', AttackID: 'SkillAttack' },
  SkillAttack: { BuffID: 'Buff' },
  Task: { RewardId: 'Item' },
  DailyTask: { 'Reward#Type': 'Item' },
  DailyTaskReward: { '': 'Item' },
  GrowthTask: { RewardID: 'Item' },
  PlotGroup: { Group: 'PlotItem', TriggerValue: 'LevelBuilding' },
  Item: { HeroID: 'Hero' },
  ItemGoods: { ItemID: ['Item', 'Hero'] },
  CheckinReward: { 'Reward#ID': ['Item', 'Hero'] },
  Reward: { RewardID: 'ItemGoods' },
  BattlePass: {
    ExpID: 'Item',
    FreeBattleReward: 'ItemGoods',
    'KingBattleReward#': 'ItemGoods',
  },
  BattlePassBox: { 'Reward#': 'ItemGoods' },
  LimitedTime: { 'LimitedTimeReward#': ['Item', 'Hero'] },
  CommonCode: { giftID: 'Gifts' },
  Gifts: { 'Item#ID': 'Item' },
  PVE1HuBiao: {
    'Monster#ID': 'Monster',
    'Monster#Star': 'MonsterStar',
    'Monster#Level': 'MonsterLevelUp',
    'LevelReward#Type': 'Item',
  },
  PVE2WuLin: {
    'Monster#ID': 'Monster',
    'Monster#Star': 'MonsterStar',
    'Monster#Level': 'MonsterLevelUp',
    'LevelReward#Type': 'Item',
  },
  PVE5TiaoZhan: {
    'Monster#ID': 'Monster',
    'Monster#Star': 'MonsterStar',
    'Monster#Level': 'MonsterLevelUp',
    'LevelReward#Type': 'Item',
  },
  Chapter2WuLin: { StartID: 'PVE2WuLin', EndID: 'PVE2WuLin', 'ChapterReward#Type': 'Item' },
  Chapter3TiaoZhan: { StartID: 'PVE5TiaoZhan', EndID: 'PVE5TiaoZhan', 'ChapterReward#Type': 'Item' },
  PVE5TiaoZhanFuBen: { StartID: 'Chapter3TiaoZhan', EndID: 'Chapter3TiaoZhan' },
  PVE4GuMuTanSuo: { 'Reward#Type': 'ItemGoods', HeroRewardType: 'Item' },
  ShopTiaoZhan: { ItemPool: 'ItemGoods' },
  PVPRank: {
    RankEnemy: 'PVPLunJian',
    'WinReward#Type': 'Item',
    'LoseReward#Type': 'Item',
    RankTeasureID: 'Item',
  },
  PVPLunJian: { 'Hero#ID': 'Hero', 'Hero#Star': 'HeroStar', 'Hero#Level': 'HeroLevelUp' },
  ShopItem: { ItemID: 'Item' },
  ShopRecharge: { GoodsID: 'Item', GiftsID: 'Item' },
  MonthlyCard: { IntegralID: 'Item', 'Goods#ID': 'Item' },
  ShopFragment: { 'HeroRewardID#': 'Item' },
  Vip: { RewardID: 'Hero', GradeGiftID: 'PrivilegeGift', 'PID#': 'VipPrivilegeItem' },
  PrivilegeGift: { 'Item#ID': ['Item', 'ItemGoods'] },
  LimitedTimeGift: { BonusPointsID: 'Item', 'Reward#ID': ['Item', 'ItemGoods'] },
  FirstRecharge: { 'Reward#ID': ['Item', 'Hero'] },
};

/** Settings whose value is the id of a row. */
const settings: Record<string, SheetName> = {
  BagUnlock: 'Task',
  BattlePassUnlock: 'Task',
  CheckingUnlock: 'Task',
  DailyTaskUnlock: 'Task',
  HeroUnlock: 'Task',
  PVEUnlock: 'Task',
  ShopUnlock: 'Task',
  GuideCollectCoin: 'Task',
  GuideUpGradeBuild: 'Task',
  GuideDisPatchHero: 'Task',
  GuideDisPatchHeroTips: 'Task',
  GuideRecruitHero: 'Task',
  GuideRecruitHeroTips: 'Task',
  GuideUpGradeHero: 'Task',
  GuideWorldChallenge: 'Task',
  TreasureGet1: 'Hero',
  TreasureGet2: 'Hero',
  TreasureGet3: 'Hero',
  TreasureGet4: 'Hero',
  LocationA: 'LevelBuilding',
  LocationB: 'LevelBuilding',
  LocationC: 'LevelBuilding',
  LocationD: 'LevelBuilding',
  LocationE: 'LevelBuilding',
  GoldEggTReward: 'ItemGoods',
  SilverEggReward: 'ItemGoods',
  BattlePassID: 'BattlePass',
};

/** The entries of a list cell. 0 and an empty cell stand for none. */
export const entries = (cell: Cell | undefined): string[] =>
  String(cell ?? '')
    .split(';')
    .filter((entry) => entry !== '' && entry !== '0');

/**
 * All cells of a column, or of all columns that differ in the number for which "#" stands. "" stands for the row's id.
 */
export function cellsIn(config: ConfigPackage, sheet: SheetName, pattern: string): { at: string; cell: Cell }[] {
  // The anchors keep longer names out: "SkillID#" becomes ^SkillID\d+$, which takes SkillID1 but
  // not SkillID1Upgrade. Only the first "#" of a pattern is replaced.
  const column = new RegExp(`^${pattern.replace('#', '\\d+')}$`);
  return Object.entries(config[sheet] as Record<string, Record<string, Cell>>).flatMap(([id, row]) => {
    // For sheets such as GoldHeroPool the row's id is itself the reference, so it stands in for a
    // cell and goes through the same test as the others.
    const cells = pattern === '' ? [['its id', id]] : Object.entries(row).filter(([name]) => column.test(name));
    return cells.map(([name, cell]) => ({ at: `${sheet} ${id}: ${name}`, cell }));
  });
}

/** Checks that every id in a cell has a row of its own. */
export function checkReferences(config: ConfigPackage, findings: Findings): void {
  // Differs from the function of the same name in towns.ts: it looks up the ids within one cell.
  // Where several sheets are given, a row in one of them is enough, as for a reward that may be an
  // Item or a Hero.
  const expectRow = (at: string, cell: Cell, sheets: SheetName[]) => {
    // A list is taken apart first, so "1001;0;1002" leads to two lookups. An empty cell leads to
    // none, which makes references in columns optional.
    for (const id of entries(cell)) {
      // The test uses "in" and does not read the row, because reading is what the tables from
      // checkContent record as the row asked for last.
      const exists = sheets.some((sheet) => id in config[sheet]);
      findings.expect(exists, `${at} names ${id}, which is not in ${sheets.join(' or ')}`);
    }
  };
  for (const [sheet, columns] of Object.entries(references)) {
    for (const [pattern, target] of Object.entries(columns)) {
      const cells = cellsIn(config, sheet as SheetName, pattern);
      // Without this a renamed column or a wrong pattern would yield no cells, and its ids would
      // go unchecked without a word. An empty sheet is reported here too.
      findings.expect(cells.length > 0, `${sheet} has no column ${pattern}`);
      // The target is one sheet or a list of them; flat turns both into a plain list.
      for (const { at, cell } of cells) expectRow(at, cell, [target].flat());
    }
  }
  for (const [name, sheet] of Object.entries(settings)) {
    // A setting that does not exist counts as an empty one, so it gets the complaint below instead
    // of an exception that would end the check.
    const cell = config.Setting[name]?.Value ?? '';
    // Unlike a column, a setting must name something: 0 or an empty value is a fault here.
    findings.expect(entries(cell).length > 0, `Setting ${name} is empty`);
    expectRow(`Setting ${name}`, cell, [sheet]);
  }
}
