import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { allLessons, openFor, type Player } from './player';

const tables = buildPackage();
const { Extra, arena, fight, jianghu } = textTable('zh');
/** The town that opens the last side mode. */
const TOWN = 17;
/** Too few heroes for some of the modes. */
const ONE_OF_EACH_SCHOOL = ['10001', '10003', '10007'];
/** Seconds after which every fight is over. */
const LONG_FIGHT = 60;

const [townID] = Object.entries(tables.Level).find(([, { Index }]) => Index === TOWN)!;
const [chapterID] = Object.entries(tables.Chapter).find(([, { EndID }]) => Number(townID) <= EndID)!;

/** A player who has reached that town, with all lessons and scenes behind him. */
const traveller = (heroes: readonly string[], level: number) => ({
  Role: { Coin: '1000', critCoinCd: 6000 },
  Chapter: { ChapterID: chapterID, ChapterList: { [chapterID]: { ItemID: chapterID, LevelID: townID } } },
  Plot: { DataList: Object.fromEntries(Object.keys(tables.PlotGroup).map((id) => [id, true])) },
  Guide: allLessons,
  Hero: {
    DataList: Object.fromEntries(heroes.map((id) => [id, { HeroID: id, HeroNum: 1, HeroState: 1, HeroLevel: level }])),
  },
  Fight: { UnlockFightPosList: [true, true, true, true, true] },
});

/** The number of a challenge gate that is open today, by weekday from Sunday on. */
const gate = [1, 2, 1, 3, 2, 1, 3][new Date().getDay()];
const gateName = [jianghu.InternalChallenge, jianghu.ExternalChallenge, jianghu.PosionChallenge][gate - 1];
const prizeOf = (chapter: { ChapterReward1Num: string | number }) => `+${chapter.ChapterReward1Num}`;

const firstChapter = tables.PVE5TiaoZhanFuBen[3800 + gate].StartID;

/**
 * The buttons that lead from the page of the jianghu into a fight of each mode, with the chapters of the two gauntlets.
 */
const waysTo = (journey: number, challenge: number) => ({
  escort: [Extra.nextLevel, Extra.fight],
  arena: [arena.title, Extra.challenge],
  wulin: [Extra.youlijianghu, prizeOf(tables.Chapter2WuLin[journey]), fight.oneKey],
  challenge: [Extra.mijing, gateName, prizeOf(tables.Chapter3TiaoZhan[challenge]), fight.oneKey],
});
const WAYS = waysTo(3601, firstChapter);
type Mode = keyof typeof WAYS;
const MODES = Object.keys(WAYS) as Mode[];
/** Modes on the lower half of the page. */
const BELOW: readonly Mode[] = ['arena', 'challenge'];

interface KeptArena {
  RemainChallengeCount: number;
  WinStreakTimes: number;
  ArenaPoints: number;
}
interface KeptWulin {
  WulinLevel: number;
  WulinHeros: object;
  WulinEnemys: object;
}
interface KeptChallenge {
  ChallengePoint: number;
  ChallengeLevel: Record<number, number>;
  ChallengeHeros: Record<number, object>;
  ChallengeEnemys: Record<number, object>;
}

/** What is saved of each mode: how far the player has come, and whether heroes and foes keep their wounds. */
const kept: Record<Mode, (player: Player) => Promise<unknown[]>> = {
  escort: async (player) => [(await player.kept<{ LevelID: number }>('Hubiao')).LevelID],
  arena: async (player) => {
    const { RemainChallengeCount, WinStreakTimes, ArenaPoints } = await player.kept<KeptArena>('Arena');
    return [RemainChallengeCount, WinStreakTimes, ArenaPoints];
  },
  wulin: async (player) => {
    const { WulinLevel, WulinHeros, WulinEnemys } = await player.kept<KeptWulin>('Duplicate');
    return [WulinLevel, hasAny(WulinHeros), hasAny(WulinEnemys)];
  },
  challenge: async (player) => {
    const record = await player.kept<KeptChallenge>('Challenge');
    const { ChallengePoint, ChallengeLevel, ChallengeHeros, ChallengeEnemys } = record;
    return [ChallengePoint, ChallengeLevel[gate], hasAny(ChallengeHeros[gate]), hasAny(ChallengeEnemys[gate])];
  },
};
const hasAny = (map: object) => Object.keys(map).length > 0;

