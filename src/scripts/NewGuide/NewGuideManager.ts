import { BaseManager } from '@game/Managers/BaseManager';

/** Shows the player how the game is played, and hints when he idles. */
export class NewGuideManager extends BaseManager {
  /** Seconds since the last hint. */
  TispTimer = 0;
  /** Whether a lesson runs just now: most buttons then wait. */
  IsPlaying = false;

  static get Instance(): NewGuideManager {
    return BaseManager.single(NewGuideManager);
  }
}
