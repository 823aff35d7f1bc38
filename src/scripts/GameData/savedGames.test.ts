/*
 * Starts the game from saves that are whole, partly unknown or damaged, and checks what the player
 * still owns and what is written back. A test hands its save to `newGame`, sometimes with tables
 * of its own, lets some seconds pass where they matter, and then compares the live records or
 * their stored form. One complete save serves several tests, so the code that damages saves works
 * on a clone of it. The last test draws its damage from a seeded generator, so that a failing
 * round comes again.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { onError, random, system } from '@engine';
import { renewSeason } from '@game/deeds/pass';
import { TaskManger } from '@game/Managers/TaskManger';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';
import { newGame, restart, setClock, stored } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameDataManager } from './GameDataManager';

const NOON = '2026-05-04 12:00';
/**
 * A stamp of another calendar day than the clock's, for values that have to survive although they
 * are old.
 */
const YESTERDAY = new Date('2026-05-03 12:00').getTime();

// One test moves the clock by years, so each test sets it anew.
beforeEach(() => setClock(NOON));

/**
 * Looks the instance up at each call, so that no test goes on with the one from before a restart.
 */
const game = () => GameDataManager.Instance;

/** Every kind of value that the records have ever stored, in the form in which they stored it. */
const SAVED = new Date(NOON).getTime();
/**
 * The types matter as much as the values, because a match tells '3101' from 3101. Coin has 25
 * significant digits, more than a number can hold, so a detour through a number would show. Stamps
 * beside daily counts are SAVED, the day of the clock: a stamp of yesterday would renew those
 * counts at the start, and they would not be written back as found.
 */
const savedGame: Record<string, object> = {
  Player: {
    UserAccount: { account: 'aB3dE6gH', password: '1234abcd' },
    FirstLoginTime: YESTERDAY,
    OfflineTime: YESTERDAY,
    UnlockTipsID: 830004,
    Language: 3,
    UserAvatar: '880002',
  },
  Role: {
    Coin: '1.234567890123456789012345e+30',
    YuanBao: '20.5',
    Diamond: 8,
    TotalCostDiamond: 5,
    SaveDate: SAVED,
    OnlineReceiveTimes: 2,
    OfflineReceiveTimes: 1,
    IsRemark: true,
    critCoinCd: 30,
  },
  Audio: { EnablePlayMusic: 2, EnablePlaySoundEffect: 1 },
  Level: {
    SaveDate: SAVED,
    PassLevelCount: 2,
    LevelID: 32002,
    TotalScore: 7,
    LevelDataMap: { 32002: { ID: 32002, Times: 2, Star: 3, RecordTime: YESTERDAY, RewardReceived: true } },
  },
  Chapter: {
    IsUpLevelMax: true,
    ChapterID: '3101',
    ChapterList: {
      3101: {
        Key_Buildings: 'Buildings',
        Key_MainTasks: 'MainTasks',
        ItemID: '3101',
        LevelID: '32002',
        EnterLevelTime: YESTERDAY,
        ChapterMainProgress: 1,
        ChapterMainTarget: 1,
        Buildings: {
          33004: {
            ItemID: '33004',
            Level: 3,
            OpenState: 3,
            OccupyState: 2,
            AssignHero: '10001',
            OutputCoins: '4.5e+40',
            LastOutputCoinTime: YESTERDAY,
            RemainOutputCoinTime: 1250.5,
            m_saveOutputCounter: 0,
            m_outputDirty: false,
          },
        },
      },
    },
  },
  Item: { itemList: { 410004: 7 }, itemTotalList: { 410004: 12 }, Key_SaveDate: SAVED },
  Task: {
    TaskList: {
      8100201: {
        UID: 10007,
        ItemID: '8100201',
        TaskType: 1,
        poolIndex: 0,
        progress: '9.9e+24',
        target: '1e+25',
        isRewardGot: false,
        TaskCountUnlock: 2,
        StartTime: YESTERDAY,
        isShowed: true,
      },
    },
  },
  AD: { ADData: { 0: { type: 0, DailyADCnt: 4, TotalADCnt: 9, LastADTime: SAVED } } },
  RecordScreen: { recordUIPropTime: SAVED, recordNumForUIProp: 2 },
  Plot: { DataList: { 820100: true } },
  Hero: {
    SaveDate: SAVED,
    DataList: {
      10001: {
        HeroID: '10001',
        HeroNum: 4,
        HeroState: 1,
        HeroStarID: 1102,
        HeroLevel: 33,
        SkillList: { 1: { SkillID: 50002, InitSkillID: 50001, SkillLevel: 2, SkillIndex: 1 } },
      },
    },
  },
};

