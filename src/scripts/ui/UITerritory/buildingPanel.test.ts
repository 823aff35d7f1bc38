import { ConfigType } from '@content/ConfigType';
import { UIMainBtnType } from '@content/kinds/story';
import { TerritoryBuildUnlockType } from '@content/kinds/town';
import { director, system, touchInput } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { FightMode } from '@game/rules/FightMode';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { pretendLesson } from '@game/testing/lesson';
import { hear, setClock } from '@game/testing/newGame';
import { closeGame, hearTips, openGame, openWaitingWindows, show, whenOpen } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import type { UIBuildingLevelUp } from './UIBuildingLevelUp';

const ChapterID = '3101';
const game = () => GameDataManager.Instance;
const chapter = () => LevelManager.Instance.GetCurrentChapter();
const building = (id: string) => chapter().GetBuildingItemModelByID(id)!;
const ids = () => LevelManager.Instance.GetLevelConfig()!.LevelBuilding.toString().split(';');
const own = (id: string) => building(id).SetOccupyState(TerritoryBuildOccupyState.Occupied);
let tips: string[];

beforeEach(async () => {
  system.platform = 'native';
  await openGame();
  tips = hearTips();
});
afterEach(async () => {
  GameManager.Instance.IsBuilding = false;
  await closeGame();
  system.platform = 'browser';
});

