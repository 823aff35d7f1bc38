import type { HostFiles } from '@engine';
import { download } from '@engine/assets/download';

/** The files of a mini-game, kept in a cache of the page. */
const openCache = () => caches.open('hostFiles');
const addressOf = (name: string) => `/hostFiles/${encodeURIComponent(name)}`;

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
    const file = await download(url, onProgress, { cache: 'no-store' });
    return new Uint8Array(await file.arrayBuffer());
  },
};
