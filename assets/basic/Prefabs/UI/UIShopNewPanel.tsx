/*
 * Builds the shop page with its two panes, a market of fixed rows and a pavilion of five tabbed
 * pages. Each page is a column component, and the lists and the chest stall are entered in its
 * rows while the tree is built, which is how the column reaches them later. Lists get a function
 * for their offers instead of the offers themselves, so they can ask again when the stock changes.
 * The window holds the two panes and the upper tabs, and the pavilion holds its pages and its own
 * tabs.
 */
import { ConfigType } from '@content/ConfigType';
import { Box, Column, Grid, type Node, type Prefab, prefab } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { t } from '@game/Common/i18n';
import { fundPayments } from '@game/deeds/claims';
import { giftsOnSale, yuanbaoOnSale } from '@game/deeds/purchases';
import { ShopColumn } from '@game/ui/UIShop/ShopColumn';
import { ShopList } from '@game/ui/UIShop/ShopList';
import type { UIShopItemBase } from '@game/ui/UIShop/UIShopItemBase';
import { UIShopMarket } from '@game/ui/UIShop/UIShopMarket';
import { UIShopNewPanel } from '@game/ui/UIShop/UIShopNewPanel';
import { UIShopZhenBao } from '@game/ui/UIShop/UIShopZhenBao';
import { Heading, ShopPage, ShopRow, ShopRows, Tabs } from '../kit';
import shards from '../UI_Items/Shop/UIShopItem_ChipContainer';
import yuanbao from '../UI_Items/Shop/UIShopItem_DailyReward';
import resources from '../UI_Items/Shop/UIShopItem_DailyRewardContainer';
import gift from '../UI_Items/Shop/UIShopItem_GiftItem';
import monthCard from '../UI_Items/Shop/UIShopItem_MonthCard';
import recharge from '../UI_Items/Shop/UIShopItem_Recharge';
import community from '../UI_Items/Shop/UIShopItem_ShareItem';
import chests from '../UI_Items/Shop/UIShopItem_TreasureContainer';
import vipProgress from '../UI_Items/Shop/UIShopTreasureItem_VIP';
import fund from '../UI_Items/Shop/UIShopZhenBaoGrowth';
import payment from '../UI_Items/Shop/UIVipGrowthItem';

const WIDTH = 714;
/** The upper tabs hang below the plate with the town's income. */
const TABS_HEIGHT = 134;
/**
 * Counted from the pavilion's top, which already lies below the upper tabs, so a page there starts
 * 134 + 104 = 238 down.
 */
const PAGE_TABS_HEIGHT = 104;

/**
 * The keys of an object are strings, so the ids are turned back into numbers. Without a sheet the
 * list is empty.
 */
const cardsOnSale = () =>
  Object.keys(ConfigManager.Instance.GetConfigSheetByType(ConfigType.MonthlyCard) ?? {}).map(Number);

/** As many items as a table has rows. */
function Items<Data extends string | number>({
  column,
  of,
  offers,
  columns = 1,
  title,
}: {
  column: ShopColumn;
  of: Prefab<UIShopItemBase<Data>>;
  /**
   * Handed on uncalled; the list decides when to read it.
   */
  offers: () => Data[];
  /**
   * One column makes a plain list; the recharge offers use three.
   */
  columns?: number;
  title?: string;
}): Node {
  // Made by hand because the column, the node and the grid's binding all need the same instance.
  const items = new ShopList<Data>();
  items.m_itemPrefab = of;
  items.offers = offers;
  // Without this the list would be on the page, but its column would not know of it.
  column.rows.push(items);
  return (
    <Column name="items" width={WIDTH} gap={12} has={[items]}>
      {title && <Heading width={WIDTH} text={title} />}
      <Grid name="grid" width={WIDTH} columns={columns} gap={15} bind={[items, 'm_Layout']} />
    </Column>
  );
}

