import { clock, MemoryStore, storage, timers } from '@engine';
import type { TextStore } from '@engine/core/storage';
import { AppUtils } from '@game/Common/AppUtils';
import { BaseManager } from '@game/Common/BaseManager';
import { ConfigManager, type ConfigPackage } from '@game/Common/ConfigManager';
import { EventDispacher } from '@game/Common/EventDispacher';
import { GEvent } from '@game/Common/GEvent';
import { GameDataManager } from '@game/GameData/GameDataManager';
import { recordClasses } from '@game/GameData/recordClasses';
import { forgetSaveTroubles } from '@game/GameData/saveTroubles';
import { AudioManager } from '@game/Managers/AudioManager';
import { vi } from 'vitest';
import { smallWorld } from './tables';

// The game tells the console what it does.
vi.spyOn(console, 'log').mockImplementation(() => {});

/** The storage of a device: it outlives the page, and it may be full. */
export class DeviceStore implements TextStore {
  private readonly texts = new MemoryStore();
  isFull = false;
  /** Characters for which there is still room. */
  room = Number.POSITIVE_INFINITY;
  /** Writes until the page dies: later ones are lost. */
  writesLeft = Number.POSITIVE_INFINITY;
  /** The keys that were written, in their order. */
  written: string[] = [];

  get length(): number {
    return this.texts.length;
  }
  getItem(key: string): string | null {
    return this.texts.getItem(key);
  }
  setItem(key: string, value: string): void {
    const growth = key.length + value.length - this.lengthOf(key);
    if (this.isFull || growth > this.room) throw new Error('QuotaExceededError');
    if (this.writesLeft-- <= 0) return;
    this.room -= growth;
    this.written.push(key);
    this.texts.setItem(key, value);
  }
  removeItem(key: string): void {
    if (this.writesLeft-- <= 0) return;
    this.room += this.lengthOf(key);
    this.texts.removeItem(key);
  }
  key(index: number): string | null {
    return this.texts.key(index);
  }
  private lengthOf(key: string): number {
    const text = this.getItem(key);
    return text === null ? 0 : key.length + text.length;
  }
}

/** Starts the game with what is stored, as after a reload of the page. */
export function restart(tables: ConfigPackage = smallWorld): GameDataManager {
  GameDataManager.Instance.flush();
  timers.clear();
  BaseManager.forgetAll();
  EventDispacher.Instance.Clear();
  forgetSaveTroubles();
  ConfigManager.Instance.TakeIn(tables);
  const game = GameDataManager.Instance;
  game.Init(recordClasses);
  AudioManager.Instance.Init();
  game.StartGame();
  return game;
}

/** The first start of the game on a device, with whatever is stored there already. */
export function newGame(found: Record<string, unknown> = {}, tables?: ConfigPackage): DeviceStore {
  // Lessons would interrupt every test.
  AppUtils.EnaleGuide = false;
  GameDataManager.Instance.flush();
  const store = new DeviceStore();
  for (const [key, body] of Object.entries(found)) {
    store.setItem(key, typeof body === 'string' ? body : JSON.stringify(body));
  }
  storage.replace(store);
  restart(tables);
  return store;
}

/** The stored record under a key, after all changes are saved. */
export function stored(key: string): Record<string, unknown> {
  GameDataManager.Instance.flush();
  return JSON.parse(storage.get(key) ?? 'null');
}

/** Sets the device's clock. */
export function setClock(date: string): void {
  const time = new Date(date).getTime();
  clock.replace(() => time);
}

/** Records events of the game with their payloads, amounts as texts. */
export function hear(...events: GEvent[]): unknown[][] {
  const heard: unknown[][] = [];
  for (const event of events) {
    EventDispacher.Instance.Register(event, (name: string, ...payload: unknown[]) => {
      heard.push([name, ...JSON.parse(JSON.stringify(payload))]);
    });
  }
  return heard;
}

export const everyGoodsEvent = [
  GEvent.UpdateCoin,
  GEvent.UpdateYuanbao,
  GEvent.UpdateDiamond,
  GEvent.CostDiamond,
  GEvent.CollectCoins,
  GEvent.UpdateItem,
  GEvent.UnlockHero,
  GEvent.AddHero,
  GEvent.UpdateVIPScore,
  GEvent.UpdateChallengePoint,
  GEvent.UpdateBattlePassExp,
];
