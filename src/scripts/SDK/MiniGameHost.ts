/** What a host tells when the game starts or comes back: from where, and with which parameters. */
export interface LaunchOptions {
  scene?: number | string;
  query?: Record<string, string>;
}

interface Answer {
  success?: (result: unknown) => void;
  fail?: (error: unknown) => void;
}

/** A rewarded video of a host, bound to one ad unit. */
export interface HostVideoAd {
  load(): Promise<void>;
  show(): Promise<void>;
  onClose(callback: (result?: { isEnded?: boolean }) => void): void;
  onError(callback: (error: unknown) => void): void;
  offClose(): void;
  offError(): void;
  destroy?(): void;
}

/** What an open-data context, the host's own program for rankings, takes. */
interface MessagePort {
  postMessage(message: object): void;
}

/**
 * The interface object that a mini-game host puts on the global object. Hosts differ in what they offer, so whatever is
 * optional here has to be asked for before it is called.
 */
export interface MiniGameHost extends Partial<MessagePort> {
  getSystemInfoSync?(): { AppPlatform?: string; screenWidth?: number; screenHeight?: number };
  getLaunchOptionsSync?(): LaunchOptions;
  /** The button that the host draws over the game's upper right corner, in the host's points from the top. */
  getMenuButtonBoundingClientRect?(): { bottom: number };
  launchSuccess?(): void;
  onShow?(callback: (options?: LaunchOptions) => void): void;
  onHide?(callback: () => void): void;
  onMemoryWarning?(callback: (warning: unknown) => void): void;
  showShareMenu?(): void;
  onShareAppMessage?(content: () => { title: string; imageUrl: string }): void;
  onInteractiveStorageModified?(callback: (key: string) => void): void;
  onShareMessageToFriend?(callback: (result: { success: boolean }) => void): void;
  getOpenDataContext?(): MessagePort | undefined;
  createRewardedVideoAd?(options: { adUnitId: string }): HostVideoAd;
  login?(answer: Answer): void;
  showToast?(options: { title: string; icon: string; duration: number }): void;
  setClipboardData?(options: Answer & ({ data: string } | { text: string })): void;
  getClipboardData?(answer: Answer): void;
  setKeepScreenOn?(options: { keepScreenOn: boolean }): void;
  triggerGC?(): void;
  /** Present while the statistics kit wraps the host's share menu. */
  aldOnShareAppMessage?(content: () => { title: string; imageUrl: string }): void;
}

interface HostGlobals {
  wx?: MiniGameHost;
  tt?: MiniGameHost;
  qq?: MiniGameHost;
  bl?: MiniGameHost;
  qg?: MiniGameHost;
}

/** The interface objects that are there. */
export const hostGlobals = globalThis as HostGlobals;
