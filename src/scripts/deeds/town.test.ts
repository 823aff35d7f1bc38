/*
 * Checks how buildings are taken over, fought for, upgraded, emptied of coins and staffed with
 * heroes. Each test starts from a new game with 100 coins, and the expected balances build on that
 * number. Buildings are looked up by ID at every use, so the same helpers also work after a
 * restart has loaded the game again.
 */
import type { LevelBuildingRow } from '@content/rows';
import { random } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { hear, newGame, restart } from '@game/testing/newGame';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import {
  collect,
  collectAll,
  isLucky,
  isOpenToFight,
  letLuckRest,
  planUpgrade,
  raise,
  recallHero,
  sendHero,
  takeOver,
} from './town';

const game = () => GameDataManager.Instance;
const house = (id: number) => game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(id)!;
const coins = () => game().Coin.toNumber();
const isMine = (id: number) => house(id).OccupyState === TerritoryBuildOccupyState.Occupied;

beforeEach(() => {
  newGame();
});
afterEach(() => vi.restoreAllMocks());

it('takes a house over and opens the next one, in one step that survives the page', () => {
  const heard = hear(GEvent.UpdateBuilding, GEvent.BuildingOccupyFinish);
  // One coin more than the player has: the refusal must change nothing and send no event.
  expect(takeOver(house(33001), 101)).toBeNull();
  expect([isMine(33001), coins(), heard]).toEqual([false, 100, []]);
  expect(takeOver(house(33001), 60)).toEqual({ next: '33002' });
  // The news of the next building comes last, after the bought one is already the player's.
  expect(heard).toEqual([
    ['UpdateBuilding', { ItemID: '33001' }],
    ['BuildingOccupyFinish', { ItemID: '33001' }],
    ['UpdateBuilding', { ItemID: '33002' }],
  ]);
  restart();
  // Despite its name, Locked is the state of the building that can be taken over next. The 40
  // coins are 100 less the price of 60.
  expect([isMine(33001), coins(), house(33002).OpenState]).toEqual([true, 40, TerritoryBuildOpenState.Locked]);
  takeOver(house(33002));
  // Without a price a takeover costs nothing, so the 40 coins stay; 33003 is the last building,
  // hence no next one.
  expect([takeOver(house(33003)), coins()]).toEqual([{ next: null }, 40]);
});

it('sends no hero alone against several guards', () => {
  const row = (guards: number) =>
    ({
      ...{ UnlockStyle: 2, Monster1ID: 21001, Monster1Star: 1, Monstet1Level: 1 },
      ...(guards > 1 && { Monster2ID: 21001, Monster2Star: 1, Monstet2Level: 1 }),
    }) as LevelBuildingRow;
  const open = () => [1, 2].map((guards) => isOpenToFight(row(guards)));
  // UnlockStyle 0 rules out a fight even against a single guard. With style 2 and no heroes, one
  // guard can be challenged but two can't.
  expect([isOpenToFight({ ...row(1), UnlockStyle: 0 }), ...open()]).toEqual([false, true, false]);
  for (const hero of [10001, 10002]) game().HeroData.AddHero(hero);
  expect(open()).toEqual([true, true]);
});

it('raises a house for the price of all its steps, or not at all', () => {
  takeOver(house(33001));
  // The price is one and a half times 101 and 202, each rounded up.
  game().Coin = 454;
  // The steps cost 152 and 303, together 455. With 454 not even the first step is taken, though
  // the coins would cover it.
  expect([raise(house(33001), 2), house(33001).Level, coins()]).toEqual([false, 1, 454]);
  game().Coin = 500;
  expect([raise(house(33001), 2), house(33001).Level, coins()]).toEqual([true, 3, 45]);
  game().Coin = '1e60';
  // Level 3 is the highest here, so no sum of coins helps; zero levels are refused as well.
  expect([raise(house(33001)), raise(house(33001), 0), house(33001).Level]).toEqual([false, false, 3]);
});

