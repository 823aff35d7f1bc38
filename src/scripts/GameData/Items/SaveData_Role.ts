import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { TimeUtils } from '@game/Common/TimeUtils';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { GameDataManager } from '../GameDataManager';
import { BaseData } from './BaseData';

/** Free gifts and offline incomes that a day holds. */
const DAILY_ONLINE_CLAIMS = 12;
const DAILY_OFFLINE_CLAIMS = 3;

/** Seconds until coins can be tripled again. */
export const REST_OF_LUCK = 60;

/** The player's currencies, and his daily claims. */
export class SaveData_Role extends BaseData {
  Coin = new BigNumber(0);
  Token = new BigNumber(0);
  Yuanbao = 0;
  TotalCostDiamond = 0;

  private m_onlineReceiveTimes = 0;
  private m_offlineReceiveTimes = 0;
  private m_isRemark = false;
  /** Seconds until coins can be tripled again. */
  private m_critCoinCd = 0;
  /** When the daily claims were last renewed. */
  private m_saveDate = 0;

  override ReadData(): void {
    super.ReadData();
    const body = this.m_saveData;
    // A new player gets the starting amounts; a balance that was spent down to 0 stays 0.
    const settings = ConfigManager.Instance;
    this.Coin = storedAmount(body.Coin, settings.GetSettingConfigValueByID('UserCoins'));
    this.Token = storedAmount(body.YuanBao, settings.GetSettingConfigValueByID('UserMoney'));
    this.Yuanbao = storedCount(body.Diamond, settings.GetSettingConfigValueByID('UserGold'));
    this.TotalCostDiamond = storedCount(body.TotalCostDiamond);
    this.m_onlineReceiveTimes = storedCount(body.OnlineReceiveTimes, 0, DAILY_ONLINE_CLAIMS);
    this.m_offlineReceiveTimes = storedCount(body.OfflineReceiveTimes, 0, DAILY_OFFLINE_CLAIMS);
    this.m_isRemark = body.IsRemark === true;
    this.m_critCoinCd = storedCount(body.critCoinCd, 0, REST_OF_LUCK);
    this.m_saveDate = storedCount(body.SaveDate);
    this.OnNewDay();
    GameDataManager.Instance.WhenRead(() => this.seeToFirstHouse());
    if ([body.Coin, body.YuanBao, body.Diamond].includes(undefined)) this.SaveData();
  }

  protected override PackData(body: Stored): void {
    body.Coin = this.Coin.toString();
    body.YuanBao = this.Token.toString();
    body.Diamond = this.Yuanbao;
    body.TotalCostDiamond = this.TotalCostDiamond;
    body.SaveDate = this.m_saveDate;
    body.OnlineReceiveTimes = this.m_onlineReceiveTimes;
    body.OfflineReceiveTimes = this.m_offlineReceiveTimes;
    body.IsRemark = this.m_isRemark;
    body.critCoinCd = this.m_critCoinCd;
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
    if (TimeUtils.IsSameDayTimestamp(clock.now(), this.m_saveDate)) return;
    this.m_saveDate = clock.now();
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
