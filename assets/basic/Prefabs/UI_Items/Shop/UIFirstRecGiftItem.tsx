/*
 * Lays out one day's gift card for UIFirstRecGiftItem, with the halo and the slanted pill as
 * siblings of the content, so that they can be switched apart from it.
 */
import { SNOW, tones } from '@art/palette';
import { Box, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIFirstRecGiftItem } from '@game/ui/UIShop/UIFirstRecGiftItem';
import { Goods, HeroCard, Part } from '../../kit';

const WIDTH = 198;
const HEIGHT = 400;

/**
 * The hero card's centre at y 22 lies within the first goods slot, which covers 62 ± 59, or 3 to
 * 121, so the two would be drawn over one another if shown together.
 */
export default prefab(UIFirstRecGiftItem, (day) => (
  <Box name="UIFirstRecGiftItem" width={WIDTH} height={HEIGHT}>
    <Part of="halo" width={WIDTH} height={HEIGHT} bindNode={[day, 'm_litNode']} />
    <Box name="content" bind={[day, 'm_content']}>
      <Part of="card" width={WIDTH} height={HEIGHT} />
      <Part of="ribbon_cinnabar" y={HEIGHT / 2 - 30} width={150} scale={0.9}>
        <Text
          y={3}
          width={140}
          height={44}
          size={29}
          ink={SNOW}
          outline={{ color: tones.cinnabar.deep, width: 3 }}
          bind={[day, 'm_titleLabel']}
        />
      </Part>
      <HeroCard y={22} bind={[day, 'm_heroItem']} />
      <Goods y={62} size={118} bind={[day.m_goods, 0]} />
      <Goods y={-98} size={118} bind={[day.m_goods, 1]} />
    </Box>
    <Part of="pill" width={130} height={46} angle={-9} bindNode={[day, 'm_receivedNode']}>
      <Text width={116} height={38} size={26} ink={SNOW} text={t('limitGift.received')} />
    </Part>
  </Box>
));
