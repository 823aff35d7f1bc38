import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { backOut, type Label, type Layout, type Node, type Prefab, run, scaleTo, sequence, wait } from '@engine';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import type { BigNumber } from 'bignumber.js';
import { BannerBelow } from './BannerBelow';
import { UIBase } from './UIBase';
import type { UIRewardItem } from './UIRewardItem';

export interface RewardDialogData {
  /** Goods that the player has already been given, or is given by the callback. */
  rewardData: readonly { itemID: string | number; num: BigNumber.Value }[];
  receiveCb?: () => void;
  title?: string;
  /**
   * It goes by itself once the player has seen it. Only where nothing behind it costs money or yuanbao: he may be about
   * to touch it.
   */
  isBrief?: boolean;
}

/** Up to so many goods stand in one row of large tiles. */
const FEW = 2;
/** The height of the window, and how much of it lies above and below the goods. Many rows of them make it higher. */
export const HEIGHT = { least: 600, besides: 292 };
/** Seconds in which the player sees a prize. */
const GLANCE = 2;

/** Shows what the player has won. Closing it in any way receives it. */
export class UIRewardDialog extends UIBase<RewardDialogData> {
  override UIType = UIType.Dialog;

  m_panel!: Node;
  m_titleLabel!: Label;
  m_receiveBtn!: ActionButton;
  m_fewItems!: Layout;
  m_manyItems!: Layout;
  m_itemPrefab!: Prefab<UIRewardItem>;

  /** Where rewards fly from. */
  get ReceiveBtn(): Node {
    return this.m_receiveBtn.node;
  }

  override onLoad(): void {
    this.node.addComponent(BannerBelow);
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_receiveBtn.onClick(this.OnClickReceive, this);
    this.OnClickMask(() => this.OnClickReceive());
  }

  override Show(data?: RewardDialogData): void {
    super.Show(data);
    this.m_titleLabel.text = data?.title || t('jianghu.chapterReward');
    const rewards = data?.rewardData ?? [];
    const isFew = rewards.length <= FEW;
    const items = isFew ? this.m_fewItems : this.m_manyItems;
    this.m_fewItems.node.active = isFew;
    this.m_manyItems.node.active = !isFew;
    items.node.destroyAllChildren();
    rewards.forEach(({ itemID, num }, index) => {
      const cell = this.m_itemPrefab.make();
      items.node.addChild(cell.node);
      cell.Init({ itemID, itemNum: num });
      cell.m_tile.node.scale = 0;
      run(cell.m_tile.node, sequence(wait(0.2 + index * 0.08), scaleTo(0.25, 1, backOut)));
    });
    items.layoutNow();
    this.m_panel.height = Math.max(HEIGHT.least, items.node.height + HEIGHT.besides);
    if (data?.isBrief) this.scheduleOnce(() => this.ShowData === data && this.receive(), GLANCE);
  }

  OnClickReceive(): void {
    if (this.IsClosing) return;
    this.PlayClickAudio();
    this.receive();
  }

  private receive(): void {
    if (this.IsClosing) return;
    this.ShowData?.receiveCb?.();
    this.RemoveSelf();
  }
}
