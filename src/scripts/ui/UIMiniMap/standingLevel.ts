import { ConfigType } from '@content/ConfigType';
import { ConfigManager } from '@game/Common/ConfigManager';
import { LevelManager } from '@game/Managers/LevelManager';

/**
 * The town up to which the player has come in a chapter. A chapter that lies behind him has begun anew in the records;
 * on the map he has passed all of it.
 */
export function standingLevel(chapterID: string | number): number {
  const { ChapterID, SaveDataChapters } = LevelManager.Instance;
  if (ChapterID > Number(chapterID)) {
    return ConfigManager.Instance.GetConfigByType(ConfigType.Chapter, chapterID)?.EndID ?? 0;
  }
  return Number(SaveDataChapters.GetChapter(chapterID)?.LevelID ?? 0);
}
