/*
 * Fills one cell of the backpack grid from an item id: picture, count and, for some types, a chip
 * mark. `Init` also keeps the id and type on the component, where the panel reads them when the
 * cell is clicked.
 */
import type { GoodsTile } from '@assets/basic/Prefabs/kit';
import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { Component, type Node, type Sprite } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { StringUtils } from '@game/Common/StringUtils';
import { shardsForOne } from '@game/deeds/recruits';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { showGoods } from '../common/goodsLooks';
import { chipMark } from './chipMarks';

export interface BackpackItemData {
  ItemID: string | number;
  /** Shows beside the count what so many exchanges cost. */
  showCost?: number;
}

/** A kind of goods as it lies in the backpack; without data it is an empty place. */
export class UIBackpackItem extends Component {
  m_emptyPlace!: Node;
  m_tile!: GoodsTile;
  m_chipIcon!: Sprite;

  ItemID: string | number = 0;
  ItemType = ItemGoodsType.None;

  Init(data?: BackpackItemData): void {
    if (!data) return;
    this.ItemID = data.ItemID;
    // Hidden before the early returns below, so that an item without a mark or without a row shows
    // no chip.
    this.m_chipIcon.node.active = false;
    const item = ConfigManager.Instance.GetConfigByType(ConfigType.Item, data.ItemID);
    // An id without a row leaves the type and the tile as they were, though `ItemID` is already
    // set.
    if (!item) return;
    this.ItemType = item.Type;
    this.m_emptyPlace.active = false;
    this.m_tile.node.active = true;
    showGoods(this.m_tile, data.ItemID, this.countText(data));
    const mark = chipMark(this.ItemType);
    if (!mark) return;
    this.m_chipIcon.node.active = true;
    this.m_chipIcon.picture = mark;
  }

  private countText({ ItemID, showCost = 0 }: BackpackItemData): string {
    const count = StringUtils.NumberFormatter(GameDataManager.Instance.GetItemNum(ItemID));
    if (showCost <= 0) return count;
    // If one exchange takes 20 shards, a `showCost` of 3 with 45 owned reads "45/60".
    return `${count}/${shardsForOne(ItemID) * showCost}`;
  }
}
