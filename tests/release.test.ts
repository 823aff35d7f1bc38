import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { findChromium } from '../tools/browser';

const SITE = fileURLToPath(new URL('../.cache/release', import.meta.url));
const FOLDER = '/games/quorvane/';
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.json': 'application/json' };

type Fault = (response: ServerResponse, content: Buffer) => void;

/** What a bad line does to a file. */
const FAULTS: Fault[] = [
  (response) => response.writeHead(404).end(),
  (response, content) => response.end(content.subarray(0, content.length / 2)),
  (response) => response.writeHead(503).end(),
  (response, content) => {
    response.writeHead(200, { 'content-length': content.length });
    response.write(content.subarray(0, content.length / 2), () => response.destroy());
  },
];

let server: Server;
let browser: Browser;
/** What a file suffers this time. */
let faultOf: (path: string) => Fault | undefined = () => undefined;

/** The files that were handed over whole. */
const delivered: string[] = [];

beforeAll(async () => {
  // Under test everything would be built with its tools.
  vi.stubEnv('NODE_ENV', 'production');
  await build({ logLevel: 'error', mode: 'production', build: { outDir: SITE, emptyOutDir: true } });
  vi.unstubAllEnvs();
  // A server that knows no more than to pack texts, with the game in some folder of it.
  server = createServer(async (request, response) => {
    const path = new URL(request.url!, 'http://server').pathname;
    const file = path.startsWith(FOLDER) ? join(SITE, path.slice(FOLDER.length) || 'index.html') : '';
    try {
      let content = await readFile(file);
      const type = TYPES[extname(file)];
      response.setHeader('content-type', type ?? 'application/octet-stream');
      const fault = faultOf(path);
      if (fault) {
        fault(response, content);
        return;
      }
      const tag = `"${createHash('md5').update(content).digest('hex')}"`;
      response.setHeader('etag', tag);
      if (request.headers['if-none-match'] === tag) {
        response.writeHead(304).end();
        return;
      }
      delivered.push(path.slice(FOLDER.length));
      if (type) {
        response.setHeader('content-encoding', 'gzip');
        content = gzipSync(content);
      }
      response.end(content);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-background-networking'],
  });
});
afterAll(async () => {
  await browser?.close();
  server?.close();
});

it('plays from any folder of any web server, and keeps its tools to itself', async () => {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  const missing: string[] = [];
  page.on('response', (response) => {
    if (response.status() >= 400) missing.push(response.url());
  });
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  let megabytes = 0;
  network.on('Network.loadingFinished', ({ encodedDataLength }) => {
    megabytes += encodedDataLength / 2 ** 20;
  });
  const { port } = server.address() as AddressInfo;
  const loading = page.waitForResponse(/UILoading/);
  const map = page.waitForResponse(/Map\/map_bg\/map_1_01\//);
  await page.goto(`http://127.0.0.1:${port}${FOLDER}`);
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

it.each(['zh-CN', 'zh-TW', 'en-GB', 'ja-JP', 'ko-KR'])(
  'shows its first screen in %s for little data',
  async (locale) => {
    const context = await browser.newContext({ locale, viewport: { width: 375, height: 667 }, deviceScaleFactor: 2 });
    const page = await context.newPage();
    await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}${FOLDER}`);
    const isGoingOn = () => performance.getEntries().some(({ name }) => name.includes('/Init-'));
    await page.waitForFunction(isGoingOn);
    // Behind the first picture the game goes on at once with `Init`.
    const bytes = await page.evaluate(() => {
      const entries = performance.getEntries() as PerformanceResourceTiming[];
      const next = entries.findIndex(({ name }) => name.includes('/Init-'));
      return entries.slice(0, next).reduce((sum, { transferSize = 0 }) => sum + transferSize, 0);
    });
    expect(bytes).toBeGreaterThan(0);
    expect(bytes / 1024).toBeLessThan(260);
    await context.close();
  },
);

it('fetches nothing twice when somebody comes back, and asks for no picture again', async () => {
  const context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  context.setDefaultTimeout(0);
  const address = `http://127.0.0.1:${(server.address() as AddressInfo).port}${FOLDER}`;
  /** What the server was asked for on the way into the town, and what had arrived when the player left. */
  const visit = async () => {
    const page = await context.newPage();
    const asked = new Set<string>();
    const arrived = new Set<string>();
    page.on('requestfinished', (request) => arrived.add(request.url().replace(address, '')));
    faultOf = (path) => {
      asked.add(path);
      return undefined;
    };
    await page.goto(address);
    const town = page.waitForRequest(/slices/);
    await page.mouse.click(180, 300);
    await town;
    await page.waitForLoadState('networkidle');
    await page.close();
    faultOf = () => undefined;
    return { asked, arrived };
  };
  const { arrived } = await visit();
  expect(arrived.size).toBeGreaterThan(50);
  delivered.length = 0;
  const again = [...(await visit()).asked].filter((path) => arrived.has(path));
  await context.close();
  expect(delivered.filter((file) => arrived.has(file))).toEqual([]);
  expect(again.filter((path) => /assets\/(basic|loadOnPlay|resources)\//.test(path) && !/manifest/.test(path))).toEqual(
    [],
  );
});

/**
 * Opens the game on a bad line and says yes to every question, until the town is being painted and nobody has asked for a
 * while: what greets the player there comes over the same line. Counts the questions.
 */
async function insist(beforeAnswer = () => {}): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 375, height: 667 } });
  let isInTown = false;
  page.on('request', (request) => {
    isInTown ||= request.url().includes('/slices');
  });
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}${FOLDER}`, { waitUntil: 'commit' });
  const question = page.locator('button');
  let questions = 0;
  for (let quiet = 0; !isInTown || quiet < 2000; quiet += 50) {
    if (await question.isVisible()) {
      questions++;
      quiet = 0;
      beforeAnswer();
      await question.click();
    }
    await page.waitForTimeout(50);
  }
  await page.close();
  faultOf = () => undefined;
  return questions;
}

it('asks the player when a server takes the question for code and never answers', async () => {
  /** The first script of all, and two that are asked for at the same time; each keeps silent once. */
  const silent = [/index-[^/]+\.js$/, /UILogin-[^/]+\.js$/, /UIMain-[^/]+\.js$/];
  faultOf = (path) => {
    const index = silent.findIndex((name) => name.test(path));
    if (index < 0) return undefined;
    silent.splice(index, 1);
    return () => {};
  };
  expect([await insist(), silent]).toEqual([2, []]);
});

it('comes home although each single file fails until the player is asked', async () => {
  const faults = new Map<string, Fault | undefined>();
  faultOf = (path) => {
    if (!faults.has(path)) faults.set(path, path === FOLDER ? undefined : FAULTS[faults.size % FAULTS.length]);
    return faults.get(path);
  };
  const repair = () => {
    for (const file of faults.keys()) faults.set(file, undefined);
  };
  expect(await insist(repair)).toBeGreaterThan(8);
});
