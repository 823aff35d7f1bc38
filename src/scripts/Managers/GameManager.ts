import { ConfigType } from '@content/ConfigType';
import { EnumAudioBG } from '@content/kinds/sounds';
import { Component, director, isPageOld, lineIsBack, Node, system } from '@engine';
import { askForNewPage, askToRetry } from '@game/Common/askToRetry';
import { EventDispacher } from '@game/Common/EventDispacher';
import { FPSUtils } from '@game/Common/FPSUtils';
import { GEvent } from '@game/Common/GEvent';
import { isGamePaused, pauseGame } from '@game/Common/gamePause';
import { t } from '@game/Common/i18n';
import { UIMainBtnType, WindowID } from '@game/Common/UIEnums';
import { earnedWhileAway } from '@game/deeds/absence';
import { hasSignedIn, isSignInOpen } from '@game/deeds/signIn';
import { BattleManager } from '@game/Fight/BattleManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { NewGuideManager } from '@game/NewGuide/NewGuideManager';
import { NewGuideType } from '@game/NewGuide/NewGuideUtils';
import { FightMode } from '@game/rules/FightMode';
import type { UIBase } from '@game/ui/common/UIBase';
import { signInWindow } from '@game/ui/common/windowsByHost';
import type { LevelLoadingData } from '@game/ui/loading/UILevelLoading';
import { fightWindows } from '@game/ui/UIFight/fightWindows';
import { TerritoryManager } from '@game/ui/UITerritory/TerritoryManager';
import type { UITerritory } from '@game/ui/UITerritory/UITerritory';
import { ConfigManager } from '../Common/ConfigManager';
import { ConfigUpdater } from '../Common/ConfigUpdater';
import { AbsenceManager } from './AbsenceManager';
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

/** What stands on the battlefield when the town is taken down behind it. */
const FIELD_WINDOWS = ['UIFightScene', 'UIFightSkillFeature', 'UIFightHUD'];

/** Nobody is asked to sign in before he has learned these. */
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

/** The frame of the game: drives records, town and fight, and leads from the main screen into fights and back. */
export class GameManager extends Component {
  private static instance: GameManager | undefined;

  /** The main screen, a fight or the start is being loaded: everything else has to wait. */
  IsLoadingScene = false;
  /** A building is being taken over; until that is done no other can be bought or upgraded. */
  IsBuilding = false;
  /** The player has not been on the main screen in this run. */
  IsFirstEnter = true;

  static get Instance(): GameManager {
    if (!GameManager.instance?.isValid) {
      const node = new Node('GameManager');
      GameManager.instance = node.addComponent(GameManager);
      director.persist(node);
    }
    return GameManager.instance;
  }

  /** Each start of the game begins here. */
  Init(): void {
    this.IsLoadingScene = false;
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
   * Leads to the main screen: behind the curtain of `UILevelLoading`, or directly when another one hides the way. Who
   * comes from a fight sees the battlefield until the town stands.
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
      // What the player comes from is over already.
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
   * A newer release has taken pictures away that this page still looks for. Whoever comes home or back misses nothing while
   * the page begins anew.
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
      // The town is at hand: nobody has to wait for a fight that does not come.
      UIManager.Instance.ShowTips(t('loading.assetDownloadFailed'));
      this.EnterMain();
      void askForNewPage();
    };
    this.showLevelLoading({ fightMode, fightData, finishCb, failureCb }, () => this.playTownMusic());
  }

  /** Leads to a fight without a curtain: the main screen stays until the fight has taken its place. */
  PreloadFightUI(fightMode: FightMode, fightData?: unknown): void {
    BattleManager.Instance.windows = fightWindows(this);
    const enter = () => {
      AudioManager.Instance.PlayMusic(EnumAudioBG.BGM_4);
      this.IsLoadingScene = false;
      EventDispacher.Instance.RegisterOnce(GEvent.InitFightScene, this.DestroyMainUIOnInitFightScene, this);
      BattleManager.Instance.EnterFightMode(fightMode, fightData);
    };
    // What did not arrive is asked for again when it is shown.
    const onFail = (error: Error) => {
      console.error('LoadFightScene preload fight ui failed', error);
      enter();
    };
    UIManager.Instance.PreloadWindows([WindowID.UIFightHUD, WindowID.UIFightScene], enter, onFail);
  }

  /** The field has appeared in front of the town: whatever else is open goes. */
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
    // He may have been away while the game was loading.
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

  // What greets the player when he comes, and when he comes back

  ShowPopUI(): void {
    this.renewOldPage();
    if (earnedWhileAway()) this.ShowOffLineReward(() => this.ShowSign());
    else this.ShowSign();
  }

  /** Offers what the town has earned meanwhile; `goOn` is called when that is settled. */
  ShowOffLineReward(goOn?: Callback): void {
    GameDataManager.Instance.HangUpData.IsOffered = true;
    this.greet(WindowID.UIHangUpDialog, goOn);
  }

  ShowSign(goOn?: Callback): void {
    const guide = NewGuideManager.Instance;
    const isDue = isSignInOpen() && !hasSignedIn();
    if (!isDue || !LESSONS_BEFORE_SIGN_IN.every((lesson) => guide.IsCompleteByType(lesson))) goOn?.();
    else this.greet(signInWindow(), goOn);
  }

  /**
   * Opens a window and goes on when it is closed, or when there is none. Whoever has gone into a fight before he has seen
   * it is greeted when he comes back.
   */
  private greet(id: WindowID, goOn?: Callback): void {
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
      // What he has earned waits for him until the line is back.
      AbsenceManager.Instance.PutOff();
      void lineIsBack().then(() => AbsenceManager.Instance.Welcome());
    };
    WaitingRoom.Instance.Wait(id, Visit.Welcome, () => UIManager.Instance.ShowWindow(id, undefined, follow, putOff));
  }

  // Starting anew

  /** Ends everything that belongs to this round of the game. */
  Reset(): void {
    AudioManager.Instance.StopAll();
    TerritoryManager.Instance.Clear();
    BattleManager.Instance.skills.Clear();
    ShopManager.Instance.Reset();
    AbsenceManager.Instance.Clear();
    WaitingRoom.Instance.Clear();
    const { UserData, HangUpData } = GameDataManager.Instance;
    // Coins of an absence that he hasn't taken yet wait for him in the next round as well.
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
    // Before the town's window goes, its people go back to their pools.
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
