/** Everything that the player can own. */

import {
  ANY_FRAGMENT,
  ARENA_POINT,
  CHALLENGE_POINT,
  COIN,
  DICE,
  EPIC_FRAGMENT,
  GOLD_KEY,
  LEGEND_FRAGMENT,
  PASS_EXPERIENCE,
  SILVER_KEY,
  TOKEN,
  VIP_POINT,
  YUANBAO,
} from '../goods';
import { ItemGoodsType } from '../kinds/goods';
import { heroes, type Quality } from '../story';
import goodsNames from '../texts/battlePass';
import { compose, type Words, wordsFor } from '../words';
import type { Table, Written } from '../written';
import { qualityNumber } from './people';

type ItemRow = Written<'Item'>;

/** Pictures: the larger one, then the smaller one. */
const item = (kind: number, quality: number, pictures: [string, string], name: Words, text: Words, atlas = 'main') =>
  ({
    Name: name,
    Describle: text,
    Type: kind,
    Quality: quality,
    IconAtlas: atlas,
    IconPath1: pictures[0],
    IconPath2: pictures[1],
  }) satisfies ItemRow;

const twice = (picture: string): [string, string] => [picture, picture];

const everyday: Table<'Item'> = {
  [COIN]: item(ItemGoodsType.Coin, 1, ['ico_pocke_coin', 'ico_coin_01'], wordsFor(goodsNames.coin), [
    '店铺挣来的钱，在镇上花，也留在镇上。',
    '店鋪掙來的錢，在鎮上花，也留在鎮上。',
    'Earned in town, spent in town, and left in town.',
    '店で稼いだお金。この町で使い、この町に置いていく。',
    '가게에서 번 돈. 고을에서 쓰고 고을에 두고 가요.',
  ]),
  [TOKEN]: item(ItemGoodsType.token, 2, ['ico_pocke_token', 'ico_pocke_01'], wordsFor(goodsNames.token), [
    '护镖挣来的。英雄看见它，就肯多练一会儿功。',
    '護鏢掙來的。英雄看見它，就肯多練一會兒功。',
    'Escort pay. Heroes train a little longer for it.',
    '荷の護衛の手間賃。これを見ると、英雄はもう少し修業する。',
    '짐 호위로 버는 품삯. 영웅들이 조금 더 단련할 마음을 내요.',
  ]),
  [YUANBAO]: item(ItemGoodsType.yuanbao, 4, ['ico_ingot_02', 'ico_ingot_01'], wordsFor(goodsNames.yuanbao), [
    '走到哪个镇都认的金元宝。',
    '走到哪個鎮都認的金元寶。',
    'Gold is good in every town on the road.',
    'どの町でも通じる金の塊。',
    '어느 고을에서나 통하는 금덩이.',
  ]),
  [SILVER_KEY]: item(
    ItemGoodsType.SilverKey,
    3,
    ['goods_key_silvery_01', 'ico_key_silvery_01'],
    wordsFor(goodsNames.silverKey),
    [
      '开黄金宝箱用。箱子里坐着一位英雄。',
      '開黃金寶箱用。箱子裡坐著一位英雄。',
      'Opens a golden chest. There is a hero sitting in it.',
      '黄金の宝箱を開ける鍵。中には英雄がひとり座っている。',
      '황금 상자를 열어요. 안에 영웅이 한 분 앉아 계세요.',
    ],
  ),
  [GOLD_KEY]: item(ItemGoodsType.GoldKey, 5, ['goods_key_gold_01', 'ico_key_gold_01'], wordsFor(goodsNames.goldKey), [
    '开至尊宝箱用。里面的英雄等得比较久。',
    '開至尊寶箱用。裡面的英雄等得比較久。',
    'Opens a supreme chest. The hero inside has waited longer.',
    '至尊の宝箱を開ける鍵。中の英雄は、もう少し長く待っている。',
    '지존 상자를 열어요. 안의 영웅은 조금 더 오래 기다렸어요.',
  ]),
  [EPIC_FRAGMENT]: item(
    ItemGoodsType.HeroFragments_purple,
    4,
    twice('goods_debris_purple_01'),
    wordsFor(goodsNames.epicChip),
    [
      '，可请来一位史诗英雄。',
      '，可請來一位史詩英雄。',
      '. An epic hero comes along.',
      '。極上の英雄がひとり来てくれる。',
      '. 에픽 영웅 한 명이 와요.',
    ],
  ),
  [LEGEND_FRAGMENT]: item(
    ItemGoodsType.HeroFragments_Yellow,
    5,
    twice('goods_debris_yellow_01'),
    wordsFor(goodsNames.legendChip),
    [
      '，可请来一位传说英雄。',
      '，可請來一位傳說英雄。',
      '. A legendary hero comes along.',
      '。伝説の英雄がひとり来てくれる。',
      '. 전설 영웅 한 명이 와요.',
    ],
  ),
  [ARENA_POINT]: item(
    ItemGoodsType.ArenaPoint,
    2,
    twice('rank'),
    ['武林大会积分', '武林大會積分', 'Wulin Congress Points', '武林大会のポイント', '무예 대회 점수'],
    [
      '打赢一场，名字往上挪一格。',
      '打贏一場，名字往上挪一格。',
      'Every win moves your name up the wall.',
      '勝つたびに、名前がひとつ上がる。',
      '이길 때마다 이름이 한 칸씩 올라가요.',
    ],
  ),
  [CHALLENGE_POINT]: item(
    ItemGoodsType.ChallengePoint,
    2,
    twice('shield'),
    ['秘境积分', '秘境積分', 'Secret Land Points', '秘境のポイント', '비경 점수'],
    [
      '拿去秘境的兑换商店换东西。',
      '拿去秘境的兌換商店換東西。',
      'The Challenge Store takes nothing else.',
      '秘境の「引換の店」で品物と交換できる。',
      '비경의 교환 가게에서 물건으로 바꿀 수 있어요.',
    ],
  ),
  [DICE]: item(
    ItemGoodsType.JumpingPoint,
    3,
    twice('ico_dice_01'),
    ['骰子', '骰子', 'Dice', 'さいころ', '주사위'],
    [
      '跳棋用的。掷出几，走几步。',
      '跳棋用的。擲出幾，走幾步。',
      'For the board game. Roll it, then hop.',
      'すごろく用。出た目だけ跳ぶ。',
      '말판놀이에 써요. 나온 만큼 뛰어요.',
    ],
    'JumpingChess',
  ),
  [VIP_POINT]: item(
    ItemGoodsType.VIPIntegral,
    4,
    twice('ico_vip_03'),
    ['VIP积分', 'VIP積分', 'VIP Points', 'VIPポイント', 'VIP 점수'],
    [
      '攒够了，VIP等级就升。',
      '攢夠了，VIP等級就升。',
      'Enough of them, and your VIP level rises.',
      'たまるとVIPのレベルが上がる。',
      '모이면 VIP 레벨이 올라요.',
    ],
  ),
  [ANY_FRAGMENT]: item(ItemGoodsType.Fragment_All, 5, twice('shardRare'), wordsFor(goodsNames.fragment_All), [
    '哪位传说英雄缺碎片，都能用它补上。',
    '哪位傳說英雄缺碎片，都能用它補上。',
    'Fills in for any shard that a legendary hero still lacks.',
    '伝説の英雄のかけらが足りない時、どれの代わりにもなる。',
    '전설 영웅의 조각이 모자랄 때 무엇이든 대신해요.',
  ]),
  [PASS_EXPERIENCE]: item(
    ItemGoodsType.BattlePassExp,
    3,
    twice('ico_zjm_jhl_zm_01'),
    ['江湖令积分', '江湖令積分', 'World Order Points', '江湖手形のポイント', '강호패 점수'],
    [
      '做每日任务得来，给江湖令升级。',
      '做每日任務得來，給江湖令升級。',
      'Earned with daily tasks. They raise your world order.',
      '今日の仕事でもらえる。江湖手形のレベルが上がる。',
      '오늘 할 일을 하면 받아요. 강호패 레벨이 올라요.',
    ],
  ),
};

