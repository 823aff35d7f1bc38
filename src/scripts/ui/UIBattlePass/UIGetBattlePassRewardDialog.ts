import { type Button, backOut, type Layout, type Prefab, run, scaleTo, sequence, wait } from '@engine';
import type { PassReward } from '@game/deeds/pass';
import { UIBase } from '../common/UIBase';
import { UIAnimType, UIType } from '../common/UIEnums';
import { summed } from './passGoods';
import type { UIBattlePassRewardItem } from './UIBattlePassRewardItem';

/** What the pass has just given, together by kind. A tap anywhere closes it. */
export class UIGetBattlePassRewardDialog extends UIBase<readonly PassReward[]> {
  override UIType = UIType.Dialog;

  m_exitBtn!: Button;
  m_layout!: Layout;
  m_itemPrefab!: Prefab<UIBattlePassRewardItem>;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_exitBtn.onClick(this.OnClickClose, this);
  }

  override Show(rewards: readonly PassReward[] = []): void {
    super.Show(rewards);
    this.m_layout.node.destroyAllChildren();
    summed(rewards).forEach((reward, index) => {
      const cell = this.m_itemPrefab.make();
      this.m_layout.node.addChild(cell.node);
      cell.Init(reward);
      cell.m_tile.node.scale = 0;
      run(cell.m_tile.node, sequence(wait(0.2 + index * 0.08), scaleTo(0.25, 1, backOut)));
    });
    this.m_layout.layoutNow();
  }
}
