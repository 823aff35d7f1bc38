import type { LanguageCode } from '@content/texts';

/** The font for titles on plaques and ribbons, by language: the asset `fonts/<family>` of the bundle `loadOnPlay`. */
export const titleFonts: Record<LanguageCode, string> = {
  zh: 'Title',
  ft: 'TitleTraditional',
  en: 'TitleLatin',
  jp: 'TitleJapanese',
  kr: 'TitleKorean',
};

/**
 * Fonts with nothing but the name of a language, which the fonts of others lack: the list of languages would have gaps on
 * devices that can't help out.
 */
export const nameFonts = ['ChineseName', 'KoreanName'] as const;
