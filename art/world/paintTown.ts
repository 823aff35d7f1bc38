/**
 * Paints the drawing of a town and cuts it into the pieces that the map loads. What stands on the ground is painted once
 * for all its places.
 */
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import type { Reach, Standing, TownDrawing } from './drawTown';
import { MAP_HEIGHT, MAP_WIDTH, MAP_SCALE as SCALE } from './towns';

const SLICE = 256;

/** Pixels with colours already multiplied by their opacity. */
interface Sprite {
  pixels: Uint8Array;
  width: number;
  height: number;
  /** From the foot to the upper left corner, in pixels. */
  left: number;
  top: number;
}

const render = (content: string, width: number, height: number, viewBox: string): Uint8Array =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${viewBox}">${content}</svg>`,
    { font: { loadSystemFonts: false } },
  ).render().pixels;

/** Paints at twice the size and averages, so that ink edges stay smooth. */
function paintSprite(content: string, { left, right, above, below }: Reach): Sprite {
  const width = Math.ceil((left + right) * SCALE);
  const height = Math.ceil((above + below) * SCALE);
  const large = render(content, width * 2, height * 2, `${-left} ${-above} ${width / SCALE} ${height / SCALE}`);
  const pixels = new Uint8Array(width * height * 4);
  const row = width * 8;
  for (let y = 0, to = 0; y < height; y++) {
    for (let x = 0, from = y * 2 * row; x < width; x++, from += 8) {
      for (let c = 0; c < 4; c++, to++) {
        pixels[to] =
          (large[from + c] + large[from + c + 4] + large[from + c + row] + large[from + c + row + 4] + 2) >> 2;
      }
    }
  }
  return { pixels, width, height, left: Math.round(left * SCALE), top: Math.round(above * SCALE) };
}

const WHOLE_PLAN = `0 0 ${MAP_WIDTH / SCALE} ${MAP_HEIGHT / SCALE}`;
/** Something that covers the whole town: nothing in it is so fine that it would need more pixels. */
const paintWhole = (content: string): Uint8Array => render(content, MAP_WIDTH, MAP_HEIGHT, WHOLE_PLAN);

function lay(canvas: Uint8Array, { pixels, width, height, left, top }: Sprite, x: number, y: number): void {
  const [startX, startY] = [Math.round(x * SCALE) - left, Math.round(y * SCALE) - top];
  for (let v = Math.max(0, -startY); v < height && v + startY < MAP_HEIGHT; v++) {
    for (let u = Math.max(0, -startX); u < width && u + startX < MAP_WIDTH; u++) {
      const from = (v * width + u) * 4;
      const opacity = pixels[from + 3];
      if (opacity === 0) continue;
      const to = ((v + startY) * MAP_WIDTH + u + startX) * 4;
      const rest = 255 - opacity;
      for (let c = 0; c < 3; c++) canvas[to + c] = pixels[from + c] + (canvas[to + c] * rest + 127) / 255;
    }
  }
}

const painted = new Map<string, Sprite>();

function putUp(canvas: Uint8Array, { svg, reach, x, y }: Standing): void {
  const sprite = painted.get(svg) ?? paintSprite(svg, reach);
  painted.set(svg, sprite);
  lay(canvas, sprite, x, y);
}

/** Lays the colour of the hour over everything: light things keep more of their own. */
function tint(canvas: Uint8Array, colour: string, share: number): void {
  if (share === 0) return;
  const tables = [1, 3, 5].map((at) => {
    const factor = Number.parseInt(colour.slice(at, at + 2), 16) / 255;
    return Uint8Array.from({ length: 256 }, (_, value) => Math.round(value * (1 - share + share * factor)));
  });
  for (let i = 0; i < canvas.length; i += 4) for (let c = 0; c < 3; c++) canvas[i + c] = tables[c][canvas[i + c]];
}

/** The town as raw pixels, four for each point, all opaque. */
export function paintTown({ ground, standing, shade, share, glows, air }: TownDrawing): Uint8Array {
  const canvas = new Uint8Array(paintWhole(ground));
  for (const each of standing) putUp(canvas, each);
  tint(canvas, shade, share);
  for (const each of glows) putUp(canvas, each);
  lay(canvas, { pixels: paintWhole(air), width: MAP_WIDTH, height: MAP_HEIGHT, left: 0, top: 0 }, 0, 0);
  return canvas;
}

/** Cuts the painted town into the files that the map loads: a small picture of all, and slices counted from below. */
export async function cutTown(canvas: Uint8Array): Promise<Record<string, Uint8Array>> {
  const whole = () => sharp(canvas, { raw: { width: MAP_WIDTH, height: MAP_HEIGHT, channels: 4 } }).removeAlpha();
  const files: Record<string, Uint8Array> = {
    'bg/map_bg/miniMap.webp': await whole().resize(398).webp({ quality: 70 }).toBuffer(),
  };
  const flatPixels = await whole().raw().toBuffer();
  for (let row = 0; row * SLICE < MAP_HEIGHT; row++) {
    for (let column = 0; column * SLICE < MAP_WIDTH; column++) {
      const top = Math.max(0, MAP_HEIGHT - (row + 1) * SLICE);
      const height = MAP_HEIGHT - row * SLICE - top;
      const left = column * SLICE;
      const width = Math.min(SLICE, MAP_WIDTH - left);
      files[`bg/map_bg/slices/${row + 1}_${column + 1}.webp`] = await sharp(flatPixels, {
        raw: { width: MAP_WIDTH, height: MAP_HEIGHT, channels: 3 },
      })
        .extract({ left, top, width, height })
        .webp({ quality: 82, smartSubsample: true, effort: 2 })
        .toBuffer();
    }
  }
  return files;
}
