/**
 * `npm run bench` measures the game in Chromium, beside a bare PixiJS scene that draws the same number of sprites in the
 * same run. `--json FILE` writes the figures, and names measure only a part: start, sprites, town, fight, windows, graphics.
 *
 *     startMs, startKB   from the address to the first screen that answers a touch, and what was fetched for it
 *     homeMs, homeKB     the same for the town
 *     fightKB            what the first fight fetches until the line-up stands
 *     spritesRatio       script time of a frame with 1,000 moving nodes, against bare PixiJS
 *     townRatio          the same for a busy town, against bare sprites that look and move like what is seen there
 *     fightRatio         the same for a fight of ten with arts in the air
 *     fightMs            processor time of a fight's slowest frame
 *     fightDraws         the most calls of the graphics card in one of them
 *     windowsHeapMB      how much the memory has grown after a hundred windows
 *     townGraphicsMB     graphics memory of a town that has just been entered
 *     mostGraphicsMB     the most that any moment of an evening takes
 *
 * `--evening 14` does only this: so many times it looks into all windows, fights, travels and leaves the town alone, and
 * shows how much memory the page needs after each.
 */
import { writeFileSync } from 'node:fs';
import type { Page } from 'playwright-core';
import { build, preview } from 'vite';
import { GameBrowser } from './browser';
import { graphicsOf, heapOf, leafThroughWindows, playAnEvening, watchGraphics } from './memory';
import { readOptions } from './options';
import { guardedTown, storedTexts } from './savedGame';

const { values, positionals } = readOptions(import.meta.url, {
  json: { type: 'string' },
  evening: { type: 'string' },
});

const SITE = '.cache/bench';

const round = (value: number) => Math.round(value * 100) / 100;

type Start = Record<'startMs' | 'startKB' | 'homeMs' | 'homeKB' | 'fightKB', number>;

/** Counts the kilobytes that a page fetches from now on. */
async function watchLine(page: Page): Promise<() => number> {
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  let bytes = 0;
  network.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  return () => Math.round(bytes / 1024);
}

/** Waits until nothing has been fetched for a while. */
async function untilSettled(page: Page, kilobytes: () => number): Promise<void> {
  for (let before = -1; before < kilobytes(); await page.waitForTimeout(3000)) before = kilobytes();
}

/** In the page: kilobytes that came for the title. Behind its first picture the game goes on with other scripts. */
const KILOBYTES_OF_TITLE = `(() => {
  const entries = performance.getEntries().filter(({ transferSize }) => transferSize);
  const next = entries.findIndex(({ name }) => /[/](Init|game)-/.test(name));
  const bytes = entries.slice(0, next < 0 ? undefined : next).reduce((sum, { transferSize }) => sum + transferSize, 0);
  return Math.round(bytes / 1024);
})()`;

/** How a first visit to the released game begins, and what its first fight fetches until the line-up stands. */
async function measureStart(game: GameBrowser): Promise<Start> {
  await build({ mode: 'test', logLevel: 'error', build: { outDir: SITE, emptyOutDir: true } });
  const site = await preview({ logLevel: 'error', build: { outDir: SITE }, preview: { port: 0, host: '127.0.0.1' } });
  const address = site.resolvedUrls!.local[0];
  const context = await game.browser.newContext({ viewport: { width: 375, height: 667 }, deviceScaleFactor: 2 });
  const page = await context.newPage();
  const kilobytes = await watchLine(page);
  const begin = performance.now();
  const soFar = () => [Math.round(performance.now() - begin), kilobytes()];
  await page.goto(address);
  await page.waitForFunction('globalThis.director?.sceneName === "login"');
  const [startMs] = soFar();
  const startKB = await page.evaluate<number>(KILOBYTES_OF_TITLE);
  // A touch leaves the title behind, as players do.
  await page.mouse.click(180, 300);
  await game.untilHome(page);
  const [homeMs, homeKB] = soFar();
  await context.close();
  const fightKB = await measureWayToFight(game, address);
  await site.close();
  return { startMs, startKB, homeMs, homeKB, fightKB };
}

