import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import type { Sight } from './finger';
import { open, Player, run } from './player';

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** Somebody who has come far enough, and has just put the game away. */
function save(): [key: string, text: string][] {
  const records = JSON.parse(readFileSync(new URL('../tools/saves/jianghu.json', import.meta.url), 'utf8'));
  records.Player.OfflineTime = records.HangUp.Key_UpdateDate = Date.now();
  return Object.entries(records).map(([key, record]) => [key, JSON.stringify(record)]);
}

it('sends heroes to the old tombs, and unpacks what they have brought after a reload and a night', async () => {
  const { page, errors } = await open(game, '', {}, save());
  const player = new Player(game, page);
  /** Puts away gifts of the day and greetings after an absence, which come when they like and are another story. */
  const touch = async (what: string) => {
    for (let tries = 0; tries < 30; tries++) {
      await player.waits(0.5);
      const sight = await run<Sight | null>(page, `import('/tests/finger.ts').then((it) => it.look('${what}'))`);
      if (sight) return player.touchAt(sight);
      await run(page, `import('/tests/finger.ts').then((it) => it.closeOthers('Explo'))`);
    }
    throw new Error(`there is no "${what}" to touch`);
  };
  const comeIn = async () => {
    await touch('BottomBtn5');
    await touch('explore');
  };
  const expeditions = async () =>
    Object.values((await player.kept<{ ExploreList: Record<string, { IsReceive: boolean }> }>('Explore')).ExploreList);
  const tokens = async () => Number((await player.kept<{ YuanBao: string }>('Role')).YuanBao);

  await player.enter();
  await comeIn();
  await touch('探索');
  await touch('一键选择');
  await touch('派遣');
  await player.waits(1);
  expect(await expeditions()).toMatchObject([{ IsReceive: false }]);

  await player.reload();
  await comeIn();
  await player.leavesFor(8);
  const before = await tokens();
  await touch('receive/领取');
  await touch('dialog/领取');
  await player.waits(1);
  expect(await expeditions()).toMatchObject([{ IsReceive: true }]);
  expect(await tokens()).toBeGreaterThan(before);
  expect(errors).toEqual([]);
});
