import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import jianghu from '../tools/saves/jianghu.json';
import { openFor, run } from './player';

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** A player who has opened the old tombs and has just closed the game. */
const guest = {
  ...jianghu,
  Player: { ...jianghu.Player, OfflineTime: Date.now() },
  HangUp: { Key_UpdateDate: Date.now() },
};

it('sends heroes to the old tombs, and unpacks what they have brought after a reload and a night', async () => {
  const { player, errors } = await openFor(game, guest);
  /**
   * Closes the gifts of the day and the greeting after an absence: they may come at any time and are tested elsewhere.
   */
  const closeOthers = () => run(player.page, `import('/tests/finger.ts').then((it) => it.closeOthers('Explo'))`);
  const touch = async (what: string) => player.touchAt(await player.sees(what, closeOthers));
  /** A greeting that opens just now takes the tap on the page's button, so it may need another. */
  const turnPage = async () => {
    await closeOthers();
    await touch('BottomBtn5');
  };
  const comeIn = async () => player.touchAt(await player.sees('explore', turnPage));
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
  await player.waits(1);
  expect(await expeditions()).toMatchObject([{ IsReceive: true }]);
  expect(await tokens()).toBeGreaterThan(before);
  expect(errors).toEqual([]);
});
