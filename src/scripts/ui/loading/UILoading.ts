import { UIMainBtnType } from '@content/kinds/story';
import { director, guard, type Label, type ProgressBar, type Sprite, spareTime, system } from '@engine';
import { ChatManager } from '@game/ChatRoom/ChatManager';
import { AppUtils } from '@game/Common/AppUtils';
import { askToRetry } from '@game/Common/askToRetry';
import type { BaseManager } from '@game/Common/BaseManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import type { LoadProgress } from '@game/Common/LoaderManager';
import { hostCalls, miniGame } from '@game/Common/miniGame';
import { ProgressSmoother } from '@game/Common/ProgressSmoother';
import { PromiseUtils } from '@game/Common/PromiseUtils';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ADManager } from '@game/Managers/ADManager';
import { AtlasManager } from '@game/Managers/AtlasManager';
import { DailyTaskManager } from '@game/Managers/DailyTaskManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { GameManager } from '@game/Managers/GameManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { LoadingManager } from '@game/Managers/LoadingManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { SaveDataSyncer } from '@game/Managers/SaveDataSyncer';
import { SeasonManager } from '@game/Managers/SeasonManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { TaskManger } from '@game/Managers/TaskManger';
import { TownWelcome } from '@game/Managers/TownWelcome';
import { UIManager } from '@game/Managers/UIManager';
import { PlotManager } from '@game/Plot/PlotManager';
import { JSNativeCommon } from '@game/SDK/JSNativeCommon';
import { gameFonts } from '@game/Start/GameFonts';
import { UIBase } from '@game/ui/common/UIBase';
import type { HealthAdvice } from '@game/ui/login/HealthAdvice';
import { showMorning, showTitle } from '@game/ui/login/keyArt';
import type { PaintedView } from '@game/ui/login/PaintedView';
import { TaskHerald } from '../mainTask/TaskHerald';
import { fetchMap } from '../UITerritory/map/fetchMap';
import { MainLoadingStep } from './MainLoadingStep';

/** Something that has to be at hand on the main screen, with its share of the bar. */
interface Preload {
  name: string;
  weight: number;
  begins: MainLoadingStep;
  ends: MainLoadingStep;
  load(onDone: () => void, onFail: (error: Error) => void, onProgress: LoadProgress): void;
}

const PRELOADS: readonly Preload[] = [
  {
    name: 'PreloadEffects',
    weight: 0.2,
    begins: MainLoadingStep.PreloadEffect,
    ends: MainLoadingStep.FinishEffect,
    load: (...callbacks) => PoolManager.Instance.PreloadUIEffects(...callbacks),
  },
  {
    name: 'PreloadAtlas',
    weight: 0.3,
    begins: MainLoadingStep.PreloadAtlas,
    ends: MainLoadingStep.FinishAtlas,
    load: (...callbacks) => AtlasManager.Instance.Preload(...callbacks),
  },
  {
    name: 'PreloadMapActors',
    weight: 0.1,
    begins: MainLoadingStep.PreloadMapActors,
    ends: MainLoadingStep.FinishMapActors,
    load: (...callbacks) => PoolManager.Instance.PreloadMapActors(...callbacks),
  },
  {
    name: 'PreloadUI',
    weight: 0.2,
    begins: MainLoadingStep.PreloadUI,
    ends: MainLoadingStep.FinishUI,
    load: (...callbacks) => UIManager.Instance.PreloadMain(...callbacks),
  },
];

const SAVE_STEP = 0.005;
/** How far a preload moves the bar by beginning. */
const BEGINNING = 0.1;
/** The share of the bar that shows the boot loader, when that is still at work. */
const BOOT_SHARE = 0.2;

/** Leads from the login into the main scene or, opened with "GoBackLoginScene", back. */
export class UILoading extends UIBase<string> {
  override UIType = UIType.SwitchPanel;
  m_tipsLabel!: Label;
  m_loadLabel!: Label;
  m_advice!: HealthAdvice;
  m_ProgressBar!: ProgressBar;
  m_bg!: Sprite;
  m_bgLogoSprite!: Sprite;
  m_view!: PaintedView;

  private m_isLoadingScene = false;
  private m_zipStartProgress = 0;
  private dots = 0;
  private readonly painted = new ProgressSmoother();

  override onLoad(): void {
    this.showNextDots();
    this.schedule(this.showNextDots, 1);
    this.m_tipsLabel.text = t('loading.checkingUpdate');
    this.m_advice.Init();
    const events = EventDispacher.Instance;
    events.Register(GEvent.LoadingMgrProgress, this.OnEvent_LoadingMgrProgress, this);
    events.Register(GEvent.LoadingMgrTips, this.OnEvent_LoadingMgrTips, this);
    showMorning(this.m_bg);
    this.m_view.showPainter();
    showTitle(this.m_bgLogoSprite, GameDataManager.Instance.UserData.Language);
  }

  override Show(data?: string): void {
    super.Show(data);
    this.m_ProgressBar.progress = 0;
    this.m_zipStartProgress = LoadingManager.Instance.VisualProgress;
    if (data === 'GoBackLoginScene') return;
    console.log('GoToMainScene...................');
    this.m_isLoadingScene = true;
    this.showStep(MainLoadingStep.GoToMainScene);
    void this.loadAll();
  }

