import type { ConfigPackage } from '../package';
import { COLUMN_ENDINGS, LANGUAGE_CODES, type LanguageCode } from '../texts/language';
import { translated } from '../written';
import type { Findings } from './Findings';

const placeholders = (text: string) => (text.match(/%\{\w+\}/g) ?? []).sort().join(' ');

const kana = /[\u3040-\u30ff]/;
const hangul = /[\uac00-\ud7af]/;
const han = /[\u4e00-\u9fff]/;

/** Letters that belong to another language than the one of the text. */
const foreign: Record<LanguageCode, (text: string) => boolean> = {
  zh: (text) => kana.test(text) || hangul.test(text),
  ft: (text) => kana.test(text) || hangul.test(text),
  en: (text) => kana.test(text) || hangul.test(text) || han.test(text),
  jp: (text) => hangul.test(text),
  kr: (text) => kana.test(text) || han.test(text),
};

/** Texts that a row may leave out, for example a step of the guide without words. */
const mayBeSilent = ['Guide.GuideText'];

/** Checks that every text exists in all languages, with the same placeholders and in its own script. */
export function checkTexts(config: ConfigPackage, findings: Findings): void {
  const sheets = config as Record<string, Record<string, object>>;
  for (const [sheet, columns] of Object.entries(translated)) {
    for (const id of Object.keys(sheets[sheet])) {
      const row: Record<string, string> = { ...sheets[`${sheet}lang`]?.[id], ...sheets[sheet][id] };
      for (const column of columns) {
        const words = LANGUAGE_CODES.map((language) => row[column + COLUMN_ENDINGS[language]] ?? '');
        const at = `${sheet} ${id} ${column}`;
        const isSilent = words.every((text) => text === '') && mayBeSilent.includes(`${sheet}.${column}`);
        words.forEach((text, index) => {
          const language = LANGUAGE_CODES[index];
          findings.expect(isSilent || text !== '', `${at}: nothing in ${language}`);
          findings.expect(!/ {2}|^ | $/.test(text), `${at}: a space too many in ${language}: "${text}"`);
          findings.expect(!foreign[language](text), `${at}: foreign letters in ${language}: ${text}`);
          const fits = placeholders(text) === placeholders(words[0]);
          findings.expect(fits, `${at}: other placeholders in ${language} than in zh`);
        });
      }
    }
  }
}
