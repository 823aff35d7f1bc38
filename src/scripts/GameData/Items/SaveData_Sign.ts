import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { storedDay } from '@game/Common/spans';
import { type Stored, storedCount, storedEntries, storedMap } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { SideBarType } from '@game/Common/UIEnums';
import { begunOn, type Dates, hasBegun, storedDates } from '@game/Common/wrongClocks';
import { saved } from '../saved';
import { BaseData } from './BaseData';

const DAYS_OF_MONTH = 28;
const DAYS_OF_ROW = 7;
/** Days and months that are stored, in case the clock has only jumped ahead. */
const DAYS_KEPT = 30;
const MONTHS_KEPT = 6;

const dayNumber = TimeUtils.DayNumber;
const today = () => dayNumber(clock.now());
const tomorrow = () => TimeUtils.NextReset(clock.now());

const readMonths = (found: unknown): Record<string, string[]> =>
  Object.fromEntries(
    Object.entries(storedMap(found)).map(([month, days]) => [month, Array.isArray(days) ? days.map(String) : []]),
  );

/** The player's sign-ins: for seven days in a row or, in the app, for a month of 28 days. */
export class SaveData_Sign extends BaseData {
  /** The id of a day of the month is this plus its number. */
  readonly InitID = 61000;
  /** Signed in today, in the row of seven. */
  Issign = saved('issign', Boolean);
  /** Days signed so far in the row of seven. */
  Subsign = saved('Subsign', (found) => storedCount(found, 0, DAYS_OF_ROW));
  LastSignTime = saved('LastSignTime', storedCount);
  /** How often the sign-in window has opened by itself in this run. */
  ShowSignTimesToMain = 0;

  /** The days of sign-ins for the row of seven, as numbers like 20260314. */
  private signedOn = saved('SignedOn', (found): number[] => (Array.isArray(found) ? found.map(Number) : []));
  /** When the player first came. */
  protected firstEnterTime = saved('FirstEnterTime', (found) => storedCount(found) || clock.now());
  /** The first day of the calendar as a number, and others in case the clock was wrong then. */
  private firstDays = saved('FirstDays', (found) => {
    // Older saved games hold moments on these days.
    const { FirstDates, FirstEnterTime } = this.m_saveData;
    return storedDates(found ?? FirstDates, FirstEnterTime).map(storedDay);
  });
  /** The ids claimed in each month, by the number of its first day. */
  private months = saved('Months', readMonths);

  override ReadData(): void {
    super.ReadData();
    // Older saved games hold the last day, one month, and the number of months before it.
    const { SignedOn, LastSignTime, Months, ResetTimes, SignDataList } = this.m_saveData;
    if (!Array.isArray(SignedOn) && LastSignTime) this.signedOn = [dayNumber(this.LastSignTime)];
    if (!Months && this.monthsOver === storedCount(ResetTimes)) {
      this.months[this.Month] = storedEntries(SignDataList).flatMap(([id, day]) => (day.IsReceive ? id : []));
    }
    this.turnPage();
  }

  protected override PackData(body: Stored): void {
    body.SignDataList = Object.fromEntries(this.claimed.map((id) => [id, { IsReceive: true }]));
    body.ResetTimes = this.monthsOver;
  }

  override OnNewDay(): void {
    this.turnPage();
    EventDispacher.Instance.Dispach(GEvent.Sign, SideBarType.Sign);
  }

  /** Brings both calendars to the present day. */
  private turnPage(): void {
    const before = JSON.stringify([this.Issign, this.Subsign, this.firstDays]);
    this.Issign = this.signedOn.includes(today());
    if (!this.Issign && this.Subsign >= DAYS_OF_ROW) this.Subsign = this.LastSignTime = 0;
    if (!hasBegun(this.begins, tomorrow())) this.firstDays = [...this.firstDays, today()];
    if (JSON.stringify([this.Issign, this.Subsign, this.firstDays]) !== before) this.SaveData();
  }

  // Seven in a row

  /** Whether the player can still sign in on a date, a number like 20260314. */
  CheckIsSign(date = today()): boolean {
    return !this.signedOn.includes(date) && this.Subsign < DAYS_OF_ROW;
  }

  SetSign(date = today()): void {
    this.Subsign = Math.min(this.Subsign + 1, DAYS_OF_ROW);
    this.LastSignTime = clock.now();
    this.signedOn = [...this.signedOn, date].slice(-DAYS_KEPT);
    this.SaveData();
    // The date may be over.
    this.turnPage();
  }

  // A month of 28

  private get begins(): Dates {
    return this.firstDays.map(TimeUtils.BeginOfDay);
  }

  /** Midnight before the first day. Only a flight over the date line may lead back to the day before it. */
  private get begin(): number {
    return hasBegun(this.begins) ? begunOn(this.begins) : begunOn(this.begins, tomorrow());
  }

  /** Days since the first one. */
  GetPlayTimesDay(): number {
    return Math.max(TimeUtils.getDifDaysByDawn(this.begin, clock.now()), 0);
  }

  private get monthsOver(): number {
    return Math.floor(this.GetPlayTimesDay() / DAYS_OF_MONTH);
  }

  /** The first day of this month, as a number. */
  get Month(): number {
    const day = new Date(this.begin);
    return dayNumber(day.setDate(day.getDate() + DAYS_OF_MONTH * this.monthsOver));
  }

  private get claimed(): readonly string[] {
    return this.months[this.Month] ?? [];
  }

  /** Today's place in the month, counted from 1. */
  GetCurrDay(): number {
    return (this.GetPlayTimesDay() % DAYS_OF_MONTH) + 1;
  }

  /** Whether the day with that id has been claimed. */
  IsRecMonthSignByID(id: string | number, month = this.Month): boolean {
    return this.months[month]?.includes(String(id)) ?? false;
  }

  /** Marks a day as claimed. A video for a missed day may end when the next month has begun. */
  ReceiveMonthSign(id: string | number, month = this.Month): void {
    this.months[month] = [...(this.months[month] ?? []), String(id)];
    const others = Object.keys(this.months).filter((one) => Number(one) !== this.Month);
    for (const one of others.slice(0, -MONTHS_KEPT)) delete this.months[one];
    this.SaveData();
  }

  /** The days of this month that went by unclaimed, the newest first. */
  GetNotMonthSignIDsData(): number[] {
    const past = Array.from({ length: this.GetCurrDay() - 1 }, (_, index) => this.InitID + index + 1);
    return past.reverse().filter((id) => !this.IsRecMonthSignByID(id));
  }
}
