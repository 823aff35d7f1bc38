import { clock } from '@engine';
import { storedCount } from './stored';

/**
 * When something began, in milliseconds. If the clock was wrong then, or is wrong now, there are several dates. All are
 * kept, so that everything is as before once the clock is right again.
 */
export type Dates = readonly number[];

/** The game did not exist before this day: a clock that shows an earlier time is wrong. */
const FIRST_DAY = new Date(2025, 0, 1).getTime();

/** Whether a date was written by a clock that had lost its time. Only a clock that has the time can tell. */
export const isBeforeTheGame = (date: number): boolean => date < FIRST_DAY && clock.now() >= FIRST_DAY;

/** The dates that are not in the future. Those of a clock that had lost its time count only for such a clock. */
const past = (dates: Dates, now: number): number[] => dates.filter((date) => date <= now && !isBeforeTheGame(date));

/** Whether one of the dates has passed. */
export const hasBegun = (dates: Dates, now = clock.now()): boolean => past(dates, now).length > 0;

/** The date that counts today: the latest that has passed or, when all lie ahead, the present moment. */
export const begunOn = (dates: Dates, now = clock.now()): number =>
  hasBegun(dates, now) ? Math.max(...past(dates, now)) : clock.now();

/** The dates, with the present moment added when all of them lie ahead. */
export const withToday = (dates: Dates): Dates => (hasBegun(dates) ? dates : [...dates, clock.now()]);

/** Reads the dates of a record; older saved games have a single one. */
export function storedDates(list: unknown, date?: unknown): Dates {
  const known = Array.isArray(list) ? list : [date];
  return known.map((one) => storedCount(one)).filter((one) => one > 0);
}
