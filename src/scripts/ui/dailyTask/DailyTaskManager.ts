import { BaseManager } from '@game/Managers/BaseManager';

/** Counts what the tasks of the day ask for. */
export class DailyTaskManager extends BaseManager {
  static get Instance(): DailyTaskManager {
    return BaseManager.single(DailyTaskManager);
  }
}