function Market({ column }: { column: UIShopMarket }): Node {
  // Made here and not through ShopRow, because the market also needs the stall itself in
  // TreasureContainer. The node then goes into the rows by hand, and so does the entry in
  // column.rows.
  const stall = chests.make();
  column.TreasureContainer = stall;
  column.rows.push(stall);
  return (
    <ShopRows column={column} top={TABS_HEIGHT}>
      {stall.node}
      <ShopRow column={column} of={yuanbao} />
      <ShopRow column={column} of={resources} />
      <ShopRow column={column} of={shards} />
      <ShopRow column={column} of={community} />
    </ShopRows>
  );
}

/** A page with gift packs of some types. */
function Gifts({ column, types }: { column: ShopColumn; types: [type: number, title: string][] }): Node {
  // A pair such as [4, 'cheapGift1'] becomes a list of giftsOnSale(4) under the heading
  // shop.cheapGift1. The titles are parts of translation keys, so their spelling must match the
  // keys.
  return (
    <ShopRows column={column} top={PAGE_TABS_HEIGHT} padding={12}>
      {types.map(([type, title]) => (
        <Items column={column} of={gift} offers={() => giftsOnSale(type)} title={t(`shop.${title}`)} />
      ))}
    </ShopRows>
  );
}

/**
 * The order is a contract: the columns, their names in Pavilion, pane.pages and the tabs are
 * matched by place. A new key also needs a name and a page at the same position.
 */
const TABS = ['vipLabel', 'monthLabel', 'growthLabel', 'cheapLabel', 'timeLabel'];

function Pavilion({ pane }: { pane: UIShopZhenBao }): Node {
  const columns = TABS.map(() => new ShopColumn());
  const [gold, cards, growth, cheap, limited] = columns;
  // Page i belongs to tab i, since both come from TABS; 'growthLabel' at 2 goes with the growth
  // column.
  pane.pages.push(...columns);
  const page = { top: PAGE_TABS_HEIGHT, padding: 12 };
  return (
    <Box name="pavilion" edges={{ left: 0, right: 0, top: TABS_HEIGHT, bottom: 0 }} has={[pane]}>
      <ShopRows column={gold} {...page}>
        <ShopRow column={gold} of={vipProgress} />
        <Items column={gold} of={recharge} offers={yuanbaoOnSale} columns={3} />
      </ShopRows>
      <ShopRows column={cards} {...page}>
        <Items column={cards} of={monthCard} offers={cardsOnSale} />
      </ShopRows>
      <ShopRows column={growth} {...page}>
        <ShopRow column={growth} of={fund} />
        <Items column={growth} of={payment} offers={fundPayments} />
      </ShopRows>
      <Gifts
        column={cheap}
        types={[
          [4, 'cheapGift1'],
          [5, 'cheapGift2'],
        ]}
      />
      <Gifts
        column={limited}
        types={[
          [1, 'dailyGift'],
          [2, 'weekGift'],
          [3, 'mouthGift'],
        ]}
      />
      <Tabs
        edges={{ top: 8, middleX: 0 }}
        width={722}
        items={TABS.map((key) => ({ text: t(`shop.${key}`) }))}
        bind={[pane, 'm_tabs']}
      />
    </Box>
  );
}

export default prefab(UIShopNewPanel, (ui) => {
  // Both panes must be set before the tree is built, as Market and Pavilion read them from ui and
  // attach to them.
  ui.Market = new UIShopMarket();
  ui.Zhenbaoge = new UIShopZhenBao();
  return (
    <ShopPage name="UIShopNewPanel">
      <Market column={ui.Market} />
      <Pavilion pane={ui.Zhenbaoge} />
      <Tabs
        edges={{ top: 36, middleX: 0 }}
        width={722}
        items={[
          { text: t('shop.zbgLabel'), icon: 'main:ingot' },
          { text: t('shop.caLabel'), icon: 'main:shop' },
        ]}
        bind={[ui, 'm_tabs']}
      />
    </ShopPage>
  );
});
