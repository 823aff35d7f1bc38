import { download, noteArrival, persist, watchLine } from './download';
import { noteFailure, noteSuccess } from './line';

/** Scripts that were answered for, and of which nobody knows yet whether they run; true for those that were refused. */
const doubtful = new Map<string, boolean>();
/** Scripts that did not run, and of which the browser now has a new copy. It reads that only for a new page. */
const renewed = new Set<string>();

/** Names the scripts for which a new page is worth a try; empty when there are none. */
export const renewedScripts = (): string => [...renewed].join();

// No browser tells how much of a script has arrived. Each file that is complete shows that the line is alive.
if (typeof document !== 'undefined') {
  new PerformanceObserver((files) => {
    for (const { name, responseStatus } of files.getEntries() as PerformanceResourceTiming[]) {
      noteArrival(name);
      const isRefused = (responseStatus ?? 0) >= 400;
      if (name.endsWith('.js')) doubtful.set(name, isRefused || doubtful.get(name) === true);
    }
  }).observe({ type: 'resource' });
}

/** Fetches code with the patience and the attempts that files get. `load` has to be the same function each time. */
export async function fetchCode<Code>(load: () => Promise<Code>): Promise<Code> {
  let isSilent = false;
  let copies: string[] | undefined;
  const attempt = async (tries: number) => {
    // A silent line has no copies to give. Once it speaks again, browsers that remember a failure need them all the same.
    if (tries > 1 && !isSilent) copies ??= await newCopies();
    isSilent = false;
    return receive(load, () => {
      isSilent = true;
    });
  };
  try {
    return await persist(attempt);
  } catch (error) {
    for (const script of copies ?? []) renewed.add(script);
    void noteFailure(load);
    throw error;
  }
}

/** Waits for code as long as the line is alive. */
function receive<Code>(load: () => Promise<Code>, onSilence?: () => void): Promise<Code> {
  return new Promise((done, fail) => {
    const watch = watchLine(() => {
      onSilence?.();
      hangUp();
      fail(new Error('nothing comes of the code'));
    });
    const arrive = (code: Code) => {
      if (isEmpty(code)) throw new Error('the code is empty');
      noteSuccess(load);
      done(code);
    };
    load().then(arrive).catch(fail).finally(watch.end);
  });
}

/** A script that was cut off between two statements runs, but has nothing to give. */
const isEmpty = (code: unknown): boolean => !Object.keys(code ?? {}).length;

let copying: Promise<string[]> | undefined;

/** Calls at the same time share the same requests. */
function newCopies(): Promise<string[]> {
  copying ??= replaceBroken().finally(() => {
    copying = undefined;
  });
  return copying;
}

/**
 * Fetches scripts anew that don't run, and names those that have come. While a release is uploaded, servers hand out half
 * a file or none; networks with a login page answer every request with that page. Browsers may keep either for a year.
 */
async function replaceBroken(): Promise<string[]> {
  const replace = async ([url, isRefused]: [string, boolean]) => {
    const runs = !isRefused && (await receive(() => import(/* @vite-ignore */ url)).then(Boolean, () => false));
    if (runs) doubtful.delete(url);
    const copy = runs ? null : await download(url, undefined, { cache: 'reload' }).catch(() => null);
    if (!copy?.type.includes('javascript')) return [];
    doubtful.set(url, false);
    return [url];
  };
  return (await Promise.all([...doubtful].map(replace))).flat();
}

/**
 * Ends all requests of the page. Browsers that wait for a script never ask for it a second time, even when the line
 * has long been back; on a dead line nothing else is lost.
 */
function hangUp(): void {
  if (typeof document !== 'undefined') stop();
}
