import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { storedFlag, storedMap, storedRecords, storedText } from '@game/Common/stored';
import { TerritoryBuildOpenState } from '@game/rules/TerritoryUtils';
import { GameDataManager } from '../GameDataManager';
import { SaveDataType } from '../GameDataUtils';
import type { ItemModel_Building } from '../ItemModels/ItemModel_Building';
import { ItemModel_Chapter } from '../ItemModels/ItemModel_Chapter';
import { saved } from '../saved';
import { saveWriter } from '../saveWriter';
import { BaseData } from './BaseData';

const FIRST_CHAPTER_ID = '3101';

/** The player's progress on the road: his town, and what he has built there. */
export class SaveData_Chapters extends BaseData {
  /** Whether the window for buildings buys as many levels as the coins allow. Each town begins with single levels. */
  IsUpLevelMax = saved('IsUpLevelMax', storedFlag);
  /** Whether a hero's page trains him as far as the tokens allow. */
  IsTrainMax = saved('IsTrainMax', storedFlag);

  private m_chapterList = saved('ChapterList', (found) =>
    storedRecords(found, (id, stored) => {
      const chapter = this.CreateChapterItemModel(id);
      chapter.UnSerialized(stored);
      return chapter;
    }),
  );
  private m_chapterID = saved('ChapterID', (found) => storedText(found, FIRST_CHAPTER_ID));

  override Init(type: SaveDataType): void {
    super.Init(type);
    EventDispacher.Instance.UnRegister(GEvent.UpgradeHeroLevel, this.OnEvent_UpgradeHeroLevel, this);
    EventDispacher.Instance.Register(GEvent.UpgradeHeroLevel, this.OnEvent_UpgradeHeroLevel, this);
  }

  override ReadData(): void {
    super.ReadData();
    if (!this.IsInit()) this.findTown();
    this.InitItems();
    if (!this.m_chapterList[this.m_chapterID]) {
      // The chapter is gone from the tables: the player goes on in the last one before it.
      const reached = this.chapterIDs.filter((id) => Number(id) <= Number(this.m_chapterID));
      this.m_chapterID = reached.at(-1) ?? FIRST_CHAPTER_ID;
    }
  }

  /** Replaces a lost record of chapters: the player is in the latest town whose tasks he has had. */
  private findTown(): void {
    const tasks = storedMap(saveWriter.read(SaveDataType[SaveDataType.Task])?.TaskList);
    const levels = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Level) ?? {});
    const reached = levels.filter(([, { TaskID }]) => StringUtils.StringToStringArray(TaskID)?.some((id) => tasks[id]));
    const town = Math.max(...reached.map(([id]) => Number(id)));
    const chapters = Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter) ?? {});
    const chapter = chapters.find(([, { StartID, EndID }]) => StartID <= town && town <= EndID)?.[0];
    if (!chapter) return;
    this.m_chapterID = chapter;
    this.m_chapterList[chapter] = this.CreateChapterItemModel(chapter);
    this.m_chapterList[chapter].UnSerialized({ LevelID: String(town) });
  }

  override Clear(): void {
    super.Clear();
    EventDispacher.Instance.UnRegister(GEvent.UpgradeHeroLevel, this.OnEvent_UpgradeHeroLevel, this);
  }

  IsInit(): boolean {
    return Object.keys(this.m_chapterList).length > 0;
  }

  GetChapterList(): Record<string, ItemModel_Chapter> {
    return this.m_chapterList;
  }

  GetChapter(chapterID: string | number): ItemModel_Chapter {
    return this.m_chapterList[chapterID];
  }

  GetChapterID(): string {
    return this.m_chapterID;
  }

  /** The chapter in which the player stands. */
  GetCurrentChapter(): ItemModel_Chapter {
    return this.m_chapterList[this.m_chapterID];
  }

  GetBuildingData(chapterID: string | number, levelBuildingID: string | number): ItemModel_Building | null {
    return this.GetChapter(chapterID)?.GetBuildingItemModelByID(levelBuildingID) ?? null;
  }

  /** Whether a house could be had, in this town or in an earlier one. */
  HasComeTo(levelBuildingID: string): boolean {
    const town = this.GetCurrentChapter();
    if (town.GetBuildings()[levelBuildingID]) {
      return town.GetBulidingOpenStateByID(levelBuildingID) !== TerritoryBuildOpenState.NotOpen;
    }
    return Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Level) ?? {}).some(
      ([id, { LevelBuilding }]) =>
        Number(id) < Number(town.LevelID) && StringUtils.StringToStringArray(LevelBuilding)?.includes(levelBuildingID),
    );
  }

  UgradeBuildingLevel(chapterID: string | number, levelBuildingID: string | number, count = 1): void {
    this.GetChapter(chapterID)?.UpgradeBuildingLevel(levelBuildingID, count);
  }

  /** The name of the town in which the player stands. */
  GetChapterRank(): string {
    const levelID = this.GetCurrentChapter()?.LevelID;
    return (levelID && ConfigManager.Instance.GetConfigNameByType(ConfigType.Level, levelID, 'CityName')) || '';
  }

  IsInLastChapter(): boolean {
    return Number(this.m_chapterID) >= Math.max(...this.chapterIDs.map(Number));
  }

  /** Whether there is no town after this one. */
  IsInLastTown(): boolean {
    return this.IsInLastChapter() && this.GetCurrentChapter().IsInLastLevel();
  }

  /** Moves on to the next chapter, which begins anew; false when this is the last. */
  GotoNextChapter(): boolean {
    if (this.IsInLastChapter()) {
      console.log('Cannot goto next chapter, current chapter is max');
      return false;
    }
    this.m_chapterID = String(Number(this.m_chapterID) + 1);
    this.ResetChapters();
    GameDataManager.Instance.Coin = this.GetCurrentChapter().FirstCoins;
    this.SaveData();
    EventDispacher.Instance.Dispach(GEvent.PassChapter);
    return true;
  }

  ResetChapters(): void {
    this.m_chapterList = {};
    this.InitItems();
  }

  /** Creates missing chapters, each with its first building open. */
  InitItems(): void {
    const missing = this.chapterIDs.filter((id) => !this.m_chapterList[id]);
    for (const id of missing) this.m_chapterList[id] = this.CreateChapterItemModel(id);
    for (const id of missing) this.m_chapterList[id].OpenNextLevelBuilding();
    if (missing.length) this.SaveData();
  }

  CreateChapterItemModel(chapterID: string): ItemModel_Chapter {
    const chapter = ItemModel_Chapter.of(this.SaveDataType, chapterID);
    chapter.Init(chapterID);
    return chapter;
  }

  /** Only the buildings of the present chapter go on working. */
  override OnUpdate(seconds: number): void {
    this.GetCurrentChapter()?.OnUpdate(seconds);
  }

  private OnEvent_UpgradeHeroLevel(_event: string, heroID: string | number): void {
    const chapter = this.GetCurrentChapter();
    chapter?.GetBuildingItemModelByID(chapter.GetHeroAssignedLvBuildingID(heroID))?.CheckAutoOnHeroUpgrade(heroID);
  }

  /** The chapters of the road in their order. */
  private get chapterIDs(): string[] {
    return Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter) ?? {});
  }
}
