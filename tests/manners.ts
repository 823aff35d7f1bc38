/** Runs in the game's page and collects what disturbs the player. */
import { touchInput } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';

/** Seconds in which the map has to bring a price into sight. */
const PATIENCE = 6;
/** Windows that may follow another without a touch: heroes from a chest introduce themselves. */
const ENCORES: readonly WindowID[] = [WindowID.UIHeroUnlock];
/** The layers of pages, bars and effects, over which a window may open by itself. */
const PAGES: readonly UIType[] = [UIType.Map, UIType.Normal, UIType.Fixed, UIType.TopBar, UIType.UIEffect];

const faults = new Set<string>();
let coveredSeconds = 0;

const windows = UIManager.Instance;
/** Windows that keep the player busy. The overlay of lessons may outlive the last one. */
const dialogs = () =>
  windows.VisibleWindows.filter(
    ({ UIType: layer }) => !PAGES.includes(layer) && (layer !== UIType.Guide || NewGuideManager.Instance.IsPlaying),
  );

/** Windows that a touch has asked for and that may still be loading. */
const called = new Set<WindowID>();
const { ShowWindow } = windows;
windows.ShowWindow = ((...request: Parameters<typeof ShowWindow>) => {
  if (touchInput.current) called.add(request[0]);
  return ShowWindow.apply(windows, request);
}) as typeof ShowWindow;

function noteIntruder(_name: string, id: WindowID): void {
  const isCalled = called.delete(id);
  // How a fight goes and ends is told without a touch.
  if (isCalled || ENCORES.includes(id) || windows.FindWindow(WindowID.UIFightScene)) return;
  const below = dialogs().filter((window) => window.WindowID !== id);
  if (below.length && dialogs().some((window) => window.WindowID === id)) {
    faults.add(`${WindowID[id]} came up over ${WindowID[below[0].WindowID]}`);
  }
}

/** Whether something covers the price of the next house that can be bought. */
function isPriceCovered(): boolean {
  const panel = windows.FindWindow(WindowID.UIBuildingLevelUp);
  const isAtHome = windows.FindWindow(WindowID.UIMain)?.node.active && !panel?.node.active && !dialogs().length;
  if (!isAtHome || NewGuideManager.Instance.IsPlaying) return false;
  const signs = windows.FindWindow(WindowID.UITerritory)?.TerritoryMap.BuildingControls ?? [];
  return signs.some(({ OccupyBtn: price }) => {
    const { x, y } = price.worldMiddle;
    return price.activeInTree && !touchInput.nodeAt(x, y)?.isWithin(price);
  });
}

function noteCoveredPrice(): void {
  coveredSeconds = isPriceCovered() ? coveredSeconds + 1 : 0;
  if (coveredSeconds === PATIENCE) faults.add('a price is covered');
}

const events = EventDispacher.Instance;
events.Reside(GEvent.ShowUI, noteIntruder);
events.Reside(GEvent.UpdateOnlinePlayTime, noteCoveredPrice);

/** For what others notice. */
export const complain = (fault: string): void => void faults.add(fault);

export const manners = (): string[] => [...faults];
