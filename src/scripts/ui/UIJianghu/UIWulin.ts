import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the journey through the Wulin. */
export class UIWulin extends UIPlaceItem {
  protected override readonly place = 'wulin';
  protected override readonly window = WindowID.UIWulinDuplicateDialog;
}
