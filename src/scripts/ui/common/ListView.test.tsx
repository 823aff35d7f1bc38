/*
 * Checks which rows a list makes, where it puts them and what it tells them, in a view of 300 by
 * 450 whose left edge lies at 225 and whose upper edge lies at 825 in the world. Filling a list
 * shows its rows at once, but after later changes director.run has to pass a frame, because the
 * list's update hands out and places the rows. The start and stop index already change while
 * scrolling, so they can be read without a frame. Rows report into a shared log and counter, which
 * start anew with each test.
 */
import { Box, director, type Node, type Point, prefab, Scroll, ScrollView, touchInput } from '@engine';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ListView, ListViewDir, type ListViewOptions } from './ListView';
import { ListViewItem } from './ListViewItem';

interface Entry {
  name: string;
  length: number;
}

let log: string[] = [];
let made = 0;

class RowItem extends ListViewItem<Entry> {
  override onInit() {
    made++;
  }
  override onSetData(data: Entry, index: number) {
    super.onSetData(data, index);
    // The list places rows but does not size them, so the row itself has to take the length that
    // item_length reports.
    this.node.setSize(100, data.length);
  }
  override onSetSelect(isSelected: boolean, index: number) {
    log.push(`${index} ${isSelected ? 'on' : 'off'}`);
  }
  override onSelected(data: Entry) {
    log.push(`selected ${data.name}`);
  }
  override onTouchEnd(point: Point, data: Entry) {
    log.push(`tap ${data.name} ${point.x} ${point.y}`);
  }
}

const row = prefab(RowItem, () => <Box width={100} height={100} />);
const entries = (count: number, length = (_index: number) => 100): Entry[] =>
  Array.from({ length: count }, (_, index) => ({ name: `${index}`, length: length(index) }));

let scroll: ScrollView;
let list: ListView<Entry, RowItem>;

const fill = (options: Partial<ListViewOptions<Entry, RowItem>>, data: Entry[]) => {
  // Each call puts a new list on the same scroll view, so a test that fills twice destroys the
  // former list first; otherwise both would answer its events.
  list = new ListView();
  list.InitData({ scrollview: scroll, item_tpl: row, ...options });
  list.set_data(data);
};
const range = () => [list.startIndex, list.stopIndex];

beforeEach(() => {
  log = [];
  made = 0;
  const node = (<Scroll x={375} y={600} width={300} height={450} />) as Node;
  director.stage.addChild(node);
  scroll = node.getComponent(ScrollView)!;
});
afterEach(() => director.stage.destroyAllChildren());

it('has rows only for what can be seen, and a line more on each side', () => {
  fill({}, entries(100));
  expect(range()).toEqual([0, 5]);
  scroll.scrollTo(0, 330);
  director.run(0.02);
  // Row 3 is the last to begin before 330 and row 7 the last before 780, the lower edge; two more
  // above and one more below give 1 and 8.
  expect(range()).toEqual([1, 8]);
  expect(list.get_item(3)!.node.worldBounds).toEqual({ x: 325, y: 600 + 225 - 70, width: 100, height: 100 });
  expect(list.get_item(0)).toBeNull();
  // The lines beyond the edges serve until the list has moved by a whole row.
  scroll.scrollTo(0, 429);
  expect(range()).toEqual([1, 8]);
  scroll.scrollTo(0, 430);
  expect(range()).toEqual([2, 9]);
  list.scroll_to(99);
  // Entry 99 begins at 9900, but the view can go no further than the content's height less its
  // own.
  expect(scroll.offset.y).toBe(100 * 100 - 450);
});

it('brings an entry to the upper edge, and opens the view for all entries', () => {
  fill({ padding_top: 20, gap_y: 5 }, entries(20));
  list.scroll_to(3);
  expect(scroll.offset.y).toBe(20 + 3 * 105);
  list.renderAll(true);
  director.run(0.02);
  expect([scroll.node.height, list.renderedItems.length]).toEqual([20 + 20 * 105 - 5, 20]);
  list.renderAll(false);
  list.set_viewport(undefined, 200);
  director.run(0.02);
  expect([scroll.node.width, scroll.node.height, list.stopIndex < 19]).toEqual([300, 200, true]);
});

