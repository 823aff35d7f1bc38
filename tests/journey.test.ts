import { mkdirSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { buildPackage } from '@content/package';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { open, Player, run } from './player';
import type { Stay } from './traveller';

const PICTURES = fileURLToPath(new URL('../pictures/journey/', import.meta.url));
const TOWNS = [32001, 32002, 32003].map((id) => buildPackage().Level[id].Name);

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
}, 60_000);
afterAll(() => game.close());

it('leads a new player through the first three towns by what the screen says', async () => {
  rmSync(PICTURES, { recursive: true, force: true });
  mkdirSync(PICTURES, { recursive: true });
  const { page, errors } = await open(game);
  let pictures = 0;
  await page.exposeFunction('photograph', (what: string) => {
    pictures += 1;
    return page.screenshot({ path: `${PICTURES}${String(pictures).padStart(2, '0')} ${what}.png` });
  });
  await new Player(game, page).enter();
  for (const town of TOWNS) {
    const stay = await run<Stay>(page, `import('/tests/traveller.ts').then((it) => it.leaveTown(photograph))`);
    expect(stay.name).toContain(town);
    // He is never kept waiting for long.
    expect(stay.longestPause).toBeLessThan(60);
  }
  expect(errors).toEqual([]);
  await page.context().close();
}, 180_000);
