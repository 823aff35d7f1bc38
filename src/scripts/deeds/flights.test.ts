import { buildPackage } from '@content/package';
import { product } from '@content/products';
import { clock, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';
import { newGame, restart } from '@game/testing/newGame';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { claimCard } from './claims';
import { renewSeason } from './pass';
import { deliver } from './purchases';
import { claimFreeYuanbao } from './shop';
import { claimToday, makeUpDay, missedDay, signIn } from './signIn';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
const HOUR = 3_600_000;
const homeZone = process.env.TZ;

/** A journey westwards, from one side of the date line to the other. */
const WESTWARDS = [
  'Pacific/Auckland',
  'Asia/Tokyo',
  'Asia/Shanghai',
  'Asia/Kolkata',
  'Asia/Dubai',
  'Europe/Berlin',
  'Atlantic/Azores',
  'America/Santiago',
  'America/New_York',
  'America/Denver',
  'America/Los_Angeles',
  'Pacific/Honolulu',
];

/** What the player gets on each date that his device shows. */
interface Diary {
  seen: Set<string>;
  month: string[];
  row: string[];
  card: string[];
  /** The dates on which there was something of what each day brings anew, by its name. */
  anew: Record<string, Set<string>>;
  /** The dates on which a season of the pass has begun. */
  seasons: string[];
}

/** Uses up what is renewed each day. True when there was something. */
const DAILY: Record<string, () => boolean> = {
  'a throw of the dice': () => {
    const dice = game().JumpingChess.FreeTime;
    game().JumpingChess.AddfreeDrawTime(-dice);
    return dice > 0;
  },
  'a daily task': () => {
    const tasks = game().GetDataByType(SaveDataType.DailyTask);
    const [open] = Object.values(tasks.DailyTaskList).filter((task) => !task.IsRewardGot());
    for (const { ItemID } of Object.values(tasks.DailyTaskList)) tasks.SetDailyTaskRewardGot(ItemID);
    return open !== undefined;
  },
  'the free yuanbao of the shop': () => {
    const isThere = game().ShopData.FindItem(Offer.FreeYuanbao).DailyRecieveTimes_Total === 0;
    if (isThere) claimFreeYuanbao();
    return isThere;
  },
};

/** Plays every five hours, some days in each place, and writes down what could be claimed. */
function travel(places: readonly string[], start: number, hoursInPlace: number, how: string): Diary {
  const diary: Diary = { seen: new Set(), month: [], row: [], card: [], anew: {}, seasons: [] };
  for (let hour = 0; hour < 62 * 24; hour += 5) {
    const timeZone = places[Math.floor(hour / hoursInPlace) % places.length];
    process.env.TZ = timeZone;
    clock.replace(() => start + hour * HOUR);
    const date = new Date(start + hour * HOUR).toLocaleDateString('sv', { timeZone });
    if (!hour) {
      newGame({}, tables);
      deliver(product('monthlycard'));
    } else if (how === 'an open page') game().OnUpdate(1.01);
    else restart(tables);
    diary.seen.add(date);
    const season = game().BattlePassData.NextSeasonTime;
    game().BattlePassData.AddExp(1);
    renewSeason();
    if (!hour || game().BattlePassData.Exp === 0) diary.seasons.push(date);
    else expect(game().BattlePassData.NextSeasonTime).toBe(season);
    if (claimToday()) diary.month.push(date);
    if (signIn()) diary.row.push(date);
    if (claimCard(MonthCard.Ordinary)) diary.card.push(date);
    for (const [name, use] of Object.entries(DAILY)) {
      diary.anew[name] ??= new Set();
      if (use()) diary.anew[name].add(date);
    }
  }
  return diary;
}

beforeEach(() => {
  system.platform = 'native';
});
afterEach(() => {
  process.env.TZ = homeZone;
  system.platform = 'browser';
});

// Clocks change on the way: in America on the 8th of March, in Europe on the 29th, in the south on the 5th of April.
describe.each(['an open page', 'a new start'])('on a journey round the world, with %s,', (how) => {
  it.each<[way: string, places: readonly string[], start: string, hoursInPlace: number]>([
    ['westwards, days in each place', WESTWARDS, '2026-02-20T09:00Z', 5 * 24 + 7],
    ['eastwards, days in each place', WESTWARDS.toReversed(), '2026-02-20T20:00Z', 5 * 24 + 7],
    ['westwards, a flight each day', WESTWARDS, '2026-03-01T03:00Z', 27],
    ['eastwards, a flight each day', WESTWARDS.toReversed(), '2026-03-01T14:00Z', 21],
    ['between two places', ['Asia/Shanghai', 'America/New_York'], '2026-03-20T02:00Z', 33],
  ])('%s, each date pays once', (_way, places, start, hoursInPlace) => {
    const { seen, month, row, card, anew, seasons } = travel(places, new Date(start).getTime(), hoursInPlace, how);
    const dates = [...seen].sort();
    expect(month.sort()).toEqual(dates);
    expect(row.sort()).toEqual(dates);
    expect(card.sort()).toEqual(dates.slice(0, 30));
    for (const [name, days] of Object.entries(anew)) expect([name, [...days].sort()]).toEqual([name, dates]);
    expect(seasons).toEqual(dates.filter((_date, day) => day % 20 === 0));
  });
});

it('each date brings something, also to those who fly to and fro between the ends of the day', () => {
  const places = ['Pacific/Pago_Pago', 'Pacific/Auckland', 'Pacific/Kiritimati'];
  const { seen, anew } = travel(places, new Date('2026-03-20T02:00Z').getTime(), 29, 'a new start');
  for (const [name, days] of Object.entries(anew)) expect([name, [...days].sort()]).toEqual([name, [...seen].sort()]);
});

it('a flight back over the date line on the first day takes nothing from the month, and gives nothing twice', () => {
  process.env.TZ = 'Asia/Tokyo';
  clock.replace(() => new Date('2026-03-11T01:00Z').getTime());
  newGame({}, tables);
  expect(claimToday()).not.toBeNull();
  process.env.TZ = 'Pacific/Honolulu';
  restart(tables);
  expect([game().SignData.GetCurrDay(), claimToday()]).toEqual([1, null]);
  clock.replace(() => new Date('2026-03-13T01:00Z').getTime());
  restart(tables);
  expect([game().SignData.GetCurrDay(), claimToday() !== null, missedDay()]).toEqual([2, true, null]);
});

it('a video for a missed day that ends in the next month makes up the day for which it began', () => {
  clock.replace(() => new Date(2026, 2, 1, 12).getTime());
  newGame({}, tables);
  clock.replace(() => new Date(2026, 2, 28, 23, 59, 50).getTime());
  game().OnUpdate(1.01);
  const missed = missedDay();
  expect(missed?.day).toBe(27);
  clock.replace(() => new Date(2026, 2, 29, 0, 0, 10).getTime());
  game().OnUpdate(1.01);
  expect(makeUpDay(missed)).not.toBeNull();
  expect([makeUpDay(missed), game().SignData.IsRecMonthSignByID(61027)]).toEqual([null, false]);
});
