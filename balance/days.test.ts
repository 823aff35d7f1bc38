import { expect, it } from 'vitest';
import { people } from './simulation/habits';
import { News, poorDays } from './simulation/News';
import { Player } from './simulation/Player';

it.each(['keen', 'casual'] as const)('brings something new to a %s player on each of the first days', (name) => {
  const days = 12;
  expect(poorDays(new Player(people[name], 3).play({ days }).news, days)).toEqual([]);
});

it('misses a day without anything new, and one of the first week with a single thing', () => {
  const news = new News();
  const [town, scene] = [
    { kind: 'town', name: 'Thin Soup' },
    { kind: 'scene', name: 'Inky' },
  ] as const;
  for (let day = 1; day <= 10; day++) news.days.set(day, [town, scene]);
  news.days.set(3, [town]);
  news.days.set(8, [scene]);
  news.days.set(9, []);
  expect(poorDays(news, 11)).toEqual([3, 9, 11]);
});

it('takes one more rank for no news, and later misses only the third quiet day in a row', () => {
  const news = new News();
  for (let day = 1; day <= 30; day++) {
    news.days.set(day, [
      { kind: 'scene', name: 'Inky' },
      { kind: 'rank', name: 'Gold V' },
    ]);
  }
  for (const day of [10, 20, 21, 24, 25, 26]) news.days.set(day, [{ kind: 'rank', name: 'Gold IV' }]);
  expect(poorDays(news, 30)).toEqual([10, 26]);
  news.days.get(23)?.push({ kind: 'end', name: 'fireworks' });
  expect(poorDays(news, 30)).toEqual([10]);
});
