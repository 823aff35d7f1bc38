/*
 * Drives the profile, the choice of a portrait and the question about a rating through real
 * windows, by emitting clicks on their buttons. A fresh game is opened before each test, and the
 * results are read from labels, game data and the store. The platform and the tester flag are
 * global, so the tests set them before they open a window and the clean-up puts them back.
 */
import { system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { stored } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIUtils } from '../common/UIUtils';
import { UIChangeAvatarItem } from './UIChangeAvatarItem';

beforeEach(async () => {
  await openGame('en');
  // On this platform the portrait can be changed, and faces come from the portrait table instead
  // of the host's picture.
  system.platform = 'native';
});
afterEach(async () => {
  system.platform = 'browser';
  AppUtils.IsTest = false;
  await closeGame();
});

describe('the profile', () => {
  const open = () => show(WindowID.UIPlayerInfoDialog);

  it('tells who the player is and how far he has come', async () => {
    const game = GameDataManager.Instance;
    // Counted before the hero is added: this is the size of the whole map, which owning one more
    // must not change.
    const heroes = Object.keys(game.HeroData.GetHeroMap()).length;
    game.HeroData.AddHero('10001');
    const owned = Object.keys(game.HeroData.GetActivatedHeroMap()).length;
    const dialog = await open();
    expect(dialog.m_userNameLabel.text).toBe('Keeper');
    expect(dialog.m_heroLabel.text).toBe(`${owned}/${heroes}`);
    expect(dialog.m_incomeLabel.text).toMatch(/^x \d+$/);
    // The && passes on the town's text only if the level's isn't empty. An empty level name would
    // reach the pattern itself and fail it.
    expect(dialog.m_levelLabel.text && dialog.m_townLabel.text).toMatch(/[A-Z]/);
  });

  it.each([
    ['native', WindowID.UISettingNew],
    ['wechat-game', WindowID.UISetting],
  ] as const)('on %s leads to the settings that belong there', async (platform, settings) => {
    // Has to come before the window opens, since onLoad asks only once whether the portrait can be
    // changed.
    system.platform = platform;
    const dialog = await open();
    expect(dialog.m_avatarBtn.interactable).toBe(platform === 'native');
    dialog.m_settingBtn.node.emit('click');
    await whenOpen(settings);
  });

  it.each([false, true])('opens the way for testers only in their build: %s', async (isTest) => {
    AppUtils.IsTest = isTest;
    const opened = vi.spyOn(UIManager.Instance, 'ShowWindow');
    const dialog = await open();
    // Four taps on the cloud are enough to bring up UIWhatDialog in a testers' build; elsewhere
    // the same four must do nothing.
    for (let tap = 0; tap < 4; tap++) dialog.m_cloudBtn.node.emit('click');
    expect(opened.mock.calls.some(([id]) => id === WindowID.UIWhatDialog)).toBe(isTest);
  });
});

it('shows everywhere at once who has logged in', async () => {
  const header = await show(WindowID.UITopBar);
  const profile = await show(WindowID.UIPlayerInfoDialog);
  AppSDKManager.Instance.OnLogin('7', 'Yun');
  // Both windows were open before the login, so the new name has to reach them there. The check is
  // repeated until it does.
  await vi.waitFor(() =>
    expect([header, profile].map((window) => window.m_userNameLabel.text)).toEqual(['Yun', 'Yun']),
  );
});

it('shows a new portrait at once, and keeps it', async () => {
  const faces = vi.spyOn(UIUtils, 'SetAvatarIcon');
  const profile = await show(WindowID.UIPlayerInfoDialog);
  const dialog = await show(WindowID.UIChangeAvatarDialog);
  const items = dialog.node.getComponentsInChildren(UIChangeAvatarItem);
  // Gives a list and not one ID, so a mark left behind on the old portrait would show up as a
  // second entry.
  const chosen = () => items.filter((item) => item.m_selectedNode.active).map((item) => item.m_itemID);
  expect(chosen()).toEqual(['1301']);
  // The fourth cell holds row 1304. A tap only moves the mark: the player's data keeps null until
  // the change button is pressed.
  items[3].m_button.node.emit('click');
  expect(chosen()).toEqual(['1304']);
  expect(GameDataManager.Instance.UserData.UserAvatar).toBeNull();
  // Forgets the faces drawn while the windows opened, so that the first call left is the one
  // caused by the change.
  faces.mockClear();
  dialog.m_changeBtn.node.emit('click');
  expect(stored('Player').UserAvatar).toBe('1304');
  expect(faces.mock.calls[0][0]).toBe(profile.m_userIcon);
});

it.each([
  ['m_yesBtn', 30, true],
  ['m_noBtn', 0, false],
] as const)('thanks for a rating: %s', async (answer, reward, isRated) => {
  const game = GameDataManager.Instance;
  const before = game.Yuanbao;
  const dialog = await show(WindowID.UIPlayerRemarkTipsDialog);
  // A second tap comes while the window closes.
  dialog[answer].node.emit('click');
  // For yes this would bring 60 instead of 30 if the closing window still took answers.
  dialog[answer].node.emit('click');
  expect(game.Yuanbao - before).toBe(reward);
  expect(game.RoleData.GetIsRemark()).toBe(isRated);
});
