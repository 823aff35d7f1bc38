import { SNOW, tones } from '@art/palette';
import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UICritCoinTipDialog } from '@game/ui/UIMain/UICritCoinTipDialog';
import { Action, Dialog, Part, QUIET } from '../kit';

export default prefab(UICritCoinTipDialog, (ui) => (
  <Dialog width={620} height={560} host="belly" title={t('common.fortuneMoney')} bindClose={[ui, 'm_closeBtn']}>
    <Part of="card" x={-150} y={66} width={208} height={236}>
      <Text y={86} width={184} height={36} size={24} ink={QUIET} text={t('common.thisIncome')} />
      <Picture y={12} width={96} height={96} frame="main:coin" />
      <Text y={-76} width={184} height={50} size={38} bind={[ui, 'm_amountLabel']} />
    </Part>
    <Picture x={-4} y={66} width={64} height={64} frame="main:arrow" />
    <Part of="card_lit" x={146} y={66} width={220} height={260}>
      <Part of="glow" y={30} scale={1.7} />
      <Text x={-18} y={98} width={130} height={36} size={24} ink={QUIET} text={t('common.critIncome')} />
      <Picture x={-34} width={88} height={88} frame="main:coin" />
      <Picture x={34} y={4} width={88} height={88} frame="main:coin" />
      <Picture y={34} width={96} height={96} frame="main:coin" />
      <Text y={-86} width={200} height={56} size={46} ink={tones.cinnabar.dk} bind={[ui, 'm_tripleLabel']} />
    </Part>
    <Part of="burst_cinnabar" x={250} y={188} angle={10}>
      <Text size={36} text="x3" ink={SNOW} outline={{ color: tones.cinnabar.deep, width: 3.5 }} />
    </Part>
    <Action kind="video" size="L" y={-168} bind={[ui, 'm_getBtn']} />
  </Dialog>
));
