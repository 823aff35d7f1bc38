import type { TaskRow } from '@content/rows';
import type { TaskIcon } from '@content/rows/story';
import type { Sprite } from '@engine';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';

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
