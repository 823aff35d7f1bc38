import type { ConfigPackage } from '../package';
import type { SheetName } from '../rows';
import type { Findings } from './Findings';
import { cellsIn } from './references';

type Range = readonly [least: number, greatest: number];

const yes: Range = [1, 1];
const school: Range = [1, 3];
const bodyPart: Range = [1, 5];
/** Anything that counts, and would stop somebody if it were nothing. */
const some: Range = [Number.MIN_VALUE, Number.MAX_VALUE];

/**
 * The values that the rules know what to do with. Columns that exist several times have "#" for their number, those that
 * may be empty a "?".
 */
const ranges: { [Name in SheetName]?: Record<string, Range> } = {
  Level: { BGM: [1, 4], Coinproduce: some },
  Building: { JobType: school, Scale: some },
  BuildingValue: { BaseOutput: some, UpgradeGold: some },
  LevelBuilding: { UnlockStyle: [0, 2], UnlockCoin: some, WorkTime: some, ProduceRatio: some, UpgradeRatio: some },
  decoration: { Scale: some },
  Hero: {
    Quality: [3, 5],
    JobType: school,
    Camp: [1, 3],
    BeginLevel: yes,
    SearchAttribute: [1, 5],
    'BuildingTargetType?': [0, 3],
    AttackID: some,
    ModelScale: some,
  },
  HeroLevelUp: { HP: some, Attack: some, AttackSpeed: [1, 10], IncomeMultiple: some, CostNum: some },
  HeroStar: {
    HPMultiple: some,
    AttackMultiple: some,
    DefenceMultiple: some,
    IncomeMultiple: some,
    'Cost#Type?': [1, 7],
  },
  HeroExchange: { Quality: [3, 5], JobType: [0, 3], Camp: [0, 3], CostNum: some },
  Monster: { MonsterType: [0, 2], AttackID: some, ModelScale: some },
  MonsterLevelUp: { HP: some, Attack: some, AttackSpeed: [1, 10] },
  MonsterStar: { HPMultiple: some, AttackMultiple: some, DefenceMultiple: some },
  Skill: { Type: [1, 2], SkillType: [1, 9], 'TriggerType?': [1, 4], TriggerValue: [0, 100] },
  SkillAttack: {
    SkillType: [1, 2],
    AttackTargetType: [1, 17],
    'AttackTargetAttach?': bodyPart,
    'HitAttachPoint?': bodyPart,
    'FixPointPosType?': [1, 3],
    'BuffTargetType?': [1, 2],
    'MultiFlyEffectType?': [1, 2],
    'SkillDamage?': some,
  },
  Buff: { BuffEffectType: [1, 9], BuffTimeType: [1, 2], DurationType: [1, 2], BuffValue: some, 'ResMount?': bodyPart },
  Task: { TaskType: [1, 16], TaskUnlock: [0, 2], Schedule: some },
  DailyTask: { TaskType: [1, 18], Schedule: some, Reward1Num: some },
  DailyTaskReward: { RewardNum: some },
  PlotGroup: { TriggerType: [1, 3] },
  UnlockTips: { UnlockType: [1, 2], UnlockSystemLocation: [1, 5] },
  Item: { Type: [1, 30], Quality: [1, 6] },
  ItemGoods: { ItemNum: some },
};

/** No row asks the rules for something that they don't know. */
export function checkValues(config: ConfigPackage, findings: Findings): void {
  for (const [sheet, columns] of Object.entries(ranges)) {
    for (const [pattern, [least, greatest]] of Object.entries(columns)) {
      const mayBeEmpty = pattern.endsWith('?');
      for (const { at, cell } of cellsIn(config, sheet as SheetName, pattern.replace('?', ''))) {
        const values = String(cell).split(';').map(Number);
        const isKnown = values.every((value) => value >= least && value <= greatest);
        findings.expect(isKnown || (mayBeEmpty && cell === ''), `${at} is "${cell}", which means nothing`);
      }
    }
  }
}
