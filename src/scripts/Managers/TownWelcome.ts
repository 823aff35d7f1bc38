import { PlotTriggerType } from '@content/kinds/story';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import type { Arrival } from '@game/deeds/road';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { BaseManager } from '../Common/BaseManager';
import { AudioManager } from './AudioManager';
import { LevelManager } from './LevelManager';
import { showChapterTitle, showTownTitle } from './titles';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

/** Greets the player in each new town: with its music, its name, its gift, if it has one, and its story. */
export class TownWelcome extends BaseManager {
  /** True while a new town is introduced: nothing else begins meanwhile. */
  IsGreeting = false;

  static get Instance(): TownWelcome {
    return BaseManager.single(TownWelcome);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.ArriveInTown, (_name, arrival) => this.greet(arrival), this);
  }

  override Init(): void {
    this.IsGreeting = false;
  }

  private greet({ isNewChapter, hasGift }: Arrival): void {
    const levelID = LevelManager.Instance.LevelID;
    this.IsGreeting = true;
    PlotManager.Instance.IsTownNew = () => this.IsGreeting;
    const receiveCb = () => {
      this.IsGreeting = false;
      const story = PlotManager.Instance.TriggerByLevelID(levelID, PlotTriggerType.LevelStart);
      // Features that open with the town are announced after its story.
      if (!story) EventDispacher.Instance.Dispach(GEvent.UnlockNewSystemTips);
    };
    const showGift = () =>
      UIManager.Instance.ShowWindow(WindowID.UINewLevelRewardDialog, { levelID, receiveCb }, undefined, receiveCb);
    const goOn = () => {
      if (hasGift) showGift();
      else if (isNewChapter) this.IsGreeting = false;
      else receiveCb();
    };
    // The hero whom the gift may bring has to be shown at once.
    if (hasGift) UIManager.Instance.PreloadWindows([WindowID.UINewLevelRewardDialog, WindowID.UIHeroUnlock]);
    const showTown = () => showTownTitle(() => whenInSight(goOn));
    if (!UIManager.Instance.FindWindow(WindowID.UITerritory)) goOn();
    else whenInSight(isNewChapter ? () => showChapterTitle(2.5, showTown) : showTown);

    const audio = AudioManager.Instance;
    audio.StopAll();
    audio.PlayMusic(LevelManager.Instance.GetLevelConfig()?.BGM ?? 0);
    NewGuideManager.Instance.TispTimer = 0;
    EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
  }
}

/** Waits until the player sees the new town: a greeting over the old one, or over a window, would be wrong. */
const whenInSight = (greet: () => void): void =>
  WaitingRoom.Instance.Wait(WindowID.UINewLevelRewardDialog, Visit.Arrival, greet);
