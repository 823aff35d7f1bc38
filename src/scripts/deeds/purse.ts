import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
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
  const game = GameDataManager.Instance;
  for (const { kind, amount, id } of gifts) {
    // The pass counts its experience itself.
    if (kind === ItemGoodsType.BattlePassExp) game.BattlePassData.AddExp(new BigNumber(amount).toNumber());
    else game.AddItem(kind, amount, id);
  }
}

/** A column that names something, and the one that says how much of it. */
export type GoodsCells = readonly [id: string | number, amount: string | number];

/** What the tables name by an id: items, packs of them or heroes. Empty places and unknown ids are left out. */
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
