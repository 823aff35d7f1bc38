import { townLayouts } from '@art/world/towns';
import { assets, director, type Node, system, touchInput } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { WaitingRoom } from '@game/Managers/WaitingRoom';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { townFiles } from '@game/testing/towns';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UIMain } from '../UIMain/UIMain';
import type { Territory_BuildingControl } from './Territory_BuildingControl';
import type { UITerritory } from './UITerritory';

/** Short, middle and tall phones, and a tablet. */
const SCREENS = [
  [750, 1334],
  [750, 1500],
  [750, 1667],
  [1000, 1334],
];
/** The share of a sign that may lie under something else when it is scrolled to where one sees it best. */
const COVERED = 0.15;
/** The height of the upper bar. */
const HEADER = 80;

let home: UIMain;
let town: UITerritory;
const chapter = () => LevelManager.Instance.GetCurrentChapter();

beforeEach(async () => {
  await openGame();
  assets.useFiles(townFiles());
  // The app has the most buttons.
  system.platform = 'native';
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  // No greeting or offer comes in between.
  vi.spyOn(WaitingRoom.prototype, 'Wait').mockReturnValue();
  AppUtils.EnablePlot = false;
  await show(WindowID.UIBottomBar);
  home = await whenOpen(WindowID.UIMain);
  // The lantern only flies by.
  home.m_FlyProp.node.destroy();
  await whenOpen(WindowID.UITopBar);
  town = await show(WindowID.UITerritory);
}, 60_000);
afterEach(async () => {
  director.resize(750, 1334);
  await closeGame();
});

/** The share of a node on which a finger reaches it, or something else that counts, by a grid of touches. */
function reachOf(node: Node, goal = node): number {
  const { x, y, width, height } = node.worldBounds;
  let reached = 0;
  for (let column = 0.5; column < 7; column++) {
    for (let row = 0.5; row < 5; row++) {
      const touched = touchInput.nodeAt(x + (width * column) / 7, y + (height * row) / 5);
      if (touched?.isWithin(goal)) reached += 1 / 35;
    }
  }
  return reached;
}

/** The same share when the map is scrolled to where the node is seen best. */
function bestReachOf(node: Node): number {
  const scroll = town.m_territoryScroll;
  const { x: right, y: bottom } = scroll.maxOffset;
  let best = 0;
  for (const x of [0, right / 2, right]) {
    for (const y of [0, 0.25, 0.5, 0.75, 1]) {
      scroll.scrollTo(x, y * bottom);
      town.TerritoryMap.update(1);
      best = Math.max(best, reachOf(node));
      if (best > 1 - COVERED) return best;
    }
  }
  return best;
}

/** What is for sale has to be; the roofs of other houses may lie behind the upper bar where not all of them have room. */
function isInSight({ ItemID, isPriceShown }: Territory_BuildingControl): boolean {
  const { y, height } = town.TerritoryMap.FindBuildingEntityByItemID(ItemID)!.Model.node.worldBounds;
  return isPriceShown || y + height < director.visibleHeight - HEADER;
}

/** What the player wants to touch: the price of the house that waits, and the coins of his own. */
function wishOf({ BuildData, OccupyBtn, OpBubbleBtn }: Territory_BuildingControl): Node | null {
  if (BuildData?.OccupyState === TerritoryBuildOccupyState.Occupied) return OpBubbleBtn;
  return OccupyBtn.activeInTree ? OccupyBtn : null;
}

