/** The worth of goods in yuanbao: what they cost where the game sells them one by one. */
import { ANY_FRAGMENT, EPIC_FRAGMENT, GOLD_KEY, LEGEND_FRAGMENT, SILVER_KEY, YUANBAO } from '../goods';
import { parameters } from './parameters';

const { chest, shop } = parameters;

const yuanbao: Record<number, number> = {
  [YUANBAO]: 1,
  [SILVER_KEY]: chest.price.gold,
  [GOLD_KEY]: chest.price.supreme,
  [EPIC_FRAGMENT]: shop.shard.Epic,
  [LEGEND_FRAGMENT]: shop.shard.Legend,
  // It fits every hero, and so it is worth as much as the cheaper of the two.
  [ANY_FRAGMENT]: shop.shard.Epic,
};

/** An hour of income, of coins or of tokens. */
export const HOUR = shop.tokenPrice / shop.tokenHours;

/** The worth of so many of an item. Only what the game sells has one. */
export function worthOf(item: number, count: number): number {
  const price = yuanbao[item];
  if (price === undefined) throw new Error(`nothing tells what ${item} is worth`);
  return price * count;
}
