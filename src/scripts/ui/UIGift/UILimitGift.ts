/*
 * Lists the welcome packs as a column of cards, built anew at each Show, and holds one tip that is
 * moved to whatever it describes. The close button and the mask share one way out, which is shut
 * while an ad plays.
 */
import type { Button, Label, Node, Prefab } from '@engine';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { welcomePacks } from '@game/deeds/welcomePacks';
import { ADManager } from '@game/Managers/ADManager';
import { BannerBelow } from '../common/BannerBelow';
import { UIBase } from '../common/UIBase';
import type { UILimitGiftItem } from './UILimitGiftItem';

/** The tip is as wide as its words, and stands above what it tells of. */
const TIP = { margin: 40, above: 76 };

/** The welcome packs for players on a mini-game host. */
export class UILimitGift extends UIBase {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_content!: Node;
  m_itemPrefab!: Prefab<UILimitGiftItem>;
  /** Names the present under the finger. */
  m_tipNode!: Node;
  m_tipLabel!: Label;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.node.addComponent(BannerBelow);
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.OnClickMask(() => this.OnClickCloseBtn());
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.HideTip();
    // Show can come again on the same window, and the old cards would stay beneath the new ones.
    this.m_content.destroyAllChildren();
    welcomePacks().forEach((id, place) => {
      const card = this.m_itemPrefab.make();
      // Cards go downwards with a gap of 14: at a height of 200 they lie at 0, -214 and -428.
      card.node.y = -place * (card.node.height + 14);
      this.m_content.addChild(card.node);
      card.Init({ id }, this);
    });
  }

  ShowTip(text: string, over: Node): void {
    const { x, y } = over.placeIn(this.m_tipNode.parent!);
    this.m_tipLabel.text = text;
    // The text must be set first, as the width is measured from it: words 160 wide give a tip of
    // 200.
    this.m_tipNode.width = this.m_tipLabel.textWidth + TIP.margin;
    this.m_tipNode.setPosition(x, y + TIP.above);
    this.m_tipNode.active = true;
  }

  HideTip(): void {
    this.m_tipNode.active = false;
  }

  OnClickCloseBtn(): void {
    if (!ADManager.Instance.IsWatchAd) this.OnClickClose();
  }
}
