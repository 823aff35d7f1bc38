import { textTable } from '@content/texts';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { open, run } from './player';

let game: GameBrowser;

beforeAll(async () => {
  game = await GameBrowser.open();
}, 60_000);
afterAll(() => game.close());

/** Every word on the bar with the pages. */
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
  ['app', 'en-GB', 'en'],
  ['browser', 'en-GB', 'zh'],
  ['wechat', 'zh-CN', 'zh'],
  ['qq', 'zh-CN', 'zh'],
  ['bytedance', 'zh-CN', 'zh'],
  ['oppo', 'zh-CN', 'zh'],
  ['vivo', 'zh-CN', 'zh'],
  ['bilibili', 'zh-CN', 'zh'],
] as const)(
  'leads on the host "%s" for a %s player into the town',
  async (host, locale, code) => {
    const { page, errors } = await open(game, `?host=${host}`, { locale });
    await page.waitForFunction('globalThis.director?.sceneName === "login"');
    // A touch leaves the splash behind.
    await page.mouse.click(180, 300);
    await game.untilHome(page);
    expect(await barTexts(page)).toContain(textTable(code).Extra.town);
    expect(errors).toEqual([]);
    await page.context().close();
  },
  60_000,
);

it('comes home whatever breaks on the way, and is quicker the next time', async () => {
  const { page, errors } = await open(game, '?stage');
  const files = [
    'resources/manifest.json',
    'Start/Init.ts',
    'Prefabs/GameInit.tsx',
    'basic/manifest.json',
    'texts/zh',
    'loadOnPlay/manifest.json',
    'Configs/GameJsonCfg',
    'Prefabs/UI/UILoading.tsx',
    'atlas/main',
    'Prefabs/UI/UIMain.tsx',
    'assets/main/main.tsx',
    'Map/map_bg/map_1_01/data/map',
  ];
  const broken = new Set(files);
  const met = new Set<string>();
  await page.route('**/*', (route) => {
    const file = files.find((one) => route.request().url().includes(one));
    if (!file || !broken.has(file)) return route.continue();
    met.add(file);
    return route.abort();
  });
  await page.goto(game.address);
  const retry = page.locator('.overlay button');
  const home = game.untilHome(page, 120_000);
  let isHome = false;
  void home.then(() => {
    isHome = true;
  });
  while (!isHome) {
    if (await retry.isVisible()) {
      for (const file of met) broken.delete(file);
      await retry.click();
    }
    await page.mouse.click(180, 300);
    await page.waitForTimeout(100);
  }
  await home;
  expect([...met].sort()).toEqual([...files].sort());
  expect(errors).toEqual([]);

  await page.unrouteAll();
  const started = Date.now();
  await page.reload();
  await game.untilHome(page);
  expect(Date.now() - started).toBeLessThan(8000);
  await page.context().close();
}, 150_000);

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
  /** What is left after the browser has cleared away. */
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
}, 200_000);
