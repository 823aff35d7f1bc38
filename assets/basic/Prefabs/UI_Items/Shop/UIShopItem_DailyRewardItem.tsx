/*
 * Lays out one daily reward card, with a dark panel and clock that can cover its middle until the
 * next free reward.
 */
import { prefab, Text } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_DailyRewardItem } from '@game/ui/UIShop/UIShopItem_DailyRewardItem';
import { Action, GOOD, Goods, onPicture, Part, Price, QUIET } from '../../kit';

const WIDTH = 228;
const HEIGHT = 250;

/**
 * The panel starts hidden and follows the goods and counts, so it is drawn over them. It reaches
 * from y -35 to 83, which leaves the name, from 86 up, and the button at -78 uncovered.
 */
export default prefab(UIShopItem_DailyRewardItem, (offer) => (
  <Part of="card" name="UIShopItem_DailyRewardItem" width={WIDTH} height={HEIGHT}>
    <Text y={103} width={WIDTH - 24} height={34} size={26} bind={[offer, 'm_nameLabel']} />
    <Goods x={-62} y={53} size={70} frame="common:fra_bag_02" bind={[offer, 'm_tile']} />
    <Text x={44} y={53} width={124} height={62} size={23} lineHeight={28} ink={GOOD} bind={[offer, 'm_numLabel']} />
    <Text y={9} width={WIDTH - 24} height={28} size={22} bind={[offer, 'm_lastTimesLabel']} />
    <Text y={-18} width={WIDTH - 16} height={28} size={23} ink={QUIET} bind={[offer, 'm_dailyTimesLabel']} />
    <Part of="panel_dark" y={24} width={WIDTH - 18} height={118} active={false} bindNode={[offer, 'm_maskNode']}>
      <Text y={28} width={WIDTH - 40} height={30} size={22} ink="#ecd6a8" text={t('Extra.nextFreeGet')} />
      <Price y={-20} icon="main:clock" size={27} letters={onPicture} bind={[offer, 'm_time']} />
    </Part>
    <Action size="S" y={-78} width={WIDTH - 24} bind={[offer, 'm_button']} />
  </Part>
));
