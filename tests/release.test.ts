import { readdirSync, readFileSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { openChromium } from '../tools/browser';
import { lackingPaths } from '../tools/browserFeatures';
import { giveTime, pass } from './ownTime';
import { buildRelease, type Fault, FOLDER, POLICY, WebServer } from './WebServer';

/** The ways in which a bad line spoils a file. */
const FAULTS: Fault[] = [
  (response) => response.writeHead(404).end(),
  (response, content) => response.end(content.subarray(0, content.length / 2)),
  (response) => response.writeHead(503).end(),
  (response, content) => {
    response.writeHead(200, { 'content-length': content.length });
    response.write(content.subarray(0, content.length / 2), () => response.destroy());
  },
  // A network that wants a login first, and lets browsers keep what it says.
  (response) => {
    response.writeHead(200, { 'content-type': 'text/html', 'cache-control': 'max-age=3600' });
    response.end('<h1>Welcome to our guests</h1>');
  },
];

let site: string;
let server: WebServer;
let browser: Browser;

beforeAll(async () => {
  site = await buildRelease('release');
  server = new WebServer(site);
  await server.listen();
  browser = await openChromium();
});
afterAll(async () => {
  await browser?.close();
  server?.close();
});

it('has no pattern that looks behind, as old Safari knows none', () => {
  const scripts = readdirSync(`${site}/assets`).filter((file) => file.endsWith('.js'));
  expect(scripts.length).toBeGreaterThan(50);
  expect(scripts.filter((file) => /\(\?<[=!]/.test(readFileSync(`${site}/assets/${file}`, 'utf8')))).toEqual([]);
});

it('plays from any folder of any web server, and keeps its tools to itself', async () => {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  const missing: string[] = [];
  page.on('response', (response) => {
    if (response.status() >= 400) missing.push(response.url());
  });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  // The browser reports there what the policy forbids.
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  let megabytes = 0;
  network.on('Network.loadingFinished', ({ encodedDataLength }) => {
    megabytes += encodedDataLength / 2 ** 20;
  });
  const loading = page.waitForResponse(/UILoading/);
  const map = page.waitForResponse(/Map\/map_bg\/map_1_01\//);
  server.policy = POLICY;
  await page.goto(server.address);
  server.policy = '';
  await page.mouse.click(180, 300);
  await loading;
  expect(megabytes).toBeLessThan(1.5);
  await map;
  expect(megabytes).toBeLessThan(5);
  expect(await page.evaluate(() => 'director' in globalThis)).toBe(false);
  expect(missing).toEqual([]);
  expect(errors).toEqual([]);
  await page.close();
});

/** Runs in the page before the game does, and takes from the browser what old ones lack. */
function growOld(paths: string[][]): void {
  type Place = { [name: string]: Place } | undefined;
  const page = globalThis as unknown as NonNullable<Place>;
  page.webkitAudioContext = page.AudioContext;
  page.webkitOfflineAudioContext = page.OfflineAudioContext;
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (...wish: unknown[]) {
    return wish[0] === 'webgl2' ? null : Reflect.apply(getContext, this, wish);
  };
  for (const path of paths) {
    const name = path[path.length - 1].replace('_static', '');
    const owner = path.slice(0, -1).reduce<Place>((place, part) => place?.[part], page);
    for (const place of [owner, owner?.prototype]) if (place && name !== 'constructor') delete place[name];
  }
}

it('gets into the town in a browser that has only what the oldest ones have', async () => {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  context.setDefaultTimeout(120_000);
  const page = await context.newPage();
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  const paths = lackingPaths();
  expect(paths).toContainEqual(['structuredClone']);
  await page.addInitScript(growOld, paths);
  await page.goto(server.address);
  const town = page.waitForRequest(/slices/);
  await page.mouse.click(180, 300);
  await town;
  await page.waitForLoadState('networkidle');
  expect(errors).toEqual([]);
  await context.close();
});

it.each(['zh-CN', 'zh-TW', 'en-GB', 'ja-JP', 'ko-KR'])(
  'shows its first screen in %s for little data',
  async (locale) => {
    const context = await browser.newContext({ locale, viewport: { width: 375, height: 667 }, deviceScaleFactor: 2 });
    const page = await context.newPage();
    await page.goto(server.address);
    const isGoingOn = () => performance.getEntries().some(({ name }) => /\/(Init|game)-/.test(name));
    await page.waitForFunction(isGoingOn);
    // After its first picture the page loads the code of the game, which doesn't count here.
    const bytes = await page.evaluate(() => {
      const entries = performance.getEntries() as PerformanceResourceTiming[];
      const next = entries.findIndex(({ name }) => /\/(Init|game)-/.test(name));
      return entries.slice(0, next).reduce((sum, { transferSize = 0 }) => sum + transferSize, 0);
    });
    expect(bytes).toBeGreaterThan(0);
    expect(bytes / 1024).toBeLessThan(260);
    await context.close();
  },
);

/** Most of the files that come until the player can do something in his town. */
const MOST_FILES = 90;

it('fetches nothing twice for a player who comes back, and asks for no picture again', async () => {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  context.setDefaultTimeout(0);
  const { address } = server;
  /** The files that were asked for on the way into the town, and those that had arrived when the page was closed. */
  const visit = async () => {
    const page = await context.newPage();
    const asked = new Set<string>();
    const arrived = new Set<string>();
    page.on('requestfinished', (request) => arrived.add(request.url().replace(address, '')));
    server.faultOf = (path) => {
      asked.add(path);
      return undefined;
    };
    await page.goto(address);
    const town = page.waitForRequest(/slices/);
    await page.mouse.click(180, 300);
    await town;
    // A busy machine has pauses on the way.
    while (arrived.size < MOST_FILES) await page.waitForTimeout(100);
    await page.close();
    server.faultOf = () => undefined;
    return { asked, arrived };
  };
  const { arrived } = await visit();
  server.delivered.length = 0;
  const again = [...(await visit()).asked].filter((path) => arrived.has(path));
  await context.close();
  expect(server.delivered.filter((file) => arrived.has(file))).toEqual([]);
  expect(again.filter((path) => /assets\/(basic|loadOnPlay|resources)\//.test(path) && !/manifest/.test(path))).toEqual(
    [],
  );
});

/**
 * Opens the game on a bad line and confirms every question until the town is being painted and no question has come for
 * two seconds: the windows that greet the player there come over the same line. Returns the number of questions.
 */
async function insist(beforeAnswer = () => {}): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  await giveTime(page);
  let isInTown = false;
  page.on('request', (request) => {
    isInTown ||= request.url().includes('/slices');
  });
  await page.goto(server.address, { waitUntil: 'commit' });
  const question = page.locator('button');
  let questions = 0;
  for (let quiet = 0; !isInTown || quiet < 2000; quiet += 50) {
    if (await question.isVisible()) {
      questions++;
      quiet = 0;
      beforeAnswer();
      await question.click();
    }
    await pass(page, 50);
  }
  await page.close();
  server.faultOf = () => undefined;
  return questions;
}

it('asks the player when the first script never comes, and fetches later ones again by itself', async () => {
  /** The first script, and two that are asked for at the same time. Each stays without an answer once. */
  const silent = [/index-[^/]+\.js$/, /UILogin-[^/]+\.js$/, /UIMain-[^/]+\.js$/];
  server.faultOf = (path) => {
    const index = silent.findIndex((name) => name.test(path));
    if (index < 0) return undefined;
    silent.splice(index, 1);
    return () => {};
  };
  expect([await insist(), silent]).toEqual([1, []]);
});

it('leaves the first page only when the server is back', async () => {
  const page = await browser.newPage();
  const away: Fault = (response) => response.writeHead(503).end();
  server.faultOf = (path) => (path === FOLDER ? undefined : away);
  await page.goto(server.address);
  const question = page.locator('button');
  await question.waitFor();
  await page.evaluate('globalThis.isSamePage = true');
  server.faultOf = () => away;
  await question.click();
  await question.waitFor();
  expect(await page.evaluate('globalThis.isSamePage')).toBe(true);
  server.faultOf = () => undefined;
  await question.click();
  await page.locator('canvas').waitFor();
  await page.close();
});

it('gets into the town while the release is uploaded, although browsers keep what they get of it for a year', async () => {
  const lasting = { 'cache-control': 'public, max-age=31536000, immutable' };
  const code = { 'content-type': 'text/javascript', ...lasting };
  const states: Fault[] = [
    (response, content) => response.writeHead(200, code).end(content.subarray(0, content.length / 2)),
    (response) => response.writeHead(200, code).end(),
    (response) => response.writeHead(404, lasting).end(),
  ];
  const seen = new Set<string>();
  server.faultOf = (path) => {
    if (!path.endsWith('.js') || seen.has(path)) return undefined;
    return states[seen.add(path).size % states.length];
  };
  expect(await insist()).toBe(0);
  expect(seen.size).toBeGreaterThan(10);
});

it('gets into the town although every file fails until the player is asked', async () => {
  const faults = new Map<string, Fault | undefined>();
  server.faultOf = (path) => {
    if (!faults.has(path)) faults.set(path, path === FOLDER ? undefined : FAULTS[faults.size % FAULTS.length]);
    return faults.get(path);
  };
  const repair = () => {
    for (const file of faults.keys()) faults.set(file, undefined);
  };
  // An answer repairs whatever has failed until then, which is more on a slow machine.
  expect(await insist(repair)).toBeGreaterThan(3);
});
