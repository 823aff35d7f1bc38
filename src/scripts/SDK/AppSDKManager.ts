import { system, timers } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { readPayment } from './payment';

/** The app's call comes back before the game acts on what it told. */
const ANSWER_DELAY = 0.01;

/** Takes the answers of the app round the game, which finds this class by its name on the global object. */
export class AppSDKManager extends BaseManager {
  /** Whether the app can show videos. */
  IsInitVideo = false;
  IsRechareging = false;

  static get Instance(): AppSDKManager {
    return BaseManager.single(AppSDKManager);
  }

  /** Makes the answers possible, where there is an app to answer. */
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
        timers.after(ANSWER_DELAY, () => ads.takeVideoCallbacks().onClose?.(true));
        break;
      case 'onAdClose':
        timers.after(ANSWER_DELAY, () => ads.takeVideoCallbacks().onClose?.(false));
        break;
      case 'onVideoError':
        timers.after(ANSWER_DELAY, () => ads.takeVideoCallbacks().onError?.(argument));
        break;
    }
  }

  /**
   * A payment names its product and the store's token for it. The app may close the purchase in the store once the call
   * has returned; after an error it tells of it again, at the latest when the next start asks.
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
