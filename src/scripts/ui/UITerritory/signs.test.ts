import { townLayouts } from '@art/world/towns';
import { assets, director, type Node, touchInput } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { townFiles } from '@game/testing/towns';
import { closeGame, openGame, show } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import type { UIBase } from '../common/UIBase';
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

let home: UIBase;
let town: UITerritory;
const chapter = () => LevelManager.Instance.GetCurrentChapter();

beforeAll(async () => {
  await openGame();
  assets.useFiles(townFiles());
  home = await show(WindowID.UIMain);
  town = await show(WindowID.UITerritory);
}, 60_000);
afterAll(async () => {
  director.resize(750, 1334);
  await closeGame();
});

/** The share of a node that a finger can reach, by a grid of touches. */
function reachOf(node: Node): number {
  const { x, y, width, height } = node.worldBounds;
  let reached = 0;
  for (let column = 0.5; column < 7; column++) {
    for (let row = 0.5; row < 5; row++) {
      const touched = touchInput.nodeAt(x + (width * column) / 7, y + (height * row) / 5);
      if (touched?.isWithin(node)) reached += 1 / 35;
    }
  }
  return reached;
}

/** The same where the map is scrolled to show it best. */
function bestReachOf(node: Node): number {
  const scroll = town.m_territoryScroll;
  const { x: right, y: bottom } = scroll.maxOffset;
  let best = 0;
  for (const x of [0, right / 2, right]) {
    for (const y of [0, 0.25, 0.5, 0.75, 1]) {
      scroll.scrollTo(x, y * bottom);
      best = Math.max(best, reachOf(node));
      if (best > 1 - COVERED) return best;
    }
  }
  return best;
}

/** What the player wants to touch: the price of the house that waits, and the coins of his own. */
function wishOf({ BuildData, OccupyBtn, OpBubbleBtn }: Territory_BuildingControl): Node | null {
  if (BuildData?.OccupyState === TerritoryBuildOccupyState.Occupied) return OpBubbleBtn;
  return OccupyBtn.activeInTree ? OccupyBtn : null;
}

it('shows every price and every coin of the forty towns, however many houses are taken', async () => {
  const hidden: string[] = [];
  for (const { objects } of townLayouts) {
    await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
    const map = town.TerritoryMap;
    await vi.waitFor(() => expect(map.BuildingControls).toHaveLength(objects.buildings.length));
    home.UpdateUI();
    for (const { ItemID } of map.BuildingEntitys) {
      for (const [width, height] of SCREENS) {
        director.resize(width, height);
        director.run(0.2, 0.1);
        town.zoom(0);
        town.OnUpdate(10);
        for (const sign of map.BuildingControls) {
          const wish = wishOf(sign);
          const reach = wish ? bestReachOf(wish) : 1;
          if (reach <= 1 - COVERED) {
            hidden.push(
              `${chapter().LevelID}, ${width}x${height}: ${wish?.name} of ${sign.ItemID} ${reach.toFixed(2)}`,
            );
          }
        }
      }
      const house = chapter().GetBuildingItemModelByID(ItemID)!;
      house.OutputCoins = new BigNumber(905070);
      house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
      chapter().CheckOpenNextLevelBuilding();
      director.run(0.4, 0.1);
    }
    if (!chapter().GotoNextLevel()) GameDataManager.Instance.ChapterData.GotoNextChapter();
  }
  expect(hidden).toEqual([]);
}, 120_000);
