import { COIN, GOLD_KEY, SILVER_KEY, TOKEN, VIP_POINT, YUANBAO } from '@content/goods';
import { buildPackage } from '@content/package';
import { textTable } from '@content/texts';
import type { ChipOffer } from '@game/GameData/Items/SaveData_Shop';
import { BigNumber } from 'bignumber.js';
import { afterAll, afterEach, beforeAll, expect, it } from 'vitest';
import { GameBrowser } from '../tools/browser';
import { storedTexts } from '../tools/savedGame';
import { openFor, type Player, run } from './player';

const tables = buildPackage();
const { Extra, limitGift, shop } = textTable('zh');
/** What a player without a house earns: coins a second, tokens a minute. */
const INCOME = 5;
/** The player's VIP level: the last but one. */
const VIP = 76008;

/** Amounts by the item's id; heroes are counted together under `heroes`. */
type Bag = Record<string, unknown>;

/** One touch of a button, and what the player gains by it. */
interface Touch {
  gain: Bag;
  /** The player's answer when the page asks him. */
  answer?: string;
  /** The button's text afterwards. */
  says?: string;
  /** What to touch to close the window that has opened. */
  close?: string;
}
/** A button, or several that follow each other, with its touches. */
type Row = readonly [button: string | readonly string[], ...touches: Touch[]];

// Buttons of the page's store and of its videos
const [BUY, CANCEL, SILENT, CLOSE, TAKE] = ['买下', '取消', '不回应', '关闭', '领取'];
/** Seconds after which the game gives up waiting for a store. */
const LONG_SILENCE = 125;

const nothing: Touch = { gain: {} };
const cancelled: Touch = { gain: {}, answer: CANCEL };
const bought = (gain: Bag): Touch => ({ gain, answer: BUY });
const soldOut = (says: string): Touch => ({ gain: {}, says });
const unwatched: Touch = { gain: {}, answer: CLOSE };
const watched = (gain: Bag): Touch => ({ gain, answer: TAKE });

/** What cells of a table promise: items, or packs that hold minutes of income. */
function bag(...cells: (readonly [id: string | number, count: string | number])[]): Bag {
  return Object.fromEntries(
    cells.flatMap(([id, count]) => {
      if (!id || !count) return [];
      if (id in tables.Hero) return [['heroes', Number(count)] as const];
      const pack = tables.ItemGoods[id];
      const item = String(pack?.ItemID ?? id);
      const amount = Number(count) * Number(pack?.ItemDuration ?? 1);
      // The player has no income of coins: the coins of the next town's start count as two days' work.
      if (Number(item) === COIN)
        return [[item, (Number(tables.Level[32040].StartCoin) / (2 * 86400)) * (60 * amount)] as const];
      return [[item, amount * (Number(item) === TOKEN ? INCOME : 1)] as const];
    }),
  );
}

// Everything that the app sells for money

const recharge = Object.values(tables.ShopRecharge).map(
  (row, index): Row => [
    `UIShopItem_Recharge#${index}/button`,
    cancelled,
    // The first pack of each size holds twice as much.
    bought(bag([row.GoodsID, 2 * row.GoodsNum], [row.GiftsID, row.Gifts])),
    bought(bag([row.GoodsID, row.GoodsNum], [row.GiftsID, row.Gifts])),
  ],
);

const cards = Object.values(tables.MonthlyCard).map(
  (row, index): Row => [
    `UIShopItem_MonthCard#${index}/button`,
    cancelled,
    { ...bought(bag([row.IntegralID, row.IntegralNum])), says: Extra.get },
    { gain: bag([row.Goods1ID, row.Goods1Num], [row.Goods2ID, row.Goods2Num], [row.Goods3ID, row.Goods3Num]) },
    soldOut(limitGift.received),
  ],
);

const { GrowthFundReward, GrowthFundIntegral } = tables.Setting;
const fund: Row[] = [
  ['UIVipGrowthItem#0/button', nothing],
  [
    'UIShopZhenBaoGrowth/button',
    cancelled,
    bought(bag([YUANBAO, GrowthFundReward.Value], [VIP_POINT, GrowthFundIntegral.Value])),
    soldOut(Extra.bought),
  ],
  ...Object.values(tables.GrowthTask).map(
    ({ RewardID, RewardNum }, index): Row => [
      `UIVipGrowthItem#${index}/button`,
      { gain: bag([RewardID, RewardNum]) },
      soldOut(limitGift.received),
    ],
  ),
];

