/*
 * Lays out one recharge pack as a card, with a corner burst for the first-purchase double that is
 * switched through m_firstNode.
 */
import { SNOW } from '@art/palette';
import { Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_Recharge } from '@game/ui/UIShop/UIShopItem_Recharge';
import { Action, Part, Price, QUIET } from '../../kit';

const WIDTH = 228;
const HEIGHT = 312;

/**
 * The glow comes before the icon so that it stays behind it. The burst's text is a translation in
 * a fixed field of 72 × 56, hence the shrink fit for longer wording.
 */
export default prefab(UIShopItem_Recharge, (pack) => (
  <Part of="card" name="UIShopItem_Recharge" width={WIDTH} height={HEIGHT}>
    <Part of="glow" y={62} scale={[1.7, 1.5]} color="#ffe7a6" />
    <Picture y={74} width={170} height={150} bind={[pack, 'm_icon']} />
    <Price y={-16} size={32} icon="main:ico_ingot_02" bind={[pack, 'm_num']} />
    <Price y={-52} size={22} icon="main:ico_vip_03" letters={{ ink: QUIET }} bind={[pack, 'm_points']} />
    <Action kind="buy" size="S" y={-108} width={WIDTH - 24} bind={[pack, 'm_buyBtn']} />
    <Part of="burst_cinnabar" x={78} y={122} angle={8} scale={0.92} bindNode={[pack, 'm_firstNode']}>
      <Text width={72} height={56} size={23} lineHeight={25} ink={SNOW} text={t('Extra.firstRecDouble')} fit="shrink" />
    </Part>
  </Part>
));
