import { newGame, restart, setClock, stored } from '@game/testing/newGame';
import { expect, it } from 'vitest';
import { GameDataManager } from './GameDataManager';

const claims = () => {
  const { DailyRecieveTimes_AD, DailyRecieveTimes_Total, TotalRecieveTimes } =
    GameDataManager.Instance.ShopData.FindItem(71007);
  return [DailyRecieveTimes_AD, DailyRecieveTimes_Total, TotalRecieveTimes];
};

it('claims from the shop are counted anew each day, whether the game was closed or not', () => {
  setClock('2026-03-01T22:00');
  newGame({ Shop: { DataList: { 71007: { ItemID: '71007', MustGetIndex: 4 } }, LoginNum: 7 } });
  GameDataManager.Instance.ShopData.RecieveByItem(71007);
  GameDataManager.Instance.ShopData.RecieveByItem(71007, false);
  expect(claims()).toEqual([1, 2, 2]);
  setClock('2026-03-01T23:00');
  restart();
  expect(claims()).toEqual([1, 2, 2]);
  setClock('2026-03-02T01:00');
  GameDataManager.Instance.ShopData.OnNewDay();
  expect(claims()).toEqual([0, 0, 2]);
  expect(stored('Shop')).toMatchObject({ LoginNum: 9, DataList: { 71007: { MustGetIndex: 4 } } });
});
