/** The shop, its chests and everything that is sold. */
import { parameters } from '../economy/parameters';
import { EPIC_FRAGMENT, GOLD_KEY, LEGEND_FRAGMENT, SILVER_KEY, VIP_POINT, YUANBAO } from '../goods';
import { GetType, ItemGoodsType, TreasureType } from '../kinds/goods';
import { product } from '../products';
import { known, type Quality } from '../story';
import { compose, type Words } from '../words';
import { numbers, type Table, tableBy, tableOf, type Written } from '../written';
import { shardOf } from './items';
import { chestOdds } from './settings';

const ByVipLevel = 1;
const { price } = parameters.chest;

export const ShopItem: Table<'ShopItem'> = {
  71001: {
    GoodsName: ['免费元宝', '免費元寶', 'Free Gold', '無料の金塊', '무료 금덩이'],
    GetType: GetType.AD,
    ItemType: ItemGoodsType.yuanbao,
    ItemID: YUANBAO,
    ItemNum: '5;15',
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;10;30;60',
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
  71002: {
    GoodsName: ['一袋银币', '一袋銀幣', 'Bag of Silver', '銀貨ひと袋', '은화 한 자루'],
    GetType: GetType.Free,
    ItemType: ItemGoodsType.Coin,
    ItemNum: parameters.shop.coinHours,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;60',
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_coin',
    GoodsAtlas: 'main',
  },
  71003: {
    GoodsName: ['一堆英雄令', '一堆英雄令', 'Pile of Tokens', '英雄札ひと山', '영웅패 한 무더기'],
    GetType: GetType.AD,
    ItemType: ItemGoodsType.token,
    ItemNum: 1,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;60',
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_token',
    GoodsAtlas: 'main',
  },
  71004: {
    GoodsName: ['一箱英雄令', '一箱英雄令', 'Box of Tokens', '英雄札ひと箱', '영웅패 한 상자'],
    GetType: GetType.Diamond,
    GetItemNum: parameters.shop.tokenPrice,
    ItemType: ItemGoodsType.token,
    ItemNum: parameters.shop.tokenHours,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    BasicProduce: 5,
    GoodsIcon: 'tokens_many',
    GoodsAtlas: 'shop',
  },
  71005: {
    GoodsName: ['黄金宝箱', '黃金寶箱', 'Golden Chest', '黄金の宝箱', '황금 상자'],
    GetType: GetType.Key,
    GetItemNum: price.gold,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;120;240;480',
    ADReduceCDTime: 2,
    TreasureType: TreasureType.Gold,
    Probability: chestOdds.gold,
    GoodsIcon: 'chest_gold',
  },
  71006: {
    GoodsName: ['至尊宝箱', '至尊寶箱', 'Supreme Chest', '至尊の宝箱', '지존 상자'],
    GetType: GetType.Key,
    GetItemNum: price.supreme,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;480;960',
    ADReduceCDTime: 2,
    TreasureType: TreasureType.Supreme,
    Probability: chestOdds.supreme,
    GoodsIcon: 'chest_supreme',
  },
  // When a player runs out of something, a video gives half an hour of it.
  71007: {
    GoodsName: ['银币', '銀幣', 'Silver Coins', '銀貨', '은화'],
    GetType: GetType.AD,
    ItemType: ItemGoodsType.Coin,
    ItemNum: 1800,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_coin',
    GoodsAtlas: 'main',
  },
  71008: {
    GoodsName: ['英雄令', '英雄令', 'Hero Tokens', '英雄札', '영웅패'],
    GetType: GetType.AD,
    ItemType: ItemGoodsType.token,
    ItemNum: 1800,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    BasicProduce: 5,
    GoodsIcon: 'ico_pocke_token',
    GoodsAtlas: 'main',
  },
  71009: {
    GoodsName: ['元宝', '元寶', 'Gold', '金塊', '금덩이'],
    GetType: GetType.AD,
    ItemType: ItemGoodsType.yuanbao,
    ItemNum: 10,
    GoodSLmtType: ByVipLevel,
    GoodCD: 0,
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
  71010: {
    GoodsName: ['快速战斗', '快速戰鬥', 'Quick Fight', 'まとめて戦う', '빠른 전투'],
    GetType: GetType.AD,
    GoodSLmtType: ByVipLevel,
    GoodCD: '0;60',
  },
  71011: {
    GoodsName: ['来茶馆坐坐', '來茶館坐坐', 'Join the Tea House', '茶館に寄る', '찻집에 들르기'],
    GetType: GetType.Free,
    ItemType: ItemGoodsType.yuanbao,
    ItemID: YUANBAO,
    ItemNum: 50,
    GoodCD: 0,
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
  71012: {
    GoodsName: ['听听闲话', '聽聽閒話', 'Hear the Gossip', '噂を聞く', '소문 듣기'],
    GetType: GetType.Free,
    ItemType: ItemGoodsType.yuanbao,
    ItemID: YUANBAO,
    ItemNum: 50,
    GoodCD: 0,
    GoodsIcon: 'ico_ingot_02',
    GoodsAtlas: 'main',
  },
};

/** Every dollar is worth fifty VIP points. */
export const pointsFor = (dollars: number) => Math.round(dollars) * 50;

interface Recharge {
  id: number;
  /** Its name in the store. */
  name: string;
  yuanbao: number;
  dollars: number;
  /** Who has already paid for a pack that is no longer shown still gets it. */
  offSale?: boolean;
}

const recharges: Recharge[] = [
  { id: 72001, name: '50diamonds', yuanbao: 50, dollars: 0.99 },
  { id: 72002, name: '200diamonds', yuanbao: 200, dollars: 2.99 },
  { id: 72003, name: '500diamonds', yuanbao: 500, dollars: 6.99 },
  { id: 72004, name: '1000diamonds', yuanbao: 1000, dollars: 12.99 },
  { id: 72005, name: '2500diamonds', yuanbao: 2500, dollars: 29.99 },
  { id: 72006, name: '5000diamonds', yuanbao: 5000, dollars: 54.99 },
];
/** The most that a dollar buys, so that no stamp promises more than the next tab keeps. */
export const YUANBAO_FOR_A_DOLLAR = Math.max(
  ...recharges.map(({ yuanbao, dollars, offSale }) => (offSale ? 0 : yuanbao / dollars)),
);

/** The larger the pack, the more ingots are on its picture. */
const PICTURES_OF_GOLD = 6;

const goldName: Words = ['{0}元宝', '{0}元寶', '{0} Gold', '金塊{0}', '금덩이 {0}'];

export const ShopRecharge: Table<'ShopRecharge'> = tableBy(
  recharges,
  ({ name, yuanbao, dollars, offSale }, place): Written<'ShopRecharge'> => ({
    GoodsInfo: compose(goldName, yuanbao),
    CommodityID: product(name),
    GoodsPrice: dollars,
    GoodsID: YUANBAO,
    GoodsNum: yuanbao,
    GiftsID: VIP_POINT,
    Gifts: pointsFor(dollars),
    GoodsIcon: `ingots_${Math.min(place + 1, PICTURES_OF_GOLD)}`,
    GoodsAtlas: 'shop',
    OffSale: offSale ? 1 : '',
  }),
);

const cardFor = (dollars: number) => ({
  GoodsPrice: dollars,
  IntegralID: VIP_POINT,
  IntegralNum: pointsFor(dollars),
});

export const MonthlyCard: Table<'MonthlyCard'> = {
  740001: {
    CommodityID: product('monthlycard'),
    ...cardFor(4.99),
    Duration: 30,
    ADprivilege: 0,
    Goods1ID: YUANBAO,
    Goods1Num: 60,
    Goods2ID: SILVER_KEY,
    Goods2Num: 1,
    Goods3ID: EPIC_FRAGMENT,
    Goods3Num: 5,
  },
  740002: {
    CommodityID: product('luxurycard'),
    ...cardFor(9.99),
    Duration: 30,
    ADprivilege: 1,
    Goods1ID: YUANBAO,
    Goods1Num: 100,
    Goods2ID: GOLD_KEY,
    Goods2Num: 1,
    Goods3ID: LEGEND_FRAGMENT,
    Goods3Num: 3,
  },
};

const shardsOf = (quality: Quality) =>
  known
    .filter((hero) => hero.quality === quality)
    .map((hero) => shardOf(hero.id))
    .join(';');

/** Six offers a day. The later ones lean towards better heroes. */
export const ShopFragment: Table<'ShopFragment'> = tableOf(numbers(6, 75001), (_, index) => ({
  Probability1: [80, 70, 50, 40, 20, 10][index],
  HeroRewardID1: shardsOf('Rare'),
  HeroRewardNum1: '5;10',
  Reward1Price: parameters.shop.shard.Rare,
  Probability2: [20, 28, 45, 50, 65, 60][index],
  HeroRewardID2: shardsOf('Epic'),
  HeroRewardNum2: '3;8',
  Reward2Price: parameters.shop.shard.Epic,
  Probability3: [0, 2, 5, 10, 15, 30][index],
  HeroRewardID3: shardsOf('Legend'),
  HeroRewardNum3: '2;5',
  Reward3Price: parameters.shop.shard.Legend,
  Discount: '0;0;20;40',
}));
