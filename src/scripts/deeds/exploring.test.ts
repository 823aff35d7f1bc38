import { ConfigType } from '@content/ConfigType';
import { ItemGoodsType } from '@content/kinds/goods';
import { HeroQuality, HeroSearchAttribute } from '@content/kinds/heroes';
import { buildPackage } from '@content/package';
import { random, storage } from '@engine';
import { ConfigManager, type ConfigPackage } from '@game/Common/ConfigManager';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { LevelManager } from '@game/Managers/LevelManager';
import { ExploreItemState } from '@game/rules/FightUtils';
import { type DeviceStore, hear, newGame, restart, setClock, stored } from '@game/testing/newGame';
import { beforeEach, describe, expect, it } from 'vitest';
import {
  callHome,
  callsHomeLeft,
  findsOf,
  prospectsOf,
  scouts,
  sendTeam,
  sites,
  stateOf,
  takeFinds,
  talentOf,
  talentsOf,
  timeFor,
} from './exploring';
import { hasNews } from './jianghu';
import { minutesOf } from './presents';

const tables = buildPackage() as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;
const record = () => game().ExploreData;
const { Lock, Unlock, Exploring, Receive } = ExploreItemState;

/** Sites one hour away, and two. */
const [WELL, LIGHTHOUSE] = ['37001', '37002'];

function standIn(town: number): void {
  game().ChapterData.GetCurrentChapter().LevelID = String(LevelManager.Instance.TransformLevelIndexToID(town));
}

/** Heroes with that talent, the best first. */
const goodAt = (kind: HeroSearchAttribute, count: number): string[] =>
  Object.entries(ConfigManager.Instance.GetConfigSheetByType(ConfigType.Hero)!)
    .filter(([, row]) => row.SearchAttribute === kind)
    .slice(0, count)
    .map(([id]) => id);

const isLegend = (heroID: string): boolean =>
  ConfigManager.Instance.GetConfigByType(ConfigType.Hero, heroID)!.Quality === HeroQuality.Legend;

/** Gives the player these heroes. */
function hire(heroIDs: string[]): string[] {
  for (const id of heroIDs) game().HeroData.AddHero(id);
  return heroIDs;
}

/** Moves the device's clock and runs a second of the game. */
function playAt(time: string): void {
  setClock(time);
  game().ElapseUpdateSeconds(1);
}

let device: DeviceStore;
beforeEach(() => {
  setClock('2026-05-01T12:00');
  device = newGame({}, tables);
  random.seed(3);
  standIn(16);
});

describe('sites and teams', () => {
  it('open one after the other', () => {
    const open = () => [
      sites().filter((site) => stateOf(site) === Unlock).length,
      record().AllQueueNum,
      record().SpareQueueNum,
    ];
    const seen = [11, 12, 14, 40].map((town) => {
      standIn(town);
      return open();
    });
    expect(seen).toEqual([
      [0, 0, 0],
      [1, 1, 1],
      [2, 2, 2],
      [8, 5, 5],
    ]);
  });

  it('refuse heroes who have no place, are away, are not won or come twice', () => {
    const [one, two, three, four] = hire(goodAt(HeroSearchAttribute.Token, 4));
    const [stranger] = goodAt(HeroSearchAttribute.Time, 1);
    const refused = [[], [one, two, three, four], [one, one], [one, stranger]];
    expect(refused.map((team) => sendTeam(WELL, team))).toEqual([false, false, false, false]);
    expect(sendTeam('37008', [one])).toBe(false);
    expect(sendTeam(WELL, [one, two])).toBe(true);
    expect(sendTeam(WELL, [three])).toBe(false);
    expect(sendTeam(LIGHTHOUSE, [two, three])).toBe(false);
    expect(sendTeam(LIGHTHOUSE, [three])).toBe(true);
    expect(sendTeam('37003', [four])).toBe(false);
    expect([record().CurrDuilieNum, record().SpareQueueNum]).toEqual([2, 0]);
    expect(scouts().map(({ heroID, isAway }) => [heroID, isAway])).toEqual([
      [four, false],
      ...[one, two, three].map((id) => [id, true]),
    ]);
    expect(scouts(HeroQuality.Legend).map(({ heroID }) => heroID)).toEqual([four, one, two, three].filter(isLegend));
  });

  it('have news while a team can go, or is back', () => {
    const news = () => hasNews('explore');
    expect(news()).toBe(false);
    const [hero] = hire(goodAt(HeroSearchAttribute.Token, 1));
    expect(news()).toBe(true);
    sendTeam(WELL, [hero]);
    expect(news()).toBe(false);
    const heard = hear(GEvent.UpdateRedPoints);
    playAt('2026-05-01T13:00');
    expect([news(), heard.length]).toEqual([true, 1]);
  });
});

