import { buildPackage } from '@content/package';
import { random, storage, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { type DeviceStore, newGame, restart } from '@game/testing/newGame';
import { afterEach, expect, it, vi } from 'vitest';
import { ShopManager } from './ShopManager';
import { UIManager } from './UIManager';

const tables = buildPackage() as unknown as ConfigPackage;
const PACK = 'com.quorvane.50diamonds';

/** A payment. The app tells of it at each start, also when the game has taken it. */
interface Debt {
  token: string;
  /** Whether a report has ever come back without an error. */
  isTaken: boolean;
}

let device: DeviceStore;
/** What has reached the disk of the device: web views write there a minute later. */
let disk: Record<string, string>;
let debts: Debt[];

/** The app reports a payment. A page that dies meanwhile gives no answer. */
function report(debt: Debt): void {
  try {
    AppSDKManager.Instance.OnCommonEvent('onPurchaseSuccess', { shopID: PACK, token: debt.token });
    if (device.writesLeft > 0) debt.isTaken = true;
  } catch {
    // The store keeps it.
  }
}

const open = () => debts.filter(({ isTaken }) => !isTaken);

function writeToDisk(): void {
  const keys = Array.from({ length: device.length }, (_, index) => device.key(index)!);
  disk = Object.fromEntries(keys.map((key) => [key, device.getItem(key)!]));
}

/** The system ends the whole app. */
function kill(): void {
  device.writesLeft = 0;
  device = newGame(disk, tables);
  ShopManager.Instance.Init();
}

/** The page dies without an event, and the player opens it again. */
function reopen(): void {
  device.writesLeft = 0;
  GameDataManager.Instance.flush();
  device.writesLeft = Number.POSITIVE_INFINITY;
  storage.replace(device);
  restart(tables);
  ShopManager.Instance.Init();
}

const steps: Record<string, () => void> = {
  'orders and pays': () => {
    const before = debts.length;
    ShopManager.Instance.PurchaseGoods(PACK, '0.99');
    if (debts.length > before && random.next() < 0.6) report(debts.at(-1)!);
  },
  'pays on another device': () => void debts.push({ token: `far ${debts.length}`, isTaken: false }),
  'hears of an open payment': () => {
    const debt = random.oneOf(open());
    if (debt) report(debt);
  },
  'hears of a payment again': () => {
    const debt = random.oneOf(debts);
    if (debt) report(debt);
  },
  'hears that it was called off': () => AppSDKManager.Instance.OnCommonEvent('onPurchaseFail', PACK),
  'plays on': () => {
    GameDataManager.Instance.ShopData.SaveData();
    GameDataManager.Instance.flush();
  },
  'fills the device': () => {
    device.room = Math.floor(random.next() * 400);
  },
  'makes room': () => {
    device.room = Number.POSITIVE_INFINITY;
  },
  'is about to lose the page': () => {
    device.writesLeft = Math.floor(random.next() * 5);
  },
  'opens the game again': reopen,
  'plays for a minute': writeToDisk,
  'loses the app': kill,
};

afterEach(() => {
  system.platform = 'browser';
  system.invoke = undefined;
  vi.restoreAllMocks();
});

it.each([1, 2, 3, 4, 5, 6])(
  'gives whatever was paid once, wherever the page dies and the device refuses (%i)',
  (seed) => {
    random.seed(seed);
    for (let journey = 0; journey < 12; journey++) {
      debts = [];
      device = newGame({}, tables);
      GameDataManager.Instance.flush();
      writeToDisk();
      system.platform = 'native';
      system.invoke = (_ios, _android, method) => {
        if (method === 'PurchaseGoods') debts.push({ token: `near ${debts.length}`, isTaken: false });
        if (method === 'queryPurchasesList') debts.forEach(report);
        return '';
      };
      const done: string[] = [];
      for (let step = 0; step < 40; step++) {
        vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
        const [name, act] = random.oneOf(Object.entries(steps))!;
        done.push(name);
        act();
        // Whatever a dead page does is lost.
        if (device.writesLeft <= 0) reopen();
      }
      device.room = Number.POSITIVE_INFINITY;
      reopen();
      const { Yuanbao, ShopData } = GameDataManager.Instance;
      expect([open().length, ShopData.PurchaseTimes], done.join()).toEqual([0, debts.length]);
      // The first pack holds twice as much.
      expect(Yuanbao).toBe(20 + 50 * (debts.length ? debts.length + 1 : 0));
    }
  },
);
