import { ItemGoodsType } from '@content/kinds/goods';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { BigNumber } from 'bignumber.js';

/**
 * The value of so many seconds of the player's income: coins of his town, or tokens of his escorts. The basic income
 * for each second or, for tokens, for each minute is added.
 */
export function earningsIn(seconds: number, kind: ItemGoodsType.Coin | ItemGoodsType.token, basic: number): BigNumber {
  if (kind === ItemGoodsType.Coin) {
    const coins = GameDataManager.Instance.ChapterData.GetCurrentChapter()
      .IncomePerSecond.plus(basic)
      .multipliedBy(seconds);
    // Rounds off the error of divisions such as three times a third.
    return coins.dp(6);
  }
  const { LevelID } = GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao);
  return new BigNumber(HuBiaoUtils.CalculateTotalHangUpReward(LevelID)).plus(basic).multipliedBy(seconds).dividedBy(60);
}
