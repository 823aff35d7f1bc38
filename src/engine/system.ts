import type { HostFiles } from './hostFiles';

/**
 * What the game may know of the place where it runs. The host fills it in before the game starts; the fields are the
 * few questions that a game engine can answer about any host.
 */
export type EnginePlatform = 'native' | 'browser' | 'wechat-game' | 'bytedance-game' | 'oppo-game' | 'vivo-game';

/** The one call by which the game reaches the app round it. The answer is a text. */
export type NativeInvoke = (
  iosClass: string,
  androidClass: string,
  method: string,
  argument?: unknown,
  returnType?: string,
) => string;

export interface Question {
  title: string;
  text: string;
  confirm?: string;
}

export interface SystemServices {
  /**
   * A question that has to be answered before anything goes on; it works before any asset is loaded. It goes by itself
   * when `answer` comes.
   */
  ask(question: Question, answer?: Promise<unknown>): Promise<void>;
  /**
   * Something did not load: begins the page anew when only that can help. Without having asked the player it does so once
   * for each newer release.
   */
  renew(isAsked: boolean): Promise<void>;
  /** There is something to see: what the page has shown until now can go. */
  open(): void;
  /** The game speaks this language now, such as "zh-TW"; what the page itself says follows. */
  speak(language: string): void;
  openPage(url: string): void;
  /** Starts the page anew. */
  reload(): void;
  vibrate(milliseconds: number): void;
  keepScreenOn(on: boolean): void;
}

class System {
  platform: EnginePlatform = 'browser';
  /** The device's system: "ios", "android" or another. */
  os: 'ios' | 'android' | 'other' = 'other';
  /** In lower case with an underscore, such as "zh_tw". */
  languageCode = 'zh_cn';
  /** The page's size in its own pixels. */
  frameWidth = 375;
  frameHeight = 667;
  /** Present when an app hosts the game. */
  invoke: NativeInvoke | undefined;
  /** Present when the host gives the game files of its own. */
  files: HostFiles | undefined;
  services: SystemServices = {
    ask: () => new Promise(() => {}),
    renew: async () => {},
    open: () => {},
    speak: () => {},
    openPage: () => {},
    reload: () => {},
    vibrate: () => {},
    keepScreenOn: () => {},
  };
  /** Called when the game goes out of sight and when it comes back; what has to be saved is saved in the call. */
  readonly onHide: (() => void)[] = [];
  readonly onShow: (() => void)[] = [];

  get isNative(): boolean {
    return this.platform === 'native';
  }

  /** Two letters, such as "zh". */
  get language(): string {
    return this.languageCode.split('_')[0];
  }
}

export const system = new System();
