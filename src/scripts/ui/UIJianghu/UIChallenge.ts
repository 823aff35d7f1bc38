/*
 * Opens the dialog of the secret realm and carries a note with the time until the challenge shop
 * changes its wares. The base class does the work; the countdown event makes it ask for the note
 * again.
 */
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the three gates of the secret realm. */
export class UIChallenge extends UIPlaceItem {
  protected override readonly place = 'challenge';
  protected override readonly window = WindowID.UIChallengeDialog;

  override onLoad(): void {
    super.onLoad();
    EventDispacher.Instance.Register(GEvent.UpdateChallengeShopCD, this.UpdateNote, this);
  }

  protected override get note(): string {
    return this.untilReset(GameDataManager.Instance.ChallengeData.ShopUpdateCD);
  }
}
