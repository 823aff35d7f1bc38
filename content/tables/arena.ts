/** The arena: its forty-five ranks and their rivals. */
import { arenaLevel, modes } from '../economy/modes';
import { ARENA_POINT, GOLD_KEY, SILVER_KEY, YUANBAO } from '../goods';
import { arenaNames, known, type Quality } from '../story';
import tierNames from '../texts/ArenaRankLevel';
import { LANGUAGE_CODES } from '../texts/language';
import { compose, type Words, wordsFor } from '../words';
import { numbers, type Table, tableOf, type Written } from '../written';
import { Hero } from './heroes';

const tiers = Object.values(tierNames).map(wordsFor);
const steps = ['V', 'IV', 'III', 'II', 'I'];
const rankName: Words = ['{0}{1}', '{0}{1}', '{0} {1}', '{0}{1}', '{0} {1}'];

const { yuanbao, newRank, ranks: RANKS } = modes.arena;
const OPPONENTS_PER_RANK = 4;
const opponentId = (rank: number, index: number) => 84001 + rank * OPPONENTS_PER_RANK + index;

/** Opponents of this rank and of the next one, so that new ones keep coming. */
const opponentsOf = (rank: number) =>
  [rank, Math.min(RANKS - 1, rank + 1)].flatMap((from) =>
    numbers(OPPONENTS_PER_RANK, 0).map((index) => opponentId(from, index)),
  );

/** Every rank pays more than the one before, and a new badge brings keys: silver ones at first, then a golden one. */
function rankPrize(rank: number) {
  const tier = Math.floor(rank / steps.length);
  if (tier === 0 || rank % steps.length > 0) {
    return { RankTeasureID: YUANBAO, RankTeasureNum: Math.floor(newRank.first + newRank.more * rank) };
  }
  const isGolden = tier >= newRank.goldenFrom;
  return { RankTeasureID: isGolden ? GOLD_KEY : SILVER_KEY, RankTeasureNum: isGolden ? 1 : 1 + tier };
}

export const PVPRank: Table<'PVPRank'> = tableOf(numbers(RANKS, 830001), (_, rank) => {
  const tier = Math.floor(rank / steps.length);
  return {
    Name: compose(rankName, tiers[tier], steps[rank % steps.length]),
    Rank: rank + 1,
    RankLevel: tier + 1,
    Icon: `ico_badge_0${tier + 1}`,
    RankUp: 60 + 10 * rank,
    RankEnemy: [...new Set(opponentsOf(rank))].join(';'),
    WinReward1Type: ARENA_POINT,
    WinReward1Num: 20 + 3 * rank,
    WinReward2Type: YUANBAO,
    WinReward2Num: Math.floor(yuanbao.first + yuanbao.more * rank),
    LoseReward1Type: ARENA_POINT,
    LoseReward1Num: 5,
    ...rankPrize(rank),
  };
});

/** After so many ranks rivals have a star more, as the player's heroes do by then, and at first another legend. */
const STEP = 6;
const SEATS = 5;

/**
 * How many of a rival's five heroes are legends. Power doesn't count arts, and those of legends are the best: it only
 * tells who wins if both sides have about as many of them. Players come with none to three at first and with three to
 * five in the end, so every other rival has up to three and the rest up to four. `npm run content:fights -- arena`
 * prints who wins in each rank.
 */
const legendsOf = (rank: number, index: number): number => Math.min(3 + (index % 2), 1 + Math.floor(rank / STEP));

function lineup(rank: number, index: number): Written<'PVPLunJian'> {
  const seats = numbers(SEATS, 0).map((seat) => {
    const quality: Quality = seat < legendsOf(rank, index) ? 'Legend' : 'Epic';
    const fitting = known.filter((hero) => hero.quality === quality);
    const hero = fitting[(rank * 7 + index * 5 + seat * 3) % fitting.length];
    const { BeginStar, MaxStar } = Hero[hero.id];
    const star = Math.min(MaxStar, BeginStar + Math.floor(rank / STEP));
    return [
      [`Hero${seat + 1}ID`, hero.id],
      [`Hero${seat + 1}Star`, star],
      [`Hero${seat + 1}Level`, arenaLevel(rank, index)],
    ];
  });
  return Object.fromEntries(seats.flat());
}

export const PVPLunJian: Table<'PVPLunJian'> = Object.fromEntries(
  numbers(RANKS, 0).flatMap((rank) =>
    numbers(OPPONENTS_PER_RANK, 0).map((index) => [opponentId(rank, index), lineup(rank, index)]),
  ),
);

/** Wins in a row pay more and more. */
export const Bonus: Table<'Bonus'> = tableOf(numbers(10), (wins) => ({ Rank: (wins - 1) / 10 }));

export const PvpName: Table<'PvpName'> = {
  1000: {
    NPCName: LANGUAGE_CODES.map((_, language) =>
      arenaNames.map((name) => name[language]).join(';'),
    ) as unknown as Words,
  },
};
