/*
 * Plays both sign-in windows and the home screen's button against a clock that the tests move by
 * hand. The setup puts the clock at noon before the game opens, and replaces videos by one that
 * reports at once that it was watched. Tests then set the clock forward and let GameDataManager
 * notice, through CheckNewDay or OnUpdate, before they look at the windows.
 */
import { clock, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { signIn } from '@game/deeds/signIn';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { closeGame, hearTips, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UISignButton } from '../UIMain/featureButtons';

const DAY = 86_400_000;
/**
 * Noon in local time, so that half a DAY later is exactly midnight.
 */
const start = new Date('2026-03-02T12:00').getTime();

beforeEach(async () => {
  clock.replace(() => start);
  await openGame();
  // onClose runs inside the ShowVideo call, so a click has its full effect before the next line.
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_place, _facts, onClose) => onClose(true));
});
afterEach(closeGame);

it("gives today's gift of the month, then those that were missed, and rests", async () => {
  system.platform = 'native';
  // On the third day two gifts lie missed behind today's.
  clock.replace(() => start + 2 * DAY);
  GameDataManager.Instance.CheckNewDay();
  const window = await show(WindowID.UINewSignWindow);
  const { m_SignInbtn: button } = window;
  const kinds = [button.kind];
  // The first press takes today's gift, the next two fetch the missed days by video, and the
  // fourth finds nothing left; hence two videos, not three.
  for (let press = 0; press < 4; press++) {
    button.node.emit('click');
    kinds.push(button.kind);
  }
  const { SignData } = GameDataManager.Instance;
  expect([SignData.GetNotMonthSignIDsData(), button.poor]).toEqual([[], true]);
  expect(ADManager.Instance.ShowVideo).toHaveBeenCalledTimes(2);
  // The window stays open over midnight.
  clock.replace(() => start + 3 * DAY);
  // Moving the clock tells the window nothing by itself; this update makes the game data look at
  // the new time.
  GameDataManager.Instance.OnUpdate(1.1);
  expect(button.poor).toBe(false);
});

it('lets the guest of the week enter before it tells of his other gifts', async () => {
  system.platform = 'native';
  // Six days on is day 7, the end of the first week, when a guest comes.
  clock.replace(() => start + 6 * DAY);
  GameDataManager.Instance.CheckNewDay();
  const tips = hearTips();
  const window = await show(WindowID.UINewSignWindow);
  window.m_SignInbtn.node.emit('click');
  const entrance = await whenOpen(WindowID.UIHeroUnlock);
  // As long as the entrance is open no tip may have appeared; confirming it lets the yuanbao be
  // told.
  expect([entrance.m_nameLabel.text, tips]).toEqual(['苦婆婆', []]);
  entrance.OnClickConfirm();
  expect(tips).toEqual(['获得元宝 X40']);
  // The calendar already promises the next one.
  expect(window.m_guestQuality.text).toContain('14');
});

it('triples the gift of the row of seven for a video, once a day', async () => {
  const before = GameDataManager.Instance.Yuanbao;
  const window = await show(WindowID.UISignWindow);
  window.m_SignInVideobtn.node.emit('click');
  window.m_SignInVideobtn.node.emit('click');
  // Three times a gift of 10 makes 30. A second claim would have raised both the yuanbao and
  // Subsign further.
  expect([GameDataManager.Instance.Yuanbao - before, GameDataManager.Instance.SignData.Subsign]).toEqual([30, 1]);
});

it('calls from the home screen when midnight brings the next gift', async () => {
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  // Today's gift is taken before the home screen opens, so its red point starts dark and can light
  // up just through the new day.
  signIn();
  const [button] = (await show(WindowID.UIMain)).node.getComponentsInChildren(UISignButton);
  expect(button.m_redPoint?.active).toBe(false);
  clock.replace(() => start + DAY / 2);
  GameDataManager.Instance.OnUpdate(1.1);
  expect(button.m_redPoint?.active).toBe(true);
});

it('introduces the guest of a day when the player touches him', async () => {
  const window = await show(WindowID.UISignWindow);
  // Index 6 is the seventh day, which has a guest. It is still to come, which shows that he can be
  // touched before his day.
  window.m_days[6].node.emit('click');
  const page = await whenOpen(WindowID.UIHeroInfoDialog);
  expect(page.ShowData).toEqual({ ItemID: 10007 });
});