test.each(Object.entries(savedGame))('the record "%s" is written back as it was found', (key, body) => {
  newGame(savedGame);
  // Has the records write themselves before the comparison, which could otherwise meet the very
  // text that `newGame` was given.
  game().SaveAll();
  expect(stored(key)).toMatchObject(body);
});

// The unknown fields stand at several depths: in a record (Later), in an entry (Skin, Weather) and
// in a building inside a chapter (Roof). A record that stored only the fields it knows would drop
// them with its first save.
test('what this version does not know stays in the saved game', () => {
  newGame({
    Shop: { DataList: { 71005: { ItemID: '71005' } }, VIPScore: 4 },
    Sign: { FirstEnterTime: 12 },
    Hero: { Later: 1, DataList: { 10001: { HeroNum: 2, Skin: 'red' } } },
    Chapter: { Later: 2, ChapterList: { 3101: { Weather: 'rain', Buildings: { 33001: { Roof: 'straw' } } } } },
  });
  game().SaveAll();
  expect(stored('Shop')).toMatchObject({ DataList: { 71005: { ItemID: '71005' } }, VIPScore: 4 });
  expect(stored('Sign')).toMatchObject({ FirstEnterTime: 12 });
  expect(stored('Hero')).toMatchObject({ Later: 1, DataList: { 10001: { HeroNum: 2, Skin: 'red' } } });
  expect(stored('Chapter')).toMatchObject({
    Later: 2,
    ChapterList: { 3101: { Weather: 'rain', Buildings: { 33001: { Roof: 'straw' } } } },
  });
});

// One wrong time lies after all stamps of the save and the other before them, so both a jump ahead
// and a jump back are met, each with a restart.
test.each(['2031-01-01 00:00', '2019-12-31 23:59'])('nothing is lost when the clock is set to %s and back', (wrong) => {
  newGame(savedGame);
  // `toFixed` gives every digit of the coins, so that even the loss of a single one among 1.2e30
  // is seen.
  const owned = () => [game().Coin.toFixed(), game().GetItemNum(410004), game().HeroData.GetHeroNumByID(10001)];
  const before = owned();
  for (const time of [wrong, NOON]) {
    setClock(time);
    restart();
    // A little more than a second, because the records hear of a second only when more than one
    // has passed.
    game().OnUpdate(1.1);
    // The save holds 2 and 1. They become 12 and 3 even when the clock stands before the saved
    // date, so a different day is enough to renew them, not just a later one.
    expect([game().RoleData.OnlineReceiveTimes, game().RoleData.OfflineReceiveTimes]).toEqual([12, 3]);
    expect(game().SignData.GetCurrDay()).toBeGreaterThan(0);
    game().SaveAll();
  }
  expect(owned()).toEqual(before);
});

