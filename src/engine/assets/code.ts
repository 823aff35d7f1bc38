import { download, noteArrival, persist, watchLine } from './download';
import { noteFailure, noteSuccess } from './line';

/** Scripts that have come, and of which nobody knows yet whether they are ours. */
const doubtful = new Set<string>();

// No browser tells how much of a script has arrived. Each file that is complete shows that the line is alive.
if (typeof document !== 'undefined') {
  new PerformanceObserver((files) => {
    for (const { name, responseStatus } of files.getEntries() as PerformanceResourceTiming[]) {
      noteArrival(name);
      // A file that is gone has not come, nor has anything in its place.
      if (name.endsWith('.js') && (responseStatus ?? 0) < 400) doubtful.add(name);
    }
  }).observe({ type: 'resource' });
}

/** Fetches code with the patience and the attempts that files get. `load` has to be the same function each time. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  let isSilent = false;
  const attempt = async (tries: number) => {
    if (tries > 1 && !isSilent) await replaceStrangers();
    return new Promise<Code>((done, fail) => {
      const watch = watchLine(() => {
        isSilent = true;
        hangUp();
        fail(new Error('nothing comes of the code'));
      });
      const arrive = (code: Code) => {
        noteSuccess(load);
        done(code);
      };
      load().then(arrive, fail).finally(watch.end);
    });
  };
  try {
    return await persist(attempt);
  } catch (error) {
    void noteFailure(load);
    throw error;
  }
}

/**
 * Networks with a login page answer every request with that page, and browsers may keep it in the place of a script as
 * long as it says. Such scripts are fetched anew.
 */
async function replaceStrangers(): Promise<void> {
  const replace = async (url: string) => {
    const { type } = await download(url, undefined, { cache: 'force-cache' });
    if (type.includes('javascript')) doubtful.delete(url);
    else await download(url, undefined, { cache: 'reload' });
  };
  await Promise.all([...doubtful].map((url) => replace(url).catch(() => {})));
}

/**
 * Ends all requests of the page. Browsers that wait for a script never ask for it a second time, even when the line
 * has long been back; on a dead line nothing else is lost.
 */
function hangUp(): void {
  if (typeof document !== 'undefined') stop();
}
