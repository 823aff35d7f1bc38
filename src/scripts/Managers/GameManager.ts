import { ConfigType } from '@content/ConfigType';
import { EnumAudioBG } from '@content/kinds/sounds';
import { UIMainBtnType } from '@content/kinds/story';
import { Component, director, isPageOld, lineIsBack, Node, system } from '@engine';
import { askForNewPage, askToRetry } from '@game/Common/askToRetry';
import { EventDispacher } from '@game/Common/EventDispacher';
import { FPSUtils } from '@game/Common/FPSUtils';
import { GEvent } from '@game/Common/GEvent';
import { isGamePaused, pauseGame } from '@game/Common/gamePause';
import { t } from '@game/Common/i18n';
import { WindowID } from '@game/Common/UIEnums';
import { signInWindow } from '@game/Common/windowsByHost';
import { earnedWhileAway } from '@game/deeds/absence';
import { hasSignedIn, isSignInOpen } from '@game/deeds/signIn';
import { hasHouse } from '@game/deeds/town';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { fightWindows } from '@game/Managers/fightWindows';
import { TerritoryManager } from '@game/Managers/TerritoryManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { FightMode } from '@game/rules/FightMode';
import type { UIBase } from '@game/ui/common/UIBase';
import type { LevelLoadingData } from '@game/ui/loading/UILevelLoading';
import type { UITerritory } from '@game/ui/UITerritory/UITerritory';
import { ConfigManager } from '../Common/ConfigManager';
import { ConfigUpdater } from '../Common/ConfigUpdater';
import { AbsenceManager } from './AbsenceManager';
import { ADManager } from './ADManager';
import { AudioManager } from './AudioManager';
import { DataStatisticsManager } from './DataStatisticsManager';
import { FIGHT_NEEDS } from './fightNeeds';
import { LevelManager } from './LevelManager';
import { LoadingManager } from './LoadingManager';
import { PoolManager } from './PoolManager';
import { ShopManager } from './ShopManager';
import { TaskManger } from './TaskManger';
import { UIManager } from './UIManager';
import { Visit, WaitingRoom } from './WaitingRoom';

type Callback = () => void;

const FIGHT_WINDOWS = [
  WindowID.UIFightHUD,
  WindowID.UIFightWinDialog,
  WindowID.UIFightFailDialog,
  WindowID.UIFightWinDialog_Arena,
  WindowID.UIFightFailDialog_Arena,
  WindowID.UIFightSkillFeature,
  WindowID.UIFightInfo,
];

/** The windows of the battlefield, which stay when the town behind them is removed. */
const FIELD_WINDOWS = ['UIFightScene', 'UIFightSkillFeature', 'UIFightHUD'];

/** The sign-in is shown only after these lessons. */
const LESSONS_BEFORE_SIGN_IN = [
  NewGuideType.Level01,
  NewGuideType.Task,
  NewGuideType.CollectCoin,
  NewGuideType.UpGradeBuild,
  NewGuideType.OpenNextLevel,
  NewGuideType.Battle,
  NewGuideType.BattleSuccess,
  NewGuideType.WorldChallenge,
];

/** The frame of the game: updates records, town and fight, and leads from the main screen into fights and back. */
export class GameManager extends Component {
  private static instance: GameManager | undefined;

  /** The main screen, a fight or the start is being loaded: everything else has to wait. */
  IsLoadingScene = false;
  /** A building is being taken over; until that is done no other can be bought or upgraded. */
  IsBuilding = false;
  /** True until the player reaches the main screen in this run. */
  IsFirstEnter = true;

  static get Instance(): GameManager {
    if (!GameManager.instance?.isValid) {
      const node = new Node('GameManager');
      GameManager.instance = node.addComponent(GameManager);
      director.persist(node);
    }
    return GameManager.instance;
  }

  /** Called at each start of the game. */
  Init(): void {
    this.IsLoadingScene = false;
    system.isBusy = () =>
      BattleManager.Instance.FightMode !== FightMode.None ||
      ADManager.Instance.IsWatchAd ||
      ShopManager.Instance.CurrShopID !== null ||
      GameDataManager.Instance.HasUnsaved;
    system.hasProgress = () => !this.IsFirstEnter && hasHouse();
  }

