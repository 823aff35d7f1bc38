/*
 * Builds a dialog with one scrolling column of chapters, which the window can fill from the item
 * prefab it is given.
 */
import { Column, prefab, Scroll } from '@engine';
import { t } from '@game/Common/i18n';
import { UIChapterWorld } from '@game/ui/UIMiniMap/UIChapterWorld';
import { Dialog } from '../kit';
import item from '../UI_Items/UIChapterWorldItem';

const WIDTH = 600;

export default prefab(UIChapterWorld, (ui) => {
  ui.m_chapterItemPrefab = item;
  // The column is anchored at its top, so the first chapter keeps its place as more are added.
  return (
    <Dialog height={1000} title={t('Extra.chapterWorld')} bindClose={[ui, 'm_closeBtn']}>
      <Scroll y={-10} width={WIDTH} height={880}>
        <Column anchor={[0.5, 1]} width={WIDTH} gap={16} padding={10} bind={[ui, 'm_chapters']} />
      </Scroll>
    </Dialog>
  );
});
