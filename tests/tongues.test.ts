import { LanguageType } from '@game/Common/LanguageType';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { open, Player, run } from './player';

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

it.each([
  ['Korean', LanguageType.Korean, 'wechat', /[\u3040-\u30ff\u4e00-\u9fff]+/g],
  ['English', LanguageType.English, 'browser', /[\u3040-\u30ff\u4e00-\u9fff\uac00-\ud7a3]+/g],
])('shows nothing but %s in the first town', async (_, Language, host, foreign) => {
  const { page, errors } = await open(game, `?host=${host}`, {}, [['Player', JSON.stringify({ Language })]]);
  const read: string[] = [];
  await page.exposeFunction('readAll', async () => {
    read.push(await run<string>(page, `import('/tests/traveller.ts').then((it) => it.wordsInSight())`));
  });
  await new Player(game, page).enter();
  await run(page, `import('/tests/traveller.ts').then((it) => it.leaveTown({ photograph: readAll }))`);
  expect(read.length).toBeGreaterThan(8);
  expect(read.join(' ').match(foreign)).toBeNull();
  expect(errors).toEqual([]);
  await page.context().close();
});
