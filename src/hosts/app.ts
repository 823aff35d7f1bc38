import type { Host } from './Host';
import { showOverlay } from './overlay';
import { playRewardVideo } from './rewardVideo';
import { keepScreenOn } from './screenLight';
import { pageWords } from './words';

/** What the game publishes for the app's answers. */
interface AnswerDesk {
  Instance: {
    OnLogin(userId: string, userName: string): void;
    OnRewardVideoAdLoadEvent(name: string, argument?: unknown): void;
    OnCommonEvent(name: string, argument?: unknown): void;
  };
}

const GUEST_KEY = 'pageGuest';

/** What the game reported for statistics; it stays in the page. */
export const reportedEvents: { method: string; argument: unknown }[] = [];

function answer(tell: (desk: AnswerDesk['Instance']) => void): void {
  // An app answers after the call has returned.
  setTimeout(() => {
    const desk = (globalThis as { AppSDKManager?: AnswerDesk }).AppSDKManager;
    if (desk) tell(desk.Instance);
  });
}

/** The same guest at every visit. */
function guestId(): string {
  try {
    const known = localStorage.getItem(GUEST_KEY);
    if (known) return known;
    const fresh = `guest-${crypto.randomUUID()}`;
    localStorage.setItem(GUEST_KEY, fresh);
    return fresh;
  } catch {
    return 'guest';
  }
}

function sell(product: { shopID?: string; price?: string }): void {
  const words = pageWords();
  const close = (event?: 'onPurchaseSuccess' | 'onPurchaseFail') => {
    overlay.close();
    if (event) answer((desk) => desk.OnCommonEvent(event, product.shopID));
  };
  const goods = `${product.shopID ?? ''}  ${product.price ?? ''}`;
  const overlay = showOverlay(
    words.store,
    words.storeText.replace('%s', goods),
    [
      { text: words.buy, isMain: true, press: () => close('onPurchaseSuccess') },
      { text: words.cancel, press: () => close('onPurchaseFail') },
      { text: words.silent, press: () => close() },
    ],
    words.storeNote,
  );
}

function notchHeight(): string {
  const inset = getComputedStyle(document.documentElement).getPropertyValue('--safe-top');
  return String(Math.round(Number.parseFloat(inset) || 0));
}

/** The default host: the page plays the app round the game and answers every call that the game sends to an app. */
export const appHost: Host = {
  name: 'app',
  platform: 'native',
  invoke: (_iosClass, _androidClass, method, argument) => {
    switch (method) {
      case 'ShowVideoAd':
        void playRewardVideo().then((watched) =>
          answer((desk) => {
            if (watched) desk.OnRewardVideoAdLoadEvent('onRewardVerify');
            desk.OnRewardVideoAdLoadEvent('onAdClose');
          }),
        );
        break;
      case 'PurchaseGoods':
        sell(argument as { shopID?: string; price?: string });
        break;
      case 'InitVideoAd':
        answer((desk) => desk.OnRewardVideoAdLoadEvent('onInitSucceed'));
        break;
      case 'OnLoginClick':
        answer((desk) => desk.OnLogin(guestId(), 'player'));
        break;
      case 'setScreenLight':
        void keepScreenOn(argument === '1');
        break;
      case 'getNotchHeight':
        return notchHeight();
      default:
        // Purchases owed, prices and statistics: the page owes nothing and keeps the rest to itself.
        reportedEvents.push({ method, argument });
    }
    return '';
  },
};
