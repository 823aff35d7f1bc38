import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { presentsIn } from './presents';
import { type Goods, give } from './purse';
import { townRow } from './road';

/** What a month card brings today. Null when the player hasn't got it, or has claimed it already. */
export function claimCard(card: MonthCard): Goods[] | null {
  const { ShopData } = GameDataManager.Instance;
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.MonthlyCard, card);
  if (!row || !ShopData.IsActiveMonthCard(card) || ShopData.IsReceiveMonCardCurDayReward(card)) return null;
  const goods = presentsIn([
    [row.Goods1ID, row.Goods1Num],
    [row.Goods2ID, row.Goods2Num],
    [row.Goods3ID, row.Goods3Num],
  ]);
  give(...goods);
  ShopData.ReceiveMonthCardReward(card);
  return goods;
}

/** How a payment of the growth fund stands: not before the fund is bought, nor before its town is reached, and once. */
export type FundState = 'unbought' | 'early' | 'open' | 'claimed';

export function fundState(id: string | number): FundState {
  const { ShopData } = GameDataManager.Instance;
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.GrowthTask, id);
  if (ShopData.IsRewardVIPGrowth(id)) return 'claimed';
  if (!ShopData.BuyVIPGrowth) return 'unbought';
  return row && row.Schedule <= (townRow()?.Index ?? 0) ? 'open' : 'early';
}

/** What the growth fund pays for a town. Null when it isn't due. */
export function claimFund(id: string | number): Goods[] | null {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.GrowthTask, id);
  if (!row || fundState(id) !== 'open') return null;
  const goods = presentsIn([[row.RewardID, row.RewardNum]]);
  if (!goods.length) return null;
  give(...goods);
  GameDataManager.Instance.ShopData.RewardVIPGrowth(id);
  return goods;
}

/** The presents of the day on offer after the first purchase. Null when none is due. */
export function claimFirstCharge(): Goods[] | null {
  const record = GameDataManager.Instance.GetDataByType(SaveDataType.FirstCharge);
  const day = Object.values(ConfigManager.Instance.GetConfigSheetByType(ConfigType.FirstRecharge) ?? {})[
    record.SubReceive
  ];
  if (!day || !record.IsRecharge || record.IsReceive) return null;
  const goods = presentsIn([
    [day.Reward1ID, day.Reward1Num],
    [day.Reward2ID, day.Reward2Num],
  ]);
  give(...goods);
  record.SetReceive();
  return goods;
}
