/** Runs in the game's page and waits for what the game waits for. */

import { WindowID } from '@game/Common/UIEnums';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';

/** In milliseconds; nothing takes longer on a line that isn't dead. */
const LONGEST_LOAD = 60_000;

/** A window, a fight or a town was asked for and is not there; a town is when each house has its picture and its sign. */
function isOnItsWay(): boolean {
  const { Instance: windows } = UIManager;
  if (windows.IsLoadingWindow || GameManager.Instance.IsLoadingScene) return true;
  const map = windows.FindWindow(WindowID.UITerritory)?.TerritoryMap;
  return map !== undefined && (map.IsLoading || map.BuildingControls.length < map.BuildingEntitys.length);
}

/**
 * Lets arrive what was asked for, without skipping time of the game: however slow the line is, little of it passes. For
 * whatever else may be on its way there are some milliseconds.
 */
export async function letArrive(milliseconds = 0): Promise<void> {
  const patience = performance.now() + LONGEST_LOAD;
  do await new Promise((done) => setTimeout(done, milliseconds));
  while (isOnItsWay() && performance.now() < patience);
}
