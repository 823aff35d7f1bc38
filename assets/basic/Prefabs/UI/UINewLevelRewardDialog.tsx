/*
 * Builds the dialog that presents the reward of a new level: a lit card, a ribbon with the name
 * across its foot, and a claim button. The card holds both an item picture and a hero figure,
 * bound apart, so that the window can fill either one. The dialog is unclosable, which leaves the
 * claim button as the control to leave by.
 */
import { SNOW } from '@art/palette';
import { Figure, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { Inhabitant } from '@game/ui/UIJianghu/Inhabitant';
import { UINewLevelRewardDialog } from '@game/ui/UIMain/UINewLevelRewardDialog';
import { Action, Dialog, Part } from '../kit';

/**
 * At y 84 the card reaches from 272 down to -104, so the ribbon at -104 lies across its lower
 * edge.
 */
const CARD = { width: 284, height: 376 };

export default prefab(UINewLevelRewardDialog, (ui) => (
  <Dialog host="liondance" width={600} height={720} bindTitle={[ui, 'm_titleLabel']} unclosable>
    <Part of="card_lit" y={84} {...CARD}>
      <Part of="glow" scale={2.2} />
      <Picture y={20} width={220} height={220} bind={[ui, 'm_itemIcon']} />
      <Figure name="hero" y={-142} scale={0.85} playing="idle" has={[new Inhabitant('win', 4)]} bind={[ui, 'm_hero']} />
    </Part>
    <Part of="ribbon_cinnabar" y={-104} width={380}>
      <Text y={2} width={340} height={44} size={31} ink={SNOW} bind={[ui, 'm_nameLabel']} />
    </Part>
    <Action kind="claim" size="L" y={-232} text={t('Extra.get')} bind={[ui, 'm_receiveBtn']} />
  </Dialog>
));
