import { guard, type Timer, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { deliver, productsForMoney } from '@game/deeds/purchases';
import type { Goods } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { JSNativeCommon } from '@game/SDK/JSNativeCommon';
import type { Payment } from '@game/SDK/payment';
import { BaseManager } from '../Common/BaseManager';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

/** Hears that the goods are the player's, and which. */
type OnPaid = (isPaid: true, goods: readonly Goods[]) => void;
type OnRefused = (reason: unknown) => void;

/** Seconds after which nobody waits any more for a store that says nothing. What it says later still counts. */
const LONGEST_WAIT = 120;
/** Seconds after which the pages can be used again. By then the store's sheet covers them, or it is gone without a word. */
const LONGEST_HOLD = 8;

/**
 * Buys with money. Whatever the store reports as paid is given, whether or not anybody remembers an order: it may have
 * taken days, or belong to a game that was lost. The store's token tells when it speaks of the same payment again.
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
    for (const [product, isOwed] of Object.entries(Orders)) {
      if (isOwed) guard('an order of an earlier run', () => this.finishPurchase({ product }));
    }
    if (AppUtils.isAppBuild()) JSNativeCommon.QueryPurchasesList();
  }

  PurchaseGoods(product: string, price: string, onPaid?: OnPaid, onRefused?: OnRefused): void {
    if (!AppUtils.isAppBuild()) {
      // Nothing is sold here for money, so nothing is asked for.
      onPaid?.(true, deliver(product) ?? []);
      return;
    }
    const refuse = (text: string) => {
      UIManager.Instance.ShowTips(t(text));
      onRefused?.('error');
    };
    if (this.CurrShopID) {
      refuse('common.buyWait');
      return;
    }
    // Where not even a note finds room, the goods would be gone with the page.
    const { ShopData } = GameDataManager.Instance;
    ShopData.NoteOrder(product);
    if (!GameDataManager.Instance.flush()) {
      ShopData.CrossOutOrder(product);
      refuse('saving.noSale');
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
    JSNativeCommon.PurchaseGoods(product, price);
  }

  /**
   * The store was paid. It may forget the purchase when this returns. After an error it has to keep it and tell of it
   * again: nobody knows the product yet, or the device can't write down what was given.
   */
  finishPurchase({ product, token }: Payment): void {
    const { ShopData } = GameDataManager.Instance;
    if (!ShopData) throw new Error('the saved game has not been read yet');
    const isKnown = token !== undefined && ShopData.HasPayment(token);
    // Whoever names nothing means what he was asked for last.
    if (!isKnown) this.handOver(product ?? this.CurrShopID ?? Object.keys(ShopData.Orders).at(-1));
    if (token) ShopData.KeepPayment(token);
    // What could not be written is not lost: either the next write takes goods and token along, or neither was ever there.
    if (!GameDataManager.Instance.flush()) throw new Error('the purchase could not be saved');
  }

  private handOver(product = ''): void {
    const { ShopData } = GameDataManager.Instance;
    const goods = deliver(product);
    if (!goods) throw new Error(`nobody knows the product "${product}"`);
    ShopData.PurchaseTimes += 1;
    ShopData.CrossOutOrder(product);
    if (product !== this.CurrShopID) {
      this.arrived.push(...goods);
      // The pass opens something instead of bringing it.
      if (goods.length) this.tellOfArrivals();
      else UIManager.Instance.ShowTips(t('common.buySuccess'));
      return;
    }
    const onPaid = this.PurchaseEvent_OnSuccess;
    this.Reset();
    guard('the buyer', () => onPaid?.(true, goods));
    UIManager.Instance.ShowTips(t('common.buySuccess'));
  }

  /**
   * The player has changed his mind, or could not pay. A store that names a product may mean an earlier order; everything
   * else that it says is its reason.
   */
  failPurchase(reason?: string): void {
    const refused = reason && productsForMoney().includes(reason) ? reason : this.CurrShopID;
    if (!refused) return;
    GameDataManager.Instance.ShopData.CrossOutOrder(refused);
    if (refused !== this.CurrShopID) return;
    const onRefused = this.PurchaseEvent_OnFail;
    this.Reset();
    onRefused?.(reason);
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
    if (this.arrived.length) WaitingRoom.Instance.Wait(WindowID.UIRewardDialog, Visit.News, () => this.showArrivals());
  }

  private showArrivals(): void {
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
