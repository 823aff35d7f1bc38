import { mkdirSync, rmSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import type { Milestones } from './milestones';
import { open, Player, photograph, run } from './player';
import type { Stay } from './traveller';

const PICTURES = fileURLToPath(new URL('../pictures/journey/', import.meta.url));
const { Level, Task, Item } = buildPackage();
const [FIRST, SECOND, THIRD] = [32001, 32002, 32003];
/** The longest that a town may take, in seconds of the game. */
const LONGEST_STAY = { [FIRST]: 900, [SECOND]: 900, [THIRD]: 2700 };

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

/** The story of the first towns: a town's first scene, those of its houses, and its last. */
const STORY = [
  [820101, 820102, 820103],
  [820200, 820290],
  [820300, 820390],
];

/** What disturbed the player: windows that came uncalled, covered prices, taps that pressed something else. */
const faultsOf = (page: Page) => run<string[]>(page, `import('/tests/manners.ts').then((it) => it.manners())`);

it.each([
  ['with lessons', {}, [FIRST, SECOND, THIRD]],
  ['without', { isAlone: true }, [FIRST, SECOND]],
])('leads a new player from town to town by what the screen says, %s', async (_, habits, towns) => {
  rmSync(PICTURES, { recursive: true, force: true });
  mkdirSync(PICTURES, { recursive: true });
  const { page, errors } = await open(game);
  let pictures = 0;
  await page.exposeFunction('photograph', (what: string) => {
    pictures += 1;
    return photograph(page, `${PICTURES}${String(pictures).padStart(2, '0')} ${what}.png`);
  });
  await new Player(game, page).enter();
  await run(page, `import('/tests/milestones.ts')`);
  for (const town of towns) {
    const manner = JSON.stringify(habits);
    const stay = await run<Stay>(
      page,
      `import('/tests/traveller.ts').then((it) => it.leaveTown({ photograph, ...${manner} }))`,
    );
    expect(stay.name).toContain(Level[town].Name);
    // There is always something to do, except when a player has lost a fight and saves for the house instead.
    expect(stay.longestPause).toBeLessThan(45);
    expect(stay.length).toBeLessThan(LONGEST_STAY[town]);
  }
  const reached = await run<Milestones>(page, `import('/tests/milestones.ts').then((it) => it.milestones())`);
  console.info('seconds until the first …', reached);
  expect(reached.house).toBeLessThan(45);
  // From the first helper on a house works by itself.
  expect(reached.helper).toBeLessThan(240);
  // The first guards can be beaten soon after the first try.
  expect(reached.victory! - reached.fight!).toBeLessThan(60);
  const told = await run<number[]>(page, `import('/tests/milestones.ts').then((it) => it.scenes())`);
  expect(told.filter((scene) => STORY[towns.length - 1].at(-1)! >= scene)).toEqual(STORY.slice(0, towns.length).flat());
  expect(await faultsOf(page)).toEqual([]);
  expect(errors).toEqual([]);
  await page.context().close();
});

it('loses nothing and pays nothing twice for a player who skips all lessons, taps everything twice, and comes and goes all the time', async () => {
  const { page, errors } = await open(game);
  const player = new Player(game, page);
  await player.enter();
  const purse = async () => {
    const { YuanBao, Diamond } = await player.kept<{ YuanBao: string; Diamond: number }>('Role');
    return { tokens: Number(YuanBao), yuanbao: Number(Diamond) };
  };
  const before = await purse();

  await run(
    page,
    `import('/tests/traveller.ts').then((it) => it.leaveTown({ isRestless: true, isAlone: true, isHasty: true }))`,
  );
  expect(await faultsOf(page)).toEqual([]);
  // The next town has just been entered, and its welcome may not have been shown yet.
  await player.reload();

  const { TaskID, LevelRewardType, LevelRewardNum } = Level[FIRST];
  const gifts = String(TaskID)
    .split(';')
    .map((id) => [Task[id].RewardId, Task[id].RewardNum])
    .concat([[LevelRewardType, LevelRewardNum]]);
  const sum = (kind: ItemGoodsType) =>
    gifts.filter(([id]) => Item[id].Type === kind).reduce((total, [, amount]) => total + Number(amount), 0);
  expect(await purse()).toEqual({
    tokens: before.tokens + sum(ItemGoodsType.token),
    yuanbao: before.yuanbao + sum(ItemGoodsType.yuanbao),
  });
  expect(await player.kept('Hero')).toMatchObject({
    DataList: { [Level[SECOND].EnterLevelRewardType]: { HeroNum: Number(Level[SECOND].EnterLevelRewardNum) } },
  });
  expect(errors).toEqual([]);
  await page.context().close();
});
