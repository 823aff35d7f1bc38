import { ConfigType } from '@content/ConfigType';
import { WindowID } from '@game/Common/UIEnums';
import { ConfigManager } from '../Common/ConfigManager';
import { LevelManager } from './LevelManager';
import { UIManager } from './UIManager';

/** Shows the name of the town when it is first seen. */
export function showTownTitle(onDone?: () => void): void {
  const nameOf = (column: 'Name' | 'CityName') =>
    ConfigManager.Instance.GetConfigNameByType(ConfigType.Level, LevelManager.Instance.LevelID, column);
  UIManager.Instance.ShowTitle({ name: nameOf('Name'), line: nameOf('CityName'), seconds: 1.5 }, onDone);
}

/** Shows over the town which chapter of the story begins with it, or ends. */
export function showChapterTitle(seconds: number, onDone?: () => void): void {
  const nameOf = (column: 'WorldLevel' | 'Caption') =>
    ConfigManager.Instance.GetConfigNameByType(ConfigType.Chapter, LevelManager.Instance.ChapterID, column);
  UIManager.Instance.ShowTitle({ name: nameOf('WorldLevel'), line: nameOf('Caption'), seconds }, onDone);
}

/** Celebrates the end of the story, when everybody is home. */
export function celebrateHomecoming(): void {
  UIManager.Instance.ShowWindow(WindowID.UIFinishLevelCelebration, { isHomecoming: true });
  showChapterTitle(4.5);
}
