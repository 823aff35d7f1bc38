/*
 * Puts an item's icon, a count and a ground that follows its quality on a goods tile.
 */
import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { HeroQuality } from '@content/kinds/heroes';
import { ConfigManager } from '@game/Common/ConfigManager';

/**
 * Being a full `Record`, it stops compiling when a quality is added without a ground.
 */
const GROUNDS: Record<HeroQuality, string> = {
  [HeroQuality.None]: 'fra_bag_01',
  [HeroQuality.Normal]: 'fra_bag_01',
  [HeroQuality.Good]: 'fra_bag_02',
  [HeroQuality.Rare]: 'fra_bag_02',
  [HeroQuality.Epic]: 'fra_bag_04',
  [HeroQuality.Legend]: 'fra_bag_03',
  [HeroQuality.Myth]: 'fra_bag_03',
};

/** Shows an item on a tile whose ground tells how rare it is. */
export function showGoods(tile: GoodsTile, itemID: string | number, count: string): void {
  // An ID without an item leaves the tile as it was, with whatever it showed before.
  const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, itemID);
  if (item) tile.show(`${item.IconAtlas}:${item.IconPath2}`, count, `common:${GROUNDS[item.Quality as HeroQuality]}`);
}
