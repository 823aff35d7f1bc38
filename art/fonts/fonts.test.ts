import { createRequire } from 'node:module';
import { textTable } from '@content/texts';
import { LanguageType } from '@game/Common/LanguageType';
import { LANGUAGES, tongueOf } from '@game/Common/languages';
import { Resvg } from '@resvg/resvg-js';
import { expect, it } from 'vitest';
import { fonts } from './assets';
import { nameFonts, titleFonts } from './families';

const { resolve } = createRequire(import.meta.url);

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

/** The outline of a sign in one font alone. A font that lacks the sign draws the same box as for any other. */
function shapeOf(sign: string, fontFile: string): string {
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="99" height="99"><text y="80" font-size="60">${sign}</text></svg>`;
  const { x, width, height } = new Resvg(svg, { font: { fontFiles: [fontFile], loadSystemFonts: false } }).getBBox()!;
  return [x, width, height].join();
}

it.each(LANGUAGES)('have the names of all languages for players of language %s', (language) => {
  const paths = [tongueOf(language).font, ...nameFonts.map((family) => `fonts/${family}`)];
  const own = fonts.filter(({ path, bundle }) => bundle === 'loadOnPlay' && paths.includes(path.replace('.woff2', '')));
  const isDrawn = (sign: string) =>
    own.some((source) => {
      const [, file, characters] = /^(\S+) (.+)$/.exec(source.key())!;
      const path = resolve(file);
      return characters.includes(sign) && shapeOf(sign, path) !== shapeOf('\ue000', path);
    });
  const { chinese, ft, english, Japanese, korean } = textTable('zh').setting;
  const names = [chinese, ft, english, Japanese, korean].join('');
  expect([own.length, [...names].filter((sign) => !isDrawn(sign))]).toEqual([3, []]);
});
