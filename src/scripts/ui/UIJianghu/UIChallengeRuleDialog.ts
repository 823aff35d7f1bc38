import { BannerBelow } from '../common/BannerBelow';
import { PopDialog } from '../common/PopDialog';

/** How the challenges of the three schools work. */
export class UIChallengeRuleDialog extends PopDialog {
  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
  }
}
