import { system } from '@engine';
import { hostGlobals } from '../MiniGameHost';
import { MiniGamePlatID } from '../MiniGamePlatID';
import { VideoAD_Vivo } from '../Video/VideoAD_Vivo';
import { bareHost, type MiniGame } from './MiniGame';

export const vivo: MiniGame = {
  ...bareHost,
  id: MiniGamePlatID.Vivo,
  find: () => (system.platform === 'vivo-game' ? hostGlobals.qg : undefined),
  ads: (api) => new VideoAD_Vivo(api),
  toastsLostVideos: true,
};
