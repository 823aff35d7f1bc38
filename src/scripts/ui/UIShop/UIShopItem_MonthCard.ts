/*
 * Draws one card of the shop, whose single button sells the card while it is not active and hands
 * out the day's goods once it is. Init fixes the card and fills in what comes from its config row,
 * then UpdateUI redraws what depends on the player's saved shop data. A tap asks that data again
 * to choose between buying and claiming, and a finished purchase or a successful claim leads back
 * to UpdateUI.
 */
import type { ActionButton, Amount, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { claimCard } from '@game/deeds/claims';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { flyGoods } from '../common/flyGoods';
import { buyWithMoney, priceTag } from './buyWithMoney';
import { showGiftCell } from './giftPacks';
import { UIShopItemBase } from './UIShopItemBase';

/**
 * Init and the purchase report look a card up here without a fallback, so a new kind of card needs
 * its own entry.
 */
const LOOKS = {
  [MonthCard.Ordinary]: {
    title: 'shop.DistinguishedGuest',
    ground: 'Textures/shop/bg_yk_blue_01',
    report: 'iap_monthlycard_succeed',
  },
  [MonthCard.WithoutVideos]: {
    title: 'shop.HonorGuest',
    ground: 'Textures/shop/bg_yk_purple_01',
    report: 'iap_advancedcard_succeed',
  },
} as const;

/** A card that brings goods on each of its days. */
export class UIShopItem_MonthCard extends UIShopItemBase<MonthCard> {
  m_ground!: Sprite;
  m_titleLabel!: Label;
  m_limitLabel!: Label;
  m_points!: Amount;
  readonly m_goods: GoodsTile[] = [];
  /** Buys the card, then fetches what it brings today. */
  m_button!: ActionButton;
  /** Says that the owner of this card watches no videos. */
  m_honoerGuestNode!: Node;

  private card = MonthCard.Ordinary;

  private get row() {
    return ConfigManager.Instance.GetConfigByType(ConfigType.MonthlyCard, this.card)!;
  }

  override onLoad(): void {
    this.m_button.onClick(this.OnClickButton, this);
  }

  override Init(card: MonthCard): void {
    this.card = card;
    const { title, ground } = LOOKS[card];
    const { row } = this;
    this.m_ground.picture = ground;
    this.m_titleLabel.text = t(title);
    this.m_points.text = `+${row.IntegralNum}`;
    this.m_honoerGuestNode.active = card === MonthCard.WithoutVideos;
    const goods = [
      [row.Goods1ID, row.Goods1Num],
      [row.Goods2ID, row.Goods2Num],
      [row.Goods3ID, row.Goods3Num],
    ] as const;
    // Pairs and tiles match by position, so m_goods must hold at least three tiles. A pair without
    // an id or a count hides its tile.
    goods.forEach(([id, count], index) => {
      this.m_goods[index].node.active = Boolean(id && count);
      if (id && count) showGiftCell(this.m_goods[index], { id, count: Number(count) });
    });
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { ShopData } = GameDataManager.Instance;
    const isActive = ShopData.IsActiveMonthCard(this.card);
    // A card that is not active never counts as claimed, so the button that sells it is not marked
    // as used up.
    const isClaimed = isActive && ShopData.IsReceiveMonCardCurDayReward(this.card);
    const { Duration, GoodsPrice } = this.row;
    const days = ShopData.GetCardDays(this.card);
    // Today counts as a day that is left: of 30 days, day 1 shows 30 - 1 + 1 = 30 and day 30 still
    // shows 1.
    this.m_limitLabel.text = isActive
      ? t('shop.limitTime', { num1: days - ShopData.GetCurrDay(this.card) + 1, num2: days })
      : t('shop.noActive', { num: Duration });
    this.m_button.kind = isActive ? 'claim' : 'buy';
    this.m_button.text = isClaimed ? t('limitGift.received') : isActive ? t('Extra.get') : priceTag(GoodsPrice);
    this.m_button.poor = isClaimed;
    this.m_button.redPoint.active = isActive && !isClaimed;
  }

  OnClickButton(): void {
    const { ShopData } = GameDataManager.Instance;
    if (!ShopData.IsActiveMonthCard(this.card)) {
      const { CommodityID: product, GoodsPrice: price } = this.row;
      buyWithMoney(this.m_button.node, { product, price, report: ['月卡', LOOKS[this.card].report] }, () =>
        this.UpdateUI(),
      );
      return;
    }
    if (!this.mayTake()) return;
    // The result is the list of goods to let fly; without one the player only gets a message and
    // nothing is redrawn.
    const goods = claimCard(this.card);
    if (!goods) {
      this.tell('shop.receiveFinish');
      return;
    }
    flyGoods(this.m_button.node, ...goods);
    this.UpdateUI();
  }
}
