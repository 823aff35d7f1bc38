/*
 * Lays out the guest's VIP standing, with level, score and next level above a meter and a button.
 * The meter hands its bar and its text to two fields, m_progress and m_progressLabel. Apart from
 * the button's text, the wording comes from UIShopTreasureItem_VIP.
 */
import { SNOW, tones } from '@art/palette';
import { Box, Picture, prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopTreasureItem_VIP } from '@game/ui/UIShop/UIShopTreasureItem_VIP';
import { Action, Meter, onPicture } from '../../kit';

const WIDTH = 714;
/**
 * Carries ink as well as outline, for the level and the score. The next level takes snow and the
 * onPicture outline instead. The score ends at x 36 and the next level starts at 42, so they read
 * as one line.
 */
const onPlum = { ink: tones.gold.hi, outline: { color: tones.plum.deep, width: 3 } };

/** The magistrate bows to every guest, and deeper to those who come often. */
export default prefab(UIShopTreasureItem_VIP, (item) => (
  <Box name="UIShopTreasureItem_VIP" width={WIDTH} height={236}>
    <Picture name="guest" width={WIDTH} height={236} frame="Textures/shop/vip_ground" />
    <Picture x={-300} y={66} width={72} height={72} frame="main:crown" />
    <Text x={-240} y={68} width={52} height={54} size={42} {...onPlum} bind={[item, 'm_lvLabel']} />
    <Text
      anchor={[1, 0.5]}
      x={36}
      y={68}
      width={236}
      height={60}
      size={22}
      align="right"
      {...onPlum}
      bind={[item, 'm_scoreLabel']}
    />
    <Text
      anchor={[0, 0.5]}
      x={42}
      y={68}
      width={84}
      height={40}
      size={30}
      align="left"
      ink={SNOW}
      outline={onPicture.outline}
      bind={[item, 'm_nextLvLabel']}
    />
    <Meter x={-110} y={14} width={440} tone="gold" bind={[item, 'm_progress']} bindText={[item, 'm_progressLabel']} />
    <Action kind="second" size="S" x={-110} y={-56} width={260} text={t('Extra.checkViP')} bind={[item, 'm_vipBtn']} />
  </Box>
));
