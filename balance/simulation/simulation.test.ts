/*
 * Plays simulated games that last for days and holds their course to bounds, so that a change in
 * tables or rules that makes progress too quick, too slow or stuck fails here. Most cases give
 * `Player` a set of habits and a fixed seed, let it play some days, and read the times and counts
 * that it recorded. The last one skips the player and fights directly in a fresh game.
 */
import { whim } from '@engine';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { describe, expect, it } from 'vitest';
import { fight, houseFight } from './fights';
import { people } from './habits';
import { chapter, own } from './hands';

import { Player } from './Player';
import { beginGame } from './world';

describe('the first days of a player', () => {
  it('lead through the first chapter at a good pace', () => {
    const player = new Player(people.keen, 1).play({ days: 4 });
    // Towns count from 1 and the list from 0; `at` is in seconds, so the bounds below are minutes.
    const done = (town: number) => player.towns[town - 1].at / 60;
    expect(player.decisions[0].at).toBeLessThan(30);
    expect(done(1)).toBeLessThan(10);
    expect(done(5)).toBeGreaterThan(45);
    expect(done(5)).toBeLessThan(120);
    // Later visits are left out, because the hours between them would count as pauses.
    const moments = player.decisions.map(({ at }) => at).filter((at) => at < people.keen.firstVisit);
    // Moments 5, 20 and 50 give pauses of 15 and 30.
    const pauses = moments.slice(1).map((at, index) => at - moments[index]);
    expect(Math.max(...pauses)).toBeLessThan(120);
    expect(player.towns.length).toBeGreaterThanOrEqual(10);
    expect(player.towns.length).toBeLessThan(16);
    expect(Math.min(...player.visits.map(({ deeds }) => deeds))).toBeGreaterThan(3);
  });

  it('are quicker, and as full of decisions, for a player who buys everything', () => {
    const { towns, visits } = new Player(people.patron, 1).play({ days: 5 });
    expect(towns.length).toBeGreaterThanOrEqual(16);
    expect(towns.length).toBeLessThan(20);
    expect(Math.min(...visits.map(({ deeds }) => deeds))).toBeGreaterThan(15);
  });

  it.each(['clumsy', 'stubborn'] as const)('never get a %s player stuck', (name) => {
    const { towns, now } = new Player(people[name], 2).play({ days: 15 });
    expect(towns.length).toBeGreaterThanOrEqual(7);
    expect(now - towns[towns.length - 1].at).toBeLessThan(5 * 86400);
  });

  it('are the same again with the same seed, even if the dice of pictures fell differently', () => {
    const course = () => {
      const { towns, decisions, fights } = new Player(people.videos, 5).play({ days: 2 });
      return { towns, decisions, fights };
    };
    const before = course();
    // Were `whim` used for anything that matters, these extra draws would change the second
    // course.
    for (let spark = 0; spark < 100; spark++) whim.next();
    expect(course()).toEqual(before);
  });

  it('begin with a fight that Inky wins alone', () => {
    beginGame(1);
    own().HeroData.AddHero(10013);
    own().GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(0);
    const guarded = houseFight(chapter().GetBuildingItemModelByID(33003)!);
    const won = Array.from({ length: 300 }, () => fight(guarded).isWon);
    expect(won.filter(Boolean).length).toBeGreaterThanOrEqual(297);
  });
});
