import { LANGUAGE_CODES, type Text } from './texts/language';

type InEach<Languages extends readonly string[]> = { readonly [Place in keyof Languages]: string };

/**
 * A text in simplified Chinese, traditional Chinese, English, Japanese and Korean: the order of `LANGUAGE_CODES`. In the
 * tables, where texts stand between numbers, this reads better than five named fields.
 */
export type Words = InEach<typeof LANGUAGE_CODES>;

/** The words that the screens use, for tables that speak of the same things. */
export const wordsFor = (text: Text): Words => LANGUAGE_CODES.map((code) => text[code]) as unknown as Words;

/** The same text in every language, with its gaps filled by `parts`: "{0}", "{1}" … */
export function compose(pattern: Words, ...parts: (Words | string | number)[]): Words {
  const fill = (text: string, language: number) =>
    text.replace(/\{(\d)\}/g, (_, index) => {
      const part = parts[Number(index)];
      return typeof part === 'object' ? part[language] : String(part);
    });
  return pattern.map(fill) as unknown as Words;
}
