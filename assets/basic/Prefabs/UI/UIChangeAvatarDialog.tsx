/*
 * Builds the dialog for choosing another portrait: a scrolling grid of faces in an inset panel,
 * with one button to confirm. The grid is left empty, and the window gets the prefab for its
 * faces.
 */
import { Grid, prefab, Scroll } from '@engine';
import { t } from '@game/Common/i18n';
import { UIChangeAvatarDialog } from '@game/ui/UIPlayer/UIChangeAvatarDialog';
import { Action, Dialog, Part } from '../kit';
import item from '../UI_Items/UIChangeAvatarItem';

const WIDTH = 560;
const HEIGHT = 420;

export default prefab(UIChangeAvatarDialog, (ui) => {
  ui.m_itemPrefab = item;
  // The grid hangs from its upper edge and has no height of its own, so added rows extend it
  // downwards inside the scroll.
  return (
    <Dialog width={660} height={660} host="opera" title={t('main.changeHead')} bindClose={[ui, 'm_closeBtn']}>
      <Part of="panel_inset" y={48} width={WIDTH} height={HEIGHT + 8}>
        <Scroll width={WIDTH - 8} height={HEIGHT}>
          <Grid
            anchor={[0.5, 1]}
            width={WIDTH - 8}
            columns={4}
            gap={6}
            padding={10}
            align="start"
            bind={[ui, 'm_faces']}
          />
        </Scroll>
      </Part>
      <Action y={-230} text={t('main.change')} bind={[ui, 'm_changeBtn']} />
    </Dialog>
  );
});
