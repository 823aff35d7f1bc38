/** A worker that paints drawings: SVG in, pixels without their transparent edges out. */
import { Resvg } from '@resvg/resvg-js';
import { serve } from './Crew';

export interface PaintOrder {
  /** Inner markup; the view box begins at 0 0. */
  svg: string;
  width: number;
  height: number;
  /** Pixels for each design unit. */
  resolution: number;
  /** Cuts transparent edges off. */
  trim: boolean;
  /**
   * Room round the drawing, which is cut off at the end: shapes that lie wholly outside of a picture can't be painted.
   */
  bleed: number;
  fontFiles: string[];
}

/** Pixels are RGBA with colours that are not multiplied by their opacity. */
export interface Painting {
  pixels: Uint8Array;
  width: number;
  height: number;
  trimLeft: number;
  trimTop: number;
  fullWidth: number;
  fullHeight: number;
}

/**
 * The least size of a canvas, in pixels. The renderer fails on shapes that are more than two canvases away, such as the
 * feet of a figure whose face is drawn.
 */
const SMALLEST_CANVAS = 400;

function paint({ svg, width, height, resolution, trim, bleed, fontFiles }: PaintOrder): Painting {
  const fullWidth = Math.max(1, Math.ceil(width * resolution - 0.01));
  const fullHeight = Math.max(1, Math.ceil(height * resolution - 0.01));
  const edge = Math.ceil(bleed * resolution);
  const canvasWidth = Math.max(fullWidth + 2 * edge, SMALLEST_CANVAS);
  const canvasHeight = Math.max(fullHeight + 2 * edge, SMALLEST_CANVAS);
  const viewBox = [-edge, -edge, canvasWidth, canvasHeight].map((pixels) => pixels / resolution).join(' ');
  const picture =
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${canvasWidth}"` +
    ` height="${canvasHeight}" viewBox="${viewBox}">${svg}</svg>`;
  const canvas = new Resvg(picture, { font: { loadSystemFonts: false, fontFiles } }).render();
  const whole = { left: edge, top: edge, right: edge + fullWidth, bottom: edge + fullHeight };
  const pixels = cutOut(canvas.pixels, canvasWidth, whole);
  const box = trim
    ? visibleBox(pixels, fullWidth, fullHeight)
    : { left: 0, top: 0, right: fullWidth, bottom: fullHeight };
  const boxWidth = box.right - box.left;
  const boxHeight = box.bottom - box.top;
  const result = cutOut(pixels, fullWidth, box);
  divideByOpacity(result);
  return {
    pixels: result,
    width: boxWidth,
    height: boxHeight,
    trimLeft: box.left,
    trimTop: box.top,
    fullWidth,
    fullHeight,
  };
}

interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** A part of a picture that is `width` pixels wide. */
function cutOut(pixels: Uint8Array, width: number, { left, top, right, bottom }: Box): Uint8Array {
  const row = (right - left) * 4;
  const result = new Uint8Array(row * (bottom - top));
  for (let y = top; y < bottom; y++) {
    const from = (y * width + left) * 4;
    result.set(pixels.subarray(from, from + row), (y - top) * row);
  }
  return result;
}

/** The part that can be seen; one pixel when there is none. */
function visibleBox(pixels: Uint8Array, width: number, height: number): Box {
  let left = width;
  let right = 0;
  let top = height;
  let bottom = 0;
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (!pixels[(y * width + x) * 4 + 3]) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  }
  return right > left ? { left, top, right, bottom } : { left: 0, top: 0, right: 1, bottom: 1 };
}

function divideByOpacity(pixels: Uint8Array): void {
  for (let i = 0; i < pixels.length; i += 4) {
    const opacity = pixels[i + 3]!;
    if (opacity === 0 || opacity === 255) continue;
    for (let channel = i; channel < i + 3; channel++) {
      pixels[channel] = Math.min(255, Math.round((pixels[channel]! * 255) / opacity));
    }
  }
}

serve(paint, ({ pixels }) => [pixels.buffer as ArrayBuffer]);
