/*
 * Plays random histories of purchases and claims, and checks after each step that the player owns
 * exactly what the tables promise. A deed acts through the game's own functions and returns the
 * expected change, or null for a refusal, which must leave the goods as they were. The test adds
 * these changes to a running total and compares it with a fresh count from the game data. Days
 * pass and the game restarts on the way, while the total simply goes on.
 */
import { COIN, TOKEN, VIP_POINT, YUANBAO } from '@content/goods';
import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { GROWTH_FUND } from '@content/products';
import { random, system } from '@engine';
import { AppUtils } from '@game/Common/AppUtils';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { SaveDataType } from '@game/GameData/GameDataUtils';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';
import { newGame, restart, setClock } from '@game/testing/newGame';
import { BigNumber } from 'bignumber.js';
import { afterEach, expect, it } from 'vitest';
import { claimCard, claimFirstCharge, claimFund } from './claims';
import { type ChestOffer, openChest } from './draws';
import { deliver } from './purchases';
import {
  buyChips,
  CHIP_REFRESH_PRICE,
  chipsAt,
  claimFreeYuanbao,
  claimResource,
  joinCommunity,
  refreshChips,
} from './shop';
import { takeSupply } from './supplies';
import { buyVipGift, callVipHero, claimVipYuanbao } from './vip';

/**
 * Both the game and the expected sums read these tables, so a wrong number in a table itself goes
 * unnoticed here.
 */
const tables = buildPackage();
/**
 * Looked up at each use, so that no deed holds on to an instance from before a restart.
 */
const game = () => GameDataManager.Instance;
const pick = <Item>(list: readonly Item[]): Item => list[Math.floor(random.next() * list.length)];
const pickRow = <Row>(sheet: Record<string, Row>): [id: string, row: Row] => pick(Object.entries(sheet));

/** Goods by their items; heroes are counted together. Income is left out, as its value changes. */
type Bag = Record<string, number>;

/**
 * Keeps keys whose count has come down to zero, so both sides of a comparison have to filter them
 * out.
 */
const sum = (...bags: Bag[]): Bag => {
  const total: Bag = {};
  for (const [name, count] of bags.flatMap((bag) => Object.entries(bag))) total[name] = (total[name] ?? 0) + count;
  return total;
};
const spent = (amount: number): Bag => ({ [YUANBAO]: -amount });

/** The goods that a row promises: `cells(row, 'Reward')` reads `Reward1ID`, `Reward1Num` and so on. */
function cells(row: object, name: string): Bag {
  // A column that the row lacks reads as undefined, which `goods` turns into an empty bag. Rows
  // with fewer than four rewards therefore need no special case.
  const cell = (index: number, what: string) => (row as Record<string, string | number>)[`${name}${index}${what}`];
  return sum(...[1, 2, 3, 4].map((index) => goods(cell(index, 'ID'), cell(index, 'Num'))));
}
function goods(id: string | number, count: string | number): Bag {
  // The content of packs is income.
  if (!id || !count || id in tables.ItemGoods || [COIN, TOKEN].includes(Number(id))) return {};
  return { [id in tables.Hero ? 'heroes' : id]: Number(count) };
}

function owned(): Bag {
  // Counts copies, not different heroes: a second copy of a known hero also adds one.
  const heroes = Object.values(game().HeroData.GetHeroMap()).reduce((count, { HeroNum }) => count + HeroNum, 0);
  const items = Object.keys(tables.Item).map((id) => ({ [id]: game().GetItemNum(id) }));
  const all = sum(...items, { [YUANBAO]: game().Yuanbao, [VIP_POINT]: game().ShopData.VIPScore, heroes });
  // Without this filter an item that the player lacks would appear as 0 and differ from a total
  // that never mentions it.
  return Object.fromEntries(Object.entries(all).filter(([, count]) => count));
}

const CHESTS: [chest: ChestOffer, price: number, key: ItemGoodsType, keyID: number][] = [
  [Offer.GoldChest, 100, ItemGoodsType.SilverKey, 410004],
  [Offer.SupremeChest, 300, ItemGoodsType.GoldKey, 410005],
];

