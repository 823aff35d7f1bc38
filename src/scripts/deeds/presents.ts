import { ConfigType } from '@content/ConfigType';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { BigNumber } from 'bignumber.js';
import { earningsIn } from './earnings';
import type { Goods } from './purse';

/** So many minutes of the player's income, as it is worth just now. Beginners earn a little as well. */
export function minutesOf(kind: ItemGoodsType.Coin | ItemGoodsType.token, minutes: number): Goods {
  const config = ConfigManager.Instance;
  const seconds = 60 * minutes;
  if (kind === ItemGoodsType.token) {
    return { kind, amount: earningsIn(seconds, kind, config.GetSettingConfigValueByID('BasicProduce1')) };
  }
  const least = config.GetSettingConfigValueByID('BasicProduce2') * seconds;
  return { kind, amount: BigNumber.max(earningsIn(seconds, kind, 0), least) };
}

/**
 * What a present of the shop comes to. It is named by an item or a pack, and some of them are measured in minutes of the
 * player's income: packs of coins and tokens, and tokens alone. Null for an id that nobody knows.
 */
export function presentOf(id: string | number, count: number): Goods | null {
  const game = GameDataManager.Instance;
  const pack = String(id).startsWith('42') ? ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, id) : null;
  if (pack) {
    const kind: ItemGoodsType = pack.ItemType;
    const isIncome = kind === ItemGoodsType.Coin || kind === ItemGoodsType.token;
    if (isIncome) return { ...minutesOf(kind, count * Number(pack.ItemDuration)), id: pack.ItemID };
    return { kind, amount: count * pack.ItemNum, id: pack.ItemID };
  }
  if (ConfigManager.Instance.GetConfigSheetByType(ConfigType.Hero)?.[id]) {
    return { kind: ItemGoodsType.Hero, amount: count, id };
  }
  const kind = game.GetItemTypeByID(id);
  if (kind === ItemGoodsType.None) return null;
  return kind === ItemGoodsType.token ? { ...minutesOf(kind, count), id } : { kind, amount: count, id };
}

/** The presents of a row, each with its id and count; empty places are left out. */
export const presentsIn = (cells: readonly (readonly [id: string | number, count: string | number])[]): Goods[] =>
  cells.flatMap(([id, count]) => (id && Number(count) ? (presentOf(id, Number(count)) ?? []) : []));
