import { ShopColumn } from './ShopColumn';
import type { UIShopItem_TreasureContainer } from './UIShopItem_TreasureContainer';

/** Everything that can be had for videos, keys, yuanbao or nothing. */
export class UIShopMarket extends ShopColumn {
  TreasureContainer!: UIShopItem_TreasureContainer;
}