  /** Each frame. A slow device never has time to spare, and the player waits for his town. */
  override update(): void {
    if (this.m_isLoadingScene) spareTime.hurry();
  }

  /** The picture follows the bar without its jumps. */
  override OnUpdate(seconds: number): void {
    this.painted.UpdateTargetProgress(this.m_ProgressBar.progress);
    if (this.painted.UpdateSmoothProgress(seconds)) this.m_view.progress = this.painted.SmoothProgress;
  }

  /** Goes on until everything is there: what fails is tried again, from the start, when the player says so. */
  private async loadAll(): Promise<void> {
    for (;;) {
      try {
        this.m_ProgressBar.progress = 0;
        // After a restart the records are read behind this window: until then only old ones are there.
        await LoadingManager.Instance.WhenLoaded();
        await this.updateSave();
        guard("the town's map", fetchTown);
        await PromiseUtils.PromiseAll(PRELOADS.map((preload) => this.preload(preload)));
        this.showStep(MainLoadingStep.PreloadScene);
        await director.preloadScene('main');
        break;
      } catch (reason) {
        if (!this.isValid) return;
        console.error('UILoading load failed:', reason);
        DataStatisticsManager.Instance.FailLoading();
        await askToRetry();
      }
    }
    if (this.isValid) this.enterGame();
  }

  private async updateSave(): Promise<void> {
    if (miniGame()?.login?.isFirst) {
      this.showStep(MainLoadingStep.UpdateServerSaveData);
      SaveDataSyncer.Instance.Init();
      await new Promise<void>((done) => SaveDataSyncer.Instance.UpdateSaveData(done));
    }
    this.raise(this.m_ProgressBar.progress + SAVE_STEP);
  }

  private preload({ name, weight, begins, ends, load }: Preload): Promise<void> {
    this.raise(this.m_ProgressBar.progress + BEGINNING);
    const base = this.m_ProgressBar.progress;
    this.showStep(begins);
    return new Promise((done, fail) => {
      let isDone = false;
      const onDone = () => {
        // Pools tell for each of their prefabs; the first is the sign to go on.
        if (isDone) return;
        isDone = true;
        console.log(name);
        if (this.isValid) this.showStep(ends);
        done();
      };
      load(onDone, fail, (finished, total) => this.raise(base + (finished / total) * weight));
    });
  }

  private enterGame(): void {
    hostCalls()?.triggerGC?.();
    this.raise(1);
    this.unschedule(this.showNextDots);
    this.m_tipsLabel.text = t('loading.DoubleClickReceiveTips');
    GameDataManager.Instance.StartGame();
    UIManager.Instance.DestroyAllWindows(['UILoading']);
    const statistics = DataStatisticsManager.Instance;
    statistics.Init();
    this.m_isLoadingScene = false;
    begin(LevelManager.Instance, ADManager.Instance, ChatManager.Instance, PlotManager.Instance);
    statistics.EndLoading();
    statistics.EnterMain();
    begin(
      TownWelcome.Instance,
      ShopManager.Instance,
      SeasonManager.Instance,
      TaskManger.Instance,
      TaskHerald.Instance,
      DailyTaskManager.Instance,
    );
    SaveDataSyncer.Instance.EnableUpload = true;
    const onMapLoaded = () => {
      UIManager.Instance.DestroyWindow(WindowID.UILoading);
      GameManager.Instance.FirstEnterMain();
      GameManager.Instance.IsFirstEnter = false;
      // The town comes first: its own signs are there already.
      void gameFonts.loadAll();
    };
    GameManager.Instance.EnterMain(UIMainBtnType.Main, undefined, onMapLoaded, false);
    console.log('PreloadScene success');
    if (AppUtils.isAppBuild()) JSNativeCommon.setScreenLight(true);
    else system.services.keepScreenOn(true);
  }

  /** The bar never goes back. */
  private raise(progress: number): void {
    if (this.isValid && progress > this.m_ProgressBar.progress) this.m_ProgressBar.progress = Math.min(progress, 1);
  }

  private showStep(step: MainLoadingStep): void {
    this.m_tipsLabel.text = t(`loading.${MainLoadingStep[step]}`);
  }

  private showNextDots(): void {
    this.dots = (this.dots % 3) + 1;
    this.m_loadLabel.text = `${t('loading.wait')}${'.'.repeat(this.dots)}`;
  }

  private OnEvent_LoadingMgrProgress(_event: string, progress: number): void {
    const start = this.m_zipStartProgress;
    const share = start === 1 ? 1 : Math.max(progress - start, 0) / (1 - start);
    this.raise(BOOT_SHARE * share);
  }

  private OnEvent_LoadingMgrTips(_event: string, text: string): void {
    if (!this.m_isLoadingScene) this.m_tipsLabel.text = text;
  }
}

/** Fetches the map of the player's town ahead: on a slow line the pictures of the home screen would delay it. */
function fetchTown(): void {
  const town = LevelManager.Instance.GetLevelConfig();
  if (town) void fetchMap(town);
}

/** Starts managers for this round of the game. When one of them fails, the player still gets to his town. */
function begin(...managers: BaseManager[]): void {
  for (const manager of managers) guard(`start of ${manager.constructor.name}`, () => manager.Init());
}
