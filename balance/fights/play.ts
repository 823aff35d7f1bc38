/**
 * `npm run content:fights` tells what fights are like, and writes one of them down. `npm run content:fights -- 30` does
 * so for heroes of level 30, `npm run content:fights -- arena` tells only who wins in the arena, and `npm run
 * content:fights -- modes` who wins the fights that simulated players meet on their way.
 */
import '@engine/testing/withoutPage';

import { heroLevel } from '@content/economy/growth';
import { modes } from '@content/economy/modes';
import { parameters } from '@content/economy/parameters';
import { HeroQuality } from '@content/kinds/heroes';
import { heroes, towns } from '@content/story';
import { GoldHeroPool, Hero, HeroStar } from '@content/tables/heroes';
import { LevelBuilding } from '@content/tables/town';
import { textTable } from '@content/texts';
import { numbers } from '@content/written';
import { init } from '@game/Common/i18n';
import { MathUtils } from '@game/Common/MathUtils';
import { BattleManager } from '@game/Fight/BattleManager';
import { FightMode } from '@game/rules/FightMode';
import { people } from '../simulation/habits';
import { type Fought, Player } from '../simulation/Player';
import { quietly } from '../simulation/world';
import { Chronicle } from './Chronicle';
import { anyGang, anyTeam, Lab, mean, PER_MARGIN, usualTeam } from './Lab';
import { mostLost, SHOWN, winsWhenShown } from './odds';
import { ODDS, Ring, travels, winsInRank } from './Ring';

const draw = MathUtils.getRandomArrayElements;
const percent = (share: number): string => `${(100 * share).toFixed(share < 0.1 ? 1 : 0)} %`;
const seconds = (length: number): string => `${length.toFixed(1)} s`;
const times = (factor: number): string => factor.toFixed(2);

const variance = (values: number[]): number => {
  const middle = mean(values);
  return values.reduce((sum, value) => sum + (value - middle) ** 2, 0) / (values.length - 1);
};

/** How far the average margins of several line-ups lie apart, without the part that comes from chance. */
const apart = (samples: number[][]): number =>
  variance(samples.map(mean)) - mean(samples.map((sample) => variance(sample) / sample.length));

/** The strengths of teams that are better than nine of ten, and than one of ten. */
function worthOfLineup(lab: Lab, reach: number): number {
  const teams = numbers(60).map(anyTeam);
  const margins = (strength: number) => teams.map((team) => lab.margins(60, reach * strength, team));
  const [weaker, same, stronger] = [0.9, 1, 1.1].map(margins);
  const perMargin = Math.log(1.1 / 0.9) / (mean(weaker.map(mean)) - mean(stronger.map(mean)));
  return Math.exp(2.56 * perMargin * Math.sqrt(Math.max(0, apart(same))));
}

/** How much better the best of six orders is than the worst. */
function worthOfOrder(lab: Lab, reach: number): number {
  const differences = numbers(60).map(() => {
    const [team, gang] = [anyTeam(), anyGang()];
    const even = reach * Math.exp(PER_MARGIN * mean(lab.margins(60, reach, team, gang)));
    return apart(numbers(6).map(() => lab.margins(50, even, draw(team, 5), gang)));
  });
  return Math.exp(2.53 * PER_MARGIN * Math.sqrt(Math.max(0, mean(differences))));
}

/** Each figure with what it should be. */
function figures(level: number): [name: string, wanted: string, figure: string][] {
  const lab = new Lab(level);
  const startedAt = process.cpuUsage().user;
  const team = () => usualTeam((level + parameters.hero.town.late) / parameters.hero.town.slope);
  const equals = lab.measure(800);
  const reckoned = (process.cpuUsage().user - startedAt) / 1e6;
  const watched = 800 * (equals.seconds + equals.bannerSeconds);
  const reach = lab.reach();
  const even = lab.measure(800, reach);
  return [
    ['length at 1X without banners', '14 to 18 s', seconds(equals.seconds)],
    ['the same when either side may win', '15 to 22 s', seconds(even.seconds)],
    ['banners', 'under 4 s', seconds(equals.bannerSeconds)],
    ['damage from skills', '55 to 75 %', percent(equals.fromSkills)],
    ['damage that healing undoes', '12 to 18 %', percent(equals.healed)],
    ['first fall, share of the length', '35 to 45 %', percent(equals.firstFall)],
    ['wins of players against equals', '85 to 99 %', percent(lab.measure(400, 1, team).wins)],
    ['strength held, 90th to 10th line-up', '1.25 to 1.4', times(worthOfLineup(lab, reach))],
    ['best to worst order of the same five', '1.10 to 1.15', times(worthOfOrder(lab, reach))],
    ['reckoned faster than watched', 'over 500', (watched / reckoned).toFixed(0)],
  ];
}

