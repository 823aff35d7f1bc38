/*
 * Lays out one ware of the shop from top to bottom: name, picture, amount, limit and buy button. A
 * ware can be shown as an icon or as a hero's face.
 */
import { SNOW } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { UIChallengeShopItem } from '@game/ui/UIJianghu/UIChallengeShopItem';
import { Action, HeroFace, onPicture, QUIET } from '../../kit';

const WIDTH = 198;
/**
 * Heights in the layout count from the top: 23 becomes 154 - 23 = 131, and 256 becomes -102.
 */
const HEIGHT = 308;
/** Height from the upper edge, as the middle sees it. */
const down = (y: number) => HEIGHT / 2 - y;

/**
 * Icon and face lie almost on top of each other, at 48 and 42, so the face starts hidden and the
 * icon must go when the face is shown.
 */
export default prefab(UIChallengeShopItem, (ware) => (
  <Box name="UIChallengeShopItem" width={WIDTH} height={HEIGHT}>
    <Picture x={1} y={-4} frame="Textures/jianghu/ware_1" bind={[ware, 'm_ground']} />
    <Text
      y={down(23)}
      width={WIDTH - 16}
      height={36}
      size={24}
      ink={SNOW}
      outline={onPicture.outline}
      bind={[ware, 'm_nameLabel']}
    />
    <Picture y={down(106)} width={98} height={98} bind={[ware, 'm_iconSpr']} />
    <HeroFace y={down(112)} scale={0.86} active={false} bind={[ware, 'm_heroContent']} />
    <Text
      y={down(164)}
      width={WIDTH - 24}
      height={40}
      size={29}
      ink={SNOW}
      outline={onPicture.outline}
      bind={[ware, 'm_itemNumLabel']}
    />
    <Text y={down(201)} width={WIDTH - 20} height={28} size={21} ink={QUIET} bind={[ware, 'm_limitLabel']} />
    <Action kind="second" size="S" y={down(256)} width={WIDTH - 28} bind={[ware, 'm_buyBtn']} />
  </Box>
));