it('shows a thousand rows of different heights without a gap and with a handful of nodes', () => {
  const data = entries(1000, (index) => 40 + ((index * 37) % 160));
  fill({ item_length: ({ length }) => length, gap_y: 10, padding_top: 20 }, data);
  const end = scroll.maxOffset.y;
  // The sum begins with the padding less one gap, since no gap follows the last row.
  expect(end).toBe(data.reduce((sum, { length }) => sum + length + 10, 20 - 10) - 450);
  for (let offset = 0; offset <= end; offset += 211) {
    scroll.scrollTo(0, offset);
    director.run(0.02);
    const boxes = list.renderedItems.map((item) => item.node.worldBounds);
    const first = boxes[0].y + boxes[0].height;
    const last = boxes.at(-1)!.y;
    // At offset 0 the upper padding of 20 may stay empty; 375 is the lower edge of the view.
    if (first < 825 - 20 || last > 375) throw new Error(`a gap at ${offset}`);
    for (let index = 1; index < boxes.length; index++) {
      expect(boxes[index - 1].y - boxes[index].y - boxes[index].height).toBeCloseTo(10);
    }
  }
  // Rows that leave the view are used again, so the count stays far below the thousand entries.
  expect(made).toBeLessThan(20);
  expect(scroll.content.childCount).toBe(list.renderedItems.length);
});

it('lays out grids and horizontal lists', () => {
  fill({ column: 2, gap_x: 20, gap_y: 5 }, entries(7));
  // Four lines with three gaps need only 415, so the content is stretched to the height of the
  // view.
  expect(scroll.content.height).toBe(450);
  const left = (index: number) => list.get_item(index)!.node.worldBounds.x - 225;
  // Two columns and their gap take 220 of 300, which leaves 40 on each side; the second column
  // begins 120 further on.
  expect([0, 1, 2].map(left)).toEqual([40, 160, 40]);
  list.destroy();
  fill({ column: 2, padding_left: 30 }, entries(40));
  expect([0, 1].map(left)).toEqual([65, 165]);
  scroll.scrollTo(0, 330);
  // Two entries share a start: 7 is the last before 330 and 15 the last before 780, so the range
  // runs from 7 - 2 - 1 to 15 + 2.
  expect(range()).toEqual([4, 17]);
  list.destroy();
  fill({ column: 4 }, entries(4));
  expect(scroll.node.width).toBe(400);
  list.destroy();
  // Four columns have widened the view to 400, and it stays that wide after the list has gone.
  scroll.node.setSize(300, 450);
  fill({ direction: ListViewDir.Horizontal, gap_x: 10 }, entries(10));
  expect(scroll.content.width).toBe(1090);
  expect(list.get_item(1)!.node.worldBounds).toEqual({ x: 335, y: 550, width: 100, height: 100 });
});

it('follows what is added, changed and removed', () => {
  const names = () => list.renderedItems.map((item) => `${item.index}${item.data!.name}`).join(' ');
  fill({ auto_scrolling: true }, entries(3));
  list.insert_data(1, { name: 'new', length: 100 });
  director.run(0.02);
  // Each word is the index followed by the name, so 21 is entry 1, moved to index 2.
  expect(names()).toBe('00 1new 21 32');
  list.refresh_item(1, { name: 'other', length: 100 });
  list.remove_data(0, 2);
  director.run(0.02);
  expect(names()).toBe('01 12');
  list.append_data(...entries(9));
  expect(scroll.offset.y).toBe(1100 - 450);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  list.remove_data(50);
  list.insert_data(50, { name: 'no', length: 1 });
  expect(list.length).toBe(11);
  vi.restoreAllMocks();
  list.set_data([]);
  director.run(0.02);
  expect([scroll.content.childCount, scroll.content.height]).toEqual([0, 0]);
});

it('marks one entry, also when it comes into view later', () => {
  fill({}, entries(100));
  // Filling has already logged an "off" for each row shown.
  log = [];
  list.select_item(2);
  list.select_item(2);
  list.select_item(50);
  // Selecting 2 again does nothing, and 50 has no row yet: its mark waits in the list until a row
  // shows it.
  expect(log).toEqual(['2 on', 'selected 2', '2 off']);
  list.scroll_to(50);
  director.run(0.02);
  expect(log).toContain('selected 50');
  expect(list.selected_data?.name).toBe('50');
});

it('tells a tap from a drag', () => {
  fill({}, entries(100));
  log = [];
  const touch = (way: number) => {
    touchInput.start(1, 375, 700);
    touchInput.end(1, 375, 700 + way);
  };
  touch(2);
  touch(3);
  // Row 1 spans 625 to 725 with its middle at 675, so a finger lifted at 702 is 27 above it; a way
  // of 3 already counts as a drag.
  expect(log).toEqual(['tap 1 0 27']);
});

it('tells when its end is reached, and lets go of everything', () => {
  const onEnd = vi.fn();
  fill({ scroll_to_end_cb: onEnd }, entries(10));
  list.scroll_to_end();
  expect(onEnd).toHaveBeenCalledOnce();
  director.run(0.02);
  list.destroy();
  expect(scroll.content.childCount).toBe(0);
  scroll.scrollToTop();
  director.run(0.02);
  expect(scroll.content.childCount).toBe(0);
});
