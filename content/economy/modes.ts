/**
 * The difficulty and the rewards of the side modes, as few numbers. Fights that can be won every day pay little; what
 * is won only once pays treasure. To change the pace: change a value, let the simulated players travel, compare.
 */
import type { FoeRank } from '../story';
import { evenlyBetween, heroLevel, tokenRate } from './growth';

export const modes = {
  /**
   * After stage `denseFrom` the levels of the stages rise `dense` times as slowly, and each stage pays so much less. The
   * gold of several comes at once then, as single coins of it would be no prize any more.
   */
  escort: { stages: 400, denseFrom: 150, dense: 3.7, gold: { every: 5, yuanbao: 8 } },
  /**
   * One chapter for every town from the one that opens the journey. After chapter `denseFrom`, when players stay for days
   * in each town, a chapter is only a part of a town harder than the one before, and a smaller one at the end of the
   * road. The last stage of a chapter stands `below` levels under the town's heroes. To join it, a hero needs the power of
   * a level that rises a little more quickly (`asks`): a player who comes every day just has it with nine heroes. Each
   * chapter pays more yuanbao than the one before, and shards of a hero who can't be drawn yet.
   */
  wulin: {
    chapters: 55,
    denseFrom: 15,
    dense: 0.5,
    stages: 6,
    foes: 5,
    below: 3,
    step: 3,
    asks: { share: 1.2, less: 14 },
    tokenMinutes: 4,
    yuanbao: 10,
    more: 0.5,
    behindTheRoad: 0.12,
  },
  /**
   * Each school has chapters of its own, in which its heroes meet three foes. Some chapters have the level of these
   * towns, those between lie evenly. The first ones are easy. Then they rise so quickly that the heroes of a player who
   * comes whenever the gate is open keep up with two chapters a day, and fall in the third.
   */
  challenge: {
    chapters: 80,
    level: { chapters: [1, 12, 20, 41, 80], towns: [12, 23, 28.4, 38.7, 50] },
    stages: 5,
    foes: 3,
    below: 6,
    step: 2.4,
    points: 8,
    chapterPoints: 26,
    /** Points that each chapter pays above the one before, and shards of the school; every other pays a key instead. */
    more: 1,
    shards: 6,
    keyEach: 2,
  },
  /**
   * Levels of the rivals in the first rank and in the last. They rise quickly at first, as the player's heroes do, so
   * that he climbs as steadily in the last towns as in the first. Each rank pays more for a victory and more when
   * it is new, from badge `goldenFrom` on with a golden key.
   */
  arena: {
    ranks: 45,
    level: [32, 192],
    bend: 0.75,
    spread: 4,
    yuanbao: { first: 1, more: 0.16 },
    newRank: { first: 5, more: 0.5, goldenFrom: 5 },
  },
  /** After so many towns the daily tasks and their chest pay twice as much gold as in the first. */
  daily: { goldTowns: 25 },
  /**
   * Silver eggs of a day: `free` ones cost nothing, but each is followed by a rest that is longer than a visit; the
   * others cost a video.
   */
  egg: { free: 5, byVideo: 2, restMinutes: 55, gold: 40 },
  /**
   * What an expedition of one hour brings, as [anywhere, at a site that is known for it]: minutes of tokens, minutes of
   * coins, or yuanbao. A longer one brings more, but less for each hour: short ones are for players who often look in,
   * long ones for the night. `shards` are draws an hour. The towns in `teams` each open another team.
   */
  explore: {
    tokens: [1, 6],
    coins: [1, 6],
    yuanbao: [0, 3],
    shards: 0.8,
    longer: 0.8,
    teams: [14, 18, 24, 30],
  },
};

const { escort, wulin, challenge, arena, egg, explore } = modes;

/** Levels of a foe of each rank, beside the level of its stage. */
export const above: Record<FoeRank, number> = { small: -2, strong: 0, boss: 6 };

/** The ranks of the foes in stage 1, 2 … of a chapter: more and more strong ones, and a boss in the last stage. */
export function ranksIn(stage: number, stages: number, count: number): FoeRank[] {
  const strong = Math.floor((stage / stages) * count);
  return Array.from({ length: count }, (_, place) => {
    if (stage === stages && place === 0) return 'boss';
    return place < strong ? 'strong' : 'small';
  });
}

/** How many stages of the escort road, at this place, bring as much as one of the first part. */
export const closeness = (stage: number): number => (stage > escort.denseFrom ? escort.dense : 1);

/** The difficulty of an escort stage, counted in stages of the first part. */
export const way = (stage: number): number =>
  Math.min(stage, escort.denseFrom) + Math.max(0, stage - escort.denseFrom) / escort.dense;

/**
 * The town whose level a chapter of the Wulin journey has. Chapters after the last town have a part of a town more
 * each.
 */
export const wulinTown = (firstTown: number, chapter: number, lastTown: number): number => {
  const town = firstTown + Math.min(chapter, wulin.denseFrom) + wulin.dense * Math.max(0, chapter - wulin.denseFrom);
  return town <= lastTown ? town : lastTown + (wulin.behindTheRoad / wulin.dense) * (town - lastTown);
};

/** Level of a stage of the Wulin journey in the chapter that belongs to a town. */
export const wulinLevel = (town: number, stage: number): number =>
  Math.round(heroLevel(town) - wulin.below - wulin.step * (wulin.stages - stage));

/** Level of a hero without stars who may just join the chapter of a town. */
export const wulinAsks = (town: number): number => Math.round(wulin.asks.share * heroLevel(town) - wulin.asks.less);

/** Tokens for such a stage. It can be won again every day. */
export const wulinTokens = (town: number): number => wulin.tokenMinutes * tokenRate(town);

/** The town whose level a chapter of a challenge has; its fraction is the part of the way to the next town. */
export const challengeTown = (chapter: number): number =>
  evenlyBetween(challenge.level.chapters, challenge.level.towns, chapter);

/** Level of a challenge's stage. Stages are counted from 1. */
export const challengeLevel = (town: number, stage: number): number =>
  Math.round(heroLevel(town) - challenge.below - challenge.step * (challenge.stages - stage));

/** Level of rival 0 to 3 of an arena rank, which is counted from 0. */
export function arenaLevel(rank: number, rival: number): number {
  const [first, last] = arena.level;
  const level = first + (last - first) * (rank / (arena.ranks - 1)) ** arena.bend;
  return Math.round(level + arena.spread * (rival - 1.5));
}

const times = (count: number, value: number): number[] => Array.from({ length: count }, () => value);

/** The settings of the eggs. */
export const eggSettings = {
  SilverEggTime: egg.free + egg.byVideo,
  SilverEggCost: [...times(egg.free, 0), ...times(egg.byVideo, 1)].join(';'),
  SilverCDOpen: [...times(egg.free, 1), ...times(egg.byVideo, 0)].join(';'),
  SilverCD: 60 * egg.restMinutes,
  GoldEggCost: egg.gold,
};

export type Find = 'tokens' | 'coins' | 'yuanbao';

/** What an expedition of so many hours may bring, each as "least;greatest". */
export function expeditionFinds(hours: number, knownFor: Find): Record<Find, string> {
  const about = (find: Find) => {
    const [anywhere, here] = explore[find];
    const count = Math.floor((find === knownFor ? here : anywhere) * hours ** explore.longer);
    return `${count};${count && count + 1}`;
  };
  return { tokens: about('tokens'), coins: about('coins'), yuanbao: about('yuanbao') };
}

/** How many times an expedition draws for a shard. A draw may bring none. */
export const shardDraws = (hours: number): number => 1 + Math.round(explore.shards * hours ** explore.longer);
