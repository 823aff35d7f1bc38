/** Packs that are sold a few times, and the gifts for the first purchase. */
import { HOUR, worthOf } from '../economy/worth';
import {
  ANY_FRAGMENT,
  EPIC_FRAGMENT,
  GOLD_KEY,
  LEGEND_FRAGMENT,
  SILVER_KEY,
  TOKEN,
  VIP_POINT,
  YUANBAO,
} from '../goods';
import { ItemGoodsType } from '../kinds/goods';
import { product } from '../products';
import { type Table, tableBy, type Written } from '../written';
import { Item } from './items';
import { ItemGoods, packs } from './packs';
import { pointsFor, YUANBAO_FOR_A_DOLLAR } from './shop';

type Reward = [id: number, count: number];

/** The kind of a reward, which is an item or a pack. */
function kindOf(id: number) {
  const goods = Item[id] ?? ItemGoods[id];
  if (!goods) throw new Error(`offers.ts promises ${id}, which is neither an item nor a pack`);
  return goods.Type;
}

function rewardColumns(rewards: Reward[]) {
  const cells = rewards.flatMap(([id, count], index) => [
    [`Reward${index + 1}Type`, kindOf(id)],
    [`Reward${index + 1}ID`, id],
    [`Reward${index + 1}Num`, count],
  ]);
  return Object.fromEntries(cells);
}

interface Parcel {
  id: number;
  /** Its name in the store. */
  name: string;
  /** 1, 4 and 5 are sold anew each day, 2 each week, 3 each month. */
  type: number;
  dollars: number;
  times: number;
  rewards: Reward[];
  /** Who has already paid for a pack that is no longer shown still gets it. */
  offSale?: boolean;
}

/** How many times as much a pack holds as its price can buy in yuanbao, rounded down. */
function timesWorth({ dollars, rewards }: Parcel): number {
  const isHours = (id: number) => id === packs.coins60 || id === packs.tokens60;
  const worth = rewards.map(([id, count]) => (isHours(id) ? HOUR * count : worthOf(id, count)));
  return Math.floor(worth.reduce((sum, one) => sum + one, 0) / (dollars * YUANBAO_FOR_A_DOLLAR));
}

/** The picture of a pack shows the best thing in it, beside the gold that is in all of them. */
function pictureOf(rewards: Reward[]): string {
  const ids = rewards.map(([id]) => id);
  if (ids.some((id) => [EPIC_FRAGMENT, LEGEND_FRAGMENT, ANY_FRAGMENT].includes(id))) return 'gift_heroes';
  if (ids.some((id) => [SILVER_KEY, GOLD_KEY].includes(id))) return 'gift_keys';
  return ids.includes(packs.coins60) ? 'gift_coins' : 'gift_ingots';
}

