/** The world of the game as its writers keep it: people, shops, towns and scenes in five languages. */
import {
  AttackTargetType,
  BUFFS_WITH_RULES,
  BuffEffectType,
  SkillCategory,
  SkillTriggerType,
  SkillType,
} from '../kinds/fights';
import type { Cell, SkillAttackRow } from '../rows';
import type { Words } from '../words';
import { lookWords } from './lookWords';
import { listOf, namesOf, numbersOf, readTable, wordsOf } from './readTable';

const SCHOOLS = ['internal', 'external', 'poison'] as const;
const CAMPS = ['decent', 'villain', 'neutral'] as const;
const QUALITIES = ['Rare', 'Epic', 'Legend'] as const;
const RANKS = ['small', 'strong', 'boss'] as const;
const CUT_INS = ['no', 'short', 'grand'] as const;
const SCENE_STARTS = ['LevelStart', 'LevelEnd', 'LevelClickBuild'] as const;

export type School = (typeof SCHOOLS)[number];
export type Camp = (typeof CAMPS)[number];
export type Quality = (typeof QUALITIES)[number];

export interface HeroStory {
  id: number;
  /** Name of all pictures of the hero. */
  key: string;
  quality: Quality;
  school: School;
  camp: Camp;
  /** Town from which the hero can join by a draw. */
  fromTown: number;
  name: Words;
  title: Words;
  character: Words;
  greeting: Words;
}

export const heroes: HeroStory[] = readTable('heroes', {
  id: 'number',
  quality: QUALITIES,
  school: SCHOOLS,
  camp: CAMPS,
  from_town: 'number',
}).map((row) => ({
  id: Number(row.id),
  key: row.key,
  quality: row.quality as Quality,
  school: row.school as School,
  camp: row.camp as Camp,
  fromTown: Number(row.from_town),
  name: wordsOf(row, 'name'),
  title: wordsOf(row, 'title'),
  character: wordsOf(row, 'character'),
  greeting: wordsOf(row, 'greeting'),
}));

/** One of a hero's three skills: two for fights, the third for the building that the hero runs. */
export interface SkillStory {
  hero: string;
  slot: 1 | 2 | 3;
  category: keyof typeof SkillCategory;
  trigger: keyof typeof SkillTriggerType | '';
  value: number;
  cast: keyof typeof SkillType | '';
  target: keyof typeof AttackTargetType | '';
  /** Percent of the hero's attack. */
  damage: number;
  buff: keyof typeof BuffEffectType | '';
  strength: number;
  /** "Target" when those who are struck get the buff as well. */
  also: string;
  /** Length of the buff, or "EntireFight". */
  seconds: string;
  name: Words;
  text: Words;
}

const skillTexts = readTable('skillTexts');

/** Everybody but her who waits at the end of the road: they fight in the arena, and the shop has their shards. */
export const known: HeroStory[] = heroes.filter(({ fromTown }) => fromTown < 40);

/** What a skill does decides how it is described. */
function skillText(row: Record<string, string>): Words {
  const building = row.slot === '3' ? row.category : '';
  const seconds = row.buff === 'AddHPPer' ? '' : row.seconds;
  const text = skillTexts.find(
    (one) =>
      one.building === building &&
      one.trigger === row.trigger &&
      one.target === row.target &&
      one.buff === row.buff &&
      one.seconds === seconds,
  );
  if (!text) throw new Error(`skillTexts.tsv does not say what skill ${row.slot} of ${row.hero} does`);
  return wordsOf(text);
}

export const skills: SkillStory[] = readTable('skills', {
  hero: heroes.map(({ key }) => key),
  slot: ['1', '2', '3'],
  category: namesOf(SkillCategory),
  trigger: namesOf(SkillTriggerType),
  value: 'number',
  cast: namesOf(SkillType),
  target: namesOf(AttackTargetType),
  damage: 'number',
  buff: ['', ...BUFFS_WITH_RULES.map((kind) => BuffEffectType[kind])],
  strength: 'number',
  also: ['', 'Target'],
}).map((row) => ({
  hero: row.hero,
  slot: Number(row.slot) as 1 | 2 | 3,
  category: row.category as SkillStory['category'],
  trigger: row.trigger as SkillStory['trigger'],
  value: Number(row.value),
  cast: row.cast as SkillStory['cast'],
  target: row.target as SkillStory['target'],
  damage: Number(row.damage),
  buff: row.buff as SkillStory['buff'],
  strength: Number(row.strength),
  also: row.also,
  seconds: row.seconds,
  name: wordsOf(row, 'name'),
  text: skillText(row),
}));

