/*
 * Goes through what the player can buy, win or be given, and reports what would not reach him,
 * costs an odd price or contradicts a number that the game states. checkShop calls the checks for
 * videos, goods, days, VIP levels, season pass and prices, then tests the remaining sheets itself.
 * They share the lists of kinds at the top, which say where goods of a kind can arrive, and write
 * to the same findings. Rows are often read without a test; a missing one throws, which ends the
 * whole shop check and is reported by checkContent.
 */
import { worthOf } from '../economy/worth';
import {
  ANY_FRAGMENT,
  COIN,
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
import { VIPItemType } from '../kinds/privileges';
import type { ConfigPackage } from '../package';
import { product } from '../products';
import type { SettingValues, Sheet } from '../rows';
import type { Findings } from './Findings';
import { entries } from './references';
import { expectRow } from './towns';

/**
 * These are numbers of kinds under shorter names. Hero and Pack are kinds of goods here, not
 * sheets.
 */
const {
  Coin,
  token: Token,
  VIPIntegral: VipPoint,
  yuanbao: Yuanbao,
  SilverKey,
  GoldKey,
  HeroFragments_purple: EpicFragment,
  HeroFragments_Yellow: LegendFragment,
  Hero,
  ItemGoods: Pack,
} = ItemGoodsType;
/** Kinds of goods that may stand in a pack but that no rule can give to the player. */
const neverGranted: number[] = [0, 4, 5, Pack, 15, 16, ItemGoodsType.JumpingPoint, ItemGoodsType.BattlePassExp];
/** Kinds of goods that are kept as an amount in the player's purse. */
const inPurse: number[] = [Coin, Token, VipPoint, Yuanbao, ItemGoodsType.BattlePassExp];
/** Kinds of goods that fly to the purse when a daily task is claimed. */
const flying: number[] = [Coin, Token, Yuanbao, SilverKey, GoldKey, EpicFragment, LegendFragment];

/** Goods and packs that the code names by their ids, with their kinds. */
const known: Record<number, number> = {
  [COIN]: Coin,
  [TOKEN]: Token,
  [YUANBAO]: Yuanbao,
  [SILVER_KEY]: SilverKey,
  [GOLD_KEY]: GoldKey,
  [EPIC_FRAGMENT]: EpicFragment,
  [LEGEND_FRAGMENT]: LegendFragment,
  [VIP_POINT]: VipPoint,
  [ANY_FRAGMENT]: ItemGoodsType.Fragment_All,
  [PASS_EXPERIENCE]: ItemGoodsType.BattlePassExp,
  420075: Coin,
  420076: Token,
  420081: Coin,
  420082: Token,
  420083: Yuanbao,
  420084: SilverKey,
  420085: GoldKey,
  420086: EpicFragment,
  420087: LegendFragment,
  420088: ItemGoodsType.Fragment_All,
};

/** The privileges that count videos of a day. The shop has three supplies. */
const videos = [
  VIPItemType.FreeYuanbaoADs,
  VIPItemType.GoldChestADs,
  VIPItemType.SupremeChestADs,
  ...([VIPItemType.DailyResources, VIPItemType.DailyResources, VIPItemType.DailyResources] as const),
  VIPItemType.CoinADs,
  VIPItemType.TokenADs,
  VIPItemType.YuanbaoADs,
  VIPItemType.ExploreADs,
  VIPItemType.WulinRevives,
  VIPItemType.ArenaADs,
  VIPItemType.ChallengeRevives,
] as const;
/** The others: lanterns, absences, dice, a whole calendar of missed days, cards, eggs, packs and the day's luck. */
const OTHER_VIDEOS = 70;

/** The game refuses videos above the limit of a day, so nothing may be offered beyond it. */
function checkVideos({ Vip, Setting }: ConfigPackage, findings: Findings): void {
  for (const [id, level] of Object.entries(Vip)) {
    // The sum starts with the 70 other videos and adds one value for each entry of the list, so
    // DailyResources counts three times. If all 13 entries allowed 2 videos, 96 would be offered.
    const offered = videos.reduce((sum, privilege) => sum + level[`PValue${privilege}`], OTHER_VIDEOS);
    // A missing limit becomes NaN, and as no number is at most NaN, each level is then reported.
    const limit = Number(Setting.ADFreeRewardLimit?.Value);
    findings.expect(offered <= limit, `Vip ${id}: ${offered} videos are offered on a day that allows ${limit}`);
  }
}

function checkGoods({ Item, ItemGoods }: ConfigPackage, findings: Findings): void {
  for (const [id, kind] of Object.entries(known)) {
    // The id may belong to an item or a pack. If it is in neither sheet the kind is undefined,
    // which also counts as a fault.
    findings.expect((Item[id] ?? ItemGoods[id])?.Type === kind, `${id} is not what the game takes it for`);
  }
  for (const [id, item] of Object.entries(Item)) {
    findings.expect(id.startsWith('41'), `Item ${id}: items begin with 41`);
    const isShard = item.Type >= 20 && item.Type <= 29 && item.Type !== 23;
    // The limit on quality holds for shards only; other items may have any.
    findings.expect(!isShard || [3, 4, 5].includes(item.Quality), `Item ${id}: no hero has this quality`);
  }
  for (const [id, pack] of Object.entries(ItemGoods)) {
    findings.expect(id.startsWith('42'), `ItemGoods ${id}: packs begin with 42`);
    findings.expect(pack.Type === pack.ItemType, `ItemGoods ${id} is of two kinds`);
    findings.expect(!neverGranted.includes(pack.Type), `ItemGoods ${id}: nobody grants this kind`);
    // This also catches a pack whose item does not exist, since its kind is then undefined.
    findings.expect(Item[pack.ItemID]?.Type === pack.Type, `ItemGoods ${id} and its item are of different kinds`);
    const isIncome = pack.Type <= 2;
    // The comparison with 0 comes first, then both truths must agree. Income without minutes is a
    // fault, and so are minutes on a pack of another kind; an empty duration counts as 0.
    findings.expect(isIncome === Number(pack.ItemDuration) > 0, `ItemGoods ${id}: only income is measured in minutes`);
  }
}

function checkDays(config: ConfigPackage, findings: Findings): void {
  const { CheckinReward, DailyTask, Item, Reward, Setting } = config;
  expectRow(findings, 'CheckinReward', CheckinReward, 61001);
  findings.expect(Object.keys(CheckinReward).length === 28, 'The calendar has 28 days');
  findings.expect(CheckinReward[61007].Reward2Type === Hero, 'A hero comes on the seventh day, as second reward');
  for (const [id, day] of Object.entries(CheckinReward)) {
    findings.expect(day.Reward1Type !== Hero && day.Reward1Num > 0, `CheckinReward ${id}: the first reward is an item`);
  }
  // The app cannot count videos for goods (7 to 9), the hosts cannot count videos of the app (18).
  const tasks = Object.entries(DailyTask);
  for (const [id, task] of tasks) {
    // The first reward may also be a key or a shard, as these fly to the purse when the task is
    // claimed. The second has to be of a kind that is kept as an amount.
    const isPaid = flying.includes(Item[task.Reward1Type].Type);
    findings.expect(isPaid, `DailyTask ${id}: this reward would get lost`);
    // An empty second reward finds no row and passes. So does an unknown id, which checkReferences
    // reports.
    const more = Item[Number(task.Reward2Type)];
    findings.expect(!more || inPurse.includes(more.Type), `DailyTask ${id}: the second reward would get lost`);
  }
  const kinds = tasks.map(([, task]) => task.TaskType);
  // Both sides need 15 tasks after leaving out what they cannot count. With 17 tasks, three of
  // them of the kinds 7 to 9, the app would have only 14 and the check would fail.
  const forApp = kinds.filter((kind) => kind < 7 || kind > 9).length;
  const forHosts = kinds.filter((kind) => kind !== 18).length;
  findings.expect(forApp >= 15 && forHosts >= 15, 'There are fewer than 15 daily tasks to draw from');
  findings.expect(Number(Setting.DailyTaskGoal.Value) <= 15, 'The chest of the day never opens');
  findings.expect(Object.keys(Reward).length === 10, 'The treasury has ten cards');

  findings.expect(entries(Setting.OnlineRewardTimes.Value)[0] === '1', 'The first draw of the treasury is not free');
  const draws = entries(Setting.OnlineRewardTimes.Value).length;
  // Rests and prices are split directly, because entries would drop a 0, which is a real value
  // here: "0;5;10" has to count as three.
  const rests = String(Setting.OnlineRewardTime.Value).split(';');
  const prices = String(Setting.OnlineRewardPrice.Value).split(';');
  // Each draw needs its own rest and price, and there are no more draws than the ten cards.
  findings.expect(draws <= 10 && rests.length === draws && prices.length === draws, 'The draws of the treasury differ');
  findings.expect(
    rests.every((minutes) => Number(minutes) < 60),
    'The clock of the treasury shows no hours',
  );
}

/** The gifts of the VIP levels are sold for a tenth of what they are worth, as their stamp says. */
const VIP_DISCOUNT = 10;

function checkVip({ Vip, PrivilegeGift }: ConfigPackage, findings: Findings): void {
  for (const [id, gift] of Object.entries(PrivilegeGift)) {
    const worth = ([1, 2, 3, 4] as const).reduce((sum, place) => {
      // Empty places become 0 and add nothing, so a gift may hold fewer than four items.
      const [item, count] = [gift[`Item${place}ID`], gift[`Item${place}Num`]].map(Number);
      return item && count ? sum + worthOf(item, count) : sum;
    }, 0);
    // GetItemNum is the price: a gift for 50 has to be worth at least 500.
    findings.expect(worth >= VIP_DISCOUNT * gift.GetItemNum, `PrivilegeGift ${id}: its discount is made up`);
  }

  expectRow(findings, 'Vip', Vip, 76001);
  const rows = Object.values(Vip);
  findings.expect(rows.length === 9, 'There are nine VIP levels');
  // Levels count from 0, so row 76001 is level 0 and 76009 is level 8.
  rows.forEach((vip, level) => {
    const at = `Vip ${76001 + level}`;
    findings.expect(vip.Level === level, `${at} is not level ${level}`);
    // Level 0 is let through first, as it has no row below it to compare with.
    findings.expect(
      level === 0 || vip.VipIntegral > rows[level - 1].VipIntegral,
      `${at} is cheaper than the one below`,
    );
    findings.expect(vip.DailyDiamondNum > 0, `${at}: nothing to claim keeps its red point for ever`);
    findings.expect(vip.PValue10 >= 1 && vip.PValue12 >= 1, `${at}: no escort pay, or no speed to choose`);
    // The value is a factor on the price of ten chests: 0.9 is a discount and 1 the full price,
    // while 0 and 1.1 are reported.
    findings.expect(vip.PValue18 > 0 && vip.PValue18 <= 1, `${at}: ten chests for nothing, or dearer than one by one`);
    findings.expect(level === 0 || !!vip.GradeGiftID, `${at} has no gift`);
  });
  const guests = rows.filter((vip) => vip.RewardID).length;
  findings.expect(guests <= 3 && !Vip[76002].RewardID, 'The VIP window has room for three heroes, and none at 76002');
}

/** What the season pass gives altogether, by pack, as its window promises it. */
const promised = { 420088: 70, 420087: 75, 420086: 110, 420085: 40, 420083: 4750 };

function checkPass({ BattlePass }: ConfigPackage, findings: Findings): void {
  expectRow(findings, 'BattlePass', BattlePass, 640001);
  const sums: Record<string, number> = {};
  const rows = Object.values(BattlePass);
  for (const row of rows) {
    // The experience in the table is a running total: level 4 stands at 100, not at 25.
    findings.expect(row.UpgradeExp === 25 * row.Level, `BattlePass ${row.Level}: steps of 25`);
    // Every tenth level needs a second reward in the paid row.
    findings.expect(row.Level % 10 > 0 || !!row.KingBattleReward2, `BattlePass ${row.Level} has no great reward`);
    for (const column of [1, 2] as const) {
      const pack = row[`KingBattleReward${column}`];
      // Both paid columns go into one sum for each pack, so 20 in the first and 50 in the second
      // make 70. The free rewards are not part of it.
      if (pack) sums[pack] = (sums[pack] ?? 0) + Number(row[`KingBattleNum${column}`]);
    }
  }
  for (const [pack, sum] of Object.entries(promised)) {
    // A promised pack that no level gives has no sum at all, and is reported too.
    findings.expect(sums[pack] === sum, `BattlePass: ${sums[pack]} of ${pack}, not ${sum} as promised`);
  }
}

/** Settings whose numbers are also written in the text of a window. */
const told: Partial<SettingValues> = {
  ADIncreaseDiceNum: 3,
  HeroOffLineTime1: 30,
  PVE5Clearancelimit: 3,
  QuickAutoFightTimes: 10,
  QuickFightReward: 2,
};

/** What a card, the season pass or the fund costs, in dollars. What packs cost is compared with what they hold. */
const USUAL = { least: 2, most: 20 };

function checkPrices({ LimitedTimeGift, MonthlyCard, Setting, ShopRecharge }: ConfigPackage, findings: Findings): void {
  // Amounts come from sheets and from settings, as numbers or as text, so each test below converts
  // them for itself.
  type Price = [what: string, dollars: unknown];
  const pricesIn = (sheet: Sheet<{ CommodityID: string; GoodsPrice: number }>) =>
    Object.values(sheet).map(({ CommodityID, GoodsPrice }): Price => [CommodityID, GoodsPrice]);
  const passes = [
    ...pricesIn(MonthlyCard),
    ...(['BattlePassPrice', 'GrowthFundPrice'] as const).map((name): Price => [name, Setting[name].Value]),
  ];
  const packs = Object.entries(LimitedTimeGift).map(([id, { Price }]): Price => [`LimitedTimeGift ${id}`, Price]);
  for (const [what, dollars] of [...packs, ...pricesIn(ShopRecharge), ...passes]) {
    // Exactly two decimals are needed, the last of them a 9: 0.49 and 6.99 pass, while 7, 6.9 and
    // 6.95 do not.
    findings.expect(/^\d+\.\d9$/.test(String(dollars)), `${what} costs ${dollars}: prices are written like 6.99`);
  }
  for (const [what, dollars] of passes) {
    const isUsual = Number(dollars) >= USUAL.least && Number(dollars) <= USUAL.most;
    findings.expect(isUsual, `${what} costs ${dollars}: its like costs from ${USUAL.least} to ${USUAL.most} dollars`);
  }
}

/** The day that gift codes name like "2036;12;31". */
function dayIn(text: string): Date {
  const [year, month, day] = text.split(';').map(Number);
  // Date counts months from 0, so December has to be passed as 11.
  return new Date(year, month - 1, day);
}
/**
 * Date carries surplus days into the next month. "2035;2;30" becomes the 2nd of March, and as 2 is
 * not 30, the text is refused.
 */
const isDay = (text: string): boolean =>
  /^\d{4}(;\d{1,2}){2}$/.test(text) && dayIn(text).getDate() === Number(text.split(';')[2]);

/** Checks the shop and all rewards: what is bought, won or given has to reach the player. */
export function checkShop(config: ConfigPackage, findings: Findings): void {
  checkVideos(config, findings);
  checkGoods(config, findings);
  checkDays(config, findings);
  checkVip(config, findings);
  checkPass(config, findings);
  checkPrices(config, findings);

  const { GrowthTask, LimitedTimeGift, FirstRecharge, UnlockTips, Item, Setting, ShopItem, ShopRecharge } = config;
  for (const [id, task] of Object.entries(GrowthTask)) {
    // Only kinds that the purse keeps as an amount are accepted here, and the same holds for the
    // goods of ShopRecharge below.
    findings.expect(inPurse.includes(Item[task.RewardID].Type), `GrowthTask ${id}: this reward would get lost`);
  }
  for (const [id, recharge] of Object.entries(ShopRecharge)) {
    findings.expect(inPurse.includes(Item[recharge.GoodsID].Type), `ShopRecharge ${id}: these goods would get lost`);
  }
  const products = [LimitedTimeGift, ShopRecharge, config.MonthlyCard].flatMap((sheet) =>
    Object.values(sheet as Sheet<{ CommodityID: string }>).map((row) => row.CommodityID),
  );
  for (const [id, { GoodsPrice, GoodsNum }] of Object.entries(ShopRecharge)) {
    // A dearer pack must bring at least as much for each dollar as every cheaper one. Next to 100
    // for 0.99, about 101 a dollar, a pack of 450 for 4.99 brings only 90 and is reported, while
    // 520 brings 104 and passes.
    const isWorse = Object.values(ShopRecharge).some(
      (other) => other.GoodsPrice < GoodsPrice && other.GoodsNum / other.GoodsPrice > GoodsNum / GoodsPrice,
    );
    findings.expect(!isWorse, `ShopRecharge ${id}: for ${GoodsPrice} dollars a cheaper pack brings more for each`);
  }
  for (const name of products) {
    findings.expect(name.startsWith(product('')), `${name} is no name of the store: it has to come from product(…)`);
  }
  for (const [id, { code, StartTime, EndTime }] of Object.entries(config.CommonCode)) {
    const days = [StartTime, EndTime].map(String);
    findings.expect(
      days.every(isDay),
      `CommonCode ${id} (${code}) is open from ${days.join(' to ')}, not "2036;12;31"`,
    );
    const [begin, end] = days.map(dayIn);
    // Written as "not later" on purpose: a text without numbers gives an invalid date, for which
    // the comparison is false, so it is reported once above and not again here. Beginning and
    // ending on the same day is allowed.
    findings.expect(!(begin > end), `CommonCode ${id} (${code}) ends on ${EndTime}, before it begins on ${StartTime}`);
  }
  findings.expect(new Set(products).size === products.length, 'Two things are sold under one name');
  // Only gifts of the same GiftType compete. One for 4.99 with a Multiple of 3 is reported beside
  // one for 1.99 with 4; an equal Multiple passes.
  for (const [id, { GiftType, Price, Multiple }] of Object.entries(LimitedTimeGift)) {
    const isWorse = Object.values(LimitedTimeGift).some(
      (other) => other.GiftType === GiftType && other.Price < Price && other.Multiple > Multiple,
    );
    findings.expect(!isWorse, `LimitedTimeGift ${id}: the cheaper pack brings more for each dollar`);
    findings.expect(Multiple >= 2, `LimitedTimeGift ${id}: its stamp promises no more than bare yuanbao`);
  }
  findings.expect(Object.keys(FirstRecharge).length === 3, 'The first purchase is thanked for on three days');
  expectRow(findings, 'UnlockTips', UnlockTips, 830001);
  for (const chest of [71005, 71006]) {
    const odds = entries(ShopItem[chest].Probability).reduce((sum, share) => sum + Number(share), 0);
    // Shares with decimals don't add up exactly in floating point, where 0.1 + 0.2 is slightly
    // more than 0.3, so a tiny difference from 100 is tolerated.
    findings.expect(Math.abs(odds - 100) < 1e-6, `ShopItem ${chest}: its chances add up to ${odds}`);
  }
  for (const [id, town] of Object.entries(config.Level)) {
    const gift = Item[Number(town.LevelRewardType)];
    // A town without a reward passes; one that has a reward must give a kind that the purse keeps.
    findings.expect(!gift || inPurse.includes(gift.Type), `Level ${id}: its reward would get lost`);
  }
  for (const [name, value] of Object.entries(told)) {
    // The comparison is strict, so the setting has to hold the number itself: the text "3" would
    // not do for 3.
    findings.expect(Setting[name].Value === value, `Setting ${name}: the game says ${value}`);
  }
  findings.expect(Number(Setting.BasicProduce1.Value) > 0, 'Tokens by the minute are worth nothing to a beginner');
  findings.expect(1301 in config.Headportrait, 'Who has chosen no face has none');
  // A price of 0 is dropped by entries and does not count: "20;50;0" covers two revivals, not
  // three.
  const revivals = entries(Setting.ResurrectionPrice.Value).length;
  findings.expect(revivals >= Number(Setting.ResurrectionTimes.Value), 'The last revivals have no price');
}
