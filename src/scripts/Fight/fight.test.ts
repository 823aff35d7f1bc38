import { Chronicle } from '@balance/fights/Chronicle';
import { buildPackage, type ConfigPackage } from '@content/package';
import { random } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { newGame } from '@game/testing/newGame';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EmbattleManager } from '../deeds/EmbattleManager';
import { guardPower } from '../GameData/lineups';
import { FightMode } from '../rules/FightMode';
import { BattleManager } from './BattleManager';
import { fightOut } from './fightOut';

/** A building with two guards. */
const HOUSE = 33005;
const house = { levelBuildingID: HOUSE, levelID: 32002, chapterID: 3101 };

let tables: ConfigPackage;
const battle = () => BattleManager.Instance;
const rules = () => battle().GetFightLogic();
const stateOf = (id: number) => {
  const building = GameDataManager.Instance.ChapterData.GetCurrentChapter().GetBuildingItemModelByID(id);
  return TerritoryBuildOccupyState[building!.OccupyState];
};
const start = () => EventDispacher.Instance.Dispach(GEvent.StartFight);

/** Records the calls to the windows around the fight; none of them ever opens. */
function watchWindows() {
  const windows = { open: vi.fn(), refuse: vi.fn(), offerHelp: vi.fn(), finishChapter: vi.fn(), show: vi.fn() };
  battle().windows = windows;
  return windows;
}

beforeEach(() => {
  tables = buildPackage();
  newGame({}, tables);
  const game = GameDataManager.Instance;
  for (const place of [0, 1, 2, 3, 4]) game.GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(place);
  // Each of them has an art that is announced.
  for (const id of [10001, 10002, 10006, 10009, 10010]) {
    game.HeroData.AddHero(id);
    game.HeroData.UpgradeHeroLevel(id, 20);
  }
});

it('the house is the player’s when its last guard falls, long before the dialog', () => {
  const { show } = watchWindows();
  battle().EnterFightMode(FightMode.Occupy, house);
  start();
  while (rules()?.IsOn) battle().OnUpdate(0.05);
  expect([stateOf(HOUSE), show.mock.calls]).toEqual(['Occupied', []]);
  for (let frame = 0; frame < 21; frame++) battle().OnUpdate(0.05);
  expect(show).toHaveBeenCalledExactlyOnceWith(WindowID.UIFightWinDialog, expect.anything());
});

it('a frame that takes too long does not move the fight, but the result comes in time', () => {
  const { show } = watchWindows();
  battle().EnterFightMode(FightMode.Occupy, house);
  start();
  battle().OnUpdate(0.5);
  expect([rules()?.IsPlaying, battle().FightTime]).toEqual([true, 0]);
  while (rules()?.IsOn) battle().OnUpdate(0.05);
  battle().OnUpdate(0.5);
  expect(show).not.toHaveBeenCalled();
  battle().OnUpdate(0.6);
  expect(show).toHaveBeenCalledOnce();
});

it('is fought to its end on a phone that never draws ten frames a second', () => {
  battle().EnterFightMode(FightMode.Occupy, house);
  start();
  for (let frame = 0; frame < 1000 && rules()?.IsOn; frame++) battle().OnUpdate(0.15);
  expect(rules()?.GetFSMState()).toBe('Win');
});

it('the statistics hear what both sides could do, also of those who fell', () => {
  const report = vi.spyOn(DataStatisticsManager.Instance, 'RepoetFightOccupy');
  expect(fightOut(FightMode.Occupy, house)).toBe('Win');
  const [facts] = report.mock.lastCall!;
  expect(facts).toMatchObject({ ...{ building: HOUSE, level: 32002, chapter: 3101 }, result: 'Victory', monsterHP: 0 });
  expect(facts.monsterScore).toBe(guardPower(tables.LevelBuilding[HOUSE]));
  expect(facts.playerScore).toBe(EmbattleManager.Instance.TotalPower);
});

it('a player who leaves a fight that is won keeps the building and sees no dialog', () => {
  const { show } = watchWindows();
  battle().EnterFightMode(FightMode.Occupy, house);
  start();
  while (rules()?.IsOn) battle().OnUpdate(0.05);
  battle().Clear();
  for (let frame = 0; frame < 40; frame++) battle().OnUpdate(0.05);
  expect([stateOf(HOUSE), show.mock.calls, FightMode[battle().FightMode]]).toEqual(['Occupied', [], 'None']);
});

describe('a fight is the same', () => {
  /** Every blow of the fight, and the next random number after it. */
  function course(speed: number, framesPerSecond: number, isWatched = true): [lines: string[], next: number] {
    random.seed(7);
    const chronicle = new Chronicle();
    battle().stage = isWatched ? chronicle : null;
    battle().FightSpeed = speed;
    battle().EnterFightMode(FightMode.Hubiao, { levelID: 34040 });
    start();
    while (rules()?.IsOn) battle().OnUpdate(1 / framesPerSecond);
    battle().stage = null;
    battle().Clear();
    return [chronicle.lines, random.next()];
  }

  it('at every speed, at every frame rate and in the dark', () => {
    const [lines, next] = course(2, 60);
    expect(lines.some((line) => line.includes('***'))).toBe(true);
    expect(course(6, 60)).toEqual([lines, next]);
    expect(course(2, 20)).toEqual([lines, next]);
    expect(course(6, 11)).toEqual([lines, next]);
    expect(course(4, 30, false)[1]).toBe(next);
  });
});

