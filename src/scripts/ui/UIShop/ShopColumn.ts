import { Component, type ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import type { UIShopItemBase } from './UIShopItemBase';

/** A page of the shop whose rows stand below each other. They are built when the page is first opened. */
export class ShopColumn extends Component {
  ScrollView!: ScrollView;
  /** From the top. */
  readonly rows: UIShopItemBase[] = [];

  private isBuilt = false;

  override onLoad(): void {
    for (const event of [GEvent.VipUp, GEvent.UpdateShopRedPoints] as const) {
      EventDispacher.Instance.Register(event, () => this.UpdateUI(), this);
    }
  }

  Init(): void {
    if (this.isBuilt) {
      this.UpdateUI();
      return;
    }
    this.isBuilt = true;
    for (const row of this.rows) row.Init();
  }

  UpdateUI(): void {
    if (this.isBuilt && this.node.activeInTree) for (const row of this.rows) row.UpdateUI();
  }
}
