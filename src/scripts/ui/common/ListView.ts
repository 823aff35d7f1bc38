import { Component, type Node, type Prefab, type ScrollView, type TouchEvent } from '@engine';
import type { ListViewItem } from './ListViewItem';

export enum ListViewDir {
  /** Entries run downward. */
  Vertical = 1,
  /** Entries run to the right. */
  Horizontal = 2,
}

export interface ListViewOptions<Data, Item extends ListViewItem<Data>> {
  scrollview: ScrollView;
  /** A row; its size is the size of an entry. */
  item_tpl: Prefab<Item>;
  direction?: ListViewDir;
  /** Columns of a vertical list. */
  column?: number;
  /** Rows of a horizontal list. */
  row?: number;
  gap_x?: number;
  gap_y?: number;
  padding_left?: number;
  padding_right?: number;
  padding_top?: number;
  padding_bottom?: number;
  /** For rows of different sizes: how long an entry is in the list's direction. */
  item_length?: (data: Data) => number;
  /** The end of the list has come into view. */
  scroll_to_end_cb?: () => void;
  /** Jumps to the end when entries are added there. */
  auto_scrolling?: boolean;
}

/** An entry: its data, its place along the list, and the row that shows it while it is in view. */
interface Pack<Data, Item> {
  data: Data;
  start: number;
  length: number;
  item: Item | undefined;
  is_select: boolean;
}

/** A finger that moves less than this along the list has tapped. */
const TAP_DISTANCE = 3;

/**
 * A list that may be as long as it likes: only the entries in view have rows, and a row that leaves the view serves the
 * next entry that comes in. It lives on the scroll view that it fills, and ends with it.
 *
 * Across its direction the list stands in the middle of the scroll view.
 */
export class ListView<Data, Item extends ListViewItem<Data> = ListViewItem<Data>> extends Component {
  private options!: ListViewOptions<Data, Item>;
  private packs: Pack<Data, Item>[] = [];
  private readonly pool: Item[] = [];
  private itemWidth = 0;
  private itemHeight = 0;
  /** Entries side by side. */
  private lanes = 1;
  private start_index = -1;
  private stop_index = -1;
  private isDirty = false;
  private selected = -1;
  /** Where the list stood when it last found out what can be seen. */
  private renderedOffset = 0;
  private usualView = { width: 0, height: 0 };

  /** Takes a scroll view and fills it from now on; calling it again starts anew. */
  InitData(options: ListViewOptions<Data, Item>): void {
    this.empty();
    this.options = options;
    if (!this.node) options.scrollview.node.addComponent(this);
    this.lanes = (this.isVertical ? options.column : options.row) || 1;
    // One row tells how large all are; it becomes the first one to be used.
    const first = options.item_tpl.make();
    this.itemWidth = first.node.width;
    this.itemHeight = first.node.height;
    first.onInit(0);
    this.pool.push(first);
    const { scrollview } = options;
    scrollview.vertical = this.isVertical;
    scrollview.horizontal = !this.isVertical;
    scrollview.content.setAnchor(0, 1);
    this.widen();
    this.usualView = { width: this.scrollNode.width, height: this.scrollNode.height };
    scrollview.events.on('scrolling', this.follow, this);
    scrollview.events.on('touchUp', this.tap, this);
    scrollview.events.on(this.isVertical ? 'reachedBottom' : 'reachedRight', this.reachEnd, this);
    scrollview.node.on('resized', this.resize, this);
    this.resize();
  }

  /** Brings the rows in line with what can be seen. */
  override update(): void {
    if (!this.isDirty || !this.scrollNode.isValid) return;
    this.isDirty = false;
    this.packs.forEach((pack, index) => {
      if (index < this.start_index || index > this.stop_index) this.recycle(pack);
    });
    for (let index = Math.max(this.start_index, 0); index <= this.stop_index; index++) {
      const pack = this.packs[index];
      if (!pack.item) {
        pack.item = this.takeItem(index);
        pack.item.onSetData(pack.data, index);
        pack.item.onSetSelect(pack.is_select, index);
        if (pack.is_select) pack.item.onSelected(pack.data, index);
      }
      // Entries may have come or gone before this one.
      pack.item.index = index;
      this.place(pack.item.node, pack, index);
    }
  }

