/*
 * Sets two chest cards side by side under a stall picture and binds them to GoldBox and
 * SupremeBox.
 */
import { Box, Picture, prefab, Use } from '@engine';
import { t } from '@game/Common/i18n';
import { UIShopItem_TreasureContainer } from '@game/ui/UIShop/UIShopItem_TreasureContainer';
import { Plaque } from '../../kit';
import gold from './UIShopItem_Treasure1';
import supreme from './UIShopItem_Treasure2';

/**
 * The top is at 283 and the cards at 283 - 421 = -138. Their upper edge, -7, just overlaps the
 * stall's lower edge at -13, and the chests, 206 higher, stand at 68 in front of it.
 */
const HEIGHT = 566;

export default prefab(UIShopItem_TreasureContainer, (stall) => (
  <Box name="UIShopItem_TreasureContainer" width={750} height={HEIGHT}>
    <Picture name="stall" anchor={[0.5, 1]} y={HEIGHT / 2} width={750} height={296} frame="Textures/shop/stall" />
    <Plaque y={HEIGHT / 2 - 62} width={260} text={t('Extra.dropChest')} />
    <Use prefab={gold} x={-182} y={HEIGHT / 2 - 421} bind={[stall, 'GoldBox']} />
    <Use prefab={supreme} x={182} y={HEIGHT / 2 - 421} bind={[stall, 'SupremeBox']} />
  </Box>
));
