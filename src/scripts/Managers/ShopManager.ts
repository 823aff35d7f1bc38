import { type Timer, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { deliver } from '@game/deeds/purchases';
import type { Goods } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { JSNativeCommon } from '@game/SDK/JSNativeCommon';
import { BaseManager } from '../Common/BaseManager';
import { UIManager } from './UIManager';

/** Hears that the goods are the player's, and which. */
type OnPaid = (isPaid: true, goods: readonly Goods[]) => void;
type OnRefused = (reason: unknown) => void;

/** Seconds after which nobody waits any more for a store that says nothing. What it says later still counts. */
const LONGEST_WAIT = 120;
/** Seconds after which the pages can be used again. By then the store's sheet covers them, or it is gone without a word. */
const LONGEST_HOLD = 8;

/**
 * Buys with money. An order is written down before the store hears of it, and crossed out in the same step in which its
 * goods are given: whenever the answer comes, and however often, they are given once.
 */
export class ShopManager extends BaseManager {
  // Who waits for the purchase that is under way
  PurchaseEvent_OnSuccess: OnPaid | null = null;
  PurchaseEvent_OnFail: OnRefused | null = null;
  /** The product that the store is asked for just now, and its price. There is one at a time. */
  CurrShopID: string | null = null;
  CurrPrice: string | null = null;
  /** The store's sheet is open; the pages wait until it is gone. */
  IsPurchaseing = false;
  /** Chests drawn in this run. */
  GetBoxTimes = 0;
  /** The month's pack was offered in this run. */
  isShowGetBoxTips = false;

  private patience: Timer | undefined;
  private hold: Timer | undefined;
  /** Goods whose buyer didn't wait for them, until he can be told. */
  private arrived: Goods[] = [];

  static get Instance(): ShopManager {
    return BaseManager.single(ShopManager);
  }

  protected override OnStart(): void {
    const events = EventDispacher.Instance;
    events.Reside(GEvent.DrawHeros, this.countDraws, this);
    events.Reside(GEvent.LoadMainMapDone, this.tellOfArrivals, this);
  }

  /** The saved game is there: what was paid in an earlier run is given out now. */
  override Init(): void {
    const { Orders } = GameDataManager.Instance.ShopData;
    for (const [product, isPaid] of Object.entries(Orders)) if (isPaid) this.finishPurchase(product);
    if (AppUtils.isAppBuild()) JSNativeCommon.QueryPurchasesList();
  }

  PurchaseGoods(product: string, price: string, onPaid?: OnPaid, onRefused?: OnRefused): void {
    if (!AppUtils.isAppBuild()) {
      // Nothing is sold here for money, so nothing is asked for.
      onPaid?.(true, deliver(product) ?? []);
      return;
    }
    if (this.CurrShopID) {
      UIManager.Instance.ShowTips(t('common.buyWait'));
      onRefused?.('error');
      return;
    }
    this.PurchaseEvent_OnSuccess = onPaid ?? null;
    this.PurchaseEvent_OnFail = onRefused ?? null;
    this.CurrShopID = product;
    this.CurrPrice = price;
    this.IsPurchaseing = true;
    this.patience = timers.after(LONGEST_WAIT, () => this.Reset());
    this.hold = timers.after(LONGEST_HOLD, () => {
      this.IsPurchaseing = false;
    });
    const { ShopData } = GameDataManager.Instance;
    ShopData.Orders[product] = false;
    ShopData.SaveData();
    GameDataManager.Instance.flush();
    JSNativeCommon.PurchaseGoods(product, price);
  }

  /** The store was paid, maybe long ago. Orders that nobody has given are none. */
  finishPurchase(answer: unknown): void {
    const product = String(answer || this.CurrShopID);
    const { ShopData } = GameDataManager.Instance;
    if (!(product in ShopData.Orders)) return;
    const onPaid = product === this.CurrShopID ? this.PurchaseEvent_OnSuccess : null;
    const goods = deliver(product);
    if (goods || onPaid) {
      delete ShopData.Orders[product];
      ShopData.PurchaseTimes += 1;
    } else ShopData.Orders[product] = true;
    if (product === this.CurrShopID) this.Reset();
    onPaid?.(true, goods ?? []);
    ShopData.SaveData();
    // The store forgets the purchase now.
    GameDataManager.Instance.flush();
    if (onPaid) UIManager.Instance.ShowTips(t('common.buySuccess'));
    else if (goods) {
      this.arrived.push(...goods);
      this.tellOfArrivals();
    }
  }

  /** The player has changed his mind, or could not pay. Stores that name the product may mean an earlier one. */
  failPurchase(answer: unknown): void {
    const { ShopData } = GameDataManager.Instance;
    const product = String(answer) in ShopData.Orders ? String(answer) : this.CurrShopID;
    if (!product) return;
    delete ShopData.Orders[product];
    ShopData.SaveData();
    if (product !== this.CurrShopID) return;
    const onRefused = this.PurchaseEvent_OnFail;
    this.Reset();
    onRefused?.(answer);
  }

  /** Nobody waits for the store any more: it took too long, or the game begins anew. */
  Reset(): void {
    this.patience?.cancel();
    this.hold?.cancel();
    this.PurchaseEvent_OnSuccess = null;
    this.PurchaseEvent_OnFail = null;
    this.CurrShopID = null;
    this.CurrPrice = null;
    this.IsPurchaseing = false;
  }

  private tellOfArrivals(): void {
    if (!this.arrived.length || !UIManager.Instance.FindWindow(WindowID.UIMain)) return;
    const game = GameDataManager.Instance;
    const rewardData = this.arrived.map(({ kind, amount, id }) => ({
      itemID: id || game.GetItemGoodsIDByType(kind),
      num: amount,
    }));
    this.arrived = [];
    UIManager.Instance.ShowWindow(WindowID.UIRewardDialog, { rewardData, title: t('caption.orderArrived') });
  }

  private countDraws(_event: string, heroes: readonly unknown[] = []): void {
    this.GetBoxTimes += heroes.length;
  }
}
