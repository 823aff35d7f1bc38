import { ConfigType } from '@content/ConfigType';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { VIPItemType } from '@game/ui/UIVIP/VIPUtils';
import { type Stored, storedMap, storedNumber } from '../stored';
import { BaseData } from './BaseData';

const FIRST_VIP_ID = 76001;

/** What the player has bought and claimed, and the privileges that he has for it. */
export class SaveData_Shop extends BaseData {
  /** The player's VIP level, a row of `Vip`. */
  VipID = FIRST_VIP_ID;
  VIPScore = 0;
  /** Heroes that came with VIP levels and were not shown yet. */
  VIPHeroRewardList: string[] = [];
  /** Purchases with money. */
  PurchaseTimes = 0;

  override ReadData(): void {
    super.ReadData();
    this.VipID = storedNumber(this.m_saveData.VipID) || FIRST_VIP_ID;
    this.VIPScore = storedNumber(this.m_saveData.VIPScore);
    this.PurchaseTimes = storedNumber(this.m_saveData.PurchaseTimes);
  }

  protected override PackData(body: Stored): void {
    body.VipID = this.VipID;
    body.VIPScore = this.VIPScore;
    body.PurchaseTimes = this.PurchaseTimes;
  }

  AddVIPScore(score: number): void {
    this.VIPScore += score;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.UpdateVIPScore);
  }

  /** How often a gift of the shop was bought in its current period. */
  GetLimitTimeGiftBuyNum(giftID: string | number): number {
    return storedNumber(storedMap(this.m_saveData.limitTimeGift)[giftID]);
  }

  /** How often it can still be bought. */
  GetGiftCanBuyNum(giftID: string | number): number {
    const gift = ConfigManager.Instance.GetConfigByType(ConfigType.LimitedTimeGift, giftID);
    return gift ? gift.RestrictionsNum - this.GetLimitTimeGiftBuyNum(giftID) : 0;
  }

  /** What the player's VIP level is worth in that respect. */
  GetVipValueByType(type: VIPItemType): number {
    if (type === VIPItemType.None || type === VIPItemType.Max) return 0;
    return ConfigManager.Instance.GetConfigByType(ConfigType.Vip, this.VipID)?.[`PValue${type}`] ?? 0;
  }
}
