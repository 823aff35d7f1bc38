import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { type PassReward, renewSeason } from '@game/deeds/pass';
import { BaseManager } from '../Common/BaseManager';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

const NEWS = WindowID.UIGetBattlePassRewardDialog;

/** Starts the next season of the pass, also in a page that stays open, and shows what the last one still gave. */
export class SeasonManager extends BaseManager {
  private left: PassReward[] = [];

  static get Instance(): SeasonManager {
    return BaseManager.single(SeasonManager);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.UpdateOnlinePlayTime, this.Init, this);
  }

  override Init(): void {
    this.left.push(...renewSeason());
    if (this.left.length) WaitingRoom.Instance.Wait(NEWS, Visit.News, () => this.tell());
  }

  private tell(): void {
    const rewards = this.left;
    this.left = [];
    UIManager.Instance.ShowWindow(NEWS, { rewards, isSeasonOver: true });
  }
}
