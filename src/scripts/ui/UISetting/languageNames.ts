import { LanguageType } from '@game/Common/LanguageType';

/** The key of each language's name, which is written in that language everywhere. */
export const languageNames: Record<LanguageType, string> = {
  [LanguageType.None]: '',
  [LanguageType.Chinese]: 'setting.chinese',
  [LanguageType.TraditionalChinese]: 'setting.ft',
  [LanguageType.English]: 'setting.english',
  [LanguageType.Korean]: 'setting.korean',
  [LanguageType.Japanese]: 'setting.Japanese',
};
