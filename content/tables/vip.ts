/** VIP levels: what each of the nineteen privileges is worth from the first level to the last. */
import { EPIC_FRAGMENT, GOLD_KEY, LEGEND_FRAGMENT, SILVER_KEY, YUANBAO } from '../goods';
import type { Words } from '../words';
import { numbers, type Table, tableOf } from '../written';

const LEVELS = 9;
const always = (value: number) => numbers(LEVELS).map(() => value);

/** In the order of their numbers, with the value at each level. */
const privileges: { text: Words; values: number[] }[] = [
  {
    text: ['每日免费元宝次数', '每日免費元寶次數', 'Free gold a day', '毎日の無料金塊', '하루 무료 금덩이'],
    values: [2, 3, 3, 4, 4, 5, 5, 6, 6],
  },
  {
    text: [
      '黄金宝箱免费次数',
      '黃金寶箱免費次數',
      'Free golden chests a day',
      '黄金の宝箱、無料回数',
      '황금 상자 무료 횟수',
    ],
    values: [1, 2, 2, 3, 3, 4, 4, 5, 5],
  },
  {
    text: [
      '至尊宝箱免费次数',
      '至尊寶箱免費次數',
      'Free supreme chests a day',
      '至尊の宝箱、無料回数',
      '지존 상자 무료 횟수',
    ],
    values: [1, 1, 1, 1, 2, 2, 2, 3, 3],
  },
  {
    text: ['每日资源领取次数', '每日資源領取次數', 'Daily resources', '毎日の品', '매일 자원 횟수'],
    values: [1, 1, 2, 2, 2, 3, 3, 3, 4],
  },
  {
    text: ['银币补给次数', '銀幣補給次數', 'Silver supplies a day', '銀貨の差し入れ回数', '은화 보충 횟수'],
    values: [3, 3, 4, 4, 5, 5, 6, 6, 8],
  },
  {
    text: ['英雄令补给次数', '英雄令補給次數', 'Token supplies a day', '英雄札の差し入れ回数', '영웅패 보충 횟수'],
    values: [3, 3, 4, 4, 5, 5, 6, 6, 8],
  },
  {
    text: ['元宝补给次数', '元寶補給次數', 'Gold supplies a day', '金塊の差し入れ回数', '금덩이 보충 횟수'],
    values: [2, 2, 3, 3, 4, 4, 5, 5, 6],
  },
  {
    text: [
      '免费快速战斗次数',
      '免費快速戰鬥次數',
      'Free quick fights a day',
      'まとめて戦う、無料回数',
      '빠른 전투 무료 횟수',
    ],
    values: [1, 1, 2, 2, 2, 3, 3, 3, 4],
  },
  {
    text: ['离线银币倍数', '離線銀幣倍數', 'Silver while away', '留守中の銀貨の倍率', '자리 비운 동안의 은화 배수'],
    values: [1, 1, 1, 1.1, 1.1, 1.2, 1.3, 1.4, 1.5],
  },
  {
    text: ['护镖收益倍数', '護鏢收益倍數', 'Escort pay', '荷の護衛の手間賃の倍率', '짐 호위 품삯 배수'],
    values: [1, 1, 1, 1.1, 1.1, 1.2, 1.3, 1.4, 1.5],
  },
  {
    text: ['建筑产出倍数', '建築產出倍數', 'Building output', '建物の収入の倍率', '건물 수입 배수'],
    values: [1, 1, 1.05, 1.1, 1.15, 1.2, 1.25, 1.3, 1.4],
  },
  {
    text: ['战斗加速档位', '戰鬥加速檔位', 'Fight speeds', '戦いの速さ', '전투 빠르기 단계'],
    values: [2, 2, 3, 3, 3, 3, 3, 3, 3],
  },
  {
    text: [
      '立即完成探索次数',
      '立即完成探索次數',
      'Explorations finished at once',
      '探検の即時完了回数',
      '탐험 바로 마치기 횟수',
    ],
    values: [1, 1, 2, 2, 3, 3, 4, 4, 5],
  },
  {
    text: [
      '游历江湖复活次数',
      '遊歷江湖復活次數',
      'Revivals on World Travel',
      '江湖めぐりの復活回数',
      '강호 유람 되살리기 횟수',
    ],
    values: [1, 1, 1, 2, 2, 2, 3, 3, 3],
  },
  { text: ['贵宾座位', '貴賓座位', 'A seat by the window', '窓辺の席', '창가 자리'], values: always(1) },
  {
    text: [
      '武林大会追加次数',
      '武林大會追加次數',
      'Extra Wulin Congress fights',
      '武林大会の追加回数',
      '무예 대회 추가 횟수',
    ],
    values: [1, 1, 1, 2, 2, 2, 3, 3, 3],
  },
  {
    text: ['秘境复活次数', '秘境復活次數', 'Revivals in the Secret Land', '秘境での復活回数', '비경 되살리기 횟수'],
    values: [1, 1, 1, 2, 2, 2, 3, 3, 3],
  },
  {
    text: ['十连宝箱价格倍数', '十連寶箱價格倍數', 'Price of ten chests', '宝箱十連の値段の倍率', '상자 열 개 값 배수'],
    values: [1, 1, 1, 0.95, 0.95, 0.9, 0.9, 0.85, 0.8],
  },
  {
    text: [
      '大锅叔记得你的口味',
      '大鍋叔記得你的口味',
      'The cook knows your taste',
      'ナベ親方が好みを覚えている',
      '솥아재가 입맛을 기억함',
    ],
    values: always(1),
  },
];

export const VipPrivilegeItem: Table<'VipPrivilegeItem'> = tableOf(numbers(privileges.length, 760101), (_, index) => ({
  Desc: privileges[index].text,
}));

const FIRST = 76001;
const giftOf = (level: number) => 78000 + level;

/** Heroes who join at a VIP level, by the level. */
const guests: Record<number, number> = { 3: 10032, 5: 10050, 8: 10052 };

export const Vip: Table<'Vip'> = tableOf(numbers(LEVELS, FIRST), (_, level) => {
  const cells = privileges.flatMap(({ values }, index) => [
    [`PID${index + 1}`, 760101 + index],
    [`PValue${index + 1}`, values[level]],
  ]);
  return {
    Level: level,
    VipIntegral: [0, 50, 250, 750, 1500, 3000, 6000, 12000, 25000][level],
    LoginNum: [0, 2, 4, 7, 12, 20, 30, 45, 60][level],
    TaskNum: [0, 10, 25, 50, 80, 120, 160, 210, 260][level],
    ADNum: [0, 5, 15, 40, 80, 140, 220, 320, 450][level],
    DailyDiamondNum: 5 + 5 * level,
    RewardID: guests[level] ?? 0,
    RewardNum: guests[level] ? 1 : 0,
    GradeGiftID: level > 0 ? giftOf(level) : '',
    ...Object.fromEntries(cells),
  };
});

export const PrivilegeGift: Table<'PrivilegeGift'> = tableOf(numbers(LEVELS - 1, giftOf(1)), (_, index) => {
  const level = index + 1;
  return {
    GetItemNum: 30 * level,
    Item1ID: SILVER_KEY,
    Item1Num: 1 + 2 * level,
    Item2ID: EPIC_FRAGMENT,
    Item2Num: 5 * level,
    Item3ID: level < 4 ? YUANBAO : GOLD_KEY,
    Item3Num: level < 4 ? 20 * level : level - 2,
    Item4ID: level < 5 ? '' : LEGEND_FRAGMENT,
    Item4Num: level < 5 ? '' : 5 * (level - 4),
  };
});
