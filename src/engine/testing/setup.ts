import './withoutPage';

import { clock, director, random, timers, whim } from '@engine';
import { patience } from '@engine/assets/download';
import { watch } from '@engine/assets/line';
import { afterEach } from 'vitest';

// In tests failures are intended, so nothing waits between two attempts.
patience.pause = 0;
// In tests the line is checked again only when the test calls `noteLine`.
watch.pause = 2 ** 30;

afterEach(() => {
  clock.replace();
  random.replace();
  whim.replace();
  timers.clear();
  director.scene?.destroy();
  director.scene = null;
});
