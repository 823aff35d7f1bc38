import { EPIC_FRAGMENT, GOLD_KEY, LEGEND_FRAGMENT, SILVER_KEY, VIP_POINT, YUANBAO } from '@content/goods';
import { buildPackage } from '@content/package';
import { BATTLE_PASS, GROWTH_FUND, product } from '@content/products';
import { director, storage, system } from '@engine';
import { productsForMoney } from '@game/deeds/purchases';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { MonthCard } from '@game/GameData/Items/SaveData_Shop';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { type DeviceStore, newGame, restart, setClock } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { ConfigPackage } from '../Common/ConfigManager';
import { ShopManager } from './ShopManager';
import { UIManager } from './UIManager';

const content = buildPackage();
const tables = content as unknown as ConfigPackage;
const game = () => GameDataManager.Instance;

/** Random choices that are the same in every run and leave the game's own random numbers alone. */
function diceOf(seed: number): <Item>(items: readonly Item[]) => Item {
  let state = seed;
  return (items) => {
    state = (state * 48_271) % 2_147_483_647;
    return items[state % items.length];
  };
}

interface Payment {
  shopID: string;
  token: string;
}

/** Simulates a store: it forgets a purchase only when the game has taken it, and the app may die before that. */
class Store {
  /** The product on the sheet that the player sees. */
  ordered: string | undefined;
  /** Payments that the game has not yet taken. */
  readonly open: Payment[] = [];
  /** The payments of this run, and those left open by the one before. */
  paid: Payment[] = [];
  private count = 0;

  constructor(private readonly pick: ReturnType<typeof diceOf>) {}

  pay(shopID: string): Payment {
    const payment = { shopID, token: `payment ${this.count++}` };
    this.open.push(payment);
    this.paid.push(payment);
    return payment;
  }

  /** The app reports a payment once or more often, and closes it in the store unless it dies before that. */
  tell(payment: Payment, isAlive = this.pick([true, true, false])): void {
    for (const _again of this.pick([[1], [1, 2], [1, 2, 3]])) {
      const answer = this.pick([payment, JSON.stringify(payment)]);
      try {
        AppSDKManager.Instance.OnCommonEvent('onPurchaseSuccess', answer);
      } catch {
        return;
      }
    }
    if (isAlive) this.open.splice(this.open.indexOf(payment), 1);
  }
}

/** Amounts of everything that money can buy and that can be counted. */
type Bag = Record<string, number>;
const COUNTED = [YUANBAO, VIP_POINT, SILVER_KEY, GOLD_KEY, EPIC_FRAGMENT, LEGEND_FRAGMENT].map(String);

function owned(): Bag {
  const { ShopData, Yuanbao, BattlePassData } = game();
  let passes = 0;
  for (; BattlePassData.IsBuyKingReceive(); passes++) BattlePassData.BeginSeason();
  return {
    ...Object.fromEntries(COUNTED.map((id) => [id, game().GetItemNum(id)])),
    [YUANBAO]: Yuanbao - Number(content.Setting.UserMoney.Value),
    [VIP_POINT]: ShopData.VIPScore,
    cardDays: ShopData.GetCardDays(MonthCard.Ordinary) + ShopData.GetCardDays(MonthCard.WithoutVideos),
    passes,
  };
}

/** The same, calculated from the price lists. */
function worthOf(payments: readonly Payment[]): Bag {
  const bag: Bag = { ...Object.fromEntries(COUNTED.map((id) => [id, 0])), cardDays: 0, passes: 0 };
  const add = (id: string | number, count: string | number) => {
    if (id in bag) bag[id] += Number(count);
  };
  const known = new Set<string>();
  for (const { shopID } of payments) {
    const recharge = Object.values(content.ShopRecharge).find(({ CommodityID }) => CommodityID === shopID);
    const card = Object.values(content.MonthlyCard).find(({ CommodityID }) => CommodityID === shopID);
    const gift = Object.values(content.LimitedTimeGift).find(({ CommodityID }) => CommodityID === shopID);
    if (recharge) {
      add(YUANBAO, recharge.GoodsNum * (known.has(shopID) ? 1 : 2));
      add(VIP_POINT, recharge.Gifts);
    } else if (card) {
      add(VIP_POINT, card.IntegralNum);
      add('cardDays', card.Duration);
    } else if (gift) {
      for (const place of [1, 2, 3, 4] as const) add(gift[`Reward${place}ID`], gift[`Reward${place}Num`]);
      add(VIP_POINT, gift.PointsNum);
    } else if (shopID === GROWTH_FUND) {
      add(YUANBAO, 1000);
      add(VIP_POINT, 750);
    } else if (shopID === BATTLE_PASS) add('passes', 1);
    known.add(shopID);
  }
  return bag;
}

