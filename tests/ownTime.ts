import type { BrowserContext, Page } from 'playwright-core';

/** Shorter pauses, in milliseconds, wait for nobody and last as long as ever. */
const SHORT = 1000;

/** Runs in the page before its scripts do, and lets `pass` alone say how long they have waited for something. */
function takeTime(short: number): void {
  const { setTimeout: wait, clearTimeout: forget } = window;
  const waiting = new Map<number, { end: number; pause: number; act: () => void; isOnce: boolean }>();
  let now = 0;
  let last = 0;
  const add = (act: () => void, pause: number, isOnce: boolean) => {
    // The browser's own numbers are above 0.
    waiting.set(--last, { end: now + pause, pause, act, isOnce });
    return last;
  };
  const remove = (id: number) => waiting.delete(id) || forget(id);
  Object.assign(window, {
    setInterval: (act: () => void, pause: number) => add(act, pause, false),
    setTimeout: (act: () => void, pause = 0) => (pause < short ? wait(act, pause) : add(act, pause, true)),
    clearInterval: remove,
    clearTimeout: remove,
    pass: (milliseconds: number) => {
      now += milliseconds;
      for (const [id, one] of waiting) {
        if (one.end > now) continue;
        one.end += one.pause;
        if (one.isOnce) waiting.delete(id);
        one.act();
      }
    },
  });
  performance.now = () => now;
}

/**
 * Gives pages a time of their own: they lose patience with a server only after `pass` has let so much time pass. A busy
 * machine, on which pages and servers stand still for seconds, is not taken for a dead line.
 */
export const giveTime = (pages: Page | BrowserContext): Promise<unknown> => pages.addInitScript(takeTime, SHORT);

/** Lets some milliseconds pass, in the page and for the test. */
export async function pass(page: Page, milliseconds: number): Promise<void> {
  await page.waitForTimeout(milliseconds);
  // One page may just have made room for another.
  await page.evaluate(`globalThis.pass?.(${milliseconds})`).catch(() => {});
}
