import { ConfigType } from '@content/ConfigType';
import type { LevelRow } from '@content/rows';
import { system } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { toNextChapter, toNextTown } from '@game/deeds/road';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Chapter } from '@game/GameData/ItemModels/ItemModel_Chapter';
import type { SaveData_Chapters } from '@game/GameData/Items/SaveData_Chapters';
import type { SaveData_Level } from '@game/GameData/Items/SaveData_Level';
import { AppPlatformManager, type OpenDataMessage } from '@game/Managers/AppPlatformManager';
import { AudioManager } from '@game/Managers/AudioManager';
import { BaseManager } from '@game/Managers/BaseManager';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { PlotTriggerType } from '@game/Plot/PlotUtils';
import { WindowID } from '@game/ui/common/UIEnums';

/** Ids count up from these: chapter 3101 is the first one and level 32001 the first town. */
const CHAPTER_ID_BASE = 3100;
const LEVEL_ID_BASE = 32000;

/** Where the player stands on the road, and what a step along it means for the rest of the game. */
export class LevelManager extends BaseManager {
  readonly StartChapterID = CHAPTER_ID_BASE + 1;
  readonly StartLevelID = LEVEL_ID_BASE + 1;
  readonly MaxLevelID = 32999;
  readonly MaxLevelIndex = 99999;

  // Each offers a purchase once in a run: whoever finds 0 makes the offer and counts it.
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
    this.OnEnterNextLevel(arrival.hasGift);
    this.arrive();
    statistics.AfEvent('主线关卡相关', `act_stage_${this.LevelIndex - 1}_finish`, undefined, true);
    return true;
  }

  /** Moves on to the next chapter; false at the last one. */
  NextChapter(): boolean {
    if (!toNextChapter()) return false;
    this.arrive();
    return true;
  }

  /** The town greets the player: with a gift, if it has one, and with its story. */
  OnEnterNextLevel(hasGift: boolean): void {
    const levelID = this.LevelID;
    DataStatisticsManager.Instance.UpStartLv(levelID);
    const receiveCb = () => {
      const story = PlotManager.Instance.TriggerByLevelID(levelID, PlotTriggerType.LevelStart);
      // What has opened with the town waits for the end of its story.
      if (!story) EventDispacher.Instance.Dispach(GEvent.UnlockNewSystemTips);
    };
    if (hasGift) {
      UIManager.Instance.ShowWindow(WindowID.UINewLevelRewardDialog, { levelID, receiveCb }, undefined, receiveCb);
    } else {
      receiveCb();
    }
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
    if (system.platform !== 'wechat-game' && system.platform !== 'bytedance-game') return;
    const OpenData = GameDataManager.Instance.UserData.OpenUserData();
    AppPlatformManager.Instance.PostMessage({ ...message, OpenData });
  }

  private arrive(): void {
    this.PostUploadLevelMessage();
    const audio = AudioManager.Instance;
    audio.StopAll();
    audio.PlayMusic(this.GetLevelConfig()?.BGM ?? 0);
    NewGuideManager.Instance.TispTimer = 0;
    EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
  }
}
