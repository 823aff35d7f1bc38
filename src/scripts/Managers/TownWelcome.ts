import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import type { Arrival } from '@game/deeds/road';
import { LevelManager } from '@game/Fight/LevelManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { PlotTriggerType } from '@game/Plot/PlotUtils';
import { WindowID } from '@game/ui/common/UIEnums';
import { AudioManager } from './AudioManager';
import { BaseManager } from './BaseManager';
import { UIManager } from './UIManager';

/** Greets the player in each new town: with its music, its gift, if it has one, and its story. */
export class TownWelcome extends BaseManager {
  static get Instance(): TownWelcome {
    return BaseManager.single(TownWelcome);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.ArriveInTown, (_name, arrival) => this.greet(arrival), this);
  }

  private greet({ isNewChapter, hasGift }: Arrival): void {
    const levelID = LevelManager.Instance.LevelID;
    const receiveCb = () => {
      const story = PlotManager.Instance.TriggerByLevelID(levelID, PlotTriggerType.LevelStart);
      // What has opened with the town waits for the end of its story.
      if (!story) EventDispacher.Instance.Dispach(GEvent.UnlockNewSystemTips);
    };
    const showGift = () =>
      UIManager.Instance.ShowWindow(WindowID.UINewLevelRewardDialog, { levelID, receiveCb }, undefined, receiveCb);
    if (hasGift) showGift();
    else if (!isNewChapter) receiveCb();

    const audio = AudioManager.Instance;
    audio.StopAll();
    audio.PlayMusic(LevelManager.Instance.GetLevelConfig()?.BGM ?? 0);
    NewGuideManager.Instance.TispTimer = 0;
    EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
  }
}
