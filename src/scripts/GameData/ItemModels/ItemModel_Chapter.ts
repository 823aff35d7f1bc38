import { ConfigType } from '@content/ConfigType';
import type { ChapterRow, LevelRow } from '@content/rows';
import { clock } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { report } from '@game/Common/reports';
import { StringUtils } from '@game/Common/StringUtils';
import { type Stored, storedCount, storedRecords, storedText } from '@game/Common/stored';
import { TerritoryBuildOccupyState, TerritoryBuildOpenState, TerritoryUtils } from '@game/rules/TerritoryUtils';
import { BigNumber } from 'bignumber.js';
import { GameDataManager } from '../GameDataManager';
import { SaveDataType } from '../GameDataUtils';
import { saved } from '../saved';
import { BaseItemModel } from './BaseItemModel';
import { ItemModel_Building } from './ItemModel_Building';
import type { ItemModel_MainTask } from './ItemModel_MainTask';

const FIRST_LEVEL_INDEX_ID = 32000;

/** A chapter of the road, with the player's present town there, its buildings and its finished tasks. */
export class ItemModel_Chapter extends BaseItemModel {
  /** The buildings of the present town, created when they are first used. */
  Buildings = saved('Buildings', (found) => storedRecords(found, (id, building) => this.readBuilding(id, building)));
  /** The present town, a row of `Level`. */
  LevelID = saved('LevelID', (found): string | number => storedText(found));
  EnterLevelTime = saved('EnterLevelTime', storedCount);
  /** Main tasks of the town that are done, and how many the road asks for. */
  ChapterMainProgress = saved('ChapterMainProgress', storedCount);
  ChapterMainTarget = saved('ChapterMainTarget', storedCount);

  Init(chapterID: string): void {
    this.ItemID = chapterID;
    this.LevelID = this.row?.StartID ?? this.LevelID;
    this.UpdateLevelConfig();
  }

  override UnSerialized(stored: Stored): void {
    const { LevelID } = this;
    super.UnSerialized(stored);
    this.LevelID ||= LevelID;
    if (!this.isKnownLevel(this.LevelID)) {
      // The town is gone from the tables: the player goes on in the nearest one.
      const { StartID, EndID } = this.row ?? { StartID: 0, EndID: 0 };
      this.LevelID = Number(this.LevelID) > EndID ? EndID : StartID;
      this.UpdateLevelConfig();
    } else {
      // The town may ask for fewer tasks now than when the player came to it.
      this.ChapterMainTarget = this.level?.TaskNum ?? this.ChapterMainTarget;
      // A building that is missing in the town's row would work, but never be seen.
      const isHere = (id: string) => !this.row || this.buildingIDs.includes(id);
      this.Buildings = Object.fromEntries(Object.entries(this.Buildings).filter(([id]) => isHere(id)));
    }
    this.CheckOpenNextLevelBuilding();
  }

  /** Chapters have always been stored with these two names in them. */
  override toJSON(): Stored {
    return { ...super.toJSON(), Key_Buildings: 'Buildings', Key_MainTasks: 'MainTasks' };
  }

  private readBuilding(id: string, stored: Stored): ItemModel_Building {
    const building = ItemModel_Building.of(this.m_savedataType, id);
    building.UnSerialized(stored);
    return building;
  }

  // The town

  /** The present town's number on the whole road, counted from 1. */
  get LevelIndex(): number {
    return Number(this.LevelID) % FIRST_LEVEL_INDEX_ID;
  }

  IsInLastLevel(): boolean {
    return this.row?.EndID === Number(this.LevelID);
  }

  /** The coins with which the player begins in the present town. */
  get FirstCoins(): BigNumber.Value {
    const config = ConfigManager.Instance;
    const id = Number(this.LevelID);
    if (this.LevelIndex === 1) return config.GetSettingConfigValueByID('UserCoins');
    // A row holds the coins for the way to the next town; the first town of a chapter uses its own.
    return config.GetConfigByType(ConfigType.Level, id === this.row?.StartID ? id : id - 1)?.StartCoin || 0;
  }

  RecordEnterLevelTime(): void {
    this.EnterLevelTime = clock.now();
    this.SaveData();
  }

  /** Milliseconds since the player came to the town. */
  CountPasslevelTime(): number {
    return clock.now() - this.EnterLevelTime;
  }

  /** A new town: nothing is built and no task is done. */
  UpdateLevelConfig(): void {
    if (!this.LevelID) {
      console.error(`UpdateLevelConfig failed levelID:${this.LevelID}`);
      return;
    }
    this.ChapterMainProgress = 0;
    this.ChapterMainTarget = this.level?.TaskNum ?? 0;
    this.Buildings = {};
  }

