import { townLayouts } from '@art/world/towns';
import { ConfigType } from '@content/ConfigType';
import { assets, clock, director, Node, random, system, touchInput, whim } from '@engine';
import { noteLine } from '@engine/assets/line';
import type { StandInFiles } from '@engine/assets/sources';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { EffectType } from '@game/effects/EffectType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { AudioManager } from '@game/Managers/AudioManager';
import { EffectManager } from '@game/Managers/EffectManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { TerritoryManager } from '@game/Managers/TerritoryManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { PlotManager } from '@game/Plot/PlotManager';
import { TerritoryActorType, TerritoryBuildOccupyState, TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';
import { pretendLesson } from '@game/testing/lesson';
import { hear } from '@game/testing/newGame';
import { townFiles } from '@game/testing/towns';
import { closeGame, openGame, show, whenOpen } from '@game/testing/windows';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { MotorOrientation, NodeMotor } from './entities/IMotor';
import { PathFollower } from './entities/PathFollower';
import { mayOccupy } from './lessons';
import type { Territory_BuildingControl } from './Territory_BuildingControl';
import { TerritoryEntityManager } from './TerritoryEntityManager';
import type { UITerritory } from './UITerritory';

let files: StandInFiles;
let town: UITerritory;
const game = () => GameDataManager.Instance;
const chapter = () => LevelManager.Instance.GetCurrentChapter();
/** The town's buildings in the order in which they open; 33001 is the first. */
const idsOfTown = () => town.TerritoryMap.BuildingEntitys.map(({ ItemID }) => ItemID);
const signOf = (id: string): Territory_BuildingControl =>
  town.TerritoryMap.BuildingControls.find(({ ItemID }) => ItemID === id)!;

/** Opens the town and waits for its pictures. */
async function openTown(buildings = 5): Promise<UITerritory> {
  town = await show(WindowID.UITerritory);
  await new Promise<void>((loadMapDoneCb, loadMapFailCb) => town.Init({ loadMapDoneCb, loadMapFailCb }));
  await vi.waitFor(() => expect(town.TerritoryMap.BuildingControls).toHaveLength(buildings));
  director.run(0.1);
  return town;
}

/** Makes a building the player's. */
function own(id: string, coins = 0): void {
  const building = chapter().GetBuildingItemModelByID(id)!;
  building.SetOccupyState(TerritoryBuildOccupyState.Occupied);
  building.OutputCoins = new BigNumber(coins);
  chapter().CheckOpenNextLevelBuilding();
  director.run(0.1);
}

beforeEach(async () => {
  await openGame();
  files = townFiles(2);
  assets.useFiles(files);
  const filled = vi.fn();
  PoolManager.Instance.PreloadMapActors(filled);
  PoolManager.Instance.PreloadUIEffects(filled);
  // Pools are filled in the time that frames leave over.
  await vi.waitFor(() => {
    director.run(0.5);
    expect(filled.mock.calls.length).toBeGreaterThanOrEqual(2);
  });
});
afterEach(closeGame);

describe('the map', () => {
  it('sets the buildings on their places, each with its sign', async () => {
    await openTown();
    const places = townLayouts[0].objects.buildings;
    const standing = town.TerritoryMap.BuildingEntitys.map(({ node }) => ({ x: node.x + node.width / 2, y: node.y }));
    expect(standing).toEqual(places.map(({ x, y }) => ({ x, y })));
    expect(town.TerritoryMap.DecoBuildingEntitys.length).toBeGreaterThan(4);
    expect(town.TerritoryMap.Idlers).toHaveLength(townLayouts[0].objects.idlers.length);
    expect(new Set(town.TerritoryMap.Idlers.map(({ ItemID }) => ItemID)).size).toBe(town.TerritoryMap.Idlers.length);
  });

  it('shows a house whose picture failed as soon as the line is back', async () => {
    const [{ name }] = townLayouts[0].objects.buildings;
    files.missing.add(`Map/MapCommon/${name}_sale`);
    await openTown();
    const { Model } = town.TerritoryMap.BuildingEntitys[0];
    expect(Model.frame).toBeNull();
    // The building's sign stands before the door all the same, and stays there.
    const { tmBuilding, ItemID } = town.TerritoryMap.BuildingEntitys[0];
    const place = () => signOf(ItemID).node.x + signOf(ItemID).m_doorUI.x;
    expect(place()).toBe(tmBuilding.x);
    files.missing.clear();
    noteLine();
    await vi.waitFor(() => expect(Model.frame).not.toBeNull());
    expect(Model.node.height).toBeGreaterThan(100);
    expect(place()).toBe(tmBuilding.x);
  });

  it('leaves places empty whose building is missing or has no name', async () => {
    const row = ConfigManager.Instance.GetConfigByType(ConfigType.Level, 32001)!;
    const { LevelBuilding } = row;
    onTestFinished(() => {
      row.LevelBuilding = LevelBuilding;
    });
    row.LevelBuilding = '33001;;33003';
    await openTown(2);
    const { buildings } = townLayouts[0].objects;
    const standing = town.TerritoryMap.BuildingEntitys.map(({ ItemID, tmBuilding }) => [ItemID, tmBuilding.x]);
    expect(standing).toEqual([
      ['33001', buildings[0].x],
      ['33003', buildings[2].x],
    ]);
  });

  it('comes no further away than it fills the view, and no nearer than its own size', async () => {
    await openTown();
    const seen = (wish: number) => {
      town.zoom(wish);
      return town.m_scaleLabel.text;
    };
    expect([seen(0.1), seen(0.7), seen(5)]).toEqual(['Scale:0.5050', 'Scale:0.7000', 'Scale:1.0000']);
    director.resize(750, 1624);
    director.run(0.1);
    seen(0.1);
    expect(town.m_container.height * town.m_container.scale).toBeCloseTo(town.viewSize.height);
    director.resize(750, 1334);
  });

  it('shows the house that is for sale above the cards of a short screen, wherever it stands', async () => {
    director.resize(750, 1200);
    onTestFinished(() => director.resize(750, 1334));
    await openTown();
    const cards = 170;
    for (const id of idsOfTown()) {
      await new Promise<void>((loadMapDoneCb) => town.Init({ loadMapDoneCb }));
      await vi.waitFor(() => expect(signOf(id).OccupyBtn.activeInTree).toBe(true));
      const { y, height } = signOf(id).OccupyBtn.worldBounds;
      const view = town.m_territoryScroll.node.worldBounds;
      expect(y).toBeGreaterThan(view.y + cards);
      expect(y + height).toBeLessThan(view.y + view.height - cards);
      own(id);
    }
  });

  it('keeps the place between two fingers where it is', async () => {
    await openTown();
    const under = (x: number, y: number) => town.m_container.fromWorld(x, y);
    touchInput.start(1, 300, 700);
    touchInput.start(2, 400, 700);
    const before = under(350, 700);
    for (let step = 1; step <= 10; step++) {
      touchInput.move(1, 300 - step * 5, 700);
      touchInput.move(2, 400 + step * 5, 700);
    }
    const after = under(350, 700);
    expect(town.m_container.scale).toBeCloseTo(1, 1);
    expect(Math.hypot(after.x - before.x, after.y - before.y)).toBeLessThan(30);
    touchInput.end(1, 250, 700);
    touchInput.end(2, 450, 700);
  });

  it('brings a building near, and lets go when a finger moves the map', async () => {
    await openTown();
    const [building] = town.TerritoryMap.BuildingEntitys;
    const arrived = vi.fn();
    town.ZoomIn(building, arrived);
    director.run(0.4);
    expect([town.m_container.scale > 0.9, arrived.mock.calls.length]).toEqual([true, 0]);
    touchInput.start(1, 300, 700);
    touchInput.move(1, 320, 700);
    expect(arrived).toHaveBeenCalledOnce();
    const { scale } = town.m_container;
    touchInput.end(1, 320, 700);
    director.run(1);
    expect(town.m_container.scale).toBe(scale);
    town.ZoomIn(building, arrived);
    director.run(1);
    expect([town.m_container.scale, arrived.mock.calls.length]).toEqual([1, 2]);
    director.resize(750, 1500);
    director.run(0.1);
    expect(town.m_container.scale).toBe(1);
    director.resize(750, 1334);
  });

  it('is at a building at once for a player who wants less motion', async () => {
    vi.spyOn(system, 'wantsLessMotion').mockReturnValue(true);
    await openTown();
    const arrived = vi.fn();
    town.ZoomIn(town.TerritoryMap.BuildingEntitys[0], arrived);
    director.step(1 / 60);
    expect([town.m_container.scale, arrived.mock.calls.length]).toEqual([1, 1]);
  });

  it.each([
    ['shows the whole town again to a player who rests at a house that was fought for', false],
    ['leaves a player who has moved the map where he is', true],
  ])('%s', async (_, moves) => {
    await openTown();
    town.Visit('33001');
    director.run(1, 0.1);
    const { m_container: container, m_territoryScroll: scroll } = town;
    const near = container.scale;
    if (moves) scroll.content.x += 5;
    director.run(6, 0.1);
    expect(container.scale < near).toBe(!moves);
  });

  it('finds a house whose picture is still on its way', async () => {
    const page = files.page.bind(files);
    vi.spyOn(files, 'page').mockImplementation((bundle, file, resolution) =>
      file.includes('MapCommon') ? new Promise(() => {}) : page(bundle, file, resolution),
    );
    await openTown(0);
    const [{ node, tmBuilding }] = town.TerritoryMap.BuildingEntitys;
    expect([node.x, node.y]).toEqual([tmBuilding.x, tmBuilding.y]);
  });

  it('opens a house that is named, and leaves it at a touch of one finger; two only close its panel', async () => {
    await openTown();
    own('33001');
    const visit = async (IsAssgin: boolean) => {
      const named = { lvBuildingID: '33001', chapterID: '3101', IsAssgin };
      EventDispacher.Instance.Dispach(GEvent.SelectBuilding, named);
      const panel = await whenOpen(WindowID.UIBuildingLevelUp);
      director.run(1);
      expect([panel.node.active, town.m_container.scale]).toEqual([true, 1]);
      return panel;
    };
    const heard = hear(GEvent.MapZoomOut);
    const panel = await visit(false);
    expect(UIManager.Instance.FindWindow(WindowID.UIBuildingAssign)).toBeNull();
    touchInput.start(1, 10, 1250);
    touchInput.end(1, 10, 1250);
    expect([panel.node.active, heard]).toEqual([false, [['MapZoomOut', { ItemID: '33001' }]]]);
    director.run(1);
    expect(town.m_container.scale).toBeCloseTo(0.505);

    await visit(true);
    UIManager.Instance.DestroyWindow((await whenOpen(WindowID.UIBuildingAssign)).WindowID, true);
    touchInput.start(1, 10, 1250);
    touchInput.start(2, 60, 1250);
    touchInput.move(2, 50, 1250);
    touchInput.end(2, 50, 1250);
    touchInput.end(1, 10, 1250);
    expect([panel.node.active, heard.length]).toEqual([false, 1]);
  });

  it('keeps signs readable all the way to a building', async () => {
    await openTown();
    const { node } = signOf('33001').m_occupyBtn;
    const width = () => node.worldBounds.width;
    const before = width();
    const seen: number[] = [];
    town.ZoomIn(town.TerritoryMap.BuildingEntitys[0]);
    for (let frame = 0; frame < 60; frame++) {
      director.step(1 / 60);
      seen.push(width() / before);
    }
    expect(Math.min(...seen)).toBeGreaterThan(0.9);
    expect(Math.max(...seen)).toBeLessThan(1.4);
  });

  it('tells once that it did not load, and comes when it is asked again', async () => {
    const path = 'Map/map_1_01/mapObjects';
    files.missing.add(path);
    town = await show(WindowID.UITerritory);
    const fail = vi.fn();
    town.Init({ loadMapFailCb: fail });
    await vi.waitFor(() => expect(fail).toHaveBeenCalledOnce());
    expect(town.TerritoryMap.BuildingEntitys).toHaveLength(0);
    files.missing.delete(path);
    await openTown();
  });

  it('keeps fingers off the old town until the next one has come, and asks when it does not', async () => {
    await openTown();
    const path = 'Map/map_1_02/mapObjects';
    files.missing.add(path);
    const ask = vi.spyOn(system.services, 'ask').mockImplementation(async () => {
      expect(town.TerritoryMap.m_curtain.active).toBe(true);
      expect(LevelManager.Instance.IsCurrLevelBuildingByID(idsOfTown()[0])).toBe(false);
      files.missing.delete(path);
    });
    chapter().GotoNextLevel();
    await vi.waitFor(() => expect(town.TerritoryMap.m_curtain.active).toBe(false));
    expect(ask).toHaveBeenCalledOnce();
    expect(LevelManager.Instance.IsCurrLevelBuildingByID(idsOfTown()[0])).toBe(true);
  });

  it('fits itself to a page that was turned while another window was open', async () => {
    await openTown();
    UIManager.Instance.HideWindow(WindowID.UITerritory);
    director.resize(750, 1624);
    await show(WindowID.UITerritory);
    director.run(0.1);
    expect(town.m_container.height * town.m_container.scale).toBeCloseTo(town.viewSize.height);
    director.resize(750, 1334);
  });

  it('shows the next town after the player has moved on', async () => {
    await openTown();
    const passers = () => TerritoryEntityManager.Instance.GetActorListByActorType(TerritoryActorType.Passer)!;
    expect(passers()).toHaveLength(1);
    chapter().GotoNextLevel();
    director.run(20, 0.1);
    expect(passers()).toHaveLength(0);
    await vi.waitFor(() => expect(passers()).toHaveLength(1));
    const [first] = town.TerritoryMap.BuildingEntitys;
    expect(LevelManager.Instance.IsCurrLevelBuildingByID(first.ItemID)).toBe(true);
  });
});

describe('a walker', () => {
  it('meets nobody who looks like him', async () => {
    await openTown();
    let most = 0;
    for (let second = 0; second < 60; second++) {
      director.run(1, 0.1);
      const walkers = TerritoryEntityManager.Instance.GetActorListByActorType(TerritoryActorType.Passer)!;
      expect(new Set(walkers.map(({ ItemID }) => ItemID)).size).toBe(walkers.length);
      most = Math.max(most, walkers.length);
    }
    expect(most).toBeGreaterThan(2);
  });

  it('follows its path and leaves at its end', async () => {
    await openTown();
    const [walker] = TerritoryEntityManager.Instance.GetActorListByActorType(TerritoryActorType.Passer)!;
    const { UID, node } = walker;
    const path = town.GetWayPointsById((walker as unknown as { wayId: number }).wayId);
    expect(Math.hypot(node.x - path[0].x, node.y - path[0].y)).toBeLessThan(20);
    const heard = hear(GEvent.ActorLeaveTerritory);
    town.spawningEntity = false;
    director.run(120, 0.1);
    expect(heard).toMatchObject([['ActorLeaveTerritory', { ActorUID: UID, ActorType: TerritoryActorType.Passer }]]);
    expect(node.parent).toBeNull();
  });
});

describe('a figure in the town', () => {
  it('shines through the leaves behind which it stands', async () => {
    await openTown();
    const [idler] = town.TerritoryMap.Idlers;
    const cell = { ...town.TerritoryMap.SceneMap.getMapNodeByPixel(600, 600)!, value: 2 };
    const look = vi.spyOn(town.TerritoryMap.SceneMap, 'getMapNodeByPixel').mockReturnValue(cell);
    director.run(1.1);
    expect(idler.node.opacity).toBe(102);
    look.mockReturnValue({ ...cell, value: 1 });
    idler.setPlayerStateByNode();
    expect(idler.node.opacity).toBe(255);
  });

  it('leaves the dice of the rules alone, however much there is to see', async () => {
    const roll = vi.fn(() => 0);
    random.replace(roll);
    const imagine = vi.spyOn(whim, 'next');
    await openTown();
    own('33001', 50);
    signOf('33001').ReceiveCoins();
    director.run(60, 0.1);
    expect(imagine).toHaveBeenCalled();
    expect(roll).not.toHaveBeenCalled();
  });

  it('waits while the page sleeps', async () => {
    await openTown();
    const [walker] = TerritoryEntityManager.Instance.GetActorListByActorType(TerritoryActorType.Passer)!;
    const update = vi.spyOn(walker, 'OnUpdate');
    for (const seconds of [0.1, 0.11]) TerritoryManager.Instance.OnUpdate(seconds);
    expect(update.mock.calls).toEqual([[0.1]]);
  });

  it('walks at its own speed and looks where it goes', () => {
    const node = new Node();
    director.stage.addChild(node);
    const follower = new PathFollower();
    const arrive = vi.fn();
    const points = [
      [0, 0],
      [300, 0],
      [300, 400],
      [200, 400],
    ];
    follower.Init(
      node,
      100,
      points.map(([x, y], id) => ({ id, name: '', x, y })),
    );
    follower.SetFinishCb(arrive);
    follower.Start();
    const seen = [2.9, 2, 3, 0.2].map((seconds) => {
      director.run(seconds);
      return [Math.round(node.x), Math.round(node.y), node.scaleX, arrive.mock.calls.length];
    });
    expect(seen).toEqual([
      [290, 0, -1, 0],
      [300, 190, 1, 0],
      [210, 400, 1, 0],
      [200, 400, 1, 1],
    ]);
    node.destroy();
  });

  it('goes step by step, and no further than its target', () => {
    const node = new Node();
    const motor = new NodeMotor();
    const seen = vi.fn();
    motor.Init(node, 100);
    motor.SetPosCb(seen);
    motor.SetPosition({ x: 10, y: 20 });
    expect(seen).toHaveBeenCalledWith({ x: 10, y: 20 });
    expect(motor.MoveTowardsPosition(0.5, { x: 40, y: 60 })).toEqual({ x: 40, y: 60 });
    expect(motor.MoveTowardsPosition(0.5, { x: 70, y: 100 })).toEqual({ x: 40, y: 60 });
    expect(motor.GetPosition()).toEqual({ x: 10, y: 20 });
    const { Left, None, Right } = MotorOrientation;
    const faces = [Right, None, Left].map((way) => {
      motor.TurnTowards(way);
      return node.scaleX;
    });
    expect(faces).toEqual([-1, -1, 1]);
  });
});

describe('a tap on a building', () => {
  const tap = (id: string) => town.TerritoryMap.FindBuildingEntityByItemID(id)!.Model.node.emit('click');
  let tips: string[];
  let opened: WindowID[];
  beforeEach(async () => {
    await openTown();
    tips = [];
    opened = [];
    vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation((text) => void tips.push(text));
    vi.spyOn(UIManager.Instance, 'ShowWindow').mockImplementation((id) => {
      opened.push(id);
      return null;
    });
  });

  it('answers as the building stands, at most twice a second', () => {
    const [, first, second, third] = idsOfTown();
    own('33001');
    own(first);
    tap(first);
    tap(second);
    tap(third);
    director.run(0.3);
    tap(first);
    const { UIBuildingLevelUp, UIPlot, UIBuildingOccupy } = WindowID;
    expect([opened, tips]).toEqual([[UIPlot, UIBuildingOccupy], ['此建筑还未开放']]);
    PlotManager.Instance.CurPlot!.Skip();
    expect(opened).toEqual([UIPlot, UIBuildingOccupy, UIBuildingLevelUp]);
    director.run(0.3);
    tap(first);
    expect(opened).toHaveLength(4);
  });

  it('tells the story and counts for the lesson, on the empty place for a hero as well', () => {
    const heard = hear(GEvent.SelectBuilding, GEvent.Guide_UpGradeBuild);
    own('33002');
    signOf('33002').OnClickHero();
    expect([opened, heard]).toEqual([[WindowID.UIPlot], []]);
    PlotManager.Instance.CurPlot!.Skip();
    expect(heard.map(([name]) => name)).toEqual(['SelectBuilding', 'Guide_UpGradeBuild']);
  });

  it('opens the house all the same when its story cannot be fetched', () => {
    const heard = hear(GEvent.SelectBuilding);
    const failed: (() => void)[] = [];
    vi.mocked(UIManager.Instance.ShowWindow).mockImplementation((_id, _data, _onShown, onFail) => {
      if (onFail) failed.push(onFail);
      return null;
    });
    own('33002');
    signOf('33002').OnClickHero();
    expect([failed.length, heard.length]).toEqual([1, 0]);
    failed[0]();
    expect([PlotManager.Instance.IsPlaying, heard.length]).toEqual([false, 1]);
  });

  it('waits in the first town for the lesson', () => {
    AppUtils.EnaleGuide = true;
    onTestFinished(() => {
      AppUtils.EnaleGuide = false;
    });
    own('33002');
    tap('33002');
    PlotManager.Instance.CurPlot!.Skip();
    signOf('33002').OnClickHero();
    expect([opened, tips]).toEqual([[WindowID.UIPlot], ['请先完成任务并领取奖励！', '请先完成任务并领取奖励！']]);
  });

  it('is lost while the house is being built', () => {
    EventDispacher.Instance.Dispach(GEvent.BuildingOccupyStart, { ItemID: '33001', unlockCoin: 0 });
    const sound = vi.spyOn(AudioManager.Instance, 'PlaySoundEffect');
    tap('33001');
    expect([opened, sound.mock.calls]).toEqual([[], []]);
  });

  it('leaves a house that looks the other way as it was', () => {
    const building = town.TerritoryMap.FindBuildingEntityByItemID('33001')!;
    building.SetModelDirection(false);
    tap('33001');
    director.run(0.5);
    const { x, scaleX, scaleY } = building.Model.node;
    expect([x, scaleX, scaleY]).toEqual([building.node.width / 2, -1, 1]);
  });
});

it.each([
  ['33001', [], null, false],
  ['33001', [NewGuideType.Level01], null, true],
  ['33001', [], NewGuideType.Level01, true],
  // No lesson about fights is offered here.
  ['33003', [NewGuideType.Level01], null, true],
  ['33003', [], NewGuideType.Task, true],
  ['33003', [NewGuideType.Battle], null, true],
  ['33002', [], null, true],
  ['33002', [], NewGuideType.CollectCoin, false],
])('building %s after the lessons %j and during %s', (id, learned, lesson, isAllowed) => {
  AppUtils.EnaleGuide = true;
  onTestFinished(() => {
    AppUtils.EnaleGuide = false;
    pretendLesson(null);
  });
  for (const type of learned) game().GuideData.FinishGuide(type);
  pretendLesson(lesson);
  expect(mayOccupy(id)).toBe(isAllowed);
});

it.each([
  ['is taught while the reward of the first fight waits', true, false, [true, false]],
  ['is nothing new once the reward was taken', true, true, [false, true]],
  ['is skipped when the fight was lost', false, false, [false, true]],
])('the lesson after the battle %s', async (_when, isFinished, isRewarded, expected) => {
  await show(WindowID.UIMain);
  const task = { IsTaskFinished: () => isFinished, IsRewardGot: () => isRewarded };
  vi.spyOn(game().GetDataByType(SaveDataType.Task), 'GetTaskItemModelByID').mockReturnValue(task as never);
  const teach = vi.spyOn(NewGuideManager.Instance, 'TriggerGuide');
  await openTown();
  const { BattleSuccess } = NewGuideType;
  const isTaught = teach.mock.calls.some(([lesson]) => lesson === BattleSuccess);
  expect([isTaught, game().GuideData.IsCompleteByType(BattleSuccess)]).toEqual(expected);
});

it('celebrates each stage of a house', async () => {
  await openTown();
  own('33001');
  const play = vi.spyOn(EffectManager.Instance, 'CreateEffectAndDestroy');
  const celebrated = [48, 1, 1, 48, 1].map((levels) => {
    play.mockClear();
    chapter().UpgradeBuildingLevel('33001', levels);
    return play.mock.calls.map(([effect]) => effect);
  });
  expect(celebrated).toEqual([[], [EffectType.Building1], [], [], [EffectType.Building1]]);
});

describe("a building's sign", () => {
  it.each([
    ['never without luck', 0, 0, false, false],
    ['always with luck', 1, 0, false, true],
    ['not so soon again', 1, 5, false, false],
    ['not during a lesson', 1, 0, true, false],
  ])('offers to triple its coins: %s', async (_when, chance, rest, isLesson, isOffered) => {
    await openTown();
    own('33001', 50);
    system.platform = 'native';
    random.replace(() => 0);
    onTestFinished(() => {
      system.platform = 'browser';
      random.replace();
      pretendLesson(null);
    });
    vi.spyOn(ConfigManager.Instance, 'GetSettingConfigValueByID').mockReturnValue(chance);
    vi.spyOn(chapter(), 'LevelIndex', 'get').mockReturnValue(3);
    game().Coin = 0;
    game().RoleData.SetCritCoinCd(rest);
    pretendLesson(isLesson ? NewGuideType.Task : null);
    const open = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
    signOf('33001').OpBubbleBtn.emit('click');
    expect(open).toHaveBeenCalledTimes(isOffered ? 1 : 0);
    expect(chapter().GetBuildingItemModelByID('33001')!.OutputCoins.toNumber()).toBe(isOffered ? 50 : 0);
  });

  it('offers the building that waits and hides those that are not open', async () => {
    await openTown();
    const seen = ({ m_lockedUI, m_unlockedUI }: Territory_BuildingControl) => [m_lockedUI.active, m_unlockedUI.active];
    own('33001');
    expect(
      idsOfTown()
        .slice(0, 3)
        .map((id) => seen(signOf(id))),
    ).toEqual([
      [false, true],
      [true, false],
      [false, false],
    ]);
  });

  it('hands over its coins once, in one order of events', async () => {
    await openTown();
    own('33001', 120);
    const coins = game().Coin;
    const heard = hear(
      GEvent.BuildingReceiveCoins,
      GEvent.UpdateCoin,
      GEvent.CollectCoins,
      GEvent.UpdateItem,
      GEvent.ShowReceiveCoinsEft,
      GEvent.Guide_CollectionCoin,
      GEvent.HideFingerTips,
    );
    signOf('33001').ReceiveCoins();
    signOf('33001').ReceiveCoins();
    expect(heard.map(([name]) => name)).toEqual([
      'BuildingReceiveCoins',
      'UpdateCoin',
      'CollectCoins',
      'UpdateItem',
      'ShowReceiveCoinsEft',
      'Guide_CollectionCoin',
      'HideFingerTips',
    ]);
    expect(game().Coin.minus(coins).toNumber()).toBe(120);
    own('33001', 120);
    town.TerritoryMap.ReceiveBuildingControl3CoinsByID('33001');
    expect(game().Coin.minus(coins).toNumber()).toBe(480);
  });

  it('lies over those of houses further back, but under none while a hand points at it', async () => {
    await openTown();
    const highest = () => {
      const { BuildingControls } = town.TerritoryMap;
      return [...BuildingControls].sort((one, other) => other.node.zIndex - one.node.zIndex)[0].ItemID;
    };
    const front = highest();
    const [back] = [...town.TerritoryMap.BuildingControls].sort((one, other) => other.node.y - one.node.y);
    expect(front).not.toBe(back.ItemID);
    back.finger_spriteAnim.play();
    expect(highest()).toBe(back.ItemID);
    back.finger_spriteAnim.stop();
    expect(highest()).toBe(front);
  });

  it('tells name and level while a finger is on the map', async () => {
    await openTown();
    own('33001');
    chapter().UpgradeBuildingLevel('33001', 11);
    const { m_board, m_nameLabel, m_levelLabel } = signOf('33001').m_doorSign;
    const name = ConfigManager.Instance.GetConfigNameByType(ConfigType.Building, 20001, 'Name');
    expect(m_board.active).toBe(false);
    EventDispacher.Instance.Dispach(GEvent.TouchMapScrollStart);
    expect([m_nameLabel.text, m_levelLabel.text, m_board.opacity]).toEqual([name, 'lv.12', 0]);
    director.run(0.5);
    expect([m_board.active, m_board.opacity]).toEqual([true, 255]);
    EventDispacher.Instance.Dispach(GEvent.TouchMapScrollEnd);
    expect(m_board.active).toBe(false);
  });

  it('points up exactly while the next level can be paid', async () => {
    await openTown();
    own('33001');
    const price = chapter().GetBuildingItemModelByID('33001')!.GetBuildingUpgradeCost(1);
    const isPointing = (coins: BigNumber) => {
      game().Coin = coins;
      return signOf('33001').m_doorSign.m_arrow.active;
    };
    expect([isPointing(price.minus(1)), isPointing(price), isPointing(price.minus(1))]).toEqual([false, true, false]);
  });
});

describe('a double tap', () => {
  it.each([
    ['collects everything', 2, [0, 400], 0, true],
    ['has to be quick', 2, [0, 501], 0, false],
    ['waits for the town that allows it', 1, [0, 400], 0, false],
    ['does not follow coins too closely', 2, [0, 400], 2000, false],
    ['collects on after the clock was set back', 2, [0, 400], -3_600_000, true],
  ])('%s', async (_what, level, taps, lastCoins, collects) => {
    await openTown();
    own('33001', 50);
    vi.spyOn(LevelManager.Instance, 'GetLevelConfig').mockReturnValue({
      ...LevelManager.Instance.GetLevelConfig()!,
      Index: level,
    });
    const start = clock.now() + 1e6;
    const at = (time: number) => clock.replace(() => start + time);
    if (lastCoins) {
      at(-lastCoins);
      EventDispacher.Instance.Dispach(GEvent.ShowReceiveCoinsEft, { worldPos: { x: 0, y: 0 } });
    }
    const collect = vi.spyOn(town.TerritoryMap, 'ReceiveBuildingControlCoins');
    for (const time of taps) {
      at(time);
      touchInput.start(1, 375, 1250);
      touchInput.end(1, 375, 1250);
    }
    expect(collect).toHaveBeenCalledTimes(collects ? 1 : 0);
  });
});

describe('taking a building over', () => {
  const buy = (unlockCoin: number) => {
    EventDispacher.Instance.Dispach(GEvent.BuildingOccupyStart, { ItemID: '33001', unlockCoin });
  };
  const result = () => ({
    coins: game().Coin.toNumber(),
    state: chapter().GetBuildingItemModelByID('33001')!.OccupyState,
    isBuilding: GameManager.Instance.IsBuilding,
  });
  const { Occupied, Unoccupied } = TerritoryBuildOccupyState;

  beforeEach(async () => {
    await openTown();
    game().Coin = 100;
  });

  it('takes the price when the hammers rest, and opens the next building', () => {
    buy(60);
    expect(signOf('33001').node.active).toBe(false);
    expect(result()).toEqual({ coins: 100, state: Unoccupied, isBuilding: true });
    director.run(3);
    expect(result()).toEqual({ coins: 40, state: Occupied, isBuilding: false });
    expect(signOf('33001').node.active).toBe(true);
    expect(chapter().GetBulidingOpenStateByID(idsOfTown()[1])).toBe(TerritoryBuildOpenState.Locked);
  });

  it('opens nothing after the last building of the town', () => {
    for (const id of idsOfTown().slice(1)) own(id);
    const heard = hear(GEvent.UpdateBuilding, GEvent.BuildingOccupyFinish);
    buy(0);
    director.run(3);
    expect(heard).toEqual([
      ['UpdateBuilding', { ItemID: '33001' }],
      ['BuildingOccupyFinish', { ItemID: '33001' }],
    ]);
  });

  it('is done at once when the town has to go meanwhile', () => {
    buy(60);
    UIManager.Instance.DestroyWindow(WindowID.UITerritory, true);
    expect(result()).toEqual({ coins: 40, state: Occupied, isBuilding: false });
  });

  it('needs no hammers', () => {
    vi.spyOn(AudioManager.Instance, 'PlaySoundEffectTimes').mockImplementation(() => {
      throw new Error('no sound');
    });
    buy(60);
    expect(result()).toEqual({ coins: 40, state: Occupied, isBuilding: false });
  });

  it('fails when the coins went elsewhere', () => {
    buy(60);
    game().Coin = 50;
    director.run(3);
    expect(result()).toEqual({ coins: 50, state: Unoccupied, isBuilding: false });
    expect(signOf('33001').m_lockedUI.active).toBe(true);
  });

  it('takes nothing from the purse of the next town', () => {
    buy(60);
    chapter().GotoNextLevel();
    const { coins } = result();
    director.run(3);
    expect([game().Coin.toNumber(), GameManager.Instance.IsBuilding]).toEqual([coins, false]);
  });
});
