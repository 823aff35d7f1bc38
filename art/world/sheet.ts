/** Contact sheets to judge drawings by: `npx tsx art/world/sheet.ts houses` writes `pictures/world-houses.png`. */
import { mkdirSync } from 'node:fs';
import { renderAsync } from '@resvg/resvg-js';
import sharp from 'sharp';
import { meadow } from './ground';
import { house, trades } from './houses';
import { sil, svg, view } from './kit';
import { landmarks } from './landmarks';
import { sights } from './sights';

/** Draws at twice the size and averages, so that ink edges stay smooth. */
async function save(name: string, width: number, height: number, content: string): Promise<void> {
  const picture = await renderAsync(svg(width, height, content), { fitTo: { mode: 'width', value: width * 2 } });
  mkdirSync('pictures', { recursive: true });
  await sharp(picture.asPng()).resize(width).png().toFile(`pictures/world-${name}.png`);
}

const sheets: Record<string, () => Promise<void>> = {
  async houses() {
    const [columns, cell, row] = [6, 330, 400];
    const height = Math.ceil(trades.length / columns) * row + 30;
    let bodies = '';
    let grounds = meadow(columns * cell, height, 8);
    trades.forEach((trade, i) => {
      const at = view(false, cell * ((i % columns) + 0.48), row * (Math.floor(i / columns) + 0.8));
      const { ground, body } = house(trade, at);
      grounds += ground;
      bodies += body;
    });
    await save('houses', columns * cell, height, grounds + bodies);
  },
  async landmarks() {
    const [columns, cell, row] = [8, 300, 300];
    const height = Math.ceil(landmarks.length / columns) * row + 20;
    const things = landmarks.map((draw, i) =>
      sil(draw(view(false, cell * ((i % columns) + 0.5), row * (Math.floor(i / columns) + 0.8)))),
    );
    await save('landmarks', columns * cell, height, meadow(columns * cell, height, 8) + things.join(''));
  },
  async sights() {
    const names = Object.keys(sights) as (keyof typeof sights)[];
    const [columns, cell, row] = [12, 150, 175];
    const height = Math.ceil(names.length / columns) * row + 20;
    const things = names.map((name, i) => {
      const at = view(false, cell * ((i % columns) + 0.5), row * (Math.floor(i / columns) + 0.92));
      return sil(sights[name](at, 1 + (i % 3)));
    });
    await save('sights', columns * cell, height, meadow(columns * cell, height, 8) + things.join(''));
  },
};

for (const name of process.argv.slice(2)) await sheets[name]();
