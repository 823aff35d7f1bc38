import type { SheetName } from '../rows';
import { tables } from '../tables';
import { LANGUAGE_CODES } from '../texts/language';
import type { Words } from '../words';
import { translated } from '../written';
import type { Findings } from './Findings';

const placeholders = (text: string) => (text.match(/%\{\w+\}/g) ?? []).sort().join(' ');

const kana = /[\u3040-\u30ff]/;
const hangul = /[\uac00-\ud7af]/;
const han = /[\u4e00-\u9fff]/;

/** Letters that belong to another language than the one of the text. */
const foreign = [
  (text: string) => kana.test(text) || hangul.test(text),
  (text: string) => kana.test(text) || hangul.test(text),
  (text: string) => kana.test(text) || hangul.test(text) || han.test(text),
  (text: string) => hangul.test(text),
  (text: string) => kana.test(text) || han.test(text),
];

/** Texts that a row may leave out, for example a step of the guide without words. */
const mayBeSilent = ['Guide.GuideText'];

/** Checks that every text exists in all five languages, with the same placeholders and in its own script. */
export function checkTexts(findings: Findings): void {
  for (const [sheet, columns] of Object.entries(translated)) {
    for (const [id, row] of Object.entries(tables[sheet as SheetName])) {
      for (const column of columns) {
        const words = (row as unknown as Record<string, Words>)[column];
        const at = `${sheet} ${id} ${column}`;
        const isSilent = words.every((text) => text === '') && mayBeSilent.includes(`${sheet}.${column}`);
        findings.expect(words.length === LANGUAGE_CODES.length, `${at}: ${words.length} languages`);
        words.forEach((text, language) => {
          findings.expect(isSilent || text !== '', `${at}: nothing in ${LANGUAGE_CODES[language]}`);
          findings.expect(
            !/ {2}|^ | $/.test(text),
            `${at}: a space too many in ${LANGUAGE_CODES[language]}: "${text}"`,
          );
          findings.expect(!foreign[language](text), `${at}: foreign letters in ${LANGUAGE_CODES[language]}: ${text}`);
          const fits = placeholders(text) === placeholders(words[0]);
          findings.expect(fits, `${at}: other placeholders in ${LANGUAGE_CODES[language]} than in zh`);
        });
      }
    }
  }
}
