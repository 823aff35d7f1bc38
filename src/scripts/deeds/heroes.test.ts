/*
 * Checks that raising, resetting and calling heroes takes exactly its price, and takes nothing
 * when it is refused. Each test starts from a new game on a small set of tables, puts copies,
 * tokens or yuanbao straight into the game data, then calls the deeds and reads the same data
 * back. The tables of cases pair an outcome with what must be left afterwards. The last test mixes
 * the deeds at random and compares the game after each step with a ledger kept by hand.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { random } from '@engine';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { UIHeroState } from '@game/rules/heroes';
import { hear, newGame, restart } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { addStar, Raised, reachableLevel, resetLevel, resetOffer, tokensBetween, topLevelOf, train } from './heroes';
import { callHeroes, callsLeft, copiesFor, exchange, helpingShards } from './recruits';

/** Heroes 10002, 10003 and 10005 are rare and weigh 3, 10004 is epic and weighs 5, 10001 is a legend. */
const tables = {
  ...smallWorld,
  Setting: {
    ...smallWorld.Setting,
    HeroReset: { Value: 30 },
    RareHeroValue: { Value: 3 },
    EpicHeroValue: { Value: 5 },
    LegendHeroValue: { Value: 20 },
    RareHeroExchange: { Value: 5 },
    EpicHeroExchange: { Value: 10 },
    LegendHeroExchange: { Value: 60 },
    DesignatedHeroExchange: { Value: 20 },
  },
  HeroExchange: {
    1: { Quality: 4, JobType: 0, Camp: 0, CostNum: 10 },
    2: { Quality: 5, JobType: 3, Camp: 0, CostNum: 10 },
  },
  Item: {
    ...smallWorld.Item,
    410006: { Type: 13, Quality: 4 },
    410030: { Type: 22, Quality: 5, HeroID: 10001 },
    410031: { Type: 24, Quality: 3 },
    410056: { Type: 23, Quality: 5 },
  },
};

/**
 * Looks the instance up on each call, so the helpers below hold no reference across newGame or
 * restart.
 */
const game = () => GameDataManager.Instance;
const roster = () => game().HeroData;
const copies = (heroID: number) => roster().GetHeroNumByID(heroID);
const own = (counts: Record<number, number>) => {
  for (const [heroID, count] of Object.entries(counts)) roster().AddHero(heroID, count);
};

// The cases count on this start: 98 yuanbao after a star, for instance, means 100 less a price of
// 2. The fixed seed makes the random draws the same in every run.
beforeEach(() => {
  newGame({}, tables);
  game().Token = 0;
  game().Yuanbao = 100;
  random.seed(7);
});
afterEach(() => random.replace());

