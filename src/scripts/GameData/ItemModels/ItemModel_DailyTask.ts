import { ConfigType } from '@content/ConfigType';
import { DailyTaskType } from '@content/kinds/tasks';
import type { DailyTaskRow } from '@content/rows/story';
import { ConfigManager } from '@game/Common/ConfigManager';
import { type Stored, storedCount } from '@game/Common/stored';
import { ItemModel_Task } from './ItemModel_Task';

/** A daily task: it ends with the day, claimed or not. */
export class ItemModel_DailyTask extends ItemModel_Task {
  TaskType = DailyTaskType.None;

  override UnSerialized(stored: Stored): void {
    super.UnSerialized(stored);
    this.TaskType = storedCount(stored.TaskType);
  }

  protected get row(): DailyTaskRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.DailyTask, this.ItemID);
  }

  protected override Pack(): Stored {
    return { ...super.Pack(), TaskType: this.TaskType };
  }
}
