/*
 * Lays out a dialog with the buildings of a town: a heading over a scroll whose column starts
 * empty.
 */
import { Column, prefab, Scroll } from '@engine';
import { t } from '@game/Common/i18n';
import { UIMiniMapBuildInfo } from '@game/ui/UIMiniMap/UIMiniMapBuildInfo';
import { Dialog, Heading } from '../kit';
import item from '../UI_Items/UIBuildingNameItem';

const WIDTH = 480;
const HEIGHT = 560;

export default prefab(UIMiniMapBuildInfo, (ui) => {
  // The names are made from this prefab; the column hangs from its top, so the list grows
  // downwards.
  ui.m_nameItemPrefab = item;
  return (
    <Dialog width={580} height={730} host="door" bindTitle={[ui, 'm_levelNameLabel']} bindClose={[ui, 'm_closeBtn']}>
      <Heading y={278} width={WIDTH} text={t('Extra.townBuild')} />
      <Scroll y={-34} width={WIDTH + 20} height={HEIGHT}>
        <Column anchor={[0.5, 1]} width={WIDTH + 20} gap={12} padding={6} bind={[ui, 'm_nameItems']} />
      </Scroll>
    </Dialog>
  );
});
