import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { newGame, restart, setClock } from '@game/testing/newGame';
import { beforeEach, expect, it } from 'vitest';
import { buyWare, waresOfToday } from './challengeShop';

const tables = buildPackage();
const challenges = () => GameDataManager.Instance.ChallengeData;
const left = (id: string) => waresOfToday().find((ware) => ware.id === id)?.left;

beforeEach(() => {
  setClock('2026-05-01T12:00');
  newGame({}, tables);
});

it('sells each ware for points, as often as the day allows', () => {
  const shards = waresOfToday().find(({ goods }) => goods.kind === ItemGoodsType.HeroFragments_Yellow)!;
  const { id, price } = shards;
  expect([price, shards.left, buyWare(id)]).toEqual([80, 3, 'too dear']);
  challenges().ChallengePoint = 4 * price;
  for (const rest of [2, 1, 0]) {
    expect([buyWare(id), left(id)]).toEqual([shards.goods, rest]);
    restart(tables);
  }
  const { HeroFragments_Yellow } = ItemGoodsType;
  const owned = () =>
    GameDataManager.Instance.GetItemNum(GameDataManager.Instance.GetItemGoodsIDByType(HeroFragments_Yellow));
  expect([buyWare(id), Number(owned()), challenges().ChallengePoint]).toEqual(['sold out', 3, price]);
  setClock('2026-05-02T00:00:01');
  challenges().OnUpdateSecond();
  expect([buyWare(id), challenges().ChallengePoint]).toEqual([shards.goods, 0]);
});

it('pays an hour of a coin a second to a player without a building in his town', () => {
  const coins = waresOfToday().find(({ goods }) => goods.kind === ItemGoodsType.Coin)!;
  expect(Number(coins.goods.amount)).toBe(3600);
});

it('has nothing to sell where a shelf is unknown', () => {
  challenges().ChallengePoint = 9999;
  expect([buyWare('1'), challenges().ChallengePoint]).toEqual(['sold out', 9999]);
});
