import { buildPackage } from '@content/package';
import { storage, system } from '@engine';
import type { ConfigPackage } from '@game/Common/ConfigManager';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { ShopManager } from '@game/Managers/ShopManager';
import { UIManager } from '@game/Managers/UIManager';
import { AppSDKManager } from '@game/SDK/AppSDKManager';
import { type DeviceStore, newGame, restart } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { appHost } from './app';
import type { OverlayButton } from './overlay';

const tables = buildPackage() as unknown as ConfigPackage;
const PACK = 'com.quorvane.50diamonds';
/** The first one holds twice fifty. */
const CONTENTS = 100;

let device: DeviceStore;
let sheet: OverlayButton[];

// There is no page round the test.
vi.mock('./screenLight', () => ({}));
vi.mock('./words', () => ({ pageWords: () => ({ storeText: '' }) }));
vi.mock('./overlay', () => ({
  showOverlay: (_title: string, _text: string, buttons: OverlayButton[]) => {
    sheet = buttons;
    return { close: () => {} };
  },
}));

const yuanbao = () => GameDataManager.Instance.Yuanbao;
const order = () => ShopManager.Instance.PurchaseGoods(PACK, '0.99');
const [BUY, CANCEL, SILENT] = [0, 1, 2];
/** The store has time to answer. */
const listen = () => vi.runAllTimers();

/** Another page opens on what the device has kept. */
function reopen(): void {
  storage.replace(device);
  restart(tables);
  ShopManager.Instance.Init();
  listen();
}

beforeEach(() => {
  vi.useFakeTimers();
  device = newGame({}, tables);
  vi.stubGlobal('localStorage', device);
  vi.spyOn(UIManager.Instance, 'ShowTips').mockImplementation(() => {});
  system.platform = 'native';
  system.invoke = appHost.invoke;
  AppSDKManager.publish();
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  system.platform = 'browser';
  system.invoke = undefined;
});

it.each([
  ['paid', BUY, CONTENTS],
  ['refused', CANCEL, 0],
  ['left without an answer', SILENT, 0],
])('a pack that is %s is given once or not at all, and so after a reload', (_what, button, given) => {
  const before = yuanbao();
  order();
  sheet[button].press();
  listen();
  expect(yuanbao() - before).toBe(given);
  reopen();
  reopen();
  expect(yuanbao() - before).toBe(given);
});

it('a pack whose page was closed before the store could answer is given at the next start', () => {
  const before = yuanbao();
  order();
  sheet[BUY].press();
  vi.clearAllTimers();
  reopen();
  expect(yuanbao() - before).toBe(CONTENTS);
  reopen();
  expect(yuanbao() - before).toBe(CONTENTS);
});

it('wherever the page dies, a pack that the store has written down comes, and comes once', () => {
  const outcomes: number[] = [];
  for (let writes = 0; writes < 12; writes++) {
    device = newGame({}, tables);
    vi.stubGlobal('localStorage', device);
    const before = yuanbao();
    order();
    device.writesLeft = writes;
    sheet[BUY].press();
    listen();
    GameDataManager.Instance.flush();
    device.writesLeft = Number.POSITIVE_INFINITY;
    reopen();
    reopen();
    outcomes.push(yuanbao() - before);
  }
  expect(outcomes).toEqual([0, ...Array(11).fill(CONTENTS)]);
});
