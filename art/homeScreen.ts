import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { type Cache, writeWhole } from './pipeline/Cache';
import { restartIds } from './svg';
import { appIcon } from './ui/title';

const sizes = [180, 192, 512];

/** What a phone keeps when the game is put on its home screen. The page links these files by their names. */
export async function makeHomeScreenFiles(folder: string, cache: Cache): Promise<void> {
  await mkdir(join(folder, 'icons'), { recursive: true });
  for (const size of sizes) {
    restartIds();
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${size}" height="${size}">${appIcon(size)().svg}</svg>`;
    const icon = await cache.get(svg, async () => new Resvg(svg).render().asPng());
    await writeWhole(join(folder, `icons/${size}.png`), icon);
  }
  const app = {
    name: 'Quorvane',
    start_url: './',
    display: 'standalone',
    orientation: 'portrait',
    background_color: '#2b1613',
    theme_color: '#2b1613',
    icons: sizes.map((size) => ({
      src: `icons/${size}.png`,
      sizes: `${size}x${size}`,
      type: 'image/png',
      purpose: 'any maskable',
    })),
  };
  await writeWhole(join(folder, 'app.webmanifest'), JSON.stringify(app));
}
