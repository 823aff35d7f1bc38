/*
 * Lays out a message over a toast; the toast gets no size here and is bound as `m_bg`.
 */
import { SNOW } from '@art/palette';
import { Box, prefab, Text } from '@engine';
import { UITips } from '@game/ui/common/UITips';
import { Part } from '../kit';

export default prefab(UITips, (ui) => (
  <Box name="tips">
    <Part of="toast" bindNode={[ui, 'm_bg']} />
    <Text bind={[ui, 'm_msgLabel']} size={32} ink={SNOW} />
  </Box>
));
