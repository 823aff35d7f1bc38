import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { type Stored, storedCounts } from '@game/Common/stored';
import { saved } from '../saved';
import { BaseData } from './BaseData';

/** The backpack: keys, fragments, chips and whatever else is counted by the piece. */
export class SaveData_Item extends BaseData {
  private m_itemList = saved('itemList', storedCounts);
  /** Everything that was ever received, even if it is spent. */
  private m_itemTotalList = saved('itemTotalList', storedCounts);

  protected override PackData(body: Stored): void {
    body.Key_SaveDate = clock.now();
  }

  AddAItem(itemId: string, count: number): void {
    if (itemId && count > 0) {
      this.m_itemTotalList[itemId] = this.GetItemTotalNum(itemId) + count;
      this.setCount(itemId, this.GetItemNum(itemId) + count, true);
    } else {
      console.error('添加物品失败，检查id和数量是否合法');
    }
    this.SaveData();
  }

  /** Removes items; when there are fewer, all of them. */
  ReduceItem(itemId: string, count: number): void {
    if (itemId && count > 0) this.setCount(itemId, Math.max(this.GetItemNum(itemId) - count, 0), false);
    else console.error('减少物品失败，检查id和数量是否合法');
    this.SaveData();
  }

  GetItemNum(itemId: string | number): number {
    return this.m_itemList[itemId] ?? 0;
  }

  GetItemTotalNum(itemId: string | number): number {
    return this.m_itemTotalList[itemId] ?? 0;
  }

  /** All that the backpack holds, by item. */
  GetItemMap(): Readonly<Record<string, number>> {
    return this.m_itemList;
  }

  private setCount(itemId: string, itemNum: number, IsAdd: boolean): void {
    this.m_itemList[itemId] = itemNum;
    EventDispacher.Instance.Dispach(GEvent.UpdateItem, { itemId, itemNum, IsAdd });
  }
}
