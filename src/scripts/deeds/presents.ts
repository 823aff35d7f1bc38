import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { BigNumber } from 'bignumber.js';
import { earningsIn } from './earnings';
import type { Goods } from './purse';
import { townRow } from './road';

const setting = (id: 'BasicProduce1' | 'BasicProduce2'): number => ConfigManager.Instance.GetSettingConfigValueByID(id);

/** Seconds. A town without income counts as if it earned the starting coins of the next one in this time. */
const TWO_DAYS = 48 * 3600;

/** So many minutes of the player's present income. A least amount counts for beginners and in new towns. */
export function minutesOf(
  kind: ItemGoodsType.Coin | ItemGoodsType.token,
  minutes: number,
  leastCoins = setting('BasicProduce2'),
): Goods {
  const seconds = 60 * minutes;
  if (kind === ItemGoodsType.token) return { kind, amount: earningsIn(seconds, kind, setting('BasicProduce1')) };
  const newcomers = Math.round(Number(townRow()?.StartCoin ?? 0) / TWO_DAYS);
  return {
    kind,
    amount: BigNumber.max(earningsIn(seconds, kind, 0), Math.max(leastCoins, newcomers) * seconds),
  };
}

/**
 * The goods of a present in the shop, which is named by an item or a pack. Tokens, and packs of coins or tokens, are
 * measured in minutes of the player's income. Null for an unknown id.
 */
export function presentOf(id: string | number, count: number, leastCoins?: number): Goods | null {
  const game = GameDataManager.Instance;
  const pack = String(id).startsWith('42') ? ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, id) : null;
  if (pack) {
    const kind: ItemGoodsType = pack.ItemType;
    const isIncome = kind === ItemGoodsType.Coin || kind === ItemGoodsType.token;
    if (isIncome) return { ...minutesOf(kind, count * Number(pack.ItemDuration), leastCoins), id: pack.ItemID };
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

/** The content of a pack from the jianghu. A player without income gets one coin a second. */
export const winningsOf = (pack: string | number, times = 1): Goods | null => presentOf(pack, times, 1);
