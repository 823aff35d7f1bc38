/** A worker that writes the names of all great arts in one language. */
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { LanguageCode } from '@content/texts';
import { phrasesOf } from '@engine/text/japanesePhrases';
import { breakPhrasesWith } from '@engine/text/layout';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import subsetFont from 'subset-font';
import { serve } from '../pipeline/Crew';
import { restartIds } from '../svg';
import { type Hand, HEIGHT, type Measure, VARIANTS, WIDTH, writeName } from './lettering';

const { resolve } = createRequire(import.meta.url);

/**
 * The keys are also written as `font-family` into the drawings. System fonts are switched off, so
 * a key must equal the family name inside its font file.
 */
const FONTS: Record<Hand, string> = {
  'Ma Shan Zheng': '@expo-google-fonts/ma-shan-zheng/400Regular/MaShanZheng_400Regular.ttf',
  'Yuji Boku': '@fontsource/yuji-boku/files/yuji-boku-japanese-400-normal.woff2',
  'Nanum Brush Script': '@expo-google-fonts/nanum-brush-script/NanumBrushScript_400Regular.ttf',
};

export interface NamesOrder {
  code: LanguageCode;
  /** The names by their pictures' names. */
  names: Record<string, string>;
  resolution: number;
}

const picture = (content: string, width = WIDTH, height = HEIGHT) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/** Letters are measured by painting them once. */
function measureWith(fontFiles: string[]): Measure {
  // The search for the best lines asks for the same words again and again, so each is painted only
  // once per hand.
  const known = new Map<string, number>();
  return (text, hand) => {
    const key = `${hand} ${text}`;
    let width = known.get(key);
    if (width === undefined) {
      const letters = `<text x="100" y="150" font-size="100" font-family="${hand}">${text}</text>`;
      const drawing = new Resvg(picture(letters, 3000, 300), { font: { fontFiles, loadSystemFonts: false } });
      // Painted at size 100, a word 45 units wide gives 0.45, a width in parts of the letter size.
      // Without a box, as for blank text, it counts as 0.
      width = (drawing.getBBox()?.width ?? 0) / 100;
      known.set(key, width);
    }
    return width;
  };
}

// A worker thread loads modules of its own, so the breaker must be set here too, before the first
// order comes.
breakPhrasesWith(phrasesOf);

serve(async ({ code, names, resolution }: NamesOrder): Promise<Record<string, Uint8Array>> => {
  // Orders may run at the same time and use the same font file names, so each gets a folder of its
  // own.
  const folder = await mkdtemp(join(tmpdir(), 'brush-'));
  try {
    // The painter reads no packed fonts.
    const signs = [...Object.values(names), ...Object.values(VARIANTS)].join('');
    const fontFiles: string[] = [];
    for (const [hand, file] of Object.entries(FONTS)) {
      // Each font is cut down to the signs of these names. The variants are added because
      // `writeName` puts them in place of signs that stand in the names.
      const font = await subsetFont(await readFile(resolve(file)), signs, { targetFormat: 'truetype' });
      fontFiles.push(join(folder, `${hand}.ttf`));
      await writeFile(fontFiles.at(-1)!, font);
    }
    const measure = measureWith(fontFiles);
    const written: Record<string, Uint8Array> = {};
    for (const [name, text] of Object.entries(names)) {
      // Mask ids count on from picture to picture; starting afresh makes a picture's markup
      // independent of the names written before it.
      restartIds();
      const painting = new Resvg(picture(writeName(text, code, measure)), {
        font: { fontFiles, loadSystemFonts: false },
        fitTo: { mode: 'width', value: Math.round(WIDTH * resolution) },
      }).render();
      written[name] = await sharp(painting.asPng()).webp({ quality: 80, alphaQuality: 80, effort: 5 }).toBuffer();
    }
    return written;
  } finally {
    // The painter opens the fonts by path for every picture, so the folder may go only after the
    // last one, and it goes after a failure too.
    await rm(folder, { recursive: true, force: true });
  }
});
