/*
 * Plays through opening a chest and pricing it, against the real tables and a new game for each
 * test. The tests share one built set of tables and one game singleton, so state is set by writing
 * straight into the save data. Most draws pass no price and cost nothing, which allows samples big
 * enough to measure chances. Two counters decide what a draw brings: one for the scripted first
 * heroes, shared by both chests, and one for each chest that counts towards its promised hero.
 * Tests of chance have to get past the first and often hold back the second.
 */
import { ConfigType } from '@content/ConfigType';
import { MUST_GET_WITHIN } from '@content/economy/chances';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality } from '@content/kinds/heroes';
import { buildPackage } from '@content/package';
import { random, system } from '@engine';
import { ConfigManager, type ConfigPackage } from '@game/Common/ConfigManager';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { Offer } from '@game/GameData/Items/SaveData_Shop';
import { hear, newGame, restart } from '@game/testing/newGame';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { type ChestOffer, chestPrice, chests, openChest } from './draws';
import type { Goods } from './purse';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
const shop = () => game().ShopData;
const silverKeys = (amount: number): Goods => ({ kind: ItemGoodsType.SilverKey, amount });
const quality = (hero: string | number) => game().HeroData.GetHeroQualiyByID(hero);
/** Draws without paying, and returns the heroes' ids. */
const draw = (chest: ChestOffer, count = 1) => openChest(chest, count)!.map(({ ItemID }) => Number(ItemID));

beforeEach(() => {
  newGame({}, tables);
  // With a fixed seed the samples below are the same on each run, so a tolerance is met either way
  // or missed either way.
  random.seed(1);
});
afterEach(() => {
  random.replace();
  // The platform outlives a test; left at native, it would bring the app's discount into later
  // prices.
  system.platform = 'browser';
});

const SCRIPTED = [10014, 10027, 10011, 10013];

it('gives every player the same first four heroes, from whichever chest', () => {
  // The ten draws run from scripted heroes into random ones, so only their first two are compared.
  expect([...draw(Offer.GoldChest), ...draw(Offer.SupremeChest), ...draw(Offer.GoldChest, 10).slice(0, 2)]).toEqual(
    SCRIPTED,
  );
});

it('pays, gives and tells in one step; a purse that is too light stays as it is', () => {
  game().AddItem(ItemGoodsType.SilverKey, 3);
  const heard = hear(GEvent.DrawHeros, GEvent.DrawHerosTask);
  // Payment comes before any change in `openChest`, so ten keys asked of three leave the keys, the
  // counters and the listeners untouched.
  expect(openChest(Offer.GoldChest, 10, silverKeys(10))).toBeNull();
  expect([game().GetItemNum(410004), heard.length]).toEqual([3, 0]);
  openChest(Offer.GoldChest, 1, silverKeys(1));
  expect([game().GetItemNum(410004), game().HeroData.GetHeroNumByID(SCRIPTED[0])]).toEqual([2, 1]);
  expect(heard.map(([name]) => name)).toEqual(['DrawHeros', 'DrawHerosTask']);
  // A paid draw doesn't use up the free one.
  expect(shop().FindItem(Offer.GoldChest)).toMatchObject({ DailyRecieveTimes_AD: 0, DailyRecieveTimes_Total: 1 });
});

it('is full of surprises, but not of heroes who have come as a gift', () => {
  const [known, unknown] = SCRIPTED;
  game().AddItem(ItemGoodsType.Hero, 1, known);
  draw(Offer.GoldChest, 2);
  // Both heroes come from the two scripted draws. The first was already owned, and its mark as new
  // is cleared before the chest gives it again.
  expect([known, unknown].map((hero) => game().HeroData.IsNewHero(hero))).toEqual([false, true]);
});

