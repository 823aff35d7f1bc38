/*
 * Finds the names under which saved games keep things, by running the game instead of reading its
 * code. A first pass uses everything on an empty store and saves it, and the parsed records give
 * the written names. Then the records are loaded again through proxies that note lookups, and a
 * second pass of the same calls gives the read names. Ids are folded into "*", so that the result
 * doesn't depend on which ids were used. Both passes work on the one shared game, on `storage` and
 * on `saveWriter`, whose `read` is exchanged for the second pass.
 */
import { quietly } from '@balance/simulation/world';
import type { Findings } from '@content/check/Findings';
import type { Meanings } from '@content/check/released';
import { ChessType, ItemGoodsType } from '@content/kinds/goods';
import { buildPackage } from '@content/package';
import { MemoryStore, storage } from '@engine';
import { ConfigManager } from '@game/Common/ConfigManager';
import type { Stored } from '@game/Common/stored';
import type { CarriedFighter } from '@game/GameData/CarriedFighters';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { OPEN_PAGE, SaveDataType } from '@game/GameData/GameDataUtils';
import { ADSaveType } from '@game/GameData/Items/SaveData_AD';
import { LimitGiftType } from '@game/GameData/Items/SaveData_LimitGift';
import { MonthCard, Offer } from '@game/GameData/Items/SaveData_Shop';
import { recordClasses } from '@game/GameData/recordClasses';
import { saveWriter } from '@game/GameData/saveWriter';
import { ChallengeType } from '@game/rules/FightUtils';

/**
 * Has to begin with a digit: `isID` goes by that, and another id would turn up in the result as if
 * it were a name.
 */
const HERO = '10001';
/** Any id: what it leads to doesn't matter here. */
const ID = Number(HERO);

/**
 * Lets the player use everything that is saved, so that something stands in each list and map. Some of it looks up what
 * was there before.
 */
function useEverything(game: GameDataManager): void {
  const { BattlePassData, ChallengeData, DuplicateData, HeroData, LevelData, ShopData, SignData, UserData } = game;
  // Bound, because it is called below without `game` in front of it.
  const recordOf = game.GetDataByType.bind(game);

  UserData.CheckDailyFirstLogin();
  UserData.SetOfflineTime();
  void [UserData.GuestAccount, UserData.GuestPassword];
  HeroData.AddHero(HERO);
  // Needs the hero added one line above; the `!` relies on that order.
  HeroData.GetHeroDataByID(HERO)!.FormerLevel = 1;
  game.AddItem(ItemGoodsType.SilverKey, 1);
  game.GuideData.FinishGuide(ID);
  game.TreasuryData.SetTreasuryDraw(0);
  game.JumpingChess.InitRewardList({ 1: { Type: ChessType.Item, Location: 2, itemID: ID, itemNum: '1' } });
  game.ExploreData.SetExploreByID('37001', 9, [HERO], { [HERO]: 1 }, { [HERO]: 1 });
  recordOf(SaveDataType.AD).SetADComplete(ADSaveType.Video);
  recordOf(SaveDataType.Arena).SetRankRewardReceived(ID);
  recordOf(SaveDataType.ExchangeGift).SetCodeReceive(HERO);
  recordOf(SaveDataType.LimitGift).RecieveByType(LimitGiftType.Luck);
  recordOf(SaveDataType.Plot).Finish(HERO);
  recordOf(SaveDataType.Task).RecordStartTasksTime();

  const lineup = recordOf(SaveDataType.Fight);
  lineup.FightingHeros = [HERO];
  lineup.KeepTeam(ID, [HERO]);
  lineup.SetHeroFightPosUnlock(0);

  // On the second pass the state of the first is there. Once the total isn't 0, the right-hand
  // test runs as well, so that its lookup is heard too. The other conditions below also look up
  // first and change something only if it's still to be done.
  if (LevelData.TotalStars() === 0 || !LevelData.IsReceivedReward(ID)) LevelData.SetLevelID(ID, 3);
  LevelData.ReceivedReward(ID);

  const state = { Hp: 1, PID: 0, IsDie: false, DoctorFor: 'hurt' } as const;
  const fighter: CarriedFighter = { ItemID: HERO, Chapter: ID, ReviveTimes: 1, ...state };
  for (const fighters of [DuplicateData.fighters, ChallengeData.fightersOf(ChallengeType.Internal)]) {
    // Both sides get the same object here; in the saved text they become two separate copies.
    fighters.heroes = fighters.enemies = { [HERO]: fighter };
  }

  SignData.SetSign();
  SignData.ReceiveMonthSign(ID);

  BattlePassData.BuyKingReceive();
  BattlePassData.BeginSeason();
  BattlePassData.Receive(ID, 'Normal');

  ShopData.RecieveByItem(Offer.QuickFight);
  ShopData.SetActiveMonthCard(MonthCard.Ordinary);
  ShopData.ReceiveMonthCardReward(MonthCard.Ordinary);
  ShopData.NoteOrder(HERO);
  ShopData.KeepPayment(HERO);
  if (ShopData.IsFirstRechargeByID(ID)) ShopData.AddRechargeTimesByID(ID);
  ShopData.AddLimitTimeGiftBuyNum(ID);
  ShopData.NoteOffer(ID);
  ShopData.AddFund();
  ShopData.RewardVIPGrowth(ID);
  ShopData.SetChipShopData(ID, { ChipID: ID, ChipNum: 1, ChipPrice: 1, Discount: 1, isBuy: true });
  ShopData.RecieveLevelReward(ID);
  ShopData.RecieveDailyRewardByID(ID);
  if (!ShopData.IsReceiveVIPPrivilegeGift(ID)) ShopData.ReceiveVIPPrivilegeGift(ID);
}

