import { readFileSync } from 'node:fs';
import { ConfigType } from '@content/ConfigType';
import { Findings } from '@content/check/Findings';
import { checkReleased, checkStoredNames, meaningsOf, meaningsOfKinds } from '@content/check/released';
import { GOLD_KEY } from '@content/goods';
import { buildPackage, type ConfigPackage } from '@content/package';
import { GROWTH_FUND, product } from '@content/products';
import { storage, system } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { isFromNewerRelease } from '@game/GameData/newerRelease';
import { HuBiaoUtils } from '@game/rules/HuBiaoUtils';
import { newGame, restart, setClock } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { storedKinds } from '../../../tools/storedKinds';
import { storedNames } from '../../../tools/storedNames';
import { claimFund } from './claims';
import { redeem } from './codes';
import { findsOf, sendTeam, stateOf, takeFinds } from './exploring';
import { deliver, yuanbaoOnSale } from './purchases';

type Rows = Record<string, Record<string, unknown>>;

const game = () => GameDataManager.Instance;
const today = buildPackage();
const HERO = 10001;
const SITE = '37001';

/** A player in the sixteenth town who has used everything that the tables number. */
beforeEach(() => {
  system.platform = 'native';
  setClock('2026-12-26 12:00');
  newGame(JSON.parse(readFileSync('tools/saves/jianghu.json', 'utf8')), today);
  for (const name of ['200diamonds', 'weeklypack2']) deliver(product(name));
  deliver(GROWTH_FUND);
  claimFund(83003);
  redeem('THIRDBOWL');
  game().UserData.UserAvatar = '1304';
  game().HeroData.UpgradeHeroLevel(HERO, 300);
  sendTeam(SITE, [String(HERO)]);
  game().ChallengeData.FinishChapter(2);
  game().SaveAll();
});
afterEach(() => {
  system.platform = 'browser';
});

/** What the player has, as he would tell it: not a single id of the tables. */
function possessions() {
  const { ShopData, HeroData, ChapterData, ChallengeData, UserData } = game();
  const sheet = <Type extends ConfigType>(type: Type) =>
    Object.entries(ConfigManager.Instance.GetConfigSheetByType(type) ?? {});
  const town = ChapterData.GetCurrentChapter();
  return {
    purse: [game().Coin.toFixed(), game().Token.toFixed(), game().Yuanbao, game().GetItemNum(GOLD_KEY)],
    houses: Object.values(town.GetBuildings()).map(({ Level, OccupyState }) => [Level, OccupyState]),
    income: town.IncomePerSecond.toFixed(),
    heroes: Object.values(HeroData.GetActivatedHeroMap()).map(({ HeroID, HeroLevel, HeroStarID }) => {
      const star = ConfigManager.Instance.GetConfigByType(ConfigType.HeroStar, HeroStarID);
      return [HeroID, HeroLevel, star?.IncomeMultiple];
    }),
    bought: sheet(ConfigType.ShopRecharge).flatMap(([id, { CommodityID }]) =>
      ShopData.IsFirstRechargeByID(id) ? [] : CommodityID,
    ),
    packs: sheet(ConfigType.LimitedTimeGift).flatMap(([id, { CommodityID }]) =>
      ShopData.GetLimitTimeGiftBuyNum(id) ? CommodityID : [],
    ),
    fund: sheet(ConfigType.GrowthTask).flatMap(([id, { Schedule }]) =>
      ShopData.IsRewardVIPGrowth(id) ? Schedule : [],
    ),
    code: redeem('THIRDBOWL')[0].answer,
    face: ConfigManager.Instance.GetConfigByType(ConfigType.Headportrait, UserData.UserAvatar!)?.Icon,
    chapter: ChallengeData.GetChallengeChapterIndexByType(2),
    places: game().GetDataByType(SaveDataType.Fight).GetUnlockFightPosCount(),
  };
}

/** Plays on with other tables, and tells what `content:check` says of them. */
function playOnWith(change: (tables: Record<string, Rows>) => void): string {
  const tables = structuredClone(today) as unknown as Record<string, Rows>;
  change(tables);
  const findings = new Findings();
  checkReleased(meaningsOf(tables as unknown as ConfigPackage), findings);
  restart(tables as unknown as ConfigPackage);
  return findings.faults.join('\n');
}

