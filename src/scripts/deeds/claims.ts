import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { presentsIn } from './presents';
import { type Goods, give } from './purse';
import { townRow } from './road';

function tellOfClaim(): void {
  for (const event of [GEvent.UpdateShopRedPoints, GEvent.UpdateRedPoints] as const) {
    EventDispacher.Instance.Dispach(event);
  }
}

/** Gives today's goods of a month card. Null when the player hasn't got the card, or has claimed them. */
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
  tellOfClaim();
  return goods;
}

/** A payment of the growth fund can be claimed once, after the fund is bought and the town is reached. */
export type FundState = 'unbought' | 'early' | 'open' | 'claimed';

/** The payments of the growth fund in the order of the towns. */
export const fundPayments = (): string[] =>
  Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.GrowthTask) ?? {})
    .sort(([, one], [, other]) => one.Schedule - other.Schedule)
    .map(([id]) => id);

export function fundState(id: string | number): FundState {
  const { ShopData } = GameDataManager.Instance;
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.GrowthTask, id);
  if (ShopData.IsRewardVIPGrowth(id)) return 'claimed';
  if (!ShopData.BuyVIPGrowth) return 'unbought';
  return row && row.Schedule <= (townRow()?.Index ?? 0) ? 'open' : 'early';
}

/** Gives the growth fund's payment for a town. Null when it can't be claimed. */
export function claimFund(id: string | number): Goods[] | null {
  const row = ConfigManager.Instance.GetConfigByType(ConfigType.GrowthTask, id);
  if (!row || fundState(id) !== 'open') return null;
  const goods = presentsIn([[row.RewardID, row.RewardNum]]);
  if (!goods.length) return null;
  give(...goods);
  GameDataManager.Instance.ShopData.RewardVIPGrowth(id);
  tellOfClaim();
  return goods;
}

/** Gives the day's presents after the first purchase. Null when there are none to claim. */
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
  EventDispacher.Instance.Dispach(GEvent.UpdateFirstRecRedPoint);
  return goods;
}
