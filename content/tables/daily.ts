/** What each day asks and gives: daily tasks, the treasury, check-in. */

import { EPIC_FRAGMENT, GOLD_KEY, PASS_EXPERIENCE, SILVER_KEY, TOKEN, YUANBAO } from '../goods';
import { ItemGoodsType } from '../kinds/goods';
import { type DailyTaskKind, DailyTaskType } from '../kinds/tasks';
import { compose, type Words } from '../words';
import { numbers, type Table, tableOf, type Written } from '../written';

/** Times, yuanbao, picture as "atlas:frame", name, text. */
type Errand = [times: number, yuanbao: number, picture: string, name: Words, text: Words];

/** Every kind of task has one a day. */
const errands: Record<DailyTaskKind, Errand> = {
  [DailyTaskType.DailyLogin]: [
    1,
    3,
    'task:task_town',
    ['露个面', '露個面', 'Show your face', '顔を出す', '얼굴 비치기'],
    [
      '今天来过了，就算完成。',
      '今天來過了，就算完成。',
      'You came. That is all.',
      '来てくれた。それで十分。',
      '오셨네요. 그거면 됐어요.',
    ],
  ],
  [DailyTaskType.HuBiao]: [
    2,
    3,
    'task:task_escort',
    ['镖队上路', '鏢隊上路', 'On the road', '荷の護衛に出る', '짐 호위 나서기'],
    [
      '护镖打赢%{Schedule}次。',
      '護鏢打贏%{Schedule}次。',
      'Win %{Schedule} escort fights.',
      '荷の護衛で%{Schedule}回勝つ。',
      '짐 호위에서 %{Schedule}번 이기세요.',
    ],
  ],
  [DailyTaskType.Duplicate]: [
    2,
    3,
    'task:task_jianghu',
    ['江湖走一遭', '江湖走一遭', 'A turn round the world', '江湖めぐり', '강호 한 바퀴'],
    [
      '游历江湖打赢%{Schedule}次。',
      '遊歷江湖打贏%{Schedule}次。',
      'Win %{Schedule} fights on your world travel.',
      '江湖めぐりで%{Schedule}回勝つ。',
      '강호 유람에서 %{Schedule}번 이기세요.',
    ],
  ],
  [DailyTaskType.JumpingChess]: [
    2,
    3,
    'main:dice',
    ['掷骰子', '擲骰子', 'Roll the dice', 'さいころを振る', '주사위 던지기'],
    [
      '跳棋掷%{Schedule}次骰子。',
      '跳棋擲%{Schedule}次骰子。',
      'Roll %{Schedule} times in the board game.',
      'すごろくで%{Schedule}回さいころを振る。',
      '말판놀이에서 주사위를 %{Schedule}번 던지세요.',
    ],
  ],
  [DailyTaskType.SmashEgg]: [
    1,
    3,
    'main:egg',
    ['砸个蛋', '砸個蛋', 'Crack an egg', 'たまごを割る', '알 깨기'],
    [
      '砸开%{Schedule}个蛋。',
      '砸開%{Schedule}個蛋。',
      'Smash %{Schedule} egg.',
      'たまごを%{Schedule}個割る。',
      '알을 %{Schedule}개 깨세요.',
    ],
  ],
  [DailyTaskType.Challenge]: [
    2,
    3,
    'task:task_jianghu',
    ['找人比划', '找人比劃', 'Pick a challenge', '挑戦する', '한판 붙기'],
    [
      '在秘境打赢%{Schedule}次。',
      '在秘境打贏%{Schedule}次。',
      'Win %{Schedule} fights in the Secret Land.',
      '秘境で%{Schedule}回勝つ。',
      '비경에서 %{Schedule}번 이기세요.',
    ],
  ],
  [DailyTaskType.WatchVideoGotCoin]: [
    1,
    3,
    'task:task_coins',
    ['看戏领银币', '看戲領銀幣', 'Silver for a show', '芝居を見て銀貨', '구경하고 은화 받기'],
    [
      '看视频领银币%{Schedule}次。',
      '看影片領銀幣%{Schedule}次。',
      'Watch %{Schedule} video for silver.',
      '動画を見て銀貨を%{Schedule}回もらう。',
      '영상을 보고 은화를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.WatchVideoGotToken]: [
    1,
    3,
    'task:task_tokens',
    ['看戏领英雄令', '看戲領英雄令', 'Tokens for a show', '芝居を見て英雄札', '구경하고 영웅패 받기'],
    [
      '看视频领英雄令%{Schedule}次。',
      '看影片領英雄令%{Schedule}次。',
      'Watch %{Schedule} video for hero tokens.',
      '動画を見て英雄札を%{Schedule}回もらう。',
      '영상을 보고 영웅패를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.WatchVideoGotYuanBao]: [
    1,
    3,
    'main:ingot',
    ['看戏领元宝', '看戲領元寶', 'Gold for a show', '芝居を見て金塊', '구경하고 금덩이 받기'],
    [
      '看视频领元宝%{Schedule}次。',
      '看影片領元寶%{Schedule}次。',
      'Watch %{Schedule} video for gold.',
      '動画を見て金塊を%{Schedule}回もらう。',
      '영상을 보고 금덩이를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.FinishMainTask]: [
    2,
    4,
    'task:task_town',
    ['先干活', '先幹活', 'Work first', 'まず仕事', '일부터 하기'],
    [
      '完成%{Schedule}个城镇任务。',
      '完成%{Schedule}個城鎮任務。',
      'Finish %{Schedule} town tasks.',
      '町の仕事を%{Schedule}つ済ませる。',
      '고을 일을 %{Schedule}개 마치세요.',
    ],
  ],
  [DailyTaskType.DrawHeros]: [
    1,
    4,
    'task:task_draw',
    ['添双筷子', '添雙筷子', 'One more pair of chopsticks', '箸をもう一膳', '젓가락 한 벌 더'],
    [
      '招募英雄%{Schedule}次。',
      '招募英雄%{Schedule}次。',
      'Recruit %{Schedule} hero.',
      '英雄を%{Schedule}回招く。',
      '영웅을 %{Schedule}번 모셔 오세요.',
    ],
  ],
  [DailyTaskType.UpgradeStar]: [
    1,
    4,
    'task:task_star',
    ['添颗星', '添顆星', 'One more star', '星をひとつ', '별 하나 더'],
    [
      '英雄升星%{Schedule}次。',
      '英雄升星%{Schedule}次。',
      'Give a hero %{Schedule} star.',
      '英雄の星を%{Schedule}つ増やす。',
      '영웅의 별을 %{Schedule}개 올리세요.',
    ],
  ],
  [DailyTaskType.PassLevel]: [
    1,
    6,
    'main:map',
    ['去下一个镇', '去下一個鎮', 'On to the next town', '次の町へ', '다음 고을로'],
    [
      '往前走%{Schedule}个镇。',
      '往前走%{Schedule}個鎮。',
      'Move on by %{Schedule} town.',
      '町を%{Schedule}つ進む。',
      '고을을 %{Schedule}곳 옮겨 가세요.',
    ],
  ],
  [DailyTaskType.ReceiveVipFreeYuanbao]: [
    1,
    3,
    'main:ingot',
    ['今天的元宝', '今天的元寶', 'The daily gold', '今日の金塊', '오늘의 금덩이'],
    [
      '领%{Schedule}次每日免费元宝。',
      '領%{Schedule}次每日免費元寶。',
      'Free daily gold to collect: %{Schedule}.',
      '毎日の金塊を%{Schedule}回受け取る。',
      '매일 주는 금덩이를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.GotCoinTimes]: [
    1,
    3,
    'task:task_coins',
    ['商店的银币', '商店的銀幣', 'Silver from the store', '店の銀貨', '가게 은화'],
    [
      '在商店领%{Schedule}次银币。',
      '在商店領%{Schedule}次銀幣。',
      'Bags of silver to pick up in the store: %{Schedule}.',
      '店で銀貨を%{Schedule}回受け取る。',
      '가게에서 은화를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.GotPileOfToken]: [
    1,
    3,
    'task:task_tokens',
    ['一堆英雄令', '一堆英雄令', 'A pile of tokens', '英雄札ひと山', '영웅패 한 무더기'],
    [
      '在商店领一堆英雄令，%{Schedule}次。',
      '在商店領一堆英雄令，%{Schedule}次。',
      'Piles of tokens to pick up in the store: %{Schedule}.',
      '店で英雄札のひと山を%{Schedule}回受け取る。',
      '가게에서 영웅패 무더기를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.GotBoxOfToken]: [
    1,
    3,
    'task:task_tokens',
    ['一箱英雄令', '一箱英雄令', 'A box of tokens', '英雄札ひと箱', '영웅패 한 상자'],
    [
      '在商店领一箱英雄令，%{Schedule}次。',
      '在商店領一箱英雄令，%{Schedule}次。',
      'Boxes of tokens to pick up in the store: %{Schedule}.',
      '店で英雄札のひと箱を%{Schedule}回受け取る。',
      '가게에서 영웅패 상자를 %{Schedule}번 받으세요.',
    ],
  ],
  [DailyTaskType.WatchAD]: [
    3,
    4,
    'main:video',
    ['看三场戏', '看三場戲', 'Three shows', '芝居を三つ', '구경 세 번'],
    [
      '看%{Schedule}个视频。',
      '看%{Schedule}個影片。',
      'Watch %{Schedule} videos.',
      '動画を%{Schedule}本見る。',
      '영상을 %{Schedule}편 보세요.',
    ],
  ],
};

export const DailyTask: Table<'DailyTask'> = tableOf(
  numbers(Object.keys(errands).length, 82001),
  (id): Written<'DailyTask'> => {
    const kind = (id - 82000) as DailyTaskKind;
    const [times, yuanbao, picture, name, text] = errands[kind];
    const [atlas, frame] = picture.split(':');
    return {
      TaskName: name,
      TaskInfo: text,
      TaskType: kind,
      Schedule: times,
      Icon1Path: frame,
      Icon1Atlas: atlas,
      Reward1Type: YUANBAO,
      Reward1Num: yuanbao,
      Reward2Type: PASS_EXPERIENCE,
      Reward2Num: 10,
    };
  },
);

/** The chest behind the tasks of the day. */
export const DailyTaskReward: Table<'DailyTaskReward'> = {
  [YUANBAO]: { RewardNum: 15 },
  [SILVER_KEY]: { RewardNum: 1 },
};

/** The ten cards of the treasury, from small to great. */
export const Reward: Table<'Reward'> = tableOf(numbers(10, 65001), (_, index) => ({
  RewardID: 420071 + index,
  RewardNum: 1,
  RewardProbability: [160, 160, 140, 120, 120, 120, 80, 60, 25, 15][index],
}));

const dayTitle: Words = ['第{0}天', '第{0}天', 'Day {0}', '{0}日目', '{0}일째'];

type Gift = [kind: number, item: number, count: number];

/** The rewards of a week in the calendar. It comes four times; only the hero of the seventh day changes. */
const week: Gift[] = [
  [ItemGoodsType.yuanbao, YUANBAO, 10],
  // Tokens are counted in minutes of income.
  [ItemGoodsType.token, TOKEN, 60],
  [ItemGoodsType.SilverKey, SILVER_KEY, 1],
  [ItemGoodsType.yuanbao, YUANBAO, 20],
  [ItemGoodsType.HeroFragments_purple, EPIC_FRAGMENT, 3],
  [ItemGoodsType.GoldKey, GOLD_KEY, 1],
  [ItemGoodsType.yuanbao, YUANBAO, 40],
];
/** The heroes of the four seventh days: no chest has given them by then. */
const guests = [10007, 10033, 10038, 10040];

export const CheckinReward: Table<'CheckinReward'> = tableOf(numbers(28, 61001), (_, index) => {
  const [kind, item, count] = week[index % 7];
  const guest = index % 7 === 6 ? guests[Math.floor(index / 7)] : 0;
  return {
    Title: compose(dayTitle, index + 1),
    Reward1Type: kind,
    Reward1ID: item,
    Reward1Num: count,
    Reward2Type: guest ? ItemGoodsType.Hero : 0,
    Reward2ID: guest,
    Reward2Num: guest ? 1 : 0,
    Reward3Type: 0,
    Reward3ID: 0,
    Reward3Num: 0,
  };
});
