import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { VIPItemType } from '@content/kinds/privileges';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { ArenaUtils } from '@game/rules/ArenaUtils';
import { type Prize, prizesIn } from './prizes';
import { give, pay } from './purse';

const arena = () => GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
const rankRow = (rank: number) => ConfigManager.Instance.GetConfigByType(ConfigType.PVPRank, rank);

/** Yuanbao for drawing other opponents; the first draws of a day are free. */
export const rivalsPrice = (): number =>
  arena().DailyRefreshOpTimes ? ConfigManager.Instance.GetSettingConfigValueByID('PVPRefreshCost') : 0;

/** Draws other opponents, or tells why not. */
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

/** Adds the challenges that a video pays for. */
export function addChallenges(): void {
  // Midnight may have passed behind the video, and yesterday's challenges are gone.
  GameDataManager.Instance.CheckNewDay();
  arena().AdAddChallengeTimes += 1;
  arena().RemainChallengeTimes += ArenaUtils.AdAddChallengeNum;
  arena().SaveData();
  EventDispacher.Instance.Dispach(GEvent.UpdateRedPoints);
}

/** The prizes for a victory at this rank, after so many in a row. */
export function winPrizes(rank: number, streak: number): Prize[] {
  const row = rankRow(rank);
  if (!row) return [];
  const times = ArenaUtils.GetWinStreakAddition(streak);
  // In floating point 3 * 0.1 is a little more than 0.3, and would be rounded up.
  const much = (amount: number) => Math.ceil(Number((amount * times).toFixed(6)));
  return prizesIn([
    [row.WinReward1Type, much(row.WinReward1Num)],
    [row.WinReward2Type, much(row.WinReward2Num)],
  ]);
}

/** The prizes for a defeat. */
export function consolation(rank: number): Prize[] {
  const row = rankRow(rank);
  return row ? prizesIn([[row.LoseReward1Type, row.LoseReward1Num]]) : [];
}

/** The single prize for reaching a rank. */
export function rankPrize(rank: number): Prize | undefined {
  const row = rankRow(rank);
  return row ? prizesIn([[row.RankTeasureID, row.RankTeasureNum]])[0] : undefined;
}

/** Ends the fight that began at that rank, and gives and returns its prizes. */
export function endChallenge(rank: number, isWon: boolean): Prize[] {
  arena().FinishChallenge(isWon);
  const prizes = isWon ? winPrizes(rank, arena().WinStreakTimes) : consolation(rank);
  give(...prizes);
  return prizes;
}

/** Gives the prize for a rank that the player has reached. Null when there is none to take. */
export function claimRank(rank: number): Prize | null {
  const prize = rankPrize(rank);
  if (!prize || rank > arena().ArenaRank || arena().GetRankReceiveStatus(rank)) return null;
  arena().SetRankRewardReceived(rank);
  give(prize);
  return prize;
}
