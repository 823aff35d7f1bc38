/*
 * Checks the road through three towns, and the reward of a task, on small tables with a few gifts
 * written in. Each test starts from a new game, and those about the road restart it to see that
 * the result of a move was saved.
 */
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { hear, newGame, restart, setClock } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { beforeEach, expect, it } from 'vitest';
import { moveOn } from './road';
import { claimTask } from './tasks';

const towns = smallWorld.Level as Record<string, object>;
const tasks = smallWorld.Task as Record<string, object>;
/**
 * Copies the rows before changing them, so the shared small world stays as it is for other tests.
 */
const tables = {
  ...smallWorld,
  Level: {
    32001: { ...towns[32001], LevelRewardType: 410001, LevelRewardNum: 7 },
    32002: { ...towns[32002], StartCoin: 30, EnterLevelRewardType: 10004, EnterLevelRewardNum: 2 },
    32003: { ...towns[32003], EnterLevelRewardType: 10005, EnterLevelRewardNum: 1 },
  },
  Task: { ...tasks, 8100101: { ...tasks[8100101], RewardId: 410003, RewardNum: 5 } },
};
const game = () => GameDataManager.Instance;
const town = () => game().ChapterData.GetCurrentChapter();

beforeEach(() => {
  newGame({}, tables);
});

it('pays at the gate what the old town owes and the new one gives, on top of its first coins', () => {
  // Set before the move, which records the time of arrival. Five minutes later the town counts
  // 300,000 ms, even though the game was restarted in between.
  setClock('2026-05-01T12:00');
  const heard = hear(GEvent.PassLevelTask);
  expect(moveOn()).toEqual({ isNewChapter: false, hasGift: true });
  restart(tables);
  expect([town().LevelID, game().Coin.toNumber(), game().HeroData.GetHeroNumByID(10004)]).toEqual(['32002', 57, 2]);
  setClock('2026-05-01T12:05');
  expect([town().CountPasslevelTime(), heard.length]).toEqual([300_000, 1]);
});

it('leads from chapter to chapter with a gift at each gate, and stands still where the road ends', () => {
  moveOn();
  // The move runs before the town is read, as the array is filled from left to right. The id is a
  // number here but a string after a restart, and `toEqual` tells them apart.
  expect([moveOn(), town().LevelID]).toEqual([{ isNewChapter: true, hasGift: true }, 32003]);
  const heard = hear(GEvent.PassLevelTask);
  // A refused step returns before any gift or event, so nothing is heard and the hero below stays
  // a single copy.
  expect([moveOn(), town().LevelID, heard]).toEqual([null, 32003, []]);
  restart(tables);
  expect(game().HeroData.GetHeroNumByID(10005)).toBe(1);
});

it('lets houses rise by single levels again in each new town, but heroes as the player has chosen', () => {
  for (const town of ['32002', '32003']) {
    // Both settings are switched on again for each town, because the move before has reset the one
    // for houses.
    Object.assign(game().ChapterData, { IsUpLevelMax: true, IsTrainMax: true }).SaveData();
    moveOn();
    restart(tables);
    const { IsUpLevelMax, IsTrainMax } = game().ChapterData;
    expect([game().ChapterData.GetCurrentChapter().LevelID, IsUpLevelMax, IsTrainMax]).toEqual([town, false, true]);
  }
});

it('pays a task once, when it is done', () => {
  const task = TaskManger.Instance.TaskData.CurLevelTasks[0];
  const before = game().Yuanbao;
  // An unfinished task is refused and pays nothing.
  expect([claimTask(task), game().Yuanbao - before]).toEqual([false, 0]);
  task.FinishTarget();
  const heard = hear(GEvent.FinishChapterTask, GEvent.FinishMainTask);
  // The second claim fails, so the gain is 5 and not 10.
  expect([claimTask(task), claimTask(task), game().Yuanbao - before]).toEqual([true, false, 5]);
  expect([heard.length, town().ChapterMainProgress]).toEqual([2, 1]);
});
