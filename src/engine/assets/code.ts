import { noteArrival, persist, watchLine } from './download';
import { noteFailure, noteSuccess } from './line';

// No browser tells how much of a script has arrived. Each file that is complete shows that the line is alive.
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
 * Ends all requests of the page. Browsers that wait for a script never ask for it a second time, even when the line
 * has long been back; on a dead line nothing else is lost.
 */
function hangUp(): void {
  if (typeof document !== 'undefined') stop();
}
