/*
 * Claims a main task's reward: checks that the task is finished and unclaimed, tells the
 * listeners, gives the goods and lets the current chapter finish the task.
 */
import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { ItemModel_MainTask } from '@game/GameData/ItemModels/ItemModel_MainTask';
import { give, goodsIn } from './purse';

/** Gives the reward of a main task and marks it as claimed. False when there is nothing to claim. */
export function claimTask(task: ItemModel_MainTask): boolean {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.Task, task.ItemID);
  // A task without a row or a reward ID can't be claimed, even when it is finished.
  if (!row?.RewardId || !task.IsTaskFinished() || task.IsRewardGot()) return false;
  const events = EventDispacher.Instance;
  // Both events go out before the goods are given and before the chapter finishes the task.
  events.Dispach(GEvent.FinishChapterTask, { ItemID: task.ItemID });
  events.Dispach(GEvent.FinishMainTask);
  give(...goodsIn([[row.RewardId, row.RewardNum]]));
  GameDataManager.Instance.ChapterData.GetCurrentChapter().FinishTask(task.poolIndex);
  return true;
}
