/** Gifts that come once, over a season, or with a code. */

import { COIN, GOLD_KEY, PASS_EXPERIENCE, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { ItemGoodsType } from '../kinds/goods';
import type { Words } from '../words';
import { numbers, type Table, tableBy, tableOf, type Written } from '../written';

/** Two packs that welcome new players, for six hours. */
export const LimitedTime: Table<'LimitedTime'> = {
  77001: {
    Type: 1,
    LiveTime: 360,
    OnlineTime: 0,
    Reward1Type: ItemGoodsType.Hero,
    LimitedTimeReward1: 10037,
    LimitedTimeReward1Num: 1,
    Reward2Type: ItemGoodsType.GoldKey,
    LimitedTimeReward2: GOLD_KEY,
    LimitedTimeReward2Num: 1,
    Reward3Type: ItemGoodsType.yuanbao,
    LimitedTimeReward3: YUANBAO,
    LimitedTimeReward3Num: 50,
  },
  77002: {
    Type: 3,
    LiveTime: 360,
    OnlineTime: 15,
    Reward1Type: ItemGoodsType.Hero,
    LimitedTimeReward1: 10015,
    LimitedTimeReward1Num: 1,
    Reward2Type: ItemGoodsType.token,
    LimitedTimeReward2: TOKEN,
    LimitedTimeReward2Num: 1000,
    Reward3Type: ItemGoodsType.yuanbao,
    LimitedTimeReward3: YUANBAO,
    LimitedTimeReward3Num: 25,
  },
};

/** Packs that the season pass gives. */
const Pass = {
  coinHours: 420081,
  tokenHours: 420082,
  yuanbao: 420083,
  silverKeys: 420084,
  goldKeys: 420085,
  epicShards: 420086,
  legendShards: 420087,
  anyShards: 420088,
};
type PassReward = [pack: number, count: number];

const freeRewards: Record<number, PassReward> = {
  5: [Pass.silverKeys, 3],
  10: [Pass.tokenHours, 1],
  15: [Pass.coinHours, 1],
  20: [Pass.epicShards, 10],
  25: [Pass.silverKeys, 3],
  30: [Pass.tokenHours, 1],
  35: [Pass.coinHours, 1],
  40: [Pass.epicShards, 10],
  45: [Pass.silverKeys, 5],
  50: [Pass.tokenHours, 2],
  55: [Pass.coinHours, 2],
  60: [Pass.epicShards, 15],
  65: [Pass.silverKeys, 8],
  70: [Pass.tokenHours, 2],
  75: [Pass.coinHours, 2],
  80: [Pass.epicShards, 20],
  85: [Pass.silverKeys, 15],
  90: [Pass.tokenHours, 3],
  95: [Pass.coinHours, 2],
  100: [Pass.legendShards, 20],
};
const kingKeys: Record<number, number> = { 5: 2, 25: 2, 45: 5, 65: 5, 85: 10 };
const greatRewards: Record<number, PassReward> = {
  1: [Pass.goldKeys, 1],
  10: [Pass.legendShards, 15],
  20: [Pass.anyShards, 20],
  30: [Pass.epicShards, 50],
  40: [Pass.goldKeys, 5],
  50: [Pass.legendShards, 30],
  60: [Pass.anyShards, 20],
  70: [Pass.epicShards, 60],
  80: [Pass.goldKeys, 10],
  90: [Pass.legendShards, 30],
  100: [Pass.anyShards, 30],
};

export const BattlePass: Table<'BattlePass'> = tableOf(numbers(100, 640001), (_, index): Written<'BattlePass'> => {
  const level = index + 1;
  const [free, freeCount] = freeRewards[level] ?? [Pass.yuanbao, 5];
  const keys = kingKeys[level];
  const [great, greatCount] = greatRewards[level] ?? ['', ''];
  return {
    Level: level,
    UpgradeExp: 25 * level,
    ExpID: PASS_EXPERIENCE,
    FreeBattleReward: free,
    FreeBattleNum: freeCount,
    KingBattleReward1: keys ? Pass.goldKeys : Pass.yuanbao,
    KingBattleNum1: keys ?? 50,
    KingBattleReward2: great,
    KingBattleNum2: greatCount,
  };
});

export const BattlePassBox: Table<'BattlePassBox'> = {
  641001: {
    TokenExp: 80,
    Reward1: Pass.yuanbao,
    RewardNum1: 10,
    Reward2: Pass.silverKeys,
    RewardNum2: 1,
    Reward3: Pass.epicShards,
    RewardNum3: 5,
  },
};

const growth: Words = [
  '走到第%{Schedule}个镇',
  '走到第%{Schedule}個鎮',
  'Reach town %{Schedule}',
  '%{Schedule}番目の町に着く',
  '%{Schedule}번째 고을에 닿기',
];

/** What the fund pays for reaching a town. */
const fund: { id: number; town: number; yuanbao: number }[] = [
  { id: 83001, town: 2, yuanbao: 500 },
  { id: 83002, town: 4, yuanbao: 600 },
  { id: 83003, town: 6, yuanbao: 700 },
  { id: 83004, town: 8, yuanbao: 800 },
  { id: 83005, town: 10, yuanbao: 900 },
  { id: 83006, town: 12, yuanbao: 1000 },
  { id: 83007, town: 14, yuanbao: 1200 },
  { id: 83008, town: 16, yuanbao: 1400 },
  { id: 83009, town: 18, yuanbao: 1600 },
  { id: 83010, town: 20, yuanbao: 1800 },
  { id: 83011, town: 22, yuanbao: 2000 },
  { id: 83012, town: 24, yuanbao: 2200 },
  { id: 83013, town: 26, yuanbao: 2400 },
  { id: 83014, town: 28, yuanbao: 2600 },
  { id: 83015, town: 30, yuanbao: 2800 },
  { id: 83016, town: 32, yuanbao: 3000 },
  { id: 83017, town: 34, yuanbao: 3200 },
  { id: 83018, town: 36, yuanbao: 3600 },
  { id: 83019, town: 38, yuanbao: 4200 },
  { id: 83020, town: 40, yuanbao: 5000 },
];

export const GrowthTask: Table<'GrowthTask'> = tableBy(fund, ({ town, yuanbao }) => ({
  TaskInfo: growth,
  Schedule: town,
  RewardID: YUANBAO,
  RewardNum: yuanbao,
  Icon1Path: 'ico_ingot_02',
  Icon1Atlas: 'main',
}));

interface Code {
  id: number;
  code: string;
  gift: number;
  /** Its last day, like "2027;3;31". A code that is over keeps its line. */
  until?: string;
}

const codes: Code[] = [
  { id: 86001, code: 'QUORVANE', gift: 85001 },
  { id: 86002, code: 'THIRDBOWL', gift: 85002 },
  { id: 86003, code: 'TOOSALTY', gift: 85003 },
];

export const CommonCode: Table<'CommonCode'> = tableBy(codes, ({ code, gift, until = '2036;12;31' }) => ({
  code,
  StartTime: '2026;1;1',
  EndTime: until,
  giftID: gift,
}));

/** Coins and tokens are minutes of income. */
export const Gifts: Table<'Gifts'> = {
  85001: { Item1ID: YUANBAO, Item1Num: 100, Item2ID: SILVER_KEY, Item2Num: 3 },
  85002: { Item1ID: GOLD_KEY, Item1Num: 1, Item2ID: TOKEN, Item2Num: 60 },
  85003: { Item1ID: YUANBAO, Item1Num: 50, Item2ID: COIN, Item2Num: 60 },
};

const features = [
  'AddQQGroup',
  'WatchAD',
  'Share',
  'Welfare',
  'Rank',
  'InviteGift',
  'Banner',
  'Inter',
  'HT',
  'NativeAD',
  'BannerTips',
  'Side_Setting',
  'Side_Sign',
  'Side_GM',
  'Side_Rank',
];

/** All features are open. */
export const Switch: Table<'Switch'> = Object.fromEntries(features.map((feature) => [feature, { Value: 1 }]));
