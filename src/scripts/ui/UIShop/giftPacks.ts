import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import type { LimitedTimeGiftRow } from '@content/rows';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { StringUtils } from '@game/Common/StringUtils';
import { giftsOnSale } from '@game/deeds/purchases';
import { showGoods } from '../common/goodsLooks';

/** A present as it is shown: an item or a pack, and how many. */
export interface GiftCell {
  id: string | number;
  count: number;
}

/** What is in a pack, the VIP points last. */
export const giftCells = (row: LimitedTimeGiftRow): GiftCell[] =>
  [
    [row.Reward1ID, row.Reward1Num],
    [row.Reward2ID, row.Reward2Num],
    [row.Reward3ID, row.Reward3Num],
    [row.Reward4ID, row.Reward4Num],
    [row.BonusPointsID, row.PointsNum],
  ].flatMap(([id, count]) => (id && count ? [{ id, count: Number(count) }] : []));

/**
 * The hours of income in a present: packs of coins and tokens hold hours, and tokens alone are minutes. Undefined for
 * goods that are counted.
 */
export function hoursIn({ id, count }: GiftCell): number | undefined {
  const config = ConfigManager.Instance;
  const pack = config.GetConfigSheetByType(ConfigType.ItemGoods)?.[id];
  const isIncome = pack && [ItemGoodsType.Coin, ItemGoodsType.token].includes(pack.Type);
  if (isIncome) return (count * Number(pack.ItemDuration)) / 60;
  return config.GetConfigSheetByType(ConfigType.Item)?.[id]?.Type === ItemGoodsType.token ? count / 60 : undefined;
}

/** The item that stands for a present: a pack shows what it holds. */
export const itemIn = (id: string | number): string | number =>
  ConfigManager.Instance.GetConfigSheetByType(ConfigType.ItemGoods)?.[id]?.ItemID ?? id;

export function showGiftCell(tile: GoodsTile, cell: GiftCell): void {
  const hours = hoursIn(cell);
  showGoods(
    tile,
    itemIn(cell.id),
    hours === undefined ? StringUtils.NumberFormatter(cell.count, 0) : t('sign.hour', { num: hours }),
  );
}

/** Packs of the types 4 and 5 are numbered in one row. */
const GROUPS: Record<number, readonly [group: string, name: string, before: number]> = {
  1: ['日礼包', 'dailypack', 0],
  2: ['周礼包', 'weeklypack', 0],
  3: ['月礼包', 'monthlypack', 0],
  4: ['特惠礼包', 'limitedpack', 0],
  5: ['特惠礼包', 'limitedpack', 3],
};

/** Under which group and name the sale of a pack is reported. */
export function giftReport(id: string): readonly [group: string, id: string] {
  const type = ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, id)?.GiftType ?? 0;
  const [group, name, before] = GROUPS[type];
  return [group, `iap_${name}${before + giftsOnSale(type).indexOf(id) + 1}_succeed`];
}
