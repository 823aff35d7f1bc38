/*
 * Draws one place of the shard shop and sells what lies there. It keeps only the key of its place
 * and asks chipsAt anew on each update and each tap, so a changed offer needs no new item. Redraws
 * come from Init, from the list that holds it, from UpdateDiamond and after a purchase made here.
 */
import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { Label, Node, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { canPay } from '@game/deeds/purse';
import { buyChips, chipsAt, priceOfChips } from '@game/deeds/shop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { flyGoods } from '../common/flyGoods';
import { showGoods } from '../common/goodsLooks';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { chipMark } from '../UIBackpack/chipMarks';
import { UIShopItemBase } from './UIShopItemBase';

/** Some shards of one hero. */
export class UIShopItem_ChipItem extends UIShopItemBase<string> {
  m_tile!: GoodsTile;
  m_chipColorIcon!: Sprite;
  m_chipNameLabel!: Label;
  m_discountNode!: Node;
  m_discountLabel!: Label;
  m_buyBtn!: ActionButton;

  private place = '';

  override onLoad(): void {
    this.m_buyBtn.onClick(this.OnClickBuyBtn, this);
  }

  override Init(place: string): void {
    this.place = place;
    // UpdateUI checks canPay, so the button has to be drawn again when this event comes.
    EventDispacher.Instance.Register(GEvent.UpdateDiamond, () => this.UpdateUI(), this);
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const offer = chipsAt(this.place);
    // When the place has no offer, nothing is redrawn.
    if (!offer) return;
    const { ChipID, ChipNum, Discount, isBuy } = offer;
    const price = priceOfChips(offer);
    // An offer of 5 shards reads x5 until it is bought, then x0.
    showGoods(this.m_tile, ChipID, `x${isBuy ? 0 : ChipNum}`);
    this.m_tile.tick.active = isBuy;
    const mark = chipMark(GameDataManager.Instance.GetItemTypeByID(ChipID));
    this.m_chipColorIcon.node.active = Boolean(mark);
    if (mark) this.m_chipColorIcon.picture = mark;
    this.m_chipNameLabel.text = ConfigManager.Instance.GetConfigNameByType(ConfigType.Item, ChipID, 'Name');
    // A Discount of 20 reads -20%. At 0, or once the shards are bought, the sign is hidden.
    this.m_discountNode.active = !isBuy && Discount > 0;
    this.m_discountLabel.text = `-${Discount}%`;
    this.m_buyBtn.text = isBuy ? t('shop.noBuy') : '';
    this.m_buyBtn.setPrice(isBuy ? '' : String(price.amount), 'main:ico_ingot_01');
    this.m_buyBtn.poor = isBuy || !canPay(price);
  }

  OnClickBuyBtn(): void {
    const offer = chipsAt(this.place);
    // The offer is checked first because mayTake does more than answer: it plays the click and
    // sets the interval that holds back further taps.
    if (!offer || !this.mayTake()) return;
    if (offer.isBuy) this.tell('Extra.chipBought');
    else if (!buyChips(this.place)) ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
    else {
      const kind = GameDataManager.Instance.GetItemTypeByID(offer.ChipID);
      flyGoods(this.m_buyBtn.node, { kind, amount: offer.ChipNum, id: offer.ChipID });
      this.tell('Extra.buySuccess');
      this.UpdateUI();
    }
  }
}
