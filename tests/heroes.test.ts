import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { allLessons, openFor } from './player';

const { Hero, HeroLevelUp, HeroStar, Level, LevelBuilding } = buildPackage();
const { Extra, hero: words } = textTable('zh');
const CHAPTER = 3101;
const TOWN = 32003;
/** A hero of the school of the town's first house. */
const HERO = 10013;
const HOUSE = String(Level[TOWN].LevelBuilding)
  .split(';')
  .find((id) => Number(LevelBuilding[id].BuildingID) > 0)!;
const hero = Hero[HERO];
const firstStar = HeroStar[hero.BeginStar];
const LEVEL = 7;
const HERO_PAGE = 2;
const COPIES = 20;
const PURSE = 100_000;

const owner = {
  Role: { Coin: '1000', YuanBao: String(PURSE), Diamond: PURSE, critCoinCd: 60 },
  Chapter: {
    ChapterID: CHAPTER,
    ChapterList: {
      [CHAPTER]: {
        ItemID: CHAPTER,
        LevelID: TOWN,
        Buildings: { [HOUSE]: { ItemID: HOUSE, Level: 5, OpenState: 3, OccupyState: 2, AssignHero: String(HERO) } },
      },
    },
  },
  Guide: allLessons,
  Hero: { DataList: { [HERO]: { HeroID: HERO, HeroNum: COPIES, HeroState: 1, HeroLevel: LEVEL } } },
};

interface KeptHero {
  HeroNum: number;
  HeroLevel: number;
  HeroStarID: number;
}

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

it('raises a hero by a level and a star, which his house feels', async () => {
  const { player, errors } = await openFor(game, owner);
  await player.enter();
  const kept = async () => {
    const { YuanBao, Diamond } = await player.kept<{ YuanBao: string; Diamond: number }>('Role');
    const { DataList } = await player.kept<{ DataList: Record<number, KeptHero> }>('Hero');
    const { HeroNum: copies, HeroLevel: level, HeroStarID: star } = DataList[HERO];
    return { copies, level, star, tokens: Number(YuanBao), yuanbao: Number(Diamond) };
  };
  /** What the town earns in a second. */
  const income = async () => Number.parseFloat((await player.sees('income_plate')).text);
  await player.touch(Extra.skipStory);
  await player.touch('UITreasury/disc_close');
  await player.touch(`BottomBtn${HERO_PAGE}`);
  const before = await income();
  await player.touch(hero.Name);
  await player.touch(words.upGrade);
  await player.touch(Extra.rise);
  await player.touch(`dialog/${Extra.rise}`);
  const due = {
    copies: COPIES - Number(firstStar.Cost1Num),
    level: LEVEL + 1,
    star: hero.BeginStar + 1,
    tokens: PURSE - Number(HeroLevelUp[LEVEL].CostNum),
    yuanbao: PURSE - Number(firstStar.CostNum),
  };
  await player.waits(3);
  expect(await kept()).toEqual(due);

  await player.reload();
  expect(await kept()).toEqual(due);
  await player.touch(`BottomBtn${HERO_PAGE}`);
  const share = (level: number, star: number) => HeroLevelUp[level].IncomeMultiple * HeroStar[star].IncomeMultiple;
  const growth = share(due.level, due.star) / share(LEVEL, hero.BeginStar);
  expect((await income()) / before).toBeCloseTo(growth, 2);
  expect(errors).toEqual([]);
});
