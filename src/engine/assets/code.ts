import { noteArrival, persist, watchLine } from './download';

/** Code that was wanted and has not arrived. */
const lacking = new Set<() => unknown>();

// No browser tells how much of a script has come. Each one that is there is a sign of life for the others.
if (typeof document !== 'undefined') new PerformanceObserver(noteArrival).observe({ type: 'resource' });

/** Fetches code with the patience and the attempts that files get. `load` has to be the same function each time. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  const attempt = () =>
    new Promise<Code>((done, fail) => {
      const stopWatching = watchLine(() => fail(new Error('nothing comes of the code')));
      const arrive = (code: Code) => {
        lacking.delete(load);
        done(code);
      };
      load().then(arrive, fail).finally(stopWatching);
    });
  try {
    return await persist(attempt);
  } catch (error) {
    lacking.add(load);
    throw error;
  }
}

/**
 * Whether code is missing. Browsers remember what they failed to fetch, or wait for it as long as the page is open: only
 * a new page asks the server again.
 */
export const lacksCode = (): boolean => lacking.size > 0;
