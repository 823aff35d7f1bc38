import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import jianghu from '../tools/saves/jianghu.json';
import { allLessons, openFor, type Player } from './player';

const { Extra, battlePass, sign } = textTable('zh');
const DAY = 86_400_000;
const today = Date.now();

/** A player who has had all lessons and comes back on the third day of his month. */
const guest = {
  ...jianghu,
  Guide: allLessons,
  Player: { ...jianghu.Player, OfflineTime: today },
  HangUp: { Key_UpdateDate: today },
  Sign: { FirstEnterTime: today - 2 * DAY },
};

let game: GameBrowser;
let player: Player;
let errors: string[];

beforeAll(async () => {
  game = await GameBrowser.open();
  ({ player, errors } = await openFor(game, guest, '', { height: 640 }));
  await player.enter();
});
afterAll(() => game.close());

it('gives every gift of the day that is touched', async () => {
  const claimed = async () => Object.keys((await player.kept<{ SignDataList: object }>('Sign')).SignDataList);
  // The calendar opens by itself.
  await player.touch(`dialog/${Extra.get}`);
  await expect.poll(claimed).toEqual(['61003']);
  // A button that says something new takes no quick tap.
  await player.waits(1);
  await player.touch(`dialog/${sign.waitSign}`);
  await player.page.getByRole('button', { name: '领取' }).click();
  await expect.poll(claimed).toEqual(['61002', '61003']);
  await player.waits(1);
  await player.touch('dialog/close');
  await player.waits(1);
  await player.touch('UITreasuryBtn');
  await player.touch('draw');
  await player.waits(6);
  expect(await player.kept('Treasury')).toMatchObject({ drawTime: 1 });
  await player.touch('UITreasury/close');

  const yuanbao = async () => (await player.kept<{ Diamond: number }>('Role')).Diamond;
  const before = await yuanbao();
  await player.touch('UIBattlePassBtn');
  await player.touch(battlePass.allGet);
  await expect.poll(yuanbao).toBe(before + 5);
  await player.touch('UIGetBattlePassRewardDialog/leave');
  await player.touch('UIBattlePass/close');

  await player.leavesFor(3);
  const coins = async () => Number((await player.kept<{ Coin: string }>('Role')).Coin);
  const purse = await coins();
  await player.touch(`dialog/${Extra.normalGet}`);
  await expect.poll(coins).toBeGreaterThan(purse);
  expect(errors).toEqual([]);
});
