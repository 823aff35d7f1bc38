import { buildPackage } from '@content/package';
import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { BattleManager } from '@game/Fight/BattleManager';
import { fightOut } from '@game/Fight/fightOut';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { FightMode } from '@game/rules/FightMode';
import { FightResultType } from '@game/rules/FightUtils';
import { newGame, restart, setClock } from '@game/testing/newGame';
import { beforeEach, expect, it } from 'vitest';
import { addChallenges, callRivals, canAddChallenges, claimRank, endChallenge, rivalsPrice, winPrizes } from './arena';
import { hasNews } from './jianghu';

const tables = buildPackage();
const FIRST_RANK = 830001;
const game = () => GameDataManager.Instance;
const arena = () => game().GetDataByType(SaveDataType.Arena);
const results = () =>
  arena()
    .Opponents.map(({ result }) => FightResultType[result])
    .join();
const laterBy = (seconds: number) => setClock(new Date(clock.now() + seconds * 1000).toISOString());

/** Adds a hero of that level to a line-up that can fight. */
function gather(level: number): void {
  game().HeroData.AddHero(10001);
  game().HeroData.UpgradeHeroLevel(10001, level);
  game().GetDataByType(SaveDataType.Fight).SetHeroFightPosUnlock(0);
}
const challenge = (index: number) => ({
  arenaRank: arena().ArenaRank,
  opponentData: arena().GetOpponentsByIndex(index),
});

beforeEach(() => {
  setClock('2026-05-01T12:00');
  newGame({}, tables);
});

it('offers three different rivals and three challenges to a newcomer', () => {
  const { Opponents, RemainChallengeTimes, ArenaRank } = arena();
  for (const field of ['playerName', 'opponentID', 'avatar'] as const) {
    expect(new Set(Opponents.map((rival) => rival[field])).size).toBe(3);
  }
  expect([results(), RemainChallengeTimes, ArenaRank]).toEqual(['None,None,None', 3, FIRST_RANK]);
});

it('pays a victory by the rank with which one came, and more after several in a row', () => {
  gather(150);
  game().Yuanbao = 0;
  expect(fightOut(FightMode.Arena, challenge(1))).toBe('Win');
  const { WinReward1Num: points, WinReward2Num: yuanbao } = tables.PVPRank[FIRST_RANK];
  expect([results(), arena().RemainChallengeTimes, arena().WinStreakTimes]).toEqual(['None,Win,None', 2, 1]);
  expect([arena().ArenaPoints, game().Yuanbao]).toEqual([points, yuanbao]);
  const paid = (streak: number) => winPrizes(FIRST_RANK, streak)[0].amount;
  expect([paid(1), paid(3), paid(10), paid(99)]).toEqual([points, 1.2 * points, 1.9 * points, 1.9 * points]);
});

it('ends the row with a defeat, and with a fight that is left', () => {
  gather(1);
  arena().WinStreakTimes = 4;
  expect(fightOut(FightMode.Arena, challenge(0))).toBe('Fail');
  expect([results(), arena().WinStreakTimes]).toEqual(['Fail,None,None', 0]);
  expect(arena().ArenaPoints).toBe(tables.PVPRank[FIRST_RANK].LoseReward1Num);

  arena().WinStreakTimes = 4;
  const leave = (after: () => void) => {
    BattleManager.Instance.EnterFightMode(FightMode.Arena, challenge(1));
    after();
    BattleManager.Instance.Clear();
    return [results(), arena().WinStreakTimes, arena().RemainChallengeTimes];
  };
  expect(leave(() => {})).toEqual(['Fail,None,None', 4, 2]);
  expect(leave(() => EventDispacher.Instance.Dispach(GEvent.StartFight))).toEqual(['Fail,Fail,None', 0, 1]);
});

it('counts a fight as lost that the page did not outlive, unless another day has begun', () => {
  arena().WinStreakTimes = 2;
  arena().ChallengeOpponent(2);
  restart(tables);
  expect([results(), arena().WinStreakTimes, arena().RemainChallengeTimes]).toEqual(['None,None,Fail', 0, 2]);
  arena().WinStreakTimes = 2;
  arena().ChallengeOpponent(1);
  setClock('2026-05-02T08:00');
  restart(tables);
  expect([results(), arena().WinStreakTimes, arena().RemainChallengeTimes]).toEqual(['None,None,None', 2, 3]);
});

