import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';

/** The number of taps on a cloud that ask for the testers' password. */
const KNOCKS = 4;

/** The hidden way to the testers' tools, which players don't find by chance. */
export class TesterDoor {
  private knocks = 0;

  knock(): void {
    this.knocks += 1;
    if (this.knocks < KNOCKS) return;
    this.forget();
    UIManager.Instance.ShowWindow(WindowID.UIWhatDialog);
  }

  forget(): void {
    this.knocks = 0;
  }
}
