import { Offer } from '@game/GameData/Items/SaveData_Shop';
import type { UIShopItem_DailyRewardItem } from './UIShopItem_DailyRewardItem';
import { UIShopItemBase } from './UIShopItemBase';

/** The day's offers of coins and tokens, each worth hours of income. */
export class UIShopItem_DailyRewardContainer extends UIShopItemBase {
  readonly m_items: UIShopItem_DailyRewardItem[] = [];

  override Init(): void {
    this.m_items.forEach((item, index) => {
      item.Init({ ItemID: Offer.DailyResources[index], Index: index + 1 });
    });
  }

  override UpdateUI(): void {
    for (const item of this.m_items) item.UpdateUI();
  }
}
