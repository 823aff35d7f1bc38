import { reportError } from '@engine';
import { type AnswerDesk, answer } from './answerDesk';
import type { Host } from './Host';

/**
 * What an app round the game puts into the page before the game starts, as `QuorvaneApp`. All values are texts: web views
 * hand over nothing else on every system. Records are written as JSON.
 */
interface AppBridge {
  invoke(iosClass: string, androidClass: string, method: string, argument: string, returnType: string): unknown;
}

/** What the game hears when the app can't take a call for whose answer a player would wait. */
const REFUSALS: Record<string, (desk: AnswerDesk) => void> = {
  ShowVideoAd: (desk) => desk.OnRewardVideoAdLoadEvent('onVideoError', 'the app has shown no video'),
  PurchaseGoods: (desk) => desk.OnCommonEvent('onPurchaseFail', 'the app has sold nothing'),
};

function refuse(method: string): string {
  const refusal = REFUSALS[method];
  if (refusal) answer(refusal);
  return '';
}

const written = (value: unknown): string => (typeof value === 'string' ? value : (JSON.stringify(value) ?? ''));

/** The app round the game, when there is one. */
export function publisherApp(): Host | undefined {
  const { QuorvaneApp: app } = globalThis as { QuorvaneApp?: AppBridge };
  if (!app) return undefined;
  return {
    name: 'app',
    platform: 'native',
    invoke: (iosClass, androidClass, method, argument, returnType = 'V') => {
      try {
        const answer = app.invoke(iosClass, androidClass, method, written(argument), returnType);
        if (!(answer instanceof Promise)) return String(answer ?? '');
        // Some web views promise an answer. Here it only tells whether the app has taken the call.
        answer.catch((error) => {
          reportError(error, `the app's ${method}`);
          refuse(method);
        });
        return '';
      } catch (error) {
        reportError(error, `the app's ${method}`);
        return refuse(method);
      }
    },
  };
}

/** A release for an app, outside of it: nothing is sold, and no video is shown. */
export const closedApp: Host = {
  name: 'app',
  platform: 'native',
  invoke: (_iosClass, _androidClass, method) => refuse(method),
};
