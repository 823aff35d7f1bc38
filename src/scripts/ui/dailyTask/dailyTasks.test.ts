import { UIMainBtnType } from '@content/kinds/story';
import { DailyTaskType } from '@content/kinds/tasks';
import { buildPackage } from '@content/package';
import { director, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { claimDailyTask, openDayChest } from '@game/deeds/daily';
import { isAtLastStar } from '@game/deeds/heroes';
import { claimFreeYuanbao } from '@game/deeds/shop';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { challengeRow } from '@game/GameData/Items/SaveData_Challenge';
import { DailyTaskInfoList } from '@game/Managers/DailyTaskInfoList';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { UIManager } from '@game/Managers/UIManager';
import { ChallengeType } from '@game/rules/FightUtils';
import { UIHeroState } from '@game/rules/heroes';
import { hear, restart, setClock, stored } from '@game/testing/newGame';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIChallenge } from '../UIJianghu/UIChallenge';
import { UIHubiao } from '../UIJianghu/UIHubiao';
import type { UIJianghuItem } from '../UIJianghu/UIJianghuItem';
import { UIJumpingChess } from '../UIJianghu/UIJumpingChess';
import { UISmashEggItem } from '../UIJianghu/UISmashEggItem';
import { BottomBtn } from '../UIMain/BottomBtn';
import { goToDailyTask } from './dailyWays';
import { UIDailyTaskItem } from './UIDailyTaskItem';

const tables = buildPackage() as unknown as ConfigPackage;
const day = () => DailyTaskManager.Instance.TaskData;
const tasks = () => Object.values(day().DailyTaskList);
const taskOf = (kind: DailyTaskType) => tasks().find(({ TaskType }) => TaskType === kind)!;
const raise = (event: GEvent, ...payload: unknown[]) =>
  (EventDispacher.Instance.Dispach as (event: GEvent, ...payload: unknown[]) => void)(event, ...payload);
/** Claims that many tasks, whether they are done or not. */
const claim = (count: number) => {
  for (const task of tasks().slice(0, count)) {
    task.FinishTarget();
    claimDailyTask(task.ItemID);
  }
};

beforeEach(async () => {
  setClock('2026-05-03 12:00');
  system.platform = 'native';
  await openGame();
  DailyTaskManager.Instance.Init();
});
afterEach(closeGame);

