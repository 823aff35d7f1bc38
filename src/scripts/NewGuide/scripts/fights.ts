/** What the lessons show of a fight. */
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';
import type { GuideAction } from '../GuideData';
import { inWindow } from './targets';

/** The height above the heroes and their buttons. */
const ON_THE_FIELD = 570;
/** The height below the window that tells of a victory. */
const BELOW_THE_WINDOW = 56;

export const startFight: GuideAction = {
  skipHeight: ON_THE_FIELD,
  target: inWindow(WindowID.UIFightHUD, ({ StartFightBtn }) => StartFightBtn),
  endsOn: GEvent.Guide_StartFight,
};

const showWayHome = (isShown: boolean) => () => {
  const hud = UIManager.Instance.FindWindow(WindowID.UIFightHUD);
  if (hud) hud.FightControlBar.HomeBtn.active = isShown;
};
/** The player fights freely, without the button that leaves the fight. A lost fight ends the lesson elsewhere. */
export const inOpenFight: GuideAction = {
  view: 'free',
  endsOn: GEvent.Guide_FightFinish,
  onBegin: showWayHome(false),
  undo: showWayHome(true),
};

export const victory: GuideAction = {
  skipHeight: BELOW_THE_WINDOW,
  target: inWindow(WindowID.UIFightWinDialog, ({ ConfirmBtn }) => ConfirmBtn),
  endsOn: GEvent.Guide_FightResult,
};

/** The player sends the first free hero to the field. */
export const joinFight: GuideAction = {
  skipHeight: ON_THE_FIELD,
  target: inWindow(WindowID.UIFightHUD, ({ HerosJoinFightDialog }) => {
    return HerosJoinFightDialog.HeroItems.find(({ IsSelected }) => !IsSelected)?.node;
  }),
  endsOn: GEvent.HeroGoFight,
};