describe('the panel below a building', () => {
  let panel: UIBuildingLevelUp;
  const id = () => ids()[0];
  const open = async () => {
    own(id());
    panel = await show(WindowID.UIBuildingLevelUp, { ItemID: id(), ChapterID });
    director.run(0.5);
  };

  it('raises the building and takes the price that it had shown', async () => {
    await open();
    const price = building(id()).GetBuildingUpgradeCost(1);
    game().Coin = price.plus(7);
    panel.UpGradeBtn.emit('click');
    panel.UpGradeBtn.emit('click');
    expect([building(id()).Level, game().Coin.toNumber()]).toEqual([2, 7]);
    expect([panel.m_lvLabel.text, panel.m_upgradeBtn.poor, tips]).toEqual(['Lv. 2', true, ['银币不足']]);
  });

  it('offers a pack with coins once, when a player who knows the shop runs out of them', async () => {
    await open();
    openWaitingWindows();
    const knowsShop = vi.spyOn(TaskManger.Instance.TaskData, 'IsTaskShownAndFinished').mockReturnValue(false);
    const offer = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
    game().Coin = new BigNumber(0);
    panel.UpGradeBtn.emit('click');
    expect(offer).not.toHaveBeenCalled();
    knowsShop.mockReturnValue(true);
    panel.UpGradeBtn.emit('click');
    panel.UpGradeBtn.emit('click');
    expect(offer.mock.calls).toEqual([[WindowID.UISpecialGiftDialog, expect.objectContaining({ id: 77006 })]]);
    expect(tips).toHaveLength(3);
  });

  it('goes to the end of the stage at once when the player wants that; two quick taps change over once', async () => {
    await open();
    game().Coin = new BigNumber('1e30');
    panel.LvPowerBtn.emit('click');
    panel.LvPowerBtn.emit('click');
    expect(panel.m_upgradeBtn.text).toBe('升级 +49');
    panel.UpGradeBtn.emit('click');
    expect([building(id()).Level, game().ChapterData.IsUpLevelMax]).toEqual([50, true]);
  });

  it.each([
    ['a tap on the chosen word leaves it', false, [1, 1]],
    ['in a lesson any tap changes over', true, [1, 0]],
  ])('%s', async (_, isLesson, chosen) => {
    if (isLesson) pretendLesson(NewGuideType.UpGradeBuild);
    await open();
    const { x, y } = panel.m_lvPowerBtn.labels[1].node.toWorld();
    const seen = ['10:00', '10:01'].map((time) => {
      setClock(`2026-03-05 ${time}`);
      touchInput.start(1, x, y);
      touchInput.end(1, x, y);
      director.run(0.4);
      return panel.m_lvPowerBtn.index;
    });
    expect(seen).toEqual(chosen);
  });

  it('goes on with single levels after the lesson that has shown how to buy many', async () => {
    pretendLesson(NewGuideType.UpGradeBuild);
    await open();
    game().Coin = new BigNumber('1e30');
    panel.LvPowerBtn.emit('click');
    panel.UpGradeBtn.emit('click');
    expect(building(id()).Level).toBe(50);
    pretendLesson(null);
    EventDispacher.Instance.Dispach(GEvent.FinishGuide, NewGuideType.UpGradeBuild);
    panel.UpGradeBtn.emit('click');
    expect([building(id()).Level, panel.m_lvPowerBtn.index]).toEqual([51, 0]);
  });

  it('waits while a house is being built', async () => {
    await open();
    game().Coin = new BigNumber(1e9);
    GameManager.Instance.IsBuilding = true;
    panel.UpGradeBtn.emit('click');
    expect([building(id()).Level, tips]).toEqual([1, ['建筑未占领完毕！']]);
  });

  it('offers nothing more at the top', async () => {
    building(id()).Level = 200;
    await open();
    panel.UpGradeBtn.emit('click');
    expect([panel.m_upgradeBtn.text, panel.m_upgradeBtn.interactable, building(id()).Level]).toEqual([
      '已满级',
      false,
      200,
    ]);
  });

  it('tells of an empty place what its hero has to know, and the lesson before it hides its hand', async () => {
    await open();
    const { m_icon, m_label, node, Tips } = panel.m_auto;
    expect([node.active, m_icon.picture, m_label.text]).toEqual([true, 'building:ico_auto_01', '关']);
    expect([Tips.active, panel.m_auto.m_tips.text]).toEqual([true, '自动化：\n英雄等级1']);
    const heard = hear(GEvent.Guide_DisPatch, GEvent.HideAllFingerTips);
    panel.AddHeroBtn.emit('click');
    expect(heard.map(([name]) => name)).toEqual(['Guide_DisPatch', 'HideAllFingerTips']);
    await whenOpen(WindowID.UIBuildingAssign);
  });

  it('sends heroes under the small header, and not at all once the player has gone on', async () => {
    await show(WindowID.UIBottomBar, { UIMainBtnType: UIMainBtnType.Main });
    const header = await whenOpen(WindowID.UITopBar);
    await open();
    panel.AddHeroBtn.emit('click');
    panel.HideSelf();
    expect(header.m_roleContainer1.active).toBe(false);
    await vi.waitFor(() => expect(header.m_roleContainer1.active).toBe(true));
    expect(UIManager.Instance.FindWindow(WindowID.UIBuildingAssign)).toBeNull();
    await open();
    panel.AddHeroBtn.emit('click');
    const dispatch = await whenOpen(WindowID.UIBuildingAssign);
    expect(header.m_roleContainer1.active).toBe(false);
    dispatch.m_closeBtn.node.emit('click');
    expect(header.m_roleContainer1.active).toBe(true);
  });

  it("steps round the town from one of the player's buildings to the next", async () => {
    await open();
    director.run(0.5);
    expect(panel.m_nextBtn.node.active).toBe(false);
    own(ids()[2]);
    await open();
    director.run(0.5);
    expect(panel.m_nextBtn.node.active).toBe(true);
    const heard = hear(GEvent.FocusBuilding);
    panel.m_nextBtn.node.emit('click');
    panel.m_nextBtn.node.emit('click');
    panel.m_prevBtn.node.emit('click');
    const shown = [ids()[2], id(), ids()[2]];
    expect(heard).toEqual(shown.map((lvBuildingID) => ['FocusBuilding', { lvBuildingID }]));
    expect(panel.ItemID).toBe(ids()[2]);
  });

  it('leaves downwards and lets the map go back, and is there again for the next building', async () => {
    await open();
    const { y } = panel.m_mainPanel;
    const heard = hear(GEvent.MapZoomOut);
    panel.m_closeBtn.node.emit('click');
    director.run(0.5);
    expect([panel.node.active, heard]).toEqual([false, [['MapZoomOut', { ItemID: id() }]]]);
    await open();
    expect([panel.node.active, panel.m_mainPanel.y]).toEqual([true, y]);
  });
});

