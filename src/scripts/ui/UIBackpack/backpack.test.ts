/*
 * Opens the real backpack window in a fresh game for each test and checks what the player would
 * see in it. Goods go straight into the item save data through own, and goodsIn reads the cells
 * back from the node tree, so a test covers the way from save data to screen. The last cases need
 * no window: they make a single cell and read the text on its tile.
 */
import item from '@assets/basic/Prefabs/UI_Items/UIBackpackItem';
import { director } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { UIBackpackItem } from './UIBackpackItem';
import type { UIBackpackPanel } from './UIBackpackPanel';

/**
 * Object.entries hands over the ids as strings, which is how AddAItem gets them here.
 */
const own = (goods: Record<string, number>) => {
  for (const [id, count] of Object.entries(goods)) {
    GameDataManager.Instance.GetDataByType(SaveDataType.Item).AddAItem(id, count);
  }
};
/**
 * Free places are cells too, but without an ItemID, so they are filtered out.
 */
const goodsIn = (bag: UIBackpackPanel) =>
  bag.node
    .getComponentsInChildren(UIBackpackItem)
    .filter(({ ItemID }) => ItemID)
    .map((cell) => Number(cell.ItemID));

beforeEach(() => openGame());
afterEach(closeGame);

it('shows the player his goods by their kinds, in the order of their ids', async () => {
  // Shards of one hero, of a school and of any hero, keys, and dice, which belong to the board game.
  own({ 410101: 1, 410056: 2, 410025: 3, 410005: 1, 410004: 5, 410006: 9, 410010: 4 });
  // This takes the only 410005 away again, so a kind whose count has fallen to zero must not keep
  // a place.
  GameDataManager.Instance.GetDataByType(SaveDataType.Item).ReduceItem('410005', 1);
  const bag = await show(WindowID.UIBackpackPanel);
  const choose = (tab: number) => bag.m_tabs.tablets[tab].emit('click');
  expect(goodsIn(bag)).toEqual([410004, 410006, 410025, 410056, 410101]);
  choose(1);
  expect(goodsIn(bag)).toEqual([410006, 410101]);
  choose(2);
  expect(goodsIn(bag)).toEqual([410004]);
});

it('fills the page with free places, also after a window was pulled longer', async () => {
  own({ 410004: 1 });
  const bag = await show(WindowID.UIBackpackPanel);
  // The page has five places to a row. One owned kind still gives 9 rows, or 45 cells, at height
  // 1800, and the same open window must go down to 6 rows at 1334.
  const rows = [1800, 1334].map((height) => {
    director.resize(750, height);
    return bag.m_grid.node.childCount / 5;
  });
  expect(rows).toEqual([9, 6]);
});

it('says so when there is nothing, and sees what comes', async () => {
  const bag = await show(WindowID.UIBackpackPanel);
  expect(bag.m_emptyNode.active).toBe(true);
  own({ 410004: 1 });
  EventDispacher.Instance.Dispach(GEvent.UpdateBackpack);
  expect(bag.m_emptyNode.active).toBe(false);
  bag.node.getComponentsInChildren(UIBackpackItem)[0].node.emit('click');
  await whenOpen(WindowID.UIResourceInfoDialog);
});

// Three exchanges of 30 make the 90 after the slash. A showCost of 0 or undefined leaves the price
// out, and 15000 is shortened to 15K.
it.each([
  [{ 410006: 75 }, 3, '75/90'],
  [{ 410006: 75 }, 0, '75'],
  [{ 410006: 15000 }, undefined, '15K'],
])('writes %j with the price of %s exchanges as %s', (goods, showCost, text) => {
  own(goods);
  const cell = item.make();
  cell.Init({ ItemID: 410006, showCost });
  expect(cell.m_tile.countLabel.text).toBe(text);
});
