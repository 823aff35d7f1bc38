import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the stakes in the pond, and tells how many dice are left. */
export class UIJumpingChess extends UIPlaceItem {
  protected override readonly place = 'chess';
  protected override readonly window = WindowID.UIJumpingChessDialog;

  protected override get note(): string {
    return t('jianghu.diceLeft', { num: GameDataManager.Instance.JumpingChess.FreeTime });
  }
}
