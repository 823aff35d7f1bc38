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

/** The background of the login, which is seen first. */
const FIRST_VIEW = 'Textures/login/ink';

/** Failed attempts at the first prefab before the player is asked. */
const MAX_RETRY_COUNT = 3;

/**
 * The first component that runs. It shows the splash pictures while the game's code and its first prefab are loaded.
 */
export class Splash extends Component {
  /** Shown one after the other; a touch skips them all. */
  m_splashImages: Node[] = [];
  /** Loads the code of the game and returns the component that goes on from here. */
  loadScripts: () => Promise<{ Init: new () => Init }> = () => import('./Init');

  private initClass: (new () => Init) | undefined;
  private m_showSplashDone = false;
  /** Set when the last splash picture begins to disappear. */
  private isViewOpen = false;
  private m_initPrefab: Prefab | undefined;
  private m_initNode: Node | undefined;
  private m_retryLSCount = 0;

  override onLoad(): void {
    for (const image of this.m_splashImages) image.active = false;
    this.node.on('touchstart', this.leaveSplash, this);
    // iOS shows its own picture while an app opens, so these are skipped.
    this.showImage(system.isNative && system.os === 'ios' ? this.m_splashImages.length : 0);
    this.scheduleOnce(() => {
      void this.LoadScriptsSubPackage();
      // Beside the code: later everything that the code asks for would share the line with it.
      void assets.loadFrame(FIRST_VIEW);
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

  /** Removes the page's own start screen once the login's background is loaded, which takes time on a slow line. */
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
    // Not earlier: on a slow line what is seen first would come last.
    assets.whenFrame(FIRST_VIEW, fetchWayHome);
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
