/*
 * Lays out the daily ingot offer as one strip, with a fixed icon, texts in the middle and a video
 * button that UIShopItem_DailyReward receives as m_adBtn.
 */
import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_DailyReward } from '@game/ui/UIShop/UIShopItem_DailyReward';
import { Action, GOOD, Goods, Part, QUIET } from '../../kit';

const WIDTH = 714;
/**
 * Left edge of the texts: -357 + 138 = -219, which is 18 past the icon's right side at -237.
 */
const LEFT = -WIDTH / 2 + 138;
/**
 * Right edge of the texts: 357 - 204 = 153, 14 short of the button. From LEFT that gives 372, so
 * the two texts of 180 on the top line fit side by side.
 */
const RIGHT = WIDTH / 2 - 204;

export default prefab(UIShopItem_DailyReward, (offer) => (
  <Part of="slip_gold" name="UIShopItem_DailyReward" width={WIDTH} height={110}>
    <Goods x={-WIDTH / 2 + 78} size={84} icon="main:ico_ingot_02" frame="common:fra_bag_03" />
    <Text
      anchor={[0, 0.5]}
      x={LEFT}
      y={32}
      width={180}
      height={34}
      size={27}
      align="left"
      text={t('Extra.yuanbaoGet')}
    />
    <Text
      anchor={[1, 0.5]}
      x={RIGHT}
      y={32}
      width={180}
      height={32}
      size={22}
      align="right"
      bind={[offer, 'm_lastTimesLabel']}
    />
    <Text
      anchor={[0, 0.5]}
      x={LEFT}
      y={2}
      width={RIGHT - LEFT}
      height={28}
      size={21}
      align="left"
      ink={GOOD}
      bind={[offer, 'm_numLabel']}
    />
    <Text
      anchor={[0, 0.5]}
      x={LEFT}
      y={-27}
      width={RIGHT - LEFT}
      height={26}
      size={23}
      align="left"
      ink={QUIET}
      bind={[offer, 'm_dailyTimesLabel']}
    />
    <Action kind="video" size="S" x={WIDTH / 2 - 104} width={172} bind={[offer, 'm_adBtn']} />
  </Part>
));
