import { GameDataManager } from '@game/GameData/GameDataManager';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { BigNumber } from 'bignumber.js';

/** So much of something that the player can own: a price or a gift. `id` names the item, hero or pack. */
export interface Goods {
  kind: ItemGoodsType;
  amount: BigNumber.Value;
  id?: string | number;
}

/** What the player can give away of it. */
export function held({ kind, id }: Pick<Goods, 'kind' | 'id'>): BigNumber {
  const game = GameDataManager.Instance;
  switch (kind) {
    case ItemGoodsType.Coin:
      return game.Coin;
    case ItemGoodsType.token:
      return game.Token;
    case ItemGoodsType.yuanbao:
      return new BigNumber(game.Yuanbao);
    case ItemGoodsType.Hero:
      // One copy of each hero stays with the player.
      return new BigNumber(Math.max(game.HeroData.GetHeroNumByID(id ?? 0) - 1, 0));
    default:
      return new BigNumber(game.GetItemNum(id || game.GetItemGoodsIDByType(kind)));
  }
}

export const canPay = (price: Goods): boolean => held(price).gte(price.amount);

/** Takes the whole price or nothing; false when the purse is too light. */
export function pay(price: Goods): boolean {
  if (!canPay(price)) return false;
  GameDataManager.Instance.ReduceItem(price.kind, price.amount, price.id);
  return true;
}

/** Gives the player everything at once. */
export function give(...gifts: Goods[]): void {
  for (const { kind, amount, id } of gifts) GameDataManager.Instance.AddItem(kind, amount, id);
}
