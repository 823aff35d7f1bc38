/** Goods in packs. Coins and tokens are worth so many minutes of what the player earns. */
import { ANY_FRAGMENT, COIN, EPIC_FRAGMENT, GOLD_KEY, LEGEND_FRAGMENT, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { compose, type Words } from '../words';
import type { Table, Written } from '../written';
import { Item } from './items';

const minutes: Words = ['{0}（{1}分钟）', '{0}（{1}分鐘）', '{0} ({1} min)', '{0}（{1}分ぶん）', '{0} ({1}분 치)'];

function pack(item: number, amount: number): Written<'ItemGoods'> {
  const { Name, Type, IconAtlas, IconPath1 } = Item[item];
  const isIncome = item === COIN || item === TOKEN;
  return {
    Name: isIncome ? compose(minutes, Name, amount) : Name,
    Type,
    ItemType: Type,
    ItemID: item,
    ItemNum: isIncome ? 1 : amount,
    ItemDuration: isIncome ? amount : '',
    IconAtlas,
    IconPath1,
  };
}

/** Packs of the side modes and shops, by what they hold. */
export const packs = {
  coins30: 420001,
  tokens30: 420002,
  yuanbao5: 420003,
  silverKey: 420004,
  goldKey: 420005,
  epicShards: 420006,
  legendShards: 420007,
  coins5: 420011,
  coins10: 420012,
  coins60: 420013,
  coins1: 420014,
  tokens5: 420021,
  tokens10: 420022,
  tokens60: 420023,
  tokens1: 420024,
  yuanbao10: 420031,
  yuanbao20: 420032,
  yuanbao1: 420033,
  anyShard: 420056,
} as const;

export const ItemGoods: Table<'ItemGoods'> = {
  [packs.coins30]: pack(COIN, 30),
  [packs.tokens30]: pack(TOKEN, 30),
  [packs.yuanbao5]: pack(YUANBAO, 5),
  [packs.silverKey]: pack(SILVER_KEY, 1),
  [packs.goldKey]: pack(GOLD_KEY, 1),
  [packs.epicShards]: pack(EPIC_FRAGMENT, 2),
  [packs.legendShards]: pack(LEGEND_FRAGMENT, 1),
  [packs.coins5]: pack(COIN, 5),
  [packs.coins10]: pack(COIN, 10),
  [packs.coins60]: pack(COIN, 60),
  [packs.coins1]: pack(COIN, 1),
  [packs.tokens5]: pack(TOKEN, 5),
  [packs.tokens10]: pack(TOKEN, 10),
  [packs.tokens60]: pack(TOKEN, 60),
  [packs.tokens1]: pack(TOKEN, 1),
  [packs.yuanbao10]: pack(YUANBAO, 10),
  [packs.yuanbao20]: pack(YUANBAO, 20),
  [packs.yuanbao1]: pack(YUANBAO, 1),
  [packs.anyShard]: pack(ANY_FRAGMENT, 1),
  // The treasury's cards; the last two are the great ones.
  420071: pack(EPIC_FRAGMENT, 1),
  420072: pack(YUANBAO, 5),
  420073: pack(SILVER_KEY, 1),
  420074: pack(EPIC_FRAGMENT, 5),
  420075: pack(COIN, 60),
  420076: pack(TOKEN, 60),
  420077: pack(YUANBAO, 20),
  420078: pack(LEGEND_FRAGMENT, 1),
  420079: pack(GOLD_KEY, 1),
  420080: pack(LEGEND_FRAGMENT, 5),
  // What the pass is made of: hours of coins and tokens, and single pieces of everything else.
  420081: pack(COIN, 60),
  420082: pack(TOKEN, 60),
  420083: pack(YUANBAO, 1),
  420084: pack(SILVER_KEY, 1),
  420085: pack(GOLD_KEY, 1),
  420086: pack(EPIC_FRAGMENT, 1),
  420087: pack(LEGEND_FRAGMENT, 1),
  420088: pack(ANY_FRAGMENT, 1),
};
