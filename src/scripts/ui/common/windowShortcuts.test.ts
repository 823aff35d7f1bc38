/*
 * Checks which window or tip the shortcuts choose when the player can't pay, when a gift pack is
 * offered and when a host has to hear of a window. The choice depends on the platform, on whether
 * the shop is open and on whether a lesson runs, so each test sets these and then reads the calls
 * of spies on UIManager or AppPlatformManager. No real window opens. Each test starts as the
 * native app on a small set of tables.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import { buildPackage } from '@content/package';
import { system } from '@engine';
import { init } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { ShowLimitTimeMonthDialog, ShowLimitTimeWeekDialog, ShowSpecialGiftDialog } from '@game/Managers/giftOffers';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { playOn } from '@game/testing/hosts';
import { pretendLesson } from '@game/testing/lesson';
import { newGame } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { openWaitingWindows } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ComfirmDialogData } from './UIComfirmDialog';
import { ShowWindow_WXSubContextView, ShowWindowItemNotEnough, TellOfShortage } from './windowShortcuts';

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // The gift packs come from the real content, because the test of the offers expects their actual
  // ids.
  const { LimitedTimeGift } = buildPackage();
  newGame({}, { ...smallWorld, LimitedTimeGift, Setting: { ...smallWorld.Setting, ShopUnlock: { Value: 8100102 } } });
  system.platform = 'native';
  // With no texts loaded, a text comes back as its key, which is what the tips are compared with.
  init('zh', {});
  openWaitingWindows();
});
afterEach(() => {
  // The platform is global and would otherwise carry over into the next test.
  system.platform = 'browser';
  vi.restoreAllMocks();
});

/**
 * ShowWindow only notes its arguments, so a test can look at the data and call the callbacks in it
 * by hand.
 */
const watch = () => ({
  shown: vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null),
  tips: vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {}),
});

it('tells what is missing, and offers yuanbao once the shop is open', () => {
  const { shown, tips } = watch();
  // Whether the shop counts as open hangs on a finished task, so this answer opens or closes it.
  const isShopOpen = vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(false);
  ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
  isShopOpen.mockReturnValue(true);
  // The shop is open now, yet silver still gets a mere tip, since in the app only yuanbao leads to
  // the shop.
  ShowWindowItemNotEnough(ItemGoodsType.Coin);
  expect(tips.mock.calls).toEqual([['common.yuanbaoNotEnough'], ['common.goldNotEnough']]);
  expect(shown).not.toHaveBeenCalled();

  ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
  // The shop panel isn't found, so the way there must go through the bottom bar.
  const bottomBar = { node: { active: true }, SwitchPanel: vi.fn() };
  vi.spyOn(UIManager.Instance, 'FindWindow').mockImplementation((id) =>
    id === WindowID.UIBottomBar ? (bottomBar as never) : null,
  );
  // Stands for the press on the confirming button. No window was shown before, so the first call
  // is the one with the question.
  (shown.mock.calls[0][1] as ComfirmDialogData).confirmCB!();
  expect(bottomBar.SwitchPanel).toHaveBeenCalledWith(UIMainBtnType.Shop, expect.anything());
});

it('opens the window for more money in a mini-game, and nothing during a lesson', () => {
  const { shown, tips } = watch();
  system.platform = 'wechat-game';
  ShowWindowItemNotEnough(ItemGoodsType.token);
  // The third argument is left out of the comparison; it would carry the listener for the closing,
  // and none was given.
  expect(shown.mock.calls[0].slice(0, 2)).toEqual([
    WindowID.UIAddItemDialog,
    { ItemGoodsType: ItemGoodsType.token, ShopItemID: 71008 },
  ]);
  pretendLesson(NewGuideType.Task);
  ShowWindowItemNotEnough(ItemGoodsType.token);
  // The counts are still those from before the lesson: neither a second window nor a tip.
  expect([shown.mock.calls.length, tips.mock.calls.length]).toEqual([1, 0]);
});

it('needs no video for silver that the town earns in a moment', () => {
  const { shown, tips } = watch();
  system.platform = 'wechat-game';
  const { ChapterData, ShopData } = GameDataManager.Instance;
  // The day must have a video left, or both prices would end in the tip.
  vi.spyOn(ShopData, 'GetVipValueByType').mockReturnValue(3);
  vi.spyOn(ChapterData.GetCurrentChapter(), 'IncomePerSecond', 'get').mockReturnValue(new BigNumber(25));
  GameDataManager.Instance.Coin = 100;
  // In 60 seconds the town earns 25 * 60 = 1500, which makes 1600 with the 100 in hand. A price of
  // 190 is within reach and brings the tip; 1601 is one too much and brings the window.
  TellOfShortage(190);
  expect([shown.mock.calls.length, tips.mock.calls]).toEqual([0, [['common.goldNotEnough']]]);
  TellOfShortage(1601);
  expect(shown.mock.calls[0][0]).toBe(WindowID.UIAddItemDialog);
});

it('offers gift packs in the app, by chance one of those that can still be bought', () => {
  const { shown } = watch();
  const offers = () => shown.mock.calls.map(([, data]) => data as { id: number; eventID: unknown });
  const left = vi.spyOn(GameDataManager.Instance.ShopData, 'GetGiftCanBuyNum').mockReturnValue(1);
  ShowLimitTimeWeekDialog(3);
  ShowLimitTimeMonthDialog(1);
  // Only one pack can still be bought, so the choice by chance has a single possible result.
  left.mockImplementation((id) => Number(Number(id) === 77017));
  ShowSpecialGiftDialog(0);
  ShowSpecialGiftDialog(1);
  system.platform = 'wechat-game';
  // In a mini-game the same call must add nothing to the list of offers.
  ShowLimitTimeWeekDialog(3);
  expect(offers().map(({ id, eventID }) => [id, eventID])).toEqual([
    [77008, 'iap_weeklypack3_succeed'],
    [77009, 'iap_monthlypack1_succeed'],
    [77017, 6],
  ]);
});

it('tells only hosts that draw ranks themselves', () => {
  const post = vi.spyOn(AppPlatformManager.Instance, 'PostMessage').mockImplementation(() => {});
  // No host with friends is set yet, so this first call must send nothing.
  ShowWindow_WXSubContextView('Rank', 1);
  playOn('TT');
  ShowWindow_WXSubContextView('Rank', 1);
  // The name becomes part of the message, and the data goes along only because it was given.
  expect(post.mock.calls).toEqual([[{ message: 'ShowWindow_Rank', data: 1 }]]);
});