it('begins the day anew at midnight, also in the middle of a fight', () => {
  addChallenges();
  callRivals();
  arena().ChallengeOpponent(0);
  setClock('2026-05-02T00:00:01');
  game().CheckNewDay();
  endChallenge(FIRST_RANK, true);
  expect([results(), arena().RemainChallengeTimes, arena().AdAddChallengeTimes]).toEqual(['None,None,None', 3, 0]);
  expect([arena().WinStreakTimes, rivalsPrice()]).toEqual([1, 0]);
});

it('lets a player who has chosen his rival before midnight fight him on the new day', () => {
  gather(150);
  BattleManager.Instance.EnterFightMode(FightMode.Arena, challenge(0));
  setClock('2026-05-02T00:00:01');
  game().CheckNewDay();
  EventDispacher.Instance.Dispach(GEvent.StartFight);
  BattleManager.Instance.Clear();
  expect([results(), arena().RemainChallengeTimes]).toEqual(['None,None,None', 2]);
});

it('calls other rivals for nothing, then for yuanbao, and never too soon', () => {
  const cost = tables.Setting.PVPRefreshCost.Value as number;
  game().Yuanbao = cost + 1;
  const call = () => {
    const answer = callRivals();
    return [answer, game().Yuanbao];
  };
  expect(call()).toEqual(['too soon', cost + 1]);
  laterBy(11);
  expect(call()).toEqual(['called', cost + 1]);
  expect(call()).toEqual(['too soon', cost + 1]);
  laterBy(11);
  expect(call()).toEqual(['called', 1]);
  laterBy(11);
  expect(call()).toEqual(['too dear', 1]);
  laterBy(-86400 / 2);
  game().Yuanbao = cost;
  expect(call()).toEqual(['called', 0]);
});

it('draws others by itself once all have been fought', () => {
  const before = arena().Opponents;
  for (const index of [0, 1, 2]) {
    arena().CheckAutoRefreshOpponents();
    expect(arena().Opponents).toBe(before);
    arena().ChallengeOpponent(index);
    endChallenge(FIRST_RANK, index > 0);
  }
  arena().CheckAutoRefreshOpponents();
  expect([results(), rivalsPrice()]).toEqual(['None,None,None', 0]);
});

it('leads up several ranks at once, and no further than the highest', () => {
  const { RankUp: first } = tables.PVPRank[FIRST_RANK];
  arena().AddArenaPoints(first - 1);
  expect(arena().ArenaRank).toBe(FIRST_RANK);
  arena().AddArenaPoints(1 + tables.PVPRank[FIRST_RANK + 1].RankUp);
  expect(arena().ArenaRank).toBe(FIRST_RANK + 2);
  arena().AddArenaPoints(1e9);
  expect(arena().ArenaRank).toBe(FIRST_RANK + 44);
});

it('pays once for each rank that was reached', () => {
  arena().AddArenaPoints(tables.PVPRank[FIRST_RANK].RankUp);
  game().Yuanbao = 0;
  const prizes = [0, 1, 1, 2].map((step) => claimRank(FIRST_RANK + step)?.amount ?? null);
  expect([prizes, game().Yuanbao, arena().HasRankReward()]).toEqual([[5, 5, null, null], 10, false]);
  restart(tables);
  expect(claimRank(FIRST_RANK)).toBeNull();
});

it('sells challenges for so many videos a day', () => {
  const packs = tables.Vip[76001].PValue16;
  for (let pack = 0; pack < packs; pack++) addChallenges();
  expect([canAddChallenges(), arena().RemainChallengeTimes]).toEqual([false, 3 + 3 * packs]);
});

it('has no news for a player who may not come yet', () => {
  expect(hasNews('arena')).toBe(false);
  game().ChapterData.GetCurrentChapter().LevelID = '32010';
  expect(hasNews('arena')).toBe(true);
});
