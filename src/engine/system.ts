import type { HostFiles } from './hostFiles';

/** What the game may know of the host in which it runs. The host fills it in before the game starts. */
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
   * Asks the player something that has to be answered before anything goes on; works before any asset is loaded. The
   * question closes by itself when `answer` resolves.
   */
  ask(question: Question, answer?: Promise<unknown>): Promise<void>;
  /**
   * To be called when something did not load: starts the page anew if only that can help. Unless the player has asked
   * for it, it does so once for each newer release. A page in which the player is busy stays.
   */
  renew(isAsked: boolean): Promise<void>;
  /** Removes the page's own start screen, as the game has something to show. */
  open(): void;
  /** Sets the game's language, such as "zh-TW", for what the page itself says. */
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
  /** Whether the player would lose something if the page began anew now. */
  isBusy = (): boolean => false;
  /** Whether the player would miss what is stored. */
  hasProgress = (): boolean => false;
  /** Whether the player has asked his device for less motion: scenery doesn't tremble then, and the view doesn't glide. */
  wantsLessMotion = (): boolean => false;

  /** The seconds that the view takes for a way, or none when it has to be there at once. */
  glide(seconds: number): number {
    return this.wantsLessMotion() ? 0 : seconds;
  }

  get isNative(): boolean {
    return this.platform === 'native';
  }

  /** Two letters, such as "zh". */
  get language(): string {
    return this.languageCode.split('_')[0];
  }
}

export const system = new System();
