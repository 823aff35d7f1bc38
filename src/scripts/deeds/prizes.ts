import type { ChapterRewards, LevelRewards } from '@content/rows/cells';
import { type Goods, type GoodsCells, goodsIn } from './purse';

/** So much of an item. */
export interface Prize extends Goods {
  id: number;
}

/** What a row pays, in items. */
export const prizesIn = (cells: readonly GoodsCells[]): Prize[] =>
  goodsIn(cells).map((goods) => ({ ...goods, id: Number(goods.id) }));

/** What it pays to win a stage. */
export const stagePrizes = (row: LevelRewards): Prize[] =>
  prizesIn([
    [row.LevelReward1Type, row.LevelReward1Num],
    [row.LevelReward2Type, row.LevelReward2Num],
  ]);

/** What it pays to finish a chapter of stages. */
export const chapterPrizes = (row: ChapterRewards): Prize[] =>
  prizesIn([
    [row.ChapterReward1Type, row.ChapterReward1Num],
    [row.ChapterReward2Type, row.ChapterReward2Num],
  ]);
