/*
 * Starts the game on a page, scrolls the shop until the wanted row is out of sight, takes one way
 * into the shop and waits until that row is in view. The table pairs a starting page and an action
 * with the kind of row that has to appear. `bar` is shared: openAt fills it, and both tapDraw and
 * the test body switch pages with it, so openAt has to run first. canSee judges by where a row
 * lies on the stage, so landing in the shop at the wrong height still fails.
 */
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { UIMainBtnType } from '@content/kinds/story';
import { DailyTaskType, MainTaskType } from '@content/kinds/tasks';
import type { TaskRow } from '@content/rows';
import { type Component, director, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { GoToCards, ShowWindowItemNotEnough } from '../common/windowShortcuts';
import { goToDailyTask } from '../dailyTask/dailyWays';
import { goToChests, goToTask } from '../mainTask/taskWays';
import type { UIBottomBar } from '../UIMain/UIBottomBar';
import { UIShopItem_DailyRewardItem } from './UIShopItem_DailyRewardItem';
import { UIShopItem_MonthCard } from './UIShopItem_MonthCard';
import { UIShopItem_Recharge } from './UIShopItem_Recharge';
import { UIShopItem_ShareItem } from './UIShopItem_ShareItem';
import { UIShopItem_Treasure1 } from './UIShopItem_Treasure1';

const { Main, Shop, Hero } = UIMainBtnType;
let bar: UIBottomBar;

async function openAt(page: UIMainBtnType): Promise<void> {
  await openGame('en');
  // The spy is set on the TaskData that exists once the game is open, and before the bar is shown,
  // so the bar already gets a yes to this question while it builds itself.
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  bar = await show(WindowID.UIBottomBar, { UIMainBtnType: page });
}

/** Whether the middle of such a row stands between the tabs and the bottom bar. */
function canSee(row: new () => Component): boolean {
  // One row of the kind in view is enough. With no such row on the stage the answer is false, so a
  // closed shop counts as not seen.
  return director.stage.getComponentsInChildren(row).some(({ node }) => {
    const { y, height } = node.worldBounds;
    // The middle decides, so a row may be partly covered: with y 100 and height 120 its middle is
    // 160, which passes the limit of 150 although its edge does not.
    const middle = y + height / 2;
    return node.activeInTree && middle > 150 && middle < director.visibleHeight - 200;
  });
}

beforeEach(() => {
  // Set before openAt opens the game, so that what depends on the platform is decided for a native
  // build from the start.
  system.platform = 'native';
});
afterEach(closeGame);

/** Opens the window that sends heroes to work, without any hero of the building's school. */
async function sendNobody(): Promise<void> {
  // LevelBuilding holds ids parted by semicolons, and the first one serves here. String() keeps
  // split working when the value is a bare number.
  const [ItemID] = String(LevelManager.Instance.GetLevelConfig()!.LevelBuilding).split(';');
  const chapter = LevelManager.Instance.GetCurrentChapter();
  chapter.GetBuildingItemModelByID(ItemID)!.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  // All heroes are set to zero, so the list is empty whatever school the building asks for. It has
  // to happen before the window opens and draws its list.
  for (const hero of Object.values(GameDataManager.Instance.HeroData.GetHeroMap())) hero.HeroNum = 0;
  const dispatch = await show(WindowID.UIBuildingAssign, { ItemID, ChapterID: '3101' });
  director.run(0.3);
  expect(dispatch.m_emptyList.active).toBe(true);
  dispatch.m_gotoBtn.node.emit('click');
}

async function tapDraw(): Promise<void> {
  bar.SwitchPanel(Hero);
  const heroes = await whenOpen(WindowID.UIHeroPanel);
  heroes.m_drawBtn.node.emit('click');
}

async function buyYuanbao(): Promise<void> {
  ShowWindowItemNotEnough(ItemGoodsType.yuanbao);
  const question = await whenOpen(WindowID.UIComfirmDialog);
  question.m_confirmBtn.node.emit('click');
}

/**
 * A function, because the table below is built while the file loads, before openGame has run; the
 * config is read when the test takes this way.
 */
const drawTask = () =>
  Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Task)!).find(
    ({ TaskType }) => TaskType === MainTaskType.DrawHeros,
  ) as TaskRow;

it.each<[way: string, from: UIMainBtnType, go: () => unknown, row: new () => Component]>([
  ['a house for which nobody is there', Main, sendNobody, UIShopItem_Treasure1],
  ['the page of heroes', Main, tapDraw, UIShopItem_Treasure1],
  ['a main task', Main, () => goToTask(drawTask()), UIShopItem_Treasure1],
  ['a lost fight', Shop, () => goToChests(), UIShopItem_Treasure1],
  ['the draws of the day', Main, () => goToDailyTask(DailyTaskType.DrawHeros), UIShopItem_Treasure1],
  ['the supplies of the day', Main, () => goToDailyTask(DailyTaskType.GotBoxOfToken), UIShopItem_DailyRewardItem],
  ['a light purse', Main, buyYuanbao, UIShopItem_Recharge],
  ['a light purse in the shop', Shop, buyYuanbao, UIShopItem_Recharge],
  ['the offer of a card', Main, GoToCards, UIShopItem_MonthCard],
])('%s leads to what helps, wherever the player has been in the shop', async (_way, from, go, row) => {
  await openAt(from);
  // Coming from Main, the shop is opened once beforehand, so that it has a tab and a scroll
  // position that the way must overcome. Starting at Shop it is open already.
  if (from === Main) bar.SwitchPanel(Shop);
  const shop = await whenOpen(WindowID.UIShopNewPanel);
  shop.SelectTab(1);
  director.run(0.5);
  shop.Market.ScrollView.scrollToBottom();
  // The share item in view proves that the scrolling worked, and the wanted row must be out of
  // view. Without this check the last one could pass although the way did nothing.
  expect([canSee(UIShopItem_ShareItem), canSee(row)]).toEqual([true, false]);
  if (from === Main) bar.SwitchPanel(Main);
  await go();
  // Each try moves the game on by half a second before it looks, so windows and scrolling that
  // need time can finish between tries.
  await vi.waitFor(() => {
    director.run(0.5);
    expect(canSee(row)).toBe(true);
  });
});