test('a player whose coins or heroes are lost can still go on', () => {
  // The second town, which a hero joins, without any building.
  const first = { ...smallWorld.Level![32001], StartCoin: 500 };
  // The reward for entering this town is hero 10002, three times. It is the way back for a player
  // without heroes.
  const second = { ...smallWorld.Level![32002], EnterLevelRewardType: 10002, EnterLevelRewardNum: 3 };
  const tables = { ...smallWorld, Level: { ...smallWorld.Level, 32001: first, 32002: second } };
  newGame({ Chapter: { ChapterList: { 3101: { LevelID: '32002' } } }, Role: 'lost', Hero: 'lost' }, tables);
  // 500 is the StartCoin given to town 32001 above, and 3 the reward number of town 32002, where
  // the player stands.
  expect([game().Coin.toNumber(), game().HeroData.GetHeroNumByID(10002)]).toEqual([500, 3]);
  // With a building the player needs no coins, and with a hero no other one.
  newGame({ ...savedGame, Role: { ...savedGame.Role, Coin: '1' } }, tables);
  // A single coin stays a single coin, since house 33004 is owned, and hero 10001 keeps the reward
  // from being given again.
  expect([game().Coin.toNumber(), game().HeroData.GetHeroNumByID(10002)]).toEqual([1, 0]);
});

test('a player whose town is lost goes on in the town of his latest tasks', () => {
  newGame({ ...savedGame, Chapter: '{"ChapterID":"31' });
  TaskManger.Instance.Init();
  const town = game().ChapterData.GetCurrentChapter();
  // The town and its task come from the Task record, which is intact. The progress was stored in
  // the lost record, so it starts at 0 instead of the saved 1.
  expect([town.LevelID, town.ChapterMainProgress, town.GetCurrentLevelTasks()]).toEqual(['32002', 0, ['8100201']]);
  expect(game().Coin.isGreaterThanOrEqualTo(town.FirstCoins)).toBe(true);
});

test('impossible values are read as the nearest possible ones', () => {
  const house = { ItemID: '33004', OccupyState: 2, Level: 2.5, RemainOutputCoinTime: 9e9 };
  const hero = { HeroNum: -5, HeroLevel: 12.5 };
  newGame({
    Role: { Diamond: '1e400', critCoinCd: 9e9 },
    Item: { itemList: { 410004: -7 } },
    Hero: { DataList: { 10001: hero } },
    Chapter: { ChapterList: { 3101: { LevelID: '32002', Buildings: { 33004: house } } } },
    Task: { TaskList: { 8100201: { ItemID: '8100201', progress: '5' } } },
  });
  TaskManger.Instance.Init();
  // Adding one shows what the negative counts were read as: -7 items and -5 heroes count as 0 and
  // end as 1. Had they been kept, the sums would be -6 and -4.
  game().AddItem(ItemGoodsType.Item, 1, 410004);
  game().HeroData.AddHero(10001);
  const { Level, RemainOutputCoinTime } = game().ChapterData.GetBuildingData(3101, 33004)!;
  // Fractions are cut, 12.5 to 12 and 2.5 to 2, and too large values stop at a limit: '1e400',
  // which is infinite as a number, at the largest safe integer, and 9e9 at 60 or 4000. A task with
  // progress but no target must not count as finished.
  expect({
    yuanbao: game().Yuanbao,
    rest: game().RoleData.GetCritCoinCd(),
    items: game().GetItemNum(410004),
    hero: [game().HeroData.GetHeroNumByID(10001), game().HeroData.GetHeroLevelByID(10001)],
    house: [Level, RemainOutputCoinTime],
    isTaskDone: TaskManger.Instance.IsTaskFinished(8100201),
  }).toEqual({
    yuanbao: Number.MAX_SAFE_INTEGER,
    rest: 60,
    items: 1,
    hero: [1, 12],
    house: [2, 4000],
    isTaskDone: false,
  });
});

test('a season and a fight end with whatever is stored', () => {
  const tables = buildPackage();
  newGame(
    {
      BattlePass: { Level: 1e12, Exp: 1e12, OpenSeasonTime: YESTERDAY - 30 * 86_400_000 },
      Hero: { DataList: { 10001: { HeroNum: 1, HeroLevel: 1e12 } } },
    },
    tables,
  );
  system.platform = 'native';
  const before = game().Yuanbao;
  // The spy still calls the real method. It has to be in place before the season is renewed, as it
  // counts the payments made there.
  const give = vi.spyOn(game(), 'AddItem');
  expect(renewSeason().length).toBeGreaterThan(100);
  // The comparison with the earlier amount also fails for NaN, which is what careless sums with
  // huge values may end in.
  expect([game().BattlePassData.Exp, game().Yuanbao >= before]).toEqual([0, true]);
  // Experience beyond the last level is paid at once, however much there is.
  expect(give.mock.calls.length).toBeLessThan(400);
  system.platform = 'browser';
  const highest = Math.max(...Object.values(tables.HeroStar).map(({ MaxLevel }) => MaxLevel));
  expect(game().HeroData.GetHeroLevelByID(10001)).toBe(highest);
});

