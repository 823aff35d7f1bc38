import { heroLevel } from '@content/economy/growth';
import { towns } from '@content/story';
import { LevelBuilding } from '@content/tables/town';
import { expect, it } from 'vitest';
import { quietly } from '../simulation/world';
import { Lab, usualTeam } from './Lab';

const guardedIn = (town: number) => towns[town - 1].places.filter((place) => LevelBuilding[place].UnlockStyle === 2);

it.each([8, 30, 36])('the power over the guards of town %i tells who wins, for such teams as players have', (town) => {
  const lab = quietly(() => new Lab(heroLevel(town), true));
  const [house] = guardedIn(town);
  const wins = (ratio: number) => quietly(() => lab.winsAt(ratio, 50, house, 5, () => usualTeam(town)));
  expect(wins(0.65)).toBeLessThan(0.45);
  expect(wins(1.3)).toBeGreaterThan(0.8);
});

it('whoever is a little weaker wins most fights in town 7, where several foes pick the same hero', () => {
  const lab = quietly(() => new Lab(heroLevel(7), true));
  const [house] = guardedIn(7);
  expect(quietly(() => lab.winsAt(0.9, 150, house, 5, () => usualTeam(7)))).toBeGreaterThan(0.62);
});