it('an announcement takes the player as long at every speed, and the field waits', () => {
  const lengths = [2, 6].map((speed) => {
    battle().FightSpeed = speed;
    battle().EnterFightMode(FightMode.Occupy, house);
    start();
    const until = (isOver: () => boolean) => {
      let seconds = 0;
      for (; !isOver() && seconds < 60; seconds += 0.01) battle().OnUpdate(0.01);
      return seconds;
    };
    until(() => battle().skills.CurSkillFeature !== null);
    const [before, art] = [battle().FightTime, battle().skills.CurSkillFeature];
    const seconds = until(() => battle().skills.CurSkillFeature !== art);
    expect(battle().FightTime - before).toBeLessThan(0.03);
    return seconds - art!.seconds;
  });
  for (const difference of lengths) expect(Math.abs(difference)).toBeLessThan(0.03);
});

it('a guard who is missing in the tables is left out, and the others fight', () => {
  delete tables.Monster[tables.LevelBuilding[HOUSE].Monster2ID as number];
  expect(battle().EnterFightMode(FightMode.Occupy, house)).toBe(true);
  expect([rules()?.EnemyDataList.length, battle().actors.FindEnemyByPID(0) !== null]).toEqual([1, true]);
});

const guard = () => tables.LevelBuilding[HOUSE];
it.each<[string, () => void]>([
  ['nobody guards the house', () => Object.assign(guard(), { Monster1ID: '', Monster2ID: '' })],
  ['its guard is unknown', () => void delete tables.Monster[guard().Monster1ID as number]],
  ['his level is', () => void delete tables.MonsterLevelUp[guard().Monstet1Level as number]],
  ['his strike is', () => void delete tables.SkillAttack[guard().Monster1ID as number]],
])('there is no fight when %s', (_, breakTables) => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { refuse } = watchWindows();
  guard().Monster2ID = '';
  breakTables();
  expect(battle().EnterFightMode(FightMode.Occupy, house)).toBe(false);
  expect([FightMode[battle().FightMode], battle().actors.all]).toEqual(['None', []]);
  expect(refuse).toHaveBeenCalledOnce();
  expect(error).toHaveBeenCalled();
});

it('ends even if all keep healing each other', () => {
  const healers = [10037, 10053, 10007, 10002, 10029];
  const rival = Object.fromEntries(
    healers.flatMap((id, place) => [
      [`Hero${place + 1}ID`, id],
      [`Hero${place + 1}Star`, 1111],
      [`Hero${place + 1}Level`, 20],
    ]),
  );
  tables.PVPLunJian[84001] = { ...tables.PVPLunJian[84001], ...rival };
  // Much stronger healings, so that neither side can win.
  for (const buff of Object.values(tables.Buff)) if (buff.BuffEffectType === 8) buff.BuffValue *= 100;
  const lineup = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
  for (const id of healers) GameDataManager.Instance.HeroData.AddHero(id);
  lineup.FightHerosInited = true;
  lineup.FightingHeros = healers.map(String);
  const opponentData = {
    ...GameDataManager.Instance.GetDataByType(SaveDataType.Arena).Opponents[0],
    opponentID: '84001',
  };
  expect(fightOut(FightMode.Arena, { arenaRank: 830001, opponentData })).toMatch(/Win|Fail/);
});

describe('the line-up', () => {
  const lineup = () => EmbattleManager.Instance.GetHerosInFight().map(({ ItemID }) => Number(ItemID) - 10000);
  const record = () => GameDataManager.Instance.GetDataByType(SaveDataType.Fight);

  it('keeps whom the player has chosen, and fills free places with the strongest until all have been filled', () => {
    newGame({}, tables);
    const { HeroData } = GameDataManager.Instance;
    for (const place of [0, 1, 2]) record().SetHeroFightPosUnlock(place);
    const init = () => {
      EmbattleManager.Instance.Init();
      return lineup();
    };
    // Heroes of equal strength stand in the order of their ids.
    for (const id of [10008, 10006, 10013, 10014]) HeroData.AddHero(id);
    expect(init()).toEqual([6, 8, 13]);
    EmbattleManager.Instance.SwapFightHeroPos(0, 2);
    HeroData.UpgradeHeroLevel(10014, 9);
    expect(init()).toEqual([13, 8, 6]);
    EmbattleManager.Instance.SetHeroExitFight('10008');
    expect(init()).toEqual([13, 14, 6]);
    for (const place of [3, 4]) record().SetHeroFightPosUnlock(place);
    HeroData.AddHero(10017);
    expect(init()).toEqual([13, 14, 6, 8, 17]);
    EmbattleManager.Instance.SetHeroExitFight('10008');
    expect(init()).toEqual([13, 14, 6, 17]);
  });

  it('is changed on the field as well, and fought with as it stands', () => {
    battle().EnterFightMode(FightMode.Occupy, house);
    const field = () =>
      [0, 1, 2, 3, 4].map((place) => Number(battle().actors.FindHeroByPID(place)?.ItemID ?? 10000) - 10000);
    const [first, second] = field();
    EmbattleManager.Instance.SetHeroExitFightByPID(0);
    expect(field().slice(0, 2)).toEqual([0, second]);
    EmbattleManager.Instance.SwapFightHeroPos(1, 0);
    expect(field().slice(0, 2)).toEqual([second, 0]);
    expect(EmbattleManager.Instance.SetHeroGoFight(String(10000 + first))).toBe(true);
    expect(EmbattleManager.Instance.SetHeroGoFight(String(10000 + first))).toBe(false);
    expect(field().slice(0, 2)).toEqual([second, first]);
    expect(lineup()).toEqual(field());
  });

  it('does not fight without heroes', () => {
    for (const place of [0, 1, 2, 3, 4]) EmbattleManager.Instance.SetHeroExitFightByPID(place);
    record().FightHerosInited = true;
    record().FightingHeros.fill(null);
    expect(fightOut(FightMode.Occupy, house)).toBeNull();
  });
});