/**
 * Besides wrong types there are numbers that pass a type check and still do harm, such as 1e300,
 * and texts that turn into NaN or infinity. The lists and objects are cloned when used, because a
 * later blow may strike inside them.
 */
const JUNK = [null, 0, -1, 1.5, 1e300, 99999, 'x', '', '12', 'NaN', '1e400', [], {}, [1], { a: 1 }, true, false];

/** Every value in a saved game, of any size, with the object that holds it. */
const places = (part: object): [holder: Record<string, unknown>, key: string][] =>
  Object.entries(part).flatMap(([key, value]) => [
    [part as Record<string, unknown>, key],
    ...(value !== null && typeof value === 'object' ? places(value) : []),
  ]);

/** Replaces or removes one of them. */
function damage(save: object): void {
  // Needs a list that isn't empty. The save has 11 records and takes at most 10 blows, each of
  // which removes one at most, so something is left to choose from.
  const oneOf = <T>(list: readonly T[]): T => list[Math.floor(random.next() * list.length)];
  const [holder, key] = oneOf(places(save));
  // One blow in five removes the value. The order of the draws is part of the sequence: another
  // order gives other saves in all later rounds.
  if (random.next() < 0.2) delete holder[key];
  else holder[key] = structuredClone(oneOf(JUNK));
}

test('whatever is wrong in a saved game, the player can go on', () => {
  random.seed(11);
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Finds the first locked building anew at each call, or undefined when there is none, which ends
  // the loop below.
  const waiting = () =>
    game().ChapterData.GetCurrentChapter().GetBuildingsByState(TerritoryBuildOpenState.Locked).at(0);
  const failures: string[] = [];
  // The console is silenced, so errors that reach the engine's handler are collected here and fail
  // the round.
  onError((error, where) => failures.push(`${where}: ${error}`));
  for (let round = 0; round < 500; round++) {
    const save = structuredClone(savedGame);
    // Counts down to 0 inclusive: round 0 strikes once, round 9 ten times, and round 10 once
    // again.
    for (let blows = round % 10; blows >= 0; blows--) damage(save);
    newGame(save);
    TaskManger.Instance.Init();
    for (let second = 0; second < 5; second++) game().OnUpdate(1.1);
    game().SaveAll();
    const town = game().ChapterData.GetCurrentChapter();
    // Tasks are finished by their place in the list, hence `keys()` and not the IDs.
    for (const place of town.GetCurrentLevelTasks().keys()) town.FinishTask(place);
    for (let next = waiting(); next; next = waiting()) {
      next.SetOccupyState(TerritoryBuildOccupyState.Occupied);
      town.OpenNextLevelBuilding();
    }
    // The save stands on both sides and can't make a difference. It is there to be seen in the
    // report when another value fails.
    expect({
      failures,
      isFinished: town.IsChapterMainProgressFinished(),
      isBuilt: town.GetBuildingsByState(TerritoryBuildOpenState.NotOpen).length === 0,
      isOccupied: Object.values(town.Buildings).every(({ OccupyState }) => OccupyState === 2),
      hasIncome: town.IncomePerSecond.isGreaterThan(0),
      save,
    }).toEqual({ failures: [], isFinished: true, isBuilt: true, isOccupied: true, hasIncome: true, save });
  }
  // Takes the handler away, so that errors of later tests don't land in this list.
  onError(undefined);
  vi.restoreAllMocks();
});
