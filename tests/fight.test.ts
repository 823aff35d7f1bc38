/*
 * Plays the fight for a guarded house in a real browser, from the tap in the town to the saved
 * result. Each test opens its own page on a stored game with comeToTown, calls the guards out, and
 * drives the fight by the texts and node names it sees. The outcome is read from what the game has
 * stored, not from the screen. The browser is shared by the whole run, while the page, the player
 * and the list of errors are replaced for each test.
 */
import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import type { Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { CHAPTER, guardedTown, HOUSE, OCCUPIED } from '../tools/savedGame';
import { open, Player, run } from './player';

const { Extra, fight, hero: words, loading } = textTable('zh');
const { Hero } = buildPackage();
const TOWN_PAGE = 3;
/** A hero who loses alone and untrained against a guard of that level, and wins with a friend. */
const HERO = 10001;
/**
 * Written into the house's config in the page before the fight is called out, so that a hero of
 * level 1 meets a guard of level 45.
 */
const STRONG = 45;
const HEROES_OPEN = 8100208;
const ENGLISH = 3;
const [UPRIGHT, LYING] = [
  { width: 375, height: 667 },
  { width: 667, height: 375 },
];

let game: GameBrowser;
let player: Player;
let page: Page;
let errors: string[];

beforeAll(async () => {
  game = await GameBrowser.open();
});
// Closing the context ends the page with its storage and routes, so no test inherits a saved game
// or a blocked file from the one before.
afterEach(() => page.context().close());
afterAll(() => game.close());

async function comeToTown(stored = guardedTown()): Promise<void> {
  // The outer parentheses make this an assignment to the shared variables; without them the brace
  // would open a block.
  ({ page, errors } = await open(game, '', {}, stored));
  player = new Player(game, page);
  await player.enter();
}

/** Taps on the house and starts the fight with its guards. */
async function callOut(): Promise<void> {
  await player.touch('occupyBtn');
  await player.touch(Extra.occupyFight);
}

/**
 * Reads the stored chapter, so it holds only once the game has saved the victory.
 */
async function isMine(): Promise<boolean> {
  const { ChapterList } = await player.kept<{
    ChapterList: Record<string, { Buildings: Record<string, { OccupyState: number }> }>;
  }>('Chapter');
  return ChapterList[CHAPTER].Buildings[HOUSE].OccupyState === OCCUPIED;
}

it('is fought to its end whatever the player and his phone do meanwhile', async () => {
  await comeToTown();
  await callOut();
  await player.touch(fight.oneKey, 3);
  await player.touch(fight.start, 3);
  await page.setViewportSize(LYING);
  await player.waits(0.5);
  await player.leavesFor(1);
  await player.waits(0.5);
  await page.setViewportSize(UPRIGHT);
  await player.tapsEverywhereBut('UIFightHUD/home', 'UIFightScene');
  // The last of the taps may have opened something in the town.
  await game.untilHome(page);
  // Comparing both values at once shows the page's errors next to the outcome when the fight is
  // not won.
  expect([await isMine(), errors]).toEqual([true, []]);
});

/** A player with one hero, who has trained nobody and has just got the page of heroes. */
const beginner = () =>
  guardedTown((key, record) => {
    if (key === 'Hero') for (const hero of Object.values(record.DataList)) hero.HeroLevel = 1;
    // The line-up holds a single hero in slot 0, with the id as a string, '10001'.
    if (key === 'Fight') Object.assign(record, { FightHerosInited: true, FightHeros: { 0: { ItemID: String(HERO) } } });
    if (key === 'Task')
      Object.assign(record.TaskList[HEROES_OPEN], { progress: '99', isRewardGot: true, isShowed: true });
  });

it('is lost by a beginner, who practises, tries again, brings a friend and wins', async () => {
  await comeToTown(beginner());
  // Importing the same paths as the game yields the module instances already running in the page,
  // so the change reaches the live config. It must come before callOut.
  await run(
    page,
    `Promise.all(['/src/scripts/Common/ConfigManager.ts', '/content/ConfigType.ts'].map((path) => import(path))).then(
      ([{ ConfigManager }, { ConfigType }]) => {
        ConfigManager.Instance.GetConfigByType(ConfigType.LevelBuilding, ${HOUSE}).Monstet1Level = ${STRONG};
      },
    )`,
  );
  await callOut();
  await player.touch(fight.start);
  await player.touch(Extra.upgradeHero);
  await player.touch(Hero[HERO].Name);
  await player.touch(words.upGrade);
  const { DataList } = await player.kept<{ DataList: Record<number, { HeroLevel: number }> }>('Hero');
  // The beginner starts at level 1, so one upgrade has to be stored as 2.
  expect(DataList[HERO].HeroLevel).toBe(2);
  await player.touch('disc_close');
  await player.touch(`BottomBtn${TOWN_PAGE}`);
  await callOut();
  await player.touch(fight.start);
  await player.touch(Extra.embatle);
  await player.touch(fight.oneKey);
  await player.touch(fight.start);
  await player.tapsEverywhereBut('UIFightHUD/home', 'UIFightScene');
  expect([await isMine(), errors]).toEqual([true, []]);
});

it('is left for the title and another language without a trace', async () => {
  await comeToTown();
  await callOut();
  await player.touch(fight.start);
  await player.waits(1);
  // Switches the language in the running game without reloading the page, while the fight is still
  // going on.
  await run(
    page,
    `Promise.all(['GameData/GameDataManager', 'Managers/GameManager'].map((name) => import('/src/scripts/' + name + '.ts'))).then(
      ([{ GameDataManager }, { GameManager }]) => {
        GameDataManager.Instance.UserData.Language = ${ENGLISH};
        GameManager.Instance.GotoLogin();
      },
    )`,
  );
  await player.enter();
  await player.touch('occupyBtn');
  // The constants at the top hold the Chinese texts, so from here on labels come from the English
  // table.
  await player.touch(textTable('en').Extra.occupyFight);
  await player.touch(textTable('en').fight.start);
  await player.tapsEverywhereBut('UIFightHUD/home', 'UIFightScene');
  expect([await isMine(), errors]).toEqual([true, []]);
});

it('can do without any picture', async () => {
  await comeToTown();
  // Set only after the town is open, so it affects what is requested from now on. A folder name
  // must be followed by a slash or a dot: /fight/a.webp is refused, /fighter/a.webp is let
  // through.
  await page.route(/\/(Actors|Effects|fight|skillName|weapon)[/.].*\.(webp|json)/, (route) => route.abort());
  await callOut();
  await player.touch(fight.start);
  await player.tapsEverywhereBut('UIFightHUD/home', 'UIFightScene');
  expect([await isMine(), errors]).toEqual([true, []]);
});

// The star at the end of each pattern also accepts a query after the file name.
it.each([
  ['its window', '**/UIFightScene.tsx*'],
  ['the frame round it', '**/UIFightHUD.tsx*'],
  ['what flies', '**/FightEffects/Skill.tsx*'],
])('leads home and offers another try when %s does not load', async (_, file) => {
  await comeToTown();
  await page.route(file, (route) => route.abort());
  await callOut();
  const question = page.getByRole('button', { name: loading.retry });
  await question.waitFor();
  await player.sees('occupyBtn');
  // The block has to go before the retry, or the reloaded page would fail on the same file again.
  await page.unroute(file);
  // Waiting for the load starts before the click, so a quick reload cannot slip by unnoticed.
  await Promise.all([page.waitForEvent('load'), question.click()]);
  await player.enter();
  await callOut();
  await player.sees(fight.start);
  expect(errors).toEqual([]);
});
