import { heroLevel } from '@content/economy/growth';
import { heroes, type Quality, towns } from '@content/story';
import { LevelBuilding } from '@content/tables/town';
import { MathUtils } from '@game/Common/MathUtils';
import { expect, it } from 'vitest';
import { quietly } from '../simulation/world';
import { Lab } from './Lab';

const some = (quality: Quality, count: number): string[] =>
  MathUtils.getRandomArrayElements(
    heroes.filter((hero) => hero.quality === quality).map(({ id }) => String(id)),
    count,
  );

it.each([
  [8, 1],
  [30, 4],
  [36, 4],
])(
  'the power over the guards of town %i tells who wins, for teams with as many legends as players have',
  (town, legends) => {
    const lab = quietly(() => new Lab(heroLevel(town), true));
    const house = towns[town - 1].places.find((place) => LevelBuilding[place].UnlockStyle === 2)!;
    const team = () => [...some('Legend', legends), ...some('Epic', 5 - legends)];
    const wins = (ratio: number) => quietly(() => lab.winsAt(ratio, 50, house, 5, team));
    expect(wins(0.65)).toBeLessThan(0.45);
    expect(wins(1.3)).toBeGreaterThan(0.8);
  },
);
