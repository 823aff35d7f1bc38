import { system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { ResUtils } from '@game/Common/ResUtils';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { kitLines } from '../reportLines';
import { VideoAD_DesktopBrowser } from '../Video/VideoAD_DesktopBrowser';
import { VideoAD_Wechat } from '../Video/VideoAD_Wechat';
import type { MiniGame } from './MiniGame';
import { drawn, pictureID, shareText } from './shareTexts';

export const wechat: MiniGame = {
  id: MiniGamePlatID.WeiChat,
  find: () => (system.platform === 'wechat-game' ? hostGlobals.wx : undefined),

  ads: (api) => (AppUtils.IsTest ? new VideoAD_DesktopBrowser() : new VideoAD_Wechat(api)),
  hasBannersBelowRewards: true,
  toastsLostVideos: false,

  sharing: {
    tellsResult: false,
    content: () => {
      const choice = drawn();
      const imageUrl = ResUtils.GetShareUrls()[choice - 1];
      return { title: shareText(choice), imageUrlId: pictureID('wechat', choice), imageUrl };
    },
  },
  canFilm: false,
  login: {
    isFirst: true,
    isForced: false,
    server: (js_code) => [AppUtils.HttpWeChatLoginUrl, { js_code }],
  },
  friends: {
    program: (api) => api,
    nameBy: 'button',
    hasContacts: true,
    paysInvitations: false,
    hearsProgressAfterwards: false,
  },
  origins: new Map([
    // The player's own list of games, and the list of those that he has played last.
    [1089, 'myProgram'],
    [1131, 'floatWindow'],
    // The menu, a template, an article, a message and the profile of the game's account.
    [1035, 'officialAccount'],
    [1043, 'officialAccount'],
    [1058, 'officialAccount'],
    [1074, 'officialAccount'],
    [1102, 'officialAccount'],
  ]),

  reports: kitLines,
  channel: 'weixin',

  clearsNotches: false,
  isSlow: false,
};