  /** Moves on to the next town of the chapter; false when this is the last. */
  GotoNextLevel(): boolean {
    if (this.IsInLastLevel()) {
      console.log('已经到当前章节最后一关了');
      return false;
    }
    report((statistics) => statistics.FinishLevel(this.ItemID, String(this.LevelID), this.CountPasslevelTime()));
    this.ResetAssignHeros(this.buildingIDs);
    this.LevelID = String(Number(this.LevelID) + 1);
    this.UpdateLevelConfig();
    this.OpenNextLevelBuilding();
    GameDataManager.Instance.Coin = this.FirstCoins;
    EventDispacher.Instance.Dispach(GEvent.PassLevel, { chapterID: this.ItemID, newLevelID: this.LevelID });
    this.SaveData();
    return true;
  }

  // Main tasks

  GetCurrentLevelTasks(): string[] {
    return StringUtils.StringToStringArray(this.level?.TaskID) ?? [];
  }

  /** The reward of one of the town's tasks was taken. */
  FinishTask(poolIndex: number): void {
    GameDataManager.Instance.GetDataByType(SaveDataType.Task).FinishTask(poolIndex);
    this.ChapterMainProgress += 1;
    const chapterID = this.ItemID;
    const events = EventDispacher.Instance;
    events.Dispach(GEvent.UpdateNewChapterTasks, { chapterID });
    events.Dispach(GEvent.UpdateChapterMainProgress, { chapterID, mainProgress: this.ChapterMainProgress });
    if (this.ChapterMainProgress === this.ChapterMainTarget) {
      events.Dispach(GEvent.FinishChapterMainProgress, { chapterID });
    }
    this.SaveData();
  }

  IsChapterMainProgressFinished(): boolean {
    return this.ChapterMainProgress >= this.ChapterMainTarget;
  }

