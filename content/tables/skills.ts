/**
 * Skills. Each level of a skill is a row of its own, and what it casts and the buff that it gives bear the same id:
 * 70HHSL for hero HH, slot S and level L.
 */
import { fourDigits } from '../economy/growth';
import { parameters } from '../economy/parameters';
import {
  BuffDurationType,
  BuffEffectType,
  type BuffName,
  BuffTimeType,
  EffectAttachPoint,
  SkillCategory,
  SkillScope,
  SkillTriggerType,
} from '../kinds/fights';
import { heroCalled, type LookStory, type SkillStory, skills } from '../story';
import type { Table, Written } from '../written';
import { type Cast, castRow, lookOf } from './casts';

const { workSkill } = parameters;

/** Hero levels at which the skills of the three slots open and rise. */
const rises: Record<number, readonly number[]> = { 1: [1, 40, 120], 2: [10, 70, 160], 3: workSkill.levels };

/** The strength of a fight skill or a trick at each of its levels. */
const growth = [1, 1.04, 1.08];

const workFactor: Record<string, readonly number[]> = {
  BuildProductionUp: workSkill.moreCoins,
  BuildProduceSpeedUp: workSkill.fasterWork,
  ReduceBuildUpCost: workSkill.cheaperLevels,
};

const rootOf = ({ hero, slot }: SkillStory): number => 700000 + (heroCalled(hero).id - 10000) * 100 + slot * 10;

/** The columns of a hero's row that name his three skills. */
export function skillColumns(hero: string) {
  const own = skills.filter((skill) => skill.hero === hero);
  const slots = own.map(({ slot }) => slot).sort();
  if (slots.join() !== '1,2,3') throw new Error(`skills.tsv: ${hero} needs skills 1, 2 and 3, and has ${slots}`);
  const cells = own.flatMap((skill) => [
    [`SkillID${skill.slot}`, rootOf(skill) + 1],
    [`SkillID${skill.slot}Upgrade`, rises[skill.slot].join(';')],
  ]);
  return Object.fromEntries(cells);
}

/** The sign on a skill's picture; its ground has the colour of the school. */
function signOf({ category, target }: SkillStory): string {
  if (category === 'DamageTarget') return /Adjacency|All/.test(target) ? 'sweep' : 'strike';
  const signs: Record<string, string> = {
    HealTarget: 'heal',
    AddAttack: 'rouse',
    ReduceAttack: 'weaken',
    ReduceSkillDamage: 'weaken',
    ReduceBuildUpCost: 'thrift',
    BuildProduceSpeedUp: 'haste',
    BuildProductionUp: 'coins',
  };
  return signs[category];
}

const levelsOf = (skill: SkillStory): number[] => rises[skill.slot].map((_, index) => index);

function skillRow(skill: SkillStory, index: number): Written<'Skill'> {
  const atWork = skill.slot === 3;
  return {
    Name: skill.name,
    Describle: skill.text,
    BaseID: rootOf(skill),
    Icon: `skill_${signOf(skill)}_${heroCalled(skill.hero).school}`,
    Level: index + 1,
    Type: atWork ? SkillScope.Building : SkillScope.Fight,
    SkillType: SkillCategory[skill.category],
    TriggerType: skill.trigger && SkillTriggerType[skill.trigger],
    TriggerValue: atWork ? workFactor[skill.category][index] : skill.value,
    AttackID: atWork ? 0 : rootOf(skill) + index + 1,
  };
}

const castOf = (skill: SkillStory, index: number): Cast => ({
  key: skill.hero,
  slot: skill.slot,
  target: skill.target || 'None',
  isAbility: skill.cast === 'Ability',
  damage: Math.round(skill.damage * growth[index]),
  buff: skill.buff ? rootOf(skill) + index + 1 : undefined,
});

const buffIcons: Record<BuffName, string> = {
  AddHP: 'buff_heal',
  AddHPPer: 'buff_heal',
  AddAttack: 'buff_attack_up',
  AddAttackPer: 'buff_attack_up',
  ReduceAttack: 'buff_attack_down',
  ReduceAttackPer: 'buff_attack_down',
  AddSkillAtkPer: 'buff_skill_up',
  ReduceSkillAtkPer: 'buff_skill_down',
  LostHP: 'buff_lost_health',
};

export function buffRow(
  buff: BuffName,
  strength: number,
  seconds: string,
  { animation, isLooped }: LookStory['buff'],
): Written<'Buff'> {
  const heals = buff === 'AddHPPer';
  const wholeFight = seconds === 'EntireFight';
  return {
    Icon: buffIcons[buff],
    BuffEffectType: BuffEffectType[buff],
    BuffTimeType: BuffTimeType.Duration,
    DurationType: wholeFight ? BuffDurationType.EntireFight : BuffDurationType.FixDuration,
    Duration: wholeFight ? '' : Number(seconds),
    BuffValue: fourDigits(Math.round(strength)),
    TriggerTimes: heals ? 3 : '',
    TriggerInterval: heals ? 1 : '',
    ResPath: animation ? 'Prefabs/FightEffects/Arts' : '',
    AnimationName: animation,
    AnimationLoop: isLooped ? 1 : 0,
    ResMount: EffectAttachPoint.Head,
    ResPoc: '0;0',
  };
}

/** Rows for all levels of the chosen skills. */
const eachLevel = <Row>(chosen: SkillStory[], row: (skill: SkillStory, index: number) => Row): Record<string, Row> =>
  Object.fromEntries(
    chosen.flatMap((skill) => levelsOf(skill).map((index) => [rootOf(skill) + index + 1, row(skill, index)])),
  );

export const heroSkills: Table<'Skill'> = eachLevel(skills, skillRow);

export const heroCasts: Table<'SkillAttack'> = eachLevel(
  skills.filter((skill) => skill.slot < 3),
  // The second art is announced on a banner, under its name.
  (skill, index) => ({ ...castRow(castOf(skill, index)), TxtImage: skill.slot === 2 ? skill.hero : '' }),
);

export const heroBuffs: Table<'Buff'> = eachLevel(
  skills.filter((skill) => skill.buff),
  ({ hero, slot, buff, strength, seconds }, index) =>
    // Also a small number is larger at each level.
    buffRow(buff as BuffName, Math.max(strength * growth[index], strength + index), seconds, lookOf(hero, slot).buff),
);

export const heroSkillTitles: Table<'SkillDescrib'> = Object.fromEntries(
  skills.map((skill) => [rootOf(skill), { Name: skill.name, NeedProcess: skill.slot < 3 ? 1 : 0 }]),
);
