import { LanguageType } from '@game/Common/LanguageType';
import { tongueOf } from '@game/Common/languages';
import { expect, it } from 'vitest';
import { fonts } from './assets';
import { titleFonts } from './families';

it.each([
  [LanguageType.Chinese, '-sc/'],
  [LanguageType.TraditionalChinese, '-tc/'],
  [LanguageType.Japanese, '-jp/'],
  [LanguageType.Korean, '-kr/'],
])('write texts and titles of language %s in letters of its country', (language, country) => {
  const { code, font } = tongueOf(language);
  const sources = fonts.filter(({ path }) => [font, `fonts/${titleFonts[code]}`].includes(path.replace('.woff2', '')));
  expect(sources.map(({ bundle, key }) => [bundle, key().includes(country)])).toEqual([
    ['basic', true],
    ['loadOnPlay', true],
    ['loadOnPlay', true],
  ]);
});
