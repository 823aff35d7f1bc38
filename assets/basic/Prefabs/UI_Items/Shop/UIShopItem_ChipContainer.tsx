/*
 * Lays out the chip shop section with a heading, a refresh button and an empty grid, and hands the
 * component the item prefab and the list of offers.
 */
import { ConfigType } from '@content/ConfigType';
import { Box, Grid, prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { UIShopItem_ChipContainer } from '@game/ui/UIShop/UIShopItem_ChipContainer';
import { Action, Heading } from '../../kit';
import item from './UIShopItem_ChipItem';

/**
 * Three items of 228 and two gaps of 15 fill this exactly: 684 + 30 = 714.
 */
const WIDTH = 714;
const HEIGHT = 624;

export default prefab(UIShopItem_ChipContainer, (section) => {
  section.m_itemPrefab = item;
  // The sheet is read when offers is called, not when the section is built; a missing sheet gives
  // an empty list, where Object.keys would otherwise throw.
  section.offers = () => Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.ShopFragment) ?? {});
  return (
    <Box name="UIShopItem_ChipContainer" width={WIDTH} height={HEIGHT}>
      <Heading y={HEIGHT / 2 - 42} width={WIDTH} text={t('Extra.chipShop')} />
      <Action
        kind="second"
        size="S"
        icon="main:refresh"
        x={WIDTH / 2 - 76}
        y={HEIGHT / 2 - 40}
        width={152}
        bind={[section, 'm_refreshBtn']}
      />
      <Grid
        name="offers"
        anchor={[0.5, 1]}
        y={HEIGHT / 2 - 92}
        width={WIDTH}
        columns={3}
        gap={15}
        bind={[section, 'm_Layout']}
      />
    </Box>
  );
});
