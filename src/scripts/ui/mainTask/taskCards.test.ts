/*
 * Plays the main tasks in an opened game: the cards on the home screen, the page behind a card,
 * the ways of goToTask, and the strip for tasks done out of sight. Each test begins with a new
 * game and the home screen shown. The helpers look up town, tasks and cards on each call, because
 * a claim or a change of town alters what they return. Animations move on through director.run, so
 * they can be examined half way. Events are gathered with hear, and tips are mocked where only the
 * call matters.
 */
import { ConfigType } from '@content/ConfigType';
import { UIMainBtnType } from '@content/kinds/story';
import { MainTaskType } from '@content/kinds/tasks';
import { director, Label, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger, taskText } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { hear, stored } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIUtils } from '../common/UIUtils';
import type { UIMain } from '../UIMain/UIMain';
import type { UIMain_taskItem } from '../UIMain/UIMain_taskItem';
import { TaskHerald } from './TaskHerald';
import { goToTask } from './taskWays';
import { UITaskFinishedTips } from './UITaskFinishedTips';

let home: UIMain;
beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  home = await show(WindowID.UIMain);
});
afterEach(closeGame);

const town = () => LevelManager.Instance.GetCurrentChapter();
const tasks = () => TaskManger.Instance.GetShowingTasks();
const cards = () => home.TaskGroup.TaskItems;
const seen = () => cards().flatMap(({ node, TaskConfigID }) => (node.active ? [TaskConfigID] : []));

describe('the cards of the tasks', () => {
  it('come one by one in the first towns, and three together from the fourth on', () => {
    // All three cards exist from the start, but only the first is active. The tasks of the other
    // two must not count as showed, although they are already in the list.
    expect([cards().length, seen()]).toEqual([3, ['8100101']]);
    expect(tasks().map((task) => task.IsShowed())).toEqual([true, false, false]);
    // The loop goes on until the town's id reaches 32004; the tasks expected there have ids that
    // begin with 81004.
    while (Number(town().LevelID) < 32004) town().GotoNextLevel();
    expect(seen()).toEqual(['8100401', '8100402', '8100403']);
    expect(tasks().every((task) => task.IsShowed())).toBe(true);
    // The middle one of three tasks is finished: 8100402 goes, 8100403 moves up to its place and
    // 8100404 joins at the end.
    town().FinishTask(1);
    expect(seen()).toEqual(['8100401', '8100403', '8100404']);
    // A horizontal scale of 0 is a card seen edge-on in its turn. Just the card with the new task
    // may turn; the one that moved up must not.
    const isTurning = (card: UIMain_taskItem) => card.m_body.scaleX === 0;
    expect(cards().map(isTurning)).toEqual([false, false, true]);
  });

  it('let the bar arrive before the words change, and then offer the reward', () => {
    town().FinishTask(0);
    const [task] = tasks();
    const [card] = cards();
    const progressTo = (share: number) => {
      task.UpdateProgress(task.target.multipliedBy(share));
      EventDispacher.Instance.Dispach(GEvent.UpdateChapterTaskProgress);
    };
    // The bar needs time to reach 0.6. After 0.2 it is about half way, at 0.3, and the label still
    // reads 0/20. After 0.3 more it has arrived, and the label changes to 0.6 of 20, which is
    // 12/20.
    progressTo(0.6);
    director.run(0.2);
    expect(card.m_taskProgBar.progress).toBeCloseTo(0.3, 1);
    expect(card.m_taskProgLabel.text).toBe('0/20');
    director.run(0.3);
    expect([card.m_taskProgBar.progress, card.m_taskProgLabel.text]).toEqual([0.6, '12/20']);
    expect(home.TaskGroup.FinishedCard).toBeNull();
    progressTo(1);
    director.run(0.4);
    expect(home.TaskGroup.FinishedCard).toBe(card.node);
    expect(card.m_receiveUI.getComponentInChildren(Label)!.text).toBe('领取 任务奖励');
    // A target of 0 must count as done, with a full bar, although 0 divided by 0 gives no usable
    // share.
    task.target = task.progress = new BigNumber(0);
    card.UpdateTaskProgress();
    expect([card.m_taskProgBar.progress, card.IsComplete]).toEqual([1, true]);
  });
});

