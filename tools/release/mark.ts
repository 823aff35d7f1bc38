import { createHash } from 'node:crypto';
import { readdir, readFile, rename } from 'node:fs/promises';
import { join } from 'node:path';
import type { Plugin, ResolvedConfig } from 'vite';

const hashOf = (content: string | Buffer): string => createHash('sha256').update(content).digest('hex').slice(0, 8);

/** The address of a file in the page's folder. A folder may be written without its last slash. */
function beside(page: string, file: string): string {
  const isFolder = !/\.\w+$/.test(new URL(page).pathname);
  return new URL(file, isFolder ? page.replace(/\/?$/, '/') : page).href;
}

/**
 * Writes into the page what it was built from: a hash of its code, and one for the list of each bundle, which is also
 * in that list's file name. So a page always reads the lists that belong to it, and notices when the server has newer
 * ones.
 */
export function releaseMark(): Plugin {
  let config: ResolvedConfig;
  const lists = new Map<string, string>();
  return {
    name: 'release-mark',
    apply: 'build',
    configResolved(resolved) {
      config = resolved;
    },
    async buildStart() {
      const bundles = join(config.publicDir, 'assets');
      for (const name of (await readdir(bundles)).sort()) {
        lists.set(name, hashOf(await readFile(join(bundles, name, 'manifest.json'))));
      }
    },
    transformIndexHtml: {
      order: 'post',
      handler(page, { bundle = {} }) {
        const content = new URLSearchParams([['code', hashOf(Object.keys(bundle).sort().join())], ...lists]).toString();
        // Apps that show a link with its picture need the picture's whole address.
        const { VITE_PAGE } = config.env;
        const html = VITE_PAGE ? page.replace('./icons/share.jpg', beside(VITE_PAGE, 'icons/share.jpg')) : page;
        return { html, tags: [{ tag: 'meta', attrs: { name: 'release', content }, injectTo: 'head' }] };
      },
    },
    async writeBundle({ dir }) {
      for (const [name, hash] of lists) {
        const folder = join(dir!, 'assets', name);
        await rename(join(folder, 'manifest.json'), join(folder, `manifest.${hash}.json`));
      }
    },
  };
}