describe('the way', () => {
  const left = () => record().GetExploreDataByID(WELL)!.ExploreCD;
  beforeEach(() => {
    sendTeam(WELL, hire(goodAt(HeroSearchAttribute.Token, 2)));
  });

  it('is as long as the clock says, whether the game runs, sleeps or is closed', () => {
    const heard = hear(GEvent.UpdateExploreCD);
    playAt('2026-05-01T12:00:10');
    expect([left(), heard]).toEqual([3590, [['UpdateExploreCD', WELL]]]);
    // The page slept, and then it was closed.
    playAt('2026-05-01T12:20');
    expect(left()).toBe(2400);
    setClock('2026-05-01T12:59');
    restart(tables);
    expect([left(), stateOf(WELL)]).toEqual([60, Exploring]);
    playAt('2026-05-01T13:00');
    expect([left(), stateOf(WELL), record().GetExploreRewardNum()]).toEqual([0, Receive, 1]);
    const after = hear(GEvent.UpdateExploreCD);
    playAt('2026-05-01T13:01');
    expect(after).toEqual([]);
  });

  it.each([false, true])('never gets longer when the clock is set back (after a reload: %s)', (isReloaded) => {
    playAt('2026-05-01T12:40');
    game().SaveAll();
    setClock('2026-04-01T12:00');
    if (isReloaded) restart(tables);
    playAt('2026-04-01T12:00');
    expect(left()).toBe(1200);
    playAt('2026-04-01T12:20');
    expect(stateOf(WELL)).toBe(Receive);
  });

  it('is shorter with quick heroes, and nothing is left of it with quick ones enough', () => {
    const quick = hire(goodAt(HeroSearchAttribute.Time, 3));
    expect(timeFor(LIGHTHOUSE, [])).toBe(7200);
    const { [HeroSearchAttribute.Time]: percent } = talentsOf(quick);
    expect(percent).toBe(quick.reduce((sum, id) => sum + talentOf(id).percent, 0));
    expect(timeFor(LIGHTHOUSE, quick)).toBe(60 * Math.floor(1.2 * (100 - percent)));
    expect(timeFor(LIGHTHOUSE, Array(60).fill(quick[0]))).toBe(0);
  });

  it('ends with a video, as often a day as the VIP level allows', () => {
    const times = callsHomeLeft();
    expect(times).toBeGreaterThan(0);
    for (let time = 0; time < times; time++) {
      expect([callHome(WELL), callHome(WELL), stateOf(WELL)]).toEqual([true, false, Receive]);
      takeFinds(WELL);
      sendTeam(WELL, goodAt(HeroSearchAttribute.Token, 1));
    }
    expect([callsHomeLeft(), callHome(WELL), stateOf(WELL)]).toEqual([0, false, Exploring]);
    setClock('2026-05-02T00:00:01');
    game().CheckNewDay();
    expect(callsHomeLeft()).toBe(times);
  });
});

