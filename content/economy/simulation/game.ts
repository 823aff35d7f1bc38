/**
 * A small copy of the game's rules on plain numbers, fast enough to play three months in seconds. It is what the
 * simulated players play; the tables are the real ones.
 */
import { COIN, TOKEN, YUANBAO } from '../../goods';
import { buildPackage, type ConfigPackage } from '../../package';
import type { Cell, LevelRow, Optional, SettingName } from '../../rows';
import { announce } from './tasks';
import { enterTown } from './towns';

export interface House {
  id: number;
  level: number;
  isOpen: boolean;
  /** The hero who runs it, or 0. */
  hero: number;
  stored: number;
  /** Seconds until the next load of coins; 0 when it waits for a tap. */
  left: number;
}

export interface OwnHero {
  id: number;
  copies: number;
  level: number;
  star: number;
}

export interface Game {
  config: ConfigPackage;
  /** From 0 to 1. */
  chance: () => number;
  level: number;
  coins: number;
  tokens: number;
  yuanbao: number;
  items: Map<number, number>;
  heroes: Map<number, OwnHero>;
  houses: Map<number, House>;
  tasks: Map<number, { progress: number; isClaimed: boolean }>;
  claimedInTown: number;
  escort: { stage: number; seconds: number };
  lineupPlaces: Set<string>;
  /** Draws from either chest since its last great hero, and the scripted draws so far. */
  draws: { gold: number; supreme: number; scripted: number };
}

const config = buildPackage();

const lists = new Map<Cell, number[]>();

/** The entries of a list cell. The players ask for the same ones all day, so each is read once. */
export function idsIn(cell: Cell): number[] {
  let list = lists.get(cell);
  if (!list) {
    list = cell === '' ? [] : String(cell).split(';').map(Number);
    lists.set(cell, list);
  }
  return list;
}

export const setting = (game: Game, name: SettingName): number => Number(game.config.Setting[name].Value);

export const townOf = (game: Game): LevelRow => game.config.Level[game.level];

export function newGame(chance: () => number): Game {
  const game: Game = {
    config,
    chance,
    level: 32001,
    coins: Number(config.Setting.UserCoins.Value),
    tokens: Number(config.Setting.UserMoney.Value),
    yuanbao: Number(config.Setting.UserGold.Value),
    items: new Map(),
    heroes: new Map(),
    houses: new Map(),
    tasks: new Map(),
    claimedInTown: 0,
    escort: { stage: 34001, seconds: 0 },
    lineupPlaces: new Set(),
    draws: { gold: 0, supreme: 0, scripted: 0 },
  };
  enterTown(game);
  return game;
}

export function addHero(game: Game, id: number, copies = 1): void {
  const own = game.heroes.get(id);
  if (own) {
    own.copies += copies;
    return;
  }
  const { BeginLevel, BeginStar } = game.config.Hero[id];
  game.heroes.set(id, { id, copies, level: BeginLevel, star: BeginStar });
}

/** Hands over goods or a hero. */
export function grant(game: Game, id: Optional, amount: Cell): void {
  const count = Number(amount);
  if (!id || !(count > 0)) return;
  if (id === COIN) {
    game.coins += count;
    announce(game, { what: 'coins', amount: count });
  } else if (id === TOKEN) {
    game.tokens += count;
  } else if (id === YUANBAO) {
    game.yuanbao += count;
  } else if (game.config.Hero[id]) {
    addHero(game, id, count);
  } else {
    game.items.set(id, (game.items.get(id) ?? 0) + count);
  }
}
