import { buildPackage } from '@content/package';
import { type LanguageCode, textTable } from '@content/texts';

/** Letters, digits and signs that numbers, prices and names need in every language. */
const always =
  Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i)).join('') +
  Array.from({ length: 96 }, (_, i) => String.fromCharCode(160 + i)).join('') +
  '·•–—…‘’“”€¥→←↑↓★☆×％＋－：（）、。，！？；《》「」『』【】～';

/** Ends of a language's columns in the configuration package; the sheets themselves are in simplified Chinese. */
const columnEnds: Record<LanguageCode, string> = { zh: '', ft: '_FT', en: '_EN', jp: '_JP', kr: '_Kr' };

/** What is on screen before the town is: splash, login, loading, and the messages that may come up then. */
const firstScreens = ['loading', 'login', 'healthTip', 'network', 'hotupdate', 'Dialog'];

function* sheetTexts(code: LanguageCode, wanted: (column: string) => boolean): Generator<string> {
  for (const [sheet, rows] of Object.entries(buildPackage())) {
    if (sheet.endsWith('lang') !== (code !== 'zh')) continue;
    for (const row of Object.values(rows)) {
      for (const [column, cell] of Object.entries(row)) {
        if (typeof cell === 'string' && column.endsWith(columnEnds[code]) && wanted(column)) yield cell;
      }
    }
  }
}

/** Texts that no window shows yet. They exist in Chinese only. */
const unseen = ['redBag', 'beyond'];

function* windowTexts(code: LanguageCode, namespaces?: readonly string[]): Generator<string> {
  for (const [namespace, table] of Object.entries(textTable(code))) {
    if (namespaces ? namespaces.includes(namespace) : !unseen.includes(namespace)) yield* Object.values(table);
  }
}

const distinct = (...texts: Iterable<string>[]): string => {
  const characters = new Set(always);
  for (const list of texts) for (const text of list) for (const character of text) characters.add(character);
  characters.delete('\n');
  return [...characters].sort().join('');
};

/** The characters of the first screens in some languages. */
export const firstCharacters = (codes: readonly LanguageCode[]): string =>
  distinct(...codes.map((code) => windowTexts(code, firstScreens)));

/** Every character that the game writes in these languages. */
export const allCharacters = (codes: readonly LanguageCode[]): string =>
  distinct(...codes.flatMap((code) => [windowTexts(code), sheetTexts(code, () => true)]));

/** Titles are short, and so are the names of people and places. */
export const titleCharacters = (codes: readonly LanguageCode[]): string => {
  const short = (texts: Iterable<string>) => [...texts].filter((text) => text.length <= 12);
  return distinct(
    ...codes.flatMap((code) => [short(windowTexts(code)), short(sheetTexts(code, (c) => /name/i.test(c)))]),
  );
};
