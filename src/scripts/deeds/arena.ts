import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import { type Prize, prizesIn } from './prizes';
import { give, pay } from './purse';

const arena = () => GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
const rankRow = (rank: number) => ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, rank);

/** Yuanbao for other rivals; the first of the day cost nothing. */
export const rivalsPrice = (): number =>
  arena().DailyRefreshOpTimes ? ConfigManager.Instance.GetSettingConfigValueByID('PVPRefreshCost') : 0;

/** Has other rivals called, or tells why not. */
export function callRivals(): 'called' | 'too soon' | 'too dear' {
  const age = (clock.now() - arena().LastRefreshTime) / 1000;
  if (age >= 0 && age <= ConfigManager.Instance.GetSettingConfigValueByID('PVPRefreshCD')) return 'too soon';
  const price = rivalsPrice();
  if (price && !pay({ kind: ItemGoodsType.yuanbao, amount: price })) return 'too dear';
  arena().ManualRefreshOpponents();
  return 'called';
}

/** Whether a video can still bring challenges today. */
export const canAddChallenges = (): boolean =>
  arena().AdAddChallengeTimes < GameDataManager.Instance.ShopData.GetVipValueByType(VIPItemType.ArenaADs);

/** A video was watched for them. */
export function addChallenges(): void {
  arena().AdAddChallengeTimes += 1;
  arena().RemainChallengeTimes += ArenaUtils.AdAddChallengeNum;
  arena().SaveData();
}

/** What a victory pays that begins with this rank, after so many in a row. */
export function winPrizes(rank: number, streak: number): Prize[] {
  const row = rankRow(rank);
  if (!row) return [];
  const times = ArenaUtils.GetWinStreakAddition(streak);
  // Three times 0.1 is a little more than 0.3, which would round up to one more.
  const much = (amount: number) => Math.ceil(Number((amount * times).toFixed(6)));
  return prizesIn([
    [row.WinReward1Type, much(row.WinReward1Num)],
    [row.WinReward2Type, much(row.WinReward2Num)],
  ]);
}

/** What a defeat pays. */
export function consolation(rank: number): Prize[] {
  const row = rankRow(rank);
  return row ? prizesIn([[row.LoseReward1Type, row.LoseReward1Num]]) : [];
}

/** What it pays once to reach a rank. */
export function rankPrize(rank: number): Prize | undefined {
  const row = rankRow(rank);
  return row ? prizesIn([[row.RankTeasureID, row.RankTeasureNum]])[0] : undefined;
}

/** The fight that the player has begun with that rank is over. Answers with what he is given. */
export function endChallenge(rank: number, isWon: boolean): Prize[] {
  arena().FinishChallenge(isWon);
  const prizes = isWon ? winPrizes(rank, arena().WinStreakTimes) : consolation(rank);
  give(...prizes);
  return prizes;
}

/** Takes the prize for a rank that the player has reached. Null when there is none any more. */
export function claimRank(rank: number): Prize | null {
  const prize = rankPrize(rank);
  if (!prize || rank > arena().ArenaRank || arena().GetRankReceiveStatus(rank)) return null;
  arena().SetRankRewardReceived(rank);
  give(prize);
  return prize;
}
