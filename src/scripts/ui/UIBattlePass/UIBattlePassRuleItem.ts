import type { Label } from '@engine';
import type { PassReward } from '@game/deeds/pass';
import { passName } from './passGoods';
import { UIBattlePassRewardItem } from './UIBattlePassRewardItem';

/** How much of one kind the better half of the pass gives in a season. */
export class UIBattlePassRuleItem extends UIBattlePassRewardItem {
  m_nameLabel!: Label;

  override Init(reward: PassReward): void {
    super.Init(reward);
    this.m_nameLabel.text = passName(reward.id);
  }
}
