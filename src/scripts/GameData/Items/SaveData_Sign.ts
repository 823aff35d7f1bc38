import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedEntries } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { SideBarType } from '@game/Common/UIEnums';
import { BaseData } from './BaseData';

const DAYS_OF_MONTH = 28;
const DAYS_OF_ROW = 7;

/** The days on which the player signed in: seven of a row, or in the app those of a month of 28 days. */
export class SaveData_Sign extends BaseData {
  /** The id of a day of the month is this plus its number. */
  readonly InitID = 61000;
  /** Signed in today, in the row of seven. */
  Issign = false;
  /** Days signed in the row. */
  Subsign = 0;
  LastSignTime = 0;
  /** How often the sign-in window has come by itself in this run. */
  ShowSignTimesToMain = 0;

  private firstEnterTime = 0;
  /** Months that were over when the claims were last emptied. */
  private resetTimes = 0;
  private claimed = new Set<string>();

  override ReadData(): void {
    super.ReadData();
    const { issign, Subsign, LastSignTime, FirstEnterTime, ResetTimes, SignDataList } = this.m_saveData;
    this.LastSignTime = storedCount(LastSignTime);
    this.Subsign = storedCount(Subsign, 0, DAYS_OF_ROW);
    this.Issign = Boolean(issign);
    this.firstEnterTime = storedCount(FirstEnterTime);
    this.resetTimes = storedCount(ResetTimes);
    const isClaimed = ([, day]: [string, Stored]) => day.IsReceive;
    this.claimed = new Set(storedEntries(SignDataList).flatMap((day) => (isClaimed(day) ? day[0] : [])));
    this.turnPage();
  }

  protected override PackData(body: Stored): void {
    body.issign = this.Issign;
    body.Subsign = this.Subsign;
    body.LastSignTime = this.LastSignTime;
    body.SignDataList = Object.fromEntries([...this.claimed].map((id) => [id, { IsReceive: true }]));
    body.FirstEnterTime = this.firstEnterTime;
    body.ResetTimes = this.resetTimes;
  }

  override OnNewDay(): void {
    this.turnPage();
    EventDispacher.Instance.Dispach(GEvent.Sign, SideBarType.Sign);
  }

  /** In both calendars. */
  private turnPage(): void {
    const now = clock.now();
    const before = JSON.stringify([this.Issign, this.Subsign, this.firstEnterTime, this.resetTimes]);
    if (!TimeUtils.IsSameDayTimestamp(this.LastSignTime, now)) {
      this.Issign = false;
      if (this.Subsign >= DAYS_OF_ROW) this.Subsign = this.LastSignTime = 0;
    }
    // A first day that is still to come was written by a wrong clock.
    if (!this.firstEnterTime || this.GetPlayTimesDay() < 0) {
      this.firstEnterTime = now;
      this.resetTimes = 0;
      this.claimed.clear();
    }
    const months = Math.floor(this.GetPlayTimesDay() / DAYS_OF_MONTH);
    if (months !== this.resetTimes) {
      this.resetTimes = months;
      this.claimed.clear();
    }
    const after = JSON.stringify([this.Issign, this.Subsign, this.firstEnterTime, this.resetTimes]);
    if (after !== before) this.SaveData();
  }

  // Seven in a row

  /** Whether today's place in the row is free. */
  CheckIsSign(): boolean {
    if (this.LastSignTime === 0) return true;
    const isNewDay = TimeUtils.getDifDaysByDawn(this.LastSignTime, clock.now()) > 0;
    return isNewDay && this.Subsign < DAYS_OF_ROW;
  }

  SetSign(): void {
    this.Issign = true;
    this.Subsign = Math.min(this.Subsign + 1, DAYS_OF_ROW);
    this.LastSignTime = clock.now();
    this.SaveData();
  }

  // A month of 28

  /** Days since the first one. */
  GetPlayTimesDay(): number {
    return TimeUtils.getDifDaysByDawn(this.firstEnterTime, clock.now());
  }

  /** Today's place in the month, counted from 1. */
  GetCurrDay(): number {
    return (this.GetPlayTimesDay() % DAYS_OF_MONTH) + 1;
  }

  /** Whether the day with that id has been claimed. */
  IsRecMonthSignByID(id: string | number): boolean {
    return this.claimed.has(String(id));
  }

  ReceiveMonthSign(id: string | number): void {
    this.claimed.add(String(id));
    this.SaveData();
  }

  /** The days of this month that went by unclaimed, the newest first. */
  GetNotMonthSignIDsData(): number[] {
    const past = Array.from({ length: this.GetCurrDay() - 1 }, (_, index) => this.InitID + index + 1);
    return past.reverse().filter((id) => !this.IsRecMonthSignByID(id));
  }
}
