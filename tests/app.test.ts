import { readdirSync, readFileSync } from 'node:fs';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { GameBrowser } from '../tools/browser';
import jianghu from '../tools/saves/jianghu.json';
import { allLessons, openFor, run } from './player';
import { buildRelease } from './WebServer';

const { Extra, shop, sign } = textTable('zh');
const today = Date.now();

/** A player who has had all lessons, and whose calendar opens by itself. */
const guest = {
  ...jianghu,
  Guide: allLessons,
  Player: { ...jianghu.Player, OfflineTime: today },
  HangUp: { Key_UpdateDate: today },
  Sign: { FirstEnterTime: today - 2 * 86_400_000 },
};

let game: GameBrowser;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

it('takes an app round the game at its word about who plays, what was watched and what was paid', async () => {
  const { player, errors } = await openFor(game, guest, 'tools/app/', { height: 640 });
  const press = (name: string) => player.page.getByRole('button', { name }).click();
  await press('Log in as Yun');
  await player.enter();

  const claimed = async () => Object.keys((await player.kept<{ SignDataList: object }>('Sign')).SignDataList).length;
  await player.touch(`dialog/${Extra.get}`);
  await expect.poll(claimed).toBe(1);
  await player.waits(1);
  await player.touch(`dialog/${sign.waitSign}`);
  await press('Close early');
  await player.waits(1);
  expect(await claimed()).toBe(1);
  await player.touch(`dialog/${sign.waitSign}`);
  await press('Watch to the end');
  await expect.poll(claimed).toBe(2);
  await player.waits(1);
  await player.touch('dialog/close');

  const isNamed = `import('/src/engine/index.ts').then(({ director, Label }) =>
    director.find('UIManager').getComponentsInChildren(Label).some(({ node, text }) => node.activeInTree && text === 'Yun'))`;
  expect(await run(player.page, isNamed)).toBe(true);

  const yuanbao = async () => (await player.kept<{ Diamond: number }>('Role')).Diamond;
  const before = await yuanbao();
  // The game may offer something on the way.
  const closeOffers = () =>
    run(player.page, `import('/tests/finger.ts').then(({ closeOthers }) => closeOthers('UIShopNewPanel'))`);
  await player.touchAt(await player.sees(Extra.shop, closeOffers));
  // Free chests open the other page.
  await player.touch(shop.zbgLabel);
  await player.touch('$0.99');
  await press('Cancel');
  await player.touch('$0.99');
  await press('Pay');
  // The first pack of each size holds twice as much.
  await expect.poll(yuanbao).toBe(before + 2 * 50);
  expect(errors).toEqual([]);
});

it('leaves the play money out of a release for an app, and all of the environment but its settings', async () => {
  vi.stubEnv('VITE_IN_APP', '1');
  vi.stubEnv('VITE_ACCOUNT_HOST', 'https://accounts.example');
  vi.stubEnv('VITE_ACCOUNT_HOST_PASSWORD', 'rice and beans');
  vi.stubEnv('VITE_PAGE', 'https://play.example/quorvane');
  const site = await buildRelease('appRelease');
  const scripts = readdirSync(`${site}/assets`).filter((file) => file.endsWith('.js'));
  const code = scripts.map((file) => readFileSync(`${site}/assets/${file}`, 'utf8')).join();
  const words = ['https://accounts.example', 'QuorvaneApp', 'rice and beans', 'pagePaid'];
  expect(words.map((word) => code.includes(word))).toEqual([true, true, false, false]);
  expect(readFileSync(`${site}/index.html`, 'utf8')).toContain('"https://play.example/quorvane/icons/share.jpg"');
});
