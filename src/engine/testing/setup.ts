import './withoutPage';

import { clock, director, random, timers, whim } from '@engine';
import { patience } from '@engine/assets/download';
import { watch } from '@engine/assets/line';
import { afterEach } from 'vitest';

// What fails here does so on purpose, and fails again at once.
patience.pause = 0;
// Here a line comes back when the test says so.
watch.pause = 2 ** 30;

afterEach(() => {
  clock.replace();
  random.replace();
  whim.replace();
  timers.clear();
  director.scene?.destroy();
  director.scene = null;
});
