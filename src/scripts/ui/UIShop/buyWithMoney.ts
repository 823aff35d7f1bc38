import { EnumAudio } from '@content/kinds/sounds';
import type { Node } from '@engine';
import { AudioManager } from '@game/Managers/AudioManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { flyGoods } from '../common/flyGoods';

export interface Sale {
  /** The product's name in the store. */
  product: string;
  price: number;
  /** Under which group and name the sale is reported. */
  report?: readonly [group: string, id: string];
}

export const priceTag = (price: number): string => `$${price}`;

/** Asks the store for something. Once it is paid it flies from the button to where it is counted. */
export function buyWithMoney(button: Node, { product, price, report }: Sale, onPaid: () => void): void {
  const shop = ShopManager.Instance;
  if (shop.IsPurchaseing) return;
  AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
  shop.PurchaseGoods(product, String(price), (_isPaid, goods) => {
    if (report) DataStatisticsManager.Instance.AfEvent(...report);
    if (!button.isValid) return;
    if (button.activeInTree) flyGoods(button, ...goods);
    onPaid();
  });
}
