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
const WINDOWS = /\/Prefabs\/UI\//;
/** Milliseconds after which the test must have failed. */
const LONGEST = 600_000;

let game: GameBrowser;
let player: Player;
let errors: string[];
/**
 * Whether the browser asks a second time for code that has not come. Older versions of Chromium never do as long as the
 * page is open, and the game asks the player for a new one: there code may be late, but not fail.
 */
let isForgiving: boolean;

beforeAll(async () => {
  game = await GameBrowser.open();
  isForgiving = await asksForCodeAgain();
});
afterEach(() => player.page.context().close());
afterAll(() => game.close());

async function asksForCodeAgain(): Promise<boolean> {
  const page = await game.browser.newPage();
  const code = { contentType: 'text/javascript', headers: { 'access-control-allow-origin': '*' } };
  let asked = 0;
  await page.route('**', (route) => (asked++ ? route.fulfill(code) : route.abort()));
  const load = () => run(page, `import('https://game.test/code.js').catch(() => {})`);
  await load();
  await load();
  await page.close();
  return asked > 1;
}

/** @param silence Milliseconds of the test's own time after which a line counts as dead. */
async function begin(silence: number): Promise<void> {
  const { page, errors: found } = await open(game, '', {}, guardedTown());
  errors = found;
  player = new Player(game, page);
  await page.waitForFunction('globalThis.director?.sceneName === "login"');
  // Fetches the player's finger. No browser asks again for a script that was on its way when the game hung up.
  await player.waits(0);
  await run(
    page,
    `Promise.all(['download', 'line'].map((name) => import('/src/engine/assets/' + name + '.ts'))).then(
      ([{ patience }, { watch }]) => {
        patience.milliseconds = ${silence};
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
  // Less patient than the game on a slow phone.
  await begin(1500);
  const failed = new Map<string, number>();
  await player.page.route(FILES, (route) => {
    const file = new URL(route.request().url()).pathname;
    if (failed.has(file) || (WINDOWS.test(file) && !isForgiving)) return route.continue();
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
  await begin(LONGEST);
  let missing = /UIBuildingOccupy|\/Actors\//;
  await player.page.route(FILES, async (route) => {
    const isMissing = () => missing.test(route.request().url());
    if (!isForgiving && WINDOWS.test(route.request().url())) await vi.waitUntil(() => !isMissing(), LONGEST);
    await (isMissing() ? route.abort() : route.continue());
  });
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
