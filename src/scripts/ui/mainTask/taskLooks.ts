import { ConfigType } from '@content/ConfigType';
import type { TaskRow } from '@content/rows';
import type { TaskIcon } from '@content/rows/story';
import type { Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import { TaskManger } from '@game/Managers/TaskManger';

/** What a main task is called, or what it asks for, with its building or number filled in. */
export function taskText(taskID: string | number, column: 'TaskName' | 'TaskInfo'): string {
  const text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Task, taskID, column);
  return t(text, { ...TaskManger.Instance.GetTaskConditionInfos(taskID) });
}

/** Shows a task's picture and the small sign that some have beside it. */
export function showTaskIcon(row: TaskIcon & Partial<TaskRow>, icon: Sprite, sign?: Sprite): void {
  const { Icon1Atlas: atlas, Icon1Path: path, SubIconPath: signPath } = row;
  icon.picture = atlas ? `${atlas}:${path}` : path;
  icon.node.scale = atlas ? 1 : Number(row.ModelScale) || 1;
  if (!sign) return;
  sign.node.active = Boolean(signPath);
  if (signPath) sign.picture = `task:${signPath}`;
}

/** How much of a task is done, from 0 to 1. */
export const shareOf = ({ progress, target }: ItemModel_MainTask): number =>
  target.isZero() ? 1 : Math.min(progress.dividedBy(target).toNumber(), 1);