/** What a star more for one of five heroes adds to the margin. */
const worthOfStars = (strength: number): number => Math.log(strength) / 5 / PER_MARGIN;

/**
 * How many players have a hero in the best team that their cards allow, after ten, twenty and forty golden draws. A
 * hero who is drawn again gains a star.
 */
function sent(level: number): { name: string; share: number }[] {
  const worth = new Lab(level, true).worth(12000);
  const pool = Object.entries(GoldHeroPool);
  const chances = pool.map(([, { Heroprobability }]) => Heroprobability);
  const counts = new Map<string, number>();
  const players = 3000;
  for (let player = 0; player < players; player++) {
    const cards = new Map<string, number>();
    for (const _ of numbers([10, 20, 40][player % 3])) {
      const hero = pool[MathUtils.WeightRandom(chances)][0];
      cards.set(hero, (cards.get(hero) ?? 0) + 1);
    }
    const value = (hero: string): number => {
      const { BeginStar, MaxStar } = Hero[hero];
      const star = Math.min(Number(BeginStar) + cards.get(hero)! - 1, Number(MaxStar));
      const grown = Number(HeroStar[star].AttackMultiple) / Number(HeroStar[Number(BeginStar)].AttackMultiple);
      return worth.get(hero)! + worthOfStars(grown);
    };
    const team = [...cards.keys()].sort((one, other) => value(other) - value(one)).slice(0, 5);
    for (const hero of team) counts.set(hero, (counts.get(hero) ?? 0) + 1);
  }
  return heroes
    .filter(({ id }) => id in GoldHeroPool)
    .map(({ id, name }) => ({ name: name[2], share: (counts.get(String(id)) ?? 0) / players }))
    .sort((one, other) => other.share - one.share);
}

const guardedIn = (town: number): number[] =>
  towns[town - 1].places.filter((house) => LevelBuilding[house].UnlockStyle === 2);

const RATIOS = [0.6, 0.8, 0.9, 1, 1.1, 1.25, 1.5];

/**
 * How well the figures over both sides foretell a fight: the share of wins of such teams as players have, by how many
 * times as strong as the guards they are shown.
 */
function winsByPower(level: number): string {
  const lab = new Lab(heroLevel(level), true);
  const house = guardedIn(level)[0];
  return RATIOS.map((ratio) =>
    percent(lab.winsAt(ratio, 100, house, Math.min(5, level), () => usualTeam(level))).padStart(6),
  ).join('');
}

function courseOfOne(level: number): string[] {
  const lab = new Lab(level);
  const chronicle = new Chronicle();
  BattleManager.Instance.stage = chronicle;
  lab.wins(anyTeam(), anyGang());
  BattleManager.Instance.stage = null;
  return chronicle.lines;
}

/**
 * Who wins in each rank of the arena, by how many times as strong as his rival the player is shown. He comes with the
 * teams that simulated players have by then: with the one that the game chooses, or with his highest numbers.
 */
function printArena(): void {
  const days = 70;
  const { visitors: teams } = quietly(() => travels(['keen', 'casual', 'videos'], days));
  const ring = new Ring();
  const odds = ODDS.map((pair) => pair.join(' to ').padStart(13)).join('');
  console.log('\nWins in the arena of players who are shown so many times as strong as their rival');
  console.log(`${''.padEnd(9)}${'with the best team'.padStart(39)}${'with the most power'.padStart(39)}`);
  console.log(`${''.padEnd(9)}${odds}${odds}`);
  for (const rank of numbers(modes.arena.ranks, 0)) {
    const cells = (['best', 'mighty'] as const)
      .flatMap((whose) => winsInRank(ring, rank, teams, whose, 15))
      .map((share) => (share === undefined ? 'nobody' : percent(share)).padStart(13));
    console.log(`${`rank ${rank + 1}`.padEnd(9)}${cells.join('')}`);
  }
  const { Rare, Epic, Legend } = HeroQuality;
  console.log(
    `Arts of epic heroes make up for ${times(ring.worthOfArts(Epic, Rare))} times the power of rare ones,`,
    `those of legends for ${times(ring.worthOfArts(Legend, Epic))} times that of epic ones.`,
  );
}

