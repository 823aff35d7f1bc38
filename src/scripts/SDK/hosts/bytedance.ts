import { AppUtils } from '@game/Common/AppUtils';
import { ConfigManager } from '@game/Common/ConfigManager';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { tellPublisher } from '../reportLines';
import { VideoAD_Toutiao } from '../Video/VideoAD_Toutiao';
import type { MiniGame } from './MiniGame';
import { drawn } from './shareTexts';

const DEFAULT_TITLE = '这游戏太好玩啦，点击链接开始吧';

export const bytedance: MiniGame = {
  id: MiniGamePlatID.TT,
  find: () => hostGlobals.tt,

  ads: (api) => new VideoAD_Toutiao(api),
  hasBannersBelowRewards: false,
  toastsLostVideos: false,

  sharing: {
    tellsResult: true,
    content: () => {
      const choice = drawn();
      const settings = ConfigManager.Instance;
      const title = settings.GetSettingConfigValueByID(`DouYinShareTitle${choice}`) || DEFAULT_TITLE;
      const templateId = settings.GetSettingConfigValueByID(`DouYinShreID${choice}`) || AppUtils.ShareTemplate;
      return { title, templateId, imageUrl: '' };
    },
  },
  canFilm: true,
  login: {
    isFirst: false,
    isForced: true,
    server: (code, anonymous_code) => [AppUtils.HttpTTLoginUrl, { code, anonymous_code }],
  },
  friends: {
    program: (api) => api.getOpenDataContext?.(),
    nameBy: 'question',
    hasContacts: false,
    paysInvitations: true,
    hearsProgressAfterwards: true,
  },
  // Three apps of this host have codes of their own.
  origins: new Map([
    ['011004', 'myProgram'],
    ['011005', 'myProgram'],
    ['011020', 'desktop'],
    ['021001', 'myProgram'],
    ['021003', 'myProgram'],
    ['021020', 'desktop'],
    ['061004', 'myProgram'],
    ['061020', 'desktop'],
  ]),

  reports: (api) => ({
    byteDance: (name, facts) => {
      api.reportAnalytics?.(name, facts);
      tellPublisher(name, facts);
    },
  }),
  channel: null,

  clearsNotches: false,
  isSlow: false,
};
