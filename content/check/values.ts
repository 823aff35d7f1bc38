/*
 * Holds a list of allowed values for columns of many sheets and compares the cells with it. An
 * entry is either a set of kinds, mostly taken from the enums that the rules use, or a range with
 * a least and a greatest number. `checkValues` goes through the list, lets `cellsIn` fetch the
 * cells of each column and reports every cell with a value outside its entry. Columns that the
 * list doesn't name are not looked at.
 */
import {
  AttackTargetType,
  BUFFS_WITH_RULES,
  BuffAttackTargetType,
  BuffDurationType,
  BuffTimeType,
  EffectAttachPoint,
  FixPointPosType,
  MonsterType,
  MultiFlyEffectType,
  SkillBuildTargetType,
  SkillCategory,
  SkillScope,
  SkillTriggerType,
  SkillType,
  TrackType,
} from '../kinds/fights';
import { ItemGoodsType } from '../kinds/goods';
import { HeroQuality, HeroSearchAttribute, HeroStarCostType, JobType, UICamp } from '../kinds/heroes';
import { numbersIn } from '../kinds/members';
import { EnumAudioBG } from '../kinds/sounds';
import { PlotTriggerType, UIMainBtnType, UnlockType } from '../kinds/story';
import { DailyTaskType, MainTaskType, TaskCountUnlock } from '../kinds/tasks';
import { TerritoryBuildUnlockType } from '../kinds/town';
import type { ConfigPackage } from '../package';
import type { SheetName } from '../rows';
import type { Findings } from './Findings';
import { cellsIn } from './references';

/**
 * Both ends belong to the range, so [1, 10] allows 1 and 10.
 */
type Range = readonly [least: number, greatest: number];

/**
 * Makes a set so that `checkValues` can ask with `has`. A kind added to the enum is allowed here
 * without a change to the list.
 */
const kindOf = (kinds: object): Set<number> => new Set(numbersIn(kinds));

/**
 * Allows nothing but 1.
 */
const yes: Range = [1, 1];
const bodyPart = kindOf(EffectAttachPoint);
const school = kindOf(JobType);
const camp = kindOf(UICamp);
/** These values, and 0 for any of them or for none. */
const orZero = (kinds: Set<number>) => new Set([0, ...kinds]);
/** Lower qualities have no heroes. */
const heroQuality = new Set([HeroQuality.Rare, HeroQuality.Epic, HeroQuality.Legend]);
/** Any number above 0: with 0 the player or the fight would stand still. */
const some: Range = [Number.MIN_VALUE, Number.MAX_VALUE];

/**
 * The values that the rules can work with. Columns that exist several times have "#" for their number, those that may
 * be empty end in "?".
 */