beforeEach(() => {
  setClock('2026-05-10T12:00');
  system.platform = 'native';
  for (const tell of ['ShowTips', 'ShowWindow'] as const)
    vi.spyOn(UIManager.Instance, tell).mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  system.platform = 'browser';
  system.invoke = undefined;
  vi.restoreAllMocks();
});

it.each([1, 2, 3, 4, 5, 6, 7, 8])(
  'whatever happens to orders, what was paid is what was given (history %i)',
  (seed) => {
    const pick = diceOf(seed * 7919);
    const store = new Store(pick);
    let device: DeviceStore = newGame({}, tables);
    system.invoke = (_ios, _android, method, argument) => {
      if (method === 'PurchaseGoods') store.ordered = (argument as Payment).shopID;
      if (method === 'queryPurchasesList') for (const payment of [...store.open]) store.tell(payment);
      return '';
    };
    const open = () => {
      // What the last page could not write is lost with it.
      game().flush();
      device.isFull = false;
      device.writesLeft = 0;
      game().flush();
      device.writesLeft = Number.POSITIVE_INFINITY;
      storage.replace(device);
      restart(tables);
      ShopManager.Instance.Init();
    };
    const answer = (then: (shopID: string) => void) => {
      const { ordered } = store;
      store.ordered = undefined;
      if (ordered) then(ordered);
    };
    const order = () => ShopManager.Instance.PurchaseGoods(pick(productsForMoney()), '1');
    const events: Record<string, () => unknown> = {
      'an order': order,
      'another order': order,
      'an order, paid at once': () => {
        order();
        events['it is paid']();
      },
      'it is paid': () => answer((shopID) => store.tell(store.pay(shopID))),
      'it is paid, which takes a while': () => answer((shopID) => void store.pay(shopID)),
      'it is called off': () => answer((shopID) => AppSDKManager.Instance.OnCommonEvent('onPurchaseFail', shopID)),
      'the line breaks, and it is paid': () =>
        answer((shopID) => {
          AppSDKManager.Instance.OnCommonEvent('onPurchaseFail', 'no line');
          store.pay(shopID);
        }),
      'the store is silent': () => director.run(130, 1),
      'the store remembers something': () => store.open.length && store.tell(pick(store.open)),
      'the page is closed and opened': open,
      'the page dies': () => {
        game().flush();
        device.writesLeft = pick([0, 1, 2, 3, 4, 5]);
        answer((shopID) => store.tell(store.pay(shopID), false));
        open();
      },
      'another language': () => ShopManager.Instance.Reset(),
      'the device is full': () => (device.isFull = true),
      'the device has room': () => (device.isFull = false),
      'another page takes over': () => device.isFull || device.setItem('OpenPage', 'another'),
      'a new phone': () => {
        if (pick([true, true, true, false])) return;
        compare();
        device = newGame({}, tables);
        store.paid = [...store.open];
        open();
      },
    };
    let count = 0;
    const compare = () => {
      open();
      open();
      count += store.paid.length;
      expect(owned()).toEqual(worthOf(store.paid));
    };
    for (let step = 0; step < 400; step++) events[pick(Object.keys(events))]();
    compare();
    expect(count).toBeGreaterThan(20);
  },
);

it('has a price list in which everything that is sold stands once', () => {
  const products = productsForMoney();
  expect([products.length, new Set(products).size]).toEqual([25, 25]);
  expect(products).toContain(product('luxurycard'));
});
