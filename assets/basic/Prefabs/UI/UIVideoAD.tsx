import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIVideoAD } from '@game/ui/sdk/UIVideoAD';
import { Action, Dialog, Part, Person } from '../kit';

export default prefab(UIVideoAD, (ui) => (
  <Dialog width={620} height={720} title={t('Extra.videoTitle')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="panel_good" y={90} width={520} height={330}>
      <Part of="glow" y={-10} scale={4} />
      <Person who="hurry" y={-140} scale={0.62} trick="win" />
    </Part>
    <Text y={-112} width={500} height={50} size={36} bind={[ui, 'm_countdown']} />
    <Action kind="second" x={-134} y={-226} text={t('Extra.videoFails')} bind={[ui, 'm_failBtn']} />
    <Action kind="claim" x={134} y={-226} text={t('Extra.videoSucceeds')} bind={[ui, 'm_successBtn']} />
  </Dialog>
));
