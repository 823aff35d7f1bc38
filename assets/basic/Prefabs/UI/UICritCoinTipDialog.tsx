import { SNOW, tones } from '@art/palette';
import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UICritCoinTipDialog } from '@game/ui/UIMain/UICritCoinTipDialog';
import { Action, Dialog, Part } from '../kit';

export default prefab(UICritCoinTipDialog, (ui) => (
  <Dialog width={620} height={560} title={t('common.fortuneMoney')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="card" x={-150} y={66} width={208} height={236}>
      <Picture y={26} width={104} height={104} frame="main:coin" />
      <Text y={-78} width={184} height={44} size={27} text={t('common.thisIncome')} />
    </Part>
    <Picture x={-4} y={66} width={64} height={64} frame="main:arrow" />
    <Part of="card_lit" x={146} y={66} width={220} height={260}>
      <Part of="glow" y={30} scale={1.7} />
      <Picture x={-34} y={14} width={92} height={92} frame="main:coin" />
      <Picture x={34} y={20} width={92} height={92} frame="main:coin" />
      <Picture y={56} width={100} height={100} frame="main:coin" />
      <Text y={-90} width={196} height={44} size={29} ink={tones.cinnabar.dk} text={t('common.critIncome')} />
    </Part>
    <Part of="burst_cinnabar" x={240} y={180} angle={10}>
      <Text size={36} text="x3" ink={SNOW} outline={{ color: tones.cinnabar.deep, width: 3.5 }} />
    </Part>
    <Action kind="video" size="L" y={-168} bind={[ui, 'm_getBtn']} />
  </Dialog>
));
