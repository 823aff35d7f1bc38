import type { Page } from 'playwright-core';
import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { heapOf, leafThroughWindows } from '../tools/memory';

let game: GameBrowser;
let page: Page;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** An empty stage in a page as wide as the design, so that a point is a pixel. The engine's names are global there. */
beforeEach(async () => {
  await page?.context().close();
  page = await game.page('?stage', { width: 750, height: 1334, sharpness: 1 });
  await page.waitForFunction('globalThis.director');
  await page.evaluate(`import('/src/engine/index.ts').then((engine) => Object.assign(globalThis, { engine }))`);
  await page.evaluate(`globalThis.colorAt = ${colorAt}`);
});

const run = <T>(script: string): Promise<T> => page.evaluate(`(async () => { ${script} })()`) as Promise<T>;

/** Runs in the page: what is drawn at a place of the world, as red, green and blue. */
const colorAt = `(x, y) => {
  director.step(0);
  const { canvas } = director.screen;
  const scale = canvas.width / director.visibleWidth;
  const pixel = new OffscreenCanvas(1, 1).getContext('2d');
  pixel.drawImage(canvas, -x * scale, -(director.visibleHeight - y) * scale);
  return [...pixel.getImageData(0, 0, 1, 1).data.slice(0, 3)].join(' ');
}`;

/** Takes the graphics card from the page, as a phone does when another app needs it. */
const loseGraphicsCard = () =>
  run(`
    const card = director.screen.canvas.getContext('webgl2').getExtension('WEBGL_lose_context');
    card.loseContext();
    await new Promise((done) => setTimeout(done, 200));
    card.restoreContext();
    await new Promise((done) => setTimeout(done, 300));`);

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

