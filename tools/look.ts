/**
 * `npm run look -- UIShopPanel UIHeroPanel` opens windows in the running game and writes a picture of each to
 * `pictures/`; without a name, or with `main`, that of the town. `UIName={"ItemID":"33001"}` opens one with data.
 *
 *     --lang en           in another language: zh, ft, en, jp, kr
 *     --host wechat       in a mini-game host
 *     --size 375x812      on another phone
 *     --save new          with another saved game, one of tools/saves or any file
 *     --wait 2            seconds of the game from opening to the picture
 *
 * `npm run look -- fight` shows a fight at some of its moments:
 *
 *     --at lineup,1,cutin,end   which ones: seconds from the start, a banner (`cutin0.6`: so long after it began), the
 *                               end, what comes after it (`next`), or a window by its name. `lin2+1.6` is lin's
 *                               second art, so long after it began; with `--level 80` everybody has all of his
 *     --mode wulin              elsewhere: escort, arena, or a gauntlet: wulin, internal, external, poison
 *     --town 12 --house inn     which house is fought for, outside which town the escort is, or the arena's season
 *     --chapter 3               of the gauntlet
 *     --heroes lin,pipa         who fights, by place, and against whom: --foes chief,toad
 *     --level 5 --ahead 10      levels of the heroes, and how many more the foes have
 *     --speed 2 --seed 7
 *     --film day10              also puts all moments side by side into one picture of this name
 *
 * `npm run look -- towns 27 30` shows those towns with every house taken, all forty without a number.
 *
 * `npm run look -- readme` makes the picture at the top of the README anew: a town, a fight and a hero.
 *
 * `npm run look -- kit` shows the parts of which windows are made, `npm run look -- art` makes contact sheets of all
 * pictures.
 */
import { mkdirSync } from 'node:fs';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { GameBrowser } from './browser';
import type { FightWish } from './fight-page';
import { readOptions } from './options';
import { storedTexts } from './savedGame';

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url));

const { values, positionals } = readOptions(import.meta.url, {
  lang: { type: 'string', default: 'zh' },
  host: { type: 'string', default: 'app' },
  size: { type: 'string', default: '375x667' },
  save: { type: 'string', default: 'second-town' },
  wait: { type: 'string', default: '1.2' },
  at: { type: 'string', default: 'lineup,1.5,3,cutin,end' },
  mode: { type: 'string', default: 'occupy' },
  heroes: { type: 'string', default: 'lin,flag,pipa,belly,bow' },
  foes: { type: 'string', default: 'chief,grunt,snake,corpse,toad' },
  town: { type: 'string' },
  house: { type: 'string' },
  chapter: { type: 'string' },
  film: { type: 'string' },
  level: { type: 'string', default: '10' },
  ahead: { type: 'string', default: '10' },
  speed: { type: 'string', default: '1' },
  seed: { type: 'string', default: '1' },
});

/** Milliseconds to wait for a window: one that breaks over its data never reports that it is open. */
const LONGEST_OPENING = 20_000;

type LookPage = typeof import('./look-page');
type FightPage = typeof import('./fight-page');

/** Calls a function of `look-page.ts` in the page. */
const inPage = async <Name extends keyof LookPage>(page: Page, name: Name, ...values: Parameters<LookPage[Name]>) =>
  page.evaluate(async ([module, name, values]) => (await import(module))[name](...values), [
    '/tools/look-page.ts',
    name,
    values,
  ] as const) as ReturnType<LookPage[Name]>;

async function lookAtGame(): Promise<void> {
  const [width, height] = values.size.split('x').map(Number);
  const game = await GameBrowser.open();
  const page = await game.page(`?host=${values.host}`, { width, height }, storedTexts(values.save, values.lang));
  page.on('pageerror', (error) => console.error(`  ${error.stack ?? error.message}`));
  page.on('console', (message) => {
    if (['error', 'warning'].includes(message.type())) console.error(`  ${message.text()}`);
  });
  await game.untilHome(page);
  mkdirSync(here('../pictures'), { recursive: true });
  if (positionals[0] === 'fight') {
    await lookAtFight(page);
  } else if (positionals[0] === 'kit') {
    await inPage(page, 'showKit');
    await inPage(page, 'letPass', 1);
    await takePicture(page, 'kit');
  } else if (positionals[0] === 'towns') await lookAtTowns(page);
  else if (positionals[0] === 'readme') await makeReadmePicture(page);
  else await lookAtWindows(page);
  await game.close();
}

/** Writes what the page shows to a file whose name tells how it was asked for. */
async function takePicture(page: Page, name: string): Promise<string> {
  const marks = [values.lang, values.host, values.size, values.save].filter(
    (value, index) => value !== ['zh', 'app', '375x667', 'second-town'][index],
  );
  const file = here(`../pictures/${[name, ...marks].join('-').replaceAll('/', '_')}.png`);
  await page.screenshot({ path: file });
  console.log(file);
  return file;
}

