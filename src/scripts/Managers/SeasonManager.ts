import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { renewSeason } from '@game/deeds/pass';
import { BaseManager } from './BaseManager';

/** Lets one season of the pass follow the other, also in a page that stays open. */
export class SeasonManager extends BaseManager {
  static get Instance(): SeasonManager {
    return BaseManager.single(SeasonManager);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.UpdateOnlinePlayTime, this.Init, this);
  }

  override Init(): void {
    renewSeason();
  }
}
