/** What opens when. The home screen always names the next one. */
import { UIMainBtnType, UnlockType } from '../kinds/story';
import type { Words } from '../words';
import { numbers, type Table, tableOf } from '../written';

/** Main tasks and towns that open something, used by the settings as well. */
export const openedByTask = {
  shop: 8100206,
  heroes: 8100208,
  bag: 8100303,
  jianghu: 8100305,
  checkin: 8100309,
  dailyTasks: 8100403,
  pass: 8100408,
} as const;

/** Never move one of these to a later town: players who have it already would lose it. */
export const openedByTown = {
  /** They are offered for six hours after the first start, so they have to open early. */
  welcomePacks: 2,
  escort: 3,
  treasury: 3,
  lantern: 4,
  gifts: 5,
  egg: 6,
  exchange: 7,
  chess: 8,
  arena: 9,
  ranking: 10,
  wulin: 11,
  explore: 12,
  challenge: 14,
} as const;

const { Level: byTown, Task: byTask } = UnlockType;
const { Shop, Hero, Tavern, JiangHu } = UIMainBtnType;

const steps: [picture: string, name: Words, by: UnlockType, when: number, page: UIMainBtnType][] = [
  ['shop', ['商店', '商店', 'Store', '店', '가게'], byTask, openedByTask.shop, Shop],
  ['heroes', ['英雄', '英雄', 'Heroes', '英雄', '영웅'], byTask, openedByTask.heroes, Hero],
  ['bag', ['背包', '背包', 'Bag', 'かばん', '가방'], byTask, openedByTask.bag, Tavern],
  ['escort', ['护镖', '護鏢', 'Escort', '荷の護衛', '짐 호위'], byTask, openedByTask.jianghu, JiangHu],
  [
    'egg',
    ['幸运砸蛋', '幸運砸蛋', 'Lucky Egg', '幸運のたまご割り', '행운의 알 깨기'],
    byTown,
    openedByTown.egg,
    JiangHu,
  ],
  [
    'exchange',
    ['英雄兑换', '英雄兌換', 'Hero Exchange', '英雄の交換', '영웅 바꾸기'],
    byTown,
    openedByTown.exchange,
    Hero,
  ],
  [
    'chess',
    ['江湖跳棋', '江湖跳棋', 'Board Game', '江湖すごろく', '강호 말판놀이'],
    byTown,
    openedByTown.chess,
    JiangHu,
  ],
  ['arena', ['武林大会', '武林大會', 'Wulin Congress', '武林大会', '무예 대회'], byTown, openedByTown.arena, JiangHu],
  ['wulin', ['游历江湖', '遊歷江湖', 'World Travel', '江湖めぐり', '강호 유람'], byTown, openedByTown.wulin, JiangHu],
  [
    'explore',
    ['古墓探索', '古墓探索', 'Exploration', '古い墓の探検', '옛 무덤 탐험'],
    byTown,
    openedByTown.explore,
    JiangHu,
  ],
  [
    'challenge',
    ['挑战秘境', '挑戰秘境', 'Secret Land', '秘境に挑む', '비경에 도전'],
    byTown,
    openedByTown.challenge,
    JiangHu,
  ],
];

export const UnlockTips: Table<'UnlockTips'> = tableOf(numbers(steps.length, 830001), (_, index) => {
  const [picture, name, by, when, page] = steps[index];
  return {
    UnlockSystem: name,
    UnlockType: by,
    UnlockID: when,
    UnlockSystemLocation: page,
    Icon1Path: `unlock_${picture}`,
  };
});
