import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { findChromium } from './chromium';

/** How Chromium is started: it draws without a graphics card and calls nobody by itself. */
async function launchOptions() {
  const { path, env } = await findChromium();
  return {
    executablePath: path,
    env: { ...process.env, ...env },
    args: [
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--disable-quic',
      '--disable-background-networking',
    ],
  };
}

export const openChromium = async (): Promise<Browser> => chromium.launch(await launchOptions());

/** A browser that keeps what its pages store in a folder, for the next one that is opened there. */
export const openPhone = async (folder: string): Promise<BrowserContext> =>
  chromium.launchPersistentContext(folder, { ...(await launchOptions()), hasTouch: true });

/** Milliseconds after which a page must have failed. */
const PATIENCE = 600_000;

export interface View {
  width?: number;
  height?: number;
  /** The browser's language, such as "en-GB". */
  locale?: string;
  /** Where the player is, such as "Etc/GMT-8"; where this machine is when absent. */
  timezone?: string;
  /** Pixels of the device for each pixel of the page. */
  sharpness?: number;
}

/** The game in a browser: serves the sources and opens pages on them. */
export class GameBrowser {
  private constructor(
    private readonly server: ViteDevServer,
    readonly browser: Browser,
    readonly address: string,
  ) {}

  static async open(): Promise<GameBrowser> {
    const server = await createServer({
      logLevel: 'error',
      // Nothing is reloaded here, so no file needs to be watched.
      server: { port: 0, host: '127.0.0.1', hmr: false, watch: { ignored: () => true } },
    });
    await server.listen();
    const browser = await openChromium();
    return new GameBrowser(server, browser, server.resolvedUrls!.local[0]);
  }

  /**
   * Opens a page with a storage of its own: empty, as on a phone that has never seen the game, or filled with `stored`.
   */
  async page(
    query = '',
    { width = 375, height = 667, locale = 'zh-CN', timezone, sharpness = 2 }: View = {},
    stored: readonly (readonly [key: string, text: string])[] = [],
    /** Run in each page before the game does. */
    preludes: readonly (() => void)[] = [],
  ): Promise<Page> {
    const context = await this.browser.newContext({
      viewport: { width, height },
      locale,
      timezoneId: timezone,
      deviceScaleFactor: sharpness,
      hasTouch: true,
    });
    // The first page of a server waits until all scripts are translated, which a busy machine does slowly.
    context.setDefaultTimeout(PATIENCE);
    for (const prelude of preludes) await context.addInitScript(prelude);
    const page = await context.newPage();
    if (stored.length) {
      await page.addInitScript((texts) => {
        // Only at the first visit: a reload finds what the game has written since.
        if (localStorage.length) return;
        for (const [key, text] of texts) localStorage.setItem(key, text);
      }, stored);
    }
    await page.goto(`${this.address}${query}`);
    return page;
  }

  /** Waits until the player can touch the town. */
  async untilHome(page: Page): Promise<void> {
    await page.waitForFunction(() => {
      const { director } = globalThis as { director?: { sceneName: string; find(path: string): unknown } };
      const front = 'UIManager/RootNode_SwitchPanel';
      const curtains = (director?.find(front) as { childCount: number } | null)?.childCount;
      return director?.sceneName === 'main' && curtains === 0;
    });
  }

  async close(): Promise<void> {
    await this.browser.close();
    await this.server.close();
  }
}
