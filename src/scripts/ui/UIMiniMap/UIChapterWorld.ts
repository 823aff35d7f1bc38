/*
 * Fills a dialog with one item for each chapter in the config, lowest ID first. The list is
 * rebuilt at each Show, and each item works out its own look from the ID it gets.
 */
import { ConfigType } from '@content/ConfigType';
import type { Layout, Prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { PopDialog } from '../common/PopDialog';
import type { UIChapterWorldItem } from './UIChapterWorldItem';

/** All chapters of the road, those ahead with a lock. */
export class UIChapterWorld extends PopDialog {
  m_chapters!: Layout;
  m_chapterItemPrefab!: Prefab<UIChapterWorldItem>;

  override Show(data?: unknown): void {
    super.Show(data);
    this.InitChapterItems();
  }

  InitChapterItems(): void {
    const list = this.m_chapters.node;
    list.destroyAllChildren();
    // Keys are strings, so they become numbers before sorting. Without a chapter sheet the list
    // stays empty.
    const chapters = Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Chapter) ?? {}).map(Number);
    for (const ChapterID of chapters.sort((one, other) => one - other)) {
      const item = this.m_chapterItemPrefab.make();
      list.addChild(item.node);
      item.Init({ ChapterID });
    }
    this.m_chapters.layoutNow();
  }
}
