import { Offer } from '@game/GameData/Items/SaveData_Shop';
import type { UIShopItem_Treasure1 } from './UIShopItem_Treasure1';
import { UIShopItemBase } from './UIShopItemBase';

/** The stall with both chests of heroes. */
export class UIShopItem_TreasureContainer extends UIShopItemBase {
  /** The lesson about recruiting leads there. */
  GoldBox!: UIShopItem_Treasure1;
  SupremeBox!: UIShopItem_Treasure1;

  override Init(): void {
    this.GoldBox.Init({ ItemID: Offer.GoldChest });
    this.SupremeBox.Init({ ItemID: Offer.SupremeChest });
  }

  override UpdateUI(): void {
    this.GoldBox.UpdateUI();
    this.SupremeBox.UpdateUI();
  }
}
