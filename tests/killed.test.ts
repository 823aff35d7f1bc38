import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { BrowserContext, Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser, openPhone } from '../tools/browser';
import { closeEyes, Player, run } from './player';

const PAYMENT = { shopID: 'com.quorvane.50diamonds', token: 'the only one' };
/** How the app tells of a payment. */
const REPORT = `((payment) => AppSDKManager.Instance.OnCommonEvent('onPurchaseSuccess', payment))`;

let game: GameBrowser;
let folder: string;

beforeAll(async () => {
  game = await GameBrowser.open();
  folder = mkdtempSync(join(tmpdir(), 'phone-'));
});
afterAll(async () => {
  await game.close();
  rmSync(folder, { recursive: true });
});

/** Starts the game on the phone. When it asks, the app tells of all payments, as it always does. */
async function start(payments: readonly object[]): Promise<{ phone: BrowserContext; page: Page }> {
  const phone = await openPhone(folder);
  phone.setDefaultTimeout(600_000);
  await phone.addInitScript(closeEyes);
  await phone.addInitScript(`
    const tell = () => ${JSON.stringify(payments)}.forEach((one) => ${REPORT}(one));
    const invoke = (ios, android, method) => void (method === 'queryPurchasesList' && setTimeout(tell));
    globalThis.QuorvaneApp = { invoke };`);
  const [page] = phone.pages();
  await page.goto(game.address);
  await new Player(game, page).enter();
  return { phone, page };
}

const yuanbao = (page: Page) =>
  run<number>(
    page,
    `import('/src/scripts/GameData/GameDataManager.ts').then(({ GameDataManager }) => GameDataManager.Instance.Yuanbao)`,
  );

/** Ends the phone's browser as a system does that runs short of memory: all its processes at once, without a word. */
async function kill(phone: BrowserContext): Promise<void> {
  const isClosed = phone.waitForEvent('close');
  const session = await phone.browser()!.newBrowserCDPSession();
  const { processInfo } = await session.send('SystemInfo.getProcessInfo');
  for (const { id } of processInfo.reverse()) process.kill(id, 'SIGKILL');
  await isClosed;
}

it('gives what was paid once, also when the phone closes the app as soon as the purchase is consumed', async () => {
  const { phone, page } = await start([]);
  const before = await yuanbao(page);
  await run(page, `${REPORT}(${JSON.stringify(PAYMENT)})`);
  await kill(phone);
  for (const _start of [1, 2]) {
    const next = await start([PAYMENT]);
    // The first pack holds twice as much.
    expect(await yuanbao(next.page)).toBe(before + 2 * 50);
    await next.phone.close();
  }
});