  // Data

  /** Shows other data, from the beginning, and at once. */
  set_data(list: readonly Data[]): void {
    for (const pack of this.packs) this.recycle(pack);
    this.packs = list.map((data) => this.pack(data));
    this.layOut(0);
    this.scroll_to_offset(0);
    this.refresh();
    this.update();
  }

  insert_data(index: number, ...added: Data[]): void {
    if (index < 0 || index > this.length) {
      console.warn('insert_data, invalid index', index);
      return;
    }
    if (!added.length) {
      console.warn('nothing to insert');
      return;
    }
    const isAtEnd = index === this.length;
    this.packs.splice(index, 0, ...added.map((data) => this.pack(data)));
    this.layOut(index);
    if (isAtEnd && this.options.auto_scrolling) this.scroll_to_end();
    this.refresh();
  }

  append_data(...added: Data[]): void {
    this.insert_data(this.length, ...added);
  }

  remove_data(index: number, count = 1): void {
    if (!this.packs[index]) {
      console.warn('remove_data, invalid index', index);
      return;
    }
    if (count < 1) {
      console.warn('nothing to remove');
      return;
    }
    for (const pack of this.packs.splice(index, count)) this.recycle(pack);
    this.layOut(index);
    this.refresh();
  }

  /** Gives one entry other data. */
  refresh_item(index: number, data: Data): void {
    const pack = this.get_pack_item(index);
    if (!pack) return;
    const old = pack.data;
    pack.data = data;
    pack.item?.onRecycle(old);
    pack.item?.onSetData(data, index);
    if (!this.options.item_length) return;
    this.layOut(index);
    this.refresh();
  }

  /** Lets an entry's row show its data anew. */
  reload_item(index: number): void {
    const pack = this.get_pack_item(index);
    pack?.item?.onRecycle(pack.data);
    pack?.item?.onSetData(pack.data, index);
  }

  reload_allItems(): void {
    for (let index = 0; index < this.length; index++) this.reload_item(index);
  }

  override onDestroy(): void {
    this.empty();
  }

  /** Lets go of the rows, and of the scroll view. */
  private empty(): void {
    if (!this.options) return;
    for (const pack of this.packs) this.recycle(pack);
    this.packs = [];
    this.start_index = -1;
    this.stop_index = -1;
    for (const item of this.pool.splice(0)) {
      item.onUnInit();
      item.node.destroy();
    }
    const { events } = this.options.scrollview;
    events.off('scrolling', this.follow, this);
    events.off('touchUp', this.tap, this);
    events.off(this.isVertical ? 'reachedBottom' : 'reachedRight', this.reachEnd, this);
    this.scrollNode.off('resized', this.resize, this);
  }

  // Scrolling

  /** Brings an entry to the beginning of the view, as far as the list's end allows. */
  scroll_to(index: number, seconds = 0): void {
    const pack = this.packs[index];
    const { x, y } = this.options.scrollview.maxOffset;
    if (!pack) console.warn('scroll_to, index out of range', index);
    else if (!(this.isVertical ? y : x)) console.log('no need to scroll');
    else this.scroll_to_offset(pack.start, seconds);
  }

  scroll_to_offset(offset: number, seconds = 0): void {
    const { scrollview } = this.options;
    if (this.isVertical) scrollview.scrollTo(0, offset, seconds);
    else scrollview.scrollTo(offset, 0, seconds);
    this.render();
  }

  scroll_to_end(): void {
    this.scroll_to_offset(Number.MAX_SAFE_INTEGER);
  }

  get_scroll_offset(): number {
    const { offset } = this.options.scrollview;
    return this.isVertical ? offset.y : offset.x;
  }

  set scrollable(isOn: boolean) {
    if (this.isVertical) this.options.scrollview.vertical = isOn;
    else this.options.scrollview.horizontal = isOn;
  }

  /** Makes room for something else below the entries. */
  set_content_height(height: number): void {
    const { content } = this.options.scrollview;
    content.setSize(content.width, height);
  }

  /** Gives the view another size, but none larger than the content. */
  set_viewport(width = this.scrollNode.width, height = this.scrollNode.height): void {
    if (!this.length) return;
    const { content } = this.options.scrollview;
    this.scrollNode.setSize(Math.min(width, content.width), Math.min(height, content.height));
  }

