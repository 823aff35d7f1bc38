import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIReviveComfirmDialog } from '@game/ui/UIFight/UIReviveComfirmDialog';
import { Action, Dialog, Part } from '../kit';

export default prefab(UIReviveComfirmDialog, (ui) => (
  <Dialog width={600} height={470} title={t('Extra.tips')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="glow" y={92} scale={2} />
    <Picture y={92} width={138} height={84} frame="fight:dazed" />
    <Text y={10} width={500} height={44} size={32} text={t('jianghu.consume')} />
    <Text y={-38} width={500} height={44} size={32} bind={[ui, 'm_desc2Label']} />
    <Action size="L" y={-140} text={t('fight.wake')} price="0" priceIcon="main:ingot" bind={[ui, 'm_confirmBtn']} />
  </Dialog>
));
