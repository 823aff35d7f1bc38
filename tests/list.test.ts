/*
 * Measures in a real browser how a long list copes with hard scrolling. The test sends the page a
 * script as text, which builds the list, drives the frames itself and hands back two numbers: how
 * many rows were set up and what the slowest frame cost. Both limits are checked outside the page.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';

let game: GameBrowser;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

it('scrolls a thousand rows of different heights without dropping a frame', async () => {
  const page = await game.page('?stage', { sharpness: 1 });
  // The script uses director as a global, so it has to exist first.
  await page.waitForFunction('globalThis.director');
  // Heights run from 70 to 159, which with the gaps makes about 122,500 in all. The last throw
  // starts at 110,000 and moves 80 a frame, so it ends at 113,920, short of the end. Frames 0, 50
  // and 100 get no cost, and the filter drops these holes, which would turn the maximum into NaN.
  const { made, slowest } = (await page.evaluate(`(async () => {
    const { Label, Node, picturePrefab, ScrollView, Shape } = await import('/src/engine/index.ts');
    const { ListView } = await import('/src/scripts/ui/common/ListView.ts');
    const { ListViewItem } = await import('/src/scripts/ui/common/ListViewItem.ts');
    let made = 0;
    class Row extends ListViewItem {
      onInit() {
        made++;
        this.node.addComponent(Shape).fill = '#f4ead7';
        this.labels = [-200, 200].map((x) => {
          const node = this.node.addChild(new Node());
          node.setPosition(x, 0);
          return node.addComponent(Label);
        });
      }
      onSetData(data, index) {
        super.onSetData(data, index);
        this.node.setSize(700, data.height);
        this.labels[0].text = '第' + index + '位好汉';
        this.labels[1].text = String(data.height * 1234);
      }
    }
    const item_tpl = { make() {
      const node = new Node('row');
      node.setSize(700, 100);
      return node.addComponent(Row);
    } };
    const view = director.stage.addChild(new Node('list'));
    view.setPosition(375, 667);
    view.setSize(700, 1000);
    const scrollview = new ScrollView();
    scrollview.content = view.addChild(new Node('content'));
    view.addComponent(scrollview);
    const list = new ListView();
    list.InitData({ scrollview, item_tpl, gap_y: 8, item_length: ({ height }) => height });
    list.set_data(Array.from({ length: 1000 }, (_, index) => ({ height: 70 + ((index * 37) % 90) })));
    // Frames are run by hand. The quickest of some rounds is what the list needs; the rest is the machine's.
    director.screen.stop();
    const costs = [];
    for (let round = 0; round < 3; round++) {
      for (let frame = 0; frame < 150; frame++) {
        const begin = performance.now();
        // A hard throw, at the beginning, in the middle and at the end.
        scrollview.scrollTo(0, Math.floor(frame / 50) * 55000 + (frame % 50) * 80);
        director.step(1 / 60);
        // The first frame of a throw shows other rows altogether.
        if (frame % 50) costs[frame] = Math.min(costs[frame] ?? Infinity, performance.now() - begin);
      }
    }
    return { made, slowest: Math.max(...costs.filter(Boolean)) };
  })()`)) as { made: number; slowest: number };
  // Counts the rows set up over all rounds. A view of 1000 shows at most 14 even of the lowest, so
  // rows must be used again.
  expect(made).toBeLessThan(25);
  // In milliseconds: at 60 frames a second each has about 16.7.
  expect(slowest).toBeLessThan(16);
});
