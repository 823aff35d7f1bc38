import { AppUtils } from '@game/Common/AppUtils';
import { WindowID } from './UIEnums';

/** The calendar of sign-in gifts: a month of them in the app, a row of seven days elsewhere. */
export const signInWindow = (): WindowID =>
  AppUtils.isAppOrTestBuild() ? WindowID.UINewSignWindow : WindowID.UISignWindow;
