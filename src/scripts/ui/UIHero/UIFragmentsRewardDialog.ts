import { type Button, backOut, type Layout, Node, type Prefab, run, scaleTo, sequence, wait } from '@engine';
import { UIAnimType, UIType } from '@game/Common/UIEnums';
import { UIBase } from '../common/UIBase';
import type { UIHeroItem } from './UIHeroItem';

/** Seconds before a tap closes the window, so that the player sees his new heroes. */
const GLANCE = 1;
const CARD_SCALE = 0.78;

/** Shows the heroes who have come out of the shards. It is opened with their ids. */
export class UIFragmentsRewardDialog extends UIBase<readonly string[]> {
  override UIType = UIType.Dialog;

  m_grid!: Layout;
  m_cardPrefab!: Prefab<UIHeroItem>;
  m_area!: Button;

  private m_waitTime = GLANCE;

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_area.pressedScale = 1;
    this.m_area.onClick(this.OnClickArea, this);
  }

  override Show(heroes?: readonly string[]): void {
    super.Show(heroes);
    this.m_waitTime = GLANCE;
    this.m_grid.node.destroyAllChildren();
    for (const [index, ItemID] of (heroes ?? []).entries()) {
      const card = this.m_cardPrefab.make();
      const place = new Node('place');
      place.setSize(card.node.width * CARD_SCALE, card.node.height * CARD_SCALE);
      place.addChild(card.node);
      this.m_grid.node.addChild(place);
      card.Init({ ItemID, IsNoGray: true, IsShowInitData: true });
      card.node.scale = 0;
      run(card.node, sequence(wait(0.2 + index * 0.08), scaleTo(0.25, CARD_SCALE, backOut)));
    }
  }

  override OnUpdate(seconds: number): void {
    this.m_waitTime -= seconds;
  }

  OnClickArea(): void {
    if (this.m_waitTime < 0) this.OnClickClose();
  }
}
