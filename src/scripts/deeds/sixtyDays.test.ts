/*
 * Plays sixty days of the game on a replaced clock, keeps a separate account of what the tables
 * promise, and compares the two at the end. A day runs in a fixed order: absence (from the second
 * day on), pass, sign-in, card draws. That order matters, because a hero won today lengthens the
 * absence that is paid tomorrow. The pass enters the account only after the last day, as one full
 * set for each season.
 */
import { ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { clock, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { PASS_COLUMNS } from '@game/GameData/Items/SaveData_BattlePass';
import { TerritoryBuildOccupyState } from '@game/rules/TerritoryUtils';
import { newGame, restart } from '@game/testing/newGame';
import { afterEach, expect, it } from 'vitest';
import { earnedWhileAway, takeCoinsOfAbsence } from './absence';
import { buyPass, claimWholePass, openPassTreasure, passReward, renewSeason } from './pass';
import { claimToday } from './signIn';
import { drawCard, nextDraw } from './treasury';

const content = buildPackage();
// Absences pay from the first town on, as the player never leaves it.
content.Setting.CoinOffLineUnlock.Value = 1;
const tables = content as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;

const DAYS = 60;
const SEASON = 20;
/** Enough to reach the last level in a season and open the treasure behind it once. */
const EXPERIENCE_OF_A_DAY = 130;
const PURSE = 100_000;
const HOUSE = 33001;

/** Adds up what the tables promise, without any code of the game. */
class Ledger {
  /**
   * Money is kept under its own name, other goods as 'hero 10002' or 'item 5'; the comparison at
   * the end splits these at the space.
   */
  readonly sums: Record<string, number> = {};

  constructor(private readonly coinsPerSecond: number) {}

  add(kind: number, id: string | number, count: number): void {
    const isMoney = [ItemGoodsType.Coin, ItemGoodsType.token, ItemGoodsType.yuanbao].includes(kind);
    const name = isMoney ? ItemGoodsType[kind] : `${kind === ItemGoodsType.Hero ? 'hero' : 'item'} ${id}`;
    this.sums[name] = (this.sums[name] ?? 0) + count;
  }

  minutes(kind: number, minutes: number): void {
    const { BasicProduce1, BasicProduce2 } = content.Setting;
    const isTokens = kind === ItemGoodsType.token;
    // BasicProduce1 counts by the minute, the coin rates by the second, with BasicProduce2 as the
    // least rate. At 2 coins a second against a least rate of 5, ten minutes are 10 * 60 * 5 =
    // 3000.
    const perMinute = isTokens ? BasicProduce1.Value : 60 * Math.max(this.coinsPerSecond, Number(BasicProduce2.Value));
    this.add(kind, '', minutes * Number(perMinute));
  }

  pack(id: string | number, count: number): void {
    const { ItemType, ItemID, ItemNum, ItemDuration } = content.ItemGoods[id];
    if (ItemDuration) this.minutes(ItemType, count * Number(ItemDuration));
    else this.add(ItemType, ItemID, count * Number(ItemNum));
  }
}

afterEach(() => {
  system.platform = 'browser';
});

it('gives a player who takes everything for sixty days what the tables promise, to the last coin', () => {
  system.platform = 'native';
  const noon = (day: number) => new Date(2026, 2, 1 + day, 12).getTime();
  let now = noon(0);
  clock.replace(() => now);
  newGame({}, tables);
  const house = () => game().ChapterData.GetCurrentChapter().GetBuildingItemModelByID(HOUSE)!;
  game().HeroData.AddHero(10002);
  house().SetOccupyState(TerritoryBuildOccupyState.Occupied);
  house().AssignHeroByID('10002');
  game().Coin = game().Token = 0;
  game().Yuanbao = PURSE;
  // Measured with the hero already at work, since he changes the output. Nothing below upgrades
  // the house, so one rate serves for all the days.
  const load = { coins: house().GetBuildingOutput().toNumber(), seconds: house().GetBuildingWorkTime() / 1000 };
  const promised = new Ledger(load.coins / load.seconds);
  const heroes = new Set(['10002']);

  for (let day = 0; day < DAYS; day++) {
    // The player leaves at ten in the evening; every other day his page stays open.
    if (day) {
      now = noon(day) - 14 * 3_600_000;
      for (const record of [game().UserData, game().HangUpData]) record.SetOfflineTime(now);
      now = noon(day);
      // Odd days load the game anew, even days count the absence in the running one; both have to
      // pay the same.
      if (day % 2) restart(tables);
      else {
        game().HangUpData.CountAbsence();
        game().OnUpdate(1.01);
      }
      expect(earnedWhileAway()).toBe(true);
      takeCoinsOfAbsence();
      // The seconds that are paid: HeroOffLineTime1 is in minutes and counts once for each
      // different hero. Two heroes with 30 minutes each make 3600 seconds; with loads of 7 seconds
      // that is 514 whole loads, and the unfinished one pays nothing.
      const longest = heroes.size * 60 * Number(content.Setting.HeroOffLineTime1.Value);
      promised.add(ItemGoodsType.Coin, '', load.coins * Math.floor(longest / load.seconds));
    }

    // Comes before the day's experience is added, so that this counts for the new season. On days
    // 20 and 40 the rewards left unclaimed the evening before must still reach the player.
    renewSeason();
    if (day % SEASON === 3) buyPass();
    game().BattlePassData.AddExp(EXPERIENCE_OF_A_DAY);
    // On the last evening of a season nothing is claimed: the rewards must not be lost.
    if (day % SEASON < SEASON - 1 || day === DAYS - 1) {
      claimWholePass();
      openPassTreasure();
    }

    claimToday();
    // Day 0 reads row 61001, day 27 row 61028, and day 28 starts again at 61001.
    const gift = content.CheckinReward[61001 + (day % 28)];
    for (const place of [1, 2] as const) {
      const [kind, id] = [Number(gift[`Reward${place}Type`]), gift[`Reward${place}ID`]];
      const count = Number(gift[`Reward${place}Num`]);
      if (kind === ItemGoodsType.token) promised.minutes(kind, count);
      else if (kind) promised.add(kind, id, count);
      if (kind === ItemGoodsType.Hero) heroes.add(String(id));
    }

    // The price is read before each draw, as it belongs to the draw that follows. Clearing the
    // wait allows the next draw at once, so the loop runs until drawCard refuses.
    for (let { price } = nextDraw(); drawCard(); { price } = nextDraw()) {
      promised.add(ItemGoodsType.yuanbao, '', -price);
      game().TreasuryData.SetCdTime(0);
    }
    for (const card of Object.values(content.Reward)) promised.pack(card.RewardID, card.RewardNum);
  }
  for (let season = 0; season < DAYS / SEASON; season++) {
    for (const row of Object.values(content.BattlePass)) {
      for (const column of PASS_COLUMNS) {
        const reward = passReward(row as never, column);
        if (reward) promised.pack(reward.id, reward.count);
      }
    }
    const [box] = Object.values(content.BattlePassBox);
    for (const place of [1, 2, 3] as const) promised.pack(box[`Reward${place}`], box[`RewardNum${place}`]);
  }

  const purse: Record<string, number> = {
    [ItemGoodsType[ItemGoodsType.Coin]]: game().Coin.toNumber(),
    [ItemGoodsType[ItemGoodsType.token]]: game().Token.toNumber(),
    [ItemGoodsType[ItemGoodsType.yuanbao]]: game().Yuanbao - PURSE,
  };
  // Goes by the names in the account, so goods that the account doesn't list are not compared.
  const owned = Object.keys(promised.sums).map((name) => {
    const [what, id] = name.split(' ');
    const count = what === 'hero' ? game().HeroData.GetHeroNumByID(id) : game().GetItemNum(id);
    return [name, purse[name] ?? count];
  });
  expect(Object.fromEntries(owned)).toEqual(promised.sums);
});
