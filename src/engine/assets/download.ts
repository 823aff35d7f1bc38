/** Milliseconds without any data after which a line counts as dead, and between two attempts. */
export const patience = { milliseconds: 8000, pause: 300 };

const ATTEMPTS = 3;

/** When data last arrived, for whichever file: the other requests may only be waiting for their turn. */
let lastArrival = 0;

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

/** Calls back when the line is dead, until the function that it gives is called. */
export function watchLine(onDead: () => void): () => void {
  const begun = performance.now();
  const watch = setInterval(() => {
    if (performance.now() - Math.max(begun, lastArrival) >= patience.milliseconds) onDead();
  }, patience.milliseconds / 8);
  return () => clearInterval(watch);
}

export function noteArrival(): void {
  lastArrival = performance.now();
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
  const stopWatching = watchLine(() => line.abort(new Error(`nothing comes from ${url}`)));
  try {
    const response = await fetch(url, { ...options, signal: line.signal });
    if (!response.ok) throw new Error(`${response.status} for ${url}`);
    const size = Number(response.headers.get('content-length'));
    const reader = response.body!.getReader();
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let arrived = 0;
    for (;;) {
      const { done, value } = await reader.read();
      noteArrival();
      if (done) return new Blob(parts, { type: response.headers.get('content-type') ?? '' });
      parts.push(value);
      arrived += value.length;
      // A packed file is larger than what the server announces.
      if (size) onProgress?.(Math.min(arrived / size, 1));
    }
  } finally {
    underWay--;
    stopWatching();
  }
}
