import type { EnginePlatform } from '@engine';
import type { MiniGameName } from '@game/SDK/hosts/miniGames';
import { FriendRanks } from './friendRanks';
import { gameRecorder } from './gameRecorder';
import type { Host } from './Host';
import { type Answers, hostLogin } from './hostLogin';
import { hostVideo, videoMishap } from './hostVideo';
import { Listeners } from './Listeners';
import { showToast } from './overlay';
import { pageFiles } from './pageFiles';
import { playRewardVideo } from './rewardVideo';
import { type Shared, share } from './share';

const answerWith =
  (result: () => unknown) =>
  (options: Answers = {}): void => {
    setTimeout(() => {
      options.success?.(result());
      options.complete?.();
    });
  };

/** Banners and the like, which can be created but show nothing. */
const silentAd = () => ({
  show: async () => {},
  hide: () => {},
  load: async () => {},
  destroy: () => {},
  onLoad: () => {},
  onError: () => {},
  onClose: () => {},
  onResize: () => {},
  offLoad: () => {},
  offError: () => {},
  offClose: () => {},
  offResize: () => {},
  style: { left: 0, top: 0, width: 0, height: 0, realWidth: 0, realHeight: 0 },
});

/** The calls that the game makes of a mini-game host, answered by the page. */
function interfaceObject(appName: string) {
  const shown = new Listeners<{ scene: number; query: object }>();
  const hidden = new Listeners();
  const comeBack = () => shown.tell({ scene: 1001, query: {} });
  document.addEventListener('visibilitychange', () => (document.hidden ? hidden.tell() : comeBack()));
  const ranks = new FriendRanks();
  const recorder = gameRecorder();
  return {
    getSystemInfoSync: () => ({
      AppPlatform: appName,
      screenWidth: innerWidth,
      screenHeight: innerHeight,
      windowWidth: innerWidth,
      windowHeight: innerHeight,
      language: navigator.language.replace('-', '_'),
    }),
    getLaunchOptionsSync: () => ({ scene: 1001, query: {} }),
    launchSuccess: () => {},
    getSystemInfo: answerWith(() => ({})),
    onShow: shown.on,
    onHide: hidden.on,
    ...hostLogin(),
    showShareMenu: () => {},
    onShareAppMessage: () => {},
    /** The host covers the game while the player chooses his friends. */
    shareAppMessage: (options: Shared & Answers) => {
      hidden.tell();
      void share(options).then((isShared) => {
        comeBack();
        if (isShared) options.success?.({});
        else options.fail?.({ errMsg: 'cancelled' });
      });
    },
    getGameRecorderManager: () => recorder,
    createRewardedVideoAd: () => hostVideo(playRewardVideo, videoMishap),
    createBannerAd: silentAd,
    createInterstitialAd: silentAd,
    createNativeAd: silentAd,
    showToast: ({ title, duration }: { title: string; duration: number }) => showToast(title, duration),
    showModal: (options: { title?: string; content?: string } & Answers) => {
      alert([options.title, options.content].filter(Boolean).join('\n'));
      answerWith(() => ({ confirm: true }))(options);
    },
    setClipboardData: (options: { data?: string; text?: string } & Answers) => {
      void navigator.clipboard?.writeText(options.data ?? options.text ?? '');
      answerWith(() => ({}))(options);
    },
    vibrateShort: () => navigator.vibrate?.(15),
    setKeepScreenOn: () => {},
    triggerGC: () => {},
    postMessage: ranks.postMessage,
    getOpenDataContext: () => ranks,
  };
}

interface Place {
  /** Its name in the address. */
  name: string;
  platform: EnginePlatform;
  /** The names under which it puts its interface object on the global object. */
  globals: string[];
}

/** By these the game recognises the hosts that it knows. */
export const places: Record<MiniGameName, Place> = {
  WeiChat: { name: 'wechat', platform: 'wechat-game', globals: ['wx'] },
  QQ: { name: 'qq', platform: 'wechat-game', globals: ['qq', 'wx'] },
  TT: { name: 'bytedance', platform: 'bytedance-game', globals: ['tt'] },
  Oppo: { name: 'oppo', platform: 'oppo-game', globals: ['qg'] },
  Vivo: { name: 'vivo', platform: 'vivo-game', globals: ['qg'] },
  BL: { name: 'bilibili', platform: 'browser', globals: ['bl'] },
};

/** The page as each of the mini-game hosts, with the calls that the game uses. */
export const miniGameHosts: Host[] = Object.values(places).map(({ name, platform, globals }) => ({
  name,
  platform,
  files: pageFiles,
  install: () => {
    const api = interfaceObject(name);
    for (const global of globals) (globalThis as Record<string, unknown>)[global] = api;
  },
}));
