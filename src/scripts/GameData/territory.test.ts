/*
 * Tests how buildings earn coins, what heroes, stars and VIP level add to that, how buildings open
 * and rise, and how the player moves on from town to town. Each test starts from a fresh game and
 * acts on the game data or LevelManager directly. Results are read from the models, from the
 * events heard or from the stored data. Building time passes only through `OnUpdate`, so the tests
 * decide exactly how many frames a load of coins gets. After a restart the helpers look everything
 * up again, so they see what was loaded from the save.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { GEvent } from '@game/Common/GEvent';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { TownWelcome } from '@game/Managers/TownWelcome';
import { PlotManager } from '@game/Plot/PlotManager';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { leaveHost, playOn } from '@game/testing/hosts';
import { hear, newGame, restart, stored } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { BigNumber } from 'bignumber.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { SaveDataType } from './GameDataUtils';

beforeEach(() => {
  newGame();
});

const game = () => GameDataManager.Instance;
const chapter = () => game().ChapterData.GetCurrentChapter();

function building(id: number) {
  const found = chapter().GetBuildingItemModelByID(id);
  // Ends the test with the missing id instead of a less telling error on null further on.
  if (!found) throw new Error(`there is no building ${id}`);
  return found;
}

function occupied(id: number) {
  building(id).SetOccupyState(TerritoryBuildOccupyState.Occupied);
  return building(id);
}

/** Lets time pass in frames that are as long as given. */
function pass(seconds: number, frame = 0.25): void {
  // A quarter of a second is exact in binary, so the subtraction leaves no remainder that would
  // add a frame: 3.75 seconds are exactly 15 frames.
  for (let left = seconds; left > 0; left -= frame) game().OnUpdate(frame);
}

test('a building works once and waits until its coins are taken', () => {
  const heard = hear(GEvent.UpdateBuilding, GEvent.BuildingOccupyFinish, GEvent.BuildingProduceCoins);
  const teahouse = occupied(33001);
  // A load takes 4 seconds here, so this stops one frame short of it.
  pass(3.75);
  expect(teahouse.OutputCoins.toNumber()).toBe(0);
  // Time enough for several loads, yet only one event with 20 coins may follow, because the first
  // load still lies there.
  pass(20);
  expect(heard).toEqual([
    ['UpdateBuilding', { ItemID: '33001' }],
    ['BuildingOccupyFinish', { ItemID: '33001' }],
    // 10 of its level, twice for the town.
    ['BuildingProduceCoins', { ItemID: '33001', output: '20' }],
  ]);
  const received = hear(GEvent.BuildingReceiveCoins);
  expect(teahouse.ReceiveOutputCoins().toNumber()).toBe(20);
  expect(received).toEqual([['BuildingReceiveCoins', { buildingID: '33001', receiveCoins: '20' }]]);
  // Taking the coins set the building to work again, so a full load is ready after 4 more seconds.
  pass(4);
  expect(teahouse.OutputCoins.toNumber()).toBe(20);
});

test('an able hero keeps a building at work', () => {
  game().HeroData.AddHero(10002);
  game().HeroData.UpgradeHeroLevel(10002, 4);
  const teahouse = occupied(33001);
  teahouse.AssignHeroByID('10002');
  // Long enough for two loads. Below level 5 the hero doesn't start the second one, so no time is
  // left running.
  pass(8);
  expect([teahouse.IsAutoProduceCoins(), teahouse.RemainOutputCoinTime]).toEqual([false, 0]);
  // At level 5 the hero begins each load by himself; he triples the earnings.
  game().HeroData.UpgradeHeroLevel(10002);
  teahouse.ReceiveOutputCoins();
  // Three loads of 4 seconds each, which pile up without being taken: 3 * 60 = 180.
  pass(12);
  expect(teahouse.OutputCoins.toNumber()).toBe(3 * 60);
  pass(1);
  // Taking coins in the middle of a load must not start it over: one of its 4 seconds has passed,
  // so 3000 ms remain.
  teahouse.ReceiveOutputCoins();
  expect(teahouse.RemainOutputCoinTime).toBe(3000);
  teahouse.RecallHero();
  // Without the hero the building earns its plain 20 again and stops after one load, though 20
  // seconds would allow more.
  pass(20);
  expect(teahouse.OutputCoins.toNumber()).toBe(20);
});

test('one frame brings one load, however long it is', () => {
  const quick = occupied(33003);
  quick.AssignHeroByID('10002');
  // At level 3 this building needs only 500 ms, as the table below shows. Even so, a single update
  // of 2 seconds yields one load of 60 and not several.
  game().OnUpdate(2);
  expect(quick.OutputCoins.toNumber()).toBe(60);
});

