import { AppUtils } from '@game/Common/AppUtils';
import { WindowID } from '@game/Common/UIEnums';

// Windows that differ between the app and the mini-game hosts.

/** The calendar of sign-in gifts: a month of them in the app, a row of seven days elsewhere. */
export const signInWindow = (): WindowID =>
  AppUtils.isAppOrTestBuild() ? WindowID.UINewSignWindow : WindowID.UISignWindow;

export const settingsWindow = (): WindowID =>
  AppUtils.isAppOrTestBuild() ? WindowID.UISettingNew : WindowID.UISetting;

export const shopWindow = (): WindowID =>
  AppUtils.isAppOrTestBuild() ? WindowID.UIShopNewPanel : WindowID.UIShopPanel;
