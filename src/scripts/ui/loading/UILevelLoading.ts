import { UIMainBtnType } from '@content/kinds/story';
import { director, type Label, type ProgressBar, type Sprite, spareTime } from '@engine';
import { askToRetry } from '@game/Common/askToRetry';
import { DynamicAtlasManager } from '@game/Common/dynamicAtlas/DynamicAtlasManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { hostCalls } from '@game/Common/miniGame';
import { PromiseQueue } from '@game/Common/PromiseQueue';
import { UIType, WindowID } from '@game/Common/UIEnums';
import { BattleManager } from '@game/Fight/BattleManager';
import { FIGHT_NEEDS } from '@game/Managers/fightNeeds';
import { GameManager } from '@game/Managers/GameManager';
import { PoolManager } from '@game/Managers/PoolManager';
import { TerritoryManager } from '@game/Managers/TerritoryManager';
import { UIManager } from '@game/Managers/UIManager';
import type { FightMode } from '@game/rules/FightMode';
import { UIBase } from '@game/ui/common/UIBase';
import { showMorning } from '@game/ui/login/keyArt';
import type { PaintedView } from '@game/ui/login/PaintedView';

/** Where the way leads: to a fight when a mode is named, else to a page of the main screen. */
export interface LevelLoadingData {
  fightMode?: FightMode;
  fightData?: unknown;
  btnType?: UIMainBtnType;
  finishCb?: () => void;
  failureCb?: (reason: unknown) => void;
}

/** The curtain between the main screen and a fight, in both directions: behind it one is cleared and the other loaded. */
export class UILevelLoading extends UIBase<LevelLoadingData> {
  override UIType = UIType.SwitchPanel;
  m_loadLabel!: Label;
  m_ProgressBar!: ProgressBar;
  m_bg!: Sprite;
  /** The view above the bar, with a figure that walks through it. */
  m_view!: PaintedView;

  private m_loadQueue: PromiseQueue | undefined;
  private m_progressDone = false;
  private m_realProgress = 0;
  private data: LevelLoadingData = {};
  private dots = 0;

  override onLoad(): void {
    showMorning(this.m_bg);
    this.m_view.showPainter();
    this.schedule(this.showNextDots, 0.5);
    EventDispacher.Instance.Register(GEvent.LevelLoadingProgress, this.OnEvent_LevelLoadingProgress, this);
  }

  /** Each frame. A slow device never has time to spare, and the player waits for the fight. */
  override update(): void {
    if (this.data.fightMode) spareTime.hurry();
  }

  override Show(data: LevelLoadingData = {}): void {
    super.Show(data);
    this.data = data;
    this.dots = 0;
    this.showNextDots();
    this.m_realProgress = 0;
    this.m_progressDone = false;
    this.m_ProgressBar.progress = 0;
    this.m_view.progress = 0;
    this.PreloadAll();
  }

  private PreloadAll(): void {
    const queue = new PromiseQueue();
    this.m_loadQueue = queue;
    queue.FinishCb = () => this.checkFinished();
    queue.FailCb = (reason) => {
      // A fight that can't be loaded is given up; the town is tried again until it comes.
      if (!this.data.fightMode) {
        void askToRetry().then(() => {
          if (this.isValid) this.PreloadAll();
        });
      }
      this.data.failureCb?.(reason);
    };
    const windows = this.data.fightMode ? FIGHT_NEEDS : this.mainWindows;
    const steps: [weight: number, step: (base: number, weight: number) => void | Promise<void>][] = this.data.fightMode
      ? [
          [0.1, () => this.clearMain()],
          [0.2, () => this.preloadScene('fight', windows)],
          [0.4, (...share) => this.loadFightAssets(...share)],
          [0.3, (...share) => this.preloadWindows(windows, ...share)],
        ]
      : [
          [0.1, () => this.clearFight()],
          [0.2, () => this.preloadScene('main', windows)],
          [0.7, (...share) => this.preloadWindows(windows, ...share)],
        ];
    for (const [weight, step] of steps) {
      queue.Add(async () => {
        const base = this.m_realProgress;
        await step(base, weight);
        if (this.isValid) this.moveTo(base + weight);
      });
    }
  }

  private clearMain(): void {
    TerritoryManager.Instance.Clear();
    UIManager.Instance.DestroyAllWindows(['UILevelLoading'], true);
  }

  private clearFight(): void {
    BattleManager.Instance.Clear();
    TerritoryManager.Instance.Clear();
    GameManager.Instance.DestroyFightUI();
    GameManager.Instance.DestroyFightScene();
    UIManager.Instance.DestroyWindow(WindowID.UIMessageBox);
    UIManager.Instance.HideUITaskFinishedTips();
    DynamicAtlasManager.resetAll();
  }

  /** On a slow line the windows of a later step come while this one waits. */
  private async preloadScene(name: string, windows: readonly WindowID[]): Promise<void> {
    const scene = director.sceneName === name ? undefined : director.preloadScene(name);
    UIManager.Instance.PreloadWindows(windows);
    if (!scene) return;
    await scene;
    hostCalls()?.triggerGC?.();
  }

  private loadFightAssets(base: number, weight: number): Promise<void> {
    return new Promise((done, fail) => {
      const onFail = (error: unknown) => {
        console.error('fight assets load failed');
        fail(error);
      };
      const onProgress = (fraction: number) => this.moveTo(base + fraction * weight);
      PoolManager.Instance.LoadFightAssetsImmediately(done, onFail, onProgress);
    });
  }

  private preloadWindows(ids: readonly WindowID[], base: number, weight: number): Promise<void> {
    return new Promise((done, fail) => {
      const onFail = (error: Error) => {
        console.error(`${this.data.fightMode ? 'LoadFightScene' : 'PreloadMainUI'} preload fight ui failed`);
        fail(error);
      };
      const onProgress = (finished: number, total: number) => this.moveTo(base + (finished / total) * weight);
      UIManager.Instance.PreloadWindows(ids, done, onFail, onProgress);
    });
  }

  private get mainWindows(): WindowID[] {
    const windows = [WindowID.UIBottomBar, WindowID.UITerritory];
    return this.data.btnType === UIMainBtnType.JiangHu ? [...windows, WindowID.UIJianghuPanel] : windows;
  }

  /** Bar and walker never go back. */
  private moveTo(progress: number): void {
    if (!this.isValid || progress < this.m_realProgress) return;
    const share = Math.min(progress, 1);
    this.m_realProgress = share;
    this.m_ProgressBar.progress = share;
    this.m_view.progress = share;
    // The weights are fractions, so their sum may miss the end by a hair.
    if (share > 1 - 1e-9) this.m_progressDone = true;
    this.checkFinished();
  }

  private checkFinished(): void {
    if (!this.m_progressDone || !this.m_loadQueue?.IsFinished) return;
    const { finishCb } = this.data;
    this.data = { ...this.data, finishCb: undefined };
    finishCb?.();
  }

  private showNextDots(): void {
    this.dots = (this.dots % 3) + 1;
    const text = t(this.data.fightMode ? 'loading.enteringFight' : 'loading.cleaningFight');
    this.m_loadLabel.text = text + '.'.repeat(this.dots);
  }

  private OnEvent_LevelLoadingProgress(_event: string, { progress }: { progress: number }): void {
    this.moveTo(progress);
  }
}
