import { ConfigType } from '@content/ConfigType';
import { VIPItemType } from '@content/kinds/privileges';
import type { BuildingValueRow, LevelBuildingRow } from '@content/rows';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCount, storedNumber, storedText } from '@game/Common/stored';
import { storedAmount } from '@game/Common/storedAmount';
import { BuildSkillUtils } from '@game/GameData/BuildSkillUtils';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { GameDataManager } from '../GameDataManager';
import { saved } from '../saved';
import { BaseItemModel } from './BaseItemModel';

/** Seconds that a production waits to be saved: some buildings produce on every frame. */
const SAVE_DELAY = 3;

/**
 * A building of the town. It works for a time, then a load of coins lies ready. With an able hero at work it begins
 * the next load by itself; otherwise it waits until the player has collected.
 */
export class ItemModel_Building extends BaseItemModel {
  /** The tables have no earnings for levels above the highest. */
  Level = saved('Level', (found) => storedCount(found, 1, TerritoryUtils.MaxBuildingLevel) || 1);
  OccupyState = saved('OccupyState', (found) =>
    found === TerritoryBuildOccupyState.Occupied ? found : TerritoryBuildOccupyState.Unoccupied,
  );
  OpenState = saved('OpenState', (found) => {
    if (this.OccupyState === TerritoryBuildOccupyState.Occupied) return TerritoryBuildOpenState.Unlocked;
    return found === TerritoryBuildOpenState.Locked ? found : TerritoryBuildOpenState.NotOpen;
  });
  /** The hero at work. */
  AssignHero = saved('AssignHero', (found): string | number | null => storedText(found) || null);
  /** Coins that wait to be collected. */
  OutputCoins = saved('OutputCoins', storedAmount, String);
  LastOutputCoinTime = saved('LastOutputCoinTime', storedCount);
  /** Milliseconds until the load is ready; 0 or less when the building rests. */
  RemainOutputCoinTime = saved('RemainOutputCoinTime', storedNumber);
  private m_saveOutputCounter = saved('m_saveOutputCounter', () => 0);
  private m_outputDirty = saved('m_outputDirty', () => false);

  override UnSerialized(stored: Stored): void {
    super.UnSerialized(stored);
    GameDataManager.Instance.WhenRead(() => this.wake());
  }

  /** The building is the player's now. */
  SetOccupyState(state: TerritoryBuildOccupyState): void {
    this.OccupyState = state;
    this.OpenState = TerritoryBuildOpenState.Unlocked;
    if (state !== TerritoryBuildOccupyState.Occupied) return;
    this.LastOutputCoinTime = clock.now();
    this.restart();
    EventDispacher.Instance.Dispach(GEvent.UpdateBuilding, { ItemID: this.ItemID });
    EventDispacher.Instance.Dispach(GEvent.BuildingOccupyFinish, { ItemID: this.ItemID });
    this.SaveData();
  }

  // The hero at work

  IsAssignedHero(): boolean {
    return Number(this.AssignHero) > 0;
  }

  AssignHeroByID(heroID: string | number): void {
    this.AssignHero = heroID;
    if ((this.IsAutoProduceCoins() && this.isResting) || this.GetHeroSkillProduceSpeedUp() > 1) this.restart();
    EventDispacher.Instance.Dispach(GEvent.BuildingAssignHero, { buildingID: this.ItemID, heroID });
    EventDispacher.Instance.Dispach(GEvent.UpdateBuildingAssignHeros);
    this.SaveData();
  }

  RecallHero(): void {
    this.AssignHero = null;
    EventDispacher.Instance.Dispach(GEvent.BuildingRecallHero, { buildingID: this.ItemID });
    this.SaveData();
  }

  /** The hero at work has reached a new level, at which he may begin the next load by himself. */
  CheckAutoOnHeroUpgrade(heroID?: string | number): void {
    if (this.IsAutoProduceCoins() && this.isResting) {
      this.restart();
      this.SaveData();
    }
    if (heroID) {
      EventDispacher.Instance.Dispach(GEvent.BuildingHeroUpgrade, { buildingID: this.ItemID, heroID });
    }
  }

  /** Whether the hero at work begins the next load without being asked. */
  IsAutoProduceCoins(): boolean {
    if (!this.AssignHero || !this.IsAssignedHero()) return false;
    const autoLevel = this.row?.AutoLevel;
    return autoLevel !== undefined && GameDataManager.Instance.HeroData.GetHeroLevelByID(this.AssignHero) >= autoLevel;
  }

  // Coins

  OnUpdateSecond(): void {}

