import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { storedCount, storedFlag } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { TimeUtils } from '@game/Common/TimeUtils';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** Free gifts and offline incomes that a day holds. */
const DAILY_ONLINE_CLAIMS = 12;
const DAILY_OFFLINE_CLAIMS = 3;

/** Seconds until coins can be tripled again. */
export const REST_OF_LUCK = 60;

/** What a new player begins with. A balance that was spent down to 0 stays 0. */
const firstAmount = (name: 'UserCoins' | 'UserMoney' | 'UserGold') =>
  ConfigManager.Instance.GetSettingConfigValueByID(name);

/** The player's currencies, and his daily claims. */
export class SaveData_Role extends BaseData {
  Coin = saved('Coin', (found) => storedAmount(found, firstAmount('UserCoins')), String);
  Token = saved('YuanBao', (found) => storedAmount(found, firstAmount('UserMoney')), String);
  Yuanbao = saved('Diamond', (found) => storedCount(found, Number(firstAmount('UserGold'))));
  TotalCostDiamond = saved('TotalCostDiamond', storedCount);

  private m_onlineReceiveTimes = saved('OnlineReceiveTimes', (found) => storedCount(found, 0, DAILY_ONLINE_CLAIMS));
  private m_offlineReceiveTimes = saved('OfflineReceiveTimes', (found) => storedCount(found, 0, DAILY_OFFLINE_CLAIMS));
  private m_isRemark = saved('IsRemark', storedFlag);
  /** Seconds until coins can be tripled again. */
  private m_critCoinCd = saved('critCoinCd', (found) => storedCount(found, 0, REST_OF_LUCK));
  /** When the daily claims were last renewed. */
  private m_saveDate = saved('SaveDate', storedCount);

  override ReadData(): void {
    super.ReadData();
    this.OnNewDay();
    GameDataManager.Instance.WhenRead(() => this.seeToFirstHouse());
    const { Coin, YuanBao, Diamond } = this.m_saveData;
    if ([Coin, YuanBao, Diamond].includes(undefined)) this.SaveData();
  }

  /** Without a building the player earns nothing, so he gets at least the coins for the town's first one. */
  private seeToFirstHouse(): void {
    const town = GameDataManager.Instance.ChapterData.GetCurrentChapter();
    if (town.GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied).length) return;
    if (this.Coin.isGreaterThanOrEqualTo(town.FirstCoins)) return;
    this.Coin = new BigNumber(town.FirstCoins);
    this.SaveData();
  }

  override OnNewDay(): void {
    if (TimeUtils.IsToday(this.m_saveDate)) return;
    this.m_saveDate = TimeUtils.MarkOfToday();
    this.m_onlineReceiveTimes = DAILY_ONLINE_CLAIMS;
    this.m_offlineReceiveTimes = DAILY_OFFLINE_CLAIMS;
  }

  override OnUpdateSecond(): void {
    if (this.m_critCoinCd <= 0) return;
    this.m_critCoinCd -= 1;
    EventDispacher.Instance.Dispach(GEvent.UpdateCritCoinInCd);
    if (this.m_critCoinCd <= 0) EventDispacher.Instance.Dispach(GEvent.UpdateCritCoinOutCd);
    this.SaveData();
  }

  /** Free gifts that can still be claimed today. */
  get OnlineReceiveTimes(): number {
    return this.m_onlineReceiveTimes;
  }
  set OnlineReceiveTimes(value: number) {
    this.m_onlineReceiveTimes = value;
    this.SaveData();
  }

  /** Offline incomes that can still be claimed today. */
  get OfflineReceiveTimes(): number {
    return this.m_offlineReceiveTimes;
  }
  set OfflineReceiveTimes(value: number) {
    this.m_offlineReceiveTimes = value;
    this.SaveData();
  }

  /** Whether the player has agreed to rate the game. */
  GetIsRemark(): boolean {
    return this.m_isRemark;
  }
  SetIsRemark(isRemark: boolean): void {
    this.m_isRemark = isRemark;
    this.SaveData();
  }

  GetCritCoinCd(): number {
    return this.m_critCoinCd;
  }
  SetCritCoinCd(seconds: number): void {
    this.m_critCoinCd = seconds;
    this.SaveData();
  }
}