it.each<[what: string, change: (tables: Record<string, Rows>) => void]>([
  [
    'a pack of yuanbao more, in its place by price',
    ({ ShopRecharge }) => {
      ShopRecharge[72007] = { ...ShopRecharge[72002], CommodityID: product('350diamonds'), GoodsPrice: 4.99 };
    },
  ],
  [
    'a hero more, a code more and another price',
    ({ Hero, CommonCode, ShopRecharge }) => {
      Hero[10999] = { ...Hero[HERO] };
      CommonCode[86004] = { ...CommonCode[86001], code: 'PEPPER' };
      ShopRecharge[72002].GoodsPrice = 3.49;
    },
  ],
  [
    'ten chapters less in each challenge',
    ({ PVE5TiaoZhanFuBen, Chapter3TiaoZhan }) => {
      for (const school of Object.values(PVE5TiaoZhanFuBen)) {
        const end = Number(school.EndID);
        for (let chapter = end; chapter > end - 10; chapter--) delete Chapter3TiaoZhan[chapter];
        school.EndID = end - 10;
      }
    },
  ],
  [
    'a hundred chapters more in each challenge',
    ({ PVE5TiaoZhanFuBen, Chapter3TiaoZhan }) => {
      for (const school of Object.values(PVE5TiaoZhanFuBen)) {
        for (let more = 0; more < 100; more++) {
          school.EndID = Number(school.EndID) + 1;
          expect(Chapter3TiaoZhan).not.toHaveProperty(String(school.EndID));
          Chapter3TiaoZhan[school.EndID as number] = { ...Chapter3TiaoZhan[school.StartID as number] };
        }
      }
    },
  ],
  [
    'the fifth fighter coming with a house that is open already',
    ({ Setting, Level }) => {
      Setting.LocationE.Value = String(Level[32010].LevelBuilding).split(';')[0];
    },
  ],
])('%s changes nothing for a player of today', (_, change) => {
  const before = possessions();
  expect(playOnWith(change)).toBe('');
  expect(possessions()).toEqual(before);
});

it.each<[what: string, change: (tables: Record<string, Rows>) => void, complaint: RegExp]>([
  [
    'a product that is sold under another name',
    ({ ShopRecharge }) => void Object.assign(ShopRecharge[72003], { CommodityID: product('550diamonds') }),
    /ShopRecharge 72003 .*500diamonds.*now means .*550diamonds/,
  ],
  ['a code less', ({ CommonCode }) => void delete CommonCode[86001], /CommonCode 86001 .*"QUORVANE".*is gone/],
  [
    'two towns that change places',
    ({ Level }) => {
      [Level[32015], Level[32016]] = [Level[32016], Level[32015]];
    },
    /LevelBuilding \d+ stood for "in 32015".*"in 32016"/,
  ],
  [
    'a third star for rare heroes',
    ({ HeroStar, Hero }) => {
      for (let id = 1122; id > 1103; id--) HeroStar[id] = HeroStar[id - 1];
      for (const hero of Object.values(Hero)) {
        hero.MaxStar = Number(hero.MaxStar) + 1;
        if (hero.Quality !== 3) hero.BeginStar = Number(hero.BeginStar) + 1;
      }
    },
    /HeroStar 1111 .*"Legend, star 5".*"Epic, star 10"/,
  ],
  [
    'an epic hero who becomes a legend',
    ({ Hero }) => void Object.assign(Hero[10002], { Quality: 5 }),
    /Hero 10002 stood for "Epic" .*"Legend"/,
  ],
  [
    'a task in the middle of a town',
    ({ Task }) => {
      [Task[8101603], Task[8101604]] = [Task[8101604], Task[8101603]];
    },
    /Task 8101603 /,
  ],
])('the check names %s, and tells what to do', (_, change, complaint) => {
  const complaints = playOnWith(change);
  expect(complaints).toMatch(complaint);
  expect(complaints).toContain('npm run content:release');
});

