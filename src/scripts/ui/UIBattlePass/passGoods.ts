/*
 * Turns the id and count of a pass reward into what the windows show: a picture, an amount and a
 * name. These go through packOf to the reward's row in the ItemGoods sheet. summed needs no config
 * and merges a list before it is shown.
 */
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import type { PassReward } from '@game/deeds/pass';

const packOf = (id: number) => ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, id);

export const passIcon = (id: number): string => `main:${packOf(id)?.IconPath1}`;

/** How much a reward is: coins and tokens are hours of income. */
export function passCount({ id, count }: PassReward): string {
  const kind = packOf(id)?.Type;
  // These two are counted in hours, so a count of 2 is written as two hours and not as two pieces.
  const isTime = kind === ItemGoodsType.Coin || kind === ItemGoodsType.token;
  return `x${isTime ? t('sign.hour', { num: count }) : count}`;
}

/**
 * Kinds without an entry have no name, and passName gives an empty string for them.
 */
const NAMES: { readonly [kind in ItemGoodsType]?: string } = {
  [ItemGoodsType.Coin]: 'coin',
  [ItemGoodsType.token]: 'token',
  [ItemGoodsType.yuanbao]: 'yuanbao',
  [ItemGoodsType.SilverKey]: 'silverKey',
  [ItemGoodsType.GoldKey]: 'goldKey',
  [ItemGoodsType.HeroFragments_purple]: 'epicChip',
  [ItemGoodsType.HeroFragments_Yellow]: 'legendChip',
  [ItemGoodsType.Fragment_All]: 'fragment_All',
};

/** What the pass calls it. */
export function passName(id: number): string {
  // The name goes by ItemType, while passCount goes by Type. An id without a row counts as None,
  // which has no entry either.
  const name = NAMES[(packOf(id)?.ItemType ?? ItemGoodsType.None) as ItemGoodsType];
  return name ? t(`battlePass.${name}`) : '';
}

/** Adds up rewards of the same kind: common goods first, rare ones last. */
export function summed(rewards: readonly PassReward[]): PassReward[] {
  const counts = new Map<number, number>();
  // Counts of 2 and 3 under the same id become one reward of 5. The rewards passed in are left as
  // they are.
  for (const { id, count } of rewards) counts.set(id, (counts.get(id) ?? 0) + count);
  // Rarity is not looked up: the order rests on rarer goods having higher ids. Callers that want
  // the rare ones first reverse the result.
  return [...counts].map(([id, count]) => ({ id, count })).sort((one, other) => one.id - other.id);
}
