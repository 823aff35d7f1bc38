import { system } from '@engine';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { VideoAD_Oppo } from '../Video/VideoAD_Oppo';
import { bareHost, type MiniGame } from './MiniGame';

export const oppo: MiniGame = {
  ...bareHost,
  id: MiniGamePlatID.Oppo,
  find: () => (system.platform === 'oppo-game' ? hostGlobals.qg : undefined),
  ads: (api) => new VideoAD_Oppo(api),
  toastsLostVideos: true,
};
