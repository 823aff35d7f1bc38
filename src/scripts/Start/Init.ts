import type { TextTable } from '@content/texts';
import { Component, type Prefab, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { askToRetry } from '@game/Common/askToRetry';
import { EventDispacher } from '@game/Common/EventDispacher';
import { FPSUtils } from '@game/Common/FPSUtils';
import { GEvent } from '@game/Common/GEvent';
import * as i18n from '@game/Common/i18n';
import { LoaderManager } from '@game/Common/LoaderManager';
import { miniGame } from '@game/Common/miniGame';
import { PromiseQueue } from '@game/Common/PromiseQueue';
import { GameBundles } from '@game/Common/ResUtils';
import { WindowID } from '@game/Common/UIEnums';
import { AppPlatformManager } from '@game/Managers/AppPlatformManager';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { GameManager } from '@game/Managers/GameManager';
import { LoadingManager } from '@game/Managers/LoadingManager';
import { UIManager } from '@game/Managers/UIManager';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import type { UILaunchLoading } from '@game/ui/login/UILaunchLoading';
import { TAAPI } from '@game/VendorSDK/TAAPI';
import { chooseLanguage, tongueOf } from '../Common/languages';
import { gameFonts } from './GameFonts';

/** Dispatches the game's own events when the page is hidden and shown. Both listeners last as long as the page. */
const onHide = () => EventDispacher.Instance.Dispach(GEvent.AppEnterBackground);
const onShow = () => EventDispacher.Instance.Dispach(GEvent.AppEnterForeground);

function listenOnce(listeners: (() => void)[], listener: () => void): void {
  if (!listeners.includes(listener)) listeners.push(listener);
}

/** Sets up one start of the game and opens the login window when everything is loaded. */
export class Init extends Component {
  m_launchLoading!: UILaunchLoading;
  private readonly queue = new PromiseQueue();
  private m_splashDone = false;
  private m_loadResDone = false;

  override onLoad(): void {
    this.Init();
    void this.begin();
  }

  /** Called when the splash pictures are over and the next screen is ready. */
  SplashDone(_prefab: Prefab): void {
    this.m_splashDone = true;
    if (this.m_loadResDone) this.InitializeDone();
  }

  LoadResDone(): void {
    this.m_loadResDone = true;
    if (this.m_splashDone) this.InitializeDone();
  }

  private Init(): void {
    if (!AppUtils.isDebug) console.log = () => {};
    listenOnce(system.onHide, onHide);
    listenOnce(system.onShow, onShow);
    GameManager.Instance.Init();
    AppPlatformManager.Instance.setAppPlatformApi();
    // This counts players who never get past the login, too.
    if (miniGame()?.channel) TAAPI.TA.track('test_event', {});
    gameFonts.watch();
  }

  private async begin(): Promise<void> {
    await this.loadTexts();
    if (!this.isValid) return;
    this.m_launchLoading.Init({ loadCb: () => this.LoadResDone() });
    FPSUtils.Instance.Init();
    AppSDKManager.publish();
    LoadingManager.Instance.Start();
    AppSDKManager.Instance.LogInAgain();
    DataStatisticsManager.Instance.AfEvent('进入LOGO加载页面', 'act_login_logo');
  }

  /** Loads the texts and the font of the player's language, without which no message can be shown. */
  private async loadTexts(): Promise<void> {
    const { code, tag } = tongueOf(chooseLanguage());
    system.services.speak(tag);
    const font = gameFonts.loadFirst();
    for (;;) {
      const table = await new Promise<unknown>((done) => {
        LoaderManager.Instance.LoadBundleAsset(`texts/${code}`, GameBundles.basic, done, 'json');
      });
      if (table) {
        i18n.init(code, table as TextTable);
        break;
      }
      await askToRetry();
    }
    await font;
  }

  private InitializeDone(): void {
    this.StartGame();
  }

  private StartGame(): void {
    // At a restart the loader begins only now: one frame later the login window can see that it has to wait.
    this.scheduleOnce(() => this.queue.Add(() => this.ShowUpdate()));
  }

  private async ShowUpdate(): Promise<void> {
    AppPlatformManager.Instance.PostMessage({ message: 'StartSubContext' });
    const retry = () => void askToRetry().then(() => this.ShowUpdate());
    UIManager.Instance.ShowWindow(WindowID.UILogin, undefined, undefined, retry);
  }
}