  OnUpdate(seconds: number): void {
    if (this.OccupyState !== TerritoryBuildOccupyState.Occupied) return;
    if (!this.isResting) {
      this.RemainOutputCoinTime -= seconds * 1000;
      if (this.isResting) this.ProduceCoins();
    }
    if (this.m_saveOutputCounter > 0) {
      this.m_saveOutputCounter -= seconds;
      if (this.m_saveOutputCounter <= 0) {
        this.m_outputDirty = false;
        this.SaveData();
      }
    }
  }

  /** A load is ready. */
  ProduceCoins(): void {
    const output = this.GetBuildingOutput();
    this.LastOutputCoinTime = clock.now();
    this.OutputCoins = this.OutputCoins.plus(output);
    if (this.IsAutoProduceCoins()) this.restart();
    if (!this.m_outputDirty) {
      this.m_outputDirty = true;
      this.m_saveOutputCounter = SAVE_DELAY;
    }
    EventDispacher.Instance.Dispach(GEvent.BuildingProduceCoins, { ItemID: this.ItemID, output });
  }

  /** Empties the building. The caller gives the coins to the player. */
  ReceiveOutputCoins(): BigNumber {
    const receiveCoins = this.OutputCoins;
    this.OutputCoins = new BigNumber(0);
    if (this.isResting || !this.IsAutoProduceCoins()) this.restart();
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.BuildingReceiveCoins, { buildingID: this.ItemID, receiveCoins });
    return receiveCoins;
  }

  /** Coins of one load. */
  GetBuildingOutput(): BigNumber {
    const config = ConfigManager.Instance;
    const { ChapterData, HeroData, ShopData } = GameDataManager.Instance;
    const level = config.GetConfigByType(ConfigType.Level, ChapterData.GetCurrentChapter().LevelID);
    let output = new BigNumber(this.GetCurrentLevelConfig()?.BaseOutput || 0)
      .multipliedBy(this.row?.ProduceRatio ?? 0)
      .multipliedBy(level?.Coinproduce ?? 0)
      .multipliedBy(ShopData.GetVipValueByType(VIPItemType.BuildingOutput) || 1);
    if (this.AssignHero && this.IsAssignedHero()) {
      const hero = HeroData.GetHeroDataByID(this.AssignHero);
      output = output
        .multipliedBy(config.GetConfigByType(ConfigType.HeroLevelUp, hero?.HeroLevel ?? 0)?.IncomeMultiple ?? 1)
        .multipliedBy(config.GetConfigByType(ConfigType.HeroStar, hero?.HeroStarID ?? 0)?.IncomeMultiple ?? 1)
        .multipliedBy(BuildSkillUtils.GetHeroSkillCoinProduce(this.ItemID, this.AssignHero));
    }
    return output;
  }

  /** Milliseconds that one load takes. */
  GetBuildingWorkTime(): number {
    return (1000 * (this.row?.WorkTime ?? 0)) / this.GetHeroSkillProduceSpeedUp();
  }

  GetHeroSkillProduceSpeedUp(): number {
    return BuildSkillUtils.GetHeroSkillProduceSpeedUp(this.ItemID, this.AssignHero);
  }

  GetOutputCountTime(): number {
    return clock.now() - this.LastOutputCoinTime;
  }

  // Levels

  GetCurrentLevelConfig(): BuildingValueRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.BuildingValue, this.Level);
  }

  /** The price of the step from a level to the next. */
  GetBuildingUpgradeCost(level: number): BigNumber {
    return new BigNumber(ConfigManager.Instance.GetConfigByType(ConfigType.BuildingValue, level)?.UpgradeGold || 0)
      .multipliedBy(this.row?.UpgradeRatio ?? 1)
      .dividedBy(BuildSkillUtils.GetHeroSkillReduceBuildUpCost(this.ItemID, this.AssignHero))
      .integerValue(BigNumber.ROUND_CEIL);
  }

  private get row(): LevelBuildingRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, this.ItemID);
  }

  private get isResting(): boolean {
    return this.RemainOutputCoinTime <= 0;
  }

  /** Restarts a building that would never be ready: it rests without coins, or its load would take too long. */
  private wake(): void {
    if (this.OccupyState !== TerritoryBuildOccupyState.Occupied) return;
    if (this.isResting ? this.OutputCoins.isZero() : this.RemainOutputCoinTime > this.GetBuildingWorkTime()) {
      this.restart();
    }
  }

  private restart(): void {
    this.RemainOutputCoinTime = this.GetBuildingWorkTime();
  }
}
