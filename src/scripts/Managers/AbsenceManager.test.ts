/*
 * Checks how AbsenceManager notes departures and pays one welcome for each absence. Host events
 * are dispatched and the clock is moved by hand, then saved times, the hang-up duration and calls
 * of a mocked welcome are compared. Each test starts from a new game at 12:00 on the main screen;
 * `isHome` switches to a fight.
 */
import { clock } from '@engine';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { WindowID } from '@game/Common/UIEnums';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { newGame, setClock, stored } from '@game/testing/newGame';
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest';
import { AbsenceManager } from './AbsenceManager';
import { GameManager } from './GameManager';
import { ShopManager } from './ShopManager';
import { UIManager } from './UIManager';

let welcome: MockInstance;
let isHome: boolean;
const leave = () => EventDispacher.Instance.Dispach(GEvent.AppEnterBackground);
const comeBack = () => EventDispacher.Instance.Dispach(GEvent.AppEnterForeground);

beforeEach(() => {
  newGame();
  setClock('2026-03-01T12:00');
  isHome = true;
  welcome = vi.spyOn(GameManager.Instance, 'ShowPopUI').mockImplementation(() => {});
  // Only the bottom bar tells the manager that the player is on the main screen, so without it a
  // welcome has to wait.
  vi.spyOn(UIManager.Instance, 'FindWindow').mockImplementation((id) =>
    isHome && id === WindowID.UIBottomBar ? ({} as never) : null,
  );
  // Comes after the clock is set, as Init takes the last counted second from it. Before Init every
  // departure is ignored.
  AbsenceManager.Instance.Init(() => GameManager.Instance.ShowPopUI());
});
afterEach(() => vi.restoreAllMocks());

it('writes everything down in the moment when the player leaves', () => {
  GameDataManager.Instance.Coin = 777;
  // Read right after leaving, with nothing awaited, so a save that was merely scheduled would fail
  // here.
  const body = () => stored('Role').Coin;
  leave();
  expect([body(), stored('Player').OfflineTime, stored('HangUp').Key_UpdateDate]).toEqual([
    '777',
    clock.now(),
    clock.now(),
  ]);
});

it('welcomes him once for each absence, even when the host tells it twice', () => {
  leave();
  setClock('2026-03-01T13:00');
  // An hour later on purpose: if the repeated event counted, the saved time would be 13:00.
  leave();
  expect(GameDataManager.Instance.UserData.GetOfflineTime()).toBe(new Date('2026-03-01T12:00').getTime());
  ShopManager.Instance.IsPurchaseing = true;
  comeBack();
  comeBack();
  expect([welcome.mock.calls.length, ShopManager.Instance.IsPurchaseing]).toEqual([1, false]);
});

it('notices when the device has slept without telling', () => {
  const playOn = () => {
    // 70 frames of 1/60 make slightly more than a second, enough for one count.
    for (let frame = 0; frame < 70; frame++) GameDataManager.Instance.OnUpdate(1 / 60);
  };
  playOn();
  setClock('2026-03-01T12:00:30');
  playOn();
  // A gap of 30 seconds is below the 60 that count as sleep, but it moves the last counted second
  // to 12:00:30.
  expect(welcome).not.toHaveBeenCalled();
  setClock('2026-03-01T20:00');
  playOn();
  playOn();
  expect(welcome).toHaveBeenCalledOnce();
  expect(GameDataManager.Instance.UserData.GetOfflineTime()).toBe(new Date('2026-03-01T12:00:30').getTime());
});

it('knows to the minute until when he played, even if the page dies', () => {
  const start = clock.now();
  for (let second = 1; second <= 100; second++) {
    clock.replace(() => start + second * 1000);
    GameDataManager.Instance.OnUpdate(1.1);
  }
  // Saved at the 60th second; the 40 after it wait for the 120th.
  expect([stored('Player').OfflineTime, stored('HangUp').Key_UpdateDate]).toEqual([start + 60_000, start + 60_000]);
});

it('waits with the welcome until a fight is over', () => {
  isHome = false;
  leave();
  comeBack();
  expect(welcome).not.toHaveBeenCalled();
  AbsenceManager.Instance.Welcome();
  AbsenceManager.Instance.Welcome();
  expect(welcome).toHaveBeenCalledTimes(1);
});

it('counts an absence that ended in a fight together with the next', () => {
  GameDataManager.Instance.HeroData.AddHero(10002);
  isHome = false;
  leave();
  setClock('2026-03-01T12:10');
  comeBack();
  setClock('2026-03-01T12:15');
  // Ten minutes are still unpaid, so 12:05 is saved instead of 12:15, and the return at 12:20
  // counts fifteen.
  leave();
  setClock('2026-03-01T12:20');
  comeBack();
  expect(GameDataManager.Instance.HangUpData.HangUpDuration).toBe(15 * 60);
});

it('rests at the title, and is back for the next round in the same page', () => {
  // Init registers no listeners, so the last departure also checks that those added by Reside
  // outlast this.
  EventDispacher.Instance.Clear();
  AbsenceManager.Instance.Clear();
  leave();
  expect(GameDataManager.Instance.UserData.GetOfflineTime()).toBe(0);
  AbsenceManager.Instance.Init(() => GameManager.Instance.ShowPopUI());
  leave();
  expect(GameDataManager.Instance.UserData.GetOfflineTime()).toBe(clock.now());
});