  override update(seconds: number): void {
    LoadingManager.Instance.OnUpdate(seconds);
    if (!ConfigManager.Instance.IsLoaded) return;
    FPSUtils.Instance.OnUpdate(seconds);
    GameDataManager.Instance.OnUpdate(seconds);
    if (this.IsGamePause) return;
    if (BattleManager.Instance.FightMode === FightMode.None) TerritoryManager.Instance.OnUpdate(seconds);
    else BattleManager.Instance.OnUpdate(seconds);
  }

  /** Town and fights stand still; the records' clock goes on. */
  get IsGamePause(): boolean {
    return isGamePaused();
  }
  set IsGamePause(isPaused: boolean) {
    pauseGame(isPaused);
  }

  // To the main screen

  /**
   * Opens the main screen: behind the curtain of `UILevelLoading`, or directly when another window hides the way. After
   * a fight the battlefield stays in sight until the town stands.
   */
  EnterMain(tab = UIMainBtnType.Main, onBottomBar?: Callback, onMapLoaded?: Callback, behindLevelLoading = true): void {
    this.playTownMusic();
    if (this.IsLoadingScene) return;
    this.IsLoadingScene = true;
    const isOnField = UIManager.Instance.FindWindow(WindowID.UIFightScene) !== null;
    BattleManager.Instance.Clear();
    const show = () => this.ShowMain(tab, onBottomBar, onMapLoaded);
    if (!behindLevelLoading || isOnField) {
      void this.loadMain(show);
      return;
    }
    const finishCb = () => {
      this.IsLoadingScene = false;
      show();
    };
    const failureCb = () => {
      this.IsLoadingScene = false;
      console.error('Enter Main ui failed');
    };
    this.showLevelLoading({ btnType: tab, finishCb, failureCb }, () => {
      // There is no way back to where the player was.
      void askToRetry().then(() => this.EnterMain(tab, onBottomBar, onMapLoaded));
    });
  }

  /** Opens the bottom bar and the town, and clears away what stood before them. */
  ShowMain(tab = UIMainBtnType.Main, onBottomBar?: Callback, onMapLoaded?: Callback): void {
    this.renewOldPage();
    const windows = UIManager.Instance;
    windows.ShowWindow(WindowID.UIBottomBar, { UIMainBtnType: tab }, () => {
      onBottomBar?.();
      this.DestroyFightUI();
    });
    this.showTerritory(onMapLoaded);
    this.IsLoadingScene = false;
  }

  /**
   * Starts the page anew when a newer release has removed files that it needs. The player has just arrived or come
   * back, so he loses nothing by it.
   */
  private renewOldPage(): void {
    if (isPageOld()) void system.services.renew(false);
  }

  DestroyFightUI(): void {
    for (const id of FIGHT_WINDOWS) UIManager.Instance.DestroyWindow(id);
  }

  DestroyFightScene(): void {
    UIManager.Instance.DestroyWindow(WindowID.UIFightScene);
  }

  DestroyUILevelLoading(): void {
    UIManager.Instance.DestroyWindow(WindowID.UILevelLoading);
  }

  private async loadMain(show: Callback): Promise<void> {
    for (;;) {
      try {
        await new Promise<void>((done, fail) => {
          UIManager.Instance.PreloadWindows([WindowID.UIBottomBar, WindowID.UITerritory], done, fail);
        });
        if (director.sceneName !== 'main') await director.loadScene('main');
        break;
      } catch (error) {
        console.error('Preload EnterMain windows Failed', error);
        await askToRetry();
      }
    }
    show();
  }

  private showTerritory(onMapLoaded?: Callback): void {
    const loadMapDoneCb = () => {
      this.DestroyFightScene();
      this.DestroyUILevelLoading();
      if (!onMapLoaded) return;
      onMapLoaded();
      EventDispacher.Instance.Dispach(GEvent.LoadMainMapDone);
    };
    const loadMapFailCb = () => {
      console.error('Load UITerritory failed');
      void askToRetry().then(() => this.showTerritory(onMapLoaded));
    };
    const begin = (window: UITerritory) => window.Init({ loadMapDoneCb, loadMapFailCb });
    UIManager.Instance.ShowWindow(WindowID.UITerritory, undefined, begin, loadMapFailCb);
  }

