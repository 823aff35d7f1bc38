import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the smith who breaks eggs. */
export class UISmashEggItem extends UIPlaceItem {
  protected override readonly place = 'egg';
  protected override readonly window = WindowID.UISmashEgg;
}