/** Output, time and price by the plain formulas. */
test.each<[id: number, level: number, hero: number | null, output: BigNumber.Value, time: number, price: string]>([
  [33001, 1, null, 10 * 1 * 2, 4000, '152'],
  [33002, 2, null, 25 * 2 * 2, 6000, '404'],
  [33003, 3, null, '9e40', 500, '1e+40'],
  // Level 3 doubles the output; the hero's skills raise it by half, and halve time and price.
  [33001, 1, 10001, 10 * 1 * 2 * 2 * 1.5, 2000, '76'],
  // The hero's skills have no effect in a herb shop.
  [33002, 2, 10001, 25 * 2 * 2 * 2, 6000, '404'],
])('building %i of level %i with hero %s', (id, level, hero, output, time, price) => {
  // The player owns the hero in every row, but only some rows assign him. The rows with null thus
  // show that a hero who isn't assigned changes nothing.
  game().HeroData.AddHero(10001);
  game().HeroData.UpgradeHeroLevel(10001, 3);
  const model = occupied(id);
  model.Level = level;
  if (hero) model.AssignHeroByID(hero);
  // Both sides go through BigNumber, so 9e40 reads '9e+40' on either side and no digits are lost
  // in a plain number.
  expect(model.GetBuildingOutput().toString()).toBe(new BigNumber(output).toString());
  expect(model.GetBuildingWorkTime()).toBe(time);
  expect(model.GetBuildingUpgradeCost(level).toString()).toBe(price);
});

test('stars and VIP level earn more', () => {
  // Replaces the game from `beforeEach`, since the VIP level has to be in the save from the start.
  newGame({ Shop: { VipID: 76002 } });
  game().HeroData.UpgradeHeroStar(10002);
  const teahouse = occupied(33001);
  teahouse.AssignHeroByID(10002);
  // The bonuses multiply instead of adding up: 20 * 1.5 * 4 = 120.
  expect(teahouse.GetBuildingOutput().toNumber()).toBe(10 * 2 * 1.5 * 4);
});

test('what a building earned is saved a little later, and it goes on after a restart', () => {
  const device = newGame();
  occupied(33001);
  pass(4);
  // Writes what is still waiting and then empties the list, so that only later writes are counted.
  game().flush();
  device.written = [];
  pass(2.5);
  // A flush alone doesn't bring the coins to the save. They are still held back 2.5 seconds after
  // the load and are written by 3.5 seconds, which keeps a working building from saving at each
  // load.
  game().flush();
  expect(device.written).toEqual([]);
  pass(1);
  game().flush();
  expect(device.written).toEqual(['Chapter']);
  restart();
  expect(building(33001).OutputCoins.toNumber()).toBe(20);
  expect(building(33001).OccupyState).toBe(TerritoryBuildOccupyState.Occupied);
});

test('towns are stored as they always were', () => {
  expect(stored('Chapter')).toMatchObject({ ChapterID: '3101', IsUpLevelMax: false });
  const { ChapterList } = stored('Chapter') as { ChapterList: Record<string, object> };
  // The whole object is compared, so a field that is added, dropped or renamed fails here. Saves
  // of players have this shape; note that the coins are kept as a string.
  expect(ChapterList[3102]).toEqual({
    Key_Buildings: 'Buildings',
    Key_MainTasks: 'MainTasks',
    ItemID: '3102',
    Buildings: {
      33006: {
        ItemID: '33006',
        Level: 1,
        OpenState: 2,
        OccupyState: 1,
        AssignHero: null,
        OutputCoins: '0',
        LastOutputCoinTime: 0,
        RemainOutputCoinTime: 0,
        m_saveOutputCounter: 0,
        m_outputDirty: false,
      },
    },
    LevelID: 32003,
    EnterLevelTime: 0,
    ChapterMainProgress: 0,
    ChapterMainTarget: 0,
  });
});

test('buildings open one after the other, and some open a place in the line-up', () => {
  const lineup = () => game().GetDataByType(SaveDataType.Fight);
  const states = () => [33001, 33002, 33003].map((id) => building(id).OpenState);
  const { Locked, NotOpen, Unlocked } = TerritoryBuildOpenState;
  expect(states()).toEqual([Locked, NotOpen, NotOpen]);
  occupied(33001);
  // Occupying a building doesn't open the next one by itself; this call does, and it returns the
  // id of the building it opened.
  expect(chapter().OpenNextLevelBuilding()).toBe('33002');
  expect(states()).toEqual([Unlocked, Locked, NotOpen]);
  occupied(33002);
  // The game ended before the next building opened.
  restart();
  // Loading makes up for the step that was left out: 33002 is occupied, so 33003 has moved from
  // NotOpen to Locked.
  expect(states()).toEqual([Unlocked, Unlocked, Locked]);
  expect([0, 1, 2, 3].map((place) => lineup().IsHeroFightPosLock(place))).toEqual([false, false, false, true]);
  expect(stored('Fight')).toMatchObject({ UnlockFightPosList: [true, true, true] });
});

test('a building rises to the highest level there is', () => {
  const heard = hear(GEvent.BuildingLevelUp);
  chapter().UpgradeBuildingLevel(33001, 2);
  // The first call already went from 1 to 3, the highest level. This one may neither raise the
  // building nor send a second event.
  chapter().UpgradeBuildingLevel(33001);
  expect(heard).toEqual([['BuildingLevelUp', { ItemID: '33001', oldLevel: 1, Level: 3 }]]);
  expect(TerritoryUtils.MaxBuildingLevel).toBe(3);
});

