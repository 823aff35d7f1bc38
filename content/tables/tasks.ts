/** The main tasks: what each town asks for, and what it gives. */
import { depth, doorPrice, heroLevel, nice, priceScale, tokenRate } from '../economy/growth';
import { parameters } from '../economy/parameters';
import { COIN, GOLD_KEY, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { type BuildingStory, buildings, type TownStory, towns } from '../story';
import type { Table, Written } from '../written';
import { companions } from './companions';
import { type TaskKind, taskKinds } from './taskKinds';

interface Goal {
  kind: TaskKind;
  target: number;
  /** A building, or a hero level. */
  of?: BuildingStory | number;
  reward: number;
  amount: number;
}

const goal = (kind: TaskKind, target: number, reward: number, amount: number, of?: BuildingStory | number): Goal => ({
  kind,
  target,
  of,
  reward,
  amount,
});

/** The coins that the first house of a town earns in so many seconds. */
const coinsOf = (town: number, seconds: number) => nice(parameters.coins.base * priceScale(town) * seconds);

/** From the fourth town on tokens are paid as minutes of the escort's pay. */
const tokensOf = (town: number, minutes: number) => nice(minutes * tokenRate(town));

const housesOf = (town: number): BuildingStory[] =>
  towns[town - 1].buildings.map((key) => buildings.find((one) => one.key === key) as BuildingStory);

// The guide and `unlocks.ts` know the tasks of the first three towns by their places, so new ones have to go to the
// end.

function firstTown(): Goal[] {
  const [first, second, third] = housesOf(1);
  return [
    goal('occupy', 1, COIN, 60, first),
    goal('coins', 20, COIN, 120),
    goal('level', 5, COIN, 100, first),
    goal('occupy', 1, COIN, 500, second),
    goal('total', 10, COIN, 800),
    goal('occupy', 1, TOKEN, 50, third),
    goal('total', 18, YUANBAO, 20),
  ];
}

function secondTown(): Goal[] {
  const [first, second, third] = housesOf(2);
  return [
    goal('occupy', 1, COIN, coinsOf(2, 60), first),
    // With this task the first house gets its helper within four minutes.
    goal('level', 3, YUANBAO, 10, first),
    goal('auto', 1, COIN, coinsOf(2, 100), first),
    goal('occupy', 1, COIN, coinsOf(2, 150), second),
    goal('total', 16, TOKEN, 60),
    goal('coins', coinsOf(2, 300), SILVER_KEY, 2),
    goal('draw', 1, TOKEN, 60),
    goal('occupy', 1, TOKEN, 100, third),
    goal('train', 3, YUANBAO, 20),
  ];
}

/** The level of one house, or of several together, at this part of a player's stay in the town. */
const levels = (town: number, share: number) => Math.max(3, Math.round(depth(town) * share));

function thirdTown(): Goal[] {
  const houses = housesOf(3);
  return [
    goal('auto', 1, SILVER_KEY, 1, houses[0]),
    goal('level', levels(3, 0.6), SILVER_KEY, 1, houses[0]),
    goal('draw', 2, TOKEN, 100),
    goal('occupy', 1, TOKEN, 100, houses[2]),
    goal('total', levels(3, houses.length * 0.4), YUANBAO, 20),
    goal('jianghu', 2, SILVER_KEY, 1),
    goal('escortPay', 1, TOKEN, 150),
    goal('train', 5, YUANBAO, 20),
    goal('total', levels(3, houses.length * 0.7), YUANBAO, 30),
  ];
}

/**
 * Tokens that a task asks the player to spend. Later towns ask for more, because players stay longer. A player who does
 * only what tasks ask for has no other reason to train his heroes and to send them out, and would get stuck.
 */
const tokensToSpend = (town: number) => nice(15 * (town - 2) * tokenRate(town));
const victories = (town: number) => 3 + Math.floor(town / 3);
/** Chests to open, with the keys that the town's first task gives. */
const DRAWS = 6;

/** A task outside of town; it changes from town to town. */
function excursion(town: number): Goal {
  const asked = companions[town]?.task;
  if (asked === 'star') return goal('star', 1, TOKEN, tokensOf(town, 20));
  if (asked === 'exchange') return goal('exchange', 1, SILVER_KEY, 2);
  const all = [
    goal('quickEscort', 1 + Math.floor(town / 12), YUANBAO, 20),
    goal('train', 5 + town, YUANBAO, 20),
    goal('jianghu', victories(town), YUANBAO, 20),
    goal('draw', DRAWS, TOKEN, tokensOf(town, 20)),
    goal('escortPay', 1, YUANBAO, 20),
    goal('heroesOfLevel', 6, YUANBAO, 20, Math.round(heroLevel(town) * 0.7)),
  ];
  return all[(town - 5) % all.length];
}

/** A task for the time in which the coins for the next house come in. */
function errand(town: number, place: number): Goal {
  if (town % 4 === 0) return goal('jianghu', victories(town), YUANBAO, 20);
  if (town % 4 === 1 || (town < 10 && town % 2 === 1)) return goal('spendTokens', tokensToSpend(town), YUANBAO, 20);
  // A player who draws no heroes falls behind, so one of the two tasks asks for draws.
  if (excursion(town).kind !== 'draw') return goal('draw', DRAWS, YUANBAO, 20);
  return goal('coins', coinsForHouse(town, place), COIN, coinsForHouse(town, place + 1));
}

function laterTown(town: number): Goal[] {
  const houses = housesOf(town);
  const last = houses.length - 1;
  const { goal: share } = parameters.coins;
  return [
    goal('auto', 1, SILVER_KEY, DRAWS, houses[1]),
    goal('level', levels(town, 0.5), TOKEN, tokensOf(town, 20), houses[0]),
    excursion(town),
    goal('occupy', 1, YUANBAO, 20, houses[last - 1]),
    errand(town, last - 1),
    goal('level', levels(town, share), TOKEN, tokensOf(town, 30), houses[2]),
    goal('occupy', 1, town % 5 === 0 ? GOLD_KEY : SILVER_KEY, 1, houses[last]),
    goal('total', levels(town, houses.length * share), YUANBAO, 50),
  ];
}

/** About half the price of a house late in town. */
const coinsForHouse = (town: number, place: number): number =>
  nice((doorPrice(town, place - 1, towns[town - 1].buildings.length - 1) * priceScale(town)) / 2);

function goalsOf(town: number): Goal[] {
  if (town === 1) return firstTown();
  if (town === 2) return secondTown();
  if (town === 3) return thirdTown();
  return laterTown(town);
}

const goals = towns.map((town) => goalsOf(town.level));

const taskId = (town: number, place: number) => 8100001 + town * 100 + place;

export const taskIds = (town: number): number[] => goals[town - 1].map((_, place) => taskId(town, place));

function taskRow({ kind, target, of, reward, amount }: Goal, town: TownStory): Written<'Task'> {
  const { type, counts, name, info, icon, sign } = taskKinds[kind];
  const building = typeof of === 'object' ? of : undefined;
  return {
    TaskName: name,
    TaskInfo: typeof info === 'function' ? info(town, town.buildings.indexOf(building?.key ?? '')) : info,
    TaskType: type,
    Schedule: target,
    TaskUnlock: counts === 'whenSeen' ? 1 : 2,
    param1: building?.id ?? (typeof of === 'number' ? of : ''),
    RewardId: reward,
    RewardNum: amount,
    Icon1Path: building?.key ?? icon,
    Icon1Atlas: building ? 'smallBuildIcon' : 'task',
    SubIconPath: sign,
  };
}

export const Task: Table<'Task'> = Object.fromEntries(
  goals.flatMap((list, index) => list.map((one, place) => [taskId(index + 1, place), taskRow(one, towns[index])])),
);
