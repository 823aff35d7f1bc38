import { readFileSync } from 'node:fs';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { openFor, type Player } from './player';

const texts = textTable('zh');
/** A player who knows the shop. */
const traveller: Record<string, object> = JSON.parse(
  readFileSync(new URL('../tools/saves/chapter-two.json', import.meta.url), 'utf8'),
);

// At the highest VIP level no new privileges open between two purchases.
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

it('gives what the page sells for play money, also when the page closes before the goods arrive', async () => {
  const { page } = player;
  const before = await yuanbao();
  await player.touch('close');
  await player.touch(texts.Extra.shop);
  // Free chests open the other page.
  await player.touch(texts.shop.zbgLabel);
  await player.touch('$0.99');
  await page.getByRole('button', { name: '取消' }).click();
  await player.touch('$0.99');
  await page.getByRole('button', { name: '买下' }).click();
  // The first pack of each size holds twice as much.
  await expect.poll(yuanbao).toBe(before + 2 * 50);

  // This touch opens the page's store.
  await player.touch('$2.99');
  // Without its global the game can no longer be told of a payment.
  await page.evaluate('delete globalThis.AppSDKManager');
  await page.getByRole('button', { name: '买下' }).click();
  expect(await yuanbao()).toBe(before + 2 * 50);
  await player.reload();
  // The gift of the day comes first.
  await player.touch('close');
  await player.sees(texts.caption.orderArrived);
  expect(await yuanbao()).toBe(before + 2 * 50 + 2 * 200);
  await player.reload();
  await player.waits(3);
  expect(await yuanbao()).toBe(before + 2 * 50 + 2 * 200);
  expect(errors).toEqual([]);
});
