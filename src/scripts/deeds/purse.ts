import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BigNumber } from 'bignumber.js';

/** A price or a gift. `id` names the item, hero or pack. */
export interface Goods {
  kind: ItemGoodsType;
  amount: BigNumber.Value;
  id?: string | number;
}

/** How much of the goods the player can give away. */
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
      // One copy of each hero has to stay.
      return new BigNumber(Math.max(game.HeroData.GetHeroNumByID(id ?? 0) - 1, 0));
    default:
      return new BigNumber(game.GetItemNum(id || game.GetItemGoodsIDByType(kind)));
  }
}

export const canPay = (price: Goods): boolean => held(price).gte(price.amount);

/** Takes the whole price or nothing; false when the player can't pay. */
export function pay(price: Goods): boolean {
  if (!canPay(price)) return false;
  GameDataManager.Instance.ReduceItem(price.kind, price.amount, price.id);
  return true;
}

/** Gives the player everything at once. */
export function give(...gifts: Goods[]): void {
  const game = GameDataManager.Instance;
  for (const { kind, amount, id } of gifts) {
    // The record of the pass counts its experience.
    if (kind === ItemGoodsType.BattlePassExp) game.BattlePassData.AddExp(new BigNumber(amount).toNumber());
    else game.AddItem(kind, amount, id);
  }
}

/** Adds up goods that are the same: common ones first, rare ones last. */
export function addedUp(goods: readonly Goods[]): Required<Goods>[] {
  const sums = new Map<string, Required<Goods>>();
  for (const { kind, amount, id } of goods) {
    const itemID = String(id || GameDataManager.Instance.GetItemGoodsIDByType(kind));
    sums.set(itemID, { kind, amount: new BigNumber(amount).plus(sums.get(itemID)?.amount ?? 0), id: itemID });
  }
  return [...sums.values()].sort((one, other) => Number(one.id) - Number(other.id));
}

/** Two columns of a row: one names the goods, the other one their number. */
export type GoodsCells = readonly [id: string | number, amount: string | number];

/** The goods that rows name by an id: items, packs of them or heroes. Empty places and unknown ids are left out. */
export function goodsIn(cells: readonly GoodsCells[]): Required<Goods>[] {
  const game = GameDataManager.Instance;
  const heroes = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Hero) ?? {};
  return cells.flatMap(([id, amount]): Required<Goods>[] => {
    if (!id || !(Number(amount) > 0)) return [];
    if (heroes[id]) return [{ kind: ItemGoodsType.Hero, amount, id }];
    const kind = game.GetItemTypeByID(id);
    if (kind === ItemGoodsType.None) return [];
    const { itemNum, itemID } = game.GetItemGoodsInfoByID(id, amount);
    return [itemID === id ? { kind, amount, id } : { kind, amount: itemNum, id: itemID }];
  });
}
