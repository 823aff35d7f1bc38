import './withoutPage';

import { clock, director, random, timers } from '@engine';
import { afterEach } from 'vitest';

afterEach(() => {
  clock.replace();
  random.replace();
  timers.clear();
  director.scene?.destroy();
  director.scene = null;
});
