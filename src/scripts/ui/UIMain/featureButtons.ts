import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from '@game/Managers/UIManager';
import { UnlockType } from '@game/NewGuide/NewGuideUtils';
import { UIMainButtonType, WindowID } from '../common/UIEnums';
import { UIBaseButton } from './UIBaseButton';

/** Opens a feature's window; one that can't be had answers as well. */
export function openFeature(window: WindowID, data?: unknown): void {
  UIManager.Instance.ShowWindow(window, data, undefined, () => UIManager.Instance.ShowTips(t('main.funcNotOpen')));
}

/** Whether a sign-in gift waits: today's or, in the app's month, one of an earlier day. */
export function hasSignInGift(): boolean {
  const { SignData } = GameDataManager.Instance;
  if (!AppUtils.isAppOrTestBuild()) return !SignData.Issign;
  const today = SignData.GetCurrDay();
  return Array.from({ length: today }, (_, day) => SignData.InitID + day + 1).some(
    (id) => !SignData.IsRecMonthSignByID(id),
  );
}

/** Leads to the calendar of sign-in gifts. */
export class UISignButton extends UIBaseButton {
  override UIMainButtonType = UIMainButtonType.Sign;

  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'CheckingUnlock');
    EventDispacher.Instance.Register(GEvent.Sign, this.UpdateUI, this);
  }
  override onDestroy(): void {
    super.onDestroy();
    EventDispacher.Instance.ClearTarget(this);
  }
  override HasNews(): boolean {
    return hasSignInGift();
  }
  override Open(): void {
    openFeature(AppUtils.isAppOrTestBuild() ? WindowID.UINewSignWindow : WindowID.UISignWindow);
  }
}

/** Leads to the tasks of the day. */
export class UIDailyTaskBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'DailyTaskUnlock');
  }
  override Open(): void {
    openFeature(WindowID.UIDailyTask);
  }
}

/** Leads to the pass of the season; only the app has one. */
export class UIBattlePassBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'BattlePassUnlock');
    this.node.active = AppUtils.isAppOrTestBuild();
  }
  override Open(): void {
    openFeature(WindowID.UIBattlePass);
  }
}

/** Leads to the prizes for time spent in the game. */
export class UITreasuryBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'OnlineRewardOpen');
  }
  override Open(): void {
    openFeature(WindowID.UITreasury);
  }
}

/** Leads to the gifts for a first purchase. */
export class UIFirstRechargeButton extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'FirstChargeUnlock');
  }
  override Open(): void {
    openFeature(WindowID.UIFirstRecGiftDialog);
  }
}
