/*
 * Runs the loading steps of a start in two lists and shows their progress as one bar. `Start`
 * fills a main list, run in order, and on mini games hands the tables to a second list, so that
 * the main one needn't wait for them. Steps raise the targets of two smoothers, one for bundles
 * and windows and one for the tables, and `OnUpdate` moves the visible values after them and sends
 * the events. When both lists are finished, `checkFinished` sends LoadingMgrComplete and releases
 * those who wait in `WhenLoaded`.
 */
import { clock } from '@engine';
import { askToRetry } from '@game/Common/askToRetry';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { t } from '@game/Common/i18n';
import { miniGame } from '@game/Common/miniGame';
import { ProgressSmoother } from '@game/Common/ProgressSmoother';
import { PromiseQueue } from '@game/Common/PromiseQueue';
import { PromiseTaskRunner } from '@game/Common/PromiseTaskRunner';
import { GameBundles } from '@game/Common/ResUtils';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { isFromNewerRelease } from '@game/GameData/newerRelease';
import { recordClasses } from '@game/GameData/recordClasses';
import { SaveTrouble, tellOfSaveTrouble } from '@game/GameData/saveTroubles';
import { BaseManager } from '../Common/BaseManager';
import { ConfigManager } from '../Common/ConfigManager';
import { LoaderManager } from '../Common/LoaderManager';
import { AudioManager } from './AudioManager';
import { DataStatisticsManager } from './DataStatisticsManager';
import { UIManager } from './UIManager';

/** What the player is told while the game loads. The names are those of the texts. */
export enum LaunchLoadingStep {
  /**
   * `showStep` turns a member back into its name to find the text, so DownloadAssetsZip is looked
   * up as `loading.DownloadAssetsZip`. Renaming a member here means renaming its text too.
   */
  DownloadAssetsZip,
  FinishAssetsZip,
  DownloadImportZip,
  FinishImportZip,
  DownloadTTFZip,
  FinishTTFZip,
  DownloadConfigZip,
  FinishConfigZip,
  LoadSubPackage,
  FinishSubPackage,
  LoadConfig,
  FinishConfig,
}

/** Loads everything that is needed before the player can log in: the bundles, the tables and the saved game. */
export class LoadingManager extends BaseManager {
  private m_mainLoadQueue = new PromiseTaskRunner();
  private m_subLoadQueue = new PromiseQueue();
  private readonly m_downProgSmoother = new ProgressSmoother();
  private readonly m_unzipProgSmoother = new ProgressSmoother();
  private isRunning = false;
  /**
   * Resolvers of the promises given out by `WhenLoaded` during a load; `checkFinished` empties the
   * list.
   */
  private waiting: (() => void)[] = [];

  static get Instance(): LoadingManager {
    return BaseManager.single(LoadingManager);
  }

  get MainLoadQueue(): PromiseTaskRunner {
    return this.m_mainLoadQueue;
  }

  get IsLoadFinished(): boolean {
    return this.m_subLoadQueue.IsFinished && this.m_mainLoadQueue.IsLoaded;
  }

  /** The smoothed progress of all steps, from 0 to 1. */
  get VisualProgress(): number {
    return (this.m_downProgSmoother.SmoothProgress + this.m_unzipProgSmoother.SmoothProgress) / 2;
  }

  /** Resolves when nothing is being loaded. At a restart the saved game is read anew behind the login window. */
  WhenLoaded(): Promise<void> {
    return this.isRunning ? new Promise((done) => this.waiting.push(done)) : Promise.resolve();
  }

  /** Each start creates new lists of steps; steps of an earlier start are not repeated. */
  Start(): void {
    const main = new PromiseTaskRunner();
    const sub = new PromiseQueue();
    // The fields are replaced before any step runs, because `checkFinished` asks the lists in the
    // fields and not the ones its callbacks came from.
    this.m_mainLoadQueue = main;
    this.m_subLoadQueue = sub;
    main.FinishCb = () => this.checkFinished();
    main.FailCb = (reason) => {
      console.error('LoadingManager load failed:', reason);
      void main.RetryLoadingOnFailed();
      DataStatisticsManager.Instance.FailLoading();
    };
    sub.FinishCb = () => this.checkFinished();
    // Only this list is retried after the player's answer, so bundles that the main list has
    // loaded are not fetched again.
    sub.FailCb = (reason) => {
      console.error('OnSubQueueFailed reason:', reason);
      void askToRetry().then(() => sub.Retry());
      DataStatisticsManager.Instance.FailLoading();
    };

    // As a step of the main list this only hands the tables over to the second list. It comes
    // after the bundles, and the main list goes on while the tables are read.
    const loadConfigAside = async () => sub.Add(() => this.LoadGameConfig(1));
    const login = miniGame()?.login;
    // The weights of the bundles and windows go to one smoother and those of the tables to the
    // other. On a first login the login windows are loaded here as well and take 0.5, which is why
    // the basic bundle counts 0.4 there instead of 0.8.
    if (login && !login.isFirst) {
      main.Push(() => this.LoadAssetBundle(GameBundles.basic, 0.8));
      main.Push(() => this.LoadAssetBundle(GameBundles.loadOnPlay, 0.1));
      main.Push(loadConfigAside);
    } else if (login) {
      main.Push(() => this.LoadAssetBundle(GameBundles.basic, 0.4));
      main.Push(() => this.LoadAssetBundle(GameBundles.loadOnPlay, 0.1));
      main.Push(loadConfigAside);
      main.Push(() => this.LoadLoginUIList(0.5));
    } else {
      main.Push(() => this.LoadAssetBundle(GameBundles.basic, 0.8));
      main.Push(() => this.LoadAssetBundle(GameBundles.loadOnPlay, 0.2));
      main.Push(() => this.LoadGameConfig(0.1));
      // Nothing is added to the second list here, and `IsLoadFinished` asks for both, so it has to
      // be ended by hand.
      sub.Finish();
    }
    // Set before the steps begin: while it is false, `checkFinished` ignores a finished list and
    // `OnUpdate` moves nothing.
    this.isRunning = true;
    void main.Start();
    DataStatisticsManager.Instance.StartLoading();
  }

