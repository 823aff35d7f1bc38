import { CanvasSource, Rectangle, Texture } from 'pixi.js';

/** The same part of a picture on a canvas of its own. */
function paperWith(draw: (context: CanvasRenderingContext2D) => void, width: number, height: number) {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  // So the processor draws it. For a canvas of the graphics card the page would have to wait.
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return null;
  const fill = (colour: string, operation: GlobalCompositeOperation) => {
    context.globalCompositeOperation = operation;
    context.fillStyle = colour;
    context.fillRect(0, 0, width, height);
  };
  draw(context);
  return { canvas, context, fill };
}

/**
 * A grey copy of a picture, drawn once, so that a grey sprite costs no more than any other. It is made by blending
 * only, as some browsers falsify the pixels that a page reads from a canvas. Without a canvas (tests without a page)
 * the picture stays as it is.
 */
export function greyCopy(texture: Texture): Texture {
  const { resource, resolution } = texture.source;
  if (typeof document === 'undefined' || !resource) return texture;
  const { frame } = texture;
  const width = Math.max(Math.round(frame.width * resolution), 1);
  const height = Math.max(Math.round(frame.height * resolution), 1);
  const left = Math.round(frame.x * resolution);
  const top = Math.round(frame.y * resolution);
  const draw = (context: CanvasRenderingContext2D) =>
    context.drawImage(resource as CanvasImageSource, left, top, width, height, 0, 0, width, height);
  const veil = paperWith(draw, width, height);
  const copy = paperWith(draw, width, height);
  if (!veil || !copy) return texture;
  // The clearer the picture, the lighter the veil.
  veil.fill('#000', 'source-in');
  veil.fill('#fff', 'destination-over');
  // On black, soft edges get darker by as much as they are clear; the veil takes that back.
  copy.fill('#000', 'destination-over');
  copy.fill('#888', 'saturation');
  const { canvas, context } = copy;
  context.globalCompositeOperation = 'color-dodge';
  context.drawImage(veil.canvas, 0, 0);
  context.globalCompositeOperation = 'destination-in';
  draw(context);
  const source = new CanvasSource({ resource: canvas, resolution });
  return new Texture({
    source,
    frame: new Rectangle(0, 0, width / resolution, height / resolution),
    orig: texture.orig,
    trim: texture.trim ?? undefined,
    rotate: texture.rotate,
  });
}

/** The grey of the same lightness as a colour such as "#a1b2c3". */
export function greyOf(color: string): string {
  const value = Number.parseInt(color.replace('#', ''), 16);
  const light = ((value >> 16) & 255) * 0.3 + ((value >> 8) & 255) * 0.59 + (value & 255) * 0.11;
  return `#${Math.round(light).toString(16).padStart(2, '0').repeat(3)}`;
}
