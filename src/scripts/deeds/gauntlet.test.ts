import { modes } from '@content/economy/modes';
import { buildPackage } from '@content/package';
import { system } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import type { FightWindows } from '@game/Fight/FightWindows';
import { ActorUtils } from '@game/GameData/ActorUtils';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ActorType, ChallengeType } from '@game/rules/FightUtils';
import { newGame, restart, setClock } from '@game/testing/newGame';
import type { FightResultData } from '@game/ui/UIFight/fightResult';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { EmbattleManager } from './EmbattleManager';
import {
  type Course,
  canHeal,
  challengeOf,
  chapterIdOf,
  chapterRow,
  fightersOf,
  healTeam,
  mayEnter,
  mayJoin,
  patientsOf,
  recordOf,
  reviveFallen,
  reviveHero,
  revivePrice,
  stagesWon,
  WULIN,
  whyNoEntry,
  whyNoRevive,
} from './gauntlet';

const tables = buildPackage();
const game = () => GameDataManager.Instance;
const battle = () => BattleManager.Instance;
const INNER = challengeOf(ChallengeType.Internal);
/** Three heroes of the inner school, and one of the outer. */
const [LIN, UMBRA, BELLY, FLAG] = ['10001', '10002', '10004', '10005'];
const full = (id: string) =>
  ActorUtils.CalculateHeroHp(game().HeroData.GetHeroLevelByID(id), game().HeroData.GetHeroStarByID(id));

/** The windows that the fight has opened. */
let shown: { id: WindowID; data: FightResultData }[];
let chaptersDone: number;

function enter(course: Course): void {
  const chapterID = chapterIdOf(course);
  const levelID = chapterRow(course, chapterID)!.StartID + stagesWon(course);
  battle().windows = {
    open() {},
    refuse() {},
    offerHelp() {},
    finishChapter: () => void chaptersDone++,
    show: (id, data) => void shown.push({ id, data: data as FightResultData }),
  } as FightWindows;
  battle().EnterFightMode(course.mode, { levelID, chapterID, challengeType: course.type });
}

/** Fights the stage with heroes of that level, to its end. */
function fight(...heroes: string[]): string | undefined {
  for (const hero of heroes) EmbattleManager.Instance.SetHeroGoFight(hero);
  EventDispacher.Instance.Dispach(GEvent.StartFight);
  const rules = battle().GetFightLogic();
  while (rules?.IsOn) battle().OnUpdate(0.1);
  const state = rules?.GetFSMState();
  for (let frame = 0; frame < 15; frame++) battle().OnUpdate(0.1);
  return state;
}
/** The player taps the button below the result. */
function confirm(): void {
  const { data } = shown.filter(({ id }) => id !== WindowID.UIFightSkillDialog).at(-1)!;
  data.exitFightCb?.();
  data.confirmCb?.();
}
const doctorVisits = () => shown.filter(({ id }) => id === WindowID.UIFightSkillDialog).length;
function train(level: number): void {
  for (const hero of [LIN, UMBRA, BELLY, FLAG]) game().HeroData.UpgradeHeroLevel(hero, level);
}

beforeEach(() => {
  system.platform = 'native';
  setClock('2026-05-01T12:00');
  newGame({}, tables);
  for (const hero of [LIN, UMBRA, BELLY, FLAG]) game().HeroData.AddHero(hero);
  const places = game().GetDataByType(SaveDataType.Fight);
  for (const place of [0, 1, 2, 3, 4]) places.SetHeroFightPosUnlock(place);
  places.SaveData();
  [shown, chaptersDone] = [[], 0];
});
afterEach(() => {
  battle().Clear();
  system.platform = 'browser';
});

