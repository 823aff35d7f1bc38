import { readFile } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { findChromium } from '../tools/browser';

const SITE = fileURLToPath(new URL('../.cache/release', import.meta.url));
const FOLDER = '/games/quorvane/';
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript', '.json': 'application/json' };

let server: Server;
let browser: Browser;

beforeAll(async () => {
  // Under test everything would be built with its tools.
  vi.stubEnv('NODE_ENV', 'production');
  await build({ logLevel: 'error', mode: 'production', build: { outDir: SITE, emptyOutDir: true } });
  vi.unstubAllEnvs();
  // As plain as a server can be, with the game in some folder of it.
  server = createServer(async (request, response) => {
    const path = new URL(request.url!, 'http://server').pathname;
    const file = path.startsWith(FOLDER) ? join(SITE, path.slice(FOLDER.length) || 'index.html') : '';
    try {
      const content = await readFile(file);
      response.writeHead(200, { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' }).end(content);
    } catch {
      response.writeHead(404).end();
    }
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  browser = await chromium.launch({
    executablePath: findChromium(),
    args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--disable-background-networking'],
  });
}, 120_000);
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
  const { port } = server.address() as AddressInfo;
  const map = page.waitForResponse(/Map\/map_bg\/map_1_01\//, { timeout: 60_000 });
  await page.goto(`http://127.0.0.1:${port}${FOLDER}`);
  await page.mouse.click(180, 300);
  await map;
  expect(await page.evaluate(() => 'director' in globalThis)).toBe(false);
  expect(missing).toEqual([]);
  expect(errors).toEqual([]);
}, 90_000);
