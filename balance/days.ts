/**
 * `npm run content:days` lists what is new on each of sixty days, for a player who looks in often and for one who looks
 * in now and then. It fails when the road gets dull: `poorDays` tells when. `npm run content:days -- casual 3` plays only
 * one of them, with another seed.
 */
import '@engine/testing/withoutPage';

import { people } from './simulation/habits';
import { NEWS, poorDays, quietDays } from './simulation/News';
import { Player } from './simulation/Player';

const DAYS = 60;
const players = ['keen', 'casual'] as const;

function report(name: (typeof players)[number], seed: number): boolean {
  const { news, hasArrived, towns } = new Player(people[name], seed).play({ days: DAYS, isFaithful: true });
  console.log(`\n${name}, with seed ${seed}: ${towns.length} towns${hasArrived ? ', all of the road' : ''}`);
  for (const [day, page] of news.days) {
    const kinds = NEWS.flatMap((kind) => {
      const names = page.filter((met) => met.kind === kind).map((met) => met.name);
      return names.length ? `${kind} ${names.join(', ')}` : [];
    });
    console.log(`day ${day}`.padStart(6), kinds.join('; ') || 'NOTHING');
  }
  console.log(`Nothing but routine on day ${quietDays(news, DAYS).join(', ') || 'none'}.`);
  const poor = poorDays(news, DAYS);
  if (poor.length) console.log(`Too little is new on day ${poor.join(', ')}.`);
  return !poor.length;
}

const [chosen, seed = '1'] = process.argv.slice(2);
const isRich = players.filter((name) => !chosen || name === chosen).map((name) => report(name, Number(seed)));
process.exit(isRich.every(Boolean) ? 0 : 1);
