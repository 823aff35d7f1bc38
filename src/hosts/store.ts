import { reportError } from '@engine';
import { type Overlay, showOverlay } from './overlay';
import { pageWords } from './words';

export interface Product {
  shopID?: string;
  price?: string;
}

/** Something that was paid, and the one name of this payment. */
export interface Purchase {
  shopID: string;
  token: string;
}

/** The storage key of purchases that were paid with play money and not yet taken by the game. */
const PAID_KEY = 'pagePaid';

/**
 * Tells the game of a purchase, or of a product that was not bought. Throws when the game can't take the purchase.
 */
export type Tell = (event: 'onPurchaseSuccess' | 'onPurchaseFail', what: Purchase | string) => void;

function paid(): Purchase[] {
  try {
    const list: unknown = JSON.parse(localStorage.getItem(PAID_KEY) ?? '[]');
    return Array.isArray(list) ? list.map(readPurchase) : [];
  } catch {
    return [];
  }
}

/** Older pages remembered the product alone. */
const readPurchase = (entry: unknown, index: number): Purchase =>
  typeof entry === 'string' ? { shopID: entry, token: `${entry} ${index}` } : (entry as Purchase);

function remember(purchases: Purchase[]): void {
  try {
    localStorage.setItem(PAID_KEY, JSON.stringify(purchases));
  } catch {
    // The store also sells on pages that can't remember anything.
  }
}

/** The purchase is closed once the game has taken it. */
function handOver(purchase: Purchase, tell: Tell): void {
  try {
    tell('onPurchaseSuccess', purchase);
  } catch (error) {
    reportError(error, `the purchase of ${purchase.shopID}, which is told again at the next start`);
    return;
  }
  remember(paid().filter(({ token }) => token !== purchase.token));
}

/** Shows a store that takes play money and says so. The player can pay, refuse, or leave it without an answer. */
export function sell({ shopID = '', price = '' }: Product, answer: (tell: (tell: Tell) => void) => void): void {
  const words = pageWords();
  let overlay: Overlay;
  const close = (then?: (tell: Tell) => void) => () => {
    overlay.close();
    if (then) answer(then);
  };
  const pay = () => {
    const purchase = { shopID, token: crypto.getRandomValues(new Uint32Array(4)).join('-') };
    remember([...paid(), purchase]);
    close((tell) => handOver(purchase, tell))();
  };
  overlay = showOverlay(
    words.store,
    words.storeText.replace('%s', () => `${shopID}  $${price}`),
    [
      { text: words.buy, isMain: true, press: pay },
      { text: words.cancel, press: close((tell) => tell('onPurchaseFail', shopID)) },
      { text: words.silent, press: close() },
    ],
    words.storeNote,
  );
}

/** Tells the game again of everything that was paid and never taken. */
export function tellOfDebts(tell: Tell): void {
  for (const purchase of paid()) handOver(purchase, tell);
}