describe('training', () => {
  // Level n costs 10 n tokens; the first star ends at level 20.
  it.each([
    ['takes exactly the price', 10, 1, undefined, Raised.Done, 2, 0],
    ['takes nothing when a token is missing', 9, 1, undefined, Raised.TooDear, 1, 9],
    ['takes the sum for several levels', 65, 1, 4, Raised.Done, 4, 5],
    ['gives no part of several levels', 59, 1, 4, Raised.TooDear, 1, 59],
    ['ends where the star ends', 999, 20, undefined, Raised.AtTop, 20, 999],
    ['leads nowhere beyond the star', 9999, 18, 21, Raised.AtTop, 18, 9999],
    ['never leads back', 9999, 5, 3, Raised.AtTop, 5, 9999],
  ])('%s', (_, tokens, from, to, outcome, level, left) => {
    own({ 10002: 1 });
    // Goes to the roster directly, which costs no tokens, so what is left at the end shows the
    // price of train alone.
    roster().UpgradeHeroLevel(10002, from);
    game().Token = tokens;
    const told = hear(GEvent.UpgradeHeroLevel);
    expect(train(10002, to)).toBe(outcome);
    expect([roster().GetHeroLevelByID(10002), game().Token.toNumber()]).toEqual([level, left]);
    // A refused training must stay silent too, as listeners would take the event for a gained
    // level.
    expect(told).toHaveLength(outcome === Raised.Done ? 1 : 0);
  });

  it('is not for heroes who have yet to join', () => {
    // These tokens would pay for many levels, so the refusal can only come from the missing hero.
    game().Token = 1000;
    expect([train(10002), game().Token.toNumber()]).toEqual([Raised.Stranger, 1000]);
  });

  it('knows how far the tokens lead', () => {
    own({ 10002: 1 });
    const reach = (tokens: number) => {
      game().Token = tokens;
      return reachableLevel(10002);
    };
    // The sums to reach levels 2, 3 and 4 are 10, 10 + 20 = 30 and 30 + 30 = 60. So 29 tokens
    // still stop at level 2, and any surplus stops at 20, where the first star ends.
    expect([0, 9, 10, 29, 30, 60, 99999].map(reach)).toEqual([1, 1, 2, 2, 3, 4, 20]);
  });

  it('is given back whole by a reset, once, and the stars stay', () => {
    own({ 10002: 3 });
    game().Token = 100;
    // Costs 10 + 20 + 30 + 40 = 100, all the tokens there are; the refund below must be the same
    // 100.
    train(10002, 5);
    addStar(10002);
    game().Yuanbao = 29;
    // 29 is one short of the fee of 30. The entries of the array are evaluated from left to right,
    // so the reset has run before the yuanbao and the level are read.
    expect([resetLevel(10002), game().Yuanbao, roster().GetHeroLevelByID(10002)]).toEqual([false, 29, 5]);
    game().Yuanbao = 90;
    expect(resetOffer(10002).refund.toNumber()).toBe(100);
    // The second call finds the hero at level 1 and fails before it pays. That is why 90 yuanbao
    // drop to 60 and not to 30, and the tokens come back once.
    expect([resetLevel(10002), resetLevel(10002)]).toEqual([true, false]);
    expect([game().Yuanbao, game().Token.toNumber(), roster().GetHeroLevelByID(10002)]).toEqual([60, 100, 1]);
    expect(roster().GetHeroStarByID(10002)).toBe(1102);
  });
});

