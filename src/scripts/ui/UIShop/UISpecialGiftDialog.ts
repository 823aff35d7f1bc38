/*
 * Shows the contents of one gift pack and sells it up to its purchase limit. Show stores the
 * request, finds the config row and builds a cell for each present, while UpdateUI redraws only
 * the button and the counter. A finished purchase closes the window, and closing shrinks the panel
 * into the shop button if that can be seen. While a purchase is running, neither the buy button
 * nor the close button does anything.
 */
import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import {
  type Button,
  backIn,
  call,
  fadeTo,
  type Label,
  type Layout,
  moveTo,
  type Node,
  type Prefab,
  run,
  scaleTo,
  sequence,
  together,
} from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIAnimType, UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { keepFromFinger } from '../common/keepFromFinger';
import { UIBase } from '../common/UIBase';
import { buyWithMoney, priceTag } from './buyWithMoney';
import { giftCells } from './giftPacks';
import type { UISpecialGiftItem } from './UISpecialGiftItem';

export interface SpecialGiftData {
  /** The pack, a row of `LimitedTimeGift`. */
  id: number;
  /** Under which name and group a sale is reported. */
  eventID?: string | number;
  eventName?: string;
  /** The window comes by itself. */
  isUncalled?: boolean;
}

/**
 * The keys are the GiftType values of the pack rows.
 */
const TITLES: Record<number, string> = {
  1: 'shop.dailyGift',
  2: 'shop.weekGift',
  3: 'shop.mouthGift',
  4: 'shop.cheapGift1',
  5: 'shop.cheapGift2',
};

/** A gift pack with everything that is in it. */
export class UISpecialGiftDialog extends UIBase<SpecialGiftData> {
  override UIType = UIType.Dialog;

  m_closeBtn!: Button;
  m_buyBtn!: ActionButton;
  m_mainPanel!: Node;
  m_titleLabel!: Label;
  m_limitLabel!: Label;
  m_itemLayout!: Layout;
  m_itemPrefab!: Prefab<UISpecialGiftItem>;

  /**
   * Stands in until Show brings a request. A later Show without data keeps the previous pack.
   */
  private data: SpecialGiftData = { id: 0 };

  private get row() {
    return ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, this.data.id);
  }
  private get bought(): number {
    return GameDataManager.Instance.ShopData.GetLimitTimeGiftBuyNum(this.data.id);
  }

  override onLoad(): void {
    this.OpenUIAnimType = UIAnimType.Pop;
    this.CloseUIAnimType = UIAnimType.Pop;
    this.m_closeBtn.onClick(this.OnClickCloseBtn, this);
    this.m_buyBtn.onClick(this.OnClickBuyBtn, this);
  }

  override Show(data?: SpecialGiftData): void {
    keepFromFinger(this.m_buyBtn.node, this.m_mainPanel, data?.isUncalled === true);
    super.Show(data);
    if (data) this.data = data;
    const { row } = this;
    // An unknown pack closes the window at once, before any field of the row is read.
    if (!row) {
      console.error(`there is no gift pack ${this.data.id}`);
      this.RemoveSelf();
      return;
    }
    this.m_titleLabel.text = t(TITLES[row.GiftType]);
    // The window can be shown again with another pack, so the cells of the last one have to go
    // first.
    this.m_itemLayout.node.destroyAllChildren();
    const cells = giftCells(row);
    // Four presents stand in a square.
    this.m_itemLayout.columns = cells.length === 4 ? 2 : 3;
    for (const cell of cells) {
      const item = this.m_itemPrefab.make();
      this.m_itemLayout.node.addChild(item.node);
      // Each cell learns only here whether the pack is sold out. UpdateUI does not touch the
      // cells, which is enough because a purchase closes the window.
      item.Init(cell, this.bought >= row.RestrictionsNum);
    }
    this.m_itemLayout.layoutNow();
    this.UpdateUI();
  }

  override UpdateUI(): void {
    const { row, bought } = this;
    if (!row) return;
    // With a limit of 2, a count of 1 still sells; at 2 the button says that no more can be
    // bought.
    const isSoldOut = bought >= row.RestrictionsNum;
    this.m_buyBtn.text = isSoldOut ? t('shop.noBuy') : priceTag(row.Price);
    this.m_buyBtn.poor = isSoldOut;
    this.m_limitLabel.text = `${t('shop.limitBuy')} ${bought}/${row.RestrictionsNum}`;
  }

  OnClickBuyBtn(): void {
    const { row } = this;
    // Also ignores taps while the window is closing, so that no sale starts from a panel that is
    // flying away.
    if (!row || ShopManager.Instance.IsPurchaseing || this.IsClosing) return;
    if (this.bought >= row.RestrictionsNum) {
      this.PlayClickAudio();
      UIManager.Instance.ShowTips(t('jianghu.limitBuyTimes'));
      return;
    }
    const { eventID, eventName } = this.data;
    // A report needs both the name and the group. If either is missing, or the id is 0, the sale
    // goes on without one.
    const report = eventID && eventName ? ([eventName, String(eventID)] as const) : undefined;
    buyWithMoney(this.m_buyBtn.node, { product: row.CommodityID, price: row.Price, report }, () => this.RemoveSelf());
  }

  OnClickCloseBtn(): void {
    if (ShopManager.Instance.IsPurchaseing) return;
    this.PlayClickAudio();
    this.RemoveSelf();
  }

  /** The pack flies into the shop, where it can be found again. */
  override PlayCloseAnimtion(onDone: () => void): void {
    const shop = UIManager.Instance.FindWindow(WindowID.UIBottomBar)?.GetShopNode();
    const panel = this.m_mainPanel;
    // Without a visible shop button there is nowhere to fly to, so the usual closing animation
    // runs and takes over the call to onDone.
    if (!shop?.activeInTree || !panel.activeInTree) {
      super.PlayCloseAnimtion(onDone);
      return;
    }
    if (this.UIMask) run(this.UIMask, fadeTo(0.3, 0));
    // The target is worked out in the space of the panel's parent, because that is the space in
    // which the panel moves.
    const { x, y } = shop.placeIn(panel.parent!);
    // An opening animation that is still running would pull against the flight.
    panel.stopActions();
    // Moving and shrinking take the same 0.3 seconds as the fading mask, and onDone is called only
    // after both have ended.
    run(panel, sequence(together(moveTo(0.3, x, y, backIn), scaleTo(0.3, 0, backIn)), call(onDone)));
  }
}