/** Every way to buy or claim something. Returns the change that the price lists promise, or null if impossible. */
const deeds: Record<string, () => Bag | null> = {
  'some free yuanbao': () => ({ [YUANBAO]: claimFreeYuanbao() }),
  'yuanbao for money': () => {
    const [id, { CommodityID, GoodsNum, Gifts }] = pickRow(tables.ShopRecharge);
    // Has to be read before `deliver`, which records the purchase. A pack of 500 brings 1000 the
    // first time and 500 later; its VIP points are never doubled.
    const times = game().ShopData.IsFirstRechargeByID(id) ? 2 : 1;
    return deliver(CommodityID) ? { [YUANBAO]: times * GoodsNum, [VIP_POINT]: Gifts } : null;
  },
  'a gift pack': () => {
    const [, row] = pickRow(tables.LimitedTimeGift);
    return deliver(row.CommodityID) ? sum(cells(row, 'Reward'), { [VIP_POINT]: row.PointsNum }) : null;
  },
  'a card of the month': () => {
    const [, { CommodityID, IntegralNum }] = pickRow(tables.MonthlyCard);
    // The purchase itself brings only points. The goods of the card are counted by the next deed,
    // when they are claimed.
    return deliver(CommodityID) ? { [VIP_POINT]: IntegralNum } : null;
  },
  'what a card brings today': () => {
    const card = pick([MonthCard.Ordinary, MonthCard.WithoutVideos] as const);
    const { Goods1ID, Goods1Num, Goods2ID, Goods2Num, Goods3ID, Goods3Num } = tables.MonthlyCard[card];
    return claimCard(card)
      ? sum(goods(Goods1ID, Goods1Num), goods(Goods2ID, Goods2Num), goods(Goods3ID, Goods3Num))
      : null;
  },
  'the growth fund': () => {
    // `deliver` would pay for the fund again at each call, so the deed itself has to stop after
    // the first purchase.
    if (game().ShopData.BuyVIPGrowth || !deliver(GROWTH_FUND)) return null;
    // Written out by hand, while `deliver` takes both amounts from the settings GrowthFundReward
    // and GrowthFundIntegral. Whoever changes those has to change these too.
    return { [YUANBAO]: 1000, [VIP_POINT]: 750 };
  },
  'a payment of the fund': () => {
    const [id, { RewardID, RewardNum }] = pickRow(tables.GrowthTask);
    return claimFund(id) ? goods(RewardID, RewardNum) : null;
  },
  'a gift for the first purchase': () => {
    const [first, second, third] = Object.values(tables.FirstRecharge);
    // Chosen before the claim, so that the claim can't shift the row: 0 means the first one. Past
    // the third there is no row, which does no harm as long as the claim is refused, because
    // `cells` then never runs.
    const day = [first, second, third][game().GetDataByType(SaveDataType.FirstCharge).SubReceive];
    return claimFirstCharge() ? cells(day, 'Reward') : null;
  },
  'a chest for yuanbao': () => {
    const [chest, amount] = pick(CHESTS);
    // One gold chest gives { yuanbao: -100, heroes: 1 }. Which hero comes is random, and so only
    // the number of copies is compared.
    return openChest(chest, 1, { kind: ItemGoodsType.yuanbao, amount }) ? sum(spent(amount), { heroes: 1 }) : null;
  },
  'ten chests for keys': () => {
    const [chest, , kind, key] = pick(CHESTS);
    return openChest(chest, 10, { kind, amount: 10 }) ? { [key]: -10, heroes: 10 } : null;
  },
  'a chest for a video': () => (openChest(pick(CHESTS)[0]) ? { heroes: 1 } : null),
  'some shards': () => {
    const [place] = pickRow(tables.ShopFragment);
    const { ChipPrice, Discount, ChipID, ChipNum } = chipsAt(place)!;
    // The discount is a percentage taken off: 200 at a discount of 25 costs 150. The offer is read
    // before buying, so the sum uses the price that was shown.
    return buyChips(place) ? sum(spent(Math.round(ChipPrice * (1 - Discount / 100))), { [ChipID]: ChipNum }) : null;
  },
  'other shards': () => (refreshChips() ? spent(Number(CHIP_REFRESH_PRICE.amount)) : null),
  'some hours of income': () => {
    const offer = pick(Offer.DailyResources);
    // Only the price is expected, since the income received is not part of a bag.
    return claimResource(offer) ? spent(Number(tables.ShopItem[offer].GetItemNum)) : null;
  },
  'a visit to other players': () => (joinCommunity(pick(['Facebook', 'Discord'] as const)) ? { [YUANBAO]: 50 } : null),
  'help for a player who has run short': () => {
    const kind = ItemGoodsType.yuanbao;
    takeSupply({ ItemGoodsType: kind, ShopItemID: 71009 }, new BigNumber(10));
    // Never null: this deed has no condition, and its amount must equal the one passed to
    // `takeSupply`.
    return { [YUANBAO]: 10 };
  },
  'the gift of a VIP level': () => {
    const [id, { GradeGiftID }] = pickRow(tables.Vip);
    const gift = tables.PrivilegeGift[GradeGiftID];
    return buyVipGift(Number(id)) ? sum(spent(gift.GetItemNum), cells(gift, 'Item')) : null;
  },
  'the yuanbao of a VIP level': () => {
    const [id, { DailyDiamondNum }] = pickRow(tables.Vip);
    return claimVipYuanbao(Number(id)) ? { [YUANBAO]: DailyDiamondNum } : null;
  },
  'the hero of a VIP level': () => (callVipHero(Number(pickRow(tables.Vip)[0])) ? { heroes: 1 } : null),
};

