import type { ActionButton, GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { EnumAudio } from '@content/kinds/sounds';
import type { Button, Label, Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { priceTag } from './buyWithMoney';
import { giftCells, giftReport, showGiftCell } from './giftPacks';
import { UIShopItemBase } from './UIShopItemBase';

/** A pack that is sold a few times a day, a week or a month. A tap shows everything that is in it. */
export class UIShopItem_GiftItem extends UIShopItemBase<string> {
  m_icon!: Sprite;
  /** How many times its price it is worth. */
  m_multipleLabel!: Label;
  m_limitLabel!: Label;
  readonly m_goods: GoodsTile[] = [];
  m_buyBtn!: ActionButton;
  /** All beside the button. */
  m_lookBtn!: Button;

  private id = '';

  private get row() {
    return ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, this.id)!;
  }

  private get isSoldOut(): boolean {
    return GameDataManager.Instance.ShopData.GetGiftCanBuyNum(this.id) <= 0;
  }

  override onLoad(): void {
    this.m_buyBtn.onClick(() => this.open(this.isSoldOut && 'shop.noBuy'));
    // The packs of a day, a week or a month can still be looked at when they are sold out.
    this.m_lookBtn.onClick(() => this.open(this.isSoldOut && this.row.GiftType > 3 && 'jianghu.limitBuyTimes'));
  }

  override Init(id: string): void {
    this.id = id;
    const { row } = this;
    this.m_icon.picture = `gift:${row.GoodsIcon}`;
    this.m_multipleLabel.text = `${row.Multiple}x`;
    const cells = giftCells(row);
    this.m_goods.forEach((tile, index) => {
      tile.node.active = index < cells.length;
      if (cells[index]) showGiftCell(tile, cells[index]);
    });
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { RestrictionsNum, Price } = this.row;
    const bought = GameDataManager.Instance.ShopData.GetLimitTimeGiftBuyNum(this.id);
    const { isSoldOut } = this;
    this.m_limitLabel.text = `${t('shop.limitBuy')} ${bought}/${RestrictionsNum}`;
    this.m_buyBtn.text = isSoldOut ? t('shop.noBuy') : priceTag(Price);
    this.m_buyBtn.poor = isSoldOut;
  }

  /** Shows everything that is in the pack, unless there is a reason not to. */
  private open(reason: string | false): void {
    if (ShopManager.Instance.IsPurchaseing) return;
    AudioManager.Instance.PlaySoundEffect(EnumAudio.UI_Button_Common);
    if (reason) {
      this.tell(reason);
      return;
    }
    const [eventName, eventID] = giftReport(this.id);
    UIManager.Instance.ShowWindow(WindowID.UISpecialGiftDialog, { id: Number(this.id), eventID, eventName });
  }
}