const contentsOf = (row: (typeof tables.LimitedTimeGift)[string]) =>
  bag(
    [row.Reward1ID, row.Reward1Num],
    [row.Reward2ID, row.Reward2Num],
    [row.Reward3ID, row.Reward3Num],
    [row.BonusPointsID, row.PointsNum],
  );
/** This pack is offered to players who have drawn many heroes. */
const MONTH_PACK = '77011';

const gifts = (...types: number[]) =>
  types
    .flatMap((type) => Object.entries(tables.LimitedTimeGift).filter(([, { GiftType }]) => GiftType === type))
    .map(([id, row], index): Row => {
      const times = Array<Touch>(row.RestrictionsNum).fill(bought(contentsOf(row)));
      return [
        [`UIShopItem_GiftItem#${index}/button`, 'dialog/button'],
        ...(id === MONTH_PACK ? [] : [{ ...cancelled, close: 'dialog/close' }, ...times]),
        soldOut(shop.noBuy),
      ];
    });

// The market, with one claim left of everything that the day brings

const CHESTS = [
  { offer: 71005, key: SILVER_KEY },
  { offer: 71006, key: GOLD_KEY },
];
const RESOURCES = [71002, 71003, 71004];
const price = (offer: number) => Number(tables.ShopItem[offer].GetItemNum);
const hoursOf = (offer: number) => {
  const { ItemType, ItemNum, BasicProduce } = tables.ShopItem[offer];
  const seconds = 3600 * Number(ItemNum);
  return ItemType === 1
    ? { [COIN]: seconds * Number(BasicProduce) }
    : { [TOKEN]: (seconds / 60) * Number(BasicProduce) };
};
const someYuanbao: Bag = { [YUANBAO]: expect.toSatisfy((count: number) => count >= 5 && count <= 15) };
/**
 * All claims of the day but the last are used. How many there are is told by a privilege of the VIP level: its number
 * stands behind the offer.
 */
const lastClaims = Object.fromEntries(
  Object.entries({ 71001: 1, 71002: 4, 71003: 4, 71004: 4, 71005: 2, 71006: 3 }).map(([offer, privilege]) => [
    offer,
    { ItemID: offer, DailyRecieveTimes_AD: Number(tables.Vip[VIP][`PValue${privilege}` as 'PValue1']) - 1 },
  ]),
);

let game: GameBrowser;
let player: Player;
let errors: string[];
let owned: Bag;

beforeAll(async () => {
  game = await GameBrowser.open();
});
afterEach(() => player.page.context().close());
afterAll(() => game.close());

/** Opens the game for a player who has reached the last town, without a house or yuanbao. */
async function enter(query: string): Promise<void> {
  const save = Object.fromEntries(storedTexts('last-town').map(([key, text]) => [key, JSON.parse(text)]));
  Object.assign(save.Role, { Coin: '0', YuanBao: '0', Diamond: 0 });
  Object.assign(save.Shop, { Key_SaveDate: Date.now(), VipID: VIP, DataList: lastClaims, MustDrawHeroIndex: 4 });
  save.Item.itemList = {};
  save.Chapter.ChapterList[save.Chapter.ChapterID].Buildings = {};
  ({ player, errors } = await openFor(game, save, query));
  // Videos count their seconds with this function.
  await run(
    player.page,
    `{ const slow = setInterval; setInterval = (tick, pause) => slow(tick, pause / (globalThis.haste ?? 1)); }`,
  );
  await player.enter();
  owned = await belongings();
}

/** What is saved now: the player keeps it even if the page dies. */
async function belongings(): Promise<Bag> {
  const role = await player.kept<Record<string, string>>('Role');
  const { VIPScore } = await player.kept<{ VIPScore: number }>('Shop');
  const { itemList } = await player.kept<{ itemList: Bag }>('Item');
  const { DataList } = await player.kept<{ DataList: Record<string, { HeroNum: number }> }>('Hero');
  const heroes = Object.values(DataList).reduce((sum, { HeroNum }) => sum + HeroNum, 0);
  return {
    [COIN]: role.Coin,
    [TOKEN]: role.YuanBao,
    [YUANBAO]: role.Diamond,
    [VIP_POINT]: VIPScore,
    heroes,
    ...itemList,
  };
}

