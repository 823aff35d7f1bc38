/** When nothing at all comes for so long, in milliseconds, the line is dead: somebody is waiting. */
export const patience = { milliseconds: 8000 };

/** When something came last, for whatever file: the others may only be waiting for their turn. */
let lastArrival = 0;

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
  const begun = performance.now();
  const watch = setInterval(() => {
    if (performance.now() - Math.max(begun, lastArrival) < patience.milliseconds) return;
    line.abort(new Error(`nothing comes from ${url}`));
  }, patience.milliseconds / 8);
  try {
    const response = await fetch(url, { ...options, signal: line.signal });
    if (!response.ok) throw new Error(`${response.status} for ${url}`);
    const size = Number(response.headers.get('content-length'));
    const reader = response.body!.getReader();
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let arrived = 0;
    for (;;) {
      const { done, value } = await reader.read();
      lastArrival = performance.now();
      if (done) return new Blob(parts, { type: response.headers.get('content-type') ?? '' });
      parts.push(value);
      arrived += value.length;
      // A packed file is larger than what the server announces.
      if (size) onProgress?.(Math.min(arrived / size, 1));
    }
  } finally {
    clearInterval(watch);
  }
}
