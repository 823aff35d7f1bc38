import { guard, system } from '@engine';
import { BaseManager } from '@game/Common/BaseManager';
import { t } from '@game/Common/i18n';
import { storedText } from '@game/Common/stored';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { LoadingManager } from '@game/Managers/LoadingManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { readPayment, readProduct } from './payment';

/**
 * Acts on an answer as soon as the app's call has returned. That doesn't wait for a frame: the app's video covers the page,
 * which may die behind it.
 */
const afterCall = (act: () => void) => queueMicrotask(() => guard('an answer of the app', act));

/** Receives the answers of the app around the game, which finds this class by its name on the global object. */
export class AppSDKManager extends BaseManager {
  /** Whether the app can show videos. */
  IsInitVideo = false;
  IsRechareging = false;
  private login: [userID: string, userName: string] | undefined;

  static get Instance(): AppSDKManager {
    return BaseManager.single(AppSDKManager);
  }

  /** Puts this class on the global object, if there is an app. */
  static publish(): void {
    if (system.invoke) Object.assign(globalThis, { AppSDKManager });
  }

  /** The app may log the player in at any time. Whoever is on his way into the town, or there already, goes on. */
  OnLogin(id: unknown, name: unknown): void {
    const [userID, userName] = [storedText(id), storedText(name)];
    this.login = [userID, userName];
    void LoadingManager.Instance.WhenLoaded().then(() => {
      const windows = UIManager.Instance;
      if (!userID || !userName) {
        windows.ShowTips(t('Dialog.jurisdiction'));
        return;
      }
      const { UserData } = GameDataManager.Instance;
      UserData.UserOpenId = userID;
      UserData.UserNickname = userName;
      const isWaiting = windows.FindWindow(WindowID.UILogin) && !windows.FindWindow(WindowID.UILoading);
      if (isWaiting) windows.ShowWindow(WindowID.UILoading, 'GoToMainScene');
    });
  }

  /** Who plays is never stored, and the game reads its records anew when it starts anew in another language. */
  LogInAgain(): void {
    if (this.login) this.OnLogin(...this.login);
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
        afterCall(() => ads.endAppVideo('watched'));
        break;
      case 'onAdClose':
        afterCall(() => ads.endAppVideo('closed'));
        break;
      case 'onVideoError':
        afterCall(() => ads.endAppVideo('failed', argument));
        break;
    }
  }

  /**
   * A payment names its product and the store's token. When the call returns, the app may consume the purchase in the
   * store. It reports all payments again at each start.
   */
  OnCommonEvent(name: unknown, argument?: unknown): void {
    const shop = ShopManager.Instance;
    switch (String(name)) {
      case 'onPurchaseSuccess':
        shop.finishPurchase(readPayment(argument));
        break;
      case 'onPurchaseFail':
        shop.failPurchase(readProduct(argument));
        break;
    }
  }
}