  // To a fight

  EnterFight(fightMode: FightMode, fightData?: unknown): void {
    BattleManager.Instance.windows = fightWindows(this);
    AudioManager.Instance.StopAll();
    if (this.IsLoadingScene) return;
    this.IsLoadingScene = true;
    if (PoolManager.Instance.IsFightAtHand && UIManager.Instance.AreAtHand(FIGHT_NEEDS)) {
      this.PreloadFightUI(fightMode, fightData);
      return;
    }
    const finishCb = () => {
      AudioManager.Instance.PlayMusic(EnumAudioBG.BGM_4);
      this.IsLoadingScene = false;
      this.DestroyUILevelLoading();
      BattleManager.Instance.EnterFightMode(fightMode, fightData);
    };
    const failureCb = (reason: unknown) => {
      this.IsLoadingScene = false;
      console.error(`Enter fightMode${fightMode} failed`, reason);
      // The town is in memory, so the player returns there at once instead of waiting for a fight that may never load.
      UIManager.Instance.ShowTips(t('loading.assetDownloadFailed'));
      this.EnterMain();
      void askForNewPage();
    };
    this.showLevelLoading({ fightMode, fightData, finishCb, failureCb }, () => this.playTownMusic());
  }

  /** Opens a fight without a curtain: the main screen stays until the fight has taken its place. */
  PreloadFightUI(fightMode: FightMode, fightData?: unknown): void {
    BattleManager.Instance.windows = fightWindows(this);
    const enter = () => {
      AudioManager.Instance.PlayMusic(EnumAudioBG.BGM_4);
      this.IsLoadingScene = false;
      EventDispacher.Instance.RegisterOnce(GEvent.InitFightScene, this.DestroyMainUIOnInitFightScene, this);
      BattleManager.Instance.EnterFightMode(fightMode, fightData);
    };
    // The windows are loaded again when they are shown.
    const onFail = (error: Error) => {
      console.error('LoadFightScene preload fight ui failed', error);
      enter();
    };
    UIManager.Instance.PreloadWindows([WindowID.UIFightHUD, WindowID.UIFightScene], enter, onFail);
  }

  /** Closes the town and all other windows, as the battlefield has appeared in front of them. */
  DestroyMainUIOnInitFightScene(): void {
    TerritoryManager.Instance.Clear();
    UIManager.Instance.DestroyAllWindows(FIELD_WINDOWS, true);
  }

  private showLevelLoading(data: LevelLoadingData, onFail: Callback): void {
    UIManager.Instance.ShowWindow(WindowID.UILevelLoading, data, undefined, () => {
      console.error('Show UILevelLoading failed');
      this.IsLoadingScene = false;
      onFail();
    });
  }

  private playTownMusic(): void {
    AudioManager.Instance.StopAll();
    AudioManager.Instance.PlayMusic(LevelManager.Instance.GetLevelConfig()?.BGM ?? EnumAudioBG.None);
  }

  // The first view of the town

  FirstEnterMain(): void {
    void ConfigUpdater.Instance.KeepTables();
    if (GameDataManager.Instance.IsNewUser) this.NewUserFirstEnterMain();
    // The player may have been away while the game was loading.
    GameDataManager.Instance.HangUpData.CountAbsence();
    this.ShowPopUI();
    AbsenceManager.Instance.Init(() => this.ShowPopUI());
    this.ReportLevelTaskInfos();
  }

  NewUserFirstEnterMain(): void {
    LevelManager.Instance.GetCurrentChapter().RecordEnterLevelTime();
    TaskManger.Instance.TaskData.RecordStartTasksTime();
    this.ReportUnfinishedTaskInfos();
    LevelManager.Instance.PostUploadLevelMessage();
  }

  ReportLevelTaskInfos(): void {
    const { LevelID } = LevelManager.Instance.GetCurrentChapter();
    DataStatisticsManager.Instance.UpTaskCurChapter(
      LevelManager.Instance.GetCurrentChapterID(),
      String(LevelID),
      TaskManger.Instance.GetFinishedTaskIDs().length,
      TaskManger.Instance.GetUnfinishedTaskIDs().length,
    );
  }

