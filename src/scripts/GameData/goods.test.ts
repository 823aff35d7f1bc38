/*
 * Drives the player's goods through the game manager and checks what can be seen from outside: the
 * events sent, the amounts held and the text in storage. Tests start from a new game at a fixed
 * time, so the expected numbers build on its 100 coins, 20 tokens and 3 yuanbao. The first tests
 * take one kind or rule at a time. Later a seeded random run plays the same steps on the game and
 * on a small model of the rules, and compares both after a restart.
 */
import { ItemGoodsType as Goods } from '@content/kinds/goods';
import { random, storage } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { DataStatisticsManager } from '@game/Managers/DataStatisticsManager';
import { everyGoodsEvent, hear, newGame, restart, setClock, stored } from '@game/testing/newGame';
import { smallWorld } from '@game/testing/tables';
import { BigNumber } from 'bignumber.js';
import { beforeEach, expect, test, vi } from 'vitest';
import { GameDataManager } from './GameDataManager';
import { SaveDataType } from './GameDataUtils';

// The clock comes first, because the records take the current day from it while they are read.
beforeEach(() => {
  setClock('2026-05-04 12:00');
  newGame();
});

const game = () => GameDataManager.Instance;

/**
 * Spread as arguments into `AddItem` and `ReduceItem`. Without an id the kind alone has to settle
 * what is meant.
 */
type Step = [kind: Goods, amount: BigNumber.Value, id?: string | number];

// The whole list has to match, so an extra event or another order fails too. The tokens show that
// no digit is lost: 1e300 + 20 keeps its 2 after 298 zeros. A pack's amount is already the number
// of goods, so 100 of pack 420001 are 100 keys, not 500.
test.each<[what: string, step: Step, events: unknown[][]]>([
  [
    'coins',
    [Goods.Coin, 5],
    [['UpdateCoin', { newValue: '105', addValue: '5' }], ['CollectCoins', { receiveCoins: '5' }], ['UpdateItem']],
  ],
  [
    'tokens',
    [Goods.token, '1e300'],
    [['UpdateYuanbao', { newValue: `1.${'0'.repeat(298)}2e+300`, addValue: '1e+300' }], ['UpdateItem']],
  ],
  ['yuanbao', [Goods.yuanbao, new BigNumber(4)], [['UpdateDiamond', { newValue: 7, addValue: 4 }], ['UpdateItem']]],
  ['keys by their kind alone', [Goods.GoldKey, 1], [['UpdateItem', { itemId: '410005', itemNum: 1, IsAdd: true }]]],
  [
    'a hero',
    [Goods.Hero, 2, 10002],
    [
      ['UnlockHero', '10002'],
      ['AddHero', { ItemID: 10002, ItemNum: 2 }],
    ],
  ],
  ['challenge points', [Goods.ChallengePoint, 6], [['UpdateChallengePoint', { newValue: 6, addValue: 6 }]]],
  ['VIP score', [Goods.VIPIntegral, 6], [['UpdateVIPScore']]],
  [
    'a pack, counted by the giver',
    [Goods.ItemGoods, 100, 420001],
    [['UpdateItem', { itemId: '410004', itemNum: 100, IsAdd: true }]],
  ],
  ['a pack of packs', [Goods.ItemGoods, 1, 420003], []],
  ['nothing', [Goods.Coin, 0], []],
  ['less than nothing', [Goods.Item, -4, 410030], []],
  ['no number', [Goods.Coin, Number.NaN], []],
])('gives %s', (_, step, events) => {
  const heard = hear(...everyGoodsEvent);
  game().AddItem(...step);
  expect(heard).toEqual(events);
});

// Coins and yuanbao are refused as a whole when there are too few: 101 of 100 coins sends nothing.
// Keys stop at 0 instead: 20 of 12 leaves 0. Here packs are multiplied by their content: two packs
// of five keys take 10 of 12 and leave 2.
test.each<[what: string, step: Step, events: unknown[][]]>([
  ['coins', [Goods.Coin, 100], [['UpdateCoin', { newValue: '0', addValue: '-100' }]]],
  ['more coins than there are', [Goods.Coin, 101], []],
  ['tokens', [Goods.token, 1], [['UpdateYuanbao', { newValue: '19', addValue: '-1' }]]],
  [
    'yuanbao',
    [Goods.yuanbao, 3],
    [
      ['CostDiamond', 3],
      ['UpdateDiamond', { newValue: 0, addValue: -3 }],
    ],
  ],
  ['more yuanbao than there are', [Goods.yuanbao, 5], []],
  ['keys', [Goods.SilverKey, 2, 410004], [['UpdateItem', { itemId: '410004', itemNum: 10, IsAdd: false }]]],
  [
    'more keys than there are',
    [Goods.SilverKey, 20, 410004],
    [['UpdateItem', { itemId: '410004', itemNum: 0, IsAdd: false }]],
  ],
  ['two packs', [Goods.ItemGoods, 2, 420001], [['UpdateItem', { itemId: '410004', itemNum: 2, IsAdd: false }]]],
])('takes %s', (_, step, events) => {
  // Given before the listening starts, so that this gift's own event is not among those compared.
  game().AddItem(Goods.SilverKey, 12, 410004);
  const heard = hear(...everyGoodsEvent);
  game().ReduceItem(...step);
  expect(heard).toEqual(events);
});