describe('the page of a task', () => {
  const openFirst = async () => {
    // The button on the card opens the page here and pays nothing, because the task isn't finished
    // yet.
    cards()[0].m_receiveBtn.node.emit('click');
    const page = await whenOpen(WindowID.UIMainTaskInfo);
    director.run(0.5);
    return page;
  };

  it('pays once, in the same step in which the task is crossed off', async () => {
    const page = await openFirst();
    const buttons = () => [page.GotoBtn.active, page.ReceiveBtn.active];
    expect(buttons()).toEqual([true, false]);
    const [task] = tasks();
    // The page changes its buttons when UpdateSpecificTaskProgress names its own ItemID, so the
    // test sends that event after it has finished the target.
    task.FinishTarget();
    const { UID, ItemID, poolIndex } = task;
    EventDispacher.Instance.Dispach(GEvent.UpdateSpecificTaskProgress, { UID, ItemID, poolIndex });
    expect(buttons()).toEqual([false, true]);

    const coins = GameDataManager.Instance.Coin;
    const heard = hear(GEvent.FinishChapterTask, GEvent.FinishMainTask, GEvent.UpdateChapterMainProgress);
    page.ReceiveBtn.emit('click');
    // The direct call goes around the throttle of the button, so the refusal has to come from the
    // claim itself. The coins must grow by 60, not by 120.
    page.OnClickReceive();
    expect(GameDataManager.Instance.Coin.minus(coins).toNumber()).toBe(60);
    expect(heard.map(([name]) => name)).toEqual(['FinishChapterTask', 'FinishMainTask', 'UpdateChapterMainProgress']);
    // No time has passed since the click, yet both the crossed-off task and the new coins must be
    // in the save. If one were stored later, a game closed in between could lose the reward or pay
    // it twice.
    expect((stored('Task').TaskList as Record<string, object>)['8100101']).toMatchObject({ isRewardGot: true });
    expect(stored('Role').Coin).toBe(coins.plus(60).toString());
    director.run(0.4);
    expect([page.isValid, seen()]).toEqual([false, ['8100102']]);
  });

  it('leads to the building that the task is about', async () => {
    const heard = hear(GEvent.FocusBuilding, GEvent.SelectBuilding);
    const page = await openFirst();
    page.GotoBtn.emit('click');
    // The building isn't occupied yet, so the view moves to it and no SelectBuilding follows.
    expect(heard).toEqual([['FocusBuilding', { lvBuildingID: expect.any(String) }]]);
    director.run(0.4);
    expect(page.isValid).toBe(false);
  });
});

