/*
 * Gives the shared place card its exploring side: the place, the window it leads to and a note.
 * The note is computed from the spare teams whenever it is read.
 */
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIPlaceItem } from './UIPlaceItem';

/** Leads to the old tombs, and tells how many teams could still go there. */
export class UIExplore extends UIPlaceItem {
  protected override readonly place = 'explore';
  protected override readonly window = WindowID.UIExploreDialog;

  override onLoad(): void {
    super.onLoad();
    // Without this the number on the card would stay behind when a team leaves or returns.
    EventDispacher.Instance.Register(GEvent.UpdateExploreQueue, this.UpdateNote, this);
  }

  protected override get note(): string {
    return t('jianghu.spareQueue', { num: GameDataManager.Instance.ExploreData.SpareQueueNum });
  }
}
