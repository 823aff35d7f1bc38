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

/** Megabytes of graphics memory that the page's pictures take now. */
export const graphicsOf = (page: Page): Promise<number> => page.evaluate('director.screen.memory.megabytes');

/** Watches the graphics memory from now on. The returned function tells the most that was in use after any frame. */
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
 * Plays an evening again and again: looks into every window, fights, travels and leaves the town alone for a while.
 * Returns what the page needs after each round, in megabytes.
 */
export async function playAnEvening(page: Page, times: number): Promise<number[]> {
  const needs: number[] = [];
  for (let time = 0; time < times; time++) {
    await page.evaluate(`import('/tools/evening-page.ts').then((page) => page.playOn())`);
    needs.push(await heapOf(page));
  }
  return needs;
}
