/*
 * Shows one pack of yuanbao and sells it for money. Init has to come first, because the config row
 * is found by the id it stores. After that only the first-purchase mark can change, so UpdateUI
 * redraws just that, also when a purchase reports back.
 */
import type { ActionButton, Amount } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { buyWithMoney, priceTag } from './buyWithMoney';
import { UIShopItemBase } from './UIShopItemBase';

/** Yuanbao for money: twice as many the first time. */
export class UIShopItem_Recharge extends UIShopItemBase<string> {
  m_icon!: Sprite;
  m_num!: Amount;
  m_points!: Amount;
  m_buyBtn!: ActionButton;
  /** Shown as long as the player has never bought this pack. */
  m_firstNode!: Node;

  private id = '';

  override onLoad(): void {
    this.m_buyBtn.onClick(this.OnClickBuyBtn, this);
  }

  override Init(id: string): void {
    this.id = id;
    const row = this.row;
    this.m_icon.picture = `${row.GoodsAtlas}:${row.GoodsIcon}`;
    this.m_num.text = String(row.GoodsNum);
    this.m_points.text = `+${row.Gifts}`;
    this.m_buyBtn.text = priceTag(row.GoodsPrice);
    this.UpdateUI();
  }

  override UpdateUI(): void {
    this.m_firstNode.active = GameDataManager.Instance.ShopData.IsFirstRechargeByID(this.id);
  }

  /**
   * An id without a row is not caught here: Init would throw at the first field it reads.
   */
  private get row() {
    return ConfigManager.Instance.GetConfigByType(ConfigType.ShopRecharge, this.id)!;
  }

  OnClickBuyBtn(): void {
    const { CommodityID: product, GoodsPrice: price } = this.row;
    // The event name contains the price, so a price of 6 reports iap_6diamonds_succeed and a new
    // price in the config also changes the name.
    const report = ['元宝', `iap_${price}diamonds_succeed`] as const;
    buyWithMoney(this.m_buyBtn.node, { product, price, report }, () => this.UpdateUI());
  }
}