/** Goes from town to town and takes house after house; `look` is called for each state of each town on each screen. */
async function walkTheRoad(screens: number[][], look: (state: string, latest: string) => void): Promise<void> {
  for (const { objects } of townLayouts) {
    await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
    const map = town.TerritoryMap;
    await vi.waitFor(() => expect(map.BuildingControls).toHaveLength(objects.buildings.length));
    home.UpdateUI();
    for (const { ItemID } of map.BuildingEntitys) {
      for (const [width, height] of screens) {
        director.resize(width, height);
        director.run(0.2, 0.1);
        town.zoom(0);
        look(`${chapter().LevelID}, ${width}x${height}`, ItemID);
      }
      const house = chapter().GetBuildingItemModelByID(ItemID)!;
      house.OutputCoins = new BigNumber(905070);
      house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
      chapter().CheckOpenNextLevelBuilding();
      director.run(0.4, 0.1);
    }
    if (!chapter().GotoNextLevel()) GameDataManager.Instance.ChapterData.GotoNextChapter();
  }
}

it('lets the hand of a hint touch the coins that it points at', async () => {
  await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
  await vi.waitFor(() => expect(town.TerritoryMap.BuildingControls).toHaveLength(5));
  const house = chapter().GetBuildingItemModelByID('33001')!;
  house.OutputCoins = new BigNumber(50);
  house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  GameDataManager.Instance.Coin = 0;
  vi.spyOn(home.TaskGroup, 'FinishedCard', 'get').mockReturnValue(null);
  director.run(0.4, 0.1);
  for (let second = 0; second < 10; second++) home.OnUpdate(1);
  director.run(0.1);
  const [sign] = town.TerritoryMap.BuildingControls;
  expect(sign.finger_spriteAnim.isPointing).toBe(true);
  const { x, y } = sign.finger_spriteAnim.node.toWorld();
  expect(touchInput.nodeAt(x, y)?.isWithin(sign.OpBubbleBtn)).toBe(true);
});

it('keeps the places of heroes free of buttons, also on a phone that draws five pictures a second', async () => {
  await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
  const map = town.TerritoryMap;
  await vi.waitFor(() => expect(map.BuildingControls).toHaveLength(5));
  for (const { ItemID } of map.BuildingEntitys) {
    chapter().GetBuildingItemModelByID(ItemID)!.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    chapter().CheckOpenNextLevelBuilding();
  }
  director.run(3, 0.2);
  const hidden = map.BuildingControls.filter(({ m_opBubbleNode }) => reachOf(m_opBubbleNode) <= 1 - COVERED);
  expect(hidden.map(({ ItemID }) => ItemID)).toEqual([]);
});

it('shows the next price at first sight, and no coins under a button', async () => {
  const hidden: string[] = [];
  await walkTheRoad(SCREENS.slice(0, 2), (state, latest) => {
    // The player has just closed the panel of a house.
    town.ZoomOut(town.TerritoryMap.FindBuildingEntityByItemID(latest)!);
    director.run(1, 0.1);
    for (let second = 0; second < 3; second++) town.TerritoryMap.update(1);
    for (const sign of town.TerritoryMap.BuildingControls) {
      const wish = wishOf(sign);
      const reach = wish && isInSight(sign) ? reachOf(wish) : 1;
      if (reach <= 1 - COVERED) {
        hidden.push(`${state}: ${wish?.name} of ${sign.ItemID} ${reach.toFixed(2)}`);
      }
      const hero = sign.m_opBubbleNode;
      const isOut = hero.worldMiddle.x < 0 || hero.worldMiddle.x > director.visibleWidth;
      if (hero.activeInTree && isInSight(sign) && isOut) hidden.push(`${state}: the hero of ${sign.ItemID}`);
    }
  });
  expect(hidden).toEqual([]);
}, 120_000);

it('shows every price and every coin of the forty towns, however many houses are taken', async () => {
  const hidden: string[] = [];
  await walkTheRoad(SCREENS, (state) => {
    town.TerritoryMap.update(10);
    for (const sign of town.TerritoryMap.BuildingControls) {
      const wish = wishOf(sign);
      const reach = wish ? bestReachOf(wish) : 1;
      if (reach <= 1 - COVERED) hidden.push(`${state}: ${wish?.name} of ${sign.ItemID} ${reach.toFixed(2)}`);
    }
  });
  expect(hidden).toEqual([]);
}, 120_000);
