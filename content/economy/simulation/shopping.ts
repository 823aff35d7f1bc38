/** What coins could buy, and what a sensible player chooses. */
import { type Game, type House, type OwnHero, townOf } from './game';
import type { Habits } from './habits';
import { Ask, isClaimed, isFinished, taskIds } from './tasks';
import { closedHouse, coinsPerSecond, openHouses, topHouseLevel, upgradePrice } from './towns';

/** A purchase, and the seconds after which it has paid for itself. */
export interface Purchase {
  price: number;
  paysBack: number;
  house: House;
}

/**
 * An empty list gives undefined, and on a tie the earlier item stays. Callers that want the
 * cheapest pass the negated price.
 */
export const best = <Item>(list: Item[], worth: (item: Item) => number): Item | undefined => {
  let found: Item | undefined;
  for (const item of list) if (found === undefined || worth(item) > worth(found)) found = item;
  return found;
};

/** Heroes run only the buildings of their own school. */
export function fits(game: Game, hero: OwnHero, house: House): boolean {
  const { Hero, Building, LevelBuilding } = game.config;
  return Hero[hero.id].JobType === Building[LevelBuilding[house.id].BuildingID].JobType;
}

/**
 * Adds the price of each level from the present one up to, but not including, `to`: from 47 to 50
 * it sums the prices at 47, 48 and 49. A target already reached costs 0.
 */
function levelPrices(game: Game, house: House, to: number): number {
  let sum = 0;
  for (let level = house.level; level < to; level++) sum += upgradePrice(game, house, level);
  return sum;
}

/** Everything that coins could buy now, the soonest paid back first. */
export function purchases(game: Game): Purchase[] {
  const list: Purchase[] = [];
  for (const house of openHouses(game)) {
    if (house.level >= topHouseLevel(game)) continue;
    const price = upgradePrice(game, house);
    const now = coinsPerSecond(game, house);
    const gain = (level: number) => coinsPerSecond(game, house, house.hero, level) - now;
    let paysBack = price / gain(house.level + 1);
    // The output doubles at every fiftieth level, which is worth a sprint.
    const mark = Math.min(topHouseLevel(game), Math.floor(house.level / 50) * 50 + 50);
    // At level 38 the mark is 50, only 12 levels off, so the whole sprint is weighed against the
    // single step and the shorter payback counts. `price` remains that of one level, as the sprint
    // is bought step by step.
    if (mark - house.level < 15) paysBack = Math.min(paysBack, levelPrices(game, house, mark) / gain(mark));
    list.push({ price, paysBack, house });
  }
  const next = closedHouse(game);
  if (next) {
    const price = Number(game.config.LevelBuilding[next.id].UnlockCoin);
    const able = townOf(game).Index > 1 ? [...game.heroes.values()].filter((hero) => fits(game, hero, next)) : [];
    // A closed building is judged by its output at level 10 under the best fitting hero; 0 stands
    // for no hero.
    const hero = best(able, (one) => coinsPerSecond(game, next, one.id, 10));
    list.push({ price, paysBack: price / coinsPerSecond(game, next, hero?.id ?? 0, 10), house: next });
  }
  return list.sort((one, other) => one.paysBack - other.paysBack);
}

/** What pays back first; near the end of a town only what the tasks still ask for. */
export function choosePurchase(
  game: Game,
  habits: Habits,
  list: Purchase[],
  coins: number,
  perSecond: number,
): Purchase {
  const payable = list.filter((one) => one.price <= coins);
  if (habits.isClumsy && payable.length > 0) return payable[Math.floor(game.chance() * payable.length)];

  const isEarly = townOf(game).Index <= 3;
  const { Task, LevelBuilding } = game.config;
  const open = taskIds(game).filter((id) => !isClaimed(game, id) && !isFinished(game, id));
  const wanted = (isEarly ? open.slice(0, 1) : open).map((id) => Task[id]);
  // Relies on a list that is not empty and is sorted by payback, so the first match of each `find`
  // below is also the soonest paid back.
  const top = list[0];
  const wait = (top.price - coins) / perSecond;
  const door = list.find((one) => !one.house.isOpen);
  const small = (share: number) => list.find((one) => one.house.isOpen && one.price < coins * share);

  const duties: Purchase[] = [];
  // Sums up the coins that the open tasks and the next building still call for; divided by income,
  // it tells how long the town's duties will take.
  let needed = door?.price ?? 0;
  for (const task of wanted) {
    if (task.TaskType === Ask.houseLevel) {
      const house = openHouses(game).find((one) => LevelBuilding[one.id].BuildingID === task.param1);
      const duty = list.find((one) => one.house === house);
      if (house) needed += levelPrices(game, house, Number(task.Schedule));
      if (duty) duties.push(duty);
    }
  }
  const levels = wanted.find((task) => task.TaskType === Ask.townLevels);
  const cheapest = best(
    list.filter((one) => one.house.isOpen),
    (one) => -one.price,
  );
  if (levels && cheapest) {
    const reached = openHouses(game).reduce((sum, house) => sum + house.level, 0);
    // An estimate: every missing level counts at today's cheapest price. With 120 asked, 100
    // reached and a price of 50, it adds 1000.
    needed += cheapest.price * Math.max(0, Number(levels.Schedule) - reached);
    duties.push(cheapest);
  }
  const duty = best(duties, (one) => -one.price);

  if (isEarly) {
    // One card lies on the table: it leads, and nobody saves long for anything else.
    const leads = wanted[0]?.TaskType === Ask.open ? door : duty;
    // The result may cost more than the player holds, which means saving for it. While saving for
    // a closed building, upgrades below a quarter of the coins still go through: with 400 coins,
    // those under 100.
    if (leads) return leads.price <= coins ? leads : (!leads.house.isOpen && small(0.25)) || leads;
    if (wait > 15) return payable[0] ?? top;
  }
  // With 6000 needed at 20 a second, duties take 300 seconds: a purchase that pays back in 200
  // goes first, one that takes 400 yields to the tasks.
  if (duties.length === 0 || top.paysBack < Math.max(needed / perSecond, 30)) {
    if (top.price <= coins) return top;
    // Something that pays back before the top choice is affordable does not delay it.
    return payable.find((one) => one.paysBack < wait) ?? (wait > 60 ? small(0.2) : undefined) ?? top;
  }
  if (door && door.price <= coins && wanted.some((task) => task.TaskType === Ask.open)) return door;
  return duty && duty.price <= coins ? duty : (small(0.2) ?? duty ?? top);
}
