/*
 * Checks in which order, and after how long, WaitingRoom lets in the windows that are queued with
 * it. Before each test the game is opened at a set time, with the main window shown and the shop
 * open. A test then queues visitors, lets frames pass with `director.run` or moves the clock with
 * `goOnAfter`, and compares the names gathered in `came`. Frames and clock are moved separately,
 * because some waits depend on the clock.
 */
import { clock, director, system, touchInput } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { pretendLesson } from '@game/testing/lesson';
import { setClock, stored } from '@game/testing/newGame';
import { closeGame, fetchWindows, openGame, show } from '@game/testing/windows';
import { UIMain } from '@game/ui/UIMain/UIMain';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AbsenceManager } from './AbsenceManager';
import { ADManager } from './ADManager';
import { ShowLimitTimeWeekDialog } from './giftOffers';
import { ShopManager } from './ShopManager';
import { TaskManger } from './TaskManger';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

const {
  UISpecialGiftDialog,
  UIVipUpDialog,
  UIMonthCardComfirmDialog,
  UIHangUpDialog,
  UINewSignWindow,
  UINewLevelRewardDialog,
} = WindowID;
let came: string[];
/**
 * Being let in only adds the name to `came`. No window opens, so one visitor can't hold up the
 * next by standing in front of it.
 */
const expectVisit = (visit: Visit, id: WindowID) => WaitingRoom.Instance.Wait(id, visit, () => came.push(WindowID[id]));
/**
 * The clock jumps once and then stands at that time, while four seconds of frames give the room a
 * chance to notice.
 */
const goOnAfter = (seconds: number) => {
  const later = clock.now() + seconds * 1000;
  clock.replace(() => later);
  director.run(4);
};

beforeEach(async () => {
  came = [];
  await openGame();
  setClock('2026-03-01T12:00');
  // In memory beforehand, so that no visitor is delayed by loading. UIPlayerRemarkTipsDialog isn't
  // among them, and the test of fetching relies on that.
  await fetchWindows(
    UISpecialGiftDialog,
    UIVipUpDialog,
    UIMonthCardComfirmDialog,
    UIHangUpDialog,
    UINewSignWindow,
    UINewLevelRewardDialog,
  );
  await show(WindowID.UIMain);
  // From now on the shop is open.
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  director.run(2);
});
afterEach(closeGame);

// The offer is queued first and still comes last: the kind of visit decides, not the order of the
// calls.
it('greets at once, and lets the rest in one by one when nothing else goes on, offers last', () => {
  expectVisit(Visit.Offer, UISpecialGiftDialog);
  expectVisit(Visit.News, UIVipUpDialog);
  expectVisit(Visit.Welcome, UIHangUpDialog);
  director.run(0.3);
  expect(came).toEqual(['UIHangUpDialog']);
  director.run(2);
  expect(came).toEqual(['UIHangUpDialog', 'UIVipUpDialog']);
  goOnAfter(60);
  expect(came).toEqual(['UIHangUpDialog', 'UIVipUpDialog', 'UISpecialGiftDialog']);
});

it.each([
  ['a chest', WindowID.UIGetRewardDialog],
  ['a house', WindowID.UIBuildingLevelUp],
  ['a player who types', WindowID.UIExchangeGiftDialog],
  ['a lesson', WindowID.UIGuide],
])('never comes up over %s', async (_, id) => {
  if (id === WindowID.UIGuide) pretendLesson(NewGuideType.Task);
  const window = await show(id, undefined);
  const visitors = [UINewLevelRewardDialog, UIHangUpDialog, UIVipUpDialog, UISpecialGiftDialog];
  // The index serves as the visit, from 0 for UINewLevelRewardDialog to 3 for UISpecialGiftDialog,
  // so the list must stay in the order of Visit's values.
  for (const [visit, other] of visitors.entries()) expectVisit(visit, other);
  director.run(10);
  expect(came).toEqual([]);
  pretendLesson(null);
  window.RemoveSelf();
  director.run(10);
  // The offer, last of the four, needs the minute on the clock besides the frames.
  goOnAfter(60);
  expect(came).toEqual(visitors.map((visitor) => WindowID[visitor]));
});

it('waits until the player is back from a video, and from the store', () => {
  const [videos, shop] = [ADManager.Instance, ShopManager.Instance];
  videos.IsWatchAd = shop.IsPurchaseing = true;
  expectVisit(Visit.Welcome, UIHangUpDialog);
  director.run(10);
  // One of the two flags is still set, and that alone must keep the greeting out.
  videos.IsWatchAd = false;
  director.run(10);
  expect(came).toEqual([]);
  shop.IsPurchaseing = false;
  director.run(0.3);
  expect(came).toHaveLength(1);
});

it('waits until the finger rests, except with the greeting of a new town', () => {
  touchInput.start(1, 5, 700);
  expectVisit(Visit.Arrival, UINewLevelRewardDialog);
  // No frame has run since the call, so an arrival is let in within `Wait` itself, even under a
  // finger. `splice(0)` also empties the list for the counts below.
  expect(came.splice(0)).toEqual(['UINewLevelRewardDialog']);
  touchInput.end(1, 5, 700);
  expectVisit(Visit.Offer, UISpecialGiftDialog);
  // Ten taps 0.9 seconds apart fill 9 seconds without one full second of rest.
  for (let tap = 0; tap < 10; tap++) {
    touchInput.start(1, 5, 700);
    touchInput.end(1, 5, 700);
    director.run(0.9);
  }
  expect(came).toEqual([]);
  goOnAfter(60);
  expect(came).toHaveLength(1);
});