  OnUpdate(seconds: number): void {
    if (!this.isRunning) return;
    const hasDownloaded = this.m_downProgSmoother.UpdateSmoothProgress(seconds);
    const hasUnpacked = this.m_unzipProgSmoother.UpdateSmoothProgress(seconds);
    if (!hasDownloaded && !hasUnpacked) return;
    const progress = this.VisualProgress;
    // The bar can be full while a step is still at work: once the tables report a fraction of 1
    // their whole weight counts, though the saved game has yet to be read.
    if (progress >= 1) EventDispacher.Instance.Dispach(GEvent.LoadingMgrCompress);
    EventDispacher.Instance.Dispach(GEvent.LoadingMgrProgress, progress);
  }

  private checkFinished(): void {
    if (!this.isRunning || !this.IsLoadFinished) return;
    // Cleared before the event goes out, so that completion is told once per start and a listener
    // that calls `WhenLoaded` gets a resolved promise.
    this.isRunning = false;
    EventDispacher.Instance.Dispach(GEvent.LoadingMgrComplete);
    for (const goOn of this.waiting.splice(0)) goOn();
  }

  private async LoadAssetBundle(nameOrUrl: GameBundles, weight: number): Promise<string> {
    this.showStep(LaunchLoadingStep.DownloadAssetsZip);
    // Steps on this smoother run one after another, so the target at the start is the sum of the
    // earlier weights: after 0.4 and 0.1 the next step starts from 0.5.
    const base = this.m_downProgSmoother.TargetProgress;
    const onFileProgress = (percent: number) =>
      raise(this.m_downProgSmoother, base + Math.floor(percent / 100) * weight);
    await new Promise<void>((done, fail) => {
      LoaderManager.Instance.LoadBundle({ nameOrUrl, options: { onFileProgress } }, (bundle) => {
        // A missing bundle rejects the step, which leads to the list's `FailCb`.
        if (bundle) done();
        else fail('load basic asset bundle failed');
      });
    });
    // Brings the step to its full weight even if no file progress was reported.
    raise(this.m_downProgSmoother, base + weight);
    return 'success';
  }

  private async LoadGameConfig(weight: number): Promise<string> {
    this.showStep(LaunchLoadingStep.LoadConfig);
    const base = this.m_unzipProgSmoother.TargetProgress;
    const begin = clock.now();
    const onProgress = (fraction: number) => raise(this.m_unzipProgSmoother, base + fraction * weight);
    const isLoaded = await new Promise<boolean>((done) => ConfigManager.Instance.Preload(done, onProgress));
    console.log(`End loadConfig use time=${clock.now() - begin}`);
    // Thrown before the records are touched, so a retry reads the tables first and the saved game
    // once they are there.
    if (!isLoaded) throw 'loadConfig failed';
    this.showStep(LaunchLoadingStep.FinishConfig);
    raise(this.m_unzipProgSmoother, base + weight);
    // Has to precede `Init`. The step that never ends also keeps `IsLoadFinished` false, so
    // LoadingMgrComplete isn't sent and `WhenLoaded` stays pending.
    if (isFromNewerRelease()) {
      tellOfSaveTrouble(SaveTrouble.NewerRelease);
      // Stops here for good: a game that was never read can't be overwritten.
      await new Promise(() => {});
    }
    GameDataManager.Instance.Init(recordClasses);
    AudioManager.Instance.Init();
    return 'success';
  }

  private async LoadLoginUIList(weight: number): Promise<void> {
    const base = this.m_downProgSmoother.TargetProgress;
    await new Promise<void>((done, fail) => {
      // With a base of 0.5 and a weight of 0.5, one of the two windows brings the target to 0.75.
      const onProgress = (finished: number, total: number) =>
        raise(this.m_downProgSmoother, base + (finished / total) * weight);
      UIManager.Instance.PreloadWindows([WindowID.UILogin, WindowID.UILoading], done, fail, onProgress);
    });
    raise(this.m_downProgSmoother, base + weight);
  }

  private showStep(step: LaunchLoadingStep): void {
    const text = t(`loading.${LaunchLoadingStep[step]}`);
    if (text) EventDispacher.Instance.Dispach(GEvent.LoadingMgrTips, text);
  }
}

/** Raises a progress but never lowers it, so that bars don't go back. */
function raise(smoother: ProgressSmoother, progress: number): void {
  // A late report of 0.8 changes nothing when the target is already 0.9.
  if (progress > smoother.TargetProgress) smoother.UpdateTargetProgress(progress);
}