describe.each([
  ['the golden chest', Offer.GoldChest],
  ['the supreme chest', Offer.SupremeChest],
] as const)('%s', (_name, chest) => {
  beforeEach(() => {
    game().ChapterData.GetCurrentChapter().LevelID = 32040;
    // Four draws use up the scripted heroes, but they also count towards the promise, hence the
    // reset after them. The level must be far enough along to unlock the whole pool, since the
    // chances are compared with all its rows.
    draw(chest, 4);
    shop().FindItem(chest).MustGetIndex = 0;
  });

  it('has the chances of its table', () => {
    const counts: Record<string, number> = {};
    const DRAWS = 100_000;
    for (let drawn = 0; drawn < DRAWS; drawn += 1) {
      // Without this the promised hero would change the chances.
      shop().FindItem(chest).MustGetIndex = 0;
      const [hero] = draw(chest);
      counts[hero] = (counts[hero] ?? 0) + 1;
    }
    const pool = ConfigManager.Instance.GetConfigSheetByType(chests[chest].pool)!;
    const sum = Object.values(pool).reduce((total, { Heroprobability }) => total + Heroprobability, 0);
    for (const [hero, { Heroprobability }] of Object.entries(pool)) {
      const expected = (Heroprobability / sum) * DRAWS;
      // Five standard deviations of a count: a hero expected 2500 times may be off by less than
      // 250.
      expect(Math.abs((counts[hero] ?? 0) - expected)).toBeLessThan(5 * Math.sqrt(expected));
    }
  });

  it.each([1, 10])('gives what it tells, %i at a time', (together) => {
    const DRAWS = 200_000;
    // The promise is left running here, so the shares include promised heroes, as the told figures
    // must.
    const heroes = Array.from({ length: DRAWS / together }, () => draw(chest, together)).flat();
    const told = String(ConfigManager.Instance.GetConfigByType(ConfigType.ShopItem, chest)!.Probability).split(';');
    [HeroQuality.Rare, HeroQuality.Epic, HeroQuality.Legend].forEach((wanted, index) => {
      const share = (100 * heroes.filter((hero) => quality(hero) === wanted).length) / DRAWS;
      // Five standard deviations in percentage points: a share of 10 over 200,000 draws gives
      // about 0.34.
      const luck = 5 * Math.sqrt((share * (100 - share)) / DRAWS);
      expect(Math.abs(share - Number(told[index]))).toBeLessThan(0.05 + luck);
    });
  });

  it('keeps its promise, also when the game is started anew in between', () => {
    let waited = 0;
    for (let drawn = 0; drawn < 300; drawn += 1) {
      const promisedWithin = shop().GetLastMustNum(chest);
      expect(promisedWithin).toBe(MUST_GET_WITHIN - waited);
      const [hero] = draw(chest);
      // Mirrors the chest's own counter: a hero of the promised quality starts it again even when
      // it came by luck.
      waited = quality(hero) === chests[chest].promised ? 0 : waited + 1;
      expect(waited).toBeLessThan(MUST_GET_WITHIN);
      if (drawn % 7 === 0) restart(tables);
    }
  });
});

it('holds only heroes whom the road has reached, but for the draw that is promised', () => {
  const pool = structuredClone(tables.GoldHeroPool) as Record<string, { UnlockLevel: number }>;
  // All but the first five heroes are moved beyond the town of a new game. The clone keeps this
  // out of the tables that other tests use.
  const late = Object.keys(pool).slice(5);
  for (const hero of late) pool[hero].UnlockLevel = 9;
  newGame({ Shop: { MustDrawHeroIndex: 4 } }, { ...tables, GoldHeroPool: pool } as ConfigPackage);
  const heroes = Array.from({ length: 200 }, () => {
    // One draw before the promise is due, the pool opens to all heroes, so the counter is held at
    // zero.
    shop().FindItem(Offer.GoldChest).MustGetIndex = 0;
    return String(draw(Offer.GoldChest)[0]);
  });
  expect(heroes.filter((hero) => late.includes(hero))).toEqual([]);
});

// Keys and yuanbao are never mixed: with seven keys, ten draws cost the full 1000. The VIP case
// pays 10 × 100 × 0.8 = 800.
it.each([
  ['keys, as long as they last', 10, 0, 10, silverKeys(10)],
  ['yuanbao for ten when there are keys for seven', 7, 0, 10, { kind: ItemGoodsType.yuanbao, amount: 1000 }],
  ['a key for one of them', 7, 0, 1, silverKeys(1)],
  ['less for ten in the app, by the VIP level', 0, 76009, 10, { kind: ItemGoodsType.yuanbao, amount: 800 }],
])('asks for %s', (_name, keys, vip, count, price) => {
  if (vip) {
    system.platform = 'native';
    shop().VipID = vip;
  }
  game().AddItem(ItemGoodsType.SilverKey, keys);
  expect(chestPrice(Offer.GoldChest, count)).toEqual(price);
});