test('what is counted by the piece lies in the backpack, and chips are reported', () => {
  const report = vi.spyOn(DataStatisticsManager.Instance, 'ExchangeHero');
  // Relies on the ten chip kinds having consecutive numbers from `RareChip` on.
  const chips = Array.from({ length: 10 }, (_, index) => Goods.RareChip + index);
  const { Item, SilverKey, GoldKey, HeroFragments_purple, HeroFragments_Yellow } = Goods;
  for (const kind of [Item, SilverKey, GoldKey, HeroFragments_purple, HeroFragments_Yellow, ...chips]) {
    const itemId = `4101${kind}`;
    const heard = hear(GEvent.UpdateItem);
    game().AddItem(kind, new BigNumber(3), itemId);
    game().ReduceItem(kind, 2, itemId);
    EventDispacher.Instance.Clear();
    expect(heard).toEqual([
      ['UpdateItem', { itemId, itemNum: 3, IsAdd: true }],
      ['UpdateItem', { itemId, itemNum: 1, IsAdd: false }],
    ]);
    // The total counts what was ever received, so it stays 3 although only one piece is left.
    expect(game().GetItemTotalNum(itemId)).toBe(3);
  }
  // Only the gift of chips is reported, with its amount; neither taking them nor the five other
  // kinds adds a call.
  expect(report.mock.calls).toEqual(chips.map((kind) => [kind, 3]));
});

test('points can be won and not spent, and what only names a reward is nothing to own', () => {
  game().AddItem(Goods.ArenaPoint, 5);
  game().ReduceItem(Goods.ArenaPoint, 5);
  expect(game().GetDataByType(SaveDataType.Arena).ArenaPoints).toBe(5);
  // Saved changes may still wait to be written, so they are flushed before storage is read.
  const everything = () => {
    game().SaveAll();
    game().flush();
    return storage.keys().map((key) => storage.get(key));
  };
  const before = everything();
  const { None, Weapon, Exp, CoinInTime, tokenInTime, JumpingPoint, BattlePassExp, Max } = Goods;
  // The id is that of a real key: a kind that wrongly fell through to the backpack would change
  // the stored text.
  for (const kind of [None, Weapon, Exp, CoinInTime, tokenInTime, JumpingPoint, BattlePassExp, Max]) {
    game().AddItem(kind, 5, 410004);
    game().ReduceItem(kind, 5, 410004);
  }
  expect(everything()).toEqual(before);
});

test('an item that stands for something gives it', () => {
  game().AddAssetItem('410001', 5);
  game().AddAssetItem('410020', 6);
  game().AddAssetItem('410063', 30);
  game().AddAssetItem('410004', 7);
  // 100 + 5 coins, and 6 points of VIP score. The seven keys stand for nothing else, and this call
  // doesn't put them into the backpack.
  expect([game().Coin.toNumber(), game().ShopData.VIPScore, game().GetItemNum(410004)]).toEqual([105, 6, 0]);
  expect([game().BattlePassData.Level, game().BattlePassData.Exp]).toEqual([2, 30]);
});

test('goods are known by item and by pack', () => {
  // One pack holds five keys, so three make 15.
  expect(game().GetItemGoodsInfoByID(420001, 3)).toEqual({
    goodsType: Goods.SilverKey,
    itemNum: new BigNumber(15),
    itemID: 410004,
  });
  expect(game().GetItemGoodsInfoByID('410002', 3)).toMatchObject({ goodsType: Goods.token, itemID: '410002' });
  expect(game().GetItemCfgByID(420002)).toEqual({ Type: Goods.Coin });
  // A pack of packs leads to no item, which is also why giving one sends no event above.
  expect(game().GetItemCfgByID(420003)).toBeNull();
  expect([410004, 410063].map((id) => game().GetItemGoodsTypeByRewardID(id))).toEqual([Goods.SilverKey, Goods.Item]);
  expect(game().GetItemGoodsIDByType(Goods.Hero)).toBe(0);
});

test('the steps of experience stand in their order', () => {
  const steps = [{ Need: 5 }, { Need: 9 }];
  expect(restart({ ...smallWorld, EXP: { 1: steps[0], 2: steps[1] } }).ExpList).toEqual(steps);
});

test('amounts stay exact however great they grow', () => {
  // 297 digits and a fraction, far more than a plain number can hold exactly.
  const coins = new BigNumber(`${'123456789'.repeat(33)}.25`);
  game().Coin = coins;
  restart();
  expect(game().Coin.isEqualTo(coins)).toBe(true);
  // Taking all but one must leave exactly 1; a rounded digit anywhere, or a lost .25, would show
  // here.
  game().ReduceItem(Goods.Coin, coins.minus(1));
  expect(game().Coin.toString()).toBe('1');
});

