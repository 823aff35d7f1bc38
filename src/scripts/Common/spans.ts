import { clock } from '@engine';
import { type Stored, storedCount } from './stored';
import { TimeUtils } from './TimeUtils';
import { isBeforeTheGame } from './wrongClocks';

/**
 * So many days of the calendar that somebody has paid or earned. They are never taken back: a clock that jumps ahead only
 * finds them over, and finds them again when it is right. While the first of them lies ahead, one of two clocks is wrong,
 * and nobody knows which; then only the days count on which the player comes.
 */
export interface Span {
  Begin: number;
  Days: number;
  /** The days on which he came too early, as numbers like 20260314. */
  Early: number[];
}

const today = (): number => TimeUtils.DayNumber(clock.now());
const hasDaysLeft = ({ Days, Early }: Span): boolean => Early.length < Days || Early.includes(today());

export function liesAhead({ Begin }: Span): boolean {
  return TimeUtils.DayNumber(Begin) > today() || isBeforeTheGame(Begin);
}

/** Which of its days it is, counted from 1. */
export function dayOf(span: Span): number {
  if (!liesAhead(span)) return TimeUtils.getDifDaysByDawn(span.Begin, clock.now()) + 1;
  return span.Early.includes(today()) ? span.Early.length : span.Early.length + 1;
}

export const isOver = (span: Span): boolean => !hasDaysLeft(span) || (!liesAhead(span) && dayOf(span) > span.Days);

/** Of several, the one whose days it is: by its date or, when there is none, one that lies ahead. */
export function runningOf<Item extends { Span: Span }>(items: readonly Item[]): Item | undefined {
  const open = items.filter(({ Span }) => !isOver(Span));
  return open.find(({ Span }) => !liesAhead(Span)) ?? open[0];
}

/** Counts today where only the days count on which the player comes. Whether it is a new one. */
export function countDay(span: Span): boolean {
  if (!liesAhead(span) || span.Early.includes(today())) return false;
  span.Early = [...span.Early, today()];
  return true;
}

/** When it ends, as far as one knows. */
export function endOf(span: Span): number {
  const day = clock.date();
  day.setHours(0, 0, 0, 0);
  return day.setDate(day.getDate() + span.Days - dayOf(span) + 1);
}

export const readSpan = ({ Begin, Days, Early }: Stored): Span => ({
  Begin: storedCount(Begin),
  Days: storedCount(Days),
  Early: Array.isArray(Early) ? Early.map(Number) : [],
});