it('the numbers of enums in saved games mean what they always did', () => {
  const findings = new Findings();
  checkReleased(meaningsOfKinds(storedKinds), findings);
  expect([findings.faults, findings.tests > 50]).toEqual([[], true]);
});

it('everything in saved games is read and written under the names that it always had', () => {
  const findings = new Findings();
  const names = storedNames(findings);
  checkStoredNames(names, findings);
  expect([findings.faults, findings.tests > 300]).toEqual([[], true]);

  const { 'Role.Coin': _, ...others } = names;
  checkStoredNames({ ...others, 'Hero.DataList.*.HeroLevel': 'written' }, findings);
  expect(findings.faults).toEqual([
    expect.stringMatching(/"Hero\.DataList\.\*\.HeroLevel", which is no longer read:/),
    expect.stringMatching(/"Role\.Coin", which is no longer read and written:.*saved\('/s),
  ]);
});

it('a game that has come to a chapter of a newer release is left as it is', () => {
  const chapters = () => JSON.parse(storage.get('Chapter')!);
  expect(isFromNewerRelease()).toBe(false);
  const ahead = { ...chapters().ChapterList, 3199: {} };
  storage.set('Chapter', JSON.stringify({ ...chapters(), ChapterID: '3199', ChapterList: ahead }));
  expect(isFromNewerRelease()).toBe(true);
});

it('who has paid for a pack that is no longer shown still gets it', () => {
  const yuanbao = game().Yuanbao;
  const others = yuanbaoOnSale().filter((id) => id !== '72005');
  expect(playOnWith(({ ShopRecharge }) => void Object.assign(ShopRecharge[72005], { OffSale: 1 }))).toBe('');
  expect(yuanbaoOnSale()).toEqual(others);
  expect(deliver(product('2500diamonds'))).not.toBeNull();
  expect(game().Yuanbao).toBe(yuanbao + 5000);
});

it('a team whose site is gone is back with its finds', () => {
  const team = () => game().ExploreData.GetExploreHeroDataByID(String(HERO))!;
  const finds = findsOf(SITE);
  playOnWith(({ PVE4GuMuTanSuo }) => void delete PVE4GuMuTanSuo[SITE]);
  const gate = team().ExploreID!;
  expect([gate === SITE, gate in today.PVE4GuMuTanSuo, takeFinds(gate)]).toEqual([false, true, finds]);
  expect([team().IsExploreing, stateOf(SITE), game().ExploreData.CurrDuilieNum]).toEqual([false, 1, 0]);
});

it('levels that the tables no longer allow come back when they do, and skills follow the present steps', () => {
  const hero = () => game().HeroData.GetHeroDataByID(HERO)!;
  const skills = () => Object.values(hero().SkillList).map(({ SkillLevel }) => SkillLevel);
  const [before, trained] = [hero().HeroLevel, skills()];
  playOnWith(({ HeroStar, Hero }) => {
    for (const star of Object.values(HeroStar)) star.MaxLevel = Math.min(Number(star.MaxLevel), 250);
    Hero[HERO].SkillID1Upgrade = String(Hero[HERO].SkillID1Upgrade).split(';')[0];
  });
  expect([hero().HeroLevel, skills()[0]]).toEqual([250, 1]);
  game().HeroData.SaveData();
  restart(today);
  expect([hero().HeroLevel, skills()]).toEqual([before, trained]);
  game().HeroData.ResetHeroLevelByID(HERO);
  restart(today);
  expect(hero().HeroLevel).toBe(1);
});

it('a longer escort road and another VIP level can be reached', () => {
  playOnWith(({ PVE1HuBiao, Vip }) => {
    PVE1HuBiao[34401] = PVE1HuBiao[34400];
    Vip[76010] = { ...Vip[76009], Level: 9, VipIntegral: 30_000 };
  });
  game().GetDataByType(SaveDataType.Hubiao).FinishLevel(34401);
  game().ShopData.AddVIPScore(40_000);
  expect([HuBiaoUtils.MaxLevelID, game().GetDataByType(SaveDataType.Hubiao).LevelID]).toEqual([34401, 34401]);
  expect(game().ShopData.VipLevel).toBe(9);
});