/** The rules for the player's goods in a few lines, to compare the game with. */
class PlainPurse {
  /**
   * The field names are also the keys of the final comparison, and their values have to be those
   * of a new game.
   */
  coins = new BigNumber(100);
  tokens = new BigNumber(20);
  yuanbao = 3;
  spent = 0;
  keys = 0;
  copies = 0;
  freeGifts = 12;

  /** A player without a building has at least the price of a first one. */
  restart(): void {
    // This calls the imported function, not the method itself, so the real game restarts together
    // with the model.
    restart();
    this.coins = BigNumber.max(this.coins, 100);
  }

  /**
   * A negative amount takes goods away. Coins, tokens and yuanbao stay as they are when the result
   * would fall below 0.
   */
  change(kind: Goods, amount: BigNumber): void {
    if (kind === Goods.Coin && this.coins.plus(amount).gte(0)) this.coins = this.coins.plus(amount);
    if (kind === Goods.token && this.tokens.plus(amount).gte(0)) this.tokens = this.tokens.plus(amount);
    const number = amount.toNumber();
    if (kind === Goods.yuanbao && this.yuanbao + number >= 0) {
      this.yuanbao += number;
      this.spent += Math.max(-number, 0);
    }
    if (kind === Goods.SilverKey) this.keys = Math.max(this.keys + number, 0);
    // Taking copies leaves the last one: 5 - 3 gives 2, 2 - 7 gives 1, and 0 - 4 stays 0.
    if (kind === Goods.Hero)
      this.copies = number > 0 ? this.copies + number : Math.min(this.copies, Math.max(this.copies + number, 1));
  }
}

test('a thousand courses of luck leave the purse as plain rules have it', () => {
  // A fixed seed repeats the same courses on each run, so a failure can be reproduced.
  random.seed(7);
  const upTo = (limit: number) => Math.floor(random.next() * limit);
  const kinds = [Goods.Coin, Goods.token, Goods.yuanbao, Goods.SilverKey, Goods.Hero];
  for (let course = 0; course < 1000; course++) {
    let day = 1;
    setClock(`2026-05-0${day} 23:00`);
    newGame();
    const plain = new PlainPurse();
    for (let step = 0; step < 12; step++) {
      const chance = upTo(10);
      const kind = kinds[upTo(kinds.length)];
      const isGreat = kind === Goods.Coin || kind === Goods.token;
      // Coins and tokens get 1 to 50 times a power of ten from 10^0 to 10^280, so that small
      // amounts meet huge ones.
      const amount = new BigNumber(upTo(50) + 1).times(isGreat ? new BigNumber(10).pow(upTo(5) * 70) : 1);
      const id = { [Goods.SilverKey]: 410004, [Goods.Hero]: 10003 }[kind as number] ?? 0;
      // Of ten chances four give, four take, one uses a free gift, and the last is split between a
      // restart and a new day.
      if (chance < 4) {
        game().AddItem(kind, amount, id);
        plain.change(kind, amount);
      } else if (chance < 8) {
        game().ReduceItem(kind, amount, id);
        plain.change(kind, amount.negated());
      } else if (chance === 8) {
        // At most twelve steps follow each other, so the twelve gifts can't fall below 0.
        game().RoleData.OnlineReceiveTimes -= 1;
        plain.freeGifts -= 1;
      } else if (upTo(2)) {
        plain.restart();
      } else {
        day += 1;
        setClock(`2026-05-${day < 10 ? '0' : ''}${day} 23:00`);
        plain.freeGifts = 12;
        // The new day is noticed either while the records are read again or during play.
        // `OnUpdate` looks at the date only once more than one second has passed, hence 1.1.
        if (upTo(2)) plain.restart();
        else game().OnUpdate(1.1);
      }
    }
    // Compares what was really stored and read back, and applies the minimum of 100 coins to both
    // sides.
    plain.restart();
    // Fetched only now, since a restart creates new records.
    const { RoleData, HeroData } = game();
    expect({
      coins: game().Coin.toFixed(),
      tokens: game().Token.toFixed(),
      yuanbao: game().Yuanbao,
      spent: game().TotalCostDiamond,
      keys: game().GetItemNum(410004),
      copies: HeroData.GetHeroNumByID(10003),
      freeGifts: RoleData.OnlineReceiveTimes,
    }).toEqual({ ...plain, coins: plain.coins.toFixed(), tokens: plain.tokens.toFixed() });
  }
});

test('the purse is stored under its old names', () => {
  game().AddItem(Goods.yuanbao, 5);
  // The stored names differ from those in the code: tokens lie under `YuanBao`, and yuanbao under
  // `Diamond`, here 3 + 5 = 8. Renaming a key would cut existing saves off from their values.
  expect(stored('Role')).toEqual({
    Coin: '100',
    YuanBao: '20',
    Diamond: 8,
    TotalCostDiamond: 0,
    SaveDate: Date.UTC(2026, 4, 4, 10, 30),
    OnlineReceiveTimes: 12,
    OfflineReceiveTimes: 3,
    IsRemark: false,
    critCoinCd: 0,
  });
  // A type without a record gives null, not undefined.
  expect(game().GetDataByType(SaveDataType.FriendInteract)).toBeNull();
});
