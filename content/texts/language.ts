/** The codes of the languages: simplified Chinese, traditional Chinese, English, Japanese and Korean. */
export const LANGUAGE_CODES = ['zh', 'ft', 'en', 'jp', 'kr'] as const;
export type LanguageCode = (typeof LANGUAGE_CODES)[number];

/** How the names of translated columns end in the tables of the game. */
export const COLUMN_ENDINGS: Record<LanguageCode, string> = { zh: '', ft: '_FT', en: '_EN', jp: '_JP', kr: '_Kr' };

/**
 * One text in every language. `%{name}` stands for a value that the caller gives; coloured, sized or outlined words are
 * marked up as the engine's rich text reads it.
 */
export type Text = Readonly<Record<LanguageCode, string>>;

/** The texts of one namespace. Their keys stay in the type, so that the compiler finds a misspelt one. */
export const texts = <Key extends string>(rows: Readonly<Record<Key, Text>>) => rows;

/** A text that reads the same whatever the language, such as the name of a language. */
export const everywhere = (text: string): Text => ({ zh: text, ft: text, en: text, jp: text, kr: text });
