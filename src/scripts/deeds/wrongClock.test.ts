/*
 * Checks that what a player has bought or claimed outlasts a clock that shows wrong dates. Each
 * test goes through `start`, which holds the clock at one date and then begins a new game or
 * restarts the present one, so a list of day offsets becomes a journey through time. Things with a
 * date share one table of `begin` and `state`, and the same journeys run over each of them; the
 * later tests cover single rules and random journeys.
 */
import { buildPackage } from '@content/package';
import { product } from '@content/products';
import { clock, random, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { newGame, restart } from '@game/testing/newGame';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { claimCard } from './claims';
import { buyPass, claimPass, renewSeason } from './pass';
import { deliver } from './purchases';
import { claimToday, signIn } from './signIn';
import { claimWelcomePack } from './welcomePacks';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
/**
 * Noon of the local day, as the string has no time zone. Steps of 24 hours then still land on the
 * intended date when daylight saving shifts them by an hour.
 */
const RIGHT = new Date('2026-05-10T12:00').getTime();
const DAY = 86_400_000;

/** Starts the game with a clock that is so many days wrong, and runs it for a second. */
function start(days: number, isFirst = false): void {
  // Offsets count from `RIGHT`, not from the previous start: -20 after 40 is twenty days before
  // the right date.
  clock.replace(() => RIGHT + days * DAY);
  if (isFirst) newGame({}, tables);
  else restart(tables);
  renewSeason();
  game().OnUpdate(1.01);
}

/** Everything that has a date: how to begin it, and its state. */
const things: Record<string, { begin: () => void; state: () => unknown }> = {
  'the pass': {
    begin: () => {
      buyPass();
      game().BattlePassData.AddExp(130);
      claimPass(640001, 'King1');
      renewSeason();
    },
    state: () => {
      const { Level, Exp, NextSeasonTime } = game().BattlePassData;
      // Rounded up to whole days, so that the fraction of a day in the remaining time doesn't
      // matter.
      return [Level, Exp, Math.ceil((NextSeasonTime - clock.now()) / DAY), game().BattlePassData.IsBuyKingReceive()];
    },
  },
  'a card': {
    begin: () => {
      deliver(product('monthlycard'));
      claimCard(MonthCard.Ordinary);
    },
    // Reading this state makes a claim of its own: null means that today's gift was already taken.
    // `begin` has to claim first, or the first reading would change what the second one finds.
    state: () => {
      const { ShopData } = game();
      const { Ordinary } = MonthCard;
      return [ShopData.GetCurrDay(Ordinary), ShopData.GetCardDays(Ordinary), claimCard(Ordinary) === null];
    },
  },
  'the month of gifts': {
    begin: () => void claimToday(),
    state: () => [game().SignData.GetCurrDay(), claimToday() === null, game().SignData.GetNotMonthSignIDsData()],
  },
  'the row of seven': {
    begin: () => void signIn(),
    state: () => [game().SignData.Subsign, signIn() === null],
  },
  'the welcome packs': {
    // Passing `true` stands for a watched video, without which this pack is never due.
    begin: () => void claimWelcomePack(LimitGiftType.Luck, true),
    state: () => {
      const packs = game().GetDataByType(SaveDataType.LimitGift);
      return [packs.LimitGiftLastTime, packs.IsRecieveByType(LimitGiftType.Luck)];
    },
  },
};

beforeEach(() => {
  system.platform = 'native';
});
afterEach(() => {
  random.replace();
  system.platform = 'browser';
});

describe.each(Object.entries(things))('%s', (_name, { begin, state }) => {
  it.each<[journey: string, days: number[]]>([
    ['a day back', [-1]],
    ['a month ahead', [31]],
    ['a month back', [-31]],
    ['a year ahead', [365]],
    ['years back, to where there was no game', [-2300]],
    ['everywhere', [40, -20, 3000, -2300, 90, -1, 25]],
  ])('is as it was after the clock has been %s', (_journey, days) => {
    start(0, true);
    begin();
    const before = state();
    for (const day of days) start(day);
    start(0);
    expect(state()).toEqual(before);
  });

  it.each<[when: string, days: number]>([
    ['years back', -2300],
    ['a year ahead', 365],
  ])('is the player’s when the clock was %s at his first start', (_when, days) => {
    start(0, true);
    begin();
    const fresh = state();
    // The second game begins at the wrong date and is then restarted at the right one. Its numbers
    // must match those of a game that never saw a wrong date.
    start(days, true);
    begin();
    start(0);
    // Daily gifts may come once more.
    expect(JSON.stringify(state()).replace(/false|true/g, '')).toBe(JSON.stringify(fresh).replace(/false|true/g, ''));
  });
});

it('a day of the month is refused only where its gift was taken, at a date that a wrong clock has shown', () => {
  start(10, true);
  claimToday();
  // Days 0 to 19 are 10 to 29 May, all in one month, and each claims its own gift. Only day 10 was
  // claimed before.
  const refused = Array.from({ length: 20 }, (_, day) => {
    start(day);
    return claimToday() ? [] : [day];
  });
  expect(refused.flat()).toEqual([10]);
});

it('a card that is bought while the clock is behind lasts for its month once it is right', () => {
  start(0, true);
  start(-31);
  deliver(product('monthlycard'));
  // Bought on 9 April by the clock and looked at on 11 May: counted from the purchase date, this
  // would be day 33.
  start(1);
  expect(game().ShopData.GetCurrDay(MonthCard.Ordinary)).toBeLessThanOrEqual(2);
});

it('a card, a pass or a fund that is paid twice counts twice', () => {
  start(0, true);
  for (const name of ['monthlycard', 'battlepass', 'growthfunds']) deliver(product(name));
  start(4);
  for (const name of ['monthlycard', 'battlepass', 'growthfunds']) deliver(product(name));
  const { ShopData } = game();
  expect([ShopData.GetCurrDay(MonthCard.Ordinary), ShopData.GetCardDays(MonthCard.Ordinary)]).toEqual([5, 60]);
  // Two payments cover the seasons at day 0 and day 21, but not the one at day 42.
  const paid = [0, 21, 42].map((day) => {
    start(day);
    return game().BattlePassData.IsBuyKingReceive();
  });
  expect(paid).toEqual([true, true, false]);
  // Each payment for the fund lets the same reward be taken once, so the third round finds it
  // closed.
  const paysFor = [1, 2, 3].map(() => {
    const isOpen = !ShopData.IsRewardVIPGrowth(83001);
    ShopData.RewardVIPGrowth(83001);
    return isOpen;
  });
  expect(paysFor).toEqual([true, true, false]);
});

it.each([3, 11, 57, 111])(
  'a month is a month and a season a season, wherever they were bought (journey %i)',
  (seed) => {
    // A fixed seed makes each journey repeatable.
    random.seed(seed);
    const pick = <Item>(items: readonly Item[]): Item => items[Math.floor(random.next() * items.length)];
    start(0, true);
    let [cards, passes] = [0, 0];
    const places = Array.from({ length: 8 }, () => pick([0, 0, 0, 1, -1, 31, -31, 365, -400, 4000, -2300]));
    for (const days of places) {
      start(days);
      const isBuying = pick([true, false, false]);
      if (isBuying) deliver(product('monthlycard'));
      else deliver(product('battlepass'));
      cards += Number(isBuying);
      passes += Number(!isBuying);
    }
    // Eight purchases of cards alone would last 240 days, so 250 days are enough to live through
    // any mix.
    const lived = Array.from({ length: 250 }, (_, day) => {
      start(day);
      return [game().ShopData.IsActiveMonthCard(MonthCard.Ordinary), game().BattlePassData.IsBuyKingReceive()];
    });
    // A day that the player spent at another date may have been used up there.
    expect(lived.filter(([hasCard]) => hasCard).length).toBeGreaterThanOrEqual(30 * cards - places.length);
    // With three cards and five passes, at least 82 days must have a card and 92 a pass: one day
    // is allowed for each of the eight places.
    expect(lived.filter(([, hasPass]) => hasPass).length).toBeGreaterThanOrEqual(20 * passes - places.length);
  },
);