/** What the player has gained since the last touch. */
async function gained(): Promise<Bag> {
  const now = await belongings();
  const count = (goods: Bag, name: string) => new BigNumber((goods[name] as string) ?? 0);
  const names = Object.keys({ ...owned, ...now });
  const changes = names.map((name) => [name, count(now, name).minus(count(owned, name)).toNumber()] as const);
  return Object.fromEntries(changes.filter(([, change]) => change));
}

/** Seconds in which a player sees what lies under the finger now; a quicker tap on something new would not count. */
const LOOK = 0.7;

async function visit([buttons, ...touches]: Row): Promise<void> {
  const [button, ...others] = [buttons].flat();
  for (const [index, { gain, answer, says, close }] of touches.entries()) {
    // Videos run fifty times as fast when they are watched to the end.
    await run(player.page, `globalThis.haste = ${answer === TAKE ? 50 : 1}`);
    await player.reaches(button);
    if (answer) {
      for (const other of others) await player.touch(other);
      await player.page.getByRole('button', { name: answer }).tap();
    }
    await player.waits(LOOK);
    await expect.poll(gained, { message: `${button}, touch ${index + 1}`, timeout: 20_000 }).toEqual(gain);
    owned = await belongings();
    if (close) {
      await player.touch(close);
      await player.waits(LOOK);
    }
    if (says) expect((await player.sees(button)).text, button).toBe(says);
  }
}

/** Touches `door`, which leads to the rows, and then visits each of them. */
async function visitAll(door: string, rows: readonly Row[]): Promise<void> {
  await player.reaches(door);
  await player.waits(LOOK);
  for (const row of rows) await visit(row);
}

/** A row for each place with shards that the market offers now. */
async function shards(): Promise<Row[]> {
  const { ChipShopDataList } = await player.kept<{ ChipShopDataList: Record<string, ChipOffer> }>('Shop');
  return Object.values(ChipShopDataList).map(({ ChipID, ChipNum, ChipPrice, Discount }, index) => [
    `UIShopItem_ChipItem#${index}/button`,
    { gain: { [ChipID]: ChipNum, [YUANBAO]: -Math.round(ChipPrice * (1 - Discount / 100)) } },
    soldOut(shop.noBuy),
  ]);
}

const drawn = { close: 'UIGetRewardDialog/close' };
const chest = (index: number, button: 'free' | 'paid') => `UIShopItem_Treasure#${index}/${button}`;
const resource = (index: number) => `UIShopItem_DailyRewardItem#${index}/button`;

/** The rows of the market for a player without yuanbao; `poor` is what happens where he can't pay. */
const market = (poor: Touch): Row[] => [
  ...CHESTS.flatMap((_, index): Row[] => [
    [chest(index, 'free'), unwatched],
    [chest(index, 'paid'), poor],
  ]),
  [resource(0), { gain: hoursOf(RESOURCES[0]) }, nothing],
  [resource(1), unwatched, watched(hoursOf(RESOURCES[1])), nothing],
  [resource(2), poor],
];
/** The rows of the market for a player with yuanbao. */
const marketForRich: Row[] = [
  ...CHESTS.flatMap(({ offer }, index): Row[] => [
    [chest(index, 'free'), { ...watched({ heroes: 1 }), ...drawn }, nothing],
    [chest(index, 'paid'), { gain: { heroes: 1, [YUANBAO]: -price(offer) }, ...drawn }],
  ]),
  [resource(2), { gain: { ...hoursOf(RESOURCES[2]), [YUANBAO]: -price(RESOURCES[2]) } }, nothing],
];

