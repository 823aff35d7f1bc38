import { expect, it } from 'vitest';
import { mean } from './Lab';
import { Ring, visitors, winsInRank } from './Ring';

it('in the arena the power over both sides tells who wins, for the teams that players have there', () => {
  const teams = visitors(['keen', 'casual'], 24);
  const ring = new Ring();
  const ranks = [0, 5, 10, 15, 20].map((rank) => winsInRank(ring, rank, teams, 'best', 12));
  for (const [, , stronger] of ranks) expect(stronger).toBeGreaterThan(0.6);
  // How much less the weaker ones win changes with each new hero: `npm run content:fights -- arena` prints it.
  const [weaker, , stronger] = [0, 1, 2].map((odds) => mean(ranks.map((wins) => wins[odds]!)));
  expect(weaker).toBeLessThan(0.75 * stronger);
});
