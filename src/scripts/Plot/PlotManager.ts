import { ConfigType } from '@content/ConfigType';
import { PlotTriggerType } from '@content/kinds/story';
import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import type { ItemModel_Building } from '@game/GameData/ItemModels/ItemModel_Building';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { UIManager } from '@game/Managers/UIManager';
import { Visit, WaitingRoom } from '@game/Managers/WaitingRoom';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { FightMode } from '@game/rules/FightMode';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { BasePlot } from './BasePlot';

/** Tells the story of the towns, each of its scenes once. */
export class PlotManager extends BaseManager {
  /** The scene that plays now. */
  CurPlot: BasePlot | null = null;
  /** Asks whether a new town is just being introduced. Its story follows by itself. */
  IsTownNew = () => false;

  static get Instance(): PlotManager {
    return BaseManager.single(PlotManager);
  }

  get IsPlaying(): boolean {
    return this.CurPlot !== null;
  }

  protected override OnStart(): void {
    const events = EventDispacher.Instance;
    events.Reside(GEvent.FinishChapterMainProgress, this.endTown, this);
    events.Reside(GEvent.LoadMainMapDone, this.makeUp, this);
    events.Reside(GEvent.ReceiveHangupRewards, this.makeUp, this);
    events.Reside(GEvent.BuildingOccupyFinish, this.awaitRest, this);
  }

  /** Drops the scene of an earlier game in the same page. */
  override Init(): void {
    this.Clear();
  }

  /** Plays a town's scene for that moment, if there is one that the player hasn't seen and nothing else is going on. */
  TriggerByLevelID(levelID: number, type: PlotTriggerType, value = 0): BasePlot | null {
    return NewGuideManager.Instance.IsPlaying ? null : this.play(levelID, type, value);
  }

  private play(levelID: number, type: PlotTriggerType, value = 0): BasePlot | null {
    const id = this.IsPlaying ? undefined : this.nextScene(levelID, type, value);
    if (!id) return null;
    this.CurPlot = new BasePlot(this);
    this.CurPlot.Init(Number(id));
    return this.CurPlot;
  }

  private nextScene(levelID: number, type: PlotTriggerType, value: number): string | undefined {
    if (!AppUtils.EnablePlot) return undefined;
    const config = ConfigManager.Instance;
    const { PlotIDs } = config.GetConfigByType(ConfigType.Level, levelID) ?? {};
    const isDue = (id: string) => {
      const group = config.GetConfigByType(ConfigType.PlotGroup, id);
      if (group?.TriggerType !== type || this.IsCompleteByID(id)) return false;
      return type !== PlotTriggerType.LevelClickBuild || Number(group.TriggerValue) === value;
    };
    // When several scenes are due at one moment, the last in the list is played first.
    return StringUtils.StringToStringArray(PlotIDs)?.findLast(isDue);
  }

  /** Goes on to the next line. */
  NextStep(): void {
    this.CurPlot?.NextStep();
  }

  /** Ends the scene, which has been seen to its end. */
  Finish(): void {
    if (this.CurPlot) this.record.Finish(this.CurPlot.ID);
    this.close();
    EventDispacher.Instance.Dispach(GEvent.UnlockNewSystemTips);
  }

  /** Does something at once or, while a scene plays, when that and those which follow it have ended. */
  WhenOver(task: () => void): void {
    const { CurPlot: scene } = this;
    if (!scene) {
      task();
      return;
    }
    const { OnOver } = scene;
    scene.OnOver = () => {
      OnOver?.();
      this.WhenOver(task);
    };
  }

  /** Breaks the scene off: it is played again at its next occasion. */
  override Clear(): void {
    if (this.CurPlot) this.close();
  }

  IsCompleteByID(groupID: number | string): boolean {
    return this.record.IsCompleteByID(groupID);
  }

  private get record() {
    return GameDataManager.Instance.GetDataByType(SaveDataType.Plot);
  }

  private close(): void {
    this.CurPlot = null;
    UIManager.Instance.DestroyWindow(WindowID.UIPlot);
    GameManager.Instance.IsGamePause = false;
  }

  /** The first open building with a scene that the player hasn't seen. */
  private get houseWithStory(): ItemModel_Building | undefined {
    const { LevelID } = LevelManager.Instance;
    return Object.values(LevelManager.Instance.GetCurrentChapter().Buildings).find(
      ({ ItemID, OccupyState }) =>
        OccupyState === TerritoryBuildOccupyState.Occupied &&
        this.nextScene(LevelID, PlotTriggerType.LevelClickBuild, Number(ItemID)),
    );
  }

  private tellOfHouses(): BasePlot | null {
    const house = BattleManager.Instance.FightMode === FightMode.None && this.houseWithStory;
    return house
      ? this.play(LevelManager.Instance.LevelID, PlotTriggerType.LevelClickBuild, Number(house.ItemID))
      : null;
  }

  /**
   * A tap on a house plays its scene. Players who lead a house by its neighbour's panel never tap it: they hear of it when
   * they rest, before the next house has something to tell.
   */
  private awaitRest(): void {
    if (!this.houseWithStory) return;
    WaitingRoom.Instance.Wait(WindowID.UIPlot, Visit.News, () => {
      const scene = this.tellOfHouses();
      if (scene) scene.OnOver = () => this.awaitRest();
    });
  }

  /**
   * Plays the last scene of a town, which follows from those of its buildings. The lesson about the way on steps aside for
   * it.
   */
  private endTown(): void {
    const scene = this.tellOfHouses();
    if (scene) scene.OnOver = () => this.endTown();
    else this.play(LevelManager.Instance.LevelID, PlotTriggerType.LevelEnd);
  }

  /** Begins the story of a new game, or plays a scene that was cut short with the page or the language. */
  private makeUp(): void {
    // The player's earnings while he was away come first, and so does whoever waits at the gate of a new town.
    if (GameDataManager.Instance.HangUpData.IsOffered || this.IsTownNew()) return;
    const town = LevelManager.Instance.GetCurrentChapter();
    if (town.IsChapterMainProgressFinished()) this.endTown();
    else if (town.ChapterMainProgress === 0) this.TriggerByLevelID(Number(town.LevelID), PlotTriggerType.LevelStart);
    this.tellOfHouses();
  }
}
