/*
 * Opens the login window in different hosts and counts how often it moves on to the loading
 * window. The spy on ShowWindow notes each call but swallows the loading window, so the tests end
 * at the login, while other windows open as usual.
 */
import { clock, director } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { leaveHost, playOn } from '@game/testing/hosts';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest';

/** The windows that the login has opened. */
let opened: MockInstance;
const loadings = () => opened.mock.calls.filter(([id]) => id === WindowID.UILoading).length;

beforeEach(async () => {
  await openGame();
  // The real method is taken out before the spy replaces it. Looked up inside the mock it would be
  // the mock itself, which would call itself without end.
  const { ShowWindow } = UIManager.Instance;
  opened = vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementation(function (this: UIManager, id, ...rest) {
    return id === WindowID.UILoading ? null : ShowWindow.call(this, id, ...rest);
  });
});
afterEach(async () => {
  await closeGame();
  leaveHost();
});

it.each(['app', 'TT'] as const)('goes straight on where nobody has to log in (%s)', async (place) => {
  playOn(place);
  const askHost = vi.spyOn(AppPlatformManager.Instance, 'loginGame');
  const { m_guestLoginBtn } = await show(WindowID.UILogin);
  expect([loadings(), askHost.mock.calls.length, m_guestLoginBtn.active]).toEqual([1, 0, false]);
});

it.each(['fails', 'never answers'])(
  'waits for the host, and lets the player in as a guest when that %s',
  async (how) => {
    playOn('WeiChat');
    let fail = () => {};
    vi.spyOn(AppPlatformManager.Instance, 'loginGame').mockImplementation((_onSuccess, onFail) => {
      fail = () => onFail?.();
    });
    const { m_guestLoginBtn: button } = await show(WindowID.UILogin);
    expect([loadings(), button.active]).toEqual([0, false]);
    if (how === 'fails') fail();
    else director.run(9, 0.5);
    expect(button.active).toBe(true);
    const now = clock.now();
    // The clock is set 0, 2000 and 2001 past the moment when the button appeared, with one click
    // each time. The count stays at 1, so a later click must not start a second loading, however
    // long after the first it comes.
    for (const time of [0, 2000, 2001]) {
      clock.replace(() => now + time);
      button.emit('click');
      expect(loadings()).toBe(1);
    }
  },
);
