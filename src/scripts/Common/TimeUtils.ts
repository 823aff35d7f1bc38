import { clock } from '@engine';
import { t } from './i18n';

/** A moment: a date, or a text such as "2024-05-01 08:00:00" in the device's time zone. */
export type DateLike = Date | string;

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const HOUR = 60 * MINUTE;
const DAY_SECONDS = 86400;
/** Marks of days lie at this time in UTC. Nearly everywhere on earth it is still the same date then. */
const TIME_OF_MARKS = 10.5 * HOUR;
const WEEK_DAYS = ['星期日', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六'];

/** 5 is "05", and 5.5 is "05.5". */
const twoDigits = (value: number): string => (value >= 0 && value < 10 ? `0${value}` : String(value));
const hoursOf = (seconds: number): number => Math.floor(seconds / 3600);
const minutesOf = (seconds: number): number => Math.floor(seconds / 60) % 60;

/** Local midnight of the day on which the moment lies. */
function dawnOf(time: number | Date): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

/** Days by the player's calendar, and countdowns as texts. Times are in milliseconds. */
export class TimeUtils {
  static IsSameDayTimestamp(one: number, other: number): boolean {
    return dawnOf(one) === dawnOf(other);
  }

  static IsSameDay(one: Date, other: Date): boolean {
    return dawnOf(one) === dawnOf(other);
  }

  /** Milliseconds between a moment and now, in either direction: a clock that was set back makes no player wait. */
  static DistanceTo(time: number): number {
    return Math.abs(clock.now() - time);
  }

  /** The day of the calendar as a number: 20260314. */
  static DayNumber(time: number): number {
    const day = new Date(time);
    return 10_000 * day.getFullYear() + 100 * (day.getMonth() + 1) + day.getDate();
  }

  /** A time that stands for today's date, wherever the player travels: each date brings him what it brings. */
  static MarkOfToday(): number {
    const today = clock.date();
    return Date.UTC(today.getFullYear(), today.getMonth(), today.getDate()) + TIME_OF_MARKS;
  }

  /** Whether a mark stands for today. Older saved games may hold any other moment of their day. */
  static IsToday(mark: number): boolean {
    if (mark % (DAY_SECONDS * SECOND) === TIME_OF_MARKS) return mark === TimeUtils.MarkOfToday();
    return TimeUtils.IsSameDayTimestamp(mark, clock.now());
  }

  /** When a day that is given as a number begins, where the player is now. */
  static BeginOfDay(day: number): number {
    return new Date(Math.floor(day / 10_000), (Math.floor(day / 100) % 100) - 1, day % 100).getTime();
  }

  /** How many midnights lie between the two; negative when the second moment is the earlier one. */
  static getDifDaysByDawn(from: number | Date, to: number | Date): number {
    // A day on which the clocks change is an hour longer or shorter.
    return Math.round((dawnOf(to) - dawnOf(from)) / (DAY_SECONDS * SECOND)) || 0;
  }

  /** The next time that something daily begins anew after a moment. It does so at so many minutes after midnight. */
  static NextReset(time: number, minutes = 0): number {
    const next = new Date(time);
    next.setHours(0, minutes % (DAY_SECONDS / 60), 0, 0);
    if (next.getTime() <= time) next.setDate(next.getDate() + 1);
    return next.getTime();
  }

  /** Seconds until tomorrow begins, also on the days on which the clocks change. */
  static getDifNextDaySeconds(): number {
    const now = clock.now();
    return Math.ceil((new Date(now).setHours(24, 0, 0, 0) - now) / SECOND);
  }

  /** "04:59", with hours "01:04:59". */
  static SecToTimeFormat(seconds: number, withHours = false): string {
    const text = `${twoDigits(minutesOf(seconds))}:${twoDigits(seconds % 60)}`;
    return withHours ? `${twoDigits(hoursOf(seconds))}:${text}` : text;
  }

  /** "04分59秒", only the minutes "04分", with hours "01小时04分59秒", in the player's language. */
  static SecToTimeFormatCh(seconds: number, withHours = false, onlyMinutes = false): string {
    const hours = withHours ? t('common.hours', { num: twoDigits(hoursOf(seconds)) }) : '';
    const rest = onlyMinutes ? '' : t('common.seconds', { num: twoDigits(seconds % 60) });
    return `${hours}${t('common.minutes', { num: twoDigits(minutesOf(seconds)) })}${rest}`.trim();
  }

  /** "1天2时3分4秒"; what is 0 is left out, but for the seconds. */
  static SecTimeToStrCN(seconds: number): string {
    if (seconds < 0) return '';
    const parts: [number, string][] = [
      [Math.floor(seconds / DAY_SECONDS), '天'],
      [hoursOf(seconds) % 24, '时'],
      [minutesOf(seconds), '分'],
    ];
    const greater = parts.filter(([count]) => count > 0).map(([count, unit]) => count + unit);
    return `${greater.join('')}${Math.floor(seconds % 60)}秒`;
  }

  /** Milliseconds as "1天2时3分4秒", whatever is 0. */
  static GetTimeStrByTime(time: number): string {
    const seconds = Math.floor(time / SECOND);
    return `${Math.floor(seconds / DAY_SECONDS)}天${hoursOf(seconds) % 24}时${minutesOf(seconds)}分${seconds % 60}秒`;
  }

  static transformDate(date: DateLike): Date {
    return typeof date === 'string' ? new Date(date.replace(/-/g, '/').replace('T', ' ')) : date;
  }

  static getMillTime(date: DateLike): number {
    return TimeUtils.transformDate(date).getTime();
  }

  static getDifMillSeconds(from: DateLike, to: DateLike): number {
    return TimeUtils.getMillTime(to) - TimeUtils.getMillTime(from);
  }

  static getDifSeconds(from: DateLike, to: DateLike): number {
    return Math.floor(TimeUtils.getDifMillSeconds(from, to) / SECOND);
  }

  static getDifMinutes(from: DateLike, to: DateLike): number {
    return Math.floor(TimeUtils.getDifMillSeconds(from, to) / MINUTE);
  }

  static getDifHours(from: DateLike, to: DateLike): number {
    return Math.floor(TimeUtils.getDifMillSeconds(from, to) / HOUR);
  }

  /** Days of 24 hours; one that has begun counts. */
  static getDifDays(from: DateLike, to: DateLike): number {
    return Math.ceil(TimeUtils.getDifSeconds(from, to) / DAY_SECONDS);
  }

  static getDifMonths(from: DateLike, to: DateLike): number {
    return Math.floor(TimeUtils.getDifDays(from, to) / 30);
  }

  static getDifYear(from: DateLike, to: DateLike): number {
    return Math.floor(TimeUtils.getDifDays(from, to) / 365);
  }

  static getYear(date: DateLike): number {
    return TimeUtils.transformDate(date).getFullYear();
  }

  static getMonth(date: DateLike): string {
    return twoDigits(TimeUtils.transformDate(date).getMonth() + 1);
  }

  static getDay(date: DateLike): string {
    return twoDigits(TimeUtils.transformDate(date).getDate());
  }

  static getHour(date: DateLike): string {
    return twoDigits(TimeUtils.transformDate(date).getHours());
  }

  static getMinute(date: DateLike): string {
    return twoDigits(TimeUtils.transformDate(date).getMinutes());
  }

  static getSecond(date: DateLike): string {
    return twoDigits(TimeUtils.transformDate(date).getSeconds());
  }

  static getMillisecond(date: DateLike): number {
    return TimeUtils.transformDate(date).getMilliseconds();
  }

  /** The hour on a clock's face: 12 at noon and at midnight. */
  static getHour12(date: DateLike): number {
    return TimeUtils.transformDate(date).getHours() % 12 || 12;
  }

  /** 0 is Sunday. */
  static getWeek(date: DateLike): number {
    return TimeUtils.transformDate(date).getDay();
  }

  static getWeekChinese(date: DateLike): string {
    return WEEK_DAYS[TimeUtils.getWeek(date)];
  }

  static getPeriod(date: DateLike): number {
    return Math.floor((Number(TimeUtils.getMonth(date)) + 3) / 3);
  }

  static getFirstDayOfYear(date: DateLike): string {
    return `${TimeUtils.getYear(date)}-01-01 00:00:00`;
  }

  static getDayOfYear(date: DateLike): number {
    return TimeUtils.getDifDays(TimeUtils.getFirstDayOfYear(date), date);
  }

  /** How long ago a moment was, in Chinese. */
  static getTimeFormat(date: DateLike): string {
    const seconds = (clock.now() - TimeUtils.getMillTime(date)) / SECOND;
    const days = Math.floor(seconds / DAY_SECONDS);
    if (days < 0) return '[error],时间越界...';
    if (seconds < 60) return `${Math.max(seconds, 1)}秒前`;
    if (seconds < 120) return '1 分钟前';
    if (seconds < 3600) return `${Math.floor(seconds / 60)}分钟前`;
    if (seconds < 7200) return '1小时前';
    if (seconds < DAY_SECONDS) return `${hoursOf(seconds)}小时前`;
    if (days < 7) return `${days}天前`;
    if (days < 30) return `${Math.floor(days / 7)} 星期前`;
    if (days < 180) return `${Math.floor(days / 30)}月前`;
    if (days < 365) return '半年前';
    return `${Math.floor(days / 360)}年前`;
  }
}
