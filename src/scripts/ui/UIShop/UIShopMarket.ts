import { Component, type ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import type { UIShopItem_TreasureContainer } from './UIShopItem_TreasureContainer';
import type { UIShopItemBase } from './UIShopItemBase';

/** The column of everything that can be had for videos, keys, yuanbao or nothing. */
export class UIShopMarket extends Component {
  /** Lessons and tasks lead the player to a row of it. */
  ScrollView!: ScrollView;
  TreasureContainer!: UIShopItem_TreasureContainer;
  /** From the top. */
  readonly rows: UIShopItemBase[] = [];

  private isBuilt = false;

  override onLoad(): void {
    EventDispacher.Instance.Register(GEvent.VipUp, () => this.UpdateUI(), this);
  }

  override onDestroy(): void {
    EventDispacher.Instance.ClearTarget(this);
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
    if (this.isBuilt) for (const row of this.rows) row.UpdateUI();
  }
}