describe('a star', () => {
  it('is paid with copies and yuanbao together', () => {
    own({ 10002: 3 });
    const told = hear(GEvent.UpgradeHeroStar, GEvent.UpgradeStarTask);
    expect(addStar(10002)).toBe(Raised.Done);
    // The price is 2 copies and 2 yuanbao. Three copies are the fewest that suffice, because one
    // has to stay.
    expect([copies(10002), game().Yuanbao, roster().GetHeroStarByID(10002)]).toEqual([1, 98, 1102]);
    expect(told).toEqual([['UpgradeHeroStar', 10002], ['UpgradeStarTask']]);
  });

  it.each([
    ['a copy is missing', { 10002: 2 }, 1101, 100, Raised.CopiesMissing],
    ['yuanbao are missing', { 10002: 3 }, 1101, 1, Raised.TooDear],
    ['it was the last one', { 10002: 9 }, 1103, 100, Raised.AtTop],
    ['nobody owns the hero', {}, 1101, 100, Raised.Stranger],
    // Two parts of the price need two copies each of the same heroes.
    ['the same copies would pay twice', { 10002: 4 }, 1102, 100, Raised.CopiesMissing],
  ])('takes nothing when %s', (_, counts, star, yuanbao, outcome) => {
    own(counts);
    // Climbs without paying, so the copies of the case are still complete when addStar is tried.
    while (roster().GetHeroStarByID(10002) < star) roster().UpgradeHeroStar(10002);
    // addStar looks at the yuanbao before the last star and the copies. The cases about those need
    // enough yuanbao, or they would end in TooDear.
    game().Yuanbao = yuanbao;
    // Kept as text, since a reference to the map could change along with the roster and then equal
    // itself.
    const before = JSON.stringify(roster().GetHeroMap());
    expect(addStar(10002)).toBe(outcome);
    expect([JSON.stringify(roster().GetHeroMap()), game().Yuanbao]).toEqual([before, yuanbao]);
  });

  it('is not sold for the copies that the one before has cost', () => {
    own({ 10002: 9, 10003: 9 });
    // Taken before the first star and used for both calls. The second fails although copies
    // abound, because arePaid compares the parts with the price of the star that is next by then.
    const price = roster().GetStarUpCosts(10002);
    expect([addStar(10002, price), addStar(10002, price)]).toEqual([Raised.Done, Raised.CopiesMissing]);
    expect([roster().GetHeroStarByID(10002), copies(10002)]).toEqual([1102, 7]);
  });

  it('takes no copies that were promised twice, or those of a hero who may not pay', () => {
    own({ 10002: 4, 10003: 3, 10004: 3 });
    roster().UpgradeHeroStar(10002);
    const [first, second] = roster().GetStarUpCosts(10002);
    const pay = (...ids: number[]) =>
      addStar(
        10002,
        [first, second].map((slot, place) => ({ ...slot, ItemID: ids[place], ItemNum: 2 })),
      );
    // The first offer asks 4 copies of a hero who can spare 3. The second has enough copies, but
    // 10004 is not among the payers for that part. The third gives 2 of 3 and 2 of 2 spare copies.
    expect([pay(10002, 10002), pay(10002, 10004), pay(10002, 10003)]).toEqual([
      Raised.CopiesMissing,
      Raised.CopiesMissing,
      Raised.Done,
    ]);
    // Only the third offer has cost anything: 4 - 2, 3 - 2, and 10004 untouched.
    expect([copies(10002), copies(10003), copies(10004)]).toEqual([2, 1, 3]);
  });
});

describe('copies for a wish', () => {
  it.each([
    ['humble heroes first', { 10002: 9, 10004: 9 }, { 10002: 4 }],
    ['then better ones', { 10002: 3, 10004: 9 }, { 10002: 2, 10004: 1 }],
    ['all of them when they are too few', { 10002: 2, 10003: 1, 10004: 2 }, { 10002: 1, 10004: 1 }],
  ])('are chosen by themselves: %s', (_, counts, chosen) => {
    own(counts);
    // The wish needs a weight of 10. Four rare copies make 12; two rare and one epic make 6 + 5 =
    // 11. In the last case only 3 + 5 = 8 can be spared, and 10003 is left out because his single
    // copy must stay.
    expect(copiesFor(10)).toEqual(chosen);
  });

  it('bring a hero who fits, and always leave one of each', () => {
    own({ 10002: 5 });
    const told = hear(GEvent.ExchangeSuccess);
    // 4 copies weigh 12 and cover the 10 asked. The hero comes back as a string ID.
    expect(exchange(1, { 10002: 4 })).toBe('10004');
    expect([copies(10002), copies(10004), told]).toEqual([1, 1, [['ExchangeSuccess', '10004']]]);
  });

  it.each([
    ['they weigh too little', 1, { 10002: 3 }],
    ['a hero would have to leave', 1, { 10002: 5 }],
    ['nobody fits', 2, { 10002: 4 }],
    ['nobody knows the wish', 9, { 10002: 4 }],
  ])('stay where they are when %s', (_, wish, given) => {
    own({ 10002: 5 });
    // Three copies weigh 9, just under 10, while giving all 5 would weigh enough but leave none.
    expect([exchange(wish, given), copies(10002)]).toEqual([null, 5]);
  });
});

