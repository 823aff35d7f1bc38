import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { hasVideos, miniGame } from '@game/Common/miniGame';
import { WindowID } from '@game/Common/UIEnums';
import { isShopOpen } from '@game/deeds/offers';
import { type Currency, videosLeftFor } from '@game/deeds/supplies';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import type { BigNumber } from 'bignumber.js';
import type { UIBase } from './UIBase';

const SHORTAGES = {
  [ItemGoodsType.Coin]: { shopItem: 71007, tip: 'common.goldNotEnough' },
  [ItemGoodsType.token]: { shopItem: 71008, tip: 'common.tokenNotEnough' },
  [ItemGoodsType.yuanbao]: { shopItem: 71009, tip: 'common.yuanbaoNotEnough' },
} as const;

/** Seconds for which the player can wait. */
const SHORT_WAIT = 60;

/** The pages of the treasure house where yuanbao and the cards of the month are sold. */
const RECHARGE_PAGE = 0;
const CARDS_PAGE = 1;

/** For what waits for an answer of the host: it is done only if the player hasn't gone on to another window meanwhile. */
export function ifStillHere(open: () => void): () => void {
  const here = UIManager.Instance.GetTopWindow();
  return () => {
    if (UIManager.Instance.GetTopWindow() === here) open();
  };
}

/**
 * Tells that the player has too little silver for a price, and helps him out as long as the day has a video left for
 * that. What his town earns in a moment needs no video, which would bring far more than he has use for.
 */
export function TellOfShortage(price: BigNumber.Value): void {
  const { shopItem, tip } = SHORTAGES[ItemGoodsType.Coin];
  const { Coin, ChapterData } = GameDataManager.Instance;
  const isSoonHere = ChapterData.GetCurrentChapter().IncomePerSecond.times(SHORT_WAIT).plus(Coin).gte(price);
  const hasVideo = videosLeftFor({ ItemGoodsType: ItemGoodsType.Coin, ShopItemID: shopItem }) > 0;
  if (hasVideo && !isSoonHere) ShowWindowItemNotEnough(ItemGoodsType.Coin);
  else UIManager.Instance.ShowTips(t(tip));
}

/** The player can't pay. `onClose` hears when the window that helps him out is closed again; a mere tip has no end. */
export function ShowWindowItemNotEnough(kind: Currency, onClose?: () => void): void {
  if (NewGuideManager.Instance.IsPlaying) return;
  const { shopItem, tip } = SHORTAGES[kind];
  const ui = UIManager.Instance;
  if (!AppUtils.isAppOrTestBuild() && hasVideos()) {
    const listen = (window: UIBase) => {
      window.OnClose = () => onClose?.();
    };
    ui.ShowWindow(WindowID.UIAddItemDialog, { ItemGoodsType: kind, ShopItemID: shopItem }, onClose && listen);
    return;
  }
  const isSold = kind === ItemGoodsType.yuanbao && AppUtils.isAppOrTestBuild();
  if (!isSold || !isShopOpen()) {
    ui.ShowTips(t(tip));
    return;
  }
  ui.ShowWindow(WindowID.UIComfirmDialog, {
    title: t('Extra.tips'),
    desc: t('Extra.enoughYuanbao'),
    confirmLabel: t('Extra.buy'),
    cancelLabel: t('Extra.cancel'),
    confirmCB: GoToRecharge,
  });
}

/** Leads to where yuanbao are sold. */
export const GoToRecharge = (): void => goToTreasures(RECHARGE_PAGE);

/** Leads to where the cards of the month are sold. */
export const GoToCards = (): void => goToTreasures(CARDS_PAGE);

function goToTreasures(page: number): void {
  const ui = UIManager.Instance;
  const bottomBar = ui.FindWindow(WindowID.UIBottomBar);
  const turnTo = () => ui.FindWindow(WindowID.UIShopNewPanel)?.GotoZhenbaoGeSystem(page);
  if (ui.FindWindow(WindowID.UIShopNewPanel)?.node.active) turnTo();
  else bottomBar?.SwitchPanel(UIMainBtnType.Shop, { showCB: turnTo });
  if (bottomBar) {
    ui.ShowWindow(WindowID.UIBottomBar);
    ui.DestroyWindow(WindowID.UIJumpingChessDialog);
  }
  ui.DestroyAllDialogs();
}

// Some hosts draw friends and ranks themselves, in a program of their own that hears of the game's windows.

function tellHostWindow(message: string, data?: unknown): void {
  if (!miniGame()?.friends) return;
  AppPlatformManager.Instance.PostMessage(data === undefined ? { message } : { message, data });
}

export const ShowWindow_WXSubContextView = (name: string, data?: unknown) => tellHostWindow(`ShowWindow_${name}`, data);
export const HideWindow_WXSubContextView = (name: string, data?: unknown) => tellHostWindow(`HideWindow_${name}`, data);
export const HideAllWindows_WXSubContextView = () => tellHostWindow('HideAllWindows');
