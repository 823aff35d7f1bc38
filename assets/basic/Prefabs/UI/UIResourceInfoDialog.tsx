/*
 * Shows what a resource is: its tile, name and quality above, and its description in a panel
 * below. The texts and the tile are bound and filled by the window; just the title is fixed.
 */
import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIResourceInfoDialog } from '@game/ui/common/UIResourceInfoDialog';
import { Dialog, Goods, Part, QUIET } from '../kit';

/**
 * The description is 48 narrower than its panel, which leaves 24 on each side.
 */
const INNER = 520;

export default prefab(UIResourceInfoDialog, (ui) => (
  <Dialog host="cat" width={620} height={460} title={t('Extra.iteminfo')} bindClose={[ui, 'm_closeBtn']}>
    <Goods x={-176} y={82} size={150} bind={[ui, 'm_tile']} />
    <Text x={88} y={112} width={330} height={52} size={36} align="left" bind={[ui, 'm_nameLabel']} />
    <Text x={88} y={58} width={330} height={40} size={28} align="left" ink={QUIET} bind={[ui, 'm_qualityLabel']} />
    <Part of="panel" y={-98} width={INNER} height={150}>
      <Text width={INNER - 48} height={126} size={28} lineHeight={40} bind={[ui, 'm_descLabel']} />
    </Part>
  </Dialog>
));
