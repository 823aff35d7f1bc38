/** The world of the game as its writers keep it: people, shops, towns and scenes in five languages. */
import {
  AttackTargetType,
  BUFFS_WITH_RULES,
  BuffEffectType,
  SkillCategory,
  SkillTriggerType,
  SkillType,
} from '../kinds/fights';
import { namesIn, numbersIn } from '../kinds/members';
import { EnumAudioBG } from '../kinds/sounds';
import { PlotTriggerType } from '../kinds/story';
import type { Cell, SkillAttackRow } from '../rows';
import { tricks } from '../tables/tricks';
import type { Words } from '../words';
import { lookWords } from './lookWords';
import { listOf, numbersOf, readTable, wordsOf } from './readTable';

const SCHOOLS = ['internal', 'external', 'poison'] as const;
const CAMPS = ['decent', 'villain', 'neutral'] as const;
const QUALITIES = ['Rare', 'Epic', 'Legend'] as const;
const RANKS = ['small', 'strong', 'boss'] as const;
const CUT_INS = ['no', 'short', 'grand'] as const;
const SEASONS = ['spring', 'summer', 'autumn', 'winter'] as const;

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
  id: 'id',
  key: 'key',
  quality: QUALITIES,
  school: SCHOOLS,
  camp: CAMPS,
  from_town: readTable('towns').map(({ level }) => level),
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

/** The hero whom a table names by his key. */
export function heroCalled(key: string): HeroStory {
  const hero = heroes.find((one) => one.key === key);
  if (!hero) throw new Error(`heroes.tsv has no hero with the key ${key}`);
  return hero;
}

/** One of a hero's three skills: the first two work in fights, the third in the building that he runs. */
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
  /** "Target" when those who are struck get the buff, too. */
  also: string;
  /** Length of the buff, or "EntireFight". */
  seconds: string;
  name: Words;
  text: Words;
}

/** All heroes but Wen, who waits at the end of the road. They fight in the arena, and the shop has their shards. */
export const known: HeroStory[] = heroes.filter(({ fromTown }) => fromTown < 40);

const TRIGGERS = ['', ...namesIn(SkillTriggerType)];
const TARGETS = ['', ...namesIn(AttackTargetType)];
const BUFFS = ['', ...BUFFS_WITH_RULES.map((kind) => BuffEffectType[kind])];

const skillTexts = readTable('skillTexts', {
  building: ['', ...namesIn(SkillCategory)],
  trigger: TRIGGERS,
  target: TARGETS,
  buff: BUFFS,
});
/** What skills can do for a building. */
const atWork = new Set(skillTexts.map(({ building }) => building).filter(Boolean));

/** The description of a skill, put together from what the skill does. */
function skillText(row: Record<string, string>): Words {
  const building = atWork.has(row.category) ? row.category : '';
  const seconds = row.buff === 'AddHPPer' ? '' : row.seconds;
  const wanted = { building, trigger: row.trigger, target: row.target, buff: row.buff, seconds };
  const text = skillTexts.find((one) => Object.entries(wanted).every(([column, cell]) => one[column] === cell));
  const skill = `skill ${row.slot} of ${row.hero}`;
  if ((row.slot === '3') !== !!building)
    throw new Error(`skills.tsv: only the third skill is for buildings, not ${skill}`);
  if (!building && !row.cast) throw new Error(`skills.tsv does not say how ${skill} is cast`);
  const cells = Object.entries(wanted).map(([column, cell]) => `${column} "${cell}"`);
  if (!text) throw new Error(`skillTexts.tsv has no words for ${skill}: it lacks a line with ${cells.join(', ')}`);
  return wordsOf(text);
}

