import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { type PassReward, renewSeason } from '@game/deeds/pass';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { BaseManager } from '../Common/BaseManager';
import { UIManager } from './UIManager';

/** Seconds without anything else to see, after which the player hears of the season that is over. */
const QUIET = 2;

/** Lets one season of the pass follow the other, also in a page that stays open, and tells what the last one still gave. */
export class SeasonManager extends BaseManager {
  private left: PassReward[] = [];
  private quietSeconds = 0;

  static get Instance(): SeasonManager {
    return BaseManager.single(SeasonManager);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.UpdateOnlinePlayTime, this.OnSecond, this);
  }

  override Init(): void {
    this.left.push(...renewSeason());
  }

  private OnSecond(): void {
    this.Init();
    if (!this.left.length) return;
    this.quietSeconds = isHomeQuiet() ? this.quietSeconds + 1 : 0;
    if (this.quietSeconds < QUIET) return;
    const rewards = this.left;
    this.left = [];
    UIManager.Instance.ShowWindow(WindowID.UIGetBattlePassRewardDialog, { rewards, isSeasonOver: true });
  }
}

function isHomeQuiet(): boolean {
  const windows = UIManager.Instance;
  const isBusy = NewGuideManager.Instance.IsPlaying || PlotManager.Instance.IsPlaying || windows.IsLoadingWindow;
  const isAtHome = Boolean(windows.FindWindow(WindowID.UIMain)?.node.active) && !windows.FindWindow(WindowID.UILoading);
  return isAtHome && !isBusy && !GameDataManager.Instance.HangUpData.IsOffered && !isCovered();
}

const isCovered = () => UIManager.Instance.GetTopWindow()?.UIType === UIType.Dialog;
