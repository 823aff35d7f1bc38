import { ItemGoodsType } from '@content/kinds/goods';
import { MainTaskType } from '@content/kinds/tasks';
import { storage } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { hear, newGame, restart, stored } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { beforeEach, expect, test } from 'vitest';

beforeEach(() => {
  newGame();
  tasks().Init();
});

const game = () => GameDataManager.Instance;
const tasks = () => TaskManger.Instance;
const progress = (id: number) => tasks().TaskData.GetTaskItemModelByID(id)?.progress.toNumber();

test('a task counts once its card has been seen, up to its target', () => {
  tasks().Init();
  game().AddItem(ItemGoodsType.Coin, 100);
  expect(progress(8100101)).toBe(0);
  tasks().GetShowingTasks()[0].SetIsShowed();
  game().AddItem(ItemGoodsType.Coin, 100);
  expect(progress(8100101)).toBe(100);

  const heard = hear(GEvent.SpecificTaskFinished, GEvent.UpdateSpecificTaskProgress, GEvent.UpdateChapterTaskProgress);
  game().AddItem(ItemGoodsType.Coin, 500);
  expect(progress(8100101)).toBe(300);
  expect(heard.map(([name]) => name)).toEqual([
    'SpecificTaskFinished',
    'UpdateSpecificTaskProgress',
    'UpdateChapterTaskProgress',
  ]);
  expect([8100101, 8100102, 8100201].map((id) => tasks().IsTaskShownAndFinished(id))).toEqual([true, false, false]);
});

test('buildings and tokens count for the tasks that ask for them', () => {
  const town = game().ChapterData.GetCurrentChapter();
  town.GetBuildingItemModelByID(33002)?.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  expect(progress(8100102)).toBe(0);
  town.GetBuildingItemModelByID(33001)?.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  expect(progress(8100102)).toBe(1);
  town.UpgradeBuildingLevel(33001);
  expect(progress(8100102)).toBe(2);
  game().AddItem(ItemGoodsType.token, 50);
  game().ReduceItem(ItemGoodsType.token, 30);
  expect(progress(8100103)).toBe(30);
});

const raise =
  (event: GEvent, ...payload: unknown[]) =>
  () =>
    (EventDispacher.Instance.Dispach as (event: GEvent, ...payload: unknown[]) => void)(event, ...payload);
const occupy = (id: number) => () =>
  game()
    .ChapterData.GetCurrentChapter()
    .GetBuildingItemModelByID(id)
    ?.SetOccupyState(TerritoryBuildOccupyState.Occupied);
const rise = (id: number) => () => game().ChapterData.GetCurrentChapter().UpgradeBuildingLevel(id);
/** A hero of that level begins to work. */
const work = (buildingID: number, heroID: number, level: number) => () => {
  game().HeroData.AddHero(heroID);
  game().HeroData.UpgradeHeroLevel(heroID, level);
  game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(buildingID)?.AssignHeroByID(heroID);
};

/** Buildings of kind 20001 run by themselves from level 5 of their hero on. */
test.each<[kind: keyof typeof MainTaskType, param1: string | number, happens: (() => void)[], progress: number]>([
  ['CollectBuildingCoins', '', [() => game().AddItem(ItemGoodsType.Coin, 7)], 7],
  ['BuildingLevelUp', 20001, [occupy(33001), rise(33001), occupy(33002)], 2],
  ['UpgradeHero', '', [raise(GEvent.UpgradeHeroLevel, 10001, 40), raise(GEvent.UpgradeHeroLevel, 10001, 1)], 41],
  ['FinishFight', '', [raise(GEvent.FinishFight, { fightMode: 1 })], 1],
  ['CollectToken', '', [() => game().AddItem(ItemGoodsType.token, 9), () => (game().Token = 4)], 9],
  ['CostToken', '', [() => game().AddItem(ItemGoodsType.token, 9), () => (game().Token = 4)], 25],
  ['OwnLevelHeros', 5, [work(33001, 10001, 5), work(33002, 10002, 4), raise(GEvent.UpdateAllHerosLevel)], 1],
  ['DrawHeros', '', [raise(GEvent.DrawHeros), raise(GEvent.DrawHeros, [1, 2, 3])], 3],
  ['UseQuickFight', '', [raise(GEvent.FinishQuickFight)], 1],
  ['LevelTotalBuildingLevel', '', [occupy(33001), rise(33001), occupy(33002), rise(33003)], 3],
  ['OccupyBuilding', 20001, [occupy(33002), occupy(33001), occupy(33003)], 2],
  ['AssignHeroAuto', 20001, [work(33002, 10001, 5), work(33001, 10002, 4), work(33001, 10001, 5)], 1],
  ['ExchangeHeroCard', '', [raise(GEvent.ExchangeSuccess, 10001)], 1],
  ['FinishJiangHuFight', '', [raise(GEvent.FinishJianghuFuBen)], 1],
  ['CollectHeroTokenReward', '', [raise(GEvent.CollectJiangHuHeroToken, { token: 5 })], 1],
  ['UpgradeHeroStar', '', [raise(GEvent.UpgradeHeroStar, 10001)], 1],
])('a task of the kind %s counts what it asks for', (kind, param1, happens, reached) => {
  const { Task } = smallWorld as { Task: Record<string, object> };
  const wanted = { TaskType: MainTaskType[kind], TaskUnlock: 2, Schedule: 100, param1 };
  newGame({}, { ...smallWorld, Task: { ...Task, 8100103: wanted } });
  tasks().Init();
  for (const event of happens) event();
  expect(progress(8100103)).toBe(reached);
});