export const skills: SkillStory[] = readTable('skills', {
  hero: heroes.map(({ key }) => key),
  slot: ['1', '2', '3'],
  category: namesIn(SkillCategory),
  trigger: TRIGGERS,
  value: 'number?',
  cast: ['', ...namesIn(SkillType)],
  target: TARGETS,
  damage: 'number?',
  buff: BUFFS,
  strength: 'number?',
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

export type FoeRank = (typeof RANKS)[number];

export interface FoeStory {
  id: number;
  key: string;
  rank: FoeRank;
  /** The foe's skill beside his strike, a key of `tables/tricks.ts`. */
  trick: string;
  name: Words;
}

export const foes: FoeStory[] = readTable('foes', {
  id: 'id',
  key: 'key',
  rank: RANKS,
  trick: Object.keys(tricks),
}).map((row) => ({
  id: Number(row.id),
  key: row.key,
  rank: row.rank as FoeRank,
  trick: row.trick,
  name: wordsOf(row, 'name'),
}));

/** How a strike, a skill or a trick looks and sounds. Its cells are columns of `SkillAttack`. */
export interface LookStory {
  /** The key of the hero or foe. */
  key: string;
  /** 0 for the ordinary strike, otherwise the slot of the skill. */
  slot: number;
  /** How it is announced. */
  cutin: (typeof CUT_INS)[number];
  cells: Pick<SkillAttackRow, 'TrackType' | 'FlyEffectScale'> & Partial<SkillAttackRow>;
  /** The animation on a fighter who has the buff, and whether it is repeated. */
  buff: { animation: string; isLooped: boolean };
}

const told = ['key', 'slot', 'looks_like', 'cutin', 'BuffAnimation', 'BuffAnimationLoop'];
const cellOf = (text: string): Cell => (text === '' || Number.isNaN(Number(text)) ? text : Number(text));

export const looks: LookStory[] = readTable('looks', {
  key: [...heroes, ...foes].map(({ key }) => key),
  slot: ['0', '1', '2'],
  cutin: CUT_INS,
  ...lookWords,
}).map((row) => ({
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

export interface BuildingStory {
  id: number;
  key: string;
  school: School;
  name: Words;
  line: Words;
}

export const buildings: BuildingStory[] = readTable('buildings', { id: 'id', key: 'key', school: SCHOOLS }).map(
  (row) => ({
    id: Number(row.id),
    key: row.key,
    school: row.school as School,
    name: wordsOf(row, 'name'),
    line: wordsOf(row, 'line'),
  }),
);

export interface ChapterStory {
  id: number;
  season: string;
  name: Words;
  caption: Words;
}

export const chapters: ChapterStory[] = readTable('chapters', { id: 'id', season: SEASONS }).map((row) => ({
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

/** The numbers of the pieces of music. */
const MUSIC = numbersIn(EnumAudioBG).map(String);

export const towns: TownStory[] = readTable('towns', {
  level: 'id',
  buildings: { each: buildings.map(({ key }) => key) },
  places: { each: 'number' },
  walkers: { each: heroes.map(({ id }) => String(id)) },
  foes: { each: foes.map(({ id }) => String(id)) },
  music: MUSIC,
}).map((row) => {
  const [buildings, places] = [listOf(row.buildings), numbersOf(row.places)];
  if (buildings.length !== places.length) {
    throw new Error(`towns.tsv: town ${row.level} has ${buildings.length} buildings, but ${places.length} places`);
  }
  return {
    level: Number(row.level),
    town: wordsOf(row, 'town'),
    city: wordsOf(row, 'city'),
    buildings,
    places,
    walkers: numbersOf(row.walkers),
    foes: numbersOf(row.foes),
    music: Number(row.music),
  };
});

export interface SceneStory {
  id: number;
  town: number;
  starts: keyof typeof PlotTriggerType;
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

const sceneRows = readTable('scenes', {
  id: 'id',
  town: towns.map(({ level }) => String(level)),
  starts: namesIn(PlotTriggerType),
  building: 'number?',
});
const people = new Map([...foes, ...heroes].map(({ key, name }) => [key, name]));
const lines = readTable('lines', {
  scene: sceneRows.map(({ id }) => id),
  who: [...people.keys()],
  as: ['', ...Object.keys(disguises)],
  face: ['', 'quiet'],
});

export const scenes: SceneStory[] = sceneRows.map((row) => ({
  id: Number(row.id),
  town: Number(row.town),
  starts: row.starts as SceneStory['starts'],
  building: Number(row.building),
  lines: lines
    .filter((line) => line.scene === row.id)
    .map((line) => ({
      who: line.who,
      face: line.face,
      name: disguises[line.as] ?? people.get(line.who),
      text: wordsOf(line),
    })),
}));

/** What the opponents of the arena call themselves. */
export const arenaNames = readTable('arenaNames').map((row) => wordsOf(row));