  ReportUnfinishedTaskInfos(): void {
    const levelID = String(LevelManager.Instance.LevelID);
    for (const taskID of TaskManger.Instance.TaskData.GetCurrentLevelTasks()) {
      const text = ConfigManager.Instance.GetConfigByType(ConfigType.Task, taskID)?.TaskName ?? '';
      const name = t(text, { ...TaskManger.Instance.GetTaskConditionInfos(taskID) });
      DataStatisticsManager.Instance.UpTask(name, levelID, taskID, 0);
    }
  }

  // Welcoming the player

  ShowPopUI(): void {
    this.renewOldPage();
    if (earnedWhileAway()) this.ShowOffLineReward(() => this.ShowSign());
    else this.ShowSign();
  }

  /** Offers the town's earnings during an absence; `goOn` is called when the window is closed. */
  ShowOffLineReward(goOn?: Callback): void {
    const { HangUpData } = GameDataManager.Instance;
    HangUpData.IsOffered = true;
    const isDue = () => {
      if (earnedWhileAway()) return true;
      // The silver has stayed in the town that the player has left meanwhile.
      HangUpData.ReceiveHangupRewards();
      return false;
    };
    this.greet(WindowID.UIHangUpDialog, isDue, goOn);
  }

  ShowSign(goOn?: Callback): void {
    const guide = NewGuideManager.Instance;
    const isDue = isSignInOpen() && !hasSignedIn();
    if (!isDue || !LESSONS_BEFORE_SIGN_IN.every((lesson) => guide.IsCompleteByType(lesson))) goOn?.();
    else this.greet(signInWindow(), () => !hasSignedIn(), goOn);
  }

  /**
   * Opens a window, if it still is due when its moment comes, and calls `goOn` when it is closed, or when it has nothing
   * to show. If the player is in a fight by then, the welcome waits until he comes back.
   */
  private greet(id: WindowID, isDue: () => boolean, goOn?: Callback): void {
    const isFighting = () => BattleManager.Instance.FightMode !== FightMode.None;
    const follow = (window: UIBase) => {
      const close = window.OnClose.bind(window);
      window.OnClose = () => {
        close();
        if (isFighting()) AbsenceManager.Instance.PutOff();
        else goOn?.();
      };
      if (isFighting()) UIManager.Instance.DestroyWindow(id, true);
    };
    const putOff = () => {
      goOn?.();
      // The player's earnings are kept until the line is back.
      AbsenceManager.Instance.PutOff();
      void lineIsBack().then(() => AbsenceManager.Instance.Welcome());
    };
    WaitingRoom.Instance.Wait(id, Visit.Welcome, () => {
      if (isDue()) UIManager.Instance.ShowWindow(id, undefined, follow, putOff);
      else goOn?.();
    });
  }

  // Starting anew

  /** Ends everything that must not go on when the game starts anew. */
  Reset(): void {
    AudioManager.Instance.StopAll();
    TerritoryManager.Instance.Clear();
    BattleManager.Instance.skills.Clear();
    ShopManager.Instance.Reset();
    AbsenceManager.Instance.Clear();
    WaitingRoom.Instance.Clear();
    const { UserData, HangUpData } = GameDataManager.Instance;
    // Coins of an absence that the player hasn't taken yet are offered again after the start.
    if (!HangUpData.IsOffered) UserData.SetOfflineTime();
    // The next start reads the language from the device, before there are records.
    GameDataManager.Instance.flush();
    this.IsBuilding = false;
  }

  /** Starts the whole game anew in the same page, as after a change of language. */
  GotoLogin(onLoaded?: Callback): void {
    LevelManager.Instance.PostUploadLevelMessage();
    if (this.IsLoadingScene) return;
    this.IsLoadingScene = true;
    // The figures of the town return to their pools before its window is destroyed.
    TerritoryManager.Instance.Clear();
    UIManager.Instance.Clear();
    NewGuideManager.Instance.Clear();
    UIManager.Instance.DestroyAllWindows([], true);
    this.Reset();
    EventDispacher.Instance.Clear();
    void director.loadScene('login').then(() => {
      this.IsLoadingScene = false;
      onLoaded?.();
    });
  }
}
