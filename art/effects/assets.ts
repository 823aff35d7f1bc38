/*
 * Lists the effect pictures and animations that the art build makes, each with its bundle and
 * path. Timelines from the neighbouring modules pass through `reel`, which collects the pictures
 * they use and puts them into one puppet source. Loose weapon and buff pictures go into atlases
 * instead, and two clouds become textures of their own. Nothing is painted here; the sources only
 * carry what the build needs to do it.
 */
import type { BundleName, PuppetSource, Source } from '../pipeline/source';
import { afflictions, announcements, death, flights, hits } from './battle';
import { buffs } from './buffs';
import { type PictureName, pictures } from './pictures';
import { victoryElsewhere, victoryInChinese } from './results';
import { skills } from './skills';
import { thrown } from './thrown';
import { type Effect, picturesOf, puppetOf } from './timeline';
import { town, unlocking } from './town';
import { artBanner, goldHammer, newRank, pages, pointing, rewardChest, silverHammer, thrownDice } from './windows';

/** Everything that one prefab plays, with its shapes on one page. */
const reel = (bundle: BundleName, path: string, effects: Record<string, Effect>): PuppetSource => ({
  kind: 'puppet',
  bundle,
  path,
  resolution: 1.25,
  frames: Object.fromEntries(picturesOf(effects).map((name) => [name, pictures[name as PictureName]])),
  // Comes from the same effects as `frames`, so the pictures on the page and those the timelines
  // ask for stay in step.
  data: () => puppetOf(effects),
});

/**
 * A path may occur only once in a bundle, as the build reports a second asset of the same name as
 * a failure. Where several groups are spread into one reel, their keys must differ too, or the
 * later effect replaces the earlier.
 */
export const effects: Source[] = [
  reel('basic', 'Effects/Level', town),
  reel('basic', 'Effects/UnlockBall', unlocking),
  reel('loadOnPlay', 'Effects/BattleEft', { ...hits, ...flights, ...announcements }),
  reel('loadOnPlay', 'Effects/Skill', skills),
  reel('loadOnPlay', 'Effects/Buff', afflictions),
  reel('loadOnPlay', 'Effects/Die', death),
  reel('loadOnPlay', 'Effects/Win', victoryInChinese),
  reel('loadOnPlay', 'Effects/Win_en', victoryElsewhere),
  reel('basic', 'Effects/Finger', pointing),
  reel('basic', 'Effects/Pages', pages),
  reel('loadOnPlay', 'Effects/Chest', rewardChest),
  reel('loadOnPlay', 'Effects/Hammer_gold', goldHammer),
  reel('loadOnPlay', 'Effects/Hammer_silver', silverHammer),
  reel('loadOnPlay', 'Effects/Dice', thrownDice),
  reel('loadOnPlay', 'Effects/Scroll', artBanner),
  reel('loadOnPlay', 'Effects/Rank', newRank),
  { kind: 'atlas', bundle: 'loadOnPlay', path: 'atlas/weapon', frames: thrown },
  { kind: 'atlas', bundle: 'loadOnPlay', path: 'atlas/buff', frames: buffs },
  { kind: 'texture', bundle: 'basic', path: 'Effects/yun1', draw: pictures.cloud },
  { kind: 'texture', bundle: 'basic', path: 'Effects/yun2', draw: pictures.cloud_small },
];
