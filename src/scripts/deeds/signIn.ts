import { clock } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { TimeUtils } from '@game/Common/TimeUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { TaskManger } from '@game/ui/mainTask/TaskManger';

/** Whether the player has come far enough to sign in every day. */
export const isSignInOpen = (): boolean =>
  TaskManger.Instance.IsTaskShownAndFinished(ConfigManager.Instance.GetSettingConfigValueByID('CheckingUnlock'));

/** Whether he has had today's gift; the app counts in months, everything else in rows of seven days. */
export function hasSignedIn(): boolean {
  const { SignData } = GameDataManager.Instance;
  if (SignData.Issign || TimeUtils.IsSameDayTimestamp(SignData.LastSignTime, clock.now())) return true;
  return AppUtils.isAppOrTestBuild() && SignData.IsRecMonthSignByID(SignData.InitID + SignData.GetCurrDay());
}
