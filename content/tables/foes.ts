/** Foes, their levels and their tricks. */
import { MonsterType, SkillCategory, SkillScope, SkillTriggerType } from '../kinds/fights';
import { type FoeRank, type FoeStory, foes, heroes, skills } from '../story';
import type { Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { body } from './body';
import { castRow, lookOf, strikeRow } from './casts';
import { foeStars } from './guards';
import { buffRow, heroBuffs, heroCasts, heroSkills, heroSkillTitles } from './skills';
import { type Trick, tricks } from './tricks';

/** Seconds between two uses of a trick. Neighbours get different ones, so that not all foes use theirs together. */
const every: Record<FoeRank, readonly number[]> = { small: [6, 7, 8], strong: [7, 8, 6], boss: [7] };
const pauseOf = ({ id, rank }: FoeStory): number => every[rank][id % every[rank].length];
/** Whoever uses his trick less often than this strikes harder, so that equals in power are equals in the fight. */
const USUAL_PAUSE = 7;

/**
 * Levels at which a trick gets better, and its strength from then on. Players have more and more legends in their teams,
 * whose arts the power over a team doesn't count. Tricks, which it doesn't count either, keep up with them: so it tells
 * who wins in late towns as in early ones.
 */
const rises = [1, 12, 35, 55, 80, 110, 140];
const growth = [0.6, 0.88, 1.05, 1.25, 1.5, 1.7, 1.8];

const trickOf = ({ trick }: FoeStory): Trick => tricks[trick];

/** The first level of a foe's trick: 79FF11 for foe FF. */
const trickId = ({ id }: FoeStory): number => 790000 + (id - 21000) * 100 + 11;

const grade = { small: MonsterType.Normal, strong: MonsterType.Elite, boss: MonsterType.Boss };
const size: Record<FoeRank, number> = { small: 0.9, strong: 1, boss: 1.2 };

export const Monster: Table<'Monster'> = Object.fromEntries(
  foes.map((foe) => [
    foe.id,
    {
      Model: foe.key,
      ModelScale: size[foe.rank],
      mapIcon: `head_${foe.key}`,
      MonsterType: grade[foe.rank],
      AttackID: foe.id,
      DelayAttackTime: 0.3,
      AttackX: -60,
      AttackY: 100,
      SkillID1: trickId(foe),
      SkillID1Upgrade: rises.join(';'),
    },
  ]),
);

/** The highest level of a foe. It is above that of every stage, so that stages can grow. */
const TOP_LEVEL = 400;

export const MonsterLevelUp: Table<'MonsterLevelUp'> = tableOf(numbers(TOP_LEVEL), (level) => ({
  ...body(level),
  CritRate: 0.05,
  CritDamage: 0.5,
  MissRate: 0.02,
}));

export const MonsterStar = foeStars(TOP_LEVEL);

/** The description of a trick: that of a hero's skill which does the same. */
const describe = ({ target, buff }: Trick): Words => {
  const same = skills.find((skill) => skill.trigger === 'CD' && skill.target === target && skill.buff === (buff ?? ''));
  if (!same)
    throw new Error(`No hero has a skill that strikes ${target} every so often, with ${buff || 'nothing else'}`);
  return same.text;
};

/** A row for each level of each foe's trick. */
const eachTrick = <Row>(row: (foe: FoeStory, trick: Trick, level: number) => Row): Record<string, Row> =>
  Object.fromEntries(
    foes.flatMap((foe) => growth.map((_, index) => [trickId(foe) + index, row(foe, trickOf(foe), index + 1)])),
  );

export const Skill: Table<'Skill'> = {
  ...heroSkills,
  ...eachTrick((foe, trick, Level) => ({
    Name: trick.name,
    Describle: describe(trick),
    BaseID: trickId(foe) - 1,
    Icon: `skill_${/Adjacency|All/.test(trick.target) ? 'sweep' : 'strike'}_external`,
    Level,
    Type: SkillScope.Fight,
    SkillType: SkillCategory.DamageTarget,
    TriggerType: SkillTriggerType.CD,
    TriggerValue: pauseOf(foe),
    AttackID: trickId(foe) + Level - 1,
  })),
};

export const SkillDescrib: Table<'SkillDescrib'> = {
  ...heroSkillTitles,
  ...Object.fromEntries(foes.map((foe) => [trickId(foe) - 1, { Name: trickOf(foe).name, NeedProcess: 1 }])),
};

export const SkillAttack: Table<'SkillAttack'> = {
  ...heroCasts,
  ...Object.fromEntries([...heroes, ...foes].map(({ id, key }) => [id, strikeRow(key)])),
  ...eachTrick((foe, { target, damage, buff }, level) =>
    castRow({
      key: foe.key,
      slot: 1,
      target,
      damage: Math.round((damage * growth[level - 1] * pauseOf(foe)) / USUAL_PAUSE),
      buff: buff && trickId(foe) + level - 1,
    }),
  ),
};

export const Buff: Table<'Buff'> = {
  ...heroBuffs,
  ...Object.fromEntries(
    foes.flatMap((foe) => {
      const { buff, strength = 0 } = trickOf(foe);
      const look = lookOf(foe.key, 1).buff;
      return buff ? growth.map((more, index) => [trickId(foe) + index, buffRow(buff, strength * more, '4', look)]) : [];
    }),
  ),
};
