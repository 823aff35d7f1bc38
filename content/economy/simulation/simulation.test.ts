/*
 * Plays simulated games from fixed seeds, so that each run gives the same result, and checks the
 * pace and the outcome against bounds. Two tests let a player go on for days and read the times at
 * which towns were finished; the last sets up a single fight by hand.
 */
import { describe, expect, it } from 'vitest';
import { chances } from './chances';
import { fight } from './fights';
import { addHero, newGame } from './game';
import { people } from './habits';
import { Player } from './Player';

describe('the first days of a player', () => {
  it('lead through the first chapter at a good pace', () => {
    const player = new Player(people.keen, chances(1)).play(4);
    // Towns count from 1 here and times are in seconds, so done(4) reads towns[3].at in minutes.
    const done = (town: number) => player.towns[town - 1].at / 60;
    expect(player.decisions[0]).toBeLessThan(30);
    expect(done(1)).toBeLessThan(6);
    expect(done(4)).toBeGreaterThan(30);
    expect(done(4)).toBeLessThan(70);
    expect(player.towns.length).toBeGreaterThanOrEqual(10);
    expect(player.towns.length).toBeLessThan(16);
  });

  it.each(['clumsy', 'stubborn'] as const)('never get a %s player stuck', (name) => {
    const { towns, now } = new Player(people[name], chances(2)).play(15);
    expect(towns.length).toBeGreaterThanOrEqual(7);
    expect(now - towns[towns.length - 1].at).toBeLessThan(5 * 86400);
  });

  it('begin with a fight that Inky wins alone', () => {
    const won = Array.from({ length: 300 }, (_, seed) => {
      const game = newGame(chances(seed));
      addHero(game, 10013);
      game.lineupPlaces.add('A');
      return fight(game, game.config.LevelBuilding[33003]).won;
    });
    // At least 99 of 100 seeds must win.
    expect(won.filter(Boolean).length).toBeGreaterThanOrEqual(297);
  });
});
