import { FightMode } from '@game/rules/FightMode';
import { expect, it } from 'vitest';
import { mean } from './Lab';
import { mostLost, winsWhenShown } from './odds';
import { Ring, travels, winsInRank } from './Ring';

const { visitors, fights } = travels(['keen', 'casual'], 24);

it('in the arena the power over both sides tells who wins, for the teams that players have there', () => {
  const ring = new Ring();
  const ranks = [0, 5, 10, 15, 20].map((rank) => winsInRank(ring, rank, visitors, 'best', 12));
  for (const [, , stronger] of ranks) expect(stronger).toBeGreaterThan(0.6);
  // How much less the weaker ones win changes with each new hero: `npm run content:fights -- arena` prints it.
  const [weaker, , stronger] = [0, 1, 2].map((odds) => mean(ranks.map((wins) => wins[odds]!)));
  expect(weaker).toBeLessThan(0.75 * stronger);
});

it.each([
  ['journey', FightMode.WulinDuplicate],
  ['challenges', FightMode.Challenge],
])('after the first week the %s can be lost, and are won most of the time', (_, mode) => {
  const met = fights.filter((fight) => fight.mode === mode && fight.town > 20 && fight.ratio < 100);
  const wins = met.filter(({ isWon }) => isWon).length;
  expect(met.length).toBeGreaterThan(50);
  expect(wins / met.length).toBeGreaterThan(0.8);
  expect(wins / met.length).toBeLessThan(0.99);
});

it('whoever is shown stronger wins more often', () => {
  const [muchWeaker, , , stronger, muchStronger] = winsWhenShown(fights);
  expect(muchWeaker.share).toBeLessThan(0.6);
  expect(stronger.share).toBeGreaterThan(0.75);
  expect(muchStronger.share).toBeGreaterThan(0.9);
});

it('a player whose heroes grow more slowly than he travels wins most late houses, too', () => {
  const late = travels(['cards'], 32).fights.filter(({ mode, town }) => mode === FightMode.Occupy && town > 20);
  expect(late.filter(({ isWon }) => isWon).length / late.length).toBeGreaterThan(0.7);
  expect(mostLost(late)).toBeLessThan(6);
});
