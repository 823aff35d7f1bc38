import { mkdir, readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import type { Manifest } from '@engine/assets/Manifest';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { type Cache, writeWhole } from './pipeline/Cache';
import type { Drawing } from './pipeline/source';
import { splash } from './start/assets';
import { sides } from './start/sides';
import { spilt } from './start/spilt';
import { restartIds } from './svg';
import { appIcon } from './ui/title';

const sizes = [180, 192, 512];

/** The picture that friends see with a link to the game: all heroes of the title on their ledge over the valley. */
async function sharePicture(bundle: string): Promise<Buffer> {
  const list = JSON.parse(await readFile(join(bundle, 'manifest.json'), 'utf8')) as Manifest;
  const pictureOf = (name: string) => {
    const entry = list[`Textures/login/${name}`];
    if (entry?.kind !== 'texture') throw new Error(`there is no picture "${name}"`);
    return sharp(join(bundle, entry.file));
  };
  const view = pictureOf('fm').resize(1200).extract({ left: 0, top: 1170, width: 1200, height: 630 });
  const title = await pictureOf('fm_title').resize(600).toBuffer();
  return view
    .composite([{ input: title, left: 300, top: 0 }])
    .jpeg({ quality: 82 })
    .toBuffer();
}

/**
 * Makes the icons for home screens and the pictures of the page itself: the mark that it shows while the game loads,
 * and what stands beside the game on wide screens. The page links these files by their names.
 */
export async function makePageFiles(folder: string, cache: Cache): Promise<void> {
  await mkdir(join(folder, 'icons'), { recursive: true });
  const write = async (file: string, draw: () => Drawing, pixels?: number) => {
    restartIds();
    const { svg: drawing, width, height } = draw();
    const frame = `width="${pixels ?? width}" height="${pixels ?? height}" viewBox="0 0 ${width} ${height}"`;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" ${frame}>${drawing}</svg>`;
    const picture = await cache.get(`${extname(file)} ${svg}`, async () => {
      const png = new Resvg(svg).render().asPng();
      return file.endsWith('.webp') ? sharp(png).webp({ quality: 80 }).toBuffer() : png;
    });
    await writeWhole(join(folder, 'icons', file), picture);
  };
  for (const size of sizes) await write(`${size}.png`, appIcon(size), size);
  // These are loaded before anything is on screen, so they have to be small.
  await write('tab.png', appIcon(64), 64);
  await write('mark.webp', splash, 300);
  for (const [name, draw] of Object.entries(sides)) await write(`${name}.webp`, draw);
  await write('spilt.webp', spilt);
  await writeWhole(join(folder, 'icons/share.jpg'), await sharePicture(join(folder, 'assets/loadOnPlay')));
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
