/**
 * What the side modes ask and pay, as few numbers. Fights there fill the time and pay little; what a player does every
 * day pays work, and only what is won once pays treasure. Change a value, let the simulated players travel, decide.
 */
import type { FoeRank } from '../story';
import { heroLevel, tokenRate } from './growth';

export const modes = {
  /** Behind this stage the escort's stages lie so many times as close, and each pays its part. */
  escort: { stages: 400, denseFrom: 150, dense: 3.3 },
  /**
   * A chapter for every town from the one that opens the journey, and some for whoever has come to the end of the road:
   * each is harder by that part of a town. Its last stage stands so many levels below the town's heroes. Each chapter pays
   * more yuanbao than the one before, and the shards of somebody who can't be drawn yet.
   */
  wulin: {
    chapters: 41,
    stages: 6,
    foes: 5,
    below: 3,
    step: 3,
    tokenMinutes: 4,
    yuanbao: 10,
    more: 0.5,
    behindTheRoad: 0.12,
  },
  /**
   * Each school has chapters of its own, and its heroes meet three foes. Towns take longer and longer: behind some chapter
   * the others lie closer, so that there is a fight on every day of the last towns.
   */
  challenge: {
    chapters: 80,
    townsEach: 0.5,
    denseFrom: 38,
    dense: 1.9,
    stages: 10,
    foes: 3,
    below: 14,
    step: 1.2,
    points: 2,
    chapterPoints: 12,
    /** Points that each chapter pays above the one before, and shards of the school; every fifth pays a key instead. */
    more: 0.4,
    shards: 2,
    keyEach: 5,
  },
  /**
   * Levels of the rivals in the first rank and in the last. They rise as the heroes of a player do, quickly at first, so
   * that he climbs as steadily in the last towns as in the first. A new rank pays more each time, and from some badge on a
   * golden key.
   */
  arena: {
    ranks: 45,
    level: [40, 188],
    bend: 0.62,
    spread: 4,
    yuanbao: 1,
    newRank: { first: 5, more: 0.5, goldenFrom: 5 },
  },
  /** Silver eggs of a day: some cost nothing, with a rest after each that is longer than a visit, and some a video. */
  egg: { free: 5, byVideo: 2, restMinutes: 55, gold: 40 },
  /**
   * Minutes of tokens and of coins, or yuanbao, that a way of one hour brings: anywhere, and where a site is known for it.
   * A longer way brings more, but less for each of its hours: short ones are for players who often look in, long ones for
   * the night. Shards come one by one, so many draws an hour. The towns bring another team.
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

/** Levels that a foe of each rank stands above its stage. */
export const above: Record<FoeRank, number> = { small: -2, strong: 0, boss: 6 };

/** Who stands in stage 1, 2 … of a chapter: ever more strong ones, and a boss in the last. */
export function ranksIn(stage: number, stages: number, count: number): FoeRank[] {
  const strong = Math.floor((stage / stages) * count);
  return Array.from({ length: count }, (_, place) => {
    if (stage === stages && place === 0) return 'boss';
    return place < strong ? 'strong' : 'small';
  });
}

/** How many times closer than at first the stages of the escort road lie there. */
export const closeness = (stage: number): number => (stage > escort.denseFrom ? escort.dense : 1);

/** How far along the escort road a stage lies. */
export const way = (stage: number): number =>
  Math.min(stage, escort.denseFrom) + Math.max(0, stage - escort.denseFrom) / escort.dense;

/** The town to which a chapter of the Wulin journey belongs; the last ones lie behind the road. */
export const wulinTown = (firstTown: number, chapter: number, lastTown: number): number => {
  const town = firstTown + chapter;
  return town <= lastTown ? town : lastTown + wulin.behindTheRoad * (town - lastTown);
};

/** Level of a stage of the Wulin journey in the chapter that belongs to a town. */
export const wulinLevel = (town: number, stage: number): number =>
  Math.round(heroLevel(town) - wulin.below - wulin.step * (wulin.stages - stage));

/** Tokens for such a stage. It can be won again every day. */
export const wulinTokens = (town: number): number => wulin.tokenMinutes * tokenRate(town);

/** The town to which a chapter of a challenge belongs, with the part of the way to the next one. */
export function challengeTown(firstTown: number, chapter: number): number {
  const { denseFrom, dense, townsEach } = challenge;
  return firstTown + townsEach * (Math.min(chapter - 1, denseFrom) + Math.max(0, chapter - 1 - denseFrom) / dense);
}

/** Level of a stage there. Chapters and stages are counted from 1. */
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

/** What so many hours at an old tomb may bring, as least and greatest counts. */
export function expeditionFinds(hours: number, knownFor: Find): Record<Find, string> {
  const about = (find: Find) => {
    const [anywhere, here] = explore[find];
    const count = Math.floor((find === knownFor ? here : anywhere) * hours ** explore.longer);
    return `${count};${count && count + 1}`;
  };
  return { tokens: about('tokens'), coins: about('coins'), yuanbao: about('yuanbao') };
}

/** How often somebody finds a shard there, or nothing. */
export const shardDraws = (hours: number): number => 1 + Math.round(explore.shards * hours ** explore.longer);
