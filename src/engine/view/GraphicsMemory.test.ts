import { TextureSource, type WebGLRenderer } from 'pixi.js';
import { expect, it } from 'vitest';
import { GraphicsMemory } from './GraphicsMemory';

const SECOND = 1000;

/** Pages of 16 MB each that were drawn so many seconds ago, in the memory of a phone. Some are kept for a fight. */
function phoneWith(idle: number[], kept: number[] = []) {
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
      initSource: () => {},
      get managedTextures() {
        return pages;
      },
    },
  };
  const memory = new GraphicsMemory(renderer as unknown as WebGLRenderer);
  for (const index of kept) memory.keep(pages[index]);
  memory.tidyUp();
  return pages.map(({ label }) => label).join('');
}

it.each([
  ['keeps everything while there is room', [99, 99, 99, 0], '0123'],
  ['keeps what a fight will show, however long that takes', [8, 9, 0, 0, 7, 99], '0235', [0, 5]],
  ['lets go of what was not seen for a while, the oldest first', [8, 9, 0, 0, 0, 0], '2345'],
  ['keeps what is on the screen, however much that is', [0, 0, 0, 0, 0, 0, 0, 0], '01234567'],
  ['gives up what a fight will show last, and no more than it must', [0, 9, 0, 0, 0, 0, 0, 9, 9], '0234568', [7, 8]],
  ['waits for nothing when a phone would close the page', [0, 1, 2, 1, 0, 0, 0, 3], '0456'],
])('%s', (_, idle, left, kept: number[] = []) => {
  expect(phoneWith(idle, kept)).toBe(left);
});
