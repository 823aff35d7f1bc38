import {
  assets,
  Component,
  call,
  fadeIn,
  fadeOut,
  fetchCode,
  type Node,
  type Prefab,
  run,
  sequence,
  sineIn,
  sineOut,
  system,
  wait,
} from '@engine';
import { askToLoadAgain } from '@game/Common/loadFailure';
import { fetchWayHome } from './fetchWayHome';
import type { Init } from './Init';

const FADE = 1;
const HOLD = 2;

/** The view behind the login, as the first screens show it. */
const FIRST_VIEW = 'Textures/login/ink';

/** So many attempts at the first prefab fail before the player is asked. */
const MAX_RETRY_COUNT = 3;

/**
 * The first thing that runs. It shows the splash pictures while the rest of the game arrives behind them: its code, and
 * the prefab with which everything begins.
 */
export class Splash extends Component {
  /** They are shown one after the other; a touch leaves them all behind. */
  m_splashImages: Node[] = [];
  /** Fetches the code of the game and gives back the component that goes on from here. */
  loadScripts: () => Promise<{ Init: new () => Init }> = () => import('./Init');

  private initClass: (new () => Init) | undefined;
  private m_showSplashDone = false;
  /** The last of the splash pictures is going. */
  private isViewOpen = false;
  private m_initPrefab: Prefab | undefined;
  private m_initNode: Node | undefined;
  private m_retryLSCount = 0;

  override onLoad(): void {
    for (const image of this.m_splashImages) image.active = false;
    this.node.on('touchstart', this.leaveSplash, this);
    // iOS shows a picture of its own while an app opens.
    this.showImage(system.isNative && system.os === 'ios' ? this.m_splashImages.length : 0);
    this.scheduleOnce(() => {
      void this.LoadScriptsSubPackage();
      fetchWayHome();
    });
  }

  private showImage(index: number): void {
    const image = this.m_splashImages[index];
    if (!image) {
      this.leaveSplash();
      return;
    }
    image.active = true;
    image.opacity = 0;
    const next = () => {
      image.active = false;
      this.showImage(index + 1);
    };
    const leave = () => index + 1 === this.m_splashImages.length && this.openView();
    run(image, sequence(fadeIn(index ? FADE : 0, sineIn), wait(HOLD), call(leave), fadeOut(FADE, sineOut), call(next)));
  }

  /**
   * What follows the splash pictures can be seen. On a slow line that takes its time, and the page's own mark stands in
   * front until then.
   */
  private openView(): void {
    this.isViewOpen = true;
    if (this.m_initNode) assets.whenFrame(FIRST_VIEW, () => system.services.open());
  }

  private leaveSplash(): void {
    this.node.off('touchstart', this.leaveSplash, this);
    for (const image of this.m_splashImages) {
      image.stopActions();
      image.active = false;
    }
    this.m_showSplashDone = true;
    this.openView();
    this.checkDone();
  }

  private async LoadScriptsSubPackage(): Promise<void> {
    try {
      this.initClass = (await fetchCode(this.loadScripts)).Init;
    } catch (error) {
      console.error('LoadScriptsSubPackage failed:', error);
      this.askToRetry(() => void this.LoadScriptsSubPackage());
      return;
    }
    await this.LoadLoginPrefab();
  }

  private async LoadLoginPrefab(): Promise<void> {
    try {
      this.m_initPrefab = await (await assets.loadBundle('resources')).load('Prefabs/GameInit', 'prefab');
    } catch (error) {
      console.warn(error);
      if (++this.m_retryLSCount < MAX_RETRY_COUNT) {
        await this.LoadLoginPrefab();
        return;
      }
      console.error('Retry load login bundle failed');
      this.askToRetry(() => {
        this.m_retryLSCount = 1;
        void this.LoadLoginPrefab();
      });
      return;
    }
    if (!this.isValid) return;
    this.m_initNode = this.m_initPrefab.create();
    this.m_initNode.zIndex = -1;
    this.node.addChild(this.m_initNode);
    if (this.isViewOpen) this.openView();
    this.checkDone();
  }

  private checkDone(): void {
    if (!this.m_showSplashDone || !this.initClass || !this.m_initPrefab) return;
    if (!this.m_initNode) {
      console.error('init Node is null');
      return;
    }
    const init = this.m_initNode.getComponent(this.initClass);
    if (init) init.SplashDone(this.m_initPrefab);
    else console.error('Cannot get init component!');
  }

  private askToRetry(retry: () => void): void {
    void askToLoadAgain().then(retry);
  }
}
