import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the stakes in the pond. */
export class UIJumpingChess extends UIPlaceItem {
  protected override readonly place = 'chess';
  protected override readonly window = WindowID.UIJumpingChessDialog;
}
