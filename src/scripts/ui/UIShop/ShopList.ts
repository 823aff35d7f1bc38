import type { Layout, Prefab } from '@engine';
import { UIShopItemBase } from './UIShopItemBase';

/** All offers of a kind, each in an item of its own. */
export class ShopList<Data extends string | number = string> extends UIShopItemBase {
  m_Layout!: Layout;
  m_itemPrefab!: Prefab<UIShopItemBase<Data>>;
  /** What the items are built with, in their order. */
  offers: () => Data[] = () => [];

  items: UIShopItemBase<Data>[] = [];

  override Init(): void {
    this.items = this.offers().map((offer) => {
      const item = this.m_itemPrefab.make();
      this.m_Layout.node.addChild(item.node);
      item.Init(offer);
      return item;
    });
    this.m_Layout.layoutNow();
  }

  override UpdateUI(): void {
    for (const item of this.items) item.UpdateUI();
  }
}
