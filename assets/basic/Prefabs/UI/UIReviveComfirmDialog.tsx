/*
 * Asks whether to spend ingots on waking a fallen fighter. The figure stands on the dialog's upper
 * edge as its guest.
 */
import { Figure, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIReviveComfirmDialog } from '@game/ui/UIFight/UIReviveComfirmDialog';
import { Action, Dialog } from '../kit';

/**
 * The guest's feet are placed from this: 360 / 2 - 4 = 176, so a new height carries the figure
 * along.
 */
const HEIGHT = 360;

export default prefab(UIReviveComfirmDialog, (ui) => (
  <Dialog
    width={600}
    height={HEIGHT}
    title={t('Extra.tips')}
    guests={{ who: <Figure x={-160} y={HEIGHT / 2 - 4} scale={0.64} bind={[ui, 'm_fallen']} />, room: 190 }}
    bindClose={[ui, 'm_closeBtn']}
  >
    <Text y={74} width={500} height={44} size={32} text={t('jianghu.consume')} />
    <Text y={26} width={500} height={44} size={32} bind={[ui, 'm_desc2Label']} />
    <Action size="L" y={-86} text={t('fight.wake')} price="0" priceIcon="main:ingot" bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