describe('shards', () => {
  const hold = (itemID: number, count: number) => game().AddItem(ItemGoodsType.Item, count, itemID);
  const left = (...ids: number[]) => ids.map((id) => game().GetItemNum(id));

  it.each([
    ['pay for each hero', 410006, 25, 0, 2, [5, 0], 10004],
    ['call ten at once at most', 410006, 130, 0, 10, [30, 0], 10004],
    ['of any legend fill up those of one', 410030, 30, 50, 1, [0, 20], 10001],
    ['of any legend stay while the others do', 410030, 60, 50, 1, [0, 50], 10001],
    ['of one school call heroes of that school', 410031, 20, 50, 1, [0, 50], 10003],
  ])('%s', (_, itemID, count, anyLegend, calls, rest, heroID) => {
    hold(itemID, count);
    hold(410056, anyLegend);
    // An epic hero costs 10 shards, so 25 pay for two and 130 would pay for 13 but stop at ten. A
    // legend costs 60: 30 of his own need 30 more from the 50 general ones, leaving 20. The shards
    // of a school cost 20 for a hero.
    expect(callsLeft(itemID)).toBe(calls);
    expect(helpingShards(itemID, calls)?.amount ?? 0).toBe(anyLegend - rest[1]);
    // Asking for one hero too many gives none at all, not as many as possible. It must also take
    // no shards, or the next call would fail.
    expect(callHeroes(itemID, calls + 1)).toEqual([]);
    expect(callHeroes(itemID, calls)).toEqual(Array(calls).fill(String(heroID)));
    expect([left(itemID, 410056), copies(heroID)]).toEqual([rest, calls]);
  });
});

it('neither loses nor makes a token or a copy in a long and whimsical life', () => {
  const ids = [10001, 10002, 10003, 10004, 10005];
  const stars = smallWorld.HeroStar as Record<string, Record<string, number>>;
  own(Object.fromEntries(ids.map((id) => [id, 40])));
  game().Token = 50_000;
  game().Yuanbao = 5000;
  let yuanbao = 5000;
  // Five heroes with 40 copies each.
  let sum = 200;
  const pick = <Item>(list: readonly Item[]) => list[Math.floor(random.next() * list.length)];
  const count = () => ids.reduce((all, id) => all + copies(id), 0);
  // Tokens spent on levels count as still there, because a reset gives them back. The total
  // therefore stays at 50,000 whatever is trained or reset.
  const tokens = () =>
    ids.reduce((all, id) => all.plus(tokensBetween(1, roster().GetHeroLevelByID(id))), game().Token).toNumber();

  for (let step = 0; step < 600; step++) {
    const heroID = pick(ids);
    // Read before the deed: once the star is raised, the hero's row is already that of the next
    // star, with another price.
    const star = stars[roster().GetHeroStarByID(heroID)];
    const wayOfLife = pick(['train', 'train', 'hurry', 'reset', 'star', 'exchange', 'reload']);
    if (wayOfLife === 'train') train(heroID);
    if (wayOfLife === 'hurry') train(heroID, reachableLevel(heroID));
    if (wayOfLife === 'reset' && resetLevel(heroID)) yuanbao -= 30;
    if (wayOfLife === 'star' && addStar(heroID) === Raised.Done) {
      yuanbao -= star.CostNum;
      sum -= star.Cost1Num + (star.Cost2Num ?? 0);
    }
    if (wayOfLife === 'exchange') {
      const given = copiesFor(10);
      // One copy arrives and the given ones leave. A refused exchange returns null and must leave
      // the sum as it is.
      if (exchange(1, given)) sum += 1 - Object.values(given).reduce((all, one) => all + one, 0);
    }
    if (wayOfLife === 'reload') restart(tables);
    expect([tokens(), game().Yuanbao, count()]).toEqual([50_000, yuanbao, sum]);
    expect(roster().GetHeroLevelByID(heroID)).toBeLessThanOrEqual(topLevelOf(heroID));
  }
  // No hero may have given away his last copy on the way.
  expect(roster().GetHeroIDListByState(UIHeroState.Activated)).toHaveLength(ids.length);
  // Without this the test would also pass if every deed had been refused and nothing was ever
  // spent.
  expect([yuanbao < 5000, sum < 200]).toEqual([true, true]);
});
