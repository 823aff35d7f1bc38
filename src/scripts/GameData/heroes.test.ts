/*
 * Checks the roster of heroes in a running game: who is on it, how copies, levels, skills and
 * stars change, and how the lists are filtered. Every test starts with a new game on a small set
 * of tables and works through the manager's HeroData, so IDs and numbers in the expectations are
 * rows of those tables. IDs go in as numbers or text and come out as text.
 */
import { HeroQuality } from '@content/kinds/heroes';
import { GEvent } from '@game/Common/GEvent';
import { UIHeroState } from '@game/rules/heroes';
import { hear, newGame, restart, stored } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { beforeEach, expect, test } from 'vitest';
import { GameDataManager } from './GameDataManager';

beforeEach(() => {
  newGame();
});

/**
 * The instance is looked up at each call and not kept, so a call after `newGame` or `restart`
 * reaches the one that is current then.
 */
const game = () => GameDataManager.Instance;
const heroes = () => game().HeroData;

test('every hero of the game is on the roster from the start', () => {
  expect(heroes().GetHeroDataByID(10005)).toEqual({
    HeroID: '10005',
    HeroNum: 0,
    HeroState: UIHeroState.Lock,
    HeroStarID: 1101,
    HeroLevel: 1,
    // The hero's first column for skills is empty.
    SkillList: { 1: { SkillID: 50011, InitSkillID: 50011, SkillLevel: 1, SkillIndex: 2 } },
  });
  expect(heroes().GetHeroDataByID(4711)).toBeNull();
  expect(Object.keys(stored('Hero').DataList as object)).toHaveLength(5);
});

test('a hero who joins the game later joins the roster, and one who left it is kept', () => {
  heroes().AddHero(10003, 2);
  const { 10003: _, ...others } = smallWorld.Hero as Record<string, object>;
  // 10009 gets the row of 10002, so he must appear among the Rare heroes. 10003 has no row now:
  // his two copies stay, but the list by quality leaves him out.
  restart({ ...smallWorld, Hero: { ...others, 10009: others[10002] } });
  expect(heroes().GetHeroNumByID(10009)).toBe(0);
  expect(heroes().GetHeroNumByID(10003)).toBe(2);
  expect(heroes().GetHeroIDListByQualiy(HeroQuality.Rare)).toEqual(['10002', '10005', '10009']);
});

test('the first copy wins the hero, and the last one stays', () => {
  const heard = hear(GEvent.UnlockHero);
  heroes().AddHero(10002, 0);
  expect(heroes().GetHeroStateByID(10002)).toBe(UIHeroState.Lock);
  heroes().ReduceHero(10002);
  expect(heroes().GetHeroNumByID(10002)).toBe(0);
  // Four copies come in two calls, yet the event is heard once, with the ID as text.
  heroes().AddHero(10002, 3);
  heroes().AddHero('10002');
  expect(heard).toEqual([['UnlockHero', '10002']]);
  expect(heroes().IsNewHero(10002)).toBe(true);
  heroes().ClearNewHero(10002);
  expect(heroes().IsNewHero(10002)).toBe(false);
  // Taking more copies than there are stops at 1 for a hero who has been won; before that the
  // count could stay at 0.
  heroes().ReduceHero(10002, 9);
  expect([heroes().GetHeroNumByID(10002), heroes().GetHeroStateByID(10002)]).toEqual([1, UIHeroState.Activated]);
});

test('skills rise with the hero as far as they go', () => {
  const skillAt = (level: number) => {
    heroes().UpgradeHeroLevel(10001, level);
    return heroes().GetHeroSkillData(10001, 1)?.SkillID;
  };
  // This skill has only two levels.
  expect([29, 30, 59, 60, 1].map(skillAt)).toEqual([50001, 50002, 50002, 50002, 50001]);
  // The given level replaces the old one. From 999 two single steps end at 1000, the highest
  // level.
  heroes().UpgradeHeroLevel(10001, 999);
  heroes().UpgradeHeroLevel(10001);
  heroes().UpgradeHeroLevel(10001);
  expect(heroes().GetHeroLevelByID(10001)).toBe(1000);
  heroes().ResetHeroLevelByID(10001);
  expect(heroes().GetHeroSkillData(10001, 1)).toMatchObject({ SkillID: 50001, SkillLevel: 1 });
});

test('a hero can rise while tokens and stars allow it', () => {
  heroes().AddHero(10002);
  heroes().UpgradeHeroLevel(10002, 2);
  const canRise = (tokens: number) => {
    game().Token = tokens;
    return heroes().CheckIsCanLevelUp();
  };
  expect([canRise(19), canRise(20)]).toEqual([false, true]);
  // At level 20 his star is the limit, so no number of tokens helps. Nobody else has been won, and
  // locked heroes don't count.
  heroes().UpgradeHeroLevel(10002, 20);
  expect(canRise(1e9)).toBe(false);
});

// The rows fit a price of two copies a place, with the last copy of each payer staying. At 1102,
// five copies of 10002 leave four to spend, enough for two places; four leave three, so 10003 must
// pay for the other place.
test.each<[what: string, star: number, copies: Record<string, number>, yuanbao: number, canRise: boolean]>([
  ['enough copies of himself', 1101, { 10001: 3 }, 2, true],
  ['a copy too few', 1101, { 10001: 2 }, 2, false],
  ['too little yuanbao', 1101, { 10001: 3 }, 1, false],
  ['two payers for two places', 1102, { 10001: 1, 10002: 3, 10003: 3 }, 5, true],
  ['one payer for both places', 1102, { 10001: 1, 10002: 5 }, 5, true],
  ['what is left of the first goes to a better payer', 1102, { 10001: 1, 10002: 4, 10003: 3 }, 5, true],
  ['one payer who has not enough for both', 1102, { 10001: 1, 10002: 4 }, 5, false],
  ['payers of another camp', 1102, { 10001: 1, 10005: 9 }, 5, false],
  ['the highest star', 1103, { 10001: 9 }, 99, false],
])('a star with %s', (_, star, copies, yuanbao, canRise) => {
  for (const [id, count] of Object.entries(copies)) heroes().AddHero(id, count);
  while (heroes().GetHeroStarByID(10001) < star) heroes().UpgradeHeroStar(10001);
  // Set after the stars have been raised, so that the check sees exactly the amount of the row.
  game().Yuanbao = yuanbao;
  expect(heroes().CheckIsCanStarUpByID(10001)).toBe(canRise);
});

test('heroes are listed by what they are', () => {
  heroes().AddHero(10003);
  heroes().UpgradeHeroLevel(10003, 9);
  expect(heroes().GetHeroIDListByState(UIHeroState.Activated)).toEqual(['10003']);
  expect(heroes().GetHeroIDListGELevel(2)).toEqual(['10003']);
  expect(heroes().GetHeroIDListByJobType(1)).toEqual([]);
  expect(heroes().GetHeroIDListByQualiyJobCamp(HeroQuality.Rare, 0, 1)).toEqual(['10002', '10003']);
  // The highest level comes first, then the order of IDs. Locked heroes are included unless the
  // second argument is true.
  expect(heroes().GetHeroIDListByQualityAndLevel(HeroQuality.Rare)).toEqual(['10003', '10002', '10005']);
  expect(heroes().GetHeroIDListByQualityAndLevel(HeroQuality.Rare, true)).toEqual(['10003']);
  expect(Object.keys(heroes().GetActivatedHeroMap())).toEqual(['10003']);
});