describe('a day', () => {
  it.each([
    ['native', Object.keys(tables.DailyTask).length - 3, DailyTaskType.WatchAD, DailyTaskType.WatchVideoGotCoin],
    ['wechat-game', 15, undefined, DailyTaskType.WatchAD],
  ] as const)('brings on %s only what can be done there', (platform, count, wanted, impossible) => {
    system.platform = platform;
    setClock('2026-05-04 12:00');
    restart(tables);
    expect([tasks().length, day().RewardTarget]).toEqual([count, count]);
    if (wanted) expect(taskOf(wanted)).toBeDefined();
    expect(taskOf(impossible)).toBeUndefined();
  });

  it('asks at the end of the road for no step beyond it', () => {
    const { ChapterData } = GameDataManager.Instance;
    while (ChapterData.GotoNextChapter());
    while (ChapterData.GetCurrentChapter().GotoNextLevel());
    const asked = (missing: number) => {
      const town = ChapterData.GetCurrentChapter();
      town.ChapterMainProgress = town.ChapterMainTarget - missing;
      day().OnNewDay();
      return [DailyTaskType.PassLevel, DailyTaskType.FinishMainTask].map((kind) => taskOf(kind) !== undefined);
    };
    expect([asked(2), asked(1)]).toEqual([
      [false, true],
      [false, false],
    ]);
  });

  it('asks for no fights in journeys and challenges that are over', () => {
    const { DuplicateData, ChallengeData } = GameDataManager.Instance;
    const asked = (date: string) => {
      setClock(date);
      restart(tables);
      return [DailyTaskType.Duplicate, DailyTaskType.Challenge].map((kind) => taskOf(kind) !== undefined);
    };
    DuplicateData.WulinChapterID = Math.max(...Object.keys(tables.Chapter2WuLin).map(Number));
    DuplicateData.SaveData();
    const { StartID, EndID } = challengeRow(ChallengeType.External)!;
    for (let chapter = StartID; chapter <= EndID; chapter++) ChallengeData.FinishChapter(ChallengeType.External);
    // On Mondays only this school has its gates open.
    const lastChapter = asked('2026-05-04 12:00');
    GameDataManager.Instance.DuplicateData.WulinChapterID += 1;
    GameDataManager.Instance.DuplicateData.SaveData();
    expect([lastChapter, asked('2026-05-05 12:00')]).toEqual([
      [true, false],
      [false, true],
    ]);
  });

  it('asks for no star when all heroes have their last one', () => {
    const { HeroData } = GameDataManager.Instance;
    const asked = (hero: string) => {
      HeroData.AddHero(hero);
      day().OnNewDay();
      return taskOf(DailyTaskType.UpgradeStar) !== undefined;
    };
    const stranger = asked('10002');
    for (const hero of HeroData.GetHeroIDListByState(UIHeroState.Activated)) {
      while (!isAtLastStar(hero)) HeroData.UpgradeHeroStar(hero);
    }
    expect([stranger, asked('10002'), asked('10003')]).toEqual([true, false, true]);
  });

  it('pays more gold on the way, and says so', async () => {
    const { ChapterData } = GameDataManager.Instance;
    /** The gold that the first task of the list promises. */
    const promise = async () => {
      const list = await show(WindowID.UIDailyTask);
      const [first] = list.node.getComponentsInChildren(UIDailyTaskItem).sort((one, other) => one.index - other.index);
      const answer = { task: String(first.data), gold: Number(first.m_reward.text) };
      UIManager.Instance.DestroyWindow(WindowID.UIDailyTask, true);
      return answer;
    };
    const atFirst = await promise();
    while (ChapterData.GotoNextChapter());
    const { task, gold } = await promise();
    expect([task, gold > 2 * atFirst.gold]).toEqual([atFirst.task, true]);
    const before = GameDataManager.Instance.Yuanbao;
    claimDailyTask(task);
    expect(GameDataManager.Instance.Yuanbao - before).toBe(gold);
  });

  it('keeps what was done until it is over, also when the player goes on past midnight', () => {
    claim(5);
    openDayChest();
    taskOf(DailyTaskType.PassLevel).UpdateProgress(1);
    const standing = () => [
      day().RewardProgress,
      day().ItemsRewardGot,
      taskOf(DailyTaskType.PassLevel).progress.toNumber(),
    ];
    restart(tables);
    expect(standing()).toEqual([5, true, 1]);
    // Saved after midnight, before the game has noticed the new day.
    setClock('2026-05-04 00:01');
    day().SaveData();
    expect(stored('DailyTask')).toMatchObject({ ItemsRewardGot: true });
    restart(tables);
    expect(standing()).toEqual([0, false, 0]);
  });

  it('changes while the game runs, and the player is already there', () => {
    const heard = hear(GEvent.UpdateDailyTaskList);
    claim(1);
    setClock('2026-05-04 00:01');
    GameDataManager.Instance.CheckNewDay();
    const { progress, isRewardGot } = taskOf(DailyTaskType.DailyLogin);
    expect([progress.toNumber(), isRewardGot, heard.length]).toEqual([1, false, 1]);
  });
});

it('every kind is counted by something that the player does', () => {
  // An event is only named in its own list, and only listened to in this one.
  const sources = import.meta.glob<string>(
    ['../../**/*.ts', '!../../**/*.test.ts', '!../../Common/GEvent.ts', '!../../Managers/DailyTaskInfoList.ts'],
    { query: '?raw', import: 'default', eager: true },
  );
  const named = new Set(Object.values(sources).flatMap((code) => code.match(/\bGEvent\.\w+/g) ?? []));
  const neverRaised = Object.values(DailyTaskInfoList).filter((event) => !named.has(`GEvent.${GEvent[event]}`));
  expect(neverRaised.map((event) => GEvent[event])).toEqual([]);
});

it.each<[DailyTaskType, GEvent, unknown, number]>([
  [DailyTaskType.HuBiao, GEvent.HuBiaoTask, undefined, 1],
  [DailyTaskType.FinishMainTask, GEvent.FinishMainTask, undefined, 1],
  [DailyTaskType.DrawHeros, GEvent.DrawHerosTask, { isDrawOne: true }, 1],
  [DailyTaskType.DrawHeros, GEvent.DrawHerosTask, { isDrawOne: false }, 10],
])('a task of kind %i counts its event once, up to its target', (kind, event, payload, step) => {
  const heard = hear(GEvent.FinishDailyTask, GEvent.UpdateDailyTask);
  const task = taskOf(kind);
  task.target = task.target.plus(10);
  DailyTaskManager.Instance.Init();
  raise(event, payload);
  expect(task.progress.toNumber()).toBe(step);
  for (let more = 0; more < 20; more++) raise(event, payload);
  expect(task.progress.eq(task.target)).toBe(true);
  expect(heard.filter(([name]) => name === 'FinishDailyTask')).toHaveLength(1);
});

