/** What the lessons show of a fight. */
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/ui/common/UIEnums';
import type { UIFightHUD } from '@game/ui/UIFight/UIFightHUD';
import type { UIFightWinDialog } from '@game/ui/UIFight/UIFightWinDialog';
import type { GuideAction } from '../GuideData';
import { inWindow } from './targets';

export const startFight: GuideAction = {
  target: inWindow<UIFightHUD>(WindowID.UIFightHUD, ({ StartFightBtn }) => StartFightBtn),
  endsOn: GEvent.Guide_StartFight,
};

/** Nobody has to be helped while heroes fight; a lost fight ends the lesson elsewhere. */
export const inOpenFight: GuideAction = { view: 'free', endsOn: GEvent.Guide_FightFinish };

export const victory: GuideAction = {
  target: inWindow<UIFightWinDialog>(WindowID.UIFightWinDialog, ({ ConfirmBtn }) => ConfirmBtn),
  endsOn: GEvent.Guide_FightResult,
};

/** The first hero who still sits on the bench goes to the field. */
export const joinFight: GuideAction = {
  target: inWindow<UIFightHUD>(WindowID.UIFightHUD, ({ HerosJoinFightDialog }) => {
    return HerosJoinFightDialog.HeroItems.find(({ IsSelected }) => !IsSelected)?.node;
  }),
  endsOn: GEvent.HeroGoFight,
};