describe('the finds', () => {
  const purse = () => [game().Token.toNumber(), game().Coin.toNumber(), game().Yuanbao];

  it('are drawn when a team sets out, and given once', () => {
    const [one, two] = hire(goodAt(HeroSearchAttribute.Token, 2));
    const minute = minutesOf(ItemGoodsType.token, 1).amount;
    sendTeam(WELL, [one, two]);
    expect([takeFinds(WELL), purse()]).toEqual([null, purse()]);
    playAt('2026-05-01T13:00');
    const expected = findsOf(WELL);
    const drawn = record().GetExploreDataByID(WELL)!.rewardList['420024'];
    expect([6, 7].map((minutes) => minutes * Number(minute))).toContain(drawn);
    restart(tables);
    expect(findsOf(WELL)).toEqual(expected);

    const before = purse();
    expect([takeFinds(WELL), takeFinds(WELL)]).toEqual([expected, null]);
    const { [HeroSearchAttribute.Token]: percent } = talentsOf([one, two]);
    expect(purse()[0] - before[0]).toBe(drawn + Math.floor((drawn * percent) / 100));
    expect(purse()[1]).toBeGreaterThan(before[1]);
    expect([stateOf(WELL), record().CurrDuilieNum, record().GetExploreHeroIDsByID(WELL)]).toEqual([Unlock, 0, []]);
  });

  it('are neither lost nor doubled when the page dies while they are taken', () => {
    sendTeam(WELL, hire(goodAt(HeroSearchAttribute.Token, 2)));
    playAt('2026-05-01T13:00');
    game().SaveAll();
    game().flush();
    const tokens = game().Token.toNumber();
    const found = Number(findsOf(WELL).find(({ kind }) => kind === ItemGoodsType.token)!.amount);
    const texts = Array.from({ length: device.length }, (_, index) => device.key(index)!).map((key) => [
      key,
      device.getItem(key)!,
    ]);
    for (let writes = 0; writes < 12; writes++) {
      device = newGame(Object.fromEntries(texts), tables);
      takeFinds(WELL);
      device.writesLeft = writes;
      game().flush();
      device.writesLeft = Infinity;
      storage.replace(device);
      restart(tables);
      const isTaken = stateOf(WELL) === Unlock;
      expect(game().Token.toNumber(), `after ${writes} writes`).toBe(isTaken ? tokens + found : tokens);
    }
  });

  it('are told before, as wide as they can be', () => {
    const told = prospectsOf(LIGHTHOUSE).map(({ id, least, most }) => [id, least.toNumber(), most.toNumber()]);
    const minute = (kind: ItemGoodsType.Coin | ItemGoodsType.token) => Number(minutesOf(kind, 1).amount);
    expect(told).toEqual([
      // The lighthouse always has coins.
      [410001, Math.floor(10 * minute(ItemGoodsType.Coin)), Math.floor(11 * minute(ItemGoodsType.Coin))],
      [410002, minute(ItemGoodsType.token), 2 * minute(ItemGoodsType.token)],
      [undefined, 0, 2],
    ]);
    // A team that has set out has already drawn its finds, so only those are shown.
    sendTeam(LIGHTHOUSE, hire(goodAt(HeroSearchAttribute.Token, 3)));
    const drawn = Object.keys(record().GetExploreDataByID(LIGHTHOUSE)!.rewardList);
    expect(prospectsOf(LIGHTHOUSE).filter(({ id }) => id)).toHaveLength(drawn.length);
    expect(prospectsOf(LIGHTHOUSE)[1].most.toNumber()).toBeGreaterThan(told[1][2]!);
  });

  it('are more shards with heroes who have an eye for them', () => {
    const searchers = hire(goodAt(HeroSearchAttribute.HeroFragmentObb, 5));
    for (const id of searchers) game().HeroData.UpgradeHeroLevel(id, 130);
    standIn(40);
    const most = () => prospectsOf('37008').at(-1)!.most.toNumber();
    const alone = most();
    sendTeam('37008', searchers);
    const { [HeroSearchAttribute.HeroFragmentObb]: percent } = talentsOf(searchers);
    expect(most()).toBe(Math.floor((alone * (100 + percent)) / 100));
    expect(most()).toBeGreaterThan(1.5 * alone);
  });
});

it('is kept under the names that saved games have', () => {
  const [hero] = hire(goodAt(HeroSearchAttribute.Token, 1));
  sendTeam(WELL, [hero]);
  expect(stored('Explore')).toMatchObject({
    ExploreList: {
      [WELL]: { ExploreTimer: expect.any(Number), ExploreCD: 3600, ExploreAllCD: 3600, IsReceive: false },
    },
    ExploreHero: { [hero]: { IsExploreing: true, ExploreID: WELL } },
    DuilieNum: 1,
    ExploreADNum: 0,
  });
});

it('stays playable with a damaged record', () => {
  newGame(
    {
      Explore: {
        ExploreList: { [WELL]: { ExploreCD: 'x', rewardList: 7, HeroFragmentData: null }, 37002: 'gone' },
        ExploreHero: {
          10001: { IsExploreing: true, ExploreID: 37002 },
          10002: { IsExploreing: true, ExploreID: 37001 },
        },
        DuilieNum: 99,
      },
    },
    tables,
  );
  standIn(16);
  expect([stateOf(WELL), stateOf(LIGHTHOUSE), record().CurrDuilieNum]).toEqual([Receive, Unlock, 1]);
  expect(record().GetExploreHeroDataByID('10001')!.IsExploreing).toBe(false);
  expect([takeFinds(WELL), stateOf(WELL), record().SpareQueueNum]).toEqual([[], Unlock, 2]);
  expect(stateOf('37008')).toBe(Lock);
});
