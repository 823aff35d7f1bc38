/*
 * Lays out the community section as a heading and two rows, whose labels and buttons are bound to
 * separate fields of UIShopItem_ShareItem.
 */
import { Box, Picture, prefab, Text } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import { t } from '@game/Common/i18n';
import { UIShopItem_ShareItem } from '@game/ui/UIShop/UIShopItem_ShareItem';
import { Action, Heading, Part } from '../../kit';

/**
 * Worked out once, when the module loads, so a value set in AppUtils later does not change it. One
 * of the two is enough, and it affects the heading alone: both rows are built either way.
 */
const hasPage = Boolean(AppUtils.FacebookPage || AppUtils.DiscordInvite);
const WIDTH = 714;
const HEIGHT = 282;
/**
 * The const assertion keeps label and button as literal field names for bind, where they would
 * otherwise widen to string.
 */
const places = [
  { icon: 'main:talk', label: 'm_fbLabel', button: 'm_fbBtn' },
  { icon: 'main:horn', label: 'm_dcLabel', button: 'm_dcBtn' },
] as const;

export default prefab(UIShopItem_ShareItem, (row) => (
  <Box name="UIShopItem_ShareItem" width={WIDTH} height={HEIGHT}>
    <Heading y={HEIGHT / 2 - 22} width={WIDTH} text={t(hasPage ? 'shop.joinCommunity' : 'caption.neighbours')} />
    {places.map(({ icon, label, button }, index) => (
      <Part of="slip_indigo" y={38 - index * 114} width={WIDTH} height={102}>
        <Picture x={-286} width={72} height={72} frame={icon} />
        <Text anchor={[0, 0.5]} x={-232} width={370} height={44} size={27} align="left" bind={[row, label]} />
        <Action kind="claim" size="S" x={252} width={172} text={t('shop.free')} bind={[row, button]} />
      </Part>
    ))}
  </Box>
));
