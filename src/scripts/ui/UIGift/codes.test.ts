/*
 * Types gift codes into the exchange dialog and checks the tip that answers each. The clock is
 * fixed before the game opens, and tips are caught by a mock instead of being shown.
 */
import { clock } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, type Mock, vi } from 'vitest';
import type { UIExchangeGiftDialog } from './UIExchangeGiftDialog';

let dialog: UIExchangeGiftDialog;
let tips: Mock;

beforeEach(async () => {
  clock.replace(() => new Date('2026-06-01T12:00').getTime());
  await openGame();
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {}) as unknown as Mock;
  dialog = await show(WindowID.UIExchangeGiftDialog);
});
afterEach(closeGame);

/**
 * Gives back the latest tip, so a click that brings none would return the one before it.
 */
function enter(code: string): unknown {
  dialog.m_EditBox.text = code;
  dialog.m_enterBtn.node.emit('click');
  return tips.mock.lastCall?.[0];
}

it('gives what a code promises, once', async () => {
  const before = GameDataManager.Instance.Yuanbao;
  expect(enter('QUORVANE')).toBe('兑换成功');
  expect(enter('QUORVANE')).toBe('该密令已兑换');
  // Measured after both tries, so a second payment would show up as 200.
  expect(GameDataManager.Instance.Yuanbao - before).toBe(100);
  expect((await whenOpen(WindowID.UIRewardDialog)).m_fewItems.node.childCount).toBe(2);
});

// Capital letters count, and the last day still belongs to the code.
it.each([
  ['nothing', '', '2026-06-01', '密令错误！'],
  ['a wrong one', 'quorvane', '2026-06-01', '密令错误！'],
  ['one that is over', 'QUORVANE', '2037-01-01', '该密令已过期'],
  ['one that is still to come', 'QUORVANE', '2025-12-31', '未到兑换时间'],
  ['one on its last day', 'QUORVANE', '2036-12-31', '兑换成功'],
])('answers to %s', (_what, code, day, answer) => {
  // Moved after the dialog has opened, so the date has to be judged when the code is entered. Noon
  // without a zone is local time, far from a change of day.
  clock.replace(() => new Date(`${day}T12:00`).getTime());
  expect(enter(code)).toBe(answer);
});
