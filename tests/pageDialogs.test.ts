import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { run } from './player';

let game: GameBrowser;
let page: Page;

beforeAll(async () => {
  game = await GameBrowser.open();
  // As much of a page as is left on a phone that is held across, in letters of twice their size.
  page = await game.browser.newPage({ viewport: { width: 320, height: 180 } });
  // The dialogs work without the game.
  const body = '<!doctype html><html lang="en"><style>body { overflow: hidden }</style></html>';
  await page.route(game.address, (route) => route.fulfill({ contentType: 'text/html', body }));
  await page.goto(game.address);
});
afterAll(() => game.close());

/** What a screen reader says of the open dialog besides its name. */
async function description(): Promise<string> {
  const reader = await page.context().newCDPSession(page);
  const { nodes } = await reader.send('Accessibility.getFullAXTree');
  return nodes.find(({ role }) => role?.value === 'dialog')?.description?.value;
}

it('the store tells what it sells for how much, and its last button can be reached', async () => {
  await run(page, `import('/src/hosts/store.ts').then((it) => it.sell({ shopID: 'soup', price: '0.99' }, () => {}))`);
  expect(await description()).toMatch(/soup \$0\.99 .*Nothing is charged/);
  await page.getByRole('button', { name: 'No answer' }).click({ timeout: 5000 });
  expect(await page.getByRole('dialog').count()).toBe(0);
});

it('a video says that its button gives the reward from now on', async () => {
  await run(page, `import('/src/hosts/rewardVideo.ts').then((it) => void it.playRewardVideo(1))`);
  const news = page.getByRole('status');
  expect(await news.textContent()).toBe('');
  await expect.poll(() => news.textContent(), { timeout: 5000 }).toContain('Take it');
});
