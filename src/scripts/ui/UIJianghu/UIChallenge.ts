import { WindowID } from '../common/UIEnums';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the three gates of the secret realm. */
export class UIChallenge extends UIPlaceItem {
  protected override readonly place = 'challenge';
  protected override readonly window = WindowID.UIChallengeDialog;
}
