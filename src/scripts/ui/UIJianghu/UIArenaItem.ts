import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the arena. */
export class UIArenaItem extends UIPlaceItem {
  protected override readonly place = 'arena';
  protected override readonly window = WindowID.UIArenaDialog;
}
