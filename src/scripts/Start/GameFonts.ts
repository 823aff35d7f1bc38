import { titleFonts } from '@art/fonts/families';
import { fontDefaults, forgetMeasures, type TextBase } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import { LanguageType } from '@game/Common/UIEnums';
import { CCLabel_Extend } from '@game/ui/common/CCLabel_Extend';
import { LANGUAGE_FONTS, storedLanguage, tongueOf } from './languages';

/** What the kit calls the letters of titles; which font writes them depends on the language. */
const TITLE_ROLE = 'Quorvane Title';

/**
 * Writes every text of the game in the font of the player's language. Texts that name no font, or one of the languages'
 * own, follow a change of language; all others keep theirs.
 */
class GameFonts {
  private readonly texts = new Set<TextBase>();
  private isWatching = false;

  /** Follows texts and language from now on. */
  watch(): void {
    EventDispacher.Instance.Reside(GEvent.UpdateLanguage, this.loadFirst, this);
    if (this.isWatching) return;
    this.isWatching = true;
    CCLabel_Extend.ExtendOnLoad((text) => {
      this.texts.add(text);
      // A text without a font is written in that of the language.
      if (LANGUAGE_FONTS.has(text.font)) text.font = '';
    });
    CCLabel_Extend.ExtendOnDestroy((text) => this.texts.delete(text));
  }

  /** The signs that the first screens need. */
  async loadFirst(): Promise<void> {
    await this.loadLanguageFont(GameBundles.basic);
    this.writeAnew();
  }

  /** All signs of the game. Until they are there others stand in. */
  async loadAll(): Promise<void> {
    await this.loadLanguageFont(GameBundles.loadOnPlay);
    this.writeAnew();
  }

  /** The letters of titles. The town itself has none. */
  async loadDisplay(): Promise<void> {
    const family = await this.load(`fonts/${titleFonts[this.tongue.code]}`, GameBundles.loadOnPlay);
    if (family) fontDefaults.roles[TITLE_ROLE] = family;
    this.writeAnew();
  }

  private get tongue() {
    return tongueOf(storedLanguage() ?? LanguageType.Chinese);
  }

  private async loadLanguageFont(bundle: GameBundles): Promise<void> {
    const family = await this.load(this.tongue.font, bundle);
    if (family) fontDefaults.family = family;
  }

  private load(path: string, bundle: GameBundles): Promise<string | null> {
    return new Promise((done) => {
      const take = (family: string | null) => {
        if (!family) console.error('>>>load font error', path);
        done(family);
      };
      LoaderManager.Instance.LoadBundleAsset(path, bundle, take, 'font');
    });
  }

  private writeAnew(): void {
    forgetMeasures();
    for (const text of this.texts) text.refresh();
  }
}

export const gameFonts = new GameFonts();
