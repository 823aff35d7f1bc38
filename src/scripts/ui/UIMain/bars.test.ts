import { UIMainBtnType } from '@content/kinds/story';
import { director, Node, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { playOn } from '@game/testing/hosts';
import { closeGame, hearTips, openGame, openWaitingWindows, show, whenOpen } from '@game/testing/windows';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { UIBase } from '../common/UIBase';
import type { UIBottomBar } from './UIBottomBar';

const { Shop, Hero, Main, Tavern } = UIMainBtnType;
let bar: UIBottomBar;
let tips: string[];
/** Pages that are still loading: calling an entry ends that, well or badly. */
let arriving: Map<WindowID, (isThere: boolean) => void>;

/** Replaces the windows of pages by stand-ins that open when the test says so. */
function holdPages(...pages: WindowID[]): void {
  const ui = UIManager.Instance;
  const showWindow = ui.ShowWindow.bind(ui);
  const windows = new Map<WindowID, UIBase>();
  const find = ui.FindWindow.bind(ui);
  vi.spyOn(ui, 'FindWindow').mockImplementation((id) => (windows.get(id) as never) ?? find(id));
  vi.spyOn(ui, 'HideWindow').mockImplementation(
    (id) => find(id)?.SetActive(false) ?? windows.get(id)?.SetActive(false),
  );
  vi.spyOn(ui, 'ShowWindow').mockImplementation((id, data, onShown, onFail) => {
    if (!pages.includes(id)) return showWindow(id, data, onShown, onFail);
    arriving.set(id, (isThere) => {
      if (!isThere) return onFail?.();
      const window = new Node().addComponent(new UIBase());
      window.WindowID = id;
      windows.set(id, window);
      onShown?.(window);
    });
    return null;
  });
}

const openPages = () => Object.values(bar.m_btnDic).filter((button) => button.m_plate.active);
const shownPage = () => openPages().map((button) => button.UIMainBtnType);

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  arriving = new Map();
  tips = hearTips();
  bar = await show(WindowID.UIBottomBar, { UIMainBtnType: Main });
  await whenOpen(WindowID.UITopBar);
  await whenOpen(WindowID.UIMain);
});
afterEach(closeGame);

it('shows the home screen only at home, and the small header elsewhere', async () => {
  holdPages(WindowID.UIBackpackPanel);
  const home = await whenOpen(WindowID.UIMain);
  const header = await whenOpen(WindowID.UITopBar);
  const looks = () => [home.node.active, header.m_roleContainer1.active, header.m_roleContainer2.active];
  expect([shownPage(), looks()]).toEqual([[Main], [true, true, false]]);
  bar.SwitchPanel(Tavern);
  expect([shownPage(), looks()]).toEqual([[Tavern], [false, false, true]]);
  bar.SwitchPanel(Main);
  expect([shownPage(), looks()]).toEqual([[Main], [true, true, false]]);
});

it.each([
  ['native', false, []],
  ['native', true, ['UISideBar']],
  ['wechat-game', false, ['UISideBar', 'UIChatRoom']],
] as const)('on %s (for testers: %s) has beside the town: %j', (platform, isTest, beside) => {
  holdPages(WindowID.UIBackpackPanel, WindowID.UISideBar, WindowID.UIChatRoom);
  bar.SwitchPanel(Tavern);
  system.platform = platform;
  AppUtils.IsTest = isTest;
  bar.SwitchPanel(Main);
  AppUtils.IsTest = false;
  expect([...arriving.keys()].slice(1).map((id) => WindowID[id])).toEqual(beside);
});

it('hands a page its data and its caller, but not twice', () => {
  holdPages(WindowID.UIBackpackPanel);
  const showCB = vi.fn();
  bar.SwitchPanel(Tavern, { showCB });
  bar.SwitchPanel(Tavern, { showCB });
  arriving.get(WindowID.UIBackpackPanel)!(true);
  expect(showCB).toHaveBeenCalledTimes(1);
});

