import { buildPackage } from '@content/package';
import { clock, random } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { leaveHost, playOn } from '@game/testing/hosts';
import { hear, newGame, restart, setClock, stored } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { type Egg, eggPrice, eggRest, eggsLeft, isVideoEgg, prizesInside, smashEgg } from './eggs';

const tables = buildPackage();
const game = () => GameDataManager.Instance;
const later = (seconds: number) => setClock(new Date(clock.now() + seconds * 1000).toISOString());
const { Setting } = tables;
const value = (name: keyof typeof Setting) => Number(Setting[name].Value);

beforeEach(() => {
  setClock('2026-05-01T12:00');
  newGame({}, tables);
});
afterEach(() => random.replace());

it('has free silver eggs with rests between them, then some for videos', () => {
  const day: string[] = [];
  while (eggsLeft('silver') > 0) {
    const isVideo = isVideoEgg();
    expect(smashEgg('silver')).not.toBeNull();
    const rest = eggRest('silver');
    if (rest) expect(smashEgg('silver')).toBeNull();
    day.push(`${isVideo ? 'video' : 'free'} ${rest}`);
    later(rest);
  }
  const rest = value('SilverCD');
  expect(day).toEqual([...Array(5).fill(`free ${rest}`), 'video 0', 'video 0']);
  expect([smashEgg('silver'), isVideoEgg()]).toEqual([null, false]);
});

it('counts on a host without videos only the eggs that can be had there', () => {
  playOn('BL');
  const left = () => eggsLeft('silver');
  expect(left()).toBe(5);
  for (let smashed = 1; smashed <= 5; smashed++) {
    expect(smashEgg('silver')).not.toBeNull();
    expect(left()).toBe(5 - smashed);
    later(value('SilverCD'));
  }
  leaveHost();
});

it('has no rests for a player with the card that replaces videos', () => {
  smashEgg('silver');
  expect(eggRest('silver')).toBeGreaterThan(0);
  game().ShopData.SetActiveMonthCard(MonthCard.WithoutVideos);
  expect(eggRest('silver')).toBe(0);
});

it('tells when the silver egg is there again, also after an absence', () => {
  const heard = hear(GEvent.SilverCooldownEnd);
  smashEgg('silver');
  const eggs = game().GetDataByType(SaveDataType.SmashEgg);
  eggs.OnUpdateSecond();
  expect(heard).toHaveLength(0);
  later(value('SilverCD'));
  eggs.OnUpdateSecond();
  eggs.OnUpdateSecond();
  expect(heard).toHaveLength(1);
});

it('takes yuanbao for a golden egg and gives what is in it in the same step', () => {
  const price = Number(eggPrice().amount);
  game().Yuanbao = price - 1;
  expect([smashEgg('gold'), game().Yuanbao]).toEqual([null, price - 1]);
  game().Yuanbao = price;
  // The last pack in the list holds yuanbao.
  random.replace(() => 0.999);
  const prize = smashEgg('gold');
  expect(prize?.amount).toBe(20 * value('GoldEggRewardNum'));
  expect(stored('Role').Diamond).toBe(prize?.amount);
  expect(stored('SmashEgg')).toMatchObject({ SmashGoldTimes: 1, SmashGoldLastTime: clock.now() });
  restart(tables);
  expect([eggsLeft('gold'), eggRest('gold')]).toEqual([value('GoldEggTime') - 1, value('GoldEggCD')]);
});

it('keeps the price where there is nothing to win', () => {
  const empty = { ...tables, Setting: { ...Setting, GoldEggTReward: { Value: '429999' } } };
  newGame({}, empty as typeof tables);
  game().Yuanbao = 1000;
  expect([smashEgg('gold'), game().Yuanbao, eggsLeft('gold')]).toEqual([null, 1000, value('GoldEggTime')]);
});

it.each<Egg>(['gold', 'silver'])('holds each thing of its list as often as the list says: %s', (egg) => {
  const pool = String(Setting[egg === 'gold' ? 'GoldEggTReward' : 'SilverEggReward'].Value).split(';');
  const found = new Map<string, number>();
  for (let place = 0; place < pool.length; place++) {
    newGame({}, tables);
    game().Yuanbao = 1000;
    random.replace(() => (place + 0.5) / pool.length);
    const prize = smashEgg(egg)!;
    const name = `${prize.kind} ${prize.amount}`;
    found.set(name, (found.get(name) ?? 0) + 1);
  }
  expect([...found.keys()]).toEqual(prizesInside(egg).map(({ kind, amount }) => `${kind} ${amount}`));
  expect([...found.values()].reduce((sum, times) => sum + times)).toBe(pool.length);
});

it('begins anew with each date: at midnight, after a night away, and only once', () => {
  game().Yuanbao = 1000;
  smashEgg('silver');
  smashEgg('gold');
  const left = () => [eggsLeft('gold'), eggsLeft('silver')];
  const all = [value('GoldEggTime'), value('SilverEggTime')];
  for (const date of ['2026-05-02T00:00:01', '2026-05-03T00:00:01']) {
    setClock(date);
    game().CheckNewDay();
    expect([left(), eggRest('silver')]).toEqual([all, 0]);
    smashEgg('silver');
  }
  restart(tables);
  expect(left()).toEqual([all[0], all[1] - 1]);
  setClock('2026-05-04T08:00');
  restart(tables);
  expect(left()).toEqual(all);
});
