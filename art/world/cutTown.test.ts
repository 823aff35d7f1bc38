import sharp from 'sharp';
import { expect, test } from 'vitest';
import { cutTown } from './paintTown';
import { MAP_HEIGHT, MAP_WIDTH } from './towns';

test('slices are counted from the lower left corner and cover the whole town', async () => {
  // Left half red, the lowest row of slices green.
  const canvas = new Uint8Array(MAP_WIDTH * MAP_HEIGHT * 4).fill(255);
  for (let y = 0; y < MAP_HEIGHT; y++) {
    for (let x = 0; x < MAP_WIDTH; x++)
      canvas.set(y >= MAP_HEIGHT - 256 ? [0, 200, 0] : x < 795 ? [200, 0, 0] : [0, 0, 200], (y * MAP_WIDTH + x) * 4);
  }
  const files = await cutTown(canvas);
  const slice = async (name: string) => {
    const picture = sharp(files[`bg/map_bg/slices/${name}.webp`]);
    const { width, height } = await picture.metadata();
    const { channels } = await picture.stats();
    return [
      width,
      height,
      ['red', 'green', 'blue'][
        channels.map(({ mean }) => mean).reduce((best, mean, i, all) => (mean > all[best] ? i : best), 0)
      ],
    ];
  };
  expect(Object.keys(files).length).toBe(1 + 12 * 7);
  expect(await slice('1_1')).toEqual([256, 256, 'green']);
  expect(await slice('2_1')).toEqual([256, 256, 'red']);
  expect(await slice('12_7')).toEqual([MAP_WIDTH - 6 * 256, MAP_HEIGHT - 11 * 256, 'blue']);
});
