/*
 * Plays the treasury window through real clicks on the running game, then checks both the board's
 * data and what the window shows. Each test sets purse and board before it opens the window, and
 * moves time by hand: director.run plays the animations, while the replaced clock sets the time of
 * day.
 */
import { clock, director } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { UIManager } from '@game/Managers/UIManager';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UITreasuryItem } from './UITreasuryItem';

beforeEach(() => openGame());
afterEach(closeGame);

const board = () => GameDataManager.Instance.TreasuryData;
const won = () =>
  board()
    .GetTreasuryList()
    .filter(({ isDraw }) => isDraw).length;

it('gives each card of the day once: free, for videos and for yuanbao', async () => {
  // The video counts as watched at once, so its card is already drawn when the click returns.
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => onClose(true));
  GameDataManager.Instance.Yuanbao = 10_000;
  const window = await show(WindowID.UITreasury);
  for (let draw = 1; draw <= 10; draw++) {
    board().SetCdTime(0);
    window.UpdateUI();
    window.m_drawBtn.node.emit('click');
    // The second click must fall on isDrawing, or two cards would go in one round.
    window.m_drawBtn.node.emit('click');
    // The card is the player's before the light has found it.
    expect([won(), board().isDrawing]).toEqual([draw, true]);
    // Closing is refused while the light runs, so the window is still there for the next round.
    window.OnClickCloseBtn();
    // Outlasts the longest run: with ten cards open and the last one won, 49 steps take 3.31
    // seconds and the blink 0.9.
    director.run(6);
    expect(board().isDrawing).toBe(false);
  }
  expect(ADManager.Instance.ShowVideo).toHaveBeenCalledTimes(2);
  expect([window.m_drawBtn.node.active, window.m_getTimeLabel.text]).toEqual([false, '0/10']);
});

it('takes nothing from a light purse, and a window that goes frees the board', async () => {
  board().InitTreasuryList();
  // With three cards gone, the next draw is one that costs yuanbao.
  for (let place = 0; place < 3; place++) board().SetTreasuryDraw(place);
  GameDataManager.Instance.Yuanbao = 1;
  const window = await show(WindowID.UITreasury);
  window.m_drawBtn.node.emit('click');
  expect([GameDataManager.Instance.Yuanbao, won()]).toEqual([1, 3]);
  GameDataManager.Instance.Yuanbao = 500;
  window.m_drawBtn.node.emit('click');
  // The light is still running here. The fourth card is kept because it was won at the click, and
  // onDestroy clears isDrawing.
  UIManager.Instance.DestroyWindow(WindowID.UITreasury, true);
  expect([won(), board().isDrawing]).toEqual([4, false]);
});

it('turns its page at midnight, and each card tells what it holds', async () => {
  const start = new Date('2026-03-02T23:59').getTime();
  clock.replace(() => start);
  GameDataManager.Instance.CheckNewDay();
  for (let place = 0; place < 10; place++) board().SetTreasuryDraw(place);
  const tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  const window = await show(WindowID.UITreasury);
  const cards = window.m_content.getComponentsInChildren(UITreasuryItem);
  const stamped = () => cards.filter(({ m_getNode }) => m_getNode.active).length;
  const places = () => cards.map(({ node }) => [node.x, node.y, node.angle]);
  const before = places();
  expect([stamped(), window.m_drawBtn.node.active]).toEqual([10, false]);
  // Two minutes on from 23:59 is 00:01 of the next day.
  clock.replace(() => start + 120_000);
  GameDataManager.Instance.OnUpdate(1.01);
  // The first card waits longest, 0.05 × 10 seconds, then needs 0.25 out and 0.25 back: 1 second
  // in all.
  director.run(1.5);
  expect([stamped(), window.m_drawBtn.node.active, places()]).toEqual([0, true, before]);
  for (const place of [5, 6]) cards[place].node.emit('click');
  // Place 5 holds an hour pack, place 6 a counted one.
  expect(tips.mock.calls).toEqual([['英雄令 X1小时'], ['元宝 X20']]);
});
