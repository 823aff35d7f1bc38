/** Who stands in the way. */
import { fourDigits } from '../economy/growth';
import { parameters } from '../economy/parameters';
import { type FoeRank, foes, heroes, skills } from '../story';
import type { Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { body } from './body';
import { castRow, strikeRow } from './casts';
import { heroCasts, heroSkills, heroSkillTitles } from './skills';

/** Things that people throw, and who throws them. Whoever is not named here throws stones. */
const thrown: Record<string, readonly string[]> = {
  blade: ['lin', 'shards', 'opera', 'mask', 'raider'],
  arrow: ['bow', 'straw', 'flag', 'post', 'scarecrow'],
  needle: ['umbra', 'sleeve', 'moth', 'hedgehog'],
  coin: ['abacus', 'queen', 'rat'],
  note: ['pipa', 'zither', 'drum', 'lord', 'usher'],
  leaf: ['herb', 'snail', 'cat', 'ape'],
  bottle: ['gourd', 'taster', 'dye', 'sock', 'snake'],
  bun: ['belly', 'wok', 'supper', 'cake', 'grunt'],
  paper: ['ink', 'rank', 'sage', 'omen', 'puppet', 'watchman'],
  feather: ['hook', 'crane', 'kite', 'goose'],
  cracker: ['cracker', 'chili', 'hurry'],
  bowl: ['wen', 'scrub', 'match', 'chief'],
  drop: ['carp', 'boat', 'toad', 'camel', 'crab', 'fish', 'brolly'],
  spark: ['lamp', 'bee', 'ear', 'abbot'],
  snowball: ['snowman', 'wolf'],
};

export const weapons = [...Object.keys(thrown), 'stone'];
const flat = ['needle', 'arrow', 'paper', 'feather', 'note', 'drop', 'spark'];
const thingOf = (key: string) => weapons.find((weapon) => thrown[weapon]?.includes(key)) ?? 'stone';

/** One trick for each rank of foes, played every ten seconds. */
const tricks: Record<FoeRank, { id: number; target: string; damage: number; name: Words }> = {
  small: {
    id: 790011,
    target: 'Target',
    damage: 160,
    name: ['一头撞来', '一頭撞來', 'Head First', '頭から突撃', '머리부터 돌진'],
  },
  strong: {
    id: 790021,
    target: 'Enemy_Adjacency',
    damage: 110,
    name: ['左右开弓', '左右開弓', 'Left and Right', '右も左も', '좌우로 휘두르기'],
  },
  boss: {
    id: 790031,
    target: 'AllEneneis',
    damage: 80,
    name: ['谁都别走', '誰都別走', 'Not So Fast', '誰も帰さん', '아무도 못 간다'],
  },
};

const size: Record<FoeRank, number> = { small: 0.9, strong: 1, boss: 1.2 };

export const Monster: Table<'Monster'> = Object.fromEntries(
  foes.map((foe) => [
    foe.id,
    {
      Model: foe.key,
      ModelScale: size[foe.rank],
      mapIcon: `head_${foe.key}`,
      MonsterType: 0,
      AttackID: foe.id,
      DelayAttackTime: 0.3,
      AttackX: -60,
      AttackY: 100,
      SkillID1: tricks[foe.rank].id,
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

const allTricks = Object.values(tricks);

export const Skill: Table<'Skill'> = {
  ...heroSkills,
  ...Object.fromEntries(
    allTricks.map(({ id, target, name }) => [
      id,
      {
        Name: name,
        Describle: describe(target),
        BaseID: id - 1,
        Icon: `skill_${target === 'Target' ? 'strike' : 'sweep'}_external`,
        Level: 1,
        Type: 1,
        SkillType: 1,
        TriggerType: 4,
        TriggerValue: 10,
        AttackID: id,
      },
    ]),
  ),
};

export const SkillDescrib: Table<'SkillDescrib'> = {
  ...heroSkillTitles,
  ...Object.fromEntries(allTricks.map(({ id, name }) => [id - 1, { Name: name, NeedProcess: 1 }])),
};

export const SkillAttack: Table<'SkillAttack'> = {
  ...heroCasts,
  ...Object.fromEntries(
    [...heroes.map((hero) => [hero.id, hero.school] as const), ...foes.map((foe) => [foe.id, 'external'] as const)].map(
      ([id, school]) => {
        const key = [...heroes, ...foes].find((fighter) => fighter.id === id)?.key ?? '';
        const thing = thingOf(key);
        return [id, strikeRow(thing, school, !flat.includes(thing))];
      },
    ),
  ),
  ...Object.fromEntries(
    allTricks.map(({ id, target, damage }) => [
      id,
      castRow({ school: 'external', target, damage, isAbility: false, buff: 0, helps: false, heals: false }),
    ]),
  ),
};
