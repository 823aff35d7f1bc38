import './withoutPage';

import { clock, director, random, spareTime, timers, whim } from '@engine';
import { patience } from '@engine/assets/download';
import { watch } from '@engine/assets/line';
import { afterEach, vi } from 'vitest';

// In tests failures are intended, so nothing waits between two attempts.
patience.pause = 0;
// In tests every frame has time left for all tasks, however quick the machine is.
spareTime.now = () => 0;
// In tests no time passes on the game's clock but what they let pass, however long they take. No country changes to or
// from summer time in the weeks after this day.
const NOON = new Date('2026-06-01T12:00').getTime();
const stopClock = () => clock.replace(() => NOON);
stopClock();
// In tests the line is checked again only when the test calls `noteLine`.
watch.pause = 2 ** 30;

/** Milliseconds until a test gives up waiting for something. A busy machine takes its time. */
const LONGEST_WAIT = 30_000;
const { waitFor, waitUntil } = vi;
vi.waitFor = (isSo, options = {}) => waitFor(isSo, patient(options));
vi.waitUntil = (isSo, options = {}) => waitUntil(isSo, patient(options));
const patient = (options: number | { timeout?: number; interval?: number }) =>
  typeof options === 'number' ? options : { timeout: LONGEST_WAIT, ...options };

afterEach(() => {
  stopClock();
  random.replace();
  whim.replace();
  timers.clear();
  director.scene?.destroy();
  director.scene = null;
});
