import { system, timers } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { readPayment } from './payment';

/** Seconds before the game acts on an answer, so that the app's call can return first. */
const ANSWER_DELAY = 0.01;

/** Receives the answers of the app around the game, which finds this class by its name on the global object. */
export class AppSDKManager extends BaseManager {
  /** Whether the app can show videos. */
  IsInitVideo = false;
  IsRechareging = false;

  static get Instance(): AppSDKManager {
    return BaseManager.single(AppSDKManager);
  }

  /** Puts this class on the global object, if there is an app. */
  static publish(): void {
    if (system.invoke) Object.assign(globalThis, { AppSDKManager });
  }

  OnLogin(userID: string, userName: string): void {
    if (!userID || !userName) {
      UIManager.Instance.ShowTips(t('Dialog.jurisdiction'));
      return;
    }
    const { UserData } = GameDataManager.Instance;
    UserData.UserOpenId = userID;
    UserData.UserNickname = userName;
    UIManager.Instance.ShowWindow(WindowID.UILoading, 'GoToMainScene');
  }

  OnRewardVideoAdLoadEvent(name: unknown, argument?: unknown): void {
    const ads = ADManager.Instance;
    switch (String(name)) {
      case 'onInitSucceed':
        this.IsInitVideo = true;
        break;
      case 'onInitFailed':
        this.IsInitVideo = false;
        break;
      case 'onRewardVerify':
        timers.after(ANSWER_DELAY, () => ads.endAppVideo('watched'));
        break;
      case 'onAdClose':
        timers.after(ANSWER_DELAY, () => ads.endAppVideo('closed'));
        break;
      case 'onVideoError':
        timers.after(ANSWER_DELAY, () => ads.endAppVideo('failed', argument));
        break;
    }
  }

  /**
   * A payment names its product and the store's token. When the call returns, the app may close the purchase in the
   * store; after an error it reports the payment again, at the latest at the next start.
   */
  OnCommonEvent(name: unknown, argument?: unknown): void {
    const shop = ShopManager.Instance;
    switch (String(name)) {
      case 'onPurchaseSuccess':
        shop.finishPurchase(readPayment(argument));
        break;
      case 'onPurchaseFail':
        shop.failPurchase(readPayment(argument).product);
        break;
    }
  }
}
