import { system } from '@engine';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { VideoAD_Oppo } from '../Video/VideoAD_Oppo';
import type { MiniGame } from './MiniGame';

export const oppo: MiniGame = {
  id: MiniGamePlatID.Oppo,
  find: () => (system.platform === 'oppo-game' ? hostGlobals.qg : undefined),

  ads: (api) => new VideoAD_Oppo(api),
  hasBannersBelowRewards: false,
  toastsLostVideos: true,

  sharing: null,
  canFilm: false,
  login: null,
  friends: null,
  origins: new Map(),

  reports: () => ({}),
  channel: null,

  clearsNotches: false,
  isSlow: false,
};
