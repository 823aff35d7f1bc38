import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { UIManager } from '@game/Managers/UIManager';
import { UnlockType } from '@game/NewGuide/NewGuideUtils';
import { UIMainButtonType, WindowID } from '../common/UIEnums';
import { UIBaseButton } from './UIBaseButton';

function open(window: WindowID): void {
  UIManager.Instance.ShowWindow(window, undefined, undefined, () => UIManager.Instance.ShowTips(t('main.funcNotOpen')));
}

/** Leads to the calendar of sign-in gifts. */
export class UISignButton extends UIBaseButton {
  override UIMainButtonType = UIMainButtonType.Sign;

  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'CheckingUnlock');
  }
  override Open(): void {
    open(AppUtils.isAppOrTestBuild() ? WindowID.UINewSignWindow : WindowID.UISignWindow);
  }
}

/** Leads to the tasks of the day. */
export class UIDailyTaskBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'DailyTaskUnlock');
  }
  override Open(): void {
    open(WindowID.UIDailyTask);
  }
}

/** Leads to the pass of the season; only the app has one. */
export class UIBattlePassBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Task, 'BattlePassUnlock');
    this.node.active = AppUtils.isAppOrTestBuild();
  }
  override Open(): void {
    open(WindowID.UIBattlePass);
  }
}

/** Leads to the prizes for time spent in the game. */
export class UITreasuryBtn extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'OnlineRewardOpen');
  }
  override Open(): void {
    open(WindowID.UITreasury);
  }
}

/** Leads to the gifts for a first purchase. */
export class UIFirstRechargeButton extends UIBaseButton {
  override Init(): void {
    this.UnlockBy(UnlockType.Level, 'FirstChargeUnlock');
  }
  override Open(): void {
    open(WindowID.UIFirstRecGiftDialog);
  }
}
