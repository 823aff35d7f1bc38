/*
 * Lays out a single reward as one goods tile of 120 in a box of 132, leaving 6 around it.
 */
import { Box, prefab } from '@engine';
import { UIBattlePassRewardItem } from '@game/ui/UIBattlePass/UIBattlePassRewardItem';
import { Goods } from '../../kit';

export default prefab(UIBattlePassRewardItem, (item) => (
  <Box name="reward" width={132} height={132}>
    <Goods size={120} frame="common:fra_bag_04" bind={[item, 'm_tile']} />
  </Box>
));
