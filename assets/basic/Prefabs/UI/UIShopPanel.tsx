/*
 * Builds a shop of a single page without tabs: the VIP row, the chest stall, and the daily and
 * resource rows in one market column. The window reaches the page through ui.Market.
 */
import { Box, prefab } from '@engine';
import { UIShopMarket } from '@game/ui/UIShop/UIShopMarket';
import { UIShopPanel } from '@game/ui/UIShop/UIShopPanel';
import { ShopPage, ShopRow, ShopRows } from '../kit';
import yuanbao from '../UI_Items/Shop/UIShopItem_DailyReward';
import resources from '../UI_Items/Shop/UIShopItem_DailyRewardContainer';
import chests from '../UI_Items/Shop/UIShopItem_TreasureContainer';
import vip from '../UI_Items/Shop/UIShopItem_VIP';

export default prefab(UIShopPanel, (ui) => {
  const column = new UIShopMarket();
  ui.Market = column;
  // The stall is entered three times: as the market's TreasureContainer, among its rows, and with
  // its node in the tree. All three must be the same instance for the market to drive what is
  // shown.
  const stall = chests.make();
  column.TreasureContainer = stall;
  column.rows.push(stall);
  return (
    <ShopPage name="UIShopPanel">
      <ShopRows column={column}>
        {/* The plate with the town's income hangs into the page. */}
        <Box name="lintel" height={32} />
        <ShopRow column={column} of={vip} />
        {stall.node}
        <ShopRow column={column} of={yuanbao} />
        <ShopRow column={column} of={resources} />
      </ShopRows>
    </ShopPage>
  );
});
