/*
 * Checks what the rank window says to its host and what it pays for invitations. A played host
 * writes each message into one list as a short text, so the tests can compare the exact order over
 * opening, changing tabs, closing and showing again. Tips are caught by a mock and compared with
 * the game's own texts.
 */
import { textTable } from '@content/texts';
import { director } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import type { MiniGameHost } from '@game/SDK/MiniGameHost';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, type Mock, vi } from 'vitest';

/**
 * Must be the language in which openGame starts without an argument, as the tips are compared with
 * it.
 */
const { rank } = textTable('zh');
let told: string[];
let tips: Mock;

beforeEach(async () => {
  await openGame();
  told = [];
  tips = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {}) as unknown as Mock;
});
afterEach(async () => {
  await closeGame();
  leaveHost();
});

/** Plays one of the hosts that know the player's friends. */
function enter(name: 'WeiChat' | 'QQ', more: MiniGameHost = {}): void {
  // Shortens a message to its name and one value: uiType from its data or, failing that,
  // interactable. So Interactable_Rank becomes "Interactable_Rank true", and InitShareInfo, which
  // has neither, stays bare.
  const postMessage = (message: object) => {
    const { message: what, data, interactable } = message as Record<string, unknown>;
    const { uiType = interactable } = (data ?? {}) as { uiType?: unknown };
    told.push(uiType === undefined ? `${what}` : `${what} ${uiType}`);
  };
  // The host and its friends' context share one function, so messages to both keep their common
  // order.
  playOn(name, { postMessage, getOpenDataContext: () => ({ postMessage }), ...more });
}

it('tells the host which ranks to draw, and when the window is closed', async () => {
  enter('WeiChat');
  const window = await show(WindowID.UIRank);
  // Lets a frame pass, so that start has chosen the first tab. The last hide and show in the list
  // come from it.
  director.step(0.02);
  expect(told).toEqual([
    'InitShareInfo',
    'HideWindow_Rank 0',
    'ShowWindow_Rank 0',
    'Interactable_Rank true',
    'HideWindow_Rank 0',
    'ShowWindow_Rank 1',
  ]);
  told.length = 0;
  // The tab is open already, so the host must hear nothing.
  window.m_tabs.choose(0);
  expect([told, window.m_inviteBtn.node.active]).toEqual([[], false]);
  window.m_tabs.choose(2);
  expect([told, window.m_inviteBtn.node.active]).toEqual([['HideWindow_Rank 1', 'ShowWindow_Rank 3'], true]);
  told.length = 0;
  window.Hide();
  expect(told).toEqual(['HideWindow_Rank 3', 'Interactable_Rank false']);
  told.length = 0;
  // The tab is remembered though the type last shown was reset: hide 0, then show 3. InitShareInfo
  // isn't repeated, as the window doesn't load again.
  window.SetActive(true);
  expect(told).toEqual(['HideWindow_Rank 0', 'ShowWindow_Rank 3', 'Interactable_Rank true']);
});

it('pays for so many invitations on a day', async () => {
  enter('QQ');
  const share = vi.spyOn(AppPlatformManager.Instance, 'shareAppMessage');
  const { m_inviteBtn } = await show(WindowID.UIRank);
  const invite = (isShared: boolean) => {
    // Answers within the click, so the balance can be compared right after it.
    share.mockImplementation((onResult) => onResult(isShared));
    const before = GameDataManager.Instance.Yuanbao;
    m_inviteBtn.node.emit('click');
    return GameDataManager.Instance.Yuanbao - before;
  };
  // The first sharing fails, three are paid with 20 each, and the fifth meets the limit. Hence the
  // two tips, one for each unpaid try.
  expect([false, true, true, true, true].map(invite)).toEqual([0, 20, 20, 20, 0]);
  expect(tips.mock.calls.flat()).toEqual([rank.shareNewUserTips, rank.shareRewardLimitTips]);
});
