import { ConfigType } from '@content/ConfigType';
import { Box, Column, Grid, type Node, Picture, Plate, type Prefab, prefab, Scroll } from '@engine';
import { t } from '@game/Common/i18n';
import { ConfigManager } from '@game/Managers/ConfigManager';
import { MenuSafeArea } from '@game/ui/common/MenuSafeArea';
import { giftsOfType } from '@game/ui/UIShop/giftPacks';
import { ShopColumn } from '@game/ui/UIShop/ShopColumn';
import { ShopList } from '@game/ui/UIShop/ShopList';
import type { UIShopItemBase } from '@game/ui/UIShop/UIShopItemBase';
import { UIShopMarket } from '@game/ui/UIShop/UIShopMarket';
import { UIShopNewPanel } from '@game/ui/UIShop/UIShopNewPanel';
import { UIShopZhenBao } from '@game/ui/UIShop/UIShopZhenBao';
import { Heading, Tabs } from '../kit';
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
const everywhere = { left: 0, right: 0, top: 0, bottom: 0 };

const idsOf = (sheet: ConfigType) => () => Object.keys(ConfigManager.Instance.GetConfigSheetByType(sheet) ?? {});

/** Rows below each other; the first of them may fill the page's width. */
function page(column: ShopColumn, rows: Node[], edges = everywhere): Node {
  return (
    <Scroll name="page" edges={edges} bind={[column, 'ScrollView']} has={[column]}>
      <Column name="rows" anchor={[0.5, 1]} width={750} gap={14} padding={12}>
        {rows}
      </Column>
    </Scroll>
  );
}

/** A row that is a copy of a prefab. */
function row(column: ShopColumn, prefab: Prefab<UIShopItemBase>): Node {
  const item = prefab.make();
  column.rows.push(item);
  return item.node;
}

/** As many items as a table has rows. */
function list<Data extends string | number>(
  column: ShopColumn,
  item: Prefab<UIShopItemBase<Data>>,
  offers: () => Data[],
  { columns = 1, title }: { columns?: number; title?: string } = {},
): Node {
  const items = new ShopList<Data>();
  items.m_itemPrefab = item;
  items.offers = offers;
  column.rows.push(items);
  return (
    <Column name="list" width={WIDTH} gap={12} has={[items]}>
      {title && <Heading width={WIDTH} text={title} />}
      <Grid name="items" width={WIDTH} columns={columns} gap={15} bind={[items, 'm_Layout']} />
    </Column>
  );
}

function market(column: UIShopMarket): Node {
  const stall = chests.make();
  column.TreasureContainer = stall;
  column.rows.push(stall);
  const rows = [yuanbao, resources, shards, community].map((each) => row(column, each));
  return (
    <Scroll name="market" edges={{ ...everywhere, top: TABS_HEIGHT }} bind={[column, 'ScrollView']} has={[column]}>
      <Column name="rows" anchor={[0.5, 1]} width={750} gap={14}>
        {[stall.node, ...rows, <Box name="foot" height={10} />]}
      </Column>
    </Scroll>
  );
}

const TABS = ['vipLabel', 'monthLabel', 'growthLabel', 'cheapLabel', 'timeLabel'];
const gifts = (column: ShopColumn, type: number, title: string) =>
  list(column, gift, () => giftsOfType(type), { title: t(`shop.${title}`) });

function pavilion(pane: UIShopZhenBao): Node {
  const columns = TABS.map(() => new ShopColumn());
  const [gold, cards, growth, cheap, limited] = columns;
  pane.pages.push(...columns);
  const edges = { ...everywhere, top: 104 };
  return (
    <Box name="pavilion" edges={{ ...everywhere, top: TABS_HEIGHT }} has={[pane]}>
      {page(
        gold,
        [row(gold, vipProgress), list(gold, recharge, idsOf(ConfigType.ShopRecharge), { columns: 3 })],
        edges,
      )}
      {page(cards, [list(cards, monthCard, () => idsOf(ConfigType.MonthlyCard)().map(Number))], edges)}
      {page(growth, [row(growth, fund), list(growth, payment, idsOf(ConfigType.GrowthTask))], edges)}
      {page(cheap, [gifts(cheap, 4, 'cheapGift1'), gifts(cheap, 5, 'cheapGift2')], edges)}
      {page(
        limited,
        [gifts(limited, 1, 'dailyGift'), gifts(limited, 2, 'weekGift'), gifts(limited, 3, 'mouthGift')],
        edges,
      )}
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
  ui.Market = new UIShopMarket();
  ui.Zhenbaoge = new UIShopZhenBao();
  return (
    <Box name="UIShopNewPanel" width={750} height={1334} blocks>
      <Plate fill="#e6d0a6" edges={everywhere} />
      <Picture frame="Textures/shop/ground" width={750} height={1200} edges={{ left: 0, right: 0, top: 0 }} />
      <Box name="safe" edges={{}} has={[new MenuSafeArea()]}>
        <Box name="room" edges={{ left: 0, right: 0, top: 84, bottom: 126 }}>
          {market(ui.Market)}
          {pavilion(ui.Zhenbaoge)}
          <Tabs
            edges={{ top: 36, middleX: 0 }}
            width={722}
            items={[
              { text: t('shop.zbgLabel'), icon: 'main:ingot' },
              { text: t('shop.caLabel'), icon: 'main:shop' },
            ]}
            bind={[ui, 'm_tabs']}
          />
        </Box>
      </Box>
    </Box>
  );
});
