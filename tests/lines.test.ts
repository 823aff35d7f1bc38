import { textTable } from '@content/texts';
import type { Route } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, it, vi } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { guardedTown } from '../tools/savedGame';
import { open, Player, run } from './player';

const { Extra, fight, loading } = textTable('zh');

/** How a bad line fails. Each request gets the next of these. */
const MISHAPS: ((route: Route) => unknown)[] = [
  (route) => route.abort('connectionreset'),
  // No answer ever comes.
  () => {},
  // A network that wants a login first.
  (route) => route.fulfill({ contentType: 'text/html', body: '<h1>Welcome to our guests</h1>' }),
  (route) => route.fulfill({ status: 503 }),
];
/** Lists, tables, pictures and sounds, and the code of windows. */
const FILES = /\/assets\/(basic|loadOnPlay|resources)\/(?!Prefabs\/(?!UI\/)).+/;

let game: GameBrowser;
let player: Player;
let errors: string[];

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterEach(() => player.page.context().close());
afterAll(() => game.close());

async function begin(): Promise<void> {
  const { page, errors: found } = await open(game, '', {}, guardedTown());
  errors = found;
  player = new Player(game, page);
  await page.waitForFunction('globalThis.director?.sceneName === "login"');
  // Fetches the player's finger. No browser asks again for a script that was on its way when the game hung up.
  await player.waits(0);
  // The test waits less patiently than the game does on a slow phone.
  await run(
    page,
    `Promise.all(['download', 'line'].map((name) => import('/src/engine/assets/' + name + '.ts'))).then(
      ([{ patience }, { watch }]) => {
        patience.milliseconds = 1500;
        watch.pause = 500;
      },
    )`,
  );
}

async function callOut(): Promise<void> {
  await player.touch('occupyBtn');
  await player.touch(Extra.occupyFight);
  await player.touch(fight.start);
}

async function finish(): Promise<void> {
  await player.tapsEverywhereBut('UIFightHUD/home', 'UIFightScene');
  await game.untilHome(player.page);
  expect(errors).toEqual([]);
}

it('plays in the town, opens windows and fights although every file fails once', async () => {
  await begin();
  const failed = new Map<string, number>();
  await player.page.route(FILES, (route) => {
    const file = new URL(route.request().url()).pathname;
    if (failed.has(file)) return route.continue();
    failed.set(file, failed.size);
    return MISHAPS[failed.size % MISHAPS.length](route);
  });
  await player.enter();
  for (const page of [1, 2, 5, 3]) await player.touch(`BottomBtn${page}`);
  await callOut();
  await finish();
  expect(failed.size).toBeGreaterThan(100);
});

/** The number of fighters on the field, and of those whose figures have loaded. */
const fighters = () =>
  run<[all: number, seen: number]>(
    player.page,
    `import('/src/engine/index.ts').then(({ director, Puppet }) => {
      const all = director.find('UIManager').getComponentsInChildren(Puppet).filter(({ path }) => path.startsWith('Actors/'));
      return [all.length, all.filter(({ figure }) => figure).length];
    })`,
  );

const isSaid = (words: string) =>
  run<boolean>(
    player.page,
    `import('/src/engine/index.ts').then(({ director, Label }) =>
      director.find('UIManager').getComponentsInChildren(Label).some(({ node, text }) => node.activeInTree && text === ${JSON.stringify(words)}),
    )`,
  );

it('says what a tap waits for, and shows the window and the fighters as soon as the line is back', async () => {
  await begin();
  let missing = /UIBuildingOccupy|\/Actors\//;
  await player.page.route(FILES, (route) => (missing.test(route.request().url()) ? route.abort() : route.continue()));
  await player.enter();
  await player.touch('occupyBtn');
  await player.waits(5);
  expect(await isSaid(loading.slowLine)).toBe(true);
  missing = /\/Actors\//;
  await player.touch(Extra.occupyFight);
  await player.touch(fight.start);
  const [all, seen] = await fighters();
  expect([all > 1, seen]).toEqual([true, 0]);
  missing = /^$/;
  await vi.waitFor(async () => expect(await fighters()).toEqual([all, all]), { timeout: 20_000 });
  await finish();
});
