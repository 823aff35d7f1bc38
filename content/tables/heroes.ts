/** Heroes, their levels and stars, and where they come from. */
import { fourDigits, heroIncome, nice } from '../economy/growth';
import { parameters } from '../economy/parameters';
import { HeroStarCostType } from '../kinds/heroes';
import { type HeroStory, heroCalled, heroes, type Quality } from '../story';
import heroTexts from '../texts/hero';
import { compose, type Words, wordsFor } from '../words';
import { numbers, type Table, tableBy, tableOf, type Written } from '../written';
import { body } from './body';
import { companions } from './companions';
import { campNumber, qualityNumber, schoolNumber } from './people';
import { skillColumns } from './skills';

/** First and last star of each quality. All share the sheet `HeroStar`, one behind the other. */
const stars: Record<Quality, { first: number; last: number }> = {
  Rare: { first: 1101, last: 1102 },
  Epic: { first: 1103, last: 1110 },
  Legend: { first: 1111, last: 1121 },
};

/** Walking speed in pixels a second, for heroes who are slower or faster than others. */
const pace: Record<string, number> = { snail: 25, abbot: 40, carp: 60, belly: 70, cracker: 130, kite: 140, hurry: 170 };

export const Hero: Table<'Hero'> = Object.fromEntries(
  heroes.map((hero, index): [number, Written<'Hero'>] => [
    hero.id,
    {
      Name: hero.name,
      Title: hero.title,
      Greeting: hero.greeting,
      Icon: hero.key,
      mapIcon: `head_${hero.key}`,
      Model: hero.key,
      ModelScale: 1,
      Quality: qualityNumber[hero.quality],
      JobType: schoolNumber[hero.school],
      Camp: campNumber[hero.camp],
      BeginLevel: 1,
      BeginStar: stars[hero.quality].first,
      MaxStar: stars[hero.quality].last,
      SearchAttribute: (index % 5) + 1,
      BuildingTargetType: schoolNumber[hero.school],
      BuildingTargetID: '',
      MoveSpeed: pace[hero.key] ?? '',
      AttackID: hero.id,
      DelayAttackTime: 0.3,
      AttackX: -60,
      AttackY: 120,
      ...skillColumns(hero.key),
    },
  ]),
);

/** A legend with all its stars stops at this level. */
const TOP_LEVEL = 370;

function levelRows(): Table<'HeroLevelUp'> {
  const { cost } = parameters.hero;
  return tableOf(numbers(TOP_LEVEL), (level) => {
    const search = fourDigits(0.1 + 0.001 * level);
    return {
      ...body(level),
      CritRate: 0.1,
      CritDamage: 0.5,
      MissRate: 0.03,
      IncomeMultiple: Number(heroIncome(level).toFixed(2)),
      CostNum: nice(cost.slope * level + cost.curve * level ** cost.power),
      // Small enough that five quick heroes together can't shorten an expedition to nothing.
      SearchTime: fourDigits(0.02 + 0.0002 * level),
      SearchMoney: search,
      SearchToken: search,
      SearchGold: search,
      SearchHeroObb: search,
    };
  });
}

export const HeroLevelUp = levelRows();

/** Which copies a star costs: those of the hero, or of others of his school. */
const Copies = {
  ofTheHero: HeroStarCostType.Self,
  ofRareHeroes: HeroStarCostType.RareAndType,
  ofEpicHeroes: HeroStarCostType.EpicAndType,
};
type StarCost = [whose: HeroStarCostType, count: number][];

interface StarStep {
  /** Stars that the step stands for, and how many the quality can have. */
  star: number;
  of: number;
  topLevel: number;
  income: number;
  yuanbao: number;
  cards: StarCost;
}

function starRow({ star, of, topLevel, income, yuanbao, cards }: StarStep): Written<'HeroStar'> {
  const strength = fourDigits(income ** parameters.star.strength);
  const search = fourDigits(1 + 0.05 * (star - 1));
  const costs = cards.flatMap(([whose, count], index) => [
    [`Cost${index + 1}Type`, whose],
    [`Cost${index + 1}Num`, count],
  ]);
  return {
    StarNum: star,
    MaxStar: of,
    MaxLevel: topLevel,
    IncomeMultiple: fourDigits(income),
    AttackMultiple: strength,
    DefenceMultiple: strength,
    HPMultiple: strength,
    CostNum: yuanbao || '',
    SearchTime: search,
    SearchMoney: search,
    SearchToken: search,
    SearchGold: search,
    SearchHeroObb: search,
    ...Object.fromEntries(costs),
  };
}

