/*
 * Lays out a reward with its name: the goods tile is moved up by 22 to leave room for two lines of
 * small text below.
 */
import { Box, prefab, Text } from '@engine';
import { UIBattlePassRuleItem } from '@game/ui/UIBattlePass/UIBattlePassRuleItem';
import { Goods } from '../../kit';

export default prefab(UIBattlePassRuleItem, (item) => (
  <Box name="reward" width={134} height={152}>
    <Goods size={104} y={22} frame="common:fra_bag_04" bind={[item, 'm_tile']} />
    <Text y={-56} width={132} height={40} size={18} lineHeight={20} bind={[item, 'm_nameLabel']} />
  </Box>
));
