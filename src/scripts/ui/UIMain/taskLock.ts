import { t } from '@game/Common/i18n';
import { TaskManger, taskText } from '@game/Managers/TaskManger';

/** Which main task opens a feature. With the feature's name the sentence ends in it. */
export function taskLockTip(taskID: string | number, feature?: string): string {
  const name = feature ?? '';
  const place = TaskManger.Instance.GetTaskIDRelatedLevelInfo(taskID);
  if (place) return t(feature ? 'main.unlockLevelTaskTips1' : 'main.unlockLevelTaskTips', { ...place, name });
  return t(feature ? 'main.unlockTaskTips1' : 'main.unlockTaskTips', { taskName: taskText(taskID, 'TaskName'), name });
}
