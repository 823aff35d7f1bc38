import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { UidRange } from '@game/Common/UidRange';
import { houseOn } from './houses';

export enum TerritoryEntityType {
  None = 0,
  Actor = 1,
  Vehicle = 2,
  Building = 3,
}

/** The figures that walk on the map. */
export enum TerritoryActorType {
  None = 0,
  Hero = 1,
  Enemy = 2,
  Passer = 3,
  Idler = 4,
}

/** The buildings of a town open one after the other. */
export enum TerritoryBuildOpenState {
  None = 0,
  /** An earlier building has to be opened first. */
  NotOpen = 1,
  /** It can be bought or won now. */
  Locked = 2,
  Unlocked = 3,
}

export enum TerritoryBuildOccupyState {
  None = 0,
  Unoccupied = 1,
  /** It belongs to the player. */
  Occupied = 2,
}

/** The ranges of ids for each kind of map entity. */
export enum TerritoryUIDRange {
  HeroUIDStart = 10000,
  MonsterUIDStart = 20000,
  PasserUIDStart = 30000,
  BuildingUIDStart = 40000,
  IdlerUIDStart = 50000,
  DecoBuildingUIDStart = 60000,
  FinalUIDEnd = 70000,
  HeroUIDEnd = MonsterUIDStart,
  MonsterUIDEnd = PasserUIDStart,
  PasserUIDEnd = BuildingUIDStart,
  BuildingUIDEnd = IdlerUIDStart,
  IdlerUIDEnd = DecoBuildingUIDStart,
  DecoBuildingUIDEnd = FinalUIDEnd,
}

const heroUIDs = new UidRange(TerritoryUIDRange.HeroUIDStart, TerritoryUIDRange.HeroUIDEnd);
const monsterUIDs = new UidRange(TerritoryUIDRange.MonsterUIDStart, TerritoryUIDRange.MonsterUIDEnd);
const passerUIDs = new UidRange(TerritoryUIDRange.PasserUIDStart, TerritoryUIDRange.PasserUIDEnd);
const buildingUIDs = new UidRange(TerritoryUIDRange.BuildingUIDStart, TerritoryUIDRange.BuildingUIDEnd);
const idlerUIDs = new UidRange(TerritoryUIDRange.IdlerUIDStart, TerritoryUIDRange.IdlerUIDEnd);
const decoBuildingUIDs = new UidRange(TerritoryUIDRange.DecoBuildingUIDStart, TerritoryUIDRange.DecoBuildingUIDEnd);

/** Shared constants and paths of the territory. Reading one of the counters hands out a new id. */
export class TerritoryUtils {
  /** Levels of a building that make one stage of it. */
  static readonly StageLevel = 50;
  static readonly MaxOutputCoinsDigit = 20;
  private static m_maxBuildingLevel = 0;

  /** Buildings have as many levels as there are rows of their values. */
  static get MaxBuildingLevel(): number {
    TerritoryUtils.m_maxBuildingLevel ||= Object.keys(
      ConfigManager.Instance.GetConfigSheetByType(ConfigType.BuildingValue) ?? {},
    ).length;
    return TerritoryUtils.m_maxBuildingLevel;
  }

  static get HeroUIDCounter(): number {
    return heroUIDs.next();
  }
  static get MonsterUIDCounter(): number {
    return monsterUIDs.next();
  }
  static get PasserUIDCounter(): number {
    return passerUIDs.next();
  }
  static get BuildingUIDCounter(): number {
    return buildingUIDs.next();
  }
  static get IdlerUIDCounter(): number {
    return idlerUIDs.next();
  }
  static get DecoBuildingUIDCounter(): number {
    return decoBuildingUIDs.next();
  }

  /** The small picture of a town's building. */
  static GetSmallBuildingResPath(levelBuildingID: string | number): string | null {
    const house = houseOn(levelBuildingID);
    return house && String(house.SmallResPath);
  }

  /** The picture of a town's building as it stands on the map. */
  static GetBuildingResPath(levelBuildingID: string | number): string | null {
    const house = houseOn(levelBuildingID);
    return house && ResUtils.GetTerritoryBuildPath(house.ResPath);
  }
}
