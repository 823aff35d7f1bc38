/*
 * A small settings dialog with the sound options and the version. The options get the window
 * itself, so they can bind to its fields.
 */
import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UISetting } from '@game/ui/UISetting/UISetting';
import { Dialog, QUIET, SoundOptions } from '../kit';

export default prefab(UISetting, (ui) => (
  <Dialog width={600} height={390} title={t('Extra.setting')} bindClose={[ui, 'm_closeBtn']}>
    <SoundOptions ui={ui} y={74} width={500} />
    <Text y={-126} size={24} ink={QUIET} bind={[ui, 'm_versionLabel']} />
  </Dialog>
));
