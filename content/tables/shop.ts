/** The shop, its chests and everything that is sold. */
import { parameters } from '../economy/parameters';
import {
  ANY_FRAGMENT,
  EPIC_FRAGMENT,
  GOLD_KEY,
  GoodsKind,
  LEGEND_FRAGMENT,
  SILVER_KEY,
  TOKEN,
  VIP_POINT,
  YUANBAO,
} from '../goods';
import { heroes, type Quality } from '../story';
import { compose, type Words } from '../words';
import { numbers, type Table, tableOf, type Written } from '../written';
import { Item, shardOf } from './items';
import { ItemGoods, packs } from './packs';
import { chestOdds } from './settings';

const Pay = { Video: 1, Nothing: 3, Key: 5, Yuanbao: 6 };
const ByVipLevel = 1;
const product = (name: string) => `com.quorvane.${name}`;
const { price } = parameters.chest;

export const ShopItem: Table<'ShopItem'> = {
  71001: {
    GoodsName: ['免费元宝', '免費元寶', 'Free Gold', '無料の金塊', '공짜 금덩이'],
    GetType: Pay.Video,
    ItemType: GoodsKind.Yuanbao,
    ItemID: YUANBAO,
    ItemNum: '5;15',
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;10;30;60',
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
  71002: {
    GoodsName: ['一袋银币', '一袋銀幣', 'Bag of Silver', '銀貨ひと袋', '은화 한 자루'],
    GetType: Pay.Nothing,
    ItemType: GoodsKind.Coin,
    ItemNum: 1,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;60',
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_coin',
    GoodsAtlas: 'main',
  },
  71003: {
    GoodsName: ['一堆英雄令', '一堆英雄令', 'Pile of Tokens', '英雄札ひと山', '영웅패 한 무더기'],
    GetType: Pay.Video,
    ItemType: GoodsKind.Token,
    ItemNum: 1,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;60',
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_token',
    GoodsAtlas: 'main',
  },
  71004: {
    GoodsName: ['一箱英雄令', '一箱英雄令', 'Box of Tokens', '英雄札ひと箱', '영웅패 한 상자'],
    GetType: Pay.Yuanbao,
    GetItemNum: 40,
    ItemType: GoodsKind.Token,
    ItemNum: 3,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    BasicProduce: 5,
    GoodsIcon: 'tokens_many',
    GoodsAtlas: 'shop',
  },
  71005: {
    GoodsName: ['黄金宝箱', '黃金寶箱', 'Golden Chest', '黄金の宝箱', '황금 상자'],
    GetType: Pay.Key,
    GetItemNum: price.gold,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;120;240;480',
    ADReduceCDTime: 2,
    TreasureType: 1,
    Probability: chestOdds.gold,
    GoodsIcon: 'chest_gold',
  },
  71006: {
    GoodsName: ['至尊宝箱', '至尊寶箱', 'Supreme Chest', '至尊の宝箱', '지존 상자'],
    GetType: Pay.Key,
    GetItemNum: price.supreme,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;480;960',
    ADReduceCDTime: 2,
    TreasureType: 2,
    Probability: chestOdds.supreme,
    GoodsIcon: 'chest_supreme',
  },
  // Somebody runs out of something: half an hour's worth of it for a video.
  71007: {
    GoodsName: ['银币', '銀幣', 'Silver Coins', '銀貨', '은화'],
    GetType: Pay.Video,
    ItemType: GoodsKind.Coin,
    ItemNum: 1800,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_coin',
    GoodsAtlas: 'main',
  },
  71008: {
    GoodsName: ['英雄令', '英雄令', 'Hero Tokens', '英雄札', '영웅패'],
    GetType: Pay.Video,
    ItemType: GoodsKind.Token,
    ItemNum: 1800,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_token',
    GoodsAtlas: 'main',
  },
  71009: {
    GoodsName: ['元宝', '元寶', 'Gold', '金塊', '금덩이'],
    GetType: Pay.Video,
    ItemType: GoodsKind.Yuanbao,
    ItemNum: 10,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
  71010: {
    GoodsName: ['快速护镖', '快速護鏢', 'Quick Escort', 'すばやい戦い', '빠른 전투'],
    GetType: Pay.Video,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;60',
  },
  71011: {
    GoodsName: ['来茶馆坐坐', '來茶館坐坐', 'Join the Tea House', '茶館に寄る', '찻집에 들르기'],
    GetType: Pay.Nothing,
    ItemType: GoodsKind.Yuanbao,
    ItemID: YUANBAO,
    ItemNum: 50,
    GoodCD: 0,
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
  71012: {
    GoodsName: ['听听闲话', '聽聽閒話', 'Hear the Gossip', '噂を聞く', '소문 듣기'],
    GetType: Pay.Nothing,
    ItemType: GoodsKind.Yuanbao,
    ItemID: YUANBAO,
    ItemNum: 50,
    GoodCD: 0,
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
};

/** Every dollar is worth fifty VIP points. */
const pointsFor = (dollars: number) => Math.round(dollars) * 50;

const recharges: [yuanbao: number, dollars: number][] = [
  [50, 0.99],
  [200, 2.99],
  [500, 6.99],
  [1000, 12.99],
  [2500, 29.99],
  [5000, 54.99],
];
const goldName: Words = ['{0}元宝', '{0}元寶', '{0} Gold', '金塊{0}', '금덩이 {0}'];

export const ShopRecharge: Table<'ShopRecharge'> = tableOf(numbers(recharges.length, 72001), (_, index) => {
  const [yuanbao, dollars] = recharges[index];
  return {
    GoodsInfo: compose(goldName, yuanbao),
    CommodityID: product(`${yuanbao}diamonds`),
    GoodsPrice: dollars,
    GoodsID: YUANBAO,
    GoodsNum: yuanbao,
    GiftsID: VIP_POINT,
    Gifts: pointsFor(dollars),
    GoodsIcon: index < 3 ? 'ingots_few' : 'ingots_many',
    GoodsAtlas: 'shop',
  };
});

export const MonthlyCard: Table<'MonthlyCard'> = {
  740001: {
    CommodityID: product('monthlycard'),
    GoodsPrice: 4.99,
    Duration: 30,
    ADprivilege: 0,
    IntegralID: VIP_POINT,
    IntegralNum: pointsFor(4.99),
    Goods1ID: YUANBAO,
    Goods1Num: 60,
    Goods2ID: SILVER_KEY,
    Goods2Num: 1,
    Goods3ID: EPIC_FRAGMENT,
    Goods3Num: 5,
  },
  740002: {
    CommodityID: product('luxurycard'),
    GoodsPrice: 9.99,
    Duration: 30,
    ADprivilege: 1,
    IntegralID: VIP_POINT,
    IntegralNum: pointsFor(9.99),
    Goods1ID: YUANBAO,
    Goods1Num: 100,
    Goods2ID: GOLD_KEY,
    Goods2Num: 1,
    Goods3ID: LEGEND_FRAGMENT,
    Goods3Num: 3,
  },
};

const shardsOf = (quality: Quality) =>
  heroes
    .filter((hero) => hero.quality === quality && hero.fromTown === 1)
    .map((hero) => shardOf(hero.id))
    .join(';');

/** Six offers a day. The later ones lean towards better heroes. */
export const ShopFragment: Table<'ShopFragment'> = tableOf(numbers(6, 75001), (_, index) => ({
  Probability1: [80, 70, 50, 40, 20, 10][index],
  HeroRewardID1: shardsOf('Rare'),
  HeroRewardNum1: '5;10',
  Reward1Price: 5,
  Probability2: [20, 28, 45, 50, 65, 60][index],
  HeroRewardID2: shardsOf('Epic'),
  HeroRewardNum2: '3;8',
  Reward2Price: 10,
  Probability3: [0, 2, 5, 10, 15, 30][index],
  HeroRewardID3: shardsOf('Legend'),
  HeroRewardNum3: '2;5',
  Reward3Price: 40,
  Discount: '0;0;20;40',
}));

type Reward = [id: number, count: number];

/** A reward is an item or a pack; either knows its own kind. */
const kindOf = (id: number) => (Item[id] ?? ItemGoods[id]).Type;

function rewardColumns(rewards: Reward[]) {
  const cells = rewards.flatMap(([id, count], index) => [
    [`Reward${index + 1}Type`, kindOf(id)],
    [`Reward${index + 1}ID`, id],
    [`Reward${index + 1}Num`, count],
  ]);
  return Object.fromEntries(cells);
}

interface Parcel {
  name: string;
  /** 1 each day, 2 each week, 3 each month, 4 and 5 once. */
  type: number;
  dollars: number;
  worth: number;
  times: number;
  rewards: Reward[];
}

/** The gift shows the best thing in it beside the gold that every one of them holds. */
function pictureOf(rewards: Reward[]): string {
  const ids = rewards.map(([id]) => id);
  if (ids.some((id) => [EPIC_FRAGMENT, LEGEND_FRAGMENT, ANY_FRAGMENT].includes(id))) return 'gift_heroes';
  if (ids.some((id) => [SILVER_KEY, GOLD_KEY].includes(id))) return 'gift_keys';
  return ids.includes(packs.coins60) ? 'gift_coins' : 'gift_ingots';
}

const parcels: Parcel[] = [
  {
    name: 'dailypack1',
    type: 1,
    dollars: 0.99,
    worth: 5,
    times: 1,
    rewards: [
      [YUANBAO, 100],
      [packs.coins60, 2],
    ],
  },
  {
    name: 'dailypack2',
    type: 1,
    dollars: 1.99,
    worth: 6,
    times: 1,
    rewards: [
      [YUANBAO, 160],
      [SILVER_KEY, 2],
      [packs.tokens60, 2],
    ],
  },
  {
    name: 'dailypack3',
    type: 1,
    dollars: 2.99,
    worth: 7,
    times: 1,
    rewards: [
      [YUANBAO, 240],
      [GOLD_KEY, 1],
      [EPIC_FRAGMENT, 10],
    ],
  },
  {
    name: 'weeklypack1',
    type: 2,
    dollars: 4.99,
    worth: 6,
    times: 2,
    rewards: [
      [YUANBAO, 400],
      [SILVER_KEY, 5],
      [packs.coins60, 4],
    ],
  },
  {
    name: 'weeklypack2',
    type: 2,
    dollars: 9.99,
    worth: 7,
    times: 2,
    rewards: [
      [YUANBAO, 900],
      [GOLD_KEY, 3],
      [packs.tokens60, 4],
    ],
  },
  {
    name: 'weeklypack3',
    type: 2,
    dollars: 14.99,
    worth: 8,
    times: 2,
    rewards: [
      [YUANBAO, 1400],
      [GOLD_KEY, 5],
      [EPIC_FRAGMENT, 30],
    ],
  },
  {
    name: 'monthlypack1',
    type: 3,
    dollars: 9.99,
    worth: 8,
    times: 1,
    rewards: [
      [YUANBAO, 1000],
      [SILVER_KEY, 10],
      [EPIC_FRAGMENT, 30],
    ],
  },
  {
    name: 'monthlypack2',
    type: 3,
    dollars: 19.99,
    worth: 9,
    times: 1,
    rewards: [
      [YUANBAO, 2200],
      [GOLD_KEY, 8],
      [LEGEND_FRAGMENT, 20],
    ],
  },
  {
    name: 'monthlypack3',
    type: 3,
    dollars: 29.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 3500],
      [GOLD_KEY, 12],
      [ANY_FRAGMENT, 30],
    ],
  },
  {
    name: 'limitedpack1',
    type: 4,
    dollars: 0.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 120],
      [SILVER_KEY, 2],
    ],
  },
  {
    name: 'limitedpack2',
    type: 4,
    dollars: 2.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 300],
      [GOLD_KEY, 2],
    ],
  },
  {
    name: 'limitedpack3',
    type: 4,
    dollars: 4.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 500],
      [EPIC_FRAGMENT, 30],
    ],
  },
  {
    name: 'limitedpack4',
    type: 5,
    dollars: 6.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 700],
      [GOLD_KEY, 4],
      [packs.tokens60, 4],
    ],
  },
  {
    name: 'limitedpack5',
    type: 5,
    dollars: 9.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 1000],
      [GOLD_KEY, 6],
      [EPIC_FRAGMENT, 30],
    ],
  },
  {
    name: 'limitedpack6',
    type: 5,
    dollars: 14.99,
    worth: 10,
    times: 1,
    rewards: [
      [YUANBAO, 1500],
      [ANY_FRAGMENT, 20],
      [LEGEND_FRAGMENT, 30],
    ],
  },
];

