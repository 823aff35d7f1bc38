import type { LanguageCode } from '@content/texts';

/** The font for titles on plaques and ribbons, by language: the asset `fonts/<family>` of the bundle `loadOnPlay`. */
export const titleFonts: Record<LanguageCode, string> = {
  zh: 'Title',
  ft: 'TitleTraditional',
  en: 'TitleLatin',
  jp: 'TitleJapanese',
  kr: 'TitleKorean',
};