// The game puts this text behind "Consume … pieces", so it begins with a space or a comma where the language needs one.
const calls: Words = [
  '，可请来{0}。',
  '，可請來{0}。',
  '. {0} will come.',
  '。{0}が来てくれる。',
  '. 함께 갈 길동무: {0}.',
];
const shards: Words = ['{0}碎片', '{0}碎片', '{0} Shard', '{0}のかけら', '{0} 조각'];

const chipKind: Record<Quality, number> = {
  Rare: ItemGoodsType.RareChip,
  Epic: ItemGoodsType.EpicChip,
  Legend: ItemGoodsType.LegendChip,
};

/** Shards of one hero: 410100 and the hero's number. */
export const shardOf = (heroId: number): number => 410100 + heroId - 10000;

const heroShards: Table<'Item'> = Object.fromEntries(
  heroes.map((hero) => [
    shardOf(hero.id),
    {
      ...item(
        chipKind[hero.quality],
        qualityNumber[hero.quality],
        twice(`head_${hero.key}`),
        compose(shards, hero.name),
        compose(calls, hero.name),
        'heroIcon',
      ),
      HeroID: hero.id,
    },
  ]),
);

/** Shards that call any hero of a school or of a camp. */
const companies: { kind: number; picture: string; name: Words }[] = [
  {
    kind: ItemGoodsType.ExternalHeroChip,
    picture: 'outer',
    name: ['外功英雄', '外功英雄', 'External Hero', '外功の英雄', '외공 영웅'],
  },
  {
    kind: ItemGoodsType.InternalHeroChip,
    picture: 'inner',
    name: ['内功英雄', '內功英雄', 'Internal Hero', '内功の英雄', '내공 영웅'],
  },
  {
    kind: ItemGoodsType.PosionHeroChip,
    picture: 'poison',
    name: ['毒功英雄', '毒功英雄', 'Poison Hero', '毒功の英雄', '독공 영웅'],
  },
  {
    kind: ItemGoodsType.DecentHeroChip,
    picture: 'decent',
    name: ['正派英雄', '正派英雄', 'Justice Hero', '正派の英雄', '정파 영웅'],
  },
  {
    kind: ItemGoodsType.NeutralHeroChip,
    picture: 'neutral',
    name: ['中立英雄', '中立英雄', 'Neutral Hero', '中立の英雄', '중립 영웅'],
  },
  {
    kind: ItemGoodsType.VillainHeroChip,
    picture: 'villain',
    name: ['反派英雄', '反派英雄', 'Evil Hero', '邪派の英雄', '사파 영웅'],
  },
];

const companyCalls: Words = [
  '，可请来一位{0}。',
  '，可請來一位{0}。',
  '. You get one {0}.',
  '。{0}がひとり来てくれる。',
  '. {0} 한 명이 와요.',
];

/** Epic ones first, then legendary ones. */
const companyShards: Table<'Item'> = Object.fromEntries(
  [qualityNumber.Epic, qualityNumber.Legend].flatMap((quality, row) =>
    companies.map(({ kind, picture, name }): [number, ItemRow] => [
      410000 + kind + row * 10,
      item(kind, quality, twice(picture), compose(shards, name), compose(companyCalls, name)),
    ]),
  ),
);

export const Item: Table<'Item'> = { ...everyday, ...heroShards, ...companyShards };
