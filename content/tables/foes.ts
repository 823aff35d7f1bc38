/** Who stands in the way. */
import { fourDigits } from '../economy/growth';
import { parameters } from '../economy/parameters';
import { type FoeRank, type FoeStory, foes, heroes, skills } from '../story';
import type { Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { body } from './body';
import { castRow, strikeRow } from './casts';
import { heroCasts, heroSkills, heroSkillTitles } from './skills';

interface Trick {
  target: string;
  damage: number;
  /** Seconds from one time to the next. */
  every: number;
  name: Words;
}

/** What the foes of each rank have learned. */
const tricks: Record<FoeRank, Trick> = {
  small: {
    target: 'Target',
    damage: 160,
    every: 10,
    name: ['一头撞来', '一頭撞來', 'Head First', '頭から突撃', '머리부터 돌진'],
  },
  strong: {
    target: 'Enemy_Adjacency',
    damage: 110,
    every: 10,
    name: ['左右开弓', '左右開弓', 'Left and Right', '右も左も', '좌우로 휘두르기'],
  },
  boss: {
    target: 'AllEneneis',
    damage: 80,
    every: 10,
    name: ['谁都别走', '誰都別走', 'Not So Fast', '誰も帰さん', '아무도 못 간다'],
  },
};

/** The first level of a foe's trick: 79FF11 for foe FF. */
const trickOf = ({ id }: FoeStory): number => 790000 + (id - 21000) * 100 + 11;

const grade: Record<FoeRank, number> = { small: 0, strong: 1, boss: 2 };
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
      SkillID1: trickOf(foe),
      SkillID1Upgrade: 1,
    },
  ]),
);

/** More levels than any stage uses, so that stages can grow. */
const TOP_LEVEL = 400;

export const MonsterLevelUp: Table<'MonsterLevelUp'> = tableOf(numbers(TOP_LEVEL), (level) => ({
  ...body(level),
  CritRate: 0.05,
  CritDamage: 0.5,
  MissRate: 0.02,
}));

const { levelsPerStar, star } = parameters.foe;

export const MonsterStar: Table<'MonsterStar'> = tableOf(numbers(1 + Math.floor(TOP_LEVEL / levelsPerStar)), (rank) => {
  const strength = fourDigits(1 + star * (rank - 1));
  return { HPMultiple: strength, AttackMultiple: strength, DefenceMultiple: strength };
});

/** Foes describe their tricks in the words that heroes have for theirs. */
const describe = (target: string): Words => {
  const same = skills.find((skill) => skill.trigger === 'CD' && skill.target === target && !skill.buff);
  if (!same) throw new Error(`No hero has a skill that strikes ${target} every so often`);
  return same.text;
};

/** A row for each foe's trick. */
const eachTrick = <Row>(row: (foe: FoeStory, trick: Trick) => Row, idOf = trickOf): Record<string, Row> =>
  Object.fromEntries(foes.map((foe) => [idOf(foe), row(foe, tricks[foe.rank])]));

export const Skill: Table<'Skill'> = {
  ...heroSkills,
  ...eachTrick((foe, { target, every, name }) => ({
    Name: name,
    Describle: describe(target),
    BaseID: trickOf(foe) - 1,
    Icon: `skill_${target === 'Target' ? 'strike' : 'sweep'}_external`,
    Level: 1,
    Type: 1,
    SkillType: 1,
    TriggerType: 4,
    TriggerValue: every,
    AttackID: trickOf(foe),
  })),
};

export const SkillDescrib: Table<'SkillDescrib'> = {
  ...heroSkillTitles,
  ...eachTrick(
    (_, { name }) => ({ Name: name, NeedProcess: 1 }),
    (foe) => trickOf(foe) - 1,
  ),
};

export const SkillAttack: Table<'SkillAttack'> = {
  ...heroCasts,
  ...Object.fromEntries([...heroes, ...foes].map(({ id, key }) => [id, strikeRow(key)])),
  ...eachTrick(({ key }, { target, damage }) => castRow({ key, slot: 1, target, damage })),
};