/** What stays empty here: a map that only older releases filled, and days on which a clock was wrong. */
const STAYS_EMPTY = /^Hubiao\.DataList$|\.Early$/;

const isPart = (value: unknown): value is Stored => value !== null && typeof value === 'object';
const isID = (name: string): boolean => /^\d/.test(name);
/**
 * With path "A", the name "10001" gives "A.*" and "Level" gives "A.Level". Indexes of arrays begin
 * with a digit too, so a list's entries all share one place.
 */
const inside = (path: string, name: string): string => `${path}.${isID(name) ? '*' : name}`;

/** Hears each name by which something is looked up in a part of the saved game; who copies all of it isn't heard. */
function listen(part: Stored, path: string, heard: Set<string>): Stored {
  // Spreading or `Object.entries` asks for a property's descriptor right before getting it, while
  // a plain lookup only gets it. So a get that follows the descriptor of the same name is taken
  // for copying and not noted, but what it returns is still listened to.
  let copied: string | symbol | undefined;
  return new Proxy(part, {
    getOwnPropertyDescriptor(_, name) {
      copied = name;
      return Reflect.getOwnPropertyDescriptor(part, name);
    },
    get(_, name) {
      const value = Reflect.get(part, name);
      if (typeof name === 'symbol') return value;
      const place = inside(path, name);
      // A name is noted even if nothing stands there. On arrays nothing is noted, or `length` and
      // `map` would pass for stored names.
      if (name !== copied && !isID(name) && !Array.isArray(part)) heard.add(place);
      copied = undefined;
      return isPart(value) ? listen(value, place, heard) : value;
    },
  });
}

/** All places in a part of the saved game. */
const placesIn = (part: unknown, path: string): string[] => [
  path,
  ...(isPart(part) ? Object.entries(part).flatMap(([name, value]) => placesIn(value, inside(path, name))) : []),
];

/** The places with nothing inside, as far as something could be there. */
function emptyIn(part: unknown, path: string): string[] {
  if (!isPart(part)) return [];
  const entries = Object.entries(part);
  // For { a: {}, b: 1 } at "X" this gives only "X.a": a plain value such as 1 can't hold anything.
  return entries.length ? entries.flatMap(([name, value]) => emptyIn(value, inside(path, name))) : [path];
}

/** The names under which saved games keep things, each with what the game does by it: "read", "written" or both. */
export function storedNames(findings: Findings): Meanings[string] {
  const game = GameDataManager.Instance;
  const read = new Set<string>();
  const written = new Set<string>();
  const empty = new Set<string>();
  const { read: readRecord } = saveWriter;
  quietly(() => {
    ConfigManager.Instance.TakeIn(buildPackage());
    storage.replace(new MemoryStore());
    game.Init(recordClasses);
    useEverything(game);
    // Both steps have to come before the loop, which sees only what has reached the store.
    game.SaveAll();
    game.flush();
    for (const key of storage.keys()) {
      // The text under this key isn't parsed; with null only the key itself counts as written.
      const record: unknown = key === OPEN_PAGE ? null : JSON.parse(storage.get(key)!);
      for (const place of placesIn(record, key)) written.add(place);
      for (const place of emptyIn(record, key)) empty.add(place);
    }
    // Stays in place during the second pass, as records are looked into long after they were read.
    saveWriter.read = (key) => {
      read.add(key);
      const record = readRecord.call(saveWriter, key);
      return record && listen(record, key, read);
    };
    game.ReadAll();
    useEverything(game);
    // Put back before the last `ReadAll`, so that this one reads without proxies.
    saveWriter.read = readRecord;
    game.ReadAll();
  });
  for (const place of empty) {
    // One filled example is enough: if "A.*.List" is empty for one id, "A.*.List.*" from another
    // settles it. The dot at the end keeps "A.Lists" from counting for "A.List".
    const isFilled = STAYS_EMPTY.test(place) || [...written].some((other) => other.startsWith(`${place}.`));
    findings.expect(isFilled, `Nothing stands in "${place}": useEverything in tools/storedNames.ts has to fill it`);
  }
  // Drops places that end in an id, but keeps names below one, such as "A.*.Level".
  const names = [...new Set([...read, ...written])].filter((place) => !place.endsWith('*')).sort();
  // `flat` removes the empty arrays, so a name that is only written gives "written" without a
  // comma.
  const useOf = (name: string) => [read.has(name) ? 'read' : [], written.has(name) ? 'written' : []].flat().join(', ');
  return Object.fromEntries(names.map((name) => [name, useOf(name)]));
}
