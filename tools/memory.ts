import type { Page } from 'playwright-core';

/** Megabytes of script memory that a page still needs after a clean-up. */
export async function heapOf(page: Page): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  await session.detach();
  return usedSize / 2 ** 20;
}

interface ScreenWithMemory {
  draw(): void;
  memory: { megabytes: number };
}

/** Megabytes of graphics memory that the page's pictures take just now. */
export const graphicsOf = (page: Page): Promise<number> => page.evaluate('director.screen.memory.megabytes');

/** Notes from now on the most graphics memory that any frame leaves behind; the function that it gives asks for it. */
export async function watchGraphics(page: Page): Promise<() => Promise<number>> {
  await page.evaluate(() => {
    const { director } = globalThis as unknown as { director: { screen: ScreenWithMemory; mostGraphics: number } };
    const { screen } = director;
    const draw = screen.draw.bind(screen);
    director.mostGraphics = 0;
    screen.draw = () => {
      draw();
      director.mostGraphics = Math.max(director.mostGraphics, screen.memory.megabytes);
    };
  });
  return () => page.evaluate('director.mostGraphics');
}

/** Opens and closes so many windows of the town, one after the other. */
export async function leafThroughWindows(page: Page, count: number): Promise<void> {
  await page.evaluate(`import('/tools/windows-page.ts').then((page) => page.leafThroughWindows(${count}))`);
}

/**
 * Lets somebody look into every window, fight, travel, and leave the town alone for a while, again and again. Answers with
 * what the page needs after each time, in megabytes.
 */
export async function playAnEvening(page: Page, times: number): Promise<number[]> {
  const needs: number[] = [];
  for (let time = 0; time < times; time++) {
    await page.evaluate(`import('/tools/evening-page.ts').then((page) => page.playOn())`);
    needs.push(await heapOf(page));
  }
  return needs;
}
