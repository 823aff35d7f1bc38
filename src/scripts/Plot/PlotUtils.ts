import { WindowID } from '@game/Common/UIEnums';

/** The events that start a scene of the story. */
export enum PlotTriggerType {
  None = 0,
  LevelStart = 1,
  LevelEnd = 2,
  LevelClickBuild = 3,
}

/** Windows that close when a scene begins. */
export const PlotExcludeWinIDs = [WindowID.UISetting, WindowID.UIVideoAD, WindowID.UIGM] as const;
