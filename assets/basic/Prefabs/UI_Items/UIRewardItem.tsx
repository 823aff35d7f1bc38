/*
 * Sets a goods tile in a slightly larger box and lets its count use the box's whole width.
 */
import { Box, prefab } from '@engine';
import { UIRewardItem } from '@game/ui/common/UIRewardItem';
import { Goods } from '../kit';

export default prefab(UIRewardItem, (item) => (
  <Box name="UIRewardItem" width={150} height={150}>
    <Goods size={140} countWidth={150} bind={[item, 'm_tile']} />
  </Box>
));