it('hides a page that arrives after the player has gone on', () => {
  holdPages(WindowID.UIBackpackPanel, WindowID.UIHeroPanel);
  const showCB = vi.fn();
  bar.SwitchPanel(Tavern, { showCB });
  bar.SwitchPanel(Hero);
  arriving.get(WindowID.UIBackpackPanel)!(true);
  expect(UIManager.Instance.FindWindow(WindowID.UIBackpackPanel)!.node.active).toBe(false);
  expect([showCB.mock.calls.length, shownPage()]).toEqual([0, [Hero]]);
});

it('goes back when a page can not be opened, and tries again at the next tap', () => {
  holdPages(WindowID.UIHeroPanel);
  bar.SwitchPanel(Hero);
  arriving.get(WindowID.UIHeroPanel)!(false);
  expect(shownPage()).toEqual([Main]);
  arriving.clear();
  bar.SwitchPanel(Hero);
  expect(arriving.size).toBe(1);
});

it('tells at a locked page when it opens, and opens it then', () => {
  holdPages(WindowID.UIShopNewPanel);
  const shop = bar.GetBottomBtnByType(Shop)!;
  shop.node.emit('click');
  expect([shop.m_lockPoint!.active, tips]).toEqual([true, ['在完成淡汤村第6个任务后解锁']]);
  const isDone = vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  EventDispacher.Instance.Dispach(GEvent.SpecificTaskFinished, { ItemID: '8100206', UID: 1 });
  expect(shop.m_lockPoint!.active).toBe(false);
  GameManager.Instance.IsLoadingScene = true;
  shop.node.emit('click');
  expect(arriving.size).toBe(0);
  GameManager.Instance.IsLoadingScene = false;
  shop.node.emit('click');
  expect([arriving.size, shownPage()]).toEqual([1, [Shop]]);
  isDone.mockRestore();
});

it('hides the news of a locked page', () => {
  const hero = bar.GetBottomBtnByType(Hero)!;
  vi.spyOn(hero, 'HasRed').mockReturnValue(true);
  hero.UpdateUI();
  expect([hero.m_lockPoint!.active, hero.m_redPoint!.active]).toEqual([true, false]);
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  hero.UpdateUI();
  expect([hero.m_lockPoint!.active, hero.m_redPoint!.active]).toEqual([false, true]);
});

it('celebrates a new VIP level, and after it one hero who came with it', () => {
  holdPages(WindowID.UIVipUpDialog, WindowID.UIHeroUnlock);
  const { ShopData } = GameDataManager.Instance;
  ShopData.VIPHeroRewardList = ['10001', '10002'];
  openWaitingWindows();
  EventDispacher.Instance.Dispach(GEvent.VipUp, { vipID: 76002 });
  arriving.get(WindowID.UIVipUpDialog)!(true);
  expect(arriving.has(WindowID.UIHeroUnlock)).toBe(false);
  UIManager.Instance.FindWindow(WindowID.UIVipUpDialog)!.OnClose();
  expect([arriving.has(WindowID.UIHeroUnlock), ShopData.VIPHeroRewardList]).toEqual([true, ['10002']]);
});

it('counts the purse and what the town earns in a second', async () => {
  const header = await whenOpen(WindowID.UITopBar);
  const game = GameDataManager.Instance;
  expect(header.m_incomeLabel1.text).toBe('0/秒');
  game.Coin = 12_460_000;
  game.Token = 3208;
  game.Yuanbao = 860;
  const counters = [header.m_coinLabel, header.m_tokenLabel, header.m_diamondLabel].map((label) => label.text);
  expect(counters).toEqual(['12.46M', '3208', '860']);
  const chapter = LevelManager.Instance.GetCurrentChapter();
  const building = chapter.GetBuildingItemModelByID('33001')!;
  building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  const perSecond = building.GetBuildingOutput().times(1000).div(building.GetBuildingWorkTime()).toNumber();
  expect(perSecond).toBeGreaterThan(0);
  expect(Number.parseFloat(header.m_incomeLabel1.text)).toBeCloseTo(perSecond, 2);
  // Nobody counts parts of a coin.
  const workTime = vi.spyOn(building, 'GetBuildingWorkTime').mockReturnValue(3000);
  expect(building.GetBuildingOutput().mod(3).toNumber()).not.toBe(0);
  header.UpdateIncomeLabel();
  expect(header.m_incomeLabel1.text).toMatch(/^\d+\/秒$/);
  // A house that is missing in the tables never gets its work done.
  workTime.mockReturnValue(0);
  header.UpdateIncomeLabel();
  expect(header.m_incomeLabel2.text).toBe('0/秒');
});