const ranges: { [Name in SheetName]?: Record<string, Range | ReadonlySet<number>> } = {
  Level: { LevelBuilding: some, BGM: kindOf(EnumAudioBG), Coinproduce: some },
  Building: { JobType: school, Scale: some },
  BuildingValue: { BaseOutput: some, UpgradeGold: some },
  LevelBuilding: {
    UnlockStyle: kindOf(TerritoryBuildUnlockType),
    UnlockCoin: some,
    WorkTime: some,
    ProduceRatio: some,
    UpgradeRatio: some,
  },
  decoration: { Scale: some },
  Hero: {
    Quality: heroQuality,
    JobType: school,
    Camp: camp,
    BeginLevel: yes,
    SearchAttribute: kindOf(HeroSearchAttribute),
    'BuildingTargetType?': kindOf(SkillBuildTargetType),
    AttackID: some,
    ModelScale: some,
  },
  HeroLevelUp: { HP: some, Attack: some, AttackSpeed: [1, 10], IncomeMultiple: some, CostNum: some },
  HeroStar: {
    HPMultiple: some,
    AttackMultiple: some,
    DefenceMultiple: some,
    IncomeMultiple: some,
    'Cost#Type?': kindOf(HeroStarCostType),
  },
  HeroExchange: { Quality: heroQuality, JobType: orZero(school), Camp: orZero(camp), CostNum: some },
  Monster: { MonsterType: kindOf(MonsterType), AttackID: some, ModelScale: some },
  MonsterLevelUp: { HP: some, Attack: some, AttackSpeed: [1, 10] },
  MonsterStar: { HPMultiple: some, AttackMultiple: some, DefenceMultiple: some },
  Skill: {
    Type: kindOf(SkillScope),
    SkillType: kindOf(SkillCategory),
    'TriggerType?': kindOf(SkillTriggerType),
    TriggerValue: [0, 100],
  },
  SkillAttack: {
    SkillType: kindOf(SkillType),
    AttackTargetType: kindOf(AttackTargetType),
    TrackType: orZero(kindOf(TrackType)),
    'AttackTargetAttach?': bodyPart,
    'HitAttachPoint?': bodyPart,
    'FixPointPosType?': kindOf(FixPointPosType),
    'BuffTargetType?': kindOf(BuffAttackTargetType),
    'MultiFlyEffectType?': kindOf(MultiFlyEffectType),
    'SkillDamage?': some,
  },
  Buff: {
    BuffEffectType: new Set(BUFFS_WITH_RULES),
    BuffTimeType: kindOf(BuffTimeType),
    DurationType: kindOf(BuffDurationType),
    BuffValue: some,
    'ResMount?': bodyPart,
  },
  Task: { TaskType: kindOf(MainTaskType), TaskUnlock: orZero(kindOf(TaskCountUnlock)), Schedule: some },
  DailyTask: { TaskType: kindOf(DailyTaskType), Schedule: some, Reward1Type: some, Reward1Num: some },
  GrowthTask: { RewardID: some, RewardNum: some },
  ShopRecharge: { GoodsID: some, GoodsNum: some },
  DailyTaskReward: { RewardNum: some },
  PlotGroup: { TriggerType: kindOf(PlotTriggerType) },
  // Sold anew each day, week and month, and two that come by themselves.
  LimitedTimeGift: { GiftType: new Set([1, 2, 3, 4, 5]) },
  UnlockTips: { UnlockType: kindOf(UnlockType), UnlockSystemLocation: kindOf(UIMainBtnType) },
  Item: { Type: kindOf(ItemGoodsType), Quality: [1, 6] },
  ItemGoods: { ItemNum: some },
};

/** Checks that no cell asks the rules for something that they don't know. */
export function checkValues(config: ConfigPackage, findings: Findings): void {
  // `Object.entries` gives plain strings as keys, hence the cast to `SheetName` below.
  for (const [sheet, columns] of Object.entries(ranges)) {
    for (const [pattern, known] of Object.entries(columns)) {
      const mayBeEmpty = pattern.endsWith('?');
      // The "?" is only a mark of this list and is cut off before the search, while "#" stays for
      // `cellsIn`: 'Cost#Type?' is looked up as 'Cost#Type'.
      for (const { at, cell } of cellsIn(config, sheet as SheetName, pattern.replace('?', ''))) {
        // A cell may hold several values, and one unknown value spoils it: "2;5" becomes 2 and 5,
        // and both have to be allowed. Words become NaN, which lies in no range and in none of the
        // sets. An empty cell becomes 0.
        const values = String(cell).split(';').map(Number);
        // Sets have a `has` and the pairs of a range don't, which tells the two forms apart. A new
        // form of entry would need its own branch here.
        const isKnown = values.every((value) =>
          'has' in known ? known.has(value) : value >= known[0] && value <= known[1],
        );
        // The mark for empty cells excuses only the empty text. A 0 in such a column still has to
        // be among the allowed values, so 'SkillDamage?' may be blank but not 0.
        findings.expect(isKnown || (mayBeEmpty && cell === ''), `${at} is "${cell}", which means nothing`);
      }
    }
  }
}
