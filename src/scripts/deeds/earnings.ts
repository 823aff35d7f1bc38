import { ItemGoodsType } from '@content/kinds/goods';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { BigNumber } from 'bignumber.js';

/**
 * What so many seconds of the player's work are worth: coins of his town, or tokens of his escorts. The basic income of a
 * second or, for tokens, of a minute comes on top.
 */
export function earningsIn(seconds: number, kind: ItemGoodsType.Coin | ItemGoodsType.token, basic: number): BigNumber {
  if (kind === ItemGoodsType.Coin) {
    const coins = GameDataManager.Instance.ChapterData.GetCurrentChapter()
      .IncomePerSecond.plus(basic)
      .multipliedBy(seconds);
    // Three thirds of a coin are a coin.
    return coins.dp(6);
  }
  const { LevelID } = GameDataManager.Instance.GetDataByType(SaveDataType.Hubiao);
  return new BigNumber(HuBiaoUtils.CalculateTotalHangUpReward(LevelID)).plus(basic).multipliedBy(seconds).dividedBy(60);
}
