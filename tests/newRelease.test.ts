import { cp, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Browser, BrowserContext, Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import { openChromium } from '../tools/browser';
import { storedTexts } from '../tools/savedGame';
import { giveTime, pass } from './ownTime';
import { buildRelease, WebServer } from './WebServer';

const folderOf = (path: string) => fileURLToPath(new URL(`../${path}`, import.meta.url));
const PUBLIC = folderOf('.cache/newerPublic');

let older: string;
let newer: string;
let server: WebServer;
let browser: Browser;
let context: BrowserContext;

/** Renames pictures, sounds and tables as if each had changed: its name holds the hash of its content. */
async function renewFiles(): Promise<void> {
  const rename8 = (text: string) =>
    text.replace(/\.([\da-f])([\da-f]{7})\.(?=[a-z]+\d?\b)/g, (_all, first: string, rest: string) => {
      return `.${((Number.parseInt(first, 16) + 1) % 16).toString(16)}${rest}.`;
    });
  await rm(PUBLIC, { recursive: true, force: true });
  await cp(folderOf('generated/public'), PUBLIC, { recursive: true });
  for (const entry of await readdir(PUBLIC, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile()) continue;
    const file = join(entry.parentPath, entry.name);
    if (file.endsWith('.json')) await writeFile(file, rename8(await readFile(file, 'utf8')));
    await rename(file, join(entry.parentPath, rename8(entry.name)));
  }
}

beforeAll(async () => {
  await renewFiles();
  older = await buildRelease('olderRelease');
  const newerCode = {
    name: 'newer-code',
    transform: (code: string, id: string) => (id.endsWith('AppUtils.ts') ? code.replace('1.3.20', '1.3.21') : null),
  };
  newer = await buildRelease('newerRelease', { publicDir: PUBLIC, plugins: [newerCode] });
  server = new WebServer(older);
  await server.listen();
  browser = await openChromium();
});
afterAll(async () => {
  await browser?.close();
  server?.close();
});
afterEach(() => context.close());

/** A page for a player in the second town. */
async function openPage(): Promise<Page> {
  context = await browser.newContext({ viewport: { width: 375, height: 667 } });
  context.setDefaultTimeout(0);
  await giveTime(context);
  await context.addInitScript((texts) => {
    if (localStorage.length) return;
    for (const [key, text] of texts) localStorage.setItem(key, text);
  }, storedTexts('second-town'));
  return context.newPage();
}

const releaseOf = (page: Page) => page.locator('meta[name="release"]').getAttribute('content');
const releaseIn = async (site: string) =>
  /name="release" content="([^"]+)"/
    .exec(await readFile(join(site, 'index.html'), 'utf8'))![1]
    .replaceAll('&amp;', '&');

/** Whether the player gets into his town on that release without being asked anything. */
async function comesHome(page: Page, site: string): Promise<boolean> {
  const wanted = await releaseIn(site);
  let isInTown = false;
  page.on('request', (request) => {
    isInTown ||= request.url().includes('/slices');
  });
  for (;;) {
    await pass(page, 100);
    if (await page.locator('button').first().isVisible()) return false;
    const release = await releaseOf(page).catch(() => '');
    if (isInTown && release === wanted) return true;
  }
}

it('takes a player with the game open to the newer release as soon as he lacks something', async () => {
  server.site = older;
  const page = await openPage();
  await page.goto(server.address);
  expect(await comesHome(page, older)).toBe(true);
  await page.waitForLoadState('networkidle');
  server.site = newer;
  const home = comesHome(page, newer);
  // A touch of the player's portrait opens a window whose code has not been loaded yet. No touch comes later: one that
  // meets the change of pages is never answered, and the browser would wait for it.
  let asked = 0;
  page.on('request', (request) => {
    if (request.url().includes('UIPlayerInfoDialog')) asked++;
  });
  while (!asked) {
    await page.mouse.click(35, 35);
    await page.waitForTimeout(1000);
  }
  expect(await home).toBe(true);
  // The page does not wait for the line to come back before it sees that the code is gone: that would ask as often again.
  expect(asked).toBeLessThanOrEqual(6);
});

it.each([
  ['the page', ['text/html']],
  ['the page and its scripts', ['text/html', 'text/javascript']],
])('takes a player who comes back to the newer release, although his browser has kept %s', async (_what, lasting) => {
  server.site = older;
  server.lasting = lasting;
  const page = await openPage();
  const tables = page.waitForResponse(/GameJsonCfg/);
  const first = await page.goto(server.address);
  await tables;
  await page.close();
  server.site = newer;
  const again = await context.newPage();
  // The page may be renewed before anybody can read in it, but its headers tell that it was the old one.
  const kept = await again.goto(server.address, { waitUntil: 'commit' });
  expect(kept!.headers().etag).toBe(first!.headers().etag);
  expect(await comesHome(again, newer)).toBe(true);
});