describe.each([
  ['the Wulin journey', WULIN, modes.wulin.stages],
  ['a challenge', INNER, modes.challenge.stages],
] as const)('%s', (_, course, stages) => {
  it('leads through a chapter stage by stage, pays each at once, and opens the next chapter', () => {
    train(190);
    const first = chapterIdOf(course);
    game().Token = 0;
    enter(course);
    for (let stage = 1; stage < stages; stage++) {
      expect(fight(LIN, UMBRA, BELLY)).toBe('Win');
      expect([stagesWon(course), chapterIdOf(course)]).toEqual([stage, first]);
      confirm();
    }
    const paid = course === WULIN ? game().Token.toNumber() / (stages - 1) : game().ChallengeData.ChallengePoint;
    expect(paid).toBe(
      course === WULIN ? tables.PVE2WuLin[35001].LevelReward1Num : (stages - 1) * modes.challenge.points,
    );
    expect(fight()).toBe('Win');
    expect([stagesWon(course), chapterIdOf(course), fightersOf(course).heroes]).toEqual([0, first + 1, {}]);
    confirm();
    expect(chaptersDone).toBe(1);
  });

  it('carries wounds from stage to stage, over a reload as well', () => {
    train(60);
    enter(course);
    expect(fight(LIN, UMBRA, BELLY)).toBe('Win');
    const hp = () => fightersOf(course).heroes[LIN]?.Hp;
    const left = hp();
    expect(left).toBeLessThan(full(LIN));
    confirm();
    expect(battle().actors.all.find(({ ItemID }) => ItemID === LIN)?.Hp).toBe(left);
    battle().Clear();
    restart(tables);
    enter(course);
    EmbattleManager.Instance.SetHeroGoFight(LIN);
    expect([stagesWon(course), battle().actors.all.find(({ ItemID }) => ItemID === LIN)?.Hp]).toEqual([1, left]);
  });

  it('keeps the fallen away, and lets guards who have won wait with the health that they have left', () => {
    train(30);
    enter(course);
    const guards = () => battle().actors.GetActorListByActorType(ActorType.Enemy);
    const { length } = guards();
    const before = guards().reduce((sum, { Hp }) => sum + Hp, 0);
    expect(fight(LIN)).toBe('Fail');
    expect([fightersOf(course).fallen, stagesWon(course)]).toEqual([[LIN], 0]);
    confirm();
    expect(EmbattleManager.Instance.SetHeroGoFight(LIN)).toBe(false);
    const now = guards();
    expect(now.length).toBeLessThanOrEqual(length);
    expect(now.reduce((sum, { Hp }) => sum + Hp, 0)).toBeLessThan(before);
    const left = now.map(({ PID, Hp }) => [PID, Hp]);
    battle().Clear();
    restart(tables);
    enter(course);
    expect(guards().map(({ PID, Hp }) => [PID, Hp])).toEqual(left);
  });

  it('forgets a stage that is left in the middle, however it is left', () => {
    train(30);
    for (const leave of [() => battle().Clear(), () => restart(tables)]) {
      enter(course);
      EmbattleManager.Instance.SetHeroGoFight(LIN);
      EventDispacher.Instance.Dispach(GEvent.StartFight);
      for (let frame = 0; frame < 60; frame++) battle().OnUpdate(0.1);
      leave();
      expect([fightersOf(course).heroes, fightersOf(course).enemies]).toEqual([{}, {}]);
    }
  });

  it('lets the day end only after the fight', () => {
    train(60);
    enter(course);
    fight(LIN, UMBRA, BELLY);
    recordOf(course).PaidRevives = 2;
    setClock('2026-05-02T00:10');
    game().CheckNewDay();
    game().ElapseUpdateSeconds(1);
    expect([stagesWon(course), recordOf(course).PaidRevives, fightersOf(course).heroes]).toEqual([
      1,
      2,
      expect.objectContaining({ [LIN]: expect.anything() }),
    ]);
    battle().Clear();
    // A challenge continues at its stage; a chapter of the journey has to be finished in a day.
    expect([stagesWon(course), recordOf(course).PaidRevives, fightersOf(course).heroes]).toEqual([
      course === WULIN ? 0 : 1,
      0,
      {},
    ]);
  });

  it('brings the fallen back for a price that rises, so often a day', () => {
    const fighters = fightersOf(course);
    const fall = (id: string) => {
      const ReviveTimes = fighters.heroes[id]?.ReviveTimes ?? 0;
      fighters.heroes[id] = { ItemID: id, Hp: 0, Chapter: chapterIdOf(course), ReviveTimes, PID: -1, IsDie: true };
    };
    game().Yuanbao = 79;
    const revive = (id: string) => {
      fall(id);
      return [reviveHero(course, id, revivePrice(course)), game().Yuanbao, whyNoRevive(course, id)];
    };
    const again = course === WULIN ? 'jianghu.dieHero' : undefined;
    expect(revive(LIN)).toEqual([true, 69, again]);
    expect([fighters.heroes[LIN].Hp, fighters.fallen]).toEqual([full(LIN), []]);
    expect(revive(UMBRA)).toEqual([true, 49, again]);
    expect(revive(BELLY)).toEqual([false, 49, undefined]);
    game().Yuanbao = 50;
    expect(revive(BELLY)).toEqual([true, 0, 'jianghu.noRevive']);
    restart(tables);
    // None of them has taken a place on the field again.
    expect([recordOf(course).PaidRevives, fightersOf(course).heroes[LIN].PID]).toEqual([3, -1]);
  });

  it('keeps its team from stage to stage and from day to day, and lets others stand in for the fallen', () => {
    const team = () => EmbattleManager.Instance.GetHerosInFight().map(({ ItemID, PID }) => [ItemID, PID]);
    train(190);
    enter(course);
    expect(team()).toEqual([]);
    fight(UMBRA, LIN);
    confirm();
    expect(shown.map(({ id }) => id)).not.toContain(WindowID.UIFightSkillDialog);
    const chosen = [
      [UMBRA, 0],
      [LIN, 1],
    ];
    expect(team()).toEqual(chosen);
    battle().Clear();
    fightersOf(course).heroes[UMBRA].IsDie = true;
    enter(course);
    expect(team()).toEqual([
      [course === WULIN ? FLAG : BELLY, 0],
      [LIN, 1],
    ]);
    fight();
    battle().Clear();
    setClock('2026-05-02T12:00');
    restart(tables);
    enter(course);
    expect(team()).toEqual(chosen);
  });

  it('has a doctor who comes after every other stage when a hero is badly hurt, with one ointment and one pill a day', () => {
    train(30);
    enter(course);
    const seen = [LIN, UMBRA].map((hero) => {
      EmbattleManager.Instance.SetHeroExitFightByPID(0);
      fight(hero);
      confirm();
      return doctorVisits();
    });
    expect([seen, patientsOf(course)]).toEqual([
      [1, 1],
      [LIN, UMBRA],
    ]);
    confirm();
    expect(doctorVisits()).toBe(2);
    // The doctor was offered for all of them, so he does not come again.
    confirm();
    confirm();
    expect(doctorVisits()).toBe(2);
    expect([healTeam(course), reviveFallen(course), reviveFallen(course)]).toEqual([false, true, false]);

    const [hero] = Object.values(fightersOf(course).heroes).filter(({ IsDie }) => !IsDie);
    Object.assign(hero, { PID: 0, Hp: 0.1 * full(hero.ItemID) });
    expect([healTeam(course), Math.round((100 * hero.Hp) / full(hero.ItemID)), canHeal(course)]).toEqual([
      true,
      60,
      false,
    ]);
  });

  it('has a doctor who comes back to a hero whom he has healed, when he falls', () => {
    train(190);
    enter(course);
    const seen = [0.2, 1, 0].map((health) => {
      fight(LIN, UMBRA);
      const isFallen = { IsDie: true, PID: -1 };
      Object.assign(fightersOf(course).heroes[LIN], { Hp: health * full(LIN) }, health ? {} : isFallen);
      confirm();
      healTeam(course);
      return doctorVisits();
    });
    expect(seen).toEqual([1, 1, 2]);
  });

  /** Wins a stage, after which the heroes have such shares of their health; 0 for the fallen. */
  const endStage = (health: Record<string, number>) => {
    fight(LIN, UMBRA);
    for (const [hero, share] of Object.entries(health)) {
      if (!share) EmbattleManager.Instance.SetHeroExitFight(hero);
      const state = { Hp: share * full(hero), IsDie: !share, PID: share ? 0 : -1 };
      Object.assign(fightersOf(course).heroes[hero], state);
    }
    // Those on the field take over what is noted.
    EventDispacher.Instance.Dispach(GEvent.UpdateFightHeros);
  };
  const wake = () => {
    game().Yuanbao = 1000;
    reviveHero(course, LIN, revivePrice(course));
  };
  const leave = () => {
    battle().Clear();
    enter(course);
  };
  const reload = () => {
    battle().Clear();
    restart(tables);
    enter(course);
  };

  it.each<[string, ...[Record<string, number>, visits: number, then?: () => void][]]>([
    [
      'for a hero who falls after the doctor was refused',
      [{ [LIN]: 0.2 }, 1],
      [{ [LIN]: 0 }, 1],
      [{}, 2],
      [{}, 2],
      [{}, 2],
    ],
    [
      'for one of two who are hurt, when he falls',
      [{ [LIN]: 0.2, [UMBRA]: 0.2 }, 1],
      [{}, 1],
      [{}, 1],
      [{ [LIN]: 0 }, 2],
    ],
    ['for a hero who was woken and falls again', [{ [LIN]: 0 }, 1, wake], [{ [LIN]: 0 }, 1], [{}, 2]],
    [
      'once for the same wounds, though the player leaves',
      [{ [LIN]: 0.2 }, 1, leave],
      [{ [LIN]: 0.2 }, 1, reload],
      [{ [LIN]: 0.2 }, 1],
    ],
    ['for whoever fell just before the player left', [{ [LIN]: 0.2 }, 1], [{ [LIN]: 0 }, 1, leave], [{}, 2]],
  ])('has a doctor who comes %s', (_, ...stages) => {
    train(190);
    enter(course);
    const seen = stages.map(([health, , then]) => {
      endStage(health);
      confirm();
      then?.();
      return doctorVisits();
    });
    expect(seen).toEqual(stages.map(([, visits]) => visits));
  });

  it('has a doctor who stays away when what would help is used up, until the next day', () => {
    train(190);
    enter(course);
    recordOf(course).ReviveTimes = 1;
    const days = ['2026-05-01T13:00', '2026-05-02T12:00'].map((day) => {
      setClock(day);
      leave();
      endStage({ [LIN]: 0 });
      confirm();
      return doctorVisits();
    });
    expect(days).toEqual([0, 1]);
  });
});

