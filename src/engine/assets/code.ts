import { noteArrival, persist, watchLine } from './download';
import { noteFailure, noteSuccess } from './line';

// No browser tells how much of a script has come. Each one that is there is a sign of life for the others.
if (typeof document !== 'undefined') new PerformanceObserver(noteArrival).observe({ type: 'resource' });

/** Fetches code with the patience and the attempts that files get. `load` has to be the same function each time. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  const attempt = () =>
    new Promise<Code>((done, fail) => {
      const stopWatching = watchLine(() => {
        hangUp();
        fail(new Error('nothing comes of the code'));
      });
      const arrive = (code: Code) => {
        noteSuccess(load);
        done(code);
      };
      load().then(arrive, fail).finally(stopWatching);
    });
  try {
    return await persist(attempt);
  } catch (error) {
    void noteFailure(load);
    throw error;
  }
}

/**
 * A browser that waits for code asks for it no second time, even when the line has long been back. On a dead line nothing
 * else is lost.
 */
function hangUp(): void {
  if (typeof document !== 'undefined') stop();
}
