/** The data of a host when the game starts or comes back: from which place, and with which parameters. */
export interface LaunchOptions {
  scene?: number | string;
  query?: Record<string, string>;
}

/** The title and the picture that friends see. */
export interface ShareContent {
  title: string;
  imageUrl: string;
  imageUrlId?: string;
  templateId?: string;
  /** `video` for a clip, which is described in `extra`. */
  channel?: string;
  desc?: string;
  query?: string;
  extra?: Record<string, unknown>;
}

export interface Answer {
  success?: (result: unknown) => void;
  fail?: (error: unknown) => void;
}

type Listen<Event = unknown> = (callback: (event: Event) => void) => void;
/** Without a callback all listeners are removed. */
type Forget = (callback?: unknown) => void;

/** An advertisement of a host, bound to one ad unit. */
export interface HostAd {
  load(): Promise<void> | undefined;
  show(): Promise<void> | undefined;
  onLoad: Listen;
  onError: Listen;
  onClose?: Listen;
  // Hosts that have not been updated for long lack these.
  offLoad?: Forget;
  offError?: Forget;
  offClose?: Forget;
  destroy?(): void;
}

/** A video that pays; it tells whether it was watched to the end. */
export interface HostVideoAd extends HostAd {
  onClose: Listen<{ isEnded?: boolean } | undefined>;
}

export interface HostStyle {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** A banner along the edge of the screen, in the host's points. */
export interface HostBannerAd extends HostAd {
  hide(): void;
  onResize: Listen<{ width?: number; height?: number } | undefined>;
  offResize?: Forget;
  style?: HostStyle;
}

/** An advertisement that the game itself would have to draw. */
export interface HostNativeAd extends HostAd {
  reportAdShow(ad: { adId: string }): void;
  reportAdClick(ad: { adId: string }): void;
}

/** The messages for an open-data context, the host's own program for rankings. */
export interface MessagePort {
  postMessage(message: object): void;
  /** The canvas on which that program draws. */
  canvas?: HTMLCanvasElement;
}

export interface UserInfoResult {
  userInfo?: { nickName: string; avatarUrl: string };
  success?: unknown;
}

/** A button that the host draws. */
export interface UserInfoButton {
  onTap(callback: (result: UserInfoResult) => void): void;
  show(): void;
  hide(): void;
  destroy(): void;
}

/** The callbacks of a host's call; some take further details. */
type Ask<Result> = { success: (result: Result) => void; fail: (error?: unknown) => void };

/** Films the game. */
export interface GameRecorder {
  onStart(callback: () => void): void;
  onStop(callback: (film: { videoPath: string }) => void): void;
  /** The film could not begin, or broke off: there will be none. */
  onError?(callback: (error: { errMsg: string }) => void): void;
  start(options: { duration: number }): void;
  stop(): void;
  /** `timeRange`: so many seconds before and after the moment of the call. */
  clipVideo(
    options: { path: string; timeRange: [before: number, after: number] } & {
      success: (clip: { path: string }) => void;
      fail: (error: unknown) => void;
    },
  ): void;
}

/**
 * The interface object that a mini-game host puts on the global object. Hosts differ in what they offer, so check
 * optional members before you call them.
 */
export interface MiniGameHost extends Partial<MessagePort> {
  getSystemInfoSync?(): {
    AppPlatform?: string;
    screenWidth?: number;
    screenHeight?: number;
    windowWidth?: number;
    windowHeight?: number;
  };
  getLaunchOptionsSync?(): LaunchOptions;
  /** The button that the host draws over the game's upper right corner, in the host's points from the top. */
  getMenuButtonBoundingClientRect?(): { bottom: number };
  launchSuccess?(): void;
  onShow?(callback: (options?: LaunchOptions) => void): void;
  onHide?(callback: () => void): void;
  onMemoryWarning?(callback: (warning: unknown) => void): void;
  showShareMenu?(): void;
  shareAppMessage?(content: ShareContent & Answer): void;
  /** Present while the statistics kit wraps the host's sharing. */
  aldShareAppMessage?(content: ShareContent): void;
  getGameRecorderManager?(): GameRecorder | undefined;
  onShareAppMessage?(content: () => { title: string; imageUrl: string }): void;
  onInteractiveStorageModified?(callback: (key: string) => void): void;
  onShareMessageToFriend?(callback: (result: { success: boolean }) => void): void;
  getOpenDataContext?(): MessagePort | undefined;
  /** With `multiton` each call makes an object of its own. */
  createRewardedVideoAd?(options: { adUnitId: string; multiton?: boolean }): HostVideoAd | null;
  createBannerAd?(options: { adUnitId: string; style: HostStyle }): HostBannerAd | null;
  createInterstitialAd?(options: { adUnitId: string }): HostAd | null;
  createNativeAd?(options: { adUnitId: string }): HostNativeAd | null;
  login?(answer: Ask<{ code?: string; anonymousCode?: string }> & { force?: boolean }): void;
  request?(options: Ask<{ data: unknown; statusCode: number }> & { url: string; method: 'GET' }): void;
  authorize?(options: Ask<unknown> & { scope: string }): void;
  getSetting?(answer: Ask<{ authSetting?: Record<string, boolean> }>): void;
  getUserInfo?(answer: Ask<UserInfoResult>): void;
  getSystemInfo?(answer: Ask<unknown>): void;
  createUserInfoButton?(options: { type: string; text: string; style: Record<string, unknown> }): UserInfoButton;
  showToast?(options: { title: string; icon: string; duration: number }): void;
  setClipboardData?(options: Answer & ({ data: string } | { text: string })): void;
  getClipboardData?(answer: Answer): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  triggerGC?(): void;
  /** Takes reports, on the one host that wants them directly. */
  reportAnalytics?(name: string, facts: object): void;
  // Present while the statistics kit is there
  aldSendEvent?(name: string, facts: object): void;
  aldSendOpenid?(openId: string): void;
  aldStage?: Partial<Record<'onStart' | 'onRunning' | 'onEnd', (facts: object) => void>>;
  /** Wraps the host's share menu. */
  aldOnShareAppMessage?(content: () => { title: string; imageUrl: string }): void;
}

/** Each host puts its interface object on the global object, under a name of its own. */
export const hostGlobals = globalThis as unknown as Record<string, MiniGameHost | undefined>;
