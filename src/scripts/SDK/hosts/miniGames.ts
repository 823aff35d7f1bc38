import type { MiniGamePlatID } from '../MiniGamePlatID';
import { bilibili } from './bilibili';
import { bytedance } from './bytedance';
import type { MiniGame } from './MiniGame';
import { oppo } from './oppo';
import { qq } from './qq';
import { vivo } from './vivo';
import { wechat } from './wechat';

/** The hosts on which the game runs. `BD` is only a number so far. */
export type MiniGameName = Exclude<keyof typeof MiniGamePlatID, 'None' | 'BD'>;

/** They are looked for in this order: some offer the interface of another one as well. */
export const miniGames: Record<MiniGameName, MiniGame> = {
  TT: bytedance,
  QQ: qq,
  BL: bilibili,
  WeiChat: wechat,
  Oppo: oppo,
  Vivo: vivo,
};