/** How a strike, a skill or a trick looks and sounds. Its cells are columns of `SkillAttack`. */
export interface LookStory {
  /** Whose it is. */
  key: string;
  /** 0 for the strike that he repeats. */
  slot: number;
  /** How it is announced. */
  cutin: (typeof CUT_INS)[number];
  cells: Pick<SkillAttackRow, 'TrackType' | 'FlyEffectScale'> & Partial<SkillAttackRow>;
  /** What those show who carry its buff, and whether it goes on. */
  buff: { animation: string; isLooped: boolean };
}

const told = ['key', 'slot', 'looks_like', 'cutin', 'BuffAnimation', 'BuffAnimationLoop'];
const cellOf = (text: string): Cell => (text === '' || Number.isNaN(Number(text)) ? text : Number(text));

export const looks: LookStory[] = readTable('looks', { slot: 'number', cutin: CUT_INS, ...lookWords }).map((row) => ({
  key: row.key,
  slot: Number(row.slot),
  cutin: row.cutin as LookStory['cutin'],
  cells: Object.fromEntries(
    Object.entries(row)
      .filter(([column]) => !told.includes(column))
      .map(([column, text]) => [column, cellOf(text)]),
  ) as unknown as LookStory['cells'],
  buff: { animation: row.BuffAnimation, isLooped: row.BuffAnimationLoop === '1' },
}));

export type FoeRank = (typeof RANKS)[number];

export interface FoeStory {
  id: number;
  key: string;
  rank: FoeRank;
  /** What he has learned beside his strike, a key of `tables/tricks.ts`. */
  trick: string;
  name: Words;
}

export const foes: FoeStory[] = readTable('foes', { id: 'number', rank: RANKS }).map((row) => ({
  id: Number(row.id),
  key: row.key,
  rank: row.rank as FoeRank,
  trick: row.trick,
  name: wordsOf(row, 'name'),
}));

export interface BuildingStory {
  id: number;
  key: string;
  school: School;
  name: Words;
  line: Words;
}

export const buildings: BuildingStory[] = readTable('buildings', { id: 'number', school: SCHOOLS }).map((row) => ({
  id: Number(row.id),
  key: row.key,
  school: row.school as School,
  name: wordsOf(row, 'name'),
  line: wordsOf(row, 'line'),
}));

export interface ChapterStory {
  id: number;
  season: string;
  name: Words;
  caption: Words;
}

export const chapters: ChapterStory[] = readTable('chapters').map((row) => ({
  id: Number(row.id),
  season: row.season,
  name: wordsOf(row, 'name'),
  caption: wordsOf(row, 'caption'),
}));

export interface TownStory {
  level: number;
  town: Words;
  city: Words;
  /** Keys of its buildings in the order in which they open, and their places on the map. */
  buildings: string[];
  places: number[];
  /** Ids of the heroes who are seen there. */
  walkers: number[];
  foes: number[];
  music: number;
}

export const towns: TownStory[] = readTable('towns', {
  level: 'number',
  buildings: buildings.map(({ key }) => key),
  places: 'number',
  walkers: heroes.map(({ id }) => String(id)),
  foes: foes.map(({ id }) => String(id)),
  music: 'number',
}).map((row) => ({
  level: Number(row.level),
  town: wordsOf(row, 'town'),
  city: wordsOf(row, 'city'),
  buildings: listOf(row.buildings),
  places: numbersOf(row.places),
  walkers: numbersOf(row.walkers),
  foes: numbersOf(row.foes),
  music: Number(row.music),
}));

export type SceneStart = (typeof SCENE_STARTS)[number];

export interface SceneStory {
  id: number;
  town: number;
  starts: SceneStart;
  /** Place of the building that starts the scene when it is tapped. */
  building: number;
  /** `face` is "quiet" where a smile would be out of place. */
  lines: { who: string; face: string; name: Words; text: Words }[];
}

/** People who speak under another name than the one that their picture has. */
const disguises: Record<string, Words> = {
  twig: ['小棍', '小棍', 'Twig', '小枝', '막대'],
  echo: ['远处的回声', '遠處的回聲', 'A Late Echo', '遅れたこだま', '늦은 메아리'],
};

const lines = readTable('lines');
const nameOf = (key: string): Words => {
  const person = heroes.find((hero) => hero.key === key) ?? foes.find((foe) => foe.key === key);
  if (!person) throw new Error(`lines.tsv: nobody is called ${key}`);
  return person.name;
};

export const scenes: SceneStory[] = readTable('scenes', {
  id: 'number',
  town: 'number',
  starts: SCENE_STARTS,
  building: 'number',
}).map((row) => ({
  id: Number(row.id),
  town: Number(row.town),
  starts: row.starts as SceneStart,
  building: Number(row.building),
  lines: lines
    .filter((line) => line.scene === row.id)
    .map((line) => ({
      who: line.who,
      face: line.face,
      name: disguises[line.as] ?? nameOf(line.who),
      text: wordsOf(line),
    })),
}));

/** What the opponents of the arena call themselves. */
export const arenaNames = readTable('arenaNames').map((row) => wordsOf(row));
