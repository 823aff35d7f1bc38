/*
 * Makes a tappable avatar: a framed face over a halo. The tick is a child of the halo, so
 * activating `m_selectedNode` shows both together.
 */
import { Picture, prefab, Tap } from '@engine';
import { UIChangeAvatarItem } from '@game/ui/UIPlayer/UIChangeAvatarItem';
import { Part } from '../kit';

/**
 * Size of the frame and the halo; the tick sits near the upper right corner, at 112 / 2 - 8 = 48
 * on both axes.
 */
const FACE = 112;

export default prefab(UIChangeAvatarItem, (item) => (
  <Tap name="UIChangeAvatarItem" width={128} height={128} bind={[item, 'm_button']}>
    <Part of="halo" width={FACE} height={FACE} active={false} bindNode={[item, 'm_selectedNode']}>
      <Part of="tick_badge" x={FACE / 2 - 8} y={FACE / 2 - 8} zIndex={1} />
    </Part>
    <Picture name="frame" width={FACE} height={FACE} frame="common:fra_bag_01">
      <Picture name="face" y={3} width={FACE * 0.84} height={FACE * 0.84} bind={[item, 'm_icon']} />
    </Picture>
  </Tap>
));
