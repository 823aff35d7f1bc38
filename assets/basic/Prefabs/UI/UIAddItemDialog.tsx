/*
 * Lays out a dialog for one item and its video button. The name, amount and notes have no text
 * here; they are bound to fields of UIAddItemDialog for that class to fill. The button's words are
 * chosen by videoSign() while the layout is being built.
 */
import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { videoSign } from '@game/Common/videoSign';
import { UIAddItemDialog } from '@game/ui/common/UIAddItemDialog';
import { Action, Dialog, Part, Price, QUIET } from '../kit';

/**
 * Width shared by the texts and the panel; in a dialog of 620 it leaves 50 on each side.
 */
const INNER = 520;

export default prefab(UIAddItemDialog, (ui) => (
  <Dialog host="pole" width={620} height={610} bindTitle={[ui, 'm_titleLabel']} bindClose={[ui, 'm_closeBtn']}>
    <Text y={208} width={INNER} height={70} size={27} ink={QUIET} bind={[ui, 'm_descLabel']} />
    <Part of="panel_good" y={86} width={INNER} height={170}>
      <Part of="glow" scale={2} />
      <Text y={52} width={INNER - 40} height={40} size={28} bind={[ui, 'm_nameLabel']} />
      <Price y={-20} size={52} bind={[ui, 'm_amount']} />
    </Part>
    <Text y={-42} width={INNER} height={40} size={28} bind={[ui, 'm_dailyLabel']} />
    <Text y={-86} width={INNER} height={38} size={26} ink={QUIET} bind={[ui, 'm_lastLabel']} />
    <Action
      kind="video"
      size="L"
      y={-190}
      text={t(videoSign() ? 'common.watchVideo' : 'Extra.get')}
      bind={[ui, 'm_adBtn']}
    />
  </Dialog>
));