/** Takes pictures of a fight, which runs by a clock of its own: the same moments look the same on every machine. */
async function lookAtFight(page: Page, moments = values.at): Promise<string[]> {
  const { mode, heroes, foes, town, house, chapter, level, ahead, speed, seed } = values;
  const files: string[] = [];
  const people = { heroes: heroes.split(','), foes: foes.split(','), house, mode };
  const place = { town: town ? Number(town) : undefined, chapter: chapter ? Number(chapter) : undefined };
  const numbers = { level: Number(level), ahead: Number(ahead), speed: Number(speed), seed: Number(seed) };
  const wish: FightWish = { ...people, ...place, ...numbers };
  const module = '/tools/fight-page.ts';
  const prepare = async ([module, wish]: readonly [string, FightWish]) => {
    const { beginAnew, prepareFight }: FightPage = await import(module);
    await prepareFight(wish);
    beginAnew(wish);
  };
  await page.evaluate(prepare, [module, wish] as const);
  for (const [index, moment] of moments.split(',').entries()) {
    const order = [module, moment, wish.speed] as const;
    await page.evaluate(
      async ([module, moment, speed]) => ((await import(module)) as FightPage).showMoment(moment, speed),
      order,
    );
    files.push(await takePicture(page, `fight-${index + 1}-${moment}`));
  }
  if (values.film) await joinPictures(files, here(`../pictures/${values.film}.png`));
  return files;
}

/** Lays pictures of one size side by side. */
async function joinPictures(pictures: string[], file: string): Promise<void> {
  const { width, height } = await sharp(pictures[0]).metadata();
  const row = { width: width * pictures.length, height, channels: 3, background: '#000' } as const;
  const places = pictures.map((input, index) => ({ input, left: index * width, top: 0 }));
  await sharp({ create: row }).composite(places).png().toFile(file);
  console.log(file);
}

/** Three screens beside each other. */
async function makeReadmePicture(page: Page): Promise<void> {
  const [width, height, gap] = [330, 587, 15];
  const town = await takePicture(page, 'main');
  await inPage(page, 'openWindow', 'UIHeroInfoDialog', { ItemID: 10001 });
  await inPage(page, 'letPass', Number(values.wait));
  const hero = await takePicture(page, 'hero');
  await inPage(page, 'closeWindow', 'UIHeroInfoDialog');
  const [fight] = await lookAtFight(page, '6');
  const corners = Buffer.from(`<svg><rect width="${width}" height="${height}" rx="18"/></svg>`);
  const screens = [town, fight, hero].map(async (file, index) => {
    const screen = sharp(file)
      .resize(width, height)
      .composite([{ input: corners, blend: 'dest-in' }]);
    return { input: await screen.png().toBuffer(), left: index * (width + gap), top: 0 };
  });
  const ground = {
    width: 3 * width + 2 * gap,
    height,
    channels: 4,
    background: { r: 0, g: 0, b: 0, alpha: 0 },
  } as const;
  const file = here('../screens.webp');
  await sharp({ create: ground })
    .composite(await Promise.all(screens))
    .webp({ quality: 88 })
    .toFile(file);
  console.log(file);
}

async function lookAtTowns(page: Page): Promise<void> {
  const asked = positionals.slice(1).map(Number);
  for (const town of asked.length ? asked : Array.from({ length: 40 }, (_, index) => index + 1)) {
    await inPage(page, 'travelTo', town);
    await inPage(page, 'letPass', Number(values.wait));
    await takePicture(page, `town-${town}`);
  }
}

async function lookAtWindows(page: Page): Promise<void> {
  for (const wish of positionals.length ? positionals : ['main']) {
    const [name, data] = /^(\w+)(?:=(.*))?$/s.exec(wish)!.slice(1);
    const isScene = name === 'main';
    const isOpen =
      isScene ||
      (await Promise.race([inPage(page, 'openWindow', name, data && JSON.parse(data)), sleep(LONGEST_OPENING, false)]));
    if (!isOpen) {
      console.error(`${name} did not open`);
      process.exitCode = 1;
      // After an error half of the window may be there, and would lie under the next one.
      await inPage(page, 'closeWindow', name);
      continue;
    }
    await inPage(page, 'letPass', Number(values.wait));
    await takePicture(page, name);
    if (!isScene) await inPage(page, 'closeWindow', name);
  }
}

if (positionals[0] === 'art') {
  const { lookAtArt } = await import('./look-art');
  await lookAtArt(positionals.length > 1 ? positionals.slice(1) : undefined);
} else {
  await lookAtGame();
}
process.exit();
