import type { ChapterRewards, LevelRewards } from '@content/rows/cells';
import { GameDataManager } from '@game/GameData/GameDataManager';
import type { Goods } from './purse';

/** So much of an item. */
export interface Prize extends Goods {
  id: number;
}

/** What a row pays whom it names an item and its amount for; items that nobody knows are left out. */
export function prizesIn(cells: [itemID: number | '', amount: number | string][]): Prize[] {
  return cells.flatMap(([id, amount]) => {
    if (!id || !Number(amount)) return [];
    const kind = GameDataManager.Instance.GetItemTypeByID(id);
    return kind ? [{ kind, amount, id }] : [];
  });
}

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
