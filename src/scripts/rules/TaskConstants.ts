import { UidRange } from '@game/Common/UidRange';

const mainTaskUIDs = new UidRange(10000, 20000);
const dailyTaskUIDs = new UidRange(20000, 30000);

/** Reading one of the counters hands out a new id. */
export class TaskConstants {
  /** Tasks of a day on mini-game hosts. */
  static readonly ShowDailyTaskCount = 15;

  static get MainTaskUIDCounter(): number {
    return mainTaskUIDs.next();
  }

  static get DailyTaskUIDCounter(): number {
    return dailyTaskUIDs.next();
  }
}
