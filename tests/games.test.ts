import { buildPackage } from '@content/package';
import { packs } from '@content/tables/packs';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import jianghu from '../tools/saves/jianghu.json';
import { allLessons, openFor, type Player } from './player';

const { ItemGoods, Setting } = buildPackage();
const { Extra, reward } = textTable('zh');
const YUANBAO = 500;
const PRIZE = Number(ItemGoods[packs.yuanbao5].ItemNum);
const BEGIN = 20;

/** A player who has had all lessons and stands before the last corner of the chess board. Every cell pays yuanbao. */
const guest = {
  ...jianghu,
  Role: { ...jianghu.Role, Diamond: YUANBAO },
  Guide: allLessons,
  Player: { ...jianghu.Player, OfflineTime: Date.now() },
  HangUp: { Key_UpdateDate: Date.now() },
  Sign: { FirstEnterTime: Date.now(), SignDataList: { 61001: { IsReceive: true } } },
  JumpingChess: {
    LastIndex: BEGIN,
    RewardList: Object.fromEntries(
      Array.from({ length: 22 }, (_, place) => [place, { Type: 2, itemID: packs.yuanbao5, itemNum: '5' }]),
    ),
  },
};

let game: GameBrowser;
let player: Player;
let errors: string[];

beforeAll(async () => {
  game = await GameBrowser.open();
  ({ player, errors } = await openFor(game, guest, '', { height: 812 }));
  await player.enter();
});
afterAll(() => game.close());

const yuanbao = async () => (await player.kept<{ Diamond: number }>('Role')).Diamond;
const comeBack = async (place: string) => {
  await player.reload();
  await player.touch('BottomBtn5');
  await player.touch(place);
};

it('keeps a throw when the page is reloaded while the die rolls, and goes on from there', async () => {
  await player.touch('BottomBtn5');
  await player.touch('chess');
  await player.touch('throw');
  // The page is reloaded while the die still rolls.
  await comeBack('chess');
  const board = await player.kept<{ FreeTime: number; LastIndex: number }>('JumpingChess');
  const steps = (board.LastIndex - BEGIN + 22) % 22;
  expect(steps).toBeGreaterThan(0);
  expect(steps).toBeLessThan(7);
  expect([board.FreeTime, await yuanbao()]).toEqual([2, YUANBAO + PRIZE]);

  await player.touch('throw');
  // The prize asks for no touch.
  await player.sees(`dialog/${reward.rewardItem}`);
  await player.touch('UIJumpingChessDialog/close');
  // The bottom bar is back.
  await player.touch('BottomBtn3');
  await player.sees('UIMain_taskItem');
});

it('breaks an egg once, and still shows how long to wait for the next one after a reload', async () => {
  await player.touch('BottomBtn5');
  await player.touch('egg');
  await player.touch(`UISmashEgg/${Extra.free}`);
  await comeBack('egg');
  expect(await player.kept('SmashEgg')).toMatchObject({ SmashSilverTimes: 1, SmashGoldTimes: 0 });
  await player.waits(1);
  const [minutes] = (await player.sees('UISmashEgg/silver/label')).text.split(':').map(Number);
  expect(60 * minutes).toBeGreaterThan(Number(Setting.SilverCD.Value) / 2);

  const before = await yuanbao();
  await player.touch('UISmashEgg/goldEgg');
  await player.touch(`dialog/${Extra.get}`);
  expect(await player.kept('SmashEgg')).toMatchObject({ SmashGoldTimes: 1 });
  // Some golden eggs hold as many yuanbao as they cost.
  expect(await yuanbao()).toBeLessThanOrEqual(before);
  expect(errors).toEqual([]);
});
