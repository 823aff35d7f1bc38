import { director } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { SideBarType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { UISideBar } from './UISideBar';
import { UISideBarButton } from './UISideBarButton';

const open = () => show(WindowID.UISideBar);
const entriesOf = (bar: UISideBar) => bar.Container.getComponentsInChildren(UISideBarButton);
const entryOf = (bar: UISideBar, type: SideBarType) =>
  entriesOf(bar).find(({ node }) => node.name === SideBarType[type])!;

beforeEach(() => openGame());
afterEach(async () => {
  AppUtils.IsTest = false;
  await closeGame();
});

it.each([
  [false, 'Setting Sign ExchangeGift'],
  [true, 'GM Setting Sign ExchangeGift LimitGift TestTalk OnlineReward_light OnlineReward_car'],
])('has the small things in their order, for testers (%s) also their tools', async (isTest, names) => {
  AppUtils.IsTest = isTest;
  const entries = entriesOf(await open());
  expect(entries.map(({ node }) => node.name).join(' ')).toBe(names);
});

it('slides out and in, and stays open while the player looks at other pages', async () => {
  const bar = await open();
  const looks = () => [bar.Container.active, bar.ShowBtn.active, bar.m_colliderBtn.node.active];
  expect(looks()).toEqual([false, true, false]);
  bar.ShowBtn.emit('click');
  bar.HideSelf();
  await open();
  expect(looks()).toEqual([true, false, true]);
  bar.m_colliderBtn.node.emit('click');
  director.run(0.2);
  expect(looks()).toEqual([false, true, false]);
});

it('tells when signing in begins, and from then on whether a gift waits', async () => {
  const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  const bar = await open();
  bar.ShowBtn.emit('click');
  const sign = entryOf(bar, SideBarType.Sign);
  const redPoints = () => [bar.m_redNode.active, sign.m_redPoint!.active];
  sign.node.emit('click');
  expect([tip.mock.calls, redPoints()]).toEqual([[['在完成歪桥镇第9个任务后解锁']], [false, false]]);
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  EventDispacher.Instance.Dispach(GEvent.Sign, SideBarType.Sign);
  expect(redPoints()).toEqual([true, true]);
  GameDataManager.Instance.SignData.Issign = true;
  EventDispacher.Instance.Dispach(GEvent.Sign, SideBarType.Sign);
  expect(redPoints()).toEqual([false, false]);
});

it('tells after which town the gifts for a limited time begin', async () => {
  AppUtils.IsTest = true;
  const tip = vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  const bar = await open();
  bar.ShowBtn.emit('click');
  entryOf(bar, SideBarType.LimitGift).node.emit('click');
  expect(tip.mock.calls).toEqual([[expect.stringMatching(/^到达第\d+座城镇后解锁$/)]]);
});

it('leads to the password of the testers at the fourth tap on the cloud', async () => {
  const bar = await open();
  const opened = vi.spyOn(UIManager.Instance, 'ShowWindow');
  const tap = (times: number) => {
    for (let count = 0; count < times; count++) bar.m_cloudNode.node.emit('click');
  };
  tap(3);
  bar.ShowBtn.emit('click');
  tap(3);
  expect(opened).not.toHaveBeenCalled();
  tap(1);
  await whenOpen(WindowID.UIWhatDialog);
});
