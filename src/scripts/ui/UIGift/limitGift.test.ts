/*
 * Runs both timed packs through their window, the button on the home screen and the saved record,
 * on a clock that the tests move by hand. Steps of play move the clock and the game together,
 * while a direct change of now lets hours pass without any play. Videos are mocks that call
 * onClose, so a test decides when and how one ends.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { clock, director } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { ADManager } from '@game/Managers/ADManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { leaveHost, playOn } from '@game/testing/hosts';
import { restart } from '@game/testing/newGame';
import { closeGame, fetchWindows, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UILimitGift } from './UILimitGift';
import { UILimitGiftButton } from './UILimitGiftButton';
import { UILimitGiftItem } from './UILimitGiftItem';

const start = new Date('2026-03-02T12:00').getTime();
const game = () => GameDataManager.Instance;
const record = () => game().GetDataByType(SaveDataType.LimitGift);
const open = () => show(WindowID.UILimitGift);
const cardsOf = (window: UILimitGift) => window.m_content.getComponentsInChildren(UILimitGiftItem);
const has = (item: string) => game().HeroData.GetHeroNumByID(item);

/**
 * The clock reads this variable at each call, so a new value counts at once. It is set back before
 * each game opens.
 */
let now = 0;
/**
 * Each step is a little over a second, for the clock and the game alike: play(900) moves both by
 * 909 seconds.
 */
function play(seconds: number): void {
  for (let second = 0; second < seconds; second++) {
    now += 1010;
    game().OnUpdate(1.01);
  }
}

beforeEach(async () => {
  now = start;
  clock.replace(() => now);
  await openGame();
  playOn('WeiChat');
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
});
afterEach(async () => {
  await closeGame();
  leaveHost();
});

it('gives the lucky pack for a video, and the elite one for a quarter of an hour of play', async () => {
  const { Yuanbao } = game();
  // Answers within the click itself, so the button has been switched off and on again by the time
  // it is checked.
  const video = vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_at, _facts, onClose) => onClose(false));
  const window = await open();
  const [luck, elite] = cardsOf(window);
  luck.m_adBtn.node.emit('click');
  expect([luck.m_adBtn.interactable, has('10037'), window.IsClosing]).toEqual([true, 0, false]);

  // After 900 steps the elite pack still costs a video; one more makes it free.
  play(900);
  expect([elite.m_adBtn.node.active, elite.m_freeBtn.redPoint.active]).toEqual([true, false]);
  play(1);
  expect([elite.m_adBtn.node.active, elite.m_freeBtn.redPoint.active]).toEqual([false, true]);
  elite.m_freeBtn.node.emit('click');
  // The window is already closing, so this tap must bring neither a second hero nor another 25.
  elite.m_freeBtn.node.emit('click');
  expect([has('10015'), game().Yuanbao - Yuanbao, window.IsClosing]).toEqual([1, 25, true]);

  video.mockImplementation((_at, _facts, onClose) => onClose(true));
  const again = cardsOf(await open());
  // Luck still waits for its video, while elite shows the free button, dead because the pack is
  // taken.
  expect(again.map(({ m_freeBtn }) => [m_freeBtn.node.active, m_freeBtn.interactable])).toEqual([
    [false, true],
    [true, false],
  ]);
  again[0].m_adBtn.node.emit('click');
  expect([has('10037'), game().GetItemNum(game().GetItemGoodsIDByType(ItemGoodsType.GoldKey))]).toEqual([1, 1]);
});

it('closes when the hours are over, but not during a video', async () => {
  let end = (_isWatched: boolean) => {};
  vi.spyOn(ADManager.Instance, 'ShowVideo').mockImplementation((_at, _facts, onClose) => {
    // The mock stands in for the method, so it has to keep this flag itself. The flag is what
    // holds the window open.
    ADManager.Instance.IsWatchAd = true;
    end = (isWatched) => {
      ADManager.Instance.IsWatchAd = false;
      onClose(isWatched);
    };
  });
  const window = await open();
  cardsOf(window)[0].m_adBtn.node.emit('click');
  // The step that follows lands just after the sixth hour, while the video is still running.
  now = start + 6 * 3_600_000;
  play(1);
  expect(window.IsClosing).toBe(false);
  // The pack is paid although its time is over, and only then does the window go.
  end(true);
  expect([window.IsClosing, has('10037')]).toEqual([true, 1]);
});

it('lets the hours begin in the town that unlocks the packs, also when the page dies there', async () => {
  const chapter = () => game().ChapterData.GetCurrentChapter();
  const [button] = (await show(WindowID.UIMain)).node.getComponentsInChildren(UILimitGiftButton);
  // Five hours pass while the packs are locked, and must not be taken off the six that begin
  // later.
  now += 5 * 3_600_000;
  play(1);
  expect([button.IsLock, button.m_timeLabel.text]).toEqual([true, '']);
  chapter().LevelID = 32002;
  chapter().SaveData();
  // The clock stands still during a restart, so the whole six hours have to be there.
  restart(buildPackage() as unknown as ConfigPackage);
  expect(record().LimitGiftLastTime).toBe(6 * 3600);
  now += 3_600_000;
  restart(buildPackage() as unknown as ConfigPackage);
  // An hour is gone: the beginning was kept through the restart and not set anew.
  expect(record().LimitGiftLastTime).toBe(5 * 3600);
});

it('is announced on the home screen of a host as long as something waits', async () => {
  vi.spyOn(NewGuideManager.Instance, 'IsCompleteByType').mockReturnValue(true);
  game().ChapterData.GetCurrentChapter().LevelID = 32002;
  const [button] = (await show(WindowID.UIMain)).node.getComponentsInChildren(UILimitGiftButton);
  const looks = () => [button.node.active, button.m_redPoint?.active, button.m_timeLabel.text];
  // Two steps leave 5:59:57, and the label drops the seconds.
  play(2);
  expect(looks()).toEqual([true, false, '05小时59分']);
  // 902 steps in all are about 911 seconds, which leaves 5:44, and the elite pack has become free:
  // hence the red dot.
  play(900);
  expect(looks()).toEqual([true, true, '05小时44分']);
  // The window comes by itself in a quiet moment, once.
  await fetchWindows(WindowID.UILimitGift);
  director.run(3);
  await whenOpen(WindowID.UILimitGift);
  UIManager.Instance.DestroyWindow(WindowID.UILimitGift, true);
  // Time for the window to come again if it wanted to; the imports are awaited so that a late one
  // would be noticed.
  play(2);
  await vi.dynamicImportSettled();
  expect(UIManager.Instance.FindWindow(WindowID.UILimitGift)).toBeNull();
  // With both packs taken nothing waits any more, and the button goes although hours are left.
  for (const pack of [LimitGiftType.Luck, LimitGiftType.Elite]) record().RecieveByType(pack);
  play(1);
  expect(button.node.active).toBe(false);
});
