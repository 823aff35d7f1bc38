import { Box, Column, type Node, Picture, Plate, prefab, Scroll, Use } from '@engine';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { UIShopMarket } from '@game/ui/UIShop/UIShopMarket';
import { UIShopNewPanel } from '@game/ui/UIShop/UIShopNewPanel';
import yuanbao from '../UI_Items/Shop/UIShopItem_DailyReward';
import resources from '../UI_Items/Shop/UIShopItem_DailyRewardContainer';
import chests from '../UI_Items/Shop/UIShopItem_TreasureContainer';

const everywhere = { left: 0, right: 0, top: 0, bottom: 0 };

function market(pane: UIShopMarket): Node {
  return (
    <Scroll name="market" edges={everywhere} bind={[pane, 'ScrollView']} has={[pane]}>
      <Column name="rows" anchor={[0.5, 1]} width={750} gap={14}>
        <Use prefab={chests} bind={[pane, 'TreasureContainer']} />
        <Use prefab={yuanbao} bind={[pane.rows, 1]} />
        <Use prefab={resources} bind={[pane.rows, 2]} />
      </Column>
    </Scroll>
  );
}

export default prefab(UIShopNewPanel, (ui) => {
  ui.Market = new UIShopMarket();
  const pane = market(ui.Market);
  ui.Market.rows[0] = ui.Market.TreasureContainer;
  return (
    <Box name="UIShopNewPanel" width={750} height={1334} blocks>
      <Plate fill="#e6d0a6" edges={everywhere} />
      <Picture frame="Textures/shop/ground" width={750} height={1200} edges={{ left: 0, right: 0, top: 0 }} />
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="room" edges={{ left: 0, right: 0, top: 84, bottom: 126 }}>
          {pane}
        </Box>
      </Box>
    </Box>
  );
});
