import { ConfigType } from '@content/ConfigType';
import { PlotTriggerType } from '@content/kinds/story';
import { assets } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { ResUtils } from '@game/Common/ResUtils';
import { StringUtils } from '@game/Common/StringUtils';
import { WindowID } from '@game/Common/UIEnums';
import { areWelcomePacksOpen } from '@game/deeds/welcomePacks';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { GameManager } from '@game/Managers/GameManager';
import { celebrateHomecoming } from '@game/Managers/titles';
import { UIManager } from '@game/Managers/UIManager';
import { Visit, WaitingRoom } from '@game/Managers/WaitingRoom';
import { offerFirstFight } from '@game/NewGuide/fightLessons';
import type { UIPlot } from '@game/ui/UIPlot/UIPlot';
import type { PlotManager } from './PlotManager';
import { PlotExcludeWinIDs } from './PlotUtils';

/** The id of a town's scene is this and 100 times the town's number. */
const FIRST_ID = 820000;
const sceneOfTown = (town: number) => FIRST_ID + 100 * town;

/** One scene of the story while it plays: it goes from line to line, and the game waits for its end. */
export class BasePlot {
  ID = 0;
  PlotTriggerType = PlotTriggerType.None;
  /** Called when the scene has ended. */
  OnOver: (() => void) | undefined;
  /** Called instead when the scene can't be shown. */
  OnMissing: (() => void) | undefined;

  /** The lines in their order. */
  private m_dataList: number[] = [];
  private m_Step = 0;
  private m_UIPlot: UIPlot | null = null;

  constructor(private readonly plots: PlotManager) {}

  /** Which line is shown. */
  get Step(): number {
    return this.m_Step;
  }
  set Step(step: number) {
    if (step < this.m_dataList.length) this.m_Step = step;
  }

  Init(groupID: number): void {
    GameManager.Instance.IsGamePause = true;
    this.ID = groupID;
    const group = ConfigManager.Instance.GetConfigByType(ConfigType.PlotGroup, groupID);
    this.m_dataList = (StringUtils.StringToStringArray(group?.Group) ?? []).map(Number);
    this.PlotTriggerType = group?.TriggerType ?? PlotTriggerType.None;
    this.fetchSpeakers();
    const begin = (window: UIPlot) => {
      this.CloseOtherWindows();
      this.m_UIPlot = window;
      this.ShowUI(this.Step);
    };
    // If the window can't be shown, the scene is given up and played another time.
    const giveUp = () => {
      this.plots.Clear();
      this.OnMissing?.();
    };
    UIManager.Instance.ShowWindow(WindowID.UIPlot, undefined, begin, giveUp);
  }

  /** A tap: the next line, or the end and what it leads to. */
  NextStep(): void {
    if (this.Step < this.m_dataList.length - 1) {
      this.Step += 1;
      this.ShowUI(this.Step);
      return;
    }
    this.plots.Finish();
    this.OnOver?.();
    if (this.PlotTriggerType === PlotTriggerType.LevelStart) this.leadOn();
    const isOver =
      this.PlotTriggerType === PlotTriggerType.LevelEnd && GameDataManager.Instance.ChapterData.IsInLastTown();
    if (isOver) celebrateHomecoming();
  }

  /** Skips the rest of the lines and goes on with what follows the scene. */
  Skip(): void {
    this.m_Step = Math.max(this.m_dataList.length - 1, 0);
    this.NextStep();
  }

  ShowUI(index: number): void {
    if (index < this.m_dataList.length) this.m_UIPlot?.SetUI(this.m_dataList[index]);
  }

  CloseOtherWindows(): void {
    for (const id of PlotExcludeWinIDs) UIManager.Instance.DestroyWindow(id);
  }

  /** Loads the portraits of all speakers ahead of time. */
  private fetchSpeakers(): void {
    for (const line of this.m_dataList) {
      const icon = ConfigManager.Instance.GetConfigByType(ConfigType.PlotItem, line)?.Icon;
      if (icon) void assets.loadFrame(ResUtils.GetHeroPicPath(icon));
    }
  }

  /** Leads to what some towns offer after their scene: a first fight, gifts, the treasury. */
  private leadOn(): void {
    const offer = (id: WindowID, visit = Visit.Offer) =>
      WaitingRoom.Instance.Wait(id, visit, () => UIManager.Instance.ShowWindow(id));
    const isApp = AppUtils.isAppOrTestBuild();
    if (this.ID === sceneOfTown(2)) offerFirstFight();
    const isGiftTown =
      this.ID === sceneOfTown(ConfigManager.Instance.GetSettingConfigValueByID('LimitTimeRewardAppear'));
    const hasPacks = AppPlatformManager.Instance.api !== null && areWelcomePacksOpen();
    if (isGiftTown && hasPacks) offer(WindowID.UILimitGift);
    if (this.ID === sceneOfTown(3) && isApp) offer(WindowID.UITreasury, Visit.News);
    const asksForRating =
      this.ID === sceneOfTown(4) || (this.ID === sceneOfTown(6) && !GameDataManager.Instance.RoleData.GetIsRemark());
    if (asksForRating && isApp) offer(WindowID.UIPlayerRemarkTipsDialog);
  }
}
