/*
 * Lays out a backpack cell as an empty place with a goods tile and a small chip over it, both
 * hidden until the item activates them.
 */
import { Box, Picture, prefab } from '@engine';
import { UIBackpackItem } from '@game/ui/UIBackpack/UIBackpackItem';
import { Goods } from '../kit';

/**
 * The chip's place follows this, 126 * 0.36 = 45.36 from the middle on both axes, but its own size
 * doesn't.
 */
const SIZE = 126;

export default prefab(UIBackpackItem, (item) => (
  <Box name="UIBackpackItem" width={SIZE} height={SIZE}>
    <Picture name="place" width={SIZE} height={SIZE} frame="backpack:empty" bindNode={[item, 'm_emptyPlace']} />
    <Goods size={SIZE} active={false} bind={[item, 'm_tile']} />
    <Picture
      name="chip"
      x={-SIZE * 0.36}
      y={SIZE * 0.36}
      width={42}
      height={42}
      active={false}
      bind={[item, 'm_chipIcon']}
    />
  </Box>
));
