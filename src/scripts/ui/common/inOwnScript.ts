import { LanguageType } from '@game/Common/LanguageType';
import { GameDataManager } from '@game/GameData/GameDataManager';

/** The ending of the pictures with words in a language; those in simplified Chinese have none. */
const SCRIPTS: Partial<Record<LanguageType, string>> = {
  // Both write "victory" and "defeat" with the same characters.
  [LanguageType.TraditionalChinese]: '_jp',
  [LanguageType.Japanese]: '_jp',
  [LanguageType.English]: '_en',
  [LanguageType.Korean]: '_kr',
};

/** The picture of a fight's outcome in the player's language. */
export const inOwnScript = (picture: string): string =>
  `${picture}${SCRIPTS[GameDataManager.Instance.UserData.Language as LanguageType] ?? ''}`;
