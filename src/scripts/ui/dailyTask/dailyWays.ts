import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import { DailyTaskType } from '@content/kinds/tasks';
import { type Component, ScrollView } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { UIManager } from '@game/Managers/UIManager';
import { FightMode } from '@game/rules/FightMode';
import type { UIBase } from '../common/UIBase';
import { ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { goToChests, goToPage } from '../mainTask/taskWays';
import { UIChallenge } from '../UIJianghu/UIChallenge';
import { UIHubiao } from '../UIJianghu/UIHubiao';
import { UIJumpingChess } from '../UIJianghu/UIJumpingChess';
import { UISmashEggItem } from '../UIJianghu/UISmashEggItem';
import { UIWulin } from '../UIJianghu/UIWulin';
import { UIShopItem_DailyReward } from '../UIShop/UIShopItem_DailyReward';
import { UIShopItem_DailyRewardContainer } from '../UIShop/UIShopItem_DailyRewardContainer';

type Card = new () => Component;

type SideMode =
  | DailyTaskType.HuBiao
  | DailyTaskType.Duplicate
  | DailyTaskType.JumpingChess
  | DailyTaskType.SmashEgg
  | DailyTaskType.Challenge;

/** The card of each side mode on its page, and the window that can be opened at once. */
const SIDE_MODES: Record<SideMode, { card: Card; window?: WindowID; data?: unknown }> = {
  [DailyTaskType.HuBiao]: { card: UIHubiao },
  [DailyTaskType.Duplicate]: {
    card: UIWulin,
    window: WindowID.UIWulinDuplicateDialog,
    data: { fightMode: FightMode.WulinDuplicate },
  },
  [DailyTaskType.JumpingChess]: { card: UIJumpingChess },
  [DailyTaskType.SmashEgg]: { card: UISmashEggItem },
  [DailyTaskType.Challenge]: { card: UIChallenge, window: WindowID.UIChallengeDialog },
};

/** Leads to where a task of the day can be done. False when the player has to come farther first. */
export function goToDailyTask(kind: DailyTaskType): boolean {
  switch (kind) {
    case DailyTaskType.HuBiao:
    case DailyTaskType.Duplicate:
    case DailyTaskType.JumpingChess:
    case DailyTaskType.SmashEgg:
    case DailyTaskType.Challenge:
      return goToSideMode(kind);
    case DailyTaskType.WatchVideoGotCoin:
      ShowWindowItemNotEnough(ItemGoodsType.Coin);
      break;
    case DailyTaskType.WatchVideoGotToken:
      ShowWindowItemNotEnough(ItemGoodsType.token);
      break;
    case DailyTaskType.WatchVideoGotYuanBao:
      ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
      break;
    case DailyTaskType.DrawHeros:
    case DailyTaskType.WatchAD:
      goToChests();
      break;
    case DailyTaskType.ReceiveVipFreeYuanbao:
      // On mini-game hosts the daily yuanbao of the VIP levels are meant.
      if (AppUtils.isAppOrTestBuild()) goToChests((shop) => bringIntoView(shop, UIShopItem_DailyReward));
      else UIManager.Instance.ShowWindow(WindowID.UIVipPanel);
      break;
    case DailyTaskType.GotCoinTimes:
    case DailyTaskType.GotPileOfToken:
    case DailyTaskType.GotBoxOfToken:
      goToChests((shop) => bringIntoView(shop, UIShopItem_DailyRewardContainer));
      break;
    case DailyTaskType.UpgradeStar:
      goToPage(UIMainBtnType.Hero, (page) => scrollOf(page)?.scrollToTop());
      break;
    case DailyTaskType.DailyLogin:
    case DailyTaskType.FinishMainTask:
    case DailyTaskType.PassLevel:
      // The task is done in the town, behind this window.
      break;
    default:
      kind satisfies DailyTaskType.None;
  }
  return true;
}

function goToSideMode(kind: SideMode): boolean {
  const { TaskData } = DailyTaskManager.Instance;
  if (TaskData.IsLock(kind)) {
    UIManager.Instance.ShowTips(t('jianghu.unlockLevel', { value: TaskData.GetUnlockTown(kind) }));
    return false;
  }
  const { card, window, data } = SIDE_MODES[kind];
  const isOpen = goToPage(UIMainBtnType.JiangHu, (page) => bringIntoView(page, card));
  if (isOpen && window) UIManager.Instance.ShowWindow(window, data);
  return true;
}

const scrollOf = (page: UIBase) => page.node.getComponentInChildren(ScrollView);

/** Scrolls a page, once it has laid itself out, until one of its cards can be seen. */
function bringIntoView(page: UIBase, card: Card): void {
  page.scheduleOnce(() => {
    const scroll = scrollOf(page);
    const found = scroll?.content.getComponentInChildren(card)?.node;
    if (!found) return;
    const { y, height } = found.bounds;
    const top = scroll.content.fromWorld(0, found.toWorld(0, y + height).y).y;
    const { bounds } = scroll.content;
    scroll.scrollTo(0, bounds.y + bounds.height - top);
  }, 0.2);
}
