/*
 * Turns the kind of a main task into a step in the interface: a pointer on the home screen, a
 * building brought near or opened, or a page of the bottom bar. goToTask chooses the way, and
 * goToPage deals with locked pages and with the page that is already current. Buildings are
 * reached through events, so this code doesn't need the window that shows the town. A missing
 * window or building is passed over without an error.
 */
import { UIMainBtnType } from '@content/kinds/story';
import { MainTaskType } from '@content/kinds/tasks';
import type { TaskRow } from '@content/rows';
import { ScrollView } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import type { UIBase } from '../common/UIBase';
import { afterStory } from '../UITerritory/lessons';

const CHEST_TAB = 1;

/** Opens a page of the game, or tells why it is still closed. */
export function goToPage(page: UIMainBtnType, onShown?: (window: UIBase) => void): boolean {
  const bar = UIManager.Instance.FindWindow(WindowID.UIBottomBar);
  const button = bar?.GetBottomBtnByType(page);
  if (button?.IsLock) UIManager.Instance.ShowTips(button.LockTip);
  // After a fight the player may be on the page already.
  else if (button && bar?.CurIndex === page) UIManager.Instance.ShowWindow(button.Window, undefined, onShown);
  else bar?.SwitchPanel(page, { showCB: onShown });
  // True means that the page is unlocked, not that it is on screen yet; onShown tells of that.
  // Without a bar or a button the result is false.
  return button?.IsLock === false;
}

/** Brings a building of the town near; `opensWindow` also shows what can be done with one that is in use. */
function goToBuilding(buildingID: string | number, opensWindow: boolean, IsAssgin = false): void {
  const chapter = LevelManager.Instance.GetCurrentChapter();
  const building = chapter.GetCurLevelBuildingModelByBuildID(buildingID);
  if (!building) return;
  const lvBuildingID = building.ItemID;
  if (opensWindow && building.OccupyState === TerritoryBuildOccupyState.Occupied) {
    const chapterID = String(LevelManager.Instance.GetCurrentChapterID());
    // The event is sent from the callback, so the building's window doesn't open over a story that
    // is told first.
    afterStory({ ItemID: lvBuildingID, ChapterID: chapterID }, () =>
      EventDispacher.Instance.Dispach(GEvent.SelectBuilding, { lvBuildingID, chapterID, IsAssgin }),
    );
    return;
  }
  // Buildings open one after another: the way to a later one leads over the first that is not the player's yet.
  const isForeign = (id: string) =>
    chapter.GetBuildingItemModelByID(id)?.OccupyState !== TerritoryBuildOccupyState.Occupied;
  // The list gives the order of opening. If the first building is owned and the second and third
  // are not, a request for the third focuses the second and says that the third isn't open. An id
  // without a model counts as not owned, and if all are owned the requested building stays the
  // goal.
  const ids = StringUtils.StringToStringArray(LevelManager.Instance.GetLevelConfig()?.LevelBuilding) ?? [];
  const next = ids.find(isForeign) ?? lvBuildingID;
  if (opensWindow) UIManager.Instance.ShowTips(t('building.buildingNotOccupied'));
  else if (next !== lvBuildingID) UIManager.Instance.ShowTips(t('building.notOpen'));
  EventDispacher.Instance.Dispach(GEvent.FocusBuilding, { lvBuildingID: next });
}

function goToEscortPay(): void {
  // On a locked page goToPage has already shown its tip, and the dialog must not open as well.
  if (!goToPage(UIMainBtnType.JiangHu)) return;
  UIManager.Instance.ShowWindow(WindowID.UIHubiaoHangupDialog);
  DataStatisticsManager.Instance.OpenDialog(WindowID.UIHubiaoHangupDialog);
}

/** Leads to where heroes are drawn. */
export function goToChests(onShown?: (shop: UIBase) => void): void {
  goToPage(UIMainBtnType.Shop, (shop) => {
    // The tab is chosen only when the shop is shown. The caller's callback comes last, so it finds
    // the right tab scrolled to its top.
    UIManager.Instance.FindWindow(WindowID.UIShopNewPanel)?.SelectTab(CHEST_TAB, true);
    shop.node.getComponentInChildren(ScrollView)?.scrollToTop();
    onShown?.(shop);
  });
}

/** Leads the player to where a main task can be done, or points at what helps. */
export function goToTask({ TaskType, param1 }: TaskRow): void {
  const home = UIManager.Instance.FindWindow(WindowID.UIMain);
  const kind: MainTaskType = TaskType;
  switch (kind) {
    case MainTaskType.CollectBuildingCoins:
      home?.PointAtCoins();
      break;
    case MainTaskType.LevelTotalBuildingLevel:
      home?.PointAtUpgrade();
      break;
    case MainTaskType.BuildingLevelUp:
      goToBuilding(param1, true);
      break;
    case MainTaskType.OccupyBuilding:
      goToBuilding(param1, false);
      break;
    case MainTaskType.AssignHeroAuto:
      // While the DisPatch lesson is playing, the flag stays false and the building is selected
      // without it.
      goToBuilding(param1, true, !NewGuideManager.Instance.IsPlayingByType(NewGuideType.DisPatch));
      break;
    case MainTaskType.UpgradeHero:
    case MainTaskType.CostToken:
    case MainTaskType.OwnLevelHeros:
    case MainTaskType.ExchangeHeroCard:
    case MainTaskType.UpgradeHeroStar:
      goToPage(UIMainBtnType.Hero);
      break;
    case MainTaskType.FinishFight:
    case MainTaskType.CollectToken:
    case MainTaskType.UseQuickFight:
    case MainTaskType.FinishJiangHuFight:
      goToPage(UIMainBtnType.JiangHu);
      break;
    case MainTaskType.CollectHeroTokenReward:
      goToEscortPay();
      break;
    case MainTaskType.DrawHeros:
      goToChests();
      break;
    default:
      // This checks at compile time that only None and Max get here. A new kind without a case of
      // its own becomes a type error; at run time the line does nothing.
      kind satisfies MainTaskType.None | MainTaskType.Max;
  }
}
