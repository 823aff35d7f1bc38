import { eggs } from '../jianghu/eggs';
import type { AtlasSource, BundleName, Source } from '../pipeline/source';
import { fight } from './atlases/fight';
import * as heroes from './atlases/heroes';
import * as home from './atlases/home';
import * as jianghu from './atlases/jianghu';
import * as offers from './atlases/offers';
import type { Frames } from './frames';
import { skill } from './skills';
import { textures } from './textures';

const atlases = (bundle: BundleName, frames: Record<string, Frames>): AtlasSource[] =>
  Object.entries(frames).map(([name, frames]) => ({ kind: 'atlas', bundle, path: `atlas/${name}`, frames }));

const { common, main, guide, bottomBtn, map, building, task, side, dailyTask, backpack } = home;
const { shop, vip, gift, firstRecharge, sign, battlePass, treasury } = offers;
const { explore, arena, JumpingChess, fightResult, setting, emoji } = jianghu;

export const ui: Source[] = [
  ...atlases('basic', { common, main, guide }),
  ...atlases('loadOnPlay', { bottomBtn, map, building, task, side, dailyTask, backpack, hero: heroes.hero, skill }),
  ...atlases('loadOnPlay', { shop, vip, gift, firstRecharge, sign, battlePass, treasury, egg: eggs }),
  ...atlases('loadOnPlay', { jianghu: jianghu.jianghu, explore, arena, JumpingChess, setting, emoji }),
  ...atlases('loadOnPlay', { fight, fightResult }),
  ...textures,
];
