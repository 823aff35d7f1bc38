import { nameFonts, titleFonts } from '@art/fonts/families';
import { fontDefaults, forgetMeasures, type TextBase } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { LanguageType } from '@game/Common/LanguageType';
import { LoaderManager } from '@game/Common/LoaderManager';
import { GameBundles } from '@game/Common/ResUtils';
import { CCLabel_Extend } from '@game/Start/CCLabel_Extend';
import { LANGUAGE_FONTS, storedLanguage, tongueOf } from '../Common/languages';
import { learnPhrases } from './phrases';

/** The font name that prefabs use for titles; the font behind it depends on the language. */
const TITLE_ROLE = 'Quorvane Title';

/**
 * Writes every text of the game in the font of the player's language. Texts without a font, or with one of the
 * languages' own fonts, follow a change of language; all others keep theirs.
 */
class GameFonts {
  private readonly texts = new Set<TextBase>();
  private isWatching = false;

  /** Begins to follow new texts and changes of language. */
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
  loadFirst(): Promise<void> {
    const names = nameFonts.map((family) => `"${family}", `).join('');
    fontDefaults.fallback = `${names}${this.tongue.standIns}sans-serif`;
    return this.loadLanguageFont(GameBundles.basic);
  }

  /** All signs of the game. Until they are loaded other fonts stand in. */
  async loadAll(): Promise<void> {
    const font = this.loadLanguageFont(GameBundles.loadOnPlay);
    const names = nameFonts.map((family) => `fonts/${family}`);
    LoaderManager.Instance.LoadBundleResArray(names, GameBundles.loadOnPlay, 'font', () => this.writeAnew());
    if (this.tongue.code === 'jp') {
      await learnPhrases();
      this.writeAnew();
    }
    await font;
  }

  /** The font of titles. The town itself has none. */
  loadDisplay(): Promise<void> {
    const { code } = this.tongue;
    return this.load(`fonts/${titleFonts[code]}`, GameBundles.loadOnPlay, (family) => {
      if (code === this.tongue.code) fontDefaults.roles[TITLE_ROLE] = family;
    });
  }

  private get tongue() {
    return tongueOf(storedLanguage() ?? LanguageType.Chinese);
  }

  private loadLanguageFont(bundle: GameBundles): Promise<void> {
    const { font } = this.tongue;
    return this.load(font, bundle, (family) => {
      if (font === this.tongue.font) fontDefaults.family = family;
    });
  }

  /** Resolves when the font is loaded or has failed; `use` is called even when it arrives much later. */
  private load(path: string, bundle: GameBundles, use: (family: string) => void): Promise<void> {
    return new Promise((done) => {
      const take = (family: string | null) => {
        if (family) use(family);
        else console.error('>>>load font error', path);
        this.writeAnew();
        done();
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
