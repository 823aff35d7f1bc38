import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { allLessons, openFor, type Player } from './player';

const tables = buildPackage();
const { Extra, main } = textTable('zh');
const CHAPTER = 3101;
const TOWN = 32002;
const [HOUSE, NEXT_HOUSE] = String(tables.Level[TOWN].LevelBuilding).split(';');
/** A hero of the school of the first house, good enough to run it alone. */
const HERO = 10001;
const HERO_LEVEL = 10;
const COINS = 5_000_000;
const STAGE = 50;
/** Seconds after which every house of the test is built and has worked. */
const LONG_ENOUGH = 10;
/** Hours of an absence that is longer than the time for which one hero earns coins. */
const HOURS = 3;
/** A point of the page where only the map can be touched. */
const MEADOW = { x: 95, y: 150 };

// What everything has to cost and to bring, worked out from the tables.

/** Removes the rounding errors of binary fractions. */
const exact = (amount: number) => Number(amount.toFixed(6));
const stepPrice = (level: number) =>
  Math.ceil(exact(Number(tables.BuildingValue[level].UpgradeGold) * tables.LevelBuilding[HOUSE].UpgradeRatio));
const load = (house: string, level: number) =>
  exact(
    Number(tables.BuildingValue[level].BaseOutput) *
      tables.LevelBuilding[house].ProduceRatio *
      tables.Level[TOWN].Coinproduce,
  );
const heroFactor =
  tables.HeroLevelUp[HERO_LEVEL].IncomeMultiple *
  tables.HeroStar[tables.Hero[HERO].BeginStar].IncomeMultiple *
  Number(tables.Skill[tables.Hero[HERO].SkillID3].TriggerValue);

/**
 * A player who has just come to the second town, heard all stories and had all lessons, with coins, one hero and no luck
 * that would triple his coins.
 */
const newcomer = {
  Role: { Coin: String(COINS), critCoinCd: 60 },
  Chapter: { ChapterID: CHAPTER, ChapterList: { [CHAPTER]: { ItemID: CHAPTER, LevelID: TOWN } } },
  Plot: { DataList: Object.fromEntries(Object.keys(tables.PlotGroup).map((id) => [id, true])) },
  Guide: allLessons,
  Hero: { DataList: { [HERO]: { HeroID: HERO, HeroNum: 1, HeroState: 1, HeroLevel: HERO_LEVEL } } },
};

/** A house as it is saved. */
interface KeptHouse {
  Level: number;
  OccupyState: number;
  AssignHero: string | null;
}
interface KeptRoad {
  ChapterList: Record<string, { Buildings: Record<string, KeptHouse> }>;
}
/** The saved state of a house that is the player's. */
const OCCUPIED = 2;

let game: GameBrowser;
let player: Player;
let errors: string[];

beforeAll(async () => {
  game = await GameBrowser.open();
  ({ player, errors } = await openFor(game, newcomer));
  await player.enter();
});
afterAll(() => game.close());

/** What the purse and the first house have to be now: the tests follow one player. */
const due = { coins: COINS, level: 1, isMine: false, hero: null as string | null };
const pay = (price: number) => {
  due.coins = exact(due.coins - price);
};

/** The same as it is saved. */
async function kept(): Promise<typeof due> {
  const { Coin } = await player.kept<{ Coin: string }>('Role');
  const { ChapterList } = await player.kept<KeptRoad>('Chapter');
  const { Level, OccupyState, AssignHero } = ChapterList[CHAPTER].Buildings[HOUSE];
  return { coins: Number(Coin), level: Level, isMine: OccupyState === OCCUPIED, hero: AssignHero };
}

/** Waits until all work has ended, and compares what is saved. */
async function isSettled(): Promise<void> {
  await player.waits(LONG_ENOUGH);
  expect(await kept()).toEqual(due);
}

async function survivesReload(): Promise<void> {
  await player.reload();
  expect(await kept()).toEqual(due);
}

