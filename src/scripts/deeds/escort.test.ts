import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { hear, newGame, restart, setClock, stored } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { beforeEach, expect, it } from 'vitest';
import { escortPay, escortRate, hurryEscorts, takeEscortPay, winEscortStage } from './escort';

/** Stage n adds n tokens a minute and pays 100; its only guard has the power n. */
const stage = (n: number) => ({
  NormalReward: n,
  LevelReward1Type: 410002,
  LevelReward1Num: 100,
  LevelReward2Type: n === 2 ? 410003 : '',
  LevelReward2Num: 2,
  Monster1ID: 60001,
  Monster1Star: 1,
  Monster1Level: n,
  // An opponent without a star is left out.
  Monster2ID: 60001,
  Monster2Star: '',
  Monster2Level: 900,
});
const levels = Object.fromEntries([1, 2, 3, 4].map((n) => [n, { Attack: 1000, HP: n, AttackSpeed: 1 }]));
const tables = {
  ...smallWorld,
  Setting: {
    ...smallWorld.Setting,
    BasicProduce1: { Value: 5 },
    HeroOffLineTime2: { Value: 60 },
    QuickFightReward: { Value: 2 },
    QuickAutoFightTimes: { Value: 3 },
  },
  PVE1HuBiao: { 34001: stage(1), 34002: stage(2), 34003: stage(3), 34004: stage(4), 34400: stage(1) },
  MonsterLevelUp: levels,
  MonsterStar: { 1: { AttackMultiple: 1, HPMultiple: 1 } },
  Vip: { 76001: { Level: 0, PValue10: 0 }, 76002: { Level: 1, PValue10: 1.5 } },
};
const game = () => GameDataManager.Instance;
const escorts = () => game().GetDataByType(SaveDataType.Hubiao);
const tokens = () => game().Token.toNumber();

beforeEach(() => {
  setClock('2026-05-01T12:00');
  newGame({}, tables);
  game().HeroData.AddHero(10002);
  game().HeroData.AddHero(10003);
  game().Token = 0;
});

it('earns nothing before the first stage is won, and from then on by the clock', () => {
  setClock('2026-05-01T14:00');
  expect([escortRate(), escortPay().toNumber(), takeEscortPay()]).toEqual([0, 0, null]);
  winEscortStage();
  expect([escortRate(), escortPay().toNumber(), tokens()]).toEqual([6, 0, 100]);

  setClock('2026-05-01T15:00:30');
  restart(tables);
  expect(escortPay().toNumber()).toBe(363);
  // A sixth of a minute brings a whole token.
  setClock('2026-05-01T15:00:10');
  expect(escortPay().toNumber()).toBe(361);
  setClock('2026-05-02T15:00');
  expect(escortPay().toNumber()).toBe(2 * 60 * 6);
  game().HeroData.AddHero(10004);
  expect(escortPay().toNumber()).toBe(3 * 60 * 6);
});

it('pays what waits once, as many times as the VIP level says', () => {
  winEscortStage();
  setClock('2026-05-01T12:01:30');
  game().ShopData.VipID = 76002;
  const heard = hear(GEvent.ReceiveHangupRewards, GEvent.CollectJiangHuHeroToken);
  expect([takeEscortPay()?.toNumber(), takeEscortPay(), tokens()]).toEqual([13, null, 113]);
  expect(heard).toEqual([['ReceiveHangupRewards'], ['CollectJiangHuHeroToken', { token: '13' }]]);
  restart(tables);
  expect(takeEscortPay()).toBeNull();
});

it('goes on counting after the clock was set back', () => {
  winEscortStage();
  setClock('2026-04-01T12:00');
  game().ElapseUpdateSeconds(1);
  setClock('2026-04-01T12:10');
  expect(escortPay().toNumber()).toBe(60);
});

it.each([
  ['some minutes', '2026-05-01T12:05'],
  ['a day', '2026-04-30T12:05'],
])('keeps the pay that was earned when the clock is set back by %s, in the game or between two visits', (_, time) => {
  winEscortStage();
  for (const isClosed of [false, true]) {
    setClock('2026-05-01T12:10');
    game().ElapseUpdateSeconds(1);
    expect(escortPay().toNumber()).toBe(60);
    game().SaveAll();
    setClock(time);
    if (isClosed) restart(tables);
    game().ElapseUpdateSeconds(1);
    expect(escortPay().toNumber()).toBe(60);
    takeEscortPay();
    setClock('2026-05-01T12:00');
    game().ElapseUpdateSeconds(1);
    takeEscortPay();
  }
});

it('tells of every second that adds to the pay', () => {
  const heard = hear(GEvent.UpdateHubiaoCD);
  const pass = (time: string) => {
    setClock(time);
    game().ElapseUpdateSeconds(1);
  };
  pass('2026-05-01T12:00:01');
  winEscortStage();
  pass('2026-05-01T12:00:02');
  pass('2026-05-01T12:00:02');
  pass('2026-05-01T22:00');
  pass('2026-05-01T22:01');
  expect(heard).toHaveLength(2);
});

it('can win the last stage again and again', () => {
  escorts().FinishLevel(34400);
  winEscortStage();
  expect([winEscortStage(), escorts().LevelID, tokens()]).toEqual([[{ kind: 2, amount: 100, id: 410002 }], 34400, 200]);
  escorts().FinishLevel(99999);
  expect(stored('Hubiao')).toMatchObject({ LevelID: 34400 });
});

it.each([
  ['wins nothing against a stronger guard', 0.5, [], 34001, 0, 0],
  ['wins a tie, and stops where it gets too hard', 2, [34001, 34002], 34003, 200, 2],
  ['wins no more than so many at once', 9, [34001, 34002, 34003], 0, 300, 2],
])('a quick fight %s', (_, power, won, lost, prizes, yuanbao) => {
  const before = game().Yuanbao;
  const outcome = hurryEscorts(power);
  expect(outcome).toMatchObject({ WinLevelList: won, FailLevelID: lost });
  expect([tokens(), game().Yuanbao - before]).toEqual([prizes, yuanbao]);
  // From now on a quick fight also brings two hours of the escorts' former income.
  const income = 120 * escortRate();
  const { RewardMap } = hurryEscorts(0);
  expect([RewardMap[410002]?.ItemNum.toNumber() ?? 0, tokens()]).toEqual([income, prizes + income]);
});

it('counts bought quick fights until the day is over', () => {
  escorts().FinishQuickFight(false);
  escorts().FinishQuickFight(true);
  restart(tables);
  expect(escorts().QuickFight_BuyTimes).toBe(1);
  setClock('2026-05-02T00:01');
  game().CheckNewDay();
  escorts().FinishQuickFight(false);
  restart(tables);
  expect(escorts().QuickFight_BuyTimes).toBe(1);
});
