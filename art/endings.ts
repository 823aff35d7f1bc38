import type { LanguageCode } from '@content/texts';

/** Pictures that the game asks for in the player's language end like this. */
export const endings: Record<LanguageCode, string> = { zh: '', ft: '_f', en: '_en', jp: '_JP', kr: '_H' };
