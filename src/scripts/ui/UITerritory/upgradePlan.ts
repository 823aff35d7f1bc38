import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { BigNumber } from 'bignumber.js';
import { TerritoryUtils } from './TerritoryUtils';

/** What the next tap on a building's upgrade button does. */
export interface UpgradePlan {
  /** How many levels it brings; none at the top. */
  levels: number;
  cost: BigNumber;
  isPayable: boolean;
}

/**
 * Plans the building's next step: one level, or with `isGreedy` as many as the coins pay for until the stage is full.
 * Whoever can't pay even one level is shown what that one costs.
 */
export function planUpgrade(building: ItemModel_Building, coins: BigNumber, isGreedy: boolean): UpgradePlan {
  const { StageLevel, MaxBuildingLevel } = TerritoryUtils;
  if (building.Level >= MaxBuildingLevel) return { levels: 0, cost: new BigNumber(0), isPayable: true };
  let cost = building.GetBuildingUpgradeCost(building.Level);
  let level = building.Level + 1;
  const isPayable = cost.lte(coins);
  while (isGreedy && isPayable && level % StageLevel !== 0 && level < MaxBuildingLevel) {
    const more = cost.plus(building.GetBuildingUpgradeCost(level));
    if (more.gt(coins)) break;
    cost = more;
    level += 1;
  }
  return { levels: level - building.Level, cost, isPayable };
}
