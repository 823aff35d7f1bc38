import type { LanguageCode, TextKey } from '@content/texts';
import { storage, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { LanguageType } from '@game/Common/LanguageType';
import { isStored, storedCount } from '@game/Common/stored';
import type { AtlasType } from '@game/Managers/AtlasManager';
import type { PageLanguage } from '@hosts/words';

interface Tongue {
  /** Names its table of texts. */
  code: LanguageCode;
  /** The language's tag for the page. */
  tag: PageLanguage;
  /** The path of its font, whose last part is also the font's name. */
  font: string;
  /**
   * Fonts of the players' devices that write signs as this language does. They stand in until the game's own is there.
   */
  standIns: string;
  /** The key of its name, which is written in that language everywhere. */
  name: TextKey;
  /** The ending of the names of the game's title pictures. */
  title: string;
  /** The ending of the names of the pictures for a fight's outcome. */
  outcome: string;
  /** The atlas of the other pictures with words, and the ending of their names; absent for simplified Chinese. */
  pictures?: { suffix: string; atlas: keyof typeof AtlasType };
}

/** The properties of every language. */
const TONGUES: Record<Exclude<LanguageType, LanguageType.None>, Tongue> = {
  [LanguageType.Chinese]: {
    code: 'zh',
    tag: 'zh',
    font: 'fonts/MSYHBD',
    standIns: '"PingFang SC", "Noto Sans CJK SC", "Noto Sans SC", "Microsoft YaHei", ',
    name: 'setting.chinese',
    title: '',
    outcome: '',
  },
  [LanguageType.TraditionalChinese]: {
    code: 'ft',
    tag: 'zh-TW',
    font: 'fonts/MSYHBD-Traditional',
    standIns: '"PingFang TC", "Noto Sans CJK TC", "Noto Sans TC", "Microsoft JhengHei", ',
    name: 'setting.ft',
    title: '',
    // The characters for "victory" and "defeat" are the same as in Japanese.
    outcome: '_jp',
    pictures: { suffix: '_f', atlas: 'translateF' },
  },
  [LanguageType.English]: {
    code: 'en',
    tag: 'en',
    font: 'fonts/AsapBoldItalic',
    standIns: '',
    name: 'setting.english',
    title: '_en',
    outcome: '_en',
    pictures: { suffix: '_en', atlas: 'translateEN' },
  },
  [LanguageType.Japanese]: {
    code: 'jp',
    tag: 'ja',
    font: 'fonts/KleeOne-SemiBold',
    standIns: '"Hiragino Sans", "Noto Sans CJK JP", "Noto Sans JP", "Yu Gothic", Meiryo, ',
    name: 'setting.Japanese',
    title: '_jp',
    outcome: '_jp',
    pictures: { suffix: '_JP', atlas: 'translateJP' },
  },
  [LanguageType.Korean]: {
    code: 'kr',
    tag: 'ko',
    font: 'fonts/MaruBuri-SemiBold',
    standIns: '"Apple SD Gothic Neo", "Noto Sans CJK KR", "Noto Sans KR", "Malgun Gothic", ',
    name: 'setting.korean',
    title: '_kr',
    outcome: '_kr',
    pictures: { suffix: '_H', atlas: 'translateH' },
  },
};

/** The fonts that follow the player's language; texts in any other font keep theirs. */
export const LANGUAGE_FONTS: ReadonlySet<string> = new Set(
  Object.values(TONGUES).map(({ font }) => font.slice('fonts/'.length)),
);

/** How a language is written; an unknown one is written as Chinese. */
export const tongueOf = (language: LanguageType): Tongue =>
  TONGUES[language as Exclude<LanguageType, LanguageType.None>] ?? TONGUES[LanguageType.Chinese];

/** The player's language as it is stored, also before his record has been read; `undefined` at the very first start. */
export function storedLanguage(): LanguageType | undefined {
  const text = storage.get('Player');
  if (text === null) return undefined;
  let record: unknown;
  try {
    record = JSON.parse(text);
  } catch {
    // Half a text.
  }
  // A damaged record will be replaced: the device's language is most likely the player's.
  if (!isStored(record)) return languageOfDevice();
  const language = storedCount(record.Language);
  return language && language in LanguageType ? language : LanguageType.Chinese;
}

/** The language that the device speaks. Mini-games begin in Chinese. */
function languageOfDevice(): LanguageType {
  if (!AppUtils.isAppOrTestBuild()) return LanguageType.Chinese;
  const code = system.languageCode.toLowerCase();
  if (/hant|zh_tw|zh_hk/.test(code)) return LanguageType.TraditionalChinese;
  if (code.includes('zh')) return LanguageType.Chinese;
  if (code.includes('ja')) return LanguageType.Japanese;
  if (code.includes('ko')) return LanguageType.Korean;
  return LanguageType.English;
}

/** Every language, in the order in which the settings offer them. */
export const LANGUAGES = Object.keys(TONGUES).map(Number) as LanguageType[];

/** The language that the player has chosen or, before that, most likely speaks. */
export const languageOfPlayer = (): LanguageType => storedLanguage() ?? languageOfDevice();

/** The player's language; at the first start it is chosen and written down. */
export function chooseLanguage(): LanguageType {
  const stored = storedLanguage();
  if (stored !== undefined) return stored;
  const Language = languageOfDevice();
  storage.set('Player', JSON.stringify({ Language }));
  console.log('language of the first start:', LanguageType[Language]);
  return Language;
}
