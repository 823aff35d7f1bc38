import type { StageChapterRow } from '@content/rows/jianghu';
import { clock } from '@engine';
import { storedCount, storedFlag, storedNumber } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** A time from which on something counts: from now on when nothing is stored. */
export const storedBeginning = (found: unknown): number => storedNumber(found) || clock.now();

/** The stages of all chapters from one to another. */
export function stagesBetween(chapters: Record<string, StageChapterRow> | null, first: number, last: number): number {
  return Object.entries(chapters ?? {})
    .filter(([id]) => Number(id) >= first && Number(id) <= last)
    .reduce((stages, [, { StartID, EndID }]) => stages + EndID - StartID + 1, 0);
}

/** The base of the two gauntlets' records: help is limited for each day, and a new day waits for the end of a fight. */
export abstract class Gauntlet extends BaseData {
  IsFirstOpen = saved('IsFirstOpen', storedFlag);
  /** Heroes revived today for a price or a video. */
  abstract PaidRevives: number;
  /** How often the travelling doctor has helped today. */
  RestoresHpTimes = saved('RestoresHPTimes', storedCount);
  ReviveTimes = saved('ReviveTimes', storedCount);

  /** Whether the doctor came by after the last stage. He comes after every other one at most. */
  IsDoctorAway = false;

  /** A fight is running: what is renewed daily waits for its end. */
  private isUnderWay = false;
  /** A time on the day to which the counts belong. */
  protected abstract helpDay: number;

  get IsUnderWay(): boolean {
    return this.isUnderWay;
  }
  set IsUnderWay(value: boolean) {
    this.isUnderWay = value;
    if (!value) this.OnNewDay();
  }

  override OnNewDay(): void {
    if (this.isUnderWay) return;
    if (!TimeUtils.IsToday(this.helpDay)) {
      this.helpDay = TimeUtils.MarkOfToday();
      this.PaidRevives = this.RestoresHpTimes = this.ReviveTimes = 0;
      this.IsDoctorAway = false;
      this.SaveData();
    }
    this.beginDay();
  }

  /** Renews what else is due daily. Called often, so it has to check the date itself. */
  protected abstract beginDay(): void;
}
