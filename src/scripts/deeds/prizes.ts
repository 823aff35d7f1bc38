import type { ChapterRewards, LevelRewards } from '@content/rows/cells';
import { type Goods, type GoodsCells, goodsIn } from './purse';

/** An item, and how many of it. */
export interface Prize extends Goods {
  id: number;
}

/** The items of a row's columns. */
export const prizesIn = (cells: readonly GoodsCells[]): Prize[] =>
  goodsIn(cells).map((goods) => ({ ...goods, id: Number(goods.id) }));

/** The prizes for winning a stage. */
export const stagePrizes = (row: LevelRewards): Prize[] =>
  prizesIn([
    [row.LevelReward1Type, row.LevelReward1Num],
    [row.LevelReward2Type, row.LevelReward2Num],
  ]);

/** The prizes for finishing a chapter of stages. */
export const chapterPrizes = (row: ChapterRewards): Prize[] =>
  prizesIn([
    [row.ChapterReward1Type, row.ChapterReward1Num],
    [row.ChapterReward2Type, row.ChapterReward2Num],
  ]);
