import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';

let game: GameBrowser;
let page: Page;

beforeAll(async () => {
  game = await GameBrowser.open();
}, 60_000);
afterAll(() => game.close());

/** An empty stage with the engine's names at hand, in a page as wide as the design: a point is a pixel. */
beforeEach(async () => {
  await page?.context().close();
  page = await game.page('?stage', { width: 750, height: 1334, sharpness: 1 });
  await page.waitForFunction('globalThis.director');
  await page.evaluate(`import('/src/engine/index.ts').then((engine) => Object.assign(globalThis, { engine }))`);
}, 60_000);

const run = <T>(script: string): Promise<T> => page.evaluate(`(async () => { ${script} })()`) as Promise<T>;

it.each(['小掌柜', '小掌櫃', 'Keeper', 'てんしゅ', '주인장'])(
  'types "%s" into a field, also sign by sign',
  async (text) => {
    await run(`
    const { Node, EditBox, Label } = engine;
    const node = director.stage.addChild(new Node('field'));
    node.setPosition(375, 700);
    node.setSize(400, 80);
    const box = new EditBox();
    box.label = node.addChild(new Node()).addComponent(Label);
    box.placeholder = '…';
    node.addComponent(box);
    globalThis.box = box;`);
    await page.mouse.click(375, 1334 - 700);
    const field = page.locator('input');
    const place = await field.boundingBox();
    expect(place).toEqual({ x: 175, y: 1334 - 740, width: 400, height: 80 });
    // An input method first shows what may come and then puts it in.
    const keyboard = await page.context().newCDPSession(page);
    await keyboard.send('Input.imeSetComposition', { text: text.slice(0, 1), selectionStart: 1, selectionEnd: 1 });
    await keyboard.send('Input.insertText', { text });
    await page.keyboard.press('Enter');
    expect(await field.count()).toBe(0);
    expect(await run('return [box.text, box.label.text]')).toEqual([text, text]);
  },
);

it('scrolls and glides with a drag, clicks with a tap, and lets go when the page loses the finger', async () => {
  await run(`
    const { Node, ScrollView, Button } = engine;
    const view = director.stage.addChild(new Node('view'));
    view.setPosition(375, 700);
    view.setSize(400, 600);
    const content = view.addChild(new Node('content'));
    content.setAnchor(0.5, 1);
    content.setSize(400, 3000);
    content.y = 300;
    const scroll = new ScrollView();
    scroll.content = content;
    view.addComponent(scroll);
    const button = content.addChild(new Node('button'));
    button.setSize(400, 3000);
    button.setAnchor(0.5, 1);
    button.addComponent(Button);
    globalThis.clicks = 0;
    button.on('click', () => clicks++);
    globalThis.scroll = scroll;`);
  await page.mouse.click(375, 600);
  expect(await run('return clicks')).toBe(1);
  await page.mouse.move(375, 800);
  await page.mouse.down();
  for (let y = 800; y >= 500; y -= 30) await page.mouse.move(375, y);
  const dragged = await run<number>('return scroll.offset.y');
  expect(dragged).toBeGreaterThan(200);
  await page.mouse.up();
  await page.waitForTimeout(1500);
  expect(await run<number>('return scroll.offset.y')).toBeGreaterThan(dragged);
  expect(await run('return clicks')).toBe(1);
  await page.mouse.move(375, 700);
  await page.mouse.down();
  await run(`window.dispatchEvent(new Event('blur'))`);
  await page.mouse.up();
  expect(await run('return clicks')).toBe(1);
});

it('keeps running whatever a component, a listener, an action, a timer or a picture does', async () => {
  const frames = await run<number>(`
    const { Node, Component, Sprite, run, call, timers, director } = engine;
    const node = director.stage.addChild(new Node());
    node.setSize(100, 100);
    node.addComponent(Object.assign(new Component(), { update() { throw new Error('update'); } }));
    node.on('moved', () => { throw new Error('listener'); });
    run(node, call(() => { throw new Error('action'); }));
    timers.after(0, () => { throw new Error('timer'); });
    node.addComponent(Sprite).picture = 'nowhere:nothing';
    node.x = 5;
    let frames = 0;
    class Count extends Component { update() { frames++; } }
    node.addComponent(Count);
    await new Promise((done) => setTimeout(done, 500));
    return frames;`);
  expect(frames).toBeGreaterThan(5);
});

it('follows the page when it is turned or made larger', async () => {
  const sizes: unknown[] = [];
  for (const [width, height] of [
    [375, 812],
    [768, 1024],
    [1280, 800],
  ]) {
    await page.setViewportSize({ width, height });
    await page.waitForTimeout(100);
    sizes.push(await run('return [director.visibleWidth, Math.round(director.visibleHeight)]'));
  }
  expect(sizes).toEqual([
    [750, 1624],
    [750, 1000],
    [750, 1334],
  ]);
});

it('leaves nothing behind after a hundred scenes', async () => {
  const session = await page.context().newCDPSession(page);
  const heap = async () => {
    await session.send('HeapProfiler.collectGarbage');
    const { usedSize } = (await session.send('Runtime.getHeapUsage')) as { usedSize: number };
    return usedSize / 2 ** 20;
  };
  const visit = (count: number) =>
    run(`
      const { Node, Label, Sprite, Button, ScrollView, director, run, forever, moveBy } = engine;
      director.registerScene('visited', async () => ({ default: () => {
        const canvas = new Node('Canvas');
        for (let index = 0; index < 60; index++) {
          const node = canvas.addChild(new Node());
          node.addComponent(Sprite);
          node.addComponent(Button);
          const label = node.addChild(new Node()).addComponent(Label);
          label.text = 'word ' + index;
          run(node, forever(moveBy(1, 5, 0), moveBy(1, -5, 0)));
        }
        return [canvas];
      } }));
      for (let round = 0; round < ${count}; round++) {
        await director.loadScene('visited');
        await new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)));
      }
      await director.loadScene('visited');`);
  await visit(20);
  const before = await heap();
  await visit(100);
  expect((await heap()) - before).toBeLessThan(1.5);
}, 120_000);
