import { clock, director, touchInput } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { pretendLesson } from '@game/testing/lesson';
import { setClock } from '@game/testing/newGame';
import { closeGame, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { ADManager } from './ADManager';
import { ShopManager } from './ShopManager';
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
const expectVisit = (visit: Visit, id: WindowID) => WaitingRoom.Instance.Wait(id, visit, () => came.push(WindowID[id]));
const goOnAfter = (seconds: number) => {
  const later = clock.now() + seconds * 1000;
  clock.replace(() => later);
  director.run(4);
};

beforeEach(async () => {
  came = [];
  await openGame();
  setClock('2026-03-01T12:00');
  await show(WindowID.UIMain);
  director.run(2);
});
afterEach(closeGame);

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
  for (const [visit, other] of visitors.entries()) expectVisit(visit, other);
  director.run(10);
  expect(came).toEqual([]);
  pretendLesson(null);
  window.RemoveSelf();
  director.run(10);
  goOnAfter(60);
  expect(came).toEqual(visitors.map((visitor) => WindowID[visitor]));
});

it('waits until the player is back from a video, and from the store', () => {
  const [videos, shop] = [ADManager.Instance, ShopManager.Instance];
  videos.IsWatchAd = shop.IsPurchaseing = true;
  expectVisit(Visit.Welcome, UIHangUpDialog);
  director.run(10);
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
  expect(came.splice(0)).toEqual(['UINewLevelRewardDialog']);
  touchInput.end(1, 5, 700);
  expectVisit(Visit.Offer, UISpecialGiftDialog);
  for (let tap = 0; tap < 10; tap++) {
    touchInput.start(1, 5, 700);
    touchInput.end(1, 5, 700);
    director.run(0.9);
  }
  expect(came).toEqual([]);
  goOnAfter(60);
  expect(came).toHaveLength(1);
});

it.each([
  ['another', Visit.Offer, 180],
  ['news', Visit.News, 60],
])('lets no offer follow %s at once', (_what, visit, pause) => {
  expectVisit(visit, UIVipUpDialog);
  expectVisit(Visit.Offer, UIMonthCardComfirmDialog);
  director.run(20);
  goOnAfter(pause - 1);
  expect(came).toHaveLength(1);
  goOnAfter(1);
  expect(came).toHaveLength(2);
});

it('brings a greeting up to date that is still open, instead of coming again after it', async () => {
  const calendar = await show(UINewSignWindow);
  const hero = await show(WindowID.UIHeroInfoDialog, { ItemID: 10001 });
  WaitingRoom.Instance.Wait(UINewSignWindow, Visit.Welcome, () => {
    came.push('UINewSignWindow');
    UIManager.Instance.ShowWindow(UINewSignWindow);
  });
  expect([came, UIManager.Instance.GetTopWindow()]).toEqual([['UINewSignWindow'], hero]);
  hero.RemoveSelf();
  calendar.RemoveSelf();
  director.run(10);
  expect(came).toHaveLength(1);
});
