/*
 * Checks that four of the languages use only Chinese characters found in a legacy encoding of
 * their country. For each language it decodes a range of byte pairs into a set, then streams the
 * interface texts and the package's table cells past it. Characters outside the set are gathered
 * with their text.
 */
import { buildPackage } from '@content/package';
import { expect, it } from 'vitest';
import { allTexts } from './index';
import { LANGUAGE_CODES, type LanguageCode, type Text } from './language';

/** Texts that are the same in all languages, such as the name of a language in its own letters, are left out. */
const isOfOneCountry = (text: Text) => LANGUAGE_CODES.some((code) => text[code] !== text.zh);

function* textsIn(code: LanguageCode, columnEnd: string): Generator<string> {
  for (const texts of Object.values(allTexts)) {
    for (const text of Object.values<Text>(texts)) if (isOfOneCountry(text)) yield text[code];
  }
  for (const [sheet, rows] of Object.entries(buildPackage())) {
    // Chinese is read only from sheets not ending in "lang", the other languages only from those
    // that do.
    if (sheet.endsWith('lang') !== (code !== 'zh')) continue;
    for (const row of Object.values(rows)) {
      for (const [column, cell] of Object.entries(row)) {
        if (typeof cell === 'string' && column.endsWith(columnEnd)) yield cell;
      }
    }
  }
}

/** The Chinese characters of a country: those of the encoding that it used before Unicode. */
function charactersOf(encoding: string, first: number, last: number): Set<string> {
  const decoder = new TextDecoder(encoding);
  const pairs = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  // Drops low trail bytes: from 0xb0a1, 0xb0a0 goes and 0xb1a1 stays. In GBK those lower cells
  // also hold traditional characters.
  const inTable = pairs.filter((pair) => (pair & 0xff) >= (first & 0xff));
  return new Set(inTable.flatMap((pair) => [...decoder.decode(new Uint8Array([pair >> 8, pair & 0xff]))]));
}

it.each([
  ['zh', '', 'gbk', 0xb0a1, 0xf7fe],
  ['ft', '_FT', 'big5', 0xa440, 0xf9fe],
  ['jp', '_JP', 'euc-jp', 0xb0a1, 0xf4fe],
  ['kr', '_Kr', 'euc-kr', 0xcaa1, 0xfdfe],
] as const)('are written in %s with characters of the country', (code, columnEnd, encoding, first, last) => {
  const own = charactersOf(encoding, first, last);
  const foreign = new Set<string>();
  for (const text of textsIn(code, columnEnd)) {
    // Kana, Hangul, Latin letters and punctuation fall outside this range and go unchecked.
    for (const [character] of text.matchAll(/[\u4e00-\u9fff]/g))
      if (!own.has(character)) foreign.add(`${character} in ${text}`);
  }
  expect([...foreign]).toEqual([]);
});