export const LimitedTimeGift: Table<'LimitedTimeGift'> = tableOf(
  numbers(parcels.length, 77003),
  (_, index): Written<'LimitedTimeGift'> => {
    const { name, type, dollars, worth, times, rewards } = parcels[index];
    return {
      GiftType: type,
      CommodityID: product(name),
      Price: dollars,
      Multiple: worth,
      RestrictionsNum: times,
      BonusPointsID: VIP_POINT,
      PointsNum: pointsFor(dollars),
      GoodsIcon: pictureOf(rewards),
      ...rewardColumns(rewards),
    };
  },
);

/** The first purchase thanks for itself on three days. Tokens are minutes of income. */
export const FirstRecharge: Table<'FirstRecharge'> = {
  79001: {
    Reward1Type: GoodsKind.Hero,
    Reward1ID: 10034,
    Reward1Num: 1,
    Reward2Type: GoodsKind.Yuanbao,
    Reward2ID: YUANBAO,
    Reward2Num: 100,
  },
  79002: {
    Reward1Type: GoodsKind.GoldKey,
    Reward1ID: GOLD_KEY,
    Reward1Num: 2,
    Reward2Type: GoodsKind.Token,
    Reward2ID: TOKEN,
    Reward2Num: 120,
  },
  79003: {
    Reward1Type: GoodsKind.EpicFragment,
    Reward1ID: EPIC_FRAGMENT,
    Reward1Num: 30,
    Reward2Type: GoodsKind.SilverKey,
    Reward2ID: SILVER_KEY,
    Reward2Num: 5,
  },
};
