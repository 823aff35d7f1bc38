import { clock } from '@engine';
import { storedCount, storedEntries } from '@game/Common/stored';
import { TimeUtils } from '@game/Common/TimeUtils';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The log's entry for a level. */
interface LevelEntry {
  ID: string | number;
  /** How often it was recorded. */
  Times: number;
  /** Stars of the last time. */
  Star: number;
  RecordTime: number;
  RewardReceived: boolean;
}

/** A log of levels with their stars. The player's town is kept by `SaveData_Chapters`. */
export class SaveData_Level extends BaseData {
  readonly StartLevelID = 32001;
  readonly MaxLevelID = 32040;
  /** When the record was last saved, as read at the start. */
  date = saved('SaveDate', storedCount, () => clock.now());
  /** The highest level recorded. */
  LevelID = saved('LevelID', (found) => storedCount(found) || this.StartLevelID);
  DailyPassLevelCount = saved('PassLevelCount', storedCount);
  /** Clicks on the start in this run. */
  ClickStartCount = 0;
  TotalScore = saved('TotalScore', storedCount);
  LevelDataMap = saved(
    'LevelDataMap',
    (found) => Object.fromEntries(storedEntries(found)) as unknown as Record<string, LevelEntry>,
  );

  override ReadData(): void {
    super.ReadData();
    this.ClickStartCount = 0;
    if (!TimeUtils.IsSameDayTimestamp(this.date, clock.now())) this.DailyPassLevelCount = 0;
  }

  override OnNewDay(): void {
    this.ClearDailyDrawTime();
  }

  ClearDailyDrawTime(): void {
    this.DailyPassLevelCount = 0;
    this.SaveData();
  }

  IncreasePassLevelCount(): void {
    this.DailyPassLevelCount += 1;
  }

  SetLevelID(id: number, star: number): void {
    this.LevelID = Math.max(this.LevelID, id);
    const entry = this.LevelDataMap[id] ?? { ID: id, Times: 0, Star: 0, RecordTime: 0, RewardReceived: false };
    this.LevelDataMap[id] = { ...entry, Times: entry.Times + 1, Star: star, RecordTime: clock.now() };
    this.SaveData();
  }

  ReceivedReward(id: number): void {
    const entry = this.GetLevelDataByID(id);
    if (!entry) return;
    entry.RewardReceived = true;
    this.SaveData();
  }

  IsReceivedReward(id: number): boolean {
    return this.GetLevelDataByID(id)?.RewardReceived ?? false;
  }

  GetLevelDataByID(id: number): LevelEntry | undefined {
    return this.LevelDataMap[id];
  }

  GetLevelStar(id: number): number {
    return this.GetLevelDataByID(id)?.Star ?? 0;
  }

  TotalStars(): number {
    return Object.values(this.LevelDataMap).reduce((sum, entry) => sum + storedCount(entry.Star), 0);
  }

  IncreaseClickStartCount(): void {
    this.ClickStartCount += 1;
  }

  ResetClickStartCount(): void {
    this.ClickStartCount = 0;
  }
}