  /** Opens the view so far that all entries can be seen, or makes it as small again as it was at first. */
  renderAll(isOn: boolean): void {
    const { width, height } = isOn ? this.options.scrollview.content : this.usualView;
    this.set_viewport(width, height);
  }

  // Questions

  get length(): number {
    return this.packs.length;
  }
  get startIndex(): number {
    return this.start_index;
  }
  get stopIndex(): number {
    return this.stop_index;
  }
  /** The rows in view, in the order of their entries. */
  get renderedItems(): Item[] {
    return this.packs.slice(Math.max(this.start_index, 0), this.stop_index + 1).flatMap(({ item }) => item ?? []);
  }
  get selected_index(): number {
    return this.selected;
  }
  get selected_data(): Data | undefined {
    return this.packs[this.selected]?.data;
  }

  /** The row that shows an entry just now. */
  get_item(index: number): Item | null {
    return this.get_pack_item(index)?.item ?? null;
  }

  get_data(index: number): Data | undefined {
    return this.get_pack_item(index)?.data;
  }

  find_item(isWanted: (data: Data) => boolean): Item | null {
    return this.renderedItems.find((item) => isWanted(item.data as Data)) ?? null;
  }

  find_index(isWanted: (data: Data) => boolean): number {
    return this.packs.findIndex(({ data }) => isWanted(data));
  }

  private get_pack_item(index: number): Pack<Data, Item> | undefined {
    const pack = this.packs[index];
    if (!pack) console.warn('get_pack_item, invalid index', index);
    return pack;
  }

  // Selection

  select_item(index: number): void {
    if (index === this.selected) return;
    this.mark(this.selected, false);
    this.selected = index;
    if (!this.packs[index]) console.warn(`inner_select_item index is out of range{0,${this.length - 1}}`, index);
    this.mark(index, true);
  }

  select_data(data: Data): void {
    const index = this.packs.findIndex((pack) => pack.data === data);
    if (index >= 0) this.select_item(index);
  }

  private mark(index: number, isSelected: boolean): void {
    const pack = this.packs[index];
    if (!pack) return;
    pack.is_select = isSelected;
    pack.item?.onSetSelect(isSelected, index);
    if (isSelected) pack.item?.onSelected(pack.data, index);
  }

  private get isVertical(): boolean {
    return this.options.direction !== ListViewDir.Horizontal;
  }
  private get scrollNode(): Node {
    return this.options.scrollview.node;
  }
  private get paddingStart(): number {
    return (this.isVertical ? this.options.padding_top : this.options.padding_left) ?? 0;
  }
  private get viewLength(): number {
    return this.isVertical ? this.scrollNode.height : this.scrollNode.width;
  }

  private pack(data: Data): Pack<Data, Item> {
    return { data, start: 0, length: 0, item: undefined, is_select: false };
  }

  /** The rows side by side, with the space between and around them. */
  private get breadth(): number {
    const { lanes, options } = this;
    const [across, gap, before, after] = this.isVertical
      ? [this.itemWidth, options.gap_x, options.padding_left, options.padding_right]
      : [this.itemHeight, options.gap_y, options.padding_top, options.padding_bottom];
    return lanes * (across + (gap ?? 0)) - (gap ?? 0) + (before ?? 0) + (after ?? 0);
  }

  /** A view too narrow for its rows grows with them. */
  private widen(): void {
    const { scrollNode, breadth } = this;
    if (this.isVertical) scrollNode.setSize(Math.max(scrollNode.width, breadth), scrollNode.height);
    else scrollNode.setSize(scrollNode.width, Math.max(scrollNode.height, breadth));
  }

  /** Gives all entries from one on their places, and the content its size. */
  private layOut(from: number): void {
    const { packs, lanes, options } = this;
    const usual = this.isVertical ? this.itemHeight : this.itemWidth;
    const gap = (this.isVertical ? options.gap_y : options.gap_x) ?? 0;
    for (let index = from - (from % lanes); index < packs.length; index += lanes) {
      const line = packs.slice(index, index + lanes);
      const length = options.item_length ? Math.max(...line.map(({ data }) => options.item_length!(data))) : usual;
      const before = packs[index - 1];
      const start = before ? before.start + before.length + gap : this.paddingStart;
      for (const pack of line) {
        pack.start = start;
        pack.length = length;
      }
    }
    this.resizeContent();
  }

