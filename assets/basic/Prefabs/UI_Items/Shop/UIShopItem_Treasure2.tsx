/*
 * Builds a second chest card for the same component class, passing chestCard a gap with a pair of
 * eyes.
 */
import { Box, Picture, prefab } from '@engine';
import { PeepingEyes } from '@game/ui/UIShop/PeepingEyes';
import { UIShopItem_Treasure1 } from '@game/ui/UIShop/UIShopItem_Treasure1';
import { chestCard } from './UIShopItem_Treasure1';

/** The chest from which a hero looks out. */
export default prefab(UIShopItem_Treasure1, (chest) => {
  // Made anew for each build, and before the markup, which fills its eyes and pupils. A pupil is a
  // child of its eye, so its position is relative to it.
  const peeping = new PeepingEyes();
  return chestCard(
    chest,
    1,
    <Box name="peeping" y={52} scale={1.6} has={[peeping]}>
      <Picture width={186} height={32} frame="shop:chest_gap" />
      {[-21, 21].map((x, index) => (
        <Picture x={x} width={36} height={22} frame="shop:eye_white" bindNode={[peeping.eyes, index]}>
          <Picture width={16} height={16} frame="shop:pupil" bindNode={[peeping.pupils, index]} />
        </Picture>
      ))}
    </Box>,
  );
});