it.each([
  ['', '小掌柜'],
  ['沈小侠客', '沈小侠客'],
  ['沈小侠客人', '沈小侠客..'],
])('writes the name "%s" as "%s"', async (name, text) => {
  const header = await whenOpen(WindowID.UITopBar);
  GameDataManager.Instance.UserData.UserNickname = name;
  EventDispacher.Instance.Dispach(GEvent.UpdateUserInfo);
  expect(header.m_userNameLabel.text).toBe(text);
});

it('leads from the yuanbao to their shop, or tells when that opens', async () => {
  holdPages(WindowID.UIShopNewPanel);
  const header = await whenOpen(WindowID.UITopBar);
  expect([header.m_addCoinBtn, header.m_addYuanbaoBtn, header.m_addDiamondBtn].map(({ node }) => node.active)).toEqual([
    false,
    false,
    true,
  ]);
  header.m_addDiamondBtn.node.emit('click');
  expect([tips.length, arriving.size]).toEqual([1, 0]);
  vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(true);
  header.m_addDiamondBtn.node.emit('click');
  expect([tips.length, arriving.size]).toEqual([1, 1]);
});

it('asks no host for the player where there is none', async () => {
  const ask = vi.spyOn(AppPlatformManager.Instance, 'getPlatformUserInfo');
  (await whenOpen(WindowID.UITopBar)).Show();
  expect(ask).not.toHaveBeenCalled();
});

it('shows the profile at once where the player cannot be asked for his name', async () => {
  playOn('Vivo');
  const ask = vi.spyOn(AppPlatformManager.Instance, 'getPlatformUserInfo');
  (await whenOpen(WindowID.UITopBar)).m_roleBtn.node.emit('click');
  await whenOpen(WindowID.UIPlayerInfoDialog);
  expect(ask).not.toHaveBeenCalled();
});

it('shows no profile when the host answers after the player has gone on', async () => {
  playOn('WeiChat');
  const ask = vi.spyOn(AppPlatformManager.Instance, 'getPlatformUserInfo').mockReturnValue();
  (await whenOpen(WindowID.UITopBar)).m_roleBtn.node.emit('click');
  await show(WindowID.UIDailyTask);
  const opened = vi.spyOn(UIManager.Instance, 'ShowWindow');
  for (const answer of ask.mock.lastCall!) answer(true);
  expect(opened).not.toHaveBeenCalled();
});

it('shows the profile also to players who do not give their name', async () => {
  playOn('WeiChat');
  vi.spyOn(AppPlatformManager.Instance, 'getPlatformUserInfo').mockImplementation((_known, onUnknown) => onUnknown());
  (await whenOpen(WindowID.UITopBar)).m_roleBtn.node.emit('click');
  (await whenOpen(WindowID.UIAuthorizationDialog)).RemoveSelf();
  await whenOpen(WindowID.UIPlayerInfoDialog);
});

it('a player who would give his name hears when the host has no button for that', async () => {
  playOn('WeiChat');
  const dialog = await show(WindowID.UIAuthorizationDialog);
  director.run(1);
  dialog.m_authorizeBtn.node.emit('click');
  await vi.waitFor(() => expect(tips.at(-1)).toBe(t('common.userProxyFail')));
});

it.each<[string, AppPlatformManager['getPlatformUserInfo']]>([
  ['refuses', (_known, onUnknown) => onUnknown()],
  ['says nothing', () => {}],
])('a host that %s leaves the player the name that the game has for him', async (_, answer) => {
  playOn('WeiChat');
  vi.spyOn(AppPlatformManager.Instance, 'getPlatformUserInfo').mockImplementation(answer);
  UIManager.Instance.DestroyWindow(WindowID.UITopBar, true);
  const header = await show(WindowID.UITopBar);
  expect(header.m_userNameLabel.text).toBe('小掌柜');
});
