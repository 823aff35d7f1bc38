/** What the sign on the home screen promises next, and how far away it is. */
import { modes } from '../economy/modes';
import { UIMainBtnType, UnlockType } from '../kinds/story';
import { buildings, chapters, towns } from '../story';
import { compose, type Words } from '../words';
import { numbers, type Table, tableOf } from '../written';
import { PVE4GuMuTanSuo as tombs } from './journeys';
import { openedByTask, openedByTown } from './unlocks';

const { Level: byTown, Task: byTask } = UnlockType;
const { Shop, Hero, Main, Tavern, JiangHu } = UIMainBtnType;

type Step = [picture: string, name: Words, by: UnlockType, when: number, page: UIMainBtnType];

const features: Step[] = [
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

/** The names of the seasons through which the road leads, one for each chapter. */
const seasons: Record<string, Words> = {
  spring: ['春天', '春天', 'Spring', '春', '봄'],
  summer: ['夏天', '夏天', 'Summer', '夏', '여름'],
  autumn: ['秋天', '秋天', 'Autumn', '秋', '가을'],
  winter: ['冬天', '冬天', 'Winter', '冬', '겨울'],
};
const tombName: Words = ['第{0}座古墓', '第{0}座古墓', 'Tomb {0}', '{0}つ目の墓', '{0}번째 무덤'];
const teamName: Words = ['第{0}支队伍', '第{0}支隊伍', 'Team {0}', '{0}つ目の隊', '{0}번째 탐험대'];
const salt: Words = ['盐', '鹽', 'Salt', '塩', '소금'];

/** A trade that no town before has had. */
const newTrade = (town: number) =>
  buildings.find(({ key }) => towns.findIndex(({ buildings }) => buildings.includes(key)) === town - 1);

/** What a later town has for the first time. One thing a town is enough: the sign tells of the next one only. */
function newIn(town: number): Step[] {
  const step = (picture: string, name: Words, page = Main): Step[] => [[picture, name, byTown, town, page]];
  const chapter = chapters[(town - 1) / 10];
  if (chapter) return step(chapter.season, seasons[chapter.season]);
  const tomb = Object.values(tombs).findIndex(({ UnlockLevel }) => UnlockLevel === town);
  if (tomb >= 0) return step('explore', compose(tombName, tomb + 1), JiangHu);
  const trade = newTrade(town);
  if (trade) return step(trade.key, trade.name);
  const team = modes.explore.teams.indexOf(town);
  if (team >= 0) return step('team', compose(teamName, team + 2), JiangHu);
  return town === towns.length ? step('salt', salt) : [];
}

const lastFeature = Math.max(...Object.values(openedByTown));
const steps = [...features, ...towns.slice(lastFeature).flatMap(({ level }) => newIn(level))];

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
