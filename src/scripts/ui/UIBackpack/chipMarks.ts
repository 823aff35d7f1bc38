import { ItemGoodsType } from '@content/kinds/goods';

const MARKS: Partial<Record<ItemGoodsType, string>> = {
  [ItemGoodsType.RareChip]: 'common:ico_chip_blue_01',
  [ItemGoodsType.EpicChip]: 'common:ico_chip_purple_01',
  [ItemGoodsType.LegendChip]: 'common:ico_chip_yellow_01',
};

/** The corner mark of a hero's shards; other goods have none. */
export const chipMark = (kind: ItemGoodsType): string | undefined => MARKS[kind];
