import { system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { kitLines } from '../reportLines';
import { VideoAD_DesktopBrowser } from '../Video/VideoAD_DesktopBrowser';
import { VideoAD_QQ } from '../Video/VideoAD_QQ';
import type { MiniGame } from './MiniGame';
import { drawn, pictureID, shareText } from './shareTexts';

/** Offers the interface of another host as well, which tells its name. */
function isHere(): boolean {
  if (system.platform !== 'wechat-game') return false;
  try {
    return hostGlobals.wx?.getSystemInfoSync?.().AppPlatform === 'qq';
  } catch (error) {
    console.error('the host does not tell of its system', error);
    return false;
  }
}

export const qq: MiniGame = {
  id: MiniGamePlatID.QQ,
  find: () => (isHere() ? hostGlobals.qq : undefined),

  ads: (api) => (AppUtils.IsTest ? new VideoAD_DesktopBrowser() : new VideoAD_QQ(api)),
  hasBannersBelowRewards: true,
  toastsLostVideos: false,

  sharing: {
    tellsResult: false,
    content: () => {
      const choice = drawn();
      const imageUrl = `${AppUtils.HttpServer}common/share_qq/share${choice}.jpg`;
      return { title: shareText(choice), imageUrlId: pictureID('qq', choice), imageUrl };
    },
  },
  canFilm: false,
  login: {
    isFirst: true,
    isForced: false,
    server: (js_code) => [AppUtils.HttpQQLoginUrl, { js_code }],
  },
  friends: {
    program: (api) => api.getOpenDataContext?.(),
    nameBy: 'button',
    hasContacts: true,
    paysInvitations: true,
    hearsProgressAfterwards: false,
  },
  origins: new Map([
    [3003, 'myProgram'],
    [1023, 'desktop'],
  ]),

  reports: kitLines,
  channel: 'QQ',

  clearsNotches: true,
  isSlow: true,
};
