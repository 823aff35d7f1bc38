import { afterEach } from 'vitest';

// The drawing library asks for the browser's name while it loads.
(globalThis as { navigator?: { userAgent: string } }).navigator ??= { userAgent: '' };

const { clock, director, random, timers } = await import('@engine');

afterEach(() => {
  clock.replace();
  random.replace();
  timers.clear();
  director.scene?.destroy();
  director.scene = null;
});
