import type { HostFiles } from '@engine';

/** The files of a mini-game, kept in a cache of the page. */
const openCache = () => caches.open('hostFiles');
const addressOf = (name: string) => `/hostFiles/${encodeURIComponent(name)}`;

/** A server that says nothing for this long, in milliseconds, counts as gone: the player is waiting. */
export const patience = { milliseconds: 10_000 };

export const pageFiles: HostFiles = {
  async read(name) {
    const found = await (await openCache()).match(addressOf(name));
    if (!found) throw new Error(`there is no file ${name}`);
    return new Uint8Array(await found.arrayBuffer());
  },
  async write(name, content) {
    await (await openCache()).put(addressOf(name), new Response(new Uint8Array(content)));
  },
  async download(url, onProgress) {
    const response = await fetch(url, { cache: 'no-store', signal: AbortSignal.timeout(patience.milliseconds) });
    if (!response.ok) throw new Error(`${response.status} for ${url}`);
    const content = new Uint8Array(await response.arrayBuffer());
    onProgress?.(1);
    return content;
  },
};
