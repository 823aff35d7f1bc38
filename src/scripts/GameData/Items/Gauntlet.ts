import { clock } from '@engine';
import { type Stored, storedCount, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { BaseData } from './BaseData';

/** The base of the two gauntlets' records: help is limited for each day, and a new day waits for the end of a fight. */
export abstract class Gauntlet extends BaseData {
  IsFirstOpen = false;
  /** Heroes revived today for a price or a video. */
  PaidRevives = 0;
  /** How often the travelling doctor has helped today. */
  RestoresHpTimes = 0;
  ReviveTimes = 0;

  /** A fight is running: what is renewed daily waits for its end. */
  private isUnderWay = false;
  /** A time on the day to which the counts belong. */
  private helpDay = 0;

  protected readHelp(stored: Stored, paidRevives: string, day: string): void {
    this.PaidRevives = storedCount(stored[paidRevives]);
    this.RestoresHpTimes = storedCount(stored.RestoresHPTimes);
    this.ReviveTimes = storedCount(stored.ReviveTimes);
    this.IsFirstOpen = stored.IsFirstOpen === true;
    this.helpDay = storedNumber(stored[day]) || clock.now();
  }

  protected packHelp(body: Stored, paidRevives: string, day: string): void {
    body[paidRevives] = this.PaidRevives;
    body.RestoresHPTimes = this.RestoresHpTimes;
    body.ReviveTimes = this.ReviveTimes;
    body.IsFirstOpen = this.IsFirstOpen;
    body[day] = this.helpDay;
  }

  get IsUnderWay(): boolean {
    return this.isUnderWay;
  }
  set IsUnderWay(value: boolean) {
    this.isUnderWay = value;
    if (!value) this.OnNewDay();
  }

  override OnNewDay(): void {
    if (this.isUnderWay) return;
    if (!TimeUtils.IsSameDayTimestamp(clock.now(), this.helpDay)) {
      this.helpDay = clock.now();
      this.PaidRevives = this.RestoresHpTimes = this.ReviveTimes = 0;
      this.SaveData();
    }
    this.beginDay();
  }

  /** Renews what else is due daily. Called often, so it has to check the date itself. */
  protected abstract beginDay(): void;
}
