import type { Amount, List, Optional, Place } from './cells';

/** A chapter: up to ten towns on one road. Ids run from 3101 without gaps. */
export interface ChapterRow {
  /** Name of the chapter. */
  WorldLevel: string;
  /** What the chapter is about, in one sentence. */
  Caption: string;
  StartID: number;
  EndID: number;
  /** Picture of the chapter under "Textures/chapter/". */
  ChapterWorldRes: string;
}

/** A town. Ids run from 32001 without gaps. */
export interface LevelRow {
  /** Number of the town, counted from 1: the id above 32000. */
  Index: number;
  Name: string;
  CityName: string;
  /** Buildings in the order in which they open; the n-th stands on the n-th place of the map. */
  LevelBuilding: List;
  LevelDecoration: List;
  MapBgRes: string;
  /** Folder of the town's layout under "Map/". */
  MapObjRes: string;
  /** Music: 1 to 4. */
  BGM: number;
  /** Factor on the output of every building. */
  Coinproduce: number;
  /** Coins that the player has after moving on. */
  StartCoin: Amount;
  /** Main tasks in the order of play. */
  TaskID: List;
  /** Main tasks to finish before the road goes on. */
  TaskNum: number;
  /** Item or hero handed over at the town's gate. */
  EnterLevelRewardType: Optional;
  EnterLevelRewardNum: Amount;
  LevelRewardType: Optional;
  LevelRewardNum: Amount;
  PlotIDs: List;
  /** Heroes that may walk by. */
  PasserByPool: List;
  /** Heroes that may stand about, by the name of the place where they stand. */
  MagicNPCPool: List;
  PhysicalNPCPool: List;
  PoisonousNPCPool: List;
}

/** A kind of building. */
export interface BuildingRow {
  Name: string;
  BuildingDescribe: string;
  /** School of the heroes who work here: 1 inner arts, 2 outer arts, 3 poison. */
  JobType: number;
  /** Picture under "Map/MapCommon/". */
  ResPath: string;
  /** Small picture in the atlas `smallBuildIcon`. */
  SmallResPath: string;
  /** Skeleton of the building; nothing plays one yet. */
  AnimResPath: string;
  Scale: number;
  /** "x;y" by which the signs over the building move. */
  ControlOffset: string;
}

/** What a building earns and costs at each of its levels, before the factors of its place. */
export interface BuildingValueRow {
  BaseOutput: Amount;
  UpgradeGold: Amount;
}

/** A building of one town. */
export type LevelBuildingRow = {
  BuildingID: number;
  /** 0 bought with coins, 1 won in a fight, 2 either. */
  UnlockStyle: number;
  UnlockCoin: Amount;
  ProduceRatio: number;
  UpgradeRatio: number;
  /** Seconds that one load of coins takes. */
  WorkTime: number;
  /** Level from which a hero at work starts the next load without being asked. */
  AutoLevel: number;
} & { [column in `Monster${Place}ID` | `Monster${Place}Star` | `Monstet${Place}Level`]: Optional };

/** Something that stands in a town for its looks. */
export interface DecorationRow {
  Name: string;
  /** Picture under "Map/MapCommon/". */
  ResPath: string;
  Scale: number;
}
