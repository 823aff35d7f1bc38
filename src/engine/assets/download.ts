/** Milliseconds without any data after which a line counts as dead, and between two attempts. */
export const patience = { milliseconds: 8000, pause: 300 };

const ATTEMPTS = 3;

/** When data last arrived, for whichever file: the other requests may only be waiting for their turn. */
let lastArrival = 0;
/**
 * Files that have come as a whole. One that comes again, as it can't be read or something else is missing, tells nothing
 * about the others.
 */
const arrived = new Set<string>();

/** Tries again after a short pause, a few times; the last failure is the result. Tells which attempt it is, from 1. */
export async function persist<T>(attempt: (tries: number) => Promise<T>): Promise<T> {
  for (let tries = 1; ; tries++) {
    try {
      return await attempt(tries);
    } catch (error) {
      if (tries === ATTEMPTS) throw error;
      await new Promise((done) => setTimeout(done, patience.pause * tries));
    }
  }
}

/** Calls back when the line is dead, until `end` is called. `hear` tells that data has come for the one who watches. */
export function watchLine(onDead: () => void): { hear: () => void; end: () => void } {
  let heard = performance.now();
  const watch = setInterval(() => {
    if (performance.now() - Math.max(heard, lastArrival) >= patience.milliseconds) onDead();
  }, patience.milliseconds / 8);
  return {
    hear: () => {
      heard = performance.now();
    },
    end: () => clearInterval(watch),
  };
}

/** To be called when a file has come, or a part of it. */
export function noteArrival(url: string, isWhole = true): void {
  if (!arrived.has(url)) lastArrival = performance.now();
  if (isWhole) arrived.add(url);
}

/** Files that are on their way. */
let underWay = 0;
/** `untilLineIsFree` ends after so many checks in a row without a download, and after `most` checks in any case. */
const politeness = { pause: 50, looks: 10, most: 200 };

/** Resolves when no other file has been under way for a moment. For files that are large and not missed at once. */
export async function untilLineIsFree(): Promise<void> {
  for (let [look, free] = [0, 0]; look < politeness.most && free < politeness.looks; look++) {
    await new Promise((done) => setTimeout(done, politeness.pause));
    free = underWay ? 0 : free + 1;
  }
}

/**
 * Fetches a file as a whole. Fails when the server refuses it, when the line breaks and when nothing comes any more.
 * `onProgress` hears of the fraction that has come.
 */
export async function download(
  url: string,
  onProgress?: (fraction: number) => void,
  options?: RequestInit,
): Promise<Blob> {
  const line = new AbortController();
  underWay++;
  const watch = watchLine(() => line.abort(new Error(`nothing comes from ${url}`)));
  try {
    const response = await fetch(url, { ...options, signal: line.signal });
    if (!response.ok) throw new Error(`${response.status} for ${url}`);
    const size = Number(response.headers.get('content-length'));
    const reader = response.body!.getReader();
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let arrived = 0;
    for (;;) {
      const { done, value } = await reader.read();
      watch.hear();
      noteArrival(url, done);
      if (done) return new Blob(parts, { type: response.headers.get('content-type') ?? '' });
      parts.push(value);
      arrived += value.length;
      // A packed file is larger than what the server announces.
      if (size) onProgress?.(Math.min(arrived / size, 1));
    }
  } finally {
    underWay--;
    watch.end();
  }
}
