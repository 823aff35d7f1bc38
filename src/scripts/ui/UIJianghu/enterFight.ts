import { t } from '@game/Common/i18n';
import type { FightMode } from '@game/Fight/FightMode';
import { GameManager } from '@game/Managers/GameManager';
import { UIManager } from '@game/Managers/UIManager';
import { WindowID } from '../common/UIEnums';

/** Leads from the jianghu into one of its fights. */
export function enterFight(mode: FightMode, data: unknown): void {
  // Until there is a battlefield, nobody may get lost on the way to it.
  if (UIManager.Instance.HasWindow(WindowID.UIFightScene)) GameManager.Instance.EnterFight(mode, data);
  else UIManager.Instance.ShowTips(t('main.funcNotOpen'));
}