it('writes in a field when a finger lands close beside it, until the next touch', async () => {
  await run(`
    const { Node, EditBox } = engine;
    const node = director.stage.addChild(new Node());
    node.setPosition(375, 700);
    node.setSize(400, 30);
    globalThis.box = node.addComponent(EditBox);`);
  await page.touchscreen.tap(375, 1334 - 730);
  const field = page.locator('input');
  await field.waitFor();
  await page.keyboard.type('Mei');
  await page.touchscreen.tap(375, 300);
  await field.waitFor({ state: 'detached' });
  expect(await run('return box.text')).toBe('Mei');
});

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
    globalThis.scroll = scroll;
    // A busy machine has too few frames to tell a throw from a drag.
    director.screen.stop();`);
  const frames = (count: number) => run(`for (let frame = 0; frame < ${count}; frame++) director.step(1 / 60);`);
  await frames(1);
  const cursor = () => run('return director.screen.canvas.style.cursor');
  await page.mouse.move(375, 1200);
  expect(await cursor()).toBe('');
  await page.mouse.click(375, 600);
  expect(await cursor()).toBe('pointer');
  expect(await run('return clicks')).toBe(1);
  await page.mouse.move(375, 800);
  await page.mouse.down();
  for (let y = 800; y >= 500; y -= 30) {
    await page.mouse.move(375, y);
    await frames(1);
  }
  const dragged = await run<number>('return scroll.offset.y');
  expect(dragged).toBeGreaterThan(200);
  await page.mouse.up();
  await frames(90);
  expect(await run<number>('return scroll.offset.y')).toBeGreaterThan(dragged);
  expect(await run('return clicks')).toBe(1);
  await page.mouse.move(375, 700);
  await page.mouse.down();
  await run(`window.dispatchEvent(new Event('blur'))`);
  await page.mouse.up();
  expect(await run('return clicks')).toBe(1);
});

it('answers again when the end of a touch got lost', async () => {
  await run(`
    const { Node, Button } = engine;
    const button = director.stage.addChild(new Node());
    button.setPosition(375, 700);
    button.setSize(200, 200);
    button.addComponent(Button);
    globalThis.clicks = 0;
    button.on('click', () => clicks++);
    const lost = new PointerEvent('pointerdown', { pointerId: 77, clientX: 375, clientY: 634, isPrimary: true });
    director.screen.canvas.dispatchEvent(lost);`);
  await page.touchscreen.tap(375, 634);
  expect(await run('return clicks')).toBe(1);
});

it('gives a map both fingers of a pinch, and a button only the first', async () => {
  await run(`
    const { Node, Button } = engine;
    const map = director.stage.addChild(new Node('map'));
    map.setAnchor(0, 0);
    map.setSize(750, 1334);
    map.multiTouch = true;
    const button = map.addChild(new Node('button'));
    button.setPosition(600, 300);
    button.setSize(100, 100);
    button.addComponent(Button);
    globalThis.heard = { clicks: 0, ways: [], ends: 0 };
    button.on('click', () => heard.clicks++);
    map.on('touchmove', ({ fingers }) => {
      if (fingers.length === 2) heard.ways.push(Math.round(Math.hypot(fingers[0].x - fingers[1].x, fingers[0].y - fingers[1].y)));
    });
    map.on('touchend', () => heard.ends++);`);
  const session = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: [x: number, y: number][]) =>
    session.send('Input.dispatchTouchEvent', { type, touchPoints: places.map(([x, y], id) => ({ x, y, id })) });
  await touch('touchStart', [100, 1034]);
  await touch('touchStart', [100, 1034], [600, 1034]);
  await touch('touchMove', [150, 1034], [550, 1034]);
  await touch('touchMove', [200, 1034], [500, 1034]);
  await touch('touchEnd');
  const heard = await run<{ clicks: number; ways: number[]; ends: number }>('return heard');
  expect(heard.clicks).toBe(0);
  expect(heard.ends).toBe(2);
  expect(heard.ways.at(-1)).toBe(300);
});

it('keeps running whatever a component, a listener, an action, a timer or a picture does', async () => {
  await run(`
    const { Node, Component, Sprite, run, call, timers, director } = engine;
    const node = director.stage.addChild(new Node());
    node.setSize(100, 100);
    node.addComponent(Object.assign(new Component(), { update() { throw new Error('update'); } }));
    node.on('moved', () => { throw new Error('listener'); });
    run(node, call(() => { throw new Error('action'); }));
    timers.after(0, () => { throw new Error('timer'); });
    node.addComponent(Sprite).picture = 'nowhere:nothing';
    node.x = 5;
    await new Promise((done) => {
      let frames = 0;
      node.addComponent(Object.assign(new Component(), { update() { if (++frames > 5) done(); } }));
    });`);
});

it.each([
  [375, 812, { width: 750, height: 1624, safe: { x: 0, y: 68, width: 730, height: 1468 } }],
  // In the middle of a wide page nothing reaches the game from the side.
  [768, 1024, { width: 750, height: 1200, safe: { x: 0, y: 40, width: 750, height: 1109 } }],
  [1280, 800, { width: 750, height: 1200, safe: { x: 0, y: 51, width: 750, height: 1083 } }],
])('fills a page of %d x %d and knows what the device covers of it', async (width, height, seen) => {
  await run(`
    const { style } = document.documentElement;
    for (const [side, inset] of [['top', 44], ['right', 10], ['bottom', 34]]) style.setProperty('--safe-' + side, inset + 'px');`);
  await page.setViewportSize({ width, height });
  const device = () =>
    run(`
      const { visibleWidth: width, visibleHeight, safeArea } = director;
      const safe = Object.fromEntries(Object.entries(safeArea).map(([key, value]) => [key, Math.round(value)]));
      return { width, height: Math.round(visibleHeight), safe };`);
  await expect.poll(device).toEqual(seen);
});

it('draws sharply again when the page has another size or another monitor', async () => {
  await run(`
    const { Node, Label } = engine;
    const label = director.stage.addChild(new Node()).addComponent(Label);
    label.text = 'Keeper';
    label.node.setPosition(375, 700);
    /** Pixels for each design unit: of the canvas, and of the letters drawn on it. */
    globalThis.sharpness = () => {
      director.step(0);
      const text = label.node.container.children.find((child) => 'text' in child);
      return [director.screen.canvas.width / 750, text._resolution];
    };`);
  expect(await run('return sharpness()')).toEqual([1, 1]);
  const session = await page.context().newCDPSession(page);
  const size = { width: 750, height: 1334, mobile: false };
  await session.send('Emulation.setDeviceMetricsOverride', { ...size, deviceScaleFactor: 2 });
  await expect.poll(() => run('return sharpness()')).toEqual([2, 2]);
  await session.send('Emulation.setDeviceMetricsOverride', { ...size, width: 375, height: 667, deviceScaleFactor: 3 });
  await expect.poll(() => run('return sharpness()')).toEqual([1.5, 1.5]);
});

it('moves a field that is being written in with the page', async () => {
  await run(`
    const { Node, EditBox } = engine;
    const node = director.stage.addChild(new Node());
    node.setPosition(375, 700);
    node.setSize(400, 80);
    node.addComponent(EditBox).edit();`);
  await page.setViewportSize({ width: 375, height: 667 });
  await expect
    .poll(() => page.locator('input').boundingBox())
    .toEqual({ x: 87.5, y: 667 - 370, width: 200, height: 40 });
});

it('draws trimmed, grey, cut and covered pictures, also after the graphics card forgot them or they were freed', async () => {
  await run(`
    const { Node, Sprite, Label, Clip, Shape, HollowMask } = engine;
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    const { Atlas } = await import('/src/engine/assets/SpriteFrame.ts');
    const painter = Object.assign(document.createElement('canvas'), { width: 64, height: 64 }).getContext('2d');
    const paint = (color, ...rect) => {
      painter.fillStyle = color;
      painter.fillRect(...rect);
    };
    // Red and green with an empty edge that was cut off, among yellow neighbours.
    paint('#ff0', 0, 0, 64, 64);
    paint('#f00', 10, 10, 20, 20);
    paint('#0f0', 30, 10, 20, 20);
    const source = await loadPage(painter.canvas.toDataURL(), 1);
    const entry = { kind: 'atlas', file: '', resolution: 1, frames: { flag: [10, 10, 40, 20, 20, 10, 80, 40] } };
    globalThis.atlas = new Atlas('flags', source, entry);

    const ground = director.stage.addChild(new Node());
    ground.setPosition(375, 700);
    ground.setSize(600, 600);
    ground.addComponent(Shape).fill = '#0000ff';
    const show = (x, grey) => {
      const view = ground.addChild(new Node());
      view.setSize(50, 100);
      view.x = x;
      view.addComponent(Clip);
      const sprite = view.addChild(new Node()).addComponent(Sprite);
      sprite.frame = atlas.get('flag');
      sprite.grey = grey;
      sprite.node.scale = 2;
    };
    show(-100, false);
    show(100, true);
    const label = ground.addChild(new Node()).addComponent(Label);
    label.text = '掌柜 Keeper';
    label.node.y = 200;
    const mask = new HollowMask();
    const sheet = ground.addChild(new Node());
    sheet.setSize(600, 200);
    sheet.y = -200;
    sheet.addComponent(mask);
    mask.setOpacity(255);
    mask.fillRects([{ x: -100, y: -50, width: 100, height: 100 }, { x: -50, y: 0, width: 100, height: 400 }], true);
    globalThis.shot = () => {
      director.step(0);
      return director.screen.canvas.toDataURL();
    };`);
  const colors = (...places: [x: number, y: number][]) =>
    run(`return ${JSON.stringify(places)}.map(([x, y]) => colorAt(375 + x, 700 + y))`);
  const [blue, dark] = ['0 0 255', '28 18 22'];
  expect(await colors([-110, 0], [-90, 0], [-110, 30], [-135, 0])).toEqual(['255 0 0', '0 255 0', blue, blue]);
  expect(await colors([90, 0], [110, 0], [110, 30])).toEqual(['76 76 76', '150 150 150', blue]);
  expect(await colors([-90, -240], [40, -110], [-25, -180], [40, -240], [-200, -200])).toEqual([
    blue,
    blue,
    blue,
    dark,
    dark,
  ]);
  const before = await run('return shot()');
  await loseGraphicsCard();
  expect((await run('return shot()')) === before).toBe(true);
  await run('atlas.unload()');
  expect((await run('return shot()')) === before).toBe(true);
});

it('draws pictures from thirty pages at once, also after the graphics card forgot them', async () => {
  await run(`
    const { Node, Sprite } = engine;
    const { SpriteFrame } = await import('/src/engine/assets/SpriteFrame.ts');
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    const painter = Object.assign(document.createElement('canvas'), { width: 20, height: 20 }).getContext('2d');
    for (let index = 0; index < 30; index++) {
      painter.fillStyle = 'rgb(255 ' + 8 * index + ' 0)';
      painter.fillRect(0, 0, 20, 20);
      const page = await loadPage(painter.canvas.toDataURL(), 1);
      const node = director.stage.addChild(new Node());
      node.setPosition(20 + 20 * index, 700);
      node.addComponent(Sprite).frame = SpriteFrame.fromTexture('page ' + index, page, { width: 20, height: 20 });
    }`);
  const colors = () => run('return Array.from({ length: 30 }, (_, index) => colorAt(20 + 20 * index, 700))');
  const before = Array.from({ length: 30 }, (_, index) => `255 ${8 * index} 0`);
  expect(await colors()).toEqual(before);
  await loseGraphicsCard();
  expect(await colors()).toEqual(before);
});

it('draws pictures tinted, faded, mirrored, with edges that keep their size, and as a ring that fills', async () => {
  const show = (x: number, y: number, change: string) => `{
    const node = director.stage.addChild(new Node());
    node.setPosition(${x}, ${y});
    node.setSize(100, 100);
    const sprite = node.addComponent(Sprite);
    sprite.frame = pole;
    ${change}
  }`;
  await run(`
    const { Node, Sprite, Ring, Shape } = engine;
    const { SpriteFrame } = await import('/src/engine/assets/SpriteFrame.ts');
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    const ground = director.stage.addChild(new Node());
    ground.setPosition(375, 700);
    ground.setSize(700, 700);
    ground.addComponent(Shape).fill = '#0000ff';
    // White, with a red edge at its left.
    const painter = Object.assign(document.createElement('canvas'), { width: 20, height: 20 }).getContext('2d');
    painter.fillStyle = '#fff';
    painter.fillRect(0, 0, 20, 20);
    painter.fillStyle = '#f00';
    painter.fillRect(0, 0, 5, 20);
    const page = await loadPage(painter.canvas.toDataURL(), 1);
    const pole = SpriteFrame.fromTexture('pole', page, { width: 20, height: 20 });
    const sliced = SpriteFrame.fromTexture('pole', page, { width: 20, height: 20, slice: [5, 5, 5, 5] });
    ${show(100, 900, '')}
    ${show(250, 900, 'sprite.frame = sliced;')}
    ${show(400, 900, 'node.scaleX = -1;')}
    ${show(550, 900, "ground.addChild(node); node.setPosition(175, 200); ground.color = '#ff8000'; node.opacity = 51;")}
    ${show(100, 600, 'sprite.enabled = false; const ring = node.addComponent(Ring); ring.frame = pole; ring.progress = 0.3;')}`);
  const colors = (...places: [x: number, y: number][]) =>
    run(`return ${JSON.stringify(places)}.map(([x, y]) => colorAt(x, y))`);
  const [red, white, black] = ['255 0 0', '255 255 255', '0 0 0'];
  expect(await colors([60, 900], [80, 900])).toEqual([red, white]);
  expect(await colors([203, 900], [210, 900])).toEqual([red, white]);
  expect(await colors([440, 900], [360, 900])).toEqual([red, white]);
  // White at a fifth, mixed with the colour of the ground, over a ground that was cleared.
  expect(await colors([550, 900], [650, 900])).toEqual(['51 26 0', black]);
  expect(await colors([120, 620], [145, 590], [120, 560], [80, 600])).toEqual([white, white, black, black]);
});

it('writes new words without a scratch on the pictures that are drawn after them', async () => {
  await run(`
    const { Node, Label, Sprite, SpriteFrame } = engine;
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    const painter = Object.assign(document.createElement('canvas'), { width: 300, height: 300 }).getContext('2d');
    painter.fillStyle = '#0000ff';
    painter.fillRect(0, 0, 300, 300);
    const page = await loadPage(painter.canvas.toDataURL(), 1);
    globalThis.say = (text, y) => {
      const node = director.stage.addChild(new Node());
      node.setPosition(375, y);
      // With an outline that fills the gaps between letters, whatever fonts the device has.
      const outline = { color: '#ff0000', width: 30 };
      Object.assign(node.addComponent(Label), { text, size: 60, color: '#ff0000', outline });
    };
    say('HHH', 1000);
    const node = director.stage.addChild(new Node());
    node.setPosition(375, 500);
    node.setSize(300, 300);
    node.addComponent(Sprite).frame = SpriteFrame.fromTexture('blue', page, { width: 300, height: 300 });`);
  expect(await run(`return [colorAt(375, 1000), colorAt(375, 500)]`)).toEqual(['255 0 0', '0 0 255']);
  await run(`say('HHHHH', 900);`);
  const reds = await run<number[]>(`
    const places = Array.from({ length: 80 }, (_, index) => 175 + 5 * index);
    return places.filter((x) => colorAt(x, 900) === '255 0 0');`);
  // How wide a letter is depends on the device's fonts, but the words fill the middle of their label.
  expect(reds.length).toBeGreaterThan(20);
  expect(Math.abs(reds[0] + reds.at(-1)! - 750)).toBeLessThan(15);
  const picture = await run<string[]>(`
    const colors = new Set();
    for (let x = 230; x < 520; x += 10) for (let y = 360; y < 650; y += 30) colors.add(colorAt(x, y));
    return [...colors];`);
  expect(picture).toEqual(['0 0 255']);
});

it('writes words where others have been without a trace of them', async () => {
  const reds = await run<number[]>(`
    const { Node, Label } = engine;
    const say = (text, size, y) => {
      const node = director.stage.addChild(new Node());
      node.setPosition(375, y);
      // Its pixels lie between those of the screen.
      node.scale = 0.963;
      Object.assign(node.addComponent(Label), { text, size, color: '#ffffff' });
      director.step(0);
      return node;
    };
    say('·', 40, 1200);
    say('███████', 100, 900).destroy();
    director.step(0);
    say('·', 12, 1100);
    const heights = [900, 810, 720, 630, 540, 450].map((y, index) => y + index / 6);
    for (const y of heights) say('_'.repeat(40), 24, y);
    director.step(0);
    const copy = new OffscreenCanvas(750, 1334).getContext('2d');
    copy.drawImage(director.screen.canvas, 0, 0);
    const above = (y) => copy.getImageData(100, Math.round(1334 - y - 40), 550, 40).data;
    return [...new Set(heights.flatMap((y) => [...above(y)].filter((_, index) => index % 4 === 0)))];`);
  // Above the lines only the ground is drawn.
  expect(reds).toEqual([43]);
});

it('draws a figure that fades as one picture, so that nothing shines through it', async () => {
  await run(`
    const { Node, Puppet, Shape } = engine;
    const { Atlas } = await import('/src/engine/assets/SpriteFrame.ts');
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    const painter = Object.assign(document.createElement('canvas'), { width: 80, height: 40 }).getContext('2d');
    for (const [index, color] of ['#0f0', '#f00'].entries()) {
      painter.fillStyle = color;
      painter.fillRect(index * 40, 0, 40, 40);
    }
    const page = await loadPage(painter.canvas.toDataURL(), 1);
    const frames = { body: [0, 0, 40, 40, 0, 0, 40, 40], coat: [40, 0, 40, 40, 0, 0, 40, 40] };
    const layers = [{ name: 'body', x: -40, y: -40, picture: 'body' }, { name: 'coat', x: -20, y: -40, picture: 'coat' }];
    const data = { width: 80, height: 40, layers, animations: {} };
    const ground = director.stage.addChild(new Node());
    ground.setPosition(375, 700);
    ground.setSize(200, 200);
    ground.addComponent(Shape).fill = '#0000ff';
    globalThis.figure = ground.addChild(new Node());
    figure.addComponent(Puppet).figure = { name: 'coated', data, atlas: new Atlas('coated', page, { resolution: 1, frames }) };
    // One whose figure is still on its way fades as well.
    ground.addChild(new Node()).addComponent(Puppet).node.opacity = 51;`);
  const colors = (opacity: number) =>
    run(`figure.opacity = ${opacity}; return [345, 365, 385].map((x) => colorAt(x, 720))`);
  expect(await colors(51)).toEqual(['0 51 204', '51 0 204', '51 0 204']);
  expect(await colors(255)).toEqual(['0 255 0', '255 0 0', '255 0 0']);
  expect(await colors(0)).toEqual(Array(3).fill('0 0 255'));
});

it('shows a drawing only where the picture that masks it is', async () => {
  await run(`
    const { Node, PictureMask, Shape, assets } = engine;
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    const painter = Object.assign(document.createElement('canvas'), { width: 80, height: 40 }).getContext('2d');
    painter.fillStyle = '#fff';
    painter.fillRect(40, 0, 40, 40);
    const window = { kind: 'texture', file: 'window', resolution: 1, width: 80, height: 40 };
    assets.useFiles({ manifest: async () => ({ window }), page: () => loadPage(painter.canvas.toDataURL(), 1) });
    await assets.loadBundle('basic');
    const node = director.stage.addChild(new Node());
    node.setPosition(375, 700);
    const view = node.addChild(new Node());
    view.setSize(200, 200);
    view.addComponent(Shape).fill = '#ff0000';
    globalThis.mask = node.addComponent(PictureMask);
    mask.moveTo(10, 0);
    mask.picture = 'window';
    await assets.loadFrame('window');`);
  const colors = () => run('return [360, 400, 440].map((x) => colorAt(x, 700))');
  const [red, ground] = ['255 0 0', '43 22 19'];
  expect(await colors()).toEqual([ground, red, ground]);
  await run('mask.enabled = false');
  expect(await colors()).toEqual([red, red, red]);
});

it('draws pictures from a page that they share as from their own, until the graphics card forgets it', async () => {
  await run(`
    const { Node, Sprite, SharedPage, SpriteFrame } = engine;
    const { Atlas } = await import('/src/engine/assets/SpriteFrame.ts');
    const { loadPage } = await import('/src/engine/assets/sources.ts');
    /** A staircase of stripes up to the very edge, half of them half transparent. */
    const draw = (color, resolution) => {
      const painter = Object.assign(document.createElement('canvas'), { width: 50, height: 50 }).getContext('2d');
      for (let x = 0; x < 50; x += 5) {
        painter.globalAlpha = x % 2 ? 0.5 : 1;
        painter.fillStyle = x % 3 ? color : '#fff';
        painter.fillRect(x, x, 5, 50);
      }
      return loadPage(painter.canvas.toDataURL(), resolution);
    };
    const [red, green] = [await draw('#f00', 2), await draw('#0f0', 1)];
    const whole = SpriteFrame.fromTexture('red', red, { width: 25, height: 25 });
    const part = new Atlas('greens', green, { resolution: 1, frames: { half: [10, 10, 30, 20, 5, 5, 40, 30] } }).get('half');
    globalThis.sprites = [whole, part].map((frame, index) => {
      const node = director.stage.addChild(new Node());
      node.setPosition(250 + 200 * index, 700);
      node.setSize(173, 151);
      node.angle = 12;
      return Object.assign(node.addComponent(Sprite), { frame });
    });
    const page = new SharedPage(256, 256);
    director.events.on('restored', () => page.destroy());
    globalThis.share = () => {
      page.copy(red, 2, 2);
      page.copy(green, 54, 2);
      page.take(whole, 2, 2);
      page.take(part, 54, 2);
    };
    const look = () => {
      director.step(0);
      const { canvas } = director.screen;
      const copy = new OffscreenCanvas(canvas.width, canvas.height).getContext('2d');
      copy.drawImage(canvas, 0, 0);
      return copy.getImageData(0, 0, canvas.width, canvas.height).data;
    };
    const own = look();
    /** By how much any colour differs from how it was at first. */
    globalThis.change = () => look().reduce((most, value, index) => Math.max(most, Math.abs(value - own[index])), 0);`);
  const pages = () => run('return new Set(sprites.map(({ frame }) => frame.texture.source)).size');
  expect(await pages()).toBe(2);
  await run('share()');
  expect(await pages()).toBe(1);
  expect(await run('return change()')).toBeLessThan(4);
  await loseGraphicsCard();
  expect(await pages()).toBe(2);
  expect(await run('return change()')).toBe(0);
});

it('leaves nothing behind after a hundred scenes', async () => {
  // Few pixels: without a graphics card each of them costs time.
  await page.setViewportSize({ width: 90, height: 160 });
  const visit = (count: number) =>
    run(`
      const { Node, Sprite, Button, run, forever, moveBy } = engine;
      const dot = await engine.assets.loadRemote(document.createElement('canvas').toDataURL());
      const parts = {
        Label: { text: 'word' }, RichText: { text: '<size=9>a</c>b' }, Ring: { frame: dot }, Shape: {}, Clip: {},
        HollowMask: {}, Particles: { frames: [dot], rate: 600 }, Puppet: {}, EditBox: {}, Slider: {}, Carousel: {},
      };
      director.registerScene('visited', async () => ({ default: () => {
        const canvas = new Node('Canvas');
        for (const [name, values] of Array(6).fill(Object.entries(parts)).flat()) {
          const node = canvas.addChild(new Node());
          node.addComponent(Sprite);
          node.addComponent(Button);
          const part = node.addChild(new Node());
          part.setSize(50, 50);
          Object.assign(part.addComponent(engine[name]), values);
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
  const before = await heapOf(page);
  await visit(100);
  expect((await heapOf(page)) - before).toBeLessThan(2);
});

it('leaves nothing behind after a hundred windows', async () => {
  const town = await game.page('', { width: 90, height: 160, sharpness: 1 });
  await game.untilHome(town);
  await leafThroughWindows(town, 60);
  const before = await heapOf(town);
  await leafThroughWindows(town, 100);
  expect((await heapOf(town)) - before).toBeLessThan(1);
  await town.context().close();
});
