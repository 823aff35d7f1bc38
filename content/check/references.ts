import type { ConfigPackage } from '../package';
import type { Cell, SheetName } from '../rows';
import type { Findings } from './Findings';

/** Which sheet the ids in a column belong to. Columns that exist several times have "#" for their number. */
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

/** Settings that name rows. */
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

/** The entries of a list cell; 0 and empty cells name nobody. */
export const entries = (cell: Cell | undefined): string[] =>
  String(cell ?? '')
    .split(';')
    .filter((entry) => entry !== '' && entry !== '0');

/** Every id that a row names has a row of its own. */
export function checkReferences(config: ConfigPackage, findings: Findings): void {
  const exists = (id: string, sheets: SheetName[]) => sheets.some((sheet) => id in config[sheet]);

  for (const [sheet, columns] of Object.entries(references)) {
    const rows = config[sheet as SheetName] as Record<string, Record<string, Cell>>;
    for (const [pattern, target] of Object.entries(columns)) {
      const sheets = [target].flat();
      const matches = new RegExp(`^${pattern.replace('#', '\\d+')}$`);
      const isKnown = pattern === '' || Object.keys(Object.values(rows)[0]).some((column) => matches.test(column));
      findings.expect(isKnown, `${sheet} has no column ${pattern}`);
      for (const [id, row] of Object.entries(rows)) {
        const named =
          pattern === ''
            ? [id]
            : Object.keys(row)
                .filter((column) => matches.test(column))
                .flatMap((column) => entries(row[column]));
        for (const one of named) {
          findings.expect(
            exists(one, sheets),
            `${sheet} ${id}: ${pattern || 'its id'} names ${one}, which is not in ${sheets.join(' or ')}`,
          );
        }
      }
    }
  }
  for (const [name, sheet] of Object.entries(settings)) {
    const named = entries(config.Setting[name]?.Value);
    findings.expect(named.length > 0, `Setting ${name} is empty`);
    for (const one of named)
      findings.expect(exists(one, [sheet]), `Setting ${name} names ${one}, which is not in ${sheet}`);
  }
}