/** Collects from all houses by a double tap on the map. Returns the coins that they gave. */
async function collectAll(): Promise<number> {
  await player.touchAt(MEADOW, 2);
  await player.waits(1);
  const { coins } = await kept();
  const gain = exact(coins - due.coins);
  due.coins = coins;
  return gain;
}

it('takes the money for a house once, and none when the page is reloaded while it is built', async () => {
  await player.touch('occupyBtn');
  await player.touch(Extra.occupyBuy);
  await survivesReload();

  await player.touch('occupyBtn');
  await player.touch(Extra.occupyBuy, 2);
  pay(Number(tables.LevelBuilding[HOUSE].UnlockCoin));
  due.isMine = true;
  await isSettled();
});

it('gives the coins of a house once, and those of all houses for a double tap', async () => {
  expect((await player.sees('opBubbleBtn')).text).toBe(String(load(HOUSE, 1)));
  await player.touch('opBubbleBtn', 2);
  pay(-load(HOUSE, 1));
  await survivesReload();

  await player.touch('occupyBtn');
  await player.touch(Extra.occupyBuy);
  pay(Number(tables.LevelBuilding[NEXT_HOUSE].UnlockCoin));
  await isSettled();
  expect(await collectAll()).toBe(exact(load(HOUSE, 1) + load(NEXT_HOUSE, 1)));
});

it('raises a house by a level, and by the rest of a stage', async () => {
  await player.touch(`Building${HOUSE}`);
  await player.touch(`${main.upgrade} +1`);
  pay(stepPrice(1));
  due.level = 2;
  await survivesReload();

  await player.touch(`Building${HOUSE}`);
  await player.touch('choice');
  await player.touch(`${main.upgrade} +${STAGE - due.level}`);
  for (; due.level < STAGE; due.level++) pay(stepPrice(due.level));
  await player.touch('UIBuildingLevelUp/close');
  await isSettled();
});

it('lets a hero work in the house to which he was sent', async () => {
  await player.touch(`Building${HOUSE}`);
  await player.touch('hero/button');
  await player.sees('UIBuildingAssignItem/button');
  await survivesReload();

  await player.touch(`Building${HOUSE}`);
  await player.touch('hero/button');
  await player.touch('UIBuildingAssignItem/button');
  await player.touch('UIBuildingLevelUp/close');
  due.hero = String(HERO);
  await isSettled();

  // The hero begins load after load; a house without a hero stops after one.
  await collectAll();
  await player.waits(LONG_ENOUGH);
  const loads = ((await collectAll()) - load(NEXT_HOUSE, 1)) / (load(HOUSE, STAGE) * heroFactor);
  expect(loads).toBeGreaterThan(1);
  expect(loads).toBeCloseTo(Math.round(loads), 6);
});

it('pays once for an absence of hours, for every house', async () => {
  await player.leavesFor(HOURS);
  await player.touch(Extra.normalGet, 2);
  const paidSeconds = Math.min(HOURS * 3600, Number(tables.Setting.HeroOffLineTime1.Value) * 60);
  const loadsOf = (house: string) => Math.floor(paidSeconds / tables.LevelBuilding[house].WorkTime);
  pay(-Math.floor(exact(load(HOUSE, STAGE) * heroFactor * loadsOf(HOUSE))));
  pay(-Math.floor(exact(load(NEXT_HOUSE, 1) * loadsOf(NEXT_HOUSE))));
  await survivesReload();
});

it('calls the hero back, after which his house earns one more load and keeps it', async () => {
  await player.touch(`Building${HOUSE}`);
  await player.touch('hero/button');
  await player.touch(Extra.recall);
  await player.touch('UIBuildingLevelUp/close');
  due.hero = null;
  await isSettled();

  await collectAll();
  await player.leavesFor(HOURS);
  await player.waits(LONG_ENOUGH);
  expect(await collectAll()).toBe(exact(load(HOUSE, STAGE) + load(NEXT_HOUSE, 1)));
  await survivesReload();
  expect(errors).toEqual([]);
});
