/*
 * Sells the growth fund and shows whether the player owns it. The saved BuyVIPGrowth flag decides
 * both the look of the button and what a tap does, and a finished purchase calls UpdateUI to read
 * it again.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { GROWTH_FUND } from '@content/products';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { buyWithMoney, priceTag } from './buyWithMoney';
import { UIShopItemBase } from './UIShopItemBase';

/** Tells of the growth fund and sells it, once. */
export class UIShopZhenBaoGrowth extends UIShopItemBase {
  m_buyBtn!: ActionButton;

  override onLoad(): void {
    this.m_buyBtn.onClick(this.OnClickBuyBtn, this);
  }

  override Init(): void {
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const isBought = GameDataManager.Instance.ShopData.BuyVIPGrowth;
    this.m_buyBtn.text = isBought ? t('Extra.bought') : priceTag(this.price);
    this.m_buyBtn.poor = isBought;
  }

  /**
   * Label and sale both read the price here, so the player is charged what the button shows.
   */
  private get price(): number {
    return ConfigManager.Instance.GetSettingConfigValueByID('GrowthFundPrice');
  }

  OnClickBuyBtn(): void {
    // The button still takes taps after the purchase, so this check is what prevents a second
    // sale; the tap only brings a message.
    if (GameDataManager.Instance.ShopData.BuyVIPGrowth) {
      if (this.mayTake()) this.tell('shop.gotGrowth');
      return;
    }
    const sale = { product: GROWTH_FUND, price: this.price, report: ['成长基金', 'iap_growthfunds_succeed'] as const };
    buyWithMoney(this.m_buyBtn.node, sale, () => this.UpdateUI());
  }
}
