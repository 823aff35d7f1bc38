import { buildPackage } from '@content/package';
import { COLUMN_ENDINGS, type LanguageCode } from '@content/texts/language';
import { expect, it } from 'vitest';
import { keepPromises } from './promises';

const isFirst = (level: number) => level === 1;

it('what players read of an art is what it does in a fight, in every language', () => {
  const texts = keepPromises(isFirst);
  expect(texts.length).toBeGreaterThan(500);
  expect(texts.filter(({ broken }) => broken.length)).toEqual([]);
});

/** What each language says wrongly: whom an art reaches, how strong it is, when it comes, how long it lasts. */
const lies: Record<LanguageCode, [truth: string, lie: string][]> = {
  zh: [['所有敌人', '最弱的敌人']],
  ft: [['降低', '提高']],
  en: [
    ['down to', 'down to 1'],
    ['all enemies', 'the weakest enemy'],
    ['skill damage', 'strike damage'],
  ],
  jp: [['（3回）', '（4回）']],
  kr: [['8초 동안', '9초 동안']],
};

it('a text that names another number, another target or another moment is found out', () => {
  const tables = buildPackage() as unknown as Record<string, Record<string, Record<string, string>>>;
  for (const [language, wrong] of Object.entries(lies)) {
    const ending = COLUMN_ENDINGS[language as LanguageCode];
    for (const words of Object.values(tables[ending ? 'Skilllang' : 'Skill'])) {
      const column = `Describle${ending}`;
      for (const [truth, lie] of wrong) words[column] = words[column].replace(truth, lie);
    }
  }
  const texts = keepPromises(isFirst, tables as never);
  const isTouched = ({ language, text }: (typeof texts)[number]) =>
    lies[language].some(([, lie]) => text.includes(lie));
  const found = texts.filter(({ broken }) => broken.length);
  expect(found.filter((text) => !isTouched(text))).toEqual([]);
  for (const language of ['zh', 'ft', 'en', 'jp', 'kr']) {
    expect([language, found.filter((text) => text.language === language).length > 5]).toEqual([language, true]);
  }
});
