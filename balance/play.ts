/**
 * `npm run content:play` lets simulated players travel all forty towns and prints their pace.
 * `npm run content:play -- casual 3` plays only one of them, with another seed.
 */
import '@engine/testing/withoutPage';

import { GOODS, TOWNS_OF_CHAPTER } from './simulation/Diary';
import { type Habits, people } from './simulation/habits';
import { Player, type TownRecord } from './simulation/Player';

const middle = (values: number[]): number => [...values].sort((one, other) => one - other)[values.length >> 1] ?? 0;

function duration(seconds: number): string {
  if (seconds < 5400) return `${Math.round(seconds / 60)}m`;
  return seconds < 172800 ? `${(seconds / 3600).toFixed(1)}h` : `${(seconds / 86400).toFixed(1)}d`;
}

/** Head and width of each column. */
const columns: [head: string, width: number, cell: (town: TownRecord, index: number, player: Player) => string][] = [
  ['town', 4, ({ town }) => String(town)],
  ['done after', 10, ({ at }) => duration(at)],
  ['took', 6, ({ took }) => duration(took)],
  [
    'richer',
    6,
    ({ income }, index, { towns }) => (index > 0 ? `x${(income / towns[index - 1].income).toFixed(1)}` : ''),
  ],
  [
    'waited in play for',
    24,
    ({ waited }) => {
      const [longest] = [...waited].sort(([, one], [, other]) => other - one);
      return longest ? `${longest[0]} ${duration(longest[1])}` : '';
    },
  ],
  [
    'deeds a visit',
    13,
    ({ town }, _, { visits }) =>
      String(
        middle(
          visits
            .slice(1)
            .filter((one) => one.town === town)
            .map(({ deeds }) => deeds),
        ) || '',
      ),
  ],
  ['best hero', 9, ({ bestHero }) => (bestHero.level > 0 ? `${bestHero.level}*${bestHero.stars}` : '')],
  ['power/guards', 12, ({ besideGuards }) => besideGuards?.toFixed(2) ?? ''],
  ['escort', 6, ({ escortStage }) => String(escortStage)],
  ['tokens/min', 10, ({ tokensPerMinute }) => tokensPerMinute.toFixed(0)],
];

/** Minutes without anything to do in a visit, hour by hour, and how many different things there were. */
function reportVisits({ visits }: Player): void {
  const later = visits.slice(1);
  const hours = [...new Set(later.map(({ hour }) => hour))].sort((one, other) => one - other);
  for (let chapter = 1; chapter <= 4; chapter++) {
    const all = later.filter(({ town }) => Math.ceil(town / TOWNS_OF_CHAPTER) === chapter);
    if (all.length === 0) continue;
    const idle = hours.map((hour) => {
      const some = all.filter((one) => one.hour === hour).map((one) => one.idle / 60);
      return `${hour}h ${(some.reduce((sum, minutes) => sum + minutes, 0) / some.length).toFixed(1)}`;
    });
    const kinds = middle(all.map((one) => one.kinds));
    console.log(`Chapter ${chapter}: minutes without anything to do at ${idle.join(', ')}; ${kinds} kinds of deeds.`);
  }
}

/** Where the minutes of a visit went, and what they brought, deed by deed. */
function reportLeisure({ diary }: Player): void {
  for (const [number, { deeds, visits, left }] of diary.chapters) {
    const each = (amount: number) => (amount / visits).toFixed(2).replace(/\.?0+$/, '');
    console.log(`\nA visit in chapter ${number}, one of ${visits}: minutes, times, ${GOODS.join(', ')}`);
    for (const [deed, { seconds, times, gains }] of [...deeds].sort(
      ([, one], [, other]) => other.seconds - one.seconds,
    )) {
      const cells = [seconds / 60, times, ...GOODS.map((good) => gains[good])].map((amount) =>
        each(amount).padStart(8),
      );
      console.log(deed.padStart(12), ...cells);
    }
    console.log('left'.padStart(12), ' '.repeat(17), ...GOODS.map((good) => left[good].toFixed(1).padStart(8)));
  }
}

function report(name: string, player: Player): void {
  const { towns, decisions, fights } = player;
  const won = fights.filter(({ isWon }) => isWon).length;
  const early = decisions.map(({ at }) => at).filter((at) => at < 600);
  const gaps = early.map((at, index) => at - (early[index - 1] ?? 0)).sort((one, other) => one - other);
  console.log(`\n${name}: ${towns.length} towns${player.hasArrived ? ', all of the road' : ''}`);
  console.log(
    `First ten minutes: ${gaps.length} decisions, one every ${middle(gaps).toFixed(0)} s,`,
    `the longest pause ${Math.max(...gaps).toFixed(0)} s. Fights won ${won}, lost ${fights.length - won}.`,
  );
  console.log(`No visit without at least ${Math.min(...player.visits.map(({ deeds }) => deeds))} decisions.`);
  console.log(columns.map(([head, width]) => head.padStart(width)).join(' '));
  towns.forEach((town, index) => {
    console.log(columns.map(([, width, cell]) => cell(town, index, player).padStart(width)).join(' '));
  });
  console.log();
  reportVisits(player);
  reportLeisure(player);
}

const [chosen, seed = '1'] = process.argv.slice(2);
if (chosen && !(chosen in people))
  throw new Error(`Nobody is called ${chosen}, only ${Object.keys(people).join(', ')}`);
const players = Object.entries<Habits>(people).filter(([name]) => !chosen || name === chosen);
for (const [name, habits] of players) report(name, new Player(habits, Number(seed)).play({ days: 200 }));
