/*
 * Lays out a month card on a full-size picture. The picture gets no frame here, so it has to come
 * from UIShopItem_MonthCard through m_ground. The badge at the upper left has a fixed text and is
 * switched as a whole through m_honoerGuestNode.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_MonthCard } from '@game/ui/UIShop/UIShopItem_MonthCard';
import { Action, Goods, onPicture, Part, Price, TITLE_FONT } from '../../kit';

const WIDTH = 714;
const HEIGHT = 330;
/**
 * Left edge shared by title, caption and goods, which keeps them off the left part of the picture.
 * The first goods slot is 104 wide and centred at -76 + 52 = -24, so its side falls on -76 too;
 * the others follow at 98 and 220.
 */
const LEFT = -76;

export default prefab(UIShopItem_MonthCard, (card) => (
  <Box name="UIShopItem_MonthCard" width={WIDTH} height={HEIGHT}>
    <Picture name="ground" width={WIDTH} height={HEIGHT} bind={[card, 'm_ground']} />
    <Text
      anchor={[0, 0.5]}
      x={LEFT}
      y={122}
      width={270}
      height={52}
      size={38}
      align="left"
      font={TITLE_FONT}
      ink={tones.gold.hi}
      outline={{ color: tones.lacquer.deep, width: 4 }}
      bind={[card, 'm_titleLabel']}
    />
    <Price x={272} y={122} size={27} icon="main:ico_vip_03" letters={onPicture} bind={[card, 'm_points']} />
    <Text
      anchor={[0, 0.5]}
      x={LEFT}
      y={80}
      width={180}
      height={32}
      size={23}
      align="left"
      ink={SNOW}
      outline={onPicture.outline}
      text={t('shop.everyDayRec')}
    />
    <Text
      anchor={[1, 0.5]}
      x={330}
      y={80}
      width={250}
      height={32}
      size={22}
      align="right"
      ink={SNOW}
      outline={onPicture.outline}
      bind={[card, 'm_limitLabel']}
    />
    {[0, 1, 2].map((index) => (
      <Goods x={LEFT + 52 + index * 122} y={8} size={104} bind={[card.m_goods, index]} />
    ))}
    <Action x={142} y={-98} width={378} bind={[card, 'm_button']} />
    <Part of="burst_cinnabar" x={-292} y={104} angle={-8} bindNode={[card, 'm_honoerGuestNode']}>
      <Text width={70} height={56} size={23} lineHeight={25} ink={SNOW} text={t('shop.noAdLimitReward')} />
    </Part>
  </Box>
));