it('asks for a certain power in the Wulin, and for the right school in a challenge', () => {
  train(1);
  game().HeroData.UpgradeHeroLevel(LIN, 60);
  expect([LIN, UMBRA, BELLY].map((id) => mayJoin(WULIN, id))).toEqual([true, false, false]);
  expect([LIN, UMBRA, FLAG].map((id) => mayJoin(INNER, id))).toEqual([true, true, false]);
});

it('ends each challenge with its own last chapter', () => {
  const { EndID } = tables.PVE5TiaoZhanFuBen[3801];
  const ofNextSchool = tables.PVE5TiaoZhanFuBen[3802].StartID;
  const found = [EndID, EndID + 1, ofNextSchool].map((id) => chapterRow(INNER, id) !== null);
  expect(found).toEqual([true, false, false]);
  expect(chapterRow(challengeOf(ChallengeType.External), ofNextSchool)).not.toBeNull();
});

it('ends a challenge after three chapters a day, each school for itself, and on the days on which its gate is shut', () => {
  // On Sundays all gates are open.
  setClock('2026-05-03T12:00');
  game().CheckNewDay();
  for (let chapter = 0; chapter < 3; chapter++) game().ChallengeData.FinishChapter(ChallengeType.Internal);
  expect([mayEnter(INNER), mayEnter(challengeOf(ChallengeType.Posion)), mayEnter(WULIN)]).toEqual([false, true, true]);
  restart(tables);
  expect([mayEnter(INNER), chapterIdOf(INNER)]).toEqual([false, 3814]);
  const seen = ['2026-05-04T00:00:01', '2026-05-05T00:00:01'].map((moment) => {
    setClock(moment);
    game().CheckNewDay();
    return whyNoEntry(INNER);
  });
  expect([seen, chapterIdOf(INNER)]).toEqual([['jianghu.noOpenTime', undefined], 3814]);
});
