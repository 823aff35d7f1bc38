import { Offer } from '@game/GameData/Items/SaveData_Shop';
import type { UIShopItem_DailyRewardItem } from './UIShopItem_DailyRewardItem';
import { UIShopItemBase } from './UIShopItemBase';

/** The day's offers of coins and tokens, each worth hours of income. */
export class UIShopItem_DailyRewardContainer extends UIShopItemBase {
  readonly m_items: UIShopItem_DailyRewardItem[] = [];
  /** From the middle of one offer to that of the next. */
  m_step = 0;

  override Init(): void {
    this.m_items.forEach((item, index) => {
      item.Init({ ItemID: Offer.DailyResources[index], Index: index + 1 });
    });
    this.closeRanks();
  }

  /** Without those that can't be had here, the others stand in the middle. */
  private closeRanks(): void {
    const shown = this.m_items.filter(({ node }) => node.active);
    shown.forEach(({ node }, index) => {
      node.x = (index - (shown.length - 1) / 2) * this.m_step;
    });
  }

  override UpdateUI(): void {
    for (const item of this.m_items) item.UpdateUI();
  }
}
