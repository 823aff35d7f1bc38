import { readFileSync } from 'node:fs';
import { textTable } from '@content/texts';
import { miniGames } from '@game/SDK/hosts/miniGames';
import { everyMiniGame } from '@game/testing/hosts';
import { places } from '@hosts/miniGame';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { allLessons, openFor, type Player, run } from './player';

const { Extra, addItme, caption, login, rank } = textTable('zh');
/** Words of the page round the game. */
const CLOSE = '关闭';
const TAKE = '领取';
const CANCEL = '取消';
const SENT = '发好了';
const NAME = '告诉朋友你是谁';
const YES = '好';
const NICKNAME = '客官';

/** Seconds after which the game gives up waiting for a video. */
const FORGOTTEN = 181;
/** Seconds that one host wants between two videos. */
const REST = 11;

let game: GameBrowser;
let page: Page;
let player: Player;
let errors: string[];
let host: string;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterEach(() => page.context().close());
afterAll(() => game.close());

/** Opens the game on a host, for a player who has had all lessons. */
async function visit(name: string, save: string, query = ''): Promise<void> {
  host = name;
  const records: Record<string, object> = JSON.parse(readFileSync(`tools/saves/${save}.json`, 'utf8'));
  records.Guide = allLessons;
  ({ player, errors } = await openFor(game, records, `?host=${name}${query}`));
  page = player.page;
}

const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
const coins = async () => Number((await player.kept<{ Coin: string }>('Role')).Coin);
/** An amount as the game writes it. */
const shortened = (amount: number) =>
  run<string>(
    page,
    `import('/src/scripts/Common/StringUtils.ts').then(({ StringUtils }) => StringUtils.NumberFormatter(${amount}))`,
  );

/** Makes videos go wrong in this way from now on. */
const letFail = (mishap: string) =>
  run(page, `history.replaceState(null, '', location.pathname + '?host=${host}&video=${mishap}')`);

/** Comes back to a town that has earned coins, which are paid twice for a video. */
async function comeBackTo(name: string): Promise<void> {
  await visit(name, 'second-town');
  await player.enter();
  await player.leavesFor(2);
}

/** The button that pays the coins twice for a video. */
const DOUBLE = `${addItme.addCoinByHangUp}2`;
const askForVideo = () => player.touch(DOUBLE);

/** The dialog is still open, and the player has got nothing yet. */
async function expectNothing(before: number): Promise<void> {
  await player.waits(REST);
  await player.sees(Extra.normalGet);
  expect(await coins()).toBe(before);
}

/** The hosts that show videos. */
const showing = everyMiniGame.filter((name) => miniGames[name].ads).map((name) => places[name].name);

it.each(['app', ...showing])(
  'pays on %s once for a video that was watched, and leaves the choice after any other',
  async (name) => {
    await comeBackTo(name);
    const before = await coins();

    await askForVideo();
    await press(CLOSE);
    await expectNothing(before);
    for (const mishap of ['missing', 'refused', 'broken']) {
      await letFail(mishap);
      await askForVideo();
      // One host offers to share the game instead.
      if (name === 'bytedance' && mishap !== 'broken') await press(CANCEL);
      await expectNothing(before);
    }
    await letFail('silent');
    await askForVideo();
    await press(CLOSE);
    await player.waits(FORGOTTEN);
    await expectNothing(before);

    await letFail('twice');
    await askForVideo();
    await press(TAKE);
    await player.sees(Extra.offlineMulitipsGet);
    // The dialog tells what the purse has got.
    await player.sees(`x ${await shortened((await coins()) - before)}`);
    await player.touch(Extra.offlineMulitipsGet);
    expect(errors).toEqual([]);
  },
);

it('shows a countdown of its own in a plain browser, and offers none where the host has no videos', async () => {
  await comeBackTo('browser');
  const before = await coins();
  await askForVideo();
  await player.touch(Extra.videoFails);
  await expectNothing(before);
  await askForVideo();
  await player.touch(Extra.videoSucceeds);
  await player.sees(Extra.offlineMulitipsGet);
  await page.context().close();

  await comeBackTo('bilibili');
  await player.sees(Extra.normalGet);
  expect(await run(page, `import('/tests/finger.ts').then(({ look }) => look('${DOUBLE}'))`)).toBeNull();
});

it.each(['refused', 'silent', 'late'])('lets the player in when the login is %s', async (mishap) => {
  await visit('wechat', 'second-town', `&login=${mishap}`);
  await page.waitForFunction('globalThis.director?.sceneName');
  await page.touchscreen.tap(180, 300);
  if (mishap !== 'late') await player.touch(login.enterGame);
  await game.untilHome(page);
  expect(errors).toEqual([]);
});

it('asks for the name before it shows the player among his friends', async () => {
  await visit('wechat', 'jianghu');
  await player.enter();
  // The gifts of the day open first.
  await player.touch('close');
  await player.touch(caption.ranks);
  await press(NAME);
  await press(YES);
  await player.touch(Extra.Friendaddressbook);
  // An invitation tells the friend where the game is.
  await player.touch(rank.invite);
  await press(SENT);
  // The page remembers for the host how far the player has come.
  expect(JSON.parse(await run(page, "localStorage.getItem('pageStanding')"))).toMatchObject({ town: 16 });
  // The second time the player is not asked for his name.
  await player.touch('close');
  const records = "import('/src/scripts/GameData/GameDataManager.ts')";
  expect(await run(page, `${records}.then((game) => game.GameDataManager.Instance.UserData.UserNickname)`)).toBe(
    NICKNAME,
  );
  await player.touch(caption.ranks);
  await player.sees(Extra.Friendaddressbook);
  expect(errors).toEqual([]);
});
