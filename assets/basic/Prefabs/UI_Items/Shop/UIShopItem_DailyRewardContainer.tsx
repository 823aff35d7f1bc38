/*
 * Lays out the daily resources section, a heading with a note at its right and three reward items
 * bound to section.m_items from left to right.
 */
import { Box, prefab, Text, Use } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_DailyRewardContainer } from '@game/ui/UIShop/UIShopItem_DailyRewardContainer';
import { Heading, QUIET } from '../../kit';
import item from './UIShopItem_DailyRewardItem';

const WIDTH = 714;
const HEIGHT = 300;

export default prefab(UIShopItem_DailyRewardContainer, (section) => {
  // Set before the markup, which reads it for the items' x: -243, 0 and 243. With items 228 wide
  // the gaps are 15 and the outer edges meet ±357, half of WIDTH.
  section.m_step = 243;
  return (
    <Box name="UIShopItem_DailyRewardContainer" width={WIDTH} height={HEIGHT}>
      <Heading y={HEIGHT / 2 - 20} width={WIDTH} text={t('Extra.dailyResources')} />
      <Text
        anchor={[1, 0.5]}
        x={WIDTH / 2}
        y={HEIGHT / 2 - 20}
        width={260}
        height={32}
        size={22}
        align="right"
        ink={QUIET}
        text={t('Extra.todayOdds')}
      />
      {[0, 1, 2].map((index) => (
        <Use prefab={item} x={(index - 1) * section.m_step} y={-25} bind={[section.m_items, index]} />
      ))}
    </Box>
  );
});
