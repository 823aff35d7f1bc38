import type { LanguageCode } from '@content/texts';

/** Fonts besides that of the language, by language. Each is the asset `fonts/<family>` of the bundle `loadOnPlay`. */
type Families = Record<LanguageCode, string>;

/** Titles on plaques and ribbons. */
export const titleFonts: Families = { zh: 'Title', ft: 'Title', en: 'Title', jp: 'Title', kr: 'TitleKorean' };

/** Names of skills, written with the brush. */
export const brushFonts: Families = {
  zh: 'Brush',
  en: 'Brush',
  ft: 'BrushTraditional',
  jp: 'BrushTraditional',
  kr: 'BrushKorean',
};
