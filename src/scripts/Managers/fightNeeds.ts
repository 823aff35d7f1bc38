import { WindowID } from '@game/Common/UIEnums';

/** The windows that a fight needs: its field, and all in which it can end. They are loaded before it begins. */
export const FIGHT_NEEDS: readonly WindowID[] = [
  WindowID.UIFightHUD,
  WindowID.UIFightScene,
  WindowID.UIFightSkillFeature,
  WindowID.UIFightSkillDialog,
  WindowID.UIFightWinDialog,
  WindowID.UIFightFailDialog,
  WindowID.UIFightWinDialog_Arena,
  WindowID.UIFightFailDialog_Arena,
  WindowID.UIMessageBox,
  WindowID.UIRewardDialog,
];
