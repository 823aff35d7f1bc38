/*
 * Ties a daily task to its row in the `DailyTask` sheet, whose `Schedule` the base class takes as
 * the target when the stored one is zero; progress and claiming are inherited.
 */
import { ConfigType } from '@content/ConfigType';
import type { DailyTaskType } from '@content/kinds/tasks';
import type { DailyTaskRow } from '@content/rows/story';
import { ConfigManager } from '@game/Common/ConfigManager';
import { storedCount } from '@game/Common/stored';
import { saved } from '../saved';
import { ItemModel_Task } from './ItemModel_Task';

/** A daily task: it ends with the day, claimed or not. */
export class ItemModel_DailyTask extends ItemModel_Task {
  TaskType: DailyTaskType = saved('TaskType', storedCount);

  protected get row(): DailyTaskRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.DailyTask, this.ItemID);
  }
}