test('a claimed task makes room for the next card', () => {
  const town = game().ChapterData.GetCurrentChapter();
  const heard = hear(GEvent.UpdateChapterMainProgress, GEvent.FinishChapterMainProgress);
  const shown = () =>
    tasks()
      .GetShowingTasks()
      .map((task) => task.ItemID);
  expect(shown()).toEqual(['8100101', '8100102', '8100103']);
  for (const index of [1, 0, 2]) town.FinishTask(index);
  expect(shown()).toEqual(['8100104']);
  expect(heard).toEqual([
    ['UpdateChapterMainProgress', { chapterID: '3101', mainProgress: 1 }],
    ['UpdateChapterMainProgress', { chapterID: '3101', mainProgress: 2 }],
    ['FinishChapterMainProgress', { chapterID: '3101' }],
    ['UpdateChapterMainProgress', { chapterID: '3101', mainProgress: 3 }],
  ]);
  expect(tasks().GetFinishedTaskIDs()).toEqual(['8100101', '8100102', '8100103']);
  expect(tasks().GetUnfinishedTaskIDs()).toEqual(['8100104']);
  EventDispacher.Instance.Dispach(GEvent.UpgradeHeroLevel, 10001);
  expect(progress(8100104)).toBe(0);
});

test('tasks are stored as they always were, exact beyond all numbers', () => {
  game().ChapterData.GetCurrentChapter().GotoNextLevel();
  tasks().TaskData.RecordStartTasksTime();
  game().AddItem(ItemGoodsType.Coin, '9999999999999999999999991');
  restart();
  const { TaskList } = stored('Task') as { TaskList: Record<string, object> };
  expect(TaskList[8100201]).toEqual({
    UID: expect.any(Number),
    ItemID: '8100201',
    TaskType: 1,
    poolIndex: 0,
    progress: '9.999999999999999999999991e+24',
    target: '1e+25',
    isRewardGot: false,
    TaskCountUnlock: 2,
    StartTime: expect.any(Number),
    isShowed: false,
  });
  expect(tasks().TaskData.GetTaskItemModelByID(8100201)?.progress.toFixed()).toBe('9999999999999999999999991');
});

test('an open task asks for what the tables ask for now, and what is built counts', () => {
  const town = game().ChapterData.GetCurrentChapter();
  town.GetBuildingItemModelByID(33001)?.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  town.UpgradeBuildingLevel(33001);
  tasks().GetShowingTasks()[0].SetIsShowed();
  game().AddItem(ItemGoodsType.Coin, 100);

  const { Task } = smallWorld as { Task: Record<string, object> };
  const changed = {
    8100101: { ...Task[8100101], Schedule: 500 },
    8100102: { ...Task[8100102], TaskType: MainTaskType.OccupyBuilding, Schedule: 1 },
    8100103: { ...Task[8100103], TaskType: MainTaskType.BuildingLevelUp, Schedule: 8, param1: 20001 },
  };
  restart({ ...smallWorld, Task: { ...Task, ...changed } });
  tasks().Init();
  const standing = (id: number) => {
    const task = tasks().TaskData.GetTaskItemModelByID(id);
    return `${task?.progress} of ${task?.target}`;
  };
  expect([8100101, 8100102, 8100103].map(standing)).toEqual(['100 of 500', '1 of 1', '2 of 8']);
});

test('the reward of a task crosses off that task, wherever the tables have put it', () => {
  tasks().GetShowingTasks();
  const { Level } = smallWorld as { Level: Record<string, object> };
  const town = { ...Level[32001], TaskID: '8100104;8100102', TaskNum: 1 };
  restart({ ...smallWorld, Level: { ...Level, 32001: town } });
  tasks().Init();
  const chapter = game().ChapterData.GetCurrentChapter();
  const task = tasks().TaskData.GetTaskItemModelByID(8100102)!;
  chapter.FinishTask(task.poolIndex);
  expect([task.IsRewardGot(), chapter.IsChapterMainProgressFinished()]).toEqual([true, true]);
});

test.each(['Task', 'Chapter'])('the town can be finished even if the record "%s" is lost', (key) => {
  const town = () => game().ChapterData.GetCurrentChapter();
  const { Task } = smallWorld as { Task: Record<string, object> };
  const wanted = { TaskType: MainTaskType.OccupyBuilding, TaskUnlock: 2, Schedule: 2, param1: 20001 };
  const tables = { ...smallWorld, Task: { ...Task, 8100103: wanted } };
  newGame({}, tables);
  tasks().Init();
  for (const id of [33001, 33003]) occupy(id)();
  town().FinishTask(2);
  town().FinishTask(1);
  game().flush();
  storage.set(key, 'lost');
  restart(tables);
  tasks().Init();
  const task = tasks().TaskData.GetTaskItemModelByID(8100103);
  expect([task?.IsTaskFinished(), town().IsChapterMainProgressFinished()]).toEqual([true, true]);
});

test('what the tasks of towns on the way have opened stays open, whatever becomes of them', () => {
  game().ChapterData.GetCurrentChapter().GotoNextLevel();
  game().flush();
  storage.set('Task', 'lost');
  restart();
  tasks().Init();
  expect([8100101, 8100104, 8100201].map((id) => tasks().IsTaskShownAndFinished(id))).toEqual([true, true, false]);
});

test('a task is named with its building or its number, and knows its town', () => {
  expect(tasks().GetTaskConditionInfos(8100102)).toEqual({ Schedule: 3, param1: '茶馆' });
  expect(tasks().GetTaskConditionInfos(8100101)).toEqual({ Schedule: '300', param1: '' });
  expect(tasks().GetTaskIDRelatedLevelInfo('8100103')).toEqual({
    levelID: '32001',
    levelName: '石桥',
    taskLevelIndex: 3,
  });
  expect(tasks().GetTaskIDRelatedLevelInfo(1)).toBeNull();
});
