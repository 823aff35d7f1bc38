/**
 * The fonts of the game, cut down to the characters that it writes. A player's own words that need others are shown in
 * the font of his system.
 *
 * Each language has two files of one family: `basic` has what the first screens say and is there at once, `loadOnPlay`
 * has everything and takes over when it arrives.
 */
import { createRequire } from 'node:module';
import { LANGUAGE_CODES, type LanguageCode, textTable } from '@content/texts';
import { Crew } from '../pipeline/Crew';
import type { BundleName, FileSource } from '../pipeline/source';
import { allCharacters, firstCharacters, titleCharacters } from './characters';
import type { CutOrder } from './cutter';
import { nameFonts, titleFonts } from './families';

const { resolve } = createRequire(import.meta.url);
const cutters = new Crew<CutOrder, Uint8Array>(new URL('./cutter.ts', import.meta.url), 3);

function font(bundle: BundleName, family: string, file: string, characters: string): FileSource {
  const path = resolve(file);
  return {
    kind: 'file',
    bundle,
    path: `fonts/${family}.woff2`,
    key: () => `${file} ${characters}`,
    make: () => cutters.do({ path, characters }),
    // Texts are bold unless they say otherwise. A lighter font would be thickened by the browser, which looks smeared.
    info: () => ({ family, weight: 700 }),
  };
}

/** The font names that the game knows, the languages that use them, and the free fonts that stand behind them. */
const languageFonts: [family: string, codes: LanguageCode[], file: string][] = [
  ['MSYHBD', ['zh'], '@expo-google-fonts/noto-sans-sc/900Black/NotoSansSC_900Black.ttf'],
  ['MSYHBD-Traditional', ['ft'], '@expo-google-fonts/noto-sans-tc/900Black/NotoSansTC_900Black.ttf'],
  // English has the Korean font: its quotation marks are as narrow as letters, those of the Chinese one fill a square.
  ['AsapBoldItalic', ['en'], '@expo-google-fonts/noto-sans-kr/900Black/NotoSansKR_900Black.ttf'],
  ['KleeOne-SemiBold', ['jp'], '@expo-google-fonts/noto-sans-jp/900Black/NotoSansJP_900Black.ttf'],
  ['MaruBuri-SemiBold', ['kr'], '@expo-google-fonts/noto-sans-kr/900Black/NotoSansKR_900Black.ttf'],
];

const { chinese, korean } = textTable('zh').setting;
const names: Record<(typeof nameFonts)[number], [file: string, name: string]> = {
  ChineseName: ['@expo-google-fonts/noto-sans-sc/900Black/NotoSansSC_900Black.ttf', chinese],
  KoreanName: ['@expo-google-fonts/noto-sans-kr/900Black/NotoSansKR_900Black.ttf', korean],
};

const languagesOf = (families: Record<LanguageCode, string>, family: string): LanguageCode[] =>
  LANGUAGE_CODES.filter((code) => families[code] === family);

export const fonts: FileSource[] = [
  ...languageFonts.flatMap(([family, codes, file]) => [
    font('basic', family, file, firstCharacters(codes)),
    font('loadOnPlay', family, file, allCharacters(codes)),
  ]),
  ...nameFonts.map((family) => font('loadOnPlay', family, ...names[family])),
  ...Object.entries({
    Title: '@expo-google-fonts/noto-serif-sc/900Black/NotoSerifSC_900Black.ttf',
    TitleLatin: '@expo-google-fonts/noto-serif-kr/900Black/NotoSerifKR_900Black.ttf',
    TitleTraditional: '@expo-google-fonts/noto-serif-tc/900Black/NotoSerifTC_900Black.ttf',
    TitleJapanese: '@expo-google-fonts/noto-serif-jp/900Black/NotoSerifJP_900Black.ttf',
    TitleKorean: '@expo-google-fonts/noto-serif-kr/900Black/NotoSerifKR_900Black.ttf',
  }).map(([family, file]) => font('loadOnPlay', family, file, titleCharacters(languagesOf(titleFonts, family)))),
];
