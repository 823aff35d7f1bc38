import type { Sprite, SpriteFrame } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { GameBundles } from '@game/Common/ResUtils';
import { LoaderManager } from '@game/Managers/LoaderManager';
import { tongueOf } from '@game/Start/languages';
import type { LanguageType } from '@game/ui/common/UIEnums';

function show(sprite: Sprite, path: string): void {
  const take = (frame: SpriteFrame | null) => {
    if (!frame) console.error('load login bg image error:', path);
    else if (sprite.isValid) sprite.frame = frame;
  };
  LoaderManager.Instance.LoadBundleAsset(path, GameBundles.loadOnPlay, take, 'frame');
}

/** The view over the valley; mini-games have a picture of their own. */
export const showBackground = (sprite: Sprite): void =>
  show(sprite, `Textures/login/${AppUtils.isAppOrTestBuild() ? 'fm' : 'login'}`);

/** The game's title as it is written in a language. */
export const showTitle = (sprite: Sprite, language: LanguageType): void =>
  show(sprite, `Textures/login/fm_title${tongueOf(language).title}`);
