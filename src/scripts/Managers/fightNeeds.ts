import { WindowID } from '@game/Common/UIEnums';

/** The windows without which no fight begins: its field, and whatever it can end in. Nothing of it has to be fetched then. */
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
