import { clock } from '@engine';
import { TimeUtils } from '@game/Common/TimeUtils';
import { productsForMoney } from '@game/deeds/purchases';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { Native, ReturnType } from './Native';

const IOS_CLASS = 'AppController';
const ANDROID_CLASS = 'com/quorvane/bridge/common/JSNativeCommon';

function invoke(method: string, argument?: unknown, returnType?: ReturnType): string {
  return Native.invoke(IOS_CLASS, ANDROID_CLASS, method, argument, returnType);
}

/** The player's day in the game, counted from 1. */
function dayOfPlayer(): string {
  const { FirstLoginTime } = GameDataManager.Instance.UserData;
  return String(TimeUtils.getDifDaysByDawn(FirstLoginTime, clock.now()) + 1);
}

/** The player's town and day, for reports of purchases. */
const purchaseFacts = () => ({
  purchaseTimes: String(GameDataManager.Instance.ShopData.PurchaseTimes + 1),
  level: String(LevelManager.Instance.LevelIndex),
  day: dayOfPlayer(),
});

/** The calls to the app around the game. The app answers by `AppSDKManager`. */
export class JSNativeCommon {
  static ShowVideoAd(): void {
    invoke('ShowVideoAd', { IsHORIZONTAL: false });
  }

  static PurchaseGoods(productID: string, price: string): void {
    invoke('PurchaseGoods', { shopID: productID, price, ...purchaseFacts() });
  }

  /** Asks for all payments: goods may be missing, or have been lost with the app's process. */
  static QueryPurchasesList(): void {
    invoke('queryPurchasesList', purchaseFacts());
  }

  static AfEvent(evtName: string, id: string, value = '', withDay = false, withStage = false): void {
    const levels = withStage ? LevelManager.Instance : undefined;
    invoke('AfEvent', {
      evtName,
      id,
      value,
      day: withDay ? dayOfPlayer() : '',
      map: levels ? String(levels.ChapterIndex) : '',
      stage: levels ? String(levels.LevelIndex) : '',
    });
  }

  static AfPlayValidation(productID: string): void {
    invoke('AfPlayValidation', { shopID: productID });
  }

  static QuerySkuDetails(): void {
    invoke('QuerySkuDetails', { skuIDs: productsForMoney() });
  }

  static InitVideoAd(userID: string): void {
    invoke('InitVideoAd', { UID: userID });
  }

  static OnLoginClick(): void {
    invoke('OnLoginClick');
  }

  /** Keeps the screen from going dark, or lets it. */
  static setScreenLight(isOn: boolean): void {
    invoke('setScreenLight', isOn ? '1' : '0');
  }

  static getNotchHeight(): number {
    return Number.parseInt(invoke('getNotchHeight', undefined, ReturnType.Integer), 10) || 0;
  }
}