  private resizeContent(): void {
    const { options, scrollNode } = this;
    const last = this.packs.at(-1);
    const end = (this.isVertical ? options.padding_bottom : options.padding_right) ?? 0;
    const length = last ? Math.max(last.start + last.length + end, this.viewLength) : 0;
    const { content } = options.scrollview;
    if (this.isVertical) content.setSize(scrollNode.width, length);
    else content.setSize(length, scrollNode.height);
  }

  private resize(): void {
    const { x, y, height } = this.scrollNode.bounds;
    const { content } = this.options.scrollview;
    const offset = this.get_scroll_offset();
    content.setPosition(x, y + height);
    this.resizeContent();
    this.scroll_to_offset(offset);
    this.refresh();
  }

  /** Everything in view has to be looked at again. */
  private refresh(): void {
    this.start_index = -1;
    this.stop_index = -1;
    this.render();
    this.isDirty = true;
  }

  /** The lines beyond the edges serve until the list has moved by a whole row. */
  private follow(): void {
    const usual = this.isVertical ? this.itemHeight : this.itemWidth;
    const way = Math.abs(this.get_scroll_offset() - this.renderedOffset);
    if (this.options.item_length || way >= usual) this.render();
  }

  /** Finds out which entries are in view, with a line more on each side. */
  private render(): void {
    const { packs, lanes } = this;
    if (!packs.length) return;
    this.renderedOffset = this.get_scroll_offset();
    const top = Math.max(this.renderedOffset, 0);
    const first = this.lastBefore(top);
    const last = this.lastBefore(top + this.viewLength);
    const start = Math.max(first - lanes - 1, 0);
    const stop = Math.min(last + lanes, packs.length - 1);
    if (start === this.start_index && stop === this.stop_index) return;
    this.start_index = start;
    this.stop_index = stop;
    this.isDirty = true;
  }

  /** The last entry that begins before an offset. */
  private lastBefore(offset: number): number {
    let low = 0;
    let high = this.packs.length - 1;
    while (low < high) {
      const middle = Math.ceil((low + high) / 2);
      if (this.packs[middle].start < offset) low = middle;
      else high = middle - 1;
    }
    return low;
  }

  private takeItem(index: number): Item {
    let item = this.pool.pop();
    if (!item) {
      item = this.options.item_tpl.make();
      item.onInit(index);
    }
    this.options.scrollview.content.addChild(item.node);
    item.node.active = true;
    return item;
  }

  private recycle(pack: Pack<Data, Item>): void {
    const { item } = pack;
    if (!item) return;
    pack.item = undefined;
    if (!item.isValid) return;
    item.onRecycle(pack.data);
    item.node.removeFromParent();
    this.pool.push(item);
  }

  private place(node: Node, { start }: Pack<Data, Item>, index: number): void {
    const { lanes, options } = this;
    const across = this.isVertical ? this.itemWidth : this.itemHeight;
    const gap = (this.isVertical ? options.gap_x : options.gap_y) ?? 0;
    const before = (this.isVertical ? options.padding_left : options.padding_top) ?? 0;
    const room = this.isVertical ? this.scrollNode.width : this.scrollNode.height;
    const margin = (room - this.breadth) / 2 + before + (index % lanes) * (across + gap);
    const [left, top] = this.isVertical ? [margin, start] : [start, margin];
    node.setPosition(left + node.anchorX * node.width, -top - (1 - node.anchorY) * node.height);
  }

  private reachEnd(): void {
    this.options.scroll_to_end_cb?.();
  }

  private tap({ finger }: TouchEvent): void {
    const way = this.isVertical ? finger.y - finger.startY : finger.x - finger.startX;
    if (Math.abs(way) >= TAP_DISTANCE) return;
    for (const item of this.renderedItems) {
      const point = item.node.fromWorld(finger.x, finger.y);
      const { x, y, width, height } = item.node.bounds;
      if (point.x < x || point.x > x + width || point.y < y || point.y > y + height) continue;
      item.onTouchEnd(point, item.data as Data, item.index);
      return;
    }
  }
}
