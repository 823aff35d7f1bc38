import { director, random, spareTime, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { playOn } from '@game/testing/hosts';
import { pretendLesson } from '@game/testing/lesson';
import { hear } from '@game/testing/newGame';
import { closeGame, fetchWindows, openGame, show } from '@game/testing/windows';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { UIRankButton } from './featureButtons';
import type { UIMain } from './UIMain';

let home: UIMain;

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  home = await show(WindowID.UIMain);
});
afterEach(closeGame);

describe('the button that collects from all houses', () => {
  const house = () => LevelManager.Instance.GetCurrentChapter().GetBuildingItemModelByID('33001')!;
  const chance = () => ConfigManager.Instance.GetSettingConfigValueByID('CoinsTriple');
  const collect = vi.fn();
  let opened: WindowID[];
  const tap = () => {
    collect.mockClear();
    opened = [];
    home.m_onekeyGoldBtn.node.emit('click');
    return { opened, isCollected: collect.mock.calls.length > 0 };
  };

  beforeEach(() => {
    house().SetOccupyState(TerritoryBuildOccupyState.Occupied);
    house().ProduceCoins();
    vi.spyOn(LevelManager.Instance.GetCurrentChapter(), 'LevelIndex', 'get').mockReturnValue(3);
    GameDataManager.Instance.Coin = 0;
    vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementation((id) => {
      opened.push(id);
      return null;
    });
    const town = { TerritoryMap: { ReceiveBuildingControlCoins: collect } };
    vi.spyOn(UIManager.Instance, 'FindWindow').mockImplementation((id) =>
      id === WindowID.UITerritory ? (town as never) : null,
    );
    vi.spyOn(random, 'next').mockReturnValue(0);
  });

  it('tells how much there is', () => {
    director.run(0.1);
    expect(home.m_onekeyGoldLabel.text).toBe(house().OutputCoins.toFixed());
    house().ReceiveOutputCoins();
    director.run(0.1);
    expect(home.m_onekeyGoldLabel.text).toBe('');
  });

  it('now and then offers to triple it', () => {
    expect(tap()).toEqual({ opened: [WindowID.UICritCoinTipDialog], isCollected: false });
  });

  it.each([
    ['luck is elsewhere', () => vi.spyOn(random, 'next').mockReturnValue(chance())],
    ['luck was here just now', () => GameDataManager.Instance.RoleData.SetCritCoinCd(1)],
    ['there is nothing to triple', () => house().ReceiveOutputCoins()],
    ['a lesson runs', () => pretendLesson(NewGuideType.Task)],
    ['the game runs in a host', () => Object.assign(system, { platform: 'wechat-game' })],
  ])('collects at once when %s', (_reason, arrange) => {
    arrange();
    expect(tap()).toEqual({ opened: [], isCollected: true });
  });
});

it('asks to sign in once in a run, when the player knows how and has not done it today', async () => {
  await fetchWindows(WindowID.UINewSignWindow);
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  const open = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  const isSignedIn = vi.spyOn(GameDataManager.Instance.SignData, 'IsRecMonthSignByID').mockReturnValue(true);
  home.Show();
  expect(open).not.toHaveBeenCalled();
  isSignedIn.mockReturnValue(false);
  // The greeting after an absence leads to the calendar.
  const town = LevelManager.Instance.GetCurrentChapter();
  const { UserData, RoleData } = GameDataManager.Instance;
  vi.spyOn(town, 'GetHeroAutoCoinsBuildings').mockReturnValue([{}] as never);
  vi.spyOn(town, 'LevelIndex', 'get').mockReturnValue(10);
  vi.spyOn(UserData, 'GetOfflineTime').mockReturnValue(1);
  home.Show();
  expect(open).not.toHaveBeenCalled();
  RoleData.OfflineReceiveTimes = 0;
  home.Show();
  home.Show();
  expect(open.mock.calls).toEqual([[WindowID.UINewSignWindow]]);
});

it.each([
  ['app', 0],
  ['QQ', 1],
] as const)('fetches what comes next in spare time, and on slow hosts at once (%s)', (place, calls) => {
  playOn(place);
  const preload = vi.spyOn(UIManager.Instance, 'PreloadCommon').mockImplementation(() => {});
  home.PreloadAssets();
  expect(preload).toHaveBeenCalledTimes(calls);
  spareTime.clear();
});

it.each([
  ['app', false],
  ['browser', false],
  ['Vivo', false],
  ['WeiChat', true],
  ['TT', true],
] as const)('on %s shows the way to the ranks of friends: %s', (place, isShown) => {
  playOn(place);
  const ranks = home.node.getComponentInChildren(UIRankButton)!;
  ranks.Init();
  expect(ranks.node.active).toBe(isShown);
});

it('lets testers do the tasks that can be seen', () => {
  const [seen, hidden] = TaskManger.Instance.GetShowingTasks();
  expect(home.m_oneKeyFinshTaskBtn.node.active).toBe(false);
  EventDispacher.Instance.Dispach(GEvent.ShowOneKeyFinshTask);
  expect(home.m_oneKeyFinshTaskBtn.node.active).toBe(true);
  const heard = hear(GEvent.UpdateSpecificTaskProgress, GEvent.UpdateChapterTaskProgress);
  home.m_oneKeyFinshTaskBtn.node.emit('click');
  expect([seen.IsTaskFinished(), hidden.IsTaskFinished()]).toEqual([true, false]);
  expect(heard.map(([name]) => name)).toEqual(['UpdateSpecificTaskProgress', 'UpdateChapterTaskProgress']);
});
