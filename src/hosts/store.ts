import { type Overlay, showOverlay } from './overlay';
import { pageWords } from './words';

export interface Product {
  shopID?: string;
  price?: string;
}

/** Where the page remembers what was paid with play money and the game hasn't taken yet. It outlives the page. */
const PAID_KEY = 'pagePaid';

/** Tells the game of a purchase. It throws when the game can't take it. */
type Tell = (event: 'onPurchaseSuccess' | 'onPurchaseFail', product: string) => void;

function paid(): string[] {
  try {
    const list: unknown = JSON.parse(localStorage.getItem(PAID_KEY) ?? '[]');
    return Array.isArray(list) ? list.map(String) : [];
  } catch {
    return [];
  }
}

function remember(products: string[]): void {
  try {
    localStorage.setItem(PAID_KEY, JSON.stringify(products));
  } catch {
    // A page that can't remember anything still sells.
  }
}

function handOver(product: string, tell: Tell): void {
  tell('onPurchaseSuccess', product);
  const left = paid();
  const index = left.indexOf(product);
  if (index >= 0) remember(left.toSpliced(index, 1));
}

/** A store that takes play money and says so. It can be paid, refused, or left without an answer. */
export function sell({ shopID = '', price = '' }: Product, answer: (tell: (tell: Tell) => void) => void): void {
  const words = pageWords();
  let overlay: Overlay;
  const close = (then?: (tell: Tell) => void) => () => {
    overlay.close();
    if (then) answer(then);
  };
  const pay = () => {
    remember([...paid(), shopID]);
    close((tell) => handOver(shopID, tell))();
  };
  overlay = showOverlay(
    words.store,
    words.storeText.replace('%s', `${shopID}  ${price}`),
    [
      { text: words.buy, isMain: true, press: pay },
      { text: words.cancel, press: close((tell) => tell('onPurchaseFail', shopID)) },
      { text: words.silent, press: close() },
    ],
    words.storeNote,
  );
}

/** Tells again of everything that was paid and never taken. */
export function tellOfDebts(tell: Tell): void {
  for (const product of paid()) handOver(product, tell);
}
