import type { Sprite, SpriteFrame } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import type { LanguageType } from '@game/Common/LanguageType';
import { LoaderManager } from '@game/Common/LoaderManager';
import { tongueOf } from '@game/Common/languages';
import { GameBundles } from '@game/Common/ResUtils';

function show(sprite: Sprite, name: string): void {
  const take = (frame: SpriteFrame | null) => {
    if (!frame) console.error('load login bg image error:', name);
    else if (sprite.isValid) sprite.frame = frame;
  };
  LoaderManager.Instance.LoadBundleAsset(`Textures/login/${name}`, GameBundles.loadOnPlay, take, 'frame');
}

/** The valley in the morning, without travellers. */
export const showMorning = (sprite: Sprite): void => show(sprite, 'morning');

/** The same with heroes on the road; mini-games may have another picture. */
export const showHeroes = (sprite: Sprite): void => show(sprite, AppUtils.isAppOrTestBuild() ? 'fm' : 'login');

/** The game's title as it is written in a language. */
export const showTitle = (sprite: Sprite, language: LanguageType): void =>
  show(sprite, `fm_title${tongueOf(language).title}`);
