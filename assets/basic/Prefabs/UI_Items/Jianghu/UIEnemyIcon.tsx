/*
 * Lays out a small enemy portrait with its power below. The pill reaches up to -27, over the lower
 * edge of the ground at -38, so it must come after the face.
 */
import { SNOW } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { UIEnemyIcon } from '@game/ui/UIJianghu/UIEnemyIcon';
import { Part } from '../../kit';

export default prefab(UIEnemyIcon, (icon) => (
  <Box name="UIEnemyIcon" width={104} height={128}>
    <Picture name="ground" y={12} width={100} height={100} frame="common:fra_bag_01" />
    <Picture name="face" y={14} width={88} height={88} bind={[icon, 'm_icon']} />
    <Part of="pill" y={-44} width={98} height={34}>
      <Text width={84} height={28} size={21} ink={SNOW} bind={[icon, 'm_powerLabel']} />
    </Part>
  </Box>
));
