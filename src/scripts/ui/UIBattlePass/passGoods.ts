import { ConfigType } from '@content/ConfigType';
import type { PassReward } from '@game/deeds/pass';
import { ItemGoodsType } from '@game/GameData/ItemGoodsType';
import { ConfigManager } from '@game/Managers/ConfigManager';

const packOf = (id: number) => ConfigManager.Instance.GetConfigByType(ConfigType.ItemGoods, id);

export const passIcon = (id: number): string => `main:${packOf(id)?.IconPath1}`;

/** How much a reward is: coins and tokens are hours of income. */
export function passCount({ id, count }: PassReward, hour = 'h'): string {
  const kind = packOf(id)?.Type;
  const isTime = kind === ItemGoodsType.Coin || kind === ItemGoodsType.token;
  return `x${count}${isTime ? hour : ''}`;
}

/** Rewards of the same kind together, in the order in which they first came. */
export function summed(rewards: readonly PassReward[]): PassReward[] {
  const counts = new Map<number, number>();
  for (const { id, count } of rewards) counts.set(id, (counts.get(id) ?? 0) + count);
  return [...counts].map(([id, count]) => ({ id, count }));
}
