import { afterEach, expect, it, vi } from 'vitest';
import { director } from '../core/Director';
import { PageScreen } from './PageScreen';

afterEach(() => {
  vi.unstubAllGlobals();
});

it.each([
  ['sleeps through the time in which the page was hidden', [0, 20, 9000, 9020], [17, 20, 17, 20]],
  ['goes on where no frame is quick', [0, 400, 800, 1200], [17, 17, 250, 250]],
])('%s', (_name, times, steps) => {
  const frames: FrameRequestCallback[] = [];
  vi.stubGlobal('requestAnimationFrame', (frame: FrameRequestCallback) => frames.push(frame));
  vi.stubGlobal('devicePixelRatio', 1);
  const step = vi.spyOn(director, 'step').mockImplementation(() => {});
  const screen: PageScreen = Object.assign(Object.create(PageScreen.prototype), { monitorSharpness: 1 });
  screen.start();
  for (const time of times) frames.pop()!(1000 + time);
  expect(step.mock.calls.map(([seconds]) => Math.round(1000 * seconds))).toEqual(steps);
  step.mockRestore();
});
