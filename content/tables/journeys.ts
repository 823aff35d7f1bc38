/** The other modes of the jianghu: the Wulin journey, challenges, expeditions and jumping chess. */
import { nice } from '../economy/growth';
import {
  above,
  challengeLevel,
  challengeTown,
  expeditionFinds,
  type Find,
  modes,
  ranksIn,
  shardDraws,
  wulinAsks,
  wulinLevel,
  wulinTokens,
  wulinTown,
} from '../economy/modes';
import { CHALLENGE_POINT, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { ItemGoodsType } from '../kinds/goods';
import { foes, heroCalled, type Quality, towns } from '../story';
import type { Words } from '../words';
import { numbers, type Table, tableBy, tableOf, type Written } from '../written';
import { body } from './body';
import { guards } from './guards';
import { shardOf } from './items';
import { packs } from './packs';
import { openedByTown } from './unlocks';

/** Whether the foe lives in that town or in one before it: side modes show no foe earlier than the road does. */
const metBefore = (foe: number, town: number) => towns.some((one) => one.level <= town && one.foes.includes(foe));

/**
 * The line-up of a stage: foes of the right ranks who have been met before. `turn` changes them from stage to stage.
 */
function gauntlet(
  town: number,
  level: number,
  stage: number,
  { stages, foes: count }: { stages: number; foes: number },
  turn: number,
) {
  const ranks = ranksIn(stage, stages, count);
  const who = ranks.map((rank, place) => {
    const fitting = foes.filter((foe) => foe.rank === rank && metBefore(foe.id, town));
    return { id: fitting[(turn + place) % fitting.length].id, level: Math.max(1, level + above[rank]) };
  });
  return guards(who);
}

const { wulin, challenge } = modes;
/** The first chapter of the Wulin journey belongs to the town that opens it, and so on. */
const townOf = (chapter: number) => wulinTown(openedByTown.wulin, chapter, towns.length);

/**
 * Heroes whose shards the Wulin journey pays, and for how many chapters: together these bring all the shards that call
 * the hero.
 */
const guests: [hero: string, chapters: number][] = [
  ['crane', 3],
  ['opera', 3],
  ['shards', 5],
  ['house', 5],
  ['cat', 5],
  ['sage', 6],
  ['lord', 10],
  ['lin', 10],
  ['gourd', 6],
  ['wen', 2],
];
const shardsFor: Partial<Record<Quality, number>> = { Epic: 30, Legend: 60 };

/** The shards that each chapter pays. */
const shardsOfGuests = guests.flatMap(([key, chapters]) => {
  const { id, quality } = heroCalled(key);
  const ChapterReward2Num = (shardsFor[quality] ?? 0) / chapters;
  return numbers(chapters).map(() => ({ ChapterReward2Type: shardOf(id), ChapterReward2Num }));
});

export const Chapter2WuLin: Table<'Chapter2WuLin'> = tableOf(numbers(wulin.chapters, 3601), (_, chapter) => {
  const { Attack, HP, AttackSpeed } = body(wulinAsks(townOf(chapter)));
  return {
    StartID: 35001 + chapter * wulin.stages,
    EndID: 35000 + (chapter + 1) * wulin.stages,
    ChapterRestrict: nice(((Attack / AttackSpeed) * HP) / 1000),
    ChapterReward1Type: YUANBAO,
    ChapterReward1Num: Math.floor(wulin.yuanbao + wulin.more * chapter),
    ...shardsOfGuests[chapter],
  };
});

export const PVE2WuLin: Table<'PVE2WuLin'> = tableOf(
  numbers(wulin.chapters * wulin.stages, 35001),
  (_, index): Written<'PVE2WuLin'> => {
    const [town, stage] = [townOf(Math.floor(index / wulin.stages)), 1 + (index % wulin.stages)];
    return {
      ...gauntlet(town, wulinLevel(town, stage), stage, wulin, index * 3),
      LevelReward1Type: TOKEN,
      LevelReward1Num: nice(wulinTokens(town)),
    };
  },
);

const kinds = [1, 2, 3];
/** Shards that call any hero of a school. */
const schoolShards = [ItemGoodsType.InternalHeroChip, ItemGoodsType.ExternalHeroChip, ItemGoodsType.PosionHeroChip].map(
  (kind) => 410000 + kind,
);
/**
 * Where each school's chapters begin, with room for so many of them: saved games know chapters by their ids, which stay
 * as they are.
 */
const ROOM = 1000;
if (challenge.chapters > ROOM) throw new Error(`each school has room for ${ROOM} chapters`);
const firstChapter = (kind: number) => 3811 + (kind - 1) * ROOM;
/** The stages follow each other. */
const firstStage = (kind: number) => 38001 + (kind - 1) * challenge.chapters * challenge.stages;

export const PVE5TiaoZhanFuBen: Table<'PVE5TiaoZhanFuBen'> = Object.fromEntries(
  kinds.map((kind) => [
    3800 + kind,
    {
      ChapterHeroType: kind,
      ChapterWorldRes: ['bg_challenge_01', 'bg_challenget_02', 'bg_challenget_03'][kind - 1],
      OpenTime: kind,
      StartID: firstChapter(kind),
      EndID: firstChapter(kind) + challenge.chapters - 1,
    },
  ]),
);

export const Chapter3TiaoZhan: Table<'Chapter3TiaoZhan'> = Object.fromEntries(
  kinds.flatMap((kind) =>
    numbers(challenge.chapters, 0).map((chapter): [number, Written<'Chapter3TiaoZhan'>] => [
      firstChapter(kind) + chapter,
      {
        StartID: firstStage(kind) + chapter * challenge.stages,
        EndID: firstStage(kind) + (chapter + 1) * challenge.stages - 1,
        ChapterReward1Type: CHALLENGE_POINT,
        ChapterReward1Num: Math.floor(challenge.chapterPoints + challenge.more * chapter),
        ...((chapter + 1) % challenge.keyEach === 0
          ? { ChapterReward2Type: SILVER_KEY, ChapterReward2Num: 1 }
          : { ChapterReward2Type: schoolShards[kind - 1], ChapterReward2Num: challenge.shards }),
      },
    ]),
  ),
);

export const PVE5TiaoZhan: Table<'PVE5TiaoZhan'> = Object.fromEntries(
  kinds.flatMap((kind) =>
    numbers(challenge.chapters * challenge.stages, 0).map((index): [number, Written<'PVE5TiaoZhan'>] => {
      const [chapter, stage] = [1 + Math.floor(index / challenge.stages), 1 + (index % challenge.stages)];
      const town = challengeTown(chapter);
      return [
        firstStage(kind) + index,
        {
          ...gauntlet(town, challengeLevel(town, stage), stage, challenge, index * 5 + kind),
          LevelReward1Type: CHALLENGE_POINT,
          LevelReward1Num: challenge.points,
        },
      ];
    }),
  ),
);

/** Goods, price in challenge points, times that they can be bought. */
const shelves: { id: number; pool: number[]; price: number; times: number }[] = [
  { id: 39001, pool: [packs.coins60], price: 60, times: 1 },
  { id: 39002, pool: [packs.tokens60], price: 80, times: 1 },
  { id: 39003, pool: [packs.epicShards], price: 60, times: 5 },
  { id: 39004, pool: [packs.legendShards], price: 80, times: 3 },
  { id: 39005, pool: [packs.silverKey], price: 400, times: 1 },
  { id: 39006, pool: [packs.goldKey], price: 1000, times: 1 },
];

export const ShopTiaoZhan: Table<'ShopTiaoZhan'> = tableBy(shelves, ({ pool, price, times }) => ({
  IsDailyReset: 1,
  ItemPool: pool.join(';'),
  GoodNum: 1,
  GoodSLmt: times,
  GetItemNum: price,
}));

interface Site {
  id: number;
  name: Words;
  hours: number;
  find: Find;
  town: number;
  team: number;
  heroes: string[];
}

const places: Site[] = [
  {
    id: 37001,
    name: ['会打嗝的井', '會打嗝的井', 'Burping Well', 'げっぷの井戸', '트림하는 우물'],
    hours: 1,
    find: 'tokens',
    town: 12,
    team: 3,
    heroes: ['belly', 'rank', 'anvil'],
  },
  {
    id: 37002,
    name: ['没人住的灯塔', '沒人住的燈塔', 'Empty Lighthouse', '誰もいない灯台', '빈 등대'],
    hours: 2,
    find: 'coins',
    town: 13,
    team: 3,
    heroes: ['umbra', 'post', 'boat'],
  },
  {
    id: 37003,
    name: ['晒书山洞', '曬書山洞', 'Reading Cave', '虫干しの洞', '책 말리는 굴'],
    hours: 5,
    find: 'yuanbao',
    town: 15,
    team: 3,
    heroes: ['herb', 'abbot', 'omen'],
  },
  {
    id: 37004,
    name: ['老客栈地窖', '老客棧地窖', 'Old Inn Cellar', '古宿の地下蔵', '옛 객잔 움'],
    hours: 2.5,
    find: 'tokens',
    town: 18,
    team: 4,
    heroes: ['hook', 'wall', 'supper'],
  },
  {
    id: 37005,
    name: ['倒流的瀑布', '倒流的瀑布', 'Upward Fall', '昇る滝', '거꾸로 폭포'],
    hours: 8,
    find: 'coins',
    town: 22,
    team: 4,
    heroes: ['pole', 'crane', 'lin'],
  },
  {
    id: 37006,
    name: ['丢帽子的风洞', '丟帽子的風洞', 'Cave of Lost Hats', '帽子の風穴', '잃은 모자 바람굴'],
    hours: 3,
    find: 'yuanbao',
    town: 27,
    team: 5,
    heroes: ['kite', 'flag', 'sleeve'],
  },
  {
    id: 37007,
    name: ['睡着的戏台', '睡著的戲台', 'Sleeping Stage', '眠る芝居小屋', '잠든 놀이마당'],
    hours: 1.5,
    find: 'tokens',
    town: 31,
    team: 5,
    heroes: ['opera', 'pipa', 'zither'],
  },
  {
    id: 37008,
    name: ['月亮背面的湖', '月亮背面的湖', 'Lake Behind the Moon', '月の裏の湖', '달 뒤편 호수'],
    hours: 10,
    find: 'coins',
    town: 35,
    team: 5,
    heroes: ['lamp', 'sage', 'moth'],
  },
];

const shardsOf = (key: string) => shardOf(heroCalled(key).id);

export const PVE4GuMuTanSuo: Table<'PVE4GuMuTanSuo'> = tableBy(places, (place) => {
  const { name, hours, find, town, team, heroes: found } = place;
  const finds = expeditionFinds(hours, find);
  return {
    Name: name,
    Time: hours * 60,
    UnlockLevel: town,
    SearchHero: team,
    Reward1Type: packs.coins1,
    Reward1Num: finds.coins,
    Reward2Type: packs.tokens1,
    Reward2Num: finds.tokens,
    Reward3Type: packs.yuanbao1,
    Reward3Num: finds.yuanbao,
    HeroRewardType: found.map(shardsOf).join(';'),
    // Many draws of few shards: otherwise the heroes' bonus for shards would be rounded down to nothing.
    HeroRewardNum: '0;1',
    HeroDropObb: shardDraws(hours),
  };
});

const Cell = { Coins: 1, Surprise: 2, Dice: 3, Steps: 4 };
const small = [packs.tokens10, packs.yuanbao5, packs.epicShards].join(';');
const great = [packs.yuanbao10, packs.legendShards].join(';');
const surprise = [packs.epicShards, packs.yuanbao10, packs.tokens30, packs.coins30].join(';');

/** The board, once round. */
const board: [type: number, content: number | string][] = [
  [Cell.Coins, packs.coins10],
  [Cell.Surprise, small],
  [Cell.Surprise, surprise],
  [Cell.Surprise, small],
  [Cell.Steps, '1;3'],
  [Cell.Coins, packs.coins10],
  [Cell.Surprise, small],
  [Cell.Dice, 1],
  [Cell.Surprise, small],
  [Cell.Steps, '-3;-1'],
  [Cell.Surprise, great],
  [Cell.Surprise, surprise],
  [Cell.Coins, packs.coins10],
  [Cell.Surprise, small],
  [Cell.Surprise, small],
  [Cell.Steps, '-2;3'],
  [Cell.Surprise, small],
  [Cell.Coins, packs.coins10],
  [Cell.Dice, 1],
  [Cell.Surprise, surprise],
  [Cell.Surprise, small],
  [Cell.Surprise, great],
];

export const PVE3TiaoQi: Table<'PVE3TiaoQi'> = tableOf(numbers(board.length, 36001), (_, index) => ({
  Type: board[index][0],
  Location: index + 1,
  RewardPool: board[index][1],
}));
