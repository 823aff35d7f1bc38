/*
 * Shows the owned goods of one tab as a grid of cells and opens a detail window for the one that
 * is clicked. `Show` and a change of tab both go through `open`, which remembers the tab, refills
 * the grid and animates the new cells. A change of the goods or of the screen size calls `fill`
 * alone, which relies on the remembered tab. Each refill destroys the old cells and builds new
 * ones, so no cell may be kept across it.
 */
import type { TabBar } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { COMPANY_SHARDS, ItemGoodsType } from '@content/kinds/goods';
import { Button, backOut, director, type Layout, type Node, type Prefab, run, scaleTo, sequence, wait } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { BackpackTagType, UIType, WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { UIManager } from '@game/Managers/UIManager';
import { UIBase } from '../common/UIBase';
import type { UIBackpackItem } from './UIBackpackItem';

const keys = [ItemGoodsType.GoldKey, ItemGoodsType.SilverKey];
/**
 * This list serves twice: it is the content of the fragments tab, and it decides which detail
 * window a click opens.
 */
const heroShards = [
  ItemGoodsType.HeroFragments_Yellow,
  ItemGoodsType.HeroFragments_purple,
  ItemGoodsType.RareChip,
  ItemGoodsType.EpicChip,
  ItemGoodsType.LegendChip,
];

/** What lies under each tab. Anything else that the player owns is shown elsewhere. */
const GOODS: Partial<Record<BackpackTagType, readonly ItemGoodsType[]>> = {
  [BackpackTagType.All]: [...keys, ...heroShards, ItemGoodsType.Fragment_All, ...COMPANY_SHARDS],
  [BackpackTagType.HeroFragments]: heroShards,
  [BackpackTagType.Resource]: keys,
};

/** The tabs in their order. */
const BACKPACK_TABS = [BackpackTagType.All, BackpackTagType.HeroFragments, BackpackTagType.Resource];

/** The bag has a row of places for each stretch of the screen's height, so that it fills the page. */
const HEIGHT_OF_A_ROW = 200;
const COLUMNS = 5;

/** The page with everything that the player carries: keys, fragments and shards. */
export class UIBackpackPanel extends UIBase<{ BackpackTagType?: BackpackTagType }> {
  override UIType = UIType.Normal;

  m_tabs!: TabBar;
  m_grid!: Layout;
  m_emptyNode!: Node;
  m_itemPrefab!: Prefab<UIBackpackItem>;

  private m_CurBackpackTagType = BackpackTagType.None;

  override onLoad(): void {
    this.m_tabs.onChoose = (index) => this.OnClickTag(BACKPACK_TABS[index]);
    // Refills the tab that is open, without the entrance animation, which belongs to `open`.
    EventDispacher.Instance.Register(GEvent.UpdateBackpack, () => this.fill(), this);
    director.events.on('resized', this.fill, this);
  }

  override onDestroy(): void {
    // The same function and target as in `onLoad`, since the listener is found by both.
    director.events.off('resized', this.fill, this);
  }

  override Show(data?: { BackpackTagType?: BackpackTagType }): void {
    // Calls `open` directly, because `OnClickTag` would skip the refill when the page is shown
    // again with the same tab.
    this.open(data?.BackpackTagType ?? BackpackTagType.All);
    super.Show(data);
  }

  private OnClickTag(tag: BackpackTagType): void {
    if (tag !== this.m_CurBackpackTagType) this.open(tag);
  }

  private open(tag: BackpackTagType): void {
    // Has to be set before `fill`, which reads the tab from here.
    this.m_CurBackpackTagType = tag;
    DataStatisticsManager.Instance.OpenBackpack(tag);
    // A tag without a tab gives -1, which becomes the first tab.
    this.m_tabs.index = Math.max(BACKPACK_TABS.indexOf(tag), 0);
    this.fill().forEach(({ m_tile: { node } }, index) => {
      node.scale = 0.4;
      // The cells pop up one after the other: the one at index 10 waits 0.15 seconds, and from
      // index 27 on the wait stays at 0.4, so a full bag isn't slow to appear.
      run(node, sequence(wait(Math.min(index * 0.015, 0.4)), scaleTo(0.2, 1, backOut)));
    });
  }

  /** Puts everything of the open tab into the bag, in the order of the ids. */
  private fill(): UIBackpackItem[] {
    const grid = this.m_grid.node;
    grid.destroyAllChildren();
    const goods = this.goodsOf(this.m_CurBackpackTagType);
    const cells = goods.map((ItemID) => {
      const cell = this.addCell();
      cell.Init({ ItemID });
      // Only cells with goods get a button; free places don't answer to a click.
      cell.node.addComponent(Button).onClick(() => this.OnClickUIBackpackItem(cell));
      return cell;
    });
    this.m_emptyNode.active = !cells.length;
    // An empty tab shows the empty node alone, without a grid of free places.
    if (cells.length) this.addFreePlaces(cells.length);
    this.m_grid.layoutNow();
    // Free places are left out, so `open` animates only the goods.
    return cells;
  }

  private goodsOf(tag: BackpackTagType): string[] {
    const shown = GOODS[tag] ?? [];
    const owned = Object.entries(GameDataManager.Instance.GetDataByType(SaveDataType.Item).GetItemMap()).filter(
      ([id, count]) => {
        const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, id);
        // Drops goods that are used up and ids that have no row in the item sheet.
        return count > 0 && item && shown.includes(item.Type);
      },
    );
    // The ids are object keys and thus texts; compared as such, "10" would come before "9".
    return owned.map(([id]) => id).sort((one, other) => Number(one) - Number(other));
  }

  private addFreePlaces(taken: number): void {
    // Fills the screen, or more if the goods need it. At a height of 1334 that is 6 rows or 30
    // places: 12 goods leave 18 free, while 32 goods need a seventh row and leave 3.
    const rows = Math.max(Math.floor(director.visibleHeight / HEIGHT_OF_A_ROW), Math.ceil(taken / COLUMNS));
    for (let place = taken; place < rows * COLUMNS; place++) this.addCell();
  }

  private addCell(): UIBackpackItem {
    const cell = this.m_itemPrefab.make();
    this.m_grid.node.addChild(cell.node);
    return cell;
  }

  private OnClickUIBackpackItem({ ItemID, ItemType }: UIBackpackItem): void {
    // Fragments and company shards open the fragments dialog, anything else the plain resource
    // dialog.
    const isExchanged = heroShards.includes(ItemType) || COMPANY_SHARDS.includes(ItemType);
    UIManager.Instance.ShowWindow(isExchanged ? WindowID.UIFragmentsInfoDialog : WindowID.UIResourceInfoDialog, {
      ItemID,
    });
  }
}
