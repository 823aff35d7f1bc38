/** What the lessons show of a fight. */
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';
import type { GuideAction } from '../GuideData';
import { inWindow } from './targets';

/** Below are the heroes and their buttons. */
const ON_THE_FIELD = 570;

export const startFight: GuideAction = {
  skipHeight: ON_THE_FIELD,
  target: inWindow(WindowID.UIFightHUD, ({ StartFightBtn }) => StartFightBtn),
  endsOn: GEvent.Guide_StartFight,
};

const showWayHome = (isShown: boolean) => () => {
  const hud = UIManager.Instance.FindWindow(WindowID.UIFightHUD);
  if (hud) hud.FightControlBar.HomeBtn.active = isShown;
};
/** Nobody has to be helped while heroes fight, or leaves them alone; a lost fight ends the lesson elsewhere. */
export const inOpenFight: GuideAction = {
  view: 'free',
  endsOn: GEvent.Guide_FightFinish,
  onBegin: showWayHome(false),
  onEnd: showWayHome(true),
};

export const victory: GuideAction = {
  target: inWindow(WindowID.UIFightWinDialog, ({ ConfirmBtn }) => ConfirmBtn),
  endsOn: GEvent.Guide_FightResult,
};

/** The first hero who still sits on the bench goes to the field. */
export const joinFight: GuideAction = {
  skipHeight: ON_THE_FIELD,
  target: inWindow(WindowID.UIFightHUD, ({ HerosJoinFightDialog }) => {
    return HerosJoinFightDialog.HeroItems.find(({ IsSelected }) => !IsSelected)?.node;
  }),
  endsOn: GEvent.HeroGoFight,
};