it('counts the free yuanbao of the shop in the app, where no VIP level has any', () => {
  expect(taskOf(DailyTaskType.ReceiveVipFreeYuanbao).IsTaskFinished()).toBe(false);
  claimFreeYuanbao();
  expect(taskOf(DailyTaskType.ReceiveVipFreeYuanbao).IsTaskFinished()).toBe(true);
});

it('pays for a task and for the chest once, and only when they are due', () => {
  const game = GameDataManager.Instance;
  const owned = () => [game.Yuanbao, game.GetItemNum(410004)];
  const [before, keys] = owned();
  const { ItemID } = taskOf(DailyTaskType.PassLevel);
  expect([claimDailyTask(ItemID), openDayChest()]).toEqual([null, null]);
  taskOf(DailyTaskType.PassLevel).FinishTarget();
  claimDailyTask(ItemID);
  expect([claimDailyTask(ItemID), owned()]).toEqual([null, [before + 6, keys]]);
  claim(4);
  const [saved] = owned();
  openDayChest();
  expect([openDayChest(), owned()]).toEqual([null, [saved + 15, keys + 1]]);
  expect(stored('DailyTask')).toMatchObject({ ItemsRewardGot: true });
});

it('a task that is locked tells when it opens, and leads nowhere', () => {
  const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  expect([goToDailyTask(DailyTaskType.Challenge), goToDailyTask(DailyTaskType.PassLevel)]).toEqual([false, true]);
  expect(tip.mock.calls).toEqual([['第14座城镇解锁']]);
});

it('a task of the jianghu leads to where it can be done', async () => {
  const { ChapterData } = GameDataManager.Instance;
  ChapterData.GetCurrentChapter().LevelID = '32017';
  vi.spyOn(BottomBtn.prototype, 'IsLock', 'get').mockReturnValue(false);
  await show(WindowID.UIBottomBar, { UIMainBtnType: UIMainBtnType.JiangHu });
  const page = await whenOpen(WindowID.UIJianghuPanel);
  director.resize(750, 900);
  const { node } = page.m_scrollView;
  const cards: [kind: DailyTaskType, card: new () => UIJianghuItem][] = [
    [DailyTaskType.JumpingChess, UIJumpingChess],
    [DailyTaskType.HuBiao, UIHubiao],
    [DailyTaskType.SmashEgg, UISmashEggItem],
    [DailyTaskType.Challenge, UIChallenge],
  ];
  for (const [kind, card] of cards) {
    goToDailyTask(kind);
    director.run(1);
    const { y, height } = node.getComponentInChildren(card)!.node.worldBounds;
    const view = node.worldBounds;
    expect(y + height / 2).toBeGreaterThan(view.y);
    expect(y + height / 2).toBeLessThan(view.y + view.height);
  }
  director.resize(750, 1334);
});

it('the window shows first what can be claimed and last what was, and lets the panda sleep until enough is done', async () => {
  claim(3);
  taskOf(DailyTaskType.PassLevel).FinishTarget();
  const window = await show(WindowID.UIDailyTask);
  const rows = () => window.m_scrollView.node.getComponentsInChildren(UIDailyTaskItem);
  const [first] = rows().sort((one, other) => one.index - other.index);
  expect([first.m_nameLabel.text, first.m_receiveBtn.node.active]).toEqual(['去下一个镇（1/1）', true]);
  expect(day().GetDailyTaskIDsBySort().slice(-3)).toEqual(['82001', '82002', '82003']);
  const looks = () => [window.m_progress, window.m_receiveBtn.node, window.m_labelGot].map(({ active }) => active);
  expect([window.m_rewardProgLabel.text, looks()]).toEqual(['3/5', [true, false, false]]);
  expect(window.m_guests.m_snores.filter(({ active }) => active)).toHaveLength(2);
  first.m_receiveBtn.node.emit('click');
  claim(5);
  expect(looks()).toEqual([false, true, false]);
  window.m_receiveBtn.node.emit('click');
  expect(looks()).toEqual([false, false, true]);
});
