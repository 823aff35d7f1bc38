import {
  ANY_FRAGMENT,
  COIN,
  EPIC_FRAGMENT,
  GOLD_KEY,
  LEGEND_FRAGMENT,
  SILVER_KEY,
  TOKEN,
  VIP_POINT,
  YUANBAO,
} from '@content/goods';
import { buildPackage } from '@content/package';
import { director, storage, system } from '@engine';
import { WindowID } from '@game/Common/UIEnums';
import { deliver, productsForMoney } from '@game/deeds/purchases';
import { held } from '@game/deeds/purse';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { type DeviceStore, newGame, restart, setClock } from '@game/testing/newGame';
import { BigNumber } from 'bignumber.js';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BaseManager } from '../Common/BaseManager';
import type { ConfigPackage } from '../Common/ConfigManager';
import { SeasonManager } from './SeasonManager';
import { ShopManager } from './ShopManager';
import { UIManager } from './UIManager';
import { WaitingRoom } from './WaitingRoom';

const tables = buildPackage() as unknown as ConfigPackage;
const PACK = 'com.quorvane.50diamonds';
const [paid, refused] = [vi.fn(), vi.fn()];
let sent: [method: string, argument: unknown][];

const shop = () => ShopManager.Instance;
const order = (product = PACK) => shop().PurchaseGoods(product, '0.99', paid, refused);
const answer = (event: string, argument?: unknown) => AppSDKManager.Instance.OnCommonEvent(event, argument);
/** The app reports a payment. The token is the store's own name for it. */
const confirm = (shopID?: string, token = 'first') => answer('onPurchaseSuccess', { shopID, token });
/** Closes the page without an event, and opens it again. */
const reload = () => {
  // Only what was written at once is still there.
  restart(tables);
  shop().Init();
};
/** A new page that has not read the saved game yet. */
const lose = () => {
  GameDataManager.Instance.flush();
  BaseManager.forgetAll();
};
const changeLanguage = () => shop().Reset();
/** Yuanbao from the pack; the first purchase brings twice fifty. */
const received = () => GameDataManager.Instance.Yuanbao - 20;

beforeEach(() => {
  newGame({}, tables);
  sent = [];
  system.platform = 'native';
  system.invoke = (_ios, _android, method, argument) => {
    sent.push([method, argument]);
    return '';
  };
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  paid.mockReset();
  refused.mockReset();
});
afterEach(() => {
  system.platform = 'browser';
  system.invoke = undefined;
  vi.restoreAllMocks();
});

it.each<[name: string, steps: () => void, yuanbao: number, told: [paid: number, refused: number]]>([
  ['confirmed', () => confirm(), 100, [1, 0]],
  ['cancelled', () => answer('onPurchaseFail', PACK), 0, [0, 1]],
  ['left without an answer', () => director.run(300), 0, [0, 0]],
  ['answered twice', () => [confirm(PACK), confirm(PACK), confirm()], 100, [1, 0]],
  ['answered in a text', () => answer('onPurchaseSuccess', `{"shopID":"${PACK}","token":"7"}`), 100, [1, 0]],
  ['answered by its name alone', () => answer('onPurchaseSuccess', PACK), 100, [1, 0]],
  [
    'called off by an error and paid after all',
    () => [answer('onPurchaseFail', 'no line'), confirm(PACK)],
    100,
    [0, 1],
  ],
  ['confirmed and then called off', () => [confirm(PACK), answer('onPurchaseFail', PACK)], 100, [1, 0]],
  ['answered very late', () => [director.run(300), confirm(PACK)], 100, [0, 0]],
  ['answered after a change of language', () => [changeLanguage(), confirm(PACK), confirm(PACK)], 100, [0, 0]],
  ['answered after a reload', () => [reload(), confirm(PACK), reload(), confirm(PACK)], 100, [0, 0]],
  [
    'answered before the game is loaded, and again after',
    () => [lose(), expect(confirm).toThrow(), reload(), confirm(PACK)],
    100,
    [0, 0],
  ],
])('an order that is %s is given once or not at all', (_name, steps, yuanbao, told) => {
  order();
  steps();
  expect(received()).toBe(yuanbao);
  expect([paid.mock.calls.length, refused.mock.calls.length]).toEqual(told);
  // Everything is stored, even if the page dies now.
  expect(JSON.parse(storage.get('Role')!).Diamond ?? 20).toBe(20 + yuanbao);
  expect(GameDataManager.Instance.ShopData.PurchaseTimes).toBe(yuanbao ? 1 : 0);
});

it('tells the store where the buyer stands, and asks for one thing at a time', () => {
  order();
  order('com.quorvane.monthlycard');
  const facts = { purchaseTimes: '1', level: '1', day: '1' };
  expect(sent).toEqual([['PurchaseGoods', { shopID: PACK, price: '0.99', ...facts }]]);
  expect(refused.mock.calls).toEqual([['error']]);
  confirm();
  order('com.quorvane.monthlycard');
  expect(sent).toHaveLength(2);
});

it('lets the player go on when the store says nothing', () => {
  order();
  expect(shop().IsPurchaseing).toBe(true);
  director.run(10);
  expect(shop().IsPurchaseing).toBe(false);
  order('com.quorvane.monthlycard');
  expect(UIManager.Instance.ShowTips).toHaveBeenCalledTimes(1);
  director.run(200);
  order('com.quorvane.monthlycard');
  confirm('com.quorvane.monthlycard');
  expect(paid).toHaveBeenCalledTimes(1);
  confirm(PACK, 'second');
  expect(received()).toBe(100);
});

it('gives what was ordered on a lost phone, or so long ago that the order is gone', () => {
  confirm(PACK, 'long ago');
  confirm(PACK, 'long ago');
  expect([received(), paid.mock.calls.length]).toEqual([100, 0]);
});