async function measureWayToFight(game: GameBrowser, address: string): Promise<number> {
  const context = await game.browser.newContext({ viewport: { width: 375, height: 667 }, deviceScaleFactor: 2 });
  const page = await context.newPage();
  await page.addInitScript((texts) => {
    for (const [key, text] of texts) localStorage.setItem(key, text);
  }, guardedTown());
  const kilobytes = await watchLine(page);
  await page.goto(address);
  await game.untilHome(page);
  const settle = () => untilSettled(page, kilobytes);
  await settle();
  const before = kilobytes();
  const tap = async (name: string) => {
    const find = `(function find(node) {
      return node.active && (node.name === '${name}' ? node : node.children.map(find).findLast(Boolean));
    })(director.stage)`;
    while (!(await page.evaluate(`Boolean(${find})`))) await page.waitForTimeout(200);
    // A window that has just opened takes no touches yet.
    await page.waitForTimeout(1000);
    await page.evaluate(`director.tap(${find})`);
  };
  await tap('occupyBtn');
  await tap('fightBtn');
  while (!(await page.evaluate(`Boolean(director.find('UIManager/RootNode_Normal/UIFightHUD'))`))) {
    await page.waitForTimeout(200);
  }
  await settle();
  await context.close();
  return kilobytes() - before;
}

/** Runs a measurement of `bench-page.ts` in the page, whose own frames are stopped meanwhile. */
async function measureInPage(page: Page, name: 'spritesRatio'): Promise<number> {
  const ratio = await page.evaluate(async (name) => {
    const { director } = globalThis as unknown as { director: { screen: { stop(): void } } };
    director.screen.stop();
    const bench = await import(`${'/tools/'}bench-page.ts`);
    return bench[name]() as number;
  }, name);
  await page.context().close();
  return ratio;
}

/** A tiny page: without a graphics card every pixel would cost time that a phone does not need. */
const TINY = { width: 90, height: 160, sharpness: 1 };

/** Script time of a frame with 1,000 moving nodes, on an empty stage. */
async function measureSprites(game: GameBrowser): Promise<number> {
  const page = await game.page('?stage', TINY);
  await page.waitForFunction('globalThis.director');
  return measureInPage(page, 'spritesRatio');
}

/** Processor time that the page's own thread has spent, in milliseconds: other work of the machine doesn't count. */
async function watchProcessor(page: Page): Promise<() => Promise<number>> {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => {
    const { metrics } = await session.send('Performance.getMetrics');
    return 1000 * metrics.find(({ name }) => name === 'TaskDuration')!.value;
  };
}

/** Frames that are measured in one go beside bare ones. */
const BATCH = 60;
const ROUNDS = 10;

/** How much dearer the game's frames are than bare ones with the same pictures and the same movement. */
async function compareWithBare(page: Page, scene: 'bench-page' | 'bench-fight'): Promise<number> {
  const processorTime = await watchProcessor(page);
  const session = await page.context().newCDPSession(page);
  const inPage = (file: string, call: string) => page.evaluate(`import('/tools/${file}.ts').then((it) => it.${call})`);
  const costOf = async (file: string, call: string) => {
    // Cleaning up and compiling again must not happen in the middle of a measurement.
    await session.send('HeapProfiler.collectGarbage');
    await inPage(file, call);
    await inPage('bench-page', 'rewind()');
    const before = await processorTime();
    await inPage(file, call);
    return (await processorTime()) - before;
  };
  let [own, bare] = [0, 0];
  for (let round = 0; round < ROUNDS; round++) {
    own += await costOf(scene, `frames(${BATCH})`);
    await inPage(scene, `film(${BATCH + 1})`);
    bare += await costOf('bench-page', 'showFilm()');
    await inPage('bench-page', 'endFilm()');
  }
  return own / bare;
}

/** Script time of the frames of a town in which much is going on, once everything is there. */
async function measureTown(game: GameBrowser): Promise<number> {
  const page = await game.page('', TINY, storedTexts('chapter-two'));
  await game.untilHome(page);
  await untilSettled(page, await watchLine(page));
  await page.evaluate('director.screen.stop()');
  const ratio = await compareWithBare(page, 'bench-page');
  await page.context().close();
  return ratio;
}