afterEach(() => {
  // The platform is shared by everything that imports the engine, so a host set by one test would
  // leak into the next.
  system.platform = 'browser';
});

it.each([
  ['the app', 1],
  ['a mini-game host', 2],
  ['the app', 3],
  ['a mini-game host', 4],
  ['the app', 5],
])('in %s the player owns the plain sum of whatever he has bought and claimed (history %i)', (place, seed) => {
  system.platform = place === 'the app' ? 'native' : 'wechat-game';
  setClock('2026-03-01T12:00');
  newGame({}, tables as unknown as ConfigPackage);
  // `pick` draws from this generator, so a seed repeats the same choice of deeds, and a failure
  // can be replayed from its history and step.
  random.seed(seed);
  let total = owned();
  const done = new Set<string>();
  for (let step = 0; step < 600; step++) {
    const [name, deed] = pickRow(deeds);
    // Remembered before the deed, because the points of a purchase can raise the level.
    const { VipID } = game().ShopData;
    const change = deed();
    if (change) done.add(name);
    // In the app heroes come with VIP levels.
    const levels = AppUtils.isAppBuild() ? Object.entries(tables.Vip) : [];
    // One purchase can cross several levels: from 2 to 4 it counts levels 3 and 4, if each has a
    // reward.
    const guests = levels.filter(([id, { RewardID }]) => RewardID && +id > VipID && +id <= game().ShopData.VipID);
    total = sum(total, change ?? {}, { heroes: guests.length });
    expect(owned(), `step ${step}: ${name}`).toEqual(
      Object.fromEntries(Object.entries(total).filter(([, count]) => count)),
    );
    expect(Math.min(...Object.values(total))).toBeGreaterThanOrEqual(0);
    // Steps 89, 179 and so on up to 539 start a new day, from 2 to 7 March. More than 809 steps
    // would break the single digit of the date.
    if (step % 90 === 89) setClock(`2026-03-0${2 + Math.floor(step / 90)}T12:00`);
    // Whatever was not saved is lost here and shows up in the comparison of the next step.
    if (step % 50 === 49) restart(tables as unknown as ConfigPackage);
  }
  // At least 15 of the 19 deeds must have succeeded once; otherwise a history full of refusals
  // would pass too.
  expect(done.size).toBeGreaterThan(Object.keys(deeds).length - 5);
});
