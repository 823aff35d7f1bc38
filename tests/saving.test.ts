import { textTable } from '@content/texts';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { storedTexts } from '../tools/savedGame';
import { open, Player } from './player';

let game: GameBrowser;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** Runs a line of script in the page, with what the player owns as `purse`. */
const run = <T>(page: Page, script: string): Promise<T> =>
  page.evaluate(`import('/src/scripts/GameData/GameDataManager.ts').then(({ GameDataManager }) => {
    const purse = GameDataManager.Instance;
    ${script}
  })`) as Promise<T>;

const coins = (page: Page) => run<string>(page, 'return purse.Coin.toString();');

async function comeHome(page: Page): Promise<void> {
  await page.waitForFunction('globalThis.director?.sceneName === "login"');
  await page.mouse.click(180, 300);
  await game.untilHome(page);
}

it('keeps what happens while the page closes, and is saved in one page at a time', async () => {
  const { page } = await open(game);
  await comeHome(page);
  await run(page, 'purse.Coin = 4321; location.reload();');
  await comeHome(page);
  expect(await coins(page)).toBe('4321');

  const second = await page.context().newPage();
  await second.goto(game.address);
  await comeHome(second);
  await run(second, 'purse.Coin = 8765;');
  await second.close();

  await page.bringToFront();
  await run(page, 'purse.Coin = 1;');
  const { PlayedElsewhere, playHere } = textTable('zh').saving;
  const notice = page.getByRole('dialog');
  await notice.getByText(PlayedElsewhere).waitFor();
  await notice.getByText(playHere).click();
  await notice.waitFor({ state: 'detached' });
  await comeHome(page);
  expect(await coins(page)).toBe('8765');
});

it('can be played where nothing can be saved, and says so once', async () => {
  const { page } = await open(game, '?stage');
  await page.addInitScript(`Storage.prototype.setItem = () => { throw new Error('no room'); };`);
  await page.goto(game.address);
  const notice = page.getByRole('dialog').getByText(textTable('zh').saving.NotStored);
  await notice.waitFor();
  // The notice does not stop the game, which may reach the town before the notice is closed.
  await page.getByRole('dialog').getByRole('button').click();
  await new Player(game, page).enter();
  await run(page, 'purse.Coin = 5;');
  await page.waitForTimeout(500);
  expect([await coins(page), await notice.count()]).toEqual(['5', 0]);
});

it.each([
  ['new', 0],
  ['second-town', 1],
])('asks the browser to keep the game when a touch finds something to lose: %s', async (save, times) => {
  const countRequests = () => {
    const requests: number[] = [];
    Object.assign(globalThis, { requests });
    navigator.storage.persist = async () => requests.push(1) > 0;
  };
  const page = await game.page('', { sharpness: 1 }, storedTexts(save), [countRequests]);
  await comeHome(page);
  expect(await page.evaluate('requests.length')).toBe(0);
  await page.waitForTimeout(1000);
  for (let touch = 0; touch < 2; touch++) await page.mouse.click(180, 300);
  expect(await page.evaluate('requests.length')).toBe(times);
  await page.context().close();
});
