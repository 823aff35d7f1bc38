import { system } from '@engine';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { VideoAD_Vivo } from '../Video/VideoAD_Vivo';
import type { MiniGame } from './MiniGame';

export const vivo: MiniGame = {
  id: MiniGamePlatID.Vivo,
  find: () => (system.platform === 'vivo-game' ? hostGlobals.qg : undefined),

  ads: (api) => new VideoAD_Vivo(api),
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
