import { readFileSync } from 'node:fs';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { openFor, type Player } from './player';

const texts = textTable('zh');
/** Somebody who has come far enough to know the shop. */
const traveller: Record<string, object> = JSON.parse(
  readFileSync(new URL('../tools/saves/chapter-two.json', import.meta.url), 'utf8'),
);

// The best of guests, to whom no new privileges are shown between two purchases.
Object.assign(traveller.Shop, { VipID: 76009, VIPScore: 25_000 });

let game: GameBrowser;
let player: Player;
let errors: string[];

beforeAll(async () => {
  game = await GameBrowser.open();
  ({ player, errors } = await openFor(game, traveller));
  await player.enter();
});
afterAll(() => game.close());

const yuanbao = async () => (await player.kept<{ Diamond: number }>('Role')).Diamond;

it('gives what the page sells for play money, also to whoever closes the page before he has it', async () => {
  const { page } = player;
  const before = await yuanbao();
  await player.touch('close');
  await player.touch(texts.Extra.shop);
  await player.touch('$0.99');
  await page.getByRole('button', { name: '取消' }).click();
  await player.touch('$0.99');
  await page.getByRole('button', { name: '买下' }).click();
  // The first pack of each size holds twice as much.
  await expect.poll(yuanbao).toBe(before + 2 * 50);

  // Where this one is touched the store's buttons come up.
  await player.touch('$2.99');
  // From now on the page hears nothing any more.
  await page.evaluate('delete globalThis.AppSDKManager');
  await page.getByRole('button', { name: '买下' }).click();
  expect(await yuanbao()).toBe(before + 2 * 50);
  await player.reload();
  await player.sees(texts.caption.orderArrived);
  expect(await yuanbao()).toBe(before + 2 * 50 + 2 * 200);
  await player.reload();
  await player.waits(3);
  expect(await yuanbao()).toBe(before + 2 * 50 + 2 * 200);
  expect(errors).toEqual([]);
});