test('the road leads from town to town', () => {
  TownWelcome.Instance.Init();
  const levels = LevelManager.Instance;
  const events = vi.spyOn(DataStatisticsManager.Instance, 'AfEvent');
  const story = vi.spyOn(PlotManager.Instance, 'TriggerByLevelID');
  const heard = hear(GEvent.PassLevel, GEvent.PassChapter, GEvent.UpdateCoin, GEvent.HideAllFingerTips);
  // The hero is assigned in the first town so that the check further down can show that he is free
  // in the next one.
  occupied(33001).AssignHeroByID('10002');

  expect(levels.NextLevel()).toBe(true);
  expect([levels.LevelID, levels.LevelIndex, chapter().ChapterMainTarget]).toEqual([32002, 2, 1]);
  expect([game().Coin.toNumber(), chapter().IsHeroAssignedBuilding(10002)]).toEqual([50, false]);
  expect(building(33004).OpenState).toBe(TerritoryBuildOpenState.Locked);
  expect(events).toHaveBeenCalledWith('主线关卡相关', 'act_stage_1_finish', undefined, true);
  expect(story).toHaveBeenCalledWith(32002, 1);

  // 32002 is the last level of its chapter. NextLevel refuses and leaves the player there; only
  // NextChapter leads on to 32003.
  expect([levels.NextLevel(), levels.LevelID]).toEqual([false, 32002]);
  expect([levels.NextChapter(), levels.ChapterIndex, levels.LevelID]).toEqual([true, 2, 32003]);
  expect(game().Coin.toNumber()).toBe(900);
  expect(levels.NextChapter()).toBe(false);
  // The order counts as well: coins change before the move is announced. The first step takes 50
  // of 100 coins, the second adds 850 to the remaining 50. The two refused moves leave no event.
  expect(heard).toEqual([
    ['UpdateCoin', { newValue: '50', addValue: '-50' }],
    ['PassLevel', { chapterID: '3101', newLevelID: '32002' }],
    ['HideAllFingerTips'],
    ['UpdateCoin', { newValue: '900', addValue: '850' }],
    ['PassChapter'],
    ['HideAllFingerTips'],
  ]);
  restart();
  expect([LevelManager.Instance.ChapterID, LevelManager.Instance.LevelID]).toEqual([3102, 32003]);
});

test.each([
  ['WeiChat', ['uploadLevel 2', 'uploadScore 40']],
  ['app', []],
] as const)('friends on the host %s hear how far the player is', (place, messages) => {
  playOn(place);
  const post = vi.spyOn(AppPlatformManager.Instance, 'PostMessage').mockImplementation(() => {});
  game().UserData.UserNickname = '阿青';
  game().AddItem(ItemGoodsType.ArenaPoint, 40);
  LevelManager.Instance.NextLevel();
  LevelManager.Instance.PostUploadScoreMessage();
  const heard = post.mock.calls.map(([data]) => data as unknown as Record<string, unknown>);
  expect(heard.map(({ message, Level, score }) => `${message} ${Level ?? score}`)).toEqual(messages);
  // `every` is true for an empty list, so this also holds for the app, which sends no messages.
  expect(heard.every(({ OpenData }) => (OpenData as { nickName: string }).nickName === '阿青')).toBe(true);
  leaveHost();
});

test.each([
  ['a hero', 10004, () => game().HeroData.GetHeroNumByID(10004)],
  ['keys', 410004, () => game().GetItemNum(410004)],
])('a town greets with %s, even if no window can show it', (_, EnterLevelRewardType, count) => {
  const gift = { EnterLevelRewardType, EnterLevelRewardNum: 2 };
  const towns = smallWorld.Level as Record<string, object>;
  // Spreading copies the tables on the way down to level 32002, so the gift doesn't leak into the
  // shared tables of other tests.
  newGame({}, { ...smallWorld, Level: { ...towns, 32002: { ...towns[32002], ...gift } } });
  TownWelcome.Instance.Init();
  const story = vi.spyOn(PlotManager.Instance, 'TriggerByLevelID');
  LevelManager.Instance.NextLevel();
  expect(count()).toBe(2);
  // The story of the new town has to begin once, even though no window showed the gift.
  expect(story).toHaveBeenCalledOnce();
});

test('map entities get ids of their own range', () => {
  // Each read of this property draws the next id. After 40000 it starts over at 30001, so ids
  // repeat after 10000 draws. The first value holds only while nothing earlier in the run has
  // drawn one.
  const ids = Array.from({ length: 10001 }, () => TerritoryUtils.PasserUIDCounter);
  expect([ids[0], ids[9999], ids[10000]]).toEqual([30001, 40000, 30001]);
  expect(TerritoryUtils.GetSmallBuildingResPath(33001)).toBe('teahouse');
  expect(TerritoryUtils.GetBuildingResPath(33001)).toBe('Map/MapCommon/tea');
});