it('lets no offer follow news at once, and only one in a visit', () => {
  expectVisit(Visit.News, UIVipUpDialog);
  expectVisit(Visit.Offer, UIMonthCardComfirmDialog);
  expectVisit(Visit.Offer, UISpecialGiftDialog);
  director.run(20);
  // The minute after the news is counted on the clock: the 20 seconds of frames don't shorten it.
  // At 59 seconds there is still one name, at 60 the first offer makes two.
  goOnAfter(59);
  expect(came).toHaveLength(1);
  goOnAfter(1);
  expect(came).toHaveLength(2);
  const isBackAfter = (minutes: number) => {
    AbsenceManager.Instance.OnEnterBackground();
    const later = clock.now() + 60_000 * minutes;
    clock.replace(() => later);
    AbsenceManager.Instance.OnEnterForeground();
    director.run(10);
    return came.length;
  };
  AbsenceManager.Instance.Init(() => {});
  // The calls run from left to right. After 20 minutes away the visit goes on and the second offer
  // stays out; after 40 a new one begins and lets it in.
  expect([isBackAfter(20), isBackAfter(40)]).toEqual([2, 3]);
});

it('takes a refusal for the whole day, also when the game is started anew', () => {
  const offerAt = (time: string) => {
    setClock(time);
    GameDataManager.Instance.OnUpdate(1.01);
    // Without a new visit, the limit of one offer in a visit would keep the evening's offer out
    // and hide the rule for the day.
    WaitingRoom.Instance.BeginVisit();
    expectVisit(Visit.Offer, UIMonthCardComfirmDialog);
    director.run(10);
    return came.length;
  };
  expect(offerAt('2026-03-01T13:00')).toBe(1);
  expect(stored('Shop').OffersOfToday).toEqual({ [UIMonthCardComfirmDialog]: 1 });
  expect([offerAt('2026-03-01T20:00'), offerAt('2026-03-02T08:00')]).toEqual([1, 2]);
});

it('what is no longer on offer takes no other offer its place', () => {
  const stillSold = vi.spyOn(GameDataManager.Instance.ShopData, 'GetGiftCanBuyNum').mockReturnValue(0);
  // With no real window opened, the third call below can't be held up by the second one's dialog.
  const shown = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  system.platform = 'native';
  ShowLimitTimeWeekDialog(3);
  director.run(10);
  // The sold-out offer must not use up the visit's only place, or the next call would show
  // nothing.
  expect(shown).not.toHaveBeenCalled();
  stillSold.mockReturnValue(1);
  ShowLimitTimeWeekDialog(3);
  director.run(10);
  ShowLimitTimeWeekDialog(3);
  goOnAfter(60);
  expect(shown).toHaveBeenCalledOnce();
});

it('offers nothing before the shop is open, or while something waits to be taken', async () => {
  const isShopOpen = vi.mocked(TaskManger.Instance.TaskData.IsTaskShownAndFinished).mockReturnValue(false);
  const hasPresent = vi.spyOn(UIMain.prototype, 'HasPresent', 'get').mockReturnValue(true);
  expectVisit(Visit.Offer, UISpecialGiftDialog);
  director.run(10);
  // Both obstacles are removed one after the other, as each must be enough to keep the offer out.
  isShopOpen.mockReturnValue(true);
  director.run(10);
  expect(came).toEqual([]);
  hasPresent.mockReturnValue(false);
  director.run(0.3);
  expect(came).toHaveLength(1);
});

it('looks for a quiet moment anew when a window had to be fetched first', async () => {
  const { UIPlayerRemarkTipsDialog } = WindowID;
  expectVisit(Visit.Offer, UIPlayerRemarkTipsDialog);
  director.run(10);
  // The house opens while the dialog is being fetched, so the quiet that was found before no
  // longer counts.
  const house = await show(WindowID.UIBuildingLevelUp, undefined);
  await vi.waitUntil(() => UIManager.Instance.AreAtHand([UIPlayerRemarkTipsDialog]));
  director.run(10);
  expect(came).toEqual([]);
  house.RemoveSelf();
  director.run(10);
  expect(came).toEqual(['UIPlayerRemarkTipsDialog']);
});

it('brings a greeting up to date that is still open, instead of coming again after it', async () => {
  const calendar = await show(UINewSignWindow);
  const hero = await show(WindowID.UIHeroInfoDialog, { ItemID: 10001 });
  WaitingRoom.Instance.Wait(UINewSignWindow, Visit.Welcome, () => {
    came.push('UINewSignWindow');
    UIManager.Instance.ShowWindow(UINewSignWindow);
  });
  // Again no frame has run: a greeting whose window is open is let in at once, and the hero's
  // window must stay foremost although the calendar is shown anew.
  expect([came, UIManager.Instance.GetTopWindow()]).toEqual([['UINewSignWindow'], hero]);
  hero.RemoveSelf();
  calendar.RemoveSelf();
  director.run(10);
  expect(came).toHaveLength(1);
});
