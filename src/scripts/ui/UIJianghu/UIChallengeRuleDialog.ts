import { BannerBelow } from '../common/BannerBelow';
import { UIRuleDialog } from './UIRuleDialog';

/** How the challenges of the three schools work. */
export class UIChallengeRuleDialog extends UIRuleDialog {
  override onLoad(): void {
    super.onLoad();
    this.node.addComponent(BannerBelow);
  }
}
