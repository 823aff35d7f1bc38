/** Runs in the game's page and waits until everything has loaded that the game waits for. */

import { WindowID } from '@game/Common/UIEnums';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';

/** Milliseconds after which the line must be dead. */
const LONGEST_LOAD = 60_000;

/**
 * Whether a window, a fight or a town is still loading. A town has loaded when each house has its picture and its sign.
 */
function isOnItsWay(): boolean {
  const { Instance: windows } = UIManager;
  if (windows.IsLoadingWindow || GameManager.Instance.IsLoadingScene) return true;
  const map = windows.FindWindow(WindowID.UITerritory)?.TerritoryMap;
  return map !== undefined && (map.IsLoading || map.BuildingControls.length < map.BuildingEntitys.length);
}

/**
 * Waits until what the game has asked for has loaded, while hardly any time of the game passes. `milliseconds` are for
 * other files that may be on their way.
 */
export async function letArrive(milliseconds = 0): Promise<void> {
  const patience = performance.now() + LONGEST_LOAD;
  do await new Promise((done) => setTimeout(done, milliseconds));
  while (isOnItsWay() && performance.now() < patience);
}
