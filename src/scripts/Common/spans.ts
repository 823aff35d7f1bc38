import { clock } from '@engine';
import { type Stored, storedCount } from './stored';
import { TimeUtils } from './TimeUtils';
import { isBeforeTheGame } from './wrongClocks';

/**
 * Days of the calendar that the player has paid for or earned. They are never taken back: for a clock that jumps ahead
 * they are over, and once it is right again they go on. When the first day lies ahead, the clock was wrong then or is
 * wrong now; until it is reached, only days on which the player comes are counted.
 */
export interface Span {
  /** The first day as a number like 20260314: a date stays what it is when the player travels. */
  Begin: number;
  Days: number;
  /** Days on which the player came while the first day lay ahead, as numbers like 20260314. */
  Early: number[];
}

const today = (): number => TimeUtils.DayNumber(clock.now());
const hasDaysLeft = ({ Days, Early }: Span): boolean => Early.length < Days || Early.includes(today());

/** A flight over the date line may lead back to the evening before the first day: the span goes on. */
function liesAhead({ Begin }: Span): boolean {
  const tomorrow = TimeUtils.DayNumber(TimeUtils.NextReset(clock.now()));
  return Begin > tomorrow || isBeforeTheGame(TimeUtils.BeginOfDay(Begin));
}

/** Which day of the span today is, counted from 1; 0 on the evening before it. */
export function dayOf(span: Span): number {
  if (!liesAhead(span)) return TimeUtils.getDifDaysByDawn(TimeUtils.BeginOfDay(span.Begin), clock.now()) + 1;
  return span.Early.includes(today()) ? span.Early.length : span.Early.length + 1;
}

export const isOver = (span: Span): boolean => !hasDaysLeft(span) || (!liesAhead(span) && dayOf(span) > span.Days);

/** The span that counts today: one that has begun or, when there is none, one that lies ahead. */
export function runningOf<Item extends { Span: Span }>(items: readonly Item[]): Item | undefined {
  const open = items.filter(({ Span }) => !isOver(Span));
  return open.find(({ Span }) => !liesAhead(Span)) ?? open[0];
}

/** Counts today if the span lies ahead. True when today was not counted before. */
export function countDay(span: Span): boolean {
  if (!liesAhead(span) || span.Early.includes(today())) return false;
  span.Early = [...span.Early, today()];
  return true;
}

/** The midnight at which the span ends, where the player is now. */
export function endOf(span: Span): number {
  const day = clock.date();
  day.setHours(0, 0, 0, 0);
  return day.setDate(day.getDate() + span.Days - dayOf(span) + 1);
}

/** Reads a day. Older saved games hold a moment on it, in milliseconds. */
export function storedDay(value: unknown): number {
  const day = storedCount(value);
  return day > 99_999_999 ? TimeUtils.DayNumber(day) : day;
}

export const readSpan = ({ Begin, Days, Early }: Stored): Span => ({
  Begin: storedDay(Begin),
  Days: storedCount(Days),
  Early: Array.isArray(Early) ? Early.map(Number) : [],
});