describe('the window that sells a building', () => {
  const open = () => show(WindowID.UIBuildingOccupy, { ItemID: ids()[0], ChapterID });

  it('begins the work for exactly the price, once', async () => {
    const dialog = await open();
    director.run(0.5);
    const heard = hear(GEvent.BuildingOccupyStart);
    const price = Number(dialog.m_buyBtn.priceLabel.text);
    game().Coin = new BigNumber(price);
    dialog.BuyBtn.emit('click');
    dialog.BuyBtn.emit('click');
    expect(heard).toEqual([['BuildingOccupyStart', { unlockCoin: String(price), ItemID: ids()[0] }]]);
    expect(dialog.IsClosing).toBe(true);
    // There is no town here in which the building could begin.
    expect(GameManager.Instance.IsBuilding).toBe(false);
  });

  it.each([
    ['the coins are missing', 0, false, '银币不足'],
    ['another house is being built', 1e9, true, '建筑未占领完毕！'],
  ])('stays open when %s', async (_why, coins, isBuilding, tip) => {
    const dialog = await open();
    game().Coin = new BigNumber(coins);
    GameManager.Instance.IsBuilding = isBuilding;
    const heard = hear(GEvent.BuildingOccupyStart);
    dialog.BuyBtn.emit('click');
    expect([heard, dialog.IsClosing, tips]).toEqual([[], false, [tip]]);
  });

  describe('with guards', () => {
    const { Coin, CoinOrFight, Fight } = TerritoryBuildUnlockType;
    const openGuarded = (style: TerritoryBuildUnlockType) => {
      const place = ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, ids()[0])!;
      const { UnlockStyle } = place;
      place.UnlockStyle = style;
      onTestFinished(() => {
        place.UnlockStyle = UnlockStyle;
      });
      return open();
    };

    it.each([
      [Coin, true, false],
      [Fight, false, true],
      [CoinOrFight, true, true],
    ])('offers what the building allows: %d', async (style, isForSale, isGuarded) => {
      const { BuyBtn, FightBtn } = await openGuarded(style);
      expect([BuyBtn.active, FightBtn.active]).toEqual([isForSale, isGuarded]);
    });

    it('leads to the guards, but not while a house is being built', async () => {
      const dialog = await openGuarded(Fight);
      const enter = vi.spyOn(GameManager.Instance, 'EnterFight').mockReturnValue();
      const heard = hear(GEvent.HideAllFingerTips, GEvent.Guide_FightUnlock);
      GameManager.Instance.IsBuilding = true;
      dialog.FightBtn.emit('click');
      expect([enter.mock.calls, heard, tips]).toEqual([[], [], ['建筑未占领完毕！']]);
      GameManager.Instance.IsBuilding = false;
      dialog.FightBtn.emit('click');
      const guards = { levelBuildingID: Number(ids()[0]), levelID: chapter().LevelID, chapterID: ChapterID };
      expect(enter.mock.calls).toEqual([[FightMode.Occupy, guards]]);
      expect(heard.map(([name]) => name)).toEqual(['HideAllFingerTips', 'Guide_FightUnlock']);
      expect(dialog.isValid).toBe(false);
    });
  });
});

it('shows where the coins of a building come from', async () => {
  own(ids()[0]);
  const panel = await show(WindowID.UIBuildingLevelUp, { ItemID: ids()[0], ChapterID });
  panel.m_infoBtn.node.emit('click');
  const info = await whenOpen(WindowID.UIBuildingInfo);
  const seen = [info.m_heroMulti, info.m_levelMulti, info.m_output, info.m_herolevel].map(({ text }) => text);
  expect(seen).toEqual(['x1', 'x1', panel.m_addCoinLabel.text, '0/1']);
  expect(info.m_outputSkill.active).toBe(false);
});
