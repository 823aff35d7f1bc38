/*
 * Lays out the VIP banner of the shop, where UIShopItem_VIP receives the level label and the
 * button and the rest is fixed.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_VIP } from '@game/ui/UIShop/UIShopItem_VIP';
import { Action } from '../../kit';

const WIDTH = 714;
/**
 * Holds no ink, so the texts that spread it set their own.
 */
const onPlum = { outline: { color: tones.plum.deep, width: 3 } };

/**
 * The lines count from 1 because the number is part of the translation key, Extra.vipdes1 to
 * Extra.vipdes4. They run down in steps of 29, at y 88, 59, 30 and 1.
 */
export default prefab(UIShopItem_VIP, (row) => (
  <Box name="UIShopItem_VIP" width={WIDTH} height={236}>
    <Picture width={WIDTH} height={236} frame="Textures/shop/vip_ground" />
    <Picture x={-296} y={64} width={76} height={76} frame="main:crown" />
    <Text x={-296} y={8} width={100} height={46} size={30} ink={tones.gold.hi} {...onPlum} text="VIP" />
    <Text x={-296} y={-44} width={100} height={66} size={56} ink={SNOW} {...onPlum} bind={[row, 'm_lvLabel']} />
    {[1, 2, 3, 4].map((number) => (
      <Text
        anchor={[0, 0.5]}
        x={-232}
        y={117 - number * 29}
        width={340}
        height={32}
        size={24}
        align="left"
        ink={SNOW}
        {...onPlum}
        text={t(`Extra.vipdes${number}`)}
      />
    ))}
    <Action kind="main" size="S" x={-112} y={-66} width={240} text={t('Extra.comein')} bind={[row, 'm_vipBtn']} />
  </Box>
));
