import type { BundleName, PuppetSource, Source } from '../pipeline/source';
import { afflictions, announcements, death, flights, hits } from './battle';
import { buffs } from './buffs';
import { victoryElsewhere, victoryInChinese } from './results';
import { type ShapeName, shapes } from './shapes';
import { skills } from './skills';
import { thrown } from './thrown';
import { type Effect, puppetOf, shapesOf } from './timeline';
import { town, unlocking } from './town';

/** Everything that one prefab plays, with its shapes on one page. */
const reel = (bundle: BundleName, path: string, effects: Record<string, Effect>): PuppetSource => ({
  kind: 'puppet',
  bundle,
  path,
  resolution: 1.25,
  frames: Object.fromEntries(shapesOf(effects).map((name) => [name, shapes[name as ShapeName]])),
  data: () => puppetOf(effects),
});

export const effects: Source[] = [
  reel('basic', 'Effects/Level', town),
  reel('basic', 'Effects/UnlockBall', unlocking),
  reel('loadOnPlay', 'Effects/BattleEft', { ...hits, ...flights, ...announcements }),
  reel('loadOnPlay', 'Effects/Skill', skills),
  reel('loadOnPlay', 'Effects/Buff', afflictions),
  reel('loadOnPlay', 'Effects/Die', death),
  reel('loadOnPlay', 'Effects/Win', victoryInChinese),
  reel('loadOnPlay', 'Effects/Win_en', victoryElsewhere),
  { kind: 'atlas', bundle: 'loadOnPlay', path: 'atlas/weapon', frames: thrown },
  { kind: 'atlas', bundle: 'loadOnPlay', path: 'atlas/buff', frames: buffs },
  { kind: 'texture', bundle: 'basic', path: 'Effects/yun1', draw: shapes.cloud },
  { kind: 'texture', bundle: 'basic', path: 'Effects/yun2', draw: shapes.cloud_small },
];
