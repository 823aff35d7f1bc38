import { ConfigType } from '@content/ConfigType';
import { MATERIALS } from '@content/kinds/materials';
import { EnumAudio } from '@content/kinds/sounds';
import { type Atlas, director, type PuppetAsset, spareTime } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import type { Actor } from '@game/Fight/Actor/Actor';
import { AudioManager } from '@game/Managers/AudioManager';

/** What most fights show sooner or later. */
const EFFECTS = ['Scroll', 'BattleEft', 'Arts', 'Skill', 'Buff', 'Die'].map((name) => `Effects/${name}`);
const ATLASES = ['atlas/fight', 'atlas/weapon', 'atlas/buff', 'atlas/skill'];

/** What lies ready for this fight. */
const pages = new Set<Atlas['page']>();

/** Unpacks a page in what a frame leaves over: in the middle of a blow one would see it. */
export function unpack(page: Atlas['page']): void {
  pages.add(page);
  spareTime.push(() => {
    if (pages.has(page) && !page.destroyed) director.screen?.unpack?.(page);
  });
}

/** The fight is over. */
export function letGo(): void {
  for (const page of pages) director.screen?.letGo?.(page);
  pages.clear();
}

/** Has the pictures of the fight at hand while the player still chooses who fights. */
export function rehearseStage(): void {
  const loader = LoaderManager.Instance;
  const takeEffect = (effect: PuppetAsset | null) => effect && unpack(effect.atlas.page);
  const takeAtlas = (atlas: Atlas | null) => atlas && unpack(atlas.page);
  for (const path of EFFECTS) loader.LoadBundleSkeletonData(path, GameBundles.loadOnPlay, takeEffect);
  for (const path of ATLASES) loader.LoadBundleAsset(path, GameBundles.loadOnPlay, takeAtlas, 'atlas');
}

/** Fetches the sounds of all arts of a fighter, also for when they miss. */
export function rehearseSounds({ AI }: Actor): void {
  for (const attackID of AI.Repertoire) {
    const art = ConfigManager.Instance.GetConfigByType(ConfigType.SkillAttack, attackID);
    const materials = MATERIALS[art?.Material ?? '']?.map(([name]) => name) ?? [];
    for (const name of [art?.ReleaseSound, art?.HitSound, ...materials, 'Battle_Dodge']) {
      AudioManager.Instance.PreloadSoundEffect(EnumAudio[name as keyof typeof EnumAudio] ?? EnumAudio.None);
    }
  }
}
