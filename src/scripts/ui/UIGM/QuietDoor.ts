import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';

/** So many taps on a cloud ask for the testers' password. */
const KNOCKS = 4;

/** The way to the testers' tools, which nobody finds by chance. */
export class QuietDoor {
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
