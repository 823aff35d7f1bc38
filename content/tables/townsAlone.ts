/**
 * The towns while shop, hero page and jianghu are closed. Their tasks ask only for what can be done in town, and prices
 * leave out what trained heroes would add. Numbers, places and rewards of the tasks stay as they are.
 */
import { coinScale, fourDigits, nice, priceScale } from '../economy/growth';
import { parameters } from '../economy/parameters';
import { COIN } from '../goods';
import type { Amount } from '../rows';
import { towns } from '../story';
import type { Tables } from './index';
import { taskKinds } from './taskKinds';
import { coinsForHouse, type Goal, housesOf, levels, taskId, taskRow } from './tasks';

type Wish = Pick<Goal, 'kind' | 'target' | 'of'>;

/** What a town asks for instead, by the place in its list of tasks. */
function wishesOf(town: number): Partial<Record<number, Wish>> {
  const houses = housesOf(town);
  const open = (place: number): Wish => ({ kind: 'occupy', target: 1, of: houses[place] });
  const raise = (place: number, target: number): Wish => ({ kind: 'level', target, of: houses[place] });
  const earn = (place: number): Wish => ({ kind: 'coins', target: coinsForHouse(town, place) });
  if (town === 1) return {};
  if (town === 2) return { 6: raise(1, 10), 8: { kind: 'total', target: 55 } };
  if (town === 3) return { 0: open(0), 2: open(1), 5: raise(1, levels(3, 0.6)), 6: earn(3), 7: open(3) };
  return { 0: open(1), 2: open(2), ...(town % 2 === 1 && { 4: earn(houses.length - 2) }) };
}

/** Which part of its price a thing costs in town n. */
function share(town: number): number {
  const { slope, power } = parameters.coins.priceWithoutHeroes;
  return ((1 + slope * (town - 1)) ** power * coinScale(town)) / priceScale(town);
}

const cheaper = (town: number, price: Amount | undefined): number => nice(Number(price) * share(town));

export function townsAlone(tables: Tables): Tables {
  const Task = { ...tables.Task };
  const Level = { ...tables.Level };
  const LevelBuilding = { ...tables.LevelBuilding };
  for (const { level: town, places } of towns) {
    for (const [place, wish] of Object.entries(wishesOf(town))) {
      if (!wish) continue;
      const id = taskId(town, Number(place));
      const { RewardId, RewardNum } = Task[id];
      Task[id] = taskRow({ ...wish, reward: Number(RewardId), amount: Number(RewardNum) });
    }
    for (let id = taskId(town, 0); Task[id]; id++) {
      const task = Task[id];
      const isCoins = task.TaskType === taskKinds.coins.type;
      Task[id] = {
        ...task,
        Schedule: isCoins ? cheaper(town, task.Schedule) : task.Schedule,
        RewardNum: task.RewardId === COIN ? cheaper(town, task.RewardNum) : task.RewardNum,
      };
    }
    for (const id of places) {
      const house = LevelBuilding[id];
      LevelBuilding[id] = {
        ...house,
        UnlockCoin: cheaper(town, house.UnlockCoin),
        UpgradeRatio: fourDigits(house.UpgradeRatio * share(town)),
        AutoLevel: 1,
      };
    }
    const level = Level[32000 + town];
    Level[32000 + town] = { ...level, StartCoin: cheaper(Math.min(town + 1, towns.length), level.StartCoin) };
  }
  return { ...tables, Task, Level, LevelBuilding };
}
