/*
 * Lays out the growth fund banner, with most texts in a group on the right. The figures come from
 * fundInFigures and go into the translated texts while the prefab is built. UIShopZhenBaoGrowth
 * receives just the buy button, so no label is bound through which it could change them.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Rich, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { fundInFigures } from '@game/deeds/purchases';
import { UIShopZhenBaoGrowth } from '@game/ui/UIShop/UIShopZhenBaoGrowth';
import { Action } from '../../kit';

const WIDTH = 714;
const HEIGHT = 330;
/**
 * Shared by the plain texts of the group; the Rich lines repeat the width alone. With the group at
 * x 162, a width of 340 runs from -8 to 332, inside the edge at 357.
 */
const words = { width: 340, ink: SNOW, outline: { color: tones.jade.deep, width: 3 } };

export default prefab(UIShopZhenBaoGrowth, (fund) => {
  const { atOnce, points, total, times } = fundInFigures();
  return (
    <Box name="UIShopZhenBaoGrowth" width={WIDTH} height={HEIGHT}>
      <Picture width={WIDTH} height={HEIGHT} frame="Textures/shop/growth_ground" />
      <Box name="words" x={162}>
        <Text y={130} {...words} height={34} size={23} text={t('shop.passLv')} />
        <Rich y={90} width={340} height={54} size={32} text={t('shop.getRewardRc', { num: total })} />
        <Rich y={44} width={340} height={54} size={32} text={t('shop.fanliRc', { times })} />
        <Text y={4} {...words} height={32} size={22} text={t('shop.purchaseLb1')} />
        <Text y={-26} {...words} height={32} size={24} text={t('shop.purchaseLb2', { num: atOnce, points })} />
        <Action kind="buy" y={-98} width={300} bind={[fund, 'm_buyBtn']} />
      </Box>
      <Text
        x={-232}
        y={134}
        width={220}
        height={30}
        size={20}
        ink={SNOW}
        outline={words.outline}
        text={t('shop.timeLimit')}
      />
    </Box>
  );
});