  /** A new main task; the record of the tasks keeps those of the town. */
  CreateTaskItemModel(taskID: string, poolIndex: number): ItemModel_MainTask | null {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Task).CreateTaskItemModel(taskID, poolIndex);
  }

  // Buildings

  GetBuildings(): Record<string, ItemModel_Building> {
    return this.Buildings;
  }

  GetBuildingItemModelByID(levelBuildingID: string | number | null): ItemModel_Building | null {
    if (!levelBuildingID) return null;
    const id = String(levelBuildingID);
    if (!this.Buildings[id]) {
      this.Buildings[id] = ItemModel_Building.of(this.m_savedataType, id);
    }
    return this.Buildings[id];
  }

  GetBulidingOpenStateByID(levelBuildingID: string | number): TerritoryBuildOpenState {
    return this.Buildings[levelBuildingID]?.OpenState ?? TerritoryBuildOpenState.Locked;
  }

  GetBuildingIDsByState(state: TerritoryBuildOpenState): string[] {
    return Object.keys(this.Buildings).filter((id) => Number(id) > 0 && this.Buildings[id].OpenState === state);
  }

  GetBuildingsByState(state: TerritoryBuildOpenState): ItemModel_Building[] {
    return this.GetBuildingIDsByState(state).map((id) => this.Buildings[id]);
  }

  GetBuildingsByOccupyState(state: TerritoryBuildOccupyState): ItemModel_Building[] {
    return this.buildings.filter((building) => building.OccupyState === state);
  }

  /** What the town's buildings earn in a second, if each load begins as soon as the last one is ready. */
  get IncomePerSecond(): BigNumber {
    let income = new BigNumber(0);
    for (const building of this.GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied)) {
      const seconds = building.GetBuildingWorkTime() / 1000;
      if (seconds > 0) income = income.plus(building.GetBuildingOutput().dividedBy(seconds));
    }
    return income;
  }

  /**
   * What the town's buildings earn in so many seconds without the player, whether or not a hero works there. Unfinished
   * loads pay nothing.
   */
  GetCoinsEarnedIn(seconds: number): BigNumber {
    let coins = new BigNumber(0);
    for (const building of this.GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied)) {
      const secondsOfLoad = building.GetBuildingWorkTime() / 1000;
      if (secondsOfLoad <= 0) continue;
      const loads = Math.floor(seconds / secondsOfLoad);
      coins = coins.plus(building.GetBuildingOutput().multipliedBy(loads).integerValue(BigNumber.ROUND_FLOOR));
    }
    return coins;
  }

  /** The buildings that go on working without the player. */
  GetHeroAutoCoinsBuildings(): ItemModel_Building[] {
    return this.GetBuildingsByOccupyState(TerritoryBuildOccupyState.Occupied).filter((building) =>
      building.IsAutoProduceCoins(),
    );
  }

  /** The town's building of that kind. */
  GetCurLevelBuildingModelByBuildID(buildingID: string | number): ItemModel_Building | null {
    const config = ConfigManager.Instance;
    const id = this.buildingIDs.find(
      (levelBuildingID) =>
        config.GetConfigByType(ConfigType.LevelBuilding, levelBuildingID)?.BuildingID === Number(buildingID),
    );
    return this.GetBuildingItemModelByID(id ?? null);
  }

  /** Opens the next building of the town for purchase or fight. */
  OpenNextLevelBuilding(isTold = true): string | null {
    if (!this.LevelID) {
      console.error(`OpenNextLevelBuilding failed levelID:${this.LevelID}`);
      return null;
    }
    const next = this.buildingIDs.find((id) => this.openStateOf(id) === TerritoryBuildOpenState.NotOpen);
    if (!next) return null;
    this.OpenLockedBuilding(next);
    if (isTold) EventDispacher.Instance.Dispach(GEvent.UpdateBuilding, { ItemID: next });
    return next;
  }

  /** Opens the next building unless one is open already, so that the player always has one to win. */
  CheckOpenNextLevelBuilding(): void {
    const isWaiting = this.buildingIDs.some((id) => this.openStateOf(id) === TerritoryBuildOpenState.Locked);
    if (!isWaiting) this.OpenNextLevelBuilding();
  }

  /** The building can be bought or won now. Some of them open a place in the line-up. */
  OpenLockedBuilding(levelBuildingID: string | number): void {
    const building = this.GetBuildingItemModelByID(levelBuildingID);
    if (building) building.OpenState = TerritoryBuildOpenState.Locked;
    // While the records are being read, the line-up may still be missing.
    GameDataManager.Instance.WhenRead(() => {
      const lineup = GameDataManager.Instance.GetDataByType(SaveDataType.Fight);
      const position = lineup.UnlockId2HeroFightPos[levelBuildingID];
      if (position === undefined) return;
      lineup.SetHeroFightPosUnlock(position);
      lineup.SaveData();
    });
  }

  /** Raises a building's level; the caller has taken the price. */
  UpgradeBuildingLevel(levelBuildingID: string | number, count = 1): void {
    const building = this.GetBuildingItemModelByID(levelBuildingID);
    if (!building || building.Level + count > TerritoryUtils.MaxBuildingLevel) return;
    const oldLevel = building.Level;
    building.Level += count;
    this.SaveData();
    const { ItemID, Level } = building;
    EventDispacher.Instance.Dispach(GEvent.BuildingLevelUp, { ItemID, oldLevel, Level });
  }

  // Heroes at work

  IsHeroAssignedBuilding(heroID: string | number): boolean {
    return this.GetHeroAssignedLvBuildingID(heroID) !== null;
  }

  /** Where the hero works. */
  GetHeroAssignedLvBuildingID(heroID: string | number): string | null {
    const isHere = (building: ItemModel_Building) =>
      building.IsAssignedHero() && String(building.AssignHero) === String(heroID);
    return this.buildings.find(isHere)?.ItemID ?? null;
  }

  RecallHeroFromBuilding(heroID: string | number): void {
    this.GetBuildingItemModelByID(this.GetHeroAssignedLvBuildingID(heroID))?.RecallHero();
  }

  ResetAssignHeros(levelBuildingIDs: readonly string[]): void {
    for (const id of levelBuildingIDs) if (this.Buildings[id]) this.Buildings[id].AssignHero = null;
    EventDispacher.Instance.Dispach(GEvent.UpdateBuildingAssignHeros);
  }

  OnUpdateSecond(): void {}

  OnUpdate(seconds: number): void {
    for (const id in this.Buildings) this.Buildings[id].OnUpdate(seconds);
  }

  private get row(): ChapterRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, this.ItemID);
  }

  private get level(): LevelRow | null {
    return this.LevelID ? ConfigManager.Instance.GetConfigByType(ConfigType.Level, this.LevelID) : null;
  }

  /** The town's buildings in the order in which they open. */
  private get buildingIDs(): string[] {
    return StringUtils.StringToStringArray(this.level?.LevelBuilding) ?? [];
  }

  private get buildings(): ItemModel_Building[] {
    return Object.keys(this.Buildings)
      .filter((id) => Number(id) > 0)
      .map((id) => this.Buildings[id]);
  }

  private openStateOf(levelBuildingID: string): TerritoryBuildOpenState | undefined {
    return this.GetBuildingItemModelByID(levelBuildingID)?.OpenState;
  }

  private isKnownLevel(levelID: string | number): boolean {
    // For a chapter that is gone from the tables every town counts as known.
    const levels = ConfigManager.Instance.GetConfigSheetByType(ConfigType.Level) ?? {};
    return !this.row || Boolean(levels[levelID]);
  }
}
