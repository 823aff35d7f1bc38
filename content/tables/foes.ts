/** Who stands in the way. */
import { type FoeRank, type FoeStory, foes, heroes, skills } from '../story';
import type { Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { body } from './body';
import { castRow, strikeRow } from './casts';
import { foeStars } from './guards';
import { growth, heroCasts, heroSkills, heroSkillTitles, rises } from './skills';

interface Trick {
  target: string;
  damage: number;
  /** Seconds from one time to the next, by turns, so that not all foes play theirs together. */
  every: readonly number[];
  name: Words;
}

/** What the foes of each rank have learned. */
const tricks: Record<FoeRank, Trick> = {
  small: {
    target: 'Target',
    damage: 240,
    every: [6, 7, 8],
    name: ['一头撞来', '一頭撞來', 'Head First', '頭から突撃', '머리부터 돌진'],
  },
  strong: {
    target: 'Enemy_Adjacency',
    damage: 335,
    every: [7, 8, 6],
    name: ['左右开弓', '左右開弓', 'Left and Right', '右も左も', '좌우로 휘두르기'],
  },
  boss: {
    target: 'AllEneneis',
    damage: 90,
    every: [7],
    name: ['谁都别走', '誰都別走', 'Not So Fast', '誰も帰さん', '아무도 못 간다'],
  },
};

const trickOf = ({ rank }: FoeStory): Trick => tricks[rank];

/** The first level of a foe's trick: 79FF11 for foe FF. */
const trickId = ({ id }: FoeStory): number => 790000 + (id - 21000) * 100 + 11;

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
      SkillID1: trickId(foe),
      SkillID1Upgrade: rises[1].join(';'),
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

export const MonsterStar = foeStars(TOP_LEVEL);

/** Foes describe their tricks in the words that heroes have for theirs. */
const describe = (target: string): Words => {
  const same = skills.find((skill) => skill.trigger === 'CD' && skill.target === target && !skill.buff);
  if (!same) throw new Error(`No hero has a skill that strikes ${target} every so often`);
  return same.text;
};

/** A row for each level of each foe's trick. */
const eachTrick = <Row>(row: (foe: FoeStory, trick: Trick, level: number) => Row): Record<string, Row> =>
  Object.fromEntries(
    foes.flatMap((foe) => growth.map((_, index) => [trickId(foe) + index, row(foe, trickOf(foe), index + 1)])),
  );

export const Skill: Table<'Skill'> = {
  ...heroSkills,
  ...eachTrick((foe, { target, every, name }, Level) => ({
    Name: name,
    Describle: describe(target),
    BaseID: trickId(foe) - 1,
    Icon: `skill_${target === 'Target' ? 'strike' : 'sweep'}_external`,
    Level,
    Type: 1,
    SkillType: 1,
    TriggerType: 4,
    TriggerValue: every[foe.id % every.length],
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
  ...eachTrick(({ key }, { target, damage }, level) =>
    castRow({ key, slot: 1, target, damage: Math.round(damage * growth[level - 1]) }),
  ),
};
