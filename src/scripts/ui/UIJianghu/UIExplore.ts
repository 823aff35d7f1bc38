import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the old tombs. */
export class UIExplore extends UIPlaceItem {
  protected override readonly place = 'explore';
  protected override readonly window = WindowID.UIExploreDialog;
}
