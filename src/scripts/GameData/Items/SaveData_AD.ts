/*
 * Keeps a count for the day, a total and a last time for each kind of advertisement. Reading the
 * record and counting an advertisement both go through `OnNewDay`, which clears outdated daily
 * counts. The getters don't check the date, so they rely on that having run.
 */
import { clock } from '@engine';
import { type Stored, storedCount, storedRecords } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The kinds of advertisement that are counted. */
export enum ADSaveType {
  Video,
  Banner,
  Inter,
  Share,
}

/** How often one kind was seen. */
interface ADEntry {
  type: ADSaveType;
  DailyADCnt: number;
  TotalADCnt: number;
  LastADTime: number;
}

const readEntry = (type: string, stored: Stored): ADEntry => ({
  ...stored,
  type: Number(type),
  DailyADCnt: storedCount(stored.DailyADCnt),
  TotalADCnt: storedCount(stored.TotalADCnt),
  LastADTime: storedCount(stored.LastADTime),
});

/** How many advertisements the player has seen. */
export class SaveData_AD extends BaseData {
  private m_adData = saved('ADData', (found) => storedRecords(found, readEntry));

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
  }

  override OnNewDay(): void {
    const now = clock.now();
    // Each kind is judged by its own last time. Counts already at 0 are skipped, so a repeated
    // call saves nothing.
    const isOld = ({ DailyADCnt, LastADTime }: ADEntry) =>
      DailyADCnt > 0 && !TimeUtils.IsSameDayTimestamp(LastADTime, now);
    const old = Object.values(this.m_adData).filter(isOld);
    for (const entry of old) entry.DailyADCnt = 0;
    if (old.length) this.SaveData();
  }

  /** Counts an advertisement that was seen. */
  SetADComplete(type: ADSaveType): void {
    // It may have begun before midnight.
    this.OnNewDay();
    const entry = this.GetADDataByType(type);
    entry.DailyADCnt += 1;
    entry.TotalADCnt += 1;
    // Must follow the renewal, which compares the previous time with today: 3 seen yesterday
    // become 0, then 1, while a total of 3 becomes 4.
    entry.LastADTime = clock.now();
    this.SaveData();
  }

  GetADDailyCntByType(type: ADSaveType): number {
    return this.GetADDataByType(type).DailyADCnt;
  }

  GetADTotalCntByType(type: ADSaveType): number {
    return this.GetADDataByType(type).TotalADCnt;
  }

  GetLastADTime(type: ADSaveType): number {
    return this.GetADDataByType(type).LastADTime;
  }

  GetADDataByType(type: ADSaveType): ADEntry {
    // Callers get the stored entry itself, so `SetADComplete` can count directly on it.
    this.m_adData[type] ??= { type, DailyADCnt: 0, TotalADCnt: 0, LastADTime: 0 };
    return this.m_adData[type];
  }
}
