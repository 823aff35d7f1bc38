import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UINewLevelRewardDialog } from '@game/ui/UIMain/UINewLevelRewardDialog';
import { Action, Dialog, Part } from '../kit';

export default prefab(UINewLevelRewardDialog, (ui) => (
  <Dialog width={600} height={720} title={t('Extra.welcomeNewTown')} unclosable>
    <Part of="panel_good" y={70} width={500} height={420}>
      <Part of="glow" scale={3} />
      <Picture y={24} width={220} height={220} bind={[ui, 'm_itemIcon']} />
      <Picture y={24} width={276} height={320} bind={[ui, 'm_heroIcon']} />
      <Text y={-172} width={440} height={44} size={32} bind={[ui, 'm_nameLabel']} />
    </Part>
    <Action kind="claim" size="L" y={-232} text={t('Extra.get')} bind={[ui, 'm_receiveBtn']} />
  </Dialog>
));
