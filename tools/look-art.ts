/** `npm run look -- art`: lays out everything that the game loads on sheets in `pictures/art`. */
import { mkdir, readFile, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { AtlasEntry } from '@engine/assets/Manifest';
import { Resvg } from '@resvg/resvg-js';
import sharp, { type OverlayOptions, type Sharp } from 'sharp';
import { assetFolder, buildArt, bundles, readManifest } from '../art/build';
import { letteringFonts } from '../art/pipeline/lettering';

const root = fileURLToPath(new URL('..', import.meta.url));
const sheetFolder = join(root, 'pictures/art');

/**
 * The width and height are those after scaling, so `hang` can lay out without decoding the
 * picture.
 */
interface Exhibit {
  name: string;
  picture: Buffer;
  width: number;
  height: number;
}

/** Pixels of the widest picture: larger ones are made smaller. */
const WIDEST = 420;
const SHEET_WIDTH = 1800;
/**
 * Height kept below each row for the names, whose baseline lies 16 under the picture.
 */
const LABEL = 22;

async function exhibit(name: string, picture: Sharp, width: number, height: number): Promise<Exhibit> {
  // The tighter side decides, and the 1 keeps small pictures from growing: 840 by 210 gives 0.5,
  // thus 420 by 105.
  const scale = Math.min(1, WIDEST / width, WIDEST / height);
  // A very thin picture would round to nothing, which sharp refuses: 2000 by 2 scales to a height
  // of 0.42, so 1 is used.
  const size = { width: Math.max(1, Math.round(width * scale)), height: Math.max(1, Math.round(height * scale)) };
  return {
    name,
    picture: await picture
      .resize({ ...size, fit: 'fill' })
      .png()
      .toBuffer(),
    ...size,
  };
}

async function atlasExhibits(folder: string, atlas: AtlasEntry): Promise<Exhibit[]> {
  // The page is read once, and each frame is cut from the same buffer.
  const page = await readFile(join(folder, atlas.file));
  return Promise.all(
    Object.entries(atlas.frames).map(([name, [left, top, width, height]]) =>
      exhibit(name, sharp(page).extract({ left, top, width, height }), width, height),
    ),
  );
}

/** Lays rows of pictures on the ground colour of the interface, each with its name below. */
async function hang(file: string, exhibits: readonly Exhibit[]): Promise<void> {
  const pictures: OverlayOptions[] = [];
  let labels = '';
  let x = 20;
  let y = 20;
  let rowHeight = 0;
  for (const { name, picture, width, height } of exhibits) {
    // A long name can need more room than its picture: 10 letters under a 30 pixel icon take 80 +
    // 18.
    const room = Math.max(width, name.length * 8) + 18;
    // Pictures 420 wide with short names take 438 each, so four end at 1772 and the fifth starts a
    // new row.
    if (x + room > SHEET_WIDTH) {
      x = 20;
      y += rowHeight + LABEL + 14;
      rowHeight = 0;
    }
    pictures.push({ input: picture, left: Math.round(x), top: Math.round(y) });
    labels += `<text x="${x}" y="${y + height + 16}">${name.replaceAll('&', '&amp;')}</text>`;
    rowHeight = Math.max(rowHeight, height);
    x += room;
  }
  const height = Math.ceil(y + rowHeight + LABEL + 20);
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${SHEET_WIDTH}" height="${height}">` +
    `<rect width="100%" height="100%" fill="#cdb98f"/><g font-size="13" font-family="Noto Sans SC" fill="#5b2e22">${labels}</g></svg>`;
  // Without system fonts the labels come out the same on every machine.
  const ground = new Resvg(svg, { font: { loadSystemFonts: false, fontFiles: letteringFonts } }).render().asPng();
  await sharp(ground)
    .composite(pictures)
    .png({ compressionLevel: 6 })
    .toFile(join(sheetFolder, `${file}.png`));
}

/**
 * The names in `only` narrow just the build; the sheets still show all entries of the manifests.
 * Failures don't stop the sheets but set the exit code at the end.
 */
export async function lookAtArt(only?: readonly string[]): Promise<void> {
  const { failures } = await buildArt(only ? { only } : {});
  await rm(sheetFolder, { recursive: true, force: true });
  await mkdir(sheetFolder, { recursive: true });
  for (const bundle of bundles) {
    const folder = join(assetFolder, bundle);
    const singles = new Map<string, Exhibit[]>();
    for (const [path, entry] of Object.entries(await readManifest(bundle))) {
      // A puppet brings its atlas along inside its entry; other entries are tested as they are.
      const atlas = entry.kind === 'puppet' ? entry.atlas : entry;
      if (atlas.kind === 'atlas') await hang(path.replaceAll('/', '-'), await atlasExhibits(folder, atlas));
      if (entry.kind !== 'texture') continue;
      // Drops the file name and keeps at most three folders: `a/b/c/d/e` goes on the sheet
      // `a-b-c`.
      const group = path.split('/').slice(0, -1).slice(0, 3).join('-');
      // Where an entry has a `part`, it gives the bounds of its bytes within the file; otherwise
      // the whole file is used.
      const picture = sharp((await readFile(join(folder, entry.file))).subarray(...(entry.part ?? [])));
      const { width, height, resolution } = entry;
      const shown = await exhibit(path, picture, width * resolution, height * resolution);
      singles.set(group, [...(singles.get(group) ?? []), shown]);
    }
    for (const [group, exhibits] of singles) await hang(group, exhibits);
  }
  console.log(`Sheets are in ${sheetFolder}`);
  if (failures.length > 0) process.exitCode = 1;
}

// Holds only when this module is started directly, so that the import in `look.ts` doesn't build
// everything a second time.
if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const only = process.argv.slice(2);
  await lookAtArt(only.length > 0 ? only : undefined);
}
