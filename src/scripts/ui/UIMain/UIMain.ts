import type { ActionButton } from '@assets/basic/Prefabs/kit';
import { assets, type Button, type Label, type Sprite, spareTime, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { miniGame } from '@game/Common/miniGame';
import { ShortAmount } from '@game/Common/NumberFormatter';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { signInWindow } from '@game/Common/windowsByHost';
import { earnedWhileAway } from '@game/deeds/absence';
import { hasSignedIn, isSignInOpen } from '@game/deeds/signIn';
import { coinsInTown, isLucky } from '@game/deeds/town';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { UIManager } from '@game/Managers/UIManager';
import { Visit, WaitingRoom } from '@game/Managers/WaitingRoom';
import { offerFirstFight } from '@game/NewGuide/fightLessons';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { LeisureTipType, NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { gameFonts } from '@game/Start/GameFonts';
import type { FingerTip } from '../common/FingerTip';
import { UIBase } from '../common/UIBase';
import type { FlyProp } from './FlyProp';
import { LeisureTips, pointAt } from './LeisureTips';
import type { UIMain_mapInfo } from './UIMain_mapInfo';
import type { UIMain_tasksGroup } from './UIMain_tasksGroup';

/** The task that shows a new player the world of the jianghu. */
const WORLD_TASK = '8100305';

/** The events after which the coins in the buildings have changed. */
const PURSE_EVENTS = [
  GEvent.BuildingProduceCoins,
  GEvent.BuildingReceiveCoins,
  GEvent.PassLevel,
  GEvent.PassChapter,
] as const;

/** The home screen: what lies over the town while the player is at home. */
export class UIMain extends UIBase {
  override UIType = UIType.Normal;

  m_mapInfo!: UIMain_mapInfo;
  m_tasksGroup!: UIMain_tasksGroup;
  m_FlyProp!: FlyProp;
  m_onekeyGoldBtn!: Button;
  m_onekeyGoldIcon!: Sprite;
  m_onekeyGoldLabel!: Label;
  /** For testers. */
  m_oneKeyFinshTaskBtn!: ActionButton;
  finger_spriteAnim!: FingerTip;

  /** The town's work was done already when the home screen was shown. */
  IsRefreshLvProgress = false;

  private readonly tips = new LeisureTips(this);
  private m_leisureCD = 0;
  private isPurseOld = true;

  get MapInfo(): UIMain_mapInfo {
    return this.m_mapInfo;
  }

  get TaskGroup(): UIMain_tasksGroup {
    return this.m_tasksGroup;
  }

  /** Something in sight waits to be taken: a task's reward, the way on, or the lantern's present. */
  get HasPresent(): boolean {
    const { m_tasksGroup: tasks, m_mapInfo: town, m_FlyProp: lantern } = this;
    return tasks.FinishedCard !== null || town.NextMapUI.active || lantern.m_FlyPropBtn.node.active;
  }

  override onLoad(): void {
    this.m_onekeyGoldBtn.onClick(this.OnClickOneKeyGold, this);
    this.m_oneKeyFinshTaskBtn.onClick(this.OnClickFinishTask, this);

    const events = EventDispacher.Instance;
    events.Register(GEvent.LoadMainMapDone, this.OnEvent_LoadMainMapDone, this);
    // The lesson about levels comes now if the player opens a building of the first town before it.
    const teach = () =>
      LevelManager.Instance.LevelIndex === 1 && NewGuideManager.Instance.TriggerGuide(NewGuideType.UpGradeBuild);
    events.Register(GEvent.Guide_UpGradeBuild, teach, this);
    events.Register(GEvent.Guide_RefreshLvProgress, () => this.noteFinishedTown(), this);
    events.Register(GEvent.HideAllFingerTips, this.forgetTip, this);
    events.Register(GEvent.ShowOneKeyFinshTask, () => this.showTesterButton(), this);
    for (const event of PURSE_EVENTS) events.Register(event, () => this.notePurse(), this);

    this.m_FlyProp.Init();
    this.m_leisureCD = ConfigManager.Instance.GetSettingConfigValueByID('LeisureTipsCD');
    DataStatisticsManager.Instance.UpStartLv(LevelManager.Instance.LevelID);
  }

  override Show(data?: unknown): void {
    super.Show(data);
    this.UpdateUI();
    this.offerSignIn();
  }

  override UpdateUI(): void {
    this.m_mapInfo.Init();
    this.m_tasksGroup.Init();
    this.isPurseOld = true;
  }

  override update(): void {
    if (this.isPurseOld) this.showPurse();
  }

  override OnUpdate(seconds: number): void {
    this.m_FlyProp.OnUpdate(seconds);
    const guide = NewGuideManager.Instance;
    guide.TispTimer += seconds;
    if (guide.TispTimer < this.m_leisureCD) return;
    guide.TispTimer = 0;
    this.tips.Choose();
  }

  /** Points at the building whose next level costs least, when the player asks how to raise the town. */
  PointAtUpgrade(): void {
    const wish = LeisureTipType.UpGradeBuild;
    this.tips.Choose(wish);
    const { IsTipsPlaying, CurrTipType, CurrTipUpBuildID: lvBuildingID } = NewGuideManager.Instance;
    const isFound = IsTipsPlaying && CurrTipType === wish;
    if (isFound && lvBuildingID) EventDispacher.Instance.Dispach(GEvent.FocusBuilding, { lvBuildingID });
  }

  /** Points at the button that collects all coins, when the player asks for some. */
  PointAtCoins(): void {
    EventDispacher.Instance.Dispach(GEvent.HideAllFingerTips);
    // Further left there is room for the hand.
    pointAt(this.finger_spriteAnim, this.m_onekeyGoldBtn.node, [-24, 0]);
  }

  private forgetTip(): void {
    const guide = NewGuideManager.Instance;
    guide.TispTimer = 0;
    guide.IsTipsPlaying = false;
  }

  private noteFinishedTown(): void {
    this.IsRefreshLvProgress = true;
  }

  private offerSignIn(): void {
    const guide = NewGuideManager.Instance;
    const { SignData } = GameDataManager.Instance;
    const isReady = !guide.IsPlaying && guide.IsCompleteByType(NewGuideType.UpGradeHero);
    // The town's earnings come first, and lead to the calendar by themselves.
    if (SignData.ShowSignTimesToMain > 0 || !isReady || !isSignInOpen() || hasSignedIn() || earnedWhileAway()) return;
    SignData.ShowSignTimesToMain += 1;
    const window = signInWindow();
    WaitingRoom.Instance.Wait(window, Visit.Welcome, () => {
      if (!hasSignedIn()) UIManager.Instance.ShowWindow(window);
    });
  }

  // The first view of the town in a run

  private OnEvent_LoadMainMapDone(): void {
    const guide = NewGuideManager.Instance;
    const { GuideData } = GameDataManager.Instance;
    const { ChapterID, LevelIndex } = LevelManager.Instance;
    guide.TriggerGuideByChapterAndLevelNum(ChapterID, LevelIndex);
    if (guide.IsCompleteByType(NewGuideType.Level01)) {
      GuideData.FinishGuide(NewGuideType.Task);
      GuideData.FinishGuide(NewGuideType.CollectCoin);
      this.scheduleOnce(() => EventDispacher.Instance.Dispach(GEvent.UpdateChapterTaskProgress), 1);
    }
    if (this.IsRefreshLvProgress) guide.TriggerGuide(NewGuideType.OpenNextLevel);
    this.scheduleOnce(() => this.startLaterLessons(), 0.5);
    this.PreloadAssets();
  }

  private startLaterLessons(): void {
    const guide = NewGuideManager.Instance;
    const isStoryNext = AppUtils.EnablePlot && guide.IsClickNextLevel;
    if (!isStoryNext) offerFirstFight();
    const task = GameDataManager.Instance.GetDataByType(SaveDataType.Task).GetTaskItemModelByID(WORLD_TASK);
    if (task?.IsRewardGot()) guide.TriggerGuide(NewGuideType.WorldChallenge);
  }

  /** What the player is likely to open next is fetched while nothing else happens; on slow hosts at once. */
  PreloadAssets(): void {
    const push = (task: () => void) => (miniGame()?.isSlow ? task() : spareTime.push(task));
    push(() => void gameFonts.loadDisplay());
    // The ground behind a house that is for sale: the first thing that a new player opens.
    push(() => void assets.loadFrame('building:valley'));
    push(() => UIManager.Instance.PreloadBottom());
    push(() => PoolManager.Instance.PreloadAssetsOnIdle(0));
    push(() => UIManager.Instance.PreloadCommon());
    // Fireworks that come late would be seen over the way on, or over the next town.
    push(() => UIManager.Instance.PreloadWindows([WindowID.UIFinishLevelCelebration]));
  }

  // Collecting from all buildings at once

  private notePurse(): void {
    this.isPurseOld = true;
  }

  private showPurse(): void {
    this.isPurseOld = false;
    const purse = coinsInTown();
    const isEmpty = purse.isZero();
    this.m_onekeyGoldLabel.text = isEmpty ? '' : ShortAmount(purse);
    this.m_onekeyGoldIcon.picture = isEmpty ? 'map:botton_getsoon_02' : 'map:botton_getsoon_01';
  }

  OnClickOneKeyGold(): void {
    this.PlayClickAudio();
    this.finger_spriteAnim.stop();
    if (AppUtils.isAppOrTestBuild() && !NewGuideManager.Instance.IsPlaying && isLucky(coinsInTown())) {
      UIManager.Instance.ShowWindow(WindowID.UICritCoinTipDialog, { isAllGet: true }, undefined, () => this.collect());
      return;
    }
    this.collect();
  }

  private collect(): void {
    UIManager.Instance.FindWindow(WindowID.UITerritory)?.TerritoryMap?.ReceiveBuildingControlCoins();
    system.services.vibrate(15);
  }

  // For testers

  private showTesterButton(): void {
    this.m_oneKeyFinshTaskBtn.node.active = true;
  }

  OnClickFinishTask(): void {
    this.PlayClickAudio();
    const tasks = TaskManger.Instance.GetShowingTasks();
    if (!tasks.length) return;
    const events = EventDispacher.Instance;
    for (const task of tasks.filter((task) => task.IsShowed())) {
      task.FinishTarget();
      const { UID, ItemID, poolIndex } = task;
      events.Dispach(GEvent.UpdateSpecificTaskProgress, { UID, ItemID, poolIndex });
    }
    events.Dispach(GEvent.UpdateChapterTaskProgress);
  }
}