let game: GameBrowser;
beforeAll(async () => {
  game = await GameBrowser.open();
});
afterAll(() => game.close());

async function arrive(records: object) {
  const { player, errors } = await openFor(game, records);
  await player.enter();
  // The calendar of gifts opens by itself.
  await player.touch('close');
  return { player, errors, leave: () => player.page.context().close() };
}

/** Goes from the page of the jianghu into a fight. */
async function begin(player: Player, mode: Mode, ways = WAYS): Promise<void> {
  await player.touch(Extra.jianghu);
  await player.sees(Extra.nextLevel);
  if (BELOW.includes(mode)) await player.pushes(500);
  for (const step of ways[mode]) await player.touch(step);
  await player.touch(fight.start);
  await player.waits(1);
}

async function giveUp(player: Player): Promise<void> {
  await player.touch('home');
  await player.touch(Extra.confirm);
}

it('pays for every fight that is won, and goes on from there after a reload', async () => {
  const { player, errors, leave } = await arrive(traveller(Object.keys(tables.Hero), 200));
  const { WinReward1Num } = tables.PVPRank[830001];
  const { LevelReward1Num } = tables.PVE5TiaoZhan[tables.Chapter3TiaoZhan[3811].StartID];
  const due: Record<Mode, unknown[]> = {
    escort: [34002],
    arena: [2, 1, WinReward1Num],
    wulin: [1, true, false],
    challenge: [LevelReward1Num, 1, true, false],
  };
  for (const mode of MODES) {
    await begin(player, mode);
    await player.waits(LONG_FIGHT);
    expect([mode, ...(await kept[mode](player))]).toEqual([mode, ...due[mode]]);
    await player.touch(Extra.allright);
    // After a victory the gauntlets open their next stage.
    if (mode === 'wulin' || mode === 'challenge') await giveUp(player);
    if (mode !== 'escort') await player.touch('disc_close');
  }
  await player.reload();
  for (const mode of MODES) expect([mode, ...(await kept[mode](player))]).toEqual([mode, ...due[mode]]);
  expect(errors).toEqual([]);
  await leave();
});

it('takes back nothing and gives nothing for fights that are left, lost or cut off by a reload', async () => {
  const rank = 830040;
  const points = 100_000;
  /** Of the journey's first chapter; the later ones ask for more than these heroes have. */
  const lastStage = 5;
  const { player, errors, leave } = await arrive({
    ...traveller(ONE_OF_EACH_SCHOOL, 26),
    Hubiao: { LevelID: 34200 },
    Arena: { ArenaRank: rank, ArenaPoints: points },
    Duplicate: { WulinLevel: lastStage },
    Challenge: { ChallengeChapterID: { [gate]: firstChapter + 20 } },
  });
  const farAway = waysTo(3601, firstChapter + 20);
  const start: Record<Mode, unknown[]> = {
    escort: [34200],
    arena: [3, 0, points],
    wulin: [lastStage, false, false],
    challenge: [0, 0, false, false],
  };
  const due = structuredClone(start);
  const check = async (mode: Mode, when: string) =>
    expect([mode, when, ...(await kept[mode](player))]).toEqual([mode, when, ...due[mode]]);
  for (const mode of MODES) {
    await begin(player, mode, farAway);
    await giveUp(player);
    if (mode !== 'escort') await player.touch('disc_close');
    // In the arena a fight that was left counts as one of the day's three.
    if (mode === 'arena') due.arena[0] = 2;
    await check(mode, 'left');

    await begin(player, mode, farAway);
    await player.reload();
    await player.touch('close');
    if (mode === 'arena') due.arena[0] = 1;
    await check(mode, 'cut off');

    await begin(player, mode, farAway);
    await player.waits(LONG_FIGHT);
    if (mode === 'arena') due.arena = [0, 0, points + Number(tables.PVPRank[rank].LoseReward1Num)];
    // The gauntlet remembers who has fallen and who has won.
    if (mode === 'wulin') due.wulin = [lastStage, true, true];
    if (mode === 'challenge') due.challenge = [0, 0, true, true];
    await check(mode, 'lost');
    await player.touch(Extra.allright);
    if (mode === 'wulin' || mode === 'challenge') {
      // The doctor comes to those who have fallen.
      await player.touch('close');
      await giveUp(player);
    }
    if (mode !== 'escort') await player.touch('disc_close');
  }
  expect(errors).toEqual([]);
  await leave();
});
