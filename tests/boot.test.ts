import { textTable } from '@content/texts';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { open, Player, run } from './player';

let game: GameBrowser;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** The texts of the bottom bar. */
const barTexts = (page: Page): Promise<string[]> =>
  run(
    page,
    `(() => {
      const texts = [];
      const read = (node) => { texts.push(director.text(node)); node.children.forEach(read); };
      read(director.find('UIManager/RootNode_Fixed'));
      return texts;
    })()`,
  );

it.each([
  ['app', 'zh-CN', 'zh'],
  ['app', 'zh-TW', 'ft'],
  ['app', 'en-GB', 'en'],
  ['app', 'ja-JP', 'jp'],
  ['app', 'ko-KR', 'kr'],
  ['browser', 'en-GB', 'zh'],
  ['wechat', 'zh-CN', 'zh'],
  ['qq', 'zh-CN', 'zh'],
  ['bytedance', 'zh-CN', 'zh'],
  ['oppo', 'zh-CN', 'zh'],
  ['vivo', 'zh-CN', 'zh'],
  ['bilibili', 'zh-CN', 'zh'],
] as const)('leads on the host "%s" for a %s player into the town', async (host, locale, code) => {
  const { page, errors } = await open(game, `?host=${host}`, { locale });
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  await page.waitForFunction('globalThis.director?.sceneName === "login"');
  // A touch leaves the splash behind.
  await page.mouse.click(180, 300);
  await game.untilHome(page);
  expect(await barTexts(page)).toContain(textTable(code).Extra.town);
  expect(errors).toEqual([]);
  await page.context().close();
});

it('fetches hardly anything the next time', async () => {
  const { page } = await open(game);
  const network = await page.context().newCDPSession(page);
  await network.send('Network.enable');
  let bytes = 0;
  network.on('Network.loadingFinished', ({ encodedDataLength }) => {
    bytes += encodedDataLength;
  });
  const visit = async () => {
    bytes = 0;
    await new Player(game, page).reload();
    return bytes;
  };
  await network.send('Network.clearBrowserCache');
  const first = await visit();
  expect(await visit()).toBeLessThan(first / 5);
  await page.context().close();
});

it('changes the language twenty times without growing', async () => {
  const { page, errors } = await open(game);
  await page.waitForFunction('globalThis.director?.sceneName === "login"');
  await page.mouse.click(180, 300);
  await game.untilHome(page);
  const restart = (language: number) =>
    run(
      page,
      `(async () => {
        const { GameDataManager } = await import('/src/scripts/GameData/GameDataManager.ts');
        const { GameManager } = await import('/src/scripts/Managers/GameManager.ts');
        GameDataManager.Instance.UserData.Language = ${language};
        GameManager.Instance.GotoLogin();
      })()`,
    );
  const session = await page.context().newCDPSession(page);
  /** The memory that the page needs after the browser has cleaned up. */
  const weigh = async () => {
    await session.send('HeapProfiler.collectGarbage');
    const { usedSize } = (await session.send('Runtime.getHeapUsage')) as { usedSize: number };
    const listeners = await run<number>(
      page,
      `import('/src/scripts/Common/EventDispacher.ts').then(({ EventDispacher }) =>
        [...EventDispacher.Instance.observers.values()].reduce((sum, list) => sum + list.length, 0))`,
    );
    return { megabytes: usedSize / 2 ** 20, listeners };
  };
  let settled = { megabytes: 0, listeners: 0 };
  for (let round = 1; round <= 20; round++) {
    const language = round % 2 ? 3 : 1;
    await restart(language);
    await page.waitForFunction('director.sceneName === "login"');
    await game.untilHome(page);
    expect(await barTexts(page)).toContain(textTable(round % 2 ? 'en' : 'zh').Extra.town);
    // The first rounds fill pools and load what the other language needs.
    if (round === 4) settled = await weigh();
  }
  const now = await weigh();
  expect(now.listeners).toBe(settled.listeners);
  expect(now.megabytes).toBeLessThan(settled.megabytes * 1.1 + 2);
  expect(errors).toEqual([]);
  await page.context().close();
});