const parcels: Parcel[] = [
  {
    id: 77003,
    name: 'dailypack1',
    type: 1,
    dollars: 0.99,
    times: 1,
    rewards: [
      [YUANBAO, 120],
      [packs.coins60, 2],
    ],
  },
  {
    id: 77004,
    name: 'dailypack2',
    type: 1,
    dollars: 1.99,
    times: 1,
    rewards: [
      [YUANBAO, 160],
      [SILVER_KEY, 3],
      [packs.tokens60, 2],
    ],
  },
  {
    id: 77005,
    name: 'dailypack3',
    type: 1,
    dollars: 2.99,
    times: 1,
    rewards: [
      [YUANBAO, 260],
      [GOLD_KEY, 1],
      [EPIC_FRAGMENT, 20],
    ],
  },
  {
    id: 77006,
    name: 'weeklypack1',
    type: 2,
    dollars: 4.99,
    times: 2,
    rewards: [
      [YUANBAO, 450],
      [SILVER_KEY, 7],
      [packs.coins60, 3],
    ],
  },
  {
    id: 77007,
    name: 'weeklypack2',
    type: 2,
    dollars: 9.99,
    times: 2,
    rewards: [
      [YUANBAO, 1100],
      [GOLD_KEY, 4],
      [packs.tokens60, 6],
    ],
  },
  {
    id: 77008,
    name: 'weeklypack3',
    type: 2,
    dollars: 14.99,
    times: 2,
    rewards: [
      [YUANBAO, 1500],
      [GOLD_KEY, 6],
      [EPIC_FRAGMENT, 50],
    ],
  },
  {
    id: 77009,
    name: 'monthlypack1',
    type: 3,
    dollars: 9.99,
    times: 1,
    rewards: [
      [YUANBAO, 1200],
      [SILVER_KEY, 12],
      [EPIC_FRAGMENT, 65],
    ],
  },
  {
    id: 77010,
    name: 'monthlypack2',
    type: 3,
    dollars: 19.99,
    times: 1,
    rewards: [
      [YUANBAO, 2700],
      [GOLD_KEY, 10],
      [LEGEND_FRAGMENT, 20],
    ],
  },
  {
    id: 77011,
    name: 'monthlypack3',
    type: 3,
    dollars: 29.99,
    times: 1,
    rewards: [
      [YUANBAO, 4200],
      [GOLD_KEY, 14],
      [ANY_FRAGMENT, 70],
    ],
  },
  {
    id: 77012,
    name: 'limitedpack1',
    type: 4,
    dollars: 0.99,
    times: 1,
    rewards: [
      [YUANBAO, 120],
      [SILVER_KEY, 2],
    ],
  },
  {
    id: 77013,
    name: 'limitedpack2',
    type: 4,
    dollars: 2.99,
    times: 1,
    rewards: [
      [YUANBAO, 320],
      [GOLD_KEY, 2],
    ],
  },
  {
    id: 77014,
    name: 'limitedpack3',
    type: 4,
    dollars: 4.99,
    times: 1,
    rewards: [
      [YUANBAO, 600],
      [SILVER_KEY, 4],
      [EPIC_FRAGMENT, 60],
    ],
  },
  {
    id: 77015,
    name: 'limitedpack4',
    type: 5,
    dollars: 6.99,
    times: 1,
    rewards: [
      [YUANBAO, 700],
      [GOLD_KEY, 4],
      [packs.tokens60, 6],
    ],
  },
  {
    id: 77016,
    name: 'limitedpack5',
    type: 5,
    dollars: 9.99,
    times: 1,
    rewards: [
      [YUANBAO, 1000],
      [GOLD_KEY, 6],
      [EPIC_FRAGMENT, 30],
    ],
  },
  {
    id: 77017,
    name: 'limitedpack6',
    type: 5,
    dollars: 14.99,
    times: 1,
    rewards: [
      [YUANBAO, 1800],
      [GOLD_KEY, 5],
      [LEGEND_FRAGMENT, 65],
    ],
  },
];

export const LimitedTimeGift: Table<'LimitedTimeGift'> = tableBy(parcels, (parcel): Written<'LimitedTimeGift'> => {
  const { name, type, dollars, times, rewards, offSale } = parcel;
  return {
    GiftType: type,
    CommodityID: product(name),
    Price: dollars,
    Multiple: timesWorth(parcel),
    RestrictionsNum: times,
    BonusPointsID: VIP_POINT,
    PointsNum: pointsFor(dollars),
    GoodsIcon: pictureOf(rewards),
    OffSale: offSale ? 1 : '',
    ...rewardColumns(rewards),
  };
});

/** The gifts for the first purchase come on three days. Tokens are minutes of income. */
export const FirstRecharge: Table<'FirstRecharge'> = {
  79001: {
    Reward1Type: ItemGoodsType.Hero,
    Reward1ID: 10034,
    Reward1Num: 1,
    Reward2Type: ItemGoodsType.yuanbao,
    Reward2ID: YUANBAO,
    Reward2Num: 100,
  },
  79002: {
    Reward1Type: ItemGoodsType.GoldKey,
    Reward1ID: GOLD_KEY,
    Reward1Num: 2,
    Reward2Type: ItemGoodsType.token,
    Reward2ID: TOKEN,
    Reward2Num: 120,
  },
  79003: {
    Reward1Type: ItemGoodsType.HeroFragments_purple,
    Reward1ID: EPIC_FRAGMENT,
    Reward1Num: 30,
    Reward2Type: ItemGoodsType.SilverKey,
    Reward2ID: SILVER_KEY,
    Reward2Num: 5,
  },
};
