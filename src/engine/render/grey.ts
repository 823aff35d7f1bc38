import { CanvasSource, Rectangle, Texture } from 'pixi.js';

/**
 * A copy of a picture in greys. Drawn once, with the processor, so that a grey sprite costs a frame no more than any
 * other. Where there is no canvas (tests without a page) the picture stays as it is.
 */
export function greyCopy(texture: Texture): Texture {
  const { resource, resolution } = texture.source;
  if (typeof document === 'undefined' || !resource) return texture;
  const { frame } = texture;
  const width = Math.max(Math.round(frame.width * resolution), 1);
  const height = Math.max(Math.round(frame.height * resolution), 1);
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return texture;
  const left = Math.round(frame.x * resolution);
  const top = Math.round(frame.y * resolution);
  context.drawImage(resource as CanvasImageSource, left, top, width, height, 0, 0, width, height);
  const image = context.getImageData(0, 0, width, height);
  const { data } = image;
  for (let index = 0; index < data.length; index += 4) {
    const light = data[index] * 0.3 + data[index + 1] * 0.59 + data[index + 2] * 0.11;
    data[index] = light;
    data[index + 1] = light;
    data[index + 2] = light;
  }
  context.putImageData(image, 0, 0);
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
