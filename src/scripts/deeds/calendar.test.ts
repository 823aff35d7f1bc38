import { buildPackage } from '@content/package';
import { clock, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { newGame, restart } from '@game/testing/newGame';
import { afterEach, describe, expect, it } from 'vitest';
import { claimWholePass, hasPassReward, renewSeason } from './pass';
import { claimToday, makeUpDay, signIn } from './signIn';
import { drawCard, nextDraw } from './treasury';
import { claimWelcomePack } from './welcomePacks';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
const zone = process.env.TZ;

let now = 0;
function at(date: string): void {
  now = new Date(date).getTime();
  clock.replace(() => now);
}
/** Runs a second of the open page, after a sleep of any length. */
const tick = () => game().OnUpdate(1.01);

/** Claims everything that a day gives; the answer counts what could be taken. */
function takeAll(): { month: number; row: number; card: number } {
  const month = Number(claimToday() !== null);
  const row = Number(signIn() !== null);
  game().TreasuryData.SetCdTime(0);
  const isFirst = nextDraw().kind === 1;
  return { month, row, card: Number(isFirst && drawCard() !== null) };
}

afterEach(() => {
  process.env.TZ = zone;
  system.platform = 'browser';
});

describe.each(['an open page', 'a new start'])('the calendars of %s', (how) => {
  const wake = (date: string) => {
    at(date);
    if (how === 'an open page') tick();
    else restart(tables);
  };

  it.each<[string, string, string, string, boolean]>([
    ['a minute later the same day', 'Europe/Berlin', '2026-03-10T10:00', '2026-03-10T10:01', false],
    ['over midnight', 'Europe/Berlin', '2026-03-10T23:59:30', '2026-03-11T00:00:10', true],
    ['after a sleep of three days', 'Asia/Shanghai', '2026-03-10T12:00', '2026-03-13T08:00', true],
    ['over the end of a month', 'Asia/Tokyo', '2026-02-28T22:00', '2026-03-01T06:00', true],
    ['over the end of a year', 'America/New_York', '2026-12-31T22:00', '2027-01-01T06:00', true],
    ['late on the day of 23 hours', 'Europe/Berlin', '2026-03-29T00:30', '2026-03-29T23:45', false],
    ['after the day of 23 hours', 'Europe/Berlin', '2026-03-29T00:30', '2026-03-30T00:10', true],
    ['late on the day of 25 hours', 'Europe/Berlin', '2026-10-25T00:10', '2026-10-25T23:50', false],
    ['after the day of 25 hours', 'Europe/Berlin', '2026-10-25T00:10', '2026-10-26T00:10', true],
  ])('give %s', (_what, timeZone, first, second, isNewDay) => {
    process.env.TZ = timeZone;
    at(first);
    newGame({}, tables);
    expect(takeAll()).toEqual({ month: 1, row: 1, card: 1 });
    expect(takeAll()).toEqual({ month: 0, row: 0, card: 0 });
    wake(second);
    const times = Number(isNewDay);
    expect(takeAll()).toEqual({ month: times, row: times, card: times });
  });

  it('give nothing twice when the clock goes back and forth, and withhold nothing for ever', () => {
    at('2026-03-10T12:00');
    newGame({}, tables);
    takeAll();
    const rich = game().Yuanbao;
    wake('2026-03-10T09:00');
    expect(takeAll()).toEqual({ month: 0, row: 0, card: 0 });
    wake('2026-03-10T13:00');
    expect([takeAll(), game().Yuanbao]).toEqual([{ month: 0, row: 0, card: 0 }, rich]);
    // For a player who began while the clock was years ahead, the month begins again.
    wake('2024-01-01T12:00');
    expect([game().SignData.GetCurrDay(), claimToday() !== null]).toEqual([1, true]);
  });

  it('begin a row after seven days and a month after twenty-eight', () => {
    newGame({}, tables);
    at('2026-03-01T12:00');
    newGame({}, tables);
    const days = Array.from({ length: 30 }, (_, day) => {
      wake(new Date(new Date('2026-03-01T12:00').getTime() + day * 86_400_000).toISOString());
      const { row, month } = takeAll();
      return [game().SignData.Subsign, game().SignData.GetCurrDay(), row + month];
    });
    expect(days.map(([place]) => place).slice(0, 9)).toEqual([1, 2, 3, 4, 5, 6, 7, 1, 2]);
    expect(days.map(([, day]) => day).slice(26)).toEqual([27, 28, 1, 2]);
    expect(days.every(([, , taken]) => taken === 2)).toBe(true);
  });

  it('let missed days be made up, the latest first', () => {
    at('2026-03-01T12:00');
    newGame({}, tables);
    claimToday();
    wake('2026-03-04T12:00');
    const { SignData } = game();
    expect(SignData.GetNotMonthSignIDsData()).toEqual([61003, 61002]);
    expect([makeUpDay(), makeUpDay(), makeUpDay()].map(Boolean)).toEqual([true, true, false]);
  });

  it('end a season with everything that was earned in it', () => {
    system.platform = 'native';
    at('2026-03-01T12:00');
    newGame({}, tables);
    game().BattlePassData.AddExp(60);
    wake('2026-03-20T23:59');
    expect(renewSeason()).toEqual([]);
    wake('2026-03-21T00:01');
    expect(renewSeason().map(({ count }) => count)).toEqual([5, 5, 5]);
    const { Level, Exp, NextSeasonTime } = game().BattlePassData;
    expect([Level, Exp, new Date(NextSeasonTime).getDate()]).toEqual([1, 0, 10]);
    expect([renewSeason(), hasPassReward(), claimWholePass().length]).toEqual([[], true, 1]);
  });
});

it('holds the board of the day until a draw has been shown', () => {
  at('2026-03-10T23:59:58');
  newGame({}, tables);
  const board = game().TreasuryData;
  board.isDrawing = true;
  const card = drawCard();
  at('2026-03-11T00:00:05');
  tick();
  expect(board.GetTreasuryList()[card?.index ?? -1].isDraw).toBe(true);
  board.isDrawing = false;
  expect([board.GetDrawTime(), board.GetcdTime()]).toEqual([0, 0]);
});

it('gives the welcome packs once, and a video that began in time counts', () => {
  at('2026-03-10T12:00');
  newGame({}, tables);
  expect(claimWelcomePack(LimitGiftType.Luck, false)).toBeNull();
  for (let second = 0; second <= 901; second++) tick();
  expect(claimWelcomePack(LimitGiftType.Elite, false)).toHaveLength(3);
  at('2026-03-10T18:00:01');
  expect(game().GetDataByType(SaveDataType.LimitGift).LimitGiftLastTime).toBe(0);
  expect(claimWelcomePack(LimitGiftType.Luck, true)).toHaveLength(3);
  expect(claimWelcomePack(LimitGiftType.Luck, false)).toBeNull();
});
