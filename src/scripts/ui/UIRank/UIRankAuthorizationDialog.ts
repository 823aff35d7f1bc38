/*
 * Fills in what the general authorization window leaves open for the ranks: when it is too early
 * to ask, when the game is busy, and what follows once the player agrees. The conditions are
 * getters, so they follow the game's state at each reading.
 */
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { UIAuthorizationDialog } from '../sdk/UIAuthorizationDialog';

/** The ranks need the player's name: when he agrees to show it they open. */
export class UIRankAuthorizationDialog extends UIAuthorizationDialog {
  protected override get isTooEarly(): boolean {
    // The unlocking level itself is no longer too early: with RankUnlock at 5, index 4 is and 5
    // isn't.
    return LevelManager.Instance.LevelIndex < ConfigManager.Instance.GetSettingConfigValueByID('RankUnlock');
  }
  protected override get isBusy(): boolean {
    return GameManager.Instance.IsLoadingScene || NewGuideManager.Instance.IsPlaying;
  }
  protected override OnAuthorized(): void {
    UIManager.Instance.ShowWindow(WindowID.UIRank);
    // Lets windows that listen, such as the player's profile, draw his face anew.
    EventDispacher.Instance.Dispach(GEvent.UpdateUserInfo);
  }
}