/** How often the same fight is run. Of each frame only the quickest run counts, which nothing else has disturbed. */
const FIGHTS = 3;
const FIGHT_FRAMES = 900;

/** The cost of each frame of a first fight, with all that it has to unpack, and then of many in a row. */
async function measureFight(game: GameBrowser): Promise<Record<'fightRatio' | 'fightMs' | 'fightDraws', number>> {
  const times = Array.from({ length: FIGHT_FRAMES }, () => Number.POSITIVE_INFINITY);
  let [fightRatio, fightDraws] = [0, 0];
  for (let fight = 0; fight < FIGHTS; fight++) {
    const page = await game.page('', TINY, storedTexts('second-town'));
    await game.untilHome(page);
    const inPage = (call: string) => page.evaluate(`import('/tools/bench-fight.ts').then((it) => it.${call})`);
    await inPage('begin()');
    const processorTime = await watchProcessor(page);
    let before = await processorTime();
    /** What a call has cost. */
    const costOf = async (call: string) => {
      const answer = await inPage(call);
      const now = await processorTime();
      const cost = now - before;
      before = now;
      return { cost, answer };
    };
    let question = Number.POSITIVE_INFINITY;
    for (let tries = 0; tries < 50; tries++) question = Math.min(question, (await costOf('frames(0)')).cost);
    for (let index = 0; index < FIGHT_FRAMES; index++) {
      const { cost, answer } = await costOf('frame()');
      times[index] = Math.min(times[index], cost - question);
      fightDraws = Math.max(fightDraws, answer as number);
    }
    if (fight === FIGHTS - 1) fightRatio = await compareWithBare(page, 'bench-fight');
    await page.context().close();
  }
  return { fightRatio: round(fightRatio), fightMs: round(Math.max(...times)), fightDraws };
}

/** How much the memory grows with a hundred windows, once the first ones have been seen. */
async function measureWindows(game: GameBrowser): Promise<number> {
  const page = await game.page('', TINY);
  await game.untilHome(page);
  await leafThroughWindows(page, 20);
  const before = await heapOf(page);
  await leafThroughWindows(page, 100);
  const growth = (await heapOf(page)) - before;
  await page.context().close();
  return growth;
}

/** Seconds after which a town has all that it shows. */
const SETTLED = 10;

/** What a phone has to keep for the pictures of a town, and at most in a whole evening. */
async function measureGraphics(game: GameBrowser): Promise<Record<'townGraphicsMB' | 'mostGraphicsMB', number>> {
  const page = await game.page('', {}, storedTexts('jianghu'));
  await page.waitForFunction('globalThis.director?.screen');
  const most = await watchGraphics(page);
  await game.untilHome(page);
  await page.waitForTimeout(1000 * SETTLED);
  const townGraphicsMB = round(await graphicsOf(page));
  await playAnEvening(page, 1);
  const mostGraphicsMB = round(await most());
  await page.context().close();
  return { townGraphicsMB, mostGraphicsMB };
}

const game = await GameBrowser.open();
if (values.evening) {
  const page = await game.page('', TINY, storedTexts('jianghu'));
  await game.untilHome(page);
  console.log((await playAnEvening(page, Number(values.evening))).map(round).join(' '));
  process.exit();
}
const measures = {
  start: () => measureStart(game),
  sprites: async () => ({ spritesRatio: round(await measureSprites(game)) }),
  town: async () => ({ townRatio: round(await measureTown(game)) }),
  fight: () => measureFight(game),
  windows: async () => ({ windowsHeapMB: round(await measureWindows(game)) }),
  graphics: () => measureGraphics(game),
};
const result: Record<string, number> = {};
for (const [name, measure] of Object.entries(measures)) {
  if (!positionals.length || positionals.includes(name)) Object.assign(result, await measure());
}
await game.close();
console.table(result);
if (values.json) writeFileSync(values.json, `${JSON.stringify(result, null, 2)}\n`);
process.exit();