describe('the way to a task', () => {
  // The cast stands in for a whole config row: goToTask reads no more than these two fields.
  const way = (TaskType: MainTaskType, param1: string | number = '') =>
    goToTask({ TaskType, param1 } as Parameters<typeof goToTask>[0]);

  it('opens the window of a building in use, and only shows a closed one', () => {
    const heard = hear(GEvent.FocusBuilding, GEvent.SelectBuilding);
    const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
    const kind = ConfigManager.Instance.GetConfigByType(ConfigType.Task, tasks()[0].ItemID)!.param1;
    const building = town().GetCurLevelBuildingModelByBuildID(kind)!;
    const lvBuildingID = building.ItemID;
    // With the building still closed this gives the tip and a FocusBuilding event, the first of
    // the two expected below.
    way(MainTaskType.BuildingLevelUp, kind);
    expect(tip).toHaveBeenCalledWith('该建筑未占领');
    building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    // The same building is now occupied, so SelectBuilding comes instead. IsAssgin is true because
    // the DisPatch lesson isn't playing.
    way(MainTaskType.AssignHeroAuto, kind);
    // The town has no building of kind 1, so goToBuilding returns early and adds no event to the
    // list.
    way(MainTaskType.BuildingLevelUp, 1);
    expect(heard).toEqual([
      ['FocusBuilding', { lvBuildingID }],
      ['SelectBuilding', { lvBuildingID, chapterID: '3101', IsAssgin: true }],
    ]);
  });

  it('tells the story of a house before it leads to its window', () => {
    const heard = hear(GEvent.SelectBuilding);
    const house = town().GetBuildingItemModelByID('33002')!;
    house.SetOccupyState(TerritoryBuildOccupyState.Occupied);
    way(
      MainTaskType.BuildingLevelUp,
      ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, '33002')!.BuildingID,
    );
    // The event waits in the callback given to afterStory. It must be absent while the plot runs
    // and come once as soon as the plot is skipped.
    expect(heard).toEqual([]);
    PlotManager.Instance.CurPlot!.Skip();
    expect(heard).toHaveLength(1);
  });

  it('leads over the building that can be had now to one whose turn has not come', () => {
    const heard = hear(GEvent.FocusBuilding);
    const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
    const [now, later] = String(LevelManager.Instance.GetLevelConfig()!.LevelBuilding).split(';');
    const kind = ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, later)!.BuildingID;
    // Neither building is the player's. Asked for the second in the list, the way leads to the
    // first, with a single tip to explain the detour.
    way(MainTaskType.OccupyBuilding, kind);
    expect(heard).toEqual([['FocusBuilding', { lvBuildingID: now }]]);
    expect(tip).toHaveBeenCalledTimes(1);
  });

  it('opens the page of the game, or tells when it will open', async () => {
    const bar = await show(WindowID.UIBottomBar);
    const open = vi.spyOn(bar, 'SwitchPanel').mockImplementation(() => {});
    const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
    // The page is still locked: goToPage shows the tip of the lock and returns false, so neither a
    // switch of page nor the escort dialog follows.
    way(MainTaskType.CollectHeroTokenReward);
    expect([open.mock.calls.length, tip.mock.calls.length]).toEqual([0, 1]);
    // With every task reported as finished the pages are unlocked, and each way below must reach
    // SwitchPanel.
    vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
    way(MainTaskType.UpgradeHero);
    way(MainTaskType.DrawHeros);
    way(MainTaskType.FinishFight);
    expect(open.mock.calls.map(([page]) => page)).toEqual([
      UIMainBtnType.Hero,
      UIMainBtnType.Shop,
      UIMainBtnType.JiangHu,
    ]);
  });
});

it('a strip from above tells of a task that is done out of sight, and goes again', async () => {
  // TaskHerald stays silent while the cards are in sight, so the home screen has to be hidden
  // before the task is reported.
  home.HideSelf();
  // A host draws its own button at the upper edge.
  const area = { x: 0, y: 0, width: 750, height: director.visibleHeight - 100 };
  vi.spyOn(UIUtils, 'GetSafeAreaRectWithMenu').mockReturnValue(area);
  const [task] = tasks();
  task.FinishTarget();
  // The herald registers its listener in OnStart, so it has to exist before OnTaskFinished is
  // called.
  expect(TaskHerald.Instance).toBeTruthy();
  TaskManger.Instance.OnTaskFinished(task);
  const strip = await vi.waitFor(() => {
    const found = UIManager.Instance.node.getComponentInChildren(UITaskFinishedTips);
    expect(found).toBeTruthy();
    return found!;
  });
  // The strip slides for 0.5 and then rests for 2, so after 1 it stands still. Its upper edge must
  // lie below the 100 units left to the host.
  director.run(1);
  expect(strip.node.y + strip.node.height / 2).toBeLessThan(director.visibleHeight / 2 - 100);
  expect(strip.m_taskTitle.text).not.toBe('');
  // Now 3.5 have passed, more than the 0.5 + 2 + 0.5 of the whole sequence, whose last step hides
  // the strip.
  director.run(2.5);
  expect(strip.node.active).toBe(false);

  // Each round shows the strip and hides it before its time. Hiding must empty the collected names
  // in onDisable; otherwise the second title would hold both names, joined by a line break.
  for (const TaskID of ['8100101', '8100102']) {
    strip.node.active = true;
    strip.Init({ TaskID });
    UIManager.Instance.HideUITaskFinishedTips();
  }
  expect(strip.m_taskTitle.text).toBe(taskText('8100102', 'TaskName'));
});