// The step from level n costs n coins. A greedy plan stops where a stage ends: from 49 it buys one
// level to reach 50, from 50 it goes on to 100 for 50 + 51 + ... + 99 = 3725. With 6 coins it pays
// 1 + 2 + 3 and stops, as the next step would make 10.
it.each([
  { level: 49, purse: 1e6, isGreedy: true, levels: 1, cost: 49, isPayable: true },
  { level: 50, purse: 1e6, isGreedy: true, levels: 50, cost: 3725, isPayable: true },
  { level: 1, purse: 6, isGreedy: true, levels: 3, cost: 6, isPayable: true },
  { level: 5, purse: 4, isGreedy: true, levels: 1, cost: 5, isPayable: false },
  { level: 5, purse: 5, isGreedy: false, levels: 1, cost: 5, isPayable: true },
  { level: 200, purse: 1e6, isGreedy: true, levels: 0, cost: 0, isPayable: true },
])('plans from level $level with $purse coins $levels levels for $cost', ({ level, purse, isGreedy, ...plan }) => {
  vi.spyOn(TerritoryUtils, 'MaxBuildingLevel', 'get').mockReturnValue(200);
  const any = { Level: level, GetBuildingUpgradeCost: (from: number) => new BigNumber(from) } as ItemModel_Building;
  const found = planUpgrade(any, new BigNumber(purse), isGreedy);
  expect({ ...found, cost: found.cost.toNumber() }).toEqual(plan);
});

describe('coins that lie ready', () => {
  beforeEach(() => {
    for (const id of [33001, 33002]) takeOver(house(id));
    house(33001).ProduceCoins();
  });

  it("are the player's once, a lucky one's three times", () => {
    // A load is 20 coins, so three times that is 60. The first call empties the house and the
    // second finds nothing.
    expect([collect(house(33001), 3).toNumber(), collect(house(33001), 3).toNumber(), coins()]).toEqual([60, 0, 160]);
  });

  it('come from every house that has some', () => {
    // House 33002 is the player's too but has produced nothing, so it is missing from the list.
    expect([collectAll().map(({ ItemID }) => ItemID), collectAll(), coins()]).toEqual([['33001'], [], 120]);
  });

  it('may be tripled now and then, but not twice in a minute', () => {
    const lucky = (roll: number, harvest = 5) => {
      random.replace(() => roll);
      return isLucky(new BigNumber(harvest));
    };
    // In the first towns coins are never tripled.
    expect(lucky(0)).toBe(false);
    vi.spyOn(game().ChapterData.GetCurrentChapter(), 'LevelIndex', 'get').mockReturnValue(3);
    // The roll must be below the chance: 0.09 wins and 0.1 doesn't. The last roll would win, but
    // there is no harvest to triple.
    const before = [lucky(0.09), lucky(0.1), lucky(0, 0)];
    letLuckRest();
    const after = lucky(0);
    game().ElapseUpdateSeconds(60);
    expect([...before, after, lucky(0)]).toEqual([true, false, false, false, true]);
    // With this purse no purchase or upgrade is out of reach, so the player has no use for more
    // coins.
    game().Coin = 1e12;
    expect(lucky(0)).toBe(false);
  });
});

it('lets a hero work in one house at a time, and tells what he is worth there', () => {
  for (const id of [33001, 33003]) takeOver(house(id));
  game().HeroData.AddHero(10002);
  game().HeroData.UpgradeHeroLevel(10002, 5);
  const worth = (change: ReturnType<typeof recallHero>) =>
    change && [change.LastOutput.toNumber(), change.NowOutput.toNumber(), change.wasAuto, change.isAuto];
  // The hero triples a load from 20 to 60 and makes the house start loads by itself. Sending him
  // to 33003 below takes him out of this house.
  expect(worth(sendHero(house(33001), '10002'))).toEqual([20, 60, false, true]);
  expect(worth(sendHero(house(33003), '10002'))).toEqual([60, 180, false, true]);
  expect(house(33001).IsAssignedHero()).toBe(false);
  expect(worth(recallHero(house(33003)))).toEqual([180, 60, true, false]);
  expect(recallHero(house(33003))).toBeNull();
});
