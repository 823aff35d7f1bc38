import type { Findings } from '@content/check/Findings';
import { buildPackage } from '@content/package';
import { onError } from '@engine';
import { TaskManger } from '@game/Managers/TaskManger';
import { type Habits, people } from './simulation/habits';
import { closedBuilding, openBuildings, own, placeOf, town } from './simulation/hands';
import { Player } from './simulation/Player';

/** Days in one town after which a simulated player gives up. */
const LONGEST_STAY = 15;

/**
 * From the third town on a player who keeps up is about as strong as the guards, so that it matters whom he sends. His
 * heroes don't grow evenly: this is how far he may be from them.
 */
const EQUALS = { from: 3, least: 0.6, most: 1.7 };

/** Why the player, who stands in a town for so long, does not get on. */
function whatHinders(): string {
  const building = closedBuilding();
  const price = building && placeOf(building).UnlockCoin;
  if (openBuildings().length === 0) return `${own().Coin} coins don't pay for its first building, which costs ${price}`;
  const open = TaskManger.Instance.TaskData.CurLevelTasks.filter((task) => !task.IsTaskFinished());
  return open.map(({ ItemID, progress, target }) => `task ${ItemID} stands at ${progress} of ${target}`).join(', ');
}

/** Lets a simulated player travel until he has finished the given town. Returns the days that he needed. */
export function travel(findings: Findings, habits: Habits, lastTown: number, tables = buildPackage()): number {
  onError((error, where) => findings.expect(false, `The game stumbles in ${where}: ${error}`));
  const player = new Player(habits, 1, tables).play({ days: 200, lastTown, longestStay: LONGEST_STAY });
  onError(undefined);
  for (const { town, besideGuards: strength = 1 } of player.towns) {
    const isMatch = town < EQUALS.from || (strength > EQUALS.least && strength < EQUALS.most);
    findings.expect(
      isMatch,
      `The guards of town ${town} are no match: the player is ${strength.toFixed(1)} times as strong`,
    );
  }
  const isThere = player.towns.length >= lastTown;
  findings.expect(isThere, isThere ? '' : `Town ${town().Index} can't be finished: ${whatHinders()}`);
  return player.now / 86400;
}

/** The whole road can be travelled. Returns the days that it takes. */
export const checkRoad = (findings: Findings, tables = buildPackage()): number =>
  travel(findings, people.casual, Object.keys(tables.Level).length, tables);
