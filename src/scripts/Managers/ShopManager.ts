import { storage } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BaseManager } from './BaseManager';

/** Where the device remembers a purchase that the store has not answered yet. */
const PENDING_KEY = 'PendingPurchase';

/** Keeps the purchase that is under way. There is one at a time. */
export class ShopManager extends BaseManager {
  PurchaseEvent_OnSuccess: ((isPaid: boolean) => void) | null = null;
  PurchaseEvent_OnFail: ((reason: unknown) => void) | null = null;
  CurrShopID: string | null = null;
  CurrPrice: string | null = null;
  /** The store's sheet is open; the pages wait until it is gone. */
  IsPurchaseing = false;
  /** Chests drawn in this run. */
  GetBoxTimes = 0;
  /** The month's pack was offered in this run. */
  isShowGetBoxTips = false;
  /** Delivers a product whose buyer's window is gone; false when it can't be delivered yet. */
  deliverLate: (productID: string) => boolean = () => false;

  static get Instance(): ShopManager {
    return BaseManager.single(ShopManager);
  }

  protected override OnStart(): void {
    EventDispacher.Instance.Reside(GEvent.DrawHeros, this.countDraws, this);
  }

  private countDraws(_event: string, heroes: readonly unknown[] = []): void {
    this.GetBoxTimes += heroes.length;
  }

  /** The product that was asked for last and neither delivered nor refused. It outlives the page. */
  get PendingProduct(): string | null {
    return storage.get(PENDING_KEY);
  }
  set PendingProduct(productID: string | null) {
    if (productID) {
      storage.set(PENDING_KEY, productID);
      return;
    }
    // What was delivered is written before the device forgets that it was owed.
    GameDataManager.Instance.flush();
    storage.remove(PENDING_KEY);
  }

  /** The store was paid. Whoever has asked for the goods gives them out; after a restart nobody has, and they are owed. */
  finishPurchase(productID: unknown): void {
    const callback = this.PurchaseEvent_OnSuccess;
    this.forgetCallbacks();
    const pending = this.PendingProduct;
    if (callback) {
      callback(true);
      this.PendingProduct = null;
    } else if (pending && (productID === undefined || productID === pending) && this.deliverLate(pending)) {
      this.PendingProduct = null;
    }
  }

  failPurchase(reason: unknown): void {
    const callback = this.PurchaseEvent_OnFail;
    this.forgetCallbacks();
    this.PendingProduct = null;
    callback?.(reason);
  }

  /** Whoever waits for the store is gone, as after a change of language. */
  Reset(): void {
    this.forgetCallbacks();
    this.CurrShopID = null;
    this.CurrPrice = null;
  }

  private forgetCallbacks(): void {
    this.PurchaseEvent_OnSuccess = null;
    this.PurchaseEvent_OnFail = null;
  }
}
