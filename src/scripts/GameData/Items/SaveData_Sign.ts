import { clock } from '@engine';
import { TimeUtils } from '@game/Common/TimeUtils';
import { isStored, type Stored, storedCount, storedMap } from '../stored';
import { BaseData } from './BaseData';

const DAYS_OF_MONTH = 28;

/** The days on which the player signed in: on seven in a row, or in the app in a month of 28 days. */
export class SaveData_Sign extends BaseData {
  /** The id of a day of the month is this plus its number. */
  readonly InitID = 61000;
  /** Signed in today, in the row of seven. */
  Issign = false;
  LastSignTime = 0;
  /** How often the sign-in window has come by itself in this run. */
  ShowSignTimesToMain = 0;

  private firstEnterTime = 0;

  override ReadData(): void {
    super.ReadData();
    const { issign, LastSignTime, FirstEnterTime } = this.m_saveData;
    this.LastSignTime = storedCount(LastSignTime);
    this.Issign = Boolean(issign) && TimeUtils.IsSameDayTimestamp(this.LastSignTime, clock.now());
    this.firstEnterTime = storedCount(FirstEnterTime);
    // A first day that is still to come was written by a wrong clock.
    if (this.firstEnterTime > 0 && this.firstEnterTime <= clock.now()) return;
    this.firstEnterTime = clock.now();
    this.SaveData();
  }

  protected override PackData(body: Stored): void {
    body.issign = this.Issign;
    body.LastSignTime = this.LastSignTime;
    body.FirstEnterTime = this.firstEnterTime;
  }

  override OnNewDay(): void {
    this.Issign = false;
  }

  /** Today's place in the month, counted from 1. */
  GetCurrDay(): number {
    return (TimeUtils.getDifDaysByDawn(this.firstEnterTime, clock.now()) % DAYS_OF_MONTH) + 1;
  }

  /** Whether the day with that id has been claimed. */
  IsRecMonthSignByID(id: string | number): boolean {
    const day = storedMap(this.m_saveData.SignDataList)[id];
    return isStored(day) && Boolean(day.IsReceive);
  }
}
