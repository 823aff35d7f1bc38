/*
 * Picks gift packs and queues their dialog as an offer. The exported functions choose an id from
 * the packs on sale, and offerGift hands it to the waiting room. They share one dialog, so a newer
 * offer can replace one that still waits.
 */
import { AppUtils } from '@game/Common/AppUtils';
import { MathUtils } from '@game/Common/MathUtils';
import { WindowID } from '@game/Common/UIEnums';
import { giftsOnSale } from '@game/deeds/purchases';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

// Offers of gift packs; only the app sells them.

function offerGift(id: string | undefined, eventID: string | number, eventName: string): void {
  if (!id || !AppUtils.isAppOrTestBuild()) return;
  WaitingRoom.Instance.Wait(WindowID.UISpecialGiftDialog, Visit.Offer, () => {
    // Asked only when the dialog's turn has come, as the pack may have sold out meanwhile. With
    // false the visit keeps its one offer.
    if (GameDataManager.Instance.ShopData.GetGiftCanBuyNum(id) <= 0) return false;
    const offer = { id: Number(id), eventID, eventName, isUncalled: true };
    return UIManager.Instance.ShowWindow(WindowID.UISpecialGiftDialog, offer);
  });
}

export function ShowLimitTimeWeekDialog(pack: number): void {
  offerGift(giftsOnSale(2)[pack - 1], `iap_weeklypack${pack}_succeed`, '周礼包');
}

export function ShowLimitTimeMonthDialog(pack: number): void {
  offerGift(giftsOnSale(3)[pack - 1], `iap_monthlypack${pack}_succeed`, '月礼包');
}

/** One of the dearer packs, by chance, as long as the player may still buy one. */
export function ShowSpecialGiftDialog(kind: number): void {
  const all = [...giftsOnSale(4), ...giftsOnSale(5)];
  // The first pack of the kind stays out. If neither of the two drawn can be bought, nothing is
  // queued.
  const packs = MathUtils.getRandomArrayElements(giftsOnSale(kind === 0 ? 4 : 5).slice(1), 2);
  const id = packs.find((pack) => GameDataManager.Instance.ShopData.GetGiftCanBuyNum(pack) > 0);
  if (id) offerGift(id, all.indexOf(id) + 1, '特惠礼包');
}
