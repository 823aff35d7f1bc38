/*
 * Tests that the shop's daily claims, sold-out packs, waiting times and month cards renew at the
 * right moment when the date moves forward or back. Each case runs twice, once with the game left
 * open and once with a restart, because a new date must be noticed on both paths. A test sets the
 * clock, starts a game, uses the shop, lets `wake` move the clock and then compares the counts.
 */
import { ConfigType } from '@content/ConfigType';
import { buildPackage } from '@content/package';
import { ConfigManager, type ConfigPackage } from '@game/Common/ConfigManager';
import { newGame, restart, setClock, stored } from '@game/testing/newGame';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { MonthCard, Offer } from './Items/SaveData_Shop';

const tables = buildPackage() as unknown as ConfigPackage;
const zone = process.env.TZ;
const shop = () => GameDataManager.Instance.ShopData;

const claims = () => {
  const { DailyRecieveTimes_AD, DailyRecieveTimes_Total, TotalRecieveTimes } = shop().FindItem(71007);
  return [DailyRecieveTimes_AD, DailyRecieveTimes_Total, TotalRecieveTimes];
};

beforeEach(() => {
  // The dates below carry no zone, so where a day begins depends on this setting.
  process.env.TZ = 'Asia/Shanghai';
});
afterEach(() => {
  process.env.TZ = zone;
});

describe.each(['an open page', 'a new start'])('in %s', (how) => {
  const wake = (date: string) => {
    setClock(date);
    // One frame of a little over a second has to be enough for the open game to notice the new
    // date.
    if (how === 'an open page') GameDataManager.Instance.OnUpdate(1.01);
    else restart(tables);
  };

  it('claims from the shop are counted anew each day', () => {
    setClock('2026-03-01T22:00');
    newGame({ Shop: { DataList: { 71007: { ItemID: '71007', MustGetIndex: 4 } }, LoginNum: 7 } }, tables);
    shop().RecieveByItem(71007);
    shop().RecieveByItem(71007, false);
    expect(claims()).toEqual([1, 2, 2]);
    wake('2026-03-01T23:00');
    expect(claims()).toEqual([1, 2, 2]);
    wake('2026-03-02T01:00');
    expect(claims()).toEqual([0, 0, 2]);
    // LoginNum rises from 7 to 9, one for each of the two dates seen, although the game is woken
    // twice after its start.
    expect(stored('Shop')).toMatchObject({ LoginNum: 9, DataList: { 71007: { MustGetIndex: 4 } } });
  });

  // Midnight of universal time is eight o'clock in Shanghai.
  it.each<[what: string, date: string, renewed: number[]]>([
    ['an hour later', '2026-03-06T13:00', []],
    ['an hour earlier', '2026-03-06T11:00', []],
    ['the next day', '2026-03-07T00:10', [1, 4, 5]],
    ['before the week turns', '2026-03-08T07:59', [1, 4, 5]],
    ['after the week has turned', '2026-03-08T08:01', [1, 2, 4, 5]],
    ['in the next month', '2026-04-01T09:00', [1, 2, 3, 4, 5]],
    ['in the same month of another year', '2027-03-06T12:00', [1, 2, 3, 4, 5]],
    ['the day before', '2026-03-05T12:00', [1, 4, 5]],
    ['the week before', '2026-02-28T12:00', [1, 2, 3, 4, 5]],
  ])('packs that were sold out can be bought again: %s', (_what, date, renewed) => {
    // 6 March 2026 is a Friday. Type 2 returns only once the universal week turns on Sunday, type
    // 3 with a new month, and types 1, 4 and 5 with a new date, even an earlier one.
    setClock('2026-03-06T12:00');
    newGame({}, tables);
    const packs = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.LimitedTimeGift)!);
    for (const [id, { RestrictionsNum }] of packs) {
      for (let count = 0; count < RestrictionsNum; count++) shop().AddLimitTimeGiftBuyNum(id);
    }
    wake(date);
    const open = packs.filter(([id]) => shop().GetGiftCanBuyNum(id) > 0).map(([, { GiftType }]) => GiftType);
    expect([...new Set(open)].sort()).toEqual(renewed);
  });

  it('after the clock is set back the player need not wait for the old time', () => {
    setClock('2026-06-20T12:00');
    newGame({}, tables);
    shop().RecieveByItem(Offer.FreeYuanbao);
    const rest = shop().GetItemLastCD(Offer.FreeYuanbao);
    expect(rest).toBeGreaterThan(0);
    wake('2026-06-20T08:00');
    // Measuring from the old claim would add the four hours to the wait; it may at most stay as
    // long as it was.
    expect(shop().GetItemLastCD(Offer.FreeYuanbao)).toBeLessThanOrEqual(rest);
    shop().SetActiveMonthCard(MonthCard.Ordinary);
    shop().ReceiveMonthCardReward(MonthCard.Ordinary);
    wake('2026-05-20T08:00');
    const { Ordinary } = MonthCard;
    expect([shop().GetCurrDay(Ordinary), shop().IsReceiveMonCardCurDayReward(Ordinary)]).toEqual([1, false]);
  });

  it('a month card lasts for its thirty days, each from midnight to midnight', () => {
    setClock('2026-03-06T23:59');
    newGame({}, tables);
    shop().SetActiveMonthCard(MonthCard.Ordinary);
    // Days go by date: 23:59 on 6 March is day 1, two minutes later is day 2, and 4 April is day
    // 26 + 4 = 30. The claim is read before it is made, so only the second visit on 7 March finds
    // it true.
    const claimedOn = ['2026-03-06T23:59', '2026-03-07T00:01', '2026-03-07T12:00', '2026-04-04T23:00'].map((date) => {
      wake(date);
      const isClaimed = shop().IsReceiveMonCardCurDayReward(MonthCard.Ordinary);
      shop().ReceiveMonthCardReward(MonthCard.Ordinary);
      return [shop().GetCurrDay(MonthCard.Ordinary), isClaimed];
    });
    expect(claimedOn).toEqual([
      [1, false],
      [2, false],
      [2, true],
      [30, false],
    ]);
    wake('2026-04-05T00:01');
    expect(shop().IsActiveMonthCard(MonthCard.Ordinary)).toBe(false);
  });
});
