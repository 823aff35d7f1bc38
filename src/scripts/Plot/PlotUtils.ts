import { WindowID } from '@game/Common/UIEnums';

/** Windows that close when a scene begins. */
export const PlotExcludeWinIDs = [WindowID.UISetting, WindowID.UIVideoAD, WindowID.UIGM] as const;
