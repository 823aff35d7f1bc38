import { guard, type Timer, timers } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { deliver, productsForMoney } from '@game/deeds/purchases';
import { addedUp, type Goods } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { JSNativeCommon } from '@game/SDK/JSNativeCommon';
import type { Payment } from '@game/SDK/payment';
import { BaseManager } from '../Common/BaseManager';
import { SeasonManager } from './SeasonManager';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

/** Called when the player has the goods, with a list of them. */
type OnPaid = (isPaid: true, goods: readonly Goods[]) => void;
type OnRefused = (reason: unknown) => void;

/** Seconds until a purchase without an answer is given up. A later answer still counts. */
const LONGEST_WAIT = 120;
/** Seconds until the game can be used again. By then the store's sheet covers it, or has gone without an answer. */
const LONGEST_HOLD = 8;

/**
 * Sells for money. Everything that the store reports as paid is given, even without a known order: it may have taken
 * days, or belong to a lost game. The store's token tells whether a payment was reported before.
 */
export class ShopManager extends BaseManager {
  // The callbacks of the purchase that is under way
  PurchaseEvent_OnSuccess: OnPaid | null = null;
  PurchaseEvent_OnFail: OnRefused | null = null;
  /** The product that is being bought, and its price. There is one at a time. */
  CurrShopID: string | null = null;
  CurrPrice: string | null = null;
  /** The store's sheet is open; the game's pages can't be used until it is gone. */
  IsPurchaseing = false;
  /** Chests drawn in this run. */
  GetBoxTimes = 0;
  /** Whether the month's pack was already offered in this run. */
  isShowGetBoxTips = false;

  private patience: Timer | undefined;
  private hold: Timer | undefined;
  /** Goods of purchases that were given up and then paid after all; the player is still to be told of them. */
  private arrived: Goods[] = [];

  static get Instance(): ShopManager {
    return BaseManager.single(ShopManager);
  }

  protected override OnStart(): void {
    const events = EventDispacher.Instance;
    events.Reside(GEvent.DrawHeros, this.countDraws, this);
    events.Reside(GEvent.LoadMainMapDone, this.tellOfArrivals, this);
    WaitingRoom.Instance.isElsewhere.push(() => this.IsPurchaseing);
  }

  /** Called when the saved game has been read: gives out what was paid in an earlier run. */
  override Init(): void {
    const { Orders } = GameDataManager.Instance.ShopData;
    for (const [product, isOwed] of Object.entries(Orders)) {
      if (isOwed) guard('an order of an earlier run', () => this.handOver(product));
    }
    if (AppUtils.isAppBuild()) JSNativeCommon.QueryPurchasesList();
  }

  PurchaseGoods(product: string, price: string, onPaid?: OnPaid, onRefused?: OnRefused): void {
    if (!AppUtils.isAppBuild()) {
      // This host sells nothing for money, so the goods are free.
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
    // When the device can't even store the order, the goods would be lost with the page.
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
   * The store reports a payment. When this returns, it may be consumed there. When it throws, the store has to keep it:
   * the product is unknown, or the goods could not be saved. Browsers write what is saved to the disk only minutes later,
   * so apps tell of each payment again at each start. A second list of ours beside the saved game would not help: no disk
   * is as quick as the end of this call.
   */
  finishPurchase({ product, token }: Payment): void {
    const { ShopData } = GameDataManager.Instance;
    if (!ShopData) throw new Error('the saved game has not been read yet');
    // A report without a product means the latest order.
    const sold = product ?? this.CurrShopID ?? Object.keys(ShopData.Orders).at(-1);
    const name = token ?? `${sold} again`;
    if (!ShopData.HasPayment(name)) this.handOver(sold);
    if (token) ShopData.KeepPayment(token);
    else ShopData.ForgetPayment(name);
    if (GameDataManager.Instance.flush()) return;
    // Nothing is lost: the next write saves goods and name together, or neither is ever saved. Without a token the next
    // report for this product is the same payment.
    ShopData.KeepPayment(name);
    throw new Error('the purchase could not be saved');
  }

  private handOver(product = ''): void {
    const { ShopData } = GameDataManager.Instance;
    // A pass that is paid today doesn't belong to a season that is over.
    SeasonManager.Instance.Init();
    const goods = deliver(product);
    if (!goods) throw new Error(`nobody knows the product "${product}"`);
    ShopData.PurchaseTimes += 1;
    ShopData.CrossOutOrder(product);
    if (product !== this.CurrShopID) {
      this.arrived.push(...goods);
      // The pass has no goods to show; it only opens its rewards.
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
   * The player has called the purchase off, or could not pay. The reason may be the name of a product, perhaps of an
   * earlier order; any other text is only a reason.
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

  /** Stops waiting for the store: it took too long, or the game starts anew. */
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
    const rewardData = addedUp(this.arrived).map(({ id, amount }) => ({ itemID: id, num: amount }));
    this.arrived = [];
    UIManager.Instance.ShowWindow(WindowID.UIRewardDialog, { rewardData, title: t('caption.orderArrived') });
  }

  private countDraws(_event: string, heroes: readonly unknown[] = []): void {
    this.GetBoxTimes += heroes.length;
  }
}
