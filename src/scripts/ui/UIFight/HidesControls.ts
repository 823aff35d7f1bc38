import { Component, fadeTo, type Node, run } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { UIManager } from '@game/Managers/UIManager';

/** As long as a result hangs over the field, nothing of the controls round it shows through. */
export class HidesControls extends Component {
  private controls: Node | undefined;

  override onLoad(): void {
    this.controls = UIManager.Instance.FindWindow(WindowID.UIFightHUD)?.node;
    if (this.controls) run(this.controls, fadeTo(0.2, 0));
  }

  override onDestroy(): void {
    if (!this.controls?.isValid) return;
    this.controls.stopActions();
    this.controls.opacity = 255;
  }
}
