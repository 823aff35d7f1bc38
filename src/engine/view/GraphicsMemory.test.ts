import { TextureSource, type WebGLRenderer } from 'pixi.js';
import { expect, it } from 'vitest';
import { GraphicsMemory } from './GraphicsMemory';

const SECOND = 1000;

/** Pages of 16 MB each that were drawn so many seconds ago, in the memory of a phone. */
function phoneWith(...idle: number[]) {
  let pages = idle.map((seconds, index) => {
    const page = new TextureSource({ width: 2048, height: 2048, autoGarbageCollect: true, label: String(index) });
    page._gcLastUsed = 100 * SECOND - seconds * SECOND;
    page.on('unload', () => {
      pages = pages.filter((one) => one !== page);
    });
    return page;
  });
  const renderer = {
    gc: { now: 100 * SECOND },
    texture: {
      get managedTextures() {
        return pages;
      },
    },
  };
  const memory = new GraphicsMemory(renderer as unknown as WebGLRenderer);
  memory.tidyUp();
  return pages.map(({ label }) => label).join('');
}

it.each([
  ['keeps everything while there is room', [99, 99, 99, 0], '0123'],
  ['lets go of what was not seen for a while, the oldest first', [8, 9, 0, 0, 0, 0], '2345'],
  ['keeps what is on the screen, however much that is', [0, 0, 0, 0, 0, 0, 0, 0], '01234567'],
  ['waits for nothing when a phone would close the page', [0, 1, 2, 1, 0, 0, 0, 3], '0456'],
])('%s', (_, idle, kept) => {
  expect(phoneWith(...idle)).toBe(kept);
});