it('gives each payment once, however many an app tells of at each start, and writes nothing for old ones', () => {
  const device = newGame({}, tables);
  const tokens = Array.from(
    { length: 500 },
    (_, index) => `${'a token as long as some stores make it '.repeat(4)}${index}`,
  );
  const tellOfAll = () => {
    for (const token of tokens) confirm(PACK, token);
  };
  tellOfAll();
  reload();
  device.written = [];
  tellOfAll();
  expect(received()).toBe(501 * 50);
  expect(device.written).not.toContain('Shop');
  expect(storage.get('Shop')!.length).toBeLessThan(20 * 500);
});

it('tells of all payments of an earlier run in one window, where equal goods are added up', () => {
  let open: () => unknown = () => {};
  vi.spyOn(WaitingRoom.Instance, 'Wait').mockImplementation((_window, _visit, enter) => {
    open = enter;
  });
  const showWindow = vi.spyOn(UIManager.Instance, 'ShowWindow').mockReturnValue(null);
  const game = GameDataManager.Instance;
  const owned = (id: string | number) =>
    Number(id) === VIP_POINT ? new BigNumber(game.ShopData.VIPScore) : held({ kind: game.GetItemTypeByID(id), id });
  const goods = [COIN, TOKEN, YUANBAO, SILVER_KEY, GOLD_KEY, EPIC_FRAGMENT, LEGEND_FRAGMENT, VIP_POINT, ANY_FRAGMENT];
  const before = goods.map(owned);
  for (const time of [1, 2, 3]) for (const product of productsForMoney()) confirm(product, `${product} ${time}`);
  open();
  const gains = goods.map((id, index) => ({ itemID: String(id), num: owned(id).minus(before[index]) }));
  expect(showWindow.mock.calls).toEqual([[WindowID.UIRewardDialog, { rewardData: gains, title: expect.anything() }]]);
});

it.each([
  ['as a value', { shopID: PACK, token: 2 ** 53 }],
  ['in a text', `{"shopID":"${PACK}","token":9007199254740993}`],
  ['as something else', { shopID: PACK, token: 7n }],
])('leaves a payment to the store whose token may have been rounded, %s', (_name, payment) => {
  expect(() => answer('onPurchaseSuccess', payment)).toThrow();
  expect(received()).toBe(0);
  for (const token of [2 ** 53 - 1, 2 ** 53 - 2, '9007199254740993', '9007199254740992']) {
    answer('onPurchaseSuccess', { shopID: PACK, token });
  }
  expect(received()).toBe(5 * 50);
});

it('leaves a product that it does not know to the store, and gives what an earlier version owed', () => {
  order('com.quorvane.balloon');
  expect(() => confirm('com.quorvane.balloon')).toThrow();
  newGame({ Shop: { Orders: { [PACK]: true, 'com.quorvane.balloon': true } } }, tables);
  shop().Init();
  reload();
  expect([received(), GameDataManager.Instance.ShopData.Orders]).toEqual([100, { 'com.quorvane.balloon': true }]);
});

it.each<[trouble: string, begin: (device: DeviceStore) => void, end: (device: DeviceStore) => void]>([
  ['is full', (device) => (device.isFull = true), (device) => (device.isFull = false)],
  ['belongs to another page', (device) => device.setItem('OpenPage', 'another'), () => {}],
])('sells nothing while the storage %s, and leaves the store what it was paid before', (_trouble, begin, end) => {
  const device = newGame({}, tables);
  order();
  begin(device);
  expect(() => confirm(PACK)).toThrow();
  expect(() => confirm(PACK)).toThrow();
  sent = [];
  order();
  expect([sent, refused.mock.calls.length]).toEqual([[], 1]);
  end(device);
  reload();
  confirm(PACK);
  confirm(PACK);
  expect(received()).toBe(100);
});

it.each([false, true])('knows a payment without a token that it could not save (the page died: %s)', (isDead) => {
  const device = newGame({}, tables);
  order();
  device.isFull = true;
  for (const _time of [1, 2]) expect(() => answer('onPurchaseSuccess', PACK)).toThrow();
  if (isDead) lose();
  device.isFull = false;
  reload();
  answer('onPurchaseSuccess', PACK);
  expect(received()).toBe(100);
  answer('onPurchaseSuccess', PACK);
  expect(received()).toBe(150);
});

it('opens the season of today for a pass whose payment is told before the last season was closed', () => {
  setClock('2026-03-01T12:00');
  newGame({}, tables);
  setClock('2026-03-30T12:00');
  confirm('com.quorvane.battlepass');
  SeasonManager.Instance.Init();
  const { BattlePassData } = GameDataManager.Instance;
  expect([BattlePassData.IsBuyKingReceive(), BattlePassData.OpenSeasonTime]).toEqual([
    true,
    new Date('2026-03-30T00:00').getTime(),
  ]);
});

it('asks for no money where there is no store', () => {
  system.platform = 'browser';
  order();
  expect([received(), paid.mock.calls.length, sent, GameDataManager.Instance.ShopData.PurchaseTimes]).toEqual([
    100,
    1,
    [],
    0,
  ]);
});

it('gives out everything that the store sells', () => {
  const products = [tables.ShopRecharge, tables.MonthlyCard, tables.LimitedTimeGift].flatMap((sheet) =>
    Object.values(sheet as Record<string, { CommodityID: string }>).map(({ CommodityID }) => CommodityID),
  );
  expect(products.length).toBeGreaterThan(20);
  for (const product of [...products, 'com.quorvane.growthfunds']) expect(deliver(product)?.length).toBeGreaterThan(0);
});