/** The fights of each mode, with the share of them that those in `MATCHES` should win together. */
const MODES: [name: string, mode: FightMode, wanted: string][] = [
  ['houses', FightMode.Occupy, '80 to 95 %'],
  ['escorts', FightMode.Hubiao, '90 to 99 %'],
  ['arena', FightMode.Arena, '80 to 95 %'],
  ['journey', FightMode.WulinDuplicate, '85 to 95 %'],
  ['challenges', FightMode.Challenge, '88 to 96 %'],
];

/** Each is looked at alone: who travels quickly meets the same guards with weaker heroes. */
const TRAVELLERS = ['keen', 'videos', 'cards', 'patron', 'casual', 'oneSided'] as const;
/** Players of all schools who often meet their match. Patrons and casual players come with far stronger heroes. */
const MATCHES: readonly string[] = ['keen', 'videos', 'cards'];

const winsOf = (fights: readonly Fought[]) =>
  percent(fights.filter(({ isWon }) => isWon).length / Math.max(1, fights.length));

/** Who wins in each mode after the first week, by how many times as strong as the others he was shown. */
function printModes(): void {
  const [days, firstTown] = [75, 21];
  const odds = SHOWN.slice(1).map((to, index) => (to < Infinity ? `${SHOWN[index]} to ${to}` : `over ${SHOWN[index]}`));
  console.log(`\nWins from town ${firstTown} on, and how many fights there were, when shown so many times as strong`);
  console.log(`${''.padEnd(22)}${odds.map((text) => text.padStart(14)).join('')}   most lost in a row, wins of all`);
  const together: Fought[] = [];
  for (const who of TRAVELLERS) {
    const { fights } = quietly(() => new Player(people[who], 1).play({ days }));
    const late = fights.filter(({ town }) => town >= firstTown);
    if (MATCHES.includes(who)) together.push(...late);
    for (const [name, mode] of MODES) {
      const met = late.filter((fight) => fight.mode === mode);
      if (!met.length) continue;
      const cells = winsWhenShown(met).map(({ share, count }) => (count ? `${percent(share)} of ${count}` : '–'));
      console.log(
        `${who.padEnd(10)}${name.padEnd(12)}${cells.map((cell) => cell.padStart(14)).join('')}`,
        `${String(mostLost(met)).padStart(3)}  ${winsOf(met)}`,
      );
    }
  }
  console.log(`\nWins of ${MATCHES.join(', ')} together (wanted)`);
  for (const [name, mode, wanted] of MODES) {
    console.log(`${name.padEnd(12)}${winsOf(together.filter((fight) => fight.mode === mode))} (${wanted})`);
  }
}

function printFights(chosen: number[]): void {
  const levels = chosen.length ? chosen : [12, 60, 176];
  const columns = levels.map((level) => quietly(() => figures(level)));
  console.log(`${'level'.padEnd(50)}${levels.map((level) => String(level).padStart(10)).join('')}`);
  columns[0].forEach(([name, wanted], row) => {
    console.log(
      `${name.padEnd(37)}${wanted.padEnd(13)}${columns.map((column) => column[row][2].padStart(10)).join('')}`,
    );
  });
  const ranking = quietly(() => sent(levels[0]));
  const told = (from: number, to?: number) =>
    ranking
      .slice(from, to)
      .map(({ name, share }) => `${name} ${percent(share)}`)
      .join(', ');
  console.log(`\nIn so many best teams:\n  most ${told(0, 6)}\n  fewest ${told(-6)}`);
  console.log(
    `\nWins when shown so many times as strong\n          ${RATIOS.map((ratio) => String(ratio).padStart(6)).join('')}`,
  );
  for (const town of [3, 5, 10, 20, 30, 40]) {
    console.log(`${`town ${town}`.padEnd(10)}${quietly(() => winsByPower(town))}`);
  }
  console.log(`\nA fight at level ${levels[0]}\n${quietly(() => courseOfOne(levels[0])).join('\n')}`);
}

init('en', textTable('en'));
const wishes = process.argv.slice(2);
const parts = { modes: printModes, arena: printArena };
const named = Object.entries(parts).filter(([name]) => wishes.includes(name));
if (!named.length) printFights(wishes.map(Number));
for (const [, print] of wishes.length ? named : Object.entries(parts)) print();
