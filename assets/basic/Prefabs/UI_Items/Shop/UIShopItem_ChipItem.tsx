/*
 * Lays out one chip offer as a card, in which the discount burst and its label can be hidden
 * together through m_discountNode.
 */
import { SNOW } from '@art/palette';
import { Picture, prefab, Text } from '@engine';
import { UIShopItem_ChipItem } from '@game/ui/UIShop/UIShopItem_ChipItem';
import { Action, Goods, Part } from '../../kit';

const WIDTH = 228;
/**
 * The grid in UIShopItem_ChipContainer starts 532 above the bottom of its section, so two rows
 * fit: 2 × 254 + 15 = 523.
 */
const HEIGHT = 254;

export default prefab(UIShopItem_ChipItem, (offer) => (
  <Part of="card" name="UIShopItem_ChipItem" width={WIDTH} height={HEIGHT}>
    <Text y={100} width={WIDTH - 20} height={34} size={23} bind={[offer, 'm_chipNameLabel']} />
    <Goods y={22} size={110} bind={[offer, 'm_tile']} />
    <Picture x={-50} y={68} width={42} height={42} bind={[offer, 'm_chipColorIcon']} />
    <Part of="burst_cinnabar" x={80} y={56} angle={8} scale={0.68} bindNode={[offer, 'm_discountNode']}>
      <Text width={82} height={40} size={30} ink={SNOW} bind={[offer, 'm_discountLabel']} />
    </Part>
    <Action kind="second" size="S" y={-78} width={WIDTH - 24} bind={[offer, 'm_buyBtn']} />
  </Part>
));