function starRows(): Table<'HeroStar'> {
  const grow = parameters.star.income;
  const rare: StarStep[] = [
    { star: 1, of: 2, topLevel: parameters.hero.firstTop, income: 1.5, yuanbao: 20, cards: [[Copies.ofTheHero, 1]] },
    { star: 2, of: 2, topLevel: 180, income: 2, yuanbao: 0, cards: [] },
  ];
  const epic = numbers(8).map((step): StarStep => {
    const cards: StarCost = [[Copies.ofTheHero, step > 4 ? 2 : 1]];
    if (step > 1) cards.push([Copies.ofRareHeroes, Math.min(4, step)]);
    const more = step < 8;
    const income = 2.5 * grow ** (step - 1);
    return {
      star: step + 2,
      of: 10,
      topLevel: 160 + 18 * step,
      income,
      yuanbao: more ? 30 * step : 0,
      cards: more ? cards : [],
    };
  });
  const legend = numbers(11).map((step): StarStep => {
    const cards: StarCost = [
      step % 3 > 0 ? [Copies.ofEpicHeroes, 1 + step] : [Copies.ofTheHero, 1],
      [Copies.ofRareHeroes, 2 + Math.ceil(step / 2)],
    ];
    const more = step < 11;
    const income = 4 * grow ** (step - 1);
    return {
      star: step + 4,
      of: 15,
      topLevel: 183 + 17 * step,
      income,
      yuanbao: more ? 50 * step : 0,
      cards: more ? cards : [],
    };
  });
  const steps = [...rare, ...epic, ...legend];
  return tableOf(numbers(steps.length, stars.Rare.first), (_, index) => starRow(steps[index]));
}

export const HeroStar = starRows();

const schoolNames: Words[] = [
  ['任意门派', '任意門派', 'any school', 'どの流派でも', '모든 갈래'],
  wordsFor(heroTexts.Internal),
  wordsFor(heroTexts.External),
  wordsFor(heroTexts.Posion),
];

const wishName: Words = ['{0}·{1}', '{0}·{1}', '{0} · {1}', '{0}・{1}', '{0} · {1}'];

const wishes = [
  { quality: 4, name: wordsFor(heroTexts.Epic), anySchool: 10, oneSchool: 15 },
  { quality: 5, name: wordsFor(heroTexts.Legend), anySchool: 60, oneSchool: 80 },
] as const;

export const HeroExchange: Table<'HeroExchange'> = Object.fromEntries(
  wishes.flatMap((wish, row) =>
    schoolNames.map((school, job): [number, Written<'HeroExchange'>] => [
      1 + row * 4 + job,
      {
        Desc: compose(wishName, wish.name, school),
        Quality: wish.quality,
        JobType: job,
        Camp: 0,
        CostNum: job === 0 ? wish.anySchool : wish.oneSchool,
      },
    ]),
  ),
);

/** Portraits that a player may choose. Everybody begins with the first. */
const faces = [
  { id: 1301, hero: 'ink' },
  { id: 1302, hero: 'wok' },
  { id: 1303, hero: 'lin' },
  { id: 1304, hero: 'umbra' },
  { id: 1305, hero: 'bow' },
  { id: 1306, hero: 'straw' },
  { id: 1307, hero: 'belly' },
  { id: 1308, hero: 'herb' },
  { id: 1309, hero: 'cracker' },
  { id: 1310, hero: 'abacus' },
  { id: 1311, hero: 'sleeve' },
  { id: 1312, hero: 'sage' },
];

export const Headportrait: Table<'Headportrait'> = tableBy(faces, ({ hero }) => ({
  Icon: `head_${heroCalled(hero).key}`,
}));

/** Heroes who join at a town's gate are not in the chests: tasks count on the copies that come with them. */
const drawn = heroes.filter((hero) => !Object.values(companions).some((companion) => companion.hero === hero.id));

function chest(chances: readonly number[]): Table<'GoldHeroPool'> {
  const weight = ({ quality }: HeroStory) => {
    const share = chances[qualityNumber[quality] - 3];
    return Math.round((share * 1000) / drawn.filter((other) => other.quality === quality).length);
  };
  return Object.fromEntries(
    drawn.map((hero) => [hero.id, { Heroprobability: weight(hero), UnlockLevel: hero.fromTown }]),
  );
}

export const GoldHeroPool = chest(parameters.chest.gold);
export const BestHeroPool = chest(parameters.chest.supreme);
