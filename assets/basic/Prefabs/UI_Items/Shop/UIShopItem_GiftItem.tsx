/*
 * Lays out one gift as a wide row with an icon, four goods, a buy button and a tap area for
 * looking at the gift.
 */
import { SNOW } from '@art/palette';
import { Picture, prefab, Tap, Text } from '@engine';
import { UIShopItem_GiftItem } from '@game/ui/UIShop/UIShopItem_GiftItem';
import { Action, Goods, Part, QUIET } from '../../kit';

const WIDTH = 714;
const HEIGHT = 150;

/**
 * The goods stand at x -164, -70, 24 and 118. The tap area lies over them and the icon, from -356
 * to 184, and so ends about where the buy button begins: 262 - 79 = 183.
 */
export default prefab(UIShopItem_GiftItem, (gift) => (
  <Part of="row_cinnabar" name="UIShopItem_GiftItem" width={WIDTH} height={HEIGHT}>
    <Picture x={-274} y={2} width={120} height={110} bind={[gift, 'm_icon']} />
    <Part of="burst_cinnabar" x={-320} y={44} angle={-10} scale={0.66}>
      <Text width={84} height={44} size={36} ink={SNOW} bind={[gift, 'm_multipleLabel']} />
    </Part>
    {[0, 1, 2, 3].map((index) => (
      <Goods x={-164 + index * 94} y={2} size={88} bind={[gift.m_goods, index]} />
    ))}
    <Tap name="look" x={-86} width={540} height={HEIGHT} bind={[gift, 'm_lookBtn']} />
    <Action kind="buy" size="S" x={262} y={14} width={158} bind={[gift, 'm_buyBtn']} />
    <Text x={262} y={-48} width={170} height={30} size={21} ink={QUIET} bind={[gift, 'm_limitLabel']} />
  </Part>
));
