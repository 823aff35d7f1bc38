/*
 * Shows a batch of rewards that has already been given; nothing is claimed here. Show clears the
 * old cells, merges the rewards by kind, makes a cell for each and lets the tiles pop up one after
 * another.
 */
import { type Button, backOut, type Layout, type Node, type Prefab, run, scaleTo, sequence, wait } from '@engine';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import type { PassReward } from '@game/deeds/pass';
import { UIBase } from '../common/UIBase';
import { summed } from './passGoods';
import type { UIBattlePassRewardItem } from './UIBattlePassRewardItem';

export interface PassGifts {
  rewards: readonly PassReward[];
  /** The rewards had not been taken when their season ended. */
  isSeasonOver?: boolean;
}

/** What the pass has just given, together by kind. A tap anywhere closes it. */
export class UIGetBattlePassRewardDialog extends UIBase<PassGifts> {
  override UIType = UIType.Dialog;

  m_exitBtn!: Button;
  m_seasonLabel!: Node;
  m_layout!: Layout;
  m_itemPrefab!: Prefab<UIBattlePassRewardItem>;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_exitBtn.onClick(this.OnClickClose, this);
  }

  /**
   * Opened without data, it shows an empty list instead of failing.
   */
  override Show(data: PassGifts = { rewards: [] }): void {
    super.Show(data);
    this.m_seasonLabel.active = Boolean(data.isSeasonOver);
    // Cells from an earlier Show would otherwise stay beside the new ones.
    this.m_layout.node.destroyAllChildren();
    summed(data.rewards).forEach((reward, index) => {
      const cell = this.m_itemPrefab.make();
      this.m_layout.node.addChild(cell.node);
      cell.Init(reward);
      // Hidden until its turn, or the tile would stand there at full size during the wait.
      cell.m_tile.node.scale = 0;
      // Each tile starts 0.08 seconds after the one before: the first waits 0.2 seconds, the third
      // 0.36, and each then takes 0.25 to grow.
      run(cell.m_tile.node, sequence(wait(0.2 + index * 0.08), scaleTo(0.25, 1, backOut)));
    });
    this.m_layout.layoutNow();
  }
}
