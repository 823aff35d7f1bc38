import { ConfigType } from '@content/ConfigType';
import type { LevelRow } from '@content/rows';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { miniGame } from '@game/Common/miniGame';
import { StringUtils } from '@game/Common/StringUtils';
import { type Arrival, toNextChapter, toNextTown } from '@game/deeds/road';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Chapter } from '@game/GameData/ItemModels/ItemModel_Chapter';
import type { SaveData_Chapters } from '@game/GameData/Items/SaveData_Chapters';
import type { SaveData_Level } from '@game/GameData/Items/SaveData_Level';
import type { OpenDataMessage } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';

/** Ids count up from these: chapter 3101 is the first one and level 32001 the first town. */
const CHAPTER_ID_BASE = 3100;
const LEVEL_ID_BASE = 32000;

/** Knows the player's town and chapter, and moves him on. `TownWelcome` greets him in each new town. */
export class LevelManager extends BaseManager {
  readonly StartChapterID = CHAPTER_ID_BASE + 1;
  readonly StartLevelID = LEVEL_ID_BASE + 1;
  readonly MaxLevelID = 32999;
  readonly MaxLevelIndex = 99999;

  // Counters for purchases that are offered once in a run: the offer is made at 0.
  ClickUpBuildingLastTime = 0;
  ClickUpBuildingTimes = 0;
  BattleFailTimes = 0;
  ClickUpHeroFailTimes = 0;

  static get Instance(): LevelManager {
    return BaseManager.single(LevelManager);
  }

  // Where the player stands

  get SaveDataChapters(): SaveData_Chapters {
    return GameDataManager.Instance.ChapterData;
  }

  get SaveDataLevel(): SaveData_Level {
    return GameDataManager.Instance.LevelData;
  }

  get ChapterID(): number {
    return Number(this.GetCurrentChapterID());
  }

  get ChapterIndex(): number {
    return this.ChapterIDToIndex(this.ChapterID);
  }

  ChapterIDToIndex(chapterID: number): number {
    return chapterID % CHAPTER_ID_BASE;
  }

  get LevelID(): number {
    return Number(this.GetCurrentChapter().LevelID);
  }

  /** The town's number on the whole road, counted from 1. */
  get LevelIndex(): number {
    return this.LevelIDToIndex(this.LevelID);
  }

  LevelIDToIndex(levelID: number): number {
    return Math.floor(levelID % LEVEL_ID_BASE);
  }

  TransformLevelIndexToID(index: number): number {
    return index + LEVEL_ID_BASE;
  }

  GetCurrentChapter(): ItemModel_Chapter {
    return this.SaveDataChapters.GetCurrentChapter();
  }

  GetCurrentChapterID(): string {
    return this.SaveDataChapters.GetChapterID();
  }

  GetLevelConfig(): LevelRow | null {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Level, this.LevelID);
  }

  /** Whether the building stands in the present town. */
  IsCurrLevelBuildingByID(levelBuildingID: string | number): boolean {
    const buildings = StringUtils.StringToStringArray(this.GetLevelConfig()?.LevelBuilding);
    return buildings?.includes(String(levelBuildingID)) ?? false;
  }

  // The way on

  /** Moves on to the next town; false at the last one of a chapter. */
  NextLevel(): boolean {
    const statistics = DataStatisticsManager.Instance;
    statistics.UpFinishLevel(this.LevelID);
    const arrival = toNextTown();
    if (!arrival) return false;
    statistics.UpStartLv(this.LevelID);
    this.arrive(arrival);
    statistics.AfEvent('主线关卡相关', `act_stage_${this.LevelIndex - 1}_finish`, undefined, true);
    return true;
  }

  /** Moves on to the next chapter; false at the last one. */
  NextChapter(): boolean {
    const arrival = toNextChapter();
    if (arrival) this.arrive(arrival);
    return arrival !== null;
  }

  // Ranks among friends

  PostUploadLevelMessage(): void {
    this.postToFriends({ message: 'uploadLevel', Level: this.LevelID - this.StartLevelID + 1 });
  }

  PostUploadScoreMessage(): void {
    const { ArenaPoints } = GameDataManager.Instance.GetDataByType(SaveDataType.Arena);
    this.postToFriends({ message: 'uploadScore', score: ArenaPoints });
  }

  private postToFriends(message: OpenDataMessage): void {
    if (!miniGame()?.friends) return;
    const OpenData = GameDataManager.Instance.UserData.OpenUserData();
    EventDispacher.Instance.Dispach(GEvent.TellFriends, { ...message, OpenData });
  }

  private arrive(arrival: Arrival): void {
    this.PostUploadLevelMessage();
    EventDispacher.Instance.Dispach(GEvent.ArriveInTown, arrival);
  }
}
