import { ConfigType } from '@content/ConfigType';
import { storage } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { isStored, storedMap, storedText } from '@game/Common/stored';
import { SaveDataType } from './GameDataUtils';

/**
 * Whether the saved game is in a chapter that only a newer release has, which the publisher has taken back. The saved
 * game must not be changed until that release returns.
 */
export function isFromNewerRelease(): boolean {
  const chapters = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter) ?? {});
  try {
    const stored: unknown = JSON.parse(storage.get(SaveDataType[SaveDataType.Chapter]) ?? 'null');
    if (!isStored(stored) || !chapters.length) return false;
    const chapter = storedText(stored.ChapterID, '');
    return Number(chapter) > Math.max(...chapters.map(Number)) && chapter in storedMap(stored.ChapterList);
  } catch {
    // Unreadable records are handled when they are read.
    return false;
  }
}
