/*
 * Shows a `UITips` message with no ground behind it, hence the ink outline around the letters.
 */
import { INK, SNOW } from '@art/palette';
import { Box, prefab, Text } from '@engine';
import { UITips } from '@game/ui/common/UITips';

export default prefab(UITips, (ui) => (
  <Box name="riseTips">
    <Text bind={[ui, 'm_msgLabel']} size={32} ink={SNOW} outline={{ color: INK, width: 3 }} />
  </Box>
));
