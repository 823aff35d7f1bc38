import { clock } from '@engine';
import { storedCount } from './stored';

/**
 * When something began, in milliseconds. A clock that was wrong then, or is wrong today, gives it several dates. All of
 * them are kept: once the clock is right again, everything is as it was.
 */
export type Dates = readonly number[];

/** There was no game before: a clock that shows an earlier time is wrong. */
const FIRST_DAY = new Date(2025, 0, 1).getTime();

/** A date that was written by a clock without its time, as the clock of today can tell. */
export const isBeforeTheGame = (date: number): boolean => date < FIRST_DAY && clock.now() >= FIRST_DAY;

/** The dates that have come. Those of a clock that had lost its time count for such a clock alone. */
function past(dates: Dates): number[] {
  const now = clock.now();
  return dates.filter((date) => date <= now && !isBeforeTheGame(date));
}

const hasBegun = (dates: Dates): boolean => past(dates).length > 0;

/** The date that counts today, which is the latest that has come. What lies ahead altogether begins just now. */
export const begunOn = (dates: Dates): number => (hasBegun(dates) ? Math.max(...past(dates)) : clock.now());

/** What lies ahead altogether has begun today as well. */
export const withToday = (dates: Dates): Dates => (hasBegun(dates) ? dates : [...dates, clock.now()]);

/** Older saved games know a single date. */
export function storedDates(list: unknown, date?: unknown): Dates {
  const known = Array.isArray(list) ? list : [date];
  return known.map((one) => storedCount(one)).filter((one) => one > 0);
}