it('sells everything in the app to a player who pays, and nothing to one who does not', async () => {
  await enter('');
  // Before a purchase the gifts for the first one lead to the shop.
  const firstGifts = 'UIFirstRechargeButton';
  await visitAll(firstGifts, [['dialog/button', nothing]]);
  await visitAll(shop.vipLabel, [['UIShopItem_Recharge#0/button', { gain: {}, answer: SILENT }]]);
  await player.waits(LONG_SILENCE);

  const poor = { ...nothing, close: Extra.cancel };
  await visitAll(shop.caLabel, [
    ['UIShopItem_DailyReward/button', unwatched, watched(someYuanbao), nothing],
    ...market(poor),
    ...Object.keys(tables.ShopFragment).map((_, index): Row => [`UIShopItem_ChipItem#${index}/button`, poor]),
    ['UIShopItem_ShareItem/button#0', { gain: { [YUANBAO]: 50 } }, nothing],
    ['UIShopItem_ShareItem/button#1', { gain: { [YUANBAO]: 50 } }, nothing],
  ]);
  await visitAll(shop.zbgLabel, recharge);
  await visitAll(shop.caLabel, [...marketForRich, ...(await shards())]);
  const refresh = 'UIShopItem_ChipContainer/button#0';
  for (let times = 0; times < 3; times++) {
    await visitAll(refresh, [['dialog/button', { gain: { [YUANBAO]: -20 } }]]);
  }
  await visitAll(shop.caLabel, [[refresh, nothing], ...(await shards())]);

  // So many heroes were drawn by now that a pack is offered in the town. Another offer comes before it, in a visit of its
  // own.
  await visitAll(chest(0, 'paid'), []);
  await player.touch(drawn.close);
  owned = await belongings();
  // The button to the town lies where the heroes were closed: a tap at once would not count.
  await player.waits(1);
  await player.touch('BottomBtn3');
  const isOffered = () => run(player.page, `import('/tests/finger.ts').then((it) => it.closeOthers('SpecialGift'))`);
  // It doesn't come over a reward that waits.
  await run(player.page, `import('/tests/finger.ts').then((it) => it.takeRewards())`);
  for (; !(await isOffered()); await player.leavesFor(1)) await player.waits(90);
  owned = await belongings();
  await visit(['dialog/button', cancelled, bought(contentsOf(tables.LimitedTimeGift[MONTH_PACK]))]);

  await player.touch(Extra.shop);
  await player.touch(shop.zbgLabel);
  await visitAll(shop.monthLabel, cards);
  await visitAll(shop.growthLabel, fund);
  await visitAll(shop.cheapLabel, gifts(4, 5));
  await visitAll(shop.timeLabel, gifts(1, 2, 3));
  // Some of the gifts were keys.
  await visitAll(
    shop.caLabel,
    CHESTS.map(({ key }, index): Row => [chest(index, 'paid'), { gain: { heroes: 1, [key]: -1 }, ...drawn }]),
  );

  await player.touch(shop.zbgLabel);
  await player.touch('UIShopTreasureItem_VIP/button');
  await visitAll('dialog/right', [['dialog/button', nothing]]);
  for (let level = VIP; level > 76001; level--) {
    const gift = tables.PrivilegeGift[tables.Vip[level].GradeGiftID];
    const contents = bag(
      [gift.Item1ID, gift.Item1Num],
      [gift.Item2ID, gift.Item2Num],
      [gift.Item3ID, gift.Item3Num],
      [gift.Item4ID, gift.Item4Num],
    );
    const gain = { ...contents, [YUANBAO]: Number(contents[YUANBAO] ?? 0) - gift.GetItemNum };
    await visitAll('dialog/left', [['dialog/button', { gain }, soldOut(Extra.bought)]]);
  }
  await player.touch('dialog/close');

  await player.touch('BottomBtn3');
  const [day] = Object.values(tables.FirstRecharge);
  const presents = bag([day.Reward1ID, day.Reward1Num], [day.Reward2ID, day.Reward2Num]);
  await visitAll(firstGifts, [['dialog/button', { gain: presents }, soldOut(limitGift.received)]]);
  expect(errors).toEqual([]);
});

it('gives everything in a mini-game host to a player who watches, waits or pays', async () => {
  await enter('?host=wechat');
  await visitAll(Extra.shop, [
    ...market({ ...nothing, close: 'dialog/close' }),
    ['UIShopItem_DailyReward/button', unwatched, watched(someYuanbao), nothing],
  ]);
  await player.reaches('UIShopItem_VIP/button');
  await visitAll('dialog/right', [['dialog/button', nothing]]);
  for (let level = VIP; level >= 76001; level--) {
    await visitAll('dialog/left', [
      ['dialog/button', { gain: { [YUANBAO]: tables.Vip[level].DailyDiamondNum } }, nothing],
    ]);
  }
  const call = `UIHeroInfoDialog/${Extra.get}`;
  for (const guest of [0, 1]) await visitAll(`UIVipLevelRewardItem#${guest}`, [[call, { gain: { heroes: 1 } }]]);
  // The first guest does not come a second time, and the third not before the player has reached his VIP level.
  for (const guest of [0, 2]) {
    await visitAll(`UIVipLevelRewardItem#${guest}`, [[call, { ...nothing, close: 'UIHeroInfoDialog/close' }]]);
  }
  expect(errors).toEqual([]);
});
