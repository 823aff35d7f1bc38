import { answer } from './answerDesk';
import type { Host } from './Host';
import { videoMishap } from './hostVideo';
import { playRewardVideo } from './rewardVideo';
import { keepScreenOn } from './screenLight';
import { type Product, sell, type Tell, tellOfDebts } from './store';
import { pageWords } from './words';

const GUEST_KEY = 'pageGuest';

/** The guest's id, the same at every visit. */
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

/** Passes the store's reports of purchases to the game. */
const answerBuyer = (tell: (tell: Tell) => void) =>
  answer((desk) => tell((event, what) => desk.OnCommonEvent(event, what)));

function notchHeight(): string {
  const inset = getComputedStyle(document.documentElement).getPropertyValue('--safe-top');
  return String(Math.round(Number.parseFloat(inset) || 0));
}

/** Shows a video, with the failure that the address asks for. */
async function showVideo(): Promise<void> {
  const mishap = videoMishap();
  if (mishap === 'missing' || mishap === 'refused' || mishap === 'broken') {
    answer((desk) => desk.OnRewardVideoAdLoadEvent('onVideoError', mishap));
    return;
  }
  const isWatched = await playRewardVideo();
  if (mishap === 'silent') return;
  answer((desk) => {
    if (isWatched) desk.OnRewardVideoAdLoadEvent('onRewardVerify');
    if (isWatched && mishap === 'twice') desk.OnRewardVideoAdLoadEvent('onRewardVerify');
    desk.OnRewardVideoAdLoadEvent('onAdClose');
  });
}

/** The default host: the page plays the app around the game and answers every call that the game sends to an app. */
export const appHost: Host = {
  name: 'app',
  platform: 'native',
  invoke: (_iosClass, _androidClass, method, argument) => {
    switch (method) {
      case 'ShowVideoAd':
        void showVideo();
        break;
      case 'PurchaseGoods':
        sell(argument as Product, answerBuyer);
        break;
      case 'queryPurchasesList':
        answerBuyer(tellOfDebts);
        break;
      case 'InitVideoAd':
        answer((desk) => desk.OnRewardVideoAdLoadEvent('onInitSucceed'));
        break;
      case 'OnLoginClick':
        answer((desk) => desk.OnLogin(guestId(), pageWords().player));
        break;
      case 'setScreenLight':
        void keepScreenOn(argument === '1');
        break;
      case 'getNotchHeight':
        return notchHeight();
    }
    return '';
  },
};
