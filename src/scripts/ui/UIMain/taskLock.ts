import { ConfigType } from '@content/ConfigType';
import { t } from '@game/Common/i18n';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { TaskManger } from '../mainTask/TaskManger';

/** Which main task opens a feature. With the feature's name the sentence ends in it. */
export function taskLockTip(taskID: string | number, feature?: string): string {
  const name = feature ?? '';
  const place = TaskManger.Instance.GetTaskIDRelatedLevelInfo(taskID);
  if (place) return t(feature ? 'main.unlockLevelTaskTips1' : 'main.unlockLevelTaskTips', { ...place, name });
  const taskName = t(ConfigManager.Instance.GetConfigNameByType(ConfigType.Task, taskID, 'TaskName'), {
    ...TaskManger.Instance.GetTaskConditionInfos(taskID),
  });
  return t(feature ? 'main.unlockTaskTips1' : 'main.unlockTaskTips', { taskName, name });
}
