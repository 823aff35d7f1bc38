import { mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { type Cache, writeWhole } from './pipeline/Cache';
import type { Drawing } from './pipeline/source';
import { splash } from './start/assets';
import { restartIds } from './svg';
import { appIcon } from './ui/title';

const sizes = [180, 192, 512];

/**
 * What a phone keeps when the game is put on its home screen, and the mark that the page shows while the game itself is
 * still on its way. The page links these files by their names.
 */
export async function makeHomeScreenFiles(folder: string, cache: Cache): Promise<void> {
  await mkdir(join(folder, 'icons'), { recursive: true });
  const write = async (name: string, size: number, draw: () => Drawing) => {
    restartIds();
    const { svg: drawing, width, height } = draw();
    const frame = `width="${size}" height="${size}" viewBox="0 0 ${width} ${height}"`;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${frame}>${drawing}</svg>`;
    const picture = await cache.get(svg, async () => new Resvg(svg).render().asPng());
    await writeWhole(join(folder, `icons/${name}.png`), picture);
  };
  for (const size of sizes) await write(String(size), size, appIcon(size));
  await write('mark', 300, splash);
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
