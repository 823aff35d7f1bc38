/** What coins could buy, and what a sensible player chooses. */
import { ConfigType } from '@content/ConfigType';
import { MainTaskType } from '@content/kinds/tasks';
import { random } from '@engine';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import type { HeroEntry } from '@game/GameData/Items/SaveData_Hero';
import { TaskManger } from '@game/Managers/TaskManger';
import { TerritoryBuildOccupyState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import type { Habits } from './habits';
import { closedBuilding, heroes, heroRow, openBuildings, placeOf, sheet, taskRow, town } from './hands';
import type { Prospects } from './Prospects';

/** A purchase, and the seconds after which it has paid for itself. */
export interface Purchase {
  price: number;
  paysBack: number;
  building: ItemModel_Building;
}

export const isOpen = ({ OccupyState }: ItemModel_Building): boolean =>
  OccupyState === TerritoryBuildOccupyState.Occupied;

export const best = <Item>(list: Item[], worth: (item: Item) => number): Item | undefined => {
  let found: Item | undefined;
  for (const item of list) if (found === undefined || worth(item) > worth(found)) found = item;
  return found;
};

/** Heroes run only the buildings of their own school. */
export const fits = (hero: HeroEntry, building: ItemModel_Building): boolean =>
  heroRow(hero).JobType === sheet(ConfigType.Building)[placeOf(building).BuildingID].JobType;

/** Everything that coins could buy now, the soonest paid back first. */
export function purchases(prospects: Prospects): Purchase[] {
  const list: Purchase[] = [];
  for (const building of openBuildings()) {
    if (building.Level >= TerritoryUtils.MaxBuildingLevel) continue;
    const price = prospects.levelPrice(building);
    const now = prospects.coinsPerSecond(building);
    const gain = (level: number) => prospects.coinsPerSecond(building, building.AssignHero, level) - now;
    let paysBack = price / gain(building.Level + 1);
    // Up to the level where the output doubles, several levels may pay back sooner than one.
    const mark = prospects.nextMark(building);
    if (mark - building.Level < 15) {
      paysBack = Math.min(paysBack, prospects.levelPrices(building, mark) / gain(mark));
    }
    list.push({ price, paysBack, building });
  }
  const next = closedBuilding();
  if (next) {
    const price = Number(placeOf(next).UnlockCoin);
    const able = town().Index > 1 ? heroes().filter((hero) => fits(hero, next)) : [];
    const worth = (hero?: HeroEntry) => prospects.coinsPerSecond(next, hero?.HeroID ?? null, 10);
    list.push({ price, paysBack: price / worth(best(able, worth)), building: next });
  }
  return list.sort((one, other) => one.paysBack - other.paysBack);
}

/** What pays back first; near the end of a town only what the tasks still ask for. */
export function choosePurchase(
  habits: Habits,
  prospects: Prospects,
  list: Purchase[],
  coins: number,
  perSecond: number,
): Purchase {
  const payable = list.filter((one) => one.price <= coins);
  if (habits.isClumsy && payable.length > 0) return payable[Math.floor(random.next() * payable.length)];

  const isEarly = town().Index <= 3;
  const open = TaskManger.Instance.TaskData.CurLevelTasks.filter((task) => !task.IsTaskFinished());
  const wanted = (isEarly ? open.slice(0, 1) : open).map(taskRow);
  const top = list[0];
  const wait = (top.price - coins) / perSecond;
  const door = list.find((one) => !isOpen(one.building));
  const small = (share: number) => list.find((one) => isOpen(one.building) && one.price < coins * share);

  // Whoever can pay for a house wants to know who lives there.
  if (door && door.price <= coins) return door;

  const duties: Purchase[] = [];
  let needed = door?.price ?? 0;
  for (const task of wanted) {
    if (task.TaskType !== MainTaskType.BuildingLevelUp) continue;
    const duty = list.find((one) => isOpen(one.building) && placeOf(one.building).BuildingID === task.param1);
    if (!duty) continue;
    needed += prospects.levelPrices(duty.building, Number(task.Schedule));
    duties.push(duty);
  }
  const levels = wanted.find((task) => task.TaskType === MainTaskType.LevelTotalBuildingLevel);
  const cheapest = best(
    list.filter((one) => isOpen(one.building)),
    (one) => -one.price,
  );
  if (levels && cheapest) {
    const reached = openBuildings().reduce((sum, building) => sum + building.Level, 0);
    needed += cheapest.price * Math.max(0, Number(levels.Schedule) - reached);
    duties.push(cheapest);
  }
  const duty = best(duties, (one) => -one.price);

  if (isEarly) {
    // In the first towns there is one card: the player saves long only for what it asks.
    const leads = wanted[0]?.TaskType === MainTaskType.OccupyBuilding ? door : duty;
    if (leads) return leads.price <= coins ? leads : (!isOpen(leads.building) && small(0.25)) || leads;
    if (wait > 15) return payable[0] ?? top;
  }
  if (duties.length === 0 || top.paysBack < Math.max(needed / perSecond, 30)) {
    if (top.price <= coins) return top;
    return payable.find((one) => one.paysBack < wait) ?? (wait > 60 ? small(0.2) : undefined) ?? top;
  }
  return duty && duty.price <= coins ? duty : (small(0.2) ?? duty ?? top);
}
