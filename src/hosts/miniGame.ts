import type { EnginePlatform } from '@engine';
import type { Host } from './Host';
import { hostVideo, videoMishap } from './hostVideo';
import { showToast } from './overlay';
import { pageFiles } from './pageFiles';
import { playRewardVideo } from './rewardVideo';

type Callbacks = { success?: (result: unknown) => void; fail?: (error: unknown) => void; complete?: () => void };

/** The name under which each mini-game host puts its interface object on the global object. */
export const HOST_OBJECTS = { weChat: 'wx', byteDance: 'tt', qq: 'qq', bilibili: 'bl', quickGame: 'qg' } as const;

const answerWith =
  (result: () => unknown) =>
  (options: Callbacks = {}): void => {
    setTimeout(() => {
      options.success?.(result());
      options.complete?.();
    });
  };

/** Banners and the like: they exist, and nothing is to be seen of them. */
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
  const shown = new Set<(options: { scene: number; query: object }) => void>();
  const hidden = new Set<() => void>();
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) for (const callback of hidden) callback();
    else for (const callback of shown) callback({ scene: 1001, query: {} });
  });
  const openData = { postMessage: (message: unknown) => openDataMessages.push(message) };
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
    onShow: (callback: (options: { scene: number; query: object }) => void) => shown.add(callback),
    onHide: (callback: () => void) => hidden.add(callback),
    login: answerWith(() => ({ code: 'page-code', anonymousCode: 'page-anonymous' })),
    getSetting: answerWith(() => ({ authSetting: { 'scope.userInfo': true } })),
    authorize: answerWith(() => ({})),
    getUserInfo: answerWith(() => ({ userInfo: { nickName: 'player', avatarUrl: '' }, success: true })),
    showShareMenu: () => {},
    onShareAppMessage: () => {},
    shareAppMessage: answerWith(() => ({})),
    createRewardedVideoAd: () => hostVideo(playRewardVideo, videoMishap()),
    createBannerAd: silentAd,
    createInterstitialAd: silentAd,
    createNativeAd: silentAd,
    showToast: ({ title, duration }: { title: string; duration: number }) => showToast(title, duration),
    showModal: (options: { title?: string; content?: string } & Callbacks) => {
      alert([options.title, options.content].filter(Boolean).join('\n'));
      answerWith(() => ({ confirm: true }))(options);
    },
    setClipboardData: (options: { data?: string; text?: string } & Callbacks) => {
      void navigator.clipboard?.writeText(options.data ?? options.text ?? '');
      answerWith(() => ({}))(options);
    },
    vibrateShort: () => navigator.vibrate?.(15),
    setKeepScreenOn: () => {},
    triggerGC: () => {},
    postMessage: openData.postMessage,
    getOpenDataContext: () => openData,
  };
}

/** What the game told the host's ranking program. */
export const openDataMessages: unknown[] = [];

function miniGame(name: string, platform: EnginePlatform, globalNames: string[]): Host {
  return {
    name,
    platform,
    files: pageFiles,
    install: () => {
      const api = interfaceObject(name);
      for (const globalName of globalNames) (globalThis as Record<string, unknown>)[globalName] = api;
    },
  };
}

/** The page as each of the mini-game hosts, with the calls that the game uses. */
export const miniGameHosts: Host[] = [
  miniGame('wechat', 'wechat-game', [HOST_OBJECTS.weChat]),
  miniGame('qq', 'wechat-game', [HOST_OBJECTS.qq, HOST_OBJECTS.weChat]),
  miniGame('bytedance', 'bytedance-game', [HOST_OBJECTS.byteDance]),
  miniGame('oppo', 'oppo-game', [HOST_OBJECTS.quickGame]),
  miniGame('vivo', 'vivo-game', [HOST_OBJECTS.quickGame]),
  miniGame('bilibili', 'browser', [HOST_OBJECTS.bilibili]),
];
