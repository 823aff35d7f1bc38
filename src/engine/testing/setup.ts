import './withoutPage';

import { clock, director, random, timers, whim } from '@engine';
import { afterEach } from 'vitest';

afterEach(() => {
  clock.replace();
  random.replace();
  whim.replace();
  timers.clear();
  director.scene?.destroy();
  director.scene = null;
});
